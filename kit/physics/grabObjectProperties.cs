namespace Qorvel;

/// <summary>What is particular about taking one thing.</summary>
public class grabObjectProperties : Behaviour
{
    public bool useExtraGrabDistance;
    public float extraGrabDistance;
    public bool useEventsOnGrabDrop;
    public EventList eventOnGrab = new();
    public EventList eventOnDrop = new();
    public bool useEventToSetPlayer;
    public EventList<SceneObject> eventToSetPlayer = new();

    public float getExtraGrabDistance() => useExtraGrabDistance ? extraGrabDistance : 0;

    public void checkEventsOnGrabObject()
    {
        if (useEventsOnGrabDrop) eventOnGrab.Call();
    }

    public void checkEventsOnDropObject()
    {
        if (useEventsOnGrabDrop) eventOnDrop.Call();
    }

    public void checkEventToSetPlayer(SceneObject newPlayer)
    {
        if (useEventToSetPlayer) eventToSetPlayer.Call(newPlayer);
    }
}
