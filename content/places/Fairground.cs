/*
 * Puts up the attractions of a travelling fair as extension methods on Site, built from boxes,
 * tubes, balls and quads. Measures count from the spot handed in, with Y up from the ground;
 * stall, caravan, seats and mirror face its +Z. A Site comes back from the public methods, so
 * calls can be chained. Luck, asked with differing numbers, decides on missing bulbs, dolls, paint
 * and lamps. The carousel and the Ferris wheel hand what turns to Moving along with a Turning,
 * while floor, legs and solids stay outside it and stand still. Materials and bulb colours are
 * shared and never reassigned.
 */
namespace HollowHunt;

/// <summary>What comes on wagons and is gone by morning.</summary>
public static class Fairground
{
    public static readonly Material
        Red = new() { Surface = SurfaceKind.Cloth, Color = new(.48f, .08f, .07f), Size = 2 },
        Cream = new() { Surface = SurfaceKind.Cloth, Color = new(.68f, .62f, .48f), Size = 2 };

    static readonly Material
        gold = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .4f, .14f), Metal = .5f, Shine = .6f },
        white = new() { Surface = SurfaceKind.Wood, Color = new(.72f, .7f, .64f), Shine = .6f, Wear = .8f },
        blue = new() { Surface = SurfaceKind.Wood, Color = new(.1f, .2f, .3f), Shine = .5f, Wear = .8f };

    /// <summary>
    /// Picked by index modulo 3, so the number of entries has to match that 3 wherever bulbs are
    /// hung.
    /// </summary>
    static readonly Color[] colors = [new(5, 2.6f, .9f), new(5, .7f, .4f), new(.9f, 3.4f, 2.6f)];

    /// <summary>Bulbs on a wire that sags between two points.</summary>
    public static Site Bulbs(this Site at, Vector3 from, Vector3 to, float sag = .8f)
    {
        // One stretch of wire for about every .9 m: the 3 m of a stall give 3. At least two remain
        // however close the ends are, which also keeps Point from dividing by zero.
        int count = Math.Max(2, (int)(Vector3.Distance(from, to) / .9f));
        // The drop is a parabola, zero at both ends and exactly sag halfway. With four stretches
        // and a sag of .8 it is 0, .6, .8, .6, 0.
        Vector3 Point(int i) => Vector3.Lerp(from, to, (float)i / count) - new Vector3(0, sag * 4 * i / count * (1 - (float)i / count), 0);
        for (int i = 0; i < count; i++)
        {
            at.Tube(Stuffs.Dark, Point(i), Point(i + 1), .012f, sides: 3, closed: false);
            // A bulb hangs where its stretch begins, so there is none at the far end, and wires
            // strung one after another don't double it where they meet. The colour follows i, so a
            // missing bulb doesn't shift the others.
            if (at.Luck(i) > .15f) at.Ball(Stuffs.Glow(colors[i % 3]), Point(i) - new Vector3(0, .07f, 0), new(.09f, .12f, .09f), 6);
        }
        return at;
    }

    /// <summary>Canvas over a tent whose middle is the spot, striped, up to one point.</summary>
    public static Site TentRoof(this Site at, float width, float depth, float eaves, float top)
    {
        Vector3 peak = new(0, top, 0);
        int index = 0;
        for (int side = 0; side < 4; side++)
        {
            var turned = at.Turned(side * 90);
            // Half is measured along the side and far out to it, so width and depth swap on every
            // other side. The .4 lets the canvas reach beyond the walls.
            float half = (side % 2 == 0 ? width : depth) / 2 + .4f, far = (side % 2 == 0 ? depth : width) / 2 + .4f;
            // Panels are 2 m wide or somewhat more: a width of 8 gives a half of 4.4 and four
            // panels of 2.2 m. A side under 1.2 m would get none.
            int count = (int)(half * 2 / 2);
            // The index runs on across the sides, so stripes alternate round the corners too.
            // Opposite sides have equally many panels, which makes the total even, and the last
            // panel differs from the first.
            for (int i = 0; i < count; i++, index++)
            {
                float left = -half + half * 2 * i / count, right = -half + half * 2 * (i + 1) / count;
                Vector3 a = new(left, eaves, far), b = new(right, eaves, far);
                var canvas = index % 2 == 0 ? Red : Cream;
                // The peak stands in twice because the panel is a triangle. The second quad takes
                // the same corners the other way round, for the face seen from within the tent.
                turned.Quad(canvas, b, peak, peak, a).Quad(canvas, a, peak, peak, b);
                turned.Box(canvas, new((left + right) / 2, eaves - .35f, far + .02f), new(right - left, .7f, .03f));
            }
        }
        return at;
    }

    /// <summary>A counter under an awning, with prizes nobody came to fetch.</summary>
    public static Site Stall(this Site at)
    {
        at.Block(white, new(0, .5f, .8f), new(3, 1, .5f), Ground.Wood).Block(blue, new(0, 1.25f, -1), new(3.2f, 2.5f, .1f), Ground.Wood);
        foreach (int x in (int[])[-1, 1]) at.Block(blue, new(x * 1.55f, 1.25f, -.1f), new(.1f, 2.5f, 1.9f), Ground.Wood).Box(white, new(x * 1.55f, 1.25f, 1.05f), new(.1f, 2.5f, .1f));
        // Eight strips of .42 m make an awning 3.36 m wide. The fringe is built in the tilted
        // space of its strip, at 1.36, so that it stays on the lower edge if the pitch changes.
        for (int i = 0; i < 8; i++) at.At((i - 3.5f) * .42f, 2.72f, .25f).Turned(pitch: 14).Box(i % 2 == 0 ? Red : Cream, default, new(.42f, .04f, 2.7f)).Box(i % 2 == 0 ? Red : Cream, new(0, -.15f, 1.36f), new(.42f, .32f, .03f));
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 7; i++)
            {
                if (at.Luck(row * 7 + i) < .35f) continue;

                // The rows are .55 apart like the shelves below, whose tops at 1.24 and 1.79 lie
                // just under the dolls' feet at 1.25 and 1.8. Change both together.
                var doll = at.At((i - 3) * .42f, 1.25f + row * .55f, -.78f);
                doll.Ball(i % 3 == 0 ? Red : i % 3 == 1 ? Cream : blue, new(0, .12f, 0), new(.2f, .24f, .18f), 8).Ball(Cream, new(0, .3f, .02f), new(.16f), 8);
            }
        foreach (float y in (float[])[1.22f, 1.77f]) at.Box(white, new(0, y, -.8f), new(3, .04f, .34f));
        at.Bulbs(new(-1.5f, 2.5f, 1.55f), new(1.5f, 2.5f, 1.55f), .1f);
        // below some counters the cloth hangs open, and there is room for one
        if (at.Luck(50) < .85f)
        {
            // The counter's front is at z 1.05; the black plate lies 6 mm before it so that the
            // two don't flicker through each other.
            at.Plate(Hideouts.Black, new(0, .42f, 1.056f), .8f, .8f).At(-.36f, .42f, 1.09f).Turned(-24, roll: 5).Box(Red, default, new(.34f, .84f, .02f));
            // The spot is .4 m in front of the counter, and the offset leads back to z 1.03, just
            // inside its front. Both depend on where the counter stands.
            at.At(0, 0, 1.45f).Hideout(new(0, .55f, -.42f));
        }
        at.At(0, 2.3f, .7f).Turned(pitch: 70).Lit(at.Luck(40) < .5f ? Lamps.Flame : Lamps.Sodium, 9, 11, 160, 70, at.Luck(41) < .25f);
        return at;
    }

    /// <summary>Where those live who run the fair.</summary>
    public static Site Caravan(this Site at)
    {
        var paint = at.Luck() < .5f ? blue : Red;
        at.Block(paint, new(0, 1.75f, 0), new(5.4f, 2.1f, 2.3f), Ground.Wood).Box(white, new(0, 1.05f, 0), new(5.5f, .14f, 2.4f)).Box(white, new(0, 2.8f, 0), new(5.7f, .1f, 2.6f)).Box(paint, new(0, 2.95f, 0), new(5, .22f, 1.9f)).Box(Stuffs.Iron, new(0, .6f, 0), new(5, .16f, 1.4f));
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.At(x * 1.7f, .5f, z * 1.1f).Wheel(gold, .5f);
        at.Quad(at.Luck(2) < .6f ? Stuffs.Glow(new(1.3f, .7f, .28f)) : Stuffs.Dark, new(-1.3f, 1.7f, 1.16f), new(-1.3f, 2.4f, 1.16f), new(-.4f, 2.4f, 1.16f), new(-.4f, 1.7f, 1.16f)).Box(white, new(-.85f, 2.05f, 1.17f), new(.05f, .75f, .03f)).Box(white, new(.9f, 1.8f, 1.16f), new(.8f, 1.8f, .04f));
        for (int i = 0; i < 3; i++) at.Block(Stuffs.Oak, new(.9f, .15f + i * .25f, 2 - i * .28f), new(.9f, .06f, .3f), Ground.Wood);
        // Fills the space between the wheels up to 1 m, beyond the body's underside at .7, so that
        // nobody gets beneath.
        return at.Solid(new(0, .5f, 0), new(5, 1, 1.8f), Ground.Wood);
    }

    /// <summary>Still goes round, with its music.</summary>
    public static Site Carousel(this Site at)
    {
        const float radius = 4.4f;
        at.Tube(Stuffs.Oak, default, new(0, .3f, 0), radius + .3f, sides: 32).Hum(Corners.Organ, .9f, 46);
        at.Moving("Carousel", Horses, new Turning { Speed = new(0, 9, 0) });
        at.At(0, 3.2f, 0).Shine(0, Lamps.Flame, 30, 19, angle: 165, haze: .25f);
        // Two squares, one turned by 45 degrees, stand in for a round body. They don't turn with
        // the horses, and they keep everybody out from among them.
        for (int i = 0; i < 2; i++) at.Turned(i * 45).Solid(new(0, 1.8f, 0), new(radius * 1.75f, 3.6f, radius * 1.75f), Ground.Wood);
        return at;
    }

    /// <summary>
    /// Called through Moving, so everything here turns about the spot's Y axis. The radius repeats
    /// the one in Carousel, and the two have to stay equal for the roof to fit the floor.
    /// </summary>
    static void Horses(Site at)
    {
        const float radius = 4.4f;
        at.Tube(white, new(0, .3f, 0), new(0, .42f, 0), radius, sides: 32).Tube(gold, new(0, .4f, 0), new(0, 3.6f, 0), .9f, sides: 12);
        for (int i = 0; i < 16; i++)
        {
            var part = at.Turned(i * 22.5f);
            var canvas = i % 2 == 0 ? Red : Cream;
            // Half the width of one of sixteen roof segments: tan(11.25°) times 4.7 is about .93,
            // so that neighbours meet edge to edge.
            float half = MathF.Tan(MathF.PI / 16) * (radius + .3f);
            Vector3 left = new(-half, 3.5f, radius + .3f), right = new(half, 3.5f, radius + .3f), top = new(0, 5.6f, 0);
            part.Quad(canvas, right, top, top, left).Quad(white, left, new(0, 3.55f, 0), new(0, 3.55f, 0), right).Box(canvas, new(0, 3.3f, radius + .28f), new(half * 2, .5f, .05f)).Ball(Stuffs.Glow(colors[i % 3]), new(0, 3.02f, radius + .3f), new(.12f), 6);
            if (i % 2 == 1) continue;

            // Heights go .95, 1.2, 1.45 and begin again. With eight horses the last is at 1.2 and
            // the first at .95, so no two neighbours are level.
            float up = .95f + .25f * (i / 2 % 3);
            var horse = part.At(0, up, 3.2f).Turned(90);
            // Up is taken off again so that the pole reaches from the floor at .42 to the roof at
            // 3.5 however high its horse hangs.
            horse.Tube(gold, new(0, .42f - up, 0), new(0, 3.5f - up, 0), .025f, sides: 6).At(0, .3f, 0).WoodenHorse();
        }
    }

    /// <summary>Stands over everything; its plane lies along the spot's X.</summary>
    public static Site FerrisWheel(this Site at, float radius = 8.5f)
    {
        // The rim passes 2.4 m above the ground whatever the radius, and gondolas hang 1.6 below
        // it, which leaves .8 m.
        float high = radius + 2.4f;
        foreach (int z in (int[])[-1, 1])
        {
            foreach (int x in (int[])[-1, 1]) at.Tube(Stuffs.Iron, new(x * 4, 0, z * 2.2f), new(0, high, z * 1.2f), .16f, sides: 8).Solid(new(x * 4, 1, z * 2.2f), new(.6f, 2, .6f), Ground.Metal);
            at.Box(Stuffs.Iron, new(0, .1f, z * 2.2f), new(8.6f, .2f, .4f));
        }
        at.Tube(Stuffs.Steel, new(0, high, -1.4f), new(0, high, 1.4f), .2f, sides: 10);
        const float speed = 4;
        var wheel = at.At(0, high, 0).Moving("Ferris wheel", site =>
        {
            const int spokes = 12;
            for (int i = 0; i < spokes; i++)
            {
                Vector3 Rim(float k, float z) => new(MathF.Cos(k * MathF.Tau / spokes) * radius, MathF.Sin(k * MathF.Tau / spokes) * radius, z);
                foreach (float z in (float[])[-.9f, .9f])
                {
                    site.Tube(white, Rim(i, z), Rim(i + 1, z), .07f, sides: 5, closed: false).Tube(white, new(0, 0, z), Rim(i, z), .045f, sides: 5, closed: false);
                    // Stops short of the next spoke, whose own first bulb hangs there.
                    for (int k = 0; k < 4; k++) site.Ball(Stuffs.Glow(colors[(i + k) % 3]), Vector3.Lerp(Rim(i, z), Rim(i + 1, z), k / 4f) * 1.01f, new(.13f), 6);
                }
                site.Tube(Stuffs.Steel, Rim(i, -.9f), Rim(i, .9f), .04f, sides: 5, closed: false);
            }
        }, new Turning { Speed = new(0, 0, speed) });
        // As many as there are spokes, so that each gondola hangs from a crossbar of the rim.
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            // Turns against the wheel at the same speed, which cancels its turning and keeps the
            // seat upright. It is built around its hanging point for that reason.
            var seat = new Site().Moving("Gondola", site => site.Tube(i % 2 == 0 ? Red : blue, new(0, -1.6f, 0), new(0, -.9f, 0), .5f, .7f, 12).Tube(i % 2 == 0 ? Red : blue, new(0, -.25f, 0), new(0, .1f, 0), .85f, .1f, 12).Tube(Stuffs.Steel, new(-.6f, -.9f, 0), new(-.6f, -.2f, 0), .03f, sides: 5).Tube(Stuffs.Steel, new(.6f, -.9f, 0), new(.6f, -.2f, 0), .03f, sides: 5), new Turning { Speed = new(0, 0, -speed) });
            seat.Transform.LocalPosition = new(cos * radius, sin * radius, 0);
            wheel.Add(seat);
        }
        return at;
    }

    /// <summary>Five rows of seats that look ahead.</summary>
    public static Site Bleachers(this Site at, float width = 6)
    {
        // Each block stands on the ground and is .4 higher than the one before it: tops at .4, .8,
        // 1.2 and 1.6. Depth and step are both .6, so no gaps open between them.
        for (int i = 0; i < 4; i++) at.Block(Stuffs.Oak, new(0, .2f + i * .2f, .9f - i * .6f), new(width, .4f + i * .4f, .6f), Ground.Wood);
        return at;
    }

    /// <summary>Shows somebody who is nearly you.</summary>
    public static Site Mirror(this Site at, float wall)
    {
        // From here on the spot is the one at the wall, and that is also what the caller gets
        // back.
        at = at.At(0, 0, -wall);
        at.Box(gold, new(0, 1.15f, .03f), new(1.3f, 2.2f, .06f));
        // Offset and tilt are sine and cosine of the same angle, so the strips follow one wave and
        // look like a single bent sheet. They are .36 high and .34 apart, which hides the seams;
        // Luck shifts the wave.
        for (int i = 0; i < 6; i++) at.At(0, .3f + i * .34f, .12f + .04f * MathF.Sin(i * 1.3f + at.Luck() * 6)).Turned(pitch: 12 * MathF.Cos(i * 1.3f + at.Luck() * 6)).Box(Stuffs.Mirror, default, new(1.1f, .36f, .02f));
        return at;
    }
}
