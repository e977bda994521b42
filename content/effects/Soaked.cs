using static HollowHunt.Paintings;

namespace HollowHunt;

/// <summary>What water leaves on a wall around somebody who stands in it. It darkens whatever it lies on, so it has no edge of its own.</summary>
public static class Soaked
{
    /// <summary>Metres from edge to edge, and up to the middle of the picture.</summary>
    const float Wide = 2.7f, Middle = 1.25f;

    /// <summary>Metres to which what has run together becomes one.</summary>
    const float Melts = .16f;

    /// <summary>Metres from its body back to the wall, and by which the picture lies before that.</summary>
    const float Back = .02f, Off = .008f;

    static readonly Mesh sheet = new MeshBuilder().Quad(new(Wide / 2, -Wide / 2, 0), new(Wide / 2, Wide / 2, 0), new(-Wide / 2, Wide / 2, 0),
        new(-Wide / 2, -Wide / 2, 0)).Build("Soaked");

    static readonly Mesh around = new MeshBuilder().Quad(new(5, -3, 0), new(5, 3, 0), new(-5, 3, 0), new(-5, -3, 0)).Build("Wall");
    static readonly Material paper = new() { Surface = SurfaceKind.Damask, Color = new(.42f, .39f, .29f), SecondColor = new(.33f, .31f, .2f), Wear = 1 };

    static Material Material => field ??= new(Shader.Stain) { Texture = Row(272, Stain, variants: 1) };

    /// <param name="bone">Where the bone lies on which it is to hang.</param>
    public static SceneObject Around(Vector3 bone = default) => new("Soaked")
    {
        Position = new Vector3(0, Middle, Off - Back) - bone,
        Parts = [new MeshRenderer { Mesh = sheet, Material = Drawing.Painter == null ? null : Material, CastsShadows = false }]
    };

    /// <summary>With a wall of its own, for pictures of it.</summary>
    public static SceneObject OnWall()
    {
        var stain = Around();
        stain.Add(Wall());
        return stain;
    }

    /// <summary>What is around it, wherever it is.</summary>
    public static SceneObject Wall() => new("Wall")
    {
        Position = new(0, 0, -Off), Parts = [new MeshRenderer { Mesh = around, Material = paper, CastsShadows = false }]
    };

    static Color Stain(Vector2 on, int seed)
    {
        Vector2 p = new(on.X * Wide / 2, on.Y * Wide / 2 + Middle), rough = p + new Vector2(Clouds(p * 3.5f, 1, 4) - .5f, Clouds(p * 3.5f, 2, 4) - .5f) * .2f;
        // each time it dried it left a line, and salt where it stood for longest
        float last = Runs(rough, .5f), old = Runs(rough + new Vector2(.05f, -.04f), .9f) - .13f, patches = Clouds(p * 5, 3, 5),
            streaks = Clouds(new(p.X * 17, p.Y * 1.6f), 4, 3);
        float within = Soft(.03f, -.03f, last), line = Line(last, .016f), older = Soft(.02f, -.03f, old),
            salt = Soft(.54f, .7f, patches) * Soft(.11f, .03f, MathF.Abs(last - .05f));
        Vector3 light = Vector3.Lerp(Vector3.One, new(.86f, .8f, .66f), older * (.5f + .5f * streaks));
        light *= Vector3.Lerp(Vector3.One, new(.66f, .52f, .34f), Line(old, .012f) * Soft(.3f, .6f, patches));
        light = Vector3.Lerp(light, new Vector3(.33f, .34f, .26f) * (.25f + .9f * streaks + .55f * patches), within);
        light *= Vector3.Lerp(Vector3.One, new(.5f, .38f, .24f), line);
        light = Vector3.Lerp(light, new(1.4f, 1.45f, 1.35f), salt * (1 - within) * .7f);
        float there = Soft(1, .88f, MathF.Max(MathF.Abs(on.X), MathF.Abs(on.Y)));
        return Marks.Change(1, there, new(light.X, light.Y, light.Z));
    }

    static float Line(float far, float thick) => Soft(thick, 0, MathF.Abs(far));

    /// <summary>How far a point is outside of it, when it has run down for so long.</summary>
    static float Runs(Vector2 p, float dried)
    {
        const int steps = 11;
        const float step = .07f;
        float nearest = Somebody(p), holds = MathF.Pow(Clouds(new(p.X * 11, 0), 6, 2), 2) * .7f / dried;
        for (int i = 1; i <= steps; i++) nearest = MathF.Min(nearest, Somebody(p + new Vector2(0, i * step)) + i * step * holds);
        return nearest;
    }

    /// <summary>Metres to a head, shoulders, raised arms and legs.</summary>
    static float Somebody(Vector2 p)
    {
        float far = 9;
        p.X = MathF.Abs(p.X);
        foreach (var (from, to, thick) in body)
        {
            // what runs together melts
            float own = Limb(p, from, to, thick), near = MathF.Max(0, Melts - MathF.Abs(far - own));
            far = MathF.Min(far, own) - near * near / Melts / 4;
        }
        return far;
    }

    static readonly (Vector2 From, Vector2 To, float Thick)[] body =
    [
        (new(.02f, 1.88f), new(0, 1.93f), .115f), (new(0, 1.8f), new(0, 1.5f), .08f), (new(0, 1.42f), new(0, 1.1f), .2f),
        (new(.05f, 1.5f), new(.22f, 1.5f), .11f), (new(.22f, 1.52f), new(.47f, 1.4f), .085f), (new(.47f, 1.4f), new(.52f, 1.82f), .085f),
        (new(0, 1.1f), new(.09f, .85f), .14f), (new(.09f, .9f), new(.14f, .1f), .1f)
    ];

    static float Limb(Vector2 p, Vector2 from, Vector2 to, float thick)
    {
        var along = to - from;
        return (p - from - along * Math.Clamp(Vector2.Dot(p - from, along) / along.LengthSquared(), 0, 1)).Length() - thick;
    }
}
