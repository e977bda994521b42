namespace Engine;

/// <summary>A way of going from foot to foot. The feet stay where they stand, whatever the numbers; all lengths are metres on a man of 1.8 m.</summary>
public record Gait(string Name)
{
    const float Round = MathF.Tau;

    /// <summary>How the body holds itself besides the steps.</summary>
    public Pose Posture { get; init; } = Pose.Standing;

    /// <summary>Metres a second, forward and to the right.</summary>
    public float Speed { get; init; }
    public float Sideways { get; init; }
    /// <summary>Degrees a second to the right.</summary>
    public float Turning { get; init; }
    /// <summary>Degrees to the right that hips and feet look away from where the chest looks.</summary>
    public float Facing { get; init; }
    /// <summary>Seconds for a step of each foot.</summary>
    public float Cycle { get; init; } = 1;

    /// <summary>The share of the cycle at which whoever has stood begins, so that his feet needn't slide.</summary>
    public float? SetsOut { get; init; }

    /// <summary>The share of the cycle that a foot is on the ground; below a half the body flies between the steps.</summary>
    public float Ground { get; init; } = .6f;
    /// <summary>How high a foot is carried.</summary>
    public float Lift { get; init; } = .07f;
    /// <summary>Degrees that the toes are up when the heel meets the ground; below 0 the toes meet it first.</summary>
    public float HeelStrike { get; init; } = 18;
    /// <summary>Degrees that the heel is up when the toes leave the ground.</summary>
    public float PushOff { get; init; } = 45;

    /// <summary>How much higher the hips are over the standing leg than between two steps; running bodies sink instead.</summary>
    public float Bounce { get; init; } = .025f;
    /// <summary>How far the weight moves over the standing foot.</summary>
    public float Sway { get; init; } = .02f;
    /// <summary>Degrees that the hips turn with the swinging leg, and sink on its side.</summary>
    public float HipSwing { get; init; } = 7;
    public float HipDrop { get; init; } = 4;
    /// <summary>Degrees that the chest turns against the hips.</summary>
    public float ChestSwing { get; init; } = 9;
    /// <summary>Degrees that the body bows at each step.</summary>
    public float Nod { get; init; } = 1.5f;

    public float ArmSwing { get; init; } = 24;
    public float ElbowSwing { get; init; } = 14;

    /// <summary>How much the body hesitates between two steps: 0 flows, 1 comes to a stand.</summary>
    public float Halting { get; init; }
    /// <summary>How much worse the right leg serves than the left: it comes late, low and turned out, and the body falls onto the left. 0 to 1.</summary>
    public float Lame { get; init; }
    /// <summary>Leaps with both feet at once.</summary>
    public bool Together { get; init; }
    /// <summary>How much of the way the feet are carried along instead of stepping, for those whose feet nobody sees: 0 to 1.</summary>
    public float Floating { get; init; }
    /// <summary>On hands and feet; the hands are set down across from the feet.</summary>
    public bool OnHands { get; init; }

    public Liveliness Life { get; init; } = new() { Depth = 0 };
    /// <summary>Whatever else this gait does: gets the pose and the share of the cycle, counted from when the left foot is set down.</summary>
    public Func<Pose, float, Pose> Touch { get; init; }

    public static implicit operator Clip(Gait gait) => gait.ToClip();

    public Clip ToClip() =>
        new(Name, Cycle, true, time => At(Share(time)), time => new(new Vector3(Sideways, 0, Speed) * Cycle * Share(time), Turning * Cycle * Share(time)))
        {
            SetsOut = SetsOut
        };

    float RightDown => (Together ? 0 : .5f) + .08f * Lame;

    /// <summary>The share of the way of one cycle that is done at a time.</summary>
    float Share(float time)
    {
        float even = time / Cycle;
        // Twice in a cycle, shortly after a foot was set down, the body slows.
        return even - Halting * .95f / (2 * Round) * MathF.Sin(2 * Round * (even - .12f)) - Halting * .95f / (2 * Round) * MathF.Sin(2 * Round * .12f);
    }

    Pose At(float share)
    {
        var pose = Posture;
        float stand = Ground / 2;
        float Wave(float shift) => MathF.Cos(Round * (share - shift));

        pose.LeftLeg = Step(pose.LeftLeg, -1, share, 0);
        pose.RightLeg = Step(pose.RightLeg, 1, share - RightDown, Lame);

        float overLeft = Wave(stand), beats = Together ? 1 : 2, twice = MathF.Cos(beats * Round * (share - stand));
        pose.Hips += new Vector3(-Sway * overLeft, Bounce * (twice - 1) / 2, 0);
        pose.HipsTurn += new Vector3(Nod * -twice, HipSwing * Wave(0), -HipDrop * overLeft);
        pose.Waist += new Vector3(0, -ChestSwing * Wave(.03f), HipDrop * .8f * Wave(stand + .04f));
        pose.Chest += new Vector3(Nod * MathF.Cos(beats * Round * (share - stand - .1f)), -ChestSwing * .5f * Wave(.06f), HipDrop * .3f * overLeft);
        pose.Neck.Y += (ChestSwing * 1.5f - HipSwing) * .5f * Wave(.05f) * (1 - pose.HeadSteady);
        pose.Head.Y += (ChestSwing * 1.5f - HipSwing) * .5f * Wave(.05f) * (1 - pose.HeadSteady);

        int across = Together ? 1 : -1;
        pose.LeftArm = Swing(pose.LeftArm, -1, across * Wave(.03f), across * Wave(.09f), share - .5f);
        pose.RightArm = Swing(pose.RightArm, 1, Wave(.03f), Wave(.09f), Together ? share - .5f : share);

        if (Lame > 0)
        {
            // The weight falls onto the sound leg and is hauled off it again.
            float fall = MathF.Exp(-8 * MathF.Abs(Maths.Repeat(share + .38f, 1) - .5f)) * Lame;
            pose.Hips += new Vector3(-.03f, -.05f, 0) * fall;
            pose.HipsTurn += new Vector3(5, 0, 5) * fall;
            pose.Waist += new Vector3(6, 0, 5) * fall;
            pose.Chest += new Vector3(4, 0, 4 * Wave(.25f)) * fall;
        }
        if (Facing != 0)
        {
            pose.HipsTurn.Y += Facing;
            pose.TurnTorso(-Facing);
        }
        if (Touch != null) pose = Touch(pose, share);
        Life.Fill(ref pose, share * Cycle, Cycle);
        return pose;
    }

    Leg Step(Leg leg, int side, float share, float lame)
    {
        share -= MathF.Floor(share);
        float ground = Ground + .06f * lame, lift = Lift * (1 - .75f * lame);
        Vector3 way = new Vector3(Sideways, 0, Speed) * Cycle * (1 - Floating);

        // Where the foot stands, seen from a body that goes on: half of the way that it stands for lies ahead when it is set down.
        float along;
        if (share < ground)
        {
            along = ground / 2 - share;
            float s = share / ground;
            leg.Heel -= HeelStrike * (1 - Smooth(s / (HeelStrike >= 0 ? .16f : .3f)));
            leg.Heel += PushOff * (1 - lame * .5f) * Smooth((s - .55f) / .45f) * Smooth((s - .55f) / .45f);
        }
        else
        {
            // Leaves and meets the ground at the ground's own speed.
            float s = (share - ground) / (1 - ground), air = 1 - ground, r = 1 - s;
            along = r * r * (1 + 2 * s) * -ground / 2 + s * s * (3 - 2 * s) * ground / 2 + s * r * (s - r) * air;
            leg.Foot.Y += lift * MathF.Sin(MathF.PI * MathF.Pow(s, .8f));
            leg.Heel += PushOff * (1 - lame * .5f) * (1 - Smooth(s / .75f)) - HeelStrike * Smooth((s - .35f) / .65f);
            leg.FootOut += 25 * lame * MathF.Sin(MathF.PI * s);
        }
        float turn = Facing + along * Turning * Cycle;
        if (turn != 0) leg = Around(leg, side, turn);
        leg.Foot += new Vector3(side * way.X, way.Y, way.Z) * along;
        return leg;
    }

    /// <summary>A foot that is led round the body.</summary>
    static Leg Around(Leg leg, int side, float degrees)
    {
        Pose pose = default;
        (pose.LeftLeg, pose.RightLeg) = (leg, leg);
        pose = pose.SeenFrom(new Way(default, -degrees));
        return side < 0 ? pose.LeftLeg : pose.RightLeg;
    }

    Arm Swing(Arm arm, int side, float swing, float late, float share)
    {
        if (OnHands)
        {
            var hand = Step(new() { Foot = arm.Hand }, side, share + .08f, 0);
            return arm with { Hand = hand.Foot, Planted = 1, Wrist = arm.Wrist + hand.Foot.Y * 200, ShoulderForward = arm.ShoulderForward + 8 * swing };
        }
        return arm with
        {
            Forward = arm.Forward + ArmSwing * swing,
            Elbow = arm.Elbow + ElbowSwing * (late + 1) / 2,
            ShoulderForward = arm.ShoulderForward + ArmSwing * .15f * swing,
            Wrist = arm.Wrist + ArmSwing * .25f * late,
        };
    }

    static float Smooth(float t) => Maths.SmoothStep(t);
}
