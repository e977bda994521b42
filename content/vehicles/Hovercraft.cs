/*
 * Models the craft and its fan, and puts a drivable one together in Make: body and drive first,
 * then Joined, which binds them to the shell, then engines, seats, lamps and effects, and Finish
 * last. Pieces of the shell are found again by name, so names in the model and in Make must agree.
 * Two behaviours then follow the drive in each frame. Rudders turns the two rudders with the
 * steering; Cushion, which the Hoverboard uses as well, lifts and lowers the chassis and colours
 * the dust under each lift by what the lift finds below.
 */
using static Engine.Shape;
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>A raft on a cushion of air, with a fan behind its two seats: over sand, grass and water alike, and wide through every bend.</summary>
public static class Hovercraft
{
    public static readonly Vehicle Vehicle = new("Hovercraft", Make) { Berth = Berth.Shore };

    /// <summary>Metres that it floats, and that its skirt hangs down.</summary>
    const float Floats = .2f;

    /// <summary>
    /// Floor is the height given for the feet of both people. Weight is the mass of the body and
    /// also what the lifts are reckoned from, so the two can't drift apart.
    /// </summary>
    const float Floor = .38f, Weight = 430;

    static readonly Finish paint = Finish.Painted(new(.86f, .42f, .05f), .6f), rubber = Finish.Rubber, steel = Finish.Steel,
        black = Finish.Plastic(new(.07f, .07f, .075f), .35f);
    /// <summary>
    /// The foot of the right lever; the left one is the same point with X turned negative.
    /// </summary>
    static readonly Vector3 fanAt = new(0, 1.24f, -1.42f), lever = new(.32f, .46f, .27f);

    static readonly Thing shell = new("Hovercraft")
    {
        Scale = 2.6f,
        Solid =
        [
            new(new(-.85f, .12f, -1.75f), new(.85f, .42f, 1.2f)), new(new(-.7f, .26f, 1.2f), new(.7f, .46f, 1.75f)),
            new(new(-.8f, .42f, -1.7f), new(.8f, 2, -1.15f)),
        ],
        Shape = craft =>
        {
            var skirt = craft.Piece("Skirt", rubber);
            skirt.Add(rubber, Block(new(0, .1f, -.05f), new(2.02f, .46f, 3.5f), .19f));
            // it hangs in folds
            for (float z = -1.5f; z < 1.6f; z += .25f)
                skirt.BothSides(side => side.Carve(rubber.Clay with { Blend = .05f }, Limb(new(-1.06f, .1f, z), new(-1.04f, -.2f, z), .03f, .045f)));
            // Takes the top out of the skirt, from .2 upwards, and leaves a rim round the place
            // where the deck lies.
            skirt.Carve(rubber, Block(new(0, .3f, -.05f), new(1.6f, .2f, 3.1f), .02f));

            var deck = craft.Piece("Deck", paint);
            deck.Add(paint, Block(new(0, .33f, -.12f), new(1.84f, .13f, 3.24f), .06f));
            deck.Add(paint.Clay with { Blend = .08f }, Block(new(0, .42f, 1.12f), new(1.24f, .2f, .95f), .09f).Turned(pitch: 9));
            deck.BothSides(side => side.Add(paint, Limb(new(-.8f, .42f, -1.1f), new(-.8f, .42f, .9f), .07f, .07f)));
            // round what is behind the seats the air is led to the fan
            var ring = craft.Piece("Ring", paint);
            ring.Add(paint, Tube(fanAt - new Vector3(0, 0, .2f), fanAt + new Vector3(0, 0, .17f), .84f, .86f, .035f));
            ring.Carve(paint, Block(new(0, .18f, -1.4f), new(3, .36f, 1), .01f));

            var frame = craft.Piece("Frame", steel, grain: .7f);
            for (int i = 0; i < 4; i++)
            {
                // Four rings with radii of .2, .4, .6 and .8, turned by 90 degrees to stand across
                // the fan's axis.
                frame.Add(steel, Ring(fanAt + new Vector3(0, 0, .2f), .2f + i * .2f, .007f).Turned(pitch: 90));
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
                // Each bar runs through the middle to both sides, so four of them, 45 degrees
                // apart, make eight spokes and half a turn is enough.
                Vector3 arm = new Vector3(cos, sin, 0) * .83f;
                frame.Add(steel, Limb(fanAt - arm + new Vector3(0, 0, .19f), fanAt + arm + new Vector3(0, 0, .19f), .011f, .011f));
            }
            frame.Add(steel, Block(new(0, .78f, -1.12f), new(.42f, .4f, .34f), .06f), Limb(new(0, .5f, -1.3f), fanAt, .05f, .04f),
                Limb(fanAt - new Vector3(0, .8f, .28f), fanAt + new Vector3(0, .8f, -.28f), .014f, .014f));
            frame.BothSides(side =>
            {
                side.Add(steel, Limb(new(-.62f, .4f, .98f), new(-.5f, .98f, .7f), .016f, .016f));
                side.Add(steel, Limb(new(-.5f, .98f, .7f), new(.5f, .98f, .7f), .016f, .016f));
            });

            var seats = craft.Piece("Seats", black);
            seats.Add(black, Block(new(0, .58f, 0), new(.5f, .2f, .5f), .05f), Block(new(0, .92f, -.27f), new(.48f, .6f, .1f), .045f).Turned(pitch: -10),
                Block(new(0, .64f, -.72f), new(.6f, .2f, .48f), .05f));
            // a lever for each hand
            foreach (int side in (int[])[-1, 1])
            {
                Vector3 foot = lever with { X = lever.X * side };
                // The foot is given as the piece's pivot, so the lever tips about its lower end,
                // and a hold on it can be measured from there.
                var stick = craft.Piece(side < 0 ? "Left lever" : "Right lever", steel, foot, grain: .4f);
                stick.Add(steel, Limb(foot, foot + new Vector3(0, .42f, -.1f), .013f, .011f));
                stick.Add(rubber, Limb(foot + new Vector3(0, .38f, -.09f), foot + new Vector3(0, .52f, -.12f), .02f, .02f));
                // The pivot lies at the front edge of the blade: the block is .36 deep about -.46,
                // so it begins at -.28. That makes it swing like a door when Rudders turns it.
                craft.Piece(side < 0 ? "Left rudder" : "Right rudder", black, fanAt + new Vector3(side * .26f, 0, -.28f))
                    .Add(black, Block(fanAt + new Vector3(side * .26f, 0, -.46f), new(.03f, 1.36f, .36f), .012f));
            }
            craft.Piece("Headlamps", Finish.Plastic(new(.8f, .8f, .74f), .9f), grain: .5f)
                .BothSides(side => side.Add(new(new(.8f, .8f, .74f)), Ball(new(-.38f, .5f, 1.55f), new Vector3(.09f, .07f, .04f))));
            craft.Piece("Rear lamps", Finish.Plastic(new(.5f, .03f, .02f), .8f), grain: .5f)
                .BothSides(side => side.Add(new(new(.5f, .03f, .02f)), Block(new(-.72f, .38f, -1.74f), new(.2f, .07f, .03f), .012f)));
        },
    };

    /// <summary>Lies flat, and turns about its up.</summary>
    static readonly Thing fan = new("Fan")
    {
        Scale = 1.5f,
        Shape = fan =>
        {
            var blades = fan.Piece("Blades", Finish.Walnut);
            blades.Add(Finish.Walnut, Cone(new(0, -.09f, 0), new(0, .09f, 0), .1f, .08f, .02f));
            // Each blade gets its twist of 24 degrees before it is swung to its quarter, so all
            // four are pitched alike; the other way round, the twist would be about one fixed
            // axis.
            for (int i = 0; i < 4; i++)
                blades.Add(Finish.Walnut, Block(new(0, 0, .42f), new(.17f, .022f, .72f), .01f).Turned(roll: 24).Turned(yaw: i * 90));
        },
    };

    /// <summary>A new one, ready to take off.</summary>
    public static SceneObject Make()
    {
        Body body = new() { Mass = Weight, CenterOfMass = new(0, .3f, 0), AngularDrag = 2, Smooth = true };
        // The drive is filled in before Joined gets it; its engines follow later, since their
        // marks need made.Vehicle.
        hoverCraftController drive = new()
        {
            mainRigidbody = body, mainInputActionManager = new(), updatePassengersAngularDirection = true, waterMask = 1 << GameLayers.Water,
            maxSteeringTorque = 1200, steerBrakingTorque = 1300, brakingTorque = 500, rollOnTurns = 11, rollOnTurnsTorque = 120,
            pitchCompensationTorque = 12, rollCompensationTorque = 12, audioEngineSpeed = .6f, engineMinVolume = .3f, engineMaxVolume = 1.2f,
            maxSpeed = 17, maxForwardAcceleration = 7, maxReverseAcceleration = 4, maxBrakingDeceleration = 9, autoBrakingDeceleration = 2,
            accelerationCurve = new((0, 1), (.6f, .8f), (1, .3f)), maxPitchAngle = 14, verticalReduction = 6, extraRigidbodyForce = new(.9f, 2.6f, .1f),
            settings = new() { layer = GameLayers.Ground, steerAngleLimit = 7, inAirMovementMultiplier = .35f },
            vehicleControllerSettings = new() { maxForwardSpeed = 17, autoBrakeOnGetOff = true },
        };
        var chassis = shell.Make();
        Joined made = new(shell, chassis, drive, sinks: false, friction: .03f) { Health = 160 };
        // Turns metres a second into kilometres an hour: the top speed of 17 reads as 61.
        made.Hub.kilometresAnHour = 3.6f;
        made.AddBoost(5, 1.6f);
        var parts = drive.otherCarParts;
        parts.chassis = chassis;
        (parts.leftHandLebar, parts.rightHandLebar) =
            (chassis.Transform.Piece("Left lever").SceneObject, chassis.Transform.Piece("Right lever").SceneObject);
        Outfit.Sound(made.Vehicle, parts, Motors.Fan, Motors.Beep);

        // The right front lift. Multiplying it by side and end mirrors it to all four corners and
        // leaves its height as it is.
        Vector3 corner = new(.72f, .1f, 1.3f);
        foreach (int end in (int[])[1, -1])
            foreach (int side in (int[])[-1, 1])
                drive.hoverEngineList.Add(Lift(made.Vehicle, corner * new Vector3(side, 1, end)));
        var blades = fan.Make();
        // The fan is modelled lying flat, so the axle tips it by 90 degrees to face along the
        // craft. The drive gets the blades inside and not the axle, and so can spin them about
        // their own up without undoing that tilt.
        chassis.Add(new SceneObject("Axle") { Position = fanAt, Angles = new(90, 0, 0), Parts = [blades] });
        // The push is marked at a height of .1, far below the fan at 1.24: up there it would act
        // well above the centre of mass at .3 and press the nose down. It has no dust, so Cushion
        // passes over it.
        drive.hoverEngineList.Add(new()
        {
            Name = "Fan", mainEngine = true, engineTransform = Sitting.Mark(made.Vehicle, "Thrust", new(0, .1f, -.9f)), maxHeight = 1.4f, minRPM = 160,
            maxRPM = 900, turbine = blades.Transform
        });

        // should a wave reach it, it floats
        BoxCollider hull = new() { IsTrigger = true, Center = new(0, .2f, 0), Size = new(1.7f, .4f, 3.2f) };
        // A trigger stops nothing, so this box only tells FloatingObject how much of the craft
        // there is to float, while the shell does the bumping.
        made.Vehicle.Add(new SceneObject("Water line") { Layer = GameLayers.Unseen, Parts = [hull] });
        made.Vehicle.Add(new FloatingObject { mainCollider = hull, mainRigidbody = body, density = .45f, angularDragInWater = 2 });

        var driver = Sitting.Furnish(made.Vehicle, chassis, new("Driver", new(0, .29f, -.02f), null) { Drives = true }, null, Floor);
        // The hold is measured from the lever's foot and lies about the middle of the rubber grip,
        // which runs from .38 to .52.
        foreach (int side in (int[])[-1, 1])
            Sitting.HoldWith(driver, (side < 0 ? parts.leftHandLebar : parts.rightHandLebar).Transform, side, new(0, .46f, -.105f));
        made.Seats.IKVehiclePassengersList = [driver, Sitting.Furnish(made.Vehicle, chassis, new("Friend", new(0, .34f, -.72f), null), null, Floor)];
        Gangway.Give(made.Vehicle, made.Seats);
        // Kept in a variable because the key for the headlamps calls Toggle on this very one.
        HeadLamps lamps = new() { drive = drive, chassis = chassis };
        made.Vehicle.Add(lamps);
        made.Vehicle.Add(new Rudders
        {
            craft = drive, left = chassis.Transform.Piece("Left rudder"), right = chassis.Transform.Piece("Right rudder")
        });
        // The whole floating height is given away, so the chassis comes down by .2 when the motor
        // is off.
        made.Vehicle.Add(new Cushion { craft = drive, chassis = chassis.Transform, hangs = Floats });
        return made.Finish(new()
        {
            Eyes = new(0, 1.52f, .02f), Behind = 5.6f,
            OwnKeys =
            [
                .. Outfit.HeldKey(Outfit.HandBrake, made.Hub.inputHoldOrReleaseBrake),
                Outfit.Key(Outfit.Headlamps, buttonType.getKeyDown, new() { lamps.Toggle }),
                Outfit.Key(Outfit.SoundHorn, buttonType.getKeyDown, new() { made.Hub.inputHorn }),
            ],
        }, fanAt);
    }

    /// <summary>
    /// Each corner lies .1 up, so the share of the reach left at floating height is (1.1 - .2 - .1)
    /// / 1.1, about .73. Squared that is .53, and a quarter of the weight, 1053.5 newtons, becomes
    /// a force of about 1992. The same exponent goes to the engine and into the formula, so the two
    /// stay in step. The reach has to be greater than Floats and at.Y together.
    /// </summary>
    static hoverEngineSettings Lift(SceneObject craft, Vector3 at)
    {
        // strong enough to hold a quarter of it, so high above the ground
        const float high = 1.1f, exponent = 2;
        var dust = Cushion.Raises();
        craft.Add(new SceneObject("Dust") { dust });
        return new()
        {
            Name = "Lift", engineTransform = Sitting.Mark(craft, "Lift", at), maxHeight = high, Exponent = exponent, maxEmission = 90, ParticleSystem = dust,
            engineForce = Weight * 9.8f / 4 / MathF.Pow((high - Floats - at.Y) / high, exponent), damping = 120,
        };
    }
}

/// <summary>They turn the wind of the fan aside.</summary>
sealed class Rudders : Behaviour
{
    /// <summary>Degrees.</summary>
    const float Most = 28;

    public hoverCraftController craft;
    public Transform left, right;

    /// <summary>
    /// Both get the same angle, against the sign of the steering: full input of 1 gives -28
    /// degrees. The other two angles are set to zero each time.
    /// </summary>
    protected override void OnFrame() => left.LocalAngles = right.LocalAngles = new(0, -craft.levers.steerInput * Most, 0);
}

/// <summary>The air on which a craft floats: its skirt fills when the motor starts and sinks down after it, and what lies below flies about.</summary>
sealed class Cushion : Behaviour
{
    /// <summary>
    /// The last number is how thick the cloud is: dust shows most, and none is only a faint haze
    /// for ground without a colour of its own.
    /// </summary>
    static readonly Color dust = new(.62f, .55f, .44f, .34f), turf = new(.5f, .48f, .38f, .2f), spray = new(.86f, .92f, .95f, .22f),
        none = new(.6f, .6f, .6f, .08f);

    public hoverVehicleController craft;
    public Transform chassis;
    /// <summary>Metres that it sinks down without a motor.</summary>
    public float hangs;

    /// <summary>
    /// From 0, sunk down, to 1, full; it moves evenly and is smoothed only when used.
    /// </summary>
    float filled;
    /// <summary>
    /// Where the chassis lies when the cushion is full. Each frame reckons from here and not from
    /// the last position, so the trembling can't add up.
    /// </summary>
    Vector3 rests;

    /// <summary>
    /// With a Rate of 0 nothing flies until the rate is raised from outside; Cushion itself sets
    /// only the colours.
    /// </summary>
    internal static Particles Raises() => new()
    {
        Material = Wake.puffs, Frames = Paintings.Variants, Rate = 0, Most = 120, Life = 1.1f, Speed = 2.4f, Angle = 82, Drag = 1.4f, Size = .16f,
        EndSize = 1.1f, Growth = .5f, Area = new(.5f, .5f, .02f), Gravity = -.02f, Whirl = .3f,
    };

    /// <summary>
    /// The chassis must be in its place by now, for a later move would be overwritten in the next
    /// frame.
    /// </summary>
    protected override void OnStart() => rests = chassis.LocalPosition;

    protected override void OnFrame()
    {
        // Filling takes 1 / 1.6, about .6 seconds, and sinking twice as long. A motor switched on
        // halfway down goes on from there without a jump.
        filled = Maths.MoveTowards(filled, craft.isTurnedOn ? 1 : 0, Time.FrameTime * (craft.isTurnedOn ? 1.6f : .8f));
        // With hangs at .2, a soft of 0 puts the chassis .2 down, .5 puts it .1 down, and 1 leaves
        // it at rest but for .006 of trembling, which grows with soft so that a parked craft lies
        // still.
        float soft = Maths.SmoothStep(filled);
        // it trembles a little on the air
        chassis.LocalPosition = rests - new Vector3(0, hangs * (1 - soft) - soft * .006f * MathF.Sin(Time.Now * 23), 0);
        foreach (var engine in craft.hoverEngineList)
        {
            if (engine.ParticleSystem is not { } raised) continue;

            // Asked in this order: nothing below gives the haze, water is known by its layer, and
            // only then does the surface's name count. Ground without a surface, or with another
            // name, gets the haze too.
            var color = engine.hit.Collider is not { } ground ? none : ground.SceneObject.Layer == GameLayers.Water ? spray
                : ground.Get<footStepSurfaceSystem>()?.surfaceName switch { nameof(Ground.Gravel) => dust, nameof(Ground.Grass) => turf, _ => none };
            (raised.Color, raised.EndColor) = (color, color.WithAlpha(0));
        }
    }
}
