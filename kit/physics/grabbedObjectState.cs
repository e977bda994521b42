namespace Qorvel;

/// <summary>Marks a thing that someone holds.</summary>
public class grabbedObjectState : Behaviour
{
    public SceneObject currentHolder;
    public bool carryingObjectPhysically;
    public bool insideZeroGravityRoom;
    public bool removeComponentOnDrop = true;
    public bool useEvents;
    public EventList eventOnGrab = new();
    public EventList eventOnDrop = new();

    [RunTime] public bool grabbed;

    public void setGrabbedState(bool state)
    {
        grabbed = state;
        if (useEvents) (state ? eventOnGrab : eventOnDrop).Call();
    }

    /// <summary>Joins the room without gravity that it was carried into.</summary>
    public void checkGravityRoomState() { }

    public void removeGrabbedObjectComponent()
    {
        if (removeComponentOnDrop) this.Destroy();
    }
}
