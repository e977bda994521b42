/*
 * Holds the materials that building code shares: a fixed palette built once when the class is
 * first used, and self-lit ones that are made on demand and kept by colour. Door handles, for
 * example, take their steel from here, so changing a value in the palette changes everything built
 * with it.
 */
namespace HollowHunt;

/// <summary>What parts are made of wherever they stand.</summary>
public static class Stuffs
{
    public static readonly Material
        Iron = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .21f, .22f), Metal = .5f, Shine = .35f, Wear = .7f },
        Steel = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .52f, .54f), Metal = .7f, Shine = .5f },
        Rust = new() { Surface = SurfaceKind.Rust, Color = new(.2f, .3f, .33f), Size = 2 },
        RedRust = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .14f, .09f), SecondColor = new(.22f, .1f, .06f), Wear = .7f, Shine = .35f },
        Plates = new() { Surface = SurfaceKind.Metal, Color = new(.3f, .33f, .32f), SecondColor = new(.3f, .17f, .1f), Metal = .25f, Shine = .35f, Wear = .8f },
        Mirror = new() { Surface = SurfaceKind.Plain, Color = new(.75f, .8f, .82f), Metal = 1, Shine = 1, Wear = .2f },
        Oak = new() { Surface = SurfaceKind.Wood, Color = new(.36f, .25f, .16f), Shine = .35f },
        Crate = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .4f, .27f), Size = .6f },
        Deal = new() { Surface = SurfaceKind.Wood, Color = new(.47f, .37f, .24f), Size = .5f, Shine = .1f },
        Paper = new() { Surface = SurfaceKind.Plain, Color = new(.75f, .72f, .62f) },
        Dark = new() { Surface = SurfaceKind.Plain, Color = new(.05f, .05f, .055f) },
        Bark = new() { Surface = SurfaceKind.Bark, Color = new(.34f, .3f, .26f) },
        Stone = new() { Surface = SurfaceKind.Concrete, Color = new(.55f, .55f, .52f), Size = 2, Wear = .8f };

    /// <summary>
    /// Grows by one entry for each different colour and drops none while the program runs, so a
    /// colour that varies from frame to frame would pile up materials.
    /// </summary>
    static readonly Dictionary<Color, Material> glowing = [];

    /// <summary>Shines by itself and lights nothing.</summary>
    public static Material Glow(Color color)
    {
        // Lookup and insertion share one lock, because a Dictionary can't be written by several
        // threads at once. The assignment also yields the new material, so a second call with an
        // equal colour gets the same instance as the first.
        lock (glowing)
            return glowing.TryGetValue(color, out var known) ? known : glowing[color] = new(Shader.Unlit) { Color = Color.Black, Glow = color };
    }
}
