namespace Qorvel;

/// <summary>Moving in the air: steering, gravity, and how fast the character may fall.</summary>
public partial class playerController
{
    public float airSpeed = 6;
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
    [RunTime] public bool gravityForcePaused;
    /// <summary>No gravity, no ground, no steering.</summary>
    [RunTime] public bool pauseAllPlayerDownForces;
    [RunTime] public bool slowFallExternallyActive;
    [RunTime] public bool useMaxFallSpeedExternallyActive;
    [RunTime] public float customMaxFallSpeedExternally;
    [RunTime] public bool ignoreInputOnAirControlActive;
    [RunTime] public float lastTimeFalling;

    public void inputStartSlowDownFall() { }
    public void inputStopSlowDownFall() { }
    public void setHoldJumpSlowDownFallEnabledState(bool state) => holdJumpSlowDownFallEnabled = state;
    public void setSlowFallExternallyActiveState(bool state) => slowFallExternallyActive = state;
    public bool isSlowFallExternallyActive() => slowFallExternallyActive;

    public void setAirSpeedValue(float newValue) => airSpeed = newValue;
    public void setAirControlValue(float newValue) => airControl = newValue;
    public void setOriginalAirSpeed() { }
    public void setOriginalAirControl() { }
    public void setIgnoreInputOnAirControlActiveState(bool state) => ignoreInputOnAirControlActive = state;

    public void setGravityMultiplierValue(bool setOriginal, float newValue) { }
    public void setGravityMultiplierValueFromExternalFunction(float newValue) => gravityMultiplier = newValue;
    public float getGravityMultiplier() => gravityMultiplier;
    public void setGravityForceValue(bool setOriginal, float newValue) { }
    public void setOriginalGravityForceValue() { }
    public float getGravityForce() => gravityForce;
    public void setGravityForcePuase(bool state) { }
    public bool isGravityForcePaused() => gravityForcePaused;
    public void setPauseAllPlayerDownForces(bool state) => pauseAllPlayerDownForces = state;
    public bool isPauseAllPlayerDownForcesActive() => pauseAllPlayerDownForces;
    public void setUseMaxFallSpeedExternallyActiveState(bool state) => useMaxFallSpeedExternallyActive = state;
    public void setCustomMaxFallSpeedExternally(float newValue) => customMaxFallSpeedExternally = newValue;

    /// <summary>Added once to the speed, in metres a second.</summary>
    public void externalForce(Vector3 newValue) { }
    public void setExternalForceOnAir(Vector3 direction, float control) { }
    public void disableExternalForceOnAirActive() { }
    public void addExternalForce(Vector3 forceDirection) => mainRigidbody.AddForce(forceDirection * mainRigidbody.Mass, ForceMode.Impulse);
    public void setRigidbodyVelocityToZero() => mainRigidbody.Velocity = Vector3.Zero;
    public void setPlayerVelocityToZero() => mainRigidbody.Velocity = currentVelocity = velocityChange = Vector3.Zero;
    public void setCurrentVelocityValue(Vector3 newValue) => currentVelocity = newValue;
    public void setVelocityChangeValue(Vector3 newValue) => velocityChange = newValue;
    public void setPauseMainRigidbodyVelocityUpdateState(bool state) => pauseMainRigidbodyVelocityUpdate = state;

    public float getVerticalSpeed() => Vector3.Dot(mainRigidbody.Velocity, playerTransform.Up);
    public float getLastTimeFalling() => lastTimeFalling;
    public void setLastTimeFalling() => lastTimeFalling = Time.Now;

    /// <summary>The landing has been dealt with; false in the air.</summary>
    bool onGroundChecked;
    [RunTime] public float lastTimeGround, lastTimeOnAirAnimator;

    /// <summary>From when on holding jump slows the fall.</summary>
    void WaitToSlowFall() { }
    /// <summary>Ends a pause of gravity whose time is over.</summary>
    void ResumeGravity() { }
    /// <summary>Steers a body that moves without an animator.</summary>
    void SteerFallByPhysics() { }
    /// <summary>Steers in the air, falls, and jumps again.</summary>
    void onAirVelocity() { }
    void Land() => (onGroundChecked, lastTimeGround) = (true, Time.Now);
    void TakeOff() => (onGroundChecked, lastTimeOnAirAnimator) = (false, Time.Now);
    /// <summary>Hands the step's speed to the body.</summary>
    void WriteVelocity() { }
}
