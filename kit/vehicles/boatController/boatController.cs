namespace Qorvel;

/// <summary>Drives a boat. It tells the <see cref="FloatingObject"/> on which it floats how to push and turn it, by its motor or by the wind.</summary>
public partial class boatController : vehicleController
{
    /// <summary>Metres a second at which waves rock it to and fro.</summary>
    const float Rocks = .4f;

    /// <summary>Newtons for each share of the driver's push.</summary>
    public float moveForwardSpeedMultiplier, moveBackwardSpeedMultiplier, airControlAmount;
    /// <summary>Shares of the way that push and turn follow in a second; 0 for at once.</summary>
    public float forwardMovementLerpSpeed = .8f, rotationLerpSpeed = .6f;
    /// <summary>Degrees that it turns in a physics step, on the water and out of it.</summary>
    public float rollRotationSpeed = 5, airControlRotationAmount = 4;
    public bool rollRotationReversed;
    /// <summary>The share of its speed that the brake takes in a second.</summary>
    public float brakeForce = 5;
    /// <summary>How much it pushes to turn when nobody pushes.</summary>
    public float rotationExtraForwardMovement = .4f;

    public bool changeDensityEnabled = true;
    public float densityChangeAmount = .05f;
    /// <summary>How far its driver can let it up and down.</summary>
    public Vector2 densityClampValues;

    public objectOnWater mainObjectOnWater;
    /// <summary>It turns about this point.</summary>
    public Transform externalRotationForcePointTransform;
    public otherVehicleParts vehicleParts = new();
    public vehicleSettings settings = new();

    [RunTime] public bool anyOnGround, desiredJump;
    [RunTime] public float forwardInput;
    [RunTime] public Vector3 moveInput;
    /// <summary>What it wants, and what it gives the water so far.</summary>
    [RunTime] public Vector3 forceToApply, totalForceToApply;
    [RunTime] public float rotationToApply, totalRotationToApply;
    [RunTime] public float currentSteeringWheelZAxisAngle;

    Vector3 CameraUp => settings.vehicleCamera?.Transform.Up ?? currentNormal;

    protected override void OnStart()
    {
        originalJumpPower = vehicleControllerSettings.jumpPower;
        (checkWindState ? eventOnActiveWindDetection : eventOnDeactiveWindDetection).Call();
        (sailActive ? eventOnActiveSail : eventOnDeactiveSail).Call();
    }

    public override void vehicleUpdate()
    {
        base.vehicleUpdate();
        forwardInput = motorInput;
        if (!checkWindState && rotationToApply != 0 && motorInput == 0) forwardInput = rotationExtraForwardMovement;
        moveInput = (Transform.Forward * forwardInput).ClampLength(1);
        TurnWheel();
        if (checkWindState) TurnSail();
    }

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody == null || mainObjectOnWater == null || usingHoverBoardWaypoint) return;

        anyOnGround = mainObjectOnWater.isObjectOnWaterActive();
        forceToApply = checkWindState ? default
            : moveInput * (!anyOnGround ? airControlAmount : forwardInput > 0 ? moveForwardSpeedMultiplier : moveBackwardSpeedMultiplier);
        FeelTilt();
        rotationToApply = properlyOrientedUp ? horizontalAxis * (rollRotationReversed ? -1 : 1) : 0;
        if (!properlyOrientedUp) forceToApply = default;
        else if (anyOnGround) BoostJumpAndBrake();
        if (checkWindState) forceToApply = Wind();
        if (isHeld) forceToApply = totalForceToApply = default;

        totalForceToApply = Vector3.Lerp(totalForceToApply, forceToApply, Follow(forwardMovementLerpSpeed));
        totalRotationToApply = float.Lerp(totalRotationToApply, rotationToApply, Follow(rotationLerpSpeed));
        mainObjectOnWater.updateExternalForces(totalForceToApply, true);
        mainObjectOnWater.updateExternalRotationForces((anyOnGround ? rollRotationSpeed : airControlRotationAmount) * totalRotationToApply, CameraUp,
            externalRotationForcePointTransform?.Position ?? mainRigidbody.WorldCenterOfMass);
        // waves alone don't make it go anywhere
        currentSpeed = mainRigidbody.Velocity.OnPlane(currentNormal).Length() is > Rocks and var speed ? speed : 0;
        HoldStill();

        static float Follow(float speed) => speed <= 0 ? 1 : Math.Clamp(speed * Time.PhysicsStep, 0, 1);
    }

    public override float getCurrentSpeed() => currentSpeed;
    /// <summary>On the water, that is.</summary>
    public override bool isVehicleOnGround() => anyOnGround;
    public override void updateMovingState() => moving = verticalAxis != 0 || horizontalAxis != 0;
    public override void startBrakeVehicleToStopCompletely() => braking = isHeld = true;
    public override void endBrakeVehicleToStopCompletely() => braking = isHeld = false;
    public void setCanJumpState(bool state) => vehicleControllerSettings.canJump = state;

    public override void inputJump()
    {
        if (!CanDrive || !isTurnedOn || !vehicleControllerSettings.canJump) return;

        if (usingHoverBoardWaypoint) JumpOffRail();
        else desiredJump |= anyOnGround;
    }

    public override void inputHoldOrReleaseBrake(bool holdingButton)
    {
        // whoever lets go in the air has let go
        if (!holdingButton || CanDrive && isTurnedOn && anyOnGround) braking = holdingButton;
    }

    public void inputIncreaseDensity() => ChangeDensity(densityChangeAmount);
    public void inputDecreaseDensity() => ChangeDensity(-densityChangeAmount);

    void ChangeDensity(float by)
    {
        if (driving && changeDensityEnabled)
            mainObjectOnWater?.setNewDensity(Math.Clamp(mainObjectOnWater.getDensity() + by, densityClampValues.X, densityClampValues.Y));
    }

    void TurnWheel()
    {
        currentSteeringWheelZAxisAngle =
            Maths.Lerp(currentSteeringWheelZAxisAngle, -vehicleParts.steerAngleLimit * horizontalAxis, Time.FrameTime * vehicleParts.steerRotationSpeed);
        if (vehicleParts.SteeringWheel is { } wheel && MathF.Abs(currentSteeringWheelZAxisAngle) > .01f)
            wheel.LocalAngles = wheel.LocalAngles with { Z = currentSteeringWheelZAxisAngle };
    }

    void BoostJumpAndBrake()
    {
        if (usingBoost) forceToApply *= boostInput;
        if (desiredJump) forceToApply += CameraUp * (mainRigidbody.Mass * vehicleControllerSettings.jumpPower);
        desiredJump = false;
        if (!isBrakeActive()) return;

        var up = CameraUp;
        mainRigidbody.Velocity =
            Vector3.Blend(mainRigidbody.Velocity, up * Vector3.Dot(mainRigidbody.Velocity, up), Time.PhysicsStep * brakeForce);
    }

    public class otherVehicleParts
    {
        /// <summary>Marks where the mass lies.</summary>
        public Transform COM;
        public SceneObject chassis;
        public Transform SteeringWheel;
        /// <summary>Degrees, and the share of them that it turns in a second.</summary>
        public float steerAngleLimit, steerRotationSpeed;
    }

    public class vehicleSettings
    {
        public int layer;
        /// <summary>Stands upright, whatever the waves do.</summary>
        public SceneObject vehicleCamera;
    }
}
