/*
 * Builds a small delta-winged jet from code: a modelled shell, two clips that fold the wheels and
 * wing tips, and a plan with its flying settings. Make has the plan assemble a plane, passing one
 * callback that seats the pilot and a local one, Arm, that mounts machine guns and rockets. InTurn
 * then moves the rockets' starting point from tube to tube while the plane exists. Much of this is
 * tied together by piece and clip names, and by positions repeated in model and plan, so a renamed
 * or shifted piece has to be followed everywhere.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A small delta that jumps off the ground, folds its wheels away and goes where its nose points. It has guns and rockets.</summary>
public static class Dart
{
    public static readonly Vehicle Vehicle = new("Dart", Make) { Berth = Berth.Airstrip };

    /// <summary>
    /// Middle is the height of the fuselage's axis, from which most other heights are measured.
    /// Fold is how far the wheels rise when they are put away.
    /// </summary>
    const float Middle = 1.2f, Fold = .9f;

    static readonly Finish white = Finish.Painted(new(.74f, .75f, .73f), .6f), red = Finish.Painted(new(.62f, .08f, .05f), .6f), dark = Finish.Polymer,
        steel = Finish.Steel, iron = Finish.Blued, leather = new(new(new(.1f, .09f, .09f)) { Blend = .012f },
            new() { Surface = SurfaceKind.Cloth, Shine = .35f, Size = .4f }, new(.3f, .28f, .26f, .5f), new(.05f, .04f, .03f, .6f)),
        glow = Finish.Glowing(new(1.5f, .7f, .25f));
    static readonly Clay inside = new(new(.07f, .07f, .075f)) { Blend = .004f };

    /// <summary>
    /// The seat has to be declared first, since stick and throttle read its Z while they are being
    /// set: .95 gives them 1.25 and 1.21.
    /// </summary>
    static readonly Vector3 seat = new(0, 1.02f, .95f), stick = new(.16f, 1.1f, seat.Z + .3f), throttle = new(-.3f, 1.22f, seat.Z + .26f);
    /// <summary>
    /// Where the rocket tubes hang, inner pair first. The order decides which tube is used when, as
    /// InTurn counts down from the last, and the length is also the number of rockets in a full
    /// load.
    /// </summary>
    static readonly Vector3[] tubes = [new(-1.15f, .88f, .2f), new(1.15f, .88f, .2f), new(-1.5f, .88f, -.1f), new(1.5f, .88f, -.1f)];

    static readonly Thing shell = new("Dart")
    {
        Scale = 3.2f,
        Solid = [new(new(-.5f, .75f, -3), new(.5f, 1.55f, 3.2f))],
        Shape = static plane =>
        {
            // A copy with a wide blend, so that cones, intakes and spine grow into one skin.
            var soft = white.Clay with { Blend = .12f };
            var body = plane.Piece("Body", white);
            body.Add(soft, Cone(new(0, Middle, 1.6f), new(0, Middle - .08f, 3.9f), .46f, .05f, .05f),
                Cone(new(0, Middle, 1.7f), new(0, Middle, -2.7f), .48f, .42f, .1f));
            body.BothSides(side =>
            {
                // intakes that swell beside the seat
                side.Add(soft, Block(new(-.52f, Middle - .02f, -.5f), new(.46f, .62f, 2.8f), .16f));
                // The intake ends at Z .9 and the cut runs from .75 to 1.25, so it opens a mouth
                // .15 deep and leaves a rim around it.
                side.Carve(inside, Block(new(-.56f, Middle, 1), new(.3f, .42f, .5f), .08f));
            });
            body.Carve(inside, Block(new(0, Middle + .42f, seat.Z), new(.62f, 1, 1.05f), .16f));
            // Hollows the tail, which ends at Z -2.7, as far in as -2.3. The glowing disc at about
            // -2.4 sits at the bottom of this hole, seen through the nozzle.
            body.Carve(inside, Cone(new(0, Middle, -2.3f), new(0, Middle, -3), .3f, .34f, .02f));
            body.Add(soft, Limb(new(0, Middle + .42f, .2f), new(0, Middle + .3f, -1.7f), .2f, .08f));
            plane.Piece("Nose", red).Add(red, Cone(new(0, Middle - .08f, 3.5f), new(0, Middle - .1f, 4.1f), .13f, .012f, .01f));
            plane.Piece("Nozzle", steel, grain: .7f).Add(steel, Tube(new(0, Middle, -2.65f), new(0, Middle, -3.05f), .4f, .35f, .04f));
            plane.Piece("Fire within", glow, grain: .6f).Add(new(Color.White), Cone(new(0, Middle, -2.42f), new(0, Middle, -2.4f), .27f, .27f, .005f));

            // a delta, whose tips fold up on the ground
            var wings = plane.Piece("Wings", white);
            wings.BothSides(side => Delta(side, white, -1.95f, -.3f));
            // The tips are pieces of their own, with their origin at X 1.95 on either side, where
            // the fixed wing ends, so that the clip folds them up along that line. They start at
            // 1.97, which leaves a thin gap.
            foreach (int end in (int[])[-1, 1])
                Delta(plane.Piece(end < 0 ? "Left tip" : "Right tip", red, new(end * 1.95f, Middle - .1f, -1.3f)), red, end * 3, end * 1.97f);
            // The origin lies at Z -2.42, just ahead of the flap's front edge at -2.44, so that it
            // tilts there like a hinge rather than about its middle.
            foreach (int end in (int[])[-1, 1])
                plane.Piece(end < 0 ? "Left aileron" : "Right aileron", dark, new(end * 1.2f, Middle - .1f, -2.42f))
                    .Add(dark, Block(new(end * 1.2f, Middle - .1f, -2.62f), new(1.3f, .04f, .36f), .018f));
            var fins = plane.Piece("Fins", red);
            fins.BothSides(side => side.Add(red.Clay with { Blend = .03f }, Block(new(-.72f, Middle + .62f, -2.35f), new(.05f, 1.1f, .8f),
                .022f).Turned(pitch: -24, roll: 14)));

            // a padded lip round the seat, with dials before it
            var lip = plane.Piece("Lip", dark, grain: .6f);
            lip.Add(dark, Block(new(0, Middle + .36f, seat.Z + .62f), new(.56f, .1f, .28f), .045f).Turned(pitch: 14));
            lip.BothSides(side => side.Add(dark, Limb(new(-.3f, Middle + .33f, seat.Z + .5f), new(-.33f, Middle + .36f, seat.Z - .55f), .038f, .038f)));
            var dials = plane.Piece("Dials", Finish.Glowing(new(.45f, .5f, .4f)), grain: .3f);
            foreach (float x in (float[])[-.14f, 0, .14f])
                dials.Add(new(Color.White), Ring(default, .045f, .004f).Turned(pitch: 90).Moved(new(x, Middle + .33f, seat.Z + .475f)));
            plane.Piece("Seat", leather, grain: .7f).Add(leather, Block(seat + new Vector3(0, 0, -.05f), new(.44f, .08f, .44f), .03f),
                Block(seat + new Vector3(0, .38f, -.32f), new(.42f, .7f, .09f), .035f).Turned(pitch: -10));
            // The origin is the foot of the stick, .1 below the given place, so that it leans from
            // there. The throttle is made the same way, and the pilot's hands are placed as seen
            // from these origins.
            plane.Piece("Stick", iron, stick - new Vector3(0, .1f, 0), .4f).Add(iron,
                Limb(stick - new Vector3(0, .1f, 0), stick + new Vector3(0, .12f, 0), .014f, .018f));
            plane.Piece("Throttle", iron, throttle - new Vector3(0, .1f, 0), .4f).Add(iron,
                Limb(throttle - new Vector3(0, .1f, 0), throttle + new Vector3(0, .06f, 0), .014f, .018f));

            var guns = plane.Piece("Guns", iron, grain: .6f);
            guns.BothSides(side =>
                side.Add(iron, Limb(new(-.78f, Middle - .2f, .6f), new(-.78f, Middle - .2f, 1.75f), .05f, .028f),
                    Cone(new(-.78f, Middle - .2f, 1.7f), new(-.78f, Middle - .2f, 1.95f), .035f, .035f, .005f)));
            // Each tube reaches from .8 behind its place to .5 before it. The block above joins it
            // to the wing: it spans heights .94 to 1.08, while the tube's top is at .965 and the
            // wing's underside at 1.05.
            foreach (var tube in tubes)
                guns.Add(iron, Tube(tube - new Vector3(0, 0, .8f), tube + new Vector3(0, 0, .5f), .085f, .085f, .014f),
                    Block(tube + new Vector3(0, .13f, -.2f), new(.04f, .14f, .5f), .01f));

            // Only the legs; the wheels come from the plan. Feet at X .85 and Z -1 on both sides,
            // and at Z 2.1 in the middle, have to match the plan's Wheels. They end at .22, about
            // the height of the hubs.
            var gear = plane.Piece("Gear", steel, grain: .6f);
            foreach (var (x, z) in new[] { (-.85f, -1f), (.85f, -1), (0, 2.1f) })
                gear.Add(steel, Limb(new(x * .8f, Middle - .2f, z), new(x, .22f, z), .04f, .032f));

            // from one side of it to the other, cut off along the leading edge
            static void Delta(Place place, Finish finish, float from, float to)
            {
                // The sweep in degrees, and how deep the block is that cuts the leading edge.
                const float swept = 51.3f, cuts = 4;
                // A plain slab from Z -2.5 to 1.4. The two ends may come in either order, hence
                // the absolute width.
                place.Add(finish.Clay with { Blend = .03f }, Block(new((from + to) / 2, Middle - .1f, -.55f), new(MathF.Abs(to - from), .1f, 3.9f), .04f));
                // The sign tells the left wing from the right, so both ends have to lie on the
                // same side of the middle; ends that cancel out would give 0 and an unswept cut.
                float side = MathF.Sign(from + to), turn = swept * Maths.Radians;
                // The cutter's middle is pushed out by half its depth, square to the edge, so that
                // its rear face passes through X .5, Z 1.35. From there the edge falls back about
                // 1.25 for each unit outwards: Z -.46 at X 1.95 and -1.77 at X 3. It doesn't
                // depend on the ends given, so wing and tip line up though they are cut apart.
                var edge = new Vector3(side * .5f, Middle - .1f, 1.35f) + new Vector3(side * MathF.Sin(turn), 0, MathF.Cos(turn)) * (cuts / 2);
                place.Carve(finish, Block(edge, new(12, 1, cuts), .02f).Turned(yaw: side * swept));
            }
        },
    };

    /// <summary>
    /// Raising the legs by .9 brings the feet to 1.12, level with the wing, but their upper ends
    /// from 1 to 1.9, above the fuselage. That is why the gear shrinks to a thousandth in the last
    /// tenth of a second. The tips turn by opposite angles, since each points away from the middle
    /// and both have to go up.
    /// </summary>
    static readonly ObjectClip
        wheelsUp = new("Wheels up", 1.2f) { Tracks = [new("") { Position = [(0, default), (1.2f, new(0, Fold, 0))],
            Scale = [(0, Vector3.One), (1.1f, Vector3.One), (1.2f, new(.001f))] }] },
        tipsUp = new("Tips up", 1.1f) { Tracks = [new("Left tip") { Angles = [(0, default), (1.1f, new(0, 0, -74))] },
            new("Right tip") { Angles = [(0, default), (1.1f, new(0, 0, 74))] }] };

    /// <summary>A canopy of three panes, open behind.</summary>
    static Mesh Canopy()
    {
        MeshBuilder mesh = new();
        // Corners of the right half; Other mirrors them for the left.
        Vector3 low = new(.17f, Middle + .36f, seat.Z + .95f), high = new(.15f, Middle + .8f, seat.Z + .42f), back = new(.33f, Middle + .4f, seat.Z + .1f),
            top = new(.2f, Middle + .84f, seat.Z + .1f);
        mesh.Quad(low, high, Other(high), Other(low));
        // The left pane lists its corners in the reverse order, because mirroring turns the
        // winding round and the pane would otherwise face inwards.
        mesh.Quad(back, top, high, low).Quad(Other(low), Other(high), Other(top), Other(back));
        return mesh.Build("Canopy");

        static Vector3 Other(Vector3 place) => place with { X = -place.X };
    }

    /// <summary>
    /// Has to stay below the shell, the clips and the seat, which it reads while it is being set.
    /// The box in Wings covers the fixed wings only, out to 1.9, and not the tips that fold.
    /// </summary>
    static readonly Aeroplane plan = new()
    {
        Glass = Canopy(), Shell = shell, Wheel = Motorcar.Tyre("Plane wheel", .3f, .07f), Mass = 900, Balance = new(0, 1, .1f), Health = 220,
        Wings = [new(new(-1.9f, Middle - .2f, -2.5f), new(1.9f, Middle, .2f))],
        Wheels = [new(new(-.85f, 0, -1), .22f) { Brakes = true }, new(new(.85f, 0, -1), .22f) { Brakes = true }, new(new(0, 0, 2.1f), .2f) { Steers = true }],
        Tips = [new(-3, Middle - .1f, -1.9f), new(3, Middle - .1f, -1.9f)], Pipes = [new(0, Middle, -3.1f)], EngineAt = new(0, Middle + .3f, -1.8f),
        Folds = [tipsUp], FoldsGear = wheelsUp, HasSight = true, FiresSeat = true,
        Motor = Motors.Turbine, Burner = Motors.Burner, Starts = Motors.TurbineStarts, Stops = Motors.TurbineStops,
        Flies = static drive =>
        {
            var move = drive.vehicleControllerSettings;
            move.maxForwardSpeed = 95;
            (move.canUseBoost, move.maxBoostMultiplier) = (true, 1.6f);
            drive.accelerationSpeed = 42;
            drive.maxEnginePower = 6;
            drive.bankedPitchForce = .5f;
            drive.nonRealisticSettings = new()
            {
                maxForwardSpeed = 48, maxBoostSpeed = 95, brakeSpeed = 16, boostAccelerationSpeed = .55f, initialAngularDrag = 3.2f, pitchForce = .55f,
                yawForce = .36f, rollForce = .8f,
            };
            (drive.settings.extraTakeOffForce, drive.settings.waitTimeToTakeOff) = (4, 1.3f);
            drive.settings.distanceToLand = 14;
            drive.settings.canRoll = true;
            drive.settings.steeringBankAngle = 55;
            drive.settings.rotateToSurfaceInLand = true;
            drive.settings.joystickClamps = new(14);
            // Both names have to be spelt as in the clips above, letter for letter.
            drive.settings.landingGearAnimation = "Wheels up";
            drive.settings.wingsAnimation = "Tips up";
            drive.settings.useLandMark = true;
            drive.engineIdleVolume = .16f;
            (drive.m_EngineMinThrottlePitch, drive.m_EngineMaxThrottlePitch) = (.55f, 1.15f);
            drive.m_WindMaxSpeedVolume = 90;
        },
    };

    /// <summary>One press, one rocket, out of the next tube that holds one.</summary>
    sealed class InTurn : Behaviour
    {
        /// <summary>
        /// The same object that the weapon system holds, so its count is current. It has to be set
        /// before the first frame.
        /// </summary>
        public vehicleWeaponSystem.vehicleWeapons rockets;

        /// <summary>
        /// The rockets still loaded pick the tube: 4 gives the outer right one, 3 the outer left, 2
        /// the inner right and 1 the inner left. At 0 the clamp keeps the index at the first tube
        /// instead of -1. The added .6 puts the start .1 beyond the tube's mouth.
        /// </summary>
        protected override void OnFrame() =>
            Transform.LocalPosition = tubes[Math.Clamp(rockets.clipSize - 1, 0, tubes.Length - 1)] + new Vector3(0, 0, .6f);
    }

    /// <summary>A new one, ready to take off.</summary>
    public static SceneObject Make()
    {
        vehicleWeaponSystem Arm(SceneObject chassis)
        {
            var guns = chassis.Transform.Piece("Guns").SceneObject;
            // The barrels end at Z 1.95, so shots start just clear of them. Both muzzles go to one
            // machine gun.
            var (left, right) = (Sitting.Mark(guns, "Muzzle", new(-.78f, Middle - .2f, 2)), Sitting.Mark(guns, "Muzzle", new(.78f, Middle - .2f, 2)));
            // The first tube is only a starting value; InTurn sets the place anew in each frame.
            var next = Sitting.Mark(guns, "Tube", tubes[0]);
            var rockets = Armament.Rockets(guns, next);
            (rockets.clipSize, rockets.remainAmmo) = (tubes.Length, tubes.Length * 4);
            next.SceneObject.Add(new InTurn { rockets = rockets });
            // they look for somebody by themselves, since a plane can't wait
            rockets.isHommingProjectile = false;
            rockets.isSeeker = true;
            rockets.projectileSpeed = 130;
            return Armament.Of(Armament.MachineGun(guns, left, right), rockets);
        }

        return plan.Make(new() { Eyes = new(0, 1.94f, seat.Z - .04f), Behind = 10 }, static (plane, chassis) =>
        {
            // No door is named for this seat, so it gets null. Its Z follows the modelled seat.
            var pilot = Sitting.Furnish(plane, chassis, new("Pilot", new(0, .56f, seat.Z), null) { Drives = true }, null, .86f);
            // The hand grips .2 above the stick's foot, .02 short of its top; the throttle is held
            // just as close to its end. 1 and -1 match the sides on which the two stand.
            Sitting.HoldWith(pilot, chassis.Transform.Piece("Stick"), 1, new(0, .2f, 0));
            Sitting.HoldWith(pilot, chassis.Transform.Piece("Throttle"), -1, new(0, .14f, 0));
            return [pilot];
        }, Arm);
    }
}
