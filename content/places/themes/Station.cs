/*
 * Builds the pieces of an underground station, from a train carriage to a ticket kiosk, out of
 * simple shapes placed on a Site. Where a method takes a wall, that is how far behind the spot,
 * along its -Z, the wall stands. The methods work alone, except that Carriage calls Outside to
 * dress its flanks, and they share the static materials. What they return differs: Carriage,
 * Track, HangingName and Turnstile give back the spot they were called on, but NameSign, Poster,
 * Vendor and Shutter give back one moved to the wall, so whatever is chained after them is placed
 * from there.
 */
namespace HollowHunt;

/// <summary>What stands in an underground station.</summary>
public static class Station
{
    /// <summary>
    /// Made once and passed to whatever needs them, so a new colour shows in several pieces: seat
    /// covers the benches of the train and also colours three of the vendor's buttons.
    /// </summary>
    static readonly Material
        red = new() { Surface = SurfaceKind.Metal, Color = new(.42f, .1f, .08f), SecondColor = new(.2f, .12f, .1f, .5f), Wear = .6f, Shine = .5f },
        inside = new() { Surface = SurfaceKind.Metal, Color = new(.6f, .58f, .46f), SecondColor = new(.4f, .36f, .26f, .5f), Wear = .6f, Shine = .35f },
        seat = new() { Surface = SurfaceKind.Cloth, Color = new(.16f, .28f, .2f) },
        floor = new() { Surface = SurfaceKind.Planks, Color = new(.34f, .25f, .17f), Size = .7f };

    /// <summary>A carriage as long as four cells, open towards the spot's +Z; its floor is level with the spot.</summary>
    /// <param name="gap">How far it is from its side to the platform.</param>
    public static Site Carriage(this Site at, float gap)
    {
        // The outer faces of the sides lie at width / 2, and the doors' middles at X -4 and 4, so
        // one opening runs from 3.25 to 4.75. Walls, poles, leaves and plates reckon from these.
        const float length = 15.7f, width = 3, height = 2.35f, door = 1.5f, doorAt = 4;
        // The floor is .2 thick with its middle at -.1, which puts its top at exactly 0, level
        // with the spot; the roof's underside is at height in the same way.
        at.Block(floor, new(0, -.1f, 0), new(length, .2f, width), Ground.Wood).Block(red, new(0, height + .1f, 0), new(length, .2f, width), Ground.Metal)
            .Box(red, new(0, height + .42f, 0), new(length, .08f, 1.5f))
            .Box(Stuffs.Iron, new(0, -.45f, 0), new(length - .4f, .5f, width - .7f));
        // Wheels stand at X 4 and 6 on both halves and reach down to -1.17. Rails built by Track
        // are .24 high, so the carriage's spot must lie 1.41 above the track's for the wheels to
        // touch them.
        foreach (int x in (int[])[-5, 5])
            foreach (int z in (int[])[-1, 1])
                at.Tube(Stuffs.Iron, new(x - 1, -.75f, z * .7f), new(x - 1, -.75f, z * .85f), .42f, sides: 16)
                    .Tube(Stuffs.Iron, new(x + 1, -.75f, z * .7f), new(x + 1, -.75f, z * .85f), .42f, sides: 16);

        foreach (int side in (int[])[-1, 1])
        {
            at.At(0, height + .3f, side * 1.1f).Turned(pitch: side * 22).Box(red, default, new(length, .08f, .85f));
            // Middle of a wall .12 thick, so that its outer face comes to width / 2.
            float z = side * (width / 2 - .06f);
            (float From, float To)[] walls = side > 0
                ? [(-length / 2, -doorAt - door / 2), (-doorAt + door / 2, doorAt - door / 2), (doorAt + door / 2, length / 2)] : [(-length / 2, length / 2)];
            // The platform side is cut into lengths of 3.1, 6.5 and 3.1 around the two doors; the
            // far side is one wall of 15.7. The Solid below fills the full height, so the windows
            // are open to the eye but not to a body.
            foreach (var (from, to) in walls)
            {
                float middle = (from + to) / 2, wide = to - from;
                at.Box(red, new(middle, .45f, z), new(wide, .9f, .12f)).Box(inside, new(middle, .45f, z - side * .07f), new(wide, .9f, .02f))
                    .Box(Stuffs.Iron, new(middle, .92f, z - side * .02f), new(wide, .05f, .2f)).Box(red, new(middle, 2.1f, z), new(wide, .5f, .12f))
                    .Solid(new(middle, height / 2, z), new(wide, height, .12f), Ground.Metal);
                // Two millimetres outside the wall's face, and turned on the far side so that +Z
                // points away from the train there too; Outside builds towards +Z.
                Outside(at.At(middle, 0, z + side * .062f).Turned(side > 0 ? 0 : 180), wide);
                // Whole panes of at least 1.4 where the wall is long enough: 3.1 gives 2, 6.5
                // gives 4, 15.7 gives 11. Without the lower bound a wall under 1.4 would divide by
                // zero in the next line.
                int panes = Math.Max(1, (int)(wide / 1.4f));
                for (int i = 0; i <= panes; i++) at.Box(red, new(from + .05f + (wide - .1f) * i / panes, 1.35f, z), new(.1f, 1, .12f));
                at.Box(seat, new(middle, .44f, z - side * .35f), new(wide - .5f, .12f, .5f)).Box(seat, new(middle, .75f, z - side * .14f),
                    new(wide - .5f, .55f, .1f)).Box(inside, new(middle, .2f, z - side * .3f), new(wide - .5f, .38f, .4f))
                    .Solid(new(middle, .25f, z - side * .33f), new(wide - .5f, .5f, .5f), Ground.Wood);
            }
        }
        foreach (int x in (int[])[-1, 1])
        {
            // from one carriage into the next
            foreach (int z in (int[])[-1, 1]) at.Block(red, new(x * length / 2, height / 2, z * 1.05f), new(.12f, height, .85f), Ground.Metal);
            at.Box(red, new(x * length / 2, 2.2f, 0), new(.12f, .3f, width))
                .Block(Stuffs.Plates, new(x * (length / 2 + .1f), -.05f, 0), new(.5f, .1f, 1.2f), Ground.Metal);
            // The plate reaches .05 under both edges and its top is level with the floor. With a
            // gap of .2 it runs from Z 1.45 to 1.75.
            at.Block(Stuffs.Plates, new(x * doorAt, -.04f, width / 2 + gap / 2), new(door, .08f, gap + .1f), Ground.Metal)
                .Tube(Stuffs.Steel, new(x * doorAt, 0, 0), new(x * doorAt, height, 0), .025f, sides: 6);
            // The open leaf. Its .72 is not multiplied by x, so both leaves are pushed towards +X,
            // and cover .37 to 1.07 from the middle of their doors.
            at.Box(red, new(x * doorAt + .72f, 1.1f, width / 2 + .02f), new(.7f, 2.1f, .04f));
            // x + 1 gives the keys 0 and 2, so the two lamps draw their luck apart.
            at.At(x * 3.9f, 0, 0).TubeLamp(height, Lamps.Warm, 6, 7, at.Luck(x + 1) < .5f);
        }
        return at;
    }

    /// <summary>Lines, rivets, a number, and a plate with rules for those who ride.</summary>
    static void Outside(Site at, float wide)
    {
        at.Plate(inside, new(0, .8f, .001f), wide, .035f).Plate(inside, new(0, .12f, .001f), wide, .05f)
            .Box(Stuffs.Iron, new(0, 0, .01f), new(wide, .06f, .05f));
        // Ribs start .25 from one end and follow every 1.05: a wall of 3.1 gets three, one of 6.5
        // gets six. The depths of a few millimetres in this method keep the layers from flickering
        // through one another.
        for (float x = .25f - wide / 2; x < wide / 2; x += 1.05f)
        {
            at.Box(red, new(x, .46f, .003f), new(.06f, .86f, .012f));
            for (int i = 0; i < 5; i++) at.Ball(Stuffs.Steel, new(x, .12f + i * .17f, .012f), new(.022f), 5);
        }
        // Digits made of plates, the second a narrow one, with a red patch on top of each. These
        // and the plate of rules reach X 1.02 whatever wide is, so a wall shorter than about 2.04
        // would have them hanging over its end.
        for (int i = 0; i < 4; i++)
            at.Plate(inside, new(i * .13f - .2f, .47f, .004f), i == 1 ? .03f : .085f, .17f).Plate(red, new(i * .13f - .2f, .5f, .006f), .03f, .05f);
        at.Plate(Stuffs.Steel, new(.85f, .4f, .012f), .34f, .24f);
        for (int i = 0; i < 5; i++) at.Plate(Stuffs.Dark, new(.85f, .33f + i * .035f, .014f), .28f, .012f);
    }

    /// <summary>Iron, with leaves at its head, up to the ceiling.</summary>
    public static Site Column(this Site at, Material paint, float height)
    {
        at.Tube(paint, default, new(0, height, 0), .17f, .14f, 12, false).Tube(paint, default, new(0, .5f, 0), .28f, .2f, 12)
            .Tube(paint, new(0, height - .7f, 0), new(0, height, 0), .15f, .45f, 12, false);
        // Wide enough for the shaft, which is .34 across, but not for the foot or the leaves,
        // which stick out of it.
        return at.Solid(new(0, height / 2, 0), new(.36f, height, .36f), Ground.Metal);
    }

    /// <summary>Sleepers and rails along the spot's X.</summary>
    public static Site Track(this Site at, float length)
    {
        // Half a space is left at the start, so tracks laid end to end keep their step if length
        // is a multiple of .8. A length of 4 gives sleepers at -1.6, -.8, 0, .8 and 1.6.
        for (float x = -length / 2 + .4f; x < length / 2; x += .8f) at.Box(Stuffs.Oak, new(x, .05f, 0), new(.24f, .1f, 2.4f));
        foreach (int z in (int[])[-1, 1]) at.Box(Stuffs.Steel, new(0, .17f, z * .72f), new(length, .14f, .07f));
        return at;
    }

    /// <summary>A name in letters on enamel, on the wall behind the spot.</summary>
    public static Site NameSign(this Site at, string name, float wall, float height = 2.1f)
    {
        // Comes before at is moved, since it is given the foot of the wall and not the height of
        // the sign.
        StationWalls.Below(at.At(0, 0, -wall));
        at = at.At(0, height, -wall);
        at.Box(red, new(0, 0, .03f), new(3.2f, .62f, .06f)).Box(Stuffs.Paper, new(0, 0, .05f), new(3.05f, .47f, .04f));
        // Text needs a half turn to be read from +Z, as in HangingName, where just the side
        // towards +Z is turned. It stands .01 in front of the paper.
        at.Put(new("Name")
        {
            Position = new(0, 0, .08f), Angles = new(0, 180, 0), Parts = [new WorldText { Text = name, Size = .34f, Color = new(.08f, .07f, .07f) }]
        });
        return at;
    }

    /// <summary>A name that hangs from the ceiling, for those who look out of a train.</summary>
    public static Site HangingName(this Site at, string name, float ceiling, float height = 2.8f)
    {
        // The paper is thicker than its frame by .01 on both faces, so one box serves as the
        // ground for both names.
        at.Box(red, new(0, height, 0), new(3.2f, .62f, .1f)).Box(Stuffs.Paper, new(0, height, 0), new(3.05f, .47f, .12f));
        foreach (int side in (int[])[-1, 1])
        {
            at.Rod(Stuffs.Iron, new(side * 1.3f, height + .3f, 0), new(side * 1.3f, ceiling, 0), .03f);
            at.Put(new("Name")
            {
                Position = new(0, height, side * .07f), Angles = new(0, side > 0 ? 180 : 0, 0),
                Parts = [new WorldText { Text = name, Size = .34f, Color = new(.08f, .07f, .07f) }]
            });
        }
        return at;
    }

    /// <summary>A frame with what is left of an advertisement.</summary>
    public static Site Poster(this Site at, float wall)
    {
        at = at.At(0, 1.55f, -wall);
        // Luck has to stay below 1 here: .7 gives 2.1 and so the last of three posters, but 1
        // would index past the end.
        at.Box(Stuffs.Iron, new(0, 0, .02f), new(1.5f, 2.1f, .04f)).Box(posters[(int)(at.Luck() * posters.Length)], new(0, 0, .035f), new(1.38f, 1.98f, .03f));
        for (int i = 0; i < 4; i++)
            at.At(at.Luck(-.5f, .5f, i), at.Luck(-.8f, .8f, i + 5), .055f).Turned(roll: at.Luck(-25, 25, i + 9))
                .Box(Stuffs.Paper, default, new(at.Luck(.1f, .45f, i + 20), at.Luck(.1f, .5f, i + 30), .006f));
        return at;
    }

    static readonly Material[] posters = [.. ((Color[])[new(.45f, .3f, .1f), new(.12f, .25f, .3f), new(.38f, .12f, .1f)])
        .Select(c => new Material { Surface = SurfaceKind.Plaster, Color = c, SecondColor = new(.5f, .47f, .4f), Wear = .8f, Size = 2 })];

    /// <summary>Still sells, and hums.</summary>
    public static Site Vendor(this Site at, float wall)
    {
        at = at.At(0, 0, -wall + .4f);
        at.Block(red, new(0, .95f, 0), new(1, 1.9f, .75f), Ground.Metal).Box(Stuffs.Glow(new(.9f, 1.3f, 1.5f)), new(-.1f, 1.2f, .38f), new(.66f, 1, .01f));
        // Four columns and three rows, by whole-number division: i = 6 is column 2, row 1. Buttons
        // 0, 5 and 10 get the other colour, which runs slantwise.
        for (int i = 0; i < 12; i++) at.Box(i % 5 == 0 ? seat : red, new(-.34f + i % 4 * .16f, .85f + i / 4 * .32f, .4f), new(.08f, .17f, .04f));
        at.At(0, 1.3f, .5f).Turned(pitch: 25).Hum(Corners.Buzz, .25f, 8).Lit(new(.7f, .92f, 1), 3, 7, 150, 60);
        return at;
    }

    /// <summary>Where tickets were sold, with the shutter half down.</summary>
    public static Site Kiosk(this Site at)
    {
        at.Block(Stuffs.Oak, new(0, .55f, 0), new(2.8f, 1.1f, 2.2f), Ground.Wood).Block(Stuffs.Oak, new(0, 2.5f, 0), new(3.1f, .25f, 2.5f), Ground.Wood)
            .Box(inside, new(0, 1.12f, 0), new(3, .06f, 2.4f));
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Box(Stuffs.Oak, new(x * 1.33f, 1.75f, z * 1.03f), new(.14f, 1.3f, .14f));
        // The front shutter ends at 1.75 and leaves a hatch above the counter, while the one
        // behind goes down to it.
        at.Box(Stuffs.Steel, new(0, 2.05f, 1.08f), new(2.6f, .6f, .03f)).Box(Stuffs.Steel, new(0, 1.75f, -1.08f), new(2.6f, 1.25f, .03f));
        return at.At(0, 0, .2f).HangingLamp(1.95f, .4f, Lamps.Warm, 4, 9);
    }

    /// <summary>Three bars that let one person through at a time; here they are locked open.</summary>
    public static Site Turnstile(this Site at)
    {
        foreach (int z in (int[])[-1, 1])
        {
            // round at both ends, with a plate for the ticket and a cross that says no
            at.Solid(new(0, .5f, z * 1.3f), new(1.3f, 1, .3f), Ground.Metal).Box(Stuffs.Steel, new(0, .5f, z * 1.3f), new(1, .94f, .28f))
                .Box(Stuffs.Dark, new(0, .98f, z * 1.3f), new(1, .05f, .3f)).Box(Stuffs.Iron, new(0, .06f, z * 1.3f), new(1.04f, .12f, .32f));
            foreach (int x in (int[])[-1, 1])
            {
                at.Tube(Stuffs.Steel, new(x * .5f, 0, z * 1.3f), new(x * .5f, .955f, z * 1.3f), .14f, sides: 12)
                    .Tube(Stuffs.Dark, new(x * .5f, .955f, z * 1.3f), new(x * .5f, 1.005f, z * 1.3f), .15f, sides: 12)
                    .Tube(Stuffs.Iron, new(x * .5f, 0, z * 1.3f), new(x * .5f, .12f, z * 1.3f), .16f, sides: 12);
                // The round end reaches .5 + .14 from the middle, so the sign sits just outside
                // it, turned to face whoever comes from that end.
                var sign = at.At(x * .645f, .72f, z * 1.3f).Turned(x * 90);
                sign.Box(Stuffs.Dark, default, new(.15f, .15f, .02f));
                foreach (int roll in (int[])[-45, 45]) sign.Turned(roll: roll).Plate(Stuffs.Glow(new(1.6f, .12f, .06f)), new(0, 0, .012f), .025f, .13f);
            }
            // Bars at 30, 150 and 270 degrees, leaning towards the passage. The Solid shapes cover
            // the two housings and leave 2.3 between them.
            for (int i = 0; i < 3; i++) at.At(0, .85f, z * 1.1f).Turned(roll: i * 120 + 30).Tube(Stuffs.Steel, default, new(0, .35f, -z * .2f), .02f, sides: 6);
        }
        return at;
    }

    /// <summary>A way out, shut for the night.</summary>
    public static Site Shutter(this Site at, float wall)
    {
        at = at.At(0, 0, -wall);
        // Slats are .15 high at a step of .16 and stand .02 forward by turns, which gives dark
        // lines and folds.
        for (int i = 0; i < 18; i++) at.Box(Stuffs.Steel, new(0, .08f + i * .16f, .06f + i % 2 * .02f), new(3.4f, .15f, .03f));
        at.Box(Stuffs.Iron, new(0, 3, .1f), new(3.7f, .3f, .3f));
        at.Put(new("Name")
        {
            Position = new(0, 3, .27f), Angles = new(0, 180, 0), Parts = [new WorldText { Text = "WAY OUT", Size = .22f, Color = new(.9f, .8f, .4f) }]
        });
        foreach (int x in (int[])[-1, 1]) at.Box(Stuffs.Iron, new(x * 1.75f, 1.5f, .08f), new(.16f, 3, .2f));
        return at;
    }
}
