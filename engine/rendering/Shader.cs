namespace Engine;

/// <summary>How a surface meets what lies behind it.</summary>
public enum Blending
{
    Opaque,
    /// <summary>Opaque or absent: what is less than half there is not drawn.</summary>
    Cutout,
    Transparent,
    /// <summary>Adds its light to what lies behind: fire, beams, sparks.</summary>
    Glowing,
    /// <summary>Shines, but hides what lies behind it: flames.</summary>
    Burning,
    /// <summary>Dims, tints or brightens what it lies on, whatever light falls there: holes, soot, blood.</summary>
    Staining,
}

/// <summary>A way to draw surfaces; found by its name, or one of those here.</summary>
public sealed class Shader : DataAsset
{
    static readonly Dictionary<string, Shader> known = [];

    public static readonly Shader
        Lit = new("Lit", Blending.Opaque, true),
        LitCutout = new("Lit Cutout", Blending.Cutout, true),
        LitTransparent = new("Transparent", Blending.Transparent, true),
        Unlit = new("Unlit Opaque", Blending.Opaque, false),
        UnlitTransparent = new("Unlit", Blending.Transparent, false),
        Glowing = new("Glowing", Blending.Glowing, false),
        Burning = new("Burning", Blending.Burning, false),
        /// <summary>For marks on surfaces: half bright changes nothing.</summary>
        Stain = new("Stain", Blending.Staining, false),
        /// <summary>For images of the interface: shows what lies behind it out of focus, by so many pixels as the property "_Size" says.</summary>
        Frosted = new("Frosted", Blending.Transparent, false);

    public readonly Blending Blending;
    /// <summary>Whether lamps and shadows fall on it.</summary>
    public readonly bool TakesLight;

    Shader(string name, Blending blending, bool takesLight)
    {
        (Name, Blending, TakesLight) = (name, blending, takesLight);
        known[name] = this;
    }

    /// <summary>Null for an unknown name.</summary>
    public static Shader Find(string name) => name is null ? null : known.GetValueOrDefault(name);
}
