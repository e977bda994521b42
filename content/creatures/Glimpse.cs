namespace HollowHunt;

/// <summary>Somebody whom a hunter could see in this moment, for the rule by which it notices him: <see cref="Temper.Notices"/>.</summary>
/// <param name="Aside">Degrees from straight ahead.</param>
/// <param name="Speed">Metres a second at which he goes.</param>
/// <param name="Away">Metres a second of that by which he gets away from it; below 0 he comes nearer.</param>
/// <param name="Light">How brightly a lamp of its own lights him.</param>
/// <param name="IsFound">It is after him already.</param>
public readonly record struct Glimpse(float Metres, float Aside, float Speed, float Away, float Light, bool IsFound)
{
    /// <summary>How brightly he stands there, for one that loves light.</summary>
    public float Shines { get; init; }
    /// <summary>He looks at it.</summary>
    public bool Looks { get; init; }
    /// <summary>Others hunt him as well.</summary>
    public bool IsShared { get; init; }
}
