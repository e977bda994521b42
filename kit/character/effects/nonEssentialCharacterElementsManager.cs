/*
 * Switches listed scene objects on or off, picked by exact name, by position or all together, and
 * calls the matching events of entries that ask for them.
 */
namespace Qorvel;

/// <summary>Things on a character that he can do without, by name.</summary>
public class nonEssentialCharacterElementsManager : Behaviour
{
    public List<objectToSelectInfo> objectToSelectInfoList = [];

    /// <summary>
    /// Of entries with the same name, the first is switched; an unknown name gives null, which
    /// Switch ignores.
    /// </summary>
    public void enableOrDisableObjectByName(bool state, string objectName) => Switch(objectToSelectInfoList.Find(thing => thing.Name == objectName), state);
    public void enableOrDisableObjectByIndex(bool state, int index) => Switch(objectToSelectInfoList.ElementAtOrDefault(index), state);
    public void enableOrDisableAllObjects(bool state) => objectToSelectInfoList.ForEach(thing => Switch(thing, state));

    static void Switch(objectToSelectInfo thing, bool state)
    {
        if (thing is null) return;

        thing.objectToSelect?.Active = state;
        // Runs even if the object already had that state, so a repeated call repeats the events.
        if (thing.useEventsOnEnableDisableObject) (state ? thing.eventOnEnableObject : thing.eventOnDisableObject).Call();
    }

    public class objectToSelectInfo
    {
        public string Name = "";
        public SceneObject objectToSelect;
        public bool useEventsOnEnableDisableObject;
        public EventList eventOnEnableObject = new(), eventOnDisableObject = new();
    }
}
