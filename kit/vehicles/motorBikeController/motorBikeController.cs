namespace Qorvel;

/// <summary>Drives a motorbike, which leans into bends, puts a foot down when it stands, and falls when it is hit hard.</summary>
public partial class motorBikeController : wheeledVehicleController
{
    /// <summary>Metres a second become the unit in which its speed is shown and set.</summary>
    const float Shown = 3.6f;

    /// <summary>Metres between the axles, about.</summary>
    const float Wheelbase = 1.45f;

    /// <summary>Slip of the rear wheel at which its rider closes the throttle.</summary>
    const float Spins = .25f;

    /// <summary>Revolutions at which the rear wheel gets no more torque backwards.</summary>
    const float FastestWheel = 6000;

    public List<Wheels> wheelsList = [];
    public motorBikeSettings settings = new();
    /// <summary>Played forwards when somebody gets on, and backwards when he gets off.</summary>
    public bool useStandAnimation;
    public string standAnimationName = "";
    public ClipPlayer mainAnimation;

    Wheels frontWheel, rearWheel;

    public motorBikeController() => collisionForceLimit = 10;

    public enum wheelType { front, rear }

    public override IReadOnlyList<RoadWheel> AllWheels => wheelsList;
    protected override int GroundLayers => settings.layer;

    protected override void OnStart()
    {
        base.OnStart();
        (frontWheel, rearWheel) = (wheelsList.Find(wheel => wheel.wheelSide == wheelType.front), wheelsList.Find(wheel => wheel.wheelSide == wheelType.rear));
        defSteerAngle = settings.steerAngleLimit;
        if (mainRigidbody == null) return;

        mainRigidbody.MaxAngularSpeed = 2;
        PlaceMass();
    }

    public override void vehicleUpdate()
    {
        base.vehicleUpdate();
        if (mainRigidbody == null || rearWheel is null) return;

        ChangeGearByItself(rearWheel.wheelCollider.Revolutions >= 0);
        if (currentSpeed < 5 && currentGear > 1 && !changingGear) changeGear(0);
        LeanIntoBend();
        PutFootDown();
        PlaceMass();
    }

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody == null || frontWheel is null || rearWheel is null) return;

        currentSpeed = mainRigidbody.Velocity.Length() * Shown;
        if (usingHoverBoardWaypoint) return;

        anyOnGround = wheelsList.Exists(static wheel => wheel.wheelCollider.IsGrounded);
        LevelInAir();
        Steer();
        Drive();
        Brake();
        Squeal(frontWheel.wheelCollider.Ground.SlipSideways, frontWheel.wheelCollider.Ground.SlipAhead, rearWheel.wheelCollider.Ground.SlipAhead);
        LeaveMarks();
        Smoke(20, 20, .5f);
        if (jumpInputPressed && anyOnGround) JumpFromGround();
        if (anyOnGround && !dropped && !mainRigidbody.IsSleeping) HelpTurning(frontWheel.wheelCollider.SteerAngle, Wheelbase);
        HoldUpright();
    }

    protected override void OnAfterFrame() => ShowWheels();

    protected override void OnDisable()
    {
        base.OnDisable();
        // what was going on doesn't end by itself any more
        changingGear = false;
        (adjustChassisLean, lowSpeedDetected) = (true, false);
    }

    public override void startBrakeVehicleToStopCompletely() => braking = true;
    public override void endBrakeVehicleToStopCompletely() => braking = false;

    public override void changeVehicleState()
    {
        base.changeVehicleState();
        playStandAnimation(driving);
    }

    public override void disableVehicle()
    {
        base.disableVehicle();
        // nobody drives its wheels any more
        foreach (var wheel in wheelsList)
            (wheel.wheelCollider.MotorTorque, wheel.wheelCollider.BrakeTorque) =
                (0, vehicleControllerSettings.autoBrakeIfVehicleDestroyed ? settings.brake : 0);
    }

    public void playStandAnimation(bool playForward)
    {
        if (!useStandAnimation || mainAnimation == null || mainAnimation[standAnimationName] is not { } clip) return;

        (clip.Speed, clip.Time) = playForward ? (1, 0) : (-1, clip.Length);
        mainAnimation.Play(standAnimationName);
    }

    void Steer()
    {
        settings.steerAngleLimit = Maths.Lerp(defSteerAngle, settings.highSpeedSteerAngle, currentSpeed / settings.highSpeedSteerAngleAtSpeed);
        steerInput = float.Lerp(steerInput, horizontalAxis, Share(settings.steerInputSpeed));
        frontWheel.wheelCollider.SteerAngle = steerInput * settings.steerAngleLimit;
    }

    void Drive()
    {
        var rear = rearWheel.wheelCollider;
        currentRPM = Math.Clamp((MathF.Abs(frontWheel.wheelCollider.Revolutions + rear.Revolutions) * settings.gearShiftRate + settings.minRPM)
            / (currentGear + 1), settings.minRPM, settings.maxRPM);
        reversing = motorInput < 0;
        Hum(motorInput, settings.minRPM, settings.maxRPM);
        if (otherCarParts.engineStartAudio is { Volume: > 0 } starter) starter.Volume -= Time.FrameTime / 5;

        // a wheel that spins holds nothing to the side
        if (currentSpeed > vehicleControllerSettings.maxForwardSpeed || usingGravityControl || dropped || rear.Ground.SlipAhead > Spins) rear.MotorTorque = 0;
        else if (reversing)
            rear.MotorTorque = !RollsAhead && currentSpeed < settings.maxBackwardSpeed && MathF.Abs(rear.Revolutions) < FastestWheel
                ? motorInput * settings.engineTorque : 0;
        else if (!changingGear) rear.MotorTorque = TorqueByGear(settings.useCurves) * boostInput * settings.engineTorque * Math.Clamp(motorInput, 0, 1);
    }

    /// <summary>The hand brake locks the rear wheel, and the bike slides.</summary>
    void Brake()
    {
        var (front, rear) = isBrakeActive() ? (5, 25f)
            : reversing && RollsAhead ? (5 * -motorInput, -motorInput)
            // nobody leaves it to roll away
            : !driving && !autobrakeActive ? (5, 5)
            // nor lets it roll back
            : MathF.Abs(motorInput) > .05f || changingGear ? default : RollsAhead ? (.04f, .04f) : (1, 1);
        (frontWheel.wheelCollider.BrakeTorque, rearWheel.wheelCollider.BrakeTorque) = (front * settings.brake, rear * settings.brake);
    }

    bool RollsAhead => Vector3.Dot(mainRigidbody.Velocity, mainRigidbody.Rotation.Forward) > .5f;

    public class Wheels : RoadWheel
    {
        public wheelType wheelSide;
    }

    public class motorBikeSettings
    {
        /// <summary>Where feet find ground.</summary>
        public int layer = Layers.Everything;
        /// <summary>Newton metres at the rear wheel.</summary>
        public float engineTorque = 1500;
        public float maxRPM = 6000, minRPM = 1000;
        public float steerInputSpeed = 10;
        /// <summary>Degrees; less the faster it goes.</summary>
        public float steerAngleLimit;
        public float highSpeedSteerAngle = 5, highSpeedSteerAngleAtSpeed = 80;
        /// <summary>Newton metres; a pulled brake gives five times as much in front.</summary>
        public float brake;
        public float maxBackwardSpeed;
        public float gearShiftRate = 10;
        /// <summary>Degrees for each radian a second, to the side and up and down, and the most.</summary>
        public Vector2 chassisLean, chassisLeanLimit;
        public bool preserveDirectionWhileInAir;
        public bool useCurves;
    }
}
