/*
 * Keeps what carries the character, be it a vehicle, a platform or another parent, and tells the
 * camera about it. setDrivingState records getting in and out of a vehicle. Platforms use RideOn
 * and LeaveRide, which attach and detach through setPlayerAndCameraParent and compare
 * currentTemporalPlayerParent to learn who carries him now. Driving and riding are kept apart:
 * neither changes the fields of the other. Further flags are only held here, for other systems to
 * set and ask.
 */
namespace Qorvel;

/// <summary>Vehicles, moving platforms and whatever else carries the character.</summary>
public partial class playerController
{
    public bool canGetOnVehicles;
    public bool canDrive;

    [RunTime] public bool driving, drivingRemotely, overridingElement, usingGeneralDriveRiderSystem;
    [RunTime] public SceneObject currentVehicle;
    [RunTime] public string currentVehicleName = "";
    [RunTime] public Transform currentVehicleCameraControllerTransform;
    /// <summary>
    /// leaveVehicle falls back on this one when there is no currentVehicle, so a rider can be let
    /// go without counting as driving.
    /// </summary>
    [RunTime] public SceneObject currentTemporaVehicle;
    /// <summary>
    /// Stamped by setDrivingState for getting out as well as for getting in; -1 until the first of
    /// them.
    /// </summary>
    [RunTime] public float lastTimeDriving = -1;
    [RunTime] public bool actionToGetOnVehicleActive, actionToGetOffFromVehicleActive;
    /// <summary>Walks about inside a vehicle that moves.</summary>
    [RunTime] public bool movingInsideVehicle;
    [RunTime] public Vector3 externalForceInsideVehicle;
    [RunTime] public bool playerSetAsChildOfParent, movingOnPlatformActive;
    /// <summary>
    /// Null while nothing carries him. playerSetAsChildOfParent is set along with it, but can also
    /// be changed alone through its own setter.
    /// </summary>
    [RunTime] public Transform currentTemporalPlayerParent;

    SceneObject playerManagersParentGameObject;

    public void setDrivingState(bool state, SceneObject newVehicle, string newVehicleName, Transform newVehicleCameraControllerTransform)
    {
        (driving, lastTimeDriving) = (state, Time.Now);
        ForgetMomentum();
        (currentVehicle, currentVehicleName) = state ? (newVehicle, newVehicleName) : (null, "");
        // Kept as passed even on leaving, while vehicle and name are cleared whatever the
        // arguments: a caller that wants this one cleared has to pass null.
        currentVehicleCameraControllerTransform = newVehicleCameraControllerTransform;
        RestAnimator();
        playerCameraManager?.setDrivingState(state);
    }

    /// <summary>At once, whatever it does: whoever falls can't sit on.</summary>
    public void leaveVehicle() => mainRiderSystem.Of(currentVehicle != null ? currentVehicle : currentTemporaVehicle)?.letGo(SceneObject);

    public bool isPlayerDriving() => driving;
    public float getLastTimeDriving() => lastTimeDriving;
    public SceneObject getCurrentVehicle() => currentVehicle;

    /// <summary>He rides along, and somebody else drives, or nobody.</summary>
    public bool isPassenger() => driving && currentVehicle?.Get<vehicleHUDManager>()?.getIKDrivingSystem()?.getIKVehiclePassengerInfo(SceneObject)
        is { vehicleSeatInfo.isDriverSeat: false };
    public string getCurrentVehicleName() => currentVehicleName;
    public Transform getCurrentVehicleCameraControllerTransform() => currentVehicleCameraControllerTransform;
    public void setTemporalVehicle(SceneObject newVehicle) => currentTemporaVehicle = newVehicle;
    public SceneObject getTemporalVehicle() => currentTemporaVehicle;
    /// <summary>
    /// Leaves driving alone, so whoever steers from afar still counts as being on his feet in
    /// IsOnHisFeet.
    /// </summary>
    public void setDrivingRemotelyState(bool state) => drivingRemotely = state;
    public bool isDrivingRemotely() => drivingRemotely;
    public void setUsingGeneralDriveRiderSystem(bool state) => usingGeneralDriveRiderSystem = state;
    public bool isUsingGeneralDriveRiderSystem() => usingGeneralDriveRiderSystem;

    public void setOverridingElementState(bool state)
    {
        overridingElement = state;
        playerCameraManager?.setHeadColliderStateOnFBA(!state);
    }

    public bool isOverridingElement() => overridingElement;

    public bool canCharacterGetOnVehicles() => canGetOnVehicles;
    public void setCanCharacterGetOnVehiclesState(bool state) => canGetOnVehicles = state;
    /// <summary>
    /// Takes back what setCanCharacterGetOnVehiclesState changed, from the values kept in original;
    /// canDrive has its own pair and isn't touched.
    /// </summary>
    public void setOriginalCanCharacterGetOnVehiclesState() => canGetOnVehicles = original.canGetOnVehicles;
    public bool canCharacterDrive() => canDrive;
    public void setCanDriveState(bool state) => canDrive = state;
    public void setOriginalCanDriveState() => canDrive = original.canDrive;
    public bool isActionToGetOnVehicleActive() => actionToGetOnVehicleActive;
    public void setActionToGetOnVehicleActiveState(bool state) => actionToGetOnVehicleActive = state;
    public bool isActionToGetOffFromVehicleActive() => actionToGetOffFromVehicleActive;
    public void setActionToGetOffFromVehicleActiveState(bool state) => actionToGetOffFromVehicleActive = state;

    public void setMovingInsideVehicleState(bool state) => movingInsideVehicle = state;
    /// <summary>
    /// The type of the argument chooses the overload: a vector sets only the force, a bool only the
    /// flag. Ending the walk inside a vehicle therefore leaves the last force stored.
    /// </summary>
    public void setMovingInsideVehicleState(Vector3 newForce) => externalForceInsideVehicle = newForce;
    public bool isMovingInsideVehicle() => movingInsideVehicle;

    /// <summary>Triggers aren't told when somebody dies or gets into a vehicle within them: whoever keeps a list of people asks this.</summary>
    public bool IsOnHisFeet => !isDead && !driving && SceneObject is { ActiveInScene: true };

    public void setPlayerAndCameraParent(Transform newParent)
    {
        // With a camera manager the parenting is left to it, so that body and camera change
        // together. Without one only the body moves, and null stands for the object from
        // getPlayerManagersParentGameObject.
        if (playerCameraManager != null) playerCameraManager.setPlayerAndCameraParent(newParent);
        else playerTransform.SetParent(newParent ?? getPlayerManagersParentGameObject()?.Transform);
        (currentTemporalPlayerParent, playerSetAsChildOfParent) = (newParent, newParent != null);
    }

    /// <summary>Moves with a platform from now on.</summary>
    public void RideOn(Transform platform)
    {
        // A second platform takes over without the first being left: the parent recorded here is
        // then the new one.
        setPlayerAndCameraParent(platform);
        setMovingOnPlatformActiveState(true);
    }

    /// <remarks>Something else may carry him by now. Whoever lies on it goes along until he is up.</remarks>
    public void LeaveRide(Transform platform)
    {
        if (isDead) return;

        // Someone who steps from platform A to B may be told to leave A after he boarded B. The
        // parent is B by then, so he stays attached and the flag stays on; leaving B then clears
        // both.
        if (currentTemporalPlayerParent == platform) setPlayerAndCameraParent(null);
        // Has to follow the line above, which may have just cleared the parent. It also ends the
        // ride when something else detached him before.
        if (currentTemporalPlayerParent == null) setMovingOnPlatformActiveState(false);
    }

    public Transform getCurrentTemporalPlayerParent() => currentTemporalPlayerParent;
    /// <summary>
    /// Changes the flag alone; setPlayerAndCameraParent is what really attaches him.
    /// </summary>
    public void setPlayerSetAsChildOfParentState(bool state) => playerSetAsChildOfParent = state;
    public bool isPlayerSetAsChildOfParent() => playerSetAsChildOfParent;
    public void setMovingOnPlatformActiveState(bool state) => movingOnPlatformActive = state;
    public bool isMovingOnPlatformActive() => movingOnPlatformActive;

    public void setNewPlayerCharacterPositionAndRotation(Vector3 newPosition, Vector3 newEulerAngles)
    {
        var rotation = Quaternion.Euler(newEulerAngles);
        playerTransform.SetPose(newPosition, rotation);
        // The camera gets the same pose at once, so that it isn't left behind at the old place. A
        // character without a camera is simply moved.
        playerCameraTransform?.SetPose(newPosition, rotation);
    }

    public void setUpdatePlayerCameraPositionOnLateUpdateActiveState(bool state) =>
        playerCameraManager?.setUpdatePlayerCameraPositionOnLateUpdateActiveState(state);
    public void setUpdatePlayerCameraPositionOnFixedUpdateActiveState(bool state) =>
        playerCameraManager?.setUpdatePlayerCameraPositionOnFixedUpdateActiveState(state);
    public void setPivotCameraTransformParentCurrentTransformToFollow() => playerCameraManager?.setPivotCameraTransformParentCurrentTransformToFollow();
    public void setPivotCameraTransformOriginalParent() => playerCameraManager?.setPivotCameraTransformOriginalParent();
    public void resetPivotCameraTransformLocalRotation() => playerCameraManager?.resetPivotCameraTransformLocalRotation();
    public void stopShakeCamera() => playerCameraManager?.stopShakeCamera();
    /// <summary>
    /// Null without a manager, and also when the manager is of another type, so callers have to
    /// check.
    /// </summary>
    public playerCamera getPlayerCameraManager() => playerCameraManager as playerCamera;
    public SceneObject getPlayerCameraGameObject() => playerCameraGameObject;
    /// <summary>What holds the character together with its other parts.</summary>
    public SceneObject getPlayerManagersParentGameObject() =>
        playerManagersParentGameObject != null ? playerManagersParentGameObject : playerTransform?.Parent?.SceneObject;
}
