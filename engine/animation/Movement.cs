namespace Engine;

/// <summary>A pose at a moment, and where the body has got to by then; its lengths are seen from where the clip began.</summary>
public record struct Key(float Time, Pose Pose, Way Way = default)
{
    /// <summary>
    /// Where the hands are, seen from where the clip began. When every key has one, the hand goes from one to the next
    /// through the air, whatever the body does; of the pose's arm only the shoulder counts.
    /// </summary>
    public Handhold? Right { get; init; }
    public Handhold? Left { get; init; }
}

/// <summary>A clip drawn from a few poses: what passes between them flows, and hands and head follow the hips a little late.</summary>
public record Movement(string Name, float Length, bool Loops = false)
{
    /// <summary>In order of time, the first at 0.</summary>
    public Key[] Keys { get; init; }
    public ClipEvent[] Events { get; init; } = [];
    /// <summary>How late the outer parts come: 0 all at once like a machine, 1 like a man, 2 like a rag doll.</summary>
    public float Loose { get; init; } = 1;
    public Liveliness Life { get; init; } = new();

    /// <summary>Seconds that each part comes late. Feet and hands on the ground don't, or they would slide.</summary>
    static readonly Pose lateness = new()
    {
        Chest = new(.03f), Neck = new(.05f), Head = new(.07f), Jaw = .05f,
        Arms = new()
        {
            Out = .04f, Forward = .04f, Twist = .04f, Elbow = .07f, Palm = .08f, Wrist = .11f, ShoulderUp = .02f, ShoulderForward = .02f,
            Curl = .1f, Claw = .1f, Spread = .1f,
        },
    };

    public static implicit operator Clip(Movement movement) => movement.ToClip();

    public Clip ToClip()
    {
        // made when somebody first moves like that
        Curve[] numbers = null;
        GuidedHand right = null, left = null;
        Curve x = Through(k => k.Way.Place.X), y = Through(k => k.Way.Place.Y), z = Through(k => k.Way.Place.Z), heading = Through(k => k.Way.Heading);

        Way WayAt(float time) => new(new(x.At(time), y.At(time), z.At(time)), heading.At(time));

        Pose PoseAt(float time)
        {
            if (numbers == null)
            {
                if (Keys.All(k => k.Right != null)) right = new([.. Keys.Select(k => (k.Time, k.Right.Value))]);
                if (Keys.All(k => k.Left != null)) left = new([.. Keys.Select(k => (k.Time, k.Left.Value))]);
                var curves = new Curve[Pose.NumberCount];
                for (int n = 0; n < curves.Length; n++) curves[n] = Through(k => Pose.ReadNumbers(k.Pose)[n]);
                numbers = curves;
            }
            Pose pose = default;
            var to = Pose.Numbers(ref pose);
            for (int n = 0; n < to.Length; n++)
            {
                float late = time - Pose.ReadNumbers(lateness)[n] * Loose;
                to[n] = numbers[n].At(Loops ? Maths.Repeat(late, Length) : late);
            }
            if (right != null) pose.RightArm = right.At(time, pose, 1);
            if (left != null) pose.LeftArm = left.At(time, pose, -1);
            pose.LeftLeg.Foot.Y += StepOver(time, static p => p.LeftLeg);
            pose.RightLeg.Foot.Y += StepOver(time, static p => p.RightLeg);
            Life.Fill(ref pose, time, Length);
            return pose.SeenFrom(WayAt(time));
        }
        return new(Name, Length, Loops, PoseAt, WayAt, Events);
    }

    /// <summary>How high a foot is lifted that stands elsewhere at the next key.</summary>
    float StepOver(float time, Func<Pose, Leg> leg)
    {
        int next = Array.FindIndex(Keys, k => k.Time > time);
        if (next == 0 || next < 0 && !Loops) return 0;

        Key from = Keys[next < 0 ? Keys.Length - 1 : next - 1], to = next < 0 ? Keys[0] with { Time = Length } : Keys[next];
        Leg a = leg(from.Pose), b = leg(to.Pose);
        if (a.Foot.Y > .03f || b.Foot.Y > .03f) return 0;

        float way = Vector3.Distance(a.Foot, b.Foot);
        return way < .01f ? 0 : MathF.Min(way * .35f, .12f) * MathF.Sin(MathF.PI * (time - from.Time) / (to.Time - from.Time));
    }

    Curve Through(Func<Key, float> value)
    {
        var points = Keys.Select(k => (k.Time, value(k))).ToList();
        if (Loops)
        {
            // A loop goes on past its ends as it begins and as it has ended.
            var (first, last) = (points[0], points[^1]);
            points.Insert(0, (last.Time - Length, last.Item2));
            points.Add((first.Time + Length, first.Item2));
            if (Keys.Length > 1) points.Add((Keys[1].Time + Length, value(Keys[1])));
        }
        return new([.. points]);
    }
}
