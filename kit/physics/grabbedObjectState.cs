namespace Qorvel;

/// <summary>Marks a thing that someone holds.</summary>
public class grabbedObjectState : Behaviour
{
    /// <summary>At a drop, unless it stays in a room without gravity.</summary>
    public bool removeComponentOnDropObject = true;
    public bool useEventsOnGrabbedState;
    public EventList eventOnGrabObject = new();
    public EventList eventOnDropObject = new();

    [RunTime] public SceneObject currentHolder;
    [RunTime] public bool grabbed, carryingObjectPhysically, insideZeroGravityRoom;
    [RunTime] public zeroGravityRoomSystem currentZeroGravityRoom;

    public void setGrabbedState(bool state)
    {
        grabbed = state;
        if (useEventsOnGrabbedState) (state ? eventOnGrabObject : eventOnDropObject).Call();
    }

    /// <summary>Joins the room without gravity that it was carried into.</summary>
    public void checkGravityRoomState()
    {
        if (insideZeroGravityRoom) currentZeroGravityRoom?.setObjectInsideState(SceneObject);
    }

    public void removeGrabbedObjectComponent()
    {
        // somebody else may take it within the same frame
        if (removeComponentOnDropObject) this.DestroyNow();
    }

    public bool isGrabbed() => grabbed;
    public void setCurrentHolder(SceneObject newHolder) => currentHolder = newHolder;
    public SceneObject getCurrentHolder() => currentHolder;
    public void setInsideZeroGravityRoomState(bool state) => insideZeroGravityRoom = state;
    public bool isInsideZeroGravityRoom() => insideZeroGravityRoom;
    public void setCurrentZeroGravityRoom(zeroGravityRoomSystem newRoom) => currentZeroGravityRoom = newRoom;
    public zeroGravityRoomSystem getCurrentZeroGravityRoom() => currentZeroGravityRoom;
    public void setCarryingObjectPhysicallyState(bool state) => carryingObjectPhysically = state;
    public bool isCarryingObjectPhysically() => carryingObjectPhysically;
}
