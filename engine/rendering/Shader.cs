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
        /// <summary>As lit, with a line around it: "_Outline" is how thick, in metres, "_OutlineColor" its colour.</summary>
        Outlined = new("Outlined", Blending.Opaque, true),
        /// <summary>As outlined, and the line shows through whatever stands before it.</summary>
        OutlinedThrough = new("Outlined Through", Blending.Opaque, true),
        /// <summary>
        /// Lit, and see-through by holes, so that nothing needs sorting: "_TransparentAmount" is what is left of it (1
        /// all), "_StippleSize" the size of the holes in pixels.
        /// </summary>
        Stippled = new("Stippled", Blending.Opaque, true),
        /// <summary>Lit, for what lies on the same surface as something else and shows by its opacity: see <see cref="Terrain.Dress"/>.</summary>
        Layer = new("Layer", Blending.Transparent, true),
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
        Name = name;
        Blending = blending;
        TakesLight = takesLight;
        known[name] = this;
    }

    /// <summary>Null for an unknown name.</summary>
    public static Shader Find(string name) => name is null ? null : known.GetValueOrDefault(name);
}
