namespace Qorvel;

/// <summary>What hovercrafts and hoverboards have in common: engines that hold them above the ground and push them on.</summary>
public abstract class hoverVehicleController : enginedVehicleController
{
    /// <summary>Seconds after a jump in which no engine works, or they would pull it down again.</summary>
    const float JumpTime = .5f;

    /// <summary>Metres a second squared that its brakes take at any speed.</summary>
    const float Holds = 3.5f;

    /// <summary>Metres a second below which it turns upright.</summary>
    protected const float Lies = 5;

    /// <summary>Degrees from which on it lies.</summary>
    protected const float Tilted = 60;

    /// <summary>Turns a second.</summary>
    const float Rises = 3;

    public List<hoverEngineSettings> hoverEngineList = [];
    /// <summary>How far aside the driver looks before it steers there by itself, at rest and under way.</summary>
    public float minSteerInputIdle = .4f, minSteerInputMoving = .4f;

    /// <summary>It floats over these as over ground, though others sink in them.</summary>
    public int waterMask = Layers.Nothing;

    [RunTime] public bool anyOnGround;
    /// <summary>How hard the engines work, as one hears it, and how hard the one that lifts most.</summary>
    [RunTime] public float audioPower, maxEnginePower;
    [RunTime] public float currentMinSteerInput;

    Routine jumping;

    protected abstract Thrust Drives { get; }

    /// <summary>Metres below the surface from which water still lifts it.</summary>
    protected virtual float Dips => 0;
    protected Vector3 Up => currentNormal.Normalized;

    protected override void OnDisable()
    {
        base.OnDisable();
        jumpInputPressed = false;
    }

    public override bool isVehicleOnGround() => anyOnGround;
    public override void startBrakeVehicleToStopCompletely() => braking = isHeld = true;
    public override void endBrakeVehicleToStopCompletely() => braking = isHeld = false;

    public override void updateCameraSteerState()
    {
        if (localLook.Z < 0) localLook.X = localLook.X < 0 ? -1 : 1;
        steering = Math.Clamp(localLook.X, -1, 1);
        currentMinSteerInput = axisValues.Y == 0 ? minSteerInputIdle : minSteerInputMoving;
        horizontalAxis = MathF.Abs(steering) > currentMinSteerInput ? steering : 0;
    }

    public override void inputJump()
    {
        if (!CanDrive || !isTurnedOn || !vehicleControllerSettings.canJump) return;

        if (usingHoverBoardWaypoint)
        {
            StartRoutine(ref jumping, LetGo());
            JumpOffRail();
        }
        else if (anyOnGround && !jumpInputPressed) Leap(currentNormal * vehicleControllerSettings.jumpPower);
    }

    public override void useVehicleJumpPlatform(Vector3 direction) => Leap(direction);

    /// <param name="push">For each kilogram.</param>
    void Leap(Vector3 push)
    {
        StartRoutine(ref jumping, LetGo());
        lastTimeJump = Time.Now;
        mainRigidbody?.AddForce(push * mainRigidbody.Mass, ForceMode.Impulse);
    }

    IEnumerator<Wait> LetGo()
    {
        jumpInputPressed = true;
        yield return Wait.Seconds(JumpTime);
        jumpInputPressed = false;
    }

    /// <summary>Turbines, dust and the sound of the engines.</summary>
    protected void ShowEngines(float followsDriver, Vector2 volume, Vector2 pitch)
    {
        maxEnginePower = 0;
        foreach (var engine in hoverEngineList)
        {
            engine.Show(isTurnedOn);
            maxEnginePower = MathF.Max(maxEnginePower, engine.maxEnginePower);
        }
        audioPower = Maths.Lerp(maxEnginePower, motorInput, followsDriver);
        if (!isTurnedOn || Engine.engineAudio is not { } sound) return;

        sound.Volume = Maths.Lerp(volume.X, volume.Y, audioPower);
        sound.Pitch = Maths.Lerp(pitch.X, pitch.Y, audioPower);
    }

    protected bool Overturned(float patience) => currentSpeed < Lies && LiesTooLong(Tilted, patience);
    protected void StandUp() => TurnUpward(Rises);

    /// <summary>Torques in its own axes: into a bend, with a lean, or out of a spin that nobody wants.</summary>
    protected void Steer(float strength, float holds, float lean, float leanStrength)
    {
        if (Maths.Near(horizontalAxis, 0))
        {
            mainRigidbody.AddLocalTorque(new(0, -Vector3.Dot(mainRigidbody.AngularVelocity, Transform.Up) * holds, 0));
            return;
        }
        float wanted = lean * horizontalAxis, leans = Degrees(Transform.Right.Y);
        mainRigidbody.AddLocalTorque(
            new(0, horizontalAxis * strength, MathF.Abs(leans) > MathF.Abs(wanted) ? 0 : Maths.AngleBetween(0, -wanted - leans) * leanStrength));
    }

    protected void Slow(Vector3 drag)
    {
        var speed = Transform.ToLocalDirection(mainRigidbody.Velocity);
        mainRigidbody.AddLocalForce(-drag * speed * mainRigidbody.Mass);
    }

    /// <summary>One physics step of brakes or of thrust for each main engine.</summary>
    protected void BrakeOrDrive()
    {
        var thrust = Drives;
        bool brakes = isBrakeActive();
        foreach (var engine in hoverEngineList)
        {
            if (!engine.mainEngine) continue;

            engine.maxEnginePower = MathF.Min(MathF.Abs(motorInput) * (usingBoost ? 1 : .8f), 1);
            // at the end it stands, and doesn't creep
            if (brakes) mainRigidbody.Velocity = Vector3.MoveTowards(mainRigidbody.Velocity * (1 - Time.PhysicsStep), default, Holds * Time.PhysicsStep);
            else Push(engine, thrust);
        }
    }

    void Push(hoverEngineSettings engine, in Thrust thrust)
    {
        var ahead = Transform.Forward;
        float speed = Vector3.Dot(mainRigidbody.Velocity, ahead), wish = motorInput;
        bool coasts = Maths.Near(wish, 0) && thrust.Coasting > 0, turnsBack = speed * motorInput < 0;
        if (coasts) wish = -(speed >= 0 ? 1 : -1) * thrust.Coasting / thrust.Braking;
        if (!turnsBack && MathF.Abs(speed) >= thrust.Fastest) return;

        float share = thrust.Curve.At((motorInput < 0 ? -speed : speed) / thrust.Fastest);
        float push = wish * share * (turnsBack ? thrust.Braking : wish > 0 ? thrust.Forward : thrust.Reverse);
        // what comes to rest doesn't begin to go back
        if (coasts) push = Math.Clamp(push, -MathF.Abs(speed) / Time.PhysicsStep, MathF.Abs(speed) / Time.PhysicsStep);
        else push += speed * (thrust.Drag + mainRigidbody.Drag);

        float climbs = Vector3.Dot(ahead, Up), slope = Degrees(MathF.Abs(climbs));
        if (thrust.Steepest < 90 && wish * climbs > 0 && !coasts && slope > thrust.Steepest)
            push /= (slope - thrust.Steepest) / (90 - thrust.Steepest) * thrust.Climbing + 1;
        if (!Feels(engine.engineTransform.Position, -Transform.Up, engine.maxHeight, out _)) push *= thrust.InAir;
        mainRigidbody.AddForce(ahead * (push * boostInput), ForceMode.Acceleration);
    }

    protected void FeelGround()
    {
        anyOnGround = false;
        foreach (var engine in hoverEngineList)
            anyOnGround |= Feels(engine.engineTransform.Position, -engine.engineTransform.Up, engine.maxHeight, out engine.hit);
    }

    /// <summary>Ground or water, whichever lies higher.</summary>
    internal bool Feels(Vector3 from, Vector3 way, float length, out Hit hit)
    {
        bool ground = Physics.Ray(from, way, out hit, length, GroundLayers, triggers: false);
        if (waterMask == 0 || !Physics.Ray(from - way * Dips, way, out var water, Dips + (ground ? hit.Distance : length), waterMask)) return ground;

        hit = water with { Distance = MathF.Max(0, water.Distance - Dips) };
        return true;
    }

    protected static float Degrees(float sine) => MathF.Asin(Math.Clamp(sine, -1, 1)) * Maths.Degrees;

    /// <summary>What a main engine can do, in metres and seconds.</summary>
    /// <param name="Coasting">Slows it when nobody pushes.</param>
    /// <param name="Curve">The share of its strength by the share of its speed.</param>
    /// <param name="Steepest">Degrees from which on it gets weaker uphill.</param>
    /// <param name="InAir">The share of its strength without ground below.</param>
    protected readonly record struct Thrust(float Fastest, float Forward, float Reverse, float Braking, float Coasting, Curve Curve, float Drag,
        float Steepest, float Climbing, float InAir);
}
