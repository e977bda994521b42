/*
 * Takes one picture of the room from where the glass hangs and shows it there on a wavy mesh, so
 * the reflection is a still image. OnFrame counts up to a frame chosen by Luck, draws once, hangs
 * the mesh from Glass and switches the component off. With a Luck below .6, Guest supplies a
 * figure that exists only until the picture is taken. Luck also shapes the waves, so it has to be
 * set before the first frames run.
 */
namespace HollowHunt;

/// <summary>Glass that isn't flat, over the spot. It was looked into once, by somebody who still stands in it.</summary>
public sealed class CrookedMirror : Behaviour
{
    const float Wide = 1.12f, High = 2.06f, Low = .12f;

    /// <summary>From 0 to 1: how it bends, and whether anybody is in it.</summary>
    public float Luck;

    SceneObject guest;
    int frames;

    protected override void OnStart()
    {
        // Without a painter no picture can be drawn, so neither guest nor glass is made.
        if (Drawing.Painter == null) Enabled = false;
    }

    protected override void OnFrame()
    {
        // not all in one frame
        int turn = 2 + (int)(Luck * 40);
        // A Luck of .5 makes the turn 22: the guest arrives in frame 22 and is drawn in frame 24.
        frames++;
        if (frames == turn && Luck < .6f) SceneObject.Add(guest = Guest());
        if (frames < turn + 2) return;

        RenderTexture seen = new(128, 236);
        SceneObject eye = new("Eye")
        {
            Position = new(0, 1.35f, .2f),
            Parts = [new Camera
            {
                Target = seen, TrueColors = true, FieldOfView = 68, Near = .1f,
                LayerMask = ~(1 << GameLayers.Characters | 1 << GameLayers.Hunters | 1 << GameLayers.OnMap), Enabled = false
            }]
        };
        SceneObject.Add(eye);
        // The camera is disabled and draws only through this call, so the guest must still be
        // there; both go right afterwards.
        eye.Get<Camera>().Draw();
        eye.DestroyNow();
        guest?.DestroyNow();
        SceneObject.Add(new SceneObject("Glass")
        {
            new MeshRenderer { Mesh = Glass(), Material = new(Shader.Unlit) { Texture = seen, Color = new(1.35f, 1.5f, 1.45f) }, CastsShadows = false }
        });
        Enabled = false;
    }

    /// <summary>Waits before it with arms hanging down.</summary>
    static SceneObject Guest() => new("Guest")
    {
        Position = new(.12f, 0, 2), Angles = new(0, 180, 0),
        Parts =
        [
            new Animator { Skeleton = Survivor.Creature.Skeleton, Machine = new() { Layers = [new("Base") { States = [new("Only", Clips.IdleWary)] }] } },
            new SkinnedMeshRenderer
            {
                Meshes = Survivor.Creature.Meshes, Skeleton = Survivor.Creature.Skeleton, Material = Skin.Material, CastsShadows = false
            },
        ],
    };

    Mesh Glass()
    {
        const int columns = 4, rows = 20;
        List<Vector3> corners = [];
        List<Vector2> places = [];
        List<int> triangles = [];
        for (int row = 0; row <= rows; row++)
            for (int column = 0; column <= columns; column++)
            {
                // As bend runs from -1 to 1, the factor for the picture's width runs from .38 to
                // .98, which keeps u between .01 and .99.
                float up = (float)row / rows, aside = (float)column / columns - .5f, bend = MathF.Sin(up * 7 + Luck * 20);
                corners.Add(new(aside * Wide, Low + up * High, .075f + .025f * bend));
                // thin where it bulges, fat where it is hollow
                places.Add(new(.5f + aside * (.68f + .3f * bend), up + .09f * MathF.Sin(up * 9 + Luck * 50) * up * (1 - up) * 4));
                if (row == rows || column == columns) continue;

                // A row has five corners: row 1, column 2 gives 7 and 12, hence the triangles 7,
                // 8, 13 and 7, 13, 12.
                int at = row * (columns + 1) + column, above = at + columns + 1;
                triangles.AddRange([at, at + 1, above + 1, at, above + 1, above]);
            }
        Mesh glass = new()
        {
            Name = "Glass", Positions = [.. corners], Normals = [.. corners.Select(_ => Vector3.UnitZ)], Uvs = [.. places], Triangles = [.. triangles]
        };
        glass.Changed();
        return glass;
    }
}
