namespace HollowHunt;

/// <summary>What maps show things with: little stamps in ink on paper.</summary>
public static class MapIcons
{
    public const string Stop = "Place to go", Mark = "Your mark", Goal = "Objective", Person = "Somebody to talk to", Vehicle = "Vehicle", Chest = "Chest",
        Room = "Room";

    public static readonly Color Ink = new(.2f, .15f, .11f), Paper = new(.93f, .88f, .77f), Red = new(.72f, .16f, .1f);

    /// <summary>Small things show only to those who look closely.</summary>
    const float Closely = 42;

    public static List<mapIconType> Kinds() =>
    [
        new()
        {
            typeName = Goal, showsName = false, icon = Icon(Goal, 1.15f, Drawn(Diamond, Red)), useCompassIcon = true,
            compassIconPrefab = OnStrip(Drawn(Diamond, Look.Ember))
        },
        new()
        {
            typeName = Mark, icon = Icon(Mark, 1, Drawn(Cross, Red)), useCompassIcon = true,
            compassIconPrefab = OnStrip(Drawn(Cross, Look.Ember))
        },
        new()
        {
            typeName = Room, staysAtEdge = false,
            icon = Icon(Room, 1), isInLegend = false
        },
        new()
        {
            typeName = Stop, staysAtEdge = false,
            icon = Icon(Stop, .62f, Drawn(at => at.Length() - .8f, Ink), Drawn(at => at.Length() - .42f, Paper, edge: false))
        },
        new()
        {
            typeName = Person, staysAtEdge = false,
            icon = Stamp(Person, Emblem.Of("46 35 36 47 57 66 65 56 46", "22 34 44 54 64 72")), mostZoom = Closely, showsName = false
        },
        new()
        {
            typeName = Vehicle, staysAtEdge = false,
            icon = Stamp(Vehicle, Emblem.Of("14 24 36 66 74 84 82 12 14", "31", "61")), mostZoom = Closely * 1.6f, showsName = false
        },
        new()
        {
            typeName = Chest, staysAtEdge = false,
            icon = Stamp(Chest, Emblem.Of("22 27 77 72 22", "25 75", "45 44 54 55")), mostZoom = Closely, showsName = false
        },
    ];

    /// <summary>Where the player is, and where he looks.</summary>
    public static Texture Arrow { get; } = Drawn(Pointed, Red);

    /// <summary>The way to places that aren't seen, in whatever color it is shown, with a dark edge.</summary>
    public static Texture WayThere { get; } = new(Painted(64, static at => Pointed(at) switch
    {
        < 0 => Color.White, < .1f => new(.2f, .2f, .2f), _ => Color.Clear
    }));

    /// <summary>Which way the sides of the world lie.</summary>
    public static Texture Rose { get; } = new(Painted(220, at =>
    {
        var away = Vector2.Abs(at);
        float Ray(Vector2 to, float length, float wide) => MathF.Abs(to.X) - wide * (1 - MathF.Abs(to.Y) / length);
        Vector2 turned = new((at.X + at.Y) * .7071f, (at.Y - at.X) * .7071f);
        float main = MathF.Min(Ray(at, .95f, .16f), Ray(new(at.Y, at.X), .95f, .16f)),
            other = MathF.Min(Ray(turned, .6f, .1f), Ray(new(turned.Y, turned.X), .6f, .1f)), ring = MathF.Abs(at.Length() - .5f) - .012f;
        if (main < 0)
        {
            // each ray has a side in the light
            bool isLit = away.Y > away.X ? at.X * at.Y > 0 : at.X * at.Y < 0;
            return main > -.02f || !isLit ? Ink : Paper;
        }
        return other < 0 || ring < 0 ? Ink.WithAlpha(.75f) : Color.Clear;
    }));

    /// <summary>Up, with a notch behind, so that nobody takes a corner for the tip.</summary>
    static float Pointed(Vector2 at)
    {
        float across = MathF.Abs(at.X), side = (across * 1.6f + (at.Y - .85f) * .62f) / 1.72f, back = -(at.Y + .42f + across * .5f) * .89f;
        return MathF.Max(side, back);
    }

    static float Cross(Vector2 at)
    {
        Vector2 turned = Vector2.Abs(new Vector2(at.X + at.Y, at.Y - at.X) * .7071f);
        return MathF.Max(MathF.Min(turned.X, turned.Y) - .17f, MathF.Max(turned.X, turned.Y) - .85f);
    }

    static float Diamond(Vector2 at) => (MathF.Abs(at.X) + MathF.Abs(at.Y) - .8f) * .7071f;

    /// <param name="shape">How far a place is outside of it; all lies between -1 and 1.</param>
    /// <param name="edge">With paper around it, to be seen on anything.</param>
    static Texture Drawn(Func<Vector2, float> shape, Color color, bool edge = true) =>
        new(Painted(64, at => shape(at) is var away && away < 0 ? color : edge && away < .14f ? Paper : Color.Clear));

    /// <summary>Sixteen looks at each pixel, so that edges are smooth.</summary>
    static Picture Painted(int size, Func<Vector2, Color> look)
    {
        Picture picture = new(size, size);
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                Vector4 sum = default;
                for (int i = 0; i < 16; i++)
                {
                    Vector2 at = new((x + (i % 4 + .5f) / 4) / size * 2 - 1, 1 - (y + (i / 4 + .5f) / 4) / size * 2);
                    var color = look(at);
                    sum += new Vector4(color.R, color.G, color.B, 1) * color.A;
                }
                if (sum.W > 0) picture[x, y] = new(sum.X / sum.W, sum.Y / sum.W, sum.Z / sum.W, sum.W / 16);
            }
        return picture;
    }

    static SceneObject Icon(string name, float share, params Texture[] layers)
    {
        float margin = (1 - share) / 2;
        SceneObject icon = new(name) { Pane.At(Align.Center, 30, 30), new Image { Color = Color.Clear } };
        foreach (var layer in layers)
            icon.Add(new SceneObject("Ink")
            {
                new Pane { AnchorMin = new(margin), AnchorMax = new(1 - margin), Size = default }, new Image { Texture = layer, TakesPointer = false }
            });
        return icon;
    }

    static SceneObject Stamp(string name, Texture emblem) => new(name)
    {
        Pane.At(Align.Center, 30, 30), new Image { Color = Ink, Radius = 99 },
        new SceneObject("Paper") { Pane.Fill(2, 2, 2, 2), new Image { Color = Paper, Radius = 99, TakesPointer = false } },
        new SceneObject("Ink") { Pane.Fill(3, 3, 3, 3), new Image { Texture = emblem, Color = Ink, TakesPointer = false } },
    };

    static SceneObject OnStrip(Texture picture) =>
        new("On the strip") { Pane.At(Align.Center, 24, 24), new Image { Texture = picture, TakesPointer = false } };
}
