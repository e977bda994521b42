/*
 * Carries a rider over the border between walking and riding, in both directions, through the
 * single method Switch. The Passage says who moves, which way, to which seat and whether he
 * drives; from this Switch works out whether he drives from afar and whether his camera is
 * involved. It then changes body, instruments, senses, seat and view in a fixed order, with small
 * helpers that mostly take both directions themselves. Someone without a player controller takes a
 * short path that just seats him or puts him down. Getting off ends by clearing the seat and
 * restoring the remote-driving setting.
 */
namespace Qorvel;

/// <summary>From walking to riding, and back.</summary>
public partial class IKDrivingSystem
{
    public bool activateActionScreen;
    public string actionScreenName = "";

    [RunTime] public bool originalCanBeDrivenRemotelyValue, isBeingDrivenRemotely;

    protected override void Switch(Passage passage)
    {
        var rider = passage.Rider;
        if (rider.playerControllerManager is not { } who || who == null)
        {
            // no more than a body, or none at all any longer
            if (passage.GetsOn) Sit(passage);
            else if (passage.Who != null) StandBeside(passage);
            // Recorded here because the short path returns before the steps for a full character.
            rider.isRiding = passage.GetsOn;
            if (passage.GetsOn) return;

            // The driver's controller may be gone while the vehicle still takes his input and
            // shows its camera, so both are switched off without him.
            if (passage is { IsPlayer: true, Drives: true })
            {
                actionManager?.enableOrDisableInput(false, null);
                vehicleCameraManager?.changeCameraDrivingState(false, false);
            }
            Forget(passage.Seat);
            return;
        }

        // Getting on asks whether the ride is to be remote; getting off reads it from the rider's
        // own state, as someone who rides without having arrived in a seat. The setting may have
        // changed during the ride and so can't answer the second question.
        bool on = passage.GetsOn, isRemote = on ? IsRemote(passage) : rider.isRiding && !rider.passengerPhysicallyOnVehicle;
        isBeingDrivenRemotely = on && isRemote;
        // Needs a player who drives, his camera and the vehicle's camera; the view helpers below
        // use both cameras without testing for null.
        bool takesView = passage.IsPlayer && passage.Drives && CameraOf(rider) != null && vehicleCameraManager != null;

        SwitchBody(passage, HUDManager?.vehicleName ?? "", vehicleCameraManager?.Transform, isRemote);
        if (isRemote) DriveFromAfar(passage);
        // Picks the vehicle camera's state first, since GiveView later hangs the player's camera
        // on the transform which that state supplies.
        if (on && takesView) ChooseView(passage);
        PutAwayThrownWeapon(passage);
        if (passage.IsPlayer && passage.Drives) SwitchInstruments(passage);
        SwitchSenses(passage, isRemote);

        if (on)
        {
            // A remote driver keeps his place in the world, so he is neither seated here nor let
            // out below.
            if (!isRemote) Sit(passage);
            if (takesView) GiveView(passage, isRemote);
            rider.mainPlayerComponentsManager?.mainUsingDevicesSystem?.KeepOnly(vehicle);
            if (!isRemote && passage.Seat.useAnimationActionIDOnDriveIdle)
                rider.mainPlayerComponentsManager?.mainPlayerActionSystem?.setNewActionIDExternally(passage.Seat.animationActionID);
        }
        else
        {
            who.currentTemporaVehicle = null;
            if (!isRemote) LetOut(passage);
            // Comes after LetOut, which may turn the gravity of the one who gets off; the camera
            // is set upright by that normal.
            if (takesView && !passage.LooksHimself) TakeViewBack(passage, isRemote);
            if (rider.mainPlayerComponentsManager?.mainUsingDevicesSystem is { } hands)
            {
                hands.setDrivingState(false);
                hands.removeCurrentVehicle(vehicle);
                if (isRemote) Forget(hands);
            }
        }

        if (!isRemote) SwitchLooks(passage);
        if (passage.Drives) vehicleCameraManager?.setCheckCameraShakeActiveState(on);
        // Follows GiveView and TakeViewBack because the gradual move brings the camera to zero
        // relative to its parent, which must already be the new one.
        MoveView(passage);
        if (!on)
        {
            // The seat is cleared this late because LetOut and SwitchLooks still work with the
            // passage.
            Forget(passage.Seat);
            // Undoes a change made for this ride, so the next one starts from the setting saved at
            // the start.
            canBeDrivenRemotely = originalCanBeDrivenRemotelyValue;
            if (takesView && HUDManager?.mainVehicleController is { set3dWolrdStateOnGettingOff: true } && CameraOf(rider).is2_5ViewActive())
                vehicleCameraManager.updateTo2_5dor3dWorld(false);
            rider.mainPlayerComponentsManager?.mainVehiclePassengerUnderwater?.disableVehiclePassengerUnderwaterStateWithoutCallingEvents();
        }
        else if (!passage.ByAction && !isRemote) who.updateAnimatorExternally();
        CallPassenger(passage);
        HUDManager?.mainVehicleController?.checkVehicleStateOnPassengerGettingOnOrOff(on);
    }

    /// <summary>His body stays where it is.</summary>
    void DriveFromAfar(Passage passage)
    {
        bool on = passage.GetsOn;
        passage.Rider.playerControllerManager.drivingRemotely = on;
        // Takes away the space for getting on while the vehicle is driven from afar, and brings it
        // back afterwards.
        if (mainCollider != null) mainCollider.Enabled = !on;
        // The map follows the vehicle during the remote ride, as the driver's body stays behind,
        // and then follows him again.
        if (passage.Rider.mainPlayerComponentsManager?.mainMapSystem is { } map) map.player = on ? vehicle : passage.Who;
    }

    /// <summary>The driver's keys, and what he reads.</summary>
    void SwitchInstruments(Passage passage)
    {
        bool on = passage.GetsOn;
        var hub = passage.Rider.mainPlayerComponentsManager;
        actionManager?.enableOrDisableInput(on, passage.Who);
        if (hub?.mainPlayerHUDManager is { } shown)
        {
            if (on && actionManager != null) shown.setControlList(actionManager);
            shown.setCurrentVehicleHUD(on ? vehicle : null);
            if (HUDManager is { showVehicleHUD: true }) shown.enableOrDisableVehicleHUD(on);
            HUDManager?.getHUDBars(shown, shown.getHudElements(), on);
        }
        else HUDManager?.setWeaponState(on);
        if (activateActionScreen) hub?.mainPlayerInputManager?.enableOrDisableActionScreen(actionScreenName, on);
        TellDriver(passage, currentPassengerDriverComponents?.currentPassenger);
    }

    void LetOut(Passage passage)
    {
        StandBeside(passage);
        var (who, hub) = (passage.Rider.playerControllerManager, passage.Rider.mainPlayerComponentsManager);
        // A seat with its own idle action resets to resetAnimatorDrivingStateID. Without one the
        // ID becomes 0, except when he leaves by an action, where nothing is set so that the
        // action isn't overridden.
        if (!passage.ByAction || passage.Seat.useAnimationActionIDOnDriveIdle)
            hub?.mainPlayerActionSystem?.setNewActionIDExternally(passage.Seat.useAnimationActionIDOnDriveIdle ? resetAnimatorDrivingStateID : 0);

        // Asked before he is turned, as the call can change his gravity and so the direction in
        // which he has to stand.
        var up = UpFor(hub?.mainGravitySystem, passage.Drives);
        // The other branch can use HUDManager without a test, because playerMovingOn3d is false
        // just when it and its vehicle controller exist.
        if (playerMovingOn3d) Upright(passage.Who.Transform, up);
        else passage.Who.Transform.Rotation = Quaternion.Look(HUDManager.mainVehicleController.getLastLookingInRightDirectionOn2_5d(), up);
        DrawWeaponsAgain(passage.Rider);
    }

    /// <summary>Whoever gets off stands as the vehicle did, if it hands on its gravity, and else as before.</summary>
    Vector3 UpFor(gravitySystem own, bool drove)
    {
        var up = own == null ? Vector3.UnitY : own.getCurrentNormal();
        if (vehicleGravityManager == null || own == null) return up;

        // Brings the vehicle back to regular gravity before the comparison below, so that the
        // driver is measured against the normal it has after the reset and not the one he drove
        // with.
        if (drove && vehicleGravityManager.setVehicleRegularGravityOnDriverGetOff && !vehicleGravityManager.isUsingRegularGravity())
        {
            vehicleGravityManager.inputEnableOrDisableGravityControl(false);
            vehicleGravityManager.updateCurrentNormalExternally(vehicleGravityManager.getRegularGravity());
        }
        // No change is needed when the option is off or both already share the same up.
        if (!vehicleGravityManager.changeDriverGravityWhenGetsOff || up.Same(vehicleGravityManager.getCurrentNormal())) return up;

        own.setNormal(vehicleGravityManager.getCurrentNormal());
        return own.getCurrentNormal();
    }

    /// <summary>
    /// A missing HUD manager or vehicle controller counts as a 3D world; just an explicit false
    /// makes it 2.5D.
    /// </summary>
    bool playerMovingOn3d => HUDManager?.mainVehicleController is not { playerMovingOn3dWorld: false };
    protected override bool TriesSides => playerMovingOn3d;
    protected override bool TriesEnds(seatInfo seat) => seat.checkGetOffPositionOnFrontAndRear;
}
