namespace Qorvel;

/// <summary>Drives a hoverboard, which floats like a hovercraft, stays upright, and rides on rails.</summary>
public class hoverBoardController : hoverVehicleController
{
    /// <summary>How hard it is held upright: their product.</summary>
    public float stabilityForce = 1, stabilitySpeed = 2;
    public OtherCarParts otherCarParts = new();
    public hoverCraftSettings settings = new();
    public hoverBoardAnimationSystem mainHoverBoardAnimationSystem;
    /// <summary>The rider looks out of his own eyes, and nothing leans him.</summary>
    public bool firstPersonActive;

    protected override EngineParts Engine => otherCarParts;
    protected override int GroundLayers => settings.layer;
    protected override Thrust Drives => new(settings.maxSpeed, settings.maxForwardAcceleration, settings.maxReverseAcceleration,
        settings.maxBrakingDeceleration, settings.autoBrakingDeceleration, settings.accelerationCurve, settings.extraRigidbodyForce.Z,
        settings.maxSurfaceAngle, settings.maxSurfaceVerticalReduction, settings.inAirMovementMultiplier);

    // what jumps comes down aslant, with one end first
    protected override float Dips => 1.5f;

    public override While DrivenWhile => While.OnBoard;

    protected override void OnStart()
    {
        base.OnStart();
        otherCarParts.gravityCenterCollider?.Enabled = false;
    }

    public override void vehicleUpdate()
    {
        base.vehicleUpdate();
        if (mainRigidbody != null && !settings.centerOfMassOffset.Same(mainRigidbody.CenterOfMass)) mainRigidbody.CenterOfMass = settings.centerOfMassOffset;
        ShowEngines(settings.audioEngineSpeed, new(settings.engineMinVolume, settings.engineMaxVolume), new(settings.minAudioPitch, settings.maxAudioPitch));
        if (Overturned(settings.timeToFlip)) StandUp();
        else if (currentSpeed < Lies && Vector3.Angle(currentNormal, Transform.Up) <= Tilted) resetTimer = 0;
    }

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody is not { } body || usingHoverBoardWaypoint) return;

        currentSpeed = body.Velocity.Length();
        Steer(settings.steeringTorque, settings.brakingTorque, settings.rollOnTurns, settings.rollOnTurnsTorque);
        if (!usingGravityControl && !jumpInputPressed)
        {
            Slow(settings.extraRigidbodyForce);
            foreach (var engine in hoverEngineList)
                if (!engine.mainEngine) engine.Lift(this, Up);
            body.AddTorque(Vector3.Cross(Transform.Up, mainVehicleCameraController?.Transform.Up ?? Up) * (stabilityForce * stabilitySpeed));
            BrakeOrDrive();
        }
        FeelGround();
    }

    public override void changeVehicleState()
    {
        base.changeVehicleState();
        ShowRider(driving);
    }

    public override void disableVehicle()
    {
        base.disableVehicle();
        ShowRider(false);
    }

    public override void setNewJumpPower(float newJumpPower) => vehicleControllerSettings.jumpPower = newJumpPower;

    void ShowRider(bool state)
    {
        otherCarParts.gravityCenterCollider?.Enabled = state;
        mainHoverBoardAnimationSystem?.changeVehicleState(state);
    }

    public class OtherCarParts : EngineParts
    {
        /// <summary>Only while somebody stands on it.</summary>
        public Collider gravityCenterCollider;
    }

    /// <summary>An engine of a board, which has little to lift.</summary>
    public class boardEngineSettings : hoverEngineSettings
    {
        public boardEngineSettings()
        {
            maxEngineAngle = 15;
            maxEmission = 100;
            engineForce = 300;
            damping = 10;
            maxRPM = 200;
        }
    }

    public class hoverCraftSettings
    {
        /// <summary>What it floats over.</summary>
        public int layer = Layers.Everything;
        /// <summary>Newton metres; what holds it straight grows with the spin.</summary>
        public float steeringTorque = 120, brakingTorque = 200;
        public float maxSpeed = 30;
        /// <summary>Metres a second squared.</summary>
        public float maxForwardAcceleration = 20, maxReverseAcceleration = 15, maxBrakingDeceleration = 30, autoBrakingDeceleration = 20;
        /// <summary>Degrees that it leans into bends, and newton metres for each that is missing.</summary>
        public float rollOnTurns = 10, rollOnTurnsTorque = 10;
        /// <summary>Seconds.</summary>
        public float timeToFlip = 2;
        /// <summary>How much the sound follows the driver and not the engines.</summary>
        public float audioEngineSpeed = .5f;
        public float engineMinVolume = .5f, engineMaxVolume = 1, minAudioPitch = .4f, maxAudioPitch = 1;
        /// <summary>The share of its thrust by the share of its speed.</summary>
        public Curve accelerationCurve = new((0, 1), (1, 1));
        /// <summary>Degrees from which on it gets slower uphill, if less than 90, and how much.</summary>
        public float maxSurfaceAngle = 110, maxSurfaceVerticalReduction = 10;
        /// <summary>In each of its own directions.</summary>
        public Vector3 extraRigidbodyForce = new(2, .1f, .2f);
        public Vector3 centerOfMassOffset;
        /// <summary>The share of its thrust without ground below.</summary>
        public float inAirMovementMultiplier;
    }
}
