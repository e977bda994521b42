namespace Engine;

/// <summary>A picture that surfaces and the interface can show.</summary>
public class Texture : DataAsset
{
    Picture picture;

    public Texture() { }

    public Texture(Picture picture) => Picture = picture;

    /// <summary>Set it again after its pixels were written.</summary>
    public Picture Picture
    {
        get => picture;
        set
        {
            picture = value;
            Version++;
        }
    }

    public virtual int Width => picture?.Width ?? 0;
    public virtual int Height => picture?.Height ?? 0;

    /// <summary>Between pixels their colours blend; without it each pixel is a square.</summary>
    public bool Smooth { get; set; } = true;

    /// <summary>Goes on from its other side beyond the edge, instead of keeping the edge's colour.</summary>
    public bool Repeats { get; set; }

    public int Version { get; private set; }
}

/// <summary>A texture that a camera draws into.</summary>
public class RenderTexture(int width, int height) : Texture
{
    public override int Width { get; } = Math.Max(width, 1);
    public override int Height { get; } = Math.Max(height, 1);

    /// <summary>What is on it now, or null without a window.</summary>
    public Picture Read() => Drawing.Painter?.Read(this);
}
