/*
 * Keeps a list of the things inside that the inherited canBeDragged accepts, and derives
 * anyObjectPlaced from it, calling the events on the way.
 */
namespace Qorvel;

/// <summary>Counts the things that belong here and are. A trigger's events tell it who comes and goes.</summary>
public class checkObjectOnTrigger : objectSlot
{
    public bool useEventOnObjectPlaced, useEventOnObjectRemoved;
    public EventList objectPlacedEvent = new(), objectRemovedEvent = new();

    [RunTime] public bool anyObjectPlaced;
    [RunTime] public List<SceneObject> objectsPlacedList = [];

    public bool checkIfObjectCanBePlaced(SceneObject objectToCheck) => canBeDragged(objectToCheck) != null;

    public void checkObjectOnTriggerEnter(SceneObject objectToCheck)
    {
        if (!checkIfObjectCanBePlaced(objectToCheck) || objectsPlacedList.Contains(objectToCheck)) return;

        objectsPlacedList.Add(objectToCheck);
        // Called with the thing already listed but before anyObjectPlaced is set, so a listener to
        // the first arrival still reads false.
        if (useEventOnObjectPlaced) objectPlacedEvent.Call();
        anyObjectPlaced = true;
    }

    public void checkObjectOnTriggerExit(SceneObject objectToCheck)
    {
        if (!objectsPlacedList.Remove(objectToCheck)) return;

        if (useEventOnObjectRemoved) objectRemovedEvent.Call();
        // With two things inside, one leaving makes the count 1 and this stays true.
        anyObjectPlaced = objectsPlacedList.Count > 0;
    }
}
