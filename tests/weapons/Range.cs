/*
 * Sets up a shooter with a drawn and aimed weapon, so that a test can fire at once. The
 * constructor builds the projectile and the weapon, lets the test change the settings, wires
 * manager, controller, camera and weapon together, and adds them to the current scene. It then
 * runs one frame and puts the weapon in hand, after which Press pulls the trigger. Target and Wall
 * are static and add to the current scene, so they serve tests without a Range too.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody with a weapon in hand, who looks ahead along Z from 1.6 m above the ground, and things to shoot at.</summary>
sealed class Range
{
    public readonly playerWeaponsManager Manager = new() { targetToDamageLayer = Layers.Everything, weaponsModeActive = true };
    public readonly playerWeaponSystem Weapon;
    public readonly SceneObject Shooter, Camera = new("Eyes") { Position = new(0, 1.6f, 0) };
    /// <summary>
    /// Joins the gun as its child in the constructor, so it moves with the weapon, and it also
    /// stands in the settings as the place where shots start.
    /// </summary>
    public readonly Transform Muzzle = new SceneObject("Muzzle") { Position = new(0, 0, .5f) }.Transform;

    public weaponInfo Settings => Weapon.weaponSettings;

    public Range(Action<weaponInfo> set = null, Component[] onProjectile = null, int muzzles = 1)
    {
        // Extra parts are put on the bullet before the weapon receives it, so they belong to what
        // it fires.
        SceneObject bullet = new("Bullet") { new projectileSystem() };
        foreach (var part in onProjectile ?? []) bullet.Add(part);
        Weapon = new()
        {
            weaponProjectile = bullet, layer = Layers.Everything,
            weaponSettings = new()
            {
                Name = "Gun", clipSize = 10, remainAmmo = 50, projectilesPerShoot = 1, projectileDamage = 10, fireRate = .1f, useRayCastShoot = true,
                useDisableTimer = true, noImpactDisableTimer = 2, impactDisableTimer = .1f,
            },
        };
        // Enters the same Transform once for each muzzle: with 2 the weapon has two firing places
        // at one point.
        for (int i = 0; i < muzzles; i++) Settings.projectilePosition.Add(Muzzle);
        // Runs after the defaults and muzzles are set, so a test can override them, and before the
        // weapon joins the scene.
        set?.Invoke(Settings);

        CapsuleCollider body = new() { Center = new(0, .9f, 0), Height = 1.8f, Radius = .3f };
        Shooter = KitCharacter.Make("Shooter", false, new Body { IsKinematic = true }, body, new health(), Manager);
        var controller = Shooter.GetBelow<playerController>(true);
        Manager.playerManager = controller;
        Manager.mainCollider = body;
        Manager.mainCameraTransform = Camera.Transform;
        IKWeaponSystem place = new() { weaponSystemManager = Weapon, weaponsManager = Manager, weaponEnabled = true, currentWeapon = true };
        SceneObject weapon = new("Weapon") { new SceneObject("Gun") { Weapon, new SoundSource(), Muzzle.SceneObject } };
        weapon.Transform.Position = new(.2f, 1.5f, 0);
        weapon.Add(place);
        Scenes.Current.Add(Shooter);
        Scenes.Current.Add(Camera);
        Scenes.Current.Add(weapon);
        // The objects get one frame in the scene before the weapon is carried, aimed and updated.
        // Objects that a test adds come later.
        GameLoop.Frame(.05f);
        Weapon.setCurrentWeaponState(true);
        Weapon.setWeaponCarryState(true, false);
        Weapon.setWeaponAimState(true, false);
        Weapon.activateWeaponUpdate();
    }

    /// <summary>
    /// Press(false) hands on the release of the trigger.
    /// </summary>
    public void Press(bool pressed = true) => Weapon.shootWeapon(true, pressed, false);

    /// <summary>Somebody whose health tells whether he was hit.</summary>
    public static health Target(Vector3 place, Vector3? size = null)
    {
        // Without a size the box is a cube with edges of 1, so its near face lies .5 before the
        // given place.
        health health = new();
        Scenes.Current.Add(new("Target") { Position = place, Parts = [new BoxCollider { Size = size ?? new(1) }, health] });
        return health;
    }

    /// <summary>
    /// The place is the middle of the wall: at z = 10.5 with a thickness of .2, shots meet it at
    /// 10.4.
    /// </summary>
    public static Collider Wall(Vector3 place, Vector3 size)
    {
        BoxCollider wall = new() { Size = size };
        Scenes.Current.Add(new("Wall") { Position = place, Parts = [wall] });
        return wall;
    }
}
