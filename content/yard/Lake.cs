namespace HollowHunt;

/// <summary>Water with a beach and a jetty, to wade in and to swim in.</summary>
static class Lake
{
    public const float Level = -.35f, Deepest = -4;

    /// <summary>Metres from the shore to where it is deepest.</summary>
    const float Beach = 16;

    static readonly Material
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.7f, .6f, .44f), Size = .5f },
        planks = new() { Surface = SurfaceKind.Planks, Color = new(.45f, .36f, .27f), Wear = .7f };

    /// <summary>South of the spot, which is on the shore.</summary>
    public static void Build(Site shore, float around)
    {
        float slope = MathF.Atan2(-Deepest, Beach) * Maths.Degrees, length = MathF.Sqrt(Deepest * Deepest + Beach * Beach);
        shore.Turned(180, slope).Block(sand, new(0, -.5f, length / 2), new(around * 2, 1, length), Ground.Gravel);
        shore.Block(sand, new(0, Deepest - .5f, -Beach - around / 2), new(around * 2, 1, around), Ground.Gravel);
        Vector3 size = new(around * 2, Level - Deepest, around);
        Water(shore.At(0, Level, -around / 2 - .5f), size);
        // where nobody swims any farther
        shore.Solid(new(0, 0, .5f - around), new(around * 2, 12, .4f));
        foreach (int side in (int[])[-1, 1]) shore.Solid(new(side * (around - 1), 0, -around / 2), new(.4f, 12, around));

        const float far = 13;
        shore.Block(planks, new(0, .1f, -far / 2 + .6f), new(2.2f, .12f, far), Ground.Wood);
        for (int i = 0; i < 5; i++)
            foreach (int side in (int[])[-1, 1])
                shore.Tube(Stuffs.Bark, new(side * 1.12f, -3, -i * 3), new(side * 1.12f, i == 4 ? 1 : .5f, -i * 3), .1f, .09f, 8);
        // a raft beside the jetty, and casks that somebody has lost
        Floats(shore.Loose(planks, new(3, 0, -far + 1), new(3, .24f, 2.4f), 700), .45f);
        for (int i = 0; i < 4; i++) Floats(shore.Loose(Stuffs.Crate, new(i * 3.4f - 9, .3f, -9 - i % 2 * 3), new(.6f), 80), .37f);
        // to get dry at
        shore.At(-3.4f, 0, 1.6f).Brazier();
        shore.At(.7f, .16f, -far + 1.2f).Lantern(Lamps.Flame, 6, 10);
    }

    /// <summary>Water to swim in; the spot is the middle of its surface.</summary>
    public static void Water(Site at, Vector3 size, float clearness = 5, float waves = .07f) =>
        at.Prepare(Beds.Deep).Put(new("Water")
        {
            Layer = GameLayers.Water,
            Parts =
            [
                new Water { Size = size, WaveHeight = waves, Clearness = clearness, SoundWithin = Beds.Deep }, new waterVolume(), new Shore(),
                // who doesn't swim stays where he can stand
                new NavZone { Center = new(0, -1.2f - size.Y / 2, 0), Size = size },
                new swimTriggerSystem(), new BoxCollider { IsTrigger = true, Center = new(0, -size.Y / 2, 0), Size = size },
            ],
        });

    static void Floats(SceneObject thing, float density) => thing.Add(new FloatingObject { density = density });
}
