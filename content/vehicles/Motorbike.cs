/*
 * Builds a motorbike for two out of drawn shapes, a controller and the parts that Joined adds to
 * any vehicle. Make runs in a fixed order: controller and chassis first, then Joined, the wheels,
 * both riders with their feet and hands, the pegs to which feet return, and Finish at the end.
 * Radius, Front and Rear tie the drawn fork, arm and guards to the wheels that touch the ground.
 * The handlebar is found by its piece name, and the rider's hands hang from it so that they follow
 * when it turns.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>An upright motorbike with two large cylinders, for one and a friend. It leans far into bends.</summary>
public static class Motorbike
{
    public static readonly Vehicle Vehicle = new("Motorbike", Make);

    /// <summary>
    /// Height of both axles, and how far ahead and behind they stand. The shell and Roll both read
    /// these, so drawn and felt wheels move together, but most points of the frame are plain
    /// numbers and stay behind.
    /// </summary>
    const float Radius = .32f, Front = .74f, Rear = -.7f;

    static readonly Finish paint = Finish.Painted(new(.36f, .05f, .05f), .8f), black = Finish.Plastic(new(.05f, .05f, .05f), .3f),
        iron = Finish.Metal(new(.3f, .3f, .3f), .5f, new(.6f, .6f, .58f, .4f)),
        chrome = Finish.Metal(new(.62f, .62f, .6f), .85f, new(.8f, .8f, .78f, .4f)),
        leather = new(new(new(.08f, .06f, .05f)) { Blend = .02f }, new() { Surface = SurfaceKind.Cloth, Shine = .35f, Size = .35f }, new(.3f, .22f, .17f, .5f),
            new(.04f, .03f, .03f, .6f));

    /// <summary>About this the bars turn, and with them what holds the front wheel.</summary>
    static readonly Vector3 head = new(0, .9f, .62f), grip = new(.36f, 1.083f, .246f);

    /// <summary>
    /// Body, handlebar, and motor with pegs. Joined makes a collider of each and measures the bike
    /// by them: the handlebar sets the .36 to each side, and the body the .85 to each end.
    /// </summary>
    static readonly Thing shell = new("Motorbike")
    {
        Scale = 1.6f,
        Solid = [new(new(-.14f, .32f, -.85f), new(.14f, .9f, .8f)), new(new(-.36f, 1, .2f), new(.36f, 1.1f, .42f)),
            new(new(-.24f, .3f, -.2f), new(.24f, .4f, .25f))],
        Shape = bike =>
        {
            var body = bike.Piece("Tank", paint);
            // The wide blend lets the two balls run into one tank instead of meeting in a crease.
            body.Add(paint.Clay with { Blend = .05f }, Ball(new(0, .83f, .26f), new Vector3(.155f, .12f, .27f)),
                Ball(new(0, .8f, .05f), new Vector3(.11f, .09f, .2f)));
            body.Add(paint, Block(new(0, .6f, -.2f), new(.2f, .2f, .24f), .05f));
            // a guard over the rear wheel
            Arc(body, paint, Rear, 15, 170);

            var frame = bike.Piece("Frame", iron);
            frame.BothSides(side =>
            {
                // The tubes form a chain in which each starts where another ends, such as at
                // (-.13, .27, .3), so a joint that is moved has to be moved in every limb that
                // names it.
                side.Add(iron, Limb(new(-.04f, .88f, .54f), new(-.13f, .27f, .3f), .019f, .019f),
                    Limb(new(-.13f, .27f, .3f), new(-.13f, .27f, -.22f), .019f, .019f));
                side.Add(iron, Limb(new(-.13f, .27f, -.22f), new(-.1f, .7f, -.3f), .019f, .019f),
                    Limb(new(-.04f, .84f, .5f), new(-.1f, .72f, -.3f), .018f, .018f), Limb(new(-.1f, .72f, -.3f), new(-.1f, .7f, -.72f), .015f, .013f));
                // It ends on the rear axle.
                side.Add(iron, Limb(new(-.11f, .36f, -.16f), new(-.1f, Radius, Rear), .021f, .019f));
                // pegs for the rider's feet and those of his friend
                side.Add(black, Limb(new(-.13f, .33f, -.02f), new(-.27f, .33f, -.02f), .014f, .014f),
                    Limb(new(-.11f, .46f, -.42f), new(-.25f, .46f, -.42f), .012f, .012f));
            });

            var motor = bike.Piece("Motor", iron, grain: .6f);
            motor.Add(iron, Block(new(0, .38f, .05f), new(.26f, .22f, .38f), .06f), Cone(new(-.16f, .37f, .02f), new(.16f, .37f, .02f), .1f, .1f, .02f));
            // Two cylinders in a V, each given by its foot and its top: one leans ahead, the other
            // back, about 46 degrees apart.
            foreach (var (foot, top) in new[] { (new Vector3(0, .45f, .12f), new Vector3(0, .7f, .26f)), (new(0, .45f, -.02f), new(0, .71f, -.1f)) })
            {
                motor.Add(iron, Cone(foot, top, .062f, .062f, .01f));
                var way = top - foot;
                // Six fins at sevenths of the way, so foot and top stay bare. Each is .04 of the
                // way thick, and stands out .03 beyond the cylinder: .092 against .062.
                for (int i = 1; i < 7; i++) motor.Add(iron, Cone(foot + way * (i / 7f - .02f), foot + way * (i / 7f + .02f), .092f, .092f, .003f));
            }

            var bright = bike.Piece("Chrome", chrome, grain: .6f);
            // The pipe runs down the right side only and ends at (.21, .34, -.86). The outfit's
            // Pipe in Make lies just behind that, and has to follow if the end is moved.
            bright.Add(chrome, Limb(new(.06f, .68f, .3f), new(.17f, .42f, .34f), .021f, .021f), Limb(new(.17f, .42f, .34f), new(.19f, .27f, .14f), .021f,
                .022f), Limb(new(.19f, .27f, .14f), new(.2f, .3f, -.3f), .022f, .03f), Limb(new(.2f, .3f, -.3f), new(.21f, .34f, -.86f), .038f, .042f));
            bright.BothSides(side => side.Add(chrome, Limb(new(-.13f, .38f, -.56f), new(-.12f, .68f, -.46f), .026f, .026f)));

            var saddle = bike.Piece("Saddle", leather);
            saddle.Add(leather, Block(new(0, .79f, -.14f), new(.27f, .08f, .36f), .036f), Block(new(0, .83f, -.5f), new(.25f, .09f, .4f), .038f),
                Block(new(0, .8f, -.3f), new(.2f, .08f, .3f), .03f));

            // Whatever must turn with the steering belongs to this piece or to one whose name
            // begins with "Handlebar/". Its origin is head, from which Make measures the hands.
            var bars = bike.Piece("Handlebar", chrome, head, grain: .6f);
            bars.BothSides(side =>
            {
                // The first limb is the fork and reaches down to the front axle. The others are
                // the bar, bent in three steps out to the grips.
                side.Add(chrome, Limb(new(-.1f, Radius, Front), new(-.1f, .92f, .6f), .026f, .021f),
                    Limb(new(-.05f, .93f, .58f), new(-.16f, 1.08f, .5f), .012f, .012f), Limb(new(-.16f, 1.08f, .5f), new(-.26f, 1.11f, .36f), .012f, .012f),
                    Limb(new(-.26f, 1.11f, .36f), new(-.41f, 1.07f, .19f), .012f, .012f));
                side.Add(chrome, Limb(new(-.25f, 1.11f, .38f), new(-.31f, 1.27f, .4f), .006f, .006f),
                    Ball(new(-.32f, 1.31f, .4f), new Vector3(.06f, .045f, .012f)));
            });
            bars.Add(chrome, Block(new(0, .92f, .6f), new(.25f, .035f, .1f), .014f), Block(new(0, .76f, .635f), new(.25f, .035f, .09f), .014f),
                Limb(new(0, .76f, .6f), new(0, .93f, .56f), .03f, .03f));
            bars.Add(chrome, Cone(new(0, .86f, .66f), new(0, .86f, .8f), .07f, .105f, .015f));
            var grips = bike.Piece("Handlebar/Grips", black, grain: .4f);
            // The middle of each lies at .36 to the side, 1.083 up and about .247 ahead. The field
            // grip repeats that for the hands, so change both.
            grips.BothSides(side => side.Add(black, Limb(new(-.3f, 1.099f, .315f), new(-.42f, 1.067f, .179f), .018f, .018f)));
            Arc(bike.Piece("Handlebar/Guard", paint), paint, Front, 40, 160);
            bike.Piece("Handlebar/Headlamps", Finish.Plastic(new(.8f, .8f, .74f), .9f), grain: .5f)
                .Add(new(new(.8f, .8f, .74f)), Ball(new(0, .86f, .79f), new Vector3(.09f, .09f, .035f)));
            bike.Piece("Rear lamps", Finish.Plastic(new(.5f, .03f, .02f), .8f), grain: .5f)
                .Add(new(new(.5f, .03f, .02f)), Block(new(0, .74f, -.86f), new(.11f, .06f, .05f), .02f));
        },
    };

    static readonly Thing wheel = new("Motorbike wheel")
    {
        Scale = 1,
        Shape = wheel =>
        {
            var tyre = wheel.Piece("Tyre", Finish.Rubber);
            // The ring's middle line lies .048 inside Radius and it is .048 thick, so its outer
            // edge is just at Radius, where the felt wheel meets the ground.
            tyre.Add(Finish.Rubber, Ring(default, Radius - .048f, .048f).Turned(roll: 90));
            var rim = wheel.Piece("Rim", chrome, grain: .5f);
            rim.Add(chrome, Tube(new(-.03f, 0, 0), new(.03f, 0, 0), .236f, .236f, .012f), Cone(new(-.07f, 0, 0), new(.07f, 0, 0), .035f, .035f, .01f),
                Tube(new(.05f, 0, 0), new(.056f, 0, 0), .12f, .12f, .05f));
            for (int i = 0; i < 18; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 18);
                // Spokes stand 20 degrees apart and start by turns at -.05 and +.05 along the hub.
                // With an even number of them the last and the first differ too.
                rim.Add(chrome, Limb(new(i % 2 * .1f - .05f, 0, 0), new(0, sin * .23f, cos * .23f), .0035f, .0035f));
            }
        },
    };

    /// <summary>A new one, ready to be ridden off.</summary>
    public static SceneObject Make()
    {
        Body body = new() { Mass = 210, CenterOfMass = new(0, .3f, .03f), Smooth = true };
        // Body and input must be set here, because the constructor of Joined takes both from the
        // controller.
        motorBikeController drive = new()
        {
            mainRigidbody = body, mainInputActionManager = new(), updatePassengersAngularDirection = true, canBeDropped = true,
            placeDriverFeetOnGroundOnLowSpeed = true, lowSpeedChassisRotationAmount = 9, chassisRotationSpeed = .35f,
            vehicleControllerSettings = new() { maxForwardSpeed = 170, autoBrakeOnGetOff = true },
            settings = new()
            {
                engineTorque = 340, steerAngleLimit = 34, highSpeedSteerAngle = 2.2f, highSpeedSteerAngleAtSpeed = 62, steerInputSpeed = 12, brake = 90,
                maxBackwardSpeed = 8, layer = GameLayers.Ground, chassisLean = new(34, 6), chassisLeanLimit = new(46, 4), preserveDirectionWhileInAir = true,
            },
            gearsList = [new() { gearSpeed = 35 }, new() { gearSpeed = 65 }, new() { gearSpeed = 100 }, new() { gearSpeed = 900 }],
        };
        var chassis = shell.Make();
        // A piece of this chassis alone, as each call makes a new one.
        var bars = chassis.Transform.Piece("Handlebar");
        drive.otherCarParts.steeringHandlebar = bars;

        // Health is set after the constructor has run, which it needs: it writes to the Hub made
        // there.
        Joined made = new(shell, chassis, drive) { Health = 140 };
        (made.Hub.launchDriverOnCollision, made.Hub.minCollisionVelocityToLaunch) = (true, 8);
        (made.Hub.applyDamageToDriver, made.Hub.useCollisionVelocityAsDamage) = (true, true);
        Roll(made.Vehicle, drive, Front, motorBikeController.wheelType.front);
        Roll(made.Vehicle, drive, Rear, motorBikeController.wheelType.rear);

        // No steering wheel and a floor of 0 are given, unlike in a car, so feet and hands are put
        // in their places below.
        var rider = Sitting.Furnish(made.Vehicle, chassis, new("Rider", new(0, .42f, -.12f), null) { Drives = true }, null, 0);
        var friend = Sitting.Furnish(made.Vehicle, chassis, new("Friend", new(0, .46f, -.52f), null), null, 0);
        foreach (int side in (int[])[-1, 1])
        {
            // Entry 0 is the left foot and 1 the right, as StandOnFoot takes them too.
            int i = side < 0 ? 0 : 1;
            // Each foot goes .08 above the peg drawn for it in the frame: .41 over .33 for the
            // rider, .54 over .46 for his friend.
            PutFoot(rider, i, new(side * .19f, .41f, -.06f));
            PutFoot(friend, i, new(side * .17f, .54f, -.46f));
            // Taking off head turns a point of the bike into one of the handlebar: for the right
            // hand (.36, 1.093, .246) becomes (.36, .193, -.374).
            Grip hand = new(new Vector3(side * grip.X, grip.Y + .01f, grip.Z) - head, new(side * .25f, -.3f, 1), new(0, 1, .3f));
            rider.IKDrivingPos.Add(
                new() { limb = side < 0 ? LimbGoal.LeftHand : LimbGoal.RightHand, position = Sitting.Mark(bars.SceneObject, "Hand", hand.Wrist, hand.Turn) });
        }
        rider.vehicleSeatInfo.useGrabbingHandID = true;
        made.Seats.IKVehiclePassengersList = [rider, friend];
        // Only after PutFoot, since it copies where the feet are now.
        StandOnFoot(drive, made.Vehicle, chassis, rider);
        // Finish comes last, as it passes the vehicle with its seats on to the outfit. No loose
        // pieces are named, so none are given to Breakage.
        return made.Finish(new() { Eyes = new(0, 1.5f, .02f), Behind = 3.9f, Pipe = new(.21f, .34f, -.9f),
            Motor = Motors.Twin, AtWork = Motors.TwinWork, Horn = Motors.Beep, Tyres = .09f },
            new(0, .5f, .1f));
    }

    /// <summary>
    /// Puts a foot, and the point that its knee is drawn to: ahead, above and further out on the
    /// same side. The rider's right foot at (.19, .41, -.06) gets its knee point at (.304, .81,
    /// .64). Furnish must have made both entries before.
    /// </summary>
    static void PutFoot(IKDrivingSystem.IKDrivingInformation who, int side, Vector3 at)
    {
        who.IKDrivingPos[side].position.LocalPosition = at;
        who.IKDrivingKneePos[side].position.LocalPosition = at + new Vector3(at.X * .6f, .4f, .7f);
    }

    /// <summary>
    /// Adds one wheel as two objects beside each other: the one that feels the ground and the one
    /// that is seen. The controller gets them as a pair in one entry, with the end of the bike they
    /// belong to.
    /// </summary>
    static void Roll(SceneObject bike, motorBikeController drive, float z, motorBikeController.wheelType side)
    {
        // Half of the bike's 210 kilograms weighs about 1030 newtons, which presses a spring of
        // 19000 down by some .054 of its .18 of travel, before anybody sits on it.
        Wheel felt = new() { Radius = Radius, Width = .12f, Travel = .18f, Spring = 19000, Damper = 1900, Mass = 12 };
        // the rear wheel holds sooner, or the bike would begin to weave when it is fast
        if (side == motorBikeController.wheelType.rear) felt.GripSideways = felt.GripSideways with { BestSlip = .1f, Best = 1.1f };
        SceneObject mesh = new("Rim") { wheel.Make() };
        // The mount lies at .32 + .12 = .44, that is .12 above the axle of a wheel that stands on
        // the ground, which leaves the spring room to work.
        bike.Add(new SceneObject("Wheel") { Position = new(0, Radius + .12f, z), Parts = [felt] });
        bike.Add(mesh);
        drive.wheelsList.Add(new() { wheelCollider = felt, wheelMesh = mesh, wheelSide = side });
    }

    /// <summary>The rider's feet leave their pegs at a stop.</summary>
    static void StandOnFoot(motorBikeController drive, SceneObject bike, SceneObject chassis, IKDrivingSystem.IKDrivingInformation rider)
    {
        // These marks are what the controller moves, so their resting places are kept as marks of
        // their own. The points from which the ground is sought hang from the bike and not from
        // the chassis, so they don't lean with it.
        var (left, right) = (rider.IKDrivingPos[0].position, rider.IKDrivingPos[1].position);
        (drive.lefFootTransform, drive.rightFootTransform) = (left, right);
        (drive.originalLeftFootPosition, drive.originalRightFootPosition) = (Peg(left), Peg(right));
        (drive.leftRaycastPositionToFeet, drive.rightRaycastPositionToFeet) =
            (Sitting.Mark(bike, "Left ground", new(-.36f, .6f, -.05f)), Sitting.Mark(bike, "Right ground", new(.36f, .6f, -.05f)));
        drive.footOnGroundPositionOffset = new(0, .085f, 0);

        // Copies the foot's local place onto the chassis, which is the same spot only while the
        // foot is measured from the chassis too.
        Transform Peg(Transform foot) => Sitting.Mark(chassis, "Peg", foot.LocalPosition, foot.LocalRotation);
    }

    /// <summary>A guard round a wheel, from ahead over the top to behind, in degrees.</summary>
    static void Arc(Place piece, Finish finish, float z, float from, float to)
    {
        // Empty on the first pass, which only notes where the guard begins; each later pass joins
        // its point to the one before.
        Vector3? last = null;
        // Nine points make eight limbs: from 40 to 160 in steps of 15. The extra .1 keeps rounding
        // from losing the last point. The end must be greater than the start, since equal angles
        // would give a step of 0 and the loop would not end.
        for (float angle = from; angle <= to + .1f; angle += (to - from) / 8)
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            // 0 degrees is straight ahead of the axle and 90 is above it, .045 outside the tyre:
            // at 90 the height is .32 + .365 = .685.
            Vector3 at = new(0, Radius + sin * (Radius + .045f), z + cos * (Radius + .045f));
            if (last is { } before) piece.Add(finish.Clay with { Blend = .01f }, Limb(before, at, .012f, .012f).Wide(5.5f));
            last = at;
        }
    }
}
