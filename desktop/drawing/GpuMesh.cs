namespace HollowHunt.Desktop;

/// <summary>A mesh on the graphics card.</summary>
sealed unsafe class GpuMesh
{
    const int Stride = 40;

    /// <summary>Where things stand, one after the other: see <see cref="Placed"/>.</summary>
    public static uint Placement;

    readonly uint vertices, indices;
    static uint lastNumber;

    public readonly uint Array, Number = ++lastNumber;
    public int Version { get; private set; } = -1;
    public int IndexCount { get; private set; }

    /// <summary>What faces one way: where its indices begin, and after each piece where they end, the largest piece first.</summary>
    /// <param name="Edge">How far along its axis the first of it lies: nobody sees it who isn't beyond.</param>
    readonly record struct Side(int First, (float Size, int End)[] Pieces, float Edge)
    {
        public int EndOf(float least)
        {
            int from = 0, until = Pieces.Length;
            while (from < until)
            {
                int middle = (from + until) / 2;
                if (Pieces[middle].Size >= least) from = middle + 1;
                else until = middle;
            }
            return from == 0 ? First : Pieces[from - 1].End;
        }
    }

    /// <summary>Beside what faces along an axis, there and back, there is what lies aslant.</summary>
    const int Aslant = 0, SideCount = 7;
    public const int AllSides = (1 << SideCount) - 1;

    /// <summary>What none of its corners tells, so that no pixel need ask.</summary>
    public Paint.Features Lacks { get; private set; }

    /// <summary>Boxes around the parts of a large mesh, for most of the one around all of it may be empty; see <see cref="BehindThings"/>.</summary>
    public Box[] Clumps { get; private set; } = [];

    /// <summary>The last of them that was seen.</summary>
    public int SeenClump;

    /// <summary>None where all is drawn in one go.</summary>
    Side[] sides = [];

    /// <summary>Its large pieces can be drawn without the small ones.</summary>
    public bool HasPieces { get; private set; }

    GpuMesh()
    {
        uint array, both, last;
        Gl.GenVertexArrays(1, &array);
        Gl.GenBuffers(1, &both);
        vertices = both;
        Gl.GenBuffers(1, &last);
        indices = last;
        Array = array;
        Gl.BindVertexArray(array);
        Gl.BindBuffer(Gl.ArrayBuffer, vertices);
        Attribute(0, 3, Gl.Floats, false, 0);
        Attribute(1, 4, Gl.Shorts, true, 12);
        Attribute(2, 4, Gl.Bytes, true, 20);
        Attribute(3, 2, Gl.Floats, false, 24);
        Gl.VertexAttribIPointer(4, 4, Gl.Bytes, Stride, 32);
        Gl.EnableVertexAttribArray(4);
        Attribute(5, 4, Gl.Bytes, true, 36);
        Gl.BindBuffer(Gl.IndexBuffer, indices);
        for (uint i = 6; i <= 10; i++)
        {
            Gl.EnableVertexAttribArray(i);
            Gl.VertexAttribDivisor(i, 1);
        }
    }

    ~GpuMesh()
    {
        GpuTrash.Add(GpuTrash.Kind.VertexArray, Array);
        GpuTrash.Add(GpuTrash.Kind.Buffer, vertices);
        GpuTrash.Add(GpuTrash.Kind.Buffer, indices);
    }

    /// <summary>The mesh as it is now.</summary>
    public static GpuMesh Of(Mesh mesh)
    {
        var drawn = (GpuMesh)(mesh.Drawn ??= new GpuMesh());
        if (drawn.Version != mesh.Version) drawn.Take(mesh);
        return drawn;
    }

    /// <summary>Draws copies at the places that begin there; the mesh's array must be bound.</summary>
    public static void Place(int first)
    {
        Gl.BindBuffer(Gl.ArrayBuffer, Placement);
        for (uint i = 0; i < 5; i++) Gl.VertexAttribPointer(6 + i, 4, Gl.Floats, 0, sizeof(Placed), first * sizeof(Placed) + (nint)i * 16);
    }

    /// <summary>The sides that can be seen from a place, one bit for each; as it is measured in the mesh.</summary>
    public int SidesSeenFrom(Vector3 eye)
    {
        int seen = 1 << Aslant;
        for (int side = 1; side < sides.Length; side++)
            if ((side <= 3 ? eye[side - 1] : -eye[side - 4]) > sides[side].Edge) seen |= 1 << side;
        return seen;
    }

    /// <summary>What is left of it when only some sides are seen, and pieces that measure at least so many metres.</summary>
    /// <returns>How many there are.</returns>
    public int RangesOf(int seen, float least, Span<(int First, int End)> ranges)
    {
        if (sides.Length == 0)
        {
            ranges[0] = (0, IndexCount);
            return 1;
        }

        int count = 0;
        for (int side = 0; side < sides.Length; side++)
        {
            if ((seen & 1 << side) == 0) continue;

            int first = sides[side].First, end = sides[side].EndOf(least);
            if (end == first) continue;

            if (count > 0 && ranges[count - 1].End == first) ranges[count - 1].End = end;
            else ranges[count++] = (first, end);
        }
        return count;
    }

    /// <summary>Which way a triangle faces.</summary>
    static int SideOf(Vector3 normal)
    {
        var (away, least) = (Vector3.Abs(normal), .9999f * normal.Length());
        int axis = away.X > least ? 0 : away.Y > least ? 1 : away.Z > least ? 2 : -1;
        return axis < 0 ? Aslant : normal[axis] > 0 ? 1 + axis : 4 + axis;
    }

    /// <summary>The triangles sorted by the way they face, those of the largest pieces first.</summary>
    int[] Sorted(Mesh mesh)
    {
        sides = [];
        HasPieces = false;
        // few are drawn as quickly as fewer
        if (mesh.Parts.Length > 0 || mesh.Skin is not null || IndexCount < 300) return mesh.Triangles;

        HasPieces = mesh.Pieces.Length > 0;
        int count = IndexCount / 3;
        var order = new (int Side, float Size, int Triangle)[count];
        Span<float> areas = stackalloc float[SideCount], edges = stackalloc float[SideCount];
        edges.Fill(float.PositiveInfinity);
        for (int piece = -1, at = 0; at < count; piece++)
        {
            int end = piece + 1 < mesh.Pieces.Length ? mesh.Pieces[piece + 1].First / 3 : count, first = at;
            float size = piece < 0 ? float.PositiveInfinity : mesh.Pieces[piece].Size;
            areas.Clear();
            for (; at < end; at++)
            {
                var corners = mesh.Triangles.AsSpan(at * 3, 3);
                Vector3 a = mesh.Positions[corners[0]], b = mesh.Positions[corners[1]], c = mesh.Positions[corners[2]];
                var normal = Vector3.Cross(b - a, c - a);
                int side = SideOf(normal);
                order[at] = (side, 0, at);
                areas[side] += normal.Length();
                if (side == Aslant) continue;

                float there = side <= 3 ? MathF.Min(a[side - 1], MathF.Min(b[side - 1], c[side - 1]))
                    : -MathF.Max(a[side - 4], MathF.Max(b[side - 4], c[side - 4]));
                edges[side] = MathF.Min(edges[side], there);
            }
            float most = 1e-12f;
            foreach (float area in areas) most = MathF.Max(most, area);
            // a board's edge is missed even less than the board
            for (int i = first; i < end; i++)
                order[i].Size = order[i].Side == Aslant || float.IsInfinity(size) ? -size : -size * MathF.Sqrt(areas[order[i].Side] / most);
        }
        order.AsSpan().Sort();

        var sorted = new int[IndexCount];
        sides = new Side[SideCount];
        for (int side = 0, at = 0; side < SideCount; side++)
        {
            int first = at;
            List<(float, int)> pieces = [];
            for (; at < count && order[at].Side == side; at++)
            {
                mesh.Triangles.AsSpan(order[at].Triangle * 3, 3).CopyTo(sorted.AsSpan(at * 3));
                if (at + 1 == count || order[at + 1].Side != side || order[at + 1].Size != order[at].Size) pieces.Add((-order[at].Size, at * 3 + 3));
            }
            sides[side] = new(first * 3, [.. pieces], edges[side]);
        }
        return sorted;
    }

    void Take(Mesh mesh)
    {
        Version = mesh.Version;
        IndexCount = mesh.Triangles.Length;
        int count = mesh.Positions.Length;
        Gl.BindVertexArray(Array);
        Gl.BindBuffer(Gl.ArrayBuffer, vertices);
        // written where it stays: large meshes would take as long to find memory for a copy
        Gl.BufferData(Gl.ArrayBuffer, Math.Max(count, 1) * Stride, null, Gl.StaticDraw);
        byte* corners = (byte*)Gl.MapBufferRange(Gl.ArrayBuffer, 0, Math.Max(count, 1) * Stride, Gl.MapToWrite);
        for (int i = 0; i < count; i++)
        {
            byte* at = corners + i * Stride;
            *(Vector3*)at = mesh.Positions[i];
            var normal = mesh.Normals is { } normals ? normals[i] : Vector3.UnitY;
            short* n = (short*)(at + 12);
            n[0] = (short)(normal.X * 32767);
            n[1] = (short)(normal.Y * 32767);
            n[2] = (short)(normal.Z * 32767);
            *(uint*)(at + 20) = mesh.Colors is { } colors ? Packed(colors[i]) : uint.MaxValue;
            *(Vector2*)(at + 24) = mesh.Uvs is { } uvs ? uvs[i] : default;
            if (mesh.Skin is not { } skin)
            {
                *(ulong*)(at + 32) = 0;
                continue;
            }

            var s = skin[i];
            *(uint*)(at + 32) = s.Bone0 | (uint)s.Bone1 << 8 | (uint)s.Bone2 << 16 | (uint)s.Bone3 << 24;
            // they must add up exactly, or a corner far from the world's middle strays
            uint second = Share(s.Share1), third = Share(s.Share2), fourth = Share(s.Share3);
            *(uint*)(at + 36) = 255 - second - third - fourth & 255 | second << 8 | third << 16 | fourth << 24;
        }
        Gl.UnmapBuffer(Gl.ArrayBuffer);
        // see MeshBuilder.Mark
        float least = 0, most = 0;
        foreach (var uv in mesh.Uvs ?? []) (least, most) = (MathF.Min(least, uv.X), MathF.Max(most, uv.X));
        Lacks = (mesh.Colors is null ? Paint.Features.Tinted : 0) | (most < 9 ? Paint.Features.Standing : 0) | (least > -9 ? Paint.Features.Wooden : 0);
        (Clumps, SeenClump) = (Gl.HasCard || mesh.Skin is not null ? [] : ClumpsOf(mesh), 0);
        fixed (int* first = Sorted(mesh)) Gl.BufferData(Gl.IndexBuffer, IndexCount * 4, first, Gl.StaticDraw);
    }

    static Box[] ClumpsOf(Mesh mesh)
    {
        const float wide = 2;
        const int most = 8;
        var size = mesh.Bounds.Size;
        static int Count(float length) => Math.Clamp((int)(length / wide), 1, most);
        int across = Count(size.X), up = Count(size.Y), deep = Count(size.Z);
        if (across * up * deep == 1) return [];

        var clumps = new Box[across * up * deep];
        clumps.AsSpan().Fill(new(new(float.MaxValue), new(float.MinValue)));
        var each = new Vector3(across, up, deep) / Vector3.Max(size, new(.001f)) / 3;
        for (int i = 0; i < mesh.Triangles.Length; i += 3)
        {
            Vector3 a = mesh.Positions[mesh.Triangles[i]], b = mesh.Positions[mesh.Triangles[i + 1]], c = mesh.Positions[mesh.Triangles[i + 2]];
            var place = (a + b + c - mesh.Bounds.Min * 3) * each;
            int x = Math.Min((int)place.X, across - 1), y = Math.Min((int)place.Y, up - 1), z = Math.Min((int)place.Z, deep - 1);
            ref var clump = ref clumps[x + across * (y + up * z)];
            clump = clump.With(new Box(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c))));
        }
        return [.. clumps.Where(clump => clump.Max.X >= clump.Min.X)];
    }

    public static uint Packed(Color c) => Share(c.R) | (uint)Share(c.G) << 8 | (uint)Share(c.B) << 16 | (uint)Share(c.A) << 24;

    static byte Share(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + .5f);

    static void Attribute(uint number, int size, uint type, bool isShare, nint offset)
    {
        Gl.VertexAttribPointer(number, size, type, isShare ? (byte)1 : (byte)0, Stride, offset);
        Gl.EnableVertexAttribArray(number);
    }
}

/// <summary>Where one copy stands: three rows of its matrix, and the way from the world to its pattern.</summary>
struct Placed
{
    public Vector4 X, Y, Z;
    public Quaternion PatternTurn;
    public Vector4 PatternStep;
}
