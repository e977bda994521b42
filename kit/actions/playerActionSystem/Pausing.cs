/*
 * Takes control, body and view away from the character when an action begins, and gives them back
 * when it ends. pausePlayer runs for each record, with a part that runs once for the whole action;
 * resumePlayer undoes it all at the end. What was really taken is noted in two places, the Taken
 * flags here and the claims of the controller, because the record that ends an action may differ
 * from the one that took something. The fields of the current action must still be set when
 * resumePlayer is called, since it works from them and doesn't clear them.
 */
namespace Qorvel;

/// <summary>What an action takes from the character, and gives back.</summary>
public partial class playerActionSystem
{
    [Flags]
    enum Taken
    {
        Movement = 1 << 0, StrafeMode = 1 << 3, ViewChange = 1 << 6, MouseWheel = 1 << 7, PivotCollision = 1 << 8, Hud = 1 << 9,
        Touch = 1 << 11, Feet = 1 << 12, Hands = 1 << 13, Head = 1 << 14, Bob = 1 << 15, Reactions = 1 << 16, Parent = 1 << 17,
        // of the eyes in the whole body
        BodysTurn = 1 << 18, BodysLead = 1 << 19, LookAside = 1 << 20, LookUp = 1 << 21, EyeOffset = 1 << 22,
    }

    /// <summary>Records of one action, and actions that take over from each other, add to it and to the claims; the end gives back all.</summary>
    Taken taken;

    /// <summary>What happens once for an action, not for each record, has been done.</summary>
    bool pausePlayerActivated;
    /// <summary>
    /// What lookAlwaysInCameraDirection was before the strafe mode was left, valid while
    /// Taken.StrafeMode is set.
    /// </summary>
    bool lookedAlwaysAhead;
    /// <summary>
    /// The layer that RaiseLayer switched on, or empty when there is none to lower.
    /// </summary>
    string raisedLayer = "";

    /// <summary>
    /// Returns what was wanted, not whether it is new, so the caller can note and act in one
    /// condition. A second record that wants the same thing acts again, and the flag stays a single
    /// one.
    /// </summary>
    bool Take(bool wanted, Taken what)
    {
        if (wanted) taken |= what;
        return wanted;
    }

    /// <summary>
    /// True just once for each thing taken. With Movement and Hands noted, asking for Hands gives
    /// true and leaves Movement; asking again gives false. As a flag is set only where the
    /// component existed, callers can use it without a null test.
    /// </summary>
    bool GiveBack(Taken what)
    {
        bool was = (taken & what) != 0;
        taken &= ~what;
        return was;
    }

    /// <summary>
    /// Eyes, keys and body follow each record, while the weapons, display, named keys, camera state
    /// and parent are handled for the first one alone. When an action takes over from another,
    /// pausePlayerActivated is still set and that second part is not repeated.
    /// </summary>
    public void pausePlayer()
    {
        if (currentActionInfo is not { } info) return;

        var (who, action) = (mainPlayerController, currentActionSystem);
        Log.If(showDebugPrint, $"Pause player {who.Name}");
        actionActive = true;
        bool first = !pausePlayerActivated;
        EmptyHands(info);
        eventOnStartAction.Call();
        // who heard of it may have stopped it
        if (!actionActive || currentActionInfo != info) return;

        // From here things are taken, so an action that ended or changed during the event above
        // must not come this far: its things would be noted after the end had given them back.
        TakeEyes(action, info);
        TakeKeys(info);
        who.setActionActiveState(true);
        TakeBody(action, info);

        if (first)
        {
            pausePlayerActivated = true;
            if (info.pauseStrafeState) LeaveStrafeMode();
            if (Take(info.disableHUDOnAction && pauseManager != null, Taken.Hud)) ShowHud(false);
            TakeWeapons(info);
            PauseNamedInputs(info);
            ChangeCameraState(info);
            StrengthenBody(info);
            if (Take(action.setPlayerParentDuringActionActive, Taken.Parent)) who.setPlayerAndCameraParent(action.playerParentDuringAction);
        }
        // Set anew by each record, so the latest one decides.
        activateCustomActionsPaused = info.pauseActivationOfOtherCustomActions;
    }

    public void resumePlayer()
    {
        if (currentActionInfo is not { } info) return;

        // Held in locals, because the events at the end may begin another action and change the
        // current fields.
        var (who, action) = (mainPlayerController, currentActionSystem);
        bool alive = !who.isDead;
        Log.If(showDebugPrint, $"resume player {who.Name}");
        // Cleared before the events below, so that an action begun by one of them doesn't find
        // actionActive still set and get sent to wait.
        actionActive = playingAnimation = startAction =
            waitingForNextPlayerInput = actionMovementInputActive = customActionActive = pausePlayerActivated = activateCustomActionsPaused =
            waitToPlayAnimationAfterAdjustPositionActive = false;
        currentActionCategoryActive = currentCustomActionName = "";
        currentActionDuration = 0;

        TakeUpAgain(info, alive);
        GiveBackKeys(info);
        who.setActionActiveState(false);
        GiveBackBody(info);
        ReturnToStrafeMode();
        RestAnimator(action);
        if (GiveBack(Taken.Hud)) ShowHud(true);
        ResumeNamedInputs();
        GiveBackEyes(info, alive);
        if (alive)
        {
            // A crouch asked for by the record goes before the return to the earlier stance.
            if (info.crouchOnActionEnd) who.setCrouchState(true);
            else if (info.setPreviousCrouchStateOnActionEnd) who.setCrouchState(crouchedBefore);
            ResumeNavigation(info);
        }
        // whoever lies there gets up without another word
        else if (usingAINavmesh) mainAINavmesh.setMoveNavMeshPausedDuringActionState(false);
        stopMovePlayerOnDirectionCorotuine();
        GiveBackThing();
        if (GiveBack(Taken.Parent)) who.setPlayerAndCameraParent(null);
        // Otherwise StrengthenBody has already changed the health at the start.
        if (info.setHealthOnActionEnd) ChangeHealth(info);

        // last, because some begin the next action
        checkSetActionState();
        // These follow a fixed order: the general end event, the action's own, and then the one
        // after the end. The action's later event comes a tenth of a second afterwards through
        // CallAfterResume.
        eventOnEndAction.Call();
        action?.checkEventOnEndAction();
        eventAfterEndAction.Call();
        if (action is { useEventAfterResumePlayer: true }) StartRoutine(CallAfterResume(action));
    }

    void TakeKeys(actionSystem.actionInfo info)
    {
        var (who, view) = (mainPlayerController, mainPlayerCamera);
        if (info.pausePlayerActionsInput) who.Claims.Take(this, Claim.Actions);
        if (info.pausePlayerCameraActionsInput) who.Claims.Take(this, Claim.ViewKeys);
        if (info.pausePlayerCameraRotationInput) who.Claims.Take(this, Claim.Turning);
        if (info.pauseInteractionButton) mainUsingDevicesSystem?.setUseDeviceButtonEnabledState(false, this);
        if (view != null)
        {
            if (Take(info.pausePlayerCameraViewChange, Taken.ViewChange)) view.pausePlayerCameraViewChange = true;
            if (Take(info.pausePlayerCameraMouseWheel, Taken.MouseWheel)) view.moveCameraPositionWithMouseWheelActive = false;
        }
        // Movement can be taken in three ways: by a reset, by a smooth reset, or by forbidding it
        // and, if asked, clearing the input. All three are noted under one flag and given back by
        // the same call in GiveBackKeys.
        if (!Take(info.pausePlayerMovementInput, Taken.Movement)) return;

        if (info.resetPlayerMovementInput) who.changeScriptState(false, this);
        else
        {
            if (info.resetPlayerMovementInputSmoothly) who.smoothChangeScriptState(false, this);
            else
            {
                who.setCanMoveState(false, this);
                if (info.removePlayerMovementInputValues) who.resetPlayerControllerInput();
            }
            who.resetOtherInputFields();
        }
    }

    void GiveBackKeys(actionSystem.actionInfo info)
    {
        var (who, view) = (mainPlayerController, mainPlayerCamera);
        if (GiveBack(Taken.Movement)) who.setCanMoveState(true, this);
        // Gives back the claims of this system together, including Falling and Footing from
        // HoldInAir.
        who.Claims.GiveBack(this);
        // an event may have taken it
        if (info.enablePlayerCanMoveAfterAction && !who.isDead) who.setCanMoveState(true);
        if (GiveBack(Taken.ViewChange)) view.pausePlayerCameraViewChange = false;
        // Returns to the original setting instead of true, since the wheel may have been off
        // before the action.
        if (GiveBack(Taken.MouseWheel)) view.setOriginalMoveCameraPositionWithMouseWheelActiveState();
    }

    void HoldInAir(actionSystem.actionInfo info)
    {
        var who = mainPlayerController;
        // The animator's ground value is held half a second longer than the record lasts, so a
        // TimeOf of 2 gives 2.5 seconds.
        who.overrideOnGroundAnimatorValue(TimeOf(info) + .5f);
        who.playerOnGroundAnimatorStateOnOverrideOnGround = !info.disablePlayerOnGroundState;
        who.Claims.Take(this, Claim.Falling | Claim.Footing);
        who.setPlayerVelocityToZero();
    }

    void TakeBody(actionSystem action, actionSystem.actionInfo info)
    {
        var who = mainPlayerController;
        if (info.disablePlayerGravity) HoldInAir(info);
        // Written for each record without a flag, so a later record replaces the values of an
        // earlier one, and GiveBackBody sets them to false whatever they were.
        who.actionActiveWithMovement = info.actionUsesMovement;
        who.applyRootMotionAlwaysActive = info.forceRootMotionDuringAction;
        who.actionCanHappenOnAir = info.actionCanHappenOnAir;
        who.allowDownVelocityDuringAction = info.allowDownVelocityDuringAction;
        who.update2_5dClampedPositionPaused = true;
        who.physicMaterialAssigmentPaused = info.setNoFrictionOnCollider;
        if (info.setNoFrictionOnCollider) who.setZeroFrictionMaterial();
        if (action.enableAnimatorLayerOnAction) RaiseLayer(action.animatorLayerToEnableName);
        who.setIgnoreCameraDirectionOnMovementState(info.ignoreCameraDirectionOnMovement);
        who.ignoreCameraDirectionOnStrafeMovement = info.ignoreCameraDirectionOnStrafeMovement;

        if (mainCollider is { } collider)
        {
            if (Take(info.disablePlayerCollider, Taken.Touch)) collider.IsTrigger = true;
            if (info.disablePlayerColliderComponent) collider.Enabled = false;
        }
        if (mainIKFootSystem is { } feet && Take(info.disableIKOnFeet, Taken.Feet)) feet.IKFootPaused = true;
        if (mainHandsOnSurfaceIKSystem is { } hands && Take(info.disableIKOnHands, Taken.Hands)) hands.adjustHandsPaused = hands.smoothBusyDisableActive = true;
        // In the full body view a record may use its own setting; in other views, or without that
        // switch, pauseHeadTrack counts.
        if (Take(info.usCustomPauseHeadTrackOnFBA && InFullBodyView ? info.customPauseHeadTrackOnFBA : info.pauseHeadTrack, Taken.Head)) FreeHead(false);
        if (mainHeadbob is not { } bob || !(info.pauseHeadBob || info.disableHeadBob)) return;

        // One flag serves both settings, so GiveBackBody lets the bob be used again after either
        // of them.
        taken |= Taken.Bob;
        if (info.pauseHeadBob) bob.stopAllHeadbobMovements();
        if (info.disableHeadBob) bob.headBobCanBeUsed = false;
        if (info.pauseHeadBob) mainPlayerCamera?.stopShakeCamera();
    }

    void GiveBackBody(actionSystem.actionInfo info)
    {
        var who = mainPlayerController;
        who.actionActiveWithMovement = who.applyRootMotionAlwaysActive = who.actionCanHappenOnAir = who.allowDownVelocityDuringAction = false;
        who.update2_5dClampedPositionPaused = who.physicMaterialAssigmentPaused = who.ignoreCameraDirectionOnStrafeMovement = false;
        who.setIgnoreCameraDirectionOnMovementState(false);
        // Turn and velocity that the action may have set are cleared, else the character would go
        // on turning or drifting after the end.
        who.setOverrideTurnAmount(0, false);
        who.setExtraCharacterVelocity(Vector3.Zero);
        if (!info.ignoreSetLastTimeFallingOnActionEnd) who.setLastTimeFalling();

        if (GiveBack(Taken.Touch)) mainCollider.IsTrigger = false;
        // The switched-off component has no flag. It comes back if the record that ends the action
        // both disables it and asks for its return.
        if (mainCollider is { } collider && info is { disablePlayerColliderComponent: true, enablePlayerColliderComponentOnActionEnd: true })
            collider.Enabled = true;
        if (info.reloadMainColliderOnCharacterOnActionEnd) who.reactivateColliderIfPossible();
        if (GiveBack(Taken.Feet)) mainIKFootSystem.IKFootPaused = false;
        if (GiveBack(Taken.Hands)) mainHandsOnSurfaceIKSystem.adjustHandsPaused = mainHandsOnSurfaceIKSystem.smoothBusyDisableActive = false;
        if (GiveBack(Taken.Head)) FreeHead(true);
        if (GiveBack(Taken.Reactions)) mainHealth.setDamageReactionPausedState(false);
        if (!GiveBack(Taken.Bob)) return;

        // The bob is allowed again at once but is paused for another half second.
        mainHeadbob.pauseHeadBodWithDelay(.5f);
        mainHeadbob.headBobCanBeUsed = true;
    }

    void FreeHead(bool state)
    {
        if (mainHeadTrack is { } gaze) gaze.useSmoothHeadTrackDisable = !state;
        // Head tracking stays off while the character is a ragdoll, even when it is given back.
        mainPlayerController.headTrackCanBeUsed = state && !mainPlayerController.ragdollCurrentlyActive;
    }

    void RaiseLayer(string name)
    {
        // A layer that already has full weight is left alone and not noted, so the end doesn't
        // lower what this action didn't raise.
        if (raisedLayer == name || mainAnimator?.GetLayerWeight(mainAnimator.LayerIndex(name)) == 1) return;

        // Only one layer is kept raised, so the one before goes down first.
        LowerLayer();
        raisedLayer = name;
        mainPlayerController.enableAnimatorLayerWeight(name);
    }

    void LowerLayer()
    {
        if (raisedLayer != "") mainPlayerController.disableAnimatorLayerWeight(raisedLayer);
        raisedLayer = "";
    }

    void RestAnimator(actionSystem action)
    {
        LowerLayer();
        if (mainAnimator is not { } animator) return;

        animator.SetInteger(actionIDAnimatorID, 0);
        bool upperBody = action is { animationUsedOnUpperBody: true };
        if (upperBody) animator.SetBool(actionActiveUpperBodyAnimatorID, false);
        // An upper body action leaves the regular state on unless it asks to end it; one for the
        // whole body, or none, ends it. The action is read here only when upperBody is true, so it
        // can't be null.
        if (!upperBody || action.disableRegularActionActiveStateOnEnd) animator.SetBool(actionActiveAnimatorID, false);
    }

    void LeaveStrafeMode()
    {
        // Noted the first time only. A later call would read the value after strafing was switched
        // off and lose the one to return to.
        if ((taken & Taken.StrafeMode) == 0) lookedAlwaysAhead = mainPlayerController.lookAlwaysInCameraDirection;
        taken |= Taken.StrafeMode;
        mainPlayerController.activateOrDeactivateStrafeModeDuringActionSystem(false);
    }

    void ReturnToStrafeMode()
    {
        if (GiveBack(Taken.StrafeMode)) mainPlayerController.activateOrDeactivateStrafeModeDuringActionSystem(lookedAlwaysAhead);
    }

    void ShowHud(bool state)
    {
        pauseManager.ignoreChangeHUDElements = !state;
        pauseManager.enableOrDisablePlayerHUD(state);
        pauseManager.enableOrDisableDynamicElementsOnScreen(state);
    }

    void StrengthenBody(actionSystem.actionInfo info)
    {
        if (mainHealth is not { } life) return;

        if (info.setInvincibilityStateActive)
        {
            // Handed over with its own duration, so no flag is kept for the end.
            life.setInvincibleStateDurationWithoutDisableDamageOverTime(info.invincibilityStateDuration);
            if (info.checkEventsOnTemporalInvincibilityActive) life.setCheckEventsOnTemporalInvincibilityActiveState(true);
        }
        if (Take(info.disableDamageReactionDuringAction, Taken.Reactions)) life.setDamageReactionPausedState(true);
        if (!info.setHealthOnActionEnd) ChangeHealth(info);
    }

    /// <summary>
    /// Called at the start or at the end, as setHealthOnActionEnd says. Health is added before any
    /// is taken, so a record may do both.
    /// </summary>
    void ChangeHealth(actionSystem.actionInfo info)
    {
        if (mainHealth is not { } life) return;

        if (info.addHealthAmountOnAction) life.addHealth(info.healthAmountToAdd);
        if (!info.removeHealthAmountOnAction) return;

        // The state is saved because the action may have paused the reactions for its whole
        // length; simply switching them on again would end that pause too early.
        bool paused = life.isDamageReactionPaused();
        life.setDamageReactionPausedState(true);
        life.takeHealth(info.healthAmountToRemove);
        life.setDamageReactionPausedState(paused);
    }
}
