/*
 * Builds a car for four out of code: a shell modelled from simple shapes, a mesh of glass, and a
 * plan that joins them to wheels, doors and seats. Make takes a new car from the one shared plan
 * and then fits its dashboard. The nose points along positive Z, Y is up, and the driver sits at
 * negative X. Static fields initialise from top to bottom, and plan reads shell, axles and doors
 * while it is made, so it has to stay below them. The steps of the shape keep their order as well,
 * since a cut removes only what was added before it.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A roomy old car for four, driven by the wheels behind: heavy, soft and good-natured.</summary>
public static class Estate
{
    /// <summary>
    /// Passes Make on without calling it here. The plan is still null while this line runs, so Make
    /// can't be used until the class has finished initialising.
    /// </summary>
    public static readonly Vehicle Vehicle = new("Estate", Make);

    static readonly Finish paint = Finish.Painted(new(.28f, .38f, .33f), .65f), trim = Finish.Plastic(new(.075f, .07f, .065f), .2f),
        leather = new(new(new(.33f, .2f, .13f)) { Blend = .012f }, new() { Surface = SurfaceKind.Cloth, Shine = .3f, Size = .4f }, new(.5f, .36f, .26f, .5f),
            new(.1f, .07f, .05f, .6f)),
        chrome = Finish.Metal(new(.62f, .62f, .6f), .8f, new(.8f, .8f, .78f, .4f));
    static readonly Clay inside = new(new(.1f, .095f, .09f)) { Blend = .004f };

    /// <summary>
    /// Front axle first, then the rear. The wheel arches, the cut in the doors and the plan share
    /// these, so the arches move with the wheels, but the solid boxes are written out separately
    /// and don't follow.
    /// </summary>
    static readonly float[] axles = [1.3f, -1.38f];
    /// <summary>
    /// Left and right alternate, front before rear: the loop over the doors takes the side from i %
    /// 2 and the row from i / 2, and the plan gives seats their doors by the same index.
    /// </summary>
    static readonly string[] doors = ["Door front left", "Door front right", "Door rear left", "Door rear right"];
    /// <summary>The middle and the size of the doors on the left.</summary>
    static readonly (Vector3 Middle, Vector3 Size)[] openings = [(new(-.825f, .69f, .21f), new(.07f, .56f, 1.22f)),
        (new(-.825f, .69f, -.79f), new(.07f, .56f, .72f))];
    /// <summary>
    /// The rim, the hub, the spokes and the point handed to the wheel's piece come from this. The
    /// steering column has its own numbers and must be moved by hand.
    /// </summary>
    static readonly Vector3 steeringWheel = new(-.38f, 1.0f, .4f);

    /// <summary>
    /// The solid boxes, given by two opposite corners, leave the cabin hollow: the nose, the floor,
    /// the roof, two flanks and the tail. The flanks end at .97 and the roof begins at 1.58, so
    /// there is nothing solid where the windows are.
    /// </summary>
    static readonly Thing shell = new("Estate")
    {
        Scale = 3,
        Solid =
        [
            new(new(-.86f, .3f, .85f), new(.86f, .97f, 2.1f)), new(new(-.86f, .26f, -2.1f), new(.86f, .36f, .85f)),
            new(new(-.7f, 1.58f, -1.95f), new(.7f, 1.65f, .45f)),
            new(new(-.86f, .36f, -2.1f), new(-.78f, .97f, .85f)), new(new(.78f, .36f, -2.1f), new(.86f, .97f, .85f)),
            new(new(-.78f, .36f, -2.1f), new(.78f, .97f, -2)),
        ],
        Shape = car =>
        {
            var body = car.Piece("Body", paint);
            body.Add(paint, Block(new(0, .655f, 0), new(1.7f, .65f, 4.16f), .06f));
            // Slopes the bonnet. The body's top is at .655 + .325 = .98, just where the middle of
            // this block's underside lies, and the tilt of 4 degrees brings the cut about .03
            // lower at the nose.
            body.Carve(paint, Block(new(0, 1.13f, 1.7f), new(2, .3f, 1.9f), .01f).Turned(pitch: 4));
            // the bonnet has a fold along its middle, the flanks one under the windows
            body.Add(paint.Clay with { Blend = .05f }, Block(new(0, .955f, 1.5f), new(.7f, .05f, 1), .02f).Turned(pitch: 4));
            // Within BothSides only the left half is written, at negative X, and the right is its
            // mirror image.
            body.BothSides(side =>
            {
                side.Add(paint.Clay with { Blend = .02f }, Limb(new(-.838f, .86f, 2), new(-.838f, .86f, -2.02f), .022f, .022f));
                foreach (float z in axles) side.Add(paint.Clay with { Blend = .015f }, Cone(new(-.6f, .37f, z), new(-.885f, .37f, z), .47f, .45f, .02f));
            });
            // Hollows out the cabin from .37 upwards, which leaves a floor about .04 thick and
            // flanks of .07. Pillars and roof lie within reach of this cut, so they may only be
            // added after it.
            body.Carve(inside, Block(new(0, 1.27f, -.58f), new(1.56f, 1.8f, 2.86f), .03f));
            body.BothSides(side =>
            {
                // Widened by .3 so that the cut goes right through the flank and whatever the
                // arches add outside it.
                foreach (var (middle, size) in openings) side.Carve(inside, Block(middle, size + new Vector3(.3f, 0, 0), .02f));
                // The cabin's cut has taken away the inner side of the rear arches, so housings of
                // .46 are put back here. The next line hollows them to .41, which leaves a wall of
                // .05 between wheel and cabin.
                foreach (float z in axles) side.Add(inside, Cone(new(-.5f, .37f, z), new(-.82f, .37f, z), .46f, .46f, .02f));
                foreach (float z in axles) side.Carve(inside, Cone(new(-.54f, .37f, z), new(-1, .37f, z), .41f, .41f, .01f));
            });
            // Trims what hangs below .29. The arches reach down to .37 - .47 = -.1, while the
            // body's own underside at .33 stays untouched.
            body.Carve(inside, Block(new(0, .04f, 0), new(2, .5f, 5), .01f));

            body.BothSides(side =>
            {
                side.Add(paint, Limb(new(-.8f, .95f, .9f), new(-.655f, 1.6f, .44f), .034f, .03f).Wide(1, 1.3f),
                    Limb(new(-.815f, .95f, -.43f), new(-.665f, 1.6f, -.43f), .03f, .028f).Wide(1, 1.6f));
                side.Add(paint, Limb(new(-.815f, .95f, -1.17f), new(-.665f, 1.6f, -1.13f), .03f, .028f).Wide(1, 1.5f),
                    Limb(new(-.79f, .95f, -2.02f), new(-.655f, 1.6f, -1.88f), .04f, .036f).Wide(1, 1.4f));
                side.Add(paint, Limb(new(-.8f, .965f, .9f), new(-.8f, .965f, -2), .018f, .018f));
            });
            body.Add(paint.Clay with { Blend = .02f }, Block(new(0, 1.615f, -.72f), new(1.38f, .07f, 2.38f), .034f));
            // Ribs on the roof: its top is at 1.65 and theirs at 1.658, so they stand out by .008.
            foreach (float z in (float[])[-1.4f, -.9f, -.4f, .1f])
                body.Add(paint.Clay with { Blend = .02f }, Block(new(0, 1.652f, z), new(1, .012f, .1f), .005f));

            for (int i = 0; i < 4; i++)
            {
                // Gives -1, 1, -1, 1 for the four doors, so even ones are on the left. The
                // openings are written for the left, and multiplying X by -side leaves -.825 as it
                // is there and makes it .825 on the right.
                int side = i % 2 * 2 - 1;
                var (middle, size) = openings[i / 2];
                middle.X *= -side;
                float front = middle.Z + size.Z / 2, back = middle.Z - size.Z / 2;
                // The point handed over lies on the door's front edge: for a front door at .21 +
                // .61 = .82.
                var door = car.Piece(doors[i], paint, new(side * .835f, .7f, front));
                // Smaller than its opening by .014, which leaves a gap of .007 along each edge.
                door.Add(paint, Block(middle, size - new Vector3(0, .014f, .014f), .016f));
                // Continues the fold of the flank, at the same height and depth, because cutting
                // the openings has interrupted it there.
                door.Add(paint.Clay with { Blend = .02f }, Limb(new(side * .838f, .86f, front - .03f), new(side * .838f, .86f, back + .03f), .022f, .022f));
                // Shifted inwards by .06 of the door's .07, so the colour of the cabin reaches
                // only the inner .01 and the outside keeps its paint.
                door.Paint(inside, Block(middle - new Vector3(side * .06f, 0, 0), size - new Vector3(0, .1f, .06f)));
                // Makes room for the rear arch, which reaches forward to -1.38 + .475 = -.905. A
                // rear door ends near -1.15 and loses its lower corner, while a front door ends
                // near -.4 and is not touched.
                door.Carve(inside, Cone(new(side * .5f, .37f, axles[1]), new(side, .37f, axles[1]), .475f, .475f, .01f));
                var fittings = car.Piece(doors[i] + "/Fittings", chrome, grain: .4f);
                fittings.Add(chrome, Block(new(side * .882f, .9f, back + .13f), new(.018f, .022f, .15f), .008f),
                    Limb(new(side * .775f, .82f, back + .2f), new(side * .755f, .82f, back + .32f), .009f, .009f));
                // Two posts that carry the outer handle, within its length from back + .055 to
                // back + .205.
                foreach (float z in (float[])[.07f, .19f]) fittings.Add(chrome, Block(new(side * .87f, .9f, back + z), new(.03f, .018f, .02f), .005f));
            }

            var bright = car.Piece("Chrome", chrome, grain: .6f);
            foreach (int end in (int[])[-1, 1])
            {
                bright.Add(chrome, Block(new(0, .46f, end * 2.13f), new(1.72f, .11f, .07f), .03f));
                foreach (int side in (int[])[-1, 1]) bright.Add(chrome, Block(new(side * .5f, .47f, end * 2.165f), new(.05f, .15f, .04f), .015f));
            }
            bright.BothSides(side =>
            {
                // mirrors, the rails of the roof and rings around the lamps
                side.Add(chrome, Limb(new(-.8f, .98f, .72f), new(-.92f, 1.04f, .7f), .012f, .01f), Block(new(-.95f, 1.09f, .69f), new(.17f, .11f, .05f), .02f));
                side.Add(chrome, Limb(new(-.62f, 1.7f, .2f), new(-.62f, 1.7f, -1.75f), .013f, .013f));
                // The posts stand .65 apart, from .2 to .2 - 3 * .65 = -1.75, so the last one
                // meets the end of the rail.
                for (int i = 0; i < 4; i++) side.Add(chrome, Limb(new(-.62f, 1.7f, .2f - i * .65f), new(-.62f, 1.64f, .2f - i * .65f), .011f, .015f));
                side.Add(chrome, Cone(new(-.62f, .74f, 2.05f), new(-.62f, .74f, 2.105f), .135f, .125f, .01f));
            });
            // Opens the rings for the lamps. The radius of .108 is also that of the headlamps
            // below, so the two have to change together.
            bright.Carve(chrome, Cone(new(.62f, .74f, 2.08f), new(.62f, .74f, 2.2f), .108f, .112f, .004f),
                Cone(new(-.62f, .74f, 2.08f), new(-.62f, .74f, 2.2f), .108f, .112f, .004f));

            var mirrors = car.Piece("Mirrors", Outfit.Mirror, grain: .4f);
            mirrors.Add(Outfit.Mirror, Block(new(0, 1.49f, .409f), new(.2f, .044f, .008f), .003f));
            mirrors.BothSides(side => side.Add(Outfit.Mirror, Block(new(-.95f, 1.09f, .664f), new(.145f, .085f, .008f), .003f)));

            var dark = car.Piece("Trim", trim, grain: .8f);
            dark.Add(trim, Block(new(0, .74f, 2.075f), new(.9f, .2f, .03f), .01f));
            // The bars of the grille, from .665 to .817, stand .012 proud of the dark panel behind
            // them. They go into the chrome piece, not into the trim.
            for (int i = 0; i < 5; i++) bright.Add(chrome, Block(new(0, .665f + i * .038f, 2.092f), new(.88f, .012f, .02f), .004f));
            // the dashboard, with a hood over what the driver reads, and the pedals
            dark.Add(trim, Block(new(0, .86f, .74f), new(1.54f, .24f, .3f), .05f), Block(new(-.38f, .985f, .66f), new(.46f, .06f, .2f), .03f));
            // The first recess ends at .61, and the dials lie at .604, just in front of its back.
            // Moving one without the other buries the dials or leaves them floating.
            dark.Carve(trim, Block(new(-.38f, .935f, .57f), new(.4f, .11f, .08f), .02f), Block(new(.42f, .86f, .58f), new(.4f, .09f, .03f), .01f));
            dark.Add(trim, Limb(new(-.38f, .93f, .62f), new(-.38f, .98f, .45f), .03f, .026f), Block(new(0, .5f, .1f), new(.24f, .2f, 1.2f), .04f));
            for (int i = 0; i < 3; i++) dark.Add(trim, Block(new(-.28f - i * .11f, .5f, .72f), new(.06f, .09f, .02f), .006f).Turned(pitch: -35));
            dark.Add(trim, Limb(new(0, .6f, .26f), new(-.02f, .78f, .3f), .009f, .009f), Ball(new(-.02f, .79f, .3f), .026f),
                Block(new(0, 1.49f, .42f), new(.22f, .06f, .02f), .012f));

            var dials = car.Piece("Dials", Finish.Glowing(new(.55f, .5f, .32f)), grain: .3f);
            foreach (float x in (float[])[-.51f, -.25f])
            {
                Vector3 middle = new(x, .94f, .604f);
                dials.Add(new(Color.White), Ring(default, .045f, .003f).Turned(pitch: 90).Moved(middle));
                // The dial at -.51 gets the speed needle and the one at -.25 the motor needle. A
                // needle is its own piece, set at the centre of its dial and modelled pointing
                // straight up.
                car.Piece(x < -.38f ? "Speed needle" : "Motor needle", Finish.Glowing(new(.9f, .35f, .15f)), middle, grain: .3f)
                    .Add(new(Color.White), Limb(middle, middle + new Vector3(0, .04f, 0), .0028f, .0016f));
            }

            var wheel = car.Piece("Steering wheel", trim, steeringWheel, grain: .4f);
            // Modelled upright; its slant is given in the plan as SteeringTilt.
            wheel.Add(trim, Ring(steeringWheel, .185f, .015f).Turned(pitch: 90), Ball(steeringWheel, new Vector3(.05f, .05f, .025f)));
            // Spokes to the right, to the left and straight down, which leaves the upper half open
            // towards the dials.
            foreach (float angle in (float[])[0, 180, 270])
            {
                var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
                wheel.Add(trim, Limb(steeringWheel, steeringWheel + new Vector3(cos, sin, 0) * .18f, .014f, .011f));
            }

            var seats = car.Piece("Seats", leather);
            seats.BothSides(side =>
            {
                side.Add(leather, Block(new(-.38f, .5f, -.04f), new(.5f, .18f, .52f), .06f).Turned(pitch: -6),
                    Block(new(-.38f, .85f, -.32f), new(.49f, .66f, .13f), .055f).Turned(pitch: -13));
                side.Add(leather, Block(new(-.38f, 1.26f, -.42f), new(.27f, .17f, .08f), .035f).Turned(pitch: -8));
                // Unlike the front seats, which leave .26 between them for the console, these
                // halves reach X = 0 and meet their mirror images as one bench.
                side.Add(leather, Block(new(-.34f, .5f, -.93f), new(.68f, .2f, .5f), .06f).Turned(pitch: -6),
                    Block(new(-.26f, .84f, -1.23f), new(.52f, .62f, .13f), .055f).Turned(pitch: -13));
                for (int i = -2; i < 3; i++)
                    side.Carve(leather.Clay with { Blend = .006f },
                        Limb(new(-.38f + i * .08f, .592f, -.25f), new(-.38f + i * .08f, .617f, .18f), .004f, .004f));
            });

            var white = car.Piece("Headlamps", Finish.Plastic(new(.8f, .8f, .74f), .9f), grain: .5f);
            var red = car.Piece("Rear lamps", Finish.Plastic(new(.5f, .03f, .02f), .8f), grain: .5f);
            foreach (int side in (int[])[-1, 1])
            {
                white.Add(new(new(.8f, .8f, .74f)), Ball(new(side * .62f, .74f, 2.085f), new Vector3(.108f, .108f, .022f)));
                red.Add(new(new(.5f, .03f, .02f)), Block(new(side * .73f, .76f, -2.075f), new(.15f, .28f, .03f), .012f));
            }
        },
    };

    /// <summary>
    /// Shared by the cars that Make hands out, so the panes are built just once. The seats stand in
    /// the order of the doors, and only the first of them drives.
    /// </summary>
    static readonly Motorcar plan = new()
    {
        Shell = shell, Wheel = Motorcar.Tyre("Estate wheel", .35f, .1f), Glass = Panes(), Mass = 1350, Axles = axles, HalfTrack = .74f, SteeringTilt = 24,
        Seats = [new("Driver", new(-.38f, .2f, -.02f), doors[0]) { Drives = true }, new("Beside the driver", new(.38f, .2f, -.02f), doors[1]),
            new("Rear left", new(-.33f, .2f, -.84f), doors[2]), new("Rear right", new(.33f, .2f, -.84f), doors[3])],
    };

    /// <summary>A new one, ready to be driven off.</summary>
    public static SceneObject Make()
    {
        var car = plan.Make();
        Dashboard.Give(car);
        return car;
    }

    static Mesh Panes()
    {
        // The corners of a pane run so that its front faces outwards, which is why the right side
        // lists them from back to front and the left from front to back. Swapping two corners
        // would turn a pane inside out.
        MeshBuilder panes = new();
        panes.Quad(new(.76f, .97f, .93f), new(.63f, 1.59f, .46f), new(-.63f, 1.59f, .46f), new(-.76f, .97f, .93f));
        panes.Quad(new(-.76f, .97f, -2.03f), new(-.63f, 1.59f, -1.9f), new(.63f, 1.59f, -1.9f), new(.76f, .97f, -2.03f));
        // Three windows a side, as front and back edge below and above. The gaps between them,
        // such as -.4 to -.46, are where the pillars stand.
        foreach (var (front, top, back, topBack) in ((float, float, float, float)[])[(.86f, .45f, -.4f, -.4f), (-.46f, -.46f, -1.14f, -1.1f),
            (-1.2f, -1.16f, -1.98f, -1.86f)])
        {
            panes.Quad(new(-.812f, .97f, front), new(-.662f, 1.59f, top), new(-.662f, 1.59f, topBack), new(-.812f, .97f, back));
            panes.Quad(new(.812f, .97f, back), new(.662f, 1.59f, topBack), new(.662f, 1.59f, top), new(.812f, .97f, front));
        }
        return panes.Build("Panes");
    }
}
