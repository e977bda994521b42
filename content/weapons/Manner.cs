namespace HollowHunt;

/// <summary>How somebody of the AI fights with a gun: each has its reach and its rhythm.</summary>
/// <param name="Near">How near he comes to whom he fights, in metres.</param>
/// <param name="Reach">From how far he fires.</param>
/// <param name="Rate">Seconds from one pull of the trigger to the next.</param>
public sealed record Manner(float Near, float Reach, float Rate)
{
    /// <summary>The least and the most seconds for which he goes on firing, and</summary>
    public Vector2 Burst { get; init; }
    /// <summary>between that.</summary>
    public Vector2 Pause { get; init; }
    /// <summary>Share of what the gun does in a player's hands.</summary>
    public float Harm { get; init; }
}
