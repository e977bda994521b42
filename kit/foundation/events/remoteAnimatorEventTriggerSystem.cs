/*
 * Runs entries of its own list by name, without a value, so only an entry's regular event fires.
 * callRemoteEvent takes the first enabled entry with the name; one that disables itself after a
 * call stays silent until setEnabledEventState turns it on again.
 */
namespace Qorvel;

/// <summary>Named events that the states of an animation call when they begin or end.</summary>
public class remoteAnimatorEventTriggerSystem : Behaviour
{
    public bool remoteEventsEnabled = true;
    public List<remoteEventSystem.eventInfo> eventInfoList = [];
    public bool showDebugPrint;

    public void callRemoteEvent(string eventName)
    {
        if (!remoteEventsEnabled || remoteEventSystem.eventInfo.FindEnabled(eventInfoList, eventName) is not { } called) return;

        called.Run();
        if (showDebugPrint) Log.Info(eventName);
    }

    public void setEnabledOrDisabledEventState(bool state, string eventName) => remoteEventSystem.eventInfo.SetEnabled(eventInfoList, eventName, state);
    public void setEnabledEventState(string eventName) => setEnabledOrDisabledEventState(true, eventName);
    public void setDisabledEventState(string eventName) => setEnabledOrDisabledEventState(false, eventName);
}
