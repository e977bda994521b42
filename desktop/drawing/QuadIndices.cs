namespace HollowHunt.Desktop;

/// <summary>Two triangles for each quad; the same numbers serve all that is made of quads.</summary>
static unsafe class QuadIndices
{
    static uint buffer;
    static int count;

    /// <summary>Binds them to the vertex array in use, enough for so many quads.</summary>
    public static void Bind(int quads)
    {
        if (buffer == 0) fixed (uint* name = &buffer) Gl.GenBuffers(1, name);
        Gl.BindBuffer(Gl.IndexBuffer, buffer);
        if (quads <= count) return;

        count = Math.Max(quads, count * 2);
        int[] all = new int[count * 6];
        for (int i = 0; i < count; i++) ((ReadOnlySpan<int>)[i * 4, i * 4 + 1, i * 4 + 2, i * 4, i * 4 + 2, i * 4 + 3]).CopyTo(all.AsSpan(i * 6));
        fixed (int* first = all) Gl.BufferData(Gl.IndexBuffer, all.Length * 4, first, Gl.StaticDraw);
    }
}
