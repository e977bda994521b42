/*
 * Furnishes places with things from different stages of a life, each put together from simple
 * shapes on a Site. The private builders go to Traces.Of, and the Actions that come back are what
 * other code can use, beside Sign, which is called on a site directly. Several builders first
 * replace their site with one shifted by luck, so that everything placed afterwards, solids
 * included, moves as one. Numbers handed to Luck are mostly made from loop counters, to tell one
 * piece from the next.
 */
namespace HollowHunt;

/// <summary>A floor for each age of those whose lives are kept: what they had then stands beside the books about it.</summary>
public static class Ages
{
    /// <summary>
    /// The builders share these, so a change shows in several places: cream alone serves the sign,
    /// the cradle, the board of heights and the blocks.
    /// </summary>
    static readonly Material
        cream = new() { Surface = SurfaceKind.Wood, Color = new(.72f, .63f, .47f), Shine = .4f, Wear = .3f },
        linen = new() { Surface = SurfaceKind.Cloth, Color = new(.82f, .76f, .64f) },
        rose = new() { Surface = SurfaceKind.Cloth, Color = new(.68f, .36f, .28f) },
        slate = new() { Color = new(.1f, .095f, .09f), Shine = .3f, Wear = .4f },
        chalk = new() { Color = new(.8f, .76f, .66f) },
        dunce = new() { Color = new(.78f, .7f, .52f), Wear = .3f },
        dry = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .3f, .14f) },
        crape = new() { Surface = SurfaceKind.Cloth, Color = new(.05f, .045f, .045f) },
        clay = new() { Surface = SurfaceKind.Plaster, Color = new(.32f, .25f, .2f), Wear = .4f },
        snow = new() { Surface = SurfaceKind.Snow, Color = new(.78f, .74f, .7f) };

    /// <summary>
    /// The builders are passed as methods and not called here: each draws only when it is handed a
    /// site.
    /// </summary>
    public static readonly Action<Site>
        Born = Traces.Of(.8f, Cradle, Heights, Cradle), Taught = Traces.Of(.8f, Slates, Dunce, Slates),
        Wed = Traces.Of(.8f, Veil, Bouquets, Bouquets), Late = Traces.Of(.85f, Wreath, Urns, Wreath),
        Bricks = Traces.Of(.5f, Blocks), Drift = Traces.Of(.4f, Snowed);

    /// <summary>What is kept here, over the spot and seen from ahead of it.</summary>
    public static Site Sign(this Site at, string age)
    {
        // The walnut is .14 larger both ways, which leaves a rim of .07 around the plate. Plate
        // and words lie .022 and .03 ahead of the middle, beyond the walnut's face at .02, so that
        // no two surfaces coincide.
        const float wide = 2.54f;
        at.Box(Stacks.Walnut, default, new(wide + .14f, .78f, .04f)).Plate(cream, new(0, 0, .022f), wide, .64f);
        at.Put(new("Words")
        {
            Position = new(0, 0, .03f), Angles = new(0, 180, 0),
            Parts = [new WorldText { Text = age, Size = .5f, Widest = wide - .2f, Color = new(.3f, .07f, .04f) }]
        });
        return at;
    }

    /// <summary>Still warm, and too long for a child.</summary>
    static void Cradle(Site at)
    {
        at = at.At(at.Luck(-.4f, .4f), 0, .55f).Turned(0, 0, at.Luck(-9, 9, 1));
        foreach (int end in (int[])[-1, 1])
        {
            at.Box(cream, new(end * .62f, .5f, 0), new(.04f, .62f, .56f));
            // Seven short pieces make one curved rocker: their height grows with the square of i,
            // from .045 in the middle to .153 at both ends, and being .12 long at every .11 they
            // overlap.
            for (int i = -3; i <= 3; i++) at.Box(cream, new(end * .62f, .045f + i * i * .012f, i * .11f), new(.05f, .05f, .12f));
        }
        foreach (int side in (int[])[-1, 1]) at.At(0, .46f, side * .25f).Turned(pitch: side * 12).Box(cream, default, new(1.22f, .36f, .025f));
        at.Box(linen, new(0, .42f, 0), new(1.2f, .1f, .42f)).Ball(linen, new(-.42f, .5f, 0), new(.3f, .12f, .34f), 9)
            .Ball(rose, new(.16f, .5f, 0), new(.84f, .2f, .42f), 10);
        // The site is turned before the slat is set .26 above it, so the five fan out around one
        // point, from 0 to 68 degrees, and form the hood.
        for (int i = 0; i < 5; i++) at.At(-.62f, .8f, 0).Turned(roll: -i * 17).Box(cream, new(.015f, .26f, 0), new(.02f, .14f, .54f));
        at.Solid(new(0, .5f, 0), new(1.3f, 1, .6f), Ground.Wood);
    }

    /// <summary>How tall somebody was, year by year. The last mark is over the door.</summary>
    static void Heights(Site at)
    {
        at.Box(cream, new(0, 1.3f, .015f), new(.3f, 2.6f, .03f));
        float high = .5f;
        // The year is raised before the height, so the first step is .098 and each later one .008
        // more. The fourteenth mark lies at about 2.4; the fifteenth would come to 2.6, the very
        // top of the board, and is left out by the test.
        for (int year = 0; year < 15; year++, high += .09f + year * .008f)
            if (high < 2.55f) at.Plate(slate, new(-.03f, high, .032f), .2f, .014f).Plate(slate, new(.1f, high + .035f, .032f), .045f, .04f);
        at.Ball(rose, new(.26f, 1.05f, .08f), new(.09f, .13f, .05f), 7).Rod(linen, new(.15f, 1.25f, .04f), new(.26f, 1.08f, .08f), .012f);
    }

    /// <summary>Somebody has played with them since.</summary>
    static void Blocks(Site at)
    {
        at = at.At(at.Luck(-.6f, .6f), 0, 1.25f);
        for (int i = 0; i < 9; i++)
        {
            // The first five make a tower, .16 apart for blocks of .155, with the topmost centre
            // at .72. The other four lie about on the floor, and i + 9 keeps their second draw off
            // the numbers used for the first.
            bool stands = i < 5;
            var one = stands ? at.At(0, .08f + i * .16f, 0) : at.At(at.Luck(-.7f, .7f, i), .08f, at.Luck(-.3f, .3f, i + 9));
            one = one.Turned(at.Luck(-40, 40, i));
            one.Box(i % 2 == 0 ? rose : cream, default, new(.155f));
            // Half a block is .0775, so at .079 the plates stand just clear of its four upright
            // faces.
            foreach (int side in (int[])[0, 90, 180, 270]) one.Turned(side).Plate(i % 2 == 0 ? cream : rose, new(0, 0, .079f), .08f, .1f);
        }
    }

    /// <summary>One line on each, and every hand is another. The last is still to be written.</summary>
    static void Slates(Site at)
    {
        for (int i = 0; i < 6; i++)
        {
            // Whole division puts three in each row: slates 0 to 2 hang at 1.78, and 3 to 5 at
            // 1.28.
            var one = at.At((i % 3 - 1) * .62f, 1.78f - i / 3 * .5f, .02f).Turned(roll: at.Luck(-4, 4, i));
            one.Box(Stuffs.Oak, default, new(.52f, .4f, .03f)).Plate(slate, new(0, 0, .017f), .44f, .32f);
            if (i == 5) continue;

            // The width of a word is drawn with word + i, without the line, so the same number
            // serves all four lines of a slate; only the thickness changes from line to line.
            for (int line = 0; line < 4; line++)
                for (int word = 0; word < 3; word++)
                    one.Plate(chalk, new(.13f - word * .13f, .1f - line * .065f, .019f), one.Luck(.07f, .11f, word + i), .009f + .008f * one.Luck(line + word));
        }
    }

    /// <summary>With his face to the wall, as long as it took. Only the hat has come out again.</summary>
    static void Dunce(Site at)
    {
        at = at.At(at.Luck(-.4f, .4f), 0, .45f);
        at.Tube(Stuffs.Oak, new(0, .58f, 0), new(0, .63f, 0), .2f, sides: 12);
        for (int leg = 0; leg < 3; leg++) at.Turned(leg * 120).Rod(Stuffs.Oak, new(0, .58f, .1f), new(0, 0, .2f), .035f);
        // The last At and Turned follow on from the chain and move the plate alone, not the site.
        // Its 11 degrees match the slope of the hat, which narrows by .142 over a height of .69.
        at.Tube(dunce, new(0, .63f, 0), new(.03f, 1.32f, .02f), .15f, .008f, 12).At(0, .78f, .13f).Turned(pitch: -11).Plate(slate, default, .07f, .1f);
        // The site stands .45 ahead of the spot, so the board goes back by .43 to hang at the
        // wall. The chalk is .005 ahead of its face.
        at.At(0, 1.75f, -.43f).Box(slate, default, new(1.1f, .5f, .02f));
        for (int i = 0; i < 4; i++) at.Plate(chalk, new(0, 1.9f - i * .1f, -.415f), .9f, .012f);
        at.Solid(new(0, .6f, 0), new(.45f, 1.2f, .45f), Ground.Wood);
    }

    /// <summary>On a stand as high as she was. It turns its back.</summary>
    static void Veil(Site at)
    {
        at = at.At(at.Luck(-.4f, .4f), 0, .62f);
        at.Tube(Stacks.Walnut, default, new(0, .9f, 0), .03f, sides: 7).Tube(Stacks.Walnut, default, new(0, .04f, 0), .22f, sides: 12)
            .Tube(linen, new(0, .85f, 0), new(0, 1.12f, 0), .19f, .13f, 12).Tube(linen, new(0, 1.12f, 0), new(0, 1.42f, 0), .13f, .2f, 12)
            .Tube(linen, new(0, 1.42f, 0), new(0, 1.52f, 0), .2f, .06f, 12).Ball(linen, new(0, 1.68f, 0), new(.2f, .26f, .22f), 10);
        for (int i = 0; i < 9; i++)
        {
            // Nine strips from -90 to 90 degrees go halfway round, and the other half stays open.
            float turn = i * 22.5f - 90;
            // The second quad lies .01 behind the first with its corners in the opposite order, so
            // the cloth has a face on either side. At the hem the strips are .26 wide and about
            // .18 apart, which closes the gaps between them.
            at.Turned(turn).Quad(linen, new(-.13f, .02f, .46f), new(-.045f, 1.8f, .1f), new(.045f, 1.8f, .1f), new(.13f, .02f, .46f))
                .Quad(linen, new(.13f, .02f, .45f), new(.045f, 1.8f, .09f), new(-.045f, 1.8f, .09f), new(-.13f, .02f, .45f));
        }
        at.Solid(new(0, .9f, 0), new(.7f, 1.8f, .7f), Ground.Wood);
    }

    /// <summary>Hung up to dry, a year apart.</summary>
    static void Bouquets(Site at)
    {
        at.Rod(Stacks.Brass, new(-1.2f, 2.1f, .12f), new(1.2f, 2.1f, .12f), .02f);
        for (int i = 0; i < 5; i++)
        {
            var one = at.At(i * .5f - 1, 2.08f, .14f).Turned(roll: at.Luck(-5, 5, i));
            // tied round the rod
            one.Rod(linen, new(0, .035f, -.02f), new(0, -.14f, 0), .026f);
            for (int stalk = 0; stalk < 7; stalk++)
            {
                // The height is drawn as a positive length and then negated, so heads hang .5 to
                // .66 below. Adding i * 7 gives each of the 35 stalks its own number for the
                // sideways draw.
                Vector3 head = new(at.Luck(-.13f, .13f, stalk + i * 7), -at.Luck(.5f, .66f, stalk + i), at.Luck(-.02f, .1f, stalk + 40));
                // The fifth bunch is all linen; in the others the even stalks are rose and the odd
                // ones dry, four against three.
                one.Rod(dry, new(0, -.1f, 0), head, .012f).Ball(i == 4 ? linen : stalk % 2 == 0 ? rose : dry, head, new(.1f, .08f, .1f), 6);
            }
        }
    }

    /// <summary>Its ribbon has a name on it, and room for another.</summary>
    static void Wreath(Site at)
    {
        const int parts = 18;
        at = at.At(at.Luck(-.5f, .5f), 1.55f, .1f);
        for (int i = 0; i < parts; i++)
        {
            // SinCos gives the sine first, hence y before x. Balls of .2 sit 20 degrees apart on a
            // radius of .42, about .15 from each other, and so close into a ring.
            var (y, x) = MathF.SinCos(i * MathF.Tau / parts);
            at.Ball(i % 5 == 2 ? dry : crape, new(x * .42f, y * .42f, at.Luck(-.02f, .03f, i)), new(.2f, .2f, .16f), 6);
        }
        foreach (int side in (int[])[-1, 1])
            at.At(side * .1f, -.75f, .07f).Turned(roll: side * -9).Box(linen, default, new(.11f, .72f, .008f)).Plate(crape, new(0, .05f, .006f), .02f, .4f);
    }

    /// <summary>One stands open.</summary>
    static void Urns(Site at)
    {
        at.Box(Stacks.Walnut, new(0, 1.02f, .17f), new(2.1f, .05f, .34f));
        for (int i = 0; i < 6; i++)
        {
            // The shelf's middle is at 1.02 and it is .05 thick, so 1.045 is its upper face, on
            // which the urns stand.
            var urn = at.At(i * .34f - .85f, 1.045f, .17f);
            urn.Tube(clay, default, new(0, .06f, 0), .07f, .045f, 9).Tube(clay, new(0, .06f, 0), new(0, .26f, 0), .05f, .12f, 9)
                .Tube(clay, new(0, .26f, 0), new(0, .34f, 0), .12f, .07f, 9).Plate(chalk, new(0, .2f, .105f), .08f, .05f);
            // The fourth urn's lid goes down by 1.02 from the shelf, to .025 above the floor, and
            // ahead of the shelf's edge.
            if (i != 3) urn.Tube(clay, new(0, .34f, 0), new(0, .38f, 0), .09f, .02f, 9);
            else urn.At(.08f, -1.02f, .4f).Turned(30, 80).Tube(clay, default, new(0, .04f, 0), .09f, .02f, 9);
        }
    }

    /// <summary>Through a broken pane. Nobody has walked in it yet.</summary>
    static void Snowed(Site at)
    {
        // The balls are centred almost at floor level, so only their upper halves show, as heaps
        // from .08 to .21 high.
        at = at.At(at.Luck(-.3f, .3f), .01f, 1.1f);
        at.Ball(snow, default, new(1.7f, .3f, 1), 12).Ball(snow, new(.5f, 0, .2f), new(.9f, .42f, .7f), 10)
            .Ball(snow, new(-.7f, 0, -.1f), new(.8f, .16f, .8f), 9);
    }
}
