/*
 * Dresses a site with a stormy sea and the ships on it, out of boxes, quads, sheets and particles.
 * The ships share one hull shape, which each method scales, places and tilts for itself, and the
 * two with lights end by laying a broken glow on the water. The methods draw into the site they
 * are given and hand a site back, so calls can be chained. Numbers passed to Luck are spread out
 * so that separate draws do not share an index.
 */
namespace HollowHunt;

/// <summary>What is seen from a rock in a storm: who has come there already, and who is just coming.</summary>
public static class OpenSea
{
    /// <summary>Metres to the water, seen from the foot of the rock.</summary>
    public const float Level = -1.5f;

    static readonly Material
        water = new() { Surface = SurfaceKind.Water, Color = new(.05f, .04f, .045f), Shine = 1 },
        foam = new() { Surface = SurfaceKind.Snow, Color = new(.62f, .56f, .52f), Size = 2 },
        canvas = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .38f, .3f), Size = 3 },
        embers = Stuffs.Glow(new(5, 1.3f, .25f)), portholes = Stuffs.Glow(new(2.6f, 1.5f, .6f));

    /// <summary>
    /// Level is used here without regard to the site's own height, so this wants a site at height
    /// zero. Width and length are the ground that crests keep away from.
    /// </summary>
    public static Site Waters(this Site at, float width, float length)
    {
        // The slab is .2 thick and centred .1 below Level, which puts its top exactly at Level.
        at.Box(water, new(0, Level - .1f, 0), new(400, .2f, 400));
        // crests, each across the wind
        for (int i = 0; i < 150; i++)
        {
            var (sin, cos) = MathF.SinCos(at.Luck(0, MathF.Tau, i));
            // Two draws multiplied crowd the crests towards the rock, between 1.2 and 62 metres
            // out.
            float far = at.Luck(4, 62, i + 200) * at.Luck(.3f, 1, i + 400), half = at.Luck(1.2f, 3.8f, i + 600), deep = at.Luck(.1f, .3f, i + 800);
            // The clamp moves the start to the edge of the ground before the distance is added:
            // with a width of 20 and a sine of .5, 30 is cut to 10, and 20 metres out adds 10
            // more. The .03 keeps foam from lying in the same plane as the water.
            at.At(sin * far + Math.Clamp(sin * 60, -width / 2, width / 2), Level + .03f, cos * far + Math.Clamp(cos * 60, -length / 2, length / 2))
                .Turned(at.Luck(10, 50, i + 1000)).Quad(foam, new(-half, 0, 0), new(half * .2f, 0, deep), new(half, 0, deep * .4f), new(0, 0, -deep));
        }
        return at;
    }

    /// <summary>From its stem to its stern; the deck is at the spot.</summary>
    static Site Hull(this Site at, Material stuff, float length, float wide, float high)
    {
        at.Sheet(stuff, 8, 4, (i, k) =>
        {
            // Along runs from -1 to 1, and the cube keeps the hull broad for most of its length:
            // full is 1 amidships, about .88 halfway and .06 at the ends.
            float along = i / 4f - 1, full = 1 - MathF.Pow(MathF.Abs(along), 3) * .94f;
            var (sin, cos) = MathF.SinCos(k * MathF.PI / 4);
            // The rim rises by .35 of the height at both ends while the keel gets shallower. At a
            // height of 5, the keel lies at -5 amidships and -.9 at the ends.
            return new(cos * full * wide / 2, along * along * high * .35f - sin * high * (.5f + .5f * full), -along * length / 2);
        });
        return at.Box(stuff, new(0, -.25f, 0), new(wide * .7f, .1f, length * .72f));
    }

    /// <summary>It has been here for longer than the paint.</summary>
    public static Site OldWreck(this Site at, Material stuff, float height)
    {
        at.At(0, -.4f, 0).Mast(height);
        // Only the hull takes these turns; the mast has its own spot and keeps out of them.
        at.At(.8f, 1.5f, 1).Turned(at.Luck(0, 360), at.Luck(-14, 14, 1), at.Luck(18, 34, 2)).Hull(stuff, 15, 4.6f, 3);
        return at;
    }

    /// <summary>She has found the rock a minute ago.</summary>
    public static Site BurningShip(this Site at, Material stuff)
    {
        // Hull, masts and embers hang on this heeled spot and lean together. Fire, smoke and light
        // stay on the unturned one.
        var ship = at.Turned(62, roll: 11);
        ship.At(0, 2.2f, 0).Hull(stuff, 24, 6.4f, 4);
        // Masts splay and shrink along the ship: pitches 10.5, 3 and -3, lengths 13.95, 11.7 and
        // 9.9.
        foreach (float z in (float[])[-6.5f, 1, 7]) ship.At(0, 2, z).Turned(pitch: 4 - z).Tube(stuff, default, new(0, 12 - z * .3f, 0), .32f, .12f, 6);
        for (int i = 0; i < 7; i++)
            foreach (int side in (int[])[-1, 1]) ship.Box(embers, new(side * 2.9f, 1.3f, i * 2 - 6.2f), new(.3f, .7f, .6f));
        at.Put(new("Fire")
        {
            Position = new(0, 3, 0), Angles = new(-90, 0, 0), Parts = [new Particles
            {
                Material = new(Shader.Burning), Area = new(11, 7, .5f), Rate = 40, Life = 1.5f, Speed = 5, Angle = 14, Size = 3, EndSize = .6f, Spread = .4f,
                Color = new(2.4f, .5f, .08f, .8f), EndColor = new(1.6f, .25f, .05f, 0), StartsFull = true
            }]
        });
        at.Put(new("Smoke")
        {
            Position = new(2, 9, 0), Angles = new(-72, 60, 0), Parts = [new Particles
            {
                Material = new(Shader.LitTransparent), Area = new(5, 3, 1), Rate = 2.2f, Life = 13, Speed = 4, Angle = 12, Size = 6, EndSize = 19, Whirl = .5f,
                Color = new(.3f, .13f, .07f, .5f), EndColor = new(.07f, .05f, .06f, 0), StartsFull = true
            }]
        });
        at.At(0, 6, 0).Glimmer(Lamps.Flame, 260, 34);
        return at.Reflection(embers, 5);
    }

    /// <summary>All her lamps are lit, and she steers by the light.</summary>
    public static Site ComingShip(this Site at, Material stuff)
    {
        at.At(0, 3.4f, 0).Hull(stuff, 26, 7, 5);
        foreach (float z in (float[])[-7, 1, 8])
        {
            at.Tube(stuff, new(0, 3, z), new(0, 17, z), .3f, .12f, 6);
            for (int i = 0; i < 3; i++)
            {
                float y = 7 + i * 3.2f, half = 4.6f - i * .9f;
                // The lower edge is set .9 towards the bow, at negative z, so the sail slants as
                // if filled.
                at.Quad(canvas, new(-half, y - 1.4f, z - .9f), new(-half * .9f, y + 1.4f, z), new(half * .9f, y + 1.4f, z), new(half, y - 1.4f, z - .9f));
            }
        }
        // The distance from 2.5 bends the row into a wedge that follows the bow: z is -11.15 in
        // the middle and -9.35 at the ends.
        for (int i = 0; i < 6; i++) at.Box(portholes, new(i * .9f - 2.3f, 1.7f, -11.6f + MathF.Abs(i - 2.5f) * .9f), new(.4f, .4f, .3f));
        foreach (int side in (int[])[-1, 1]) at.Ball(portholes, new(side * 2.4f, 4.6f, -8), new(.7f), 6);
        return at.Ball(portholes, new(0, 17.4f, 1), new(.8f), 6).Reflection(portholes, 2.4f);
    }

    /// <summary>Broken by the waves between here and the middle of the place.</summary>
    static Site Reflection(this Site at, Material glow, float wide)
    {
        // The middle of the place is the world's origin, so the ship must stand away from it for a
        // direction to exist.
        var way = -at.Origin.WithY(0).Normalized;
        // The heading is a world angle, so it is applied to a spot freed of the ship's own turn. A
        // ship at x 60 gets -90.
        var towards = at.North().Turned(MathF.Atan2(way.X, way.Z) * Maths.Degrees);
        for (int i = 0; i < 16; i++)
        {
            // Patches run from 5 to 36.5 metres and narrow with distance, the last to .375 of its
            // drawn width.
            float z = 5 + i * 2.1f, half = wide * at.Luck(.4f, 1, i) * (1 - i / 24f) / 2, x = at.Luck(-.6f, .6f, i + 20), deep = at.Luck(.3f, .7f, i + 40);
            // Takes the site's height back out, so the glow lies just above water and foam
            // wherever the ship stands: at height 2, y is -3.46.
            float y = Level + .04f - at.Origin.Y;
            towards.Quad(glow, new(x - half, y, z), new(x, y, z + deep), new(x + half, y, z), new(x, y, z - deep));
        }
        return at;
    }

    /// <summary>A wave that breaks on the other side of the stones, again and again.</summary>
    public static Site Spray(this Site at, float again)
    {
        at.Put(new("Spray")
        {
            Angles = new(-78, 0, 0), Parts = [new Particles
            {
                // Nothing flows between bursts; the period sets the rhythm, and one longer than
                // the 1.7 of life leaves a lull.
                Material = new(Shader.LitTransparent), Area = new(5, 1, .5f), Rate = 0, Burst = 70, Duration = again, Life = 1.7f, Speed = 8, Spread = .5f,
                Angle = 24, Gravity = .75f, Size = .05f, EndSize = .09f, Stretch = .03f, Color = new(.85f, .78f, .74f, .7f), EndColor = new(.8f, .72f, .68f, 0)
            }]
        });
        return at;
    }
}
