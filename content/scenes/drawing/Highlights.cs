/*
 * Shows outlines and a fading wall by day, before a fixed camera. A crate and a ball carry plain
 * outlines; behind a pillar stands a figure drawn with OutlinedThrough, and behind a stippled wall
 * a figure without a line. Lined makes the outlined materials, and Somebody builds a standing
 * figure around whichever material it is given.
 */
namespace HollowHunt;

/// <summary>Lines around things, before and behind others, and walls that give way to the view.</summary>
public static class Highlights
{
    public static readonly SceneRecipe Recipe = new("Highlights", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        yield return Stage.Part("Crate", Lined(Shader.Outlined, new(1, .92f, .02f), SurfaceKind.Planks, new(.6f, .45f, .3f)), new(-2.2f, .45f, 5),
            new(.9f), new(0, 30, 0));
        yield return new("Ball")
        {
            Position = new(-.7f, .5f, 4.4f),
            Parts = [new MeshRenderer { Mesh = Stage.Ball, Material = Lined(Shader.Outlined, new(.2f, .8f, 1), SurfaceKind.Tiles, new(.6f, .6f, .6f)) }]
        };

        // somebody behind a pillar, and somebody behind a wall that fades
        yield return Stage.Part("Pillar", Stage.Floor, new(1, 1.2f, 5), new(.6f, 2.4f, .6f));
        yield return Somebody(new(1.1f, 0, 6.4f), Lined(Shader.OutlinedThrough, new(1, .25f, .2f), SurfaceKind.Skin, Color.White));
        // Kept in a variable because the function below changes it each frame; it belongs to this
        // wall alone.
        Material wall = new(Shader.Stippled) { Surface = SurfaceKind.Bricks, Color = new(.55f, .3f, .22f) };
        var front = Stage.Part("Wall", wall, new(3.3f, 1.2f, 4.6f), new(2, 2.4f, .2f));
        // Runs from 1 down to .2 and back in about 4.2 seconds.
        front.Add(new EachFrame((_, time) => wall.SetFloat("_TransparentAmount", .6f + .4f * MathF.Cos(time * 1.5f))));
        yield return front;
        yield return Somebody(new(3.2f, 0, 6), Skin.Material);
        yield return Stage.Eyes(new(.6f, 1.6f, -.6f), new(6, 0, 0), 55);
    }

    static Material Lined(Shader shader, Color line, SurfaceKind surface, Color color)
    {
        Material material = new(shader) { Surface = surface, Color = color };
        material.SetFloat("_Outline", .03f);
        material.SetColor("_OutlineColor", line);
        return material;
    }

    /// <summary>
    /// Animator and renderer must name the same skeleton, or the pose would not reach the skin. The
    /// machine has one state only, so the figure stays in its idle clip.
    /// </summary>
    static SceneObject Somebody(Vector3 at, Material skin) => new("Somebody")
    {
        Position = at, Angles = new(0, 180, 0),
        Parts =
        [
            new Animator { Skeleton = Survivor.Creature.Skeleton, Machine = new() { Layers = [new("Base") { States = [new("Only", Clips.IdleWary)] }] } },
            new SceneObject("Skin") { new SkinnedMeshRenderer { Meshes = Survivor.Creature.Meshes, Skeleton = Survivor.Creature.Skeleton, Material = skin } },
        ],
    };
}
