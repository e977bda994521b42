namespace HollowHunt;

/// <summary>A piece of the Yard in which something can be tried out. It is built from the middle of its edge at the avenue, with +Z away from there.</summary>
/// <remarks>The scene doesn't run yet while it is built: what is cloned from a template comes with a <see cref="Restocked"/>.</remarks>
/// <param name="Width">Metres along the avenue.</param>
/// <param name="Depth">Metres away from it.</param>
public sealed record Corner(float Width, float Depth, Action<Site> Build)
{
    /// <summary>Metres from the middle of the avenue to the corners.</summary>
    public const float HalfAvenue = 4;

    /// <summary>The plan digs: nothing lies under it but what it builds.</summary>
    public bool HasOwnGround { get; init; }
}

/// <summary>Tells whose corner this is, and whether somebody stands in it.</summary>
public class CornerMark : Behaviour
{
    /// <summary>Before it, on the avenue.</summary>
    public static readonly Vector3 Arrival = new(0, .05f, -1.5f);

    public Exhibit exhibit;
    public Corner corner;

    /// <summary>Whoever stands on the avenue before it counts as well.</summary>
    public bool Has(Vector3 place)
    {
        var at = Transform.ToLocalPoint(place);
        return MathF.Abs(at.X) < corner.Width / 2 && at.Z > -Corner.HalfAvenue && at.Z < corner.Depth;
    }
}
