/*
 * Builds the scenery of a town of card, and the furniture of the hall around it, out of plain
 * tubes, balls, boxes and plates. Most methods extend Site and return one, so that a caller can
 * chain them; those that return nothing have the shape of Action<Site>, and some of them are
 * gathered in kinds, from which Left is made. Sizes, gaps and choices come from at.Luck, with
 * different numbers passed for draws that are to vary apart. The methods share the static
 * materials, the paints and the colour lamp, and otherwise keep no state.
 */
namespace HollowHunt;

/// <summary>What a town of card is furnished with, and what lies around it from those who built it: six times as large as whoever runs there.</summary>
public static class ModelTown
{
    /// <summary>
    /// These stand for whole surfaces in many methods: White alone makes plates, notes, window
    /// bars, clock faces and pillars, so a new tint here shows in the town and in the hall alike.
    /// </summary>
    public static readonly Material
        White = new() { Surface = SurfaceKind.Sand, Size = 1.6f, Color = new(.7f, .66f, .56f), Wear = .3f },
        Kraft = new() { Surface = SurfaceKind.Sand, Size = 1.6f, Color = new(.52f, .38f, .23f), Wear = .4f },
        Pink = new() { Surface = SurfaceKind.Sand, Size = 1.6f, Color = new(.58f, .36f, .3f), Wear = .3f },
        Yellow = new() { Surface = SurfaceKind.Sand, Size = 1.6f, Color = new(.56f, .45f, .3f), Wear = .3f },
        Cork = new() { Surface = SurfaceKind.Sand, Color = new(.5f, .35f, .21f), Size = 5 };

    static readonly Material
        oak = new() { Surface = SurfaceKind.Wood, Color = new(.27f, .15f, .08f), Shine = .55f, Size = 4 },
        beech = new() { Surface = SurfaceKind.Wood, Color = new(.62f, .44f, .26f), Shine = .3f },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .6f },
        steel = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .48f, .44f), Metal = .7f, Shine = .7f },
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.25f, .09f, .06f), Shine = .4f, Size = 4 },
        cloth = new() { Surface = SurfaceKind.Cloth, Color = new(.07f, .065f, .07f), Size = 5 },
        glue = new() { Color = new(.62f, .42f, .15f), Shine = 1 },
        sponge = new() { Surface = SurfaceKind.Sand, Color = new(.45f, .3f, .1f), Size = 3 },
        red = new() { Color = new(.55f, .06f, .04f), Shine = .7f }, ink = new() { Color = new(.09f, .07f, .1f) },
        enamel = new() { Color = new(.04f, .15f, .09f), Shine = .9f };

    /// <summary>
    /// Peg and Reels draw from the whole array by its Length, but Pins uses the first three by
    /// number, Ruler the first two and the pencil in InTheHall the first. More can be added at the
    /// end; with fewer than three, Pins would fail.
    /// </summary>
    static readonly Material[] paints =
        [new() { Color = new(.5f, .13f, .09f) }, new() { Color = new(.6f, .4f, .12f) }, new() { Color = new(.3f, .2f, .25f) },
            new() { Color = new(.62f, .55f, .42f) }];

    /// <summary>
    /// Used as it is for light, and multiplied for the things that seem to give it, as in lamp *
    /// 3.5f for the bead of StreetLamp, so lamps and their light keep one hue.
    /// </summary>
    static readonly Color lamp = new(1, .87f, .66f);

    /// <summary>Turned from one piece and painted in a minute. Nobody thought of a face.</summary>
    /// <param name="sits">Only from the waist up.</param>
    public static Site Peg(this Site at, bool sits = false)
    {
        // Heights are multiplied by size and widths are not, so pegs differ by being taller or
        // shorter. Sitting ones begin at .45, just over the top of Family's seats at .44.
        float size = at.Luck(.92f, 1.06f), low = sits ? .45f : 0;
        // The cast rounds down: with four paints, .6 gives 2.4 and so the third. The index stays
        // in the array only as long as Luck(1) stays below 1.
        var paint = paints[(int)(at.Luck(1) * paints.Length)];
        if (!sits) at.Tube(Kraft, default, new(0, .03f, 0), .3f, sides: 12);
        // as wide as the brim of its hat
        at.Solid(new(0, .8f, 0), new(.42f, 1.6f, .42f), Ground.Wood);
        // Each piece starts where the last one ends, at 1.05 and 1.3 times size; the head reaches
        // down to 1.3 as well, since it is .32 high around 1.46.
        at.Tube(paint, new(0, low, 0), new(0, 1.05f * size, 0), .24f, .15f, 10, false)
            .Tube(beech, new(0, 1.05f * size, 0), new(0, 1.3f * size, 0), .15f, .06f, 10)
            .Ball(beech, new(0, 1.46f * size, 0), new(.3f, .32f, .3f), 10);
        // About the middle of the range decides on a hat. At size 1 the head ends at 1.62 and the
        // brim starts at 1.55, so the hat is pulled over it and doesn't float.
        if (at.Luck(2) < .5f)
            at.Tube(ink, new(0, 1.55f * size, 0), new(0, 1.58f * size, 0), .21f, sides: 10)
                .Tube(ink, new(0, 1.58f * size, 0), new(0, 1.75f * size, 0), .12f, sides: 10);
        return at;
    }

    /// <summary>Glued down where the plan wanted people, all with their heads turned the same way.</summary>
    public static Site Pegs(this Site at, int count = 4)
    {
        // Remainder and quotient of i make rows of two: 0 and 1 stand at -.7 and .7 in the row at
        // -.6, 2 and 3 in the row at .6, and each further pair 1.2 behind. The luck moves them by
        // at most .35 and .3, which leaves neighbours at least .7 apart across and .6 along, more
        // than the .42 of their solid.
        for (int i = 0; i < count; i++) at.At(at.Luck(-.35f, .35f, i) + (i % 2 * 2 - 1) * .7f, 0, at.Luck(-.3f, .3f, i + 9) + (i / 2 * 2 - 1) * .6f).Peg();
        return at;
    }

    /// <summary>A family at its table, glued to its seats.</summary>
    /// <param name="isYours">One chair is pulled out, and on it lies a hat.</param>
    public static Site Family(this Site at, bool isYours = false)
    {
        at = at.North();
        at.Tube(Kraft, new(0, .72f, 0), new(0, .78f, 0), .75f, sides: 18).Tube(beech, default, new(0, .72f, 0), .07f, sides: 8)
            .Solid(new(0, .4f, 0), new(1.2f, .8f, 1.2f), Ground.Wood);
        for (int i = 0; i < 4; i++)
        {
            // Only the third seat can be free, so the empty place is the same at every such table.
            bool free = isYours && i == 2;
            // Goes out from the table's middle and then turns back to it: 180 faces the table. The
            // free chair stands .45 further out and, with 150, 30 degrees askew.
            var seat = at.Turned(i * 90 + 20).At(0, 0, free ? 1.45f : 1).Turned(free ? 150 : 180);
            // The back is at -.22 in the seat's own directions, which after the turn above is the
            // side away from the table.
            seat.Tube(Kraft, default, new(0, .44f, 0), .2f, .24f, 8).Box(Kraft, new(0, .75f, -.22f), new(.42f, .7f, .03f));
            // Taken from the table and not from seat, so the plate stays in its place when the
            // chair is pulled out. It reaches from .35 to .61, inside the table's radius of .75.
            at.Turned(i * 90 + 20).Tube(White, new(0, .785f, .48f), new(0, .79f, .48f), .13f, sides: 12);
            // Brim and crown lie on the empty seat in place of a peg. The red band is open and
            // .134 wide around a crown of .13, or it would vanish inside it.
            if (!free) Peg(seat, true);
            else seat.Tube(ink, new(0, .45f, 0), new(0, .47f, 0), .2f, sides: 14).Tube(ink, new(0, .47f, 0), new(0, .6f, 0), .13f, .12f, 12)
                .Tube(red, new(0, .475f, 0), new(0, .51f, 0), .134f, sides: 12, closed: false);
        }
        return at.HangingLamp(1.9f, .8f, lamp, 7.6f, 5);
    }

    /// <summary>A pin with a bead that glows.</summary>
    public static Site StreetLamp(this Site at, bool failing = false)
    {
        // The glow goes beyond 1 in its colours, and the bead is centred .06 above the end of the
        // pin, so that the pin runs into it.
        at.Tube(steel, default, new(0, 3, 0), .035f, sides: 6).Ball(Stuffs.Glow(lamp * 3.5f), new(0, 3.06f, 0), new(.3f), 10)
            .Tube(glue, default, new(0, .06f, 0), .2f, .08f, 9).Solid(new(0, 1.5f, 0), new(.14f, 3, .14f), Ground.Metal);
        return at.Shine(2.9f, lamp, 11.5f, 7.5f, failing);
    }

    /// <summary>A street lamp for people of the size of a hand.</summary>
    public static Site TinyLamp(this Site at)
    {
        at.Rod(steel, new(.6f, 0, .5f), new(.6f, .8f, .5f), .012f).Ball(Stuffs.Glow(lamp * 4), new(.6f, .82f, .5f), new(.07f), 7);
        return at.Shine(1.8f, lamp, 3, 5);
    }

    /// <summary>Stands on end with its tray half out: one fits in behind it.</summary>
    public static Site Matchbox(this Site at, float wall)
    {
        // wall is the distance from the spot to the wall behind it. The box is .8 deep, so .42
        // leaves .02 between them: with a wall at 3, its middle is at -2.58 and its back at -2.98.
        at = at.At(0, 0, -wall + .42f);
        // The front of the block is at .4, and the plates lie on it at .404, .405 and .407. These
        // small steps decide which is seen where they overlap; at equal depth they would flicker.
        at.Block(Yellow, new(0, 1.1f, 0), new(1.3f, 2.2f, .8f), Ground.Wood).Box(leather, new(-.655f, 1.1f, 0), new(.02f, 2.1f, .7f))
            .Box(leather, new(.655f, 1.1f, 0), new(.02f, 2.1f, .7f)).Plate(Hideouts.Black, new(.1f, 1.05f, .404f), .6f, 1.9f)
            .Plate(red, new(-.44f, 1.1f, .405f), .36f, 1.9f).Plate(White, new(-.44f, 1.1f, .407f), .2f, .9f)
            .Box(Kraft, new(.1f, 2.28f, .1f), new(1.1f, .2f, .62f));
        // Four matches rise from the top of the box at 2.2, .16 apart, each rolled by up to 7
        // degrees so that they don't stand like a fence.
        for (int i = 0; i < 4; i++)
            at.At(i * .16f - .1f, 2.2f, .1f).Turned(roll: at.Luck(-7, 7, i)).Rod(beech, default, new(0, .45f, 0), .07f)
                .Ball(red, new(0, .48f, 0), new(.12f, .17f, .12f), 7);
        at.Ribbon(new(.28f, 1.2f, .44f));
        // The spot is moved first and the point counts from there, so in the box's own measure it
        // is at (.1, 1.56, .48): in front of the black opening, which is centred on .1 and ends at
        // 2.
        at.At(.1f, 0, .72f).Hideout(new(0, 1.56f, -.24f), Hideouts.Slits());
        // This is the moved site, so whatever a caller chains on is placed from the box and not
        // from the spot that was passed in.
        return at;
    }

    /// <summary>
    /// Has to stay above Left: static fields are set in the order in which they are written, and
    /// Left would otherwise be given null. A method added here must take a Site and return nothing.
    /// </summary>
    static readonly Action<Site>[] kinds = [Pins, Sponges, GlueDrops, Offcuts, Spares, Marks, LostThings.Card];
    /// <summary>What is left of the work along a wall.</summary>
    public static readonly Action<Site> Left = Traces.Of(.75f, kinds);

    /// <summary>Each holds a note down: which house stays, and which goes.</summary>
    public static void Pins(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            // Three pins at -.8, 0 and .8. The turn and the lean use the numbers i and i + 4, so
            // no draw serves for both.
            var one = at.At(i * .8f - .8f, 0, .3f).Turned(at.Luck(-25, 25, i), 0, at.Luck(-14, 14, i + 4));
            // i only goes to 2, so the beads have three different colours, and the fourth paint is
            // not among them.
            one.Rod(steel, default, new(0, 1.5f, 0), .022f).Ball(paints[i % 3], new(0, 1.55f, 0), new(.22f), 9);
            // The second turn counts from the first: 34 and then -68 come to -34, so the two red
            // strokes cross evenly over the note. The cross lies .004 before the paper.
            one.Plate(White, new(.22f, 1.1f, .02f), .42f, .3f).At(.22f, 1.1f, .024f).Turned(roll: 34).Plate(red, default, .44f, .03f).Turned(roll: -68)
                .Plate(red, default, .44f, .03f);
        }
    }

    /// <summary>Trees, cut from a sponge.</summary>
    public static void Sponges(Site at)
    {
        for (int i = 0; i < 2; i++)
        {
            var one = at.At(i * 1.5f - .7f, 0, .55f);
            // Drawn once and kept, because the trunk ends where the lowest ball of the crown has
            // its middle.
            float high = at.Luck(1.3f, 1.9f, i);
            one.Tube(beech, default, new(0, high, 0), .05f, sides: 6).Tube(glue, default, new(0, .05f, 0), .16f, .06f, 8);
            // The balls are .5 high but only .18 apart, so they grow into one crown. i * 4 + k
            // runs from 0 to 7 and the same plus 9 from 9 to 16, so no two shifts share a number.
            for (int k = 0; k < 4; k++)
                one.Ball(sponge, new(at.Luck(-.25f, .25f, i * 4 + k), high + k * .18f, at.Luck(-.2f, .2f, i * 4 + k + 9)),
                    new(at.Luck(.5f, .85f, k + i), .5f, .7f), 6);
        }
    }

    /// <summary>It ran, and set. Something that walked here has left a foot in it.</summary>
    public static void GlueDrops(Site at)
    {
        for (int i = 0; i < 7; i++)
        {
            // high is where the run began. It is never under .3, so the thread, which thins from
            // .035 at the bottom to .012 at the top, always goes up from .1.
            float x = i * .42f - 1.3f, high = at.Luck(.3f, 1.5f, i);
            at.Tube(glue, new(x, .1f, .015f), new(x, high, .015f), .035f, .012f, 6).Ball(glue, new(x, .06f, .06f), new(.22f, .16f, .2f), 7);
        }
        // The foot reaches up to .09 and the puddle around it only to .04, so its upper half
        // stands out of the glue.
        at.Tube(leather, new(.3f, .01f, .6f), new(.3f, .09f, .6f), .05f, .07f, 7);
        at.Ball(glue, new(.3f, .01f, .6f), new(.75f, .06f, .5f), 9);
    }

    /// <summary>What was cut away: doors, mostly.</summary>
    public static void Offcuts(Site at)
    {
        // The pieces are .62 wide and only .34 apart, so they overlap; each starts .02 higher than
        // the last, which is one thickness. White and Kraft take turns.
        for (int i = 0; i < 6; i++)
            at.At(i * .34f - .9f, .03f + i * .02f, .35f).Turned(at.Luck(-30, 30, i), -at.Luck(50, 84, i + 7)).Box(i % 2 == 0 ? White : Kraft, new(0, 0, -.5f),
                new(.62f, .02f, 1.2f));
    }

    /// <summary>Heads, in case one comes off.</summary>
    public static void Spares(Site at)
    {
        // The dark box is .05 smaller on each side and ends .01 above the crate, so it looks like
        // an opening with a rim although the crate is solid.
        at.Box(Kraft, new(0, .25f, .35f), new(1.3f, .5f, .6f)).Box(ink, new(0, .47f, .35f), new(1.2f, .08f, .5f));
        // Whole-number division lays the heads out: 0 to 3 in the front row, 4 to 7 in the row .26
        // behind it. For 8 the row comes back to the front and i / 8 adds .2, so it lies on top of
        // the first.
        for (int i = 0; i < 9; i++) at.Ball(beech, new(i % 4 * .29f - .43f, .5f + i / 8 * .2f, .22f + i / 4 % 2 * .26f), new(.28f, .3f, .28f), 8);
    }

    /// <summary>A pencil has measured the wall, and whoever stood before it.</summary>
    public static void Marks(Site at)
    {
        at.Plate(ink, new(-1.2f, 1.1f, .012f), .02f, 2.1f);
        // Each mark is moved by half its length, .12 of .24 or .07 of .14, so that it begins on
        // the upright line at -1.2. Marks are .2 apart, and 0, 5 and 10 are the long ones.
        for (int i = 0; i < 11; i++) at.Plate(ink, new(-1.2f + (i % 5 == 0 ? .12f : .07f), .1f + i * .2f, .012f), i % 5 == 0 ? .24f : .14f, .016f);
        // The outline of a peg: the sides of its body go from .05 to 1.55, those of its head from
        // 1.6 to 1.84. The three lines across that follow close it at just these heights, so they
        // must be changed together.
        foreach (int side in (int[])[-1, 1])
            at.Plate(ink, new(side * .27f, .8f, .012f), .018f, 1.5f).Plate(ink, new(side * .12f, 1.72f, .012f), .018f, .24f);
        at.Plate(ink, new(0, 1.55f, .012f), .55f, .018f).Plate(ink, new(0, 1.84f, .012f), .24f, .018f).Plate(ink, new(0, 1.6f, .012f), .24f, .018f);
    }

    static readonly Material hole = new() { Color = new(.3f, .1f, .05f) };

    /// <summary>Thread, as high as a table and in every colour that the town has.</summary>
    public static void Reels(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            var one = at.At(i * 1.02f - 1, 0, .55f);
            float high = at.Luck(.8f, 1.3f, i);
            // Adds 5 so that the colour doesn't hang on the draw for the height. Two reels may get
            // the same thread.
            var thread = paints[(int)(at.Luck(i + 5) * paints.Length)];
            one.Tube(beech, default, new(0, .12f, 0), .46f, .4f, 14).Tube(thread, new(0, .12f, 0), new(0, high, 0), .36f, sides: 14)
                .Tube(beech, new(0, high, 0), new(0, high + .12f, 0), .4f, .46f, 14).Tube(ink, new(0, high + .12f, 0), new(0, high + .125f, 0), .12f, sides: 8);
            // The loose end leaves the reel at its radius of .36 and at a height of .4. Thread is
            // wound at least up to .8, so it always starts on it.
            one.Rod(thread, new(.36f, .4f, 0), new(.6f, .01f, .8f), .02f);
        }
    }

    /// <summary>With a pen in it that nobody could lift.</summary>
    public static void Ink(Site at)
    {
        at = at.At(0, 0, .6f);
        // The label lies .005 before the glass, whose front is at .425. The pen starts at 1.1,
        // inside the neck that ends at 1.15, and leans back towards the wall.
        at.Box(Bottle, new(0, .45f, 0), new(1, .9f, .85f)).Tube(Bottle, new(0, .9f, 0), new(0, 1.15f, 0), .26f, sides: 12)
            .Plate(White, new(0, .45f, .43f), .7f, .45f)
            .Plate(ink, new(0, .5f, .435f), .5f, .06f).Rod(red, new(.05f, 1.1f, 0), new(.7f, 2.3f, -.3f), .1f);
        at.Ball(ink, new(-.9f, 0, .2f), new(.8f, .02f, .6f), 10);
    }

    static readonly Material Bottle = new() { Color = new(.05f, .03f, .06f), Shine = 1 };

    /// <summary>Rubber stamps: one says that a house may stand, one that it may not. The second is worn down.</summary>
    public static void Stamps(Site at)
    {
        for (int i = 0; i < 2; i++)
            at.At(i * 1.1f - .5f, 0, .5f).Box(hole, new(0, .08f, 0), new(.8f, i == 0 ? .16f : .08f, .5f)).Box(beech, new(0, .25f, 0), new(.84f, .22f, .54f))
                .Tube(beech, new(0, .36f, 0), new(0, .8f, 0), .12f, .09f, 10).Ball(red, new(0, .95f, 0), new(.36f, .42f, .36f), 10);
        // White is .1 smaller than red both ways, which leaves a red edge of .05. The words are
        // kept to 1.32 so that they fit on the 1.4 of white, and are turned by 180 like the other
        // signs here that face outwards.
        at.At(.2f, 1.7f, .015f).Turned(roll: 9).Plate(red, default, 1.5f, .5f).Plate(White, new(0, 0, .002f), 1.4f, .4f)
            .Put(new("Words") { Position = new(0, 0, .02f), Angles = new(0, 180, 0),
            Parts = [new WorldText { Text = "REMOVED", Size = .34f, Widest = 1.32f, Color = new(.5f, .06f, .04f) }] });
    }

    /// <summary>The next generation, not painted yet. All of them look out of the shelf.</summary>
    public static void Unpainted(Site at)
    {
        for (int board = 0; board < 3; board++)
        {
            at.Box(oak, new(0, .1f + board * .78f, .3f), new(3.6f, .05f, .55f));
            for (int i = 0; i < 9; i++)
            {
                // Leaves a gap in the row. board * 9 + i gives each of the 27 places a number of
                // its own, so the boards don't repeat each other's gaps.
                if (at.Luck(board * 9 + i) < .12f) continue;

                // .125 is the top of the lowest board, .1 and half its thickness. The step of .78
                // must be that of the boards above, or the pegs float.
                var one = at.At(i * .4f - 1.6f, .125f + board * .78f, .32f);
                one.Tube(beech, default, new(0, .42f, 0), .12f, .07f, 7, false).Ball(beech, new(0, .5f, 0), new(.17f, .18f, .17f), 7);
            }
        }
    }

    /// <summary>Somebody put his cup down in the street, sharpened his pencil, and wrote down what he thought of it.</summary>
    public static void Amid(Site at)
    {
        at = at.North();
        // Seven outcomes for four cases: 4, 5 and 6 match none and leave the street empty. A luck
        // of .5 gives 3.5, cut to 3, the clip.
        switch ((int)(at.Luck(3) * 7))
        {
            case 0:
                at.Tube(stain, new(0, .004f, 0), new(0, .006f, 0), 1.75f, 1.72f, 30, false);
                // 26 pieces share the circle at 13.8 degrees each. At a radius of 1.7 that is .41,
                // less than their length of .44, so they join up, except where the luck leaves one
                // out and the ring breaks.
                for (int i = 0; i < 26; i++)
                    if (at.Luck(i) < .86f) at.Turned(i * 360f / 26).Box(stain, new(0, .004f, 1.7f), new(.44f, .008f, at.Luck(.05f, .14f, i)));
                break;
            case 1:
                for (int i = 0; i < 6; i++)
                {
                    var curl = at.At(at.Luck(-1.5f, 1.5f, i), .09f, at.Luck(-1.5f, 1.5f, i + 9)).Turned(at.Luck(0, 360, i));
                    // Five chips turned by 38 degrees each bend through 152 around one middle.
                    // They are .21 wide and about .2 apart, so they close into a curl; the last is
                    // red, like the paint of the pencil.
                    for (int k = 0; k < 5; k++) curl.Turned(k * 38).Box(k == 4 ? red : beech, new(0, 0, .3f), new(.21f, .16f, .012f));
                }
                break;
            case 2:
                Text(at, at.Luck(4) < .5f ? "WIDER?" : "WHO LIVES HERE?", .5f);
                break;
            case 3:
                // a clip
                foreach (var (x, from, to) in ((float, float, float)[])[(-.3f, -1, .9f), (.3f, -.8f, .9f), (-.16f, -.6f, .7f), (.16f, -.8f, .7f)])
                    at.Turned(30).Rod(steel, new(x, .03f, from), new(x, .03f, to), .05f);
                // These three join the four wires above into one: down from -.3, across at .9,
                // back along .3, across at -.8, along .16, across at .7 and back along -.16, where
                // it ends at -.6. The turn of 30 must be the same in both statements.
                at.Turned(30).Rod(steel, new(-.3f, .03f, .9f), new(.3f, .03f, .9f), .05f).Rod(steel, new(-.16f, .03f, .7f), new(.16f, .03f, .7f), .05f)
                    .Rod(steel, new(.3f, .03f, -.8f), new(.16f, .03f, -.8f), .05f);
                break;
        }
    }

    /// <summary>
    /// Turned by 90 to lie on the ground, and raised by .02 so that the ground doesn't swallow it.
    /// </summary>
    static void Text(Site at, string words, float size) => at.Put(new("Words")
    {
        Position = new(0, .02f, 0), Angles = new(90, 0, 0), Parts = [new WorldText { Text = words, Size = size, Color = new(.16f, .13f, .15f) }]
    });

    /// <summary>
    /// Shared by the ring of the cup in Amid and the drawn wall in Bricks, so a new colour changes
    /// both.
    /// </summary>
    static readonly Material stain = new() { Color = new(.27f, .15f, .07f) };

    /// <summary>Somebody small is at home, behind the wall of the hall; one sees papered walls, a lamp, and who is standing under it.</summary>
    public static void MouseHole(Site at)
    {
        // The arch is half a circle of radius half that stands on uprights as high as foot, so the
        // hole is 1.72 high. The frame goes from inner to outer; inner is .02 less than half and
        // so covers the edge of the wallpaper.
        const float half = .62f, foot = 1.1f, inner = half - .02f, outer = half + .12f, deep = .14f;
        const int parts = 12;
        // Walks the arch from left to right: k = 0 is its left foot at (-far, foot), 6 the top at
        // (0, foot + far), 12 the right foot.
        Vector3 Rim(int k, float far, float z) => new(-far * MathF.Cos(k * MathF.PI / parts), foot + far * MathF.Sin(k * MathF.PI / parts), z);
        // Each step covers 15 degrees: a slice of wallpaper, given the middle twice to make a
        // triangle of a quad, then the front, the outer and the inner side of the frame. The inner
        // side lists its corners from i and the outer from i + 1, so that they face opposite ways.
        for (int i = 0; i < parts; i++)
            at.Quad(wallpaper, Rim(i + 1, half, .02f), Rim(i, half, .02f), new(0, foot, .02f), new(0, foot, .02f))
                .Quad(oak, Rim(i + 1, inner, deep), Rim(i + 1, outer, deep), Rim(i, outer, deep), Rim(i, inner, deep))
                .Quad(oak, Rim(i + 1, outer, deep), Rim(i + 1, outer, 0), Rim(i, outer, 0), Rim(i, outer, deep))
                .Quad(oak, Rim(i, inner, deep), Rim(i, inner, 0), Rim(i + 1, inner, 0), Rim(i + 1, inner, deep));
        // From .6 to .74 on either side, exactly the width of the arch's frame, which they carry
        // up to foot.
        foreach (int side in (int[])[-1, 1]) at.Box(oak, new(side * (half + .05f), foot / 2, .07f), new(.14f, foot, .14f));
        at.Plate(wallpaper, new(0, foot / 2, .02f), half * 2, foot);
        // Stripes get shorter to the sides to stay under the arch. The outermost ends at 1.47; its
        // upper corner is .68 from the arch's middle and thus behind the oak, which covers .6 to
        // .74.
        for (int i = -3; i <= 3; i++) at.Plate(stripe, new(i * .18f, 1, .022f), .07f, 1.24f - MathF.Abs(i) * .1f);
        // The room is a picture and has almost no depth. The floor climbs to .3 and narrows to .8
        // of its width to look deep, and what follows is layered by thousandths, nearer things
        // with the larger z.
        at.Quad(boards, new(half, 0, .1f), new(half * .8f, .3f, .024f), new(-half * .8f, .3f, .024f), new(-half, 0, .1f)).Plate(stripe, new(-.3f, 1.12f, .024f),
                .26f, .32f).Plate(bright, new(-.3f, 1.12f, .026f), .19f, .25f).Plate(stripe, new(.02f, 1.5f, .026f), .014f, .34f)
            .Quad(stripe, new(.15f, 1.24f, .028f), new(.05f, 1.36f, .028f), new(-.01f, 1.36f, .028f), new(-.11f, 1.24f, .028f))
            .Plate(bright, new(.02f, 1.225f, .028f), .16f, .03f);
        // a table with a cup, and the one who lives there
        at.Plate(stripe, new(-.28f, .52f, .03f), .42f, .05f).Plate(stripe, new(-.28f, .34f, .03f), .05f, .34f).Plate(bright, new(-.2f, .585f, .03f), .07f, .08f)
            .Quad(somebody, new(.46f, .16f, .034f), new(.34f, .8f, .034f), new(.16f, .8f, .034f), new(.04f, .16f, .034f))
            .Tube(somebody, new(.25f, .9f, .03f), new(.25f, .9f, .036f), .15f, sides: 16);
        foreach (int ear in (int[])[-1, 1]) at.Tube(somebody, new(.25f + ear * .15f, 1.05f, .03f), new(.25f + ear * .15f, 1.05f, .036f), .095f, sides: 12);
        at.Box(red, new(0, .015f, .62f), new(1.1f, .03f, .6f)).At(0, .8f, .5f).Glimmer(lamp, 3.2f, 6);
    }

    /// <summary>
    /// All of them glow, so the room looks lit by itself. somebody is nearly black, which makes a
    /// shadow of the figure against the wallpaper.
    /// </summary>
    static readonly Material
        wallpaper = Stuffs.Glow(new(.5f, .23f, .08f)), stripe = Stuffs.Glow(new(.27f, .1f, .035f)), bright = Stuffs.Glow(new(2.2f, 1.4f, .6f)),
        boards = Stuffs.Glow(new(.34f, .16f, .06f)), somebody = Stuffs.Glow(new(.035f, .02f, .02f));

    /// <summary>Around the table a drawer shows its front; along the hall's own walls lies what fell down behind something.</summary>
    public static void InTheHall(Site at)
    {
        // The larger of the two distances makes this a square of 52 around the origin, not a
        // circle: (20, -25) gives 25 and a drawer, (20, -27) goes on to the wall. It relies on the
        // table standing around the origin.
        if (MathF.Max(MathF.Abs(at.Origin.X), MathF.Abs(at.Origin.Z)) < 26)
        {
            LostThings.Drawer(at);
            return;
        }

        LostThings.Scratched(at);
        // Five outcomes for four cases: with 4, the spot keeps only what Scratched has put there.
        switch ((int)(at.Luck(5) * 5))
        {
            case 0:
                var pencil = at.At(-1, .2f, .9f).Turned(90, -38);
                // Built along its own Z from the tip at 0: wood to .8, paint to 7, brass to 7.4,
                // rubber to 7.8. The ends meet, so one length can't be changed without moving what
                // comes after it.
                pencil.Tube(paints[0], new(0, 0, .8f), new(0, 0, 7), .2f, sides: 6).Tube(beech, default, new(0, 0, .8f), .03f, .2f, 6)
                    .Tube(brass, new(0, 0, 7), new(0, 0, 7.4f), .21f, sides: 10).Tube(Pink, new(0, 0, 7.4f), new(0, 0, 7.8f), .2f, sides: 10);
                break;
            case 1:
                MouseHole(at.At(0, 0, .15f));
                break;
            case 2:
                at.Tube(White, new(0, 2.6f, .1f), new(0, 2.6f, .3f), .9f, sides: 20);
                foreach (int side in (int[])[-1, 1]) at.Tube(ink, new(side * .32f, 2.6f, .28f), new(side * .32f, 2.6f, .31f), .13f, sides: 10);
                at.Rod(cloth, new(.9f, 2.6f, .2f), new(1.9f, .1f, .4f), .14f);
                break;
            case 3:
                for (int i = 0; i < 4; i++)
                    at.At(at.Luck(-1.3f, 1.3f, i), .05f + i * .03f, at.Luck(.5f, 1.6f, i + 5)).Turned(0, at.Luck(0, 8, i))
                        .Tube(brass, default, new(0, .07f, 0), .5f, sides: 18);
                break;
        }
    }

    /// <summary>Across a street, from one upper door to the other, so long along the spot's Z.</summary>
    public static Site Ruler(this Site at, float length)
    {
        // The board is .12 thick and .06 low, so its upper side is level with the spot, and
        // whoever calls this places it at the height of the doors.
        at.Block(beech, new(0, -.06f, 0), new(1.5f, .12f, length), Ground.Wood).Box(brass, new(-.73f, .01f, 0), new(.05f, .03f, length));
        // Five marks to a unit, each in the middle of its fifth: a length of 4 has 20, from -1.9
        // to 1.9. Long and short ones are shifted differently so that both end at .72, on the
        // ruler's edge.
        for (int i = 0; i < length * 5; i++)
            at.Box(ink, new(i % 5 == 0 ? .5f : .6f, .002f, (i + .5f) / 5 - length / 2), new(i % 5 == 0 ? .44f : .24f, .006f, .02f));
        // pencils keep people on it
        foreach (int side in (int[])[-1, 1])
        {
            // The pencil alone is drawn at a height of 1; the solid below it reaches from the
            // board to 1.025 and closes the space between the posts too.
            at.Tube(paints[side > 0 ? 0 : 1], new(side * .72f, 1, -length / 2), new(side * .72f, 1, length / 2), .05f, sides: 6)
                .Solid(new(side * .74f, .5f, 0), new(.06f, 1.05f, length), Ground.Wood);
            for (int i = 0; i <= length / 2; i++) at.Rod(steel, new(side * .72f, -.2f, i * 2 - length / 2 + .1f),
                new(side * .72f, 1, i * 2 - length / 2 + .1f), .025f);
        }
        return at;
    }

    /// <summary>A glass case, as high as one reaches, across the spot.</summary>
    public static void Vitrine(Site at)
    {
        at.Box(Glass, new(0, 1.5f, 0), new(4, 3, .03f)).Box(oak, new(0, .07f, 0), new(4, .14f, .12f)).Box(oak, new(0, 2.95f, 0), new(4, .1f, .12f))
            .Solid(new(0, 1.5f, 0), new(4, 3, .1f), Ground.Metal);
        foreach (int side in (int[])[-1, 0, 1]) at.Box(oak, new(side * 1.97f, 1.5f, 0), new(.07f, 3, .1f));
    }

    /// <summary>
    /// The fourth number of the colour is how much it covers, .1, and it takes the transparent
    /// shader for that to show.
    /// </summary>
    public static readonly Material Glass = new(Shader.LitTransparent) { Surface = SurfaceKind.Glass, Color = new(.6f, .6f, .5f, .1f), Shine = .9f };

    /// <summary>A house front as high as whoever passes, with windows as small as hands, some still lit.</summary>
    public static void TinyWindows(Site at)
    {
        // The limits are tried from the top, so each stands for the part above the last: up to .3
        // Pink, then a quarter Yellow, a fifth Kraft, and the rest White. A luck of .5 is Yellow.
        var front = at.Luck(9) switch { < .3f => Pink, < .55f => Yellow, < .75f => Kraft, _ => White };
        at.Box(front, new(0, .78f, .005f), new(1.78f, 1.56f, .03f)).Box(oak, new(0, 1.58f, .03f), new(1.84f, .06f, .1f))
            .Plate(oak, new(.62f, .3f, .022f), .3f, .58f).Plate(brass, new(.54f, .3f, .024f), .025f, .025f);
        for (int i = 0; i < 6; i++)
        {
            // Place 0 is at (.62, .42), where the door has been drawn already, so five windows are
            // left.
            if (i == 0) continue;

            float x = .62f - i % 3 * .56f, y = .42f + i / 3 * .68f;
            at.Plate(at.Luck(i) < .5f ? lit : ink, new(x, y, .022f), .26f, .36f).Plate(White, new(x, y, .024f), .018f, .36f)
                .Plate(White, new(x, y + .05f, .024f), .26f, .018f).Box(White, new(x, y - .2f, .03f), new(.34f, .035f, .05f));
        }
    }

    static readonly Material lit = Stuffs.Glow(new(.95f, .56f, .25f)), paper = Stuffs.Glow(new(.8f, .4f, .17f));

    /// <summary>What holds a house together, whose middle is the spot: tabs at its corners, a number, and lines where it was folded.</summary>
    /// <param name="isShut">Nobody thought that anyone would come so close: windows and door are drawn on it.</param>
    public static Site Glued(this Site at, float width, float depth, float height, bool isShut)
    {
        for (int side = 0; side < 4; side++)
        {
            // The sides take turns, and width and depth change places. With a width of 6 and a
            // depth of 8, side 0 is 6 wide and 4.13 out, side 1 is 8 wide and 3.13 out.
            float wide = side % 2 == 0 ? width : depth, far = (side % 2 == 0 ? depth : width) / 2 + .13f;
            var front = at.Turned(side * 90).At(0, 0, far);
            Bricks(front.At(front.Luck(-.32f, .32f, side) * wide, height - .55f, 0));
            // One opening for every two whole units of wall, and none if the house isn't shut or
            // the wall is narrower than 2.
            for (int i = 0; isShut && i < (int)(wide / 2); i++)
            {
                // Puts the row in the middle of the wall, 2 apart: a wall of 7 gets three, at -2,
                // 0 and 2.
                var one = front.At((i + .5f - (int)(wide / 2) / 2f) * 2, 0, 0);
                // The door is the first opening on sides 0 and 2 and the second on 1 and 3. A wall
                // with a single opening therefore has a window there on sides 1 and 3.
                if (i == side % 2) one.Drawn(.95f, 1, 1.95f).Plate(ink, new(.3f, 1, .012f), .08f, .08f);
                else one.Drawn(1.45f, .9f, 1.1f).Plate(ink, new(0, 1.45f, .012f), .025f, 1.1f).Plate(ink, new(0, 1.6f, .012f), .9f, .025f);
            }
        }

        // Cutting off the fraction gives whole numbers from 2 up. It is drawn once, before the
        // loop, so that front and back bear the same number.
        int number = (int)at.Luck(2, 90);
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1])
            {
                // x + z * 2 + 9 comes to 6, 8, 10 and 12 for the four corners, so the glue sits at
                // a different draw of height on each.
                at.Box(White, new(x * (width / 2 + .135f), height / 2 - .1f, z * (depth / 2 - .14f)), new(.012f, height - .5f, .3f))
                    .Box(glue, new(x * (width / 2 + .13f), height * at.Luck(.2f, .7f, x + z * 2 + 9), z * (depth / 2 + .01f)), new(.05f, .3f, .06f));
                at.Box(ink, new(x * (width / 2 - .5f), .34f, z * (depth / 2 + .131f)), new(.5f, .015f, .01f));
            }
        foreach (int side in (int[])[0, 180])
            at.Turned(side).Put(new("Number")
            {
                Position = new(width / 2 - .62f, height - .45f, depth / 2 + .15f), Angles = new(0, 180, 0),
                Parts = [new WorldText { Text = $"{number}", Size = .42f, Color = new(.13f, .1f, .11f) }]
            });
        return at;
    }

    /// <summary>A frame in pencil around a place so high, not quite closed.</summary>
    static Site Drawn(this Site at, float middle, float width, float height)
    {
        // side serves twice, as left and right for the uprights and as bottom and top for the
        // lines across. Each line is .12 too long and those across are shifted by .04, so they run
        // over the corners as a hasty hand would.
        foreach (int side in (int[])[-1, 1])
            at.Plate(ink, new(side * width / 2, middle, .01f), .03f, height + .12f).Plate(ink, new(.04f, middle + side * height / 2, .01f), width + .12f, .03f);
        return at;
    }

    /// <summary>Enough of them to tell that a wall is meant.</summary>
    static void Bricks(Site at)
    {
        // Three rows of three going down from the spot, the middle one shifted by .18, half a
        // brick's step. Bricks are .32 by .12 in steps of .36 and .16, which leaves joints of .04;
        // about a fifth are left out.
        for (int i = 0; i < 9; i++)
            if (at.Luck(i) < .8f) at.Plate(stain, new(i % 3 * .36f + i / 3 % 2 * .18f - .4f, -i / 3 * .16f, .01f), .32f, .12f);
    }

    /// <summary>Pillars of white card up to so high, glued before one side of a hall whose middle is the spot, and its name over them.</summary>
    public static Site Pillars(this Site at, float width, float depth, float height, string name)
    {
        // Counts the gaps, so there is one pillar more: a width of 16 has 4 gaps and 5 pillars.
        // Under 4 a single one stands in the middle.
        int count = (int)(width / 4);
        for (int i = 0; i <= count; i++)
        {
            // The last factor draws the row in a little. At a width of 16 the outer pillars are at
            // 7.85 instead of 8. width must not be 0, as it divides here.
            float x = (i - count / 2f) * 4 * (width - .3f) / width;
            at.Box(White, new(x, height / 2, depth / 2 + .4f), new(.5f, height, .14f)).Box(White, new(x, height, depth / 2 + .42f), new(.75f, .25f, .24f))
                .Box(White, new(x, .15f, depth / 2 + .42f), new(.7f, .3f, .22f));
        }
        at.Box(White, new(0, height + .35f, depth / 2 + .42f), new(width, .55f, .16f));
        // The beam's front is at depth / 2 + .5, and the name stands .02 before it.
        at.Put(new("Name") { Position = new(0, height + .36f, depth / 2 + .52f), Angles = new(0, 180, 0),
            Parts = [new WorldText { Text = name, Size = .5f, Color = new(.13f,
            .1f, .11f) }] });
        return at;
    }

    /// <summary>A tower of card over the roof, with a clock that somebody has drawn.</summary>
    public static Site ClockTower(this Site at, float from, float height)
    {
        // from is where the tower leaves the roof and height where its walls end, so height has to
        // be the greater one; cornice, roof and flag are all placed from height.
        at.Box(Yellow, new(0, (from + height) / 2, 0), new(3, height - from, 3)).Box(White, new(0, height, 0), new(3.5f, .25f, 3.5f))
            .Tube(Pink, new(0, height + .1f, 0), new(0, height + 3, 0), 2.3f, .04f, 4).Rod(steel, new(0, height + 2.9f, 0), new(0, height + 4.2f, 0), .04f)
            .Plate(red, new(.5f, height + 3.9f, 0), 1, .5f);
        for (int side = 0; side < 4; side++)
        {
            var face = at.Turned(side * 90).At(0, height - 1.4f, 1.5f);
            face.Tube(White, default, new(0, 0, .04f), 1, sides: 24);
            for (int hour = 0; hour < 12; hour++) face.Turned(roll: hour * 30).Plate(ink, new(0, .82f, .05f), .07f, .2f);
            // The second turn counts from the first, so the long hand is at 34 - 90 = -56.
            // HallClock uses the same two angles, and both clocks show the same time as long as
            // they are changed together.
            face.Turned(roll: 34).Plate(ink, new(0, .2f, .052f), .09f, .5f).Turned(roll: -90).Plate(ink, new(0, .3f, .054f), .06f, .7f);
        }
        return at;
    }

    // what belongs to the hall

    /// <summary>Its pendulum swings over the roofs, and each blow is heard in every street.</summary>
    public static Site HallClock(this Site at)
    {
        // The spot is the middle of the case, which reaches 4.5 above and below it. So the dial is
        // at 2.4 and the dark field for the pendulum below 0.
        at.Box(oak, new(0, 0, .5f), new(4.4f, 9, 1)).Tube(White, new(0, 2.4f, .9f), new(0, 2.4f, 1.05f), 1.8f, sides: 28)
            .Box(ink, new(0, -1.9f, 1), new(3, 4, .05f));
        for (int hour = 0; hour < 12; hour++) at.At(0, 2.4f, 1.07f).Turned(roll: hour * 30).Plate(ink, new(0, 1.5f, 0), .1f, .36f);
        at.At(0, 2.4f, 1.08f).Turned(roll: 34).Plate(ink, new(0, .4f, 0), .16f, .9f).Turned(roll: -90).Plate(ink, new(0, .6f, .01f), .1f, 1.3f);
        // The site is put at the point where the rod hangs, so that everything turns around it.
        // The -9 is half of the 18 given to ToAndFro, and the two belong together.
        at.At(0, .1f, 1.15f).Turned(roll: -9).Moving("Pendulum", own => own.Rod(brass, default, new(0, -3, 0), .1f)
            .Tube(brass, new(0, -3, -.05f), new(0, -3, .06f), .6f,
            sides: 20), new ToAndFro { Turns = new(0, 0, 18), Seconds = 3 });
        return at.Hum(Blows, .9f, 70);
    }

    /// <summary>
    /// Two blows in three seconds, the second lower and softer. They start at .02 and 1.52, half of
    /// the three seconds apart, which goes with the pendulum's Seconds = 3; change one and the
    /// other falls out of step.
    /// </summary>
    static readonly Sound Blows = new("hall clock", () => Wave.Silence(3)
        .With(Knocks.Panel.Struck(420, 3, .5f).With(Knocks.Steel.Struck(900, 4, .3f), .12f), 1, .02f)
        .With(Knocks.Panel.Struck(360, 7, .44f).With(Knocks.Steel.Struck(800, 5, .27f), .1f), .8f, 1.52f).First(3).Loud(-27).Samples);

    /// <summary>A chair for those who came to see the town, pushed up to it: its seat lies as high as the streets.</summary>
    public static Site CouncilChair(this Site at, float seat)
    {
        // The cushion is .4 thick and .2 below seat, so its upper side is exactly at seat, and one
        // can step over to it from a street of that height.
        at.Block(leather, new(0, seat - .2f, 0), new(3.5f, .4f, 3.7f), Ground.Carpet).Box(oak, new(0, seat - .5f, 0), new(3.6f, .3f, 3.8f));
        foreach (int x in (int[])[-1, 1])
        {
            // The legs follow seat, but their solids are always 2 and 4 high.
            at.Tube(oak, new(x * 1.6f, 0, 1.6f), new(x * 1.6f, seat - .3f, 1.6f), .14f, .2f, 8).Solid(new(x * 1.6f, 1, 1.6f), new(.36f, 2, .36f), Ground.Wood)
                .Tube(oak, new(x * 1.6f, 0, -1.7f), new(x * 1.6f, seat + 4.4f, -2), .2f, .15f, 8)
                .Solid(new(x * 1.6f, 2, -1.75f), new(.4f, 4, .4f), Ground.Wood);
        }
        // One slab from .5 below the seat to 4.5 above it, so nobody slips through between the
        // bars that are drawn.
        at.Solid(new(0, seat + 2, -1.95f), new(3.6f, 5, .25f), Ground.Wood);
        foreach (float y in (float[])[1.3f, 3.9f]) at.Box(oak, new(0, seat + y, -1.9f), new(3.2f, .6f, .2f));
        for (int i = -1; i <= 1; i++) at.Box(oak, new(i * .8f, seat + 2.6f, -1.9f), new(.25f, 2.2f, .12f));
        return at;
    }

    /// <summary>Left beside the door by somebody who has been gone for years, or hasn't gone.</summary>
    public static Site Umbrella(this Site at)
    {
        const float crook = .7f;
        // Moved back and tilted before anything is built, so every part below, the solid too,
        // stands upright in its own measure and leans as one.
        at = at.At(0, 0, -.9f).Turned(0, -7, 6);
        at.Tube(steel, default, new(0, 1, 0), .05f, .12f, 7).Tube(cloth, new(0, 1, 0), new(0, 7, 0), .2f, .92f, 12)
            .Tube(cloth, new(0, 7, 0), new(0, 7.3f, 0), .92f, .17f, 12).Tube(beech, new(0, 7, 0), new(0, 9, 0), .17f, sides: 8)
            .Tube(red, new(0, 5.2f, 0), new(0, 5.45f, 0), .8f, .84f, 12, false);
        for (int i = 0; i < 7; i++)
        {
            // Half a circle in seven steps. It starts at (0, 9), where the straight handle ends,
            // and comes down to the same height at 1.4.
            Vector3 Crook(int k) => new(crook - crook * MathF.Cos(k * MathF.PI / 7), 9 + crook * MathF.Sin(k * MathF.PI / 7), 0);
            at.Tube(beech, Crook(i), Crook(i + 1), .17f, sides: 8);
        }
        // Eight ribs, 45 degrees apart. They end at .94 where the cloth is .92 wide, and so lie on
        // it instead of in it.
        for (int i = 0; i < 8; i++) at.Turned(i * 45).Rod(steel, new(0, 1.2f, .2f), new(0, 7, .94f), .05f);
        return at.Solid(new(0, 3, 0), new(1.5f, 6, 1.5f), Ground.Wood);
    }

    /// <summary>As high as a church, and ajar: there is light on the stairs behind it.</summary>
    public static Site GreatDoor(this Site at, float height)
    {
        // The width of one leaf; the doorway is twice that. A height of 20 gives 5.4 and an
        // opening of 10.8.
        float half = height * .27f;
        foreach (int side in (int[])[-1, 1])
        {
            at.Box(oak, new(side * (half + .5f), height / 2, .2f), new(1, height + 1, .5f));
            // .12 narrower than its half, which leaves .06 on each side of a leaf, so .12 between
            // the two. The glowing strip below is .13 wide and fills just that slit.
            at.Box(oak, new(side * half / 2, height / 2, .1f), new(half - .12f, height, .16f));
            // Panels are placed by shares of the height: .06 to .28, .37 to .59 and .68 to .9, so
            // they keep their proportions in a door of any size.
            for (int i = 0; i < 3; i++)
                at.Box(oak, new(side * half / 2, height * (.17f + i * .31f), .2f), new(half * .66f, height * .22f, .12f));
            at.Ball(brass, new(side * .75f, height * .46f, .5f), new(.62f), 12)
                .Tube(brass, new(side * .75f, height * .46f, .1f), new(side * .75f, height * .46f, .45f), .14f, sides: 8);
        }
        at.Box(oak, new(0, height + .4f, .25f), new(half * 2 + 2.6f, 1, .7f))
            .Box(Stuffs.Glow(new(1.8f, 1.15f, .6f)), new(0, height / 2, .14f), new(.13f, height, .04f))
            .Box(Stuffs.Glow(new(1.4f, .9f, .45f)), new(0, .06f, .22f), new(half * 2, .1f, .05f));
        at.At(0, 3.4f, .4f).Turned(0, 12).Lit(lamp, 60, 26, 26, 10, haze: .6f);
        // from a lamp on the floor that nobody sees from the table
        at.At(3, .4f, 6.5f).Turned(195, -46).Lit(lamp, 260, 27, 130, 50);
        // Covers both leaves and both posts in width, but is always 6 high, however tall the door
        // is.
        return at.Solid(new(0, 3, .2f), new(half * 2 + 2, 6, .5f), Ground.Wood);
    }

    /// <summary>A green shade as wide as a house, so far above the streets: their moon.</summary>
    public static Site HallLamp(this Site at, float cord, float strength)
    {
        // The spot is the middle of the shade's lower rim. The shade is open so that one can see
        // into it from below, and the bulb hangs .25 out of it.
        at.Rod(brass, default, new(0, cord, 0), .14f).Tube(enamel, default, new(0, 1.3f, 0), 2.5f, .4f, 20, false)
            .Ball(Stuffs.Glow(lamp * 4), new(0, .3f, 0), new(1.1f), 12);
        // Pitched by 90 to point down on the roofs, and placed under the rim.
        at.At(0, -.2f, 0).Turned(pitch: 90).Lit(lamp, strength, 27, 112, 66, haze: .3f);
        return at;
    }

    /// <summary>Former members. Each looks down at where he lived.</summary>
    public static Site Councillor(this Site at)
    {
        // A portrait in flat layers, from the leather at .26 to the features at .292. What is to
        // be seen in front needs the larger z.
        at.Box(brass, new(0, 0, .1f), new(4.4f, 5.6f, .3f)).Plate(leather, new(0, 0, .26f), 3.7f, 4.9f).Plate(ink, new(0, -1.3f, .27f), 2.6f, 2.2f)
            .Tube(ink, new(0, -.3f, .2f), new(0, -.3f, .275f), 1.1f, sides: 18).Tube(Pink, new(0, .7f, .2f), new(0, .7f, .285f), .72f, sides: 18)
            .Plate(White, new(0, -.5f, .29f), .5f, .8f);
        foreach (int side in (int[])[-1, 1])
            at.Plate(ink, new(side * .25f, .72f, .292f), .2f, .07f).Plate(White, new(side * .42f, .4f, .291f), .3f, .6f);
        return at.Plate(ink, new(0, .3f, .292f), .34f, .04f);
    }

    /// <summary>Thrown at the basket, and missed: plans that weren't passed.</summary>
    public static Site PaperBalls(this Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            float size = at.Luck(.8f, 1.5f, i);
            var one = at.At(at.Luck(-1.1f, 1.1f, i + 4), size * .42f, at.Luck(-1, 1, i + 8)).Turned(at.Luck(0, 360, i), at.Luck(0, 90, i));
            // Two rough balls in one place, the second turned and with its proportions swapped, so
            // their corners stick out of each other and look crumpled.
            one.Ball(White, default, new(size, size * .85f, size * .9f), 5).Turned(40, 50).Ball(White, default, new(size * .9f, size, size * .85f), 5);
            one.North().Solid(default, new(size * .7f), Ground.Carpet);
        }
        return at;
    }

    /// <summary>Somebody's, side by side under the table; he can't have gone far.</summary>
    public static Site GreatShoes(this Site at)
    {
        // side mirrors the pair: the shoes are moved apart by 1.1 and turned by 7 degrees in
        // opposite directions.
        foreach (int side in (int[])[-1, 1])
        {
            var shoe = at.At(side * .55f, 0, 0).Turned(side * 7);
            shoe.Box(ink, new(0, .07f, 0), new(.66f, .14f, 1.9f)).Ball(leather, new(0, .26f, .5f), new(.66f, .5f, .95f), 10)
                .Ball(leather, new(0, .3f, -.4f), new(.62f, .62f, 1.1f), 10).Tube(leather, new(0, .4f, -.45f), new(0, .75f, -.5f), .3f, .33f, 10, false);
            for (int i = 0; i < 3; i++) shoe.Rod(beech, new(-.2f, .54f, .25f - i * .2f), new(.2f, .56f, .15f - i * .2f), .04f);
            shoe.Solid(new(0, .35f, 0), new(.66f, .7f, 1.9f), Ground.Carpet);
        }
        return at;
    }

    /// <summary>Full of what the council had against it.</summary>
    public static Site Briefcase(this Site at)
    {
        at.Block(leather, new(0, 1.05f, 0), new(2.9f, 2.1f, .8f), Ground.Carpet).Box(ink, new(0, 2.14f, 0), new(2.95f, .1f, .84f))
            .Box(brass, new(0, 1.7f, .42f), new(.5f, .3f, .06f)).Box(White, new(.4f, 2.25f, .1f), new(1.6f, .3f, .03f));
        // The handle is three pieces that share their ends at (-.4, 2.5) and (.4, 2.5), so these
        // must be moved in pairs.
        return at.Tube(leather, new(-.5f, 2.1f, 0), new(-.4f, 2.5f, 0), .07f, sides: 6).Tube(leather, new(.5f, 2.1f, 0), new(.4f, 2.5f, 0), .07f, sides: 6)
            .Tube(leather, new(-.4f, 2.5f, 0), new(.4f, 2.5f, 0), .07f, sides: 6);
    }

    /// <summary>Wire, woven; something inside it moves when nobody looks.</summary>
    public static Site WasteBasket(this Site at)
    {
        for (int i = 0; i < 18; i++) at.Turned(i * 20).Rod(steel, new(0, 0, .95f), new(0, 2.2f, 1.25f), .05f);
        // The rings widen with the wires: those go from .95 to 1.25 over a height of 2.2, which is
        // .136 for each unit. At 2.2 the ring is 1.249 wide and still touches them.
        foreach (float y in (float[])[.05f, .8f, 1.5f, 2.2f]) at.Tube(steel, new(0, y, 0), new(0, y + .05f, 0), .95f + y * .136f, sides: 18, closed: false);
        for (int i = 0; i < 5; i++) at.Ball(White, new(at.Luck(-.5f, .5f, i), .45f + i * .38f, at.Luck(-.5f, .5f, i + 5)), new(1, .9f, .95f), 5);
        return at.Solid(new(0, 1.1f, 0), new(1.9f, 2.2f, 1.9f), Ground.Metal);
    }
}
