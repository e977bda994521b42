namespace Qorvel;

/// <summary>Drives a hovercraft, which floats over ground and water and slides wide in bends.</summary>
public class hoverCraftController : hoverVehicleController
{
    /// <summary>Newton metres; what they hold against grows with the spin.</summary>
    public float maxSteeringTorque = 1400, steerBrakingTorque = 1400, brakingTorque;
    /// <summary>Degrees that it leans into bends, and newton metres for each that is missing.</summary>
    public float rollOnTurns = 10, rollOnTurnsTorque = 20;
    /// <summary>Newton metres for each degree that it isn't level.</summary>
    public float pitchCompensationTorque = 1, rollCompensationTorque = 10;
    /// <summary>Seconds.</summary>
    public float timeToFlip = 2;

    /// <summary>How much the sound follows the driver and not the engines.</summary>
    public float audioEngineSpeed;
    public float engineMinVolume = .5f, engineMaxVolume = 1, minAudioPitch = .5f, maxAudioPitch = 1.2f;

    /// <summary>Metres a second squared.</summary>
    public float maxForwardAcceleration = 20, maxReverseAcceleration = 15, maxBrakingDeceleration = 30, autoBrakingDeceleration;
    public float maxSpeed = 30;
    /// <summary>The share of its thrust by the share of its speed.</summary>
    public Curve accelerationCurve = new((0, 1), (1, 1));
    /// <summary>Degrees from which on it gets slower uphill, and how much.</summary>
    public float maxPitchAngle = 45, verticalReduction = 10;
    /// <summary>In each of its own directions.</summary>
    public Vector3 extraRigidbodyForce;

    public OtherCarParts otherCarParts = new();
    public hoverCraftSettings settings = new();

    public readonly handLevers levers = new();

    protected override EngineParts Engine => otherCarParts;
    protected override int GroundLayers => settings.layer;
    protected override Thrust Drives => new(maxSpeed, maxForwardAcceleration, maxReverseAcceleration, maxBrakingDeceleration, autoBrakingDeceleration,
        accelerationCurve, extraRigidbodyForce.Z, maxPitchAngle, verticalReduction, settings.inAirMovementMultiplier);

    public override void vehicleUpdate()
    {
        base.vehicleUpdate();
        ShowEngines(audioEngineSpeed, new(engineMinVolume, engineMaxVolume), new(minAudioPitch, maxAudioPitch));
        levers.Follow(horizontalAxis, motorInput, otherCarParts.leftHandLebar?.Transform, otherCarParts.rightHandLebar?.Transform, settings.steerAngleLimit);
        if (Overturned(timeToFlip)) StandUp();
    }

    public override void setTurnOffState(bool previouslyTurnedOn)
    {
        base.setTurnOffState(previouslyTurnedOn);
        levers.steerInput = 0;
    }

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody is not { } body || usingHoverBoardWaypoint) return;

        currentSpeed = body.Velocity.Length();
        Steer(maxSteeringTorque, steerBrakingTorque, rollOnTurns, rollOnTurnsTorque);
        if (!usingGravityControl && !jumpInputPressed)
        {
            Slow(extraRigidbodyForce);
            foreach (var engine in hoverEngineList)
            {
                if (engine.mainEngine) Level();
                else engine.Lift(this, Up);
            }
            if (isBrakeActive()) body.AddLocalTorque(new(0, -Vector3.Dot(body.AngularVelocity, Transform.Up) * brakingTorque, 0));
            BrakeOrDrive();
        }
        HoldStill();
        Smoke(20, 10, .1f);
        FeelGround();
    }

    void Level()
    {
        float nose = Degrees(Vector3.Dot(Up, Transform.Forward)), side = Degrees(Vector3.Dot(Up, Transform.Right));
        mainRigidbody.AddLocalTorque(new(nose * pitchCompensationTorque, 0, -side * rollCompensationTorque * (anyOnGround ? 1 : .5f)));
    }

    public class OtherCarParts : EngineParts
    {
        public SceneObject rightHandLebar, leftHandLebar;
    }

    public class hoverCraftSettings
    {
        /// <summary>What it floats over.</summary>
        public int layer = Layers.Everything;
        /// <summary>Degrees that a lever leans.</summary>
        public float steerAngleLimit;
        /// <summary>The share of its thrust without ground below.</summary>
        public float inAirMovementMultiplier;
    }
}
