/*
 * Decides what becomes of an action that is offered to the character. TakeUp is the centre: an
 * idle character takes the action as its current one, while a busy one either lets it take over or
 * puts it in actionFoundWaitingResume. TakesOver holds the rules for that choice, and
 * TakeWaitingAction offers the waiting action again later. Taking an action doesn't always start
 * it, since a record may wait for a button, an outside event or its conditions.
 */
namespace Qorvel;

/// <summary>Actions that are offered: taken up, kept waiting, or queued.</summary>
public partial class playerActionSystem
{
    /// <summary>The last one that was offered while another action played and that couldn't interrupt it.</summary>
    [RunTime] public actionSystem actionFoundWaitingResume;
    /// <summary>The queue. Whoever put an action there takes it out as well.</summary>
    [RunTime] public List<actionSystem> actionSystemListStoredToPlay = [];

    /// <summary>Belongs to an action, or is on its way to one.</summary>
    bool IsBusy => actionActive || walkingToDirectionActive;

    public void setPlayerActionActive(actionSystem newActionSystem)
    {
        if (newActionSystem != null) TakeUp(newActionSystem, byName: false, byForce: false);
    }

    /// <summary>
    /// byName lets a record take over that doesn't begin by itself; byForce passes over the
    /// interrupt settings, though an Obstacle still prevents it.
    /// </summary>
    void TakeUp(actionSystem newActionSystem, bool byName, bool byForce)
    {
        if (IsBusy)
        {
            if (currentActionSystem == newActionSystem)
            {
                Log.If(showDebugPrint, $"{newActionSystem.Name} is already the current action system, avoiding to activate it again");
                return;
            }
            if (!TakesOver(newActionSystem, byName, byForce))
            {
                // There is one place to wait, so a later offer replaces an earlier one.
                actionFoundWaitingResume = newActionSystem;
                Log.If(showDebugPrint, $"current Action Can't be Stopped {currentActionName}");
                return;
            }
            // the character stays paused, and the new action goes on from there
            StopPlayback();
            stopCheckActionEventInfoList();
            stopCheckKillOrEnterOnRagdollState();
        }

        ForgetInput();
        currentActionSystem = newActionSystem;
        // Cleared before the action is added, so with both settings on the queue holds just this
        // action.
        if (newActionSystem.clearAddActionToListStoredToPlay) clearActionSystemListStoredToPlay();
        if (newActionSystem.addActionToListStoredToPlay && !actionSystemListStoredToPlay.Contains(newActionSystem))
            actionSystemListStoredToPlay.Add(newActionSystem);
        currentActionInfoIndex = newActionSystem.currentActionInfoIndex;
        TakeRecord(newActionSystem.getCurrentactionInfo());
        // An action without a current record still becomes currentActionSystem, but counts as not
        // found, and nothing is started.
        actionFound = currentActionInfo is not null;
        checkConditionsActive = customActionActive = false;
        currentCustomActionName = currentActionCategoryActive = "";
        if (!actionFound) return;

        bool allowed = canPlayAnimation();
        if (allowed && BeginsByItself(currentActionInfo))
        {
            if (currentActionInfo.checkConditionsToStartActionOnUpdate)
            {
                // The start is left to a later check of the conditions, and eventOnActionDetected
                // isn't called on this path.
                checkConditionsActive = true;
                return;
            }
            playAnimation();
        }
        // Reached whether or not the action could be played, and after playAnimation if it was.
        if (useEventOnActionDetected) eventOnActionDetected.Call();
        Log.If(showDebugPrint, $"Animation {(allowed ? "can" : "can't")} be played {currentActionName}");
    }

    public void setPlayerActionDeactivate(actionSystem newActionSystem)
    {
        // While the character is busy, neither the queue nor the waiting action is touched, so
        // leaving the place of an action doesn't disturb the one that plays.
        if (IsBusy) return;

        checkEmptyActionSystemListStored();
        actionSystemListStoredToPlay.Remove(newActionSystem);
        if (actionFoundWaitingResume == newActionSystem) removeActionFoundWaitingToPlayerResume();
        actionFound = false;
    }

    /// <summary>
    /// Without an action to name, the queue and the waiting action stay as they are.
    /// </summary>
    public void setPlayerActionDeactivate()
    {
        if (!IsBusy) actionFound = false;
    }

    public void removeActionFoundWaitingToPlayerResume() => actionFoundWaitingResume = null;
    public void clearActionSystemListStoredToPlay() => actionSystemListStoredToPlay.Clear();
    public void checkEmptyActionSystemListStored() => actionSystemListStoredToPlay.RemoveAll(a => a == null);

    void TakeRecord(actionSystem.actionInfo info)
    {
        currentActionInfo = info;
        currentActionName = info?.Name ?? "";
        Log.If(showDebugPrint, $"Assigning new current action info {currentActionName}");
    }

    void ForgetAction()
    {
        // An action that still plays keeps actionFound, though its system and record are
        // forgotten.
        if (!actionActive) actionFound = false;
        currentActionSystem = null;
        currentActionInfo = null;
        currentActionName = "";
    }

    /// <summary>Only what begins at once may end another action: else nobody would play, and the character stand there.</summary>
    bool TakesOver(actionSystem other, bool byName, bool byForce)
    {
        // These conditions hold even for a forced start: there must be a record, it must begin by
        // itself unless called by name, and nothing may stand in its way.
        if (other.getCurrentactionInfo() is not { } info || !byName && !BeginsByItself(info) || Obstacle(other, info) is not null) return false;
        if (byForce || other.canStopPreviousAction) return true;
        // The list holds categories or action names, as the same switch tells IsAmong. With
        // categories on, a list with "Climb" matches a current action whose categoryName is
        // "Climb", whatever its own name.
        if (!other.canInterruptOtherActionActive || !IsAmong(other.useCategoryToCheckInterrupt ? other.actionCategoryListToInterrupt
            : other.actionListToInterrupt, other.useCategoryToCheckInterrupt)) return false;

        // From here the answer is yes and events are called, so ask only when the takeover follows
        // at once. The current action must still be in place, as TellInterrupted calls its event.
        other.eventOnInterrupOtherActionActive.Call();
        if (other.useCategoryToCheckInterrupt) TellInterrupted(other.Name);
        return true;
    }

    /// <summary>
    /// A null record doesn't match the pattern and gives false.
    /// </summary>
    static bool BeginsByItself(actionSystem.actionInfo info) =>
        info is { animationTriggeredByExternalEvent: false, useInteractionButtonToActivateAnimation: false };

    /// <summary>Whether what plays now is in such a list of names, or of categories.</summary>
    bool IsAmong(List<string> list, bool categories) =>
        currentActionSystem != null && list.Contains(categories ? currentActionSystem.categoryName : currentActionName);

    void TellInterrupted(string byWhom)
    {
        Log.If(showDebugPrint, $"action {byWhom} can force stop {currentActionName} by category {currentActionSystem.categoryName}");
        if (currentActionSystem.useEventOnInterruptedAction) currentActionSystem.eventOnInterruptedAction.Call();
    }

    void TakeWaitingAction()
    {
        var waiting = actionFoundWaitingResume;
        // Emptied before the action is offered, because the offer may put it back here if the
        // character is busy again. For a dead character it is dropped.
        actionFoundWaitingResume = null;
        if (waiting == null || mainPlayerController.isDead) return;

        Log.If(showDebugPrint, "action waiting for resume to being activated");
        setPlayerActionActive(waiting);
    }
}
