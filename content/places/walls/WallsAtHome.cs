/*
 * Builds small things on and before walls out of boxes, tubes, balls and flat sheets, in three
 * sets: for village houses, for a place of matches and paper, and for a library. Each class hands
 * its wall pieces to Traces.Of and keeps the result in Bare; the other public methods take a site
 * directly. Measures count from the site: x along the wall, y up from its foot, z out of it.
 * Numbered draws of Luck choose variants, gaps and small shifts. Beyond the materials, which the
 * pieces of a class share, nothing is kept between calls.
 */
namespace HollowHunt;

/// <summary>What hangs in a village's houses, and stands before them in the snow.</summary>
public static class HomeWalls
{
    static readonly Material
        linen = new() { Surface = SurfaceKind.Cloth, Color = new(.72f, .67f, .56f) }, red = new() { Color = new(.55f, .08f, .06f) },
        fir = new() { Surface = SurfaceKind.Hedge, Color = new(.12f, .22f, .1f) }, blue = new() { Color = new(.2f, .3f, .45f), Shine = .6f };

    public static readonly Action<Site> Bare = Traces.Of(1, Plates, Sampler, Houses.Portraits, Skis, Clock);

    static void Plates(Site at)
    {
        // Boards at 1.4 and 1.82. A plate's middle is .15 over its board and its radius .13, so
        // its rim just clears the wood; these numbers have to change together.
        for (int row = 0; row < 2; row++)
        {
            at.Board(Stuffs.Oak, 1.4f + row * .42f, 1.7f, .13f);
            for (int i = 0; i < 5; i++)
            {
                // The numbers run from 0 to 9, so that each plate has a draw of its own. One under
                // .2 leaves a gap.
                if (at.Luck(i + row * 5) < .2f) continue;

                var plate = at.At(i * .32f - .64f, 1.55f + row * .42f, .05f).Turned(pitch: -9);
                plate.Tube(linen, default, new(0, 0, .014f), .13f, .12f, 11).Tube(blue, new(0, 0, .013f), new(0, 0, .017f), .075f, sides: 9);
            }
        }
    }

    /// <summary>A house, a tree and everybody in it, stitched by a child. The thread still hangs from the last one.</summary>
    static void Sampler(Site at)
    {
        // What is stitched is measured from the middle of the sheet, whose edges are .4 to the
        // sides and .45 up and down.
        var cloth = at.Framed(new(-.2f, 1.6f, 0), .8f, .9f, Stuffs.Oak, linen);
        for (int i = 0; i < 9; i++)
            foreach (int side in (int[])[-1, 1]) cloth.Plate(red, new(i * .085f - .34f, side * .4f, .001f), .04f, .025f);
        // The roof is a quad whose upper edge is only .002 wide, so it looks like a triangle. It
        // starts at .2, where the wall ends, and juts out .05 on both sides.
        cloth.Plate(red, new(0, .1f, .001f), .3f, .2f).Quad(blue, new(.2f, .2f, .002f), new(.001f, .34f, .002f), new(-.001f, .34f, .002f), new(-.2f, .2f,
            .002f));
        for (int i = 0; i < 5; i++) cloth.At(i * .13f - .26f, -.2f, .001f).Bust(i == 4 ? Stuffs.Dark : blue, red, i == 4 ? .24f : .16f);
        // Starts on the last figure and ends at -.75, well under the frame; z grows to .02 on the
        // way so that it hangs before the wood.
        cloth.Rod(Stuffs.Dark, new(.28f, -.28f, .004f), new(.33f, -.75f, .02f), .006f);
        at.At(.7f, 0, 0).Wreath(1.7f);
    }

    /// <summary>
    /// Returns the site it was given, not the ring's middle, so a chain of calls goes on from the
    /// wall's foot.
    /// </summary>
    public static Site Wreath(this Site at, float height)
    {
        for (int i = 0; i < 9; i++)
        {
            // SinCos gives the sine first, hence y before x. The first ball sits at the right, the
            // others follow 40 degrees apart.
            var (y, x) = MathF.SinCos(i * MathF.Tau / 9);
            at.Ball(fir, new(x * .2f, height + y * .2f, .07f), new(.17f, .17f, .11f), 6);
            // Balls 0, 3 and 6 get a red one, a third of the ring apart, slightly further out and
            // nearer to the viewer.
            if (i % 3 == 0) at.Ball(red, new(x * .21f, height + y * .21f, .13f), new(.05f), 5);
        }
        return at;
    }

    static void Skis(Site at)
    {
        foreach (int side in (int[])[-1, 1])
            at.At(side * .1f - .3f, 0, .06f).Turned(roll: side * 3).Box(red, new(0, 1.05f, 0), new(.09f, 2, .02f))
                .Tube(Stuffs.Oak, new(side * .14f, .1f, .02f),
                new(side * .14f, 1.4f, .02f), .014f, sides: 5).Tube(Stuffs.Oak, new(side * .14f, .22f, .01f), new(side * .14f, .22f, .03f), .06f, sides: 8);
        // Counts the hooks, since foreach has no index. It is compared before it grows, and grows
        // for the empty hook too: 0 and 2 carry something, 1 stays bare.
        int which = 0;
        // Hooks is an iterator: the rail and each hook are built only as this loop asks for the
        // next spot. Leaving early would leave hooks out.
        foreach (var hook in at.At(.75f, 0, 0).Hooks(Stuffs.Oak, Stuffs.Iron, 1.65f, 3, .33f))
            if (which++ != 1) hook.Tube(linen, new(0, -.55f, .02f), default, .12f, .03f, 7).Box(red, new(0, -.5f, .02f), new(.25f, .05f, .25f));
    }

    /// <summary>Its bird has come out, and not gone in again.</summary>
    static void Clock(Site at)
    {
        // The box ends at z .155 and the dial's rim at .16, so the dial, though it begins inside
        // the box, shows just before it.
        at.Box(Stuffs.Oak, new(0, 1.85f, .08f), new(.34f, .4f, .15f)).Dial(new(0, 1.8f, .1f), .12f, Stuffs.Oak, linen, 40);
        foreach (int side in (int[])[-1, 1])
        {
            at.At(side * .12f, 2.1f, .08f).Turned(roll: -side * 42).Box(fir, default, new(.34f, .04f, .2f));
            // One weight hangs .3 lower than the other: the rods end at .85 and 1.15, and each
            // weight reaches .15 further down.
            at.Rod(Stuffs.Iron, new(side * .07f, 1.65f, .08f), new(side * .07f, 1 + side * .15f, .08f), .008f)
                .Tube(Stuffs.Bark, new(side * .07f, .85f + side * .15f, .08f), new(side * .07f, 1 + side * .15f, .08f), .035f, .025f, 7);
        }
        at.Rod(Stuffs.Oak, new(0, 1.99f, .15f), new(0, 2, .3f), .015f).Ball(blue, new(0, 2.03f, .31f), new(.05f, .05f, .09f), 6);
        at.At(-1, 0, 0).Wreath(1.6f);
    }

    /// <summary>Wood for the stove, or brooms.</summary>
    public static void Nook(Site at)
    {
        if (at.Luck(2) < .6f)
            for (int i = 0; i < 12; i++)
            {
                // Whole-number division picks the layer, the remainder the place in it: log 7 is
                // in layer 1, place 3, at y .24 and z .55. Steps of .15 are twice the radius, so
                // neighbours touch.
                Vector3 end = new(.04f, .09f + i / 4 * .15f, .1f + i % 4 * .15f);
                at.Tube(i % 5 == 0 ? Stuffs.Deal : Stuffs.Bark, end, end + new Vector3(at.Luck(.38f, .48f, i), 0, 0), .075f, sides: 7);
            }
        else at.Leaning(2, (one, i) => one.Rod(Stuffs.Deal, default, new(0, 1.4f, 0), .028f).Tube(Stuffs.Bark, default, new(0, .4f, 0), .13f, .03f, 7));
    }

    /// <summary>Posts and rails of a booth, and what hangs from them: wreaths, stars of straw, and candles by the wick.</summary>
    public static void Wares(Site at, float width)
    {
        foreach (float y in (float[])[.12f, 1.15f, 2.15f]) at.Box(Stuffs.Oak, new(0, y, .02f), new(width, .1f, .05f));
        // Posts are .1 wide and set in by .05, which makes their outer edges flush with the ends
        // of the rails.
        foreach (int side in (int[])[-1, 1]) at.Box(Stuffs.Oak, new(side * (width / 2 - .05f), 1.15f, .02f), new(.1f, 2.2f, .055f));
        at.Wreath(1.65f);
        for (int i = 0; i < 6; i++)
        {
            // Six places, even about the middle: a width of 2.6 gives -1, -.6, -.2, .2, .6 and 1.
            float x = (i - 2.5f) * width / 6.5f;
            // Keeps the middle free for the wreath. Below a width of 3.9 this drops the two inner
            // places; from there on they are far enough out to stay.
            if (MathF.Abs(x) < .3f) continue;

            at.Rod(linen, new(x, 2.1f, .07f), new(x, 1.85f, .07f), .008f);
            // Even places get a candle, odd ones a star: four bars through one middle, 45 degrees
            // apart, make eight rays.
            if (i % 2 == 0) at.Tube(red, new(x, 1.55f, .07f), new(x, 1.85f, .07f), .025f, .018f, 7);
            else for (int ray = 0; ray < 4; ray++) at.At(x, 1.72f, .07f).Turned(roll: ray * 45).Box(linen, default, new(.022f, .26f, .012f));
        }
        for (int i = 0; i < 4; i++) at.Tube(Stuffs.Bark, new((i - 1.5f) * width / 5, .7f, .05f), new((i - 1.5f) * width / 5, 1.1f, .06f), .05f, .02f, 6);
    }

    /// <summary>Against a wall in the open, with a light for whoever is out late.</summary>
    public static void Outdoors(Site at)
    {
        at = at.At(at.Luck(-.5f, .5f, 3), 0, 0);
        // The cast cuts off the fraction: a draw of .6 becomes 2.4 and then 2, the stacked wood.
        // Whatever isn't 0 to 2 falls to the default.
        switch ((int)(at.Luck(4) * 4))
        {
            case 0:
                // a sledge that has been pulled as far as this, and its rope is cut
                var sledge = at.At(0, .02f, .12f).Turned(pitch: -8);
                foreach (int side in (int[])[-1, 1]) sledge.Rod(red, new(side * .17f, 0, 0), new(side * .17f, 1.05f, 0), .04f)
                    .Rod(red, new(side * .17f, 1.05f, 0), new(side * .15f, 1.2f, .09f), .04f);
                for (int i = 0; i < 5; i++) sledge.Box(Stuffs.Deal, new(0, .14f + i * .2f, .035f), new(.42f, .11f, .02f));
                // Begins exactly at the tip of the right runner, so it has to move with that tip;
                // the other end hangs free.
                sledge.Rod(linen, new(.15f, 1.2f, .09f), new(.4f, .5f, .15f), .018f);
                break;
            case 1:
                at.Wreath(1.65f).Leaning(2, (one, i) => one.Rod(Stuffs.Deal, default, new(0, 1.3f, 0), .03f).Box(i == 0 ? Stuffs.Steel : Stuffs.Bark,
                    new(0, .14f, 0), new(.34f, .32f, .03f)));
                break;
            case 2:
                // enough for a winter
                at.Box(Stuffs.Dark, new(0, .62f, .12f), new(2.7f, 1.2f, .2f));
                foreach (int side in (int[])[-1, 1]) at.Rod(Stuffs.Oak, new(side * 1.4f, 0, .15f), new(side * 1.4f, 1.5f, .15f), .08f);
                // Only the ends of logs are built, .02 to .1 long. The dark box behind them fills
                // the gaps and stands for the depth of the stack.
                for (int i = 0; i < 64; i++)
                {
                    // Sixteen to a round, and the odd ones lie half a round higher, so each round
                    // makes two staggered rows. Odd rounds also shift by .08: log 17 gets x -1.052
                    // and y .565.
                    Vector3 end = new(i % 16 * .168f - 1.3f + i / 16 % 2 * .08f, .13f + i / 16 * .29f + i % 2 * .145f, .23f);
                    at.Tube(i % 7 == 0 ? Stuffs.Bark : Stuffs.Deal, end, end + new Vector3(0, 0, at.Luck(.02f, .1f, i)), .083f, sides: 7);
                }
                break;
            default:
                for (int i = 0; i < 2; i++)
                    at.Tube(Stuffs.Steel, new(i * .42f - .5f, 0, .24f), new(i * .42f - .5f, .42f, .24f), .16f, sides: 10)
                        .Tube(Stuffs.Steel, new(i * .42f - .5f, .42f, .24f), new(i * .42f - .5f, .62f, .24f), .16f, .09f, 10);
                break;
        }
        // Only a draw of .45 or less goes on to the lantern. Whatever is added below this line
        // depends on that draw too.
        if (at.Luck(6) > .45f) return;

        at.Rod(Stuffs.Iron, new(.85f, 1.95f, .02f), new(.85f, 1.98f, .26f), .025f)
            .Tube(Stuffs.Iron, new(.85f, 1.86f, .24f), new(.85f, 1.95f, .24f), .09f, .03f, 8)
            .Ball(Stuffs.Glow(Lamps.Flame * 4), new(.85f, 1.76f, .24f), new(.1f, .15f, .1f), 6)
            .Tube(Stuffs.Iron, new(.85f, 1.64f, .24f), new(.85f, 1.68f, .24f), .08f,
                sides: 8);
        // The light hangs at z .5, out in front of the flame at .24. Both share x .85, so whoever
        // moves the lantern has to move this as well.
        at.At(.85f, 1.7f, .5f).Glimmer(Lamps.Flame, .9f, 4.5f);
    }
}

/// <summary>What people as tall as a match hang on their walls.</summary>
public static class ModelWalls
{
    static readonly Material
        match = new() { Surface = SurfaceKind.Wood, Color = new(.66f, .5f, .3f) }, head = new() { Color = new(.55f, .1f, .06f) },
            paper = new() { Color = new(.78f, .73f, .6f) },
        ink = new() { Color = new(.1f, .08f, .12f) }, violet = new() { Color = new(.36f, .16f, .3f) }, green = new() { Color = new(.18f, .34f, .24f) },
        shell = new() { Color = new(.5f, .36f, .2f), Shine = .8f };

    public static readonly Action<Site> Bare = Traces.Of(1, Stamp, Dolls, Button, Stamp, Matches);

    /// <summary>Somebody with a crown, framed in matches. The postmark has crossed out the eyes.</summary>
    static void Stamp(Site at)
    {
        // From here the site is the middle of the stamp, so picture, postmark and frame share one
        // shift and one tilt.
        at = at.At(at.Luck(-.4f, .4f, 2), 1.5f, .03f).Turned(roll: at.Luck(-4, 4, 3));
        const float wide = .95f, high = 1.2f;
        // Each layer lies a little further out than the one before: paper .015, ground .017, bust
        // .019, crown .025, postmark .027. Equal depths would flicker.
        at.Box(paper, default, new(wide, high, .03f)).Plate(at.Luck(4) < .5f ? violet : green, new(0, .03f, .017f), wide - .16f, high - .22f);
        // Dark discs centred on the upper and lower edges pass for the holes of a torn edge; they
        // end .002 before the paper.
        for (int i = 0; i < 9; i++)
            foreach (int side in (int[])[-1, 1]) at.Tube(ink, new(i * .105f - .42f, side * high / 2, 0), new(i * .105f - .42f, side * high / 2, .017f),
                .024f, sides: 6);
        at.At(0, -.03f, .019f).Bust(ink, paper, .72f);
        // Three spikes .07 apart and .07 wide at the foot, so that they join into one crown.
        for (int i = -1; i <= 1; i++) at.Quad(shell, new(i * .07f + .035f, .27f, .025f), new(i * .07f + .001f, .4f, .025f), new(i * .07f - .001f, .4f, .025f),
            new(i * .07f - .035f, .27f, .025f));
        for (int i = 0; i < 3; i++) at.At(0, .2f - i * .06f, .027f).Turned(roll: -12).Plate(ink, default, .8f, .016f);
        foreach (int side in (int[])[-1, 1])
        {
            // One side serves twice: for the left and right upright, and for the lower and upper
            // crosspiece. The ball's height leaves it out, so both heads are on top.
            at.Box(match, new(side * (wide / 2 + .07f), 0, .02f), new(.05f, high + .3f, .05f))
                .Ball(head, new(side * (wide / 2 + .07f), high / 2 + .17f, .02f), new(.09f, .13f, .09f), 6)
                .Box(match, new(0, side * (high / 2 + .07f), .035f), new(wide + .3f, .05f, .05f));
        }
    }

    /// <summary>Cut from one sheet, hand in hand. The last holds a hand that is left over.</summary>
    static void Dolls(Site at)
    {
        // The sine lets the row sag by .1 at the middle doll and hardly at all at the ends. Turns
        // of -12 and 12 degrees alternate, like folds in the sheet.
        for (int i = 0; i < 7; i++)
        {
            var one = at.At(i * .45f - 1.35f, 1.55f - .1f * MathF.Sin(i * .52f), .03f + i % 2 * .03f).Turned(i % 2 * 24 - 12);
            // Of the sixth only a hand remains, at the height of the arms and on the side of the
            // last doll.
            if (i == 5)
            {
                one.Plate(paper, new(.2f, .06f, 0), .1f, .05f);
                continue;
            }

            // The arms are .46 wide and the dolls .45 apart, so hands meet; a wider step would
            // part them.
            one.Quad(paper, new(.17f, -.35f, 0), new(.06f, .16f, 0), new(-.06f, .16f, 0), new(-.17f, -.35f, 0)).Plate(paper, new(0, .06f, .001f), .46f, .05f)
                .Tube(paper, new(0, .25f, -.003f), new(0, .25f, .003f), .095f, sides: 10);
            foreach (int side in (int[])[-1, 1]) one.Plate(paper, new(side * .07f, -.44f, 0), .06f, .2f)
                .Plate(ink, new(side * .035f, .27f, .005f), .018f, .018f);
        }
    }

    /// <summary>A coat's button tells the time, by two pins.</summary>
    static void Button(Site at)
    {
        at = at.At(0, 1.65f, .02f);
        // The inner disc reaches .095, just out of the button's face at .09.
        at.Tube(shell, default, new(0, 0, .09f), .55f, .5f, 20).Tube(violet, new(0, 0, .088f), new(0, 0, .095f), .38f, sides: 18);
        // Nothing is cut out: the four holes are dark discs that end at .1, before the inner disc.
        foreach (int x in (int[])[-1, 1])
            foreach (int y in (int[])[-1, 1]) at.Tube(ink, new(x * .1f, y * .1f, .09f), new(x * .1f, y * .1f, .1f), .05f, sides: 8);
        foreach (float turn in (float[])[20, 145])
        {
            var pin = at.At(0, 0, .12f).Turned(roll: turn);
            // The turn also picks the length: 145 is over 90 and gets the long pin, 20 the short
            // one. Both reach past the middle, where the head sits.
            pin.Rod(Stuffs.Steel, new(0, -.08f, 0), new(0, turn > 90 ? .42f : .3f, 0), .02f).Ball(head, new(0, -.1f, 0), new(.08f), 6);
        }
    }

    /// <summary>Fire is kept under lock and key here; each head wears a hat against sparks.</summary>
    static void Matches(Site at)
    {
        at.Box(paper, new(0, 1.2f, .05f), new(1.7f, .5f, .1f)).Plate(head, new(0, 1.2f, .102f), 1.5f, .3f).Plate(paper, new(0, 1.2f, .104f), 1.2f, .08f);
        for (int i = 0; i < 9; i++)
        {
            // This is the top of the match. Its foot is at 1.2 inside the box, so a top of 1.9
            // gives a length of .7 about a middle of 1.55.
            float high = at.Luck(1.75f, 2.05f, i);
            at.Box(match, new(i * .18f - .72f, (1.2f + high) / 2, .05f), new(.055f, high - 1.2f, .055f));
            if (i != 6) at.Ball(head, new(i * .18f - .72f, high, .05f), new(.1f, .15f, .1f), 6);
            else at.Ball(ink, new(i * .18f - .72f, high, .05f), new(.08f, .12f, .08f), 5);
        }
    }

    /// <summary>Along the foot of the great hall's own walls: a socket, what fell behind the table, and a hole with a light in it.</summary>
    public static void Skirting(Site at)
    {
        // Called before the site is moved, so the scratches are laid out from the wall's own spot
        // and not from that of the find.
        LostThings.Scratched(at);
        at = at.At(at.Luck(-.5f, .5f, 2), 0, .06f);
        // Sevenths: a draw of .5 becomes 3, the watch. The candle has two of them, and whatever is
        // over 5 gets the card.
        switch ((int)(at.Luck(3) * 7))
        {
            case 0:
                ModelTown.MouseHole(at.At(0, 0, .09f));
                break;
            case 1:
                at.Box(shell, new(0, 1.3f, .08f), new(1.9f, 1.9f, .16f)).Tube(ink, new(0, 1.3f, .15f), new(0, 1.3f, .17f), .72f, sides: 20);
                foreach (int side in (int[])[-1, 1]) at.Tube(Stuffs.Steel, new(side * .3f, 1.3f, .16f), new(side * .3f, 1.3f, .19f), .13f, sides: 12)
                    .Tube(Stuffs.Dark, new(side * .3f, 1.3f, .18f), new(side * .3f, 1.3f, .2f), .09f, sides: 12);
                at.Tube(paper, new(.95f, 0, .2f), new(.95f, 3.4f, .2f), .11f, sides: 9);
                break;
            case 2:
                LostThings.Letter(at);
                break;
            case 3:
                LostThings.Watch(at);
                break;
            case 4:
            case 5:
                LostThings.Candle(at);
                break;
            default:
                LostThings.Card(at);
                break;
        }
    }

    /// <summary>Sugar, stacked; or a thimble with needles in it.</summary>
    public static void Nook(Site at)
    {
        // Two cubes to a layer, and the fifth alone on top at .95. A layer takes .38 for cubes of
        // .37, which keeps their faces apart.
        if (at.Luck(2) < .5f)
            for (int i = 0; i < 5; i++)
                at.At(.24f + i % 2 * .02f, .19f + i / 2 * .38f, .24f + i % 2 * .4f).Turned(at.Luck(-9, 9, i)).Box(paper, default, new(.38f, .37f, .37f));
        else
        {
            at = at.At(.32f, 0, .32f);
            // The dark disc sits at .45, under the rim at .55, and nearly fills the width there,
            // so one looks into shade and not to the bottom.
            at.Tube(Stuffs.Steel, default, new(0, .55f, 0), .2f, .26f, 14, false).Tube(ink, new(0, .45f, 0), new(0, .46f, 0), .24f, sides: 14);
            // The first is a thick match, the others thin needles. Each is .15 shorter than the
            // one before and turned 85 degrees further.
            for (int i = 0; i < 4; i++) at.Turned(i * 85, 7).Rod(i == 0 ? match : Stuffs.Steel, new(0, .1f, .05f), new(0, 1.6f - i * .15f, .05f),
                i == 0 ? .05f : .018f);
        }
    }
}

/// <summary>What hangs between books.</summary>
public static class StacksWalls
{
    static readonly Material card = new() { Color = new(.68f, .58f, .41f) }, ink = new() { Color = new(.13f, .08f, .06f) };

    public static readonly Action<Site> Bare = Traces.Of(.8f, Reader, Tickets, Reader, Tube);

    /// <summary>Whoever borrowed most that year. From one frame somebody has been borrowed.</summary>
    static void Reader(Site at)
    {
        // Steps by two, so only -1 and 1 come up: a frame on either side.
        for (int i = -1; i <= 1; i += 2)
        {
            var one = at.Framed(new(i * .55f, 1.65f, 0), .62f, .8f, Stacks.Brass, ink);
            // Each frame draws for itself, so none, one or both may be empty; the frame and its
            // label stay.
            if (at.Luck(i + 3) < .75f) one.At(0, -.02f, .001f).Bust(Stacks.Leather(i + 1), card, .66f);
            one.Plate(card, new(0, -.46f, .01f), .3f, .06f);
        }
    }

    /// <summary>A ticket for everybody who is still in the house.</summary>
    static void Tickets(Site at)
    {
        at.Box(Stacks.Walnut, new(0, 1.6f, .04f), new(1.5f, .75f, .05f));
        // Two rows of six: ticket 8 falls in the lower row, third place, at x -.12. About z .07
        // they clear the board, which ends at .065.
        for (int i = 0; i < 12; i++)
            if (at.Luck(i) < .6f) at.At(i % 6 * .23f - .58f, i < 6 ? 1.76f : 1.43f, .07f).Turned(roll: at.Luck(-8, 8, i)).Plate(card, default, .13f, .2f);
    }

    /// <summary>One speaks into it, and on another floor somebody listens.</summary>
    static void Tube(Site at) =>
        at.Tube(Stacks.Brass, new(0, 1.5f, .07f), new(0, 2.6f, .07f), .03f, sides: 7)
            .Tube(Stacks.Brass, new(0, 1.5f, .07f), new(0, 1.36f, .2f), .03f, .11f, 10)
            .Tube(ink, new(0, 1.363f, .197f), new(0, 1.36f, .2f), .09f, sides: 10).Plate(card, new(.3f, 1.6f, .045f), .26f, .1f);
}
