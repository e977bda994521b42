/*
 * Keeps a list of extra actions and an index into it, and sends the chosen one's events to the
 * holder and to its own event list. Cycling picks an index and hands it to
 * setNewExtraActionByIndex, which tells the old action it ends before the new one starts.
 * Activation and the queries then go through Chosen, which reads that same index.
 */
namespace Qorvel;

/// <summary>What it can do besides striking; one of these is chosen.</summary>
public partial class grabPhysicalObjectMeleeAttackSystem
{
    public bool useExtraActions;
    public int currentExtraActionIndex;
    public List<extraActionMeleeWeaponInfo> extraActionMeleeWeaponInfoList = [];

    /// <summary>
    /// Null when the feature is off or the index lies outside the list, so callers test for it.
    /// </summary>
    extraActionMeleeWeaponInfo Chosen => useExtraActions ? extraActionMeleeWeaponInfoList.ElementAtOrDefault(currentExtraActionIndex) : null;

    /// <param name="remoteEvents">Those of its holder.</param>
    public void setNextExtraActionOnMeleeWeapon(remoteEventSystem remoteEvents)
    {
        int count = extraActionMeleeWeaponInfoList.Count;
        if (!useExtraActions || count == 0) return;

        int next = (currentExtraActionIndex + 1) % count;
        // Skips disabled actions and wraps round: with three actions, index 2 chosen and 0
        // disabled, it goes 0, then 1. The counter ends the search even if none is enabled.
        for (int tried = 0; tried < count && !extraActionMeleeWeaponInfoList[next].actionEnabled; tried++) next = (next + 1) % count;
        setNewExtraActionByIndex(next, remoteEvents);
    }

    public void setNewExtraActionByIndex(int newIndex, remoteEventSystem remoteEvents)
    {
        // Choosing the current index again does nothing, so its events aren't repeated.
        if (!useExtraActions || newIndex == currentExtraActionIndex || newIndex < 0 || newIndex >= extraActionMeleeWeaponInfoList.Count) return;

        if (Chosen is { } before)
        {
            before.isCurrentAction = false;
            if (before.useRemoteEventToDisableAction) remoteEvents?.callRemoteEvent(before.remoteEventToDisableAction);
        }
        // Chosen follows this index, so the old action must be finished above and the new one
        // started below.
        currentExtraActionIndex = newIndex;
        Chosen.isCurrentAction = true;
        if (Chosen.useRemoteEventToEnableAction) remoteEvents?.callRemoteEvent(Chosen.remoteEventToEnableAction);
    }

    public void activateCurrentExtraActionOnMeleeWeapon(remoteEventSystem remoteEvents)
    {
        if (Chosen is not { } action) return;

        if (!string.IsNullOrEmpty(action.remoteEventToActivateAction)) remoteEvents?.callRemoteEvent(action.remoteEventToActivateAction);
        if (action.useEventOnActivateAction) action.eventOnActivateAction.Call();
    }

    public Texture getActionIconTexture() => Chosen is { useActionIcon: true } action ? action.actionIcon : null;
    public bool checkIfCarryingMeleeWeaponToActivateAction() => Chosen is { checkIfCarryingMeleeWeaponToActivateAction: true };

    public void enableExtraActionByName(string actionName) => enableOrDisableExtraActionByName(actionName, true);
    public void disableExtraActionByName(string actionName) => enableOrDisableExtraActionByName(actionName, false);

    public void enableOrDisableExtraActionByName(string actionName, bool state)
    {
        // Takes the first match; an unknown name changes nothing. Disabling the chosen action
        // doesn't unchoose it.
        if (extraActionMeleeWeaponInfoList.Find(a => a.Name == actionName) is { } action) action.actionEnabled = state;
    }

    public class extraActionMeleeWeaponInfo
    {
        public string Name = "";
        public bool actionEnabled = true;
        public bool isCurrentAction;
        public bool useActionIcon;
        public Texture actionIcon;

        /// <summary>Called on its holder when it is chosen, and when another one is.</summary>
        public bool useRemoteEventToEnableAction, useRemoteEventToDisableAction;
        public string remoteEventToEnableAction = "", remoteEventToDisableAction = "";

        /// <summary>Not while the weapon is at the side.</summary>
        public bool checkIfCarryingMeleeWeaponToActivateAction;
        /// <summary>
        /// Has no flag of its own: left empty, nothing is sent to the holder.
        /// </summary>
        public string remoteEventToActivateAction = "";
        public bool useEventOnActivateAction;
        public EventList eventOnActivateAction = new();
    }
}
