/*
 * Keeps a box as two corners and derives the rest from them; growing or moving it returns a new
 * box. Nothing sorts the corners, so Min must not exceed Max on any axis.
 */
namespace Engine;

/// <summary>A box along the axes.</summary>
public record struct Box(Vector3 Min, Vector3 Max)
{
    public readonly Vector3 Center => (Min + Max) / 2;
    public readonly Vector3 Size => Max - Min;

    public static Box Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty) return default;

        // Starts at a real point, since a default box would draw the origin in.
        Box box = new(points[0], points[0]);
        foreach (var point in points) box = box.With(point);
        return box;
    }

    public readonly Box With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));
    public readonly Box With(Box other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));
    /// <summary>
    /// A negative amount beyond half the size puts Min past Max, and Contains then finds nothing.
    /// </summary>
    public readonly Box Grown(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    /// <summary>The box along the axes around this one after it was turned, sized and moved.</summary>
    public readonly Box Moved(in Matrix4x4 by)
    {
        Vector3 half = Size / 2, center = Vector3.Transform(Center, by);
        // Rows are the turned axes; absolute values add up the farthest corner's reach. Half sizes
        // of 1, turned 45 degrees about Y, reach 1.41 along X and Z.
        Vector3 reach = Vector3.Abs(new Vector3(by.M11, by.M12, by.M13)) * half.X +
            Vector3.Abs(new Vector3(by.M21, by.M22, by.M23)) * half.Y + Vector3.Abs(new Vector3(by.M31, by.M32, by.M33)) * half.Z;
        return new(center - reach, center + reach);
    }

    public readonly bool Contains(Vector3 p) =>
        p.X >= Min.X && p.Y >= Min.Y && p.Z >= Min.Z && p.X <= Max.X && p.Y <= Max.Y && p.Z <= Max.Z;

    /// <summary>
    /// Sharing just a face or corner counts.
    /// </summary>
    public readonly bool Touches(Box o) =>
        Min.X <= o.Max.X && Max.X >= o.Min.X && Min.Y <= o.Max.Y && Max.Y >= o.Min.Y && Min.Z <= o.Max.Z && Max.Z >= o.Min.Z;
}
