namespace HollowHunt;

/// <summary>A hole in the street over which somebody has glued paper. It bears nobody, whoever it is.</summary>
public sealed class PaperSkin : Behaviour
{
    /// <summary>Metres around its middle within which a foot is on it, and seconds after which it has been mended.</summary>
    const float Reach = .85f, Mended = 40;

    static readonly Sound tears = new("paper tears", 3, i => Knocks.Scrape(2600 + 300 * i, .45f, i + 2, 2400)
        .With(Wave.Noise(.3f, i + 5).Band(t => 3800 - 5000 * t, 1.4f).Struck(.25f).Normalized(1), .8f).With(Knocks.Panel.Struck(500, i, .8f), .5f, .05f)
        .Loud(-19).Samples);

    public SceneObject whole, torn;

    float toreAt = float.NegativeInfinity;

    public bool IsWhole => whole.Active;

    /// <summary>Over a hole in the floor at the spot.</summary>
    public static void Over(Site at, Material paper, float width)
    {
        PaperSkin skin = new();
        float half = width / 2;
        skin.whole = at.Moving("Whole", own =>
        {
            own.Box(paper, new(0, .012f, 0), new(width + .3f, .012f, width + .3f));
            // where it was folded it has sunk already
            own.Box(ModelTown.Kraft, new(0, .02f, 0), new(width + .3f, .004f, .03f)).Box(ModelTown.Kraft, new(0, .02f, 0), new(.03f, .004f, width + .3f));
            foreach (int x in (int[])[-1, 1])
                foreach (int z in (int[])[-1, 1]) own.At(x * half, .025f, z * half).Turned(45 * x * z).Box(ModelTown.Yellow, default, new(.5f, .008f, .16f));
        });
        skin.torn = at.Moving("Torn", own =>
        {
            for (int side = 0; side < 4; side++)
            {
                var flap = own.Turned(side * 90).At(0, .01f, half).Turned(pitch: own.Luck(58, 80, side));
                Vector3 left = new(-half, 0, 0), right = new(half, 0, 0), tip = new(own.Luck(-.3f, .3f, side + 4), 0, -half);
                flap.Quad(paper, left, tip, right, right).Quad(paper, right, tip, left, left);
            }
        });
        skin.torn.Active = false;
        at.Prepare(tears).Put(new("Paper") { skin });
    }

    protected override void OnFrame()
    {
        var here = Transform.Position;
        if (!IsWhole)
        {
            if (Time.Now > toreAt + Mended) Show(true);
            return;
        }

        foreach (var one in playerController.All)
        {
            if (!one.SceneObject.ActiveInScene) continue;

            var way = one.Transform.Position - here;
            if (MathF.Abs(way.Y) > .6f || MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Z)) > Reach) continue;

            toreAt = Time.Now;
            Show(false);
            Sounds.PlayAt(tears, here, 1, nearDistance: 3, farDistance: 35);
            return;
        }
    }

    void Show(bool isWhole) => (whole.Active, torn.Active) = (isWhole, !isWhole);
}
