/*
 * Sets out a grid with one panel, ball and name for each value of the surface enum, so a new
 * surface appears here by itself. Two more cameras draw into textures, which hang as screens in
 * the third row. One looks at the grid itself, the other at a creature that stands far off to the
 * side with a lamp of its own. Each texture ties a camera to its screen, so both must be given the
 * same one.
 */
namespace HollowHunt;

/// <summary>A panel and a ball of every surface, for whoever builds places.</summary>
public static class Swatches
{
    const int Columns = 8;
    const float Step = 1.7f;

    public static readonly SceneRecipe Recipe = new("Swatches", Build);

    /// <summary>
    /// Only surfaces that need a colour of their own are here. Others get the grey of .6 in Build,
    /// and glass is coloured there too.
    /// </summary>
    static readonly Dictionary<SurfaceKind, Color> colors = new()
    {
        [SurfaceKind.Plaster] = new(.7f, .7f, .62f), [SurfaceKind.Tiles] = new(.55f, .68f, .62f), [SurfaceKind.Bricks] = new(.6f, .3f, .22f),
        [SurfaceKind.Wood] = new(.5f, .32f, .18f), [SurfaceKind.Planks] = new(.55f, .45f, .35f), [SurfaceKind.Rust] = new(.25f, .42f, .45f),
        [SurfaceKind.Cloth] = new(.45f, .12f, .12f), [SurfaceKind.Earth] = new(.4f, .3f, .2f), [SurfaceKind.Grass] = new(.25f, .4f, .12f),
        [SurfaceKind.Hedge] = new(.16f, .36f, .12f), [SurfaceKind.Bark] = new(.4f, .32f, .25f), [SurfaceKind.Snow] = new(.9f, .93f, 1),
        [SurfaceKind.Water] = new(.06f, .1f, .1f), [SurfaceKind.Damask] = new(.45f, .1f, .08f), [SurfaceKind.Hewn] = new(.7f, .6f, .55f),
    };

    static IEnumerable<SceneObject> Build()
    {
        Mesh panel = new MeshBuilder().Box(default, new(1.5f, 1.5f, .1f)).Build("Panel"), ball = new MeshBuilder().Ball(default, new(.5f)).Build("Ball");
        var kinds = Enum.GetValues<SurfaceKind>();
        for (int i = 0; i < kinds.Length; i++)
        {
            // Whole-number division gives the row: surface 10 is in column 2 of row 1, at x -3.4
            // and y 1.7.
            Vector3 at = new((i % Columns - Columns / 2) * Step, (i / Columns) * Step, 0);
            // Glass alone needs the transparent shader, as its alpha of .25 has to let the panel's
            // background through.
            bool clear = kinds[i] is SurfaceKind.Glass;
            Material material = new(clear ? Shader.LitTransparent : Shader.Lit)
            {
                Surface = kinds[i], Color = clear ? new(.7f, .75f, .75f, .25f) : colors.GetValueOrDefault(kinds[i], new(.6f, .6f, .6f)),
                Metal = kinds[i] == SurfaceKind.Metal ? .8f : 0,
            };
            // The children's places are relative to the panel, whose front is at z -.05. The name
            // lies .01 before it, so the panel doesn't swallow it.
            yield return new(kinds[i].ToString())
            {
                Position = at,
                Parts =
                [
                    new MeshRenderer { Mesh = panel, Material = material },
                    new SceneObject("Ball") { Position = new(.45f, -.45f, -.35f), Parts = [new MeshRenderer { Mesh = ball, Material = material }] },
                    new SceneObject("Name") { Position = new(-.4f, -.66f, -.06f), Parts = [new WorldText { Text = kinds[i].ToString(), Size = .12f }] },
                ],
            };
        }
        yield return new("Air")
        {
            new Atmosphere { FogDensity = 0, AmbientAbove = new(.35f, .37f, .4f), AmbientAround = new(.3f, .3f, .32f), AmbientBelow = new(.22f, .2f, .2f) }
        };
        yield return new("Lamp") { Position = new(-4, 5, -4), Parts = [new Light { Intensity = 22, Range = 30, CastsShadows = true }] };
        // a screen that shows the scene from its other end, and a body cut out of its background
        RenderTexture feed = new(320, 320), portrait = new(320, 320);
        yield return new("Feed") { Position = new(3, 4, -6), Angles = new(20, -30, 0), Parts = [new Camera { Target = feed, FieldOfView = 50 }] };
        // Column 6 of the third row is where the 23rd surface would stand, so the grid has room
        // for 22 before it runs into the screens.
        yield return Screen(feed, 6);
        // At x 40 the sitter is out of the other cameras' way. The clear backdrop leaves the
        // texture empty around the body, and the screen's transparent shader then shows only the
        // body.
        yield return new("Portrait")
        {
            Position = new(40, 1.62f, 1.1f), Angles = new(0, 180, 0),
            Parts = [new Camera { Target = portrait, FieldOfView = 30, Backdrop = Backdrop.Color, BackdropColor = Color.Clear }]
        };
        yield return new("Sitter")
        {
            Position = new(40, 0, 0), Parts = [new Animator { Skeleton = Curtsey.Creature.Skeleton }, new SkinnedMeshRenderer
            {
                Meshes = Curtsey.Creature.Meshes, Skeleton = Curtsey.Creature.Skeleton, Material = new() { Surface = SurfaceKind.Skin }
            }]
        };
        yield return new("Studio lamp") { Position = new(41, 2.5f, 2), Parts = [new Light { Intensity = 5 }] };
        yield return Screen(portrait, 7);
        // Columns run from x -6.8 to 5.1, so their middle is at -.85, half a step left of zero.
        // One step up is the middle of three rows.
        yield return new("Eyes") { Position = new(-Step / 2, Step, -10), Tag = "MainCamera", Parts = [new Camera { FieldOfView = 40 }] };
    }

    static SceneObject Screen(Texture texture, int column) => new("Screen")
    {
        Position = new((column - Columns / 2) * Step, 2 * Step, 0),
        Parts = [new MeshRenderer
        {
            Mesh = new MeshBuilder().Quad(new(-.75f, -.75f, 0), new(-.75f, .75f, 0), new(.75f, .75f, 0), new(.75f, -.75f, 0)).Build(),
            Material = new(Shader.UnlitTransparent) { Texture = texture }
        }],
    };
}
