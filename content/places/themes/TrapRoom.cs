/*
 * Builds stage scenery and machinery out of boxes, tubes, balls and quads added to a Site, a spot
 * with its own axes. At and Turned give a shifted or turned spot, while the one they were called
 * on is used again afterwards from its old place. Props that must reach the ceiling or the stage
 * boards take that height first and return the Action that builds them; the others build directly.
 * Painted picks one of four flats, and Face gives the sun, the great faces and the masks their
 * features. The only shared state is the set of materials, and variety comes from Luck, whose
 * number tells one draw from another.
 */
namespace HollowHunt;

/// <summary>What is kept and turned below a stage and behind it: painted suns and seas, drums for the traps, and those who hang by strings.</summary>
public static class TrapRoom
{
    static readonly Material
        timber = new() { Surface = SurfaceKind.Wood, Color = new(.33f, .2f, .11f), Shine = .3f },
        joist = new() { Surface = SurfaceKind.Wood, Color = new(.2f, .12f, .075f) },
        hemp = new() { Surface = SurfaceKind.Cloth, Color = new(.55f, .43f, .26f) },
        gold = new() { Surface = SurfaceKind.Plaster, Color = new(.78f, .5f, .13f), SecondColor = new(.42f, .25f, .12f), Size = .4f, Wear = .5f },
        ivory = new() { Surface = SurfaceKind.Plaster, Color = new(.78f, .72f, .6f), SecondColor = new(.42f, .33f, .24f), Size = .4f, Wear = .5f },
        night = new() { Surface = SurfaceKind.Plaster, Color = new(.13f, .17f, .32f), SecondColor = new(.34f, .27f, .2f), Size = .5f, Wear = .55f },
        sea = new() { Surface = SurfaceKind.Plaster, Color = new(.1f, .32f, .34f), SecondColor = new(.34f, .27f, .2f), Size = .5f, Wear = .5f },
        blush = new() { Surface = SurfaceKind.Plain, Color = new(.6f, .13f, .08f) },
        satin = new() { Surface = SurfaceKind.Cloth, Color = new(.5f, .07f, .07f), Shine = .5f },
        mustard = new() { Surface = SurfaceKind.Cloth, Color = new(.6f, .38f, .08f), Shine = .5f };

    /// <summary>Light that comes down between the laths of the stage, and lies in stripes on whatever is below.</summary>
    /// <param name="height">Of the boards' lower side.</param>
    public static Action<Site> Cracks(float height) => at =>
    {
        // Half is half the width of the hatch, low is how far the laths hang under the boards, and
        // apart is the step from lath to lath. A lath is .55 of a step wide, about .043, which
        // leaves gaps of about .035 for the light.
        const float half = .78f, low = .27f, apart = .078f;
        // This replaces the spot for everything below, so frame, laths and lamp turn together and
        // the stripes run one way or the other.
        at = at.North().Turned(at.Luck() < .5f ? 0 : 90);
        // The glowing plate is narrower than the frame and sits at its top, so that from below it
        // is seen only between the laths.
        at.Box(Stuffs.Glow(Lamps.Warm * 2.2f), new(0, height - .01f, 0), new(half * 1.6f, .02f, half * 1.6f));
        for (float x = -half + apart; x < half; x += apart) at.Box(joist, new(x, height - low, 0), new(apart * .55f, .012f, half * 2));
        // The four sides reach from .295 below the boards to .025 above their lower side, which
        // covers the ends of the laths and leaves no slit at the top.
        foreach (int side in (int[])[-1, 1])
            at.Box(timber, new(side * half, height - low / 2, 0), new(.06f, low + .05f, half * 2 + .06f))
                .Box(timber, new(0, height - low / 2, side * half), new(half * 2, low + .05f, .06f));
        // The lamp has to stay between the glowing plate and the laths: below the laths it would
        // have nothing to cut its light into stripes.
        at.Shine(height - .04f, Lamps.Warm, 26, 13, angle: 158, haze: .5f);
    };

    /// <summary>From high above straight down, so that it falls through an open trap and stands below it like a pillar.</summary>
    public static void Shaft(Site at) => at.At(0, 6.4f, 0).Turned(pitch: 90).Lit(new(1, .82f, .58f), 260, 13, 15, 11, haze: 1.6f);

    /// <summary>Scenery that is waiting for its act, against the wall.</summary>
    public static void Painted(Site at)
    {
        // The flat stands .34 out from the spot and is tipped by 7 degrees, so that it leans
        // instead of standing upright. The painters below take this tilt over with the spot.
        var one = at.At(at.Luck(-.3f, .3f, 3), 0, .34f).Turned(pitch: -7);
        // The draw is stretched to four and cut to a whole number: .6 gives 2.4 and so the sea.
        // The town is the default, so a value past 2 also gets a picture.
        switch ((int)(at.Luck(4) * 4))
        {
            case 0: Sun(one); break;
            case 1: Moon(one); break;
            case 2: Sea(one); break;
            default: Town(one); break;
        }
    }

    /// <summary>As high as a man, with a face that has seen every evening go down.</summary>
    static void Sun(Site at)
    {
        // The long rays reach 1.1 from here, so the one that points straight down ends .02 above
        // the floor. A longer ray needs a higher middle.
        var middle = at.At(0, 1.12f, 0);
        for (int i = 0; i < 16; i++)
        {
            // Even rays are long and gold, odd ones short and red. Sixteen steps of 22.5 degrees
            // close the circle, and an even count keeps the two kinds alternating all the way
            // round.
            float far = i % 2 == 0 ? 1.1f : .92f;
            // The tip is given twice, which makes the quad a triangle. Its base lies at .6, inside
            // the disc of radius .68 and behind its front, so the disc hides where the rays begin.
            middle.Turned(roll: i * 22.5f).Quad(i % 2 == 0 ? gold : blush, new(.15f, .6f, .02f), new(0, far, .02f), new(0, far, .02f), new(-.15f, .6f, .02f));
        }
        middle.Tube(gold, new(0, 0, -.02f), new(0, 0, .03f), .68f, sides: 28).Face(.6f, gold, .02f, true);
    }

    /// <summary>
    /// Paints in thin layers from back to front: the night disc ends at .01, sickle and stars lie
    /// at .02, eye and mouth at .03. Layers at equal depth would flicker through each other where
    /// they overlap.
    /// </summary>
    static void Moon(Site at)
    {
        var middle = at.At(0, 1.05f, 0);
        middle.Tube(night, new(0, 0, -.03f), new(0, 0, .01f), 1, sides: 30);
        // a sickle of slices, thick in its middle
        const int slices = 14;
        // Slice i takes its far edge from Rim(i + 1), which is the near edge of the next slice, so
        // the sickle has no gaps.
        for (int i = 0; i < slices; i++)
        {
            Vector3 Rim(int k, bool inner)
            {
                // The turn runs from -2.1 to 2.1 radians, about 120 degrees to either side of +X,
                // while the cosine swells the width from .01 at the horns to .43 in the middle. At
                // k = 7 the turn is 0 and the rim lies at .9 outside and .47 inside. Without the
                // casts k / slices would be a whole-number division and give 0 for all but the
                // last edge.
                float turn = (k / (float)slices - .5f) * 4.2f, thick = MathF.Cos((k / (float)slices - .5f) * MathF.PI) * .42f + .01f;
                float far = inner ? .9f - thick : .9f;
                return new(MathF.Cos(turn) * far, MathF.Sin(turn) * far, .02f);
            }
            middle.Quad(ivory, Rim(i, false), Rim(i + 1, false), Rim(i + 1, true), Rim(i, true));
        }
        middle.Ball(ivory, new(.4f, -.03f, .02f), new(.3f, .2f, .12f), 10).Ball(Stuffs.Dark, new(.6f, .2f, .03f), new(.14f, .05f, .03f), 8)
            .Quad(blush, new(.62f, -.26f, .03f), new(.5f, -.2f, .03f), new(.42f, -.24f, .03f), new(.5f, -.3f, .03f));
        for (int i = 0; i < 7; i++)
        {
            // Stars keep to the open side of the sickle. The farthest corner, (-.75, .6), is .96
            // from the middle, so their centres stay on the disc of radius 1. The second draw
            // starts at 8 because the first uses 0 to 6.
            var star = middle.At(at.Luck(-.75f, .2f, i), at.Luck(-.6f, .6f, i + 8), .02f);
            for (int ray = 0; ray < 4; ray++)
                star.Turned(roll: ray * 90).Quad(gold, new(.018f, 0, 0), new(0, .09f, 0), new(0, .09f, 0), new(-.018f, 0, 0));
        }
    }

    /// <summary>Three rows of waves, one before the other, and a ship that never arrived.</summary>
    static void Sea(Site at)
    {
        // The ship stands behind all the waves. Its hull reaches down to .89 and the crests of the
        // rear row up to .98, so the water covers its lower edge.
        at.At(.2f, 1.2f, .01f).Box(timber, new(0, -.2f, 0), new(1, .22f, .03f)).Box(timber, new(0, .3f, 0), new(.05f, 1, .03f))
            .Quad(ivory, new(-.06f, -.02f, .02f), new(-.06f, .74f, .02f), new(-.06f, .74f, .02f), new(-.62f, -.02f, .02f))
            .Quad(ivory, new(.5f, -.02f, .02f), new(.06f, .66f, .02f), new(.06f, .66f, .02f), new(.06f, -.02f, .02f)).Quad(blush, new(.03f, .98f, .02f),
                new(.03f, .8f, .02f), new(.03f, .8f, .02f), new(-.26f, .89f, .02f));
        for (int row = 0; row < 3; row++)
        {
            // Each row is .28 lower and .05 nearer than the one before: tops at .95, .67 and .39.
            // That order lets every row show above the next.
            float top = .95f - row * .28f, z = .04f + row * .05f;
            // Height and middle are both taken from top, so the sheet starts at the floor and ends
            // .16 below top, where the crests go on.
            at.Box(row == 1 ? night : sea, new(0, top / 2 - .08f, z), new(3, top - .16f, .025f));
            for (int i = 0; i < 8; i++)
            {
                // Crests stand .37 apart and are .4 wide, so they overlap into one edge. The
                // middle row is shifted by .1 to keep them from lining up.
                var crest = at.At((i - 3.5f) * .37f + row % 2 * .1f, top - .17f, z);
                // Three discs, each a little further forward: the wave, a pale one, and a smaller
                // one in the colour of the wave that is set off-centre. What remains of the pale
                // disc is a crescent of foam.
                crest.Tube(row == 1 ? night : sea, new(0, 0, -.012f), new(0, 0, .012f), .2f, sides: 14).Tube(ivory, new(.03f, .05f, .008f),
                    new(.03f, .05f, .016f), .11f, sides: 12).Tube(row == 1 ? night : sea, new(.01f, .02f, .01f), new(.01f, .02f, .019f), .1f, sides: 12);
            }
        }
    }

    /// <summary>Houses no thicker than a finger. In one of them a light is on, as it was painted.</summary>
    static void Town(Site at)
    {
        for (int i = 0; i < 4; i++)
        {
            float high = at.Luck(1.3f, 1.9f, i), wide = .74f;
            // Walls are .74 wide at a step of .76, but the roofs stick out .05 on either side and
            // overlap. Every second house stands .04 forward, so the roofs do not lie in one
            // plane.
            var one = at.At((i - 1.5f) * .76f, 0, i % 2 * .04f);
            var front = i % 3 == 0 ? night : i % 3 == 1 ? ivory : gold;
            one.Box(front, new(0, high / 2, 0), new(wide, high, .025f)).Quad(blush, new(wide / 2 + .05f, high, .014f), new(0, high + .45f, .014f),
                new(0, high + .45f, .014f), new(-wide / 2 - .05f, high, .014f));
            // k % 2 picks the column and k / 2, a whole-number division, the storey: k = 3 is the
            // lower window at +.17. Panes lie at .014 and their bars at .016, just before a wall
            // that ends at .0125.
            for (int k = 0; k < 4; k++)
                one.Plate(i == 2 && k == 1 ? gold : Stuffs.Dark, new(k % 2 * .34f - .17f, high - .35f - k / 2 * .5f, .014f), .19f, .3f)
                    .Plate(ivory, new(k % 2 * .34f - .17f, high - .35f - k / 2 * .5f, .016f), .02f, .3f);
        }
    }

    /// <summary>A laughing one and a weeping one, each as large as whoever wears it can bear.</summary>
    public static void GreatFaces(Site at)
    {
        // The side decides everything at once: -1 is the ivory face that weeps, 1 the gold one
        // that laughs, each tipped the opposite way.
        foreach (int side in (int[])[-1, 1])
        {
            var one = at.At(side * .85f, .98f, .1f).Turned(roll: side * 6);
            one.Ball(side < 0 ? ivory : gold, default, new(1.35f, 1.85f, .42f), 20).At(0, 0, .17f).Face(.62f, side < 0 ? ivory : gold, .05f, side > 0);
            for (int i = 0; i < 3; i++)
                one.Rod(side < 0 ? satin : mustard, new(side * .66f, .2f, 0), new(side * (.72f + i * .05f), -.9f + i * .1f, .06f), .05f);
        }
    }

    /// <summary>To be worn: so high, hung up by its forehead.</summary>
    public static Site Mask(this Site at, float high, bool laughs)
    {
        // The spot is the middle of the mask, not its top edge. All measures are multiples of
        // high, so at .3 the head is .222 wide and the face on it has size .099. Five mouth pieces
        // instead of eight keep small masks cheap.
        at.Ball(laughs ? gold : ivory, default, new Vector3(.74f, 1, .36f) * high, 16).At(0, 0, high * .14f)
            .Face(high * .33f, laughs ? gold : ivory, high * .03f, laughs, 5);
        // The chain above ends on a spot moved forward, so the one passed in is returned for
        // whatever the caller adds next.
        return at;
    }

    /// <summary>Brows, eyes, a nose and a mouth in relief, about the spot.</summary>
    static Site Face(this Site at, float size, Material paint, float deep, bool laughs, int parts = 8)
    {
        foreach (int side in (int[])[-1, 1])
        {
            // Multiplying by side mirrors the pair. Laughing and weeping brows are tipped in
            // opposite directions, and together with the bow of the mouth this makes the
            // expression.
            at.At(side * size * .42f, size * .25f, deep).Turned(roll: side * (laughs ? 14 : -20))
                .Ball(Stuffs.Dark, default, new Vector3(.46f, .2f, .09f) * size, 12)
                    .Ball(paint, new Vector3(0, .2f, 0) * size, new Vector3(.58f, .12f, .2f) * size, 10);
            at.Ball(laughs ? blush : paint, new(side * size * .52f, -size * .14f, deep * .6f), new Vector3(.36f, .32f, .18f) * size, 12);
        }
        at.Tube(paint, new(0, size * .3f, deep), new(0, -size * .14f, deep + size * .16f), size * .06f, size * .13f, 8)
            .Ball(paint, new(0, -size * .15f, deep + size * .12f), new Vector3(.28f, .2f, .22f) * size, 10);
        for (int i = 0; i < parts; i++)
        {
            Vector3 On(int k, float up)
            {
                // x runs from -1 to 1 along the mouth. A laughing mouth has bow -.15 in the middle
                // and .15 at the corners, which lifts them; weeping turns the sign. The 2f keeps
                // the division from being cut to whole numbers.
                float x = k * 2f / parts - 1, bow = (x * x - .5f) * (laughs ? .3f : -.3f);
                // The factor 1 - x * x is 1 in the middle and 0 at the corners, so both lips meet
                // there and the mouth bulges forward between them. With x = 0 and up = .11 a
                // laughing lip lies .56 of the size below the spot.
                return new(x * size * .52f, size * (bow - .52f + up * (1 - x * x)), deep + size * .06f * (1 - x * x));
            }
            at.Quad(Stuffs.Dark, On(i + 1, -.13f), On(i + 1, .11f), On(i, .11f), On(i, -.13f));
            foreach (float lip in (float[])[-.13f, .11f]) at.Tube(blush, On(i, lip), On(i + 1, lip), size * .04f, sides: 5, closed: false);
        }
        return at;
    }

    /// <summary>The understudies: they hang by their strings until they are called, and all look the same way.</summary>
    public static Action<Site> Puppets(float ceiling) => at =>
    {
        at.Tube(timber, new(-1.5f, ceiling - .25f, .2f), new(1.5f, ceiling - .25f, .2f), .035f, sides: 6);
        for (int i = 0; i < 4; i++)
        {
            // Low is the height of the neck above the floor. Even the longest legs, .86 * 1.15, at
            // the lowest neck leave the feet about .36 up, so nobody stands.
            float tall = at.Luck(.95f, 1.15f, i), low = at.Luck(1.35f, 1.62f, i + 5);
            var one = at.At((i - 1.5f) * .72f, low, .22f).Turned(at.Luck(-12, 12, i + 10), roll: at.Luck(-6, 6, i + 15));
            var cloth = i % 2 == 0 ? satin : mustard;
            one.Ball(ivory, new(0, .1f, .02f), new Vector3(.22f, .27f, .22f), 12).Tube(cloth, new(0, -.42f * tall, 0), new(0, -.03f, 0), .15f, .07f, 9)
                .Ball(ivory, new(0, .08f, .13f), new(.04f, .05f, .05f), 6).Tube(cloth, new(0, .2f, 0), new(.03f, .42f, -.03f), .1f, .01f, 8);
            foreach (int side in (int[])[-1, 1])
            {
                Vector3 hand = new(side * at.Luck(.2f, .34f, i * 2 + side + 30), at.Luck(-.45f, -.05f, i * 2 + side + 20), .12f),
                    foot = new(side * .09f, -.86f * tall, at.Luck(-.03f, .12f, i * 2 + side + 40));
                // The elbow is half-way between the hand and a point out to the side and down: a
                // hand at (.3, -.25, .12) gives (.27, -.225, .06). Both arm rods repeat this sum
                // and must keep it equal, or the arm comes apart.
                one.Rod(cloth, new(side * .08f, -.06f, 0), (hand + new Vector3(side * .24f, -.2f, 0)) / 2, .05f)
                    .Rod(cloth, (hand + new Vector3(side * .24f, -.2f, 0)) / 2, hand, .04f).Ball(ivory, hand, new(.065f), 6)
                    .Rod(Stuffs.Dark, new(side * .07f, -.4f * tall, 0), foot, .055f).Ball(Stuffs.Dark, foot + new Vector3(0, 0, .04f), new(.08f, .07f, .17f), 6)
                    .Rod(hemp, hand, new(side * .16f, ceiling - .25f - low, 0), .005f)
                    .Ball(Stuffs.Dark, new(side * .045f, .12f, .115f), new(.045f, .05f, .02f), 6)
                    .Ball(blush, new(side * .065f, .055f, .1f), new(.05f, .04f, .02f), 6);
            }
            // Strings are measured from the puppet's own spot, which already lies at low, so low
            // is taken off again to end at the bar. With a ceiling of 3 and low 1.5 that is 1.25
            // up, at 2.75.
            one.Rod(blush, new(-.035f, .02f, .11f), new(.035f, .02f, .11f), .014f).Rod(hemp, new(0, .23f, 0), new(0, ceiling - .25f - low, 0), .005f);
        }
    };

    /// <summary>A wheel as high as a man, whose ropes go up through the ceiling: whoever turns it has somebody appear.</summary>
    public static Action<Site> Windlass(float ceiling) => at =>
    {
        // The handles end at radius + .2, which equals middle: one that points straight down just
        // touches the floor. Change one of the two only with the other.
        const float radius = .92f, middle = 1.12f;
        // Spokes are 45 degrees apart, so a turn between 0 and 45 covers every position in which
        // the wheel can look different.
        var wheel = at.At(-.55f, middle, .2f).Turned(roll: at.Luck(0, 45));
        const int parts = 16;
        for (int i = 0; i < parts; i++)
        {
            // Points on a circle about the hub. On(parts) comes round to On(0) again, which closes
            // the rim without a special case.
            Vector3 On(int k, float far) => new(MathF.Cos(k * MathF.Tau / parts) * far, MathF.Sin(k * MathF.Tau / parts) * far, 0);
            wheel.Tube(timber, On(i, radius), On(i + 1, radius), .05f, sides: 6, closed: false);
            if (i % 2 == 0) wheel.Beam(timber, default, On(i, radius + .2f), .055f);
        }
        wheel.Tube(Stuffs.Iron, new(0, 0, -.16f), new(0, 0, .09f), .13f, sides: 12);
        foreach (int side in (int[])[-1, 1]) at.Beam(joist, new(-.55f + side * .5f, 0, .06f), new(-.55f, middle + .1f, .06f), .11f);
        at.Tube(timber, new(.62f, middle, .2f), new(1.5f, middle, .2f), .15f, sides: 12);
        // Each winding is .07 wide at a step of .09, so they show as separate turns, and at .18
        // they are thicker than the drum of .15 they lie on.
        for (int i = 0; i < 7; i++) at.Tube(hemp, new(.68f + i * .09f, middle, .2f), new(.75f + i * .09f, middle, .2f), .18f, sides: 12);
        foreach (float x in (float[])[.6f, 1.5f]) at.Box(joist, new(x, middle / 2 + .1f, .17f), new(.1f, middle + .2f, .3f));
        for (int i = 0; i < 3; i++) at.Rod(hemp, new(.75f + i * .25f, middle, .36f), new(.55f + i * .35f, ceiling, .3f), .03f);
        // The rope leaves the pulley at its rim, -.55 + .16 = -.39, and runs down to the drum,
        // which ties the wheel's side to the ropes that go up.
        at.Tube(Stuffs.Iron, new(-.55f, ceiling - .2f, .12f), new(-.55f, ceiling - .2f, .2f), .16f, sides: 12).Rod(hemp, new(-.39f, ceiling - .2f, .16f),
            new(.66f, middle + .1f, .3f), .03f);
    };
}
