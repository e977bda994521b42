namespace Engine;

/// <summary>Casts: what a ray or a moving shape meets first, or everything on its way.</summary>
/// <remarks>
/// All take a mask of layers, see triggers unless asked not to, ignore colliders that they start inside, and see
/// objects where their transforms stand now. A sweep without length meets what the shape overlaps. The directions may
/// have any length. "All" fills the caller's list or span, nearest first unless asked not to sort, and answers how many.
/// </remarks>
partial class Physics
{
    public static bool Ray(Vector3 from, Vector3 direction, out Hit hit, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true)
    {
        hit = default;
        return false;
    }

    public static bool Ray(Vector3 from, Vector3 direction, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true) => false;

    public static int RayAll(Vector3 from, Vector3 direction, List<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;

    public static int RayAll(Vector3 from, Vector3 direction, Span<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;

    public static bool Line(Vector3 from, Vector3 to, out Hit hit, int layers = Layers.Everything, bool triggers = true)
    {
        hit = default;
        return false;
    }

    public static bool Line(Vector3 from, Vector3 to, int layers = Layers.Everything, bool triggers = true) => false;

    public static int LineAll(Vector3 from, Vector3 to, List<Hit> hits, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;

    public static int LineAll(Vector3 from, Vector3 to, Span<Hit> hits, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;

    public static bool SphereCast(Vector3 center, float radius, Vector3 direction, out Hit hit, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true)
    {
        hit = default;
        return false;
    }

    public static bool SphereCast(Vector3 center, float radius, Vector3 direction, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true) => false;

    public static int SphereCastAll(Vector3 center, float radius, Vector3 direction, List<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;

    public static int SphereCastAll(Vector3 center, float radius, Vector3 direction, Span<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;

    /// <param name="end1">The centre of the ball at one end.</param>
    public static bool CapsuleCast(Vector3 end1, Vector3 end2, float radius, Vector3 direction, out Hit hit, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true)
    {
        hit = default;
        return false;
    }

    public static bool CapsuleCast(Vector3 end1, Vector3 end2, float radius, Vector3 direction, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true) => false;

    public static int CapsuleCastAll(Vector3 end1, Vector3 end2, float radius, Vector3 direction, List<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;

    public static int CapsuleCastAll(Vector3 end1, Vector3 end2, float radius, Vector3 direction, Span<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;

    public static bool BoxCast(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, out Hit hit, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true)
    {
        hit = default;
        return false;
    }

    public static bool BoxCast(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true) => false;

    public static int BoxCastAll(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, List<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;

    public static int BoxCastAll(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, Span<Hit> hits, float length = float.PositiveInfinity, int layers = Layers.Everything, bool triggers = true, bool sorted = true) => 0;
}
