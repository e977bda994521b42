/*
 * Sets up one lane per firearm, with a marksman at one end and a wall at the other. Marksman wires
 * body, limbs, weapons manager and gun together, and hands the gun and the eyes to a Practice.
 * When that starts, it readies the weapon and poses the hands; from then on each frame sways the
 * eyes and fires in bursts. The aim point is a child of the eyes, so turning them moves what the
 * upper body bends towards.
 */
namespace HollowHunt;

/// <summary>Marksmen with all guns, who fire at walls of all kinds, magazine after magazine. To see and hear guns from close by.</summary>
public static class GunfireScene
{
    public static readonly SceneRecipe Recipe = new("Gunfire", Build);

    const float Apart = 1.9f;

    /// <summary>
    /// A cube of side 1 that all solids share, so an object's Scale is its size in units.
    /// </summary>
    static readonly Mesh block = new MeshBuilder().Box(default, Vector3.One).Build("Block");

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air") { new Atmosphere { SkyTop = new(.35f, .5f, .75f), SkyHorizon = new(.7f, .76f, .82f), AmbientAbove = new(.5f, .55f, .62f), AmbientAround = new(.4f, .42f, .45f), AmbientBelow = new(.28f, .26f, .24f) } };
        yield return new("Sun") { Angles = new(46, 215, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = 1.2f, CastsShadows = true }] };
        yield return new("Surfaces") { ImpactSurfaces.Manager() };
        yield return Solid(Stuffing.Concrete, SurfaceKind.Concrete, new(.5f, .49f, .47f), new(0, -.5f, 0), new(90, 1, 90));

        (Stuffing Stuff, SurfaceKind Surface, Color Color)[] walls =
            [(Stuffing.Wood, SurfaceKind.Planks, new(.55f, .42f, .3f)), (Stuffing.Metal, SurfaceKind.Metal, new(.45f, .47f, .5f)), (Stuffing.Concrete, SurfaceKind.Concrete, new(.6f, .58f, .55f))];
        for (int i = 0; i < Firearms.All.Length; i++)
        {
            var arm = Firearms.All[i];
            var wall = walls[i % walls.Length];
            // 2.5 is the middle index of six lanes, which puts them at x = -4.75 to 4.75. With
            // another number of guns the row would no longer be centred.
            float x = (i - 2.5f) * Apart;
            // nobody stands near to where rockets burst
            yield return Solid(wall.Stuff, wall.Surface, wall.Color, new(x, 1.2f, arm == Firearms.Launcher ? 26 : 8), new(Apart - .3f, 2.4f, .3f));
            yield return Marksman(new(x, 0, 0), arm);
        }
        yield return new("Eyes") { Tag = "MainCamera", Position = new(-6.4f, 1.9f, -2.8f), Angles = new(5, 42, 0), Parts = [new Camera { FieldOfView = 55, Near = .05f }, new SoundListener()] };
    }

    static SceneObject Solid(Stuffing stuff, SurfaceKind surface, Color color, Vector3 middle, Vector3 size) => new(stuff.ToString())
    {
        Position = middle, Scale = size, Parts = [new MeshRenderer { Mesh = block, Material = new() { Surface = surface, Color = color } }, new BoxCollider(), ImpactSurfaces.Of(stuff)],
    };

    static SceneObject Marksman(Vector3 place, Firearm arm)
    {
        // The body comes first because the limbs need its Animator. The weapons manager must have
        // its IKManager and upperBodyRotationManager, and the gun its weaponsManager, before
        // Practice starts, since TakeHold reaches both through the gun.
        var body = Scenery.Body(Survivor.Creature, Survivor.Creature.States);
        var weapon = arm.Make();
        SceneObject eyes = new("Eyes") { Position = new(0, 1.6f, 0), Parts = [new SceneObject("Aim") { Position = new(0, 0, 20) }] };
        IKSystem limbs = new() { animator = body.Get<Animator>() };
        playerWeaponsManager weapons = new() { targetToDamageLayer = Firearm.Targets, targetForScorchLayer = GameLayers.Ground, mainCameraTransform = eyes.Transform, IKManager = limbs };
        weapons.upperBodyRotationManager = Gaze.Bend(body, eyes.Transform.Find("Aim"), eyes.Transform);
        weapon.Get<IKWeaponSystem>().weaponsManager = weapons;
        body.Add(weapons);
        body.Add(limbs);
        body.Add(new Practice { arm = arm, weapon = weapon.Get<IKWeaponSystem>(), eyes = eyes.Transform });
        return new("Marksman") { Position = place, Parts = [body, eyes, weapon] };
    }
}

/// <summary>Holds a gun as the thing wants to be held, fires at what is ahead and reloads.</summary>
public class Practice : Behaviour
{
    public Firearm arm;
    public IKWeaponSystem weapon;
    public Transform eyes;

    /// <summary>
    /// Taken from the weapon in OnStart; OnFrame and TakeHold rely on it.
    /// </summary>
    playerWeaponSystem fires;

    /// <summary>
    /// The weapon is put into its carried and aimed state before TakeHold places it and gives it
    /// the hands.
    /// </summary>
    protected override void OnStart()
    {
        fires = weapon.weaponSystemManager;
        fires.setCurrentWeaponState(true);
        fires.setWeaponCarryState(true, false);
        fires.setWeaponAimState(true, false);
        fires.activateWeaponUpdate();
        TakeHold();
    }

    protected override void OnFrame()
    {
        // Sine goes to pitch and cosine to yaw, so the gaze circles once in about nine seconds,
        // with pitch from -15 to 9 and yaw from -8 to 8.
        var (pitch, yaw) = MathF.SinCos(Time.Now * .7f);
        eyes.LocalRotation = Quaternion.Euler(pitch * 12 - 3, yaw * 8, 0);
        // Asks for a shot on each frame of a burst: from second 1 to 2, then 3 to 5, 6 to 8 and so
        // on, with a second's pause between. The first second is left free.
        if (Time.Now > 1 && Time.Now % 3 < 2) fires.shootWeapon(true, true, false);
    }

    /// <summary>The weapon hangs on the chest where the raised arms would have it, and both hands lie on it.</summary>
    void TakeHold()
    {
        const float raising = .5f, step = .05f;
        var animator = Get<Animator>();
        animator.SetFloat("Weapon ID", arm.Hold);
        animator.SetBool("Aiming Mode Active", true);
        // Plays half a second of animation at once, in ten steps, because the bones read below
        // must already be in the raised pose.
        for (float gone = 0; gone < raising; gone += step) animator.Advance(step);

        var model = fires.weaponSettings.weaponMesh.Transform;
        Transform right = model.Find("Right hand"), left = model.Find("Left hand");
        // Puts the gun's right-hand marker on the hand bone: the marker's offset, turned as the
        // body is, is taken off the bone's position. A marker .1 ahead puts the gun .1 behind the
        // hand. Each gun therefore needs a "Right hand", and the pose is set before the gun hangs
        // on the chest.
        weapon.Transform.SetPose(animator.GetBone(Bone.RightHand).Position - Transform.Rotation * right.LocalPosition, Transform.Rotation);
        weapon.Transform.SetParent(animator.GetBone(Bone.UpperChest));
        // Must be filled before quickDrawWeaponState receives this info. A gun without a "Left
        // hand" marker leaves the left hand unused.
        weapon.thirdPersonWeaponInfo.handsInfo =
        [
            new() { limb = LimbGoal.RightHand, position = right, usedToDrawWeapon = true },
            new() { limb = LimbGoal.LeftHand, position = left, handUsedInWeapon = left != null },
        ];
        weapon.weaponsManager.IKManager.quickDrawWeaponState(weapon.thirdPersonWeaponInfo);
        weapon.weaponsManager.upperBodyRotationManager.enableOrDisableIKUpperBody(true);
    }
}
