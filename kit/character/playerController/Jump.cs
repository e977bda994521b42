namespace Qorvel;

/// <summary>Jumps from the ground and in the air.</summary>
public partial class playerController
{
    /// <summary>Metres a second upwards.</summary>
    public float jumpPower = 12;
    public bool enabledRegularJump;
    public bool enabledDoubleJump;
    public int maxNumberJumpsInAir;
    public bool useNewDoubleJumpPower;
    public float doubleJumpPower = 10;
    public float readyToDoubleJumpTime = .2f;
    public bool removeVerticalSpeedOnDoubleJump;
    public float readyToJumpTime = .25f;
    public bool ignoreAnimatorGroundStateOnJumpCheck;
    public bool addJumpForceWhileButtonPressed;
    public float addJumpForceDuration;
    public float jumpForceAmontWhileButtonPressed;
    public float minWaitToAddJumpForceAfterButtonPressed;
    public bool useJumpForceOnAirJumpEnabled;
    public bool keepLastMovementInputOnJump;
    public float keepLastMovementInputOnJumpDuration;
    public bool allowRegularAirInputControlOnAirAfterJumpDuration;

    public bool useDelayOnGroundJump;
    public float delayOnGroundJump;
    public bool useDelayOnGroundJumpOnlyIfNotMoving;
    public bool ignoreDelayOnGroundJumpOnFBA = true;
    public bool useEventOnDelayOnGroundJump;
    public EventList eventOnDelayOnGroundJump = new();
    public bool useEventOnJump;
    public EventList eventOnJump = new();
    public bool useEventOnGroundJump;
    public EventList eventOnGroundJump = new();
    public bool useEventOnLandFromJumpInput;
    public EventList eventOnLandFromJumpInput = new();
    public bool useEventOnLand;
    public EventList eventOnLand = new();
    public bool useEventOnDoubleJump;
    public EventList eventOnDoubleJump = new();
    public bool useEventOnAirborne;
    public EventList eventOnAirborne = new();

    public bool stopCrouchOnJumpEnabled;
    public bool getUpIfJumpOnCrouchInThirdPerson;
    public bool getUpIfJumpOnCrouchInFirstPerson;
    public bool checkObstacleAbovePlayerOnJumpEnabled;
    public float checkObstacleAbovePlayerOnJumpRaycastDistance;
    public int checkObstacleAbovePlayerOnJumpLayermask;

    /// <summary>Asked for, and due with the next step on the ground.</summary>
    [RunTime] public bool jumpInput;
    [RunTime] public bool canJumpActive = true;
    [RunTime] public bool jumpInputPaused;
    [RunTime] public bool ignoreUseDelayOnGroundJumpActive;
    /// <summary>Jumps in the air since the last landing.</summary>
    [RunTime] public int jumpsAmount;
    [RunTime] public float lastJumpTime, lastDoubleJumpTime;
    [RunTime] public bool lastJumpActivatedExternally;

    public void inputJump() { }
    public void inputReleaseJumpButton() { }
    public void activateJump() => setJumpActive(false);
    public void releaseJumpButton() { }
    public void setJumpActive(bool activateJumpOnAir) { }
    public void activateJumpInput() { }
    public void removeJumpInputState() => jumpInput = lastJumpActivatedExternally = false;
    public void useJumpPlatform(Vector3 direction, ForceMode forceMode) { }
    public void useJumpPlatformWithKeyButton(bool state, float newJumpPower) { }
    public void ejectPlayerFromVehicle(float force) { }

    public void setJumpPower(float newValue) => jumpPower = newValue;
    public void setOriginalJumpPower() { }
    public void enableOrDisableJump(bool state) => enabledRegularJump = state;
    public void enableOrDisableDoubleJump(bool state) => enabledDoubleJump = state;
    public void setMaxNumberJumpsInAir(float amount) => maxNumberJumpsInAir = (int)amount;
    public void setJumpsAmountValue(int newValue) => jumpsAmount = newValue;
    public void setcanJumpActiveState(bool state) => canJumpActive = state;
    public void setJumpInputPausedState(bool state) => jumpInputPaused = state;
    public void setIgnoreUseDelayOnGroundJumpActiveState(bool state) => ignoreUseDelayOnGroundJumpActive = state;
    public void enableOrDisableUseDelayOnGroundJumpState(bool state, float delayAmount) => (useDelayOnGroundJump, delayOnGroundJump) = (state, delayAmount);
    public void resetLastMoveInputOnJumpValue() { }

    public float getLastJumpTime() => lastJumpTime;
    public float getLastDoubleJumpTime() => lastDoubleJumpTime;
    public bool isLastJumpActivatedExternally() => lastJumpActivatedExternally;

    // the fastest rise at which the ground is still looked for
    float halfJumpPower => jumpPower / 2;

    /// <summary>The longer the button is held, the higher the jump.</summary>
    void PushHeldJump() { }
    /// <summary>In each physics step on the ground: begins the jump that was asked for.</summary>
    void StartJump() { }
}
