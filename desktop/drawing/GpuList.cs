namespace HollowHunt.Desktop;

/// <summary>A list of numbers in which shaders look up what they need.</summary>
/// <remarks>A processor finds four numbers of it sooner than one of a block, or of a picture that may come in several sizes.</remarks>
sealed unsafe class GpuList
{
    readonly uint buffer, texture, unit;
    readonly int kind;

    /// <param name="sampler">What the shaders call it.</param>
    /// <param name="kind">What each of its places holds.</param>
    public GpuList(string sampler, int kind)
    {
        uint name;
        Gl.GenBuffers(1, &name);
        buffer = name;
        Gl.GenTextures(1, &name);
        texture = name;
        unit = Gl.Texture0 + GpuProgram.UnitOf(sampler);
        this.kind = kind;
    }

    public void Send<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        Gl.BindBuffer(Gl.TextureBuffer, buffer);
        fixed (T* first = values) Gl.BufferData(Gl.TextureBuffer, values.Length * sizeof(T), first, Gl.StreamDraw);
        Gl.ActiveTexture(unit);
        Gl.BindTexture(Gl.TextureBuffer, texture);
        Gl.TexBuffer(Gl.TextureBuffer, kind, buffer);
    }
}
