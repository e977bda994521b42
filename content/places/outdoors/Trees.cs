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

    /// <summary>A fir: boughs that hang over each other like scales; with snow on them if told. From far away nobody sees it from below.</summary>
    /// <param name="onBough">Builds something near the end of each bough.</param>
    /// <param name="isSolid">Not where nobody gets.</param>
    public static Site Fir(this Site at, Material needles, float height = 7, Material snow = null, bool far = false, Action<Site> onBough = null,
        bool isSolid = true)
    {
        at = at.Turned(at.Luck(0, 360));
        float lowest = MathF.Max(height * .14f, Headroom), widest = height * .24f;
        at.Tube(Stuffs.Bark, default, new(0, height * .9f, 0), height * .026f, .01f, far ? 4 : 7, false);
        if (isSolid) at.Solid(new(0, 1.5f, 0), Trunk, Ground.Wood);
        if (!far) at.Put(new("Boughs")
        {
            Layer = GameLayers.Leaves, Position = new(0, lowest + height * .16f, 0),
            Parts = [new BoxCollider { Size = new(height * .44f, height * .34f, height * .44f) }]
        });
        needles = Needles(needles);
        if (far)
        {
            FarFirs.Boughs(at, needles, height, snow);
            return at;
        }

        const int rings = 12;
        for (int i = 0; i < rings; i++)
        {
            // closer together towards the top, where they are shorter and steeper
            float share = 1 - MathF.Pow(1 - i / (float)rings, 1.25f), length = widest * MathF.Pow(1 - share, .9f) + height * .03f;
            int boughs = 6 + (int)(length * 3);
            for (int k = 0; k < boughs; k++)
            {
                int which = i * 20 + k;
                float reach = length * at.Luck(.7f, 1.12f, which + 299), falls = reach * at.Luck(.75f, 1, which + 199) * (1 + share * .5f);
                var bough = at.At(0, float.Lerp(lowest, height * .95f, share) + falls, 0).Turned((k + at.Luck(-.3f, .3f, which + 99)) * 360f / boughs + i * 67);
                Bough(bough, needles, reach, falls, 3.8f / boughs);
                if (snow is not null && bough.Luck() < .8f)
                    Bough(bough.At(0, .05f, .03f), snow, reach * bough.Luck(.5f, .9f, 1), falls * .7f, 2.8f / boughs, isSnow: true);
                onBough?.Invoke(bough.At(0, -falls * .74f, reach * .86f).North());
            }
        }
        return at;
    }

    /// <summary>Falls ahead from the trunk, with a fold along its middle; it is bent and has an underside, which snow on it lacks.</summary>
    static void Bough(Site at, Material stuff, float reach, float falls, float wide, bool isSnow = false)
    {
        Vector3 root = new(0, 0, reach * .04f), tip = new(0, -falls * .93f, reach), right = Edge(1), left = Edge(-1);
        if (isSnow)
        {
            at.Quad(stuff, tip, right, root, left);
            return;
        }

        Vector3 ridge = new(0, -falls * .4f, reach * .56f);
        at.Quad(stuff, tip, right, root, ridge).Quad(stuff, tip, ridge, root, left).Quad(stuff, tip, left, root, right);

        Vector3 Edge(int side) => new(side * reach * wide, -falls * .8f, reach * at.Luck(.58f, .74f, side + 3));
    }

    static readonly Dictionary<Material, Material> firs = [];

    /// <summary>Their green, on thin needles.</summary>
    static Material Needles(Material stuff)
    {
        lock (firs)
            return firs.TryGetValue(stuff, out var known) ? known
                : firs[stuff] = new(stuff) { Surface = SurfaceKind.Grass, Size = .8f, SecondColor = (stuff.Color * .8f).WithAlpha(1), IsSparse = true };
    }
}
