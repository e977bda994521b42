/*
 * Leads the player out of his body and back again: his parts rest, his body may be hidden, the
 * target gets its input, and in the end all this is undone. overrideElementControl pauses and
 * hides, startOverride hands over the input or the driver's seat, and End begins the way back. A
 * vehicle gives the player's parts back at once in LeaveVehicle, while for anything else End sends
 * the camera home first. controllingVehicle and usingOverride choose the branches, so
 * resetValuesOnStop clears them only after those have run.
 */
namespace Qorvel;

/// <summary>What becomes of the player's own body, from the first moment to the last.</summary>
public partial class overrideElementControlSystem
{
    /// <summary>
    /// Reappear reads it, and reapearCharacter gets there only with reapearCloseToControllerObject
    /// on and the player alive.
    /// </summary>
    public bool addForceOnReapear;
    public float forceOnReapear;
    public ForceMode forceModeOnReapear;

    [RunTime] public bool followingTargetPosition;

    /// <summary>
    /// bodyHidden holds what checkCharacterMesh did last, so that repeated calls with the same
    /// state change nothing more.
    /// </summary>
    bool currentOverrideActivatedByAbility, bodyHidden;
    string abilityNameUsedToActivateOverride;

    public void setCurrentOverrideActivatedByAbilityState(bool state) => currentOverrideActivatedByAbility = state;
    public void setCurrentAbilityNameUsedToActivateOverride(string abilityName) => abilityNameUsedToActivateOverride = abilityName;

    public void inputStopOverrideControl()
    {
        if (!inputStopOverrideControlPaused) stopCurrentOverrideControl();
    }

    /// <summary>Back into the player's own body. What an ability began, that ability is told to end first.</summary>
    public void stopCurrentOverrideControl()
    {
        // While the camera is still flying there is no control yet, so the request is ignored;
        // stopOverride does end a flight.
        if (!usingOverride) return;

        if (currentOverrideActivatedByAbility)
        {
            // Cleared before the ability is called, so that a call coming back here from it takes
            // the other branch and reaches End.
            currentOverrideActivatedByAbility = false;
            string ability = abilityNameUsedToActivateOverride;
            abilityNameUsedToActivateOverride = "";
            if (string.IsNullOrEmpty(ability) || mainPlayerAbilitiesSystem == null) return;

            mainPlayerAbilitiesSystem.inputSelectAndPressDownNewAbilityTemporally(ability, false, true);
            mainPlayerAbilitiesSystem.inputPressUpUseCurrentAbility();
        }
        else End();
    }

    /// <summary>Ends it at once for whoever can't wait for an ability, such as a dying body.</summary>
    public void stopOverride() => End();

    /// <summary>
    /// Does nothing unless the player's parts rest, so a needless call is harmless. A flight
    /// towards the target can be broken off too, but then the player doesn't reappear beside it,
    /// because he never had control.
    /// </summary>
    void End()
    {
        if (!playerComponentsPaused) return;

        if (controllingVehicle) LeaveVehicle();
        else
        {
            // on the way back there is nothing left to end
            if (!usingOverride && !flyingTowards) return;

            if (usingOverride) reapearCharacter();
            // Held here so that the destroy event below doesn't depend on the field outlasting the
            // camera's launch.
            var given = currentOverrideInputManager;
            launchCameraToTarget(false);
            if (given is { destroyObjectOnStopOverride: true }) given.eventToDestroy.Call();
        }
        resetValuesOnStop();
        enableOrDisableStopOverridButton(false);
        // Death can end a control without its ability; a flag left over would send the next stop
        // to that old ability.
        followingTargetPosition = currentOverrideActivatedByAbility = false;
    }

    /// <summary>Without any flight, also out of one.</summary>
    void EndAtOnce()
    {
        // Set only around this call, so later flights are not cut. A camera already on its way
        // back has nothing for End to do, so it is launched again, this time with the cut.
        cutsCamera = true;
        if (usingOverride || flyingTowards || controllingVehicle) End();
        else launchCameraToTarget(false);
        cutsCamera = false;
    }

    /// <summary>
    /// drives starts false because the player may not sit at the wheel at once: HasGotOff counts
    /// him as gone only after it has seen him driving.
    /// </summary>
    void startOverride()
    {
        (usingOverride, drives) = (true, false);
        Log.If(showDebugPrint, "Override Active");
        checkEventsOnStateChange(true);
        if (controllingVehicle)
        {
            if (currentVehicleHUDManager.IKDrivingManager is not { } seats) return;

            seats.canBeDrivenRemotely = true;
            seats.setDriverExternally(SceneObject);
        }
        else
        {
            devicesManager?.clearDeviceList();
            devicesManager?.disableIcon();
            currentOverrideInputManager?.overrideControlState(true, SceneObject);
        }
    }

    void resetValuesOnStop()
    {
        // Remembered before the flags go, since the event for the end belongs only to a control
        // that really began. A flight broken off had no starting event from startOverride.
        bool was = usingOverride;
        usingOverride = controllingVehicle = inputStopOverrideControlPaused = false;
        Log.If(showDebugPrint, "Override Deactivate");
        // Must come before the marker is set to null, because the names of the events are read
        // from it.
        checkRemoteEventsOnStateChange(false);
        currentObjectToOverrideSystem = null;
        if (was) checkEventsOnStateChange(false);
    }

    void LeaveVehicle()
    {
        var (vehicle, seats) = (currentVehicleHUDManager, currentVehicleHUDManager?.IKDrivingManager);
        if (playerControllerManager.drivingRemotely && playerControllerManager.driving) devicesManager?.checkIfStopUseDeviceIfDrivingVehicle();
        if (reapearCloseToControllerObject && vehicle != null)
        {
            seats?.stopCameraTranslationByPlayerCamera(playerCameraManager);
            var eye = playerCameraManager.getMainCamera()?.Transform;
            // reapearCharacter moves the camera's transform along with the player. The eye is put
            // back to this place afterwards, so that the seats move the view on from where it was.
            var place = eye?.Position ?? default;
            reapearCharacter();
            if (vehicle.vehicleCameraManager is { } view) playerCameraTransform.Rotation = view.Transform.Rotation;
            if (eye != null) eye.Position = place;
            seats?.checkCameraTranslationByPlayerCamera(false, playerCameraManager);
        }
        checkCharacterMesh(false);
        // Needs controllingVehicle still true, or the wrong flag would be released and
        // drivingRemotely would stay set.
        pauseOrPlayPlayerComponents(false);
    }

    /// <summary>Has the player's own parts rest, or wakes them; those of the fallen wake when he stands.</summary>
    void pauseOrPlayPlayerComponents(bool state)
    {
        playerComponentsPaused = state;
        var controller = playerControllerManager;
        // Used for the head track alone: a dead player's stays off, while the calls below follow
        // state whether he lives or not.
        bool plays = !state && !controller.isDead;
        controller.changeScriptState(!state, this);
        controller.headTrackCanBeUsed = plays;
        controller.setUsingDeviceState(state, this);
        controller.Claims.Set(this, While.ControllingAfar | While.World, state);
        pauseManager?.enableOrDisablePlayerHUD(!state);
        headBoManager?.stopAllHeadbobMovements();
        headBoManager?.playOrPauseHeadBob(!state);
        // Each way of control has its own flag on the controller, so controllingVehicle must have
        // the same value when pausing and when waking.
        if (controllingVehicle) controller.drivingRemotely = state;
        else controller.setOverridingElementState(state);
        statesManager?.checkPlayerStates();
        playerCameraManager.pauseOrPlayCamera(!state, this);
        if (disableMapOnOverride && !controllingVehicle) mapSystemManager?.enableOrDisableMiniMap(!state);
        // A living target's own health bar is hidden while it is controlled, and comes back
        // afterwards.
        if (currentCharacter != null && currentCharacter.Get<health>() is { dead: false } life) life.setSliderVisibleState(!state);
        weaponsManager?.updateCanMoveValue();
    }

    void checkCharacterMesh(bool state)
    {
        var controller = playerControllerManager;
        bool hides = hidePlayerWhileControlling;
        Log.If(showDebugPrint, $"setting character visible state {state}");
        if (playerCameraManager.isFirstPersonActive())
        {
            // one's own eyes never see the body that others do
            controller.setCharacterMeshGameObjectState(state && !hides);
            controller.setAnimatorState(state);
        }
        else if (hides)
        {
            controller.setCharacterMeshGameObjectState(!state);
            controller.setCharacterMeshesListToDisableOnEventState(!state);
            stepManager?.enableOrDisableFootStepsComponents(!state);
        }
        // Reappear may already have shown the body when LeaveVehicle asks again; the second call
        // stops here.
        if (!hides || state == bodyHidden) return;

        bodyHidden = state;
        weaponsManager?.enableOrDisableWeaponsMesh(!state);
        if (mainMeleeWeaponsGrabbedManager != null) Qorvel_Utils.enableOrDisableMeleeWeaponMeshActiveState(SceneObject, !state);
        // Without its collider the body would fall through the ground, hence the kinematic state
        // set together with it. Both are undone when state is false.
        controller.setMainColliderState(!state);
        // nothing would hold it up
        if (controller.mainRigidbody is { } body && !controller.isDead) body.IsKinematic = state;
    }

    /// <summary>The hidden player goes along.</summary>
    void FollowTarget()
    {
        mainPlayerTransform.Position = currentCharacter.Transform.Position;
        playerCameraTransform.Position = mainPlayerTransform.Position;
    }

    void reapearCharacter()
    {
        if (!reapearCloseToControllerObject || playerControllerManager.isDead || currentCharacter == null) return;

        if (controllingVehicle)
        {
            var vehicle = currentVehicleHUDManager.Transform;
            // Above the vehicle by its radius along its own up: at height 1 with a radius of 2, an
            // upright vehicle gives height 3. The player turns as the vehicle's camera does, or as
            // the vehicle if it has none.
            Reappear(vehicle.Position + vehicle.Up * currentVehicleHUDManager.vehicleRadius,
                (currentVehicleHUDManager.vehicleCameraManager as Component ?? currentVehicleHUDManager).Transform.Rotation);
        }
        else if (currentOverrideCameraController is { } view)
            Reappear(view.reapearInCertainPosition ? view.getPositionToReapear()
                : currentCharacter.Transform.Position + view.Transform.Up * view.controllerRadius, view.Transform.Rotation);
    }

    void Reappear(Vector3 place, Quaternion turn)
    {
        mainPlayerTransform.SetPose(place, turn);
        playerCameraTransform.Position = place;
        // Before the push, because forces don't move a body that is still kinematic.
        if (hidePlayerWhileControlling) checkCharacterMesh(false);
        if (!addForceOnReapear) return;

        var controller = playerControllerManager;
        // Asked after the move, so that the answer is about the new place and not the one he left.
        bool stands = controller.checkIfPlayerOnGroundWithRaycast();
        controller.setCheckOnGroungPausedState(false);
        controller.setPlayerOnGroundState(stands);
        controller.setPlayerOnGroundAnimatorStateOnOverrideOnGroundWithTime(true);
        controller.disableOverrideOnGroundAnimatorValue();
        controller.setPauseResetAnimatorStateFOrGroundAnimatorState(true);
        controller.setOnGroundAnimatorIDValue(stands);
        // Up and forward are added without normalizing, so a force of 10 pushes 10 each way, about
        // 14 in all at 45 degrees.
        controller.useJumpPlatform((mainPlayerTransform.Up + mainPlayerTransform.Forward) * forceOnReapear, forceModeOnReapear);
    }
}
