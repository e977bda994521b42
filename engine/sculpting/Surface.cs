using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Makes the corners of a raw net even, and gives them normals, colours, shade and bones.</summary>
sealed class Surface(Sculpture sculpture, Field field)
{
    /// <summary>Directions in which a corner looks for light.</summary>
    static readonly Vector3[] outlooks = Outlooks();

    delegate void Work(int first, in Points8 points, ReadOnlySpan<ushort> near);

    /// <summary>Moves each corner to the middle of its neighbours and back onto the surface.</summary>
    public void Relax(Vector3[] corners, Neighbours neighbours)
    {
        float reach = Sculpture.CoarsestCell * sculpture.Scale;
        var moved = new Vector3[corners.Length];
        Parallel.For(0, (corners.Length + 511) / 512, part =>
        {
            for (int i = part * 512; i < Math.Min(corners.Length, part * 512 + 512); i++)
            {
                var sum = Vector3.Zero;
                var around = neighbours[i];
                foreach (int n in around) sum += corners[n];
                moved[i] = around.Length > 0 ? Vector3.Lerp(corners[i], sum / around.Length, .6f) : corners[i];
            }
        });
        InEights(moved, reach, (int first, in Points8 points, ReadOnlySpan<ushort> near) =>
        {
            var p = points;
            for (int step = 0; step < 2; step++)
            {
                var normal = Slope(p, near, out var distance);
                // Never far: a corner must not jump to another part of the surface.
                var most = Vector256.Create(reach * .5f);
                p = p.Shifted(-Vector256.Min(Vector256.Max(distance, -most), most), normal);
            }
            for (int i = 0; i < Math.Min(8, corners.Length - first); i++) corners[first + i] = p[i];
        });
    }

    /// <summary>The plain colours, without hollows and ridges; A tells how closely players look there.</summary>
    public Color[] Colors(Vector3[] corners)
    {
        var colors = new Color[corners.Length];
        InEights(corners, 0, (int first, in Points8 p, ReadOnlySpan<ushort> near) =>
        {
            var coat = field.Coat(p, near);
            for (int i = 0; i < Math.Min(8, corners.Length - first); i++) colors[first + i] = new(coat.R[i], coat.G[i], coat.B[i], coat.Care[i]);
        });
        return colors;
    }

    /// <summary>How a finished mesh takes on the shape of this surface, which differs from its own by the strokes from a number on.</summary>
    /// <param name="outwards">See <see cref="Outwards"/>.</param>
    public MeshChange Towards(Mesh mesh, Vector3[] outwards, int changed)
    {
        float reach = .2f * sculpture.Scale;
        int count = mesh.Positions.Length;
        MeshChange change = new(new Vector3[count], new Vector3[count]);
        var changes = AllStrokes()[changed..];
        InEights(mesh.Positions, reach, (int first, in Points8 points, ReadOnlySpan<ushort> near) =>
        {
            if (Near(mesh.Positions.AsSpan(first, Math.Min(8, count - first)), 0, changes, stackalloc ushort[changes.Length]) == 0) return;

            var p = points;
            // straight out or in first: in the middle of what was added no direction leads to its surface
            Points8 way = new(outwards.AsSpan(first, Math.Min(8, count - first))), normal = way;
            for (int step = 0; step < 10; step++)
            {
                normal = Slope(p, near, out var distance);
                var most = Vector256.Create(reach * .2f);
                p = p.Shifted(-Vector256.Min(Vector256.Max(distance, -most), most), step < 6 ? way : normal);
            }
            for (int i = 0; i < Math.Min(8, count - first); i++)
            {
                var move = p[i] - mesh.Positions[first + i];
                // what the change doesn't touch stays as it was made, and so does a lining, or it would show through
                if (move.LengthSquared() < 1e-6f || Vector3.Dot(normal[i], mesh.Normals[first + i]) < .1f) continue;

                (change.Moves[first + i], change.Turns[first + i]) = (move, normal[i] - mesh.Normals[first + i]);
            }
        });
        return change;
    }

    /// <summary>The directions of the normals without small things such as buttons, which would spread in all directions.</summary>
    public static Vector3[] Outwards(Mesh mesh)
    {
        var (now, next) = ((Vector3[])mesh.Normals.Clone(), new Vector3[mesh.Normals.Length]);
        Neighbours neighbours = new(now.Length, mesh.Triangles);
        for (int turn = 0; turn < 80; turn++)
        {
            Soften(now, next, neighbours);
            (now, next) = (next, now);
        }
        return now;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Soften(Vector3[] now, Vector3[] next, Neighbours neighbours)
    {
        for (int i = 0; i < now.Length; i++)
        {
            var sum = now[i];
            foreach (int n in neighbours[i]) sum += now[n];
            next[i] = sum.LengthSquared() > 1e-6f ? Vector3.Normalize(sum) : now[i];
        }
    }

    public Mesh Dress(Vector3[] corners, int[] triangles)
    {
        Mesh mesh = new()
        {
            Positions = corners, Triangles = triangles,
            Normals = new Vector3[corners.Length], Colors = new Color[corners.Length], Uvs = new Vector2[corners.Length],
        };
        InEights(corners, .02f, (int first, in Points8 p, ReadOnlySpan<ushort> near) =>
        {
            var normal = Slope(p, near, out _);
            var coat = field.Coat(p, near);

            float close = .006f * sculpture.Scale;
            Vector256<float> zero = Vector256<float>.Zero, one = Vector256<float>.One, reach = Vector256.Create(close);
            var hollow = Clamp((one - field.Distance(p.Shifted(reach, normal), near) / close) * 2);
            var ridge = Clamp((one + field.Distance(p.Shifted(-reach, normal), near) / close) * 2);
            // Nothing sticks to what is wet.
            Tint(ref coat, sculpture.Hollows, hollow * (one - Clamp(coat.Wet)));
            Tint(ref coat, sculpture.Ridges, ridge);

            for (int i = 0; i < Math.Min(8, corners.Length - first); i++)
            {
                mesh.Normals[first + i] = normal[i];
                mesh.Colors[first + i] = new(coat.R[i], coat.G[i], coat.B[i]);
                mesh.Uvs[first + i] = new(coat.Wet[i], coat.Glow[i]);
            }

            static Vector256<float> Clamp(Vector256<float> v) => Vector256.Min(Vector256.Max(v, Vector256<float>.Zero), Vector256<float>.One);

            static void Tint(ref Coat8 coat, Color color, Vector256<float> share)
            {
                share *= color.A;
                coat.R += (Vector256.Create(color.R) - coat.R) * share;
                coat.G += (Vector256.Create(color.G) - coat.G) * share;
                coat.B += (Vector256.Create(color.B) - coat.B) * share;
            }
        });
        Shade(mesh);
        if (sculpture.Skeleton is { } skeleton) mesh.Skin = new Skinning(skeleton, field).Weigh(corners, new Neighbours(corners.Length, triangles));
        mesh.Changed();
        return mesh;
    }

    /// <summary>Writes how much light reaches each corner past the rest of the body into the colours' A.</summary>
    void Shade(Mesh mesh)
    {
        float far = .11f * sculpture.Scale;
        InEights(mesh.Positions, far, (int first, in Points8 p, ReadOnlySpan<ushort> near) =>
        {
            Points8 normal = new(mesh.Normals.AsSpan(first, Math.Min(8, mesh.Normals.Length - first)));
            Vector256<float> zero = Vector256<float>.Zero, light = zero, all = zero;
            var start = p.Shifted(Vector256.Create(far * .02f), normal);
            foreach (var outlook in outlooks)
            {
                var facing = Vector256.Max(normal.Along(outlook), zero);
                if (Vector256.EqualsAll(facing, zero)) continue;

                var open = Vector256<float>.One;
                for (float way = far * .11f; way <= far; way *= 3)
                    open = Vector256.Min(open, field.Distance(start.Shifted(outlook * way), near) * (2.2f / way));
                light += Vector256.Max(open, zero) * facing;
                all += facing;
            }
            light /= all;
            for (int i = 0; i < Math.Min(8, mesh.Colors.Length - first); i++) mesh.Colors[first + i].A = light[i];
        });
    }

    /// <summary>The direction in which the field grows, from four points around.</summary>
    Points8 Slope(in Points8 p, ReadOnlySpan<ushort> near, out Vector256<float> distance)
    {
        float step = .0012f * sculpture.Scale;
        var a = field.Distance(p.Shifted(new Vector3(step, -step, -step)), near);
        var b = field.Distance(p.Shifted(new Vector3(-step, -step, step)), near);
        var c = field.Distance(p.Shifted(new Vector3(-step, step, -step)), near);
        var d = field.Distance(p.Shifted(new Vector3(step, step, step)), near);
        distance = (a + b + c + d) * .25f;
        return new Points8(a - b - c + d, c + d - a - b, b + d - a - c).Normalized();
    }

    /// <summary>Runs through all points, eight at a time, with the strokes that matter within so many metres.</summary>
    void InEights(Vector3[] points, float reach, Work work)
    {
        const int share = 256;
        var all = AllStrokes();

        Parallel.For(0, (points.Length + share - 1) / share, part =>
        {
            Span<ushort> nearPart = stackalloc ushort[all.Length], near = stackalloc ushort[all.Length];
            int end = Math.Min(points.Length, (part + 1) * share);
            nearPart = nearPart[..Near(points.AsSpan(part * share, end - part * share), reach, all, nearPart)];
            for (int first = part * share; first < end; first += 8)
            {
                var eight = points.AsSpan(first, Math.Min(8, end - first));
                int count = Near(eight, reach, nearPart, near);
                work(first, new(eight), near[..count]);
            }
        });
    }

    int Near(ReadOnlySpan<Vector3> points, float reach, ReadOnlySpan<ushort> from, Span<ushort> into)
    {
        var box = Box.Around(points);
        return field.Near(box.Center, box.Size.Length() / 2 + reach, from, into);
    }

    ushort[] AllStrokes()
    {
        var all = new ushort[field.Strokes.Length];
        for (int i = 0; i < all.Length; i++) all[i] = (ushort)i;
        return all;
    }

    static Vector3[] Outlooks()
    {
        // Evenly spread over the ball.
        var directions = new Vector3[14];
        for (int i = 0; i < directions.Length; i++)
        {
            float y = 1 - (i + .5f) * 2 / directions.Length, around = i * 2.39996f, across = MathF.Sqrt(1 - y * y);
            directions[i] = new(MathF.Cos(around) * across, y, MathF.Sin(around) * across);
        }
        return directions;
    }
}
