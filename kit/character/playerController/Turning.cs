namespace Qorvel;

/// <summary>Turning: towards the movement, towards the camera, and on the spot.</summary>
public partial class playerController
{
    // degrees a second, standing and at full speed
    public float stationaryTurnSpeed = 180;
    public float movingTurnSpeed = 200;
    public bool useTurnSpeedOnAim = true;
    public float autoTurnSpeed = 2;
    public float aimTurnSpeed = 10;
    public float thresholdAngleDifference = 5;
    public bool ignorePlayerExtraRotationOnAirEnabled;
    public bool useMoveInpuptMagnitedeToForwardAmount;
    public bool rotateDirectlyTowardCameraOnStrafe;
    public bool checkQuickMovementTurn180DegreesOnRun;
    public float minDelayToActivateQuickMovementTurn180OnRun = 2;
    public float quickTurnMovementDurationWalking = 1;
    public float quickTurnMovementDurationRunning = .8f;
    public float quickTurnMovementDurationSprinting = 2.1f;
    public float quickTurnMovementRotationSpeed = 2;
    public float turnAmountClampValue = 1;

    [RunTime] public float turnAmount, forwardAmount;
    [RunTime] public bool addExtraRotationPaused;
    /// <summary>The AI wants to face the camera's direction.</summary>
    [RunTime] public bool lookInCameraDirection;
    [RunTime] public bool ignoreCameraDirectionOnStrafeMovement;
    [RunTime] public bool ignoreLookInCameraDirection;
    [RunTime] public bool rotateInCameraDirectionOnAirOnExternalActionActive;
    [RunTime] public bool lookCameraDirectionInFBAIsCurrentlyActive;
    [RunTime] public bool pausePlayerRotateToCameraDirectionOnFirstPersonActive;
    /// <summary>Gravity is turning the character to another surface.</summary>
    [RunTime] public bool characterRotatingToSurface;

    float overrideTurnAmount;
    bool overrideTurnAmountActive;

    public void getMoveInput() { }
    public void lookCameraDirection() { }
    public void addExtraRotation() { }
    public void updatecheckQuickMovementTurn180DegreesOnRun(Vector3 localMove) { }
    /// <summary>Turns until the character faces where the transform does.</summary>
    public void rotateCharacterTowardDirection(Transform directionTransform, float minRotationAngle, float minRotationAmount, float maxRotationAmount) { }
    public void stopRotateCharacterTowardDirectionCoroutine() { }

    public void setOverrideTurnAmount(float newValue, bool state) => (overrideTurnAmount, overrideTurnAmountActive) = (newValue, state);
    public void setTurnAmountClampValue(float newValue) => turnAmountClampValue = newValue;
    public void setAutoTurnSpeed(float newValue) => autoTurnSpeed = newValue;
    public void setAimTurnSpeed(float newValue) => aimTurnSpeed = newValue;
    public void setNewStationaryTurnSpeedValue(float newValue) => stationaryTurnSpeed = newValue;
    public void setOriginalStationaryTurnSpeed() { }
    public void setAddExtraRotationPausedState(bool state) => addExtraRotationPaused = state;
    public void setIgnoreCameraDirectionOnStrafeMovementState(bool state) => ignoreCameraDirectionOnStrafeMovement = state;
    public void setIgnoreLookInCameraDirectionValue(bool state) => ignoreLookInCameraDirection = state;
    public void setRotateInCameraDirectionOnAirOnExternalActionActiveState(bool state) => rotateInCameraDirectionOnAirOnExternalActionActive = state;
    public void setPausePlayerRotateToCameraDirectionOnFirstPersonActiveState(bool state) => pausePlayerRotateToCameraDirectionOnFirstPersonActive = state;
    public void setCheckQuickMovementTurn180DegreesOnRunState(bool state) => checkQuickMovementTurn180DegreesOnRun = state;
    public void setLookInCameraDirectionState(bool state) => lookInCameraDirection = state;
    public bool isLookCameraDirectionInFBAIsCurrentlyActive() => lookCameraDirectionInFBAIsCurrentlyActive;
    public void setCharacterRotatingToSurfaceState(bool state) => characterRotatingToSurface = state;
    public bool isPlayerRotatingToSurface() => characterRotatingToSurface;
}
