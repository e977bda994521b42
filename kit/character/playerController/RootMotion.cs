/*
 * Turns animation, or fixed speeds where root motion is off, into the velocity and rotation of the
 * body. MoveByAnimation first lets FeelPushes compare the body's velocity with the one last
 * written, then takes the character's own speed through SetsOut, WithMomentum and AlongGround and
 * writes the result. Turns are only gathered there, in turnedByAnimation, until TurnByAnimation
 * applies them in the physics step. The setters choose between both kinds of movement, and the
 * values in original are the way back.
 */
namespace Qorvel;

/// <summary>The speed of an animated character: what its animation covers, or fixed speeds.</summary>
public partial class playerController
{
    /// <summary>
    /// Scales the movement of the animation only; SpeedWithoutRootMotion doesn't use it.
    /// </summary>
    public float moveSpeedMultiplier = 1;
    public bool useRootMotionActive = true;
    /// <summary>
    /// Lets the animation move the character even while useRootMotionActive is off, as an action of
    /// the whole body does too.
    /// </summary>
    public bool forceUseRootMotionActive;

    // without root motion, metres a second
    public float noRootWalkMovementSpeed;
    public float noRootRunMovementSpeed;
    public float noRootSprintMovementSpeed;
    public float noRootCrouchMovementSpeed;
    public float noRootCrouchRunMovementSpeed = 4;
    public float noRootWalkStrafeMovementSpeed;
    public float noRootRunStrafeMovementSpeed;
    /// <summary>
    /// Seconds after lastTimeGround in which the fixed speed aims at zero.
    /// </summary>
    public float noRootDelayToMoveOnLand = .2f;
    public bool disableRootMotionTemporalyOnLandThirdPerson;
    public float durationDisableRootMotionTemporalyOnLandThirdPerson;
    public float waitToDisableRootMotionTemporalyOnLandThirdPerson;

    [RunTime] public bool applyRootMotionAlwaysActive;
    [RunTime] public bool applyAnimatorVelocityWithoutMoving;
    /// <summary>Takes the last steps of a run that nobody asks for any more.</summary>
    [RunTime] public bool runsOut;
    [RunTime] public bool actionActiveWithMovement, actionCanHappenOnAir, allowDownVelocityDuringAction;

    /// <summary>What its movements have turned the body by since the last physics step.</summary>
    Quaternion turnedByAnimation = Quaternion.Identity;
    /// <summary>
    /// Kept from frame to frame, so that a fixed speed approaches its goal gradually.
    /// </summary>
    float lerpNoRootMovementSpeed;
    /// <summary>
    /// What RestRootMotionAfterLanding decided last; it acts only when this changes.
    /// </summary>
    bool rootMotionDisabledTemporaly;
    Vector3 currentExtraCharacterVelocity;

    public void setApplyRootMotionState(bool state)
    {
        if (animator != null) animator.ApplyRootMotion = state;
    }

    public void setApplyRootMotionAlwaysActiveState(bool state) => applyRootMotionAlwaysActive = state;
    public void setUseRootMotionActiveState(bool state) => useRootMotionActive = state;
    public void setForceUseRootMotionActiveState(bool state) => forceUseRootMotionActive = state;
    /// <summary>As it is for the body and the view that he has now.</summary>
    public void setOriginalUseRootMotionActiveState() =>
        useRootMotionActive = (!fullBodyAwarenessActive || useRootMotionOnFullBodyAwareness)
            && (currentCustomCharacterControllerBase?.useRootMotion ?? original.useRootMotionActive);
    public void setApplyAnimatorVelocityWithoutMovingState(bool state) => applyAnimatorVelocityWithoutMoving = state;
    public void setActionActiveWithMovementState(bool state) => actionActiveWithMovement = state;
    public void setAllowDownVelocityDuringActionState(bool state) => allowDownVelocityDuringAction = state;
    public void setActionCanHappenOnAirState(bool state) => actionCanHappenOnAir = state;
    /// <summary>
    /// While canRagdollMove is off, a call also clears the velocity set before.
    /// </summary>
    public void setExtraCharacterVelocity(Vector3 newValue) => currentExtraCharacterVelocity = canRagdollMove ? newValue : Vector3.Zero;

    public void setNoRootMotionValues(float walk, float run, float sprint, float crouch, float crouchRun, float walkStrafe, float runStrafe)
    {
        noRootWalkMovementSpeed = walk;
        noRootRunMovementSpeed = run;
        noRootSprintMovementSpeed = sprint;
        (noRootCrouchMovementSpeed, noRootCrouchRunMovementSpeed) = (crouch, crouchRun);
        (noRootWalkStrafeMovementSpeed, noRootRunStrafeMovementSpeed) = (walkStrafe, runStrafe);
    }

    public void setOriginalNoRootMotionValues()
    {
        // A custom body brings its own speeds only if it does without root motion; with no such
        // body, or one that uses root motion, the original values hold.
        if (currentCustomCharacterControllerBase is { useRootMotion: false } body)
            setNoRootMotionValues(body.noRootWalkMovementSpeed, body.noRootRunMovementSpeed, body.noRootSprintMovementSpeed,
                body.noRootCrouchMovementSpeed, body.noRootCrouchRunMovementSpeed, body.noRootWalkStrafeMovementSpeed, body.noRootRunStrafeMovementSpeed);
        else
            setNoRootMotionValues(
                original.noRootWalkMovementSpeed, original.noRootRunMovementSpeed, original.noRootSprintMovementSpeed, original.noRootCrouchMovementSpeed,
                original.noRootCrouchRunMovementSpeed, original.noRootWalkStrafeMovementSpeed, original.noRootRunStrafeMovementSpeed);
    }

    public void setMoveSpeedMultiplierValue(float newValue) => moveSpeedMultiplier = newValue;
    public void setOriginalMoveSpeedMultiplierValue() => moveSpeedMultiplier = original.moveSpeedMultiplier;

    public void setPlayerControllerMovementValues(float moveSpeedMultiplierValue, float animSpeedMultiplierValue, float jumpPowerValue,
        float airSpeedValue, float airControlValue)
    {
        moveSpeedMultiplier = moveSpeedMultiplierValue;
        animSpeedMultiplier = animSpeedMultiplierValue;
        jumpPower = jumpPowerValue;
        // One value serves both air speeds.
        airSpeed = noAnimatorAirSpeed = airSpeedValue;
        airControl = airControlValue;
    }

    public void resetPlayerControllerMovementValues()
    {
        setPlayerControllerMovementValues(original.moveSpeedMultiplier, original.animSpeedMultiplier, original.jumpPower,
            original.airSpeed, original.airControl);
        // Must come after the call above, which has just written the original airSpeed into this
        // field too.
        noAnimatorAirSpeed = original.noAnimatorAirSpeed;
    }

    /// <summary>Seconds in which somebody who has stood turns to where he goes.</summary>
    const float SetsOutWithin = .5f;

    /// <summary>
    /// When he last stood without input; negative infinity if he was still moving as the input
    /// ended.
    /// </summary>
    float standsSince;

    void MoveByAnimation()
    {
        if (gravityPowerActive || !MovesByAnimation) return;

        if (!fullBodyAwarenessActive || useRootMotionOnFullBodyAwareness)
            turnedByAnimation = (quickTurnEnds > 0 ? Quaternion.Blend(Quaternion.Identity, animator.DeltaRotation, quickTurnShare) : animator.DeltaRotation)
                * turnedByAnimation;
        // Has to come before the velocity is overwritten below, or a push since the last write
        // would be lost. It also comes before the return for the air, because StayAsLow works
        // there.
        FeelPushes();
        // In the air the velocity is left alone, except in an action that may happen there. A
        // frame without duration would make the division below one by zero.
        if (!playerOnGround && (!actionActive || actionCanHappenOnAir) || Time.FrameTime <= 0) return;

        // one of the upper body knows no way, and nobody stops for it
        bool isAction = actionActive && mainPlayerActionSystem is not { currentActionSystem.animationUsedOnUpperBody: true };
        bool byAnimation = useRootMotionActive || isAction || forceUseRootMotionActive;
        // Metres in this frame become metres a second: .05 in a frame of .02 seconds is 2.5, times
        // the multiplier.
        var own = byAnimation ? animator.DeltaPosition * (SpeedMultiplier() / Time.FrameTime) : SpeedWithoutRootMotion();
        var speed = AlongGround(WithMomentum(SetsOut(own)))
            + currentExtraCharacterVelocity;
        // Unless it is allowed, an action can't move the character down along the world's Y axis;
        // the surface's own speed is added later and isn't limited.
        if (actionActive && !allowDownVelocityDuringAction) speed.Y = MathF.Max(speed.Y, 0);
        // The surface comes last, so ownSpeed and went stay relative to what he stands on.
        mainRigidbody.Velocity = speed + surfaceVelocity;
        // FeelPushes takes any difference from this as something that others did to the body.
        wantedVelocity = mainRigidbody.Velocity;
    }

    /// <summary>Out of standing he goes where he is led while he still turns there, or a step aside would lead over the edge before him.</summary>
    Vector3 SetsOut(Vector3 own)
    {
        // Here went is still from an earlier frame, since WithMomentum runs after this. Standing
        // renews the time each frame, so the half second counts from the last frame without input.
        // After a run, negative infinity makes turned infinite, and his speed is returned
        // unchanged.
        if (currentMoveInput == Vector3.Zero) standsSince = went.Length() < .6f ? Time.Now : float.NegativeInfinity;
        float turned = (Time.Now - standsSince) / SetsOutWithin;
        if (turned > 1 || usedByAI || actionActive || fullBodyAwarenessActive || strafeModeActive || currentMoveInput == Vector3.Zero) return own;

        var way = currentMoveInput.Normalized;
        float along = Vector3.Dot(own, way);
        // Keeps the part along the input, drops any backward part, and lets the sideways part grow
        // from a tenth to the whole. After .1 seconds turned is .2: from 2 metres a second ahead
        // and 1 aside, 2 and .2 remain.
        return way * MathF.Max(along, 0) + (own - way * along) * MathF.Max(turned, .1f);
    }

    /// <summary>Turns in the physics step, where the body's true direction is known.</summary>
    void TurnByAnimation()
    {
        // Several frames may have added their turns since the last step. Normalizing keeps
        // rounding errors from growing over many multiplications.
        if (!turnedByAnimation.IsIdentity) playerTransform.Rotation = Quaternion.Normalize(turnedByAnimation * playerTransform.Rotation);
        // Emptied, so that each turn is applied once.
        turnedByAnimation = Quaternion.Identity;
    }

    /// <summary>
    /// In full body awareness its own multiplier replaces the general one, unless an action is
    /// under way that is set to ignore it.
    /// </summary>
    float SpeedMultiplier() =>
        fullBodyAwarenessActive && useFBACustomMoveSpeedMultiplier && !(actionActive && ignoreFBACustomMoveSpeedMultiplierOnActionActive)
            ? FBACustomMoveSpeedMultiplier : moveSpeedMultiplier;

    protected virtual Vector3 SpeedWithoutRootMotion()
    {
        // The first fitting case wins, so crouching goes before strafing. The division is reached
        // only with a walkSpeed of at least .5, so it at most doubles the walking speed: 2 metres
        // a second at .8 gives 2.5.
        float goal = (running, crouching, strafeModeActive) switch
        {
            (true, true, _) => noRootCrouchRunMovementSpeed,
            (true, _, true) => noRootRunStrafeMovementSpeed,
            (true, _, _) => noRootSprintMovementSpeed,
            (_, true, _) => noRootCrouchMovementSpeed,
            (_, _, true) => noRootWalkStrafeMovementSpeed,
            _ when walkSpeed < .5f => noRootWalkMovementSpeed,
            _ when forwardAmount < .5f => noRootWalkMovementSpeed / walkSpeed,
            _ => walkSpeed * noRootRunMovementSpeed,
        };
        // Turning costs speed, down to standing still at most; strafing is exempt.
        if (!strafeModeActive) goal = MathF.Max(0, goal - currentMovementSpeed * MathF.Abs(turnAmount));
        if (Time.Now < lastTimeGround + noRootDelayToMoveOnLand) goal = 0;
        // Covers a share of what is missing: a frame of .02 seconds and a running speed of 5 close
        // a tenth of the gap. With a running speed of 0 it wouldn't change at all.
        lerpNoRootMovementSpeed = Maths.Lerp(lerpNoRootMovementSpeed, goal, Time.FrameTime * noRootRunMovementSpeed);

        // With a locked camera the result is cut to the goal, so a goal of zero stops him at once;
        // otherwise the speed runs down gradually.
        return MovesByLockedCamera ? (lockedCameraMoveInput * lerpNoRootMovementSpeed).ClampLength(goal) : currentMoveInput * lerpNoRootMovementSpeed;
    }

    /// <summary>For a while after a landing, fixed speeds instead of those of the animation.</summary>
    void RestRootMotionAfterLanding()
    {
        // Without root motion in the original settings there is nothing to rest.
        if (!disableRootMotionTemporalyOnLandThirdPerson || !original.useRootMotionActive) return;

        // Counts from the end of the wait: after a landing at 10 with a wait of .1 and a duration
        // of .5, the rest lasts from 10.1 to 10.6.
        float since = Time.Now - lastTimeGround - waitToDisableRootMotionTemporalyOnLandThirdPerson;
        bool rests = !firstPersonActive && lastTimeGround > 0 && since > 0 && since < durationDisableRootMotionTemporalyOnLandThirdPerson;
        // Only the beginning and the end of a rest write useRootMotionActive, so in between other
        // callers' settings stay.
        if (rests == rootMotionDisabledTemporaly) return;

        rootMotionDisabledTemporaly = rests;
        // The end doesn't bring back the former value but works it out anew, as body or view may
        // have changed meanwhile.
        if (rests) useRootMotionActive = false;
        else setOriginalUseRootMotionActiveState();
    }
}
