/*
 * Keeps a table of named entries and runs one when its name is called. Every call goes through
 * Find, which gives nothing while the system is off or no enabled entry has the name. A plain call
 * then runs the entry's regular event; a call with a value goes through Call to the listeners for
 * that kind of value instead. Both end in Ran, which switches off entries meant for one use.
 */
namespace Qorvel;

/// <summary>Named events of an object that others can call, with or without a value.</summary>
public class remoteEventSystem : Behaviour
{
    public bool remoteEventsEnabled = true;
    public List<eventInfo> eventInfoList = [];
    public bool activateRemoteEventsOnStart;
    public List<string> remoteEventsOnStartList = [];
    public string remoteEventSystemName;
    public int remoteEventSystemID;
    public bool showDebugPrint;

    protected override void OnStart()
    {
        // Looked at only once, when the component starts; turning it on later calls nothing.
        if (activateRemoteEventsOnStart) StartRoutine(CallStartEvents());
    }

    public string getRemoteEventSystemName() => remoteEventSystemName;
    public int getRemoteEventSystemID() => remoteEventSystemID;
    public void setRemoteEventsEnabledState(bool state) => remoteEventsEnabled = state;

    public void callRemoteEvent(string eventName)
    {
        // An unknown name, a disabled entry and a disabled system look the same to the caller:
        // nothing happens, and nothing is logged.
        if (Find(eventName) is not { } called) return;

        if (showDebugPrint) Log.Info(eventName);
        called.Run();
    }

    public void callRemoveEvent(string eventName) => callRemoteEvent(eventName);

    // a value reaches only those who are bound to a value of its kind
    public void callRemoteEventWithAmount(string eventName, float amount) => Call(eventName, e => e.useAmountOnEvent ? e.eventToActiveAmount : null, amount);
    public void callRemoteEventWithBool(string eventName, bool state) => Call(eventName, e => e.useBoolOnEvent ? e.eventToActiveBool : null, state);
    public void callRemoteEventWithGameObject(string eventName, SceneObject objectToSend) =>
        Call(eventName, e => e.useGameObjectOnEvent ? e.eventToActiveGameObject : null, objectToSend);
    public void callRemoteEventWithTransform(string eventName, Transform transformToSend) =>
        Call(eventName, e => e.useTransformOnEvent ? e.eventToActiveTransform : null, transformToSend);
    public void callRemoteEventWithString(string eventName, string strintParameter) =>
        Call(eventName, e => e.useStringOnEvent ? e.eventToActivateString : null, strintParameter);

    public void setEnabledOrDisabledEventState(bool state, string eventName) => eventInfo.SetEnabled(eventInfoList, eventName, state);
    public void setEnabledEventState(string eventName) => setEnabledOrDisabledEventState(true, eventName);
    public void setDisabledEventState(string eventName) => setEnabledOrDisabledEventState(false, eventName);

    eventInfo Find(string eventName) => remoteEventsEnabled ? eventInfo.FindEnabled(eventInfoList, eventName) : null;

    /// <summary>
    /// The selector returns the listeners for the kind of value, or null when the entry doesn't use
    /// that kind. The regular event isn't fired here, even if useRegularEvent is on.
    /// </summary>
    void Call<T>(string eventName, Func<eventInfo, EventList<T>> wanted, T value)
    {
        if (Find(eventName) is not { } called) return;

        wanted(called)?.Call(value);
        called.Ran();
        if (showDebugPrint) Log.Info(eventName);
    }

    IEnumerator<Wait> CallStartEvents()
    {
        // Whatever else runs earlier in this frame comes before the start events, which then
        // follow in the order of their list.
        yield return Wait.EndOfFrame;
        foreach (string name in remoteEventsOnStartList) callRemoteEvent(name);
    }

    public class eventInfo
    {
        public string Name;
        public bool eventEnabled = true;
        public bool disableEventAfterActivation;

        public bool useRegularEvent = true;
        public EventList eventToActive = new();
        public bool useAmountOnEvent;
        public EventList<float> eventToActiveAmount = new();
        public bool useBoolOnEvent;
        public EventList<bool> eventToActiveBool = new();
        public bool useGameObjectOnEvent;
        public EventList<SceneObject> eventToActiveGameObject = new();
        public bool useTransformOnEvent;
        public EventList<Transform> eventToActiveTransform = new();
        public bool useStringOnEvent;
        public EventList<string> eventToActivateString = new();

        /// <summary>
        /// Skips disabled entries, so entries with the same name can take turns: if the first of
        /// two called "Open" disables itself after use, the first call runs that one and the second
        /// call runs the other.
        /// </summary>
        internal static eventInfo FindEnabled(List<eventInfo> table, string name)
        {
            foreach (var entry in table)
                if (entry.eventEnabled && entry.Name == name) return entry;
            return null;
        }

        /// <summary>
        /// Changes the first entry with the name, whether it is enabled or not; further ones with
        /// that name keep their state. An unknown name is ignored.
        /// </summary>
        internal static void SetEnabled(List<eventInfo> table, string name, bool state)
        {
            if (table.Find(e => e.Name == name) is { } entry) entry.eventEnabled = state;
        }

        internal void Run()
        {
            // Without a regular event nobody is told, but the entry still counts as used.
            if (useRegularEvent) eventToActive.Call();
            Ran();
        }

        internal void Ran()
        {
            if (disableEventAfterActivation) eventEnabled = false;
        }
    }
}
