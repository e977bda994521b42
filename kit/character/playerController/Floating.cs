/*
 * Moves the character without gravity in two modes that share one way of moving and differ in
 * their settings. Each setter stores its flag first and then calls ChangeFloating, which reads
 * both flags to set the claims, the ground check and the fall time. Float then eases
 * currentVelocity towards the input. Where both modes are on, the settings of zero gravity win.
 */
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
    /// <summary>
    /// Good for one departure from the ground, as FloatOff clears it. Until then it also lets him
    /// land in zero gravity on ground that is otherwise too steep.
    /// </summary>
    [RunTime] public bool ignoreSetCheckOnGrundStatePausedFFOrZGStateActive;
    /// <summary>
    /// Shared by both modes, so each setter takes the boost back, or it would pass into the next
    /// mode.
    /// </summary>
    [RunTime] public bool movementSpeedIncreased;

    const string Weightless = "weightlessness";

    /// <summary>Up and down by the stick, too.</summary>
    bool movingVertically;

    public void setZeroGravityModeOnState(bool state)
    {
        zeroGravityModeOn = state;
        if (state && pushPlayerWhenZeroGravityModeIsEnabled) useJumpPlatform(playerTransform.Up * pushZeroGravityEnabledAmount, ForceMode.Impulse);
        if (movementSpeedIncreased) changeZeroGravityMovementVelocity(false);
        ignoreSetCheckOnGrundStatePausedFFOrZGStateActive = false;
        ChangeFloating(state, "Zero Gravity Mode");
    }

    public void setfreeFloatingModeOnState(bool state)
    {
        freeFloatingModeOn = state;
        if (state) useJumpPlatform(playerTransform.Up * pushFreeFloatingModeEnabledAmount, ForceMode.Force);
        changeFreeFloatingMovementVelocity(false);
        ChangeFloating(state, "Free Floating Mode");
    }

    void ChangeFloating(bool state, string bodyState)
    {
        // Whoever starts on the ground keeps the ground check for now, and FloatOff pauses it when
        // he leaves. Switching off always ends the pause.
        if (!state || !playerOnGround) setCheckOnGrundStatePausedFFOrZGState(state);
        // Taken from both flags, not from state, so that ending one mode doesn't drop the claim
        // while the other is on.
        Claims.Set(Weightless, While.Flying, zeroGravityModeOn || freeFloatingModeOn);
        movingVertically = false;
        // Time spent floating must not count as falling, or the first landing afterwards could
        // hurt.
        setLastTimeFalling();
        IKSystemManager?.setIKBodyState(state, bodyState);
        setFootStepManagerState(state);
        checkOtherStatesOnAirID(state);
    }

    public void inputSetMoveVerticallyState(bool state)
    {
        // In zero gravity its own setting decides alone, even if free floating is on and would
        // allow it.
        bool may = zeroGravityModeOn ? canMoveVerticallyOnZeroGravity : freeFloatingModeOn && canMoveVerticallyOnFreeFloating;
        if (MayAct && may && isPlayerMovingOn3dWorld()) movingVertically = state;
    }

    public void inputSetChangeZeroGravityMovementSpeeState(bool state)
    {
        if (MayAct && zeroGravityModeOn) changeZeroGravityMovementVelocity(state);
    }

    public void inputSetChangeFreeFloatingMovementSpeeState(bool state)
    {
        if (MayAct && freeFloatingModeOn) changeFreeFloatingMovementVelocity(state);
    }

    public void changeZeroGravityMovementVelocity(bool state)
    {
        movementSpeedIncreased = state;
        playerCameraManager?.changeCameraFov(state);
    }

    public void changeFreeFloatingMovementVelocity(bool state) => changeZeroGravityMovementVelocity(state);
    public void setPushPlayerWhenZeroGravityModeIsEnabledState(bool state) => pushPlayerWhenZeroGravityModeIsEnabled = state;
    public void setIgnoreSetCheckOnGrundStatePausedFFOrZGStateActive(bool state) => ignoreSetCheckOnGrundStatePausedFFOrZGStateActive = state;

    public bool isPlayerOnZeroGravityMode() => zeroGravityModeOn;
    public bool isPlayerOnFreeFloatingMode() => freeFloatingModeOn;
    public bool isPlayerOnFFOrZeroGravityModeOn() => zeroGravityModeOn || freeFloatingModeOn;
    public bool isPauseCheckOnGroundStateZGActive() => pauseCheckOnGroundStateZG;
    public bool isMovementSpeedIncreased() => movementSpeedIncreased;

    /// <summary>Along the camera, and up and down where the mode allows it.</summary>
    void Float()
    {
        // A push through the air has the lead; the stick changes nothing until it is over.
        if (FollowAirPush()) return;

        var (speed, boost, control, vertical, both) = zeroGravityModeOn
            ? (zeroGravityMovementSpeed, zeroGravitySpeedMultiplier, zeroGravityControlSpeed, zeroGravityModeVerticalSpeed, canMoveVerticallyAndHorizontalZG)
            : (freeFloatingMovementSpeed, freeFloatingSpeedMultiplier, freeFloatingControlSpeed, freeFloatingModeVerticalSpeed,
                canMoveVerticallyAndHorizontalFF);
        var way = currentMoveInput;
        if (movingVertically)
        {
            var rise = playerCameraTransform.Up * (verticalInput * vertical);
            // Without both, the stick's forward axis lifts instead of moving him ahead, and only
            // its sideways axis still moves him level with the view. With both, the rise is added
            // to the usual way.
            way = both ? way + rise : rise + mainCameraTransform.Right * (horizontalInput * vertical);
        }
        // The rise is multiplied by speed as well: a full stick with a vertical speed of 2 and a
        // movement speed of 5 aims at 10 upwards, or 14 with a boost of 1.4. At a step of .02 and
        // a control of 5, a tenth of the gap closes each time, so he drifts to a stop when the
        // stick is let go.
        currentVelocity = Vector3.Blend(currentVelocity, way * (movementSpeedIncreased ? speed * boost : speed), currentFixedUpdateDeltaTime * control);
    }

    /// <summary>Leaves the ground in a floating mode.</summary>
    void FloatOff()
    {
        if (isPlayerOnFFOrZeroGravityModeOn() && !ignoreSetCheckOnGrundStatePausedFFOrZGStateActive)
        {
            setCheckOnGrundStatePausedFFOrZGState(true);
            setFootStepManagerState(true);
        }
        // Cleared whether or not it was needed, so that it can't hold back a later departure.
        ignoreSetCheckOnGrundStatePausedFFOrZGStateActive = false;
    }
}
