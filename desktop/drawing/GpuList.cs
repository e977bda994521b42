namespace HollowHunt.Desktop;

/// <summary>A list of numbers in which shaders look up what they need.</summary>
/// <remarks>A processor finds four numbers of it sooner than one of a block, or of a picture that may come in several sizes.</remarks>
sealed unsafe class GpuList
{
    /// <summary>
    /// Of bytes. A processor's driver compiles every program anew for a list of another kind of size: a power of two, or one with little beyond
    /// a multiple of this.
    /// </summary>
    const int Step = 1 << 16, Beyond = Step * 3 / 4;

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
        int bytes = values.Length * sizeof(T);
        Gl.BufferData(Gl.TextureBuffer, Math.Max(bytes - Beyond + Step - 1, 0) / Step * Step + Beyond, null, Gl.StreamDraw);
        fixed (T* first = values) Gl.BufferSubData(Gl.TextureBuffer, 0, bytes, first);
        Gl.ActiveTexture(unit);
        Gl.BindTexture(Gl.TextureBuffer, texture);
        Gl.TexBuffer(Gl.TextureBuffer, kind, buffer);
    }
}
