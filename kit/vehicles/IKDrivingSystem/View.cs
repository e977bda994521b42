namespace Qorvel;

/// <summary>Takes a player's camera to the vehicle and back, and has bodies follow its movement.</summary>
public partial class IKDrivingSystem
{
    public bool resetCameraRotationWhenGetOn = true, resetCameraRotationWhenGetOff;
    public bool setPlayerCameraStateOnGetOff, setPlayerCameraStateOnFirstPersonOnGetOff;
    public string playerCameraStateOnGetOff = "";
    public bool setVehicleCameraStateOnGetOn, setVehicleCameraStateOnFirstPersonOnGetOn;
    public string vehicleCameraStateOnGetOn = "";
    public bool activateActionScreen;
    public string actionScreenName = "";

    public bool addCollisionForceDirectionToPassengers, addAngularDirectionToPassengers;
    public Vector3 extraCollisionForceAmount = Vector3.One, extraAngularDirectioAmount;
    public bool useMinCollisionForce;
    public float minCollisionForce;
    public float vehicleStabilitySpeed = 1;

    [RunTime] public bool controlsMenuOpened, cursorUnlocked;

    public override void setResetCameraRotationWhenGetOnState(bool state) => resetCameraRotationWhenGetOn = state;

    /// <summary>Once a frame while somebody drives.</summary>
    public void updateSeatsStates() { }
    public void setNewAngularDirection(Vector3 newDirection) { }
    public void setCollisionForceDirectionToPassengers(Vector3 forceDirection) { }
    public void setPassengerFirstPersonState(bool state, SceneObject passenger) { }

    public void checkCameraTranslationByPlayerCamera(bool state, playerCamera currentPlayerCamera) { }
    public void stopCameraTranslationByPlayerCamera(playerCamera currentPlayerCamera) { }
    public void setPlayerCameraParentAndPosition(Transform mainCamera, playerCamera playerCameraManager) { }

    public void openOrCloseControlsMenu(bool state) { }
    /// <returns>Whether the cursor is free now.</returns>
    public bool setUnlockCursorState(bool state) => false;
    public void setCameraAndWeaponsPauseState(bool state)
    {
        if (vehicleCameraManager != null) vehicleCameraManager.cameraPaused = state;
        if (currentVehicleWeaponSystem != null) currentVehicleWeaponSystem.weaponsPaused = state;
    }
}
