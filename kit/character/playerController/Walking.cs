namespace Qorvel;

/// <summary>Moving on the ground: the direction from the camera, the pace, and obstacles ahead.</summary>
public partial class playerController
{
    /// <summary>From 0 to 1; up to a half is walking.</summary>
    public float walkSpeed = 1;
    public bool increaseWalkSpeedEnabled;
    public float increaseWalkSpeedValue = 1;
    public bool holdButtonToKeepIncreasedWalkSpeed;

    public bool canMoveWhileAimFirstPerson = true;
    public bool canMoveWhileAimThirdPerson = true;
    public bool canMoveWhileFreeFireOnThirdPerson = true;

    public bool useObstacleDetectionToAvoidMovement;
    public float obstacleDetectionToAvoidMovementRaycastDistance = .5f;
    public float obstacleDetectionRaycastDistanceRightAndLeft = .1f;
    public float obstacleDetectionRaycastHeightOffset;
    public int obstacleDetectionToAvoidMovementLayermask;

    public PhysicsMaterial zeroFrictionMaterial;
    public PhysicsMaterial highFrictionMaterial;

    public bool useEventsOnWalk;
    public EventList eventOnWalkStart = new();
    public EventList eventOnWalkEnd = new();
    public bool useEventsOnRun;
    public EventList eventOnRunStart = new();
    public EventList eventOnRunEnd = new();

    [RunTime] public Vector3 currentForwardDirection, currentRightDirection;
    [RunTime] public bool obstacleToAvoidMovementFound;
    [RunTime] public bool physicMaterialAssigmentPaused;

    public Vector3 getCurrentForwardDirection() => currentForwardDirection;
    public Vector3 getCurrentRightDirection() => currentRightDirection;
    public Vector3 getMoveInputDirection() => currentMoveInput;
    /// <summary>Keeps the directions that the camera gives now.</summary>
    public void setIgnoreCameraDirectionOnMovementState(bool state) { }
    public void setUseForwardDirectionForCameraDirectionState(bool state) { }
    public void setUseRightDirectionForCameraDirectionState(bool state) { }
    public void overrideMainCameraTransformDirection(Transform newDirection, bool state) { }

    public void inputToggleWalkAndRun() { }
    public void inputSetIncreaseMovementSpeedState(bool state) { }
    public void setIncreaseMovementSpeedState(bool state) { }
    public void setWalkSpeedValue(float newValue) => walkSpeed = Math.Clamp(newValue, 0, 1);
    public void setWalkByDefaultState(bool state) => walkSpeed = state ? .5f : 1;
    public void setAnimatorGeneralMovementSpeed(float newValue, bool setOriginalValue) { }
    public void setOriginalWalkSpeed() { }
    public void setIncreaseWalkSpeedValue(float newValue) { }
    public void setIncreaseWalkSpeedEnabled(bool state) { }
    public void setOriginalIncreaseWalkSpeedEnabledValue() { }

    public void setUseObstacleDetectionToAvoidMovementState(bool state) => useObstacleDetectionToAvoidMovement = state;
    public bool isObstacleToAvoidMovementFound() => obstacleToAvoidMovementFound;

    public void setHighFrictionMaterial() { }
    public void setZeroFrictionMaterial() { }
    public void setPhysicMaterialAssigmentPausedState(bool state) => physicMaterialAssigmentPaused = state;

    float normalWalkSpeed;

    void TellWalkAndRun() { }
    void TakeCameraInput() { }
    void LimitMoveInput() { }
    void onGroundVelocity() => StartJump();
    void ChooseFriction() { }
}
