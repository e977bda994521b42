/*
 * Applies the chosen settings for jumping, walking, sprinting, crouching, gravity and input to the
 * current character. changePlayerState calls the methods one after another: jumps, then gravity,
 * then input, then the rest of the movement, with ChangeSprint as its first step. A flag whose
 * name begins with "set" or "change" decides whether a value is touched at all. Where there is
 * also an "original" flag, it picks the character's own value over the one entered here.
 */
namespace Qorvel;

/// <summary>How the character walks, jumps and falls, and what its keys do.</summary>
public partial class changePlayerStateOnTriggerSystem
{
    public bool setJumpEnabledState;
    public bool jumpEnabledState;
    public bool setDoubleJumpState;
    public bool doubleJumpState;

    public bool setWalkSpeedValue;
    public float walkSpeedValue;
    /// <summary>
    /// Counts only together with setWalkSpeedValue, and then walkSpeedValue is ignored.
    /// </summary>
    public bool setOriginalWalkSpeedValue;
    public bool setIncreaseWalkSpeedValue;
    public float increaseWalkSpeedValue;
    public bool setIncreaseWalkSpeedEnabled;
    public bool increaseWalkSpeedEnabled;
    /// <summary>
    /// Needs setIncreaseWalkSpeedEnabled, and takes precedence over increaseWalkSpeedEnabled.
    /// </summary>
    public bool setOriginalIncreaseWalkSpeedEnabledValue;
    public bool setSprintEnabledState;
    public bool sprintEnabledState;
    /// <summary>
    /// Needs setSprintEnabledState, and takes precedence over sprintEnabledState.
    /// </summary>
    public bool setOriginalSprintEnabledState;
    public bool setCrouchState;
    public bool crouchStateToActivate;

    public bool setPlayerStatusID;
    public int playerStatusID;
    /// <summary>
    /// Needs setPlayerStatusID, and takes precedence over playerStatusID.
    /// </summary>
    public bool setOriginalPlayerStatusID;
    public bool setStairsAdherenceValue;
    public float stairsMaxValue = .25f;
    public float stairsMinValue = .2f;
    public float stairsGroundAdherence = 8;
    /// <summary>
    /// Decides whether root motion is changed, while useRootMotionActive holds the new value.
    /// </summary>
    public bool changeRootMotionActive;
    public bool useRootMotionActive = true;
    public bool activateRagdollState;
    /// <summary>Its forward direction; this object's own when unset.</summary>
    public Transform ragdollPushDirection;
    /// <summary>
    /// Multiplies the forward direction, so 0 gives a push without force and a negative value
    /// pushes backwards.
    /// </summary>
    public float ragdollPushForceAmount;

    public bool setGravityPowerState;
    public bool gravityPowerState;
    public bool setZeroGravityModeState;
    public bool zeroGravityModeState;
    public bool setFreeFloatingModeState;
    public bool freeFloatingModeState;
    public bool setGravityDirection;
    public setGravity setGravityManager;

    public bool setPlayerInputActionState;
    public bool playerInputActionState;
    public string multiAxesInputName = "";
    public string axesInputName = "";
    public bool setIgnoreCheckInputActiveState;
    public bool ignoreCheckInputActiveState;
    /// <summary>
    /// Goes with setIgnoreCheckInputActiveState. The single names above belong to
    /// setPlayerInputActionState.
    /// </summary>
    public List<string> multiAxesInputNameList = [];

    void ChangeJumps(playerController character)
    {
        if (setJumpEnabledState) character.enabledRegularJump = jumpEnabledState;
        if (setDoubleJumpState) character.enabledDoubleJump = doubleJumpState;
    }

    /// <summary>
    /// Runs after the jumps, gravity and input have been changed. The settings don't exclude each
    /// other, so several can apply in one call.
    /// </summary>
    void ChangeMovement(playerController character)
    {
        if (setSprintEnabledState) ChangeSprint(character);
        if (setWalkSpeedValue)
        {
            if (setOriginalWalkSpeedValue) character.setOriginalWalkSpeed();
            else character.setWalkSpeedValue(walkSpeedValue);
        }
        if (setIncreaseWalkSpeedEnabled)
        {
            if (setOriginalIncreaseWalkSpeedEnabledValue) character.setOriginalIncreaseWalkSpeedEnabledValue();
            else character.setIncreaseWalkSpeedEnabled(increaseWalkSpeedEnabled);
        }
        // Sets the increased speed itself, independently of whether running at that speed is
        // enabled above.
        if (setIncreaseWalkSpeedValue) character.setIncreaseWalkSpeedValue(increaseWalkSpeedValue);
        if (setPlayerStatusID)
        {
            if (setOriginalPlayerStatusID) character.resetPlayerStatusID();
            else character.playerStatusID = playerStatusID;
        }
        // Called only on a difference, so a character that already crouches or stands as wanted
        // isn't made to do it again.
        if (setCrouchState && character.crouching != crouchStateToActivate) character.setCrouchState(crouchStateToActivate);
        // The minimum goes first, although the fields list the maximum first.
        if (setStairsAdherenceValue) character.setStairsValues(stairsMinValue, stairsMaxValue, stairsGroundAdherence);
        if (changeRootMotionActive) character.useRootMotionActive = useRootMotionActive;
    }

    void ChangeSprint(playerController character)
    {
        if (setOriginalSprintEnabledState)
        {
            character.setOriginalSprintEnabledValue();
            // Returns here so that sprintEnabledState can't overwrite the restored value.
            return;
        }

        // Ends a sprint that is under way before sprinting is forbidden, because the flag alone
        // wouldn't call stopSprint.
        if (!sprintEnabledState) character.stopSprint();
        character.sprintEnabled = sprintEnabledState;
    }

    /// <summary>
    /// Takes the whole hub, because the gravity direction also needs the collider of the player
    /// controller.
    /// </summary>
    void ChangeGravity(playerComponentsManager hub)
    {
        // The pattern rules out a null reference, and the comparison also rules out a component
        // that has been destroyed. Without a gravity system setGravityDirection is skipped as
        // well.
        if (hub.mainGravitySystem is not { } gravity || gravity == null) return;

        if (setGravityPowerState) gravity.gravityPowerEnabled = gravityPowerState;
        if (setZeroGravityModeState) gravity.setZeroGravityModeOnState(zeroGravityModeState);
        if (setFreeFloatingModeState) gravity.setfreeFloatingModeOnState(freeFloatingModeState);
        // after them, because whoever begins or ends to float has the regular gravity
        if (setGravityDirection) setGravityManager?.checkTriggerType(hub.mainPlayerController.mainCollider, true);
    }

    void ChangeInput(playerInputManager input)
    {
        // The two input settings are independent: this one addresses a single action by its two
        // names, the next a list of names.
        if (setPlayerInputActionState) input.setPlayerInputActionState(playerInputActionState, multiAxesInputName, axesInputName);
        if (setIgnoreCheckInputActiveState) input.setIgnoreCheckInputActiveStateOnList(ignoreCheckInputActiveState, multiAxesInputNameList);
    }
}
