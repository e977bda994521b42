/*
 * Ends an action early and clears up after one that is over. stopAllActions halts the routines and
 * then calls End, which also serves actions that ran to their end and uses checkDestroyAction and
 * checkRemoveAction to settle the action's fate.
 */
namespace Qorvel;

/// <summary>Actions that end before their time, and what becomes of those that are over.</summary>
public partial class playerActionSystem
{
    public void stopAllActions()
    {
        // Walking and turning count too, since they can go on before the action is active.
        if (!actionActive && !walkingToDirectionActive && !rotatingTowardFacingDirection) return;

        clearActionSystemListStoredToPlay();
        stopCheckActionEventInfoList();
        stopCheckKillOrEnterOnRagdollState();
        // Playback stops before End, so no routine still moves the character when he is given
        // back.
        StopPlayback();
        End(stopped: true);
    }

    public void checkDestroyAction()
    {
        if (currentActionInfo is not { destroyActionOnEnd: true }) return;

        currentActionSystem.destroyAction();
        ForgetAction();
    }

    public void checkRemoveAction()
    {
        if (currentActionInfo is not { removeActionOnEnd: true }) return;

        // Kept because ForgetAction comes before its follow-up is read.
        var finished = currentActionSystem;
        finished.removePlayerFromList(SceneObject);
        Log.If(showDebugPrint, $"remove action finished {currentActionName} {mainPlayerController.Name}");
        ForgetAction();
        stopPlayAnimationCoroutine();
        if (finished.activateCustomActionAfterActionComplete)
        {
            activateCustomAction(finished.customActionToActiveAfterActionComplete);
            return;
        }

        checkEmptyActionSystemListStored();
        // A follow-up named by the action wins over the stored list, of which just the first entry
        // is looked at.
        if (actionSystemListStoredToPlay.Count == 0 || actionSystemListStoredToPlay[0] is not { addActionToListStoredToPlay: true } next) return;

        if (next.playActionAutomaticallyIfStoredAtEnd && next.actionInfoList.Count > 0) activateCustomAction(next.actionInfoList[0].Name);
        else setPlayerActionActive(next);
    }

    /// <summary>Forgets everything and changes nothing about the character.</summary>
    public void resetAllActionStates()
    {
        // Sets fields and gives back claims but stops no routine; StopPlayback does that.
        actionActive = playingAnimation = waitingForNextPlayerInput = actionMovementInputActive = startAction = customActionActive = false;
        usePositionToAdjustPlayerActive = waitToPlayAnimationAfterAdjustPositionActive = pausePlayerActivated = false;
        taken = 0;
        mainPlayerController?.Claims.GiveBack(this);
        currentActionCategoryActive = "";
        actionFoundWaitingResume = null;
        ForgetAction();
    }

    /// <summary>Whatever leads the character or the animation.</summary>
    void StopPlayback()
    {
        stopPlayAnimationCoroutine();
        stopSetPlayerWalkState();
        stopMovePlayerOnDirectionCorotuine();
        GiveBackThing();
        // StepOntoSpot runs inside the routine stopped above and can't clear this itself any more.
        usePositionToAdjustPlayerActive = false;
    }
}
