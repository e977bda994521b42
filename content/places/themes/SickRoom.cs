/*
 * Furnishes a sanatorium out of simple shapes: beds, curtains, baths, chairs and small things
 * along the walls. Methods that return a Site can be chained, but many move or turn the spot first
 * and hand back the changed one. The plain ones are called with a Site for their looks alone, and
 * six of them are gathered in a list from which Left is made. Luck varies the pieces, asked with a
 * different number for each use. Cloth sways and the gong swings, so these are built in callbacks,
 * in the frame of the moving part. GongStroke is the one part with a state of its own: it plays
 * the stroke, calls hunters and swings the gong.
 */
namespace HollowHunt;

/// <summary>What stands in a house where people lie in the sun until they are well, and what those left who came to wake them.</summary>
public static class SickRoom
{
    /// <summary>
    /// Three materials that are open to other classes as well; a change here shows wherever they
    /// are used.
    /// </summary>
    public static readonly Material
        Linen = new() { Surface = SurfaceKind.Cloth, Color = new(.8f, .76f, .68f), Size = 2 },
        Enamel = new() { Color = new(.78f, .75f, .67f), Shine = .9f, Wear = .4f },
        Cane = new() { Surface = SurfaceKind.Wood, Color = new(.56f, .38f, .19f), Shine = .3f };

    /// <summary>
    /// sunny and lit are the same cloth with a weak and a strong glow, and Sheet takes lit when
    /// somebody is behind it. shade glows faintly itself, so that a shadow looks like cloth with
    /// less light and not like a black hole.
    /// </summary>
    static readonly Material
        // the sun stands behind it
        sunny = new() { Surface = SurfaceKind.Cloth, Color = new(.82f, .74f, .6f), Size = 2, Glow = new(.2f, .145f, .08f) },
        // a night light does, that nobody has put out
        lit = new() { Surface = SurfaceKind.Cloth, Color = new(.82f, .66f, .42f), Size = 2, Glow = new(.62f, .34f, .1f) },
        blanket = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .2f, .13f), Size = 2 },
        stripe = new() { Surface = SurfaceKind.Cloth, Color = new(.62f, .5f, .36f), Size = 2 },
        chrome = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .52f, .47f), Metal = .7f, Shine = .8f },
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .7f },
        rubber = new() { Color = new(.42f, .12f, .07f), Shine = .5f }, ink = new() { Color = new(.14f, .1f, .09f) },
        red = new() { Color = new(.55f, .09f, .05f) },
        egg = new() { Color = new(.7f, .5f, .34f), Shine = .4f }, glass = new() { Color = new(.34f, .17f, .07f), Shine = 1 },
        hollow = new() { Surface = SurfaceKind.Cloth, Color = new(.24f, .13f, .08f) },
        shade = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .4f, .28f), Glow = new(.05f, .035f, .02f) },
        skin = new() { Color = new(.5f, .36f, .26f) };

    /// <summary>
    /// This has to stand above Left: static fields are filled from top to bottom, and Left would
    /// otherwise be given null instead of the list.
    /// </summary>
    static readonly Action<Site>[] kinds = [Charts, Trays, Medicines, Warmers, Bells, Canes];

    /// <summary>What is left along its walls.</summary>
    public static readonly Action<Site> Left = Traces.Of(.7f, kinds);

    /// <summary>A fever, day by day. It ends in a straight line, and somebody has gone on writing.</summary>
    public static void Charts(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            // The boards hang .95 apart, with the middle one on the spot, each tilted a little by
            // its own number.
            var one = at.At(i * .95f - .95f, 1.55f, .03f).Turned(roll: at.Luck(-3, 3, i));
            // What lies on the board is stacked by Z: the board's face is at .015, the paper at
            // .017, the ruled lines at .0185 and the curve at .022. Equal values would flicker.
            one.Box(Cane, default, new(.74f, .95f, .03f)).Plate(Enamel, new(0, -.03f, .017f), .66f, .82f).Box(chrome, new(0, .44f, .02f), new(.2f, .07f, .03f));
            float last = .1f;
            // The first five days go up and down by luck. Day 5 drops from wherever day 4 ended to
            // -.26, and days 6 to 8 stay there, which draws the flat end.
            for (int day = 0; day < 9; day++)
            {
                // i * 9 + day gives each day of each board its own number, so the three fevers
                // differ.
                float next = day < 5 ? at.Luck(-.2f, .28f, i * 9 + day) : -.26f;
                // X falls from .28 to -.305 as the days go by, because somebody who faces the wall
                // sees -X on his right. So the curve reads from left to right.
                Vector3 from = new(.28f - day * .065f, last, .022f), to = new(.28f - (day + 1) * .065f, next, .022f);
                one.Rod(red, from, to, .012f);
                // The next stretch starts where this one ended; without it the curve would fall
                // apart.
                last = next;
            }
            for (int line = 0; line < 4; line++) one.Plate(ink, new(0, .24f - line * .16f, .0185f), .62f, .005f);
        }
    }

    /// <summary>Breakfast, brought up and brought up again.</summary>
    public static void Trays(Site at)
    {
        for (int i = 0; i < 5; i++)
        {
            // The trays are .13 apart, and each is shifted and turned a little, so the pile looks
            // unsteady.
            var tray = at.At(at.Luck(-.03f, .03f, i), .03f + i * .13f, .4f).Turned(at.Luck(-9, 9, i));
            tray.Box(Cane, default, new(.62f, .03f, .42f)).Tube(Enamel, new(.15f, .015f, 0), new(.15f, .03f, 0), .11f, sides: 12)
                .Tube(Enamel, new(-.15f, .015f, .05f), new(-.15f, .07f, .05f), .025f, .035f, 8).Ball(egg, new(-.15f, .085f, .05f), new(.05f, .07f, .05f), 7);
            // The pot is .17 high and would go through the next tray, so it stands on the top one
            // alone.
            if (i == 4) tray.Tube(Enamel, new(.02f, .02f, -.1f), new(.02f, .17f, -.1f), .05f, .035f, 9)
                .Rod(chrome, new(0, .03f, .14f), new(.16f, .03f, .15f), .012f);
        }
    }

    /// <summary>To be taken before waking.</summary>
    public static void Medicines(Site at)
    {
        at.Box(Cane, new(0, 1.2f, .13f), new(2, .035f, .24f)).Box(Cane, new(0, 1.62f, .13f), new(2, .035f, .24f));
        for (int i = 0; i < 16; i++)
        {
            // Eight bottles to a shelf: the remainder gives the place from -.84 to .84, and i
            // below 8 the lower shelf. foot is just on top of the boards. The highest bottle with
            // its stopper ends at 1.53, still under the upper shelf.
            float x = i % 8 * .24f - .84f, foot = i < 8 ? 1.22f : 1.64f, high = at.Luck(.12f, .26f, i);
            // A missing bottle leaves its gap, since the places are counted by i and not by what
            // stands there. The numbers from 20 on keep this apart from the heights.
            if (at.Luck(i + 20) < .2f) continue;

            at.Tube(glass, new(x, foot, .13f), new(x, foot + high, .13f), .05f, sides: 7)
                .Tube(Enamel, new(x, foot + high, .13f), new(x, foot + high + .05f, .13f), .025f, sides: 6)
                .Plate(Enamel, new(x, foot + high * .45f, .182f), .06f, high * .45f);
        }
    }

    /// <summary>Hung up to dry, still warm.</summary>
    public static void Warmers(Site at)
    {
        at.Tube(chrome, new(-1.1f, 1.75f, .12f), new(1.1f, 1.75f, .12f), .018f, sides: 6);
        for (int i = 0; i < 6; i++)
        {
            // The spot is on the rail, so the bottles are built downwards from it and turn about
            // the point they hang from.
            var one = at.At(i * .38f - .95f, 1.74f, .12f).Turned(at.Luck(-9, 9, i));
            one.Tube(Enamel, new(0, -.1f, 0), new(0, -.03f, 0), .025f, sides: 6).Ball(rubber, new(0, -.3f, 0), new(.23f, .42f, .09f), 8);
        }
    }

    /// <summary>Handbells, one from everybody who tried.</summary>
    public static void Bells(Site at)
    {
        for (int i = 0; i < 8; i++)
        {
            // Its numbers start at 9, while the turns use 0 to 7, so which way a bell points
            // doesn't decide whether it lies.
            bool lies = at.Luck(i + 9) < .5f;
            // A bell that lies is raised by .07, nearly the radius of its rim, or half of it would
            // be in the floor. i / 4 divides whole numbers, so it is 0 for the first row and 1 for
            // the second.
            var one = at.At(i % 4 * .4f - .6f, lies ? .07f : 0, .22f + i / 4 * .33f).Turned(at.Luck(0, 360, i), lies ? 84 : 0);
            one.Tube(brass, default, new(0, .11f, 0), .08f, .035f, 9).Tube(Cane, new(0, .11f, 0), new(0, .26f, 0), .016f, .022f, 6);
        }
    }

    /// <summary>Nobody has gone far without his stick.</summary>
    public static void Canes(Site at)
    {
        at.Tube(brass, new(0, .02f, .3f), new(0, .5f, .3f), .17f, .2f, 12, false);
        for (int i = 0; i < 7; i++)
        {
            // The feet stay within .1 of the middle both ways, so at most .14 away, inside the
            // stand's radius of .17. The tilt is at least 2 degrees, so that no stick stands quite
            // straight.
            var one = at.At(at.Luck(-.1f, .1f, i), 0, .3f + at.Luck(-.1f, .1f, i + 9)).Turned(at.Luck(0, 360, i), at.Luck(2, 9, i));
            one.Rod(Cane, new(0, .05f, 0), new(0, .92f, 0), .025f).Rod(i % 2 == 0 ? ink : Cane, new(-.02f, .92f, 0), new(.12f, .94f, 0), .03f);
        }
    }

    /// <summary>Wound up this morning, like every morning; it hangs from the ceiling, so that everybody sees that it is nine.</summary>
    public static Site NineOClock(this Site at, float ceiling)
    {
        // From here on heights count from the clock's middle, which is why the rod ends at ceiling
        // - 2.42. The caller gets this raised spot back.
        at = at.At(0, 2.42f, 0);
        at.Rod(brass, new(0, .3f, 0), new(0, ceiling - 2.42f, 0), .03f).Tube(Cane, new(0, 0, -.07f), new(0, 0, .07f), .34f, sides: 20);
        foreach (int side in (int[])[0, 180])
        {
            // One face for each side, built in layers from .08 to .087 so that the hands lie
            // before the marks. The short hand points to +X, which is left for whoever looks at
            // it, and the long one up: nine o'clock. Both are fixed plates, so the clock ticks
            // without moving on.
            var face = at.Turned(side);
            face.Tube(Enamel, new(0, 0, .07f), new(0, 0, .08f), .29f, sides: 20);
            // Each mark is turned about the middle first and then put .24 up, so the twelve stand
            // in a ring, 30 degrees apart.
            for (int hour = 0; hour < 12; hour++) face.At(0, 0, .083f).Turned(roll: hour * 30).Plate(ink, new(0, .24f, 0), .015f, .05f);
            // seen from before, right is at -X
            face.Plate(ink, new(.08f, 0, .085f), .17f, .026f).Plate(ink, new(0, .11f, .087f), .018f, .23f);
        }
        return at.Hum(ticks, .35f, 9);
    }

    /// <summary>
    /// One second of sound with two knocks, the second lower and softer. They start at .01 and .51,
    /// half a second apart, and First(1) cuts the whole to a full second, so the beat stays even
    /// when it is repeated.
    /// </summary>
    static readonly Sound ticks = new("ward clock", () => Wave.Silence(1).With(Knocks.Steel.Struck(3200, 2, 1.5f).First(.06f), 1, .01f)
        .With(Knocks.Steel.Struck(2600, 3, 1.3f).First(.06f), .7f, .51f).First(1).Loud(-33).Samples);

    /// <summary>Two beds along the wall behind the spot, with curtains that sway after whoever has passed. Somebody lies in each: he came to wake the one
    /// before.</summary>
    /// <param name="isYours">The second one is free, and turned down.</param>
    public static Site Beds(this Site at, float wall, bool isYours = false)
    {
        foreach (int side in (int[])[-1, 1])
        {
            // The head of the bed is at -Z, towards the wall; the frame there ends about .08
            // before it.
            var bed = at.At(side * .98f, 0, -wall + 1.08f);
            // Only the bed at +X can be free, so the other has a sleeper even when isYours is set.
            bool free = isYours && side > 0;
            bed.Box(Linen, new(0, .52f, 0), new(.94f, .16f, 1.95f)).Box(Linen, new(0, .66f, -.72f), new(.7f, .14f, .42f))
                .Solid(new(0, .35f, 0), new(.96f, .7f, 2), Ground.Wood);
            // The outer two of five rods are the posts: they are thicker and start at the floor,
            // the inner ones at .45. The end at the wall is 1.15 high, the foot .9.
            foreach (int end in (int[])[-1, 1])
                for (int i = -2; i <= 2; i++)
                    bed.Rod(Enamel, new(i * .23f, MathF.Abs(i) == 2 ? 0 : .45f, end * 1), new(i * .23f, end < 0 ? 1.15f : .9f, end * 1),
                        MathF.Abs(i) == 2 ? .05f : .025f);
            foreach (int end in (int[])[-1, 1]) bed.Rod(Enamel, new(-.48f, end < 0 ? 1.15f : .9f, end), new(.48f, end < 0 ? 1.15f : .9f, end), .045f);
            if (free) bed.At(0, .63f, .2f).Turned(pitch: 5).Box(blanket, new(0, 0, .2f), new(.98f, .05f, 1.1f))
                .Box(Linen, new(0, .03f, -.35f), new(.98f, .05f, .3f));
            else Sleeper(bed);
            // The card hangs outside on the foot, where it is read from the room; its text lies
            // .01 before the plate and is turned by 180 degrees to face that way. A free bed says
            // YOU, another takes a name by Luck, which has to stay below 1 to stay inside the
            // list.
            bed.Box(Enamel, new(0, .7f, 1.04f), new(.5f, .2f, .02f)).Put(new("Card")
            {
                Position = new(0, .7f, 1.06f), Angles = new(0, 180, 0),
                Parts = [new WorldText
                {
                    Text = free ? "YOU" : visitors[(int)(bed.Luck(5) * visitors.Length)], Size = .1f, Widest = .46f, Color = new(.16f, .1f, .08f)
                }]
            });
        }
        // Turned by 90 degrees, this curtain runs between the two beds, away from the wall. It has
        // a shadow when Luck(30) is below .6.
        at.At(0, 0, -wall + 1.15f).Turned(90).Curtain(2, at.Luck(30) < .6f);
        // A second curtain may hang across the foot of one bed. Three numbers decide separately
        // whether it is there, before which bed, and whether somebody stands behind it.
        if (at.Luck(31) < .75f) at.At(at.Luck(32) < .5f ? .98f : -.98f, 0, -wall + 2.4f).Curtain(1.5f, at.Luck(33) < .5f);
        // at has not been moved here, so the caller goes on from the original spot and not from
        // the beds.
        return at;
    }

    static readonly string[] visitors = ["NIGHT NURSE", "DAY NURSE", "DOCTOR", "MILKMAN", "HIS SON", "CONSTABLE", "2ND CONSTABLE"];

    /// <summary>Under the blanket, up to the hair; his boots are still on.</summary>
    static void Sleeper(Site bed)
    {
        // How far he lies to one side. Body and head take all of it and the legs half, so he looks
        // bent and not just pushed over.
        float turned = bed.Luck(-.12f, .12f, 2);
        bed.Ball(blanket, new(turned, .68f, -.12f), new(.62f, .34f, .8f), 10).Ball(blanket, new(turned * .5f, .64f, .38f), new(.5f, .27f, 1.1f), 10)
            .Box(blanket, new(0, .61f, .2f), new(1, .03f, 1.5f)).Box(Linen, new(0, .64f, -.48f), new(1, .05f, .24f))
            .Ball(skin, new(turned, .79f, -.7f), new(.2f, .2f, .25f), 9).Ball(ink, new(turned, .82f, -.76f), new(.22f, .2f, .22f), 9);
        foreach (int side in (int[])[-1, 1])
            bed.Box(ink, new(side * .1f, .68f, .94f), new(.1f, .25f, .1f)).Box(ink, new(side * .1f, .78f, 1), new(.1f, .1f, .2f));
    }

    /// <summary>On a rail, so wide across the spot; whoever is behind it is only a shadow.</summary>
    /// <param name="hasShadow">And somebody is.</param>
    public static Site Curtain(this Site at, float width, bool hasShadow = false)
    {
        // The rail's height above the floor. Inside the callback it is zero, so what hangs there
        // has negative heights.
        const float top = 2.15f;
        at.Rod(chrome, new(-width / 2, top, 0), new(width / 2, top, 0), .025f);
        // The first value is a point one metre above the floor, written in the rail's frame: 1 -
        // 2.15 is -1.15. The reach beside it grows with the width.
        at.At(0, top, 0).Swaying(new(0, 1 - top, 0), width * .55f, own =>
        {
            // One fold for each full .25 metres: 8 for a width of 2, and 6 for 1.5. Below .25
            // there are none, and the loop with its division is skipped.
            int folds = (int)(width / .25f);
            // The folds turn 20 degrees one way and then the other. A turned fold covers less
            // width, so each is 1.12 times as wide: .28 instead of .25, which still covers .26
            // after the turn and leaves no slits.
            for (int i = 0; i < folds; i++)
                own.At((i + .5f) * width / folds - width / 2, 0, 0).Turned(i % 2 * 40 - 20)
                    .Box(sunny, new(0, .16f - top / 2, 0), new(width / folds * 1.12f, top - .34f, .012f));
            // This leaves just the callback; the collider below is put up with or without a
            // shadow.
            if (!hasShadow) return;

            // The shadow is drawn on both sides, since flat shapes on one would be hidden by the
            // cloth from the other. The folds reach about .054 out, so .055 is just enough to lie
            // before them.
            foreach (int face in (int[])[0, 180])
            {
                var seen = own.Turned(face);
                // leaning a little forward, to listen
                seen.Ball(shade, new(.02f, -1.28f, .055f), new(.62f, .86f, .02f), 14).Ball(shade, new(-.05f, -.76f, .058f), new(.23f, .3f, .02f), 12)
                    .Ball(shade, new(-.02f, -.93f, .055f), new(.14f, .26f, .02f), 8);
            }
        });
        // The collider belongs to the spot and not to the swaying part, so it keeps still while
        // the cloth moves. It covers the height from .25 to 2.15.
        at.Put(new("Hides") { Layer = GameLayers.OpenDoors, Parts = [new BoxCollider { Center = new(0, 1.2f, 0), Size = new(width, 1.9f, .06f) }] });
        return at;
    }

    /// <summary>A sheet on a line, from one post to the next, across the spot. One runs through it, and it tells everybody.</summary>
    public static void Sheet(Site at)
    {
        const float top = 2.2f;
        at.Rod(Cane, new(-1.95f, 0, 0), new(-1.95f, 2.3f, 0), .07f).Rod(Cane, new(1.95f, 0, 0), new(1.95f, 2.3f, 0), .07f)
            .Rod(Linen, new(-2, top, 0), new(2, top, 0), .02f);
        // Two sheets share the line, and each sways for itself, so one can move while the other
        // hangs still.
        foreach (int side in (int[])[-1, 1])
        {
            // The height of the hem above the floor. side + 2 gives 1 and 3, and side + 6 below
            // gives 5 and 7, so neither sheet shares a number with the other.
            float low = at.Luck(.2f, .5f, side + 2);
            bool hasShadow = at.Luck(side + 6) < .4f;
            at.At(side * .93f, top, 0).Swaying(new(0, 1 - top, 0), 1.05f, own =>
            {
                for (int i = 0; i < 5; i++)
                {
                    // The folds are .36 apart and .38 wide; turned by 11 degrees they still cover
                    // .373, so they overlap.
                    var fold = own.At(i * .36f - .72f, 0, 0).Turned(i % 2 * 22 - 11);
                    // The cloth hangs from the line down to low. With low at .3 it is 1.9 long and
                    // its middle is .95 below the line.
                    fold.Box(hasShadow ? lit : sunny, new(0, (low - top) / 2, 0), new(.38f, top - low, .012f));
                    // the house's mark, so that nothing is taken home
                    if (!hasShadow) fold.Box(blanket, new(0, low - top + .16f, 0), new(.382f, .035f, .016f));
                }
                for (int i = 0; i < 3; i++) own.Box(Cane, new(i * .8f - .8f, .02f, 0), new(.03f, .12f, .05f));
                if (hasShadow) Waits(own);
            });
        }
        // One collider for both sheets, from .45 to 2.15 high. Like the curtain's, it doesn't
        // sway.
        at.Put(new("Hides") { Layer = GameLayers.OpenDoors, Parts = [new BoxCollider { Center = new(0, 1.3f, 0), Size = new(3.8f, 1.7f, .06f) }] });
    }

    /// <summary>On a chair, bent over somebody who lies there: a shadow on both sides of a sheet that hangs from the spot.</summary>
    static void Waits(Site sheet)
    {
        // Called from inside Sheet's callback, so the shadow sways with the cloth. Heights count
        // down from the line.
        foreach (int face in (int[])[0, 180])
        {
            var seen = sheet.Turned(face);
            // Turning by 180 degrees swaps left and right, and way swaps them back. So x = .3 is
            // the same place on the sheet from both sides, and the two shadows cover each other.
            float way = face == 0 ? 1 : -1;
            seen.Ball(shade, new(way * .3f, -1.1f, .05f), new(.42f, .8f, .02f), 14).Ball(shade, new(way * .1f, -.64f, .053f), new(.25f, .3f, .02f), 12)
                .Ball(shade, new(way * .2f, -.8f, .05f), new(.2f, .26f, .02f), 8).Ball(shade, new(way * .08f, -1.42f, .053f), new(.66f, .2f, .02f), 10)
                .Plate(shade, new(way * .3f, -1.6f, .06f), .42f, .08f).Plate(shade, new(way * .52f, -1.25f, .06f), .04f, .8f);
        }
    }

    /// <summary>Two chairs of cane that look at the sea, each with a blanket tucked round nobody.</summary>
    public static Site DeckChairs(this Site at)
    {
        // North comes before the rest, so the half turn below counts from its heading and not from
        // the way the spot happens to look. The caller gets the turned spot back.
        at = at.North();
        foreach (int side in (int[])[-1, 1])
        {
            var chair = at.At(side * .95f, 0, at.Luck(-.3f, .1f, side + 2)).Turned(180 + at.Luck(-7, 7, side + 5));
            // The back is tilted about its lower edge, where it meets the seat; its middle is .5
            // away from there, so its length can change without opening the joint.
            chair.At(0, .42f, -.35f).Turned(pitch: -58).Box(Cane, new(0, 0, -.5f), new(.66f, .05f, 1.05f)).Box(stripe, new(0, .04f, -.5f), new(.5f, .04f, 1));
            chair.Box(Cane, new(0, .4f, .35f), new(.66f, .05f, 1.45f));
            foreach (int x in (int[])[-1, 1])
                chair.Rod(Cane, new(x * .33f, 0, -.3f), new(x * .33f, .66f, -.3f), .045f).Rod(Cane, new(x * .33f, 0, 1), new(x * .33f, .4f, 1), .045f)
                    .Rod(Cane, new(x * .36f, .66f, -.55f), new(x * .36f, .64f, .3f), .05f);
            chair.Solid(new(0, .45f, .2f), new(.7f, .9f, 1.8f), Ground.Wood);
            // it keeps the shape of knees and shoulders
            var rug = side * at.Luck(9) > 0 ? blanket : stripe;
            // Two open tubes make the blanket. They meet at the knees with the same point and the
            // same radius of .25, so no seam shows. The dark disc closes the upper end, so that
            // one looks into a hollow and not through it.
            chair.Tube(rug, new(0, .52f, 1), new(0, .6f, .35f), .2f, .25f, 9, false).Tube(rug, new(0, .6f, .35f), new(0, .82f, -.4f), .25f, .3f, 9, false)
                .Tube(hollow, new(0, .8f, -.38f), new(0, .83f, -.41f), .27f, sides: 9);
        }
        return at;
    }

    /// <summary>A hood of wicker against the wind, with its back to whoever comes; one sits in it unseen.</summary>
    public static Site HoodedChair(this Site at, float yaw)
    {
        // yaw is added to North's heading, not to the spot's own.
        at = at.North().Turned(yaw);
        foreach (int x in (int[])[-1, 1]) at.Box(Cane, new(x * .62f, .85f, 0), new(.07f, 1.7f, .9f));
        at.Box(Cane, new(0, .85f, -.42f), new(1.24f, 1.7f, .07f)).Box(Cane, new(0, .42f, 0), new(1.2f, .3f, .85f))
            .Box(stripe, new(0, .6f, 0), new(1.15f, .08f, .8f));
        // Six strips share one hinge at the top of the back. Each is pitched 14 degrees further,
        // from -60 to 10, and lies .15 further out, which bends them into a hood.
        for (int i = 0; i < 6; i++) at.At(0, 1.7f, -.42f).Turned(pitch: i * 14 - 60)
            .Box(i % 2 == 0 ? stripe : Linen, new(0, .02f, .1f + i * .15f), new(1.36f, .04f, .2f));
        // The black plate fills the opening between the sides, so the inside can't be seen from
        // the front.
        at.Box(Cane, new(0, 1.9f, .05f), new(1.32f, .06f, 1)).Plate(Hideouts.Black, new(0, 1.2f, .1f), 1.16f, 1.1f)
            .Solid(new(0, .95f, 0), new(1.3f, 1.9f, .95f), Ground.Wood);
        // The chain ends at a spot .8 metres before the chair, and the caller gets what Hideout
        // returns from there, not the chair's own spot.
        return at.Ribbon(new(.6f, 1.4f, .48f)).At(0, 0, .8f).Hideout(new(0, 1.3f, -.25f), Hideouts.Boards());
    }

    /// <summary>Laid for six who will be down any minute.</summary>
    public static Site BreakfastTable(this Site at)
    {
        at = at.North().Turned(at.Luck(-6, 6));
        // The cloth is an open tube, a little wider at the hem, and the flat disc of .93 closes it
        // at the top, where the tube measures .92.
        at.Tube(Linen, new(0, .25f, 0), new(0, .74f, 0), .98f, .92f, 14, false).Tube(Linen, new(0, .73f, 0), new(0, .75f, 0), .93f, sides: 14)
            .Solid(new(0, .4f, 0), new(1.6f, .8f, 1.6f), Ground.Wood);
        // The code lays four places, at 45, 135, 225 and 315 degrees.
        for (int i = 0; i < 4; i++)
        {
            // In this frame Z points from the middle of the table to the guest, so plate, cup and
            // egg need no angles of their own.
            var place = at.Turned(i * 90 + 45);
            place.Tube(Enamel, new(0, .75f, .6f), new(0, .765f, .6f), .12f, sides: 10)
                .Tube(Enamel, new(.22f, .75f, .55f), new(.22f, .81f, .55f), .03f, .045f, 7)
                .Ball(egg, new(.22f, .84f, .55f), new(.055f, .075f, .055f), 6);
            // The chair stands 1.3 metres out and is turned back by 180 degrees to face the table,
            // give or take 16.
            place.At(0, 0, 1.3f).Turned(180 + at.Luck(-16, 16, i)).Chair(Cane, at.Luck(i + 7) < .08f);
        }
        return at.Tube(Enamel, new(0, .75f, 0), new(0, 1, 0), .09f, .06f, 10);
    }

    /// <summary>Covered with canvas, laced up to a hole for the neck. Steam comes out of some.</summary>
    public static Site Bath(this Site at, float wall)
    {
        // The tubs stand with their heads to the wall, and the caller gets this shifted spot back.
        at = at.At(0, 0, -wall + 1.15f);
        foreach (int side in (int[])[-1, 1])
        {
            var tub = at.At(side * .95f, 0, 0);
            // Two round ends and a box between them make the long tub. The canvas ends at .655,
            // and the dark disc for the neck lies .005 above it, so it looks like a hole.
            tub.Tube(Enamel, new(0, .12f, -.45f), new(0, .62f, -.45f), .35f, .46f, 12).Tube(Enamel, new(0, .12f, .45f), new(0, .62f, .45f), .35f, .46f, 12)
                .Box(Enamel, new(0, .37f, 0), new(.84f, .48f, .9f)).Box(Linen, new(0, .64f, .04f), new(.9f, .03f, 1.5f))
                .Tube(Linen, new(0, .63f, .5f), new(0, .655f, .5f), .45f, sides: 12)
                .Tube(ink, new(0, .655f, -.5f), new(0, .66f, -.5f), .13f, sides: 12).Solid(new(0, .35f, 0), new(.95f, .7f, 1.8f), Ground.Metal);
            // Seven laces on each edge, all slanting towards +Z; only X is mirrored for the other
            // side.
            for (int i = 0; i < 7; i++) tub.Rod(ink, new(-.45f, .66f, i * .2f - .5f), new(-.38f, .66f, i * .2f - .45f), .015f)
                .Rod(ink, new(.45f, .66f, i * .2f - .5f), new(.38f,
                .66f, i * .2f - .45f), .015f);
            tub.Rod(chrome, new(0, .6f, -.98f), new(0, .95f, -.98f), .05f).Rod(chrome, new(0, .95f, -.98f), new(0, .9f, -.75f), .045f);
            // Luck is asked of the tub, and about a third should steam. The steam rises from the
            // neck's hole at Z -.5, pitched by -90 to go up. Its last colour differs from the
            // first in opacity alone, so it fades without changing its tint.
            if (tub.Luck(3) < .35f) tub.Put(new("Steam")
            {
                Position = new(0, .7f, -.5f), Angles = new(-90, 0, 0), Parts = [new Particles
                {
                    Material = new(Shader.LitTransparent), Rate = 2, Life = 3.5f, Speed = .35f, Angle = 12, Whirl = .1f, Size = .12f, EndSize = .7f,
                    Spread = .06f,
                    Color = new(.9f, .85f, .78f, .22f), EndColor = new(.9f, .85f, .78f, 0), StartsFull = true
                }]
            });
        }
        return at;
    }

    /// <summary>Its wheels are heard through three floors.</summary>
    public static Site Trolley(this Site at)
    {
        // It stands roughly crosswise, 60 to 120 degrees from the spot's direction. The shift and
        // the turn ask Luck with different numbers.
        at = at.At(at.Luck(-.6f, .6f), 0, -.9f).Turned(at.Luck(60, 120, 1));
        foreach (float y in (float[])[.3f, .85f]) at.Box(Enamel, new(0, y, 0), new(.55f, .03f, 1));
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1])
                at.Rod(chrome, new(x * .26f, .1f, z * .46f), new(x * .26f, 1, z * .46f), .03f)
                    .Tube(ink, new(x * .24f, .06f, z * .46f), new(x * .28f, .06f, z * .46f), .06f, sides: 8);
        // Both ends ask Luck with the same range and number, so they get the same X and the bottle
        // stands upright. Change them together.
        for (int i = 0; i < 5; i++) at.Tube(i % 2 == 0 ? Enamel : chrome, new(at.Luck(-.16f, .16f, i), .865f, i * .18f - .36f),
            new(at.Luck(-.16f, .16f, i), 1, i * .18f - .36f), .06f, sides: 8);
        return at.Solid(new(0, .5f, 0), new(.6f, 1, 1.05f), Ground.Metal);
    }

    /// <summary>Pushed out into the sun, and forgotten there.</summary>
    public static Site WheelChair(this Site at)
    {
        at = at.At(.4f, 0, -.9f).Turned(at.Luck(20, 80));
        // The wheels' radius equals the height of their middle, .36, so they just touch the floor.
        foreach (int x in (int[])[-1, 1])
        {
            at.Tube(ink, new(x * .36f, .36f, 0), new(x * .38f, .36f, 0), .36f, sides: 18, closed: false)
                .Tube(chrome, new(x * .35f, .36f, 0), new(x * .39f, .36f, 0), .05f, sides: 8);
            // Each rod runs through the hub from rim to rim, so six of them, 30 degrees apart,
            // look like twelve spokes.
            for (int i = 0; i < 6; i++) at.At(x * .37f, .36f, 0).Turned(pitch: i * 30).Rod(chrome, new(0, -.35f, 0), new(0, .35f, 0), .008f);
        }
        at.Box(Cane, new(0, .52f, .05f), new(.62f, .05f, .6f)).Box(Cane, new(0, .95f, -.26f), new(.62f, .9f, .05f))
            .Box(blanket, new(0, .58f, .1f), new(.66f, .07f, .6f))
            .Box(blanket, new(0, .4f, .42f), new(.62f, .4f, .05f));
        return at.Solid(new(0, .6f, 0), new(.75f, 1.2f, .8f), Ground.Metal);
    }

    /// <summary>Struck at ten. It has not been struck.</summary>
    public static Site DinnerGong(this Site at)
    {
        // One object does two jobs: it is a part of the swinging gong, and its Strike is what the
        // device calls. Two separate ones would leave the device with a stroke that has no sound
        // and nothing to swing.
        GongStroke gong = new();
        foreach (int x in (int[])[-1, 1]) at.Rod(Cane, new(x * .6f, 0, 0), new(x * .6f, 1.7f, 0), .08f);
        at.Rod(Cane, new(-.65f, 1.65f, 0), new(.65f, 1.65f, 0), .08f).Solid(new(0, .85f, 0), new(1.3f, 1.7f, .2f), Ground.Metal);
        // The moving part starts at 1.6, just under the bar, and the disc hangs .55 below, so a
        // turn of the part swings the disc. The SoundSource has to be on this same part, because
        // Strike looks for it there.
        at.At(0, 1.6f, 0).Moving("Gong", own => own.Tube(brass, new(0, -.55f, -.02f), new(0, -.55f, .02f), .44f, sides: 24)
            .Tube(brass, new(0, -.55f, .02f), new(0, -.55f, .05f), .14f,
            sides: 14), gong, new SoundSource { NearDistance = 6, FarDistance = 70 });
        // The stroke is handed to Prepare before anybody can strike. The device itself stands .2
        // before the gong and is turned to face it.
        at.Prepare(GongStroke.Stroke).At(0, 0, .2f).Turned(180).Device("Gong", "Wake them", null, null, gong.Strike);
        return at;
    }

    /// <summary>Who goes up and down in the house all day.</summary>
    public static void Notice(this Site at, float wall)
    {
        // wall is the distance to the wall behind the spot, and the board's middle is .04 before
        // it.
        at = at.At(0, 1.8f, -wall + .04f);
        at.Box(Cane, default, new(2.3f, 1, .06f)).Plate(Enamel, new(0, 0, .033f), 2.1f, .84f);
        // The words lie at .05, before the plate at .033, and are turned by 180 degrees to be read
        // from the room.
        at.Put(new("Words") { Position = new(0, .16f, .05f), Angles = new(0, 180, 0),
            Parts = [new WorldText { Text = "SILENCE UNTIL TEN", Size = .2f, Widest = 1.95f, Color = new(.4f, .08f, .05f) }] });
        at.Put(new("Words") { Position = new(0, -.18f, .05f), Angles = new(0, 180, 0),
            Parts = [new WorldText { Text = "IT IS NINE", Size = .15f, Color = new(.16f, .1f, .08f) }] });
    }

    /// <summary>In the loft: wet linen, packed down.</summary>
    public static Site LaundryBasket(this Site at)
    {
        at = at.At(at.Luck(-.7f, .7f), 0, -.7f).Turned(at.Luck(-20, 20, 2));
        // The linen's disc is .58 in radius, just inside the basket, which measures about .6 at
        // that height. It hides that the basket is empty below.
        at.Tube(Cane, default, new(0, .62f, 0), .5f, .62f, 12, false).Tube(Linen, new(0, .5f, 0), new(0, .6f, 0), .58f, sides: 12);
        for (int i = 0; i < 4; i++) at.Ball(Linen, new(at.Luck(-.25f, .25f, i), .62f, at.Luck(-.25f, .25f, i + 5)), new(.6f, .32f, .5f), 7);
        return at.Solid(new(0, .35f, 0), new(1, .7f, 1), Ground.Wood);
    }

    /// <summary>Pulled up under the roof by a cord, with shirts on it that have no buttons in front: one is put into them.</summary>
    public static void Rack(Site at)
    {
        const float high = 3.1f;
        // Three rails at -.35, 0 and .35; the shirts below use the same spacing, so change both
        // together.
        foreach (int side in (int[])[-1, 0, 1]) at.Rod(Cane, new(-1.5f, high, side * .35f), new(1.5f, high, side * .35f), .03f);
        foreach (int end in (int[])[-1, 1]) at.Rod(Linen, new(end * 1.3f, high, 0), new(end * 1.3f, high + 1.2f, 0), .02f)
            .Rod(Cane, new(end * 1.4f, high, -.4f), new(end * 1.4f, high,
            .4f), .04f);
        for (int i = 0; i < 5; i++)
        {
            // i % 3 - 1 deals the shirts out to the rails: back, middle, front, back, middle. So
            // neighbours don't hang in one another.
            var shirt = at.At(i * .58f - 1.15f, high, (i % 3 - 1) * .35f).Turned(at.Luck(-12, 12, i));
            // Body and sleeves are open tubes, narrower at the top, built downwards from the rail.
            shirt.Tube(sunny, new(0, -.95f, 0), new(0, -.06f, 0), .27f, .17f, 7, false);
            foreach (int arm in (int[])[-1, 1]) shirt.Tube(sunny, new(arm * .34f, -.62f, 0), new(arm * .15f, -.1f, 0), .07f, .08f, 6, false);
        }
    }

    /// <summary>Two rollers that pull in whatever they get.</summary>
    public static Site Mangle(this Site at)
    {
        at = at.At(0, 0, -.6f);
        foreach (int x in (int[])[-1, 1]) at.Box(Stuffs.Iron, new(x * .75f, .75f, 0), new(.08f, 1.5f, .6f));
        // The rollers' middles are .27 apart and their radii add up to .26, which leaves a gap of
        // .01. The linen is .015 thick and so looks squeezed between them.
        at.Tube(Cane, new(-.72f, 1.02f, 0), new(.72f, 1.02f, 0), .13f, sides: 14).Tube(Cane, new(-.72f, 1.29f, 0), new(.72f, 1.29f, 0), .13f, sides: 14)
            .Box(Cane, new(0, .85f, .2f), new(1.4f, .04f, .7f)).Box(Linen, new(0, 1.15f, .25f), new(.8f, .015f, .7f));
        at.At(.86f, 1.15f, 0).Turned(90).Wheel(Stuffs.RedRust, .4f);
        return at.Solid(new(0, .7f, .05f), new(1.7f, 1.4f, .8f), Ground.Metal);
    }
}

/// <summary>Rung by somebody who should have kept quiet; whoever hunts comes to see who is up.</summary>
public sealed class GongStroke : Behaviour
{
    /// <summary>Seconds until it has faded, and metres within which hunters come.</summary>
    const float Rings = 6, Heard = 50;

    /// <summary>
    /// A bell tone put together from seven pitches and one knock. Its length is Rings, the same
    /// number that holds back the next stroke and ends the swing, so the three stay in step.
    /// </summary>
    public static readonly Sound Stroke = new("gong", () =>
    {
        var all = Wave.Silence(Rings);
        // The pitch wavers by .4 per cent, and the tone takes a ninth of a second to swell. Higher
        // pitches get a smaller number in Struck: 6.1 for 97 hertz, just under 2 for 930. With's
        // result isn't kept, so it has to change all itself.
        foreach (var (hertz, loud) in ((float, float)[])[(97, 1), (146, .8f), (211, .7f), (283, .5f), (402, .4f), (611, .25f), (930, .15f)])
            all.With(Wave.Tone(Rings, t => hertz * (1 + .004f * MathF.Sin(t * 5))).Shape(t => MathF.Min(1, t * 9)).Struck(Rings * (1.1f - hertz / 1200)), loud);
        return all.With(Knocks.Panel.Struck(600, 2, .6f), .6f).Loud(-15).Samples;
    });

    /// <summary>
    /// Minus infinity stands for not struck yet: the first Strike is let through, and OnFrame gets
    /// an endless time and leaves the gong alone.
    /// </summary>
    float struckAt = float.NegativeInfinity;

    /// <summary>
    /// Called by the device that DinnerGong sets up. It either refuses, or notes the time, plays
    /// the stroke and calls the hunters.
    /// </summary>
    public void Strike()
    {
        // Struck at 10, the gong refuses until 16 and takes the next stroke from then on. A
        // refused try makes its own sound, but doesn't lengthen the wait and calls nobody.
        if (Time.Now < struckAt + Rings)
        {
            Sounds.Play(Signals.Refused, group: SoundGroup.Effects);
            return;
        }

        struckAt = Time.Now;
        Get<SoundSource>().PlayOnce(Stroke);
        // Without a SpawnManager or a list there is nobody to call, and empty entries are passed
        // over. A hunter is called if it has a findObjectivesSystem, hasn't spotted anybody
        // according to isOnSpotted, and is less than 50 metres away. It gets the gong's place, not
        // that of whoever struck it.
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
            if (hunter != null && hunter.Get<findObjectivesSystem>() is { } mind && !mind.isOnSpotted()
                && Vector3.Distance(hunter.Transform.Position, Transform.Position) < Heard) mind.Call(Transform.Position);
    }

    protected override void OnFrame()
    {
        float since = Time.Now - struckAt;
        // The swing begins at 14 degrees and shrinks evenly: after 3 seconds 7 are left, after 6
        // none. The extra second lets a frame come by that sets the angle to exactly zero before
        // this stops. The rotation is set and not added to, so the part has to hang at zero when
        // at rest.
        if (since < Rings + 1) Transform.LocalRotation = Quaternion.Euler(MathF.Sin(since * 7) * 14 * MathF.Max(0, 1 - since / Rings), 0, 0);
    }
}
