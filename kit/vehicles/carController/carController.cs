using Qorvel.Audio;

namespace Qorvel;

/// <summary>Drives a car on its wheels, with gears, brakes, a body that leans, and tyres that squeal and leave marks.</summary>
public partial class carController : vehicleController
{
    /// <summary>Metres a second become the unit in which its speed is shown and set.</summary>
    const float Shown = 3;

    public List<Wheels> wheelsList = [];
    public List<Gears> gearsList = [];
    public OtherCarParts otherCarParts = new();
    public carSettings settings = new();
    public skidsManager skidMarksManager;
    public shipInterfaceInfo interfaceInfo;

    [RunTime] public bool anyOnGround;
    [RunTime] public bool reversing;

    float originalJumpPower;

    protected override void OnStart()
    {
        foreach (var wheel in wheelsList) wheel.Prepare();
        if (!isTurnedOn) Silence(stop: false);
        if (mainRigidbody != null) mainRigidbody.MaxAngularSpeed = 5;
        defSteerAngle = settings.steerAngleLimit;
        originalJumpPower = vehicleControllerSettings.jumpPower;
        if (otherCarParts.boostParticles?.GetAllBelow<Particles>(true) is { } found) boostingParticles.AddRange(found);
        foreach (var particles in boostingParticles) particles.SceneObject.Active = false;
    }

    public override void vehicleUpdate()
    {
        base.vehicleUpdate();
        Steer();
        ChangeGearByItself();
        WatchForRoll();
        TurnSteeringWheel();
    }

    protected override void OnPhysicsStep()
    {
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
        Smoke();
        anyOnGround = wheelsList.Exists(static wheel => wheel.wheelCollider.IsGrounded);
        ShowEngineState();
    }

    protected override void OnAfterFrame() => ShowWheels();

    protected override void OnDisable()
    {
        // what was going on doesn't end by itself any more
        changingGear = rotating = bouncingVehicle = colliding = false;
        SetFree();
    }

    public override float getCurrentSpeed() => currentSpeed;
    public override bool isVehicleOnGround() => anyOnGround;

    public void setJumpPower(float newJumpPower) => vehicleControllerSettings.jumpPower = newJumpPower;
    public void setNewJumpPower(float newJumpPower) => vehicleControllerSettings.jumpPower = newJumpPower * 100;
    public void setOriginalJumpPower() => vehicleControllerSettings.jumpPower = originalJumpPower;
    public void setMaxSpeed(float maxSpeedValue) => vehicleControllerSettings.maxForwardSpeed = maxSpeedValue;
    public void setMaxAcceleration(float maxAccelerationValue) => settings.engineTorque = maxAccelerationValue;
    public void setMaxBrakePower(float maxBrakePower) => settings.brake = maxBrakePower;
    public void setMaxTurboPower(float maxTurboPower) => vehicleControllerSettings.maxBoostMultiplier = maxTurboPower;
    public void setCanJumpState(bool state) => vehicleControllerSettings.canJump = state;
    public void setRotateVehicleUpwardState(bool state) => rotateVehicleUpward = state;
    public void setPreserveDirectionWhileInAirState(bool state) => settings.preserveDirectionWhileInAir = state;
    public void setPauseAutoRotationActiveState(bool state) => pauseAutoRotationActiveState = state;

    public void useVehicleJumpPlatform(Vector3 direction) => mainRigidbody?.AddForce(direction * mainRigidbody.Mass, ForceMode.Impulse);
    public void useJumpPlatformParable(Vector3 direction) => mainRigidbody?.AddForce(direction, ForceMode.VelocityChange);

    public class Wheels
    {
        public string Name = "";
        public Wheel wheelCollider;
        public SceneObject wheelMesh, mudGuard, suspension;
        public bool steerable, powered, leftSide, rightSide, reverseSteer;
        public Particles wheelParticleSystem;

        // from the wheel's mesh to the parts that go up and down with it
        Vector3 mudGuardOffset, suspensionOffset, mudGuardOriginalLocalEuler;

        [RunTime] public float rotationValue;
        [RunTime] public float wheelSlipAmountSideways, wheelSlipAmountForward;
        [RunTime] public int lastSkidmark = -1;
        [RunTime] public float lastWheelColliderRotationValue;

        internal void Prepare()
        {
            if (wheelMesh == null) return;

            var middle = wheelMesh.Transform.LocalPosition;
            if (mudGuard != null) (mudGuardOffset, mudGuardOriginalLocalEuler) = (mudGuard.Transform.LocalPosition - middle, mudGuard.Transform.LocalAngles);
            if (suspension != null) suspensionOffset = suspension.Transform.LocalPosition - middle;
        }

        internal void TakeAlong(float steer)
        {
            var middle = wheelMesh.Transform.LocalPosition;
            if (mudGuard != null)
            {
                mudGuard.Transform.LocalPosition = middle + mudGuardOffset;
                if (steerable) mudGuard.Transform.LocalAngles = mudGuardOriginalLocalEuler + new Vector3(0, steer, 0);
            }
            if (suspension != null) suspension.Transform.LocalPosition = middle + suspensionOffset;
        }
    }

    public class Gears
    {
        public string Name = "";
        /// <summary>The share of the torque by speed.</summary>
        public Curve engineTorqueCurve = new((0, 1), (1, 1));
        /// <summary>From here on the next one serves.</summary>
        public float gearSpeed;
        public Sound gearShiftingClip;
        public AudioElement gearShiftingAudioElement = new();
    }

    public class OtherCarParts
    {
        public Transform SteeringWheel;
        /// <summary>Marks where the mass lies.</summary>
        public Transform COM;
        public SceneObject wheelSlipPrefab, chassis;

        public Sound engineStartClip, engineClip, engineEndClip, skidClip, hornClip;
        public Sound[] crashClips = [];
        public AudioElement engineStartAudioElement = new(), engineAudioElement = new(), engineEndAudioElement = new(), skidAudioElement = new(), hornAudioElement = new();
        public List<AudioElement> crashAudioElements = [];
        public SoundSource engineStartAudio, engineAudio, skidAudio, crashAudio, gearShiftingSound, hornAudio;

        public List<Particles> normalExhaust = [], heavyExhaust = [];
        public SceneObject boostParticles;
    }

    public class carSettings
    {
        /// <summary>Newton metres at each powered wheel.</summary>
        public float engineTorque = 2500, rearEngineTorque = 2500;
        public float maxRPM = 6000, minRPM = 1000;
        /// <summary>Degrees; less the faster it goes.</summary>
        public float steerAngleLimit;
        public float highSpeedSteerAngle = 10, highSpeedSteerAngleAtSpeed = 100;
        public Vector2 driftAngleLimit = new(-35, 35);
        /// <summary>Newtons at which a wheel leans all the way.</summary>
        public float steerWheelRotationPercentage = 8000;
        public float steeringAssistanceDivider = 5;
        public float steerInputSpeed = 10;
        public float brake = 4000;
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
