/*
 * Describes a two-seated biplane: its look, its solid boxes, its wheels and wings, and the numbers
 * it flies by. The shell models the plane out of blended and carved shapes, sorted into named
 * pieces; those that move have their pivot at the hinge. The plan joins the shell to glass, mass,
 * wing boxes and flight settings, and Make asks the plan for a new plane and puts two seats in it.
 * Positions are metres from a common origin, with z ahead and negative x on the left, and several
 * are repeated between shell, plan and seats, so they have to be moved together.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>An old dust-cropper with two wings and two open cockpits: slow, patient, and off the ground after sixty metres.</summary>
public static class Biplane
{
    /// <summary>
    /// Make is only handed over here, not called. Static fields are filled from top to bottom, so
    /// the plan it uses is still null at this moment.
    /// </summary>
    public static readonly Vehicle Vehicle = new("Biplane", Make) { Berth = Berth.Airstrip };

    /// <summary>Heights of the body's middle and of both wings, how far these reach, and how deep they are.</summary>
    const float Middle = 1.3f, Upper = 2.32f, Lower = .92f, Span = 4.1f, Deep = 1.2f;

    /// <summary>How high the small wheel is below the tail: it stands with its nose up, and lifts its tail as it gets faster.</summary>
    const float Tail = .62f;

    static readonly Finish yellow = Finish.Painted(new(.82f, .56f, .1f), .45f), green = Finish.Painted(new(.1f, .2f, .16f), .5f), iron = Finish.Steel,
        wood = Finish.Walnut, rubber = Finish.Rubber, leather = new(new(new(.2f, .12f, .08f)) { Blend = .012f },
            new() { Surface = SurfaceKind.Cloth, Shine = .35f, Size = .4f }, new(.4f, .28f, .2f, .5f), new(.05f, .04f, .03f, .6f));
    static readonly Clay inside = new(new(.12f, .09f, .07f)) { Blend = .004f };

    /// <summary>The pilot sits behind, and looks past whoever sits before him.</summary>
    static readonly float[] cockpits = [-1.08f, .02f];
    /// <summary>
    /// Stick and throttle read cockpits[0], so the array has to be declared above them. With the
    /// pilot at -1.08 they stand at z -.72 and -.76.
    /// </summary>
    static readonly Vector3 nose = new(0, Middle, 2.2f), stick = new(0, 1.02f, cockpits[0] + .36f), throttle = new(-.3f, 1.4f, cockpits[0] + .32f);

    /// <summary>
    /// Two boxes stand in for the whole body in collisions: a wide one from z -1.6 to 2.05 and a
    /// narrow one for the tail, which meets it at -1.6.
    /// </summary>
    static readonly Thing shell = new("Biplane")
    {
        Scale = 3.2f,
        Solid = [new(new(-.42f, .86f, -1.6f), new(.42f, 1.66f, 2.05f)), new(new(-.2f, 1.05f, -3.7f), new(.2f, 1.5f, -1.6f))],
        Shape = static plane =>
        {
            // A copy with a wider blend, so that the parts of the body flow into each other;
            // yellow itself keeps its own blend for the tailplane.
            var soft = yellow.Clay with { Blend = .05f };
            var body = plane.Piece("Body", yellow);
            // The two cones overlap between z -.8 and -.9 and both have a radius of .44 there, so
            // no gap or step shows where the tail begins.
            body.Add(soft, Cone(new(0, Middle, 1.35f), new(0, Middle, -.9f), .46f, .44f, .1f).Wide(.92f),
                Cone(new(0, Middle, -.8f), new(0, Middle + .12f, -3.75f), .44f, .1f, .05f).Wide(.92f));
            body.Add(soft, Block(new(0, Middle + .26f, -.55f), new(.62f, .4f, 2.3f), .16f));
            // Carved after the deck was added, since a later addition would fill the holes again.
            // Each reaches from 1.14 up to 2.1, past the deck's top at 1.76, and so is open above.
            // The head-rest comes afterwards but starts behind the pilot's hole, which ends at z
            // -1.44.
            foreach (float z in cockpits) body.Carve(inside, Block(new(0, Middle + .32f, z), new(.56f, .96f, .72f), .12f));
            // a head-rest that runs out into the tail
            body.Add(soft, Limb(new(0, Middle + .5f, cockpits[0] - .5f), new(0, Middle + .3f, -2.3f), .12f, .05f));

            var cowl = plane.Piece("Cowl", green);
            cowl.Add(green, Cone(new(0, Middle, 1.2f), new(0, Middle, 1.95f), .56f, .52f, .08f));
            // Bores the cowl out from z 1.6 through its front end at 1.95, which leaves a ring
            // about .1 thick with room for the engine.
            cowl.Carve(inside, Cone(new(0, Middle, 1.6f), new(0, Middle, 2.2f), .42f, .42f, .03f));
            var engine = plane.Piece("Engine", iron, grain: .7f);
            // Seven cylinders stand like a star, 360 / 7 or about 51 degrees apart, the first
            // straight up. They reach .37 plus their rounded end of .07, just into the wall of the
            // cowl at .42.
            for (int i = 0; i < 7; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7);
                engine.Add(iron, Limb(new(0, Middle, 1.72f), new(sin * .37f, Middle + cos * .37f, 1.72f), .075f, .07f));
            }
            engine.Add(iron, Cone(new(0, Middle, 1.6f), new(0, Middle, 2.1f), .17f, .1f, .02f));
            engine.BothSides(side => side.Add(iron, Limb(new(-.3f, Middle - .36f, 1.3f), new(-.34f, Middle - .5f, .85f), .045f, .05f)));

            var wings = plane.Piece("Wings", yellow);
            wings.BothSides(side =>
            {
                Wing(side, Upper, .42f, Span, .05f);
                Wing(side, Lower, .18f, Span - .35f, .09f);
                // tailplane
                side.Add(yellow, Block(new(-.66f, Middle + .16f, -3.2f), new(1.2f, .05f, .62f), .022f));
            });
            plane.Piece("Fin", green).Add(green.Clay with { Blend = .03f }, Block(new(0, Middle + .5f, -3.36f), new(.05f, .84f, .46f),
                .022f).Turned(pitch: -14));
            // The third argument is the pivot. It lies at z -3.6, where the rudder's front edge is
            // (-3.82 + .21), so the rudder swings on its hinge and not about its middle. Elevator
            // and ailerons follow the same rule.
            plane.Piece("Rudder", green, new(0, Middle + .45f, -3.6f))
                .Add(green, Block(new(0, Middle + .5f, -3.82f), new(.045f, .98f, .42f), .02f),
                    Ball(new(0, Middle + .78f, -3.82f), new Vector3(.022f, .3f, .26f)));
            plane.Piece("Elevator", yellow, new(0, Middle + .16f, -3.52f)).BothSides(side =>
                side.Add(yellow, Block(new(-.68f, Middle + .16f, -3.69f), new(1.16f, .04f, .32f), .018f)));
            // Made one by one and not with BothSides, so that each has a name of its own and can
            // be turned apart from the other. The pivot is .04 ahead of the wing's rear edge.
            foreach (int side in (int[])[-1, 1])
                plane.Piece(side < 0 ? "Left aileron" : "Right aileron", green, new(side * 3.1f, Upper, .42f - Deep / 2 + .04f))
                    .Add(green, Block(new(side * 3.1f, Upper, .42f - Deep / 2 - .1f), new(1.5f, .045f, .3f), .02f));

            var struts = plane.Piece("Struts", wood, grain: .7f);
            // The outer struts start on the lower wing, the inner ones on the body at 1.6, as x <
            // -1 decides. Their feet are set from z .18 and their tops from .42, the middles of
            // the two wings, so they lean ahead by as much as the upper wing is shifted.
            struts.BothSides(side =>
            {
                foreach (float x in (float[])[-2.75f, -.42f])
                    foreach (float z in (float[])[.36f, -.36f])
                        side.Add(wood, Limb(new(x, x < -1 ? Lower : Middle + .3f, z + .18f), new(x, Upper, z + .42f), .024f, .024f).Wide(1, 1.5f));
            });
            var wires = plane.Piece("Wires", iron, grain: .4f);
            wires.BothSides(side =>
            {
                foreach (float z in (float[])[.5f, -.1f])
                    side.Add(iron, Limb(new(-.45f, Lower + .06f, z), new(-2.75f, Upper - .03f, z + .1f), .006f, .006f),
                        Limb(new(-.42f, Upper - .05f, z), new(-2.75f, Lower + .05f, z + .1f), .006f, .006f));
                // These legs and the axle end near x -.9 and z .96, where the plan puts the main
                // wheels; whoever moves one must move the other.
                side.Add(iron, Limb(new(-.3f, .95f, 1.05f), new(-.82f, .34f, .98f), .03f, .026f),
                    Limb(new(-.3f, .95f, .45f), new(-.82f, .34f, .94f), .026f, .022f));
                side.Add(iron, Limb(new(0, .36f, .96f), new(-.92f, .34f, .96f), .022f, .022f));
            });
            // Ends at the height Tail + .16 and at z -3.45, right above the tail wheel of the
            // plan.
            wires.Add(iron, Limb(new(0, Middle, -3.25f), new(0, Tail + .16f, -3.45f), .035f, .03f));

            // Draws half of each frame, from the lower corner up and then to the middle of the top
            // edge; BothSides supplies the other half. The corners come from Pane, as those of the
            // glass do, so frame and glass fit.
            var frames = plane.Piece("Screens", iron, grain: .4f);
            foreach (float z in cockpits)
                frames.BothSides(side => side.Add(iron, Limb(Pane(z, -1, 0), Pane(z, -1, 1), .007f, .007f),
                    Limb(Pane(z, -1, 1), Pane(z, 0, 1), .007f, .007f)));
            // padded edges, and dials before the pilot
            var lips = plane.Piece("Lips", Finish.Polymer, grain: .6f);
            foreach (float z in cockpits)
            {
                lips.Add(Finish.Polymer, Block(new(0, Middle + .42f, z + .38f), new(.5f, .09f, .12f), .04f));
                lips.BothSides(side => side.Add(Finish.Polymer, Limb(new(-.27f, Middle + .4f, z + .36f), new(-.27f, Middle + .4f, z - .34f), .034f, .034f)));
            }
            var dials = plane.Piece("Dials", Finish.Glowing(new(.45f, .5f, .4f)), grain: .3f);
            // high enough for him to read them without taking his eyes off the sky
            foreach (var (x, needle) in ((float, string)[])[(-.125f, "Speed needle"), (0, "Height needle"), (.125f, "Motor needle")])
            {
                // Centre of a dial and pivot of its needle. The black case ends .006 ahead of this
                // point, so ring and needle lie on the pilot's side of it and are not buried.
                Vector3 dial = new(x, Middle + .51f, cockpits[0] + .39f);
                lips.Add(Finish.Polymer, Cone(dial + new Vector3(0, 0, .05f), dial + new Vector3(0, 0, .006f), .058f, .058f, .008f));
                dials.Add(new(Color.White), Ring(default, .052f, .0028f).Turned(pitch: 90).Moved(dial));
                plane.Piece(needle, Finish.Glowing(new(.9f, .35f, .15f)), dial, grain: .3f)
                    .Add(new(Color.White), Limb(dial, dial + new Vector3(0, .038f, -.002f), .003f, .0014f));
            }
            var seats = plane.Piece("Seats", leather, grain: .7f);
            foreach (float z in cockpits)
                seats.Add(leather, Block(new(0, 1.08f, z - .06f), new(.44f, .07f, .42f), .03f), Block(new(0, 1.38f, z - .29f), new(.42f, .5f, .06f), .025f));
            // The pivot is .12 below the point called stick, at the foot of the rod, so it tilts
            // from there. The grip lies .36 to .48 above the pivot, which is where the hand of
            // Make is put.
            plane.Piece("Stick", iron, stick - new Vector3(0, .12f, 0), .4f).Add(iron,
                Limb(stick - new Vector3(0, .12f, 0), stick + new Vector3(0, .26f, 0), .012f, .01f),
                Limb(stick + new Vector3(0, .24f, 0), stick + new Vector3(0, .36f, 0), .018f, .018f));
            plane.Piece("Throttle", iron, throttle - new Vector3(0, .12f, 0), .4f).Add(iron,
                Limb(throttle - new Vector3(0, .12f, 0), throttle, .008f, .008f), Ball(throttle, .022f));

            var propeller = plane.Piece("Propeller", wood, nose, .7f);
            propeller.Add(wood, Cone(nose - new Vector3(0, 0, .08f), nose + new Vector3(0, 0, .12f), .1f, .03f, .02f));
            // Each blade reaches from .04 to 1 m from the hub, which leaves .3 m below the lower
            // tip when the plane is level. The twist changes its sign with the side, so that both
            // blades bite the same way as they turn.
            foreach (int side in (int[])[-1, 1])
                propeller.Add(wood.Clay with { Blend = .03f }, Block(nose + new Vector3(0, side * .52f, 0), new(.15f, .96f, .028f),
                    .013f).Turned(yaw: side * 24));

            // Builds one half from the middle outwards: a slab, a rounded tip and a thicker front
            // edge. The painted band covers x from span - .1 to span - .6, and is high enough to
            // colour the wing above and below. Being static, it sees only its arguments and the
            // class's own fields.
            static void Wing(Place side, float y, float z, float span, float rises)
            {
                var pale = yellow.Clay with { Blend = .02f };
                side.Add(pale, Block(new(-span / 2, y, z), new(span, .1f, Deep), .045f));
                side.Add(pale, Ball(new(-span, y, z), new Vector3(.3f, .05f, Deep / 2)), Limb(new(0, y + .012f, z + Deep / 2 - .12f),
                    new(-span, y + .012f, z + Deep / 2 - .12f), .06f, .05f));
                side.Paint(green, Block(new(-span + .35f, y + rises, z), new(.5f, .3f, Deep * 2), .01f));
            }
        },
    };

    /// <summary>A corner of the pane before a cockpit.</summary>
    static Vector3 Pane(float cockpit, float side, float up) => new(side * (.24f - .03f * up), Middle + .48f + up * .19f, cockpit + .45f - up * .1f);

    /// <summary>
    /// Goes round the edge of each pane, right side up and left side down. The top edge lies at
    /// 1.97, just under the pilot's eyes at 1.98.
    /// </summary>
    static Mesh Panes()
    {
        MeshBuilder mesh = new();
        foreach (float z in cockpits) mesh.Quad(Pane(z, 1, 0), Pane(z, 1, 1), Pane(z, -1, 1), Pane(z, -1, 0));
        return mesh.Build("Panes");
    }

    /// <summary>
    /// Must stay below cockpits and shell, which are read while it is built. The wing boxes are
    /// written out by hand from the shell: the upper wing is .42 ± .6 deep, hence z from -.18 to 1
    /// (rounded from 1.02). A change to the wings of the shell needs one here.
    /// </summary>
    static readonly Aeroplane plan = new()
    {
        Glass = Panes(), Shell = shell, Wheel = Motorcar.Tyre("Plane wheel", .3f, .07f), Mass = 620, Balance = new(0, 1.05f, .1f), Health = 150,
        Wings = [new(new(-Span, Upper - .05f, -.18f), new(Span, Upper + .05f, 1)),
            new(new(-Span + .3f, Lower - .05f, -.42f), new(Span - .3f, Lower + .05f, .78f))],
        Wheels = [new(new(-.9f, 0, .96f), .33f) { Brakes = true }, new(new(.9f, 0, .96f), .33f) { Brakes = true },
            new(new(0, Tail, -3.45f), .14f) { Steers = true }],
        Tips = [new(-Span - .2f, Upper, .1f), new(Span + .2f, Upper, .1f)], Pipes = [new(-.35f, .8f, .8f), new(.35f, .8f, .8f)],
        EngineAt = new(0, Middle + .3f, 1.5f),
        Flies = static drive =>
        {
            // One plan serves each plane that is made, so nothing is kept here: the numbers go
            // into the drive that is passed in.
            drive.settings.stickSpeed = 3.2f;
            (drive.realisticMovements, drive.vehicleControllerSettings.maxForwardSpeed) = (true, 42);
            // A new object for each drive, so planes don't share their drag settings.
            drive.realisticSettings = new() { initialDrag = .02f, initialAngularDrag = 2.6f };
            (drive.settings.extraTakeOffForce, drive.settings.waitTimeToTakeOff) = (0, 1.4f);
            drive.settings.distanceToLand = 2.2f;
            drive.settings.canRoll = true;
            // An angle; it is not tied to the 42 that stands for the top speed and for the speed
            // at which lift stops.
            drive.settings.steeringBankAngle = 42;
            drive.settings.joystickClamps = new(14);
            drive.maxEnginePower = 6.4f;
            drive.throttleChangeSpeed = .5f;
            drive.dragIncreaseFactor = .0045f;
            drive.brakesForce = 3;
            (drive.liftAmount, drive.stopLiftAtSpeed) = (.054f, 42);
            drive.aeroDynamicForce = .1f;
            drive.pitchForce = .12f;
            drive.yawForce = .05f;
            drive.rollForce = .5f;
            drive.stallTurnForce = 2.5f;
            (drive.bankedTurnForce, drive.bankedTurnPitch) = (.2f, 1.3f);
            drive.bankedRollForce = 1.2f;
            drive.bankedPitchForce = 1.5f;
            drive.engineIdleVolume = .16f;
            (drive.m_EngineMinThrottlePitch, drive.m_EngineMaxThrottlePitch) = (.4f, .95f);
            drive.m_WindMaxSpeedVolume = 45;
        },
    };

    /// <summary>A new one, ready to be flown away.</summary>
    public static SceneObject Make() => plan.Make(new() { Eyes = new(0, 1.98f, cockpits[0] + .04f), Behind = 10 }, static (plane, chassis) =>
    {
        // Only this seat drives, and it is the rear one, at z -1.08.
        var pilot = Sitting.Furnish(plane, chassis, new("Pilot", new(0, .66f, cockpits[0]), null) { Drives = true }, null, .95f);
        var friend = Sitting.Furnish(plane, chassis, new("Before the pilot", new(0, .66f, cockpits[1]), null), null, .95f);
        // Looked up by the name given in the shell; renaming the piece there breaks this. The hand
        // goes .41 above the pivot, about the middle of the grip.
        Sitting.HoldWith(pilot, chassis.Transform.Piece("Stick"), 1, new(0, .41f, 0));
        // The other hand, as the -1 says, since the throttle stands to the pilot's left. Its knob
        // is .12 above the pivot, and the hand lies at .13.
        Sitting.HoldWith(pilot, chassis.Transform.Piece("Throttle"), -1, new(0, .13f, 0));
        return [pilot, friend];
    });
}
