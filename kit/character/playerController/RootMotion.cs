namespace Qorvel;

/// <summary>The speed of an animated character: what its animation covers, or fixed speeds.</summary>
public partial class playerController
{
    public float moveSpeedMultiplier = 1;
    public bool useRootMotionActive = true;
    public bool forceUseRootMotionActive;

    // without root motion, metres a second
    public float noRootWalkMovementSpeed;
    public float noRootRunMovementSpeed;
    public float noRootSprintMovementSpeed;
    public float noRootCrouchMovementSpeed;
    public float noRootCrouchRunMovementSpeed = 4;
    public float noRootWalkStrafeMovementSpeed;
    public float noRootRunStrafeMovementSpeed;
    public float noRootDelayToMoveOnLand = .2f;
    public bool disableRootMotionTemporalyOnLandThirdPerson;
    public float durationDisableRootMotionTemporalyOnLandThirdPerson;
    public float waitToDisableRootMotionTemporalyOnLandThirdPerson;

    [RunTime] public bool applyRootMotionAlwaysActive;
    [RunTime] public bool applyAnimatorVelocityWithoutMoving;
    [RunTime] public bool actionActiveWithMovement, actionCanHappenOnAir, allowDownVelocityDuringAction;

    public void setApplyRootMotionState(bool state) { }
    public void setApplyRootMotionAlwaysActiveState(bool state) => applyRootMotionAlwaysActive = state;
    public void setUseRootMotionActiveState(bool state) => useRootMotionActive = state;
    public void setForceUseRootMotionActiveState(bool state) => forceUseRootMotionActive = state;
    public void setOriginalUseRootMotionActiveState() { }
    public void setApplyAnimatorVelocityWithoutMovingState(bool state) => applyAnimatorVelocityWithoutMoving = state;
    public void setActionActiveWithMovementState(bool state) => actionActiveWithMovement = state;
    public void setAllowDownVelocityDuringActionState(bool state) => allowDownVelocityDuringAction = state;
    public void setActionCanHappenOnAirState(bool state) => actionCanHappenOnAir = state;
    public void setExtraCharacterVelocity(Vector3 newValue) { }

    public void setNoRootMotionValues(float walk, float run, float sprint, float crouch, float crouchRun, float walkStrafe, float runStrafe) { }
    public void setOriginalNoRootMotionValues() { }
    public void setMoveSpeedMultiplierValue(float newValue) => moveSpeedMultiplier = newValue;
    public void setOriginalMoveSpeedMultiplierValue() { }
    public void setPlayerControllerMovementValues(float moveSpeedMultiplierValue, float animSpeedMultiplierValue, float jumpPowerValue, float airSpeedValue, float airControlValue) { }
    public void resetPlayerControllerMovementValues() { }

    void MoveByAnimation() { }
    void RestRootMotionAfterLanding() { }
}
