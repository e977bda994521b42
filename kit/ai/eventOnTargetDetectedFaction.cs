/*
 * Turns a found or lost target into events chosen by its faction. The overloads that take an
 * object get the name of its faction and hand it to those that take a name, where InfoOf picks the
 * entry whose events are called. Nothing is called while checkTargetsEnabled is false, for an
 * empty name, or for a name without an enabled entry.
 */
namespace Qorvel;

/// <summary>Tells when somebody of a certain faction is found or lost. Bind it to the events that pass a target.</summary>
public class eventOnTargetDetectedFaction : Behaviour
{
    public class eventOnTargetInfo
    {
        /// <summary>A faction's.</summary>
        public string Name = "";
        public bool infoEnabled = true;
        public EventList eventOnAddTarget = new();
        public EventList eventOnRemoveTarget = new();
    }

    public bool checkTargetsEnabled = true;
    public List<eventOnTargetInfo> eventOnTargetInfoList = [];
    public bool showDebugPrint;

    public void setCheckTargetsEnabledState(bool state) => checkTargetsEnabled = state;

    public void checkTargetDetected(SceneObject target) => checkTargetDetected(Qorvel_Utils.getCharacterFactionName(target));
    public void removeTargetDetected(SceneObject target) => removeTargetDetected(Qorvel_Utils.getCharacterFactionName(target));

    public void checkTargetDetected(string factionName)
    {
        if (InfoOf(factionName) is not { } info) return;

        info.eventOnAddTarget.Call();
        Log.If(showDebugPrint, $"checkTargetDetected {factionName}");
    }

    public void removeTargetDetected(string factionName)
    {
        if (InfoOf(factionName) is not { } info) return;

        info.eventOnRemoveTarget.Call();
        Log.If(showDebugPrint, $"removeTargetDetected {factionName}");
    }

    /// <summary>
    /// Only the first entry with the name counts: if that one is disabled the result is null, even
    /// when a later one with the same name is enabled.
    /// </summary>
    eventOnTargetInfo InfoOf(string factionName) =>
        checkTargetsEnabled && !string.IsNullOrEmpty(factionName) && eventOnTargetInfoList.Find(i => i.Name == factionName) is { infoEnabled: true } info
            ? info : null;
}
