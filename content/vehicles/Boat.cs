/*
 * Models an open boat, puts its physics, seats, sounds and keys together, and steadies it on the
 * water. The shell carves the hull out of ellipsoids and names the pieces that turn. Make builds
 * the drive first, joins it with the shell, adds what floats, sounds and lights, and calls Finish
 * at the end, when the keys can refer to parts that exist. From then on Keel works on the same
 * body in each physics step: it first lets the shore slow or release the boat, then sets its
 * turning rate and pushes against sideways drift, and in each frame it turns the motor with the
 * steering wheel.
 */
using static Engine.Shape;
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>An open boat for three with a motor at its stern, and a mast: whoever hoists the sail has the wind to thank.</summary>
public static class Boat
{
    public const string Deeper = "Let water into the tanks", Higher = "Pump the tanks empty";

    public static readonly Vehicle Vehicle = new("Boat", Make) { Berth = Berth.Shore };

    /// <summary>Half its length and its width, and how high its sides and its floor are.</summary>
    const float Long = 2.75f, Wide = .98f, Side = .86f, Floor = .27f;

    /// <summary>Newtons, ahead and back.</summary>
    const float Push = 1560, PushBack = 1000;

    static readonly Finish paint = Finish.Painted(new(.82f, .8f, .74f), .55f), red = Finish.Painted(new(.5f, .08f, .05f), .4f), oak = Finish.Walnut,
        black = Finish.Plastic(new(.06f, .065f, .07f), .4f), steel = Finish.Steel;
    /// <summary>
    /// Pivots as well as places: the wheel and the motor turn about these points, and the mast's
    /// foot is also handed to the rigging.
    /// </summary>
    static readonly Vector3 steeringWheel = new(0, 1.14f, -.7f), stern = new(0, .62f, -2.5f), mast = new(0, .3f, 1.02f);

    /// <summary>
    /// Five boxes stand in for the hull in collisions: bottom, both sides, stern and bow. The
    /// middle stays open, so that there is room for people inside.
    /// </summary>
    static readonly Thing shell = new("Boat")
    {
        Scale = 3,
        Solid =
        [
            new(new(-.62f, .04f, -2.35f), new(.62f, .24f, 1.9f)), new(new(-.95f, .24f, -2.4f), new(-.82f, .84f, 1.3f)),
            new(new(.82f, .24f, -2.4f), new(.95f, .84f, 1.3f)), new(new(-.8f, .24f, -2.45f), new(.8f, .84f, -2.3f)),
            new(new(-.6f, .3f, 1.3f), new(.6f, .95f, 2.3f)),
        ],
        Shape = boat =>
        {
            var hull = boat.Piece("Hull", paint);
            hull.Add(paint, Body(0));
            // planks overlap along its sides
            for (int i = 0; i < 3; i++) hull.BothSides(side => side.Add(paint.Clay with { Blend = .015f }, Body(.012f - i * .006f)));
            // The first block has its underside at .9 and cuts away what lies above; tilted by 1.5
            // degrees, it lets the edge rise towards the bow. The second one's front face is at z
            // -2.55 and makes the stern flat.
            hull.Carve(paint, Block(new(0, 1.9f, 0), new(3, 2, 8), .01f).Turned(pitch: -1.5f), Block(new(0, 1, -Long - .55f), new(3, 3, 1.5f), .01f));
            // solid behind its bow, which is cut to an edge
            hull.Carve(paint, Ball(new(0, .95f, -.42f), new Vector3(Wide - .08f, .83f, Long - .8f)));
            // Comes after the planks, so they are cut to the same edge as the hull.
            Sharpen(hull, paint);
            // Added after the cuts, or the stem, which climbs to 1.05, would lose its top to the
            // block that trims the sides.
            hull.Add(paint, Block(new(0, .69f, -2.48f), new(.8f, .4f, .07f), .03f), Limb(new(0, .5f, -2.42f), new(0, .07f, -1.2f), .03f, .035f),
                Limb(new(0, .07f, -1.2f), new(0, .05f, 1.4f), .035f, .035f),
                Limb(new(0, .05f, 1.4f), new(0, 1.05f, 2.72f), .04f, .035f));

            // as far as it lies in the water
            var below = boat.Piece("Bottom", red);
            // Its skin is .022 outside the plain hull and so covers the planks, which stand out by
            // .012 at most. The cuts keep only what is below .42 and hollow it to a shell from
            // -.04 to .022.
            below.Add(red, Body(.022f));
            below.Carve(red, Block(new(0, 1.42f, 0), new(3, 2, 8), .01f), Block(new(0, 1, -Long - .56f), new(3, 3, 1.5f), .01f), Body(-.04f));
            Sharpen(below, red);

            var wood = boat.Piece("Wood", oak);
            // The first board's upper face is exactly at Floor, the height that is also passed to
            // the seats.
            wood.Add(oak, Block(new(0, Floor - .02f, -.35f), new(1.36f, .04f, 3.4f), .01f), Block(new(0, .66f, -1.25f), new(1.66f, .05f, .44f), .015f),
                Block(new(0, .66f, .42f), new(1.74f, .05f, .42f), .015f), Block(new(0, .82f, 1.95f), new(.95f, .04f, .85f), .015f));
            foreach (float z in (float[])[-1.25f, .42f]) wood.Add(oak, Block(new(0, .45f, z), new(.08f, .4f, .3f), .01f));
            wood.Add(oak, Limb(mast, mast + new Vector3(0, 3.9f, 0), .045f, .028f));
            wood.BothSides(side =>
            {
                // a rail along the edge
                Vector3? last = null;
                // Makes 20 points from z -2.3 to about 2.51; the next would lie at 2.76, beyond
                // the bow.
                for (float z = -2.3f; z <= Long; z += .253f)
                {
                    // Half the boat's width at z: the ellipse of the hull, or the straight cut of
                    // the bow where that is narrower. At z 0 the ellipse gives .98 against 1.34;
                    // at 2.51 the cut gives .12 against .40. The .487 is the tangent of the 26
                    // degrees in Sharpen, so change both together.
                    float half = MathF.Min(Wide * MathF.Sqrt(MathF.Max(0, 1 - z * z / (Long * Long))), (Long - z) * .487f);
                    // The rise of .026 for each metre is the tangent of the 1.5 degrees by which
                    // the hull's edge is tilted, so the rail lies on that edge.
                    Vector3 at = new(-half, .895f + z * .026f, z);
                    // The first point has none before it and draws nothing; from the second on,
                    // each is joined to the last.
                    if (last is { } before) side.Add(oak, Limb(before, at, .042f, .042f));
                    last = at;
                }
            });

            var console = boat.Piece("Console", black);
            console.Add(black, Block(new(0, .62f, -.36f), new(.44f, .72f, .22f), .05f),
                Block(new(0, .98f, -.4f), new(.4f, .1f, .18f), .03f).Turned(pitch: -25),
                Limb(new(0, .96f, -.42f), steeringWheel, .03f, .022f));
            var wheel = boat.Piece("Steering wheel", oak, steeringWheel, grain: .4f);
            wheel.Add(oak, Ring(steeringWheel, .19f, .014f).Turned(pitch: 90), Ball(steeringWheel, new Vector3(.04f, .04f, .025f)));
            // Three bars through the centre, 60 degrees apart, make six spokes. The half radian
            // keeps them from lying level when the wheel is straight.
            for (int i = 0; i < 3; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 3 + .5f);
                Vector3 arm = new Vector3(cos, sin, 0) * .185f;
                wheel.Add(oak, Limb(steeringWheel - arm, steeringWheel + arm, .009f, .009f));
            }

            // the motor hangs at the stern, and turns with the wheel
            var motor = boat.Piece("Motor", black, stern, grain: .6f);
            motor.Add(black, Block(stern + new Vector3(0, .42f, -.02f), new(.32f, .42f, .46f), .1f),
                Block(stern + new Vector3(0, .1f, 0), new(.16f, .3f, .26f), .05f),
                Limb(stern + new Vector3(0, 0, -.05f), stern + new Vector3(0, -.72f, -.05f), .05f, .035f).Wide(1, 1.8f),
                Limb(stern + new Vector3(0, -.66f, .06f), stern + new Vector3(0, -.66f, -.22f), .05f, .03f));
            boat.Piece("Motor/Band", red, grain: .6f).Add(red, Block(stern + new Vector3(0, .38f, -.02f), new(.33f, .05f, .47f), .02f));

            var bright = boat.Piece("Fittings", steel, grain: .6f);
            bright.Add(steel, Limb(new(0, .84f, 2.1f), new(0, 1.06f, 2.1f), .012f, .012f), Cone(new(0, 1.02f, 2.06f), new(0, 1.02f, 2.2f), .06f, .08f, .01f));
            bright.BothSides(side => side.Add(steel, Limb(new(-.3f, .87f, 1.7f), new(-.2f, .87f, 1.7f), .012f, .012f)));
            boat.Piece("Headlamps", Finish.Plastic(new(.8f, .8f, .74f), .9f), grain: .5f)
                .Add(new(new(.8f, .8f, .74f)), Ball(new(0, 1.02f, 2.2f), new Vector3(.07f, .07f, .02f)));
            boat.Piece("Rear lamps", Finish.Plastic(new(.5f, .03f, .02f), .8f), grain: .5f)
                .Add(new(new(.5f, .03f, .02f)), Ball(mast + new Vector3(0, 3.94f, 0), .04f));

            // Cuts one side of the bow slantwise, and BothSides the other, so that they meet in an
            // edge. Hull and bottom both go through it and keep the same outline.
            static void Sharpen(Place piece, Finish finish) =>
                piece.BothSides(side => side.Carve(finish, Block(new(-1.17f, .6f, 2.18f), new(1.6f, 3, 3), .01f).Turned(yaw: 26)));

            // The hull's ellipsoid, grown by the given amount on each axis or shrunk if it is
            // negative. Planks, red bottom and its hollow are the same form at other sizes, and so
            // stay parallel.
            static Shape Body(float more) => Ball(new(0, .95f, 0), new Vector3(Wide + more, .92f + more, Long + more));
        },
    };

    /// <summary>A new one, ready to be pushed off.</summary>
    public static SceneObject Make()
    {
        Body body = new() { Mass = 420, CenterOfMass = new(0, .3f, -.2f), Smooth = true };
        // The density limits of .36 and .6 belong to the .42 set on the floating object below: a
        // step of .06 down reaches the lower limit, three steps up the higher one.
        boatController drive = new()
        {
            mainRigidbody = body, mainInputActionManager = new(), updatePassengersAngularDirection = true,
            moveForwardSpeedMultiplier = Push, moveBackwardSpeedMultiplier = PushBack, forwardMovementLerpSpeed = 2.5f, rotationLerpSpeed = 3,
            airControlRotationAmount = 0, brakeForce = 1.2f,
            densityChangeAmount = .06f, densityClampValues = new(.36f, .6f), autoOrientateUpOnWater = true, minAngleToAutoOrientateUpOnWater = 40,
                autoOrientateUpForceAmountOnWater = 3800,
            vehicleControllerSettings = new() { maxForwardSpeed = 12, autoBrakeOnGetOff = true },
        };
        var chassis = shell.Make();
        Joined made = new(shell, chassis, drive, sinks: false, friction: .22f) { Health = 180 };
        // From metres a second to kilometres an hour: the top speed of 12 reads as 43.
        made.Hub.kilometresAnHour = 3.6f;
        made.AddBoost(5, 1.5f);
        var wheel = chassis.Transform.Piece("Steering wheel");
        drive.vehicleParts = new() { chassis = chassis, SteeringWheel = wheel, steerAngleLimit = 55, steerRotationSpeed = 5 };

        // Stands for the hull's volume in the water only. As a trigger it stops nothing, so the
        // solid boxes of the shell still do the colliding.
        BoxCollider hull = new() { IsTrigger = true, Center = new(0, .5f, -.1f), Size = new(1.6f, .9f, 4.4f) };
        FloatingObject floats = new()
        {
            mainCollider = hull, mainRigidbody = body, density = .42f, normalizedVoxelSize = .25f, dragInWater = .8f, angularDragInWater = 5
        };
        made.Vehicle.Add(new SceneObject("Water line") { Layer = GameLayers.Unseen, Parts = [hull] });
        made.Vehicle.Add(floats);
        // The drive needs the floating object for the tank keys, which change density through it.
        drive.mainObjectOnWater = floats;
        drive.externalRotationForcePointTransform = Sitting.Mark(made.Vehicle, "Turns about", new(0, .3f, .5f));

        // Only the helm drives and is given the steering wheel. The list has to be filled before
        // Gangway gets the seats.
        made.Seats.IKVehiclePassengersList =
        [
            Sitting.Furnish(made.Vehicle, chassis, new("Helm", new(0, .29f, -1.22f), null) { Drives = true }, wheel, Floor),
            .. new[] { -1, 1 }.Select(side =>
                Sitting.Furnish(made.Vehicle, chassis, new(side < 0 ? "Left bench" : "Right bench", new(side * .38f, .29f, .42f), null), null, Floor)),
        ];
        made.Vehicle.Add(new Keel { boat = drive, motor = chassis.Transform.Piece("Motor") });
        // The sound tops out at 11, a little below the drive's top speed of 12.
        made.Vehicle.Add(new Hum { drive = drive, idle = Motors.Four, work = Motors.FourWork, fastest = 11 });
        made.Vehicle.Add(new BowWave { drive = drive, bow = new(.5f, .2f, 1.9f), stern = new(0, .2f, -2.6f) });
        Gangway.Give(made.Vehicle, made.Seats);
        HeadLamps lamps = new() { drive = drive, chassis = chassis };
        made.Vehicle.Add(lamps);
        Rigging.Give(made.Vehicle, chassis, drive, mast);
        // Last, since the keys refer to the lamps, the hub and the drive made above. The sail's
        // key calls two methods, so that wind check and sail change together.
        return made.Finish(new()
        {
            Eyes = new(0, 1.5f, -1.16f), Behind = 7, Horn = Motors.Horn,
            OwnKeys =
            [
                .. Outfit.HeldKey(Outfit.HandBrake, made.Hub.inputHoldOrReleaseBrake),
                Outfit.Key(Outfit.Headlamps, buttonType.getKeyDown, new() { lamps.Toggle }),
                Outfit.Key(Deeper, buttonType.getKeyDown, new() { drive.inputIncreaseDensity }),
                Outfit.Key(Higher, buttonType.getKeyDown, new() { drive.inputDecreaseDensity }),
                Outfit.Key(Rigging.Hoist, buttonType.getKeyDown, new() { drive.inputToggleWindCheckState, drive.inputToggleSailActive }),
            ],
        }, stern + new Vector3(0, .4f, 0));
    }
}

/// <summary>
/// What keeps a boat on its course: it slips sideways far less than ahead, turns only when it goes, and leans as a boat does. On the shore it
/// comes to rest, and its driver can shove it off again.
/// </summary>
sealed class Keel : Behaviour
{
    /// <summary>The share of its way sideways that the water takes in a second.</summary>
    const float Holds = 3;

    /// <summary>Degrees in a physics step at which it turns at rest and under way, and metres a second from which on it does so.</summary>
    const float Least = .12f, Most = .7f, UnderWay = 4;

    /// <summary>Newton metres for each kilogram and metre a second: into a bend, and up with its bow.</summary>
    const float Leans = .2f, Rises = .42f;

    /// <summary>Metres a second squared that the ground takes, and metres a second at which a driver shoves.</summary>
    const float Grounds = 13, Shoves = 1.5f;

    /// <summary>
    /// Has to be set before the first physics step, as it is used without a check; the motor may
    /// stay null.
    /// </summary>
    public boatController boat;
    public Transform motor;

    protected override void OnPhysicsStep()
    {
        var body = boat.mainRigidbody;
        // Before the test for sleep, so that a driver can shove off a boat that has come to rest,
        // and before the speed is read, so that the forces below work with what the ground has
        // left of it.
        RunAground(body);
        if (!boat.anyOnGround || body.IsSleeping) return;

        var speed = boat.Transform.ToLocalDirection(body.Velocity);
        // At rest this gives .12, at 2 m/s .41 and at 4 m/s .7. Faster than .5 m/s astern the sign
        // turns, so the boat steers the other way round; slower drifting back doesn't flip it.
        boat.rollRotationSpeed = Maths.Lerp(Least, Most, MathF.Abs(speed.Z) / UnderWay) * (speed.Z < -.5f ? -1 : 1);
        // A boat that lies over keeps its turning rate but gets none of the forces below, which
        // would push along tilted axes.
        if (!boat.properlyOrientedUp) return;

        // The sideways axis is laid flat, so the push neither lifts nor sinks the boat. Mass
        // cancels out: 1 m/s of drift is slowed by 3 m/s², which takes 1260 N at 420 kg.
        body.AddForce(boat.Transform.Right.OnPlane(Vector3.UnitY) * (-speed.X * Holds * body.Mass));
        // The bow rises with speed ahead, not astern. An input of .5 or more gives the full
        // torque, none gives half, and below -.5 the sign turns and the bow dips. The last part
        // leans the boat by turn and speed together.
        body.AddLocalTorque(new(-MathF.Max(speed.Z, 0) * Rises * body.Mass * MathF.Min(boat.forwardInput + .5f, 1),
            0, -boat.totalRotationToApply * speed.Z * Leans * body.Mass));
    }

    void RunAground(Body body)
    {
        // Read it as two reasons to leave: asleep with no input, or touching ground neither at the
        // bow nor amidships. The first spares a resting boat its rays.
        if (body.IsSleeping && boat.motorInput == 0 || !Touches(1.4f) && !Touches(0)) return;

        var up = boat.getCurrentNormal();
        Vector3 way = body.Velocity.OnPlane(up), shove = boat.Transform.Forward * (boat.motorInput * Shoves);
        // nobody gets it uphill
        if (Vector3.Dot(shove, up) > .05f) shove = default;
        // Moves the speed along the ground towards the shove by at most 13 m/s each second, so 4
        // m/s without input is gone in about .3 s. Only the difference is added, so speed towards
        // or away from the ground is kept.
        body.Velocity += Vector3.MoveTowards(way, shove.OnPlane(up), Grounds * Time.PhysicsStep) - way;

        // its bow lands first
        bool Touches(float ahead) =>
            Physics.Ray(boat.Transform.ToWorldPoint(new(0, .5f, ahead)), -Vector3.UnitY, .55f, GameLayers.Built, triggers: false);
    }

    protected override void OnFrame()
    {
        // The two minus signs cancel, so the motor turns by half the wheel's angle: 40 degrees
        // give 20.
        if (motor != null) motor.LocalAngles = new(0, -boat.currentSteeringWheelZAxisAngle * -.5f, 0);
    }
}
