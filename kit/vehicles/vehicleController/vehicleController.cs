namespace Qorvel;

/// <summary>Base of what drives a kind of vehicle: takes the driver's input and switches the engine. Each kind moves its body itself.</summary>
public partial class vehicleController : Behaviour
{
    /// <summary>The vehicle calls it each frame.</summary>
    public bool callVehicleUpdateEachFrame = true;
    public vehicleControllerSettingsInfo vehicleControllerSettings = new();
    public bool updatePassengersAngularDirection;
    public bool showDebugPrint;

    // the vehicle's other parts
    public vehicleHUDManager mainVehicleHUDManager;
    public vehicleCameraController mainVehicleCameraController;
    public vehicleGravityControl mainVehicleGravityControl;
    public IKDrivingSystem mainIKDrivingSystem;
    public inputActionManager mainInputActionManager;
    public Body mainRigidbody;

    /// <summary>Somebody sits in the driver's seat.</summary>
    [RunTime] public bool driving;
    [RunTime] public bool isTurnedOn, vehicleDestroyed;
    /// <summary>It flies by its gravity.</summary>
    [RunTime] public bool usingGravityControl;
    /// <summary>Water slows it down.</summary>
    [RunTime] public bool isInWater;
    [RunTime] public float currentSpeed;
    [RunTime] public Vector3 currentNormal = Vector3.UnitY;

    protected bool touchPlatform;
    protected float originalJumpPower;

    protected override void OnCreate()
    {
        touchPlatform = touchJoystick.checkTouchPlatform();
        InitializeAudioElements();
    }

    protected override void OnDisable()
    {
        // a wreck falls off its rail
        if (usingHoverBoardWaypoint) pickOrReleaseHoverboardVehicle(false, false);
    }

    /// <summary>Once a frame, called by the vehicle: from the driver's input to what the physics step needs.</summary>
    public virtual void vehicleUpdate()
    {
        checkCameraType();
        if (CanDrive) ReadInput();
        else
        {
            horizontalAxis = verticalAxis = 0;
            rawAxisValues = default;
        }

        // no push while the gear changes
        motorInput = changingGear ? Math.Clamp(verticalAxis, -1, 0) : verticalAxis;
        if (SteersBySide && motorInput < -.01f) motorInput = -motorInput;

        updateMovingState();
        if (moving && mainVehicleHUDManager is { } hub && !hub.useFuel())
        {
            motorInput = 0;
            if (isTurnedOn) turnOnOrOff(false, true);
        }
        checkAutoBrakeOnGetOffState();
        if (!playerMovingOn3dWorld) StayInSideView();

        var velocity = mainRigidbody?.Velocity ?? default;
        movingBackwards = isTurnedOn && velocity.Length() > 1 && Vector3.Dot(velocity, Transform.Forward) < 0;
    }

    public virtual void setCollisionDetected(Contact currentCollision) { }
    public virtual bool isVehicleOnGround() => false;

    /// <summary>In the unit in which this kind is shown.</summary>
    public virtual float getCurrentSpeed() => 100;
    public virtual float getMaxForwardSpeed() => vehicleControllerSettings.maxForwardSpeed;
    public virtual void setNormal(Vector3 normalValue) => currentNormal = normalValue;
    public virtual Vector3 getNormal() => currentNormal;
    public virtual Vector3 getCurrentNormal() => mainVehicleGravityControl?.getCurrentNormal() ?? Vector3.UnitY;
    /// <summary>Its controller makes it fall, and nobody else.</summary>
    public virtual bool CarriesOwnWeight => false;
    /// <summary>Also while its engine has only just started.</summary>
    public virtual bool StaysInTheAir => false;
    public virtual bool isUseOfGravityActive() => mainVehicleGravityControl?.useGravity ?? mainRigidbody is { UseGravity: true };
    public virtual bool isDrivingActive() => driving;

    public virtual void setNewJumpPower(float newJumpPower) => vehicleControllerSettings.jumpPower = newJumpPower * 100;
    public void setOriginalJumpPower() => vehicleControllerSettings.jumpPower = originalJumpPower;
    public virtual void useVehicleJumpPlatform(Vector3 direction) => mainRigidbody?.AddForce(direction * mainRigidbody.Mass, ForceMode.Impulse);
    public void useJumpPlatformParable(Vector3 direction) => mainRigidbody?.AddForce(direction, ForceMode.VelocityChange);

    public virtual void setNewMainCameraTransform(Transform newTransform) { }
    public virtual void setNewPlayerCameraTransform(Transform newTransform) { }
    public virtual void setUseRightDirectionForCameraDirectionState(bool state) { }
    public virtual void setUseForwardDirectionForCameraDirectionState(bool state) { }
    public virtual void setAddExtraRotationPausedState(bool state) { }

    /// <summary>What every kind of vehicle has.</summary>
    public class vehicleControllerSettingsInfo
    {
        public float maxForwardSpeed;
        public bool canUseBoost, canUseBoostWithoutVerticalInput;
        public float maxBoostMultiplier;
        public bool useBoostCameraShake = true, moveCameraAwayOnBoost = true;
        public string boostCameraShakeStateName = "Boost";
        public bool canJump;
        public float jumpPower;
        /// <summary>Whoever holds the jump key is lifted.</summary>
        public bool canImpulseHoldingJump;
        public float impulseForce;
        public bool impulseUseEnergy;
        public float impulseUseEnergyRate, impulseUseEnergyAmount;
        public bool autoBrakeOnGetOff, autoBrakeIfVehicleDestroyed;
    }
}
