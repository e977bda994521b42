namespace HollowHunt;

/// <summary>Somebody's hand or foot on the other one, for a part of the time.</summary>
/// <param name="From">Seconds from where both begin.</param>
/// <param name="On">Which part of the other one.</param>
/// <param name="At">Where wrist or ankle is, seen from that part's joint on a man of 1.8 m who stands with his arms out.</param>
public readonly record struct Touch(float From, float To, LimbGoal Limb, Bone On, Vector3 At);

/// <summary>A movement of two: both begin it at once, and meet.</summary>
/// <param name="Apart">Metres between them as they begin, on men of 1.8 m; the first looks at the second.</param>
public sealed record Pair(string Name, Clip First, Clip Second, float Apart)
{
    /// <summary>The second looks away; else at the first.</summary>
    public bool FromBehind { get; init; }

    public Touch[] FirstTouches { get; init; } = [];
    public Touch[] SecondTouches { get; init; } = [];

    public float Length => MathF.Max(First.Length, Second.Length);

    /// <summary>Where the first stands, seen from the second as he would stand face to face with him, and how the second is turned from there.</summary>
    public Vector3 FirstPlace => new(0, 0, Apart);
    public float SecondTurn => FromBehind ? 180 : 0;
}
