/*
 * Puts the firearms on bodies, either still in a grid of stances or drawing and aiming in a loop.
 * Bearer is the core of both and also serves other scenes: it builds a body with eyes, an aim
 * point and a weapons manager, and adds Model, which brings that body into its stance. For the
 * loop, BuildDrill asks for a stance with the gun put away, so that Model leaves the weapon alone
 * and Drill can steer it by the clock.
 */
namespace HollowHunt;

/// <summary>Every gun on somebody's body, in every pose: one row for each. To see how they are held.</summary>
public static class WeaponPoses
{
    public static readonly SceneRecipe Recipe = new("Weapon poses", Build), Motion = new("Weapons drawn", BuildDrill);

    /// <param name="Forward">How fast he goes: a half is a walk.</param>
    public readonly record struct Stance(string Name, bool Drawn = true, bool Aimed = false, bool Crouched = false, float Forward = 0);

    /// <summary>
    /// Must stay above Stances: static fields are set in the order they are written, and Stances
    /// would otherwise take in an empty Stance.
    /// </summary>
    public static readonly Stance Aimed = new("Aimed", Aimed: true);
    public static readonly Stance[] Stances = [Aimed, new("Carried"), new("Walking", Forward: .5f), new("Running", Forward: 1), new("Crouched", Crouched: true),
        new("Put away", Drawn: false)];

    /// <summary>
    /// Metres between neighbours in a row, and from one row to the next.
    /// </summary>
    const float Apart = 1.25f, Behind = 7;

    /// <summary>
    /// Columns are guns and rows are stances. Six guns stand from -3.125 to 3.125, and 3.5 puts the
    /// man with two guns in the seventh column at 4.375; another number of guns would upset both.
    /// </summary>
    static IEnumerable<SceneObject> Build() =>
    [
        .. Place(),
        .. Stances.SelectMany((stance, row) => Firearms.All.Select((arm, i) => Bearer(arm, stance, new((i - 2.5f) * Apart, 0, row * Behind), facing: 235))),
        .. Stances.Select((stance, row) => Bearer(Firearms.Pistol, stance, new(3.5f * Apart, 0, row * Behind), facing: 235, inLeftHand: Firearms.Revolver)),
    ];

    /// <summary>One of each who draws, aims and puts away, again and again.</summary>
    static IEnumerable<SceneObject> BuildDrill()
    {
        foreach (var part in Place()) yield return part;
        for (int i = 0; i < Firearms.All.Length; i++)
        {
            // Even ones face 125 degrees and odd ones 235, which is 55 to either side of facing
            // the camera, so neighbours show opposite sides.
            var bearer = Bearer(Firearms.All[i], new("Drill", Drawn: false), new((i - 2.5f) * Apart, 0, 0), facing: i % 2 * 110 + 125);
            bearer.Add(new Drill());
            yield return bearer;
        }
    }

    static IEnumerable<SceneObject> Place()
    {
        yield return new("Air")
        {
            new Atmosphere { AmbientAbove = new(.5f, .53f, .57f), AmbientAround = new(.42f, .44f, .47f), AmbientBelow = new(.25f, .25f, .25f) }
        };
        yield return new("Sun")
        {
            Angles = new(42, 150, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = .9f, CastsShadows = true }]
        };
        yield return new("Floor")
        {
            new MeshRenderer
            {
                Mesh = new MeshBuilder().Box(new(0, -.5f, 0), new(200, 1, 200)).Build("Floor"),
                Material = new() { Surface = SurfaceKind.Concrete, Color = new(.45f, .45f, .43f) }
            }
        };
        yield return new("Eyes")
        {
            Tag = "MainCamera", Position = new(0, 1.2f, -4.6f), Parts = [new Camera { FieldOfView = 50, Near = .05f }, new SoundListener()]
        };
    }

    /// <summary>Somebody with a gun, or with two, who looks where the eyes of his weapons manager do.</summary>
    public static SceneObject Bearer(Firearm arm, Stance stance, Vector3 place, float facing = 0, Firearm inLeftHand = null)
    {
        var body = Scenery.Body(Survivor.Creature, Survivor.Creature.States);
        // only tells the weapon what he does
        playerController who = new() { Enabled = false, crouching = stance.Crouched, isMoving = stance.Forward > 0, playerOnGround = true };
        IKSystem limbs = new() { animator = body.Get<Animator>(), playerControllerManager = who };
        // The aim point hangs 20 ahead of the eyes and turns with them, so whoever turns the eyes
        // moves the aim too.
        SceneObject aim = new("Aim") { Position = new(0, 0, 20) }, eyes = new("Eyes") { Position = new(0, 1.6f, 0), Parts = [aim] };
        body.Add(who);
        body.Add(limbs);
        body.Add(eyes);
        // The order counts: Model takes the first as the main weapon and a second as the other one
        // of the pair.
        var manager = Arming.Give(body, limbs, inLeftHand == null ? [arm] : [arm, inLeftHand]);
        (manager.mainCameraTransform, manager.upperBodyRotationManager) = (eyes.Transform, Gaze.Bend(body, aim.Transform, eyes.Transform));
        body.Add(new Model { stance = stance });
        // Place and facing belong to an outer object with the body below it. Whatever is added to
        // the result must therefore look for the weapons manager with GetBelow, as Drill does.
        return new(stance.Name) { Position = place, Angles = new(0, facing, 0), Parts = [body] };
    }

    /// <summary>Takes his gun in hand and stands as he is told.</summary>
    sealed class Model : Behaviour
    {
        public Stance stance;

        protected override void OnStart()
        {
            var manager = Get<playerWeaponsManager>();
            var weapon = manager.weaponsList[0];
            var animator = Get<Animator>();
            animator.SetFloat("Forward", stance.Forward);
            animator.SetBool("Crouch", stance.Crouched);
            // Speed and crouch are set before this, so a body without a gun in hand still stands
            // or goes as told.
            if (!stance.Drawn) return;

            animator.SetFloat("Weapon ID", weapon.newAnimatorWeaponID);
            animator.SetFloat(BodyParameter.Crouches, weapon.newAnimatorCrouchID);
            animator.SetBool("Aiming Mode Active", stance.Aimed);
            manager.weaponsModeActive = true;
            // Matches a list of exactly two weapons. The weapon number set above is then replaced
            // by the one for a pair, and the two flags are set before the change is asked for.
            if (manager.weaponsList is [_, var other])
            {
                animator.SetFloat("Weapon ID", weapon.newAnimatorDualWeaponID);
                manager.useQuickDrawWeapon = manager.equippingDualWeaponsFromInventoryMenu = true;
                manager.changeDualWeapons(weapon.getWeaponSystemName(), other.getWeaponSystemName());
            }
            else manager.quickDrawWeaponThirdPersonAction();
        }

        protected override void OnFrame()
        {
            var manager = Get<playerWeaponsManager>();
            // Asked again in each frame, because the gun is still moving while it is drawn; once
            // he aims, the last test keeps the call from being repeated.
            if (stance.Aimed && !manager.weaponsAreMoving() && !manager.isAimingWeapons()) manager.aimCurrentWeapon(true);
        }
    }

    sealed class Drill : Behaviour
    {
        protected override void OnFrame()
        {
            // Seconds within a round of eight. He aims only between 3 and 4.5, inside the time
            // from 1 to 5.5 in which the gun is out.
            const float draws = 1, aims = 3, lowers = 4.5f, keeps = 5.5f, again = 8;
            var manager = SceneObject.GetBelow<playerWeaponsManager>();
            manager.weaponsModeActive = true;
            float time = Time.Now % again;
            // Compares what he does with what the clock wants and acts only where they differ. At
            // 3.2 the gun is out as wanted, but he does not aim yet, so only the next line acts;
            // at 5.6 this one puts the gun away.
            if (manager.isUsingWeapons() != time is > draws and < keeps) manager.drawOrKeepWeapon(!manager.isUsingWeapons());
            if (manager.isAimingWeapons() != time is > aims and < lowers) manager.aimCurrentWeapon(!manager.isAimingWeapons());
        }
    }
}
