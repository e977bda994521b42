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

    /// <summary>So many corners or triangles are worth having another core help.</summary>
    const int Share = 6000;

    /// <param name="First">Its first corner.</param>
    record struct Placed(SkinnedMeshRenderer Body, Mesh Mesh, int Version, int First);

    /// <summary>Some triangles of a body, and where in <see cref="seen"/> and <see cref="shown"/> there is room for what is found out about them.</summary>
    record struct Part(Mesh Mesh, int FirstCorner, int First, int Count)
    {
        public int Seen, Shown, ShownCount;
    }

    readonly uint cornerBuffer = Buffer(), indexBuffer = Buffer();
    SharedWork placing, looking;
    Placed[] placed = new Placed[16];
    Part[] parts = new Part[16];
    Turn[] turns = [];
    Corner[] corners = new Corner[1 << 14];
    /// <summary>Across and up in pixels, then the same the other way round.</summary>
    Vector128<float>[] seen = [];
    int[] shown = [];
    int placedCount, placedBefore, partCount, cornerCount, sentCount, seenCount, shownCount, frame = -1;
    Matrix4x4 toClip;
    Vector2 size;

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
        partCount = seenCount = shownCount = 0;
        if (frame == Time.FrameCount) return;

        frame = Time.FrameCount;
        Array.Clear(placed, 0, placedCount);
        placedCount = placedBefore = cornerCount = sentCount = 0;
    }

    /// <summary>Has some triangles of a body looked at.</summary>
    /// <param name="first">Of their corners, as the mesh lists them.</param>
    public void Add(SkinnedMeshRenderer body, Mesh mesh, int first, int count)
    {
        if (partCount == parts.Length) Array.Resize(ref parts, partCount * 2);
        parts[partCount++] = new(mesh, FirstCorner(body, mesh), first, count) { Seen = seenCount, Shown = shownCount };
        seenCount += mesh.Positions.Length;
        shownCount += count;
    }

    int FirstCorner(SkinnedMeshRenderer body, Mesh mesh)
    {
        foreach (ref var known in placed.AsSpan(0, placedCount))
            if (known.Body == body && known.Mesh == mesh && known.Version == mesh.Version) return known.First;

        if (placedCount == placed.Length) Array.Resize(ref placed, placedCount * 2);
        if (turns.Length < placed.Length * Skeleton.BoneCount) Array.Resize(ref turns, placed.Length * Skeleton.BoneCount);
        var rows = body.Rows;
        for (int i = 0; i < Skeleton.BoneCount; i++)
        {
            Vector4 x = rows[i * 3], y = rows[i * 3 + 1], z = rows[i * 3 + 2];
            turns[placedCount * Skeleton.BoneCount + i] =
                new(Vector256.Create(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0), Vector256.Create(x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 0));
        }
        placed[placedCount++] = new(body, mesh, mesh.Version, cornerCount);
        cornerCount += mesh.Positions.Length;
        return placed[placedCount - 1].First;
    }

    /// <summary>Finds out which of the triangles show in a picture of so many pixels, and hands them over.</summary>
    /// <returns>Of how many corners they consist.</returns>
    public int Find(in Matrix4x4 toClip, float width, float height)
    {
        (this.toClip, size) = (toClip, new(width, height));
        if (corners.Length < cornerCount) Array.Resize(ref corners, cornerCount * 2);
        if (seen.Length < seenCount) seen = new Vector128<float>[seenCount * 2];
        if (shown.Length < shownCount) shown = new int[shownCount * 2];
        if (placedBefore < placedCount) (placing ??= new(Place)).Do(placedCount - placedBefore, (cornerCount - sentCount) / Share);
        placedBefore = placedCount;
        (looking ??= new(Look)).Do(partCount, shownCount / 3 / Share);

        int count = 0;
        foreach (ref var part in parts.AsSpan(0, partCount))
        {
            Array.Copy(shown, part.Shown, shown, count, part.ShownCount);
            part.Shown = count;
            count += part.ShownCount;
        }
        if (count > 0) Send(count);
        return count;
    }

    void Send(int count)
    {
        Gl.BindBuffer(Gl.ArrayBuffer, cornerBuffer);
        if (sentCount < cornerCount)
            fixed (Corner* first = corners) Gl.BufferData(Gl.ArrayBuffer, (nint)cornerCount * sizeof(Corner), first, Gl.StreamDraw);
        sentCount = cornerCount;
        Gl.BindBuffer(Gl.ArrayBuffer, indexBuffer);
        fixed (int* first = shown) Gl.BufferData(Gl.ArrayBuffer, (nint)count * 4, first, Gl.StreamDraw);
    }

    /// <summary>Where a part that was added begins among the corners, and which of all indices are its own.</summary>
    public (int FirstCorner, int First, int Count) this[int part] => (parts[part].FirstCorner, parts[part].Shown, parts[part].ShownCount);

    void Place(int number)
    {
        number += placedBefore;
        var (_, mesh, _, first) = placed[number];
        Place(mesh, corners.AsSpan(first, mesh.Positions.Length), turns.AsSpan(number * Skeleton.BoneCount));
    }

    void Place(Mesh mesh, Span<Corner> into, Span<Turn> turns)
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

    void Look(int number)
    {
        ref var part = ref parts[number];
        int cornersHere = part.Mesh.Positions.Length, counted = forShadows ? part.FirstCorner : 0;
        See(corners.AsSpan(part.FirstCorner, cornersHere), seen.AsSpan(part.Seen, cornersHere));
        var last = Vector128.Create(size.X - 1, size.Y - 1, 0, 0);
        fixed (Vector128<float>* at = &seen[part.Seen])
        fixed (int* triangles = part.Mesh.Triangles, into = &shown[part.Shown])
        {
            int* next = into;
            for (int* three = triangles + part.First, end = three + part.Count; three < end; three += 3)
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
            part.ShownCount = (int)(next - into);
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

    void See(ReadOnlySpan<Corner> places, Span<Vector128<float>> seen)
    {
        // the middle of the first pixel is 0
        var m = toClip;
        float x = size.X / 2, y = size.Y / 2;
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
