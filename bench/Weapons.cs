/*
 * Times frames in which a hundred guns fire at a wall, and counts the bytes they allocate. Measure
 * builds the surroundings and fills the list of guns through AddGun; Fire then pulls each trigger
 * and runs one frame, and serves both the timing and the warming up. The first pair of figures is
 * taken at the guns' own projectile speed, the second after it is set to 28, with bullets still in
 * the air.
 */
namespace HollowHunt.Bench;

class Weapons : Room
{
    const int Guns = 100;

    readonly List<playerWeaponSystem> guns = [];

    public override void Measure()
    {
        Scenes.Current.Add(new("Surfaces") { ImpactSurfaces.Manager() });
        Scenes.Current.Add(new("Ground") { Position = new(0, -.5f, 0), Scale = new(300, 1, 60), Parts = [new BoxCollider()] });
        // Guns stand from x = -100 to 98 and 1.5 high, so a wall 300 wide and 4 high lies in front
        // of each of them.
        Scenes.Current.Add(new("Wall") { Position = new(0, 2, 20), Scale = new(300, 4, 1), Parts = [new BoxCollider(), ImpactSurfaces.Of(Stuffing.Concrete)] });
        // each a little slower than the last, so that they don't all fire in the same frame
        for (int i = 0; i < Guns; i++) guns.Add(AddGun(new((i - Guns / 2) * 2, 1.5f, 0), .095f + i * .0001f));

        Measure("a frame in which 100 guns fire at ten shots a second", .5, "ms", () => Milliseconds(Fire));
        // Guns that stay silent would make the figure above look good, so fewer than ten
        // projectiles from any one of them stops the run.
        if (guns.Exists(gun => gun.lastAmountOfFiredProjectiles < 10)) throw new InvalidOperationException("Somebody doesn't fire");
        Measure("what it allocates", 0, "bytes", () => Bytes(Fire));

        // on their way for half a second
        foreach (var gun in guns) gun.weaponSettings.projectileSpeed = 28;
        // Two seconds of firing fill the air before the bullets are counted for the title below.
        for (int i = 0; i < 120; i++) Fire();
        int flying = Scenes.FindAll<projectileSystem>().Count(bullet => !bullet.projectileUsed);
        Measure($"a frame with {flying} bullets in the air, their marks and sparks", .5, "ms", () => Milliseconds(Fire));
        Measure("what they allocate", 0, "bytes", () => Bytes(Fire));
        foreach (var root in Scenes.Current.RootObjects.ToArray()) root.DestroyNow();
    }

    void Fire()
    {
        foreach (var gun in guns) gun.shootWeapon(true, true, false);
        GameLoop.Frame(1 / 60f);
    }

    static playerWeaponSystem AddGun(Vector3 place, float fireRate)
    {
        SceneObject weapon = Firearms.Pistol.Make(), eyes = new("Eyes") { Position = new(0, .1f, -.3f) };
        playerWeaponsManager manager = new()
        {
            targetToDamageLayer = Firearm.Targets, targetForScorchLayer = GameLayers.Ground, mainCameraTransform = eyes.Transform
        };
        var carried = weapon.Get<IKWeaponSystem>();
        (carried.weaponsManager, carried.weaponEnabled) = (manager, true);
        Scenes.Current.Add(new("Shooter") { Position = place, Parts = [manager, eyes, weapon] });
        // The weapon gets one frame in the scene before its state is set.
        GameLoop.Frame(1 / 60f);

        // Ignoring ammunition keeps a gun firing however many frames are measured.
        var gun = weapon.GetBelow<playerWeaponSystem>();
        (gun.weaponSettings.fireRate, gun.ignoreUseAmmoActive) = (fireRate, true);
        gun.setCurrentWeaponState(true);
        gun.setWeaponCarryState(true, false);
        gun.setWeaponAimState(true, false);
        gun.activateWeaponUpdate();
        return gun;
    }
}
