namespace Engine;

// the physics step: where the ground is, what the spring gives, and what the tyre holds
partial class Wheel
{
    /// <summary>All wheels of a body push it, so they take turns until they agree.</summary>
    const int Turns = 10;

    /// <summary>How many times as hard the spring is once it is pressed together.</summary>
    const float Bump = 8;

    /// <summary>Metres a second at which a free wheel sinks.</summary>
    const float Sinking = 3;

    /// <summary>Metres a second; below it nothing counts as slipping.</summary>
    const float Slowest = 1;

    /// <summary>What stands on wheels sleeps only when it is slower than this, or a car would never roll off.</summary>
    static readonly (float, float) stillness = (.01f, .01f);

    static readonly List<Wheel> all = [];
    static readonly List<Body> carried = [];

    Push support, ahead, sideways;
    // of the ground at the wheel
    Vector3 drift;
    float softness, lift, rolling, spinBefore;
    int generation;
    // what is asked of it has changed
    bool stirred;

    /// <summary>Before each physics step: all wheels push their bodies.</summary>
    internal static void RollAll(float seconds)
    {
        foreach (var body in carried) body.Wheels.Clear();
        carried.Clear();
        foreach (var wheel in all)
        {
            wheel.body = wheel.GetAbove<Body>();
            if (wheel.body?.Real is null) continue;

            if (wheel.body.Wheels.Count == 0) carried.Add(wheel.body);
            wheel.body.Wheels.Add(wheel);
        }
        foreach (var body in carried) Roll(body, body.Wheels, seconds);
    }

    static void Roll(Body body, List<Wheel> wheels, float seconds)
    {
        if (body.Real.DeactivationThreshold != stillness) body.Real.DeactivationThreshold = stillness;
        if (body.IsSleeping)
        {
            bool rests = true;
            foreach (var wheel in wheels) rests &= wheel.Rests;
            if (rests)
            {
                foreach (var wheel in wheels) (wheel.sunkBefore, wheel.rolledBefore) = (wheel.sunk, wheel.rolled);
                return;
            }
        }

        var (velocity, spin) = body.Expected(seconds);
        BodyMotion motion = new(body, velocity, spin);
        foreach (var wheel in wheels) wheel.Touch(motion, seconds);
        for (int turn = 0; turn < Turns; turn++)
            foreach (var wheel in wheels)
            {
                if (wheel.IsGrounded) wheel.Carry(ref motion);
                wheel.Hold(ref motion, seconds);
            }
        foreach (var wheel in wheels) wheel.Leave(motion, seconds);
        body.Hasten(motion.Velocity - velocity, motion.Spin - spin);
    }

    /// <summary>All is as it was when the body fell asleep.</summary>
    bool Rests =>
        !stirred && (!IsGrounded || Ground.Collider is { Running: true, Carrier: null or { IsActive: false } } ground && ground.Generation == generation);

    void Touch(in BodyMotion motion, float seconds)
    {
        support = ahead = sideways = default;
        drift = default;
        spinBefore = Spin;
        var turn = Transform.Rotation;
        Vector3 up = turn.Up, hub = Transform.Position;
        float size = Transform.Scale.Y, radius = Radius * size, travel = Travel * size;
        (sunkBefore, stirred) = (sunk, false);

        // from above, so that a kerb is felt even by a wheel that is pressed up
        var steered = turn * Steering;
        Tyre tyre = new(new(Width * size / 2, radius, radius));
        if (!Physics.First(new TyreProbe(tyre, steered, body, SceneObject.Layer), hub + up * radius, -up, radius + travel, GroundLayers, false, out var hit))
        {
            Ground = default;
            sunk = MathF.Min(travel, sunk + Sinking * seconds);
            return;
        }

        sunk = hit.Distance - radius;
        generation = hit.Collider.Generation;
        // the sweep knows well how far it went, but on flat ground only roughly where it touched
        tyre.SupportMap(Vector3.Transform(-hit.Normal, steered.Inverted), out var lowest);
        hit.Point = hub - up * sunk + Vector3.Transform(lowest, steered);
        Ground = new() { Collider = hit.Collider, Point = hit.Point, Normal = hit.Normal, SlipAhead = Ground.SlipAhead, SlipSideways = Ground.SlipSideways };
        if (hit.Body is { } under) drift = under.VelocityAt(hit.Point);

        support = motion.Towards(hit.Normal, hit.Point);
        var right = Vector3.Cross(hit.Normal, steered.Forward).Normalized;
        sideways = motion.Towards(right, hit.Point);
        ahead = motion.Towards(Vector3.Cross(right, hit.Normal), hit.Point);
        if (hit.Body is { IsKinematic: false } light)
        {
            support.Ease += light.EaseOfMoving(hit.Point, support.Direction);
            sideways.Ease += light.EaseOfMoving(hit.Point, sideways.Direction);
            ahead.Ease += light.EaseOfMoving(hit.Point, ahead.Direction);
        }

        // as the spring will stand at the end of the step, or a hard one would throw the body up
        float pressed = travel - sunk, over = MathF.Max(-sunk, 0), spring = over > 0 ? Spring * (1 + Bump) : Spring;
        float firmness = Damper + spring * seconds;
        softness = 1 / (firmness * seconds);
        lift = (Spring * pressed + Spring * Bump * over) / firmness;
        // how fast it rolls decides what sliding means
        rolling = MathF.Max(MathF.Abs(motion.Speed(ahead) - Vector3.Dot(drift, ahead.Direction)), MathF.Abs(Spin * radius));
    }

    void Carry(ref BodyMotion motion)
    {
        float rest = motion.Speed(support) - Vector3.Dot(drift, support.Direction) - support.Impulse * support.Ease;
        motion.Take(ref support, MathF.Max((lift - rest) / (support.Ease + softness), 0));
    }

    void Hold(ref BodyMotion motion, float seconds)
    {
        float radius = Radius * Transform.Scale.Y, inertia = MathF.Max(Mass, .1f) * radius * radius / 2;
        float driven = spinBefore + MotorTorque * seconds / inertia, brake = BrakeTorque * seconds / inertia;
        if (!IsGrounded)
        {
            Spin = Maths.MoveTowards(driven, 0, brake);
            return;
        }

        // ice holds everybody less
        float load = support.Impulse * (Ground.Collider.Material?.Friction ?? PhysicsMaterial.Common.Friction) / PhysicsMaterial.Common.Friction;
        float slipAhead = MathF.Abs(Ground.SlipAhead) / GripAhead.BestSlip, slipSideways = MathF.Abs(Ground.SlipSideways) / GripSideways.BestSlip;
        float slip = MathF.Sqrt(slipAhead * slipAhead + slipSideways * slipSideways);
        float mostAhead = load * GripAhead.At(slip), mostSideways = load * GripSideways.At(slip);

        // up to its best slip a tyre gives way like rubber, the more the faster it rolls; standing it just holds
        float giveAhead = rolling * GripAhead.BestSlip / MathF.Max(load * GripAhead.Best, 1e-3f),
            giveSideways = rolling * GripSideways.BestSlip / MathF.Max(load * GripSideways.Best, 1e-3f);
        float across = motion.Speed(sideways) - Vector3.Dot(drift, sideways.Direction) - sideways.Impulse * sideways.Ease;
        float along = motion.Speed(ahead) - Vector3.Dot(drift, ahead.Direction) - ahead.Impulse * ahead.Ease;
        float pushAcross = -across / (sideways.Ease + giveSideways);

        float ease = ahead.Ease + radius * radius / inertia + giveAhead;
        float pushAlong = (driven * radius - along) / ease;
        float spin = driven - pushAlong * radius / inertia;
        if (brake > 0)
        {
            // the brake holds the wheel, or slows it as much as it can
            float slowed = driven - MathF.CopySign(brake, spin);
            float pushSlowed = (slowed * radius - along) / ease;
            pushAlong = (slowed - pushSlowed * radius / inertia) * spin > 0 ? pushSlowed : -along / (ahead.Ease + giveAhead);
        }

        float share = MathF.Sqrt(Square(pushAlong / MathF.Max(mostAhead, 1e-6f)) + Square(pushAcross / MathF.Max(mostSideways, 1e-6f)));
        if (share > 1) (pushAlong, pushAcross) = (pushAlong / share, pushAcross / share);
        motion.Take(ref sideways, pushAcross);
        motion.Take(ref ahead, pushAlong);
        Spin = Maths.MoveTowards(driven - pushAlong * radius / inertia, 0, brake);
    }

    static float Square(float number) => number * number;

    void Leave(in BodyMotion motion, float seconds)
    {
        (rolledBefore, rolled) = (rolled, rolled + Spin * seconds);
        if (rolled > MathF.Tau) (rolledBefore, rolled) = (rolledBefore - MathF.Tau, rolled - MathF.Tau);
        else if (rolled < 0) (rolledBefore, rolled) = (rolledBefore + MathF.Tau, rolled + MathF.Tau);
        if (!IsGrounded) return;

        float surface = Spin * Radius * Transform.Scale.Y, along = motion.Speed(ahead) - Vector3.Dot(drift, ahead.Direction),
            across = motion.Speed(sideways) - Vector3.Dot(drift, sideways.Direction);
        float fastest = MathF.Max(MathF.Max(MathF.Abs(surface), MathF.Abs(along)), Slowest);
        Ground = Ground with { Load = support.Impulse / seconds, SlipAhead = (surface - along) / fastest, SlipSideways = across / fastest };
        if (Ground.Collider.Owner is { IsKinematic: false } under)
            under.AddForceAt(-(support.Direction * support.Impulse + ahead.Direction * ahead.Impulse + sideways.Direction * sideways.Impulse),
                Ground.Point, ForceMode.Impulse);
    }
}
