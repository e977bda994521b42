namespace HollowHunt;

/// <summary>Four legs walk, trot and gallop: the faster, the longer they are in the air, and the nearer both of a pair step together.</summary>
sealed class FourLegs : Behaviour
{
    /// <summary>Metres a second, seconds for a round, the share of it on the ground, how high a paw is carried, and when each of them comes down.</summary>
    readonly record struct Gait(float Speed, float Round, float Ground, float Lift, float LeftHind, float LeftFore, float RightHind, float RightFore);

    static readonly Gait[] all =
    [
        new(0, 1.15f, .66f, .15f, 0, .22f, .5f, .72f), new(1.6f, .95f, .62f, .17f, 0, .22f, .5f, .72f),
        new(4.6f, .5f, .42f, .2f, 0, .5f, .5f, 1), new(8, .4f, .3f, .25f, 0, .55f, .16f, .72f), new(12, .34f, .23f, .3f, 0, .5f, .1f, .62f),
    ];

    /// <summary>Degrees a second for each radian that it is led aside while its rider looks out of his own eyes.</summary>
    const float Turns = 70;

    public wolfCharacterController drive;
    public playerController body;

    LegWalk legs;
    float speed;

    protected override void OnStart() => legs = Get<LegWalk>();

    protected override void OnFrame()
    {
        speed = Maths.Lerp(speed, body.mainRigidbody.Velocity.OnPlane(Transform.Up).Length(), Maths.Approach(8, Time.FrameTime));
        int next = Array.FindIndex(all, 1, gait => gait.Speed > speed);
        if (next < 0) next = all.Length - 1;
        var (slow, fast) = (all[next - 1], all[next]);
        float share = Maths.Share(slow.Speed, fast.Speed, speed), round = Mix(slow.Round, fast.Round);
        (legs.Ground, legs.Lift) = (Mix(slow.Ground, fast.Ground), Mix(slow.Lift, fast.Lift));
        // what makes a round as long as that
        legs.Cycle = 1.3f + speed * .4f;
        legs.Stride = MathF.Max(speed * round * legs.Cycle / (legs.Cycle - round), 1.4f);
        Set(0, slow.LeftHind, fast.LeftHind);
        Set(1, slow.LeftFore, fast.LeftFore);
        Set(2, slow.RightHind, fast.RightHind);
        Set(3, slow.RightFore, fast.RightFore);
        legs.Rocks = 5 * Maths.Share(4, 10, speed);

        float Mix(float from, float to) => Maths.Lerp(from, to, share);
        void Set(int leg, float from, float to) => legs.Legs[leg] = legs.Legs[leg] with { Phase = Maths.Repeat(Mix(from, to), 1) };
    }

    protected override void OnPhysicsStep()
    {
        if (drive.driving && drive.addExtraRotationPaused) Transform.Turn(Transform.Up, drive.turnAmount * Turns * Time.PhysicsStep);
    }
}
