namespace HollowHunt;

/// <summary>Shapes of which things on walls are made. All are flat enough to run past.</summary>
public static class WallShapes
{
    /// <summary>A sheet in a frame, and the middle of the sheet, to draw on it.</summary>
    public static Site Framed(this Site at, Vector3 middle, float width, float height, Material frame, Material sheet, float roll = 0)
    {
        at = at.At(middle).Turned(roll: roll);
        at.Box(frame, new(0, 0, .03f), new(width + .1f, height + .1f, .06f)).Plate(sheet, new(0, 0, .062f), width, height);
        return at.At(0, 0, .065f);
    }

    /// <summary>Head and shoulders of somebody, seen from the front; as high as that.</summary>
    public static Site Bust(this Site at, Material coat, Material face, float high)
    {
        const float chin = .42f;
        Flat(coat, .5f, 0, .2f, chin, 0);
        Flat(face, .11f, .36f, .16f, .62f, .002f);
        return Flat(face, .16f, .62f, .1f, .86f, .002f);

        Site Flat(Material stuff, float low, float from, float top, float to, float z) =>
            at.Quad(stuff, new Vector3(low, from - .5f, z) * high, new Vector3(top, to - .5f, z) * high, new Vector3(-top, to - .5f, z) * high,
                new Vector3(-low, from - .5f, z) * high);
    }

    /// <summary>A board on two brackets.</summary>
    public static Site Board(this Site at, Material wood, float height, float width, float depth = .2f)
    {
        at.Box(wood, new(0, height, depth / 2), new(width, .03f, depth));
        foreach (int side in (int[])[-1, 1]) at.Box(wood, new(side * width * .38f, height - .09f, depth * .35f), new(.03f, .16f, depth * .7f));
        return at;
    }

    /// <summary>So many hooks on a rail; the spots hang from them.</summary>
    public static IEnumerable<Site> Hooks(this Site at, Material rail, Material hook, float height, int count, float apart)
    {
        at.Box(rail, new(0, height, .03f), new(count * apart + .1f, .1f, .03f));
        for (int i = 0; i < count; i++)
        {
            float x = (i - (count - 1) / 2f) * apart;
            at.Rod(hook, new(x, height - .01f, .04f), new(x, height + .02f, .1f), .016f);
            yield return at.At(x, height - .01f, .09f);
        }
    }

    /// <summary>A round face with one hand, which points where it shouldn't.</summary>
    public static Site Dial(this Site at, Vector3 middle, float radius, Material rim, Material face, float hand)
    {
        var dial = at.At(middle);
        dial.Tube(rim, default, new(0, 0, .06f), radius, sides: 14).Tube(face, new(0, 0, .055f), new(0, 0, .064f), radius * .85f, sides: 14);
        for (int i = 0; i < 8; i++) dial.At(0, 0, .066f).Turned(roll: i * 45).Plate(Stuffs.Dark, new(0, radius * .7f, 0), radius * .06f, radius * .16f);
        dial.At(0, 0, .068f).Turned(roll: hand).Plate(Stuffs.Dark, new(0, radius * .25f, 0), radius * .08f, radius * .8f);
        return at;
    }

    /// <summary>A weak light without shadows, for where a view would end in black.</summary>
    public static Site Glimmer(this Site at, Color color, float strength = 1.2f, float range = 4.5f)
    {
        at.Put(new("Glimmer") { new Light { Color = color, Intensity = strength, Range = range } });
        return at;
    }

    /// <summary>Long things that lean where two walls meet; each is built upright at its own spot.</summary>
    public static Site Leaning(this Site at, int count, Action<Site, int> build)
    {
        for (int i = 0; i < count; i++)
            build(at.At(.16f + i * .11f, 0, .34f - i * .07f).Turned(at.Luck(-30, 30, i), -at.Luck(6, 9, i + 9), at.Luck(1, 5, i + 4)), i);
        return at;
    }
}
