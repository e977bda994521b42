namespace HollowHunt.Desktop;

/// <summary>Where a small picture lies in a target that it shares with others: see shared.glsl.</summary>
/// <remarks>
/// Each change of target costs a processor as much as ten thousand pixels. Its cores share a target in squares, and whichever has none left waits for the
/// others, so many small pictures one by one keep most of them waiting.
/// </remarks>
readonly record struct Part(int X, int Y, int Width, int Height)
{
    /// <summary>The pixels each way that one core paints.</summary>
    const int Square = 64;

    public int Right => X + Width;
    public int Top => Y + Height;

    /// <summary>Where the next one may begin, so that no core gets both.</summary>
    public int Next => (Right + Square - 1) / Square * Square;

    public unsafe void Use(Target target)
    {
        Gl.BindFramebuffer(Gl.Frame, target.Frame);
        Gl.Viewport(X, Y, Width, Height);
    }

    public Vector4 In(Target target) => new((float)X / target.Width, (float)Y / target.Height, (float)Width / target.Width, (float)Height / target.Height);
}
