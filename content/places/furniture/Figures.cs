/*
 * Models three figures out of simple shapes and places them on a site: a sheeted sitter, a leaping
 * horse and a huge jester's face. Each public method goes through Stand, which takes the figure's
 * meshes from a lazy field and hangs them on the site with one shared material. The private
 * methods describe the shapes, and Build turns them into meshes. Some numbers in the public
 * methods repeat positions from the sculptures, such as the candle and the glowing pupils, so both
 * have to be changed together.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>What was carved, cast or covered to look like somebody.</summary>
public static class Figures
{
    static readonly Material carved = new() { Surface = SurfaceKind.Skin };

    /// <summary>
    /// Built when a figure is first placed and then shared by every further copy, so nobody may
    /// alter these meshes for a single site.
    /// </summary>
    static readonly Lazy<Mesh[]> sitter = new(() => Sitter().Build()), horse = new(() => Horse().Build()), jester = new(() => Fool().Build());

    static Site Stand(this Site at, string name, Lazy<Mesh[]> meshes)
    {
        // the finest has no more corners than the third of what is seen from as near as a hand, and from afar the coarsest is fine enough
        Mesh[] made = meshes.Value;
        // Index 1 is read as well as the first and the last, so a sculpture has to yield at least
        // two meshes; those here ask for three or four levels.
        at.Put(new(name) { new MeshRenderer { Meshes = [made[0], made[0], made[0], made[1], made[^1]], Material = carved } });
        return at;
    }

    /// <summary>Somebody on a seat, under a sheet, with a candle to hold.</summary>
    public static Site Covered(this Site at)
    {
        // The candle's place is where Sitter lets the hands meet, near height .72 and .34 forward.
        // A draw below .2 leaves them empty.
        at.Stand("Covered", sitter);
        return at.Luck(3) < .2f ? at : at.Candle(new(0, .76f, .36f), at.Luck(.1f, .2f, 4));
    }

    static Sculpture Sitter()
    {
        // Measured from the floor under the seat: the hem ends at .02, the lap is near .58 and the
        // head is centred at 1.25.
        Sculpture body = new() { Scale = 2, Corners = 3000, Levels = 4, Hollows = new(.12f, .11f, .1f, .6f) };
        var linen = Clothes.Cloth(new(.78f, .76f, .7f), .03f) with { Blend = .07f, Grain = new(.07f, .5f, .07f), SpotSize = .2f };
        body.Add(linen, Cone(new(0, 1.02f, -.05f), new(0, .5f, .04f), .16f, .3f, .06f).Wide(1.3f, .85f),
            Limb(new(-.17f, 1.02f, -.04f), new(.17f, 1.02f, -.04f), .085f, .085f));
        // the head hangs a little, and the sheet falls from it to the shoulders
        body.Add(linen with { Blend = .09f, Relief = .012f }, Ball(new(0, 1.25f, .04f), new Vector3(.115f, .14f, .13f)),
            Cone(new(0, 1.2f, .02f), new(0, .98f, -.01f), .11f, .21f, .04f).Wide(1.15f, .9f));
        body.BothSides(side =>
        {
            // The thigh runs level to the knee, and from there the cone widens from .1 to .17 on
            // its way down, as a hanging sheet does.
            side.Add(linen, Limb(new(-.11f, .58f, .05f), new(-.13f, .56f, .46f), .115f, .09f),
                Cone(new(-.1f, .58f, .44f), new(-.12f, .02f, .48f), .1f, .17f, .02f));
            // The upper arm drops to .76, then the forearm turns inwards to .03 from the middle,
            // where its mirrored twin comes to meet it.
            side.Add(linen with { Blend = .14f }, Limb(new(-.25f, 1, -.03f), new(-.25f, .76f, .1f), .07f, .065f),
                Limb(new(-.25f, .76f, .1f), new(-.03f, .72f, .34f), .06f, .05f));
        });
        return body;
    }

    /// <summary>In mid leap; the spot is the middle of its belly.</summary>
    public static Site WoodenHorse(this Site at) => at.Stand("Horse", horse);

    static Sculpture Horse()
    {
        // Heights count from the belly, so the hind hooves reach about .6 below the spot; whoever
        // places the horse on a floor must raise it by at least that.
        Sculpture body = new() { Scale = 1.6f, Corners = 2800, Levels = 4, Hollows = new(.12f, .08f, .05f, .6f) };
        Clay white = new(new(.72f, .69f, .62f)) { Stuff = Stuff.Wood, Wet = .4f, Blend = .05f, Spots = new(.42f, .33f, .24f, .6f), SpotSize = .12f };
        Clay mane = white with { Color = new(.3f, .2f, .1f), Blend = .015f, Relief = .006f, Grain = new(.03f, .2f, .03f), Folds = .5f },
            red = white with { Color = new(.45f, .06f, .05f), Blend = .008f }, dark = white with { Color = new(.05f, .04f, .04f), Blend = .006f };
        body.Add(white, Limb(new(0, .02f, -.36f), new(0, .03f, .3f), .185f, .175f), Limb(new(0, .1f, .36f), new(0, .55f, .62f), .13f, .085f),
            Limb(new(0, .58f, .62f), new(0, .4f, .92f), .085f, .052f));
        body.BothSides(side =>
        {
            // The foreleg goes forward to the knee at .68 and folds back to .56, while the hind
            // leg stretches out behind to -.78.
            side.Add(white, Limb(new(-.09f, -.05f, .34f), new(-.1f, -.16f, .68f), .07f, .042f),
                Limb(new(-.1f, -.16f, .68f), new(-.1f, -.4f, .56f), .036f, .028f));
            side.Add(white, Limb(new(-.09f, -.04f, -.42f), new(-.11f, -.36f, -.5f), .085f, .042f),
                Limb(new(-.11f, -.36f, -.5f), new(-.11f, -.52f, -.78f), .036f, .028f));
            // Each hoof carries on from the end of its leg, so a leg that is moved has to take
            // these points along.
            side.Add(dark, Limb(new(-.1f, -.41f, .56f), new(-.1f, -.47f, .53f), .034f, .042f),
                Limb(new(-.11f, -.52f, -.8f), new(-.11f, -.55f, -.87f), .034f, .042f));
            side.Add(white with { Blend = .01f }, Limb(new(-.05f, .65f, .6f), new(-.065f, .77f, .57f), .026f, .008f));
            side.Add(dark with { Wet = 1 }, Ball(new(-.068f, .56f, .72f), .019f));
        });
        // it bites at whoever rides before it
        body.Carve(dark with { Color = new(.2f, .02f, .02f) }, Block(new(0, .37f, .94f), new(.2f, .022f, .16f)).Turned(pitch: 38));
        body.Add(mane, Bow(new(0, .7f, .56f), new(0, .55f, .36f), new(0, .2f, .22f), .045f, .05f));
        body.Add(mane, Bow(new(0, .12f, -.52f), new(0, .2f, -.82f), new(0, -.3f, -.86f), .05f, .03f));
        body.Add(red, Block(new(0, .17f, -.02f), new(.3f, .1f, .36f), .05f), Limb(new(0, .22f, -.2f), new(0, .27f, -.24f), .06f, .05f).Wide(2));
        return body;
    }

    /// <summary>A face as high as a house, flat behind; one walks in through its mouth, which is as wide as the spot's opening.</summary>
    public static Site Jester(this Site at)
    {
        // The solids cover 1.4 to 2.8 on either side and leave the mouth free, which is 1.36 wide
        // to each side. The glowing balls sit on the pupils painted in Fool, at 1.02 aside and
        // 4.28 up.
        at.Stand("Jester", jester);
        foreach (int side in (int[])[-1, 1])
            at.Solid(new(side * 2.1f, 1.2f, .5f), new(1.4f, 2.4f, 1), Ground.Wood)
                .Ball(Stuffs.Glow(new(5, .5f, .2f)), new(side * 1.02f, 4.28f, 1.2f), new(.13f), 8);
        return at;
    }

    static Sculpture Fool()
    {
        Sculpture head = new() { Scale = 9, Corners = 7000, Levels = 3, Hollows = new(.07f, .04f, .04f, .7f) };
        Clay white = new(new(.66f, .61f, .52f)) { Stuff = Stuff.Wood, Wet = .35f, Blend = .3f, Spots = new(.3f, .22f, .16f, .7f), SpotSize = .55f };
        Clay red = white with { Color = new(.5f, .045f, .035f), Blend = .06f }, black = white with { Color = new(.04f, .035f, .05f), Blend = .03f },
            violet = white with { Color = new(.2f, .09f, .25f), Blend = .08f }, gold = white with { Color = new(.55f, .36f, .08f), Blend = .02f, Wet = .8f };
        head.Add(white, Ball(new(0, 3.1f, 0), new Vector3(2.55f, 3.1f, 1)), Ball(new(0, .8f, .1f), new Vector3(2.3f, 1.5f, .9f)));
        head.BothSides(side =>
        {
            side.Add(white, Ball(new(-1.85f, 2.75f, .75f), new Vector3(.62f, .6f, .5f)), Limb(new(-.4f, 4.95f, .95f), new(-1.6f, 5.25f, .65f), .17f, .1f));
            side.Paint(red with { Blend = .2f }, Ball(new(-1.9f, 2.75f, 1.1f), .42f));
            side.Paint(black with { Blend = .05f }, Limb(new(-1.02f, 4.3f, 1), new(-1.02f, 5.7f, .8f), .3f, .02f),
                Limb(new(-1.02f, 4.3f, 1), new(-1.02f, 3.2f, 1), .3f, .02f));
            // The socket is hollowed first and the eyeball then set into it, reaching forward to
            // 1.16; the pupil is painted on that front.
            side.Carve(black, Ball(new(-1.02f, 4.35f, 1.15f), new Vector3(.5f, .4f, .3f)));
            side.Add(white with { Color = new(.75f, .7f, .55f), Wet = 1, Blend = .02f }, Ball(new(-1.02f, 4.35f, .8f), new Vector3(.4f, .36f, .36f)));
            side.Paint(black with { Wet = 1, Blend = .01f }, Ball(new(-1.02f, 4.28f, 1.15f), .17f));
            // a cap with three horns, and a bell on each
            side.Add(violet, Bow(new(-.9f, 5.5f, .1f), new(-2.4f, 8.2f, .3f), new(-3.7f, 5.9f, .35f), .8f, .14f, 8));
            // Hangs just below the tip of the horn, which ends at height 5.9.
            side.Add(gold, Ball(new(-3.75f, 5.65f, .35f), .24f));
        });
        // The middle horn leans to one side and is added outside BothSides, which would give it a
        // twin.
        head.Add(red, Bow(new(0, 5.6f, .2f), new(0, 7.6f, .2f), new(.5f, 8.3f, .5f), .85f, .14f, 6));
        head.Add(gold, Ball(new(.55f, 8.45f, .55f), .24f), Limb(new(-2.05f, 5.15f, .5f), new(0, 5.75f, .95f), .16f, .16f),
            Limb(new(0, 5.75f, .95f), new(2.05f, 5.15f, .5f), .16f, .16f));
        head.Add(red with { Wet = 1 }, Ball(new(0, 3.65f, 1.3f), .46f));
        // Two bows rise beside the mouth and the third joins them at height 2.75, so the lips
        // follow the edge of the opening carved below.
        head.Add(red, Bow(new(-1.6f, 0, .75f), new(-1.75f, 1.8f, 1), new(-1.35f, 2.75f, 1), .22f, .24f, 4));
        head.Add(red, Bow(new(1.6f, 0, .75f), new(1.75f, 1.8f, 1), new(1.35f, 2.75f, 1), .22f, .24f, 4));
        head.Add(red, Bow(new(-1.35f, 2.75f, 1), new(0, 3.1f, 1.15f), new(1.35f, 2.75f, 1), .24f, .24f, 6));
        // The block reaches from 1.05 under the floor up to 2.65 and 2.5 to front and back, so it
        // cuts a passage right through the face and leaves no sill to step over.
        head.Carve(black with { Color = new(.1f, .01f, .015f) }, Block(new(0, .8f, 0), new(2.72f, 3.7f, 5), .12f));
        // Seven teeth hang into the mouth. The odd ones end at 2.51 and the even ones at 2.45; i &
        // 1 is 1 for negative odd numbers too, where a remainder would be -1.
        for (int i = -3; i <= 3; i++)
            head.Add(white with { Color = new(.66f, .58f, .36f), Blend = .02f },
                Limb(new(i * .37f, 2.75f, .75f), new(i * .37f, 2.45f + .06f * (i & 1), .78f), .17f, .12f).Wide(1, .6f));
        // The first block ends at depth 0 and takes off all that lies behind, which makes the back
        // flat; the second ends at height 0 and takes what is below the floor.
        head.Carve(white with { Color = new(.12f, .09f, .08f), Blend = .01f }, Block(new(0, 4, -3), new(14, 14, 6)), Block(new(0, -3, 0), new(14, 6, 14)));
        return head;
    }
}
