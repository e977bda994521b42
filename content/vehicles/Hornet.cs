/*
 * Builds a variant of the Cricket by handing Cricket.Plan a body and a step that arms its chassis.
 * That step makes the gun, finds fork and barrel by the names of their pieces, and gives them to
 * the armament as its two turning bases; the barrel is part of the fork and follows it round. The
 * model, the muzzle mark and the recoil clip share the same measures, so a change to axle, Fork or
 * Long moves them together.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>A Cricket with a machine gun behind the seats. It hits where the driver looks, or points: one of its views is from above.</summary>
public static class Hornet
{
    /// <summary>
    /// Make is handed over here and not called, so it does no harm that plan, further down, is not
    /// set yet.
    /// </summary>
    public static readonly Vehicle Vehicle = new("Hornet", Make) { Berth = Berth.Airstrip };

    /// <summary>Where the post stands, and how high above it the gun turns: over everybody's head.</summary>
    static readonly Vector3 post = new(0, .78f, -1.1f), axle = new(0, .78f, 0);

    /// <summary>
    /// Both are in the gun's own space: Fork is the height at which the fork turns, Long the way
    /// from the axle to the muzzle.
    /// </summary>
    const float Fork = .62f, Long = .84f;

    static readonly Finish paint = Finish.Painted(new(.3f, .32f, .2f), .3f), iron = Finish.Blued, brass = Finish.Brass;

    static readonly Thing gun = new("Mounted gun")
    {
        Scale = .9f,
        Shape = static gun =>
        {
            var foot = gun.Piece("Foot", paint);
            foot.Add(paint, Cone(default, new(0, .06f, 0), .17f, .13f, .015f), Cone(default, new(0, Fork, 0), .045f, .04f, .006f));
            for (int i = 0; i < 3; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3);
                foot.Add(paint, Limb(new(sin * .2f, .01f, cos * .2f), new(0, .34f, 0), .018f, .018f));
            }
            var fork = gun.Piece("Fork", paint, new(0, Fork, 0), .5f);
            fork.Add(paint, Cone(new(0, Fork - .02f, 0), new(0, Fork + .04f, 0), .07f, .07f, .008f),
                Block(new(0, Fork + .04f, 0), new(.2f, .025f, .08f), .008f));
            fork.BothSides(side => side.Add(paint, Block(new(-.092f, Fork + .11f, 0), new(.018f, .16f, .07f), .006f)));

            var body = gun.Piece("Fork/Gun", iron, axle, .4f);
            body.Add(iron, Block(axle - new Vector3(0, 0, .06f), new(.1f, .13f, .62f), .015f),
                Limb(axle - new Vector3(.1f, 0, 0), axle + new Vector3(.1f, 0, 0), .018f, .018f));
            // The .24 comes off again in end, so the barrel stops .84 before the axle and .01
            // above it, just where the Muzzle mark is set.
            Vector3 front = axle + new Vector3(0, .01f, .24f), end = front + new Vector3(0, 0, Long - .24f);
            body.Add(iron, Cone(front, front + new Vector3(0, 0, .4f), .04f, .036f, .005f), Cone(front, end, .018f, .016f, .003f),
                Cone(end - new Vector3(0, 0, .1f), end, .025f, .031f, .003f));
            for (int i = 0; i < 4; i++)
                for (int j = 0; j < 4; j++)
                {
                    // Four rings of four holes: j goes round the jacket in quarter turns, i steps
                    // along it from .08 to .35, within its length of .4.
                    var (sin, cos) = MathF.SinCos(j * MathF.Tau / 4);
                    body.Carve(iron, Ball(front + new Vector3(cos * .038f, sin * .038f, .08f + i * .09f), .017f));
                }
            // the box, and the belt that leads out of it
            gun.Piece("Fork/Gun/Box", paint, axle, .5f).Add(paint, Block(axle + new Vector3(-.2f, -.06f, -.02f), new(.17f, .22f, .3f), .014f));
            var belt = gun.Piece("Fork/Gun/Belt", brass, axle, .3f);
            for (int i = 0; i < 6; i++)
                belt.Add(brass, Limb(axle + new Vector3(-.2f + i * .028f, .07f + .025f * MathF.Sin(i * .6f), -.05f),
                    axle + new Vector3(-.2f + i * .028f, .07f + .025f * MathF.Sin(i * .6f), .05f), .009f, .006f));
        },
    };

    /// <summary>
    /// The keys are whole positions, not offsets, so each starts from Hangs, .16 above the fork's
    /// pivot: .04 back after .02 seconds, home again at .08.
    /// </summary>
    static readonly ObjectClip kick = new("Fire", .08f)
    {
        Tracks = [new("") { Position = [(0, Hangs), (.02f, Hangs - new Vector3(0, 0, .04f)), (.08f, Hangs)] }]
    };

    /// <summary>The gun's place on the fork.</summary>
    static Vector3 Hangs => axle - new Vector3(0, Fork, 0);

    /// <summary>
    /// Static fields are set from top to bottom, and this one reads paint at once, so paint has to
    /// stay above it.
    /// </summary>
    static readonly Motorcar plan = Cricket.Plan(Cricket.Body("Hornet", paint), static chassis =>
    {
        var mount = gun.Make();
        mount.Transform.LocalPosition = post;
        chassis.Add(mount);
        var (fork, barrel) = (mount.Transform.Piece("Fork").SceneObject, mount.Transform.Piece("Gun").SceneObject);
        barrel.Add(new ClipPlayer { Clips = [kick] });
        var arms = Armament.Of(Armament.MachineGun(barrel, Sitting.Mark(barrel, "Muzzle", new(0, .01f, Long))));
        arms.hasBaseRotation = true;
        arms.baseY = fork;
        arms.baseX = barrel;
        arms.baseYRotationSpeed = arms.baseXRotationSpeed = 14;
        (arms.weaponLookDirection, arms.noInputWeaponDirection) =
            (Sitting.Mark(chassis, "Look", post + axle), Sitting.Mark(chassis, "Points", post + axle));
        // hardly over the bonnet
        (arms.minimumX, arms.maximumX) = (28, 295);
        arms.canRotateWeaponsWithNoCameraInput = true;
        (arms.weaponCursorMovementSpeed, arms.noCameraInputWeaponRotationSpeed) = (9, 20);
        arms.weaponCursorRaycastLayer = arms.layer;
        return arms;
    });

    /// <summary>A new one, ready to be driven off.</summary>
    public static SceneObject Make() => plan.Make();
}
