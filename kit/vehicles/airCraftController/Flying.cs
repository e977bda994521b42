namespace Qorvel;

/// <summary>The two ways to fly.</summary>
public partial class airCraftController
{
    /// <summary>Below this a stick is where it rests.</summary>
    const float Rest = .02f;

    /// <summary>Metres a second of air that turn a tail.</summary>
    const float Windy = 2;

    public airCraftRealisticSettings realisticSettings = new();
    public airCraftNonRealisticSettings nonRealisticSettings = new();

    // by lift: metres a second squared at full throttle, and for each squared metre a second
    public float maxEnginePower = 40, liftAmount = .002f;
    /// <summary>Metres a second at which nothing lifts it any more.</summary>
    public float stopLiftAtSpeed = 300;
    public float pitchForce = .75f, yawForce = .75f, rollForce = .75f;
    /// <summary>Turns by leaning, and how far it lifts its nose for that.</summary>
    public float bankedTurnForce = .5f, bankedTurnPitch = .5f;
    /// <summary>How strongly it levels itself.</summary>
    public float bankedRollForce = .1f, bankedPitchForce = .1f;
    /// <summary>How strongly it goes where its nose points, and points where it goes.</summary>
    public float aeroDynamicForce = .02f;
    /// <summary>How soon its nose falls to where it sinks, once no air flows along it.</summary>
    public float stallTurnForce;
    /// <summary>Times as much drag.</summary>
    public float brakesForce = 20;
    public float dragIncreaseFactor = .001f;
    /// <summary>A second.</summary>
    public float throttleChangeSpeed = .3f;
    /// <summary>Added to the engine's power, and how soon.</summary>
    public float boostMultiplier, boostAccelerationSpeed;

    // by nose: metres a second squared
    public float accelerationSpeed;

    [RunTime] public float Throttle, ThrottleInput, ForwardSpeed, EnginePower, currentBoost;
    [RunTime] public float m_AeroFactor, m_BankedTurnAmount;
    [RunTime] public float currentVelocity;
    [RunTime] public Vector3 airCraftVelocity;

    void FeelAngles()
    {
        var flat = Transform.Forward.WithY(0);
        // straight up there is neither
        if (flat.Length() < 1e-4f) return;

        flat = flat.Normalized;
        Vector3 ahead = Transform.ToLocalDirection(flat), right = Transform.ToLocalDirection(Vector3.Cross(Vector3.UnitY, flat));
        (PitchAngle, RollAngle) = (MathF.Atan2(ahead.Y, ahead.Z), MathF.Atan2(right.Y, right.X));
    }

    void FlyByLift()
    {
        var body = mainRigidbody;
        float step = Time.PhysicsStep;
        if (vehicleControllerSettings.canUseBoost)
            currentBoost = Maths.Lerp(currentBoost, usingBoost ? boostMultiplier : 0, step * boostAccelerationSpeed);
        ThrottleInput = Brakes ? -1 : 1;
        m_BankedTurnAmount = MathF.Sin(RollAngle);
        Level();
        Throttle = Math.Clamp(Throttle + step * ThrottleInput * throttleChangeSpeed, 0, 1);
        EnginePower = currentBoost + maxEnginePower * Throttle;

        Vector3 velocity = body.Velocity, nose = Transform.Forward;
        ForwardSpeed = MathF.Max(0, Vector3.Dot(velocity, nose));
        body.Drag = (originalDrag + velocity.Length() * dragIncreaseFactor) * (Brakes ? brakesForce : 1);
        body.AngularDrag = originalAngularDrag + ForwardSpeed / (body.Mass / 10);
        if (velocity.LengthSquared() > 1e-6f)
        {
            float along = Vector3.Dot(nose, velocity.Normalized);
            m_AeroFactor = along * along;
            velocity = Vector3.Blend(velocity, nose * ForwardSpeed, step * m_AeroFactor * ForwardSpeed * aeroDynamicForce);
            body.Velocity = velocity;
            // a weathercock only turns in the wind
            if (playerMovingOn3dWorld && velocity.Length() > Windy && mainVehicleGravityControl is not { OnGround: true })
                body.Rotation = Quaternion.Blend(body.Rotation, Quaternion.Look(velocity, Transform.Up),
                    step * (aeroDynamicForce + stallTurnForce * (1 - m_AeroFactor)));
        }

        float fast = stopLiftAtSpeed > 0 ? Math.Clamp(1 - ForwardSpeed / stopLiftAtSpeed, 0, 1) : 0;
        var upwards = Vector3.Cross(velocity, Transform.Right);
        float lift = ForwardSpeed * ForwardSpeed * liftAmount * fast * m_AeroFactor;
        body.AddForce((nose * EnginePower + (upwards.Length() > 1e-4f ? upwards.Normalized * lift : default)) * body.Mass);
        body.AddTorque((Transform.Right * (pitchInput * pitchForce) + Transform.Up * (yawInput * yawForce + m_BankedTurnAmount * bankedTurnForce)
            + nose * (rollInput * rollForce)) * (ForwardSpeed * m_AeroFactor * body.Mass));
    }

    /// <summary>What nobody steers levels itself.</summary>
    void Level()
    {
        bool free = playerMovingOn3dWorld;
        float levels = free ? RollAngle * bankedRollForce : 0;
        if (rollDirection != 0 && settings.canRoll) rollInput = Maths.Lerp(rollInput, rollDirection, Time.PhysicsStep * rollForce);
        else rollInput = Lean() ?? levels;
        if (free && MathF.Abs(pitchInput) < Rest)
            pitchInput = -PitchAngle * bankedPitchForce - m_BankedTurnAmount * m_BankedTurnAmount * bankedTurnPitch;
    }

    /// <summary>Towards the side to which it is steered.</summary>
    float? Lean()
    {
        // degrees off at which it rolls with all it has
        const float hurries = 25;
        if (settings.steeringBankAngle <= 0 || !playerMovingOn3dWorld) return null;

        return Math.Clamp((RollAngle * Maths.Degrees - yawInput * settings.steeringBankAngle) / hurries, -1, 1);
    }

    void FlyByNose()
    {
        var (body, drive) = (mainRigidbody, nonRealisticSettings);
        float step = Time.PhysicsStep;
        bool leans = rollDirection == 0 && settings.steeringBankAngle > 0 && playerMovingOn3dWorld;
        rollInput = leans ? Lean() ?? 0 : settings.canRoll ? Maths.Lerp(rollInput, rollDirection, step * drive.rollForce) : 0;
        if (leans && MathF.Abs(pitchInput) < Rest) pitchInput = -PitchAngle * bankedPitchForce;
        currentVelocity = currentSpeed;
        if (vehicleControllerSettings.canUseBoost)
            currentVelocity = Maths.Lerp(currentSpeed, usingBoost ? drive.maxBoostSpeed : Brakes ? drive.brakeSpeed : drive.maxForwardSpeed,
                step * drive.boostAccelerationSpeed);
        // who leans into a turn goes round it, and not down
        var aside = leans ? Transform.ToLocalDirection(Vector3.UnitY) : Vector3.UnitY;
        body.AddLocalTorque((new Vector3(pitchInput * drive.pitchForce, 0, rollInput * drive.rollForce) + aside * (yawInput * drive.yawForce))
            * (step * body.Mass * body.Mass));
        airCraftVelocity = Vector3.MoveTowards(airCraftVelocity, Transform.Forward * currentVelocity, step * accelerationSpeed);
        body.Velocity = airCraftVelocity;
        EnginePower = Maths.Lerp(EnginePower, currentSpeed / 10, 5 * step);
    }

    public class airCraftRealisticSettings
    {
        public float initialDrag, initialAngularDrag;
    }

    public class airCraftNonRealisticSettings
    {
        public float maxForwardSpeed = 50, maxBoostSpeed = 200, brakeSpeed;
        public float boostAccelerationSpeed = 20;
        public float pitchForce = 4, yawForce = 4, rollForce = 2;
        public float initialDrag, initialAngularDrag;
    }
}
