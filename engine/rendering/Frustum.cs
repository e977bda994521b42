/*
 * Tests boxes and spheres against six planes taken from a world-to-clip matrix. The constructor
 * makes them face inwards with unit normals, so Distance is positive inside; both Sees reject a
 * shape that lies wholly beyond one plane.
 */
namespace Engine;

/// <summary>The space that a camera or a lamp can see.</summary>
public readonly struct Frustum
{
    readonly Vector4 left, right, low, high, near, far;

    /// <param name="toClip">From the world to the space between -1 and 1.</param>
    public Frustum(in Matrix4x4 toClip)
    {
        // Points are row vectors, so each column yields one clip coordinate; the limit -w <= x
        // becomes (w + x) · point >= 0.
        Vector4 x = new(toClip.M11, toClip.M21, toClip.M31, toClip.M41), y = new(toClip.M12, toClip.M22, toClip.M32, toClip.M42);
        Vector4 z = new(toClip.M13, toClip.M23, toClip.M33, toClip.M43), w = new(toClip.M14, toClip.M24, toClip.M34, toClip.M44);
        (left, right) = (Plane(w + x), Plane(w - x));
        (low, high) = (Plane(w + y), Plane(w - y));
        (near, far) = (Plane(w + z), Plane(w - z));
    }

    /// <summary>May see a box that is just outside, never misses one inside.</summary>
    public bool Sees(in Box box)
    {
        Vector3 center = box.Center, half = box.Size / 2;
        return Touches(left, center, half) && Touches(right, center, half) && Touches(near, center, half) &&
            Touches(low, center, half) && Touches(high, center, half) && Touches(far, center, half);
    }

    public bool Sees(Vector3 center, float radius) =>
        Distance(left, center) > -radius && Distance(right, center) > -radius && Distance(near, center) > -radius &&
        Distance(low, center) > -radius && Distance(high, center) > -radius && Distance(far, center) > -radius;

    /// <summary>
    /// W is divided too, which keeps the plane in place; the floor prevents a division by zero.
    /// </summary>
    static Vector4 Plane(Vector4 p) => p / MathF.Max(new Vector3(p.X, p.Y, p.Z).Length(), 1e-12f);

    static float Distance(Vector4 plane, Vector3 point) => plane.X * point.X + plane.Y * point.Y + plane.Z * point.Z + plane.W;

    /// <summary>
    /// Adds the box's reach along the normal: a centre 2 outside with a reach of 3 gives 1, so it
    /// touches.
    /// </summary>
    static bool Touches(Vector4 plane, Vector3 center, Vector3 half) =>
        Distance(plane, center) + MathF.Abs(plane.X) * half.X + MathF.Abs(plane.Y) * half.Y + MathF.Abs(plane.Z) * half.Z >= 0;
}
