/*
 * Judges moving one corner of a mesh onto a neighbour, and finds which triangle would then lie
 * nearest to its old place. Look must come first: it packs the corner's triangles into groups of
 * eight lanes, and Shares, CanGo and Under answer from these until the next Look replaces them.
 * Groups past count may still hold an earlier corner's triangles, so loops stop there.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>The triangles around one corner, eight at a time. Each goes from that corner to a next and a last one.</summary>
sealed class Fan
{
    /// <summary>Lanes without a triangle have corner -1.</summary>
    struct Eight
    {
        public Vector256<int> Nexts, Lasts;
        public Points8 Next, Last, Across;
        /// <summary>
        /// Length of Across, so twice the triangle's area before any move.
        /// </summary>
        public Vector256<float> Size;
    }

    Eight[] eights = new Eight[2];
    int count;
    Vector3 at;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Look(int corner, Neighbours around, ReadOnlySpan<int> triangles, Vector3[] corners)
    {
        at = corners[corner];
        var places = around.Places(corner);
        // Rounds up: 9 triangles give (9 + 7) / 8 = 2 groups, the second with one lane in use.
        // None give 0; then CanGo is true and Under returns -1 for both corners.
        count = (places.Length + 7) / 8;
        if (count > eights.Length) eights = new Eight[count];

        Span<int> nexts = stackalloc int[8], lasts = stackalloc int[8];
        Span<float> next = stackalloc float[24], last = stackalloc float[24];
        for (int i = 0; i < count; i++)
        {
            // Needed for each group, or a part-filled one would keep numbers from the group
            // before. Points in unused lanes do stay old; the -1 lets Left hide them.
            nexts.Fill(-1);
            for (int k = 0; k < Math.Min(8, places.Length - i * 8); k++)
            {
                int place = places[i * 8 + k];
                Put(nexts[k] = triangles[Neighbours.Next(place)], next[k..]);
                Put(lasts[k] = triangles[Neighbours.Last(place)], last[k..]);
            }
            ref var eight = ref eights[i];
            eight.Nexts = Vector256.Create<int>(nexts);
            eight.Lasts = Vector256.Create<int>(lasts);
            eight.Next = Points(next);
            eight.Last = Points(last);
            eight.Across = Cross(eight.Next.Shifted(-at), eight.Last.Shifted(-at));
            eight.Size = Vector256.Sqrt(Square(eight.Across));
        }

        // Writes coordinates eight apart, so lane k has X at k, Y at k + 8 and Z at k + 16.
        void Put(int number, Span<float> into)
        {
            var point = corners[number];
            into[0] = point.X;
            into[8] = point.Y;
            into[16] = point.Z;
        }

        static Points8 Points(ReadOnlySpan<float> numbers) =>
            new(Vector256.Create(numbers), Vector256.Create(numbers[8..]), Vector256.Create(numbers[16..]));
    }

    /// <summary>How many of these corners are around it, too.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public int Shares(ReadOnlySpan<int> others)
    {
        int shared = 0;
        foreach (ref var eight in eights.AsSpan(0, count))
        {
            var found = Vector256<int>.Zero;
            // Next alone is compared, as in a closed fan each neighbour is the Next of just one
            // triangle. A number repeated in others still counts once.
            foreach (int other in others) found |= Vector256.Equals(eight.Nexts, Vector256.Create(other));
            shared += BitOperations.PopCount(found.ExtractMostSignificantBits());
        }
        return shared;
    }

    /// <summary>Whether all triangles that are left stay what they are when it goes to one of its neighbours: neither turned over nor splinters.</summary>
    /// <param name="turned">The cosine of the angle by which each may turn.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public bool CanGo(int goal, Vector3 to, float turned, float thin)
    {
        foreach (ref var eight in eights.AsSpan(0, count))
        {
            Points8 b = eight.Next.Shifted(-to), c = eight.Last.Shifted(-to), then = Cross(b, c);
            var size = Vector256.Sqrt(Square(then));
            var edges = Square(b) + Square(c) + Square(new(eight.Last.X - eight.Next.X, eight.Last.Y - eight.Next.Y, eight.Last.Z - eight.Next.Z));
            // The dot product is both lengths times the cosine of the turn, which saves a
            // division. Thinness is twice the area against the summed squares of the edges: about
            // .289 for equal sides, so thin must stay below that.
            var bad = Vector256.LessThan(Dot(eight.Across, then), eight.Size * turned * size) | Vector256.LessThan(size, edges * thin);
            if ((bad.AsInt32() & Left(eight, goal)) != Vector256<int>.Zero) return false;
        }
        return true;
    }

    /// <summary>The triangle that lies nearest to its place once it has gone there, and the shares that its two other corners have in that place.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public (int Next, int Last, float NextShare, float LastShare) Under(int goal, Vector3 to)
    {
        float nearest = float.MaxValue;
        (int, int, float, float) found = (-1, -1, 0, 0);
        var way = at - to;
        foreach (ref var eight in eights.AsSpan(0, count))
        {
            Points8 b = eight.Next.Shifted(-to), c = eight.Last.Shifted(-to), point = new(way);
            // Finds u and v so that u * b + v * c comes nearest to the old place, seen from the
            // new one. For b = (1, 0, 0), c = (0, 1, 0) and point (.25, .5, 0), size is 1, u is
            // .25, v is .5, and .25 remains for the goal.
            Vector256<float> bb = Square(b), bc = Dot(b, c), cc = Square(c), tb = Dot(point, b), tc = Dot(point, c), size = bb * cc - bc * bc;
            Vector256<float> zero = Vector256<float>.Zero, one = Vector256<float>.One;
            var u = Vector256.Min(Vector256.Max((cc * tb - bc * tc) / size, zero), one);
            // Limited to what u leaves: .8 and .8 become .8 and .2.
            var v = Vector256.Min(Vector256.Max((bb * tc - bc * tb) / size, zero), one - u);
            var far = Square(new(point.X - (b.X * u + c.X * v), point.Y - (b.Y * u + c.Y * v), point.Z - (b.Z * u + c.Z * v)));
            // Where size is near 0 the divisions above can give infinity or NaN, so such lanes get
            // the largest distance instead.
            var counts = Left(eight, goal).AsSingle() & Vector256.GreaterThanOrEqual(size, Vector256.Create(1e-20f));
            far = Vector256.ConditionalSelect(counts, far, Vector256.Create(float.MaxValue));
            float least = Least(far);
            // Also skips groups without a usable lane; on a tie the earlier group stays.
            if (least >= nearest) continue;

            nearest = least;
            int nearby = BitOperations.TrailingZeroCount(Vector256.Equals(far, Vector256.Create(least)).ExtractMostSignificantBits());
            found = (eight.Nexts[nearby], eight.Lasts[nearby], u[nearby], v[nearby]);
        }
        return found;
    }

    /// <summary>Those triangles that don't vanish when it goes there.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<int> Left(in Eight eight, int goal)
    {
        var to = Vector256.Create(goal);
        return ~(Vector256.Equals(eight.Nexts, to) | Vector256.Equals(eight.Lasts, to) | Vector256.LessThan(eight.Nexts, Vector256<int>.Zero));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Dot(in Points8 a, in Points8 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Square(in Points8 a) => Dot(a, a);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Points8 Cross(in Points8 a, in Points8 b) => new(Part(a.Y, b.Z, a.Z, b.Y), Part(a.Z, b.X, a.X, b.Z), Part(a.X, b.Y, a.Y, b.X));

    /// <summary>
    /// Gives a * b - c * d. Whether it rounds once or twice depends on the processor, so last bits
    /// may differ between machines.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Part(Vector256<float> a, Vector256<float> b, Vector256<float> c, Vector256<float> d) =>
        Vector256.MultiplyAddEstimate(-c, d, a * b);

    static float Least(Vector256<float> of)
    {
        var four = Vector128.Min(of.GetLower(), of.GetUpper());
        return MathF.Min(MathF.Min(four[0], four[1]), MathF.Min(four[2], four[3]));
    }
}
