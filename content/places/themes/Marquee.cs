/*
 * Builds a ring of boards to fight in, within a square tent, as scene objects handed out one after
 * another. Build yields the air first, then gathers ground, roof, walls, kerb, lamps and sound on
 * a single site and yields what Finish makes of it, so a new piece has to be added before that
 * call. Side and Ring build towards +Z and are turned about the middle, from which their distances
 * count.
 */
namespace HollowHunt;

/// <summary>The tent at the fair in which one fights. All others have come to look.</summary>
static class Marquee
{
    /// <summary>Half the width of the tent, and metres from its middle to the kerb, within which one fights.</summary>
    const float Half = 15.5f, Round = 10.6f;

    /// <summary>
    /// The canvas walls are as high as Eaves, and Top is the peak of the roof. Poles and benches
    /// have numbers of their own and don't follow when Half or these change.
    /// </summary>
    const float Eaves = 4.2f, Top = 9.5f;

    static readonly Material
        sawdust = new() { Surface = SurfaceKind.Sand, Color = new(.6f, .5f, .37f), Size = 1.5f },
        kerb = new() { Surface = SurfaceKind.Planks, Color = new(.52f, .07f, .06f), Shine = .4f, Wear = .5f },
        pale = new() { Surface = SurfaceKind.Planks, Color = new(.74f, .66f, .5f), Shine = .4f, Wear = .5f },
        hemp = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .4f, .26f) };

    /// <param name="middle">Of the ring, on its ground.</param>
    public static IEnumerable<SceneObject> Build(Vector3 middle)
    {
        yield return new("Air")
        {
            new Atmosphere
            {
                SkyTop = new(.05f, .04f, .08f), SkyHorizon = new(.16f, .09f, .1f), FogColor = new(.2f, .12f, .08f), FogDensity = .008f,
                AmbientAbove = new(.3f, .23f, .2f), AmbientAround = new(.26f, .2f, .18f), AmbientBelow = new(.2f, .15f, .11f),
            },
        };
        Site all = new(32), at = all.At(middle);
        // One metre thick with its middle at -.5, so the ground's top lies at 0; it reaches half a
        // metre past the canvas.
        at.Block(sawdust, new(0, -.5f, 0), new(Half * 2 + 1, 1, Half * 2 + 1), Ground.Grass).TentRoof(Half * 2, Half * 2, Eaves, Top);
        for (int side = 0; side < 4; side++) Side(at.Turned(side * 90), hasPeople: side != 2);
        Ring(at);

        at.Shine(7.4f, Lamps.Warm, 42, 17, angle: 126, haze: .16f);
        for (int side = 0; side < 4; side++)
            at.Turned(side * 90).At(8.6f, 6.4f, -8.8f).Turned(-44, 24).Lit(new(1, .88f, .7f), side is 0 or 3 ? 64 : 42, 28, 62, 26, haze: .05f);
        at.Tube(Stuffs.Iron, new(0, 7.5f, 0), new(0, 8, 0), .5f, .12f, 12).Rod(Stuffs.Dark, new(0, 8, 0), new(0, Top, 0), .02f);
        at.At(0, 5, 0).Hum(Corners.Organ, .16f, 40);
        at.Put(new("Audience") { new Audience() });
        foreach (var part in all.Finish()) yield return part;
    }

    /// <summary>Canvas, poles, and benches full of people. Where nobody sits one came in.</summary>
    static void Side(Site at, bool hasPeople)
    {
        // Keep this even: strips / 2 divides whole numbers to centre the row, and red then meets
        // cream at the tent's corners.
        const int strips = 16;
        for (int i = 0; i < strips; i++)
            at.Box(i % 2 == 0 ? Fairground.Red : Fairground.Cream, new((i + .5f - strips / 2) * Half * 2 / strips, Eaves / 2, Half),
                new(Half * 2 / strips, Eaves, .05f));
        at.Solid(new(0, 2, Half + .2f), new(Half * 2 + 1, 4, .5f), Ground.Wood);
        // One pole a side is enough: after the turns they form a square, and these bulbs end at
        // the next side's pole.
        at.Tube(Stuffs.Oak, new(9, 0, 9), new(9, 6.6f, 9), .13f, .09f, 8).Solid(new(9, 2, 9), new(.3f, 4, .3f), Ground.Wood)
            .Bulbs(new(9, 6.2f, 9), new(-9, 6.2f, 9), 1.4f);
        if (!hasPeople)
        {
            // a way out that is laced up for as long as somebody fights
            at.Box(Stuffs.Dark, new(0, 1.3f, Half - .04f), new(2.2f, 2.6f, .04f));
            foreach (int edge in (int[])[-1, 1])
                at.At(edge * .58f, 1.35f, Half - .09f).Turned(roll: edge * 3).Box(Fairground.Red, default, new(1.12f, 2.7f, .03f));
            for (int i = 0; i < 6; i++) at.Rod(hemp, new(-.16f, .5f + i * .34f, Half - .13f), new(.16f, .66f + i * .34f, Half - .13f), .02f);
            foreach (int edge in (int[])[-1, 1]) at.At(edge * 2.4f, 0, Half - .6f).Lantern(Lamps.Warm, 7, 8);
            return;
        }

        for (int i = -1; i <= 1; i++)
        {
            // The rows end up 12 and 14 from the middle, between the kerb at 10.6 and the canvas
            // at 15.5.
            var benches = at.At(i * 4.4f, 0, 13).Turned(180);
            Spectators.At(benches.At(0, .02f, 0), 0);
            foreach (int row in (int[])[-1, 1])
                benches.Box(pale, new(0, .44f, row), new(4, .06f, .4f)).Solid(new(0, .5f, row), new(4, 1, .5f), Ground.Wood)
                    .Box(Stuffs.Oak, new(-1.7f, .2f, row), new(.08f, .42f, .34f)).Box(Stuffs.Oak, new(1.7f, .2f, row), new(.08f, .42f, .34f));
        }
    }

    /// <summary>A kerb of red and white boards. Nobody gets over it before it is decided.</summary>
    static void Ring(Site at)
    {
        const int parts = 32;
        // The side of a polygon of 32 drawn around the circle: 2 * 10.6 * tan(5.625°) is about
        // 2.09, so neighbouring boards just meet.
        float wide = 2 * Round * MathF.Tan(MathF.PI / parts);
        for (int i = 0; i < parts; i++)
        {
            var one = at.Turned(i * 360f / parts);
            one.Box(i % 2 == 0 ? kerb : pale, new(0, .24f, Round), new(wide, .48f, .1f)).Box(kerb, new(0, .5f, Round), new(wide + .02f, .06f, .34f));
            // Reaches up to 1.5, though the boards end near .5, so a jump over what one sees is
            // stopped as well.
            one.Solid(new(0, .75f, Round + .05f), new(wide, 1.5f, .2f), Ground.Wood);
        }
    }
}
