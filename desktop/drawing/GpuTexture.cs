
/*
 * Turns a game texture into a GL name that can be bound, sending pixels only when they have
 * changed. A render texture answers with its target's colour, a texture without a picture with one
 * shared white pixel, and any other with an object kept in its own Drawn field. That object
 * uploads when its stored version differs from the texture's, so callers can ask again for each
 * draw.
 */
namespace HollowHunt.Desktop;

/// <summary>A texture on the graphics card.</summary>
sealed unsafe class GpuTexture
{
    static GpuTexture white;

    public readonly uint Name;
    int version = -1;

    GpuTexture()
    {
        uint name;
        Gl.GenTextures(1, &name);
        Name = name;
    }

    /// <summary>
    /// Finalizers run on a thread without a GL context, so the name is queued here instead of
    /// deleted.
    /// </summary>
    ~GpuTexture() => GpuTrash.Add(GpuTrash.Kind.Texture, Name);

    /// <summary>The texture as it is now; white for none.</summary>
    public static uint Of(Texture texture)
    {
        if (texture is RenderTexture target) return Target.Of(target).Color;
        if (texture?.Picture is null) return White;

        var drawn = (GpuTexture)(texture.Drawn ??= new GpuTexture());
        if (drawn.version != texture.Version) drawn.Take(texture);
        return drawn.Name;
    }

    static uint White
    {
        get
        {
            if (white is null) (white = new()).Take(new(new(1, 1, [255, 255, 255, 255])));
            return white.Name;
        }
    }

    /// <summary>
    /// Leaves unit 0 active with this texture bound to it, whatever was bound there before.
    /// </summary>
    void Take(Texture texture)
    {
        version = texture.Version;
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, Name);
        Send(texture.Picture, 0);
        if (texture.Smooth) SendSmaller(texture.Picture);
        // The smooth filter reads the smaller levels and needs them down to 1 by 1; Nearest reads
        // level 0 alone.
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, texture.Smooth ? Gl.LinearMipLinear : Gl.Nearest);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, texture.Smooth ? Gl.Linear : Gl.Nearest);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, texture.Repeats ? Gl.Repeat : Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, texture.Repeats ? Gl.Repeat : Gl.ClampToEdge);
    }

    static void SendSmaller(Picture picture)
    {
        if (Gl.HasCard)
        {
            Gl.GenerateMipmap(Gl.Texture2D);
            return;
        }
        // a processor's driver would first finish all that is still to be painted
        for (int level = 1; picture.Width > 1 || picture.Height > 1; level++) Send(picture = picture.Halved(), level);
    }

    static void Send(Picture picture, int level)
    {
        fixed (byte* pixels = picture.Pixels) Gl.TexImage2D(Gl.Texture2D, level, Gl.Rgba8, picture.Width, picture.Height, 0, Gl.Rgba, Gl.Bytes, pixels);
    }
}
