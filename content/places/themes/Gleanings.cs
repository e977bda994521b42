/*
 * Draws small props for a farm out of balls, tubes, rods and quads. Amid and Left are the way in:
 * each hands Traces.Of a number and a set of the private methods, and each of those methods takes
 * a Site and draws one scene on it. A scene first moves or turns the Site to get a frame of its
 * own, then places its pieces in that frame, with Luck to vary them by index. The methods share
 * the materials below and borrow straw, wood and linen from Harvest.
 */
namespace HollowHunt;

/// <summary>What has been left lying on a farm, and what has been planted there besides flowers.</summary>
public static class Gleanings
{
    /// <summary>
    /// These serve several scenes, so a new colour shows in more than one: wool is the stripes of
    /// the supper cloth and the petals of both Labels and Drying, felt is the hats and the middle
    /// of a flower.
    /// </summary>
    static readonly Material
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.27f, .15f, .08f), Shine = .35f },
        felt = new() { Surface = SurfaceKind.Cloth, Color = new(.3f, .2f, .14f) }, wool = new() { Surface = SurfaceKind.Cloth, Color = new(.55f, .3f, .13f) },
        sacking = new() { Surface = SurfaceKind.Cloth, Color = new(.62f, .47f, .28f) }, soil = new() { Surface = SurfaceKind.Earth,
            Color = new(.3f, .19f, .11f), Size = .6f },
        enamel = new() { Color = new(.8f, .74f, .64f), Shine = .7f, Wear = .6f }, ink = new() { Color = new(.16f, .07f, .05f) };

    /// <summary>Stops nobody.</summary>
    public static readonly Action<Site> Amid = Traces.Of(.5f, Planted, Boots, Labels, Supper, Swath),
        Left = Traces.Of(.85f, Tools, Sacks, Drying);

    /// <summary>Somebody up to his hat, with his gloves beside him, and watered.</summary>
    static void Planted(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            // The three stand at x -1.1, 0 and 1.1, each shifted by up to .1, which keeps the
            // mounds from forming a straight row.
            var one = at.At(i * 1.1f - 1.1f + at.Luck(-.1f, .1f, i), 0, at.Luck(-.2f, .2f, i + 5) + 1.3f).Turned(at.Luck(-25, 25, i));
            one.Ball(soil, default, new(.95f, .3f, .8f), 10).Tube(felt, new(0, .2f, 0), new(0, .225f, 0), .25f, sides: 14)
                .Tube(felt, new(0, .225f, 0), new(0, .38f, 0), .145f, .125f, 11);
            // Four rods make a glove. Their feet are .03 apart and their tips .045, so the fingers
            // spread, and finger % 3 gives the heights .26, .24, .22 and .26.
            foreach (int side in (int[])[-1, 1])
                for (int finger = 0; finger < 4; finger++)
                    one.Rod(leather, new(side * .36f + finger * .03f - .05f, .04f, .1f), new(side * .36f + finger * .045f - .07f, .26f - finger % 3 * .02f,
                        .12f), .024f);
        }
    }

    /// <summary>They stand where he stood, and something grows out of them.</summary>
    static void Boots(Site at)
    {
        at = at.At(at.Luck(-.8f, .8f), 0, 1.3f).Turned(at.Luck(0, 360, 1));
        foreach (int side in (int[])[-1, 1])
        {
            var boot = at.At(side * .13f, 0, 0).Turned(side * 9);
            boot.Tube(leather, new(0, .06f, 0), new(0, .38f, 0), .075f, .09f, 9, false).Ball(leather, new(0, .05f, .07f), new(.13f, .13f, .3f), 9);
            // The straws start at .3, inside a shaft that is open at .38, so they seem to grow out
            // of it. The index for x runs from 2 to 6 in one boot and from 16 to 20 in the other,
            // which keeps the two bunches from being copies.
            for (int i = 0; i < 5; i++)
                boot.Rod(Harvest.Straw, new(0, .3f, 0), new(at.Luck(-.15f, .15f, i + side * 7 + 9), at.Luck(.5f, .8f, i), at.Luck(-.15f, .15f, i + 30)), .016f);
        }
    }

    /// <summary>What was sown in this row: a face on each.</summary>
    static void Labels(Site at)
    {
        for (int i = 0; i < 5; i++)
        {
            // The half turn makes the painted side, which is at +z of the board, look back to the
            // middle of the site.
            var one = at.At(i * .62f - 1.24f, 0, 1.45f).Turned(at.Luck(-9, 9, i) + 180, at.Luck(-9, 9, i + 5), at.Luck(-7, 7, i + 9));
            // The board is .012 thick, so its face is at .006. The dark plate lies at .008 and the
            // flower at .010, because plates at one depth would flicker. Petals and middle can
            // share a depth since they don't overlap.
            one.Rod(Harvest.Beam, new(0, -.1f, 0), new(0, .42f, 0), .03f).Box(enamel, new(0, .48f, 0), new(.2f, .27f, .012f)).At(0, .5f, .008f)
                .Plate(ink, default, .13f, .16f).Plate(wool, new(0, -.045f, .002f), .1f, .05f).Plate(enamel, new(0, .018f, .002f), .055f, .07f);
        }
    }

    /// <summary>On a cloth in the stubble: a flower's head, with a fork in it.</summary>
    static void Supper(Site at)
    {
        at = at.At(at.Luck(-.6f, .6f), 0, at.Luck(.9f, 1.3f, 1)).Turned(at.Luck(0, 90, 2));
        at.Box(Harvest.Linen, new(0, .012f, 0), new(1.15f, .012f, 1.15f));
        // The stripes lie at -.42, -.14, .14 and .42 both ways. One set is .001 higher than the
        // other, so that their tops don't fight where they cross.
        for (int i = 0; i < 4; i++) at.Box(wool, new(i * .28f - .42f, .02f, 0), new(.07f, .004f, 1.15f))
            .Box(wool, new(0, .021f, i * .28f - .42f), new(1.15f, .004f, .07f));
        // The disc ends at .075 and the fork starts at .07, so its tip is inside.
        at.Tube(enamel, new(0, .02f, 0), new(0, .045f, 0), .15f, .22f, 16).Tube(felt, new(0, .045f, 0), new(0, .075f, 0), .13f, sides: 14)
            .Rod(Stuffs.Steel, new(.02f, .07f, 0), new(.1f, .25f, .05f), .016f).Tube(enamel, new(.4f, .02f, .3f), new(.4f, .13f, .3f), .05f, sides: 10);
    }

    /// <summary>What a scythe leaves, and the scythe.</summary>
    static void Swath(Site at)
    {
        for (int i = 0; i < 30; i++)
        {
            float z = at.Luck(-1.7f, 1.7f, i);
            // A stalk lies along its own z, and a turn of 60 to 120 degrees puts it across the
            // swath, which runs along the site's z.
            var one = at.At(at.Luck(-.4f, .4f, i + 40) + 1.2f, .03f + at.Luck(0, .12f, i + 80), z).Turned(at.Luck(60, 120, i + 99));
            one.Rod(Harvest.Straw, new(0, 0, -.4f), new(0, .02f, .5f), .022f);
        }
        // Replace the frame only after the loop, for the stalks are placed from the old one. At
        // .16 the scythe lies just over the highest stalk, at .15.
        at = at.At(1.2f, .16f, 0).Turned(at.Luck(0, 360, 3));
        at.Rod(Harvest.Beam, new(0, 0, -.8f), new(.1f, .02f, .8f), .035f).Rod(Harvest.Beam, new(0, 0, -.2f), new(-.14f, .05f, -.2f), .028f)
            .Quad(Stuffs.Steel, new(.1f, .03f, .78f), new(.1f, .03f, .88f), new(-.7f, .03f, .72f), new(-.4f, .03f, .68f));
    }

    /// <summary>Hung in a row by size. One hook is free.</summary>
    static void Tools(Site at)
    {
        at.Box(Harvest.Beam, new(0, 1.85f, .03f), new(2.6f, .1f, .05f));
        for (int i = 0; i < 6; i++)
        {
            float x = i * .44f - 1.1f;
            at.Rod(Stuffs.Iron, new(x, 1.85f, .05f), new(x, 1.88f, .14f), .02f);
            // The skip comes after the hook has been drawn, which is what leaves a hook with
            // nothing on it.
            if (i == 4) continue;

            // Handles end at 1.95 whatever their length, so a higher low end means a shorter tool:
            // .35 for the first, .85 for the last.
            float low = .35f + i * .1f;
            at.Rod(Harvest.Beam, new(x, low, .1f), new(x, 1.95f, .1f), .035f);
            // Even places get a rake with five teeth, odd ones a blade. The blade is drawn twice
            // with its corners in opposite order, so that it has a face on either side.
            if (i % 2 == 0)
                for (int tooth = -2; tooth <= 2; tooth++) at.Rod(Stuffs.Iron, new(x + tooth * .05f, low + .02f, .1f),
                    new(x + tooth * .055f, low - .28f, .14f), .014f);
            else at.Quad(Stuffs.Steel, new(x - .02f, low + .02f, .12f), new(x, low + .12f, .12f), new(x + .42f, low - .3f, .13f),
                new(x + .3f, low - .28f, .13f))
                .Quad(Stuffs.Steel, new(x + .3f, low - .28f, .13f), new(x + .42f, low - .3f, .13f), new(x, low + .12f, .12f), new(x - .02f, low + .02f, .12f));
        }
    }

    /// <summary>Full, and each with a button-hole and a collar.</summary>
    static void Sacks(Site at)
    {
        for (int i = 0; i < 4; i++)
        {
            var one = at.At(i * .68f - 1.02f, 0, .36f).Turned(at.Luck(-20, 20, i), -at.Luck(3, 11, i + 5));
            // The heights of body, neck, collar and buttons are shares of this one, so a taller
            // sack keeps its shape.
            float high = at.Luck(.75f, 1.05f, i + 9);
            one.Ball(sacking, new(0, high * .42f, 0), new(.62f, high * .9f, .5f), 11).Tube(sacking, new(0, high * .78f, 0), new(0, high, 0), .14f, .2f, 9,
                false)
                .Tube(leather, new(0, high * .79f, 0), new(0, high * .84f, 0), .15f, sides: 9, closed: false);
            for (int button = 0; button < 3; button++) one.Ball(enamel, new(0, high * (.3f + .13f * button), .25f), new(.035f), 6);
        }
    }

    /// <summary>Heads, hung up by their necks until they rattle.</summary>
    static void Drying(Site at)
    {
        at.Rod(Harvest.Beam, new(-1.5f, 2.1f, .22f), new(1.5f, 2.1f, .22f), .04f);
        for (int i = 0; i < 8; i++)
        {
            float x = i * .38f - 1.33f, low = at.Luck(1.25f, 1.7f, i);
            at.Rod(Harvest.Straw, new(x, 2.1f, .22f), new(x, low, .22f), .018f);
            // The flower looks along its own z, and a pitch of 50 to 80 degrees turns that mostly
            // to the ground.
            var head = at.At(x, low, .22f).Turned(at.Luck(-40, 40, i), at.Luck(50, 80, i + 5));
            head.Tube(felt, default, new(0, 0, .05f), .14f, sides: 12);
            // Nine leaves at 40 degrees close the circle. They start at .13, under the rim of the
            // disc at .14, so no gap shows.
            for (int leaf = 0; leaf < 9; leaf++)
                head.Turned(roll: leaf * 40).Quad(wool, new(-.04f, .13f, .02f), new(-.02f, .24f, .06f), new(.02f, .24f, .06f), new(.04f, .13f, .02f))
                    .Quad(wool, new(.04f, .13f, .02f), new(.02f, .24f, .06f), new(-.02f, .24f, .06f), new(-.04f, .13f, .02f));
        }
    }
}
