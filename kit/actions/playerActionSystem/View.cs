/*
 * Lends the player's camera to an action and gives it back afterwards. ChooseView settles whether
 * the action stays in first person, TakeEyes applies the camera settings of one record, and
 * PrepareEyesForWalk does a smaller share of that when Walk begins. Whatever goes through Take is
 * undone in GiveBackEyes by GiveBack with the same Taken flag, so a new setting needs both halves.
 * View switches, the pivot and the camera state are remembered in the private fields instead.
 */
namespace Qorvel;

/// <summary>The player's camera during an action: its view, its state, and the eyes in the whole body.</summary>
public partial class playerActionSystem
{
    /// <summary>The action runs in first person, with its own time and events.</summary>
    [RunTime] public bool actionActivatedOnFirstPerson;

    /// <summary>
    /// Both remember a switch made here, so that only such a switch is undone. The camera's method
    /// toggles between the views, which is why each way back first looks at the present view.
    /// </summary>
    bool firstPersonViewPreviouslyActive, fullBodyAwarenessPreviusolyActive;
    bool pivotHangsOnHead, newHeadTrackTargetUsed;
    /// <summary>
    /// Empty means that no state is remembered.
    /// </summary>
    string previousCameraStateName = "";

    /// <summary>
    /// Three cases: an action with both flags set leaves the view alone, and counts as a first
    /// person action if the view is first person now; one that LeavesFirstPerson is switched out
    /// and remembered for the way back; otherwise nothing changes.
    /// </summary>
    void ChooseView(actionSystem action)
    {
        if (mainPlayerCamera is not { } view) return;

        bool firstPerson = view.isFirstPersonActive(), stays = action is { actionsCanBeUsedOnFirstPerson: true, ignoreChangeToThirdPerson: true };
        actionActivatedOnFirstPerson = stays && firstPerson;
        if (stays || !firstPerson || !LeavesFirstPerson(action)) return;

        view.changeCameraToThirdOrFirstView();
        firstPersonViewPreviouslyActive = true;
    }

    void TakeEyes(actionSystem action, actionSystem.actionInfo info)
    {
        if (mainPlayerCamera is not { } view) return;

        if (Take(info.ignorePivotCameraCollision, Taken.PivotCollision)) view.ignorePivotCameraCollisionActive = true;
        // what an earlier record left
        LeaveHead();
        // Has to come before InFullBodyView is read: if the earlier record had switched to third
        // person, this one would otherwise return below without its settings.
        ReturnToFullBody();
        if (actionActivatedOnFirstPerson || !InFullBodyView) return;

        if (action is { changeCameraViewToThirdPersonOnActionOnFullBodyAwareness: true, ignoreChangeToThirdPerson: false })
        {
            view.changeCameraToThirdOrFirstView();
            fullBodyAwarenessPreviusolyActive = true;
        }
        HangOnHead(action, info);
        if (Take(info.useExtraFollowTransformPositionOffsetActiveFBA, Taken.EyeOffset))
            view.setExtraFollowTransformPositionOffsetFBA(info.currentExtraFollowTransformPositionOffsetFBA);
        if (Take(info.playerCameraTransformFollowsPlayerTransformRotationOnFBA, Taken.BodysLead))
            view.playerCameraTransformFollowsPlayerTransformRotationOnFBA = true;
        if (Take(info.ignorePlayerRotationToCameraOnFBA, Taken.BodysTurn)) view.ignorePlayerRotationToCameraOnFBA = true;
        if (Take(info.ignoreHorizontalCameraRotationOnFBA, Taken.LookAside)) view.ignoreHorizontalCameraRotationOnFBA = true;
        if (Take(info.ignoreVerticalCameraRotationOnFBA, Taken.LookUp)) view.ignoreVerticalCameraRotationOnFBA = true;
    }

    /// <summary>
    /// Walk calls this before the character moves. BodysTurn and Head are the same flags that are
    /// used elsewhere, so the walk needs no giving back of its own.
    /// </summary>
    void PrepareEyesForWalk(actionSystem.actionInfo info)
    {
        if (!InFullBodyView) return;

        if (Take(info.ignorePlayerRotationToCameraOnFBA, Taken.BodysTurn))
        {
            mainPlayerCamera.ignorePlayerRotationToCameraOnFBA = true;
            // Stays off while he walks; the last step of GiveBackEyes turns it on again.
            mainPlayerController.fullBodyAwarenessActive = false;
        }
        HangOnHead(currentActionSystem, info);
        if (info.resetCameraRotationForwardOnFBA) mainPlayerCamera.LookAhead();
        // The custom setting replaces the general one, also when it says no: with
        // usCustomPauseHeadTrackOnFBA on and customPauseHeadTrackOnFBA off, the head isn't taken
        // even if pauseHeadTrack is on.
        if (Take(info.usCustomPauseHeadTrackOnFBA ? info.customPauseHeadTrackOnFBA : info.pauseHeadTrack, Taken.Head)) FreeHead(false);
    }

    /// <summary>
    /// For a dead character the settings and the pivot are still given back, but neither the camera
    /// state nor the view is switched.
    /// </summary>
    void GiveBackEyes(actionSystem.actionInfo info, bool alive)
    {
        if (mainPlayerCamera is not { } view) return;

        if (GiveBack(Taken.PivotCollision)) view.ignorePivotCameraCollisionActive = false;
        // Goes back to zero, not to an offset from before the action.
        if (GiveBack(Taken.EyeOffset)) view.setExtraFollowTransformPositionOffsetFBA(Vector3.Zero);
        if (GiveBack(Taken.BodysLead)) view.playerCameraTransformFollowsPlayerTransformRotationOnFBA = false;
        if (GiveBack(Taken.BodysTurn)) view.ignorePlayerRotationToCameraOnFBA = false;
        if (GiveBack(Taken.LookAside)) view.ignoreHorizontalCameraRotationOnFBA = false;
        if (GiveBack(Taken.LookUp)) view.ignoreVerticalCameraRotationOnFBA = false;
        if (info.resetCameraRotationForwardOnFBA && InFullBodyView) mainPlayerCamera.LookAhead();

        if (alive) ReturnToCameraState(info);
        // Cleared only after ReturnToCameraState has read it, and for the dead as well, so that a
        // later action can't return to an old state.
        previousCameraStateName = "";
        LeaveHead();
        if (alive)
        {
            // The view may have gone back to first person in the meantime, and a toggle would then
            // leave it.
            if (firstPersonViewPreviouslyActive && !view.isFirstPersonActive()) view.changeCameraToThirdOrFirstView();
            ReturnToFullBody();
        }
        firstPersonViewPreviouslyActive = fullBodyAwarenessPreviusolyActive = actionActivatedOnFirstPerson = false;
        if (!InFullBodyView) return;

        mainPlayerController.activateOrDeactivateStrafeModeDuringActionSystem(true);
        mainPlayerController.fullBodyAwarenessActive = true;
    }

    void ChangeCameraState(actionSystem.actionInfo info)
    {
        if (mainPlayerCamera is not { } view || !info.useNewCameraStateOnActionStart || info.newCameraStateNameOnActionStart == "") return;

        // Only the first state is kept: if "A" gives way to "B" and a later record asks for "C",
        // the name stays "A" until GiveBackEyes clears it.
        if (info.setPreviousCameraStateOnActionEnd && previousCameraStateName == "") previousCameraStateName = view.currentStateName;
        if (!InFullBodyView) view.setCameraStateExternally(info.newCameraStateNameOnActionStart);
    }

    /// <summary>
    /// Relies on GiveBackEyes having checked the camera. The end state is set last, so it wins over
    /// the remembered one when a record asks for both.
    /// </summary>
    void ReturnToCameraState(actionSystem.actionInfo info)
    {
        var view = mainPlayerCamera;
        if (previousCameraStateName != "")
        {
            if (!InFullBodyView) view.setCameraStateExternally(previousCameraStateName);
            if (!view.isFirstPersonActive() && view.isCameraTypeFree() && mainPlayerWeaponsManager?.isAimingWeapons() == true) view.activateAiming();
        }
        if (info is { useNewCameraStateOnActionStart: true, useNewCameraStateOnActionEnd: true } && info.newCameraStateNameOnActionEnd != "" && !InFullBodyView)
            view.setCameraStateExternally(info.newCameraStateNameOnActionEnd);
    }

    /// <summary>The eyes share every movement of the head.</summary>
    void HangOnHead(actionSystem action, actionSystem.actionInfo info)
    {
        if (!action.keepCameraRotationToHeadOnFullBodyAwareness || action.ignoreChangeToThirdPerson) return;

        var view = mainPlayerCamera;
        view.setPivotCameraTransformParentCurrentTransformToFollow();
        pivotHangsOnHead = true;
        if (!info.setCustomHeadTrackTargetToLook || mainHeadTrack is not { } gaze) return;

        view.lookAngle = new(0, Maths.AngleBetween(0, view.pivotCameraTransform.LocalAngles.X));
        if (info.useCustomHeadTrackTolook) gaze.setCustomHeadTrackToLookInfoByName(info.customHeadTrackToLookName);
        else gaze.setNewCameraTargetToLookAndAdjustDirectionToPrevious(info.customHeadTrackTargetToLook);
        // Set only where mainHeadTrack exists, so LeaveHead can use it without asking.
        newHeadTrackTargetUsed = true;
    }

    /// <summary>
    /// Can be called at any time and more than once, as each flag is cleared once its change is
    /// undone.
    /// </summary>
    void LeaveHead()
    {
        if (pivotHangsOnHead)
        {
            mainPlayerCamera.setPivotCameraTransformOriginalParent();
            mainPlayerCamera.resetPivotCameraTransformLocalRotation();
        }
        if (newHeadTrackTargetUsed) mainHeadTrack.setOriginalCameraTargetToLook();
        pivotHangsOnHead = newHeadTrackTargetUsed = false;
    }

    /// <summary>
    /// The flag is dropped even when no switch is needed, or a later call would toggle a view that
    /// this action never changed.
    /// </summary>
    void ReturnToFullBody()
    {
        if (fullBodyAwarenessPreviusolyActive && !InFullBodyView) mainPlayerCamera.changeCameraToThirdOrFirstView();
        fullBodyAwarenessPreviusolyActive = false;
    }
}
