/*
 * Turns a contact, the start or a direct call into a row of calls on objects. Contacts pass Meet
 * for the layer, Check for direction, object and tag, and SetOff, which notes objectDetected and
 * calls activateEvent; public methods join this path at Meet, Check or activateEvent.
 * activateEvent runs the entries of CurrentList at once or through the RunWithDelays routine, and
 * Run carries out each entry. eventTriggered and callFunctionEveryTimeTriggered decide together,
 * in MayRun, whether another run is allowed.
 */
namespace Qorvel;

/// <summary>Does what a designer lists when somebody enters or leaves its volume, or when it is called.</summary>
public class eventTriggerSystem : Behaviour
{
    public enum triggerType { enter, exit, both }

    public triggerType triggerEventType;
    /// <summary>
    /// Used when triggerEventType is enter or exit; with both, the two lists that follow take its
    /// place.
    /// </summary>
    public List<eventInfo> eventList = [];
    // for both ways
    public List<eventInfo> enterEventList = [];
    public List<eventInfo> exitEventList = [];

    // who sets it off
    public bool useLayerMask;
    public int layerMask;
    public bool useObjectToTrigger;
    public SceneObject objectNeededToTrigger;
    public bool useTagToTrigger;
    public string tagNeededToTrigger;
    public bool useTagList;
    public List<string> tagList = [];
    /// <summary>Anybody on the right layer.</summary>
    public bool justCallOnTrigger;
    /// <summary>
    /// Contacts and checkTriggerEventTypeByFunction are then ignored, while activateEvent still
    /// works when called directly.
    /// </summary>
    public bool triggeredByButton;
    public bool triggerEventAtStart;
    /// <summary>Else only once.</summary>
    public bool callFunctionEveryTimeTriggered;

    // seconds before each entry
    public bool dontUseDelay;
    public bool useSameDelay;
    public float generalDelay;
    public bool useRandomDelay;
    public Vector2 randomDelayRange;
    /// <summary>
    /// Works only on the way with delays, and needs callFunctionEveryTimeTriggered to get past
    /// MayRun again.
    /// </summary>
    public bool loopEventAtTheEndEnabled;

    // instead of what each entry calls
    public bool useSameFunctionInList;
    public List<string> sameFunctionList = [];
    public bool useSameObjectToCall;
    public bool callThisObject;
    public SceneObject sameObjectToCall;

    /// <summary>Stays where it is from then on, whatever carried it.</summary>
    public bool setParentToNull;

    [RunTime] public bool eventTriggered;
    [RunTime] public SceneObject objectDetected;

    /// <summary>
    /// Direction of the last contact checked while triggerEventType is both; CurrentList chooses by
    /// it.
    /// </summary>
    bool isExit;
    Routine eventCoroutine;

    protected override void OnStart()
    {
        // This uses up the only run unless callFunctionEveryTimeTriggered is set.
        if (triggerEventAtStart) activateEvent();
    }

    protected override void OnTriggerEnter(Collider other) => Meet(other.SceneObject, triggerType.enter);
    protected override void OnTriggerExit(Collider other) => Meet(other.SceneObject, triggerType.exit);

    bool MayRun => !eventTriggered || callFunctionEveryTimeTriggered;

    /// <summary>
    /// Skips the layer test, which only Meet makes; direction, object and tag still count.
    /// </summary>
    public void checkTriggerEventEnterType(SceneObject objectToCheck) => Check(objectToCheck, triggerType.enter);
    public void checkTriggerEventExitType(SceneObject objectToCheck) => Check(objectToCheck, triggerType.exit);

    public void setObjectOnTriggerEnterExternally(SceneObject newObject)
    {
        if (newObject?.Get<Collider>() is not null) Meet(newObject, triggerType.enter);
    }

    public void checkTriggerEventTypeByFunction()
    {
        if (!triggeredByButton) activateEvent();
    }

    public void activateEventIfObjectActiveSelf()
    {
        if (SceneObject.ActiveInScene) activateEvent();
    }

    /// <summary>
    /// Called directly, it runs with the objectDetected of an earlier contact, or with null if
    /// there was none.
    /// </summary>
    public void activateEvent()
    {
        if (!MayRun) return;

        eventTriggered = true;
        if (setParentToNull) Transform.SetParent(null);

        // Runs over a copy, because an entry may call addNewEvent or the like on this component,
        // and changing a list during its own foreach throws.
        if (dontUseDelay)
            foreach (var entry in CurrentList.ToArray()) Run(entry);
        else
        {
            // A new start replaces a row that is still waiting, and the entries left in that row
            // are dropped.
            stopEventCoroutine();
            if (SceneObject.ActiveInScene) StartRoutine(ref eventCoroutine, RunWithDelays());
        }
    }

    public void stopEventCoroutine() => StopRoutine(ref eventCoroutine);

    /// <summary>
    /// Makes MayRun false from both sides. A later resetEventTriggered allows a single run, since
    /// callFunctionEveryTimeTriggered stays off.
    /// </summary>
    public void stopAllEventsAndDisableTriggerSystem()
    {
        stopEventCoroutine();
        (callFunctionEveryTimeTriggered, eventTriggered) = (false, true);
    }

    public void resetEventTriggered() => eventTriggered = false;
    public void setEventAsTriggered() => eventTriggered = true;
    public void setLoopEventAtTheEndEnabledState(bool state) => loopEventAtTheEndEnabled = state;
    public SceneObject getLastObjectDetected() => objectDetected;

    /// <summary>
    /// sameObjectToCall counts only with useSameObjectToCall on and callThisObject off.
    /// </summary>
    public SceneObject getObjectToCall(SceneObject defaultObjectToCall) =>
        !useSameObjectToCall ? defaultObjectToCall : callThisObject ? SceneObject : sameObjectToCall;

    public void setUseLayerMaskState(bool state) => useLayerMask = state;
    public void setLayerMaskValue(int newLayer) => layerMask = newLayer;
    public void setUseTagToTriggerState(bool state) => useTagToTrigger = state;
    public void setUseTagListState(bool state) => useTagList = state;
    public void setTagList(List<string> newList) => tagList = newList;
    public void removeElementToTagList(string newElement) => tagList.Remove(newElement);

    public void addElementToTagList(string newElement)
    {
        if (!tagList.Contains(newElement)) tagList.Add(newElement);
    }

    public void addNewEvent() => eventList.Add(new());
    /// <summary>
    /// Puts the new entry after the given one: in a list of 3, index 0 gives place 1, -1 the front
    /// and 9 the end.
    /// </summary>
    public void InsertEventAtIndex(int index) => eventList.Insert(Math.Clamp(index + 1, 0, eventList.Count), new());

    /// <summary>Has whoever carries the tag set off one more call.</summary>
    public void setSimpleFunctionByTag(string functionName, SceneObject objectTocall, string tag)
    {
        // Earlier entries stay, so the tag sets those off too.
        eventList.Add(new() { objectToCall = objectTocall, functionNameList = { functionName } });
        (useTagToTrigger, tagNeededToTrigger) = (true, tag);
    }

    void Meet(SceneObject other, triggerType way)
    {
        if (!useLayerMask || Layers.Has(layerMask, other.Layer)) Check(other, way);
    }

    void Check(SceneObject other, triggerType way)
    {
        // MayRun is tested here as well as in activateEvent, so that a contact after the only run
        // doesn't overwrite objectDetected.
        if (other == null || !MayRun || triggeredByButton) return;

        if (triggerEventType == triggerType.both) isExit = way == triggerType.exit;
        else if (triggerEventType != way) return;

        // whoever passes several tests sets it off several times
        if (useObjectToTrigger && other == objectNeededToTrigger) SetOff(other);
        // The list replaces the single tag, but counts only while useTagToTrigger is on.
        if (useTagToTrigger && (useTagList ? tagList.Contains(other.Tag) : other.Tag == tagNeededToTrigger)) SetOff(other);
        // For an object that passed a test above as well, a second start runs the list again
        // without delays, replaces the waiting row with delays, and ends at MayRun if only one run
        // is allowed.
        if (justCallOnTrigger) SetOff(other);
    }

    void SetOff(SceneObject other)
    {
        // Must be set before activateEvent, as Run may send this object or call its remote events.
        objectDetected = other;
        activateEvent();
    }

    List<eventInfo> CurrentList => triggerEventType != triggerType.both ? eventList : isExit ? exitEventList : enterEventList;

    IEnumerator<Wait> RunWithDelays()
    {
        var entries = CurrentList.ToArray();
        foreach (var entry in entries)
        {
            // Each wait begins after the entry before: delays of 1 and 2 seconds run the entries
            // at about 1 and 3 seconds.
            yield return Wait.Seconds(DelayOf(entry));
            Run(entry);
        }
        // An empty list would begin itself again without any wait in between, hence the test of
        // the length.
        if (loopEventAtTheEndEnabled && entries.Length > 0) activateEvent();
    }

    float DelayOf(eventInfo entry)
    {
        // With useSameDelay the entry's own three values are ignored. A random delay is still
        // drawn separately for each entry, even from the common range.
        var (random, range, seconds) = useSameDelay ? (useRandomDelay, randomDelayRange, generalDelay)
            : (entry.useRandomDelay, entry.randomDelayRange, entry.secondsDelay);
        return random ? Chance.Range(range) : seconds;
    }

    void Run(eventInfo entry)
    {
        var target = getObjectToCall(entry.objectToCall);
        var argument = entry.sendGameObject ? entry.objectToSend : null;
        // The names take the place of all that the entry would do, but are called once for each
        // entry: 3 entries and 2 names make 6 calls.
        if (useSameFunctionInList)
        {
            foreach (string name in sameFunctionList) Call(target, name, argument);
            return;
        }

        // What goes to the detected object comes in addition to the calls further down, and before
        // them.
        if (entry.sendObjectDetected && objectDetected != null)
        {
            if (entry.sendObjectDetectedByEvent) entry.eventToSendObjectDetected.Call(objectDetected);
            else Call(target, entry.sendObjectDetectedFunction, objectDetected);
        }
        if (entry.useRemoteEvent && RemoteEventsOf(objectDetected) is { } table)
            foreach (string name in entry.remoteEventNameList) table.callRemoteEvent(name);

        // Only one of the three ways is taken: the event list goes before the broadcast, and that
        // before the named functions. A broadcast passes no argument, so sendGameObject has no
        // effect on it.
        if (entry.useEventFunction) entry.eventFunction.Call();
        else if (entry.useBroadcastMessage)
            foreach (string name in entry.broadcastMessageStringList) Call(target, name, null, below: true);
        else
            foreach (string name in entry.functionNameList) Call(target, name, argument);
    }

    /// <summary>
    /// A missing target only logs a warning, so the remaining names and entries still have their
    /// turn.
    /// </summary>
    void Call(SceneObject target, string operation, SceneObject argument, bool below = false)
    {
        if (target == null)
            Log.Warning($"WARNING: no object to call has been configure on the event trigger system {Name}, check it is correctly assigned");
        else if (below) target.SendBelow(operation, argument);
        else target.Send(operation, argument);
    }

    /// <summary>
    /// A remoteEventSystem on the character itself goes before the one its playerComponentsManager
    /// names; null if there is neither.
    /// </summary>
    static remoteEventSystem RemoteEventsOf(SceneObject character) =>
        character == null ? null : character.Get<remoteEventSystem>() ?? character.Get<playerComponentsManager>()?.mainRemoteEventSystem;

    /// <summary>One step of what happens, and to whom.</summary>
    public class eventInfo
    {
        public string name;
        public float secondsDelay;
        public bool useRandomDelay;
        public Vector2 randomDelayRange;

        public SceneObject objectToCall;
        /// <summary>Operations of any of its components.</summary>
        public List<string> functionNameList = [];
        public bool sendGameObject;
        public SceneObject objectToSend;

        public bool useEventFunction;
        public EventList eventFunction = new();
        /// <summary>Calls everybody below the object as well.</summary>
        public bool useBroadcastMessage;
        public List<string> broadcastMessageStringList = [];

        // for whoever set it off
        public bool sendObjectDetected;
        public string sendObjectDetectedFunction;
        public bool sendObjectDetectedByEvent;
        public EventList<SceneObject> eventToSendObjectDetected = new();
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
    }
}
