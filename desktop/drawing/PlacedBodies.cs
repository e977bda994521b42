using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace HollowHunt.Desktop;

/// <summary>Where the corners of bodies are in this frame, and which of their triangles a picture or a lamp's map shows.</summary>
/// <remarks>
/// Where a processor draws, its driver would place each corner in every map anew, looking up its bones number by number, and would go through all
/// triangles in a single thread. Most face away or lie between the pixels; here that is found out in a fraction of the time.
/// </remarks>
/// <param name="forShadows">Their way outwards isn't told.</param>
sealed unsafe class PlacedBodies(bool forShadows)
{
    /// <param name="X">The axes of its pattern, as sketched.glsl reads them.</param>
    record struct Corner(Vector3 Place, Vector3 Outward, uint X, uint Y);

    /// <summary>Four numbers for each column of a bone's matrix, two columns in one.</summary>
    record struct Turn(Vector256<float> XY, Vector256<float> ZAndStep);

    /// <summary>Pixels by which the driver may see a corner elsewhere.</summary>
    const float Slack = 1 / 64f;

    /// <summary>Pixels across and up, taken together, around a triangle of which it is found out whether it covers any.</summary>
    const int MostLookedAt = 5;

    const float Behind = float.NegativeInfinity;

    /// <summary>Metres ahead below which nobody can tell where in a picture a corner is.</summary>
    const float Near = .001f;

    readonly List<(SkinnedMeshRenderer Body, Mesh Mesh, int Version, int First)> placed = [];
    readonly Turn[] turns = new Turn[Skeleton.BoneCount];
    readonly uint cornerBuffer = Buffer(), indexBuffer = Buffer();
    Corner[] corners = new Corner[1 << 14];
    /// <summary>Across and up in pixels, then the same the other way round.</summary>
    Vector128<float>[] seen = new Vector128<float>[1 << 13];
    int[] shown = new int[1 << 14];
    int cornerCount, sentCount, frame = -1;

    /// <summary>Of the corners of all triangles that were found to show since <see cref="Begin"/>.</summary>
    public int ShownCount { get; private set; }

    static uint Buffer()
    {
        uint name;
        Gl.GenBuffers(1, &name);
        return name;
    }

    /// <summary>Has the bound array read the indices of what shows.</summary>
    public void BindIndices() => Gl.BindBuffer(Gl.IndexBuffer, indexBuffer);

    /// <summary>Has the bound array read the corners from one on.</summary>
    public void PointTo(int first, uint place)
    {
        Gl.BindBuffer(Gl.ArrayBuffer, cornerBuffer);
        nint from = (nint)first * sizeof(Corner);
        Gl.VertexAttribPointer(place, 3, Gl.Floats, 0, sizeof(Corner), from);
        if (forShadows) return;

        Gl.VertexAttribPointer(place + 1, 3, Gl.Floats, 0, sizeof(Corner), from + 12);
        Gl.VertexAttribIPointer(place + 2, 2, Gl.Ints, sizeof(Corner), from + 24);
    }

    /// <summary>To be called before each picture and map.</summary>
    public void Begin()
    {
        ShownCount = 0;
        if (frame == Time.FrameCount) return;

        frame = Time.FrameCount;
        placed.Clear();
        cornerCount = sentCount = 0;
    }

    /// <summary>Hands over what has been found.</summary>
    public void Send()
    {
        if (sentCount < cornerCount)
        {
            Gl.BindBuffer(Gl.ArrayBuffer, cornerBuffer);
            fixed (Corner* first = corners) Gl.BufferData(Gl.ArrayBuffer, (nint)cornerCount * sizeof(Corner), first, Gl.StreamDraw);
            sentCount = cornerCount;
        }
        Gl.BindBuffer(Gl.ArrayBuffer, indexBuffer);
        fixed (int* first = shown) Gl.BufferData(Gl.ArrayBuffer, (nint)ShownCount * 4, first, Gl.StreamDraw);
    }

    /// <summary>The first of its corners.</summary>
    public int Place(SkinnedMeshRenderer body, Mesh mesh)
    {
        foreach (var (known, its, version, first) in placed)
            if (known == body && its == mesh && version == mesh.Version) return first;

        int begin = cornerCount, end = begin + mesh.Positions.Length;
        if (end > corners.Length) Array.Resize(ref corners, end * 2);
        placed.Add((body, mesh, mesh.Version, begin));
        cornerCount = end;
        var rows = body.Rows;
        for (int i = 0; i < turns.Length; i++)
        {
            Vector4 x = rows[i * 3], y = rows[i * 3 + 1], z = rows[i * 3 + 2];
            turns[i] = new(Vector256.Create(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0), Vector256.Create(x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 0));
        }
        Place(mesh, corners.AsSpan(begin, end - begin));
        return begin;
    }

    void Place(Mesh mesh, Span<Corner> into)
    {
        // a body casts its shadow with a coarser mesh, which must not stand out from the one that is seen
        const float inwards = .01f;
        var (positions, normals) = (mesh.Positions, mesh.Normals);
        var skin = mesh.Skin;
        fixed (Turn* turn = turns)
            for (int i = 0; i < into.Length; i++)
            {
                ref var s = ref skin[i];
                // they must add up exactly, or a corner far from the world's middle strays
                var all = Vector256.Create(1 - s.Share1 - s.Share2 - s.Share3);
                var (xy, rest) = (turn[s.Bone0].XY * all, turn[s.Bone0].ZAndStep * all);
                if (s.Share1 > 0) Add(ref xy, ref rest, turn + s.Bone1, s.Share1);
                if (s.Share2 > 0) Add(ref xy, ref rest, turn + s.Bone2, s.Share2);
                if (s.Share3 > 0) Add(ref xy, ref rest, turn + s.Bone3, s.Share3);

                var (at, normal) = (positions[i], normals[i]);
                if (forShadows) at -= normal * inwards;
                Vector128<float> x = xy.GetLower(), y = xy.GetUpper(), z = rest.GetLower();
                into[i].Place = (x * at.X + y * at.Y + (z * at.Z + rest.GetUpper())).AsVector3();
                if (forShadows) continue;

                // a thing stretched along an axis turns its normals the other way
                var outward = x * (normal.X / Square(x)) + y * (normal.Y / Square(y)) + z * (normal.Z / Square(z));
                into[i].Outward = (outward / MathF.Sqrt(Square(outward))).AsVector3();
                into[i].X = Joined(x);
                into[i].Y = Joined(y);
            }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static void Add(ref Vector256<float> xy, ref Vector256<float> rest, Turn* turn, float share)
    {
        var all = Vector256.Create(share);
        xy += turn->XY * all;
        rest += turn->ZAndStep * all;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static float Square(Vector128<float> way) => MathF.Max(Vector128.Dot(way, way), 1e-9f);

    /// <summary>A direction no longer than 2, in a single number.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Joined(Vector128<float> way)
    {
        var parts = Vector128.ConvertToInt32(Vector128.Min(Vector128.Max(way * 255 + Vector128.Create(512f), default), Vector128.Create(1023f)));
        return (uint)(parts[0] | parts[1] << 10 | parts[2] << 20);
    }

    /// <summary>Finds out which triangles of a part of its mesh show in a picture of so many pixels.</summary>
    /// <param name="counted">What is added to the numbers of their corners.</param>
    public void Look(int firstCorner, Mesh mesh, int first, int count, in Matrix4x4 toClip, int width, int height, int counted)
    {
        int cornersHere = mesh.Positions.Length;
        if (seen.Length < cornersHere) seen = new Vector128<float>[cornersHere * 2];
        if (shown.Length < ShownCount + count + 3) Array.Resize(ref shown, (ShownCount + count + 3) * 2);
        See(corners.AsSpan(firstCorner, cornersHere), toClip, width, height);

        var last = Vector128.Create(width - 1f, height - 1, 0, 0);
        fixed (Vector128<float>* at = seen)
        fixed (int* triangles = mesh.Triangles, into = shown)
        {
            int* next = into + ShownCount;
            for (int* three = triangles + first, end = three + count; three < end; three += 3)
            {
                Vector128<float> a = at[three[0]], b = at[three[1]], c = at[three[2]];
                // the first pixel whose middle it may cover, and the last
                var ends = Vector128.Ceiling(Vector128.MinNative(Vector128.MinNative(a, b), c));
                var more = ends + Vector128.Shuffle(ends, Vector128.Create(2, 3, 0, 1));
                if (Vector128.GreaterThanAny(Vector128.MaxNative(ends - last, more), default)) continue;

                if (ends[0] == Behind)
                {
                    // the driver cuts off what isn't ahead
                    if (a[0] == b[0] && b[0] == c[0]) continue;
                }
                else if (IsTurnedAway(a, b, c) || 2 - more[0] - more[1] <= MostLookedAt && !Covers(a, b, c, ends, more)) continue;

                next[0] = three[0] + counted;
                next[1] = three[1] + counted;
                next[2] = three[2] + counted;
                next += 3;
            }
            ShownCount = (int)(next - into);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static bool IsTurnedAway(Vector128<float> a, Vector128<float> b, Vector128<float> c)
    {
        Vector128<float> ab = b - a, ac = c - a;
        return ab[0] * ac[1] - ab[1] * ac[0] >= 0;
    }

    /// <summary>Whether it covers the middle of a pixel, of the few that lie around it.</summary>
    static bool Covers(Vector128<float> a, Vector128<float> b, Vector128<float> c, Vector128<float> ends, Vector128<float> more)
    {
        Vector128<float> x = Vector128.Create(a[0], b[0], c[0], a[0]), y = Vector128.Create(a[1], b[1], c[1], a[1]);
        var next = Vector128.Create(1, 2, 0, 1);
        Vector128<float> along = Vector128.Shuffle(x, next) - x, up = Vector128.Shuffle(y, next) - y;
        // how far to the left of each side the first one lies, times the side's length
        var left = along * (Vector128.Create(ends[1] - Slack) - y) - up * (Vector128.Create(ends[0] - Slack) - x) - Vector128.Create(Slack * 4);
        for (float row = more[1]; row <= 0; row++, left += along)
        {
            var there = left;
            for (float column = more[0]; column <= 0; column++, there -= up)
                if (!Vector128.GreaterThanAny(there, default)) return true;
        }
        return false;
    }

    void See(ReadOnlySpan<Corner> places, in Matrix4x4 m, int width, int height)
    {
        // the middle of the first pixel is 0
        float x = width / 2f, y = height / 2f;
        Vector128<float> Row(float across, float up, float ahead)
        {
            var (right, above) = (across * x + ahead * (x - .5f), up * y + ahead * (y - .5f));
            return Vector128.Create(right, above, -right, -above) - Vector128.Create(Slack * ahead);
        }
        Vector128<float> rowX = Row(m.M11, m.M12, m.M14), rowY = Row(m.M21, m.M22, m.M24), rowZ = Row(m.M31, m.M32, m.M34), step = Row(m.M41, m.M42, m.M44);
        float aheadX = m.M14, aheadY = m.M24, aheadZ = m.M34, begin = m.M44;
        for (int i = 0; i < places.Length; i++)
        {
            var place = places[i].Place;
            float ahead = place.X * aheadX + place.Y * aheadY + (place.Z * aheadZ + begin);
            var on = rowX * place.X + rowY * place.Y + (rowZ * place.Z + step);
            seen[i] = ahead > Near ? on / ahead : Vector128.Create(Behind);
        }
    }
}
