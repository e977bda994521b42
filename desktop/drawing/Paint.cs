namespace HollowHunt.Desktop;

/// <summary>A material as the shaders want it.</summary>
sealed class Paint
{
    const int ValueCount = 8;
    public const int ListedCount = 5;

    [Flags]
    public enum Features
    {
        None = 0,
        Lit = 1,
        Skinned = 2,
        Textured = 4,
        Cutout = 8,
        Dissolving = 16,
        Skin = 32,
        Transparent = 64,
        Glowing = 128,
        Mirrors = 256,
        Dots = 512,
        Waves = 1024,
        Polished = 2048,
        Staining = 4096,
        Burning = 8192,
        Stippled = 16384,
        Outlined = 32768,
        OutlinedThrough = 65536,
        /// <summary>Laid of equal pieces, in rows.</summary>
        Tiled = 1 << 17,
        Boarded = 1 << 18,
        Wooden = 1 << 19,
        /// <summary>Has a grain that shows only close by.</summary>
        Grained = 1 << 20,
        /// <summary>May be part of a wall, which gets dirty above its foot and below its top.</summary>
        Standing = 1 << 21,
        /// <summary>Of leaves, with holes between them.</summary>
        Leafy = 1 << 22,
        /// <summary>So smooth that it mirrors, where that is drawn.</summary>
        Gleaming = 1 << 23,
        /// <summary>Its pattern goes with it, away from where it was built; bodies' always does.</summary>
        Moved = 1 << 24,
        /// <summary>Of two colours that lie over each other, through all of a rock.</summary>
        Layered = 1 << 25,
        /// <summary>Some of its corners have a colour of their own, or lie in the dark.</summary>
        Tinted = 1 << 26,
        /// <summary>Far enough away that nobody sees how finely its pictures are looked at.</summary>
        Afar = 1 << 27,
        /// <summary>No fog lies on the ground.</summary>
        Clear = 1 << 28,
        /// <summary>A body whose pixels are known already, so that each is lit once: see Scenery.Bodies.cs.</summary>
        Sketched = 1 << 29,
        /// <summary>A body that may bleed.</summary>
        Wounded = 1 << 30,
    }

    /// <summary>What the shaders of a surface don't need to know.</summary>
    public const Features Lines = Features.Outlined | Features.OutlinedThrough;

    /// <summary>Holes, waves and mirrors show how finely they are drawn from afar as well.</summary>
    public const Features Fine = Features.Leafy | Features.Waves | Features.Mirrors;

    /// <summary>What a body's skin needs, and most clothes.</summary>
    public const Features Body = Features.Lit | Features.Skin;

    static readonly int dissolveAmount = Material.PropertyId("_Amount"), waveHeight = Material.PropertyId("_WaveHeight"),
        waveLength = Material.PropertyId("_WaveLength"), dissolveColor = Material.PropertyId("_DissolveColor"), tintColor = Material.PropertyId("_TintColor");
    static readonly int left = Material.PropertyId("_TransparentAmount"), holes = Material.PropertyId("_StippleSize"),
        lineWidth = Material.PropertyId("_Outline"), lineColor = Material.PropertyId("_OutlineColor");
    static int lastNumber;

    public readonly Vector4[] Values = new Vector4[ValueCount];
    /// <summary>All that is asked for in fewer numbers: see asked.glsl.</summary>
    public readonly Vector4[] Listed = new Vector4[ListedCount];
    public readonly int Number = ++lastNumber;
    public Features Needs { get; private set; }
    public Texture Texture { get; private set; }
    /// <summary>The line around it: its colour, and its width in metres.</summary>
    public Vector4 Line { get; private set; }
    public bool Stains => (Needs & Features.Staining) != 0;
    public bool Shines => (Needs & (Features.Glowing | Features.Burning)) != 0;
    /// <summary>One with what it lies on, so that whatever else is see-through comes after it.</summary>
    public bool IsLayer { get; private set; }
    /// <summary>Hides little of what stands behind.</summary>
    public bool IsSparse { get; private set; }
    public bool SeesThrough => (Needs & (Features.Transparent | Features.Glowing | Features.Staining | Features.Burning)) != 0;
    /// <summary>Nothing shows through it, not even through holes.</summary>
    public bool IsSolid => !SeesThrough && (Needs & (Features.Dissolving | Features.Cutout | Features.Stippled)) == 0;
    /// <summary>Where its values begin in the list of all that a picture shows, and in which picture.</summary>
    public int Place, Picture;
    int version = -1;

    public static Paint Of(Material material)
    {
        var paint = (Paint)(material.Drawn ??= new Paint());
        if (paint.version != material.Version) paint.Take(material);
        return paint;
    }

    /// <summary>From a colour as it is seen to the amount of light.</summary>
    public static Vector4 Linear(Color c) => new(c.R * c.R, c.G * c.G, c.B * c.B, c.A);

    static Features Pattern(Material m) => Laid(m) | (m.Shine > .42f && m.Surface is SurfaceKind.Tiles or SurfaceKind.Planks ? Features.Gleaming : 0);

    static Features Laid(Material m) => m.Surface switch
    {
        SurfaceKind.Tiles => Features.Tiled | Features.Standing,
        SurfaceKind.Bricks or SurfaceKind.Plates => Features.Tiled | Features.Standing | Features.Grained,
        SurfaceKind.Plaster or SurfaceKind.Concrete or SurfaceKind.WetConcrete => Features.Grained | Features.Standing,
        SurfaceKind.Planks => Features.Boarded | Features.Standing,
        SurfaceKind.Hedge => Features.Leafy,
        SurfaceKind.Snow => Features.Grained,
        SurfaceKind.Hewn => Features.Grained | Features.Layered,
        SurfaceKind.Wood => Features.Wooden | Features.Standing,
        SurfaceKind.Metal or SurfaceKind.Rust => Features.Standing,
        _ => 0
    };

    void Take(Material m)
    {
        version = m.Version;
        Texture = m.Texture;
        IsLayer = m.Shader == Shader.Layer;
        IsSparse = m.IsSparse;
        var nature = Surfaces.Of(m.Surface);
        float dissolved = m.GetFloat(dissolveAmount);
        Needs = (m.Shader.TakesLight ? Features.Lit : 0) | (Texture != null ? Features.Textured : 0) | (dissolved > 0 ? Features.Dissolving : 0) |
            (m.Surface == SurfaceKind.Skin ? Features.Skin : 0) | (nature.Wet > 0 && m.Shader.TakesLight ? Features.Mirrors : 0)
            | (m.Surface == SurfaceKind.Water ? Features.Waves : 0) | (m.Metal > .85f && m.Shader.TakesLight ? Features.Polished : 0) |
            (m.Shader == Shader.Stippled ? Features.Stippled : m.Shader == Shader.Outlined ? Features.Outlined : m.Shader == Shader.OutlinedThrough
                ? Features.OutlinedThrough : 0) |
            (m.Shader.TakesLight && Texture == null ? Pattern(m) : 0) |
            m.Shader.Blending switch
            {
                Blending.Cutout => Features.Cutout,
                Blending.Transparent => Features.Transparent,
                Blending.Glowing => Features.Glowing,
                Blending.Staining => Features.Staining,
                Blending.Burning => Features.Burning,
                _ => 0
            };

        var color = Linear(m.Color);
        if (m.Has(tintColor)) color *= Linear(m.GetColor(tintColor));
        bool ownSecond = m.SecondColor.A > 0;
        Values[0] = color;
        Values[1] = Linear(ownSecond ? m.SecondColor : nature.Second) with { W = ownSecond ? m.SecondColor.A : m.Surface == SurfaceKind.Plain ? 0 : 1 };
        Values[2] = Linear(m.Glow) with { W = m.Shine };
        Values[3] = new(m.Metal, 1 / MathF.Max(nature.Metres * m.Size, .01f), m.Wear, (int)m.Surface);
        Values[4] = new(m.TextureScale, m.TextureOffset.X, m.TextureOffset.Y);
        bool stippled = m.Shader == Shader.Stippled;
        Values[5] = new(stippled ? m.Color.A * (m.Has(left) ? m.GetFloat(left) : 1) : m.GetFloat(waveHeight),
            stippled ? 1 / MathF.Max(m.GetFloat(holes), 1) : m.GetFloat(waveLength), nature.Wet, dissolved);
        Values[6] = Linear(m.GetColor(dissolveColor)) with { W = m.Surface == SurfaceKind.Plates ? .3f : .8f };
        Values[7] = nature.Pieces;
        List();
        Line = m.GetVector(lineColor) with { W = m.GetFloat(lineWidth) };
    }

    void List()
    {
        var (light, nature) = (Values[2], Values[3]);
        // the surface's number takes the last digits of its size, which nobody would miss
        uint size = BitConverter.SingleToUInt32Bits(nature.Y) & ~255u | (uint)nature.W;
        Listed[0] = FrameData.Both(Values[0], Values[1]);
        Listed[1] = new(FrameData.Both(light.X, light.Y), FrameData.Both(light.Z, light.W), FrameData.Both(nature.X, nature.Z),
            BitConverter.UInt32BitsToSingle(size));
        Listed[2] = FrameData.Both(Values[6], Values[7]);
        Listed[3] = Values[4];
        Listed[4] = Values[5];
    }
}
