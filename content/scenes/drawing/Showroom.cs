/*
 * Lays out a corridor along z, from 0 to 26, with a side room behind an opening on the right, and
 * fills it with lamps, particles, props and three creatures. One iterator yields it all, and small
 * helpers make the boxes, ceiling lamps and bodies. Nearly all places are worked out from the
 * three measures or written to match them, with the floor's top at y 0 and the corridor's middle
 * at x 0. Nothing here has a collider: it is only to be looked at.
 */
namespace HollowHunt;

/// <summary>A corridor that shows what the renderer can do: every surface, every kind of lamp, wet floor, fog and things that move.</summary>
public static class Showroom
{
    /// <summary>
    /// The side room, props and lamps also use plain numbers, so a change here doesn't carry them
    /// all along.
    /// </summary>
    const float Length = 26, Width = 3.4f, Height = 3;

    public static readonly SceneRecipe Recipe = new("Showroom", Build);

    static readonly Mesh block = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Block");
    /// <summary>
    /// The base is at the origin, so a standing drum is placed at y 0. Its radius of .29 is also
    /// the height at which a fallen one lies.
    /// </summary>
    static readonly Mesh drum = new MeshBuilder().Cylinder(new(0, 0, 0), new(0, .9f, 0), .29f, sides: 24).Build("Drum");
    /// <summary>
    /// One unit thick and long, so a scale gives the diameter in x and y and the length in z. The
    /// ends are open and need something to hide them.
    /// </summary>
    static readonly Mesh tube = new MeshBuilder().Cylinder(new(0, 0, -.5f), new(0, 0, .5f), .5f, sides: 10, closed: false).Build("Tube");

    static readonly Material wall = new() { Surface = SurfaceKind.Plaster, Color = new(.62f, .64f, .58f), Wear = .7f };
    static readonly Material tiles = new() { Surface = SurfaceKind.Tiles, Color = new(.45f, .58f, .52f), Shine = .5f, Wear = .6f };
    static readonly Material floor = new() { Surface = SurfaceKind.WetConcrete, Color = new(.45f, .45f, .44f) };
    static readonly Material ceiling = new() { Surface = SurfaceKind.Concrete, Color = new(.45f, .45f, .45f), Wear = .8f };
    static readonly Material rust = new() { Surface = SurfaceKind.Rust, Color = new(.2f, .35f, .42f) };
    static readonly Material metal = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .52f, .55f), Metal = .8f, Shine = .5f };
    static readonly Material planks = new() { Surface = SurfaceKind.Planks, Color = new(.6f, .45f, .3f) };
    static readonly Material bricks = new() { Surface = SurfaceKind.Bricks, Color = new(.55f, .28f, .2f) };
    static readonly Material dust = new(Shader.LitTransparent) { Color = new(1, .97f, .9f, .6f) };
    static readonly Material steam = new(Shader.LitTransparent) { Color = new(.9f, .92f, .95f) };
    static readonly Material spark = new(Shader.Glowing) { Color = new(3, 3, 3) };
    static readonly Material skin = new() { Surface = SurfaceKind.Skin };
    /// <summary>
    /// With a black colour only the glow is left, so the tube looks the same whatever light falls
    /// on it.
    /// </summary>
    static readonly Material bulb = new(Shader.Unlit) { Color = Color.Black, Glow = new(4, 3.5f, 2.6f) };
    static readonly Material redBulb = new(Shader.Unlit) { Color = Color.Black, Glow = new(4, .5f, .3f) };

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air")
        {
            new Atmosphere { FogDensity = .035f, FogColor = new(.1f, .12f, .14f), GroundFogDensity = .05f, GroundFogHeight = .1f, GroundFogFade = .5f }
        };
        // The extra 8 makes floor and ceiling reach x 5.7 on both sides, enough to cover the side
        // room, whose back wall ends at 5.5.
        yield return Part("Floor", floor, new(0, -.1f, Length / 2), new(Width + 8, .2f, Length));
        yield return Part("Ceiling", ceiling, new(0, Height + .1f, Length / 2), new(Width + 8, .2f, Length));
        foreach (int side in (int[])[-1, 1])
        {
            // the right wall has an opening into a side room
            float gapFrom = side > 0 ? 9 : Length, gapTo = side > 0 ? 11 : Length;
            // On the right this gives 0 to 9 and 11 to 26, with the doorway between. On the left
            // both gap ends are 26, which gives one full wall and an empty stretch.
            foreach (var (from, to) in ((float, float)[])[(0, gapFrom), (gapTo, Length)])
            {
                // Drops the left side's empty stretch from 26 to 26, which would become boxes of
                // no length.
                if (to <= from) continue;

                // The plaster fills y 1.2 to 3 and the tiles below it 0 to 1.2. The tiles stand
                // .01 further in, which gives the edge a small ledge.
                yield return Part("Wall", wall, new(side * (Width / 2 + .1f), Height / 2 + .6f, (from + to) / 2), new(.2f, Height - 1.2f, to - from));
                yield return Part("Tiles", tiles, new(side * (Width / 2 + .09f), .6f, (from + to) / 2), new(.2f, 1.2f, to - from));
            }
            // They stand at z 3, 8, 13, 18 and 23, and so keep clear of the doorway at 9 to 11.
            // Whoever changes the spacing must look after that.
            for (int i = 0; i < 5; i++)
                yield return Part("Pillar", ceiling, new(side * (Width / 2 - .05f), Height / 2, 3 + i * 5), new(.35f, Height, .45f));
        }
        yield return Part("End", bricks, new(0, Height / 2, Length), new(Width, Height, .2f));
        yield return Part("Start", bricks, new(0, Height / 2, -.1f), new(Width, Height, .2f));
        // The room takes z 7 to 13, with the doorway in the middle of its front. The two walls
        // below run from x 1.8 to 5.4, from within the corridor's wall to this one.
        yield return Part("Room back", bricks, new(5.4f, Height / 2, 10), new(.2f, Height, 6));
        yield return Part("Room left", wall, new(3.6f, Height / 2, 13), new(3.6f, Height, .2f));
        yield return Part("Room right", wall, new(3.6f, Height / 2, 7), new(3.6f, Height, .2f));

        // Diameters are .12, .16 and .2. The pipes run the whole length, so the end walls hide
        // their open ends.
        for (int i = 0; i < 3; i++)
            yield return new("Pipe")
            {
                Position = new(-1.2f + i * .28f, Height - .18f, Length / 2), Scale = new(.12f + .04f * i, .12f + .04f * i, Length),
                Parts = [new MeshRenderer { Mesh = tube, Material = i == 1 ? rust : metal }]
            };
        // The lamps hang at z 4, 10, 16 and 22. The second is the broken one, and the sparks
        // further down are placed at its z of 10.
        for (int i = 0; i < 4; i++) yield return Lamp(new(0, Height - .08f, 4 + i * 6), i == 1);
        yield return new("Red lamp")
        {
            Position = new(4.6f, 2.3f, 10),
            Parts = [new Light { Color = new(1, .25f, .18f), Intensity = 4, Range = 8, CastsShadows = true, Haze = .05f }],
        };
        // It hangs .1 beside its light and casts no shadow, or it would darken the wall behind it.
        yield return Part("Red bulb", redBulb, new(4.7f, 2.3f, 10), new(.12f, .12f, .12f), false);

        yield return new("Drum") { Position = new(1.2f, 0, 6), Parts = [new MeshRenderer { Mesh = drum, Material = rust }] };
        yield return new("Drum") { Position = new(1.15f, 0, 6.7f), Parts = [new MeshRenderer { Mesh = drum, Material = rust }] };
        // Tipped by 90 degrees, the drum lies with its axis at the height of its radius, so it
        // just touches the floor.
        yield return new("Fallen drum")
        {
            Position = new(-.6f, .29f, 13), Angles = new(90, 50, 0), Parts = [new MeshRenderer { Mesh = drum, Material = rust }]
        };
        yield return Part("Crate", planks, new(-1.15f, .4f, 7.5f), new(.8f, .8f, .8f));
        // Its centre at 1.05 less half its height is .8, the top of the crate below.
        yield return Part("Crate", planks, new(-1.25f, 1.05f, 7.45f), new(.5f, .5f, .5f));
        // Its back is at z 25.88 and the end wall's face at 25.9, so the two never share a plane.
        yield return Part("Door", metal, new(-.55f, 1.05f, Length - .16f), new(1, 2.1f, .08f));

        yield return new("Sign")
        {
            Position = new(-1.6f, 1.95f, 6), Angles = new(0, -90, 0), Parts = [new WorldText { Text = "WARD 3", Size = .3f, Color = new(.1f, .1f, .1f) }]
        };

        // At 60 a second and 9 seconds of life, some 540 specks float at once. StartsFull spares
        // the first seconds an empty air.
        yield return new("Dust")
        {
            Position = new(0, 1.4f, 5),
            Parts = [new Particles
            {
                Material = dust, Area = new(3.2f, 2.6f, 12), Rate = 60, Life = 9, Speed = .03f, Angle = 180, Whirl = .06f, Size = .012f,
                EndSize = .012f, StartsFull = true
            }],
        };
        // Each puff grows from .08 to .75 while its opacity falls from .22 to 0, so it thins out
        // instead of vanishing at once.
        yield return new("Steam")
        {
            Position = new(-1.1f, Height - .3f, 8.6f), Angles = new(80, 60, 0),
            Parts = [new Particles
            {
                Material = steam, Rate = 22, Life = 1.8f, Speed = 1.6f, Angle = 9, Drag = 1.2f, Size = .08f, EndSize = .75f, Gravity = -.05f,
                Color = new(1, 1, 1, .22f), EndColor = new(1, 1, 1, 0), StartsFull = true
            }],
        };
        // With a rate of 0 all sparks come from the burst, and they live .8, less than the
        // duration of 1.7.
        yield return new("Sparks")
        {
            Position = new(.1f, Height - .1f, 10), Angles = new(90, 0, 0),
            Parts = [new Particles
            {
                Material = spark, Rate = 0, Burst = 24, Duration = 1.7f, Life = .8f, Speed = 2.2f, Angle = 70, Size = .012f, EndSize = .006f, Stretch = .03f,
                Gravity = 1, Color = new(1, .8f, .4f), EndColor = new(1, .3f, .1f, 0)
            }],
        };
        yield return Body(Hindsight.Creature, new(-.3f, 0, 9.5f), 180, Hindsight.Creature.Stand);
        // Stands in the side room, by the red lamp, and is seen through the doorway.
        yield return Body(Curtsey.Creature, new(3.6f, 0, 10.4f), -110, Curtsey.Creature.Stand);
        yield return Body(Pip.Creature, new(.9f, 0, 4.2f), 200, Pip.Creature.Walk);

        // The flashlight is a child of the camera, so it follows each turn. Its offset from the
        // eye lets the shadows it throws be seen.
        yield return new("Eyes")
        {
            Position = new(.3f, 1.65f, 1),
            Tag = "MainCamera",
            Parts = [new Camera { FieldOfView = 65 }, new ScreenEffects { Vignette = .4f, Noise = .2f },
                new SceneObject("Flashlight")
                {
                    Position = new(.22f, -.22f, .1f), Angles = new(3, -2, 0),
                    Parts = [new Light
                    {
                        Kind = LightKind.Spot, Color = new(1, .95f, .85f), Intensity = 26, Range = 26, Angle = 50, InnerAngle = 12,
                        CastsShadows = true, Haze = .002f
                    }]
                }],
        };
    }

    static SceneObject Part(string name, Material material, Vector3 middle, Vector3 size, bool castsShadows = true) =>
        new(name) { Position = middle, Scale = size, Parts = [new MeshRenderer { Mesh = block, Material = material, CastsShadows = castsShadows }] };

    /// <summary>
    /// The machine has one layer with a single state, so the motion needs nothing to start or
    /// change it. Animator and renderer must get the same creature's skeleton, as the meshes are
    /// bound to its bones.
    /// </summary>
    static SceneObject Body(Creature creature, Vector3 at, float turn, Clip motion) => new(creature.Name)
    {
        Position = at,
        Angles = new(0, turn, 0),
        Parts =
        [
            new Animator { Skeleton = creature.Skeleton, Machine = new() { Layers = [new("Base") { States = [new("Only", motion)] }] } },
            new SceneObject("Skin") { new SkinnedMeshRenderer { Meshes = creature.Meshes, Skeleton = creature.Skeleton, Material = skin } },
        ],
    };

    /// <summary>
    /// A broken lamp keeps its light at intensity 0 and shows dull metal for the bulb, so both
    /// kinds have the same parts. The tube casts no shadow, as the light hangs right beneath it.
    /// </summary>
    static SceneObject Lamp(Vector3 at, bool broken) => new("Lamp")
    {
        Position = at,
        Parts =
        [
            new SceneObject("Tube")
            {
                Scale = new(.12f, .05f, 1.1f), Parts = [new MeshRenderer { Mesh = block, Material = broken ? metal : bulb, CastsShadows = false }]
            },
            new SceneObject("Light")
            {
                Angles = new(90, 0, 0), Position = new(0, -.05f, 0),
                Parts = [new Light
                {
                    Kind = LightKind.Spot, Color = new(1, .86f, .62f), Intensity = broken ? 0 : 4, Range = 9, Angle = 150, InnerAngle = 60,
                    CastsShadows = true, Haze = .006f
                }]
            },
        ],
    };
}
