namespace Engine;

/// <summary>
/// Beside an animator: has its body walk on any number of legs. A foot stays where it stands, however uneven the ground
/// is, and steps when the body has gone on.
/// </summary>
/// <remarks>Whoever moves the object decides where it goes. Up is the object's own, so a wall can be ground as well.</remarks>
public sealed class LegWalk : Behaviour
{
    public WalkingLeg[] Legs = [];

    /// <summary>Seconds for a step of each leg when it goes slowly, and the metres of such a round when it runs.</summary>
    public float Cycle = 1, Stride = 1.2f;
    /// <summary>The share of a round that a foot stands.</summary>
    public float Ground = .68f;
    /// <summary>How high a foot is carried.</summary>
    public float Lift = .12f;
    /// <summary>Degrees that a foot rolls from where it is set down to where it leaves the ground.</summary>
    public float Roll = 30;

    /// <summary>How much the body leans with the ground, and how far it sinks in each step.</summary>
    public float Lean = .8f, Bounce = .015f;
    /// <summary>Degrees by which it rocks forward and back in each round.</summary>
    public float Rocks;

    public int GroundLayers = Layers.Everything;
    /// <summary>How far above and below the object ground is looked for.</summary>
    public float Reach = .9f;
    /// <summary>How high its middle is. Then feet also find walls before them and the sides of whatever it stands on; 0 for beasts that don't climb.</summary>
    public float ClimbsFrom;
    /// <summary>0 leaves the legs to the clips: for a leap, or a death.</summary>
    public float Weight = 1;
    /// <summary>The body stays where its clip has it, and only its feet go by the ground.</summary>
    [RunTime] public bool IsLevel;

    /// <summary>A foot has been set down, at this place.</summary>
    public event Action<WalkingLeg, Vector3> SetDown;

    /// <summary>A leg as it is now; places and ways are the world's.</summary>
    struct Step
    {
        public SkeletonLimb Limb;
        public LimbGoal Goal;
        public Bone? Toes;
        /// <summary>Where the ball of the foot is at rest, and how it gets there from the ankle.</summary>
        public Vector3 Home, FromAnkle;
        public float Length;

        public Vector3 HomeBefore, HomeSpeed;
        public Vector3 From, To, Foot, Normal;
        public bool InAir, OverGround;
        public float Swing;
    }

    Step[] steps = [];
    Animator animator;
    /// <summary>What the bones hang on.</summary>
    Transform body;
    Skeleton walked;
    float round, sunk, height, pitch, roll;
    bool placed;

    /// <summary>How far the feet are in their round, from 0 to 1.</summary>
    public float Round => round;

    protected override void OnEnable() => placed = false;

    protected override void OnIkPass(int layer)
    {
        animator ??= Get<Animator>();
        body = animator.Trunk;
        if (walked != animator.Skeleton) Learn();
        float seconds = animator.StepTime;
        if (!placed) Stand();
        if (steps.Length == 0 || Weight <= 0) return;

        float speed = 0, unrest = 0;
        foreach (ref var step in steps.AsSpan())
        {
            var home = body.ToWorldPoint(step.Home);
            var gone = home - step.HomeBefore;
            step.HomeBefore = home;
            // carried to another place
            if (gone.LengthSquared() > 4)
            {
                Stand();
                return;
            }
            if (seconds > 0) step.HomeSpeed = Vector3.Lerp(gone / seconds, step.HomeSpeed, MathF.Exp(-seconds * 12));
            speed = MathF.Max(speed, step.HomeSpeed.Length());
            unrest = MathF.Max(unrest, step.InAir ? 1 : Away(step));
        }

        bool goes = speed > .04f * Stride;
        float size = body.Scale.Y, seconds1 = Cycle / (1 + speed * Cycle / (Stride * size));
        if (goes || unrest > .14f) round = Maths.Repeat(round + seconds / seconds1, 1);
        for (int i = 0; i < steps.Length; i++) Go(ref steps[i], Legs[i], seconds1, goes);
        if (!IsLevel) Carry(seconds);
        foreach (ref readonly var step in steps.AsSpan()) Place(step);
    }

    /// <summary>How far a foot is from where it would stand, in strides.</summary>
    float Away(in Step step)
    {
        var way = body.ToLocalPoint(step.Foot) - step.Home;
        return new Vector2(way.X, way.Z).Length() / Stride;
    }

    void Learn()
    {
        walked = animator.Skeleton;
        steps = new Step[Legs.Length];
        for (int i = 0; i < steps.Length; i++)
        {
            if (walked.FindLimb(Legs[i].UpperBone) is not { } goal)
            {
                Log.Warning($"{Name}: {walked.Name} has no leg {Legs[i].UpperBone}");
                steps = [];
                return;
            }

            var limb = walked.Limbs[(int)goal];
            Bone? toes = null;
            foreach (var bone in walked.Order)
                if (walked.ParentOf(bone) == limb.End) toes ??= bone;
            Vector3 upper = walked.Position(limb.Upper), middle = walked.Position(limb.Middle), ankle = walked.Position(limb.End), ball = walked.Tip(limb.End);
            steps[i] = new()
            {
                Limb = limb, Goal = goal, Toes = toes, Home = ball, FromAnkle = ball - ankle,
                Length = Vector3.Distance(upper, middle) + Vector3.Distance(middle, ankle)
            };
        }
        placed = false;
    }

    /// <summary>Puts all feet where they stand at rest.</summary>
    void Stand()
    {
        placed = true;
        height = pitch = roll = sunk = 0;
        foreach (ref var step in steps.AsSpan())
        {
            step.HomeBefore = body.ToWorldPoint(step.Home);
            (step.HomeSpeed, step.InAir) = (default, false);
            step.Foot = step.From = step.To = GroundBelow(step.HomeBefore, step, out step.Normal, out step.OverGround);
        }
    }

    void Go(ref Step step, WalkingLeg leg, float cycle, bool goes)
    {
        float at = Maths.Repeat(round - leg.Phase, 1), air = 1 - Ground;
        if (at < Ground)
        {
            if (step.InAir)
            {
                step.Foot = step.To;
                step.InAir = false;
                step.Swing = 0;
                if (step.OverGround) SetDown?.Invoke(leg, step.Foot);
            }
            // over a hole there is nothing to stand on
            if (!step.OverGround) step.Foot = GroundBelow(body.ToWorldPoint(step.Home), step, out step.Normal, out step.OverGround);
            return;
        }

        if (!step.InAir)
        {
            // one that stands well needn't step, nor one whose turn is nearly over
            if (!goes && Away(step) < .05f || at > Ground + air * .5f) return;

            (step.InAir, step.From) = (true, step.Foot);
        }
        float swing = step.Swing = (at - Ground) / air;
        var ahead = step.HomeSpeed * cycle * ((1 - swing) * air + Ground / 2);
        step.To = GroundBelow(body.ToWorldPoint(step.Home) + ahead, step, out step.Normal, out step.OverGround);

        // up a step first up and then ahead, down a step the other way round
        var up = body.Up;
        float rise = Vector3.Dot(step.To - step.From, up), share = Maths.SmoothStep(swing);
        float risen = Maths.SmoothStep(Math.Clamp(rise > 0 ? swing * 1.7f : swing * 1.7f - .7f, 0, 1));
        step.Foot = Vector3.Lerp(step.From, step.To, share) + up * (rise * (risen - share) + Lift * body.Scale.Y * MathF.Sin(MathF.PI * MathF.Pow(swing, .8f)));
    }

    /// <summary>Where the ball of the foot comes to rest below a place; without ground, as deep as the leg hangs.</summary>
    Vector3 GroundBelow(Vector3 place, in Step step, out Vector3 normal, out bool found)
    {
        Vector3 up = body.Up, flat = place - up * Vector3.Dot(place - body.Position, up);
        float reach = Reach * body.Scale.Y, thick = step.Home.Y * body.Scale.Y;
        // from above its head there may be a ceiling in between
        float above = ClimbsFrom > 0 ? ClimbsFrom * body.Scale.Y : reach;
        found = ClimbsFrom > 0 && Physics.Line(body.Position + up * above, flat + up * above, out var hit, GroundLayers, triggers: false)
            || Physics.Ray(flat + up * above, -up, out hit, above + reach, GroundLayers, triggers: false)
            || ClimbsFrom > 0 && Physics.Line(flat - up * (reach * .4f), body.Position - up * (reach * .4f), out hit, GroundLayers, triggers: false);
        normal = found ? hit.Normal : up;
        return (found ? hit.Point : flat - up * reach * .3f) + up * thick;
    }

    /// <summary>Lays the body over its feet: as high as they stand in the mean, and leaning as they do.</summary>
    void Carry(float seconds)
    {
        float count = steps.Length, meanX = 0, meanZ = 0, mean = 0;
        foreach (ref readonly var step in steps.AsSpan())
        {
            meanX += step.Home.X / count;
            meanZ += step.Home.Z / count;
            mean += Stands(step) / count;
        }
        float slopeX = 0, slopeZ = 0, wideX = 1e-4f, wideZ = 1e-4f;
        foreach (ref readonly var step in steps.AsSpan())
        {
            float x = step.Home.X - meanX, z = step.Home.Z - meanZ, high = Stands(step) - mean;
            slopeX += x * high;
            slopeZ += z * high;
            wideX += x * x;
            wideZ += z * z;
        }
        float soft = 1 - MathF.Exp(-seconds * 8);
        height += (mean - height) * soft;
        pitch += (-MathF.Atan(slopeZ / wideZ) / Maths.Radians * Lean - pitch) * soft;
        roll += (MathF.Atan(slopeX / wideX) / Maths.Radians * Lean - roll) * soft;

        float bounce = Bounce * (MathF.Cos(round * MathF.Tau * 2) - 1) * MathF.Min(steps[0].HomeSpeed.Length() / Stride * 2, 1);
        var turn = Quaternion.Euler(pitch + Rocks * MathF.Sin(round * MathF.Tau), 0, roll);
        // a leg too short for where it stands pulls the body down
        float over = 0;
        foreach (ref readonly var step in steps.AsSpan())
        {
            if (step.InAir || !step.OverGround) continue;

            var hip = Vector3.Transform(walked.Position(step.Limb.Upper), turn) + new Vector3(0, height + bounce, 0);
            var line = hip - (body.ToLocalPoint(step.Foot) - step.FromAnkle);
            float across = line.X * line.X + line.Z * line.Z, length = step.Length * .995f;
            over = MathF.Max(over, line.Y - MathF.Sqrt(MathF.Max(length * length - across, length * length * .3f)));
        }
        sunk += (over - sunk) * (1 - MathF.Exp(-seconds * 14));
        animator.ShiftBody(new Vector3(0, height + bounce - sunk, 0) * Weight, Quaternion.Slerp(Quaternion.Identity, turn, Weight));
    }

    /// <summary>How high the ground under a foot is, or will be, seen from the object.</summary>
    float Stands(in Step step) =>
        !step.OverGround ? 0 : body.ToLocalPoint(step.InAir ? Vector3.Lerp(step.From, step.To, step.Swing) : step.Foot).Y - step.Home.Y;

    void Place(in Step step)
    {
        // the foot rolls over its ball: behind the body the heel is up
        float behind = (step.Home.Z - body.ToLocalPoint(step.Foot).Z) / Stride, heel = Math.Clamp(behind * 2, -.5f, .7f) * Roll;
        if (step.InAir) heel += Roll * 1.4f * MathF.Sin(MathF.PI * MathF.Pow(step.Swing, .7f));
        var ground = Quaternion.Slerp(Quaternion.Identity, Quaternion.Between(body.Up, step.Normal), .8f) * body.Rotation;
        var turn = body.Rotation * Quaternion.About(Vector3.UnitX, heel);
        animator.SetIkPosition(step.Goal, step.Foot - Vector3.Transform(step.FromAnkle * body.Scale, turn));
        animator.SetIkRotation(step.Goal, turn);
        animator.SetIkPositionWeight(step.Goal, Weight);
        animator.SetIkRotationWeight(step.Goal, Weight);
        if (step.Toes is { } toes) animator.SetToes(step.Goal, toes, Quaternion.Slerp(ground, turn, step.InAir ? MathF.Sin(MathF.PI * step.Swing) * .8f : 0));
    }
}

/// <summary>A leg that walks.</summary>
/// <param name="UpperBone">The bone that its limb begins with.</param>
/// <param name="Phase">When in a round it is set down, from 0 to 1.</param>
public readonly record struct WalkingLeg(string UpperBone, float Phase);
