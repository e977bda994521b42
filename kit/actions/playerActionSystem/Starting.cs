/*
 * Decides whether an action that was taken up may begin, and begins it. Requests reach
 * playCurrentAnimation, which turns away those that come while he is busy unless the next record
 * was being waited for. PlayRecord then asks Obstacle, picks the record and either calls
 * playAnimation or leaves the start to its conditions by setting checkConditionsActive.
 * playAnimation fires the events before the start and goes on with a walk or with
 * activateAnimation.
 */
namespace Qorvel;

/// <summary>Whether an action that was taken up may begin, and who lets it begin.</summary>
public partial class playerActionSystem
{
    public bool changeCameraViewToThirdPersonOnActionOnAnyAction;

    /// <summary>The next request plays the next record, even while an action goes on.</summary>
    [RunTime] public bool waitingForNextPlayerInput;

    /// <summary>The start waits for its conditions.</summary>
    bool checkConditionsActive;
    /// <summary>Something has been played since a custom action was asked for.</summary>
    bool hasBegun;
    /// <summary>
    /// Taken when no action is active, so in a chain of records it keeps how he stood before the
    /// first one.
    /// </summary>
    bool crouchedBefore;

    public void playCurrentAnimation()
    {
        if (!actionFound || currentActionSystem == null || currentActionInfo is null || IsBusy && !waitingForNextPlayerInput) return;
        // A record that begins by itself isn't started by a request, unless it is the awaited next
        // one or the character is led by navigation.
        if (waitingForNextPlayerInput || !BeginsByItself(currentActionInfo) || usingAINavmesh) PlayRecord();
    }

    void PlayRecord()
    {
        if (!canPlayAnimation()) return;

        pausePlayerActivated = false;
        // An index beyond the list keeps the current record instead of leaving none.
        TakeRecord(RecordAt(currentActionInfoIndex) ?? currentActionInfo);
        if (currentActionInfo.checkConditionsToStartActionOnUpdate) checkConditionsActive = true;
        else playAnimation();
    }

    public void forcePlayCurrentAnimation(int newCurrentActionInfoIndex)
    {
        currentActionInfoIndex = newCurrentActionInfoIndex;
        // Opens both gates of playCurrentAnimation, for a busy character and for records that
        // begin by themselves. The obstacles are still checked.
        waitingForNextPlayerInput = true;
        playCurrentAnimation();
    }

    /// <summary>The interaction button, while the action is the device that it would use.</summary>
    public void inputPlayCurrentAnimation()
    {
        var device = currentActionSystem == null ? null : currentActionSystem.SceneObject;
        // The button counts if the action's object is in the device list and is also the one
        // currently chosen there.
        if (device != null && mainUsingDevicesSystem is { } devices && devices.existInDeviceList(device) && devices.isCurrentDeviceToUseFound(device))
        {
            Log.If(showDebugPrint, "pressing button to play current animation");
            playCurrentAnimation();
        }
        else Log.If(showDebugPrint, "object not found or is not the current one to use in the using devices system");
    }

    public void inputPlayCurrentAnimationWithoutCheckingIfExistsOnaDeviceList()
    {
        if (currentActionSystem == null) return;

        Log.If(showDebugPrint, "pressing button to play current animation without checking for devices list");
        playCurrentAnimation();
    }

    public void inputCheckIfResumePlayerOnJump()
    {
        if (!actionFound || !actionActive || currentActionInfo is not { jumpCanResumePlayer: true }) return;

        // The action is ended before the jump, so that the jump is asked of a character who has
        // been given back.
        stopAllActions();
        mainPlayerController.setJumpActive(true);
    }

    public bool canPlayAnimation()
    {
        string obstacle = Obstacle(currentActionSystem, currentActionInfo);
        if (obstacle is null) Log.If(showDebugPrint, $"{Name} can play animation {currentActionName}");
        else Log.If(showDebugPrint, $"can't play animation for {obstacle}");
        return obstacle is null;
    }

    /// <summary>
    /// Names the first thing in the way, or null if there is none; the text serves the log. With
    /// atPlace false, distance and angle are left out, which is how CanJoin asks, since a joining
    /// character may still be far off.
    /// </summary>
    string Obstacle(actionSystem action, actionSystem.actionInfo info, bool atPlace = true)
    {
        var who = mainPlayerController;
        if (action == null || info is null) return "want of an action";
        if (!who.canRagdollMove) return "ragdoll";
        if (info.checkIfPlayerOnGround && !who.playerOnGround) return "ground";
        if (info.checkPlayerToNotCrouch && who.crouching) return "crouch";
        if (info.checkIfPlayerCanGetUpFromCrouch && !who.playerCanGetUpFromCrouch()) return "not getting up";
        if (!atPlace) return null;

        var place = action.actionTransform ?? action.Transform;
        // A character led by navigation is held to the distance, and below to the angle, just
        // where the record asks for it.
        if (action.useMinDistanceToActivateAction && (!usingAINavmesh || info.checkUseMinDistanceToActivateAction)
            && Vector3.Distance(place.Position, playerTransform.Position) > action.minDistanceToActivateAction) return "distance";
        if (action.useMinAngleToActivateAction && (!usingAINavmesh || info.checkUseMinAngleToActivateAction)
            && !Faces(playerTransform, place, action.minAngleToActivateAction, action.checkOppositeAngle)) return "angle";
        return null;
    }

    /// <summary>Whether a character looks where a place does, or if need be the other way.</summary>
    internal static bool Faces(Transform character, Transform place, float mostDegrees, bool orOpposite)
    {
        float angle = MathF.Abs(Vector3.SignedAngle(character.Forward, place.Forward, character.Up));
        // With a limit of 20, an angle of 170 fails the first test but passes the second, since
        // 180 - 170 is 10, provided the opposite way is allowed.
        return angle <= mostDegrees || orOpposite && 180 - angle <= mostDegrees;
    }

    /// <summary>
    /// True at once for a record that doesn't wait for conditions; otherwise he may also have to be
    /// moving.
    /// </summary>
    public bool checkConditionsToPlayAnimation() =>
        actionFound && currentActionInfo is { } info
            && (!info.checkConditionsToStartActionOnUpdate || !info.playerMovingToStartAction || mainPlayerController.isPlayerMoving(.4f));

    public void playAnimation()
    {
        var (action, info) = (currentActionSystem, currentActionInfo);
        if (action == null || info is null) return;
        // In first person the action needs either leave to be used there or a setting that changes
        // the view; otherwise nothing has been touched when this returns.
        if (mainPlayerController.isPlayerOnFirstPerson() && !action.actionsCanBeUsedOnFirstPerson && !LeavesFirstPerson(action))
        {
            Log.If(showDebugPrint,
                "The action system is only used on third person for now. In the next update, the actions will be done in first person as well");
            return;
        }

        // Join clears this before TakeUp and reads it afterwards, so it doesn't play a record a
        // second time that TakeUp has already started.
        hasBegun = true;
        actionSystemListStoredToPlay.Remove(action);
        if (!actionActive) crouchedBefore = mainPlayerController.crouching;
        // Comes after crouchedBefore was noted, or the crouch would be lost to it.
        if (info.getUpIfPlayerCrouching) mainPlayerController.setCrouchState(false);
        eventBeforeStartAction.Call();
        action.checkEventBeforeStartAction();
        action.checkSendCurrentPlayerOnEvent(SceneObject);

        // A walk before the action puts off activateAnimation; a walk at the end is started by
        // GoToNext instead.
        if (info.usePlayerWalkTarget && !info.useWalkAtTheEndOfAction) setPlayerWalkState(false);
        else activateAnimation();

        // its first event may have ended it
        if (usingAINavmesh && currentActionInfo == info)
        {
            // While he walks to the action, navigation must not be paused, or he wouldn't get
            // there.
            if (info.pauseAIOnActionStart && !walkingToDirectionActive) PauseNavigation();
            if (info.setMoveNavMeshPaused && !walkingToDirectionActive) mainAINavmesh.setMoveNavMeshPausedDuringActionState(true);
        }
        // Goes to the action kept at the top, even if the current one has changed since.
        action.checkEventOnStartAction();
    }

    bool LeavesFirstPerson(actionSystem action) => action.changeCameraViewToThirdPersonOnAction || changeCameraViewToThirdPersonOnActionOnAnyAction;

    /// <summary>Null beyond the last record.</summary>
    actionSystem.actionInfo RecordAt(int index) =>
        currentActionSystem is { } action && index >= 0 && index < action.actionInfoList.Count ? action.actionInfoList[index] : null;
}
