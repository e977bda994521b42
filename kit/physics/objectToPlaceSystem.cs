/*
 * Keeps on the thing itself whether it is held and in which slot it lies, and tells that slot when
 * somebody grabs it.
 */
namespace Qorvel;

/// <summary>A thing that fits into a slot.</summary>
public class objectToPlaceSystem : Behaviour
{
    public bool objectToPlacedEnabled = true;
    /// <summary>The slot may tell about this one.</summary>
    public bool objectCanCallPlacedEvent = true, objectCanCallRemovedEvent = true;
    /// <summary>By which slots know it.</summary>
    public string objectName = "";

    [RunTime] public putObjectSystem currentPutObjectSystem;
    [RunTime] public bool objectInGrabbedState, objectPlaced;

    /// <summary>It is in a slot for good.</summary>
    public bool isLocked => objectPlaced && !objectToPlacedEnabled;

    public void setObjectInGrabbedState(bool state)
    {
        // While disabled, not even the grabbed state is noted, so a locked thing stays in its
        // slot.
        if (!objectToPlacedEnabled) return;

        objectInGrabbedState = state;
        if (!state || !objectPlaced) return;

        objectPlaced = false;
        // The slot reads objectInGrabbedState while removing, so that is set beforehand. Finding
        // the thing held, it leaves the body, objectPlaced and currentPutObjectSystem alone; the
        // last two are cleared here.
        currentPutObjectSystem?.removePlacedObject();
        currentPutObjectSystem = null;
    }

    public string getObjectName() => objectName;
    public void assignPutObjectSystem(putObjectSystem newPutObjectSystem) => currentPutObjectSystem = newPutObjectSystem;
    public void setObjectPlaceState(bool state) => objectPlaced = state;
    public bool isObjectInGrabbedState() => objectInGrabbedState;
    public void setObjectToPlacedEnabledState(bool state) => objectToPlacedEnabled = state;
    public bool canObjectCanCallPlacedEvent() => objectCanCallPlacedEvent;
    public bool canObjectCanCallRemovedEvent() => objectCanCallRemovedEvent;
}
