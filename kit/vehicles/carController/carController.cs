/*
 * Ties the car together: vehicleUpdate takes care of steering, gears and the watch for a roll,
 * OnPhysicsStep of the forces, and OnAfterFrame of the wheel models. The order inside
 * OnPhysicsStep matters, since its calls share fields such as driftAngle, currentSpeed and
 * reversing, and Park has to follow Brake and Drive to replace their torques. The steps read
 * wheelsList and settings afresh, so what a setter changes while driving counts from the next step
 * that uses it.
 */
namespace Qorvel;

/// <summary>Drives a car on its wheels, with gears, brakes, a body that leans, and tyres that squeal and leave marks.</summary>
public partial class carController : wheeledVehicleController
{
    /// <summary>Metres a second become the unit in which its speed is shown and set.</summary>
    const float Shown = 3;

    public List<Wheels> wheelsList = [];
    public carSettings settings = new();
    public shipInterfaceInfo interfaceInfo;

    bool shownEngineState;

    public override IReadOnlyList<RoadWheel> AllWheels => wheelsList;
    protected override int GroundLayers => settings.layer;

    protected override void OnStart()
    {
        base.OnStart();
        if (mainRigidbody != null) mainRigidbody.MaxAngularSpeed = 5;
        // RunEngine overwrites steerAngleLimit as the speed changes, so the angle it had at the
        // start is kept here as the one for standing still.
        defSteerAngle = settings.steerAngleLimit;
    }

    public override void vehicleUpdate()
    {
        base.vehicleUpdate();
        Steer();
        ChangeGearByItself(currentRearRPM > 0);
        WatchForRoll();
        TurnSteeringWheel();
    }

    protected override void OnPhysicsStep()
    {
        // LeanChassis, MeasureSpeed and others below use the body without a check of their own, so
        // this one must stay ahead of them.
        if (usingHoverBoardWaypoint || mainRigidbody == null) return;

        TiltWheels();
        Squeal();
        LeanChassis();
        KeepDirectionInAir();
        Brake();
        HoldAgainstRoll();
        HelpTurning();
        Jump();
        MeasureSpeed();
        RunEngine();
        Drive();
        Park();
        LeaveMarks();
        Smoke(10, 10, .1f);
        // Set after the other calls, so KeepDirectionInAir goes by the wheel contact of the step
        // before.
        anyOnGround = wheelsList.Exists(static wheel => wheel.wheelCollider.IsGrounded);
        ShowEngineState();
    }

    protected override void OnAfterFrame() => ShowWheels();

    protected override void OnDisable()
    {
        base.OnDisable();
        // what was going on doesn't end by itself any more
        changingGear = bouncingVehicle = colliding = false;
        // Otherwise a car switched off in the air would keep its rotation locked and its clocks
        // half run.
        SetFree();
    }

    public override void changeVehicleState()
    {
        base.changeVehicleState();
        interfaceInfo?.enableOrDisableInterface(driving);
    }

    public override void disableVehicle()
    {
        base.disableVehicle();
        // nobody drives its wheels any more
        foreach (var wheel in wheelsList)
            (wheel.wheelCollider.MotorTorque, wheel.wheelCollider.BrakeTorque) =
                (0, vehicleControllerSettings.autoBrakeIfVehicleDestroyed ? settings.brake / 10 : 0);
        interfaceInfo?.enableOrDisableInterface(false);
    }

    /// <summary>The vehicle passes on what it runs into.</summary>
    public override void setCollisionDetected(Contact currentCollision)
    {
        base.setCollisionDetected(currentCollision);
        Touch();
    }

    public void setJumpPower(float newJumpPower) => vehicleControllerSettings.jumpPower = newJumpPower;
    public void setMaxSpeed(float maxSpeedValue) => vehicleControllerSettings.maxForwardSpeed = maxSpeedValue;
    /// <summary>
    /// Changes forward torque alone; rearEngineTorque, for backing up, stays as it is.
    /// </summary>
    public void setMaxAcceleration(float maxAccelerationValue) => settings.engineTorque = maxAccelerationValue;
    /// <summary>
    /// Coasting and Park take their shares from the same value, so this also changes how firmly an
    /// empty car is held.
    /// </summary>
    public void setMaxBrakePower(float maxBrakePower) => settings.brake = maxBrakePower;
    public void setMaxTurboPower(float maxTurboPower) => vehicleControllerSettings.maxBoostMultiplier = maxTurboPower;
    public void setRotateVehicleUpwardState(bool state) => rotateVehicleUpward = state;
    public void setPreserveDirectionWhileInAirState(bool state) => settings.preserveDirectionWhileInAir = state;
    public void setPauseAutoRotationActiveState(bool state) => pauseAutoRotationActiveState = state;

    void ShowEngineState()
    {
        // Asked in each step, but the interface hears of it only after a change. While there is no
        // interface nothing is recorded, so one that is set later still learns that the engine is
        // on.
        if (interfaceInfo == null || shownEngineState == isTurnedOn) return;

        shownEngineState = isTurnedOn;
        interfaceInfo.shipEnginesState(isTurnedOn);
    }

    public class Wheels : RoadWheel
    {
        /// <summary>
        /// A wheel may be both steerable and powered, and then takes part in both passes of
        /// HoldAgainstRoll. The drift angle, the sideways lean and the squeal look for a powered
        /// wheel with rightSide set.
        /// </summary>
        public bool steerable, powered, leftSide, rightSide, reverseSteer;

        [RunTime] public float lastWheelColliderRotationValue;
    }

    public class carSettings
    {
        /// <summary>Newton metres at each powered wheel.</summary>
        public float engineTorque = 2500, rearEngineTorque = 2500;
        public float maxRPM = 6000, minRPM = 1000;
        /// <summary>Degrees; less the faster it goes.</summary>
        public float steerAngleLimit;
        /// <summary>
        /// The speed is in the unit of currentSpeed: with 30 degrees at rest, a speed of 50 leaves
        /// 20.
        /// </summary>
        public float highSpeedSteerAngle = 10, highSpeedSteerAngleAtSpeed = 100;
        public Vector2 driftAngleLimit = new(-35, 35);
        /// <summary>Newtons at which a wheel leans all the way.</summary>
        public float steerWheelRotationPercentage = 8000;
        /// <summary>
        /// Divides driftAngle for the wheels and the steering wheel, so it must not be 0.
        /// </summary>
        public float steeringAssistanceDivider = 5;
        public float steerInputSpeed = 10;
        public float brake = 4000;
        /// <summary>
        /// In the unit of currentSpeed; at 0, Drive gives no torque backwards.
        /// </summary>
        public float maxBackWardSpeed;
        public float antiRoll = 10000;
        /// <summary>To the side, and up and down.</summary>
        public Vector2 chassisLean;
        /// <summary>Degrees.</summary>
        public float chassisLeanLimit;
        /// <summary>What the wheels roll on.</summary>
        public int layer = Layers.Everything;
        public float gearShiftRate = 10;

        public bool preserveDirectionWhileInAir;
        public float minTimeToPreserveDirectionWhileInAir = .6f;
        public bool useMaxTimeToPreserveDirectionWhileOnAir;
        public float maxTimeToPreserveDirectionWhileOnAir;

        public bool useCurves;
        public float horizontalLeanPassengerAmount, verticalLeanPassengerAmount, leanPassengerSpeed;
    }
}
