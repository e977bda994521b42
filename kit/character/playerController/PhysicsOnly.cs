namespace Qorvel;

/// <summary>Moving without an animator, as in first person.</summary>
public partial class playerController
{
    /// <summary>Metres a second; what follows are shares of it.</summary>
    public float noAnimatorSpeed;
    public float noAnimatorWalkMovementSpeed;
    public float noAnimatorRunMovementSpeed;
    public float noAnimatorCrouchMovementSpeed;
    public float noAnimatorRunCrouchMovementSpeed;
    public float noAnimatorStrafeMovementSpeed;
    public bool noAnimatorCanRun;
    public float noAnimatorWalkBackwardMovementSpeed;
    public float noAnimatorRunBackwardMovementSpeed;
    public float noAnimatorCrouchBackwardMovementSpeed;
    public float noAnimatorRunCrouchBackwardMovementSpeed;
    public float noAnimatorStrafeBackwardMovementSpeed;
    public bool noAnimatorCanRunBackwards;
    /// <summary>Metres a second by which one physics step may change the speed.</summary>
    public float maxVelocityChange;
    public float noAnimatorMovementSpeedMultiplier = 1;

    [RunTime] public bool useFirstPersonPhysicsInThirdPersonActive;

    public void setUseFirstPersonPhysicsInThirdPersonActiveState(bool state) => useFirstPersonPhysicsInThirdPersonActive = state;

    public void setNoAnimatorSpeedValue(float newValue) => noAnimatorSpeed = newValue;
    public void setNoAnimatorMovementSpeedMultiplierValue(float newValue) => noAnimatorMovementSpeedMultiplier = newValue;
    public void setOriginalNoAnimatorMovementSpeedMultiplierValue() { }
    public void setNoAnimatorCanRunState(bool state, bool setOriginalValue) { }

    // a share of the speed that the designer set, or that speed itself
    public void setNoAnimatorGeneralMovementSpeed(float newValue, bool setOriginalValue) { }
    public void setNoAnimatorWalkMovementSpeed(float newValue, bool setOriginalValue) { }
    public void setNoAnimatorRunMovementSpeed(float newValue, bool setOriginalValue) { }
    public void setNoAnimatorCrouchMovementSpeed(float newValue, bool setOriginalValue) { }
    public void setNoAnimatorStrafeMovementSpeed(float newValue, bool setOriginalValue) { }
    public void setNoAnimatorWalkBackwardMovementSpeed(float newValue, bool setOriginalValue) { }
    public void setNoAnimatorRunBackwardMovementSpeed(float newValue, bool setOriginalValue) { }
    public void setNoAnimatorCrouchBackwardMovementSpeed(float newValue, bool setOriginalValue) { }
    public void setNoAnimatorStrafeBackwardMovementSpeed(float newValue, bool setOriginalValue) { }

    void WalkByPhysics() { }
}
