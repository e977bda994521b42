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

    /// <summary>A fir; with snow on its boughs if told. From far away nobody sees it from below.</summary>
    /// <param name="onBough">Builds something near the end of each bough.</param>
    public static Site Fir(this Site at, Material needles, float height = 7, Material snow = null, bool far = false, Action<Site> onBough = null)
    {
        at = at.Turned(at.Luck(0, 360));
        float lowest = far ? height * .14f : MathF.Max(height * .14f, Headroom), middle = lowest + height * .16f;
        at.Tube(Stuffs.Bark, default, new(0, middle, 0), height * .028f, sides: 7, closed: false).Solid(new(0, 1.5f, 0), Trunk, Ground.Wood);
        if (!far) at.Put(new("Boughs")
        {
            Layer = GameLayers.Leaves, Position = new(0, middle, 0), Parts = [new BoxCollider { Size = new(height * .44f, height * .34f, height * .44f) }]
        });
        int rows = far ? 6 : 7, boughs = far ? 6 : 9;
        for (int i = 0; i < rows; i++)
        {
            float share = i / (float)rows, low = float.Lerp(lowest, height * .88f, share), radius = height * .24f * (1 - share * .86f),
                tall = height * .26f * (1 - share * .35f);
            var ring = at.At(at.Luck(-.08f, .08f, i), low, at.Luck(-.08f, .08f, i + 9)).Turned(i * 37, at.Luck(-4, 4, i + 30));
            for (int k = 0; k < boughs; k++)
            {
                Vector3 Around(float step, float away, float y)
                {
                    var (sin, cos) = MathF.SinCos((k + step) * MathF.Tau / boughs);
                    return new(sin * radius * away, tall * y, cos * radius * away);
                }
                // each hangs down towards its tip, with a notch on either side
                float reach = far ? 1 : ring.Luck(.9f, 1.14f, k);
                Vector3 tip = Around(0, reach, -.12f), left = Around(.5f, .76f, .08f), right = Around(-.5f, .76f, .08f), top = new(0, tall, 0);
                ring.Quad(needles, tip, left, top, right);
                if (!far) ring.Quad(needles, tip, right, new(0, tall * .25f, 0), left);
                if (snow != null) ring.Quad(snow, Around(0, reach * .88f, .02f), Around(.5f, .7f, .19f), top * 1.05f, Around(-.5f, .7f, .19f));
                onBough?.Invoke(ring.At(Around(0, reach * .86f, .05f)));
            }
        }
        return at;
    }
}
