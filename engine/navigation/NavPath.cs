namespace Engine;

public enum NavStatus
{
    /// <summary>The path leads to the goal.</summary>
    Complete,
    /// <summary>The path ends at the nearest point that can be reached.</summary>
    Partial,
    /// <summary>There is no path: one of the ends is far from all ground.</summary>
    Invalid,
}

/// <summary>The corners of a way over the ground. Reused for path after path, it soon allocates nothing.</summary>
public sealed class NavPath
{
    Vector3[] corners = new Vector3[16];
    NavCrossing[] crossings = new NavCrossing[16];

    /// <summary>The sides and exits that the path leads through, the polygon where it starts, and for what they were found.</summary>
    internal readonly List<int> Way = [];
    internal int StartPolygon, AreaMask;
    internal Vector3 Start, Goal;
    internal object MapState;

    public NavStatus Status { get; internal set; } = NavStatus.Invalid;

    public int Count { get; private set; }

    /// <summary>The first corner is where the path begins, the last where it ends.</summary>
    public Vector3 this[int corner] => Corners[corner];

    public ReadOnlySpan<Vector3> Corners => corners.AsSpan(0, Count);

    /// <summary>What leads from a corner to the next; null for plain ground.</summary>
    public NavCrossing CrossingFrom(int corner) => crossings[corner];

    public float Length => LengthFrom(0);

    public float LengthFrom(int corner)
    {
        float length = 0;
        for (int i = corner + 1; i < Count; i++) length += Vector3.Distance(corners[i - 1], corners[i]);
        return length;
    }

    public void Clear()
    {
        Count = 0;
        Status = NavStatus.Invalid;
    }

    internal void Add(Vector3 corner, NavCrossing crossing = null)
    {
        if (Count > 1 && crossings[Count - 1] is null && crossings[Count - 2] is null && IsStraight(corners[Count - 2], corners[Count - 1], corner)) Count--;
        if (Count == corners.Length)
        {
            Array.Resize(ref corners, Count * 2);
            Array.Resize(ref crossings, Count * 2);
        }
        corners[Count] = corner;
        crossings[Count++] = crossing;
    }

    internal void CutTo(int count) => Count = count;

    /// <summary>Whether a corner is none, because the path goes straight on there.</summary>
    static bool IsStraight(Vector3 before, Vector3 corner, Vector3 after)
    {
        float x = after.X - before.X, z = after.Z - before.Z;
        return MathF.Abs(x * (corner.Z - before.Z) - z * (corner.X - before.X)) <= 1e-3f * MathF.Sqrt(x * x + z * z);
    }
}
