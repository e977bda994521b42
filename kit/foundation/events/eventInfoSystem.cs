/*
 * Calls the entries of a list, each with an optional remote event, either in one go or as a timed
 * row in a routine. activateActionEventInfoList stops a former row before it starts RunInTime, and
 * stopCheckActionEventInfoList ends one from outside or from within an event. The two share
 * eventInProcess, which tells whether a row is under way, and run, whose number changes with each
 * stop.
 */
namespace Qorvel;

/// <summary>Runs a designer's events one after another, each in its time.</summary>
public class eventInfoSystem : Behaviour
{
    public bool eventInfoEnabled = true;
    /// <summary>Otherwise all happen at once.</summary>
    public bool useDelayEnabled = true;
    public List<eventInfo> eventInfoList = [];
    public remoteEventSystem mainRemoteEventSystem;
    public bool useSpeedMultiplier;
    public float speedMultiplier;
    /// <summary>Each delay begins after the event before; otherwise all count from the start.</summary>
    public bool useAccumulativeDelay;
    public bool useEventOnStopCoroutineIfActive;
    public EventList eventOnStopCoroutineIfActive = new();

    [RunTime] public bool eventInProcess;

    Routine eventInfoListCoroutine;
    /// <summary>An event can stop its own row, or begin it anew.</summary>
    int run;

    protected override void OnDisable()
    {
        if (!SceneObject.ActiveInScene) eventInProcess = false;
    }

    public void setEventInfoEnabledState(bool state) => eventInfoEnabled = state;

    public void activateActionEventInfoList()
    {
        if (!eventInfoEnabled) return;

        if (useDelayEnabled)
        {
            // Beginning anew counts as a stop, so a row still in process calls
            // eventOnStopCoroutineIfActive first.
            stopCheckActionEventInfoList();
            StartRoutine(ref eventInfoListCoroutine, RunInTime());
        }
        else foreach (var info in eventInfoList) Run(info);
    }

    public void stopCheckActionEventInfoList()
    {
        StopRoutine(ref eventInfoListCoroutine);
        run++;
        if (!eventInProcess) return;

        // Cleared before the event, so that a handler which stops the row again returns above
        // instead of calling the event once more.
        eventInProcess = false;
        if (useEventOnStopCoroutineIfActive) eventOnStopCoroutineIfActive.Call();
    }

    /// <summary>
    /// A multiplier of 2 turns 6 seconds into 3; zero or less is ignored, which also avoids
    /// dividing by zero.
    /// </summary>
    float DelayOf(eventInfo info) => useSpeedMultiplier && speedMultiplier > 0 ? info.delayToActivate / speedMultiplier : info.delayToActivate;

    IEnumerator<Wait> RunInTime()
    {
        eventInProcess = true;
        var (start, present) = (Time.Now, run);
        // those at the same moment keep their order
        List<eventInfo> waiting = useAccumulativeDelay ? [.. eventInfoList] : [.. eventInfoList.OrderBy(DelayOf)];
        foreach (var info in waiting)
        {
            // Delays of 1 and 2 seconds give events at about 1 and 3 seconds here, but at 1 and 2
            // when counted from the start.
            if (useAccumulativeDelay) yield return Wait.Seconds(DelayOf(info));
            else while (Time.Now <= start + DelayOf(info)) yield return Wait.Frame;
            Run(info);
            // The event just called has stopped this row. eventInProcess must stay as it is,
            // because it may already belong to a new row.
            if (run != present) yield break;
        }
        eventInProcess = false;
    }

    void Run(eventInfo info)
    {
        info.eventToUse.Call();
        if (info.useRemoteEvent && mainRemoteEventSystem != null) mainRemoteEventSystem.callRemoteEvent(info.remoteEventName);
    }

    public class eventInfo
    {
        /// <summary>Seconds.</summary>
        public float delayToActivate;
        public EventList eventToUse = new();
        public bool useRemoteEvent;
        public string remoteEventName = "";
    }
}
