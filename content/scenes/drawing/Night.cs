/*
 * Lays out a path between hedges and trees under a moon, with lanterns beside it. The local
 * function Part places scaled copies of three shared meshes, which are only seen, as they get no
 * collider. Two loops set the rows by arithmetic on their index, so the scene comes out the same
 * each time. The camera stands on the path and looks along it.
 */
namespace HollowHunt;

/// <summary>Out of doors: moon, clouds, ground fog and lanterns.</summary>
public static class Night
{
    public static readonly SceneRecipe Recipe = new("Night", Build);

    static IEnumerable<SceneObject> Build()
    {
        Mesh block = new MeshBuilder().Box(default, Vector3.One).Build("Block"), ball = new MeshBuilder().Ball(default, Vector3.One).Build("Ball");
        Mesh trunk = new MeshBuilder().Cylinder(default, new(0, 5, 0), .22f, .08f, 10).Build("Trunk");
        Material grass = new() { Surface = SurfaceKind.Grass, Color = new(.3f, .38f, .2f) },
            hedge = new() { Surface = SurfaceKind.Hedge, Color = new(.22f, .32f, .17f) };
        Material bark = new() { Surface = SurfaceKind.Bark, Color = new(.4f, .35f, .3f) },
            iron = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .2f, .22f), Metal = .5f };
        Material path = new() { Surface = SurfaceKind.Earth, Color = new(.5f, .45f, .38f) },
            flame = new(Shader.Unlit) { Color = Color.Black, Glow = new(4, 2.6f, 1.2f) };
        SceneObject Part(Mesh mesh, Material material, Vector3 at, Vector3 size) =>
            new() { Position = at, Scale = size, Parts = [new MeshRenderer { Mesh = mesh, Material = material }] };

        yield return new("Air")
        {
            new Atmosphere
            {
                SkyTop = new(.08f, .12f, .2f), SkyHorizon = new(.2f, .26f, .34f), Stars = 1, Clouds = .45f, FogColor = new(.16f, .2f, .26f), FogDensity = .012f,
                GroundFogDensity = .09f, GroundFogHeight = .3f, GroundFogFade = 1.1f, AmbientAbove = new(.24f, .29f, .38f),
                AmbientAround = new(.17f, .2f, .26f), AmbientBelow = new(.1f, .11f, .13f),
            },
        };
        yield return new("Moon")
        {
            Angles = new(28, 205, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(.65f, .78f, 1), Intensity = .35f, CastsShadows = true }]
        };
        yield return Part(block, grass, new(0, -.5f, 40), new(140, 1, 140));
        // Its top lies 1 cm above the grass; in the same plane the two faces would flicker.
        yield return Part(block, path, new(0, -.49f, 40), new(2.4f, 1, 120));
        for (int i = 0; i < 9; i++)
            foreach (int side in (int[])[-1, 1])
            {
                // Leaves gaps where i + side divides by 4: at 1 and 5 on the left, at 3 and 7 on
                // the right.
                if ((i + side) % 4 != 0) yield return Part(block, hedge, new(side * 2.6f, 1.15f, 4 + i * 5), new(1.1f, 2.3f, 4.6f));
                // i * 3 % 5 gives 0, 3, 1, 4, 2 and begins again, so the trees stand 7 to 11 m out
                // in no plain line; the crown uses the same sum to sit on its trunk.
                yield return Part(trunk, bark, new(side * (7 + i * 3 % 5), 0, 3 + i * 6), Vector3.One);
                yield return Part(ball, hedge, new(side * (7 + i * 3 % 5), 5.4f, 3 + i * 6), new(3.4f, 3, 3.4f));
            }
        for (int i = 0; i < 4; i++)
        {
            // Lanterns take turns left and right, 9 m apart, between the path's edge at 1.2 and
            // the hedges at about 2.
            Vector3 at = new(i % 2 == 0 ? -1.5f : 1.5f, 0, 6 + i * 9);
            yield return Part(block, iron, at + new Vector3(0, 1.1f, 0), new(.07f, 2.2f, .07f));
            yield return Part(block, flame, at + new Vector3(0, 2.3f, 0), new(.14f, .2f, .14f));
            yield return new("Lantern")
            {
                Position = at + new Vector3(0, 2.3f, 0), Parts = [new Light { Color = new(1, .7f, .36f), Intensity = 2.5f, Range = 9, Haze = .004f }]
            };
        }
        yield return new("Eyes") { Position = new(.2f, 1.65f, 0), Angles = new(-2, 3, 0), Tag = "MainCamera", Parts = [new Camera { FieldOfView = 65 }] };
    }
}
