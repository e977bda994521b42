using static Engine.Shape;

namespace HollowHunt;

/// <summary>What becomes of hedges: some are cut, some are let go, some die, and some stand in water.</summary>
public static class YewQuarters
{
    static readonly Material
        twig = new() { Surface = SurfaceKind.Bark, Color = new(.3f, .22f, .17f) }, pale = new() { Surface = SurfaceKind.Wood, Color = new(.56f, .46f, .33f) },
        dry = new(Shader.LitCutout) { Surface = SurfaceKind.Hedge, Color = new(.4f, .25f, .14f), Size = 1.3f },
        clipping = new() { Surface = SurfaceKind.Hedge, Color = new(.24f, .32f, .15f), Size = .5f },
        brown = new() { Color = new(.34f, .2f, .11f) }, string_ = new() { Color = new(.75f, .7f, .55f) },
        reed = new() { Color = new(.34f, .32f, .17f) }, lily = new() { Color = new(.17f, .25f, .12f), Shine = .7f },
        petal = new() { Color = new(.75f, .62f, .6f) };

    /// <summary>From the wall behind the spot to the middle of a lane, and to the middle of the next cell.</summary>
    const float Half = 1.3f, Cell = 3.6f;

    /// <summary>Still being cut, though nobody is paid for it.</summary>
    public static readonly Action<Site> Clipped = Traces.Of(.34f, Ladder, Heap, Line);

    public static readonly Action<Site> Dead = Traces.Of(.6f, Fallen, Fallen, Nest, Bare);

    public static readonly Action<Site> Flooded = Traces.Of(.7f, Reeds, Lilies, Lilies, Boats);

    static void Ladder(Site at)
    {
        foreach (int x in (int[])[-1, 1]) at.Rod(pale, new(x * .24f, 0, .75f), new(x * .17f, 2.9f, .08f), .05f);
        for (int i = 0; i < 9; i++) at.Rod(pale, new(-.22f, .3f + i * .29f, .68f - i * .067f), new(.22f, .3f + i * .29f, .68f - i * .067f), .035f);
        Heap(at.At(.8f, 0, 0));
    }

    /// <summary>Of today, and the shears on top of it.</summary>
    static void Heap(Site at)
    {
        foreach (var (x, z, size) in ((float, float, float)[])[(0, .45f, .8f), (-.38f, .36f, .55f), (.4f, .5f, .6f), (.1f, .72f, .5f)])
            at.Ball(clipping, new(x, 0, z), new(size, size * .42f, size * .7f), 7);
        for (int i = 0; i < 26; i++)
            at.At(at.Luck(-.9f, .9f, i), .015f + i % 3 * .07f * at.Luck(i + 60), at.Luck(.1f, 1, i + 30)).Turned(at.Luck(0, 360, i + 90), at.Luck(-20, 20, i))
                .Box(clipping, default, new(.03f, .015f, .22f));
        foreach (int side in (int[])[-1, 1])
            at.At(0, .26f, .45f).Turned(40 + side * 13).Rod(Stuffs.Steel, default, new(0, 0, .34f), .035f).Rod(pale, default, new(side * -.03f, 0, -.3f), .04f);
    }

    /// <summary>A line by which it is cut, dead straight.</summary>
    static void Line(Site at)
    {
        foreach (int x in (int[])[-1, 1]) at.Rod(pale, new(x * 1.5f, 0, .2f), new(x * 1.5f, 1.3f, .2f), .04f);
        at.Rod(string_, new(-1.5f, 1.2f, .2f), new(1.5f, 1.2f, .2f), .014f);
    }

    /// <summary>Boughs from both sides that meet over whoever walks there, with what moon is left between them.</summary>
    public static Action<Site> Overhead(Material sprigs) => at =>
    {
        foreach (int side in (int[])[0, 180])
        {
            var hedge = at.At(0, 0, Half).Turned(side).At(0, 0, -Half);
            float high = hedge.Luck(2.7f, 3.2f);
            for (int i = 0; i < 3; i++)
            {
                float x = i * 1.2f - 1.2f + hedge.Luck(-.4f, .4f, i);
                Vector3 elbow = new(x + hedge.Luck(-.3f, .3f, i + 5), high + .55f, .75f);
                Vector3 tip = new(x + hedge.Luck(-.7f, .7f, i + 9), high + hedge.Luck(.1f, .5f, i), 1.75f);
                hedge.Tube(twig, new(x, high, -.1f), elbow, .06f, .045f, 5, false).Tube(twig, elbow, tip, .045f, .012f, 5, false)
                    .Rod(twig, elbow, elbow + new Vector3(.4f, -.2f, .5f), .02f);
            }
            // a roof of leaves with holes, seen from below
            foreach (var (up, out_) in ((float, float)[])[(.42f, 1.9f), (.05f, 1.1f)])
                hedge.Leaves(sprigs, new(Cell / 2, high + up - .1f, 0), new(-Cell, 0, 0), new(0, up * .5f, out_), -Vector3.UnitY);
        }
        if (at.Luck(3) < .5f) Roots(at);
    };

    static void Roots(Site at)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = i * .6f - 1.2f;
            at.Tube(twig, new(x, .12f, 0), new(x + at.Luck(-.3f, .3f, i), .05f, .6f), .07f, .05f, 5, false)
                .Tube(twig, new(x + at.Luck(-.3f, .3f, i), .05f, .6f), new(x + at.Luck(-.6f, .6f, i + 9), -.02f, at.Luck(1, 1.9f, i)), .05f, .02f, 5, false);
        }
    }

    static void Fallen(Site at)
    {
        for (int i = 0; i < 34; i++)
            at.At(at.Luck(-1.6f, 1.6f, i), .012f, at.Luck(0, 2.2f, i + 40)).Turned(at.Luck(0, 360, i + 80), at.Luck(-14, 14, i))
                .Box(brown, default, new(.05f, .006f, .11f));
        for (int i = 0; i < 4; i++)
            at.At(at.Luck(-1.2f, 1.2f, i + 9), .03f, at.Luck(.2f, 1.2f, i)).Turned(at.Luck(0, 360, i)).Rod(twig, default, new(.1f, .04f, .8f), .03f);
    }

    /// <summary>What a dead hedge gives away: birds have used hair.</summary>
    static void Nest(Site at)
    {
        at.Tube(twig, new(0, 1.5f, .12f), new(0, 1.66f, .12f), .12f, .2f, 9).Tube(Stuffs.Dark, new(0, 1.64f, .12f), new(0, 1.665f, .12f), .15f, sides: 9);
        for (int i = 0; i < 3; i++) at.Ball(string_, new(i * .07f - .07f, 1.68f, .12f + i % 2 * .05f), new(.05f, .06f, .05f), 6);
        for (int i = 0; i < 7; i++) at.Rod(brown, new(i * .05f - .15f, 1.5f, .2f), new(i * .07f - .2f, at.Luck(1, 1.35f, i), .22f), .008f);
    }

    static void Bare(Site at)
    {
        for (int i = 0; i < 16; i++)
        {
            float x = i * .2f - 1.5f, y = at.Luck(.4f, 2.6f, i);
            at.Rod(twig, new(x, y, -.05f), new(x + at.Luck(-.25f, .25f, i + 20), y + at.Luck(-.05f, .3f, i + 40), at.Luck(.12f, .34f, i + 60)), .016f);
        }
    }

    static void Reeds(Site at)
    {
        for (int i = 0; i < 22; i++)
        {
            Vector3 foot = new(at.Luck(-1.4f, 1.4f, i), -.1f, at.Luck(.05f, .5f, i + 30));
            float high = at.Luck(.5f, 1.25f, i + 60);
            at.Rod(reed, foot, foot + new Vector3(at.Luck(-.12f, .12f, i), high, .05f), .014f);
            if (i % 4 == 0) at.Tube(brown, foot + new Vector3(0, high - .1f, .04f), foot + new Vector3(0, high + .08f, .05f), .022f, sides: 5);
        }
    }

    static void Lilies(Site at)
    {
        for (int i = 0; i < 8; i++)
        {
            Vector3 here = new(at.Luck(-1.5f, 1.5f, i), .004f, at.Luck(.2f, 2, i + 20));
            at.Tube(lily, here, here + new Vector3(0, .008f, 0), at.Luck(.1f, .2f, i), sides: 9);
            if (i % 3 == 0) at.Tube(petal, here + new Vector3(0, .01f, 0), here + new Vector3(0, .09f, 0), .03f, .08f, 7, false);
        }
    }

    /// <summary>Folded from a notice that the gardener was given.</summary>
    static void Boats(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            var boat = at.At(i * .9f - .9f, .01f, at.Luck(.4f, 1.7f, i)).Turned(at.Luck(0, 360, i));
            boat.Quad(Stuffs.Paper, new(0, 0, -.2f), new(-.09f, .09f, -.24f), new(-.09f, .09f, .24f), new(0, 0, .2f))
                .Quad(Stuffs.Paper, new(0, 0, .2f), new(.09f, .09f, .24f), new(.09f, .09f, -.24f), new(0, 0, -.2f))
                .Quad(Stuffs.Paper, new(0, .02f, -.12f), new(0, .19f, 0), new(0, .19f, 0), new(0, .02f, .12f))
                .Quad(Stuffs.Paper, new(0, .02f, .12f), new(0, .19f, 0), new(0, .19f, 0), new(0, .02f, -.12f));
        }
    }

    /// <summary>Stairs up, a deck over a crossing, and down again, along the spot's Z: from up there one sees where all lanes lead.</summary>
    public static Site HedgeBridge(this Site at)
    {
        const float high = 3.05f, wide = 2.3f;
        at.Block(pale, new(0, high - .07f, 0), new(wide, .14f, Cell), Ground.Wood).At(0, high, 0).Way();
        foreach (int end in (int[])[0, 180])
        {
            var foot = at.Turned(end).At(0, 0, -Cell * 1.5f);
            // nobody walks inside them
            foot.Flight(pale, wide, high, Cell, Ground.Wood).Solid(new(0, .45f, Cell / 2), new(wide - .2f, .9f, .8f), Ground.Wood)
                .At(0, high / 2, Cell / 2).Way();
            foot.Box(twig, new(0, high / 2, Cell - .1f), new(wide, high, .1f)).Solid(new(0, high / 2, Cell - .1f), new(wide, high - .4f, .1f), Ground.Wood);
        }
        foreach (int x in (int[])[-1, 1])
        {
            at.At(x * wide / 2, high, 0).Turned(90).Railing(pale, Cell * 1.05f);
            foreach (int z in (int[])[-1, 1])
            {
                at.Rod(twig, new(x * 1.1f, 0, z * 1.7f), new(x * 1.1f, high + 1.15f, z * 1.7f), .13f)
                    .Ball(pale, new(x * 1.1f, high + 1.2f, z * 1.7f), new(.2f), 7)
                    .Rod(pale, new(x * 1.1f, high + 1, z * 1.8f), new(x * 1.1f, 1, z * Cell * 1.5f), .06f);
                // the steps' open sides lie against the hedge
                at.At(x * wide / 2, high / 2 + .6f, z * Cell).Solid(default, new(.08f, high + 1.2f, Cell), Ground.Wood);
            }
        }
        return at;
    }

    static readonly Clay leaves = new(new(.9f, .95f, .85f)) { Blend = .08f, Relief = .03f, Grain = new(.07f) };

    /// <summary>As much of him as is cut so far.</summary>
    static Mesh Cut(int stage)
    {
        Sculpture yew = new() { Scale = 3, Corners = 900, Levels = 1 };
        // below the cut the hedge is still a hedge
        float foot = stage < 3 ? 1.25f - stage * .4f : 0;
        if (stage < 3) yew.Add(leaves, Block(new(0, foot / 2, 0), new(.95f, foot, .8f), .06f));
        if (stage == 0) return yew.Build()[0];

        yew.Add(leaves, Limb(new(0, .95f, 0), new(0, 1.48f, 0), .18f, .21f).Wide(1.3f), Limb(new(0, 1.45f, 0), new(0, 1.68f, .02f), .09f, .085f),
            Ball(new Vector3(0, 1.8f, .03f), new Vector3(.135f, .17f, .15f)));
        if (stage > 1) yew.Add(leaves, Strand([new(-.28f, 1.47f, 0), new(-.4f, 1.18f, .04f), new(-.34f, .92f, .14f)], .085f, .06f));
        if (stage > 2)
            foreach (int side in (int[])[-1, 1]) yew.Add(leaves, Limb(new(side * .13f, .97f, 0), new(side * .14f, .05f, side * .04f), .15f, .1f));
        if (stage < 4) return yew.Build()[0];

        // and what he holds before him
        yew.Add(leaves, Strand([new(.28f, 1.47f, 0), new(.42f, 1.2f, .16f), new(.22f, 1.3f, .5f)], .085f, .055f));
        yew.Add(leaves, Limb(new(.22f, 1.32f, .48f), new(.2f, 1.33f, .76f), .045f, .07f));
        return yew.Build()[0];
    }

    static readonly Lazy<Mesh>[] stages = [.. Enumerable.Range(0, 5).Select(stage => new Lazy<Mesh>(() => Cut(stage)))];

    /// <summary>Somebody out of yew who isn't done yet. Whoever comes by again may know him.</summary>
    public static Site Unfinished(this Site at, Material yew)
    {
        MeshRenderer shown = new() { Material = yew, CastsShadows = false };
        at.Put(new("Unfinished") { shown, new CutAfterYou { shown = shown, stages = [.. stages.Select(stage => stage.Value)] } });
        Heap(at.At(.5f, 0, 0));
        return at.Solid(new(0, .9f, 0), new(.8f, 1.8f, .7f), Ground.Grass);
    }
}

/// <summary>Each time the player has passed there is more of him, and it looks where he went.</summary>
public sealed class CutAfterYou : Behaviour
{
    /// <summary>Metres within which one passes it, and from which on it is cut behind his back.</summary>
    const float Passes = 7, Away = 13;

    public MeshRenderer shown;
    public Mesh[] stages;

    Transform player;
    bool wasNear;

    public int Stage { get; private set; }

    protected override void OnStart() => shown.Mesh = stages[0];

    protected override void OnFrame()
    {
        player ??= playerController.Played?.Transform;
        if (player == null) return;

        var way = (player.Position - Transform.Position).WithY(0);
        wasNear |= way.Length() < Passes;
        if (!wasNear || way.Length() < Away) return;

        wasNear = false;
        Stage = Math.Min(Stage + 1, stages.Length - 1);
        shown.Mesh = stages[Stage];
        if (Stage > 0) Transform.LocalRotation = Quaternion.Look(way);
    }
}
