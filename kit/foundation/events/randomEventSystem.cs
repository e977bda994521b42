/*
 * Picks an index by lot, by a fixed setting or by name, and hands it to activateEvent, which
 * applies the entry's own switch and probability before calling its events. The two general
 * switches are tested only in the methods that pick, so a direct activateEvent call passes them
 * by.
 */
namespace Qorvel;

/// <summary>Runs one event of a list, drawn by lot or called by its name.</summary>
public class randomEventSystem : Behaviour
{
    public bool randomEventsEnabled = true;
    /// <summary>Always the same one instead of a lot.</summary>
    public bool useSameIndexValue;
    /// <summary>
    /// Counts from 0; an index outside the list makes activateEvent do nothing.
    /// </summary>
    public int sameIndexValueToUse;
    public bool showDebugPrint;
    /// <summary>
    /// Blocks callRandomEvent and callRandomEventByName while on, just as randomEventsEnabled does
    /// while off.
    /// </summary>
    public bool ignoreRandomEventActive;
    public List<randomEventInfo> randomEventInfoList = [];

    public void setRandomEventsEnabledState(bool state) => randomEventsEnabled = state;
    public void setIgnoreRandomEventActiveState(bool state) => ignoreRandomEventActive = state;

    public void callRandomEvent()
    {
        if (randomEventsEnabled && !ignoreRandomEventActive)
            activateEvent(useSameIndexValue ? sameIndexValueToUse : Chance.Range(0, randomEventInfoList.Count));
    }

    public void callRandomEventByName(string eventName)
    {
        // An unknown name gives -1, which activateEvent drops; of several entries with the same
        // name, the first is taken. The entry's probability still applies.
        if (randomEventsEnabled && !ignoreRandomEventActive) activateEvent(randomEventInfoList.FindIndex(info => info.Name == eventName));
    }

    public void activateEvent(int currentIndex)
    {
        if (currentIndex < 0 || currentIndex >= randomEventInfoList.Count) return;

        var info = randomEventInfoList[currentIndex];
        Log.If(showDebugPrint, $"checking event {info.Name} {currentIndex}");
        // A disabled entry keeps its place in the lot: when it is drawn nothing happens, and no
        // other is drawn instead.
        if (!info.eventEnabled) return;

        Log.If(showDebugPrint, info.Name);
        if (info.useProbabilityToActivateEvent)
        {
            int drawn = Chance.Range(0, 100);
            bool happens = drawn <= info.probabilityToActivateEvent;
            Log.If(showDebugPrint, $"probability result {drawn} {happens}");
            if (!happens) return;
        }
        info.eventToActive.Call();
        // Reached only once the events were called, so an entry that lost its probability draw
        // stays enabled for another try.
        if (info.disableEventAfterActivation) info.eventEnabled = false;
        Log.If(showDebugPrint, $"{info.Name} event activated properly");
    }

    public class randomEventInfo
    {
        public string Name = "";
        public bool eventEnabled = true;
        public bool disableEventAfterActivation;
        public bool useProbabilityToActivateEvent;
        /// <summary>Percent.</summary>
        public float probabilityToActivateEvent;
        public EventList eventToActive = new();
    }
}
