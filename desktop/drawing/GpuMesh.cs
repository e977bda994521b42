using System.Runtime.InteropServices;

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

    /// <summary>After each piece how many indices there are, the largest piece first; none where all of it stays.</summary>
    (float Size, int End)[] pieces = [];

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

    /// <summary>How many indices the pieces have that measure at least so many metres.</summary>
    public int CountOf(float least)
    {
        if (pieces.Length == 0) return IndexCount;

        int from = 0, until = pieces.Length;
        while (from < until)
        {
            int middle = (from + until) / 2;
            if (pieces[middle].Size >= least) from = middle + 1;
            else until = middle;
        }
        return from == 0 ? 0 : pieces[from - 1].End;
    }

    /// <summary>The triangles with the largest pieces first.</summary>
    int[] Sorted(Mesh mesh)
    {
        pieces = [];
        // few are drawn as quickly as fewer
        if (mesh.Pieces.Length < 2 || mesh.Parts.Length > 0 || IndexCount < 300) return mesh.Triangles;

        var order = new (float Size, int Piece)[mesh.Pieces.Length];
        for (int i = 0; i < order.Length; i++) order[i] = (-mesh.Pieces[i].Size, i);
        order.AsSpan().Sort();
        var sorted = new int[IndexCount];
        pieces = new (float, int)[order.Length];
        int end = 0;
        for (int i = 0; i < order.Length; i++)
        {
            var (size, piece) = order[i];
            int first = mesh.Pieces[piece].First, count = (piece + 1 < order.Length ? mesh.Pieces[piece + 1].First : IndexCount) - first;
            mesh.Triangles.AsSpan(first, count).CopyTo(sorted.AsSpan(end));
            pieces[i] = (-size, end += count);
        }
        return sorted;
    }

    void Take(Mesh mesh)
    {
        Version = mesh.Version;
        IndexCount = mesh.Triangles.Length;
        int count = mesh.Positions.Length;
        byte* corners = (byte*)NativeMemory.AllocZeroed((nuint)Math.Max(count, 1), Stride);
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
            if (mesh.Uvs is { } uvs) *(Vector2*)(at + 24) = uvs[i];
            if (mesh.Skin is not { } skin) continue;

            var s = skin[i];
            at[32] = s.Bone0;
            at[33] = s.Bone1;
            at[34] = s.Bone2;
            at[35] = s.Bone3;
            // they must add up exactly, or a corner far from the world's middle strays
            at[37] = Share(s.Share1);
            at[38] = Share(s.Share2);
            at[39] = Share(s.Share3);
            at[36] = (byte)(255 - at[37] - at[38] - at[39]);
        }
        Gl.BindVertexArray(Array);
        Gl.BindBuffer(Gl.ArrayBuffer, vertices);
        Gl.BufferData(Gl.ArrayBuffer, count * Stride, corners, Gl.StaticDraw);
        NativeMemory.Free(corners);
        fixed (int* first = Sorted(mesh)) Gl.BufferData(Gl.IndexBuffer, IndexCount * 4, first, Gl.StaticDraw);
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
