/*
 * Tries the simple weapon as a turret that nobody carries. Turret builds one at the height of 1.6
 * that fires along Z, with 10 rounds in the clip, 5 in reserve and a single muzzle. The tests then
 * work it by a held trigger, by the input calls or by shootWeapon, and read ammunition, damage or
 * the names of what was fired.
 */
namespace HollowHunt.Tests;

public class SimpleWeaponTests : SceneTest
{
    static simpleWeaponSystem Turret(Action<weaponInfo> set = null)
    {
        simpleWeaponSystem turret = new()
        {
            weaponProjectile = new("Bullet") { new projectileSystem() }, layer = Layers.Everything, targetToDamageLayer = Layers.Everything,
            weaponSettings = new()
            {
                clipSize = 10, remainAmmo = 5, projectilesPerShoot = 1, projectileDamage = 10, fireRate = .1f, projectileSpeed = 100, automatic = true,
                reloadDelayThirdPerson = .5f
            },
        };
        SceneObject muzzle = new("Muzzle") { Position = new(0, 0, .5f) };
        turret.weaponSettings.projectilePosition.Add(muzzle.Transform);
        // Comes after the defaults and the muzzle, so a caller can replace them.
        set?.Invoke(turret.weaponSettings);
        Add(new("Turret") { Position = new(0, 1.6f, 0), Parts = [turret, muzzle] });
        RunFrame();
        return turret;
    }

    [Fact]
    public void A_turret_fires_as_long_as_it_is_told_and_reloads_by_itself()
    {
        var turret = Turret();
        var target = Range.Target(new(0, 1.6f, 10), new(2));
        // Raised so that the target outlives every round of the turret.
        target.healthAmount = target.maxHealthAmount = 1000;
        turret.setHoldShootWeaponState(true);
        Run(4);
        turret.setHoldShootWeaponState(false);
        Run(.5f);
        // All 10 + 5 rounds hit for 10 each: 1000 - 150 = 850. At .1 s a shot and .5 s for the
        // reload this takes about 2 of the 4 s.
        Assert.Equal((0, 0, 850), (turret.weaponSettings.clipSize, turret.weaponSettings.remainAmmo, target.healthAmount));
    }

    [Fact]
    public void Letting_go_of_the_trigger_fires_nothing()
    {
        var turret = Turret();
        turret.inputShootWeaponOnPressDown();
        Run(.5f);
        turret.inputShootWeaponOnPressUp();
        // One press costs one round, 10 - 1 = 9, even though the weapon is automatic and half a
        // second passes before the release.
        Assert.Equal(9, turret.weaponSettings.clipSize);
    }

    [Fact]
    public void What_is_put_on_it_flies_instead_of_its_own_rounds_but_once()
    {
        var turret = Turret();
        var arrow = Add(new("Arrow") { new projectileSystem() });
        List<string> fired = [];
        turret.sendProjectileEventOnFire = true;
        turret.projectileEventOnFire.AddListener(projectile => fired.Add(projectile.Name));
        turret.addExternalProjectileToFire(arrow);
        for (int i = 0; i < 2; i++)
        {
            turret.shootWeapon(true);
            Run(.2f);
        }
        // The arrow flies first under its own name and is used up by that. The second shot is a
        // numbered copy of the turret's bullet.
        Assert.Equal(["Arrow", "Bullet (1)"], fired);
    }
}
