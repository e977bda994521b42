namespace HollowHunt;

/// <summary>Hops once a beat, and sees only who moves on it; the lower its weight slides, the faster it goes.</summary>
/// <param name="Lids">Of eyes that open on the beat alone.</param>
/// <param name="High">Metres from the foot of the rod to the weight, at first and at last.</param>
/// <param name="Beat">Seconds from one beat to the next, at first and at last.</param>
public sealed record Ticks(string Rod, string Weight, string[] Lids, Vector2 High, Vector2 Beat) : Form
{
    /// <summary>Degrees by which an eye is turned up behind its lid.</summary>
    public const float Shut = 82;
}
