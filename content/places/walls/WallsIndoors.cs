/*
 * Dresses the walls, shelves, lockers and corners of a school, a waterworks, a ship and a station,
 * with one static class for each place. In all four, Bare and Kept pass private methods to
 * Traces.Of, Nook fills a corner, and one public method takes a locker's site with its number,
 * which. Methods add shapes to the Site they are given, with x along the wall, y up and z
 * outwards; a site from At, Turned, Framed or Hooks has its own origin. Static fields are
 * readonly, so calls do not affect each other. Choices come from Luck, whose plain form is used as
 * a share from 0 to below 1.
 */
namespace HollowHunt;

/// <summary>What hangs in the school's rooms and passages.</summary>
public static class SchoolWalls
{
    static readonly Material
        card = new() { Color = new(.72f, .68f, .56f) }, sky = new() { Color = new(.3f, .42f, .55f) }, brick = new() { Color = new(.55f, .22f, .14f) },
        lawn = new() { Color = new(.3f, .42f, .18f) }, canvas = new() { Surface = SurfaceKind.Cloth, Color = new(.42f, .34f, .2f) },
        gong = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .1f, .07f), Shine = .6f, Wear = .4f };

    static readonly Material dusk = new() { Color = new(.09f, .1f, .2f) }, gold = new() { Color = new(.75f, .55f, .15f) };

    /// <summary>
    /// Static fields are set from top to bottom, so this has to stay below brick, canvas and gold.
    /// Above them it would take in nulls. Homes picks from it by its Length, so colours can be
    /// added freely.
    /// </summary>
    static readonly Material[] walls = [brick, canvas, gold, new() { Color = new(.24f, .4f, .42f) }, new() { Color = new(.5f, .3f, .42f) }];

    public static readonly Action<Site> Bare = Traces.Of(1, Homes, Satchels, Bell, Places);

    /// <summary>On shelves.</summary>
    public static readonly Action<Site> Kept = Traces.Of(1, Homework, Globe, Homework);

    static void Homework(Site at)
    {
        // Books lie .035 apart and are .03 thick, so the pile reaches .21. Each is turned from at
        // itself, not from the book below, and the twists do not add up.
        for (int i = 0; i < 6; i++)
            at.Turned(at.Luck(-14, 14, i)).Box(at.Luck(i + 9) < .4f ? brick : i % 2 == 0 ? sky : lawn, new(0, .02f + i * .035f, 0), new(.23f, .03f, .3f));
    }

    /// <summary>With one land too many.</summary>
    static void Globe(Site at) => at.Tube(Stuffs.Oak, default, new(0, .05f, 0), .11f, .05f, 9).Ball(sky, new(0, .22f, 0), new(.32f), 10)
        .Ball(lawn, new(.05f, .26f, .06f), new(.2f, .2f, .22f), 7).Ball(brick, new(-.07f, .17f, .07f), new(.16f, .15f, .17f), 7);

    /// <summary>Stuck onto a locker's door, and never quite scratched off.</summary>
    public static void Sticker(Site at, int which)
    {
        if (at.Luck(2) < .3f) return;

        // Two cycles, of three and of two, give a pattern that repeats after six lockers: 0 is
        // brick with sky, 1 card with lawn, 3 brick with lawn. Place and tilt come from Luck
        // instead.
        at.At(at.Luck(-.08f, .04f, 3), at.Luck(1.15f, 1.35f, 4), 0).Turned(roll: at.Luck(-20, 20, 5))
            .Plate(which % 3 == 0 ? brick : card, default, .16f, .11f).Plate(which % 2 == 0 ? sky : lawn, new(0, .01f, .001f), .1f, .06f);
    }

    /// <summary>"My house". In each of them somebody else stands at the window.</summary>
    static void Homes(Site at)
    {
        at.Rod(Stuffs.Paper, new(-1.5f, 1.92f, .05f), new(1.5f, 1.92f, .05f), .012f);
        for (int i = 0; i < 5; i++)
        {
            // A sheet is .36 high and centred at 1.7, so its top at 1.88 hangs just under the
            // string at 1.92, and at .055 it lies in front of it.
            var one = at.At(i * .58f - 1.16f, 1.7f, .055f).Turned(roll: at.Luck(-5, 5, i));
            bool isNight = at.Luck(i + 10) < .3f;
            // The numbers given to Luck are ten apart, so that the five drawings do not share any
            // between their features. More than ten drawings would run into the next feature's
            // numbers.
            float wide = at.Luck(.09f, .24f, i + 20), high = at.Luck(.1f, .2f, i + 30), x = at.Luck(-.07f, .07f, i + 40), roof = at.Luck(.05f, .1f, i + 50);
            // Sun or moon goes on the side away from the house: with x above 0 it is at -.16. The
            // depths go up from card to sky to light, and the house starts at .004, before them
            // all.
            one.Plate(card, default, .46f, .36f).Plate(isNight ? dusk : sky, new(0, .08f, .002f), .42f, .16f)
                .Plate(lawn, new(0, -.13f, .002f), .42f, .06f).Plate(isNight ? card : gold, new(x > 0 ? -.16f : .16f, .12f, .003f), .045f, .045f);
            // The house is measured from its own foot, which at -.11 stands just inside the top
            // edge of the lawn at -.1.
            var house = one.At(x, -.11f, .004f);
            // The cast cuts off the fraction: with five colours .99 gives 4, while a full 1 would
            // give 5 and be out of range. The roof is a quad whose two upper corners fall
            // together, which makes a triangle; .62 of the width on each side lets it overhang the
            // walls, which end at .5.
            house.Plate(walls[(int)(at.Luck(i + 60) * walls.Length)], new(0, high / 2, 0), wide, high)
                .Quad(Stuffs.Dark, new(wide * .62f, high, .002f), new(0, high + roof, .002f), new(0, high + roof, .002f), new(-wide * .62f, high, .002f));
            // somebody is at the window, or has come out
            float window = at.Luck(-.25f, .25f, i + 70) * wide;
            // Figure and window swap shades, so that it can be seen in both cases: dark before a
            // lit window at night, pale before a dark one by day.
            house.Plate(isNight ? gold : Stuffs.Dark, new(window, high * .6f, .002f), .05f, .065f)
                .Plate(isNight ? Stuffs.Dark : card, new(window, high * .6f - .012f, .004f), .018f, .03f);
            // Whoever is outside stands on the side away from the house. The middle of the head is
            // at .09, as high as the tallest walls can reach: -.11 + .2.
            if (at.Luck(i + 80) < .5f) one.Plate(Stuffs.Dark, new(x > 0 ? -.13f : .13f, -.02f, .006f), .016f, .2f)
                .Plate(Stuffs.Dark, new(x > 0 ? -.13f : .13f, .09f, .006f), .03f, .035f);
        }
    }

    /// <summary>Whoever hung them up has not been to fetch them.</summary>
    static void Satchels(Site at)
    {
        int which = 0;
        foreach (var hook in at.Hooks(Stuffs.Oak, Stuffs.Iron, 1.45f, 5, .55f))
        {
            // The label comes before the test below, so a hook without a satchel has one too.
            hook.Plate(card, new(0, .12f, -.03f), .16f, .06f);
            // which goes up within the test, so that empty hooks are counted as well. Below this
            // line it is already one ahead: the first satchel's tilt is drawn with 1, not 0.
            if (at.Luck(which++) < .3f) continue;

            // Turned about the hook and not about the bag's middle, so the satchel swings from
            // where its straps meet.
            var bag = hook.Turned(roll: at.Luck(-5, 5, which));
            // The bag's front is at .07. The flap is set at .075 to lie on it, and the buckles at
            // .083 to lie on the flap.
            bag.Box(canvas, new(0, -.42f, .02f), new(.34f, .26f, .1f)).Box(Stuffs.Oak, new(0, -.36f, .075f), new(.35f, .15f, .012f));
            foreach (int side in (int[])[-1, 1]) bag.Rod(Stuffs.Oak, default, new(side * .13f, -.3f, .02f), .016f)
                .Plate(Stuffs.Steel, new(side * .09f, -.43f, .083f), .03f, .04f);
        }
    }

    /// <summary>It rings for lessons, and for other things.</summary>
    static void Bell(Site at)
    {
        at.Rod(Stuffs.Iron, new(0, 2.3f, .04f), new(0, 3.1f, .04f), .03f).Tube(gong, new(0, 2.15f, .05f), new(0, 2.15f, .12f), .2f, .14f, 14)
            .Ball(Stuffs.Steel, new(0, 2.15f, .13f), new(.05f), 6).Box(gong, new(0, 1.5f, .04f), new(.16f, .16f, .08f))
            .Plate(card, new(0, 1.5f, .082f), .09f, .09f);
        var plan = at.Framed(new(.75f, 1.6f, 0), .7f, .5f, Stuffs.Oak, card);
        // Four rooms in a zigzag: x goes from -.22 to .23, and i % 2 puts them at -.1 and .1 by
        // turns. The red line after them is .002 further out, so it crosses on top.
        for (int i = 0; i < 4; i++) plan.Plate(sky, new(i * .15f - .22f, i % 2 * .2f - .1f, 0), .12f, .16f);
        plan.Turned(roll: 50).Plate(gong, new(0, 0, .002f), .5f, .014f);
        at.Framed(new(-.75f, 1.6f, 0), .4f, .55f, Stuffs.Oak, Stuffs.Dark).Bust(sky, card, .42f);
    }

    /// <summary>The class, by seats. One square is cut out.</summary>
    static void Places(Site at)
    {
        var board = at.Framed(new(0, 1.65f, 0), 1.9f, .95f, Stuffs.Oak, canvas);
        // Three rows of six. i / 6 is a whole-number division and gives the row, i % 6 the column:
        // 10 is row 1, column 4, at x = .45 and y = 0.
        for (int i = 0; i < 18; i++)
        {
            var one = board.At(i % 6 * .3f - .75f, .3f - i / 6 * .3f, .002f).Turned(roll: at.Luck(-4, 4, i));
            // The gap stays at the same seat whatever Luck says. It is as large as a card but
            // dark, and gets no portrait.
            if (i == 10) one.Plate(Stuffs.Dark, default, .2f, .24f);
            else one.Plate(card, default, .2f, .24f).At(0, .01f, .002f).Bust(i % 3 == 0 ? brick : sky, canvas, .17f);
        }
    }

    /// <summary>Towels on numbered hooks, and what was written on the tiles by somebody who couldn't get out.</summary>
    public static void Wash(Site at)
    {
        int which = 0;
        foreach (var hook in at.Hooks(Stuffs.Deal, Stuffs.Steel, 1.5f, 6, .42f))
        {
            hook.Plate(card, new(0, .1f, -.03f), .07f, .06f);
            // Counts each hook, with a towel or without. After it which starts from 1, so the test
            // for the red towel below picks the third and sixth hooks.
            if (at.Luck(which++) < .35f) continue;

            // The stripe is .002 wider and .004 deeper than the towel. With equal sizes their
            // faces would coincide.
            hook.Box(which % 3 == 0 ? gong : card, new(0, -.28f, 0), new(.22f, .55f, .03f)).Box(sky, new(0, -.47f, 0), new(.222f, .04f, .034f));
        }
        // The marks reach up to .7 at most, and the towels end at about .945, so none is hidden
        // behind one.
        for (int i = 0; i < 9; i++) at.At(i * .13f - .5f, .62f, .036f).Turned(roll: at.Luck(-30, 30, i))
            .Plate(gong, default, .018f, at.Luck(.08f, .16f, i + 9));
    }

    /// <summary>What was played against a wall, and a pipe that somebody has climbed.</summary>
    public static void Outdoors(Site at)
    {
        // The pipe takes one end of the wall, and the move of at below shifts the drawings a
        // quarter as far the other way: for a pipe at 1.5, to -.375. The pipe has to be built
        // before that move.
        float pipe = at.Luck(2) < .5f ? -1.5f : 1.5f;
        at.Tube(Stuffs.Iron, new(pipe, 0, .09f), new(pipe, 3.5f, .09f), .055f, sides: 8).Box(Stuffs.Iron, new(pipe, 3.4f, .12f), new(.26f, .24f, .2f));
        foreach (float y in (float[])[.5f, 1.7f, 2.9f]) at.Box(Stuffs.Iron, new(pipe, y, .06f), new(.18f, .05f, .1f));
        at = at.At(-pipe * .25f, 0, .008f);
        // One draw decides between three scenes: below .34 the wicket, below .67 the outlines,
        // otherwise the signs. The second test asks for the same number, 3, so that it goes on
        // from the first.
        if (at.Luck(3) < .34f)
        {
            // The stumps reach from .01 to .83, and the bar across them starts at .84. The seven
            // strokes beside them are set in rows of four, so the second row has three.
            for (int i = -1; i <= 1; i++) at.Plate(card, new(i * .13f, .42f, 0), .04f, .82f);
            at.Plate(card, new(0, .86f, 0), .36f, .04f);
            for (int i = 0; i < 7; i++) at.At(.55f + i % 4 * .07f, 1.2f - i / 4 * .2f, 0).Turned(roll: at.Luck(-9, 9, i)).Plate(card, default, .018f, .14f);
        }
        else if (at.Luck(3) < .67f)
        {
            // those who had to stand with their faces to the wall were drawn round
            for (int i = 0; i < 3; i++)
            {
                var one = at.At(i * .62f - .62f, 0, 0);
                for (int part = 0; part < 9; part++)
                {
                    // SinCos gives the sine first, hence y before x. Nine parts of 40 degrees make
                    // the whole turn, and rolling each stroke by part * 40 keeps it along the
                    // outline. At .11 long they overlap a little, as the way round is about .88.
                    var (y, x) = MathF.SinCos(part * MathF.Tau / 9);
                    one.At(x * .13f, 1.2f + y * .15f, 0).Turned(roll: part * 40).Plate(card, default, .022f, .11f);
                }
                // The long line ends at y = 1.05, where the short one, from .05 to .21, joins it
                // as a shoulder. The lowest point of the head is there too: 1.2 - .15.
                foreach (int side in (int[])[-1, 1]) one.Plate(card, new(side * .2f, .55f, 0), .022f, 1).Plate(card, new(side * .13f, 1.05f, 0), .16f, .022f);
            }
        }
        else
        {
            var sign = at.Framed(new(0, 1.9f, 0), .9f, .45f, Stuffs.Iron, card);
            // Each line is .12 lower and .12 shorter than the one above: .75, .63, .51.
            for (int i = 0; i < 3; i++) sign.Plate(i == 0 ? gong : Stuffs.Dark, new(0, .12f - i * .12f, .001f), .75f - i * .12f, .05f);
            at.Framed(new(0, 1.05f, 0), .42f, .42f, Stuffs.Iron, Stuffs.Dark).Plate(gong, default, .3f, .05f);
        }
    }

    /// <summary>A stool to stand on, with the cap still on it; or what the floor is swept with.</summary>
    public static void Nook(Site at)
    {
        // Below .35 there is the stool, from there to .75 the brooms and bucket, and above that
        // the corner stays empty.
        if (at.Luck(3) < .35f)
        {
            at = at.At(.28f, 0, .28f);
            // The feet stand .16 from the middle and the tops .11, so the legs spread towards the
            // floor. The tops end at .6, where the seat begins.
            foreach (int x in (int[])[-1, 1])
                foreach (int z in (int[])[-1, 1]) at.Rod(Stuffs.Oak, new(x * .16f, 0, z * .16f), new(x * .11f, .6f, z * .11f), .035f);
            at.Tube(Stuffs.Oak, new(0, .6f, 0), new(0, .63f, 0), .17f, sides: 12).Tube(card, new(0, .63f, 0), new(.04f, 1.05f, 0), .12f, .005f, 10);
            // At y = .74 the cap is still about .09 wide from its middle, so the badge at z = .1
            // lies just in front of it.
            at.Turned(20).Plate(gong, new(0, .74f, .1f), .05f, .09f);
        }
        else if (at.Luck(3) < .75f)
        {
            // i tells the two apart: the first gets a head of bark, the second one of cloth.
            at.Leaning(2, (one, i) => one.Rod(Stuffs.Deal, default, new(0, 1.45f, 0), .028f)
                .Box(i == 0 ? Stuffs.Bark : canvas, new(0, .07f, 0), new(.3f, .14f, .07f)));
            at.Tube(Stuffs.Steel, new(.36f, 0, .5f), new(.36f, .28f, .5f), .12f, .15f, 10, false);
        }
    }
}

/// <summary>What is fixed to the walls of waterworks.</summary>
public static class WorksWalls
{
    static readonly Material
        enamel = new() { Color = new(.68f, .7f, .62f), Shine = .7f, Wear = .6f },
        green = new() { Surface = SurfaceKind.Metal, Color = new(.12f, .32f, .32f), SecondColor = new(.3f, .15f, .08f), Shine = .5f, Wear = .7f },
        red = new() { Surface = SurfaceKind.Metal, Color = new(.5f, .09f, .06f), Shine = .5f, Wear = .5f };

    public static readonly Action<Site> Bare = Traces.Of(1, Gauges, Basin, Levels, Keys);

    /// <summary>On shelves: what came out of the tap year by year, and what it came through.</summary>
    public static readonly Action<Site> Kept = Traces.Of(1, Samples, Cut, Samples, Spare);

    static readonly Material murk = new() { Color = new(.2f, .23f, .08f), Shine = .9f, Wear = .2f };

    /// <summary>
    /// The label is flat and stands at z = .062, just clear of the jar's radius of .06.
    /// </summary>
    static void Samples(Site at)
    {
        for (int i = -1; i <= 1; i++)
            at.Tube(murk, new(i * .15f, 0, 0), new(i * .15f, .22f, 0), .06f, sides: 8)
                .Tube(Stuffs.Steel, new(i * .15f, .22f, 0), new(i * .15f, .25f, 0), .064f, sides: 8)
                    .Plate(Stuffs.Paper, new(i * .15f, .11f, .062f), .07f, .08f);
    }

    static void Cut(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            // Two lengths of pipe lie side by side and the third rests in the hollow between them.
            // With a radius of .083 they need .166 between their middles: the lower two have .17,
            // the upper one about .168 to each.
            Vector3 end = new(i < 2 ? i * .17f - .085f : 0, i < 2 ? .085f : .23f, .18f);
            // The pipe is solid. The narrower dark disc .003 in front of its end makes it look
            // hollow.
            at.Tube(green, end with { Z = -.16f }, end, .083f, sides: 9).Tube(Stuffs.Dark, end, end + new Vector3(0, 0, .003f), .062f, sides: 9);
        }
    }

    static void Spare(Site at) => at.Tube(red, new(0, .02f, 0), new(0, .06f, 0), .18f, sides: 12).Tube(Stuffs.Steel, default, new(0, .13f, 0), .05f, sides: 8);

    /// <summary>As high as the water stood, lockers have rusted.</summary>
    public static void Tide(Site at, int which) =>
        at.Plate(Stuffs.Rust, new(0, .46f, 0), .378f, .84f).Plate(enamel, new(0, .885f, .001f), .378f, .022f);

    /// <summary>A main along the wall, with a wheel, and dials that still tremble.</summary>
    static void Gauges(Site at)
    {
        at.Tube(green, new(-1.75f, 2.2f, .13f), new(1.75f, 2.2f, .13f), .075f, sides: 9);
        // Short collars, .05 long and wider than the main, pass for joints. The main itself is one
        // piece.
        foreach (float x in (float[])[-1.7f, -.6f, .6f, 1.7f]) at.Tube(green, new(x - .025f, 2.2f, .13f), new(x + .025f, 2.2f, .13f), .115f, sides: 9);
        at.Tube(green, new(0, 2.2f, .13f), new(0, 1.5f, .13f), .05f, sides: 8).Dial(new(0, 1.5f, .14f), .17f, Stuffs.Steel, enamel, at.Luck(60, 150));
        // The thinner pipe carries the second dial and the wheel, which use the same x = .95 and
        // have to move with it.
        at.Tube(green, new(.95f, 2.2f, .13f), new(.95f, .35f, .13f), .04f, sides: 8)
            .Dial(new(.95f, 1.65f, .14f), .11f, Stuffs.Steel, enamel, at.Luck(-90, 60));
        var wheel = at.At(.95f, 1.2f, .22f).Turned(roll: at.Luck(0, 60));
        // Eight rods make the rim, each ending where the next begins. Those with an even i also
        // get a spoke from the hub, which makes four of them, a quarter turn apart.
        for (int i = 0; i < 8; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / 8);
            var (nextY, nextX) = MathF.SinCos((i + 1) * MathF.Tau / 8);
            wheel.Rod(red, new(x * .16f, y * .16f, 0), new(nextX * .16f, nextY * .16f, 0), .03f);
            if (i % 2 == 0) wheel.Rod(red, default, new(x * .16f, y * .16f, 0), .022f);
        }
    }

    /// <summary>What ran out of the tap has left its colour.</summary>
    static void Basin(Site at)
    {
        // The basin is a full box with its top at .92. The dark box in it ends at .925 and so
        // reads as the hollow. The rust stain on the back plate goes from 1.19 down to .97, right
        // below the tap at 1.2.
        at.Box(enamel, new(0, .82f, .16f), new(.62f, .2f, .32f)).Box(Stuffs.Dark, new(0, .905f, .17f), new(.52f, .04f, .24f))
            .Box(green, new(0, 1.22f, .03f), new(.8f, .5f, .06f)).Plate(Stuffs.RedRust, new(.02f, 1.08f, .062f), .05f, .22f)
            .Tube(Stuffs.Steel, new(0, 1.2f, .03f), new(0, 1.2f, .16f), .022f, sides: 7)
            .Tube(Stuffs.Steel, new(0, 1.2f, .16f), new(0, 1.12f, .17f), .02f, sides: 7)
            .Tube(Stuffs.Steel, new(0, .72f, .14f), new(0, .1f, .1f), .03f, sides: 7);
        at.Framed(new(0, 1.8f, 0), .42f, .5f, Stuffs.Iron, Stuffs.Mirror);
        int which = 0;
        // Only the middle hook, number 1, stays empty. The test moves the counter on at each hook.
        foreach (var hook in at.At(1.1f, 0, 0).Hooks(Stuffs.Iron, Stuffs.Steel, 1.5f, 3, .26f))
            if (which++ != 1) hook.Box(Stuffs.Paper, new(0, -.3f, 0), new(.2f, .6f, .02f)).Box(red, new(0, -.52f, 0), new(.202f, .03f, .024f));
    }

    /// <summary>How high it stood, and when. The last line is over one's head.</summary>
    static void Levels(Site at)
    {
        at.Box(enamel, new(-.6f, 1.2f, .035f), new(.22f, 2.3f, .025f));
        // Marks go from .15 to 2.25 in steps of .105, and each fifth is red and long. The short
        // ones are moved by .05, so that both kinds end at the same right edge: 0 + .09 and .05 +
        // .04.
        for (int i = 0; i < 21; i++)
            at.Plate(i % 5 == 0 ? red : Stuffs.Dark, new(-.6f + (i % 5 == 0 ? 0 : .05f), .15f + i * .105f, .05f), i % 5 == 0 ? .18f : .08f, .022f);
        // The square of i spreads the lines further apart each time: .5, .67, 1.18 and 2.03. Each
        // label sits .05 above its line.
        for (int i = 0; i < 4; i++)
            at.Plate(Stuffs.Dark, new(.35f, .5f + i * i * .17f, .034f), at.Luck(.9f, 1.5f, i), .014f)
                .Plate(enamel, new(at.Luck(.2f, .9f, i), .55f + i * i * .17f,
                .036f), .2f, .05f);
    }

    /// <summary>For every valve one, and a lamp for whoever goes to turn it.</summary>
    static void Keys(Site at)
    {
        at.Box(green, new(0, 1.55f, .05f), new(1.3f, .8f, .08f)).Plate(Stuffs.Dark, new(0, 1.55f, .092f), 1.2f, .7f);
        // Two rows of seven, with i % 7 for the place and i / 7, a whole number, for the row. An
        // empty place is skipped without moving the others, as places come from i and not from a
        // count of keys.
        for (int i = 0; i < 14; i++)
        {
            if (at.Luck(i) < .25f) continue;

            var key = at.At(i % 7 * .165f - .5f, 1.76f - i / 7 * .34f, .1f);
            key.Tube(Stuffs.Steel, new(0, -.02f, 0), new(0, -.02f, .012f), .035f, sides: 8).Box(Stuffs.Steel, new(0, -.12f, 0), new(.02f, .14f, .014f))
                .Box(Stuffs.Steel, new(.02f, -.17f, 0), new(.045f, .03f, .014f));
        }
        // The glowing strip ends where the iron housing begins, at 2.065, so it shines from below
        // it.
        at.Box(Stuffs.Iron, new(0, 2.1f, .08f), new(.3f, .07f, .14f)).Box(Stuffs.Glow(new(.9f, 1.5f, 1.2f)), new(0, 2.055f, .09f), new(.24f, .02f, .08f));
    }

    /// <summary>A pipe that comes down, and sandbags against what came with it.</summary>
    public static void Nook(Site at)
    {
        // One number for both x and z, which keeps the pipe equally far from the two walls.
        const float x = .15f;
        at.Tube(green, new(x, 0, x), new(x, 2.4f, x), .09f, sides: 9);
        foreach (float y in (float[])[.08f, .9f, 2.3f]) at.Tube(green, new(x, y, x), new(x, y + .06f, x), .14f, sides: 9);
        // Four sandbags in two layers: i / 2 is the layer, i % 2 the place along the wall. A layer
        // is .15 up while a bag is .19 high, so the upper ones sink into the lower. Otherwise the
        // pipe gets a valve with a lever.
        if (at.Luck(3) < .5f)
            for (int i = 0; i < 4; i++) at.Ball(Stuffs.Deal, new(.45f - i / 2 * .05f, .09f + i / 2 * .15f, .3f + i % 2 * .3f), new(.34f, .19f, .5f), 8);
        else at.Ball(Stuffs.Rust, new(x + .02f, 1.3f, x + .1f), new(.12f), 6).Rod(Stuffs.Steel, new(x, 1.3f, x + .1f), new(x + .1f, 1.3f, x + .26f), .03f);
    }
}

/// <summary>What is screwed to the walls of a ship.</summary>
public static class ShipWalls
{
    static readonly Material
        red = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .1f, .06f), Shine = .6f, Wear = .4f },
        orange = new() { Surface = SurfaceKind.Cloth, Color = new(.75f, .28f, .06f) },
        yellow = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .44f, .1f), Wear = .5f };

    /// <summary>
    /// All four begin with Trunk, so the cables run on at the same height whichever of them a wall
    /// gets.
    /// </summary>
    public static readonly Action<Site> Bare = Traces.Of(1, Extinguisher, Muster, Cables, Jackets);

    /// <summary>On shelves: paint that has run, and rope.</summary>
    public static readonly Action<Site> Kept = Traces.Of(1, Paint, Rope, Paint);

    static void Paint(Site at)
    {
        // Drawn once before the loop, so both tins hold the same paint. Only the length of the
        // drip is drawn for each, with 4 and 6.
        var paint = at.Luck(2) < .5f ? red : yellow;
        foreach (int side in (int[])[-1, 1])
            at.Tube(Stuffs.Steel, new(side * .11f, 0, 0), new(side * .11f, .2f, 0), .1f, sides: 10)
                .Tube(paint, new(side * .11f, .19f, 0), new(side * .11f, .21f, 0), .103f, sides: 10)
                .Plate(paint, new(side * .11f + .02f, .15f, .101f), .04f, at.Luck(.07f, .14f, side + 5));
    }

    static void Rope(Site at)
    {
        // Three coils, .055 thick at steps of .06. The middle one is narrower, .17 against .19,
        // and the edge looks wound.
        for (int i = 0; i < 3; i++) at.Tube(Stuffs.Deal, new(0, i * .06f, 0), new(0, i * .06f + .055f, 0), .19f - i % 2 * .02f, sides: 11);
    }

    /// <summary>Everybody has a number on board.</summary>
    public static void Number(Site at, int which) => at.At(0, 1.27f, .001f).Written(Stuffs.Dark, $"{which + 1}", .2f, .3f, .2f, 0, 1);

    /// <summary>
    /// Three cables around a height of 2.17, the middle one red, under four clamps 1.1 apart from
    /// -1.65 to 1.65. Muster and Cables lead a wire up to 2.15 to join them, so a change of height
    /// here concerns those too.
    /// </summary>
    static void Trunk(Site at)
    {
        for (int i = 0; i < 3; i++) at.Rod(i == 1 ? red : Stuffs.Dark, new(-1.8f, 2.12f + i * .05f, .05f), new(1.8f, 2.12f + i * .05f, .05f), .03f);
        for (int i = 0; i < 4; i++) at.Box(Stuffs.Iron, new(i * 1.1f - 1.65f, 2.17f, .05f), new(.05f, .24f, .07f));
    }

    static void Extinguisher(Site at)
    {
        Trunk(at);
        at.Plate(red, new(-.5f, 1.35f, .025f), .55f, 1).Tube(red, new(-.5f, .95f, .12f), new(-.5f, 1.45f, .12f), .085f, sides: 10)
            .Tube(Stuffs.Dark, new(-.5f, 1.45f, .12f), new(-.5f, 1.55f, .12f), .035f, sides: 7)
            .Rod(Stuffs.Dark, new(-.5f, 1.5f, .12f), new(-.34f, 1.1f, .14f), .025f);
        // The axe hangs to the right of the extinguisher. Its handle reaches from .95 to 1.75, and
        // the two brackets below hold it at 1.05 and 1.5.
        at.Rod(Stuffs.Deal, new(.3f, .95f, .05f), new(.3f, 1.75f, .05f), .035f).Box(red, new(.36f, 1.68f, .05f), new(.22f, .12f, .03f));
        foreach (float y in (float[])[1.05f, 1.5f]) at.Box(Stuffs.Iron, new(.3f, y, .05f), new(.16f, .03f, .08f));
    }

    /// <summary>Who stands by which boat. All names are struck out but the last, which is fresh.</summary>
    static void Muster(Site at)
    {
        Trunk(at);
        var list = at.Framed(new(.1f, 1.5f, 0), .75f, .95f, yellow, Stuffs.Paper);
        list.Plate(red, new(0, .4f, .001f), .6f, .07f);
        for (int i = 0; i < 9; i++)
        {
            // The longest name goes from -.33 to .17. The red line goes from -.34 to .24 and so
            // crosses out names of any length, except the ninth, i = 8.
            list.Plate(Stuffs.Dark, new(-.08f, .27f - i * .075f, .001f), at.Luck(.34f, .5f, i), .022f);
            if (i < 8) list.Plate(red, new(-.05f, .27f - i * .075f, .003f), .58f, .01f);
        }
        at.Box(yellow, new(-1, 1.5f, .07f), new(.3f, .4f, .12f)).Ball(Stuffs.Glow(new(2.6f, .35f, .1f)), new(-1, 1.6f, .135f), new(.06f), 6);
        at.Rod(Stuffs.Dark, new(-1, 1.7f, .05f), new(-1, 2.15f, .05f), .03f);
    }

    static void Cables(Site at)
    {
        Trunk(at);
        at.Box(Stuffs.Iron, new(.2f, 1.45f, .08f), new(1.1f, .75f, .13f));
        // Two rows of four switches. Levers sit .03 above the middle of their plates, but number
        // 5, the second in the lower row, is red and thrown to .06 below.
        for (int i = 0; i < 8; i++)
            at.Box(Stuffs.Dark, new(i % 4 * .24f - .16f, 1.58f - i / 4 * .3f, .15f), new(.14f, .2f, .02f))
                .Box(i == 5 ? red : Stuffs.Steel, new(i % 4 * .24f - .16f, (i == 5 ? 1.52f : 1.61f) - i / 4 * .3f, .17f), new(.04f, .08f, .05f));
        at.Plate(yellow, new(.2f, 1.77f, .147f), .5f, .06f).Rod(Stuffs.Dark, new(.5f, 1.8f, .06f), new(.5f, 2.15f, .06f), .04f);
    }

    static void Jackets(Site at)
    {
        Trunk(at);
        int which = 0;
        foreach (var hook in at.Hooks(yellow, Stuffs.Steel, 1.6f, 4, .6f))
        {
            // Counts the hook and tests it in one step, so a missing jacket leaves its hook bare
            // and the others where they are.
            if (at.Luck(which++) < .3f) continue;

            foreach (int side in (int[])[-1, 1])
                hook.Box(orange, new(side * .12f, -.36f, .01f), new(.17f, .52f, .09f)).Rod(orange, default, new(side * .1f, -.12f, 0), .03f);
            // The band is .44 wide and .1 deep, while the two halves together are .41 and .09, so
            // it shows all round the jacket.
            hook.Box(Stuffs.Paper, new(0, -.4f, .01f), new(.44f, .035f, .1f)).Plate(Stuffs.Paper, new(.12f, -.24f, .058f), .11f, .05f);
        }
    }

    /// <summary>Outside on a deck: a hose in its box, a lamp, and a window from which somebody looks, whichever way one goes.</summary>
    public static void Deck(Site at)
    {
        at.Tube(Stuffs.Steel, new(-1.75f, 1, .12f), new(1.75f, 1, .12f), .025f, sides: 6);
        foreach (float x in (float[])[-1.4f, 0, 1.4f]) at.Rod(Stuffs.Steel, new(x, 1, .12f), new(x, .97f, 0), .03f);
        // One draw places two things: the hose box on this side and the window on the other. The
        // box reaches inwards to .54 and the window to .33, so they cannot meet.
        float side = at.Luck(2) < .5f ? -1 : 1;
        at.Box(red, new(side * .85f, 1.55f, .08f), new(.62f, .7f, .16f)).Plate(Stuffs.Paper, new(side * .85f, 1.7f, .162f), .42f, .08f)
            .Tube(Stuffs.Steel, new(side * .85f, 1.42f, .16f), new(side * .85f, 1.42f, .18f), .12f, sides: 12);
        var pane = at.At(-side * .6f, 1.62f, 0);
        pane.Tube(Stuffs.Iron, new(0, 0, .01f), new(0, 0, .06f), .27f, sides: 16);
        // Kept in a variable because three things depend on it: the glowing pane, the dark figure
        // before it and the light on the deck. A dark window gets none of them.
        bool isLit = at.Luck(3) < .5f;
        pane.Tube(isLit ? cabin : Stuffs.Dark, new(0, 0, .03f), new(0, 0, .065f), .2f, sides: 14);
        if (isLit) pane.At(0, -.04f, .068f).Bust(Stuffs.Dark, Stuffs.Dark, .25f);
        // Turning the site about the middle of the window and placing the bolt at a fixed height
        // sets eight of them in a ring. Their .235 lies between the glass at .2 and the rim at
        // .27.
        for (int i = 0; i < 8; i++) pane.Turned(roll: i * 45).Ball(Stuffs.Steel, new(0, .235f, .062f), new(.03f), 5);
        if (isLit) pane.At(0, 0, .6f).Glimmer(Lamps.Warm, .8f, 4);
    }

    /// <summary>
    /// Made once and shared by all lit windows.
    /// </summary>
    static readonly Material cabin = Stuffs.Glow(new(1.3f, .85f, .4f));

    /// <summary>
    /// Below .5 there is a pile of four rope coils, otherwise three poles, each .2 shorter than the
    /// one before. The iron head goes down by the same .2, so it stays at the tip.
    /// </summary>
    public static void Nook(Site at)
    {
        at.Tube(red, new(.1f, 0, .1f), new(.1f, 2.4f, .1f), .05f, sides: 8);
        if (at.Luck(3) < .5f)
            for (int i = 0; i < 4; i++)
                at.Tube(Stuffs.Deal, new(.32f, i * .075f, .32f), new(.32f, i * .075f + .07f, .32f), .24f - i % 2 * .03f, .22f, 12);
        else at.Leaning(3, (one, i) => one.Rod(i == 0 ? red : Stuffs.Deal, default, new(0, 1.7f - i * .2f, 0), .035f)
            .Box(Stuffs.Iron, new(0, 1.68f - i * .2f, 0),
            new(.05f, .12f, .05f)));
    }
}

/// <summary>What hangs where trains were waited for.</summary>
public static class StationWalls
{
    static readonly Material
        iron = new() { Surface = SurfaceKind.Metal, Color = new(.1f, .2f, .16f), Shine = .5f, Wear = .5f }, cream = new() { Color = new(.72f, .66f, .5f) },
        sea = new() { Color = new(.16f, .36f, .42f) }, sun = new() { Color = new(.75f, .42f, .1f) }, rose = new() { Color = new(.6f, .2f, .18f) },
        sand = new() { Color = new(.62f, .5f, .3f) };

    public static readonly Action<Site> Bare = Traces.Of(1, Holidays, Teeth, Lines, Call);

    /// <summary>On shelves: what was left in trains. Each has a ticket with a day on it.</summary>
    public static readonly Action<Site> Kept = Traces.Of(1, Case, Hat, Case);

    static void Case(Site at)
    {
        // Everything else follows from this height: the middle at half of it puts the case on the
        // shelf, the handle goes .02 above the top, and the label at .6 of the way up.
        float high = at.Luck(.24f, .34f, 2);
        at.Box(at.Luck(3) < .5f ? rose : sea, new(0, high / 2, 0), new(.42f, high, .2f)).Box(Stuffs.Dark, new(0, high + .02f, 0), new(.12f, .03f, .03f))
            .Plate(cream, new(.1f, high * .6f, .102f), .08f, .12f);
    }

    /// <summary>
    /// The crown is .11 wide from its middle, so the ticket at z = .115 stands just before it. The
    /// brim begins at 0, on the shelf.
    /// </summary>
    static void Hat(Site at) => at.Tube(Stuffs.Dark, default, new(0, .015f, 0), .18f, sides: 12)
        .Tube(Stuffs.Dark, new(0, .015f, 0), new(0, .13f, 0), .11f, .1f, 12)
        .Plate(cream, new(0, .06f, .115f), .07f, .1f);

    /// <summary>The colours of the lines on which their owners drove.</summary>
    public static void Stripes(Site at, int which) =>
        at.Plate(which % 3 == 0 ? sea : sun, new(0, 1.27f, 0), .378f, .07f).Plate(cream, new(0, 1.19f, 0), .378f, .05f);

    /// <summary>Sun, sand and a deck chair. Only the footprints lead into the sea.</summary>
    static void Holidays(Site at)
    {
        var bill = at.Framed(new(-.45f, 1.6f, 0), 1.1f, 1.5f, iron, cream);
        bill.Plate(sea, new(0, -.05f, .001f), 1, .5f).Plate(sand, new(0, -.45f, .001f), 1, .32f).Plate(sun, new(0, .42f, .001f), 1, .45f)
            .Tube(cream, new(.2f, .4f, 0), new(.2f, .4f, .003f), .13f, sides: 16);
        // i % 2 sets the prints left and right by turns while they climb from -.55 to -.25. The
        // sand ends at -.29, so only the last one is in the sea.
        for (int i = 0; i < 6; i++) bill.Plate(Stuffs.Dark, new(i % 2 * .06f - .2f + i * .03f, -.55f + i * .06f, .003f), .025f, .045f);
        // The second Turned goes on from the first: 40 - 75 = -35 degrees. The two slats cross as
        // a folding chair does.
        bill.At(.25f, -.42f, .003f).Turned(roll: 40).Plate(rose, default, .05f, .3f).Turned(roll: -75).Plate(Stuffs.Dark, default, .025f, .26f);
        Small(at.At(.85f, 0, 0));
    }

    /// <summary>A smile for threepence.</summary>
    static void Teeth(Site at)
    {
        var bill = at.Framed(new(.45f, 1.6f, 0), 1.1f, 1.5f, iron, rose);
        bill.Tube(cream, new(0, .15f, 0), new(0, .15f, .002f), .42f, sides: 18).Plate(Stuffs.Dark, new(0, 0, .004f), .52f, .2f);
        // Eight teeth .062 apart are centred by -.217, half of 7 * .062. Upper ones end at .005
        // and lower ones begin at -.015, which leaves a dark line of the mouth between them.
        for (int i = 0; i < 8; i++)
            bill.Plate(cream, new(i * .062f - .217f, .045f, .006f), .05f, .08f).Plate(cream, new(i * .062f - .217f, -.05f, .006f), .05f, .07f);
        // somebody has cut the eyes out, from behind
        foreach (int side in (int[])[-1, 1]) bill.Tube(Stuffs.Dark, new(side * .15f, .3f, 0), new(side * .15f, .3f, .004f), .06f, sides: 10);
        bill.Plate(sun, new(0, -.52f, .002f), .8f, .16f);
        Small(at.At(-.85f, 0, 0));
    }

    /// <summary>What is left under a station's name: bills as high as the seats that stood there.</summary>
    public static void Below(Site at)
    {
        Material[] paints = [sea, sun, rose, iron];
        for (int i = 0; i < 4; i++)
        {
            float x = i * .95f - 1.42f;
            // Even bills are cream. Odd ones draw a ground from the four paints, and the cast
            // keeps the index from 0 to 3 as long as Luck stays below 1.
            var bill = at.Framed(new(x, 1.15f, 0), .68f, .92f, iron, i % 2 == 0 ? cream : paints[(int)(at.Luck(i) * 4)]);
            // Picture and strip take neighbouring paints, so they differ in each bill; % 4 brings
            // the last one back to sea. What comes after At is measured from .1 higher: the strip
            // given at -.3 is at -.2 on the bill, right below the picture, which ends at -.15.
            bill.Plate(paints[(i + 1) % 4], new(0, .1f, .001f), .56f, .5f).At(0, .1f, .002f).Bust(Stuffs.Dark, cream, .4f)
                .Plate(paints[i], new(0, -.3f, .001f), .56f, .08f).Plate(Stuffs.Dark, new(0, -.39f, .001f), .4f, .03f);
        }
    }

    /// <summary>
    /// A lesser bill that Holidays, Teeth and Call use to fill the wall beside their main piece. As
    /// callers move the site first, x is 0 here.
    /// </summary>
    static void Small(Site at)
    {
        var bill = at.Framed(new(0, 1.55f, 0), .55f, .8f, iron, at.Luck(4) < .5f ? sea : sun);
        bill.Plate(cream, new(0, .1f, .001f), .4f, .4f).At(0, .1f, .002f).Bust(Stuffs.Dark, rose, .36f).Plate(cream, new(0, -.42f, .001f), .38f, .07f);
    }

    /// <summary>All lines, with one stop that has been scratched out so often that the wall shows.</summary>
    static void Lines(Site at)
    {
        var map = at.Framed(new(0, 1.6f, 0), 2.3f, 1.2f, iron, cream);
        Material[] colors = [rose, sea, sun, iron];
        for (int i = 0; i < 4; i++)
        {
            float high = i * .24f - .36f;
            // Each line is .001 further out than the one before, so that they can cross without
            // sharing a depth. The far part turns about the bend at x = .3, by 45, 15, -15 and -45
            // degrees, and starts .025 before it to cover the joint.
            map.Plate(colors[i], new(-.35f, high, .001f + i * .001f), 1.3f, .035f).At(.3f, high, .001f + i * .001f).Turned(roll: 45 - i * 30)
                .Plate(colors[i], new(.3f, 0, 0), .65f, .035f);
            for (int stop = 0; stop < 6; stop++)
                map.Tube(Stuffs.Dark, new(stop * .22f - .95f, high, 0), new(stop * .22f - .95f, high, .006f), .026f, sides: 8);
        }
        map.At(-.07f, -.12f, .008f).Turned(roll: 20).Plate(Stuffs.Dark, default, .2f, .05f).Turned(roll: -47).Plate(Stuffs.Dark, default, .22f, .03f);
    }

    /// <summary>Its receiver hangs down, and is still warm.</summary>
    static void Call(Site at)
    {
        at.Box(iron, new(0, 1.5f, .07f), new(.36f, .55f, .13f)).Plate(cream, new(0, 1.66f, .137f), .26f, .13f)
            .Tube(Stuffs.Steel, new(0, 1.45f, .13f), new(0, 1.45f, .15f), .09f, sides: 12)
            .Tube(Stuffs.Dark, new(0, 1.45f, .14f), new(0, 1.45f, .16f), .05f, sides: 8);
        // The cord ends at the point where the receiver begins, (.2, .62, .12). Change both
        // together, or it hangs loose.
        at.Rod(Stuffs.Dark, new(.16f, 1.35f, .1f), new(.2f, .62f, .12f), .016f).Rod(Stuffs.Dark, new(.2f, .62f, .12f), new(.26f, .42f, .12f), .05f);
        at.Plate(cream, new(0, 2, .04f), .7f, .2f).Plate(rose, new(0, 2, .042f), .62f, .13f).Plate(cream, new(0, 2, .044f), .5f, .03f);
        Small(at.At(1.05f, 0, 0));
        Small(at.At(-1.05f, 0, 0));
    }

    /// <summary>Umbrellas that were left where two walls meet, or a bin that nobody empties.</summary>
    public static void Nook(Site at)
    {
        if (at.Luck(3) < .45f)
            at.Leaning(4, (one, i) => one.Rod(Stuffs.Dark, default, new(0, .9f, 0), .014f)
                .Tube(i % 2 == 0 ? Stuffs.Dark : rose, new(0, .12f, 0), new(0, .7f, 0),
                .02f, .05f, 7).Rod(Stuffs.Oak, new(0, .9f, 0), new(.06f, .95f, 0), .022f));
        else
        {
            at = at.At(.3f, 0, .3f);
            // The bin is open, and the dark disc at .6 serves as the top of what is in it. Its
            // radius of .22 fits within the wall, which is about .23 there.
            at.Tube(iron, default, new(0, .75f, 0), .2f, .24f, 12, false).Tube(Stuffs.Dark, new(0, .6f, 0), new(0, .61f, 0), .22f, sides: 12);
            // Five papers at .68, above that disc and below the rim at .75. The turn grows by 70
            // and the tilt by 9 degrees from one to the next, so no two lie alike.
            for (int i = 0; i < 5; i++) at.At(at.Luck(-.1f, .1f, i), .68f, at.Luck(-.1f, .1f, i + 7)).Turned(i * 70, 30 + i * 9)
                .Box(i % 2 == 0 ? cream : sun, default, new(.2f, .012f, .26f));
        }
    }
}
