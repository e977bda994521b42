/*
 * Builds a gun emplacement with one seat: a foot that stays put, and on it a turntable with
 * shield, seat and a set of guns that tilts by itself. Make joins the turntable to a body and a
 * controller, adds the foot beside it, and then hangs muzzles, hand holds and weapons on the piece
 * called Guns. That piece has its origin at axle, so whatever is placed on it is measured from
 * there and not from the ground. Slews sits on the turntable and turns the change of its heading
 * from frame to frame into the sound of a motor.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Two long barrels on a turntable, with a seat between them. It goes nowhere, and reaches everything.</summary>
public static class GunTurret
{
    public static readonly Vehicle Vehicle = new("Gun Turret", Make) { Berth = Berth.Airstrip };

    /// <summary>
    /// The height of the turntable's top, the distance of either barrel from the middle, and how
    /// far forward the barrels end. The model, the solid boxes, the seat and the muzzles draw on
    /// these, so they stay in step.
    /// </summary>
    const float Table = .32f, Barrels = .5f, Long = 2.15f;

    static readonly Finish paint = Finish.Painted(new(.27f, .29f, .2f), .25f), iron = Finish.Blued, steel = Finish.Steel, rubber = Finish.Rubber,
        leather = new(new(new(.2f, .14f, .09f)) { Blend = .012f }, new() { Surface = SurfaceKind.Cloth, Shine = .35f, Size = .4f }, new(.4f, .28f, .2f, .5f),
            new(.05f, .04f, .03f, .6f)), lens = Finish.Glowing(new(2.4f, .25f, .12f));

    /// <summary>About this the barrels rise.</summary>
    static readonly Vector3 axle = new(0, 1.12f, .02f), grip = new(.15f, 1.06f, .4f);

    /// <summary>Stays where it stands.</summary>
    static readonly Thing foot = new("Turret's foot")
    {
        Scale = 1.8f,
        Shape = static foot =>
        {
            var body = foot.Piece("Foot", paint);
            body.Add(paint, Cone(new(0, .02f, 0), new(0, .2f, 0), .62f, .5f, .03f));
            for (int i = 0; i < 4; i++)
            {
                // The half step turns the legs to 45, 135, 225 and 315 degrees, so they stand out
                // diagonally and none points straight ahead.
                var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / 4);
                body.Add(paint, Limb(new(sin * .4f, .14f, cos * .4f), new(sin * 1.05f, .05f, cos * 1.05f), .07f, .05f),
                    Cone(new(sin * 1.05f, 0, cos * 1.05f), new(sin * 1.05f, .05f, cos * 1.05f), .17f, .15f, .015f));
            }
            // Its top at .25 is where the turntable's underside begins, so there is no gap between
            // what stands and what turns.
            foot.Piece("Ring", iron, grain: .7f).Add(iron, Cone(new(0, .19f, 0), new(0, .25f, 0), .6f, .6f, .01f));
        },
    };

    /// <summary>
    /// Only the turntable and the seat with its column are solid; the shield and the barrels have
    /// no box.
    /// </summary>
    static readonly Thing shell = new("Gun Turret")
    {
        Scale = 2,
        Solid = [new(new(-.6f, 0, -.6f), new(.6f, Table, .6f)), new(new(-.25f, Table, -.42f), new(.25f, .78f, -.05f))],
        Shape = static turret =>
        {
            var body = turret.Piece("Table", paint);
            body.Add(paint, Cone(new(0, .25f, 0), new(0, Table, 0), .72f, .72f, .015f));
            body.BothSides(side =>
                // cheeks that carry the barrels
                side.Add(paint, Block(new(-.42f, .7f, .02f), new(.07f, .86f, .42f), .03f), Block(new(-.42f, 1.1f, .02f), new(.12f, .2f, .24f), .04f)));
            var plate = turret.Piece("Shield", paint);
            plate.BothSides(side => side.Add(paint, Block(new(-.3f, .98f, .56f), new(.34f, .92f, .025f), .01f).Turned(pitch: -9, yaw: 12)));
            var seat = turret.Piece("Seat", leather);
            seat.Add(leather, Block(new(0, .75f, -.2f), new(.4f, .08f, .36f), .035f),
                Block(new(0, 1.04f, -.42f), new(.36f, .42f, .07f), .03f).Turned(pitch: -10));
            turret.Piece("Column", iron, grain: .7f).Add(iron, Limb(new(0, .3f, -.2f), new(0, .72f, -.2f), .06f, .05f));

            // A piece of its own with its origin on the axle, so that it can tilt without the
            // table. The shaft runs out to both guns at .5 and passes through the cheeks at .42
            // that carry it.
            var guns = turret.Piece("Guns", iron, axle, .7f);
            guns.Add(iron, Limb(axle with { X = -.5f }, axle with { X = .5f }, .035f, .035f));
            guns.BothSides(side =>
            {
                // The housing's length of .84 below is the distance between these two, .34 + .5,
                // and has to follow if either is moved.
                Vector3 back = new(-Barrels, axle.Y, -.34f), front = new(-Barrels, axle.Y, .5f);
                side.Add(iron, Block((back + front) / 2, new(.13f, .17f, .84f), .025f));
                // a jacket with holes, and the barrel that looks out of it
                side.Add(iron, Cone(front, front + new Vector3(0, 0, .95f), .052f, .046f, .006f),
                    Cone(front, new(-Barrels, axle.Y, Long), .024f, .022f, .004f),
                    Cone(new(-Barrels, axle.Y, Long - .16f), new(-Barrels, axle.Y, Long), .034f, .042f, .004f));
                for (int i = 0; i < 6; i++)
                    for (int j = 0; j < 4; j++)
                    {
                        // Six rows of four holes, from .62 to 1.32 along the jacket. A ball
                        // reaches in to .05 - .024 = .026 from the middle, just short of the
                        // barrel's radius of .024, so the barrel inside stays whole.
                        var (sin, cos) = MathF.SinCos(j * MathF.Tau / 4);
                        side.Carve(iron, Ball(new(-Barrels + cos * .05f, axle.Y + sin * .05f, .62f + i * .14f), .024f));
                    }
                side.Add(iron, Block(new(-Barrels - .13f, axle.Y + .03f, .1f), new(.16f, .2f, .3f), .02f));
            });
            // a short, wide barrel in the middle, and a lens below it
            guns.Add(iron, Cone(new(0, axle.Y - .3f, .3f), new(0, axle.Y - .3f, .86f), .06f, .055f, .008f),
                Block(new(0, axle.Y - .3f, .3f), new(.2f, .17f, .2f), .03f),
                Limb(new(0, axle.Y, .02f), new(0, axle.Y - .28f, .26f), .03f, .03f));
            guns.Carve(iron, Cone(new(0, axle.Y - .3f, .6f), new(0, axle.Y - .3f, 1), .042f, .042f, .002f));
            guns.BothSides(side => side.Add(iron, Limb(new(-.1f, axle.Y - .02f, .02f), new(-grip.X, grip.Y - .07f, grip.Z), .014f, .014f)));
            // Named under Guns and given the same axle, like the lens and the sight, so that they
            // tilt as one with the barrels.
            turret.Piece("Guns/Grips", rubber, axle, .4f).BothSides(side =>
                side.Add(rubber, Limb(new(-grip.X, grip.Y - .06f, grip.Z), new(-grip.X, grip.Y + .06f, grip.Z), .018f, .018f)));
            turret.Piece("Guns/Lens", lens, axle, .3f).Add(new(Color.White), Ball(new(.17f, axle.Y - .3f, .42f), new Vector3(.04f, .04f, .03f)));
            var sight = turret.Piece("Guns/Sight", steel, axle, .3f);
            // The rings are centred at 1.6, almost level with the gunner's eyes at 1.62, and the
            // post ends just where the larger ring begins.
            sight.Add(steel, Ring(default, .075f, .004f).Turned(pitch: 90).Moved(new(0, axle.Y + .48f, .5f)),
                Ring(default, .035f, .003f).Turned(pitch: 90).Moved(new(0, axle.Y + .48f, .5f)), Limb(axle, new(0, axle.Y + .4f, .5f), .012f, .006f));
        },
    };

    /// <summary>
    /// The barrels jump back by .05 in .02 seconds and take three times as long to return. The keys
    /// are whole positions, not offsets, so they contain axle; without it the guns would drop to
    /// the turntable's origin.
    /// </summary>
    static readonly ObjectClip kick = new("Fire", .08f) { Tracks = [new("") { Position = [(0, axle), (.02f, axle - new Vector3(0, 0, .05f)), (.08f, axle)] }] };

    /// <summary>A new one, ready to be fired.</summary>
    public static SceneObject Make()
    {
        Body body = new() { Mass = 1400, CenterOfMass = new(0, .1f, 0), Smooth = true };
        var chassis = shell.Make();
        turretController drive = new()
        {
            mainRigidbody = body, mainInputActionManager = new(), vehicleParts = new() { chassis = chassis },
            settings = new() { turretCanRotate = true, rotationSpeed = 4.5f, smoothRotationSpeed = 14 },
        };
        // Needs the turntable and the controller, which in turn already hold the body and the
        // turntable, hence this order.
        Joined made = new(shell, chassis, drive) { Health = 320 };
        made.Hub.showVehicleSpeed = false;
        // Goes on the vehicle and not on the turntable, or it would turn with the guns.
        made.Vehicle.Add(foot.Make());
        chassis.Add(new Slews());
        // Found by the name it has in the shape, so the two names must change together.
        var guns = chassis.Transform.Piece("Guns").SceneObject;
        guns.Add(new ClipPlayer { Clips = [kick] });
        // The marks are measured from the axle, so its Z is taken off and these two lie at the
        // very ends of the barrels. The wide one comes to .92, a little before its barrel's end at
        // .86, and the beam to .48, just clear of the lens.
        var left = Muzzle(-Barrels, 0, Long - axle.Z);
        var right = Muzzle(Barrels, 0, Long - axle.Z);
        var wide = Muzzle(0, -.3f, .9f);
        var beam = Muzzle(.17f, -.3f, .46f);
        var look = Sitting.Mark(chassis, "Look", axle);

        var rider = Sitting.Furnish(made.Vehicle, chassis, new("Gunner", new(0, .3f, -.2f), null) { Drives = true }, null, Table);
        // Taking off the axle turns the grip into the guns' own measure, (.15, -.06, .38) on the
        // right. Since the holds belong to the guns, the hands follow when the barrels tilt.
        foreach (int side in (int[])[-1, 1]) Sitting.HoldWith(rider, guns.Transform, side, grip with { X = side * grip.X } - axle);
        made.Seats.IKVehiclePassengersList = [rider];

        var arms = Armament.Of(Armament.MachineGun(guns, left, right), Armament.Mortar(guns, wide), Armament.Beam(guns, beam));
        // it can't go and fetch any
        foreach (var weapon in arms.weapons) weapon.infiniteAmmo = true;
        arms.hasBaseRotation = true;
        arms.baseX = guns;
        arms.weaponLookDirection = look;
        arms.baseXRotationSpeed = 18;
        // it hits what he looks at once it has turned there
        arms.minimumX = 14;
        // Written on a full circle: 285 is 75 short of 360, so the guns have 14 degrees one way
        // and 75 the other. Sideways, 12 and 348 allow 12 to either side.
        arms.maximumX = 285;
        arms.minimumY = 12;
        arms.maximumY = 348;
        arms.parable = Armament.Arc(made.Vehicle);
        Armament.GiveBeam(beam, arms);
        // Comes last, because it takes the finished weapons along with the view of the gunner.
        return made.Finish(
            new() { LooksFreely = true, TurnsWithLook = true, LooksUp = 70, Eyes = new(0, 1.62f, -.12f), Behind = 4.6f, High = 2.35f, Guns = arms },
                new(0, .5f, -.3f));

        Transform Muzzle(float x, float y, float z) => Sitting.Mark(guns, "Muzzle", new(x, y, z));
    }
}

/// <summary>Its turntable is heard, the faster it turns the more.</summary>
sealed class Slews : Behaviour
{
    /// <summary>Degrees a second at which it is as loud as it gets.</summary>
    const float Fast = 45;

    /// <summary>
    /// Starts silent; OnFrame alone sets its volume and pitch and decides when it plays.
    /// </summary>
    readonly SoundSource motor = new() { Sound = Sentries.Turns, Loop = true, Volume = 0, NearDistance = 5, FarDistance = 45 };
    Vector3 ahead;

    protected override void OnCreate() => SceneObject.Add(new SceneObject("Turntable") { motor });
    /// <summary>
    /// Without this the first frame would compare the heading with a zero vector.
    /// </summary>
    protected override void OnStart() => ahead = Transform.Forward;

    protected override void OnFrame()
    {
        // The angle is divided by the frame's time below. With no time and no turn that gives 0 /
        // 0, and the result would stay in the volume from then on.
        if (Time.FrameTime <= 0) return;

        // Half a degree in a fiftieth of a second is 25 degrees a second, a share of about .56.
        // Faster than Fast counts as 1.
        float share = MathF.Min(Vector3.Angle(ahead, Transform.Forward) / Time.FrameTime / Fast, 1);
        ahead = Transform.Forward;
        // Eases towards at most 2, so short jerks don't make the sound flutter. The pitch follows
        // the eased volume, from .7 at rest to 1.4 at full speed.
        motor.Volume = Maths.Lerp(motor.Volume, 2 * share, Maths.Approach(9, Time.FrameTime));
        motor.Pitch = .7f + .35f * motor.Volume;
        // Starts above .02 but stops only below .01; in between it stays as it is, so it doesn't
        // switch on and off around a single limit.
        if (motor.Volume > .02f && !motor.IsPlaying) motor.Play();
        else if (motor.Volume < .01f && motor.IsPlaying) motor.Stop();
    }
}
