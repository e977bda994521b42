/*
 * Moves a character between walking and riding, in separate steps for his body, senses, weapons,
 * looks, and pose. The steps take a Passage, and where one works in both directions its GetsOn
 * decides which, so that the same method gives back what it changed. What has to outlast the ride
 * is kept on the passenger's record: Sit leaves the old scale there for StandBeside, and
 * PutAwayThrownWeapon settles there what DrawWeaponsAgain later draws.
 */
using static Qorvel.IKDrivingSystem;

namespace Qorvel;

/// <summary>What every kind of seat changes about a character, and gives back.</summary>
public abstract partial class riderSeats
{
    /// <summary>Seconds for which the view stays calm after getting off.</summary>
    const float Calm = .5f;

    /// <summary>Of the player's own HUD.</summary>
    protected abstract bool HidesHud { get; }

    /// <summary>His legs rest, and nobody bumps into him.</summary>
    protected void SwitchBody(Passage passage, string name, Transform view, bool isRemote)
    {
        var (rider, on) = (passage.Rider, passage.GetsOn);
        var (who, hub) = (rider.playerControllerManager, rider.mainPlayerComponentsManager);
        who.setDrivingState(on, getVehicleGameObject(), name, on ? view : null);
        // A remote character keeps his controller enabled and isn't marked as physically on the
        // vehicle.
        if (!isRemote)
        {
            who.Enabled = !on;
            (rider.passengerPhysicallyOnVehicle, who.playerSetAsChildOfParent) = (on, on);
        }
        who.changeScriptState(!on, this);
        who.setUsingDeviceState(on, this);
        // Given back in both directions and before the Take below, so that boarding doesn't build
        // on an earlier claim. A driver takes DrivenWhile only where the vehicle has a
        // vehicleController; without one he is claimed like a passenger.
        who.Claims.GiveBack(this, 0, While.Anywhere | While.OwnSeat);
        // what has no controls carries him along
        if (on) who.Claims.Take(this, 0, While.OwnSeat | (passage.Drives && getVehicleGameObject()?.Get<vehicleController>() is { } controls
            ? controls.DrivenWhile : While.Passenger));
        // Go and GiveUp read this to tell somebody who has really been switched, and must be
        // switched back, from somebody who only holds the seat.
        rider.isRiding = on;
        if (passage.IsPlayer)
        {
            hub?.mainInventoryManager?.enableOrDisableWeaponSlotsParentOutOfInventory(!on);
            if (HidesHud) hub?.mainPlayerHUDManager?.enableOrDisableHUD(!on);
        }
        // Collider, rigidbody and IK stay as they are for a remote character.
        if (isRemote) return;

        who.setMainColliderState(!on);
        if (who.mainRigidbody is { } body)
        {
            // Both directions clear the speed while the body isn't kinematic: before the change
            // when he gets on, after it when he gets off. A speed that he should keep must
            // therefore be set later, as GetOffAtOnce does after Switch.
            if (on) body.Velocity = body.AngularVelocity = default;
            body.IsKinematic = on;
            if (!on) body.Velocity = body.AngularVelocity = default;
        }
        if (hub != null) hub.mainIKSystem?.setDrivingState(on, passage.Seat);
    }

    /// <summary>What he makes others notice: his steps, his bar of health, the sway of his view.</summary>
    protected void SwitchSenses(Passage passage, bool isRemote)
    {
        var (rider, on) = (passage.Rider, passage.GetsOn);
        if (rider.mainPlayerComponentsManager is not { } hub) return;

        hub.mainFootStepManager?.enableOrDisableFootSteps(!on);
        if (hub.mainHealth is { } life)
        {
            life.setSliderVisibleState(!on);
            (life.driving, life.drivingRemotely) = (on, on && isRemote);
        }
        if (CameraOf(rider) is { } rig)
        {
            rig.playOrPauseHeadBob(!on);
            if (on) rig.stopAllHeadbobMovements();
            else rig.pauseHeadBodWithDelay(Calm);
        }
        // True in both directions, unlike the calls around it, so a rider has his use button too.
        hub.mainUsingDevicesSystem?.setUseDeviceButtonEnabledState(true, this);
        // The rest belongs to getting on alone and has no counterpart for getting off.
        if (!on) return;

        hub.mainPlayerStatesManager?.checkPlayerStates();
        hub.mainHideCharacterFixedPlaceSystemPlayerManagement?.removeCurrentHideFromEnemiesSystem();
    }

    /// <summary>
    /// Does something only when he gets on and his record says that he carried melee weapons.
    /// </summary>
    protected static void PutAwayThrownWeapon(Passage passage)
    {
        var rider = passage.Rider;
        if (!passage.GetsOn || !rider.carryingMeleeWeaponsPreviously) return;

        Qorvel_Utils.checkIfDropThrownWeaponWhenUsingDevice(passage.Who);
        if (rider.playerControllerManager.playerUsingMeleeWeapons) rider.mainPlayerComponentsManager?.mainPlayerStatesManager?.disableGrabMode();
        else
        {
            // With no melee weapon in use any more, the cleared flag keeps DrawWeaponsAgain from
            // drawing one after the ride.
            rider.carryingMeleeWeaponsPreviously = false;
            rider.previousPlayerStatusID = 0;
            rider.previousIdleID = 0;
            rider.previousStrafeID = 0;
        }
    }

    /// <summary>
    /// Each kind of weapon needs both the seat's setting and the flag on the record. The flags
    /// aren't cleared here.
    /// </summary>
    protected void DrawWeaponsAgain(passengerComponents rider)
    {
        if (drawFireWeaponIfCarryingPreviously && rider.carryingFireWeaponsPrevioulsy)
            rider.mainPlayerComponentsManager.mainPlayerWeaponsManager?.checkIfDrawSingleOrDualWeapon();
        if (drawMeleeWeaponIfCarryingPreviously && rider.carryingMeleeWeaponsPreviously) Qorvel_Utils.drawMeleeWeaponGrabbed(rider.currentPassenger);
    }

    /// <summary>
    /// Only a player in a driver's seat raises these events. Getting on passes the character
    /// himself, getting off passes what the caller gives as last.
    /// </summary>
    protected void TellDriver(Passage passage, SceneObject last)
    {
        if (!passage.IsPlayer || !passage.Drives) return;
        if (passage.GetsOn && useEventOnDriverGetOn) eventOnDriverGetOn.Call(passage.Who);
        if (!passage.GetsOn && useEventOnDriverGetOff) eventOnDriverGetOff.Call(last);
    }

    protected void Sit(Passage passage)
    {
        HangOn(passage.Rider, passage.Parent);
        // Set after the parent, so that he ends exactly on the seat whatever the new parent did to
        // his pose.
        passage.Who.Transform.SetPose(passage.Info.seatTransform.Position, passage.Info.seatTransform.Rotation);
        if (!passage.Seat.setNewScaleOnPassenger) return;

        // Saved before it is overwritten, and only for a seat that changes the scale. StandBeside
        // asks the same setting, so it must not change during a ride.
        passage.Rider.scaleBefore = passage.Who.Transform.LocalScale;
        passage.Who.Transform.LocalScale = passage.Seat.newScaleOnPassenger;
    }

    protected static void StandBeside(Passage passage)
    {
        HangOn(passage.Rider, passage.Rider.home);
        if (passage.Seat.setNewScaleOnPassenger) passage.Who.Transform.LocalScale = passage.Rider.scaleBefore;
        // An action has already brought him to his spot; Place counts only without one.
        if (!passage.ByAction) passage.Who.Transform.Position = passage.Place;
    }

    /// <summary>How he looks from outside.</summary>
    protected void SwitchLooks(Passage passage)
    {
        var (rider, on) = (passage.Rider, passage.GetsOn);
        var who = rider.playerControllerManager;
        var hub = rider.mainPlayerComponentsManager;
        var rig = CameraOf(rider);
        if (rig != null && rig.isFirstPersonActive())
        {
            // whoever sees himself only as a pair of hands is a whole body in his seat
            who.setCharacterMeshGameObjectState(on);
            who.setAnimatorState(on);
        }
        if (!playerVisibleInVehicle)
        {
            // Comes after the first-person case and overrules it: in a vehicle that hides its
            // riders, a first-person player who gets on is shown above and hidden here. Getting
            // off shows the mesh again unless the view is first person; a missing camera counts as
            // not first person.
            who.setCharacterMeshGameObjectState(!on && rig?.isFirstPersonActive() != true);
            who.setCharacterMeshesListToDisableOnEventState(!on);
        }
        if (!playerVisibleInVehicle || hidePlayerWeaponsWhileDriving)
        {
            hub?.mainPlayerWeaponsManager?.enableOrDisableEnabledWeaponsMesh(!on);
            hub?.mainMeleeWeaponsGrabbedManager?.enableOrDisableAllMeleeWeaponMeshesOnCharacterBodyCheckingIfHiddingMeshes(!on);
            hub?.mainMeleeWeaponsGrabbedManager?.enableOrDisableAllMeleeWeaponShieldMeshesOnCharacterBodyCheckingIfHiddingMeshes(!on);
        }
    }

    protected void CallPassenger(Passage passage)
    {
        if (useRemoteEventsOnPassengers) Qorvel_Utils.activateRemoteEvents(passage.GetsOn ? remoteEventNameListGetOn : remoteEventNameListGetOff, passage.Who);
    }

    protected void LookAhead(playerCamera rig)
    {
        var up = rig.playerCameraTransform.Up;
        var ahead = getVehicleGameObject().Transform.Forward.OnPlane(up);
        // A squared length of 1e-4 is a length of .01, so within about .6 degrees of the camera's
        // up the vehicle gives no usable direction, and the view stays as it is.
        if (ahead.LengthSquared() > 1e-4f) rig.playerCameraTransform.Rotation = Quaternion.Look(ahead, up);
    }

    /// <summary>Stands somebody on his feet, facing as before.</summary>
    protected static void Upright(Transform who, Vector3 up)
    {
        // Below a squared length of .01, about 6 degrees from the vertical, the forward direction
        // is too short to rely on. Looking straight down gives a sign of -1, so his own Up becomes
        // ahead; looking straight up gives 1 and the opposite. The sign can't be 0 there.
        var ahead = who.Forward.OnPlane(up);
        // whoever looked straight up or down faces where his head or his feet pointed
        if (ahead.LengthSquared() < .01f) ahead = (who.Up * -MathF.Sign(Vector3.Dot(who.Forward, up))).OnPlane(up);
        who.Rotation = Quaternion.Look(ahead, up);
    }
}
