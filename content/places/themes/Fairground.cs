/*
 * Puts together the rides, stalls and painted scraps of a fair from boxes, tubes, balls and quads,
 * placed by numbers around a Site that the caller hands in. At and Turned lead to spots further
 * in, and the larger builders hand a Site back so that calls can be chained. They lean on smaller
 * ones: Stall strings Bulbs, Caravan sets its windows, and Carousel lets Moving run Horses, which
 * calls Roundabout for floor and roof. Gaps, tilts and choices are drawn from Luck, mostly with a
 * number for each draw. The methods share materials and colours, and keep nothing between calls.
 */
namespace HollowHunt;

/// <summary>What comes on wagons and is gone by morning.</summary>
public static class Fairground
{
    static readonly Material
        paste = new() { Surface = SurfaceKind.Plaster, Color = new(.72f, .63f, .46f), SecondColor = new(.5f, .4f, .28f), Wear = .3f },
        printed = new() { Color = new(.1f, .08f, .1f) };

    public static readonly Material
        Red = new() { Surface = SurfaceKind.Cloth, Color = new(.48f, .08f, .07f), Size = 2 },
        Cream = new() { Surface = SurfaceKind.Cloth, Color = new(.68f, .62f, .48f), Size = 2 };

    static readonly Material
        gold = new() { Surface = SurfaceKind.Metal, Color = new(.55f, .4f, .14f), Metal = .5f, Shine = .6f },
        white = new() { Surface = SurfaceKind.Wood, Color = new(.72f, .7f, .64f), Size = .6f, Shine = .6f, Wear = .8f },
        blue = new() { Surface = SurfaceKind.Planks, Color = new(.1f, .2f, .3f), Shine = .5f, Wear = .8f },
        scarlet = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .08f, .07f), Shine = .5f, Wear = .8f };

    /// <summary>
    /// Callers pick with % 3, so three entries must stay; a fourth would not be picked until those
    /// change too.
    /// </summary>
    static readonly Color[] colors = [new(5, 2.6f, .9f), new(5, .7f, .4f), new(.9f, 3.4f, 2.6f)];

    /// <summary>Bulbs on a wire that sags between two points.</summary>
    public static Site Bulbs(this Site at, Vector3 from, Vector3 to, float sag = .8f)
    {
        // Pieces of wire come out at .9 m or a little more: 3 m gives 3 pieces of 1 m. At least
        // two are made, so the divisions by count hold even when both ends are the same point.
        int count = Math.Max(2, (int)(Vector3.Distance(from, to) / .9f));
        // The drop is 4t(1 - t) times sag, nothing at both ends and all of it in the middle. With
        // 4 pieces and a sag of .8 it is .6 at i = 1 and .8 at i = 2. The cast to float matters: i
        // / count in whole numbers would be 0 all along the wire.
        Vector3 Point(int i) => Vector3.Lerp(from, to, (float)i / count) - new Vector3(0, sag * 4 * i / count * (1 - (float)i / count), 0);
        for (int i = 0; i < count; i++)
        {
            at.Tube(Stuffs.Dark, Point(i), Point(i + 1), .012f, sides: 3, closed: false);
            // Bulbs hang from the start of each piece, so none hangs at the far end, and a string
            // that goes on from there doesn't get two in one place. A low draw leaves a gap.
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
            // Sides 1 and 3 swap width and depth. For a tent of 6 by 4 the first side has half =
            // 3.4 and far = 2.4, the next 2.4 and 3.4, so they meet at the same corner. The .4 is
            // how far the canvas hangs over.
            float half = (side % 2 == 0 ? width : depth) / 2 + .4f, far = (side % 2 == 0 ? depth : width) / 2 + .4f;
            // Stripes are 2 m wide or more: half = 3.4 gives 3 of about 2.27 m. A side shorter
            // than 1.2 m gets none and stays open.
            int count = (int)(half * 2 / 2);
            // The index runs on round the corners instead of starting again. Opposite sides have
            // equally many stripes, so the total is even, and the last stripe differs from the
            // first one it meets.
            for (int i = 0; i < count; i++, index++)
            {
                float left = -half + half * 2 * i / count, right = -half + half * 2 * (i + 1) / count;
                Vector3 a = new(left, eaves, far), b = new(right, eaves, far);
                var canvas = index % 2 == 0 ? Red : Cream;
                // Each stripe is a triangle, made as a quad with the peak given twice. It is laid
                // twice with its corners in opposite order, so that one faces the sky and the
                // other those inside.
                turned.Quad(canvas, b, peak, peak, a).Quad(canvas, a, peak, peak, b);
                turned.Box(canvas, new((left + right) / 2, eaves - .35f, far + .02f), new(right - left, .7f, .03f));
            }
        }
        return at;
    }

    /// <summary>A counter under an awning, with prizes nobody came to fetch.</summary>
    public static Site Stall(this Site at, bool hides = true)
    {
        at.Block(white, new(0, .5f, .8f), new(3, 1, .5f), Ground.Wood).Block(blue, new(0, 1.25f, -1), new(3.2f, 2.5f, .1f), Ground.Wood);
        foreach (int x in (int[])[-1, 1])
            at.Block(blue, new(x * 1.55f, 1.25f, -.1f), new(.1f, 2.5f, 1.9f), Ground.Wood).Box(white, new(x * 1.55f, 1.25f, 1.05f), new(.1f, 2.5f, .1f));
        // painted for those who come from behind as well
        for (int i = -2; i <= 2; i++) at.Box(white, new(i * .77f, 1.25f, -1.055f), new(i % 2 == 0 ? .36f : .06f, 2.44f, .02f));
        // The wall's outer face is at 1.6 and these strips reach from 1.595 to 1.615: sunk in a
        // little, so no gap shows, and standing out enough not to share a plane with it.
        foreach (int x in (int[])[-1, 1])
            foreach (float z in (float[])[-.85f, -.1f, .65f]) at.Box(white, new(x * 1.605f, 1.25f, z), new(.02f, 2.44f, .3f));
        for (int i = 0; i < 8; i++)
            at.At((i - 3.5f) * .42f, 2.72f, .25f).Turned(pitch: 14).Box(i % 2 == 0 ? Red : Cream, default, new(.42f, .04f, 2.7f))
                .Box(i % 2 == 0 ? Red : Cream, new(0, -.15f, 1.36f), new(.42f, .32f, .03f));
        // Places are numbered 0 to 13 over both rows, so each has its own draw for whether the
        // doll is gone. The rows are .55 apart like the shelves laid below at 1.22 and 1.77; move
        // them together.
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 7; i++)
            {
                if (at.Luck(row * 7 + i) < .35f) continue;

                var doll = at.At((i - 3) * .42f, 1.25f + row * .55f, -.78f);
                doll.Ball(i % 3 == 0 ? Red : i % 3 == 1 ? Cream : blue, new(0, .12f, 0), new(.2f, .24f, .18f), 8).Ball(Cream, new(0, .3f, .02f), new(.16f), 8);
            }
        foreach (float y in (float[])[1.22f, 1.77f]) at.Box(white, new(0, y, -.8f), new(3, .04f, .34f));
        at.Bulbs(new(-1.5f, 2.5f, 1.55f), new(1.5f, 2.5f, 1.55f), .1f);
        // below some counters the cloth hangs open, and there is room for one
        if (hides && at.Luck(50) < .85f)
        {
            // The counter's front is at 1.05, so the black plate lies just before it and looks
            // like an opening, with the cloth hanging askew before that.
            at.Plate(Hideouts.Black, new(0, .42f, 1.056f), .8f, .8f).At(-.36f, .42f, 1.09f).Turned(-24, roll: 5).Box(Red, default, new(.34f, .84f, .02f));
            at.Ribbon(new(.42f, .86f, 1.09f));
            // The spot is .4 m in front of the counter, and the point given as -.42 from it comes
            // to 1.03, just inside the counter's front.
            at.At(0, 0, 1.45f).Hideout(new(0, .55f, -.42f), Hideouts.Boards());
        }
        at.At(0, 2.3f, .7f).Turned(pitch: 70).Lit(at.Luck(40) < .5f ? Lamps.Flame : Lamps.Sodium, 10.3f, 6.5f, 160, 70, at.Luck(41) < .25f);
        return at;
    }

    /// <summary>Where those live who run the fair.</summary>
    public static Site Caravan(this Site at)
    {
        const float half = 2.7f, deep = 1.15f, eaves = 2.8f;
        var paint = at.Luck() < .5f ? blue : scarlet;
        // The body reaches from .7 to 2.8, which is the height of the eaves, but it has numbers of
        // its own: whoever changes eaves must change 1.75 and 2.1 as well.
        at.Block(paint, new(0, 1.75f, 0), new(half * 2, 2.1f, deep * 2), Ground.Wood).Box(white, new(0, 1.05f, 0), new(5.5f, .14f, 2.4f))
            .Box(white, new(0, eaves, 0), new(5.7f, .1f, 2.66f)).Box(Stuffs.Iron, new(0, .6f, 0), new(5, .16f, 1.4f));
        foreach (int x in (int[])[-1, 1])
        {
            at.Rod(Stuffs.Iron, new(x * 1.7f, .5f, -1.1f), new(x * 1.7f, .5f, 1.1f), .07f);
            foreach (int z in (int[])[-1, 1]) at.Box(white, new(x * half, 1.75f, z * deep), new(.12f, 2.1f, .12f)).At(x * 1.7f, .5f, z * 1.1f).Wheel(gold, .5f);
        }

        // the roof bends from one side to the other
        Vector3 Bow(int i) => new(0, eaves + .04f + .5f * MathF.Cos((i / 6f - .5f) * MathF.PI), (i / 3f - 1) * 1.33f);
        // Six flat strips join seven points of half a cosine wave. The first and last lie .04
        // above the eaves, at 1.33 to either side, and the middle one, i = 3, lies .54 above them.
        for (int i = 0; i < 6; i++)
        {
            Vector3 from = Bow(i), to = Bow(i + 1), end = new(half + .1f, 0, 0);
            at.Quad(paint, from - end, to - end, to + end, from + end);
            // These close both ends between eaves and bend. The second quad takes its corners the
            // other way round, because it has to face the opposite way.
            at.Quad(white, from.WithY(eaves) + end, from + end, to + end, to.WithY(eaves) + end)
                .Quad(white, to.WithY(eaves) - end, to - end, from - end, from.WithY(eaves) - end);
        }
        // The pipe starts at 3, below the roof, which is at about 3.2 here, so that no gap shows
        // where it comes through.
        at.Tube(Stuffs.Iron, new(-1.9f, 3, -.6f), new(-1.9f, 3.9f, -.6f), .08f, sides: 8)
            .Tube(Stuffs.Iron, new(-1.9f, 3.95f, -.6f), new(-1.9f, 4.05f, -.6f), .17f, .03f, 8);

        // Drawn once for all four windows, so they are lit together or dark together.
        var light = at.Luck(2) < .6f ? Stuffs.Glow(new(1.3f, .7f, .28f)) : Stuffs.Dark;
        at.At(-.85f, 1.95f, deep).Window(light);
        // Turning comes before stepping out, so that the window lands on the back wall and looks
        // away from the caravan. The other way round it would stay on the front.
        foreach (int x in (int[])[-1, 1]) at.Turned(180).At(x * 1.3f, 1.95f, deep).Window(light);
        at.Turned(90).At(0, 1.95f, half).Window(light);

        at.Box(white, new(.9f, 1.8f, deep), new(.96f, 1.96f, .05f)).Box(paint, new(.9f, 1.78f, deep + .03f), new(.78f, 1.8f, .04f))
            .Box(gold, new(1.2f, 1.75f, deep + .06f), new(.04f, .14f, .04f));
        for (int i = 0; i < 3; i++) at.Block(Stuffs.Oak, new(.9f, .15f + i * .25f, 2 - i * .28f), new(.9f, .06f, .3f), Ground.Wood);
        foreach (int x in (int[])[-1, 1]) at.Rod(Stuffs.Oak, new(.9f + x * .42f, 0, 2.14f), new(.9f + x * .42f, .82f, 1.22f), .07f);
        // Fills the room between the wheels from the ground up to 1 m, past the bottom of the body
        // at .7, so nobody can walk in underneath.
        return at.Solid(new(0, .5f, 0), new(5, 1, 1.8f), Ground.Wood);
    }

    /// <summary>With a cross in it, and shutters that stand open.</summary>
    static void Window(this Site at, Material light)
    {
        // Expects a spot on the face of the wall with +Z pointing out. The pane lies .012 before
        // the wall and the cross reaches further out, so that neither sinks into what is behind
        // it.
        at.Plate(light, new(0, 0, .012f), .84f, .7f).Box(white, new(0, 0, .015f), new(.05f, .7f, .03f)).Box(white, new(0, .1f, .015f), new(.84f, .05f, .03f));
        foreach (int side in (int[])[-1, 1])
            at.Box(white, new(0, side * .38f, .02f), new(1, .07f, .07f)).Box(white, new(side * .63f, 0, .02f), new(.36f, .78f, .04f))
                .Box(white, new(side * .44f, 0, .02f), new(.06f, .7f, .06f));
    }

    /// <summary>Still goes round, with its music.</summary>
    public static Site Carousel(this Site at)
    {
        // The same length as ToEdge, by which Roundabout makes the floor that turns. Keep the two
        // alike, or the platform no longer fits it.
        const float radius = 4.4f;
        at.Tube(Stuffs.Oak, default, new(0, .3f, 0), radius + .3f, sides: 32).Hum(Corners.Organ, .9f, 46);
        // Only what Horses builds goes round. The platform, the lamp and the solid blocks are put
        // on the spot itself and stand still.
        at.Moving("Carousel", Horses, new Turning { Speed = new(0, 9, 0) });
        at.At(0, 3.2f, 0).Shine(0, Lamps.Flame, 30, 16, angle: 165, haze: .25f);
        // Two square blocks, one turned by 45 degrees, come near to a round one. Their faces are
        // 3.85 from the middle and their corners about 5.4.
        for (int i = 0; i < 2; i++) at.Turned(i * 45).Solid(new(0, 1.8f, 0), new(radius * 1.75f, 3.6f, radius * 1.75f), Ground.Wood);
        return at;
    }

    /// <summary>Metres from the middle of a carousel to its horses, and to the edge of its floor.</summary>
    public const float ToHorses = 3.2f, ToEdge = 4.4f;

    static void Horses(Site at)
    {
        at.Roundabout();
        for (int i = 0; i < 8; i++)
        {
            // Three heights take turns, .95, 1.2 and 1.45, so that neighbours differ.
            float up = .95f + .25f * (i % 3);
            // First out to the ring, then a quarter turn, so that the horse looks along its way
            // round and not outwards.
            var horse = at.Turned(i * 45).At(0, up, ToHorses).Turned(90);
            // The pole is built from the horse's height, so up is taken off again: at up = 1.2 it
            // runs from -.78 to 2.3, which is .42 to 3.5 above the ground, from floor to roof for
            // each horse.
            horse.Tube(gold, new(0, .42f - up, 0), new(0, 3.5f - up, 0), .025f, sides: 6).At(0, .3f, 0).WoodenHorse();
        }
    }

    /// <summary>Floor and roof of a carousel, without its horses.</summary>
    public static Site Roundabout(this Site at)
    {
        const float radius = ToEdge;
        // The floor begins at .3, just where the platform in Carousel ends. Whoever calls this
        // alone has to put something under it.
        at.Tube(white, new(0, .3f, 0), new(0, .42f, 0), radius, sides: 32).Tube(gold, new(0, .4f, 0), new(0, 3.6f, 0), .9f, sides: 12);
        for (int i = 0; i < 16; i++)
        {
            var part = at.Turned(i * 22.5f);
            var canvas = i % 2 == 0 ? Red : Cream;
            // Half the width of one of 16 parts at the roof's edge, about .93. The tangent of half
            // their angle makes neighbours meet exactly; another number of parts needs this, the
            // 22.5 and the loop changed together.
            float half = MathF.Tan(MathF.PI / 16) * (radius + .3f);
            Vector3 left = new(-half, 3.5f, radius + .3f), right = new(half, 3.5f, radius + .3f), top = new(0, 5.6f, 0);
            // Striped canvas faces up and a flatter white ceiling faces down, hence the opposite
            // order of left and right.
            part.Quad(canvas, right, top, top, left).Quad(white, left, new(0, 3.55f, 0), new(0, 3.55f, 0), right)
                .Box(canvas, new(0, 3.3f, radius + .28f), new(half * 2, .5f, .05f)).Ball(Stuffs.Glow(colors[i % 3]), new(0, 3.02f, radius + .3f), new(.12f), 6);
        }
        return at;
    }

    /// <summary>Stands over everything; its plane lies along the spot's X.</summary>
    public static Site FerrisWheel(this Site at, float radius = 8.5f)
    {
        // The lowest seat hangs from a point 2.4 above the ground and reaches 1.6 down from there,
        // which leaves .8 beneath it.
        float high = radius + 2.4f;
        foreach (int z in (int[])[-1, 1])
        {
            foreach (int x in (int[])[-1, 1])
                at.Tube(Stuffs.Iron, new(x * 4, 0, z * 2.2f), new(0, high, z * 1.2f), .16f, sides: 8)
                    .Solid(new(x * 4, 1, z * 2.2f), new(.6f, 2, .6f), Ground.Metal);
            at.Box(Stuffs.Iron, new(0, .1f, z * 2.2f), new(8.6f, .2f, .4f));
        }
        at.Tube(Stuffs.Steel, new(0, high, -1.4f), new(0, high, 1.4f), .2f, sides: 10);
        const float speed = 4;
        // Built about the axle as its middle, so that turning about Z keeps the rim in place.
        var wheel = at.At(0, high, 0).Moving("Ferris wheel", site =>
        {
            const int spokes = 12;
            for (int i = 0; i < spokes; i++)
            {
                // Gives a point on the rim, k twelfths of the way round. At k = 12 it is back at
                // the start, which closes the ring when the last spoke asks for i + 1.
                Vector3 Rim(float k, float z) => new(MathF.Cos(k * MathF.Tau / spokes) * radius, MathF.Sin(k * MathF.Tau / spokes) * radius, z);
                foreach (float z in (float[])[-.9f, .9f])
                {
                    site.Tube(white, Rim(i, z), Rim(i + 1, z), .07f, sides: 5, closed: false)
                        .Tube(white, new(0, 0, z), Rim(i, z), .045f, sides: 5, closed: false);
                    // Stops before k = 4, where the next spoke puts its first bulb. The 1.01 moves
                    // bulbs .085 out at a spoke, more than the tube's .07.
                    for (int k = 0; k < 4; k++)
                        site.Ball(Stuffs.Glow(colors[(i + k) % 3]), Vector3.Lerp(Rim(i, z), Rim(i + 1, z), k / 4f) * 1.01f, new(.13f), 6);
                }
                site.Tube(Stuffs.Steel, Rim(i, -.9f), Rim(i, .9f), .04f, sides: 5, closed: false);
            }
        }, new Turning { Speed = new(0, 0, speed) });
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            // A gondola is carried round by the wheel and turns back at the same speed about the
            // same axis, so the two cancel and it hangs upright. Change the speed for both or it
            // tips over.
            var seat = new Site().Moving("Gondola", site => site.Tube(i % 2 == 0 ? Red : blue, new(0, -1.6f, 0), new(0, -.9f, 0), .5f, .7f, 12)
                .Tube(i % 2 == 0 ? Red : blue, new(0, -.25f, 0), new(0, .1f, 0), .85f, .1f, 12).Tube(Stuffs.Steel, new(-.6f, -.9f, 0), new(-.6f, -.2f, 0), .03f,
                    sides: 5).Tube(Stuffs.Steel, new(.6f, -.9f, 0), new(.6f, -.2f, 0), .03f, sides: 5), new Turning { Speed = new(0, 0, -speed) });
            // Counted from the axle, not from the ground. The 12 seats sit on the ends of the 12
            // spokes; the two numbers are written apart and must agree.
            seat.Transform.LocalPosition = new(cos * radius, sin * radius, 0);
            wheel.Add(seat);
        }
        return at;
    }

    /// <summary>Five rows of seats that look ahead.</summary>
    public static Site Bleachers(this Site at, float width = 6)
    {
        // Four rows, from .4 high in front to 1.6 at the back. Each is .6 deep and .6 behind the
        // last, so the solid steps join without a gap.
        for (int i = 0; i < 4; i++)
        {
            float high = .4f + i * .4f, z = .9f - i * .6f;
            at.Solid(new(0, high / 2, z), new(width, high, .6f), Ground.Wood).Box(Stuffs.Oak, new(0, high - .03f, z + .02f), new(width + .1f, .06f, .64f))
                .Box(Stuffs.Dark, new(0, high / 2 - .03f, z - .04f), new(width - .1f, high - .06f, .5f));
            foreach (int x in (int[])[-1, 0, 1]) at.Box(blue, new(x * (width / 2 - .04f), high / 2 - .03f, z + .18f), new(.1f, high - .06f, .12f));
        }
        // canvas hides what lies beneath them
        int stripes = (int)(width / .5f);
        // A width of 6 gives 12 stripes of .5. What is left over from other widths is shared out:
        // 5.3 gives 10 of .53. They hang at -1.2, where the last row ends.
        for (int i = 0; i < stripes; i++)
            at.Box(i % 2 == 0 ? Red : Cream, new((i + .5f) * width / stripes - width / 2, .77f, -1.2f), new(width / stripes, 1.54f, .04f));
        return at;
    }

    /// <summary>Shows somebody who is nearly you, in the light of the lamp above it.</summary>
    public static Site Mirror(this Site at, float wall, Color color, float strength, bool failing = false)
    {
        // The spot stands this far in front of the wall. From here on at means the foot of the
        // wall, for the lamp and the draw as well.
        at = at.At(0, 0, -wall);
        at.Box(Stuffs.Dark, new(0, 1.15f, .02f), new(1.2f, 2.1f, .04f));
        foreach (int side in (int[])[-1, 1])
            at.Box(gold, new(side * .62f, 1.15f, .07f), new(.12f, 2.3f, .14f)).Box(gold, new(0, 1.15f + side * 1.1f, .07f), new(1.3f, .12f, .13f))
                .Ball(gold, new(side * .62f, 2.36f, .07f), new(.16f), 10);
        at.Put(new("Mirror") { new CrookedMirror { Luck = at.Luck() } });
        at.Rod(Stuffs.Iron, new(0, 2.3f, .08f), new(0, 2.5f, .5f), .03f).Tube(Stuffs.Iron, new(0, 2.42f, .5f), new(0, 2.54f, .5f), .15f, .04f, 10, false)
            .Ball(Stuffs.Glow(color * 4), new(0, 2.43f, .5f), new(.1f), 8);
        // The light comes from where the glowing ball hangs, .5 before the wall; move both
        // together.
        return at.At(0, 0, .5f).Shine(2.42f, color, strength, 9, failing);
    }

    /// <summary>Pasted over each other on the fence behind the spot: what was to be seen here year after year, and who came to see it.</summary>
    public static void Bills(Site at)
    {
        int count = at.Luck(20) < .5f ? 2 : 3;
        for (int i = 0; i < count; i++)
        {
            // Three bills stand at -1.2, 0 and 1.2, two at -.6 and .6, before they are shifted.
            // Each lies .004 further out than the last, more than the layers printed flat on it.
            // The draws use i, i + 5, i + 9 and i + 14, which stay apart up to four bills; a fifth
            // would share one.
            var bill = at.At((i - (count - 1) / 2f) * 1.2f + at.Luck(-.12f, .12f, i), 1.2f + at.Luck(-.05f, .05f, i + 5), .07f + i * .004f)
                .Turned(roll: at.Luck(-4, 4, i + 9));
            bill.Plate(paste, default, .95f, 1.25f).Plate(Red, new(0, .5f, .001f), .85f, .16f).Plate(Red, new(0, -.52f, .001f), .85f, .09f);
            // its corner has come off
            bill.At(.36f, -.5f, .03f).Turned(0, 24, 20).Plate(paste, default, .3f, .3f);
            // Cutting off the fraction leaves 0, 1 or 2, and 2 goes to default.
            switch ((int)at.Luck(0, 2.99f, i + 14))
            {
                case 0:
                    for (int spoke = 0; spoke < 8; spoke++)
                    {
                        var arm = bill.Turned(roll: spoke * 45);
                        arm.Plate(printed, new(0, .17f, .002f), .012f, .34f).Plate(spoke % 2 == 0 ? Red : printed, new(0, .35f, .003f), .09f, .09f);
                    }
                    break;
                case 1:
                    // he smiles in all weathers
                    bill.Ball(Cream, new(0, 0, -.004f), new(.56f, .66f, .02f), 14).Ball(Red, new(0, -.02f, .01f), new(.13f, .13f, .03f), 9);
                    foreach (int side in (int[])[-1, 1])
                        bill.Ball(printed, new(side * .12f, .1f, .006f), new(.07f, .13f, .01f), 7)
                            .Ball(Red, new(side * .27f, .24f, 0), new(.2f, .22f, .014f), 8)
                            .At(side * .1f, -.17f, .012f).Turned(roll: side * 24).Plate(printed, default, .2f, .035f);
                    break;
                // Depth decides what shows: the shoulders come to .008, the head to .01 and the
                // hair to .014, so the hair covers nearly all of the head.
                default:
                    // a photograph of whoever stands before it, from behind
                    bill.Plate(printed, new(0, 0, .002f), .62f, .74f).Ball(Red, new(0, -.2f, .002f), new(.4f, .36f, .012f), 10)
                        .Ball(paste, new(0, .08f, .004f), new(.2f, .24f, .012f), 10).Ball(printed, new(0, .1f, .008f), new(.22f, .22f, .012f), 10);
                    break;
            }
        }
    }

    /// <summary>Eyes in luminous paint on the wall behind the spot, and sometimes what goes with them.</summary>
    public static void PaintedEyes(Site at)
    {
        var paint = Stuffs.Glow((int)(at.Luck(1) * 3) switch { 0 => new(.1f, .42f, .16f), 1 => new(.5f, .2f, .04f), _ => new(.42f, .05f, .04f) });
        int pairs = 1 + (int)at.Luck(0, 2.9f, 2);
        for (int i = 0; i < pairs; i++)
        {
            float size = at.Luck(.07f, .16f, i + 3);
            // Up to three pairs use the draws 3 to 14, three for each of size, height, shift and
            // tilt. A fourth pair would share numbers, so the steps of 3 have to grow with it.
            var face = at.At((i - (pairs - 1) / 2f) * 1.1f + at.Luck(-.25f, .25f, i + 9), at.Luck(.7f, 2.1f, i + 6), .012f)
                .Turned(roll: at.Luck(-14, 14, i + 12));
            foreach (int side in (int[])[-1, 1])
            {
                var eye = face.At(side * size * 1.5f, 0, 0).Turned(roll: side * 18);
                Vector3 wide = new(size, 0, 0), high = new(0, size * .5f, 0), before = new(0, 0, .006f);
                // A diamond, with a slit before it that has 17 hundredths of its width and nine
                // tenths of its height. Both go round their corners in the same order, so they
                // face the same way.
                eye.Quad(paint, wide, high, -wide, -high)
                    .Quad(Hideouts.Black, wide * .17f + before, high * .9f + before, -wide * .17f + before, -high * .9f + before);
            }
            if (face.Luck() > .45f) continue;

            for (int tooth = -3; tooth <= 3; tooth++)
            {
                // The row bends up at its ends into a grin: with a size of .1 the middle tooth
                // hangs .2 below the eyes and the outer ones .137. Teeth are .052 wide and .062
                // apart, so a little wall shows between them.
                Vector3 root = new(tooth * size * .62f, -size * (2 - .07f * tooth * tooth), 0), half = new(size * .26f, 0, 0);
                // The second corner is the middle of the upper edge, so the four corners make a
                // triangle that points down.
                face.Quad(paint, root + half, root, root - half, root - new Vector3(0, size * .6f, 0));
            }
        }
    }
}
