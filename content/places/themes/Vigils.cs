/*
 * Dresses a wall and the floor before it with one of four scenes, chosen through Traces from a
 * shared list. Left offers them together with those of SickRoom, while Loft wraps each one so that
 * strips of daylight are drawn first and the scene after them on the same spot. The scenes build
 * with Z pointing away from the wall, and small steps in Z decide what covers what. They share
 * only the materials and take their variety from Luck.
 */
namespace HollowHunt;

/// <summary>What those have left beside sleepers who came to wake them, and what the sun finds of it.</summary>
public static class Vigils
{
    static readonly Material
        card = new() { Color = new(.8f, .74f, .6f) }, ink = new() { Color = new(.14f, .1f, .09f) },
        felt = new() { Surface = SurfaceKind.Cloth, Color = new(.24f, .15f, .11f) },
        wool = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .2f, .13f), Size = 2 },
        hide = new() { Color = new(.4f, .22f, .1f), Shine = .4f, Wear = .4f },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .7f }, red = new() { Color = new(.6f, .12f, .07f) },
        leaf = new() { Color = new(.25f, .32f, .14f) }, day = Stuffs.Glow(new(2.2f, 1.35f, .62f));

    /// <summary>
    /// Static fields are set in the order they are written, and the two public ones below read this
    /// list while they are being set. Moved below them, it would still be null at that point.
    /// </summary>
    static readonly Action<Site>[] kinds = [Clocks, Letters, Visitors, Days];

    /// <summary>At walls beside beds.</summary>
    public static readonly Action<Site> Left = Traces.Or(SickRoom.Left, .55f, kinds);

    /// <summary>Under the roof, where the boards have shrunk and let the morning in.</summary>
    public static readonly Action<Site> Loft = Traces.Of(1, [.. kinds.Select<Action<Site>, Action<Site>>(kind => at =>
    {
        // The light lies at .004, nearer the wall than the scenes' own things, so papers and
        // strokes cover it where they cross.
        Cracks(at);
        kind(at);
    })]);

    static void Cracks(Site at)
    {
        for (int i = 0; i < 6; i++)
        {
            float tall = at.Luck(.25f, .9f, i + 40);
            // The drawn height is that of the upper end, and half the length is taken off to get
            // the middle. Long and short cracks thus all begin between 2 and 2.3.
            at.Plate(day, new(at.Luck(-1.6f, 1.6f, i + 50), at.Luck(2, 2.3f, i + 60) - tall / 2, .004f), at.Luck(.006f, .014f, i + 70), tall);
        }
    }

    /// <summary>All wound up, all set for nine. Each has the name of whoever hoped.</summary>
    static void Clocks(Site at)
    {
        at.Board(SickRoom.Cane, 1.38f, 2.1f, .22f);
        for (int i = 0; i < 6; i++)
        {
            float round = at.Luck(.09f, .14f, i);
            // Adding the radius puts the lower rim at 1.42 for any size, and the feet go .02
            // further down, so large and small clocks stand on the same board.
            var one = at.At(i * .35f - .87f, 1.42f + round, .1f).Turned(at.Luck(-24, 24, i + 9));
            // The hand plates are centred on half their length, so both start at the middle of the
            // dial: the short one along X, the long one straight up. Dial and hands lie a few
            // thousandths apart to stay in order.
            one.Tube(i % 3 == 1 ? red : brass, new(0, 0, -.04f), new(0, 0, .04f), round, sides: 14)
                .Tube(card, new(0, 0, .04f), new(0, 0, .044f), round * .84f, sides: 14)
                .Plate(ink, new(round * .3f, 0, .047f), round * .6f, .014f).Plate(ink, new(0, round * .35f, .048f), .01f, round * .7f);
            foreach (int side in (int[])[-1, 1])
                one.Ball(brass, new(side * round * .5f, round * 1.05f, 0), new(.07f, .055f, .06f), 7)
                    .Rod(brass, new(side * round * .5f, -round * .8f, 0), new(side * round * .65f, -round - .02f, 0), .014f);
            // The tag repeats the clock's X and hangs at .225, just before a board that is .22
            // deep.
            at.At(i * .35f - .87f, 1.28f, .225f).Turned(roll: at.Luck(-9, 9, i + 20))
                .Plate(card, default, .14f, .08f).Plate(ink, new(0, 0, .002f), .09f, .008f);
        }
    }

    /// <summary>From home, one a week. The last ones are not addressed to him any more.</summary>
    static void Letters(Site at)
    {
        for (int i = 0; i < 14; i++)
        {
            // i % 5 is the column and i / 5 the row, so fourteen papers hang as five, five and
            // four. Neighbours can overlap once they are shifted and tilted; as their numbers
            // differ by 1 or 5, one is odd, and its extra .004 keeps them apart.
            var one = at.At(i % 5 * .42f - .86f + at.Luck(-.07f, .07f, i), 1.95f - i / 5 * .36f + at.Luck(-.05f, .05f, i + 20), .01f + i % 2 * .004f)
                .Turned(roll: at.Luck(-11, 11, i + 40));
            // Papers 1, 5, 9 and 13 are framed portraits, the rest are written on.
            bool isPicture = i % 4 == 1;
            one.Plate(isPicture ? wool : card, default, .3f, .22f).Plate(red, new(0, .09f, .003f), .025f, .025f);
            // The fourth line is about half as long and moved towards +X, like the end of a
            // letter.
            if (isPicture) one.Plate(card, new(0, -.01f, .002f), .25f, .17f).At(0, -.01f, .004f).Bust(felt, hide, .15f);
            else for (int line = 0; line < 4; line++) one.Plate(ink, new(line == 3 ? .05f : 0, .045f - line * .036f, .002f), line == 3 ? .12f : .23f, .007f);
        }
        at.At(0, 2.26f, .012f).Written(red, "COME HOME", .18f, 1.6f);
    }

    /// <summary>They only wanted to sit down for a moment.</summary>
    static void Visitors(Site at)
    {
        // The loop hands out hooks without a number, so they are counted here to choose cloth,
        // coat and trunk.
        int which = 0;
        foreach (var hook in at.Hooks(SickRoom.Cane, brass, 1.85f, 4, .5f))
        {
            var stuff = which % 2 == 0 ? felt : wool;
            // The third hook gets a hat but no coat.
            if (which != 2) hook.Tube(stuff, new(0, -.95f, .03f), new(0, -.1f, .03f), .2f, .12f, 8)
                .Tube(stuff, new(-.16f, -.2f, .03f), new(-.22f, -.75f, .05f), .06f, sides: 6)
                .Tube(stuff, new(.16f, -.2f, .03f), new(.22f, -.75f, .05f), .06f, sides: 6);
            hook.Tube(felt, new(0, .05f, .04f), new(0, .065f, .04f), .17f, sides: 12).Tube(felt, new(0, .065f, .04f), new(0, .18f, .04f), .11f, .095f, 12)
                .Tube(red, new(0, .067f, .04f), new(0, .095f, .04f), .113f, sides: 12);
            // The old value is tested and the count then goes up in either case, so hooks 0 and 2
            // go on to a trunk with which already at 1 and 3. The trunks therefore stand at -.75
            // and .25; the sum below counts on that increase.
            if (which++ % 2 == 1) continue;

            var trunk = at.At(which * .5f - 1.25f, 0, .24f).Turned(at.Luck(-12, 12, which));
            trunk.Box(hide, new(0, .19f, 0), new(.56f, .36f, .2f)).Rod(ink, new(-.08f, .4f, 0), new(.08f, .4f, 0), .03f)
                .Plate(card, new(.1f, .2f, .103f), .16f, .1f);
            foreach (int side in (int[])[-1, 1]) trunk.Box(brass, new(side * .18f, .34f, .102f), new(.05f, .06f, .01f));
        }
    }

    /// <summary>Counted on the wall, in fives. Whoever counted lay lower every week.</summary>
    static void Days(Site at)
    {
        for (int week = 0; week < 11; week++)
        {
            // Each week starts .085 lower, from 1.75 down to .9 for the last.
            var five = at.At(week * .29f - 1.45f, 1.75f - week * .085f, .006f).Turned(roll: at.Luck(-4, 4, week));
            // The last week has two strokes and no bar across, which makes 10 * 5 + 2 = 52 days in
            // all.
            for (int day = 0; day < (week == 10 ? 2 : 4); day++) five.Plate(ink, new(day * -.045f + .07f, at.Luck(-.01f, .01f, day), 0), .011f, .2f);
            if (week < 10) five.Turned(roll: 62).Plate(ink, new(0, 0, .001f), .011f, .27f);
        }
        // and brought to him, long ago
        at.Tube(card, new(-.6f, 0, .25f), new(-.6f, .3f, .25f), .07f, .1f, 9);
        for (int i = 0; i < 7; i++)
        {
            // Stem and blossom share this point. It lies at .42 or higher, above the rim of the
            // jug at .3, while the stems start at .26 inside it.
            Vector3 head = new(-.6f + at.Luck(-.24f, .24f, i + 20), at.Luck(.42f, .7f, i + 30), .25f + at.Luck(-.1f, .18f, i + 50));
            at.Rod(leaf, new(-.6f, .26f, .25f), head, .012f).Ball(i % 2 == 0 ? hide : red, head, new(.1f, .07f, .1f), 7);
        }
    }
}
