namespace HollowHunt;

/// <summary>What a killer does all at once, when its victim has known its face for a moment. Then it is still again.</summary>
public sealed record Jolt
{
    /// <summary>Seconds that a step of it takes, and from one to the next.</summary>
    const float Takes = .034f, Apart = .085f;

    /// <summary>Seconds after the scream.</summary>
    public float At { get; init; } = .52f;
    /// <summary>In how many short steps it gets there.</summary>
    public int Steps { get; init; } = 1;
    /// <summary>How many times as far away it stays until then.</summary>
    public float From { get; init; } = 1;
    /// <summary>Degrees by which it lays its head aside, or whatever its face is on.</summary>
    public float Cocks { get; init; }
    /// <summary>Degrees by which it turns the view over.</summary>
    public float Over { get; init; }
    /// <summary>How many of its heights its face is beside the middle of his view: until then on one side, and from then on on the other.</summary>
    public float Aside { get; init; }

    /// <summary>How much of it has been done, from 0 to 1.</summary>
    public float Done(float passed)
    {
        float done = 0;
        for (int i = 0; i < Steps; i++) done += Maths.SmoothStep((passed - At - i * Apart) / Takes);
        return done / Steps;
    }

    /// <summary>For one that has none of its own.</summary>
    public static Jolt Of(Catch where) => where switch
    {
        Catch.Anywhere => new() { From = 1.3f, Steps = 3 },
        Catch.FromBehind => new() { Over = 26 },
        _ => new() { Over = -34, Steps = 3 },
    };
}
