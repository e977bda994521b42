/*
 * Builds the furniture of a ship out of blocks, boxes, tubes and plates, from stacked containers
 * to engine, helm and funnel. The public methods extend Site: they add shapes in that spot's own
 * frame, with Y up and metres as units, and hand back a Site so that calls can be chained. Bunks
 * hands back a shifted spot, the others the one they were given. Variety comes from Luck, asked
 * with different numbers, and no state is kept here beyond the shared materials. Pieces that move
 * are built inside a callback, so that their shapes belong to the moving part and not to the spot.
 */
namespace HollowHunt;

/// <summary>What stands on and in ships.</summary>
public static class Ship
{
    /// <summary>
    /// Five paints that differ in their first colour and share the rust, wear and shine. Container
    /// picks by the length of this array, so a colour can be added here without touching anything
    /// else.
    /// </summary>
    static readonly Material[] colors = [.. ((Color[])[new(.4f, .13f, .09f), new(.12f, .23f, .33f), new(.17f, .29f, .2f),
        new(.44f, .32f, .12f), new(.38f, .38f, .35f)])
        .Select(c => new Material { Surface = SurfaceKind.Metal, Color = c, SecondColor = new(.24f, .11f, .06f), Wear = .7f, Shine = .3f })];

    static readonly Material
        orange = new() { Surface = SurfaceKind.Metal, Color = new(.62f, .2f, .05f), Wear = .6f, Shine = .4f },
        white = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .6f, .54f), SecondColor = new(.35f, .18f, .1f), Wear = .8f, Shine = .3f };

    /// <summary>Twenty feet long, from one and a half metres behind the spot on; more may stand on it.</summary>
    public static Site Container(this Site at, int high = 1)
    {
        // Outer measures, with the length along X. The pieces below are placed from these three,
        // so they stay together if one is changed.
        const float length = 5.9f, width = 2.4f, height = 2.55f;
        // With high at zero or less nothing is built and the spot comes back as it was.
        for (int i = 0; i < high; i++)
        {
            // The middle lies 1.5 metres along X, so a container 5.9 long reaches from -1.45 to
            // 4.45 before it is shifted by up to .12. Z asks Luck with i + 5, so that the two
            // shifts of one container don't share a number. The .03 leaves a gap between one roof
            // and the next floor.
            var one = at.At(1.5f + at.Luck(-.12f, .12f, i), i * (height + .03f), at.Luck(-.06f, .06f, i + 5));
            // Luck has to stay below 1 here: .99 * 5 gives index 4, the last paint, while a full 1
            // would give 5 and run past the end.
            var paint = colors[(int)(one.Luck(i) * colors.Length)];
            // The core is .1 slimmer than the outer width, which leaves .05 on both flanks. The
            // ribs below fill just that, from 1.15 to 1.2, and so the flank looks folded.
            one.Block(paint, new(0, height / 2, 0), new(length, height - .1f, width - .1f), Ground.Metal);
            Markings(one, paint, length, width, height);
            // ribs and corner posts
            foreach (int side in (int[])[-1, 1])
                for (int k = 0; k < 15; k++)
                    one.Box(paint, new((k - 7) * .385f, height / 2, side * (width / 2 - .025f)), new(.19f, height - .3f, .05f));
            // x does two jobs: for the posts and bars it picks the end of the container, for the
            // long rails after them it picks the flank and is multiplied into Z.
            foreach (int x in (int[])[-1, 1])
            {
                foreach (int z in (int[])[-1, 1])
                {
                    one.Box(paint, new(x * (length / 2 - .04f), height / 2, z * (width / 2 - .04f)), new(.14f, height, .14f));
                    one.Tube(Stuffs.Steel, new(x * (length / 2 + .02f), .2f, z * .3f), new(x * (length / 2 + .02f), height - .2f, z * .3f), .02f,
                        sides: 5, closed: false);
                }
                one.Box(paint, new(0, height - .05f, x * (width / 2 - .04f)), new(length, .12f, .12f))
                    .Box(paint, new(0, .07f, x * (width / 2 - .04f)), new(length, .14f, .12f));
            }
        }
        // The spot itself is returned, not the top of the stack, so whatever is chained on starts
        // at the ground again.
        return at;
    }

    /// <summary>What is in it, and which way up it wants to stand.</summary>
    static void Markings(Site at, Material paint, float length, float width, float height)
    {
        // Both flanks are drawn by the same code, once as it is and once turned half round.
        foreach (int side in (int[])[0, 180])
        {
            // Turned comes before At, so Z points out of the flank and X runs along it. The .012
            // puts the paint just before the ribs, which end at half the width.
            var flank = at.Turned(side).At(0, 0, width / 2 + .012f);
            flank.Box(Stuffs.Paper, new(length / 2 - .95f, 1.45f, 0), new(.5f, .66f, .015f)).Plate(red, new(length / 2 - .95f, 1.68f, .009f), .42f, .08f);
            // Five lines of make-believe print: the remainders of 2 and 3 shift and shorten them,
            // to widths of .32, .27, .22, .32 and .27, so that they don't look like a ladder.
            for (int line = 0; line < 5; line++)
                flank.Plate(Stuffs.Dark, new(length / 2 - .92f + line % 2 * .03f, 1.55f - line * .075f, .009f), .32f - line % 3 * .05f, .02f);
            Stowage.Flank(flank, paint, side);
            // Two arrows pointing up: the shaft ends at 1.45, where the head begins. The head is a
            // quad whose two upper corners lie .01 apart, which looks like a triangle.
            foreach (float x in (float[])[-length / 2 + .6f, -length / 2 + .95f])
                flank.Plate(white, new(x, 1.2f, 0), .07f, .5f).Quad(white, new(x + .13f, 1.45f, 0), new(x + .005f, 1.64f, 0), new(x - .005f, 1.64f, 0),
                    new(x - .13f, 1.45f, 0));
            flank.Plate(white, new(-length / 2 + .78f, .85f, 0), .62f, .06f);
        }
        // The second At counts from the first: 1.3 less .75 puts the words at .55, below the
        // number.
        at.Turned(-90).At(0, 1.3f, length / 2 + .012f).Written(white, "24", .95f, 1.9f, .2f, 0, 3).At(0, -.75f, 0)
            .Written(red, "ONE TOO MANY", .17f, 1.8f, .17f, 0, 2);
        // the doors: their bars have handles, and one a lock
        var end = at.Turned(90).At(0, 0, length / 2 + .03f);
        // The handle's middle is .12 beside its bar and it is .28 long, so it starts just behind
        // the bar and reaches .26 past it.
        foreach (float x in (float[])[-.75f, -.3f, .3f, .75f])
            end.Tube(Stuffs.Steel, new(x, .15f, 0), new(x, height - .15f, 0), .022f, sides: 6)
                .Box(Stuffs.Steel, new(x + .12f, 1.1f, .03f), new(.28f, .04f, .03f));
        // somebody is in, or has left the light on
        end.Box(at.Luck(90) < .45f ? within : Stuffs.Dark, new(0, height / 2, -.02f), new(.025f, height - .3f, .02f))
            .Box(Stuffs.RedRust, new(.42f, 1.03f, .06f), new(.09f, .12f, .05f));
    }

    /// <summary>
    /// The second one is for the slit between a container's doors: Markings takes it when Luck(90)
    /// is below .45, and a dark strip otherwise.
    /// </summary>
    static readonly Material red = new() { Color = new(.55f, .08f, .05f) }, within = Stuffs.Glow(new(2.6f, 1.25f, .4f));

    /// <summary>The rim of a hatch, across the spot.</summary>
    public static Site Coaming(this Site at, Material paint, float width)
    {
        // The lip reaches from .88 to .96 and so overlaps the wall, which ends at .9; no gap shows
        // between them.
        at.Block(paint, new(0, .45f, 0), new(width, .9f, .12f), Ground.Metal).Box(paint, new(0, .92f, 0), new(width + .1f, .08f, .3f));
        for (int i = 0; i < 3; i++) at.Box(paint, new((i - 1) * width / 3, .45f, 0), new(.05f, .85f, .26f));
        return at;
    }

    /// <summary>A diesel as long as a bus, with walkways' worth of pipes.</summary>
    public static Site Engine(this Site at, Material paint, float ceiling)
    {
        // The engine's body starts at .55, a little inside its bed, which ends at .6.
        at.Block(Stuffs.Iron, new(0, .3f, 0), new(8, .6f, 2.2f), Ground.Metal).Block(paint, new(0, 1.2f, 0), new(7.4f, 1.3f, 1.5f), Ground.Metal);
        // Seven cylinders, one metre apart from -3 to 3, which keeps them within the body's 7.4
        // metres.
        for (int i = 0; i < 7; i++)
        {
            var one = at.At(-3 + i, 0, 0);
            one.Tube(paint, new(0, 1.8f, 0), new(0, 2.35f, 0), .38f, .33f, 12).Tube(Stuffs.Steel, new(0, 2.3f, 0), new(0, 2.5f, 0), .16f, sides: 8)
                .Tube(Stuffs.Steel, new(.3f, 1.7f, .6f), new(.3f, 2.4f, .6f), .04f, sides: 6)
                .Tube(Stuffs.Iron, new(0, 1.2f, .74f), new(0, 1.2f, .82f), .26f, sides: 12)
                .Tube(Stuffs.Iron, new(0, 1.2f, -.82f), new(0, 1.2f, -.74f), .26f, sides: 12);
        }
        // The first pipe runs along the engine and then climbs to the ceiling, so ceiling has to
        // be above 2.2, or its last stretch would point down.
        at.Pipe(Stuffs.RedRust, .28f, new(-3.4f, 2.2f, -.85f), new(3.2f, 2.2f, -.85f), new(3.2f, ceiling, -.85f))
            .Pipe(Stuffs.Steel, .09f, new(-3.4f, 2, .85f), new(3.6f, 2, .85f), new(3.6f, .3f, .85f));
        at.Hum(Corners.Engine, .9f, 30);
        // The quarter turn lays the wheel's Z along the engine's X. Its speed is given about Z, so
        // without that turn it would spin across the shaft.
        at.At(4.34f, 1.1f, 0).Turned(90).Moving("Flywheel", own => own.Wheel(Stuffs.RedRust, .78f), new Turning { Speed = new(0, 0, 130) });
        // The housing and the solid block belong to the spot and stand still while the wheel
        // turns. The block reaches from 3.65 to 4.45 and so takes in the wheel at 4.34.
        return at.Tube(Stuffs.Iron, new(3.7f, 1.1f, 0), new(4.3f, 1.1f, 0), .85f, sides: 18).Solid(new(4.05f, 1.1f, 0), new(.8f, 1.8f, 1.6f), Ground.Metal);
    }

    /// <summary>Two beds over each other, left in a hurry.</summary>
    public static Site Bunks(this Site at, Material sheets, float wall)
    {
        // wall is the distance from the spot to the wall behind it. The beds are .9 deep, so their
        // backs end .05 before it. at is replaced here, and the caller gets this shifted spot
        // back.
        at = at.At(0, 0, -wall + .5f);
        foreach (float y in (float[])[.45f, 1.45f])
            at.Box(Stuffs.Oak, new(0, y - .12f, 0), new(2, .1f, .9f)).Box(sheets, new(0, y, 0), new(1.9f, .16f, .82f))
                .Box(Stuffs.Paper, new(-.75f, y + .11f, 0), new(.35f, .1f, .5f)).Box(Stuffs.Oak, new(0, y + .06f, .44f), new(2, .22f, .04f));
        foreach (int x in (int[])[-1, 1]) at.Box(Stuffs.Oak, new(x, .9f, .4f), new(.06f, 1.8f, .06f)).Box(Stuffs.Oak, new(x, .9f, -.4f), new(.06f, 1.8f, .06f));
        // The sheet's middle hangs .25 below the point it is tilted about, so the tilt swings its
        // lower end out and leaves the upper one nearly in place.
        at.At(.3f, 1.4f, .5f).Turned(roll: at.Luck(-12, 12)).Box(sheets, new(0, -.25f, 0), new(.9f, .7f, .03f));
        return at.Solid(new(0, .9f, 0), new(2, 1.8f, .9f), Ground.Wood);
    }

    /// <summary>Where the ship is steered from, looking the way of the spot's back.</summary>
    public static Site Helm(this Site at)
    {
        at.Block(Stuffs.Iron, new(0, .55f, -.9f), new(2.6f, 1.1f, .6f), Ground.Metal).Box(Stuffs.Steel, new(0, 1.12f, -.85f), new(2.6f, .06f, .75f));
        // Lamps 1 and 5 are orange, the rest green. The remainder of 2 sets every other one .14
        // further forward, which makes two rows.
        for (int i = 0; i < 9; i++)
            at.Box(Stuffs.Glow(i % 4 == 1 ? new(2.4f, .5f, .2f) : new(.2f, 1.4f, .6f)), new(-1.1f + i * .27f, 1.16f, -.95f + i % 2 * .14f),
                new(.05f, .03f, .05f));
        // Most sets how far this piece turns and about which axis: up to 140 about Z for the
        // wheel, while the tiller in RudderGear has 32 about Y.
        at.Tube(Stuffs.Iron, new(0, 0, -.2f), new(0, 1, -.2f), .07f).At(0, 1.05f, -.2f).Turned(pitch: 20)
            .Moving("Wheel", own => own.Wheel(Stuffs.Oak, .42f), new Steered { Most = new(0, 0, 140) });
        return at.Solid(new(0, .75f, -.2f), new(.84f, 1.5f, .3f), Ground.Wood);
    }

    /// <summary>Drums that hold the anchor's chains.</summary>
    public static Site Windlass(this Site at)
    {
        at.Block(Stuffs.Iron, new(0, .2f, 0), new(1.6f, .4f, 3), Ground.Metal);
        // From the middle outwards come a wide rim, the drum and a bearing; z mirrors all three.
        // The rim is .62 in radius at a height of .85 and dips into the bed.
        foreach (int z in (int[])[-1, 1])
            at.Tube(Stuffs.RedRust, new(0, .85f, z * .4f), new(0, .85f, z * 1.2f), .45f, sides: 14).Tube(Stuffs.Rust, new(0, .85f, z * .35f),
                new(0, .85f, z * .45f), .62f, sides: 14).Box(Stuffs.Iron, new(0, .6f, z * 1.35f), new(.7f, .9f, .12f));
        return at.Tube(Stuffs.Iron, new(0, .85f, -1.5f), new(0, .85f, 1.5f), .1f).Solid(new(0, .8f, 0), new(1.2f, 1.2f, 2.8f), Ground.Metal);
    }

    /// <summary>A mast with a floodlight that looks down on the deck.</summary>
    public static Site Floodlight(this Site at, Color color, float height = 9, bool failing = false)
    {
        // The solid part covers the lowest three metres, however high the mast is.
        at.Tube(Stuffs.Iron, default, new(0, height, 0), .16f, .1f, 10).Solid(new(0, 1.5f, 0), new(.32f, 3, .32f), Ground.Metal);
        // The rungs don't follow height: the last one is at 7.3, so a mast should be higher than
        // that.
        for (int i = 0; i < 8; i++) at.Box(Stuffs.Iron, new(.2f, 1 + i * .9f, 0), new(.25f, .03f, .3f));
        at.Box(Stuffs.Iron, new(0, height, 0), new(1.6f, .08f, .08f)).Box(Stuffs.Iron, new(.6f, height - .16f, 0), new(.4f, .2f, .34f))
            .Box(Stuffs.Glow(color * 5), new(.6f, height - .27f, 0), new(.32f, .03f, .26f));
        // The glowing pane is only the look of the lamp. The light itself starts just below it and
        // is pitched by 90 to point down.
        at.At(.6f, height - .35f, 0).Turned(pitch: 90).Lit(color, 70, 20, 130, 60, failing, .3f);
        return at;
    }

    /// <summary>What turns the rudder: its arms follow the wheel, whoever holds that.</summary>
    public static Site RudderGear(this Site at, Material paint, float ceiling)
    {
        at.Block(Stuffs.Iron, new(0, .2f, 0), new(2, .4f, 2.2f), Ground.Metal).Tube(Stuffs.Steel, new(0, .4f, 0), new(0, ceiling, 0), .24f, sides: 16)
            .Tube(paint, new(0, .4f, 0), new(0, .8f, 0), .6f, .45f, 16);
        foreach (int z in (int[])[-1, 1]) at.Tube(paint, new(-.85f, .75f, z * .8f), new(.85f, .75f, z * .8f), .17f, sides: 12);
        // The arms and their hub are built inside the moving piece, so they turn together, while
        // the two cylinders below stay where they are.
        at.At(0, 1.1f, 0).Moving("Tiller", own => own.Box(Stuffs.RedRust, default, new(.34f, .2f, 2.1f))
            .Tube(Stuffs.RedRust, new(0, -.16f, 0), new(0, .16f, 0), .42f, sides: 16), new Steered { Most = new(0, 32, 0) });
        return at.Solid(new(0, 1.2f, 0), new(1.5f, 1.6f, 1.8f), Ground.Metal).Hum(Corners.Engine, .25f, 12);
    }

    /// <summary>As high as a house, and seen from the whole deck.</summary>
    public static Site Funnel(this Site at, Material paint)
    {
        // The white band has to be wider than the tapering funnel under it. At 3.1 metres the
        // funnel measures 1.52 and the band 1.55, at 4.4 it is 1.48 against 1.52, so change them
        // together.
        at.Tube(Stuffs.Iron, default, new(0, .35f, 0), 1.9f, sides: 24).Tube(paint, new(0, .3f, 0), new(0, 5.6f, 0), 1.6f, 1.45f, 24)
            .Tube(white, new(0, 3.1f, 0), new(0, 4.4f, 0), 1.55f, 1.52f, 24, false).Tube(Stuffs.Dark, new(0, 5.5f, 0), new(0, 6.1f, 0), 1.5f, sides: 24);
        for (int i = 0; i < 3; i++)
            at.Tube(Stuffs.Iron, new(i * .7f - .7f, 6, i % 2 * .5f - .2f), new(i * .7f - .7f, 6.9f, i % 2 * .5f - .4f), .22f, sides: 10);
        for (int i = 0; i < 14; i++) at.Box(Stuffs.Iron, new(0, .6f + i * .36f, 1.72f), new(.4f, .03f, .03f));
        // Solid takes a box, so two of them, one turned by 45 degrees, stand in for the round
        // shape.
        foreach (int turn in (int[])[0, 45]) at.Turned(turn).Solid(new(0, 3, 0), new(2.9f, 6, 2.9f), Ground.Metal);
        return at;
    }

    /// <summary>A pipe with a wide mouth, bent towards the spot's front: air for those below.</summary>
    public static Site Cowl(this Site at, Material paint)
    {
        at.Tube(paint, default, new(0, 1.5f, 0), .32f, sides: 14).Tube(Stuffs.Iron, default, new(0, .12f, 0), .46f, sides: 14)
            .Ball(paint, new(0, 1.6f, 0), new(.8f), 14);
        // The dark disc shuts the mouth from inside. The mouth is .53 in radius where the disc of
        // .52 begins, so it fits without showing outside.
        at.Tube(paint, new(0, 1.65f, .1f), new(0, 1.75f, .62f), .36f, .58f, 18, false)
            .Tube(Stuffs.Dark, new(0, 1.73f, .5f), new(0, 1.735f, .53f), .52f, sides: 18);
        return at.Solid(new(0, 1, .1f), new(.7f, 2, .8f), Ground.Metal);
    }

    /// <summary>Two arms for a boat, along the spot's X. If it's gone, its ropes are left.</summary>
    public static Site Davits(this Site at, bool boat)
    {
        foreach (int x in (int[])[-1, 1])
        {
            // With the boat both ropes end at 1.9, on its hull. Without it x makes them uneven,
            // one ending at .4 and the other at 1.4.
            at.Pipe(white, .09f, new(x * 2.1f, 0, -1.3f), new(x * 2.1f, 2.5f, -1.3f), new(x * 2.1f, 3, -.8f), new(x * 2.1f, 3, .2f))
                .Rod(Stuffs.Dark, new(x * 2.1f, 3, .15f), new(x * 2.1f, boat ? 1.9f : .9f + x * .5f, .15f), .03f);
            at.Solid(new(x * 2.1f, 1.2f, -1.3f), new(.3f, 2.4f, .3f), Ground.Metal);
        }
        // Without a boat only the two posts are solid, so one can walk between them.
        if (!boat) return at;

        at.Ball(orange, new(0, 1.15f, 0), new(6, 1.7f, 2.1f), 20).Box(Stuffs.Iron, new(0, .3f, 0), new(3.6f, .16f, .2f))
            .Box(orange, new(1.1f, 1.95f, 0), new(1.1f, .5f, .9f));
        foreach (int side in (int[])[-1, 1])
            at.Box(white, new(0, 1.2f, side * 1.02f), new(3.4f, .1f, .08f)).Box(Stuffs.Dark, new(1.1f, 2.02f, side * .46f), new(.7f, .2f, .02f))
                .Box(Stuffs.Iron, new(side * 1.5f, .2f, 0), new(.2f, .4f, 1.5f));
        return at.Solid(new(0, 1, 0), new(5, 2, 1.9f), Ground.Metal);
    }

    /// <summary>Stands on its foot, with a round glass in which something comes nearer.</summary>
    public static Site Radar(this Site at)
    {
        at.Block(Stuffs.Iron, new(0, .5f, 0), new(.75f, 1, .7f), Ground.Metal);
        // Everything on the glass is built in this tilted frame, where Y points out of the glass.
        // The dots and the beam lie flat on it for that reason.
        var glass = at.At(0, 1.02f, .05f).Turned(pitch: 25);
        glass.Tube(Stuffs.Iron, new(0, -.1f, 0), new(0, .04f, 0), .36f, sides: 20)
            .Tube(Stuffs.Glow(new(.02f, .16f, .07f)), default, new(0, .045f, 0), .31f, sides: 20);
        // The dots stand at 20, 103, 186 and 269 degrees, and .1, .145, .19 and .235 from the
        // middle, so they draw a spiral inwards.
        for (int i = 0; i < 4; i++) glass.Turned(i * 83 + 20).Box(Stuffs.Glow(new(.5f, 3, 1.1f)), new(0, .05f, .1f + i * .045f), new(.035f, .01f, .02f));
        // The beam's box is .3 long with its middle at .15, so one end lies on the point it turns
        // about, and it sweeps like a hand.
        glass.At(0, .05f, 0)
            .Moving("Beam", own => own.Box(Stuffs.Glow(new(.15f, 1.1f, .4f)), new(0, 0, .15f), new(.012f, .006f, .3f)), new Turning { Speed = new(0, 90, 0) });
        at.At(0, 1.1f, .1f).Turned(pitch: -60).Lit(new(.3f, 1, .5f), 1.6f, 4, 150, 70);
        return at;
    }

    /// <summary>What holds a ship's side up, with the wall right behind the spot.</summary>
    public static Site Stays(this Site at, Material paint, float width, float height)
    {
        for (int i = 0; i < 2; i++)
        {
            // For the two rounds this gives a quarter of the width to the left and to the right of
            // the spot.
            var one = at.At((i - .5f) * width / 2, 0, 0);
            one.Box(paint, new(0, height / 2, .03f), new(.12f, height, .06f)).Turned(pitch: -24)
                .Box(paint, new(0, height * .45f, .2f), new(.05f, height * .95f, .1f));
        }
        return at.Box(paint, new(0, height, -.05f), new(width, .08f, .34f));
    }
}
