/*
 * Lets the character accompany a partner who drives, either in his vehicle or on foot behind it.
 * checkPartnerState is the step for each frame and hands over to FollowIntoVehicle or
 * FollowVehicleOnFoot. MeetVehicle records the vehicle with its size and room, enterOnVehicle and
 * getOffFromVehicle do the boarding and leaving, and removeStateOnVehicle ends it. The navigation
 * is paused while the character rides, so each way out has to resume it.
 */
namespace Qorvel;

/// <summary>Rides in the partner's vehicle.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Follows a partner who drives on foot.</summary>
    [RunTime] public bool ignoreCheckPartnerOnVehicle;
    [RunTime] public bool characterOnVehicle, followingPartnerDrivingOnFoot;
    [RunTime] public SceneObject currentVehicle;

    /// <summary>
    /// Set by MeetVehicle, or when boarding failed. It keeps FollowIntoVehicle from trying again
    /// each frame, until MeetVehicle judges a vehicle afresh.
    /// </summary>
    bool currentVehicleFull;

    public bool isCharacterOnVehicle() => characterOnVehicle;
    public void setIgnoreCheckPartnerOnVehicleState(bool state) => ignoreCheckPartnerOnVehicle = state;

    /// <summary>Each frame, in pauses too.</summary>
    public void checkPartnerState()
    {
        if (!partnerFound) return;

        // A partner who is gone is left in any case, a dead one only with removePartnerIfDead set.
        if (partner == null || removePartnerIfDead && applyDamage.checkIfDead(partner))
        {
            LeavePartner();
            return;
        }
        if (playerControllerPartner == null) return;

        // A character told to wait neither boards nor gets off on its partner's account.
        if (!AINavMeshManager.isCharacterWaiting())
        {
            if (ignoreCheckPartnerOnVehicle) FollowVehicleOnFoot(playerControllerPartner.driving);
            else FollowIntoVehicle(playerControllerPartner.driving);
        }
    }

    public void enterOnVehicle(SceneObject newVehicle)
    {
        if (usingDevicesManager == null) return;

        characterOnVehicle = true;
        Log.If(showDebugPrint, "characterOnVehicle True");
        AINavMeshManager.pauseAI(true);
        usingDevicesManager.addDeviceToList(newVehicle);
        usingDevicesManager.updateClosestDeviceList();
        usingDevicesManager.setCurrentVehicle(newVehicle);
        usingDevicesManager.useCurrentDevice(newVehicle);
        // The seat decides whether boarding succeeded. Without one, the flag and the pause set
        // above are taken back below.
        if (HasSeatIn(newVehicle)) return;

        // nobody asks a second time
        (characterOnVehicle, currentVehicleFull) = (false, true);
        AINavMeshManager.pauseAI(false);
    }

    public void getOffFromVehicle()
    {
        if (!characterOnVehicle) return;

        if (playerControllerManager.canCharacterGetOnVehicles())
        {
            // Using the device again is the way out. If the seat is still taken afterwards,
            // characterOnVehicle stays set and the navigation paused, so that the next call can
            // try again.
            usingDevicesManager.useDevice();
            // there may be no room beside it yet
            if (HasSeatIn(currentVehicle)) return;

            AINavMeshManager.pauseAI(false);
        }
        removeStateOnVehicle();
    }

    /// <summary>It stands on its own feet again, whoever wanted that.</summary>
    public void leftVehicle()
    {
        // Resumed even when characterOnVehicle is already false, so that a character on its feet
        // does not stay paused.
        AINavMeshManager?.pauseAI(false);
        if (characterOnVehicle) removeStateOnVehicle();
    }

    public void removeStateOnVehicle()
    {
        setExtraMinDistanceState(false, 0);
        currentVehicle = null;
        characterOnVehicle = followingPartnerDrivingOnFoot = false;
        AINavMeshManager?.setExtraMinDistanceState(false, 0);
    }

    public void setAICharacterOnVehicle(SceneObject newVehicle)
    {
        if (characterOnVehicle || newVehicle == null) return;

        // Has to come first, as it finds out whether there is room. If boarding does not follow,
        // removeStateOnVehicle takes back the distance set here.
        MeetVehicle(newVehicle);
        if (!currentVehicleFull && playerControllerManager?.canCharacterGetOnVehicles() == true) enterOnVehicle(newVehicle);
        if (!characterOnVehicle) removeStateOnVehicle();
    }

    /// <summary>
    /// False too when the vehicle has no riderSeats or holds no passenger entry for this character.
    /// </summary>
    bool HasSeatIn(SceneObject vehicle) =>
        mainRiderSystem.Of(vehicle) is riderSeats seats && seats.getIKVehiclePassengerInfo(AIGameObject) is { vehicleSeatInfo.seatIsFree: false };

    void FollowVehicleOnFoot(bool partnerDrives)
    {
        // The flag makes MeetVehicle run once per drive. An attack ends the following, and it
        // begins again afterwards if the partner still drives.
        if (followingPartnerDrivingOnFoot)
        {
            if (!partnerDrives || AINavMeshManager.isCharacterAttacking()) removeStateOnVehicle();
        }
        else if (partnerDrives && playerControllerPartner.getCurrentVehicle() is { } vehicle)
        {
            MeetVehicle(vehicle);
            followingPartnerDrivingOnFoot = true;
        }
    }

    void FollowIntoVehicle(bool partnerDrives)
    {
        if (!partnerDrives || AINavMeshManager.isCharacterAttacking())
        {
            getOffFromVehicle();
            // he has got off before his companion was in
            if (currentVehicle is not null) removeStateOnVehicle();
            return;
        }
        // A body in ragdoll cannot board; the attempt is put off to a later frame.
        if (characterOnVehicle || playerControllerManager.isRagdollCurrentlyActive()) return;

        // Met once per ride: currentVehicle stays filled until removeStateOnVehicle empties it.
        if (currentVehicle == null)
        {
            if (playerControllerPartner.getCurrentVehicle() is not { } vehicle) return;

            MeetVehicle(vehicle);
            addNotEnemey(partner);
        }
        // Boarding waits until the navigation no longer reports that it is following, and is tried
        // again each frame until then.
        if (!AINavMeshManager.isFollowingTarget() && !currentVehicleFull && playerControllerManager.canCharacterGetOnVehicles()) enterOnVehicle(currentVehicle);
    }

    /// <summary>Keeps as far from it as it is large.</summary>
    void MeetVehicle(SceneObject vehicle)
    {
        currentVehicle = vehicle;
        // A vehicle with neither component counts as having no size and as having room. A simple
        // rider made for one player counts as full from the start.
        float radius = 0;
        currentVehicleFull = false;
        if (vehicle.Get<vehicleHUDManager>() is { } hub) (radius, currentVehicleFull) = (hub.vehicleRadius, hub.isVehicleFull());
        else if (vehicle.Get<QorvelSimpleRiderSystem>() is { } rider)
            (radius, currentVehicleFull) = (rider.vehicleRadius, rider.vehicleOnlyForOnePlayer || rider.isVehicleFull());
        setExtraMinDistanceState(true, radius);
        AINavMeshManager?.setExtraMinDistanceState(true, radius);
    }
}
