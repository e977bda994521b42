/*
 * Computes gradient noise for eight points at once, one in each lane of a 256-bit vector. Points8
 * keeps the points as separate X, Y and Z vectors, the layout in which Noise8.At takes its
 * coordinates. At finds the unit cell around each point, draws a slope for each of the cell's
 * eight corners by hashing, and blends the eight heights. It uses no table and no state.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Eight points at once.</summary>
struct Points8(Vector256<float> x, Vector256<float> y, Vector256<float> z)
{
    public Vector256<float> X = x, Y = y, Z = z;

    public Points8(Vector3 p) : this(Vector256.Create(p.X), Vector256.Create(p.Y), Vector256.Create(p.Z)) { }

    /// <summary>Fewer than eight are filled up with the last.</summary>
    public Points8(ReadOnlySpan<Vector3> points) : this(points[^1])
    {
        // All lanes hold the last point already, so a, b, c become a, b, c, c, c, c, c, c. An
        // empty span throws before this, and more than eight points throw here.
        for (int i = 0; i < points.Length; i++)
        {
            X = X.WithElement(i, points[i].X);
            Y = Y.WithElement(i, points[i].Y);
            Z = Z.WithElement(i, points[i].Z);
        }
    }

    public readonly Vector3 this[int i] => new(X[i], Y[i], Z[i]);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly Vector256<float> Along(Vector3 direction) => X * direction.X + Y * direction.Y + Z * direction.Z;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly Points8 Shifted(Vector256<float> by, in Points8 direction) =>
        new(X + by * direction.X, Y + by * direction.Y, Z + by * direction.Z);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly Points8 Shifted(Vector3 by) => new(X + Vector256.Create(by.X), Y + Vector256.Create(by.Y), Z + Vector256.Create(by.Z));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly Points8 Normalized()
    {
        // The lower bound turns a zero vector into zeros instead of NaN.
        var length = Vector256.Max(Vector256.Sqrt(X * X + Y * Y + Z * Z), Vector256.Create(1e-12f));
        return new(X / length, Y / length, Z / length);
    }
}

/// <summary>Smooth noise in space, about -1 to 1, that is the same on every run and machine.</summary>
static class Noise8
{
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static Vector256<float> At(Vector256<float> x, Vector256<float> y, Vector256<float> z)
    {
        // Rounds down, not towards zero: -0.3 lies in cell -1 at offset 0.7, so offsets don't turn
        // negative below zero.
        Vector256<float> x0 = Vector256.Floor(x), y0 = Vector256.Floor(y), z0 = Vector256.Floor(z);
        Vector256<int> ix = Vector256.ConvertToInt32(x0) * 0x2F0B4C47, iy = Vector256.ConvertToInt32(y0) * 0x5851F42D,
            iz = Vector256.ConvertToInt32(z0) * 0x4C957F2D;
        // Adding the factor once equals multiplying the next cell's number, even when it
        // overflows. Neighbouring cells thus get the same number for a shared corner, and no seam
        // shows.
        Vector256<int> jx = ix + Vector256.Create(0x2F0B4C47), jy = iy + Vector256.Create(0x5851F42D), jz = iz + Vector256.Create(0x4C957F2D);
        Vector256<float> dx = x - x0, dy = y - y0, dz = z - z0, one = Vector256<float>.One;
        Vector256<float> ex = dx - one, ey = dy - one, ez = dz - one;
        Vector256<float> u = Ease(dx), v = Ease(dy), w = Ease(dz);

        var near = Mix(Mix(Slope(ix ^ iy ^ iz, dx, dy, dz), Slope(jx ^ iy ^ iz, ex, dy, dz), u),
            Mix(Slope(ix ^ jy ^ iz, dx, ey, dz), Slope(jx ^ jy ^ iz, ex, ey, dz), u), v);
        var far = Mix(Mix(Slope(ix ^ iy ^ jz, dx, dy, ez), Slope(jx ^ iy ^ jz, ex, dy, ez), u),
            Mix(Slope(ix ^ jy ^ jz, dx, ey, ez), Slope(jx ^ jy ^ jz, ex, ey, ez), u), v);
        return Mix(near, far, w) * 1.5f;
    }

    /// <summary>
    /// Runs from 0 through .5 at the middle to 1, with no slope or bend at either end, so cells
    /// join without a crease.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Ease(Vector256<float> t) => t * t * t * (t * (t * 6 - Vector256.Create(15f)) + Vector256.Create(10f));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Mix(Vector256<float> a, Vector256<float> b, Vector256<float> t) => a + (b - a) * t;

    /// <summary>The height at a distance from a corner whose slope is drawn from the corner's own number.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Slope(Vector256<int> corner, Vector256<float> x, Vector256<float> y, Vector256<float> z)
    {
        // The shifts bring high bits down, since a product's low bits depend only on the low bits
        // of its factors.
        var h = (corner ^ (corner >>> 15)) * 0x2C1B3C6D;
        h = (h ^ (h >>> 12)) * 0x297A2D39;
        h ^= h >>> 15;
        // Each direction takes ten bits of its own: 0 to 9, 10 to 19 and 20 to 29.
        var low = Vector256.Create(1023);
        return x * Part(h & low) + y * Part((h >>> 10) & low) + z * Part((h >>> 20) & low);
    }

    /// <summary>
    /// Maps 0 to -1 and 1023 to 1, as 1023 / 511.5 is 2.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Part(Vector256<int> bits) => Vector256.ConvertToSingle(bits) * (1 / 511.5f) - Vector256<float>.One;
}
