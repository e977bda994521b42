namespace HollowHunt;

public static class Trees
{
    /// <summary>What stops bodies, and tells maps that there is a tree.</summary>
    public static readonly Vector3 Trunk = new(.6f, 3, .6f);

    /// <summary>Without leaves, and each grown differently.</summary>
    public static Site BareTree(this Site at, float height = 7)
    {
        at.Solid(new(0, 1.5f, 0), new(.5f, 3, .5f), Ground.Wood);
        Branch(at, height * .4f, height * .032f, 0);
        return at;
    }

    static void Branch(Site at, float length, float radius, int depth)
    {
        // a bend halfway
        var middle = at.At(0, length / 2, 0).Turned(0, at.Luck(-14, 14, depth), at.Luck(-14, 14, depth + 9));
        at.Tube(Stuffs.Bark, default, new(0, length * .52f, 0), radius * (depth == 0 ? 1.35f : 1), radius * .9f, depth < 2 ? 8 : 5, false);
        middle.Tube(Stuffs.Bark, default, new(0, length / 2, 0), radius * .9f, radius * .72f, depth < 2 ? 8 : 5, false);
        if (depth == 4) return;

        var end = middle.At(0, length / 2, 0);
        int count = depth == 0 ? 4 : 3;
        for (int i = 0; i < count; i++)
        {
            float out1 = end.Luck(22, 55, i * 3);
            Branch(end.Turned(360f / count * i + end.Luck(0, 80, i)).Turned(pitch: out1), length * end.Luck(.6f, .85f, i + 20), radius * .62f, depth + 1);
        }
    }

    /// <summary>Metres to the lowest boughs of a fir: nobody who runs past one has them before his eyes.</summary>
    const float Headroom = 2.3f;

    /// <summary>A fir, boughs of twigs around a trunk; with snow on them if told. From far away nobody sees it from below.</summary>
    /// <param name="onBough">Builds something near the end of each bough.</param>
    public static Site Fir(this Site at, Material needles, float height = 7, Material snow = null, bool far = false, Action<Site> onBough = null)
    {
        at = at.Turned(at.Luck(0, 360));
        float lowest = far ? height * .1f : MathF.Max(height * .14f, Headroom), widest = height * .25f;
        at.Tube(Stuffs.Bark, default, new(0, height * .96f, 0), height * .026f, .01f, far ? 4 : 7, false).Solid(new(0, 1.5f, 0), Trunk, Ground.Wood);
        // what one doesn't see through
        at.Tube(Shade(needles), new(0, lowest + height * .06f, 0), new(0, height * 1.02f, 0), widest * .3f, .02f, 5, false);
        if (!far) at.Put(new("Boughs")
        {
            Layer = GameLayers.Leaves, Position = new(0, lowest + height * .16f, 0),
            Parts = [new BoxCollider { Size = new(height * .44f, height * .34f, height * .44f) }]
        });
        var (twigs, white) = (Twigs(needles), snow is null ? null : Twigs(snow));
        int rings = far ? 7 : 9, boughs = far ? 5 : 6;
        for (int i = 0; i < rings; i++)
        {
            // closer together towards the top, where they hang down less far
            float share = 1 - MathF.Pow(1 - i / (float)rings, far ? 1.4f : 1.15f), length = widest * MathF.Pow(1 - share, .85f) + .14f;
            for (int k = 0; k < boughs; k++)
            {
                int which = i * boughs + k;
                var bough = at.At(0, float.Lerp(lowest, height * .95f, share) + at.Luck(-.12f, .12f, which), 0)
                    .Turned((k + at.Luck(-.2f, .2f, which + 99)) * 360f / boughs + i * 67).Turned(pitch: at.Luck(12, 26, which + 199) * (1 - share * .5f));
                float reach = length * at.Luck(.85f, 1.15f, which + 299);
                Bough(bough, twigs, reach, true, hangs: far ? 1.1f : .75f);
                if (white != null) Bough(bough.At(0, .03f, 0), white, reach * .8f, true, .7f);
                if (!far) Bough(bough, twigs, reach, false);
                onBough?.Invoke(bough.At(0, 0, reach * .86f).North());
            }
        }
        return at;
    }

    /// <summary>Grows ahead, with twigs that hang down on both sides; seen from above or from below.</summary>
    static void Bough(Site at, Material twigs, float length, bool above, float share = 1, float hangs = .42f)
    {
        const float narrows = .3f;
        Vector3 tip = new(0, 0, length);
        foreach (int side in (int[])[-1, 1])
        {
            Vector3 wide = new Vector3(side * .38f, -hangs, .14f) * (length * share);
            // from below there is as much light as between the boughs
            var lit = above ? Vector3.UnitY : new(0, -.35f, .94f);
            // which end one begins from tells which side is seen
            if (side < 0 == above) at.Leaves(twigs, default, tip, wide, lit, narrows);
            else at.Leaves(twigs, tip, -tip, wide * narrows, lit, 1 / narrows);
        }
    }

    static readonly Dictionary<Material, Material> twigs = [], shades = [];

    /// <summary>Deep between the boughs, where no light falls.</summary>
    static Material Shade(Material needles)
    {
        lock (shades)
            return shades.TryGetValue(needles, out var known) ? known
                : shades[needles] = new(needles) { Color = new(needles.Color.R * .3f, needles.Color.G * .3f, needles.Color.B * .3f) };
    }

    /// <summary>The same stuff, as it is between the leaves.</summary>
    static Material Twigs(Material stuff)
    {
        lock (twigs)
            return twigs.TryGetValue(stuff, out var known) ? known
                : twigs[stuff] = new(stuff) { Shader = Shader.LitCutout, Surface = SurfaceKind.Hedge, Size = 1.2f };
    }
}
