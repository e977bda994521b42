namespace Qorvel;

/// <summary>Floating without gravity, in zero gravity rooms or by the character's own power.</summary>
public partial class playerController
{
    public float zeroGravityMovementSpeed;
    public float zeroGravityControlSpeed;
    public float zeroGravityLookCameraSpeed;
    public bool pauseCheckOnGroundStateZG;
    public bool pushPlayerWhenZeroGravityModeIsEnabled;
    public float pushZeroGravityEnabledAmount;
    public bool canMoveVerticallyOnZeroGravity;
    public bool canMoveVerticallyAndHorizontalZG;
    public float zeroGravitySpeedMultiplier = 1.4f;
    public float zeroGravityModeVerticalSpeed = 2;

    public float freeFloatingMovementSpeed;
    public float freeFloatingControlSpeed;
    public bool pauseCheckOnGroundStateFF;
    public bool canMoveVerticallyOnFreeFloating;
    public bool canMoveVerticallyAndHorizontalFF;
    public float freeFloatingSpeedMultiplier = 1.4f;
    public float pushFreeFloatingModeEnabledAmount;
    public float freeFloatingModeVerticalSpeed = 2;

    [RunTime] public bool zeroGravityModeOn, freeFloatingModeOn;
    [RunTime] public bool ignoreSetCheckOnGrundStatePausedFFOrZGStateActive;
    [RunTime] public bool movementSpeedIncreased;

    public void setZeroGravityModeOnState(bool state) { }
    public void setfreeFloatingModeOnState(bool state) { }
    public void inputSetMoveVerticallyState(bool state) { }
    public void inputSetChangeZeroGravityMovementSpeeState(bool state) { }
    public void inputSetChangeFreeFloatingMovementSpeeState(bool state) { }
    public void changeZeroGravityMovementVelocity(bool state) { }
    public void changeFreeFloatingMovementVelocity(bool state) { }
    public void setPushPlayerWhenZeroGravityModeIsEnabledState(bool state) => pushPlayerWhenZeroGravityModeIsEnabled = state;
    public void setIgnoreSetCheckOnGrundStatePausedFFOrZGStateActive(bool state) => ignoreSetCheckOnGrundStatePausedFFOrZGStateActive = state;

    public bool isPlayerOnZeroGravityMode() => zeroGravityModeOn;
    public bool isPlayerOnFreeFloatingMode() => freeFloatingModeOn;
    public bool isPlayerOnFFOrZeroGravityModeOn() => zeroGravityModeOn || freeFloatingModeOn;
    public bool isPauseCheckOnGroundStateZGActive() => pauseCheckOnGroundStateZG;
    public bool isMovementSpeedIncreased() => movementSpeedIncreased;
}
