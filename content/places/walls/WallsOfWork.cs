/*
 * Furnishes the walls of a mill, a salt mine, a tram depot and a farm with props made of simple
 * shapes. Each of the four classes stands alone: its public members are the entry points, and
 * Traces.Of combines private drawing methods into one Action<Site>. A method takes a site, often
 * moves it to the prop's own origin, and draws from there with y up and z out from the wall.
 * Variation comes from at.Luck, where the integer key tells one draw from another. The classes
 * hold no changing state, only shared materials.
 */
namespace HollowHunt;

/// <summary>What hangs where people weave.</summary>
public static class MillWalls
{
    static readonly Material
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .6f }, card = new() { Color = new(.68f, .62f, .48f) },
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.26f, .14f, .08f) };

    /// <summary>
    /// The random picks multiply by 4 and Samples takes i % 4, both meaning this array's length.
    /// Change the number of colours and those have to change too. The picks also rely on Luck(key)
    /// staying below 1, since 1 * 4 would index past the end.
    /// </summary>
    static readonly Material[] threads = [.. ((Color[])[new(.5f, .07f, .05f), new(.62f, .4f, .08f), new(.08f, .13f, .4f), new(.6f, .55f, .45f)])
        .Select(c => new Material { Surface = SurfaceKind.Cloth, Color = c })];

    public static readonly Action<Site> Bare = Traces.Of(1, Bobbins, Cards, Wheel, Samples);

    /// <summary>On shelves: cones of yarn, and cloth on rolls.</summary>
    public static readonly Action<Site> Kept = Traces.Of(1, Cones, Rolls);

    /// <summary>
    /// Drawn upwards from y 0, so the site has to be the shelf itself and not the foot of the wall.
    /// Cones .15 apart with a radius of .07 leave .01 between them.
    /// </summary>
    static void Cones(Site at)
    {
        for (int i = 0; i < 3; i++)
            at.Tube(threads[(int)(at.Luck(i) * 4)], new(i * .15f - .15f, 0, 0), new(i * .15f - .15f, .26f, 0), .07f, .03f, 9);
    }

    static void Rolls(Site at)
    {
        for (int i = 0; i < 3; i++)
        {
            // Two rolls lie side by side at x -.1 and .1, and the third rests in the groove at x
            // 0, y .27. The centres are about .197 apart, just over twice the radius of .098, so a
            // thicker roll would cut into its neighbours.
            Vector3 end = new(i < 2 ? i * .2f - .1f : 0, i < 2 ? .1f : .27f, .19f);
            at.Tube(threads[(int)(at.Luck(i) * 4)], end with { Z = -.19f }, end, .098f, sides: 9)
                .Tube(card, end, end + new Vector3(0, 0, .004f), .03f, sides: 6);
        }
    }

    static void Bobbins(Site at)
    {
        at.Box(Stuffs.Oak, new(0, 1.5f, .03f), new(2.2f, 1, .03f));
        for (int i = 0; i < 27; i++)
        {
            // An empty place uses up its index, so the others keep their positions. The colour is
            // drawn with i + 30 because this draw is already known to be .2 or more: reusing it
            // would leave the first colour only the values from .2 to .25.
            if (at.Luck(i) < .2f) continue;

            // Nine to a row, three rows, by remainder and whole division. Bobbin 10 is column 1 of
            // row 1: x = .24 - .96 = -.72, y = 1.85 - .33 = 1.52.
            Vector3 peg = new(i % 9 * .24f - .96f, 1.85f - i / 9 * .33f, .05f);
            at.Tube(threads[(int)(at.Luck(i + 30) * 4)], peg, peg + new Vector3(0, 0, .12f), .055f, .046f, 9)
                .Tube(Stuffs.Deal, peg + new Vector3(0, 0, .12f), peg + new Vector3(0, 0, .135f), .06f, sides: 9);
        }
        at.Board(Stuffs.Oak, .98f, 2.2f, .16f);
    }

    /// <summary>Everybody has clocked in. Nobody has clocked out.</summary>
    static void Cards(Site at)
    {
        at.Box(Stuffs.Oak, new(-.9f, 1.65f, .1f), new(.42f, .75f, .2f)).Dial(new(-.9f, 1.8f, .17f), .17f, brass, card, 62)
            .Plate(leather, new(-.9f, 1.42f, .202f),
            .26f, .06f);
        // Here side is 0 or 1, not -1 or 1: it shifts the second rack by .95 and also tells the
        // racks apart. The first gets all 15 cards, the second only card 7, which falls in column
        // 1 of row 2, the very middle at y 1.55.
        foreach (int side in (int[])[0, 1])
        {
            at.Box(leather, new(.15f + side * .95f, 1.55f, .04f), new(.8f, 1.05f, .04f));
            for (int i = 0; i < 15; i++)
                if (side == 0 || i == 7) at.Plate(card, new(.15f + side * .95f + i % 3 * .24f - .24f, 1.93f - i / 3 * .19f, .064f), .18f, .13f);
        }
    }

    /// <summary>A belt from the shaft below the ceiling turned it.</summary>
    static void Wheel(Site at)
    {
        at = at.At(at.Luck(-.6f, .6f), 0, 0);
        at.Tube(Stuffs.Iron, new(0, 1.5f, .03f), new(0, 1.5f, .17f), .07f, sides: 8)
            .Tube(Stuffs.Iron, new(0, 1.5f, .08f), new(0, 1.5f, .15f), .42f, sides: 18)
            .Tube(brass, new(0, 1.5f, .148f), new(0, 1.5f, .156f), .33f, sides: 18).Box(Stuffs.Iron, new(0, 1.1f, .04f), new(.3f, 1.1f, .06f));
        // The belt's two runs stand at the wheel's radius of .42, and reach from 1.5, the height
        // of the axle where the rim is widest, up to 3.2. A change of radius has to be made here
        // as well.
        foreach (int side in (int[])[-1, 1]) at.Box(leather, new(side * .42f, 2.35f, .115f), new(.012f, 1.7f, .07f));
        // Five dark plates, 72 degrees apart, look like the gaps between spokes. They lie at z
        // .158, barely in front of the brass disc that ends at .156. Further back they would
        // vanish inside it.
        for (int i = 0; i < 5; i++) at.At(0, 1.5f, .158f).Turned(roll: i * 72).Plate(Stuffs.Dark, new(0, .2f, 0), .11f, .17f);
    }

    /// <summary>What was woven here, and for whom: cloth, cloth, cloth, hair.</summary>
    static void Samples(Site at)
    {
        // Positions below are relative to the site that Framed returns, so the swatches move with
        // the board.
        var board = at.Framed(new(0, 1.6f, 0), 2, .9f, Stuffs.Oak, card);
        for (int i = 0; i < 10; i++)
        {
            var one = board.At(i % 5 * .38f - .76f, i < 5 ? .2f : -.22f, .001f).Turned(roll: at.Luck(-3, 3, i));
            // Swatch 8 is eight thin strands instead of cloth. For the others the stripe colour is
            // 1 + i / 4 places after the ground, which is 1, 2 or 3 and so never the ground
            // itself: swatch 5 has ground 1 and stripes (5 + 1 + 1) % 4 = 3. Ground and stripes
            // lie .002 or .003 apart in z so that they don't flicker.
            if (i == 8) for (int hair = 0; hair < 8; hair++) one.Plate(leather, new(hair * .022f - .08f, at.Luck(-.05f, 0, hair), .002f), .009f, .3f);
            else one.Plate(threads[i % 4], default, .3f, .28f).Plate(threads[(i + 1 + i / 4) % 4], new(0, .04f, .002f), .3f, .05f)
                .Plate(threads[(i + 1 + i / 4) % 4], new(-.06f, 0, .003f), .04f, .28f);
        }
    }

    /// <summary>Yarn hung up to drip, and where it dripped.</summary>
    public static void Skeins(Site at)
    {
        at.Tube(Stuffs.Iron, new(-1.7f, 2.3f, .15f), new(1.7f, 2.3f, .15f), .025f, sides: 6);
        for (int i = 0; i < 9; i++)
        {
            if (at.Luck(i) < .15f) continue;

            // With nine skeins, keys ten apart keep the draws for gaps, length, colour and the two
            // for the stain from overlapping. More than ten skeins would make them share.
            float x = i * .38f - 1.52f, drop = at.Luck(.7f, 1.15f, i + 10);
            var thread = threads[(int)(at.Luck(i + 20) * 4)];
            // A skein is two tubes: it widens over the first four fifths of its drop and closes
            // over the last. Both use radius .1 where they meet, or a step would show. The plate
            // is the stain, flat near the wall in the same colour.
            at.Tube(thread, new(x, 2.33f, .15f), new(x, 2.33f - drop * .8f, .14f), .055f, .1f, 7).Tube(thread, new(x, 2.33f - drop * .8f, .14f),
                new(x, 2.33f - drop, .14f), .1f, .03f, 7).Plate(thread, new(x + .02f, 1.05f - at.Luck(0, .3f, i + 30), .035f), .03f, at.Luck(.3f, .9f, i + 40));
        }
    }

    /// <summary>Doors behind which it still glows. One has been opened from within.</summary>
    public static void Fires(Site at)
    {
        // Drawn once and used for both the door and the strength of the light, so that they agree:
        // 3.2 when open, 1.7 when shut.
        bool isOpen = at.Luck(2) < .3f;
        at.Box(Stuffs.Iron, new(0, 1.15f, .05f), new(1.3f, 1.2f, .1f));
        for (int i = 0; i < 10; i++) at.Ball(Stuffs.RedRust, new(i % 5 * .28f - .56f, i < 5 ? .65f : 1.65f, .1f), new(.06f), 6);
        // The site is moved to the hinge at x .42 before it turns. The door is then drawn half its
        // width of .84 further along, so its edge stays on the hinge and does not swing about its
        // middle.
        if (isOpen) at.Plate(ember, new(0, 1.15f, .105f), .8f, .7f).At(.42f, 1.15f, .1f).Turned(-70).Box(Stuffs.Iron, new(.42f, 0, 0), new(.84f, .74f, .05f));
        else
        {
            at.Box(Stuffs.Iron, new(0, 1.15f, .12f), new(.84f, .74f, .05f)).Rod(Stuffs.Steel, new(-.3f, 1.15f, .18f), new(.3f, 1.15f, .18f), .035f);
            // The shut door's front lies at .12 + .025 = .145, and the glowing slits at .147 just
            // clear it. A thicker door would swallow them.
            for (int i = 0; i < 5; i++) at.Plate(ember, new(i * .13f - .26f, .93f, .147f), .07f, .12f);
        }
        at.Tube(Stuffs.Iron, new(1.3f, 0, .12f), new(1.3f, 3.6f, .12f), .08f, sides: 8).Dial(new(1.3f, 1.75f, .18f), .15f, brass, card, 140);
        at.At(0, 1.1f, .6f).Glimmer(new(1, .36f, .1f), isOpen ? 3.2f : 1.7f, 5);
    }

    /// <summary>
    /// Made once for the class and shared by the open door and the slits, unlike the bulb in
    /// Outdoors, which asks for its glow on each call.
    /// </summary>
    static readonly Material ember = Stuffs.Glow(new(2.6f, .7f, .14f));

    /// <summary>A lamp on a bracket, and what has wheels.</summary>
    public static void Outdoors(Site at)
    {
        // Lamp and wheel depend on separate keys, so a wall can have either, both or neither.
        if (at.Luck(2) < .55f)
        {
            at.Rod(Stuffs.Iron, new(0, 2.7f, 0), new(0, 2.75f, .4f), .04f).Tube(Stuffs.Iron, new(0, 2.62f, .38f), new(0, 2.75f, .38f), .17f, .04f, 8)
                .Ball(Stuffs.Glow(Lamps.Flame * 4), new(0, 2.55f, .38f), new(.15f, .2f, .15f), 7);
            at.At(0, 2.4f, .7f).Glimmer(Lamps.Flame, 5, 8);
        }
        if (at.Luck(3) < .5f) return;

        var wheel = at.At(at.Luck(-.8f, .8f, 4), .5f, .16f).Turned(pitch: -9);
        // The rim is twelve straight rods, each ending where the next begins, at angles of 30
        // degrees. Rod 3 runs from (0, .48) to about (-.24, .416). Even steps also get a spoke,
        // six in all, which ends at .46, inside the rim.
        for (int i = 0; i < 12; i++)
        {
            var (from, to) = (MathF.SinCos(i * MathF.Tau / 12), MathF.SinCos((i + 1) * MathF.Tau / 12));
            wheel.Rod(Stuffs.Oak, new(from.Cos * .48f, from.Sin * .48f, 0), new(to.Cos * .48f, to.Sin * .48f, 0), .07f);
            if (i % 2 == 0) wheel.Rod(Stuffs.Oak, default, new(from.Cos * .46f, from.Sin * .46f, 0), .035f);
        }
        wheel.Tube(Stuffs.Iron, new(0, 0, -.06f), new(0, 0, .08f), .08f, sides: 8);
    }

    /// <summary>Bolts of cloth, stood where two walls meet.</summary>
    public static void Nook(Site at)
    {
        if (at.Luck(2) < .25f) return;

        // Each bolt is .2 shorter than the one before: 1.5, 1.3, 1.1. The core runs from the floor
        // to .05 above the cloth, so it shows at the top.
        at.Leaning(3, (one, i) => one.Tube(threads[(int)(at.Luck(i + 5) * 4)], new(0, .02f, 0), new(0, 1.5f - i * .2f, 0), .1f, sides: 9)
            .Tube(Stuffs.Deal, default, new(0, 1.55f - i * .2f, 0), .03f, sides: 6));
    }
}

/// <summary>What was hung up in a mine by those who are still there.</summary>
public static class SaltWalls
{
    static readonly Material
        brass = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .42f, .16f), Metal = .6f, Shine = .6f },
        soot = new() { Surface = SurfaceKind.Hewn, Color = new(.3f, .25f, .22f), SecondColor = new(.2f, .16f, .14f) },
        timber = new() { Surface = SurfaceKind.Wood, Color = new(.4f, .27f, .16f), Shine = .1f, Wear = .8f },
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.2f, .11f, .06f), Shine = .4f };

    /// <summary>Two hammers, on a locker's door.</summary>
    public static void Hammers(Site at, int which)
    {
        // The handles cross at 84 degrees about one point. The z offset comes to 0 for the first
        // hammer and .002 for the second, which keeps flat plates that cross from flickering.
        foreach (int side in (int[])[-1, 1])
            at.At(0, 1.24f, side * .001f + .001f).Turned(roll: side * 42).Plate(Salt.White, default, .022f, .3f).Plate(Salt.White, new(0, .13f, 0), .11f, .05f);
    }

    /// <summary>What there is at walls of one salt.</summary>
    public static Action<Site> Bare(Material salt, float share = 1)
    {
        // Glow, size and shine are set on a new Material built from the wall's salt, not on the
        // one passed in, which the figures still use. It is made once for each call of Bare, and
        // both Crystals entries share it.
        Material grown = new(salt) { Glow = salt.Color * .1f, Size = .5f, Shine = .9f };
        return Traces.Of(share, at => Crystals(at, grown), Niche, at => Pushes(at, salt), Tokens, Saint,
            at => Crystals(at, grown), at => Leaves(at, salt), Shifts, at => Pushes(at, salt));
    }

    /// <summary>They grow where nobody has worked for a while, and let the lamps through.</summary>
    static void Crystals(Site at, Material salt)
    {
        // The centre lies .04 behind the wall's face, so the crystals seem to grow out of it
        // instead of floating before it.
        at = at.At(at.Luck(-.8f, .8f, 2), at.Luck(.6f, 1.6f, 3), -.04f);
        // Each crystal is 2.4 radians, about 137 degrees, further round than the last, and its
        // distance grows with the square root of i. That spreads them evenly without visible arms:
        // number 0 sits in the centre, number 9 at .36.
        for (int i = 0; i < 11; i++)
        {
            // large in the middle, small around it
            float far = .12f * MathF.Sqrt(i), way = i * 2.4f + at.Luck(-.4f, .4f, i);
            // The factor 1 - i * .06 falls to .4 for the last crystal, number 10. From i = 17 on
            // it would be negative, so a bigger cluster needs a smaller step.
            at.At(MathF.Sin(way) * far * 1.25f, MathF.Cos(way) * far, 0).Turned(at.Luck(-30, 30, i + 20), at.Luck(-30, 30, i + 40), at.Luck(0, 90, i + 60))
                .Box(salt, default, new(at.Luck(.24f, .36f, i + 80) * (1 - i * .06f)));
        }
    }

    /// <summary>Whoever dug too far is still digging, from the other side.</summary>
    static void Pushes(Site at, Material salt)
    {
        // The figure gets the same salt as the wall, so that it seems to be part of it. Candle and
        // light are placed from this moved site and follow the figure.
        at = at.At(at.Luck(-.9f, .9f, 2), 0, 0);
        at.Pushing(salt).Candle(new(.5f, 0, .35f), .13f, true, Salt.White)
            .At(.5f, .4f, .6f).Glimmer(Lamps.Flame, .8f, 3);
    }

    /// <summary>He has got one leg out. Somebody has put his shoes ready.</summary>
    static void Leaves(Site at, Material salt)
    {
        at = at.At(at.Luck(-.9f, .9f, 2), 0, 0);
        at.Leaving(salt);
        // The shoes stand at x .03 and .17, turned 5 degrees each way. The higher box lies at z
        // -.07, towards the wall, so the toes point into the room.
        foreach (int side in (int[])[-1, 1])
            at.At(side * .07f + .1f, 0, .62f).Turned(side * 5).Box(leather, new(0, .05f, 0), new(.1f, .1f, .27f))
                .Box(leather, new(0, .13f, -.07f), new(.11f, .1f, .12f));
        at.Candle(new(-.4f, 0, .35f), .16f, true, Salt.White).At(-.4f, .4f, .7f).Glimmer(Lamps.Flame, .8f, 3);
    }

    /// <summary>Cut into the salt, with a light for somebody. The soot above it tells for how long.</summary>
    static void Niche(Site at)
    {
        at = at.At(at.Luck(-.9f, .9f, 2), 1.5f, .02f);
        Arch(at, Salt.Dark, .62f, .8f, .01f);
        // The soot is smaller and .004 further out than the dark arch, which stays visible as a
        // border around it. Without that step the two would share one plane and flicker.
        Arch(at.At(0, -.02f, .004f), soot, .52f, .72f, .01f);
        at.Box(Salt.White, new(0, -.42f, .07f), new(.8f, .07f, .16f));
        // The sill is centred at -.42 and .07 high, so its top is at -.385, where the candles
        // stand. Move one and the other has to follow.
        for (int i = 0; i < 3; i++) at.Candle(new(i * .15f - .17f, -.385f, .09f), at.Luck(.06f, .2f, i), at.Luck(i + 4) < .75f, Salt.White);
        at.At(0, -.1f, .35f).Glimmer(Lamps.Flame, .5f, 3);
    }

    /// <summary>
    /// Draws a flat arch centred on the site, a plate below and a half circle above. The height has
    /// to be more than half the width, or the plate has no height left. For .62 by .8, half is .31
    /// and spring .09: the plate reaches from -.4 to .09, and the curve rises .31 more, to .4.
    /// </summary>
    static void Arch(Site at, Material stuff, float wide, float high, float z)
    {
        const int parts = 5;
        float half = wide / 2, spring = high / 2 - half;
        at.Plate(stuff, new(0, (spring - high / 2) / 2, z), wide, high / 2 + spring);
        // Five bands of 18 degrees fill the half circle, each a quad from the right edge to the
        // left. At the last step the cosine is practically 0, so the upper corners meet at the
        // top. More parts make it rounder without changing its size.
        for (int i = 0; i < parts; i++)
        {
            var (low, next) = (MathF.SinCos(i * MathF.PI / 2 / parts), MathF.SinCos((i + 1) * MathF.PI / 2 / parts));
            at.Quad(stuff, new(half * low.Cos, spring + half * low.Sin, z), new(half * next.Cos, spring + half * next.Sin, z),
                new(-half * next.Cos, spring + half * next.Sin, z), new(-half * low.Cos, spring + half * low.Sin, z));
        }
    }

    /// <summary>Everybody who goes down hangs his number here, and takes it again when he leaves.</summary>
    static void Tokens(Site at)
    {
        at.Box(timber, new(0, 1.55f, .05f), new(2, .85f, .06f));
        for (int i = 0; i < 32; i++)
        {
            // Eight to a row, four rows. Token 13 is column 5 of row 1: x = 1.15 - .8 = .35, y =
            // 1.87 - .21 = 1.66. The board's front is at .08, so z .085 sets them just before it.
            Vector3 here = new(i % 8 * .23f - .8f, 1.87f - i / 8 * .21f, .085f);
            at.Tube(brass, here, here + new Vector3(0, 0, .01f), .055f, sides: 8);
        }
        at.Box(timber, new(0, 2.02f, .07f), new(2.1f, .06f, .14f));
    }

    /// <summary>Of salt, as all are here. He has been licked.</summary>
    static void Saint(Site at)
    {
        at = at.At(at.Luck(-.7f, .7f, 2), 0, 0);
        Arch(at.At(0, 1.35f, .02f), soot, .9f, 1.7f, .01f);
        // The ledge is .12 high around .5, so its top is .56. The cloak, its folds and the candles
        // all start at that height and have to move with it.
        at.Box(Salt.Grey, new(0, .5f, .1f), new(.7f, .12f, .22f));
        // a hood over a bowed head, a cloak that falls in folds, and hands laid together
        at.Tube(Salt.White, new(0, .56f, .12f), new(0, 1.38f, .09f), .22f, .12f, 14).Ball(Salt.White, new(0, 1.38f, .09f), new(.38f, .26f, .24f), 14)
            .Ball(Salt.White, new(0, 1.6f, .1f), new(.23f, .31f, .25f), 14).Ball(soot, new(0, 1.57f, .165f), new(.15f, .21f, .16f), 14);
        // Seven folds, where i * i draws the outer ones back to follow the round of the cloak: at
        // the hem the middle one lies at z .3, the outermost at .174. They gather upwards, from
        // .204 either side to .09.
        for (int i = -3; i <= 3; i++)
            at.Tube(Salt.White, new(i * .068f, .56f, .3f - i * i * .014f), new(i * .03f, 1.3f, .17f - i * i * .004f), .026f, .012f, 5, false);
        // Each arm bends at an elbow, where both tubes share the same point and a radius of .05,
        // so no gap opens. The hands end at x .015 and -.015, close enough to look joined.
        foreach (int side in (int[])[-1, 1])
            at.Tube(Salt.White, new(side * .16f, 1.36f, .1f), new(side * .13f, 1.12f, .22f), .055f, .05f, 8)
                .Tube(Salt.White, new(side * .13f, 1.12f, .22f), new(side * .015f, 1.24f, .3f), .05f, .022f, 8);
        at.Candle(new(.26f, .56f, .15f), .12f).Candle(new(-.26f, .56f, .15f), .07f);
        at.At(0, .9f, .5f).Glimmer(Lamps.Flame, .9f, 3);
    }

    /// <summary>A pick for each man of a shift, with his lamp beside it. One lamp burns.</summary>
    static void Shifts(Site at)
    {
        int which = 0;
        foreach (var hook in at.Hooks(timber, Stuffs.Iron, 1.85f, 4, .62f))
        {
            hook.Rod(timber, new(-.1f, .02f, .01f), new(-.1f, -.85f, .01f), .035f).Rod(Stuffs.Steel, new(-.32f, -.07f, .01f), new(-.1f, .01f, .01f), .035f)
                .Rod(Stuffs.Steel, new(-.1f, .01f, .01f), new(.12f, -.07f, .01f), .035f);
            // Compares first and counts afterwards, so the third hook gets the burning lamp. The
            // count has to go up once for each hook. The flame is only a glowing material here, as
            // no Glimmer is placed with it.
            bool burns = which++ == 2;
            hook.At(.16f, -.5f, .02f).Tube(brass, default, new(0, .05f, 0), .06f, sides: 8)
                .Tube(burns ? Stuffs.Glow(Lamps.Flame * 4) : Stuffs.Dark, new(0, .05f, 0), new(0, .17f, 0), .04f, sides: 7)
                .Tube(brass, new(0, .17f, 0), new(0, .22f, 0), .055f, .02f, 8).Rod(Stuffs.Iron, new(0, .22f, 0), new(-.02f, .48f, 0), .01f);
        }
    }

    /// <summary>Blocks ready to be sent up, or what broke them out.</summary>
    public static void Nook(Site at)
    {
        // One draw chooses between stacked blocks and leaning tools. The blocks are .3 high with
        // centres at .15 and .45, so the candle at .6 stands on the upper layer.
        if (at.Luck(2) < .5f)
        {
            for (int i = 0; i < 4; i++)
                at.At(.27f + i % 2 * .1f, i / 2 * .3f + .15f, .27f + i % 2 * .42f * (1 - i / 2)).Turned(at.Luck(-12, 12, i))
                    .Box(i == 1 ? Salt.Amber : i == 2 ? Salt.White : Salt.Rose, default, new(.42f, .3f, .36f));
            at.Candle(new(.3f, .6f, .3f), .14f, true, Salt.White).At(.4f, .9f, .5f).Glimmer(Lamps.Flame, .6f, 3.5f);
        }
        else
        {
            // Tool 1 has a broad plate near the floor, like a shovel. The other two have a
            // crossbar .05 below the top of the shaft, whose height falls by .1 for each tool.
            at.Leaning(3, (one, i) => one.Rod(timber, default, new(0, 1.3f - i * .1f, 0), .04f)
                .Box(Stuffs.Steel, new(0, i == 1 ? .1f : 1.25f - i * .1f, 0), i == 1 ? new(.24f, .28f, .02f) : new(.5f, .05f, .05f)));
            // a ledge above them for whoever works late
            at.Box(timber, new(.14f, 1.5f, .14f), new(.36f, .04f, .36f)).Candle(new(.16f, 1.52f, .2f), .15f, true, Salt.White)
                .Candle(new(.26f, 1.52f, .1f), .07f, true, Salt.White);
        }
    }
}

/// <summary>What trams need, and their crews.</summary>
public static class TramWalls
{
    static readonly Material
        card = new() { Color = new(.7f, .62f, .46f) }, red = new() { Color = new(.5f, .09f, .06f) }, blue = new() { Color = new(.14f, .2f, .3f) },
        serge = new() { Surface = SurfaceKind.Cloth, Color = new(.1f, .1f, .15f) };

    public static readonly Action<Site> Bare = Traces.Of(1, Rolls, Coats, Roster, Bells);

    /// <summary>Lockers are painted as trams are.</summary>
    public static void Livery(Site at, int which) => at.Plate(red, new(0, .42f, 0), .378f, .76f).Plate(Trams.Brass, new(0, .84f, 0), .378f, .025f);

    /// <summary>Where each tram says it goes. All rolls have been wound on to the same street.</summary>
    static void Rolls(Site at)
    {
        for (int i = 0; i < 4; i++)
        {
            float high = 2.1f - i * .42f;
            at.Box(Trams.Brass, new(0, high, .04f), new(1.9f, .34f, .06f)).Plate(Stuffs.Dark, new(0, high, .072f), 1.8f, .26f)
                .Plate(card, new(-.72f, high, .074f), .22f, .2f);
            // Letters are suggested by a light plate with a small dark one on it. Their sizes
            // depend on letter alone and not on i, which is why all four rolls show the same word.
            // The layers sit at z .072, .074 and .076: each needs its own depth, or they flicker.
            for (int letter = 0; letter < 10; letter++)
                at.Plate(card, new(letter * .125f - .44f, high, .074f), letter == 4 ? .02f : .075f, letter % 3 == 1 ? .12f : .16f)
                    .Plate(Stuffs.Dark, new(letter * .125f - .44f, high + letter % 2 * .03f, .076f), .03f, .05f);
        }
    }

    /// <summary>Coats with bags for the fares. The bags are full.</summary>
    static void Coats(Site at)
    {
        int which = 0;
        foreach (var hook in at.Hooks(Stuffs.Oak, Trams.Brass, 1.75f, 4, .62f))
        {
            // The count goes up inside the test, so a hook left empty is counted too and the next
            // one gets a new draw. Counted after the skip, one low draw would repeat and empty all
            // the hooks that follow.
            if (at.Luck(which++) < .25f) continue;

            hook.Tube(serge, new(0, -1, .02f), new(0, -.2f, .02f), .16f, .14f, 8).Tube(serge, new(0, -.2f, .02f), default, .14f, .03f, 8)
                .Tube(serge, new(0, .02f, .03f), new(0, .09f, .03f), .12f, .1f, 9).Box(Stuffs.Dark, new(0, .03f, .13f), new(.16f, .015f, .09f))
                .Box(Stuffs.Oak, new(.05f, -.75f, .17f), new(.24f, .2f, .07f)).Rod(Stuffs.Oak, new(.14f, -.65f, .16f), new(-.08f, -.12f, .12f), .02f);
            for (int button = 0; button < 4; button++) hook.Ball(Trams.Brass, new(-.04f, -.3f - button * .14f, .165f), new(.03f), 5);
        }
    }

    static void Roster(Site at)
    {
        var board = at.Framed(new(-.3f, 1.6f, 0), 1.5f, 1.05f, Stuffs.Oak, blue);
        for (int line = 0; line < 7; line++)
            for (int column = 0; column < 4; column++)
                board.Plate(line == 0 ? red : card, new(column * .35f - .53f, .42f - line * .14f, .001f), column == 0 ? .3f : at.Luck(.14f, .3f,
                    line * 4 + column),
                    .045f);
        at.Dial(new(1, 1.85f, .02f), .24f, Trams.Brass, card, 118);
    }

    static void Bells(Site at)
    {
        at.Box(Stuffs.Oak, new(0, 2, .03f), new(2.2f, .12f, .04f));
        for (int i = 0; i < 6; i++)
        {
            // The origin is the top of the bell, so the fourth one tilts 24 degrees as if it had
            // just been pulled. Its card is drawn from at instead of bell and stays level.
            var bell = at.At(i * .36f - .9f, 1.9f, .1f).Turned(roll: i == 3 ? 24 : 0);
            bell.Rod(Stuffs.Iron, default, new(0, .1f, -.05f), .02f).Tube(Trams.Brass, new(0, -.16f, 0), default, .1f, .05f, 9);
            at.Plate(card, new(i * .36f - .9f, 1.6f, .032f), .22f, .07f);
        }
        at.Framed(new(.4f, 1.15f, 0), .8f, .5f, Stuffs.Oak, card).Plate(red, new(0, .13f, .001f), .66f, .09f).Plate(blue, new(0, -.06f, .001f), .6f, .03f)
            .Plate(blue, new(-.06f, -.14f, .001f), .46f, .03f);
    }

    /// <summary>Poles to lift the bow from the wire, and a lamp to swing.</summary>
    public static void Nook(Site at)
    {
        // Poles of 2.1 and 1.8, each with its brass fitting at the tip. Both heights come from the
        // same expression, which has to be changed in both places.
        at.Leaning(2, (one, i) => one.Rod(Stuffs.Deal, default, new(0, 2.1f - i * .3f, 0), .035f)
            .Box(Trams.Brass, new(0, 2.1f - i * .3f, 0), new(.12f, .04f, .04f)));
        at.Tube(red, new(.42f, 0, .38f), new(.42f, .3f, .38f), .11f, .09f, 8)
            .Ball(Stuffs.Glow(new(2.4f, .3f, .12f)), new(.42f, .17f, .49f), new(.1f, .1f, .05f), 7);
        // Only the light cast around the lamp is left to luck. The lamp and its glowing glass are
        // there either way.
        if (at.Luck(2) < .5f) at.At(.6f, .3f, .6f).Glimmer(Lamps.Red, .5f, 2.5f);
    }
}

/// <summary>What a farm hangs up for the winter.</summary>
public static class BarnWalls
{
    static readonly Material
        leather = new() { Surface = SurfaceKind.Cloth, Color = new(.25f, .12f, .06f), Shine = .3f }, straw = new() { Color = new(.6f, .42f, .16f) },
        rosette = new() { Color = new(.6f, .1f, .07f) }, sack = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .38f, .22f), Size = 2 };

    public static readonly Action<Site> Bare = Traces.Of(1, Blades, Collars, Prizes, Dried);

    /// <summary>On shelves: seeds in baskets, and last year's in jars.</summary>
    public static readonly Action<Site> Kept = Traces.Of(1, Basket, Jars);

    static void Basket(Site at) => at.Tube(sack, default, new(0, .22f, 0), .14f, .19f, 10).Ball(Stuffs.Dark, new(0, .22f, 0), new(.34f, .12f, .34f), 9);

    static void Jars(Site at)
    {
        // The lids have a radius of .075 and stand .15 apart, so they just touch. Wider lids need
        // more room between the jars.
        for (int i = -1; i <= 1; i++)
            at.Tube(straw, new(i * .15f, 0, 0), new(i * .15f, .2f, 0), .065f, sides: 8)
                .Tube(rosette, new(i * .15f, .2f, 0), new(i * .15f, .23f, 0), .075f, .06f, 8);
    }

    static void Blades(Site at)
    {
        at.Box(Harvest.Beam, new(0, 2, .04f), new(2.6f, .12f, .05f));
        for (int i = 0; i < 3; i++)
        {
            var one = at.At(i * .95f - .95f, 1.98f, .09f).Turned(roll: at.Luck(-6, 6, i));
            one.Rod(Stuffs.Deal, new(0, .05f, 0), new(0, -1.5f, 0), .035f);
            // The middle tool is a fork, whose five tines spread from .07 to .08 apart. The outer
            // two are scythes: five quads between neighbouring points of Edge, so part + 1 gets as
            // far as 5, the tip.
            if (i == 1) for (int tooth = -2; tooth <= 2; tooth++) one.Rod(Stuffs.Steel, new(tooth * .07f, -1.5f, 0), new(tooth * .08f, -1.78f, .03f), .016f);
            else for (int part = 0; part < 5; part++)
                one.Quad(Stuffs.Steel, Edge(part, .06f), Edge(part + 1, .06f), Edge(part + 1, 0), Edge(part, 0));
        }

        // Gives a point on the blade: wide 0 is the lower edge, .06 the upper. The curve drops by
        // .7 times the square of the distance, and the width shrinks to nothing at part 5, so the
        // edges meet in a point. Part 2 lies at x .3, from -.063 up to -.027. Dividing by 5f
        // matters: whole division would keep full width up to the tip.
        static Vector3 Edge(int part, float wide)
        {
            float along = part * .15f;
            return new(along, .02f - along * along * .7f + wide * (1 - part / 5f) - .02f, .03f);
        }
    }

    /// <summary>One for each horse, and one that is far too narrow.</summary>
    static void Collars(Site at)
    {
        int which = 0;
        foreach (var hook in at.Hooks(Harvest.Beam, Stuffs.Iron, 2, 3, .85f))
        {
            float wide = which++ == 1 ? .13f : .25f;
            for (int i = 0; i < 10; i++)
            {
                // Angle 0 is the top, since x takes the sine and y the cosine. Taking away wide *
                // 1.5 puts the top at y 0, so a collar hangs from its hook whatever its width: at
                // .25 it reaches down to -.75.
                var (from, to) = (MathF.SinCos(i * MathF.Tau / 10), MathF.SinCos((i + 1) * MathF.Tau / 10));
                hook.Tube(leather, new(from.Sin * wide, from.Cos * wide * 1.5f - wide * 1.5f, 0), new(to.Sin * wide, to.Cos * wide * 1.5f - wide * 1.5f,
                    0), .055f,
                    sides: 6, closed: false);
            }
            hook.Rod(leather, new(wide, -wide * 2, 0), new(wide + .05f, -1.2f, .02f), .025f);
        }
    }

    /// <summary>First for pigs, first for marrows, first for neighbours.</summary>
    static void Prizes(Site at)
    {
        for (int i = 0; i < 6; i++)
        {
            var one = at.At(i % 3 * .6f - .6f, 1.9f - i / 3 * .55f, .035f).Turned(roll: at.Luck(-9, 9, i));
            one.Box(Harvest.Beam, default, new(.44f, .4f, .02f)).Plate(Stuffs.Paper, new(0, 0, .012f), .38f, .34f);
            // The last frame holds a bust instead of an animal or a fruit. In the others the round
            // body grows with i, from .06 to .108, so no two pictures are the same.
            if (i == 5) one.At(0, .02f, .014f).Bust(leather, straw, .26f);
            else one.Tube(leather, new(-.02f, .02f, .01f), new(-.02f, .02f, .016f), .06f + i * .012f, sides: 9)
                .Plate(leather, new(.07f, .05f, .014f), .06f, .06f);
            foreach (int side in (int[])[-1, 1]) one.Plate(rosette, new(.13f + side * .018f, -.18f, .016f), .025f, .14f);
            one.Tube(rosette, new(.13f, -.12f, .01f), new(.13f, -.12f, .025f), .05f, sides: 9);
        }
    }

    static void Dried(Site at)
    {
        at.Rod(Stuffs.Bark, new(-1.5f, 2.2f, .14f), new(1.5f, 2.2f, .14f), .035f);
        for (int i = 0; i < 9; i++)
        {
            // One drawn length sets the whole bunch, so stalks and head keep their proportions. At
            // .6 the stalks end at 1.9 and the head is centred at 1.78. In every third bunch the
            // two materials change.
            float high = at.Luck(.4f, .7f, i), x = i * .34f - 1.36f;
            at.Tube(i % 3 == 0 ? leather : Stuffs.Bark, new(x, 2.2f - high * .5f, .13f), new(x, 2.2f, .13f), .045f, .02f, 6)
                .Ball(i % 3 == 0 ? Stuffs.Bark : straw, new(x, 2.2f - high * .7f, .13f), new(.2f, high * .45f, .16f), 7);
        }
    }

    /// <summary>Before a wall in the sun: what still has to be done, and a bench that faces the field.</summary>
    public static void Outdoors(Site at)
    {
        // The draw is cut down to 0, 1 or 2, and default takes the 2: ladder, bench or barrel.
        // What follows the switch is drawn in all three cases.
        switch ((int)(at.Luck(2) * 3))
        {
            case 0:
                // The foot stands .42 from the wall. Leaning 9 degrees over a length of 2.6 takes
                // up about .41, so the head just reaches the wall. Angle, length and distance have
                // to be changed together.
                var ladder = at.At(at.Luck(-.8f, .8f, 3), 0, .42f).Turned(pitch: -9);
                foreach (int side in (int[])[-1, 1]) ladder.Rod(Stuffs.Deal, new(side * .21f, 0, 0), new(side * .18f, 2.6f, 0), .05f);
                for (int i = 0; i < 9; i++) ladder.Rod(Stuffs.Deal, new(-.2f, .25f + i * .28f, 0), new(.2f, .25f + i * .28f, 0), .035f);
                break;
            case 1:
                at.Box(Harvest.Beam, new(0, .45f, .24f), new(1.7f, .05f, .32f)).Box(Harvest.Beam, new(0, .22f, .12f), new(1.4f, .4f, .05f));
                foreach (int side in (int[])[-1, 1]) at.Box(Harvest.Beam, new(side * .7f, .22f, .24f), new(.07f, .44f, .3f));
                // heads, cut off and laid out to dry with their faces up
                for (int i = 0; i < 4; i++)
                    at.At(i * .38f - .57f, .5f, .24f).Turned(at.Luck(0, 90, i)).Tube(straw, default, new(0, .03f, 0), .19f, .16f, 11)
                        .Tube(leather, new(0, .02f, 0), new(0, .045f, 0), .11f, sides: 10);
                break;
            default:
                // Two tubes meet at the belly with radius .3. They are left open, so that the dark
                // disc at .83, a little below the rim, can be seen from above as water.
                at.Tube(Stuffs.Oak, new(-.7f, 0, .33f), new(-.7f, .45f, .33f), .25f, .3f, 11, false).Tube(Stuffs.Oak, new(-.7f, .45f, .33f),
                    new(-.7f, .9f, .33f), .3f, .25f, 11, false).Tube(Stuffs.Dark, new(-.7f, .82f, .33f), new(-.7f, .83f, .33f), .25f, sides: 11);
                // The staves are about .27 in radius at these heights, so hoops of .295 stand out
                // from them. Much tighter ones would sink into the wood.
                foreach (float y in (float[])[.15f, .72f]) at.Tube(Stuffs.Iron, new(-.7f, y, .33f), new(-.7f, y + .05f, .33f), .295f, sides: 11);
                at.Tube(Harvest.Tin, new(-.7f, .9f, .07f), new(-.7f, 2.9f, .07f), .045f, sides: 7);
                break;
        }
        // swallows' nests under the eaves, and a price for what grows here
        at.Ball(Stuffs.Bark, new(.9f, 2.45f, .04f), new(.24f, .2f, .2f), 8).Plate(rosette, new(1.3f, 1.5f, .015f), .36f, .26f)
            .Plate(Stuffs.Paper, new(1.3f, 1.5f, .017f), .3f, .2f).Plate(Stuffs.Dark, new(1.3f, 1.53f, .019f), .22f, .04f);
    }

    /// <summary>Sacks, tied by the neck.</summary>
    public static void Nook(Site at)
    {
        for (int i = 0; i < 2; i++)
        {
            var one = at.At(.3f + i * .04f, 0, .3f + i * .46f).Turned(roll: at.Luck(-5, 3, i));
            // Body, neck and mouth are three tubes that take over each other's radius, .2 and then
            // .05, so the cloth has no steps. The last one widens again above the knot.
            one.Tube(sack, default, new(0, .55f, 0), .23f, .2f, 9).Tube(sack, new(0, .55f, 0), new(0, .72f, 0), .2f, .05f, 9)
                .Tube(sack, new(0, .72f, 0), new(.02f, .82f, 0), .05f, .1f, 7);
        }
    }
}
