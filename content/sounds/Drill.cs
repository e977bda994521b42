namespace HollowHunt;

/// <summary>When hands do what while they change a magazine, in seconds, seen and heard alike: no gun is loaded like another.</summary>
public sealed record Drill
{
    /// <summary>The magazine begins to come out.</summary>
    public const float Opens = .14f;

    /// <summary>It is out, another has been taken from the belt, is at the gun, and is in.</summary>
    public float Out { get; init; } = .23f;
    public float Taken { get; init; } = .54f;
    public float There { get; init; } = .76f;
    public float In { get; init; } = .84f;

    /// <summary>Degrees by which it comes askew, its front first, to be rocked upright.</summary>
    public float Rocks { get; init; }
    /// <summary>The palm strikes it home from below; 0 if it doesn't.</summary>
    public float Slaps { get; init; }

    /// <summary>A hand draws the bolt; 0 if it has stayed open since the last shot.</summary>
    public float Draws { get; init; }
    /// <summary>It comes forward, and the hands are back.</summary>
    public float Lets { get; init; } = 1.12f;
    public float Ends { get; init; } = 1.42f;

    /// <summary>It sits, and the hand is free again.</summary>
    public float Sits => MathF.Max(In, Slaps) + .06f;

    /// <summary>Quickly up into the grip, and a thumb lets the slide go.</summary>
    public static readonly Drill Handgun = new();
    /// <summary>Hooked in at its front and rocked back until it catches.</summary>
    public static readonly Drill Rocked = new() { Out = .34f, Taken = .68f, There = .98f, In = 1.2f, Rocks = 22, Lets = 1.55f, Ends = 1.95f };
    /// <summary>Put in anyhow and slapped home.</summary>
    public static readonly Drill Slapped = new() { Taken = .5f, There = .7f, In = .79f, Slaps = 1.02f, Draws = 1.26f, Lets = 1.4f, Ends = 1.72f };
}
