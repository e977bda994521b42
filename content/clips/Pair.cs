namespace HollowHunt;

/// <summary>Somebody's hand or foot on the other one, for a part of the time.</summary>
/// <param name="From">Seconds from where both begin.</param>
/// <param name="On">Which part of the other one.</param>
/// <param name="At">Where wrist or ankle is, seen from that part's joint on a man of 1.8 m who stands with his arms out.</param>
public readonly record struct HandOn(float From, float To, LimbGoal Limb, Bone On, Vector3 At);

/// <summary>What one of two does to the other.</summary>
/// <param name="At">Seconds from where both begin.</param>
/// <param name="Throws">Metres a second, as the one who is hurt sees it.</param>
public readonly record struct Outcome(float At, float Amount, Vector3 Throws = default)
{
    public bool Kills { get; init; }
    public bool Bleeds { get; init; }
    /// <summary>From then on he lies there, or flies.</summary>
    public bool Falls { get; init; } = true;
}

/// <summary>A movement of two: both begin it at once, and meet.</summary>
/// <param name="Apart">Metres between them as they begin, on men of 1.8 m; the first looks at the second. 0 where the place says it.</param>
public sealed record Pair(string Name, Clip First, Clip Second, float Apart)
{
    /// <summary>The second looks away; else at the first.</summary>
    public bool FromBehind { get; init; }

    /// <summary>Metres that the second needs on his way down: past the first, or below 0 away from him.</summary>
    public float Room { get; init; }
    /// <summary>Also for a second who reels, and can't do anything about it.</summary>
    public bool Finishes { get; init; }

    /// <summary>The first goes up and over things.</summary>
    public bool Climbs { get; init; }

    public HandOn[] FirstTouches { get; init; } = [];
    public HandOn[] SecondTouches { get; init; } = [];

    /// <summary>To the second.</summary>
    public Outcome? Does { get; init; }
    public (float At, Sound What)[] Heard { get; init; } = [];

    public float Length => MathF.Max(First.Length, Second.Length);

    /// <summary>Where the first stands, seen from the second as he would stand face to face with him, and how the second is turned from there.</summary>
    public Vector3 FirstPlace => new(0, 0, Apart);
    public float SecondTurn => FromBehind ? 180 : 0;
}
