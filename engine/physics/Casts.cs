/*
 * Finds what lies on a straight way, for a ray, a line between two points, a ball, a capsule or a
 * box. The public methods turn their arguments into a probe, a start, a direction and a length,
 * and pass these to First for a yes or no with one hit, or to All for everything met. All leaves
 * its finds in the shared hitsOnWay, from which Copy fills the caller's list or span and gets the
 * count. Ball, Capsule and Cuboid make the probes that have a size, and keep radius and half
 * extents from falling below Thinnest.
 */
using Jitter2.Collision;

namespace Engine;

/// <summary>Casts: what a ray or a moving shape meets first, or everything on its way.</summary>
/// <remarks>
/// All take a mask of layers, see triggers unless asked not to, ignore colliders that they start inside, and see
/// objects where their transforms stand now. A sweep without length meets what the shape overlaps. Directions may have
/// any length. "All" fills the caller's list or span, nearest first unless asked not to sort, and answers how many.
/// </remarks>
partial class Physics
{
    /// <summary>No shape can be thinner.</summary>
    const float Thinnest = 1e-4f;

    /// <summary>
    /// A ray has neither size nor turn, so a default probe is enough. Unless a length is given, it
    /// has no end.
    /// </summary>
    public static bool Ray(Vector3 from, Vector3 direction, out Hit hit, float length = float.PositiveInfinity, int layers = Layers.Everything,
        bool triggers = true) =>
        First(default(RayProbe), from, direction, length, layers, triggers, out hit);

    /// <summary>
    /// Runs the same search as the overload with a hit and drops what it found, so it is no
    /// cheaper.
    /// </summary>
    public static bool Ray(Vector3 from, Vector3 direction, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true) =>
        First(default(RayProbe), from, direction, length, layers, triggers, out _);

    public static int RayAll(Vector3 from, Vector3 direction, List<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything,
        bool triggers = true, bool sorted = true)
    {
        // Sorting is left to All, before anything is copied. No other cast may come between this
        // call and Copy, as both work on the same hitsOnWay.
        All(default(RayProbe), from, direction, length, layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    public static int RayAll(Vector3 from, Vector3 direction, Span<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything,
        bool triggers = true, bool sorted = true)
    {
        // All isn't told how much room the span has, so a short span doesn't shorten the search.
        All(default(RayProbe), from, direction, length, layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    /// <summary>
    /// The difference of the points serves as direction without being normalized, and the distance
    /// goes along as the length: from (0, 0, 0) to (0, 3, 4) the cast is 5 long.
    /// </summary>
    public static bool Line(Vector3 from, Vector3 to, out Hit hit, int layers = Layers.Everything, bool triggers = true) =>
        First(default(RayProbe), from, to - from, Vector3.Distance(from, to), layers, triggers, out hit);

    public static bool Line(Vector3 from, Vector3 to, int layers = Layers.Everything, bool triggers = true) =>
        First(default(RayProbe), from, to - from, Vector3.Distance(from, to), layers, triggers, out _);

    public static int LineAll(Vector3 from, Vector3 to, List<Hit> hits, int layers = Layers.Everything, bool triggers = true, bool sorted = true)
    {
        All(default(RayProbe), from, to - from, Vector3.Distance(from, to), layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    public static int LineAll(Vector3 from, Vector3 to, Span<Hit> hits, int layers = Layers.Everything, bool triggers = true, bool sorted = true)
    {
        All(default(RayProbe), from, to - from, Vector3.Distance(from, to), layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    public static bool SphereCast(Vector3 center, float radius, Vector3 direction, out Hit hit, float length = float.PositiveInfinity,
        int layers = Layers.Everything, bool triggers = true) =>
        First(Ball(radius), center, direction, length, layers, triggers, out hit);

    public static bool SphereCast(Vector3 center, float radius, Vector3 direction, float length = float.PositiveInfinity, int layers = Layers.Everything,
        bool triggers = true) =>
        First(Ball(radius), center, direction, length, layers, triggers, out _);

    public static int SphereCastAll(Vector3 center, float radius, Vector3 direction, List<Hit> hits, float length = float.PositiveInfinity,
        int layers = Layers.Everything, bool triggers = true, bool sorted = true)
    {
        All(Ball(radius), center, direction, length, layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    public static int SphereCastAll(Vector3 center, float radius, Vector3 direction, Span<Hit> hits, float length = float.PositiveInfinity,
        int layers = Layers.Everything, bool triggers = true, bool sorted = true)
    {
        All(Ball(radius), center, direction, length, layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    /// <param name="end1">The centre of the ball at one end.</param>
    public static bool CapsuleCast(Vector3 end1, Vector3 end2, float radius, Vector3 direction, out Hit hit, float length = float.PositiveInfinity,
        int layers = Layers.Everything, bool triggers = true) =>
        First(Capsule(end1, end2, radius), (end1 + end2) / 2, direction, length, layers, triggers, out hit);

    /// <summary>
    /// The probe holds only size and turn, not place. The cast therefore has to start at the
    /// midpoint of the two ends, around which Capsule builds its probe.
    /// </summary>
    public static bool CapsuleCast(Vector3 end1, Vector3 end2, float radius, Vector3 direction, float length = float.PositiveInfinity,
        int layers = Layers.Everything, bool triggers = true) =>
        First(Capsule(end1, end2, radius), (end1 + end2) / 2, direction, length, layers, triggers, out _);

    public static int CapsuleCastAll(Vector3 end1, Vector3 end2, float radius, Vector3 direction, List<Hit> hits, float length = float.PositiveInfinity,
        int layers = Layers.Everything, bool triggers = true, bool sorted = true)
    {
        All(Capsule(end1, end2, radius), (end1 + end2) / 2, direction, length, layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    public static int CapsuleCastAll(Vector3 end1, Vector3 end2, float radius, Vector3 direction, Span<Hit> hits, float length = float.PositiveInfinity,
        int layers = Layers.Everything, bool triggers = true, bool sorted = true)
    {
        All(Capsule(end1, end2, radius), (end1 + end2) / 2, direction, length, layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    /// <summary>
    /// The half size runs from the centre to the faces, so (1, 1, 1) sweeps a box two units wide.
    /// </summary>
    public static bool BoxCast(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, out Hit hit, float length = float.PositiveInfinity,
        int layers = Layers.Everything, bool triggers = true) =>
        First(Cuboid(halfSize, rotation), center, direction, length, layers, triggers, out hit);

    public static bool BoxCast(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, float length = float.PositiveInfinity,
        int layers = Layers.Everything, bool triggers = true) =>
        First(Cuboid(halfSize, rotation), center, direction, length, layers, triggers, out _);

    public static int BoxCastAll(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, List<Hit> hits,
        float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true)
    {
        All(Cuboid(halfSize, rotation), center, direction, length, layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    public static int BoxCastAll(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, Span<Hit> hits,
        float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true)
    {
        All(Cuboid(halfSize, rotation), center, direction, length, layers, triggers, sorted);
        return Copy(hitsOnWay, hits);
    }

    /// <summary>
    /// A ball is the same however it is turned, so it gets no turn, and it reaches one radius along
    /// each axis of the world.
    /// </summary>
    static ShapeProbe<SupportPrimitives.Sphere> Ball(float radius)
    {
        // Zero and negative radii both become Thinnest; the sign isn't dropped here as it is for a
        // box.
        radius = MathF.Max(radius, Thinnest);
        return new(SupportPrimitives.CreateSphere(radius), Quaternion.Identity, new(radius));
    }

    static ShapeProbe<SupportPrimitives.Capsule> Capsule(Vector3 end1, Vector3 end2, float radius)
    {
        radius = MathF.Max(radius, Thinnest);
        // Half the way between the ends, since the probe lies around their midpoint. Swapping the
        // ends only flips this vector, which gives the same capsule.
        var axis = (end2 - end1) / 2;
        float half = axis.Length();
        // The capsule is made upright along Y and then turned onto its axis. Where both ends
        // coincide there is no direction to turn to, so it stays unturned and is a ball. The last
        // argument is its reach along the world's axes: ends (0, 0, 0) and (4, 0, 0) with radius 1
        // give a half length of 2 and a reach of (3, 1, 1).
        return new(SupportPrimitives.CreateCapsule(radius, half), half > 0 ? Quaternion.Between(Vector3.UnitY, axis) : Quaternion.Identity,
            Vector3.Abs(axis) + new Vector3(radius));
    }

    static ShapeProbe<SupportPrimitives.Box> Cuboid(Vector3 half, Quaternion turn)
    {
        // Signs are dropped, as a mirrored box is the same box, and flat sides get the least
        // thickness: (1, 0, -2) becomes (1, .0001, 2).
        half = Vector3.Max(Vector3.Abs(half), new(Thinnest));
        // Half the size of the upright box that encloses the turned one: each own axis adds its
        // share to each axis of the world. Half extents (2, 1, 1) turned by 45 degrees about Z
        // reach about 2.12 along X and Y, and 1 along Z.
        var reach = Vector3.Abs(turn.Right) * half.X + Vector3.Abs(turn.Up) * half.Y + Vector3.Abs(turn.Forward) * half.Z;
        return new(SupportPrimitives.CreateBox(half), turn, reach);
    }
}
