using static HollowHunt.Paintings;

namespace HollowHunt;

/// <summary>What water leaves on a wall around somebody who stands in it. It darkens whatever it lies on, so it has no edge of its own.</summary>
public static class Soaked
{
    /// <summary>Metres from edge to edge, and up to the middle of the picture.</summary>
    const float Wide = 2.7f, Middle = 1.25f;

    /// <summary>Metres to which what has run together becomes one.</summary>
    const float Melts = .16f;

    /// <summary>Metres in front of the wall.</summary>
    const float Off = -.012f;

    static readonly Mesh sheet = new MeshBuilder().Quad(new(Wide / 2, -Wide / 2, 0), new(Wide / 2, Wide / 2, 0), new(-Wide / 2, Wide / 2, 0),
        new(-Wide / 2, -Wide / 2, 0)).Build("Soaked");

    static readonly Mesh around = new MeshBuilder().Quad(new(5, -3, 0), new(5, 3, 0), new(-5, 3, 0), new(-5, -3, 0)).Build("Wall");
    static readonly Material paper = new() { Surface = SurfaceKind.Damask, Color = new(.42f, .4f, .3f), SecondColor = new(.3f, .32f, .22f), Wear = 1 };

    /// <summary>What has come off the wall, by its upper edge: where that is, and how wide and long it is.</summary>
    static readonly Mesh strips = Strips((new(-.66f, .22f), .3f, .95f), (new(.4f, -.28f), .34f, .7f));

    static Material Material => field ??= new(Shader.Stain) { Texture = Row(384, Stain, variants: 1) };

    /// <param name="bone">Where the bone lies on which it is to hang.</param>
    public static SceneObject Around(Vector3 bone) => new("Soaked")
    {
        Position = new Vector3(0, Middle, Off) - bone,
        Parts =
        [
            new MeshRenderer { Mesh = sheet, Material = Drawing.Painter == null ? null : Material, CastsShadows = false },
            new Brings
            {
                torn = new("Paper") { new MeshRenderer { Mesh = strips, Material = paper } },
                wall = new("Wall") { Position = new(0, 0, -Off - .02f), Parts = [new MeshRenderer { Mesh = around, Material = paper, CastsShadows = false }] }
            },
        ]
    };

    /// <summary>Whoever sees it last has the wall before him in which it stands, wherever that is.</summary>
    sealed class Brings : Behaviour
    {
        public SceneObject wall, torn;

        /// <summary>How far up it may look until what it lies on is a floor.</summary>
        const float Lies = .5f;

        Guise guise;

        protected override void OnStart()
        {
            SceneObject.Add(wall);
            SceneObject.Add(torn);
            guise = Transform.Root.GetBelow<Guise>();
            wall.Active = false;
        }

        protected override void OnAfterFrame()
        {
            torn.Active = MathF.Abs(Transform.Forward.Y) < Lies;
            wall.Active = torn.Active && guise is { IsShown: true };
        }
    }

    static Mesh Strips(params ReadOnlySpan<(Vector2 At, float Wide, float Long)> all)
    {
        const int pieces = 14;
        MeshBuilder mesh = new();
        foreach (var (at, wide, long_) in all)
        {
            // it bends away under its own weight, and was torn off aslant
            Vector3 down = new(at.X, at.Y, .002f), way = -Vector3.UnitY;
            for (int i = 0; i < pieces; i++)
            {
                way = Quaternion.About(Vector3.UnitX, i < 4 ? -13 : i < 10 ? 6 : 24) * way;
                var next = down + way * (long_ / pieces);
                Vector3 a = down + Edge(-1, i), b = down + Edge(1, i), c = next + Edge(1, i + 1), d = next + Edge(-1, i + 1);
                mesh.Quad(c, b, a, d).Quad(d, a, b, c);
                down = next;
            }
            Vector3 Edge(int side, int i)
            {
                float share = (float)i / pieces;
                return new(side * wide / 2 * (1 - share * share * (side > 0 ? .6f : 1.1f)) + .05f * (Clouds(new(i * .7f, wide * 40), side + 3, 2) - .5f), 0,
                    0);
            }
        }
        return mesh.Build("Paper");
    }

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
    static float Runs(Vector2 p, float long_)
    {
        const int steps = 16;
        float nearest = Somebody(p), holds = MathF.Pow(Clouds(new(p.X * 11, 0), 6, 2), 2) * .7f / long_;
        for (int i = 1; i <= steps; i++) nearest = MathF.Min(nearest, Somebody(p + new Vector2(0, i * .05f)) + i * .05f * holds);
        return nearest;
    }

    /// <summary>Metres to a head, shoulders, raised arms and legs.</summary>
    static float Somebody(Vector2 p)
    {
        p.X = MathF.Abs(p.X);
        float far = (p - new Vector2(0, 1.93f)).Length() - .17f;
        foreach (var (from, to, thick) in (ReadOnlySpan<(Vector2, Vector2, float)>)[(new(0, 1.8f), new(0, 1.5f), .1f), (new(0, 1.42f), new(0, 1.1f), .2f),
            (new(.05f, 1.5f), new(.22f, 1.5f), .11f),
            (new(.22f, 1.52f), new(.47f, 1.4f), .085f), (new(.47f, 1.4f), new(.52f, 1.82f), .085f), (new(0, 1.1f), new(.09f, .85f), .14f),
            (new(.09f, .9f), new(.14f, .1f), .1f)])
        {
            var along = to - from;
            float share = Math.Clamp(Vector2.Dot(p - from, along) / along.LengthSquared(), 0, 1);
            float own = (p - from - along * share).Length() - thick, near = MathF.Max(0, Melts - MathF.Abs(far - own));
            far = MathF.Min(far, own) - near * near / Melts / 4;
        }
        return far;
    }
}
