/*
 * Furnishes a library from simple shapes, in two ways. Private methods such as Spectacles and
 * Drawer are handed to Traces.Of as leftovers, while public extension methods set furniture on a
 * spot and return a Site for chaining. Apart from Catalogue, these return the frame they turned or
 * moved, so whatever is chained next lands in that frame. OpenBook serves both the reading table
 * and the large file on its desk.
 */
namespace HollowHunt;

/// <summary>What stands in a house where a life is a book, and what readers left there.</summary>
public static class Stacks
{
    /// <summary>From one floor to the next.</summary>
    public const float Storey = 2.8f;

    public static readonly Material
        Iron = new() { Surface = SurfaceKind.Metal, Color = new(.2f, .17f, .14f), SecondColor = new(.3f, .15f, .08f), Metal = .3f, Shine = .5f, Wear = .7f },
        Brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .7f },
        Walnut = new() { Surface = SurfaceKind.Wood, Color = new(.34f, .18f, .1f), Shine = .6f },
        Shade = new() { Color = new(.04f, .16f, .08f), Shine = .5f },
        Lit = Stuffs.Glow(new(.35f, 2.3f, .75f)), Bulb = Stuffs.Glow(new(4, 3.8f, 2.2f));

    static readonly Material
        card = new() { Surface = SurfaceKind.Plaster, Color = new(.68f, .58f, .41f), Wear = .2f }, ink = new() { Color = new(.13f, .08f, .06f) },
        red = new() { Color = new(.5f, .07f, .04f) }, glass = new() { Color = new(.3f, .27f, .2f), Shine = 1 },
        enamel = new() { Color = new(.76f, .69f, .54f), Shine = .7f, Wear = .4f },
            wool = new() { Surface = SurfaceKind.Cloth, Color = new(.38f, .27f, .18f) },
        tweed = new() { Surface = SurfaceKind.Cloth, Color = new(.45f, .36f, .25f) };

    /// <summary>
    /// The order matters: the first covers the table, the returns desk and the chair, the third
    /// binds the open books.
    /// </summary>
    static readonly Material[] leathers = [new() { Surface = SurfaceKind.Cloth, Color = new(.4f, .12f, .08f), Shine = .4f },
        new() { Surface = SurfaceKind.Cloth, Color = new(.46f, .27f, .13f), Shine = .4f },
            new() { Surface = SurfaceKind.Cloth, Color = new(.28f, .16f, .1f), Shine = .4f },
        new() { Surface = SurfaceKind.Cloth, Color = new(.56f, .41f, .22f), Shine = .4f }];

    /// <summary>
    /// Wraps round, so 5 gives the second leather. A negative kind leaves a negative remainder and
    /// throws.
    /// </summary>
    public static Material Leather(int kind) => leathers[kind % leathers.Length];

    /// <summary>Stops nobody.</summary>
    public static readonly Action<Site> Amid = Traces.Of(.6f, Spectacles, Soles, Pile), Left = Traces.Of(.85f, Ladder, Buttons, Drawer);

    /// <summary>Folded, side by side. Nobody needs them any more to read.</summary>
    static void Spectacles(Site at)
    {
        for (int i = 0; i < 8; i++)
        {
            var one = at.At(i * .24f - .85f, .03f, 1.25f).Turned(at.Luck(-9, 9, i));
            // The glass is slimmer than the rim but .002 longer at both ends, so it shows. Each
            // arm runs from its outer edge past the middle, which makes the pair look folded.
            foreach (int side in (int[])[-1, 1])
                one.Tube(Brass, new(side * .042f, .02f, 0), new(side * .042f, .02f, .008f), .034f, sides: 9)
                    .Tube(glass, new(side * .042f, .02f, -.002f), new(side * .042f, .02f, .01f), .028f, sides: 9)
                    .Rod(Brass, new(side * .075f, .03f, 0), new(side * -.03f, .025f, -.05f), .006f);
        }
    }

    /// <summary>Somebody stepped on the date stamp. He went to the shelf, and no farther.</summary>
    static void Soles(Site at)
    {
        for (int i = 0; i < 7; i++)
        {
            // Left and right alternate by the -1 or 1 from i % 2, at x .95 and 1.15, while each
            // step goes .5 farther.
            var one = at.At(1.05f + (i % 2 * 2 - 1) * .1f, .006f, i * .5f - 1.7f).Turned(at.Luck(-9, 9, i));
            // Sole and heel leave a gap of .035 between them for the arch.
            one.Box(ink, new(0, 0, .06f), new(.1f, .004f, .17f)).Box(ink, new(0, 0, -.1f), new(.075f, .004f, .08f));
        }
    }

    /// <summary>To be put back. One of them has a bookmark of hair.</summary>
    static void Pile(Site at)
    {
        for (int pile = 0; pile < 2; pile++)
        {
            // The fraction is cut off: a draw of 3.7 gives 8 books.
            int count = 5 + (int)at.Luck(0, 6, pile);
            for (int i = 0; i < count; i++)
            {
                // Books .056 thick rise in steps of .06, so they never cut into each other. The
                // paper is as large as the cover and shows at the edges by its small shift alone.
                // Adding 12 for the second pile keeps its turns from repeating the first's.
                var book = at.At(pile * .5f + .9f, .035f + i * .06f, 1.2f - pile * .2f).Turned(at.Luck(-24, 24, i + pile * 12));
                book.Box(Leather(i + pile), default, new(.32f, .056f, .23f)).Box(card, new(.006f, 0, .004f), new(.32f, .04f, .23f));
            }
        }
        // Even five books reach about .3, so a lock starting at .2 hangs from the side of the
        // first pile whatever its count.
        at.Rod(wool, new(.98f, .2f, 1.33f), new(1, .02f, 1.42f), .022f);
    }

    /// <summary>On its rungs hang gloves, as if somebody still held on.</summary>
    static void Ladder(Site at)
    {
        at = at.At(at.Luck(-.5f, .5f), 0, 0).Turned(pitch: 0);
        foreach (int side in (int[])[-1, 1]) at.Rod(Walnut, new(side * .22f, 0, .62f), new(side * .19f, 2.3f, .08f), .05f);
        // The rungs must follow the rails' lean: .54 back over 2.3 up makes .061 for each .26.
        // Change the rails and this changes too.
        for (int i = 0; i < 8; i++) at.Rod(Walnut, new(-.21f, .25f + i * .26f, .56f - i * .061f), new(.21f, .25f + i * .26f, .56f - i * .061f), .035f);
        foreach (int side in (int[])[-1, 1])
        {
            int rung = side < 0 ? 5 : 6;
            // The rung's own formula, but .03 farther forward, so the glove sits on its front.
            // Rungs 5 and 6 put the hands at 1.55 and 1.81.
            Vector3 hand = new(side * .1f, .25f + rung * .26f, .59f - rung * .061f);
            at.Ball(wool, hand, new(.1f, .07f, .08f), 8);
            for (int finger = 0; finger < 4; finger++) at.Rod(wool, hand + new Vector3(finger * .022f - .033f, 0, .02f),
                hand + new Vector3(finger * .022f - .033f, -.07f, 0), .018f);
        }
    }

    /// <summary>Bound in what each wore. They button.</summary>
    static void Buttons(Site at)
    {
        at.Box(Walnut, new(0, 1.12f, .15f), new(2.2f, .04f, .3f));
        for (int i = 0; i < 9; i++)
        {
            float high = at.Luck(.3f, .42f, i);
            // Stands on the shelf's top, 1.12 + .02. Two of the tallest leaning together by 3
            // degrees need .214 between centres, just within the .22 given; wider books or more
            // tilt would make them collide.
            var book = at.At(i * .22f - .9f, 1.14f, .17f).Turned(roll: at.Luck(-3, 3, i + 9));
            book.Box(i % 3 == 0 ? tweed : i % 3 == 1 ? wool : red, new(0, high / 2, 0), new(.17f, high, .24f));
            for (int button = 0; button < 3; button++) book.Ball(enamel, new(0, high * (.25f + .25f * button), .122f), new(.032f, .032f, .014f), 7);
        }
    }

    /// <summary>Pulled out as far as it goes, and farther: a card for each day.</summary>
    static void Drawer(Site at)
    {
        // Takes the same centre and size as the walnut box below; change both together.
        at.Solid(new(0, .62f, .24f), new(1.5f, 1.24f, .46f), Ground.Wood);
        at.Box(Walnut, new(0, .62f, .24f), new(1.5f, 1.24f, .46f));
        for (int i = 0; i < 20; i++)
        {
            Vector3 front = new(i % 5 * .29f - .58f, .16f + i / 5 * .29f, .475f);
            // Leaves out the drawer that is pulled open: 12 is column 2, row 2, so x 0 and y .74,
            // where the black plate below fills the hole. Moving one means moving the other.
            if (i == 12) continue;

            at.Plate(Stuffs.Oak, front, .26f, .25f).Plate(card, front + new Vector3(0, .04f, .002f), .12f, .06f)
                .Ball(Brass, front + new Vector3(0, -.05f, .01f), new(.03f), 6);
        }
        // The box starts at z .47, the cabinet's front, so all its .66 is outside. The cards stand
        // .04 above its rim.
        at.Plate(Hideouts.Black, new(0, .74f, .476f), .26f, .25f).Box(Stuffs.Oak, new(0, .68f, .8f), new(.24f, .16f, .66f))
            .Box(card, new(0, .73f, .8f), new(.2f, .14f, .62f));
        // Each card lies .001 higher than the last, so overlapping ones don't share a plane.
        for (int i = 0; i < 14; i++) at.At(at.Luck(-.35f, .35f, i), .012f + i * .001f, 1.1f + at.Luck(0, .5f, i + 20)).Turned(at.Luck(0, 180, i))
            .Box(card, default, new(.13f, .003f, .08f));
    }

    /// <summary>Drawers full of names; the spot's back is to a wall.</summary>
    public static Site Catalogue(this Site at, float wall)
    {
        // Drawer builds forward from its origin, its back at z .01, so moving it by -wall sets it
        // against a wall that far behind the spot. The caller gets the spot back unmoved.
        Drawer(at.At(0, 0, -wall));
        return at;
    }

    /// <summary>For six readers, with a lamp for each two, who have all got up at the same moment.</summary>
    public static Site ReadingTable(this Site at)
    {
        at = at.North().Turned(90);
        at.Table(Walnut, 3.4f, 1.3f).Box(leathers[0], new(0, .752f, 0), new(3.2f, .006f, 1.1f));
        for (int i = 0; i < 3; i++)
        {
            float x = i * 1.1f - 1.1f;
            at.Tube(Brass, new(x, .75f, 0), new(x, 1.22f, 0), .014f, sides: 6).Tube(Brass, new(x, .75f, 0), new(x, .77f, 0), .1f, sides: 10);
            ReadingLamps.Lamp(at.At(x, 1.16f, -.2f));
            foreach (int side in (int[])[-1, 1])
            {
                // The side's sign picks the long edge, and the half turn makes the two rows face
                // opposite ways.
                at.At(x, 0, side * at.Luck(.9f, 1.1f, i * 2 + side)).Turned((side > 0 ? 180 : 0) + at.Luck(-25, 25, i + side * 4))
                    .Chair(Walnut, at.Luck(i + side * 5 + 20) < .12f);
                if (at.Luck(i * 2 + side + 30) < .7f) at.At(x + .05f, .765f, side * .36f).Turned(at.Luck(-12, 12, i)).OpenBook();
            }
        }
        return at;
    }

    /// <summary>
    /// Lies flat around its origin, so the caller chooses height and tilt. Size scales cover and
    /// leaves.
    /// </summary>
    static Site OpenBook(this Site at, float size = 1)
    {
        at.Box(leathers[2], default, new(.42f * size, .012f, .3f * size));
        foreach (int side in (int[])[-1, 1])
        {
            var leaf = at.At(side * .1f * size, .018f * size, 0).Turned(roll: side * 5);
            leaf.Box(card, default, new(.2f * size, .02f * size, .28f * size));
            // Larger books get no strokes; YourFile writes real words on its own. The strokes are
            // measured for size 1 and don't scale.
            if (size > 1) continue;

            for (int line = 0; line < 6; line++) leaf.Turned(pitch: -90).Plate(ink, new(0, line * .035f - .09f, .0125f), .14f, .008f);
        }
        return at;
    }

    /// <summary>Yours. It is open at today.</summary>
    public static Site YourFile(this Site at)
    {
        at = at.North().Turned(180);
        at.Rod(Walnut, default, new(0, 1.05f, 0), .12f).Box(Walnut, new(0, .04f, 0), new(.7f, .08f, .6f))
            .Solid(new(0, .6f, 0), new(.9f, 1.2f, .6f), Ground.Wood);
        var desk = at.At(0, 1.16f, .02f).Turned(pitch: 32);
        // At 2.7 the cover is 1.13 by .81, which still fits the desk's top.
        desk.Box(Walnut, new(0, -.03f, 0), new(1.25f, .04f, .86f)).OpenBook(2.7f);
        // The pages' centres lie at .1 * 2.7 = .27 on either side of the fold, so this number
        // follows the book's size.
        Write(desk, .27f, "You stand among books", "and read this.");
        Write(desk, -.27f, "Fetched today by", "whoever is behind you.");
        // Returns the lamp's frame, above the desk and pitched down, not the desk's.
        return at.Turned(180).At(0, 2.5f, -1.2f).Turned(pitch: 60).Shines();
    }

    /// <summary>
    /// Expects the tilted desk's frame. At .112 the words clear the leaves, whose raised edges
    /// reach about .1, and .46 keeps them within a page .54 wide.
    /// </summary>
    static void Write(Site desk, float x, params string[] lines)
    {
        for (int i = 0; i < lines.Length; i++)
            desk.Put(new("Words")
            {
                Position = new(x, .112f, i * .075f - .14f), Angles = new(90, 180, 0),
                Parts = [new WorldText { Text = lines[i], Size = .046f, Widest = .46f, Color = new(.14f, .08f, .06f) }]
            });
    }

    static Site Shines(this Site at)
    {
        at.Lit(Lamps.Warm, 5, 6, 70, 30);
        return at;
    }

    /// <summary>Where lives are handed back. It has not been closed for years.</summary>
    public static Site ReturnsDesk(this Site at)
    {
        at = at.North();
        at.Block(Walnut, new(0, .55f, 0), new(3.2f, 1.1f, .6f), Ground.Wood).Box(leathers[0], new(0, 1.105f, 0), new(3.3f, .02f, .7f));
        // The five panels are symmetrical about the middle, so after a half turn the same numbers
        // dress the back.
        for (int i = 0; i < 5; i++) at.Plate(Stuffs.Oak, new(i * .62f - 1.24f, .55f, .303f), .5f, .8f).Turned(180)
            .Plate(Stuffs.Oak, new(i * .62f - 1.24f, .55f, .303f), .5f, .8f);
        // i / 6 is the same for six books, so they share one x and form a stack: six, six, then
        // four.
        for (int i = 0; i < 16; i++) at.At(at.Luck(-1.3f, -.4f, i / 6), 1.15f + i % 6 * .055f, at.Luck(-.1f, .1f, i)).Turned(at.Luck(-20, 20, i))
            .Box(Leather(i), default, new(.3f, .052f, .22f));
        at.Tube(Walnut, new(.7f, 1.11f, 0), new(.7f, 1.25f, 0), .03f, .045f, 8).Box(red, new(.95f, 1.13f, 0), new(.2f, .03f, .14f));
        return at;
    }

    /// <summary>Along the edge of a floor, over the hall; the higher, the larger.</summary>
    public static Site Quiet(this Site at, int floor)
    {
        // Floor 0 gives letters of .12; floor 2 gives .3 on a board of 2.28 by .57. Up to floor 5
        // the board's lower edge stays above the spot, as its centre is fixed at .62.
        float size = .12f + .09f * floor, wide = size * 7.6f, high = size * 1.9f;
        at = at.North().Turned(180).At(0, .62f, .07f);
        at.Box(Walnut, default, new(wide + .1f, high + .1f, .03f)).Plate(enamel, new(0, 0, .017f), wide, high);
        at.Put(new("Words")
        {
            Position = new(0, 0, .025f), Angles = new(0, 180, 0), Parts = [new WorldText { Text = "QUIET, PLEASE", Size = size,
                Color = new(.42f, .07f, .04f) }]
        });
        return at;
    }

    /// <summary>The largest of the signs was chained to it, so that it stays. So was whoever sat there.</summary>
    public static Site LibrariansChair(this Site at)
    {
        // A half turn and 16 degrees more, so it stands askew. The chain below and the returned
        // Site share this angle.
        at = at.North().Turned(196);
        at.Box(Walnut, new(0, .5f, 0), new(.9f, .1f, .8f)).Box(leathers[0], new(0, .57f, .02f), new(.78f, .08f, .68f))
            .Box(Walnut, new(0, 1.25f, -.38f), new(.9f, 1.45f, .08f))
            .Box(leathers[0], new(0, 1.2f, -.33f), new(.68f, 1.05f, .05f));
        foreach (int side in (int[])[-1, 1])
        {
            at.Box(Walnut, new(side * .45f, .8f, 0), new(.08f, .06f, .8f));
            // The legs run on up to .8 and so carry the arms as well.
            foreach (int end in (int[])[-1, 1]) at.Rod(Walnut, new(side * .42f, 0, end * .36f), new(side * .42f, .8f, end * .36f), .07f);
        }
        // each link lies across the one before; the last is bent open
        for (int i = 0; i < 15; i++)
        {
            // The chain falls .1 a link from .43; from the fifth link on, Max holds it at .03 and
            // it trails along the floor, the sine swinging it .12 to either side.
            Vector3 here = new(.5f + i * .075f, .03f + MathF.Max(0, .4f - i * .1f), .2f + .12f * MathF.Sin(i * .7f));
            at.At(here).Turned(i * 23, 0, i % 2 * 90).Tube(Stuffs.Steel, new(-.045f, 0, 0), new(.045f, 0, 0), .026f, sides: 6, closed: false);
        }
        return at.Solid(new(0, .9f, 0), new(.95f, 1.8f, .85f), Ground.Wood);
    }
}
