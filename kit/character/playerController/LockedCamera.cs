namespace Qorvel;

/// <summary>Moving under a camera that stands still: by its directions, like a tank, or along one line.</summary>
public partial class playerController
{
    public enum lockedPlayerMovementMode { world3d, world2_5d }

    public float tankModeRotationSpeed;
    public bool canMoveWhileAimLockedCamera = true;
    public bool crouchVerticalInput2_5dEnabled;
    public bool useSmoothPlayerRotationAxisOn2_5dEnabled = true;

    public lockedPlayerMovementMode lockedPlayerMovement;
    [RunTime] public bool lockedCameraActive;
    [RunTime] public bool useRelativeMovementToLockedCamera;
    [RunTime] public bool useTankControls, playerCanMoveOnAimInTankMode;
    /// <summary>The line runs along X; else along Z.</summary>
    [RunTime] public bool moveInXAxisOn2_5d;
    [RunTime] public bool update2_5dClampedPositionPaused;

    public void setLockedCameraState(bool state, bool useTankControlsValue, bool useRelativeMovementToLockedCameraValue, bool playerCanMoveOnAimInTankModeValue) { }
    public bool isLockedCameraStateActive() => lockedCameraActive;
    public bool isTankModeActive() => useTankControls && lockedCameraActive;
    public void setCanMoveWhileAimLockedCameraValue(bool state) => canMoveWhileAimLockedCamera = state;
    public void setOriginalCanMoveWhileAimLockedCameraValue() { }

    public void set3dOr2_5dWorldType(bool movingOn3dWorld) =>
        lockedPlayerMovement = movingOn3dWorld ? lockedPlayerMovementMode.world3d : lockedPlayerMovementMode.world2_5d;
    public bool isPlayerMovingOn3dWorld() => lockedPlayerMovement == lockedPlayerMovementMode.world3d;
    public bool isPlayerMovingOn2_5dWorld() => lockedPlayerMovement == lockedPlayerMovementMode.world2_5d;
    public void setMoveInXAxisOn2_5dState(bool state) => moveInXAxisOn2_5d = state;
    public bool isMoveInXAxisOn2_5d() => moveInXAxisOn2_5d;
    public void setUpdate2_5dClampedPositionPausedState(bool state) => update2_5dClampedPositionPaused = state;
    public bool isUseSmoothPlayerRotationAxisOn2_5dEnabled() => useSmoothPlayerRotationAxisOn2_5dEnabled;
    public bool isPlayerLookingAtRightOn2_5d() => false;
    public Vector3 getOriginalLockedCameraPivotPosition() => playerCameraManager.getOriginalLockedCameraPivotPosition();

    /// <summary>Holds the character on the line that it may move along.</summary>
    void KeepOnLine() { }
    void TakeLockedCameraInput() { }

    /// <summary>A locked camera whose directions still hold, because the stick hasn't been released since; or null.</summary>
    Transform LockedCameraJustLeft() => null;
}
