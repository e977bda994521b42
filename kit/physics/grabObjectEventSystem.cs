namespace Qorvel;

/// <summary>Tells when its thing is taken and let go.</summary>
public class grabObjectEventSystem : Behaviour
{
    public bool useEventOnGrab = true;
    public EventList eventOnGrab = new();
    public bool useEventOnDrop;
    public EventList eventOnDrop = new();

    public void callEventOnGrab()
    {
        if (useEventOnGrab) eventOnGrab.Call();
    }

    public void callEventOnDrop()
    {
        if (useEventOnDrop) eventOnDrop.Call();
    }
}
