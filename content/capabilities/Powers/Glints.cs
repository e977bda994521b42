namespace HollowHunt;

/// <summary>What powers are seen by: motes, rings and flashes, each in its own colour.</summary>
static class Glints
{
    static readonly Material mote = new(Shader.Glowing) { Color = new(3, 3, 3) };

    /// <summary>For bands of light: many fine lines that die away to both sides.</summary>
    public static readonly Texture Streaks = Paintings.Row(64, (p, _) =>
    {
        float lines = Paintings.Clouds(new(p.X * .7f, p.Y * 7), 3, 3), light = MathF.Pow(MathF.Max(0, lines * 1.9f - .6f), 2) * MathF.Pow(1 - p.Y * p.Y, 1.5f);
        return new(light, light, light, light);
    }, 1);

    static readonly Texture soft = Paintings.Row(32, (p, _) =>
    {
        float light = MathF.Pow(1 - p.Y * p.Y, 2);
        return new(light, light, light, light);
    }, 1);

    /// <summary>What a shot of light draws behind itself: soft at its sides, and to a point.</summary>
    public static TrailRenderer Trail(Color color, float width, float seconds) => new()
    {
        Material = new(Shader.Glowing) { Color = color, Texture = soft }, Time = seconds, StartWidth = width, EndWidth = 0, LeastStep = .1f,
    };

    /// <summary>Small lights that fly apart, or gather if they are sent.</summary>
    public static Spray Motes(string name, Color color, float speed = 3, float life = .6f, float size = .03f, float rise = .1f, float stretch = 0,
        float drag = 3) =>
        new(name, () => new()
        {
            Material = mote, Sudden = true, Most = 300, Life = life, Speed = speed, Angle = 180, Drag = drag, Whirl = .5f, Spread = .6f, Size = size,
            EndSize = size * .2f, Stretch = stretch, Gravity = -rise, Area = new(.2f, .2f, .2f), Color = color, EndColor = color.WithAlpha(0),
        });

    /// <summary>Shines for a moment.</summary>
    public static SceneObject Flash(string name, Color color, Spray motes, int count, float brightness = 12, float seconds = .25f)
    {
        Light light = new() { Color = color, Intensity = brightness, Range = 7 };
        return new(name)
        {
            new Burst { Seconds = seconds + .1f, Puffs = [new(motes, count)], Flash = light, FlashSeconds = seconds },
            new SceneObject("Glow") { Position = new(0, 0, .3f), Parts = [light] }
        };
    }

    /// <summary>A circle of light that faces ahead; with gaps if it shall be seen to turn.</summary>
    public static SceneObject Ring(Color color, float radius, float width = .02f, int gaps = 0)
    {
        const int Corners = 48;
        SceneObject ring = new("Ring");
        Material light = new(Shader.Glowing) { Color = color };
        for (int arc = 0; arc < Math.Max(1, gaps); arc++)
        {
            float share = gaps == 0 ? 1 : .72f / gaps, from = (float)arc / Math.Max(1, gaps);
            ring.Add(new SceneObject("Arc")
            {
                new LineRenderer
                {
                    Material = light, InWorld = false, Closed = gaps == 0, StartWidth = width, EndWidth = width,
                    Points = [.. Enumerable.Range(0, gaps == 0 ? Corners : Corners / gaps + 1).Select(i =>
                        Around(from + share * i / (Corners / Math.Max(1, gaps))))],
                }
            });
        }
        return ring;

        Vector3 Around(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            return new(cos * radius, sin * radius, 0);
        }
    }

    /// <summary>A ball of light that hides nothing.</summary>
    public static SceneObject Ball(Color color, float radius) => new("Light")
    {
        new MeshRenderer
        {
            Mesh = new MeshBuilder().Ball(default, new(radius * 2), 14).Build("Ball of light"), Material = new(Shader.Glowing) { Color = color },
                CastsShadows = false
        }
    };

    /// <summary>What is heard where something ends, also when it is gone.</summary>
    public static SceneObject Impact() => new("Impact")
    {
        new projectileImpactSystem(), new SoundSource { NearDistance = 3, FarDistance = 50 },
        new destroyGameObject { destroyObjectAtStart = false, sendObjectToPoolSystemToDisable = true }
    };
}
