/*
 * Builds a basin of boxes with water, loose things to fall into it and a fixed camera. Both
 * recipes run the same iterator and differ only in the light it yields first. Banks, bed, water
 * and trigger fit together by their numbers alone, so whoever moves one must move its neighbours.
 */
namespace HollowHunt;

/// <summary>A pond by day, by night and from below, with things that float in it.</summary>
public static class Pond
{
    /// <summary>
    /// The lambdas put Build off. Meshes and materials below are set after this field, so a call
    /// made here would still find them null.
    /// </summary>
    public static readonly SceneRecipe Recipe = new("Pond", () => Build(false)), ByNight = new("Pond by night", () => Build(true));

    static readonly Mesh block = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Block"),
        ball = new MeshBuilder().Ball(Vector3.Zero, Vector3.One).Build("Ball");
    static readonly Material
        sand = new() { Surface = SurfaceKind.Earth, Color = new(.62f, .54f, .4f) }, grass = new() { Surface = SurfaceKind.Grass, Color = new(.25f, .4f, .12f) },
        wood = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .36f, .24f) },
        stone = new() { Surface = SurfaceKind.Concrete, Color = new(.4f, .4f, .38f) },
        red = new() { Color = new(.7f, .12f, .08f), Shine = .6f }, white = new() { Color = new(.85f, .8f, .7f), Shine = .6f },
        flame = new() { Glow = new(2, 1.4f, .7f) };

    static IEnumerable<SceneObject> Build(bool night)
    {
        foreach (var light in night ? Moonlight() : Daylight.Build(200)) yield return light;

        yield return Part(sand, new(0, -4.5f, 0), new(40, 1, 40));
        // The beach: pitched by -22, its top climbs from about y -3.9 at z 6.8, near the bed's top
        // at -4, and passes the grass's top of .9 near z 18.7.
        yield return Part(sand, new(0, -1.75f, 13.5f), new(40, 1, 14), -22);
        foreach (int side in (int[])[-1, 1]) yield return Part(grass, new(side * 15, -1.5f, 0), new(10, 4, 40));
        yield return Part(grass, new(0, -1.5f, -15), new(40, 4, 10));
        yield return Part(grass, new(0, -.1f, 24), new(40, 2, 12));
        // The remainder scatters the stones alike in each build: z runs -6, -2, 2, -5, -1, 3, -4.
        for (int i = 0; i < 7; i++)
            yield return Part(stone, new(i * 2.3f - 7, -3.6f + i % 3 * .3f, i * 37 % 11 - 6), new(.8f + i % 2, .9f + i % 3 * .5f, 1.1f), i * 20);
        yield return Part(wood, new(-3, .35f, -8), new(1.8f, .12f, 5));
        // The trigger spans y -4 to .5, from the top of the bed to the tops of the side banks.
        yield return new("Water")
        {
            Parts =
            [
                new Water { Size = new(20, 4, 37), WaveHeight = .16f, Current = new(0, 0, .12f), SoundWithin = Beds.Deep }, new waterVolume(), new Shore(),
                new BoxCollider { IsTrigger = true, Center = new(0, -1.75f, 0), Size = new(20, 4.5f, 37) },
            ],
        };
        yield return Floating(block, wood, new(2, 1.2f, 6), new(1.1f, .9f, 1.1f), .45f);
        yield return Floating(block, wood, new(3.4f, 2, 7), new(.8f, .8f, .8f), .7f);
        yield return Floating(block, wood, new(-2.5f, 1, 3), new(3, .22f, 2.2f), .5f);
        // Lands on the raft above. Raft and stone weigh 726 and 518, less than the 1452 of water
        // that the raft can push aside.
        yield return Floating(block, stone, new(-2.5f, 1.6f, 3), new(.6f, .6f, .6f), 2.4f);
        for (int i = 0; i < 4; i++) yield return Floating(ball, i % 2 == 0 ? red : white, new(i * 1.3f - 1, 1 + i, 9 - i), new(.5f), .25f);
        yield return new("Eyes")
        {
            Position = new(6, 2.2f, 15), Angles = new(12, 205, 0), Tag = "MainCamera", Parts = [new Camera { FieldOfView = 60 }, new SoundListener()]
        };
    }

    static IEnumerable<SceneObject> Moonlight()
    {
        yield return new("Air") { new Atmosphere { FogDensity = .015f, Stars = 1, Clouds = .3f } };
        yield return new("Moon")
        {
            Angles = new(38, 200, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(.55f, .65f, .9f), Intensity = .18f, CastsShadows = true }]
        };
        // The ball sits right where the light is, so it must cast no shadow, or it would shut the
        // light in.
        yield return new("Lantern")
        {
            Position = new(-3, 1.6f, -6), Scale = new(.16f),
            Parts = [new Light { Color = new(1, .7f, .35f), Intensity = 14, Range = 18, CastsShadows = true, Haze = .0005f },
                new MeshRenderer { Mesh = ball, Material = flame, CastsShadows = false }],
        };
    }

    static SceneObject Floating(Mesh mesh, Material material, Vector3 at, Vector3 size, float density)
    {
        SceneObject thing = new("Floating")
        {
            Position = at, Angles = new(10, 30, 15), Scale = size, Parts = [new MeshRenderer { Mesh = mesh, Material = material }]
        };
        // The shape is told by reference, so a round thing must be given the shared ball mesh
        // itself.
        thing.Add(mesh == ball ? new SphereCollider() : new BoxCollider());
        // Mass is volume times density, 1 being water at 1000 per cubic unit: the first crate has
        // 1.089 * .45 * 1000, about 490.
        thing.Add(new Body { Mass = size.X * size.Y * size.Z * density * 1000, Smooth = true });
        thing.Add(new FloatingObject { density = density });
        return thing;
    }

    static SceneObject Part(Material material, Vector3 middle, Vector3 size, float pitch = 0) =>
        new("Part")
        {
            Position = middle, Angles = new(pitch, 0, 0), Scale = size, Parts = [new MeshRenderer { Mesh = block, Material = material }, new BoxCollider()]
        };
}
