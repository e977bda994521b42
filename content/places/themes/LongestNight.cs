/*
 * Dresses a village for a winter feast: people in pews, lights in the snow, a booth, a long table,
 * and things that children and neighbours leave outside. The public methods build on a Site and
 * can be called in any order; Beside instead returns an action that picks one thing for a wall
 * when it is run. Congregation takes its benches from Houses.Pews, and Booth and Watchbox their
 * roofs from Houses.Gable. Variation comes from Luck, mostly with an index that is shifted for
 * each use.
 */
namespace HollowHunt;

/// <summary>What a village puts out for the longest night of the year.</summary>
public static class LongestNight
{
    /// <summary>Pews with some of those who came.</summary>
    public static Site Congregation(this Site at, Material wood)
    {
        at.Pews(wood);
        // row * 3 + seat goes from -4 to 4 and differs for each of the nine seats; adding 20 or 40
        // keeps the draw for being there apart from the one for the turn. The 1.3 is the distance
        // between the rows in Pews.
        for (int row = -1; row <= 1; row++)
            for (int seat = -1; seat <= 1; seat++)
                if (at.Luck(row * 3 + seat + 20) < .4f) at.At(seat * .85f, 0, row * 1.3f + .07f).Turned(at.Luck(-6, 6, row * 3 + seat + 40)).Covered();
        return at;
    }

    /// <summary>Steps that lead ahead through deep snow, and a candle in a jar at each halt. They don't come back.</summary>
    public static Site LightsInSnow(this Site at, int halts)
    {
        for (int i = 0; i < halts; i++)
        {
            // A halt comes every 3.2, just what four steps of .8 cover, so the trail goes on
            // without a gap. The sine moves it up to 1.4 to either side, and the draw only shifts
            // where that wave begins.
            float z = i * 3.2f, bends = 1.4f * MathF.Sin(i * .8f + at.Luck(0, 6));
            // The remainder sets every other print .26 aside, as left and right foot. The pitch of
            // -90 lays the upright plate flat on the snow.
            for (int step = 0; step < 4; step++)
                at.At(bends + step % 2 * .26f, .012f, z + step * .8f).Turned(at.Luck(-12, 12, i * 4 + step), -90).Plate(trodden, default, .15f, .34f);
            at.Tube(Stuffs.Iron, new(bends + .7f, 0, z), new(bends + .7f, .06f, z), .09f, sides: 7)
                .Tube(Stuffs.Glow(Lamps.Flame * 4), new(bends + .7f, .06f, z), new(bends + .7f, .3f, z), .08f, sides: 7);
        }
        // The jars have only a glowing material. This one glimmer serves them all, at the distance
        // of the second halt.
        at.At(.8f, .8f, 3.2f).Glimmer(Lamps.Flame, 3.5f, 4);
        return at;
    }

    /// <summary>Sells candles, and dolls of straw that are called like the neighbours.</summary>
    public static Site Booth(this Site at, Material timber, Material snow)
    {
        at.Block(timber, new(0, .5f, .85f), new(2.9f, 1, .4f), Ground.Wood).Block(timber, new(0, 1.15f, -.9f), new(2.9f, 2.3f, .08f), Ground.Wood)
            .Box(Stuffs.Oak, new(0, 1.02f, .9f), new(3.1f, .05f, .6f));
        foreach (int side in (int[])[-1, 1])
            at.Block(timber, new(side * 1.42f, 1.15f, -.15f), new(.08f, 2.3f, 1.5f), Ground.Wood)
                .Box(Stuffs.Oak, new(side * 1.42f, 1.15f, .98f), new(.1f, 2.3f, .1f));
        // what it sells hangs outside, too
        HomeWalls.Wares(at.At(0, 0, -.94f).Turned(180), 2.6f);
        // The side walls end at 1.46, .04 beyond their middles, so the wares hang right on the
        // outside, turned away from the booth.
        foreach (int side in (int[])[-1, 1]) HomeWalls.Wares(at.At(side * 1.46f, 0, -.15f).Turned(side * 90), 1.3f);
        // Gable gives back the frame it was given, so the box closes the roof from below at the
        // same height.
        at.At(0, 2.25f, .1f).Gable(snow, timber, 3, 2.5f, .8f, .25f).Box(Stuffs.Oak, default, new(3, .08f, 2.3f));
        // Offsets of 20 leave room for 12 candles each: 0 to 11, 20 to 31 and so on. The dolls go
        // on at 80 and the lamp has 90. Whoever adds candles beyond 20 makes draws coincide.
        // Candles 0, 4 and 8 are red.
        for (int i = 0; i < 12; i++)
            at.Candle(new(at.Luck(-1.3f, 1.3f, i), 1.04f, at.Luck(.72f, 1.08f, i + 20)), at.Luck(.08f, .28f, i + 40), at.Luck(i + 60) < .5f,
                i % 4 == 0 ? Fairground.Red : null);
        for (int i = 0; i < 6; i++)
        {
            var doll = at.At((i - 2.5f) * .46f, 2.2f, 1.16f).Turned(at.Luck(-50, 50, i + 80));
            doll.Rod(Stuffs.Dark, default, new(0, -.16f, 0), .008f).Ball(straw, new(0, -.2f, 0), new(.09f), 7)
                .Tube(straw, new(0, -.24f, 0), new(0, -.46f, 0), .03f, .075f, 7).Box(straw, new(0, -.29f, 0), new(.24f, .035f, .035f));
        }
        if (at.Luck(90) < .5f) at.At(0, 2.1f, .3f).Turned(pitch: 62).Lit(Lamps.Flame, 6, 6, 150, 70);
        return at;
    }

    /// <summary>
    /// Straw serves the dolls here and in the lane, and the sledge's rope as well, so a change of
    /// it shows in all of them.
    /// </summary>
    static readonly Material straw = new() { Surface = SurfaceKind.Bark, Color = new(.62f, .48f, .22f), Size = .3f },
        trodden = new() { Surface = SurfaceKind.Snow, Color = new(.42f, .43f, .47f) };

    /// <summary>Laid for the whole village. They got up in the middle of it.</summary>
    public static Site Feast(this Site at, Material cloth, Material snow, float length = 7)
    {
        at.Box(Stuffs.Oak, new(0, .74f, 0), new(length, .06f, 1.1f)).Box(cloth, new(0, .775f, 0), new(length + .04f, .015f, .9f))
            .Solid(new(0, .4f, 0), new(length, .8f, 1.1f), Ground.Wood);
        foreach (int side in (int[])[-1, 1]) at.Box(cloth, new(0, .6f, side * .56f), new(length - .6f, .36f, .012f));
        // A guest needs .75 of the table, and the rest is shared out: a length of 7 seats 9 on
        // each side, .78 apart. With less than .75 nobody is seated and nothing is divided by
        // zero.
        int guests = (int)(length / .75f);
        for (int i = 0; i < guests; i++)
            foreach (int side in (int[])[-1, 1])
            {
                float x = (i + .5f) * length / guests - length / 2;
                int lot = i * 2 + side;
                at.Tube(Stuffs.Paper, new(x, .785f, side * .34f), new(x, .8f, side * .34f), .09f, .12f, 12)
                    .Tube(Stuffs.Steel, new(x + .18f, .785f, side * .26f), new(x + .18f, .89f, side * .26f), .03f, .04f, 8);
                bool fell = at.Luck(lot) < .35f;
                // A fallen stool is tipped by 90 degrees and raised by .18, the radius of its
                // seat, so that it lies on its rim and not in the floor.
                var stool = at.At(x, fell ? .18f : 0, side * at.Luck(.8f, 1.15f, lot + 30)).Turned(at.Luck(0, 360, lot + 60), fell ? 90 : 0);
                stool.Tube(Stuffs.Oak, new(0, .42f, 0), new(0, .47f, 0), .18f, sides: 10);
                for (int leg = 0; leg < 3; leg++) stool.Turned(leg * 120).Rod(Stuffs.Oak, new(0, .42f, .08f), new(0, 0, .17f), .035f);
            }
        // The whole division makes five groups of three candles, and the remainder sets the three
        // .1 apart. At a length of 7 the outer groups stand 2.55 from the middle.
        for (int i = 0; i < 15; i++) at.Candle(new((i / 3 - 2) * length / 5.5f + (i % 3 - 1) * .1f, .785f, 0), at.Luck(.08f, .24f, i + 99));
        // Snow lies on one end only, from .125 to .475 of the length, measured from the middle.
        return at.Box(snow, new(length * .3f, .79f, .1f), new(length * .35f, .03f, .7f));
    }

    /// <summary>What people leave before their walls in winter; none of it stops anybody.</summary>
    public static Action<Site> Beside(Material snow) => at =>
    {
        // the wind has laid it there
        at.Ball(snow, new(at.Luck(-.4f, .4f, 3), -.05f, .3f), new(at.Luck(2.4f, 3.2f, 1), at.Luck(.5f, .95f, 2), .66f), 10);
        // The draw is spread over nine numbers but only 0 to 4 have a case; the others leave the
        // wall with its snow alone. A draw of .3 gives 2, the sledge, and .6 gives 5, nothing.
        // More cases up to 8 would make bare walls rarer.
        switch ((int)(at.Luck(5) * 9))
        {
            case 0: at.At(.6f, 0, .75f).SnowLight(snow); break;
            case 1: at.At(-.8f, 0, .2f).Skis(); break;
            case 2: at.At(.3f, 0, .8f).Turned(at.Luck(50, 120, 6)).Sledge(); break;
            case 3: at.At(1, 0, .35f).Turned(roll: 9).Rod(Stuffs.Oak, default, new(0, 1.35f, 0), .035f)
                .Box(Stuffs.Steel, new(0, .16f, 0), new(.34f, .4f, .03f)); break;
            case 4: at.At(0, 0, .75f).Churns(); break;
        }
    };

    /// <summary>Balls of snow around a candle.</summary>
    public static Site SnowLight(this Site at, Material snow)
    {
        // The rings have 7, 5 and 3 balls at radii of .27, .185 and .1, each .135 above the last.
        // The extra 20 degrees for each ring keep the balls from standing in columns.
        for (int ring = 0; ring < 3; ring++)
            for (int i = 0; i < 7 - ring * 2; i++)
                at.Turned(i * 360f / (7 - ring * 2) + ring * 20).Ball(snow, new(0, .08f + ring * .135f, .27f - ring * .085f), new(.17f), 6);
        return at.Ball(Stuffs.Glow(new(2.6f, 1.2f, .35f)), new(0, .15f, 0), new(.3f, .34f, .3f), 7);
    }

    /// <summary>Children have built it, higher than themselves, against somebody.</summary>
    public static Site SnowFort(this Site at, Material snow)
    {
        at = at.At(1.2f, 0, 0);
        // Eleven blocks go from 40 to 300 degrees and leave the rest of the circle open as a way
        // in. At a radius of 1.9 their middles are about .855 apart, less than their width of .88,
        // so the wall has no gaps.
        for (int i = 0; i < 11; i++)
        {
            var one = at.Turned(i * 26 + 40).At(0, 0, 1.9f);
            // Blocks 1, 4, 7 and 10 are lower, which gives the wall its battlements.
            float high = i % 3 == 1 ? .82f : 1.12f;
            one.Block(snow, new(0, high / 2, 0), new(.88f, high, .42f), Ground.Snow).Box(snow, new(0, high * .55f, -.03f), new(.8f, .06f, .5f));
        }
        // Six snowballs lie on the ground, and the last three .11 higher, on top of them.
        for (int i = 0; i < 9; i++) at.Ball(snow, new(at.Luck(-.6f, 0, i), .07f + (i > 5 ? .11f : 0), at.Luck(-.5f, .2f, i + 20)), new(.15f), 6);
        return at;
    }

    static Site Skis(this Site at)
    {
        foreach (int side in (int[])[-1, 1])
        {
            // The feet stand .25 before the wall, and the pitch leans the skis back against it.
            var one = at.At(side * .13f, 0, .25f).Turned(pitch: -8, roll: side * -2);
            one.Box(Stuffs.Oak, new(0, .95f, 0), new(.085f, 1.9f, .02f)).Rod(Stuffs.Bark, new(side * .3f, 0, .05f), new(side * .2f, 1.25f, 0), .022f);
        }
        return at;
    }

    /// <summary>Its rope is still taut.</summary>
    static Site Sledge(this Site at)
    {
        foreach (int side in (int[])[-1, 1])
            at.Box(Stuffs.Oak, new(side * .2f, .06f, 0), new(.03f, .05f, 1.05f))
                .Rod(Stuffs.Oak, new(side * .2f, .06f, .52f), new(side * .2f, .26f, .68f), .035f);
        for (int i = 0; i < 4; i++) at.Box(Fairground.Red, new((i - 1.5f) * .12f, .2f, -.04f), new(.1f, .025f, .96f));
        // The rope begins where the right runner's upright ends and goes forward almost to the
        // ground. Whoever changes the runner has to move this point as well.
        return at.Rod(straw, new(.2f, .26f, .68f), new(.05f, .02f, 1.3f), .016f);
    }

    static Site Churns(this Site at)
    {
        // The churns are .42 apart and .34 thick, so they stand close without touching. The upper
        // tube narrows from .15 to .1 for the neck.
        for (int i = 0; i < 3; i++)
            at.Tube(Stuffs.Steel, new(i * .42f - .4f, 0, 0), new(i * .42f - .4f, .5f, 0), .17f, sides: 9)
                .Tube(Stuffs.Steel, new(i * .42f - .4f, .5f, 0), new(i * .42f - .4f, .68f, 0), .15f, .1f, 9);
        return at;
    }

    /// <summary>Dolls of straw on a line across a lane, at the height of faces: they sway after whoever went through.</summary>
    public static Site Dolls(this Site at, float width, float height)
    {
        at.Rod(Stuffs.Dark, new(-width / 2, height, 0), new(width / 2, height, 0), .015f);
        // The groups hang at the middle and at .24 of the width to either side. Each is built
        // inside its own swaying frame, so its three dolls move together.
        for (int i = 0; i < 3; i++)
            at.At((i - 1) * width * .24f, height, 0).Swaying(new(0, -.5f, 0), .75f, own =>
            {
                for (int k = -1; k <= 1; k++)
                {
                    // k & 1 is 1 for -1 as well as for 1, so both outer dolls hang .09 lower than
                    // the middle one. A remainder would give -1 on the left and lift that doll
                    // instead.
                    var doll = own.At(k * .24f, -.18f - .09f * (k & 1), 0);
                    doll.Rod(Stuffs.Dark, new(0, .3f, 0), default, .01f).Ball(straw, new(0, -.05f, 0), new(.11f), 7)
                        .Tube(straw, new(0, -.1f, 0), new(0, -.4f, 0), .035f, .1f, 7).Box(straw, new(0, -.16f, 0), new(.28f, .04f, .04f));
                }
            });
        return at;
    }

    /// <summary>Laid for one, and he is expected: a chair stands ready, and the card has no name yet.</summary>
    public static Site LaidForYou(this Site at)
    {
        at.Table(Stuffs.Oak, 1.5f, .9f).Box(Fairground.Cream, new(0, .757f, 0), new(1.1f, .012f, .92f));
        at.Tube(Stuffs.Paper, new(0, .764f, .2f), new(0, .78f, .2f), .1f, .14f, 14)
            .Tube(Stuffs.Steel, new(.26f, .764f, .05f), new(.26f, .89f, .05f), .03f, .045f, 8);
        foreach (int side in (int[])[-1, 1]) at.Box(Stuffs.Steel, new(side * .2f, .768f, .22f), new(.018f, .006f, .2f));
        at.At(0, .8f, -.12f).Turned(180, 0, 0).Plate(Stuffs.Paper, new(0, .04f, 0), .2f, .1f);
        // At 180 the chair would face the table squarely; the 25 degrees more turn it aside, ready
        // for somebody to sit down.
        return at.At(.12f, 0, .95f).Turned(205).Chair(Stuffs.Oak);
    }

    /// <summary>For the one who watched the bridge, and went home by another way.</summary>
    public static Site Watchbox(this Site at, Material timber, Material snow)
    {
        // The black box fills the inside from -.35 to .15, so that one sees only darkness through
        // the opening, which is .58 wide between the front boards.
        at.Block(timber, new(0, 1.1f, -.45f), new(1.04f, 2.2f, .06f), Ground.Wood).Box(Hideouts.Black, new(0, 1.05f, -.1f), new(.8f, 2, .5f));
        foreach (int side in (int[])[-1, 1])
            at.Block(timber, new(side * .49f, 1.1f, 0), new(.06f, 2.2f, .9f), Ground.Wood).Box(timber, new(side * .4f, 1.1f, .43f), new(.22f, 2.2f, .05f));
        at.Box(timber, new(0, 2.1f, .43f), new(1.04f, .2f, .05f)).At(0, 2.2f, 0).Gable(snow, timber, 1.1f, 1.1f, .5f, .16f);
        // One solid fills the whole box, so nobody can simply walk in through the opening.
        at.Solid(new(0, 1, 0), new(.9f, 2, .7f), Ground.Wood).Ribbon(new(.33f, 1.3f, .48f));
        return at.At(0, 0, .55f).Hideout(new(0, 1.56f, -.3f), Hideouts.Boards());
    }
}
