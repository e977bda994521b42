
namespace HollowHunt.Desktop;

/// <summary>Something to draw into that is not the window.</summary>
sealed unsafe class Target
{
    public readonly uint Frame, Color, Depth;
    public readonly int Width, Height;

    public Target(int width, int height, int format, bool withDepth = false)
    {
        (Width, Height) = (Math.Max(width, 1), Math.Max(height, 1));
        uint frame;
        int before;
        Gl.GetIntegerv(Gl.BoundFrame, &before);
        Gl.GenFramebuffers(1, &frame);
        Frame = frame;
        Gl.BindFramebuffer(Gl.Frame, Frame);
        Color = format == Gl.Rgba32Ui ? Texture(format, Gl.RgbaInteger, Gl.Ints, Gl.Nearest) : Texture(format, Gl.Rgba, Gl.Floats, Gl.Linear);
        Gl.FramebufferTexture2D(Gl.Frame, Gl.Color0, Gl.Texture2D, Color, 0);
        if (withDepth)
        {
            Depth = Texture(Gl.Depth24, Gl.DepthComponent, Gl.Ints, Gl.Nearest);
            Gl.FramebufferTexture2D(Gl.Frame, Gl.DepthPart, Gl.Texture2D, Depth, 0);
        }
        if (Gl.CheckFramebufferStatus(Gl.Frame) != Gl.FrameComplete)
            Log.Error($"The graphics card can't draw into {Width} x {Height} pixels of kind {format:X}");
        // one that a thing shows is made while others are being drawn, and they must not end up in it
        Gl.BindFramebuffer(Gl.Frame, (uint)before);
    }

    ~Target()
    {
        GpuTrash.Add(GpuTrash.Kind.Frame, Frame);
        GpuTrash.Add(GpuTrash.Kind.Texture, Color);
        GpuTrash.Add(GpuTrash.Kind.Texture, Depth);
    }

    public static Target Of(RenderTexture texture) => (Target)(texture.Drawn ??= new Target(texture.Width, texture.Height, Gl.Rgba8));

    /// <summary>The target itself when it has this size already, else a new one.</summary>
    public static void Fit(ref Target target, int width, int height, int format, bool withDepth = false)
    {
        if (target is null || target.Width != Math.Max(width, 1) || target.Height != Math.Max(height, 1)) target = new(width, height, format, withDepth);
    }

    public void Use()
    {
        Gl.BindFramebuffer(Gl.Frame, Frame);
        Gl.Viewport(0, 0, Width, Height);
    }

    uint Texture(int format, int channels, uint type, int filter)
    {
        uint name;
        Gl.GenTextures(1, &name);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, name);
        Gl.TexImage2D(Gl.Texture2D, 0, format, Width, Height, 0, (uint)channels, type, null);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, filter);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, filter);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.ClampToEdge);
        return name;
    }
}
