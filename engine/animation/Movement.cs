namespace Engine;

/// <summary>A pose at a moment, and where the body has got to by then; its lengths are seen from where the clip began.</summary>
public record struct Key(float Time, Pose Pose, Way Way = default);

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
        int numbers = Pose.NumberCount;
        var times = Keys.Select(k => k.Time).ToArray();
        var curves = new Curve[numbers + 4];
        for (int n = 0; n < numbers; n++) curves[n] = new(times, [.. Keys.Select(k => Pose.ReadNumbers(k.Pose)[n])], Loops ? Length : 0);

        // The way of a loop doesn't come back to where it began, so it never runs round.
        Func<Way, float>[] parts = [w => w.Place.X, w => w.Place.Y, w => w.Place.Z, w => w.Heading];
        for (int n = 0; n < 4; n++) curves[numbers + n] = new(times, [.. Keys.Select(k => parts[n](k.Way))], 0);

        Way WayAt(float time) => new(new(curves[numbers].At(time), curves[numbers + 1].At(time), curves[numbers + 2].At(time)), curves[numbers + 3].At(time));

        Pose PoseAt(float time)
        {
            Pose pose = default;
            var to = Pose.Numbers(ref pose);
            for (int n = 0; n < numbers; n++)
            {
                float late = time - Pose.ReadNumbers(lateness)[n] * Loose;
                to[n] = curves[n].At(Loops ? late : Math.Max(late, 0));
            }
            Life.Fill(ref pose, time, Length);
            return pose.SeenFrom(WayAt(time));
        }
        return new(Name, Length, Loops, PoseAt, WayAt, Events);
    }
}

/// <summary>A smooth line through points that never swings beyond them, so that what holds still between two keys does hold still.</summary>
sealed class Curve
{
    readonly float[] times, values, slopes;
    readonly float round;

    /// <param name="round">The time after which the curve begins anew; 0 for one that ends.</param>
    public Curve(float[] times, float[] values, float round)
    {
        this.round = round;
        if (round > 0 && times[^1] < round)
        {
            times = [.. times, round];
            values = [.. values, values[0]];
        }
        (this.times, this.values, slopes) = (times, values, new float[times.Length]);

        int last = times.Length - 1;
        float Rise(int i) => (values[i + 1] - values[i]) / (times[i + 1] - times[i]);
        for (int i = 0; i <= last; i++)
        {
            bool end = i == 0 || i == last;
            if (end && (round == 0 || last < 2)) continue;

            float before = Rise(end ? last - 1 : i - 1), after = Rise(end ? 0 : i);
            slopes[i] = before * after <= 0 ? 0 : 2 * before * after / (before + after);
        }
    }

    public float At(float time)
    {
        if (round > 0) time -= MathF.Floor(time / round) * round;
        if (time <= times[0]) return values[0];
        if (time >= times[^1]) return values[^1];

        int i = 1;
        while (times[i] < time) i++;
        float span = times[i] - times[i - 1], t = (time - times[i - 1]) / span, u = 1 - t;
        return u * u * (1 + 2 * t) * values[i - 1] + t * t * (3 - 2 * t) * values[i] + t * u * (u * slopes[i - 1] - t * slopes[i]) * span;
    }
}
