namespace HollowHunt;

/// <summary>Water with a beach and a jetty. One can wade in up to the chest.</summary>
static class Lake
{
    public const float Level = -.35f, Deepest = -4;

    /// <summary>Metres of beach, and from there to where nobody wades any further.</summary>
    const float Beach = 16, Wading = 5;

    static readonly Material
        water = new() { Surface = SurfaceKind.Water, Color = new(.1f, .2f, .24f) },
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.7f, .6f, .44f), Size = .5f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.45f, .36f, .27f), Wear = .7f };

    /// <summary>South of the spot, which is on the shore.</summary>
    public static void Build(Site shore, float around)
    {
        float slope = MathF.Atan2(-Deepest, Beach) * Maths.Degrees, length = MathF.Sqrt(Deepest * Deepest + Beach * Beach);
        shore.Turned(180, slope).Block(sand, new(0, -.5f, length / 2), new(around * 2, 1, length), Ground.Gravel);
        shore.Box(water, new(0, Level - .05f, -around / 2 - .5f), new(around * 2, .1f, around));
        shore.Solid(new(0, 0, -Beach / 4 - Wading), new(around * 2, 8, .4f));

        const float far = 13;
        shore.Block(planks, new(0, .1f, -far / 2 + .6f), new(2.2f, .12f, far), Ground.Wood);
        for (int i = 0; i < 5; i++)
            foreach (int side in (int[])[-1, 1]) shore.Tube(Stuffs.Bark, new(side * 1.12f, -3, -i * 3), new(side * 1.12f, i == 4 ? 1 : .5f, -i * 3), .1f, .09f, 8);
        shore.At(.7f, .16f, -far + 1.2f).Lantern(Lamps.Flame, 6, 10);
    }
}
