/*
 * Moves the character by forces towards a wanted speed instead of by its animation. WalkByPhysics
 * picks a share of noAnimatorSpeed by gait and direction, makes a goal speed of it, and pushes the
 * body by the difference to the speed that it has, within maxVelocityChange. The setters change
 * those shares, mostly measured against the values kept in original, so that a change can be taken
 * back.
 */
namespace Qorvel;

/// <summary>Moving without an animator, as in first person.</summary>
public partial class playerController
{
    /// <summary>Metres a second; what follows are shares of it.</summary>
    public float noAnimatorSpeed;
    /// <summary>
    /// Shares without a unit: with a noAnimatorSpeed of 8 and a share of .5, full input asks for 4
    /// metres a second.
    /// </summary>
    public float noAnimatorWalkMovementSpeed;
    public float noAnimatorRunMovementSpeed;
    public float noAnimatorCrouchMovementSpeed;
    public float noAnimatorRunCrouchMovementSpeed;
    public float noAnimatorStrafeMovementSpeed;
    public bool noAnimatorCanRun;
    public float noAnimatorWalkBackwardMovementSpeed;
    /// <summary>
    /// Used only while noAnimatorCanRun and noAnimatorCanRunBackwards are both set; otherwise
    /// WalkByPhysics stops the run.
    /// </summary>
    public float noAnimatorRunBackwardMovementSpeed;
    public float noAnimatorCrouchBackwardMovementSpeed;
    public float noAnimatorRunCrouchBackwardMovementSpeed;
    public float noAnimatorStrafeBackwardMovementSpeed;
    public bool noAnimatorCanRunBackwards;
    /// <summary>Metres a second by which one physics step may change the speed.</summary>
    public float maxVelocityChange;
    /// <summary>
    /// Multiplies the goal on top of whichever share is chosen, so it changes all gaits alike.
    /// </summary>
    public float noAnimatorMovementSpeedMultiplier = 1;

    [RunTime] public bool useFirstPersonPhysicsInThirdPersonActive;

    public void setUseFirstPersonPhysicsInThirdPersonActiveState(bool state) => useFirstPersonPhysicsInThirdPersonActive = state;

    public void setNoAnimatorSpeedValue(float newValue) => noAnimatorSpeed = newValue;
    public void setNoAnimatorMovementSpeedMultiplierValue(float newValue) => noAnimatorMovementSpeedMultiplier = newValue;
    public void setOriginalNoAnimatorMovementSpeedMultiplierValue() => noAnimatorMovementSpeedMultiplier = original.noAnimatorMovementSpeedMultiplier;
    /// <summary>
    /// With setOriginalValue the given state is ignored.
    /// </summary>
    public void setNoAnimatorCanRunState(bool state, bool setOriginalValue) => noAnimatorCanRun = setOriginalValue ? original.noAnimatorCanRun : state;

    // a share of the speed that the designer set, or that speed itself
    public void setNoAnimatorGeneralMovementSpeed(float newValue, bool setOriginalValue)
    {
        // Hands both arguments on to each setter. The two shares for running while crouched keep
        // their values.
        setNoAnimatorWalkMovementSpeed(newValue, setOriginalValue);
        setNoAnimatorRunMovementSpeed(newValue, setOriginalValue);
        setNoAnimatorCrouchMovementSpeed(newValue, setOriginalValue);
        setNoAnimatorStrafeMovementSpeed(newValue, setOriginalValue);
        setNoAnimatorWalkBackwardMovementSpeed(newValue, setOriginalValue);
        setNoAnimatorRunBackwardMovementSpeed(newValue, setOriginalValue);
        setNoAnimatorCrouchBackwardMovementSpeed(newValue, setOriginalValue);
        setNoAnimatorStrafeBackwardMovementSpeed(newValue, setOriginalValue);
    }

    /// <summary>
    /// Multiplies the original share, not the present one, so repeated calls don't pile up: from an
    /// original of .6, a newValue of .5 gives .3 however often it is called. With setOriginalValue
    /// the factor is 1 and newValue is ignored. The setters below work alike.
    /// </summary>
    public void setNoAnimatorWalkMovementSpeed(float newValue, bool setOriginalValue) =>
        noAnimatorWalkMovementSpeed = original.noAnimatorWalkMovementSpeed * (setOriginalValue ? 1 : newValue);
    public void setNoAnimatorRunMovementSpeed(float newValue, bool setOriginalValue) =>
        noAnimatorRunMovementSpeed = original.noAnimatorRunMovementSpeed * (setOriginalValue ? 1 : newValue);
    public void setNoAnimatorCrouchMovementSpeed(float newValue, bool setOriginalValue) =>
        noAnimatorCrouchMovementSpeed = original.noAnimatorCrouchMovementSpeed * (setOriginalValue ? 1 : newValue);
    public void setNoAnimatorStrafeMovementSpeed(float newValue, bool setOriginalValue) =>
        noAnimatorStrafeMovementSpeed = original.noAnimatorStrafeMovementSpeed * (setOriginalValue ? 1 : newValue);
    public void setNoAnimatorWalkBackwardMovementSpeed(float newValue, bool setOriginalValue) =>
        noAnimatorWalkBackwardMovementSpeed = original.noAnimatorWalkBackwardMovementSpeed * (setOriginalValue ? 1 : newValue);
    public void setNoAnimatorRunBackwardMovementSpeed(float newValue, bool setOriginalValue) =>
        noAnimatorRunBackwardMovementSpeed = original.noAnimatorRunBackwardMovementSpeed * (setOriginalValue ? 1 : newValue);
    public void setNoAnimatorCrouchBackwardMovementSpeed(float newValue, bool setOriginalValue) =>
        noAnimatorCrouchBackwardMovementSpeed = original.noAnimatorCrouchBackwardMovementSpeed * (setOriginalValue ? 1 : newValue);
    public void setNoAnimatorStrafeBackwardMovementSpeed(float newValue, bool setOriginalValue) =>
        noAnimatorStrafeBackwardMovementSpeed = original.noAnimatorStrafeBackwardMovementSpeed * (setOriginalValue ? 1 : newValue);

    /// <summary>A share of <see cref="noAnimatorSpeed"/>.</summary>
    float noAnimatorCurrentMovementSpeed;

    void WalkByPhysics()
    {
        // Without input the goal becomes zero, and the push below brakes the body down to its
        // momentum and the speed of the surface.
        if (!isMoving) currentMoveInput = Vector3.Zero;

        // Zero counts as forwards, so a pure sidestep uses the forward shares.
        bool backwards = verticalInput < 0;
        // A run that isn't allowed is only stopped here; the share stays that of the last call
        // until the next one chooses anew. In the switch, running forwards while crouched is a
        // slide, with a speed from SlideSpeed. The strafe shares are for slanting ways, with both
        // inputs beyond half, and only for somebody who neither runs nor crouches.
        if (running && (!noAnimatorCanRun || backwards && !noAnimatorCanRunBackwards)) stopRun();
        else noAnimatorCurrentMovementSpeed = (running, crouching, backwards) switch
        {
            (true, true, true) => noAnimatorRunCrouchBackwardMovementSpeed,
            (true, false, true) => noAnimatorRunBackwardMovementSpeed,
            (true, true, false) => SlideSpeed(),
            (true, false, false) => noAnimatorRunMovementSpeed,
            (false, true, _) => backwards ? noAnimatorCrouchBackwardMovementSpeed : noAnimatorCrouchMovementSpeed,
            _ when MathF.Abs(verticalInput) > .5f && MathF.Abs(horizontalInput) > .5f => backwards ? noAnimatorStrafeBackwardMovementSpeed
                : noAnimatorStrafeMovementSpeed,
            _ => backwards ? noAnimatorWalkBackwardMovementSpeed : noAnimatorWalkMovementSpeed,
        };

        // Only the character's own movement goes through AlongGround here; momentum and the
        // surface's speed are added afterwards as they are.
        var goal = AlongGround(currentMoveInput * (noAnimatorSpeed * noAnimatorCurrentMovementSpeed * noAnimatorMovementSpeedMultiplier));
        // Momentum and surfaceVelocity belong to the goal, or this correction would brake them
        // away as an error. The limit holds for the length of the whole change and keeps its
        // direction: 6 metres a second short with a limit of 2 takes three steps, if nothing else
        // acts on the body.
        velocityChange = (goal + momentum + surfaceVelocity - mainRigidbody.Velocity).ClampLength(maxVelocityChange);
        // VelocityChange adds the difference as it is, whatever the mass and the length of the
        // step.
        mainRigidbody.AddForce(velocityChange, ForceMode.VelocityChange);
    }
}
