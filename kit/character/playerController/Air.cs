/*
 * Carries the character through each physics step in the air and hands the resulting speed to the
 * body. onAirVelocity either floats him or steers currentVelocity, then adds gravity and handles
 * another jump; WriteVelocity has to follow, as it limits the fall and writes the result to the
 * body. Without an animator SteerFallByPhysics steers by force instead. TakeOff and Land mark the
 * two changes between ground and air, and Land works from lastAirVelocity, which the last step in
 * the air left behind. Several settings can be changed from outside and put back from original.
 */
namespace Qorvel;

/// <summary>Moving in the air: steering, gravity, and how fast the character may fall.</summary>
public partial class playerController
{
    public float airSpeed = 6;
    /// <summary>
    /// Sets how quickly speed follows steering: in a step of 0.02 s the value 2 gives a blend
    /// factor of 0.04.
    /// </summary>
    public float airControl = 2;
    /// <summary>For movement without an animator.</summary>
    public float noAnimatorAirSpeed = 11;
    /// <summary>Metres a second squared along the character's own up.</summary>
    public float gravityForce = -9.8f;
    public float gravityMultiplier = 2;
    public bool useMaxFallSpeed;
    public float maxFallSpeed;
    public float jumpMassMultiplier = 1;
    /// <summary>Holding jump in the air slows the fall.</summary>
    public bool holdJumpSlowDownFallEnabled = true;
    public float slowDownGravityMultiplier;

    /// <summary>What the body gets at the end of a physics step.</summary>
    [RunTime] public Vector3 currentVelocity;
    [RunTime] public Vector3 velocityChange;
    [RunTime] public bool pauseMainRigidbodyVelocityUpdate;
    [RunTime] public bool gravityForcePaused => !Claims.IsFree(Claim.Falling);
    /// <summary>No gravity, no ground, no steering.</summary>
    [RunTime] public bool pauseAllPlayerDownForces;
    [RunTime] public bool slowFallExternallyActive;
    [RunTime] public bool useMaxFallSpeedExternallyActive;
    /// <summary>
    /// Zero means not set, and maxFallSpeed applies; any other value wins, even when only
    /// useMaxFallSpeed is on.
    /// </summary>
    [RunTime] public float customMaxFallSpeedExternally;
    [RunTime] public bool ignoreInputOnAirControlActive;
    [RunTime] public float lastTimeFalling;
    /// <summary>Holding jump slows the fall, until the ground is reached.</summary>
    [RunTime] public bool slowingFall;
    [RunTime] public float lastTimeGround, lastTimeOnAirAnimator;

    /// <summary>The landing has been dealt with; false in the air.</summary>
    bool onGroundChecked;
    /// <summary>
    /// What the end of a slowed fall goes back to; setGravityMultiplierValue changes it,
    /// setGravityMultiplierValueFromExternalFunction doesn't.
    /// </summary>
    float normalGravityMultiplier;
    float gravityBackAt = float.PositiveInfinity;
    /// <summary>
    /// Null means none. WriteVelocity uses up pushOnce, and the steering uses up airPush, so
    /// neither acts twice.
    /// </summary>
    Vector3? pushOnce, airPush;
    float airPushControl;

    /// <summary>Called in every frame while the button is held.</summary>
    public void inputStartSlowDownFall()
    {
        if (!MayAct || !holdJumpSlowDownFallEnabled || playerOnGround || gravityPowerActive || doubleJump) return;
        // Holding on from the jump itself mustn't slow him yet: after a jump at 10.0 it works from
        // just past 10.2, after a double jump at 10.5 from just past 11.5.
        if (Time.Now <= lastJumpTime + .2f || jumpsAmount > 0 && Time.Now <= lastDoubleJumpTime + 1) return;

        gravityMultiplier = slowDownGravityMultiplier;
        slowingFall = true;
    }

    public void inputStopSlowDownFall()
    {
        // Without the test, a release in a normal fall would overwrite a multiplier set from
        // outside.
        if (slowingFall) (gravityMultiplier, slowingFall) = (normalGravityMultiplier, false);
    }

    public void setHoldJumpSlowDownFallEnabledState(bool state) => holdJumpSlowDownFallEnabled = state;
    public void setSlowFallExternallyActiveState(bool state) => slowFallExternallyActive = state;
    public bool isSlowFallExternallyActive() => slowFallExternallyActive;

    public void setAirSpeedValue(float newValue) => airSpeed = newValue;
    public void setAirControlValue(float newValue) => airControl = newValue;
    public void setOriginalAirSpeed() => airSpeed = original.airSpeed;
    public void setOriginalAirControl() => airControl = original.airControl;
    public void setIgnoreInputOnAirControlActiveState(bool state) => ignoreInputOnAirControlActive = state;

    public void setGravityMultiplierValue(bool setOriginal, float newValue) =>
        gravityMultiplier = normalGravityMultiplier = setOriginal ? original.gravityMultiplier : newValue;
    public void setGravityMultiplierValueFromExternalFunction(float newValue) => gravityMultiplier = newValue;
    public float getGravityMultiplier() => gravityMultiplier;
    public void setGravityForceValue(bool setOriginal, float newValue) => gravityForce = setOriginal ? original.gravityForce : newValue;
    public void setOriginalGravityForceValue() => gravityForce = original.gravityForce;
    public float getGravityForce() => gravityForce;
    public void setGravityForcePuase(bool state) => Claims.Set(Claims.Anybody, Claim.Falling, state);
    public bool isGravityForcePaused() => gravityForcePaused;
    public void setPauseAllPlayerDownForces(bool state) => pauseAllPlayerDownForces = state;
    public bool isPauseAllPlayerDownForcesActive() => pauseAllPlayerDownForces;
    public void setUseMaxFallSpeedExternallyActiveState(bool state) => useMaxFallSpeedExternallyActive = state;
    public void setCustomMaxFallSpeedExternally(float newValue) => customMaxFallSpeedExternally = newValue;

    /// <summary>Steers the next step in the air towards a speed, instead of the movement that is asked for.</summary>
    public void setExternalForceOnAir(Vector3 direction, float control) => (airPush, airPushControl) = (direction, control);
    public void disableExternalForceOnAirActive() => airPush = null;

    /// <summary>
    /// Clears lastAirVelocity too, so a landing right after it counts no fall speed.
    /// currentVelocity stays, and WriteVelocity can bring it back; setPlayerVelocityToZero clears
    /// that as well.
    /// </summary>
    public void setRigidbodyVelocityToZero()
    {
        ForgetMomentum();
        lastAirVelocity = Vector3.Zero;
        mainRigidbody?.Velocity = Vector3.Zero;
    }

    public void setPlayerVelocityToZero()
    {
        setRigidbodyVelocityToZero();
        currentVelocity = velocityChange = Vector3.Zero;
    }

    public void setCurrentVelocityValue(Vector3 newValue) => currentVelocity = newValue;
    public void setVelocityChangeValue(Vector3 newValue) => velocityChange = newValue;
    public void setPauseMainRigidbodyVelocityUpdateState(bool state) => pauseMainRigidbodyVelocityUpdate = state;

    public float getVerticalSpeed() => mainRigidbody is { } body ? Vector3.Dot(body.Velocity, playerTransform.Up) : 0;
    public float getLastTimeFalling() => lastTimeFalling;
    public void setLastTimeFalling() => lastTimeFalling = Time.Now;

    void StartInAir() => (normalGravityMultiplier, lastTimeFalling) = (gravityMultiplier, Time.Now);

    /// <summary>Ends a pause of gravity whose time is over.</summary>
    void ResumeGravity()
    {
        if (Time.Now <= gravityBackAt) return;

        gravityBackAt = float.PositiveInfinity;
        Claims.GiveBack(AirDash, Claim.Falling);
    }

    /// <summary>Steers a body that moves without an animator.</summary>
    void SteerFallByPhysics()
    {
        if (wallRunningActive || gravityPowerActive || pauseAllPlayerDownForces || externalControlBehaviorForAirTypeActive || swimModeActive
            || isPlayerOnFFOrZeroGravityModeOn()) return;

        // Movement covers the plane, while the speed along up is carried into the goal, so
        // steering doesn't stop the fall. A push replaces all of it.
        var goal = airPush ?? (currentMoveInput * SpeedInAir() + currentVelocity.Along(playerTransformUp)) * noAnimatorMovementSpeedMultiplier;
        airPush = null;
        velocityChange = (goal - mainRigidbody.Velocity).ClampLength(maxVelocityChange);
        mainRigidbody.AddForce(velocityChange, ForceMode.VelocityChange);
    }

    /// <summary>Steers in the air, falls, and jumps again.</summary>
    void onAirVelocity()
    {
        if (jumpInput && JustLeftEdge) activateJumpInput();
        if (characterRotatingToSurface) mainRigidbody.Velocity = currentVelocity = Vector3.Zero;
        else if (!CarriedByOthers)
        {
            if (isPlayerOnFFOrZeroGravityModeOn()) Float();
            else if (MovesByAnimation && !wallRunningActive && !pauseAllPlayerDownForces) SteerFall();

            Fall();
            if (doubleJump || doubleJumpWaits && jump && MayJumpInAir()) JumpInAir();
        }
        // A request for a second jump lasts one step, used or not; a wait in doubleJumpWaits can
        // still bring it later.
        doubleJump = false;
        lastAirVelocity = mainRigidbody.Velocity;
    }

    /// <summary>Something else than the controller moves the character through the air.</summary>
    bool CarriedByOthers =>
        gravityPowerActive || usingJetpack || externalControlBehaviorForAirTypeActive ||
        flyModeActive && !enableExternalForceOnFlyMode || swimModeActive && !enableExternalForceOnSwimMode;

    void SteerFall()
    {
        if (!FollowAirPush() && !ignoreInputOnAirControlActive)
        {
            // Starts from the speed along up alone, so what he has sideways fades unless
            // SteeredInAir adds it again.
            var goal = currentVelocity.Along(playerTransformUp);
            // who is about to land after a long fall lands where he is
            bool landing = Time.Now > lastTimeFalling + .5f && Physics.Ray(playerTransform.Position, -playerTransformUp, .6f, layer);
            if (!landing) goal += SteeredInAir();
            currentVelocity = Vector3.Blend(currentVelocity, goal, currentFixedUpdateDeltaTime * airControl);
        }
        checkIfActivateWallRunningState();
    }

    /// <summary>Whoever is steered to where he flies anyway doesn't get faster than he can by himself.</summary>
    Vector3 SteeredInAir()
    {
        var own = InputInAir() * airSpeed;
        // Without momentum, along stays 0, which avoids dividing by zero here and takes the plain
        // sum below.
        float carried = momentum.Length(), along = carried > 0 ? Vector3.Dot(own, momentum) / carried : 0;
        // Momentum already covered by his own steering is taken off. With momentum 4 and own speed
        // 2 the same way half of it stays, 2 + 2 = 4; with own speed 6 none stays, giving 6.
        // Against it or across it both are simply added, as in -6 + 4 = -2.
        return along <= 0 ? own + momentum : own + momentum * (1 - MathF.Min(1, along / carried));
    }

    bool FollowAirPush()
    {
        if (airPush is not { } push) return false;

        currentVelocity = Vector3.Blend(currentVelocity, push, currentFixedUpdateDeltaTime * airPushControl);
        airPush = null;
        return true;
    }

    const float ComesDownFaster = 1;

    void Fall()
    {
        if (gravityForcePaused || isPlayerOnFFOrZeroGravityModeOn() || wallRunningActive || pauseAllPlayerDownForces) return;

        // With the default values he goes up under -9.8 * 2 = -19.6 and comes down from a jump
        // under -9.8 * 3 = -29.4; the mass in the force below cancels out.
        float weight = gravityMultiplier;
        // a jump comes down faster than it goes up
        if (jump && !slowingFall && !Rises()) weight += ComesDownFaster;
        mainRigidbody.AddForce(playerTransformUp * (gravityForce * weight * mainRigidbody.Mass));
    }

    void Land()
    {
        gravityManager?.onGroundOrOnAir(true);
        onGroundChecked = true;
        BobAs(headbobState.Jump_End);
        StepAs(footStepState.Air_Landing);
        jump = slowFallExternallyActive = false;
        inputStopSlowDownFall();
        jumpsAmount = currentNumberOfDash = 0;
        weaponsManager?.setWeaponsJumpEndPositionState(true);
        // The minus makes a fall positive: 12 down along his up gives a landing speed of 12. It
        // reads the last step in the air, because touching the ground may already have changed the
        // body's speed.
        landingSpeed = -Vector3.Dot(lastAirVelocity, playerTransformUp);
        // Only the part across up carries on, measured against the ground: 5 forward onto a
        // platform moving 2 forward leaves 3.
        momentum = (lastAirVelocity - surfaceVelocity).OnPlane(playerTransformUp);
        ownSpeed = went = Vector3.Zero;
        HurtByFall();
        if (isPlayerOnFFOrZeroGravityModeOn()) setFootStepManagerState(false);

        lastTimeGround = Time.Now;
        setWallRunningActiveState(false);
        LandCrouched();
        jumpButtonHeld = false;
        if (customCharacterControllerActive) currentCustomCharacterControllerBase.updateOnGroundValue(true);

        if (jumpActivatedByInput && useEventOnLandFromJumpInput) eventOnLandFromJumpInput.Call();
        // Cleared after the event above has read it, so a later landing without a jump doesn't
        // call it again.
        jumpActivatedByInput = false;
        if (useEventOnLand) eventOnLand.Call();
        resetLastMoveInputOnJumpValue();
    }

    void TakeOff()
    {
        gravityManager?.onGroundOrOnAir(false);
        onGroundChecked = false;
        lastTimeFalling = lastTimeOnAirAnimator = Time.Now;
        weaponsManager?.setWeaponsJumpStartPositionState(true);
        FloatOff();
        if (customCharacterControllerActive) currentCustomCharacterControllerBase.updateOnGroundValue(false);
        // and not how the last fall ended
        else setJumpAnimatorIDValue(getVerticalSpeed());
        // Leaving the ground by a jump isn't reported: jumped at 10.0 and airborne at 10.1 stays
        // silent, walking off an edge at 11.0 calls. Zero stands for no jump yet.
        if (useEventOnAirborne && (lastTimeJumpActivated == 0 || Time.Now > lastTimeJumpActivated + .7f)) eventOnAirborne.Call();
    }

    /// <summary>Hands the step's speed to the body.</summary>
    void WriteVelocity()
    {
        // pushOnce is kept for a later step here, because the return comes before it is cleared.
        if (gravityPowerActive) return;

        if (MovesByAnimation || !playerOnGround)
        {
            if (!playerOnGround && (useMaxFallSpeed || useMaxFallSpeedExternallyActive))
            {
                // Downward speed as a positive number; falling at 30 with a limit of 20 adds 10
                // along up and leaves the sideways speed alone.
                float fall = -Vector3.Dot(currentVelocity, playerTransformUp),
                    most = customMaxFallSpeedExternally != 0 ? customMaxFallSpeedExternally : maxFallSpeed;
                if (fall > most) currentVelocity += playerTransformUp * (fall - most);
            }
            if (!pauseMainRigidbodyVelocityUpdate) mainRigidbody.Velocity = currentVelocity + surfaceVelocity;
        }

        // Comes after the limit and after the pause check, so a push gets through both.
        if (pushOnce is { } push)
        {
            mainRigidbody.Velocity += push;
            TakePush(push);
        }
        pushOnce = null;
        wantedVelocity = mainRigidbody.Velocity;
    }
}
