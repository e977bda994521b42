/*
 * Puts each known firearm through one full cycle: empty the magazine, reload, fire again. Names
 * supplies the theory with the name of each arm, and the test finds the arm by it, builds a
 * shooter and a target 12 ahead, and compares rounds, damage and shells with the weapon's own
 * settings.
 */
namespace HollowHunt.Tests;

public class FirearmTests : SceneTest
{
    /// <summary>
    /// Names must be unique, because Single throws when two arms share one.
    /// </summary>
    static readonly Firearm[] arms = [.. Firearms.All.Append(MoreFirearms.ZipGun).DistinctBy(arm => arm.Thing.Name)];

    public static TheoryData<string> Names => [.. arms.Select(arm => arm.Thing.Name)];

    [Theory, MemberData(nameof(Names))]
    public void Every_gun_empties_its_magazine_hits_loads_again_and_leaves_its_cases_behind(string name)
    {
        var weapon = arms.Single(arm => arm.Thing.Name == name).Make();
        SceneObject eyes = new("Eyes");
        playerWeaponsManager manager = new() { targetToDamageLayer = Firearm.Targets, mainCameraTransform = eyes.Transform };
        var carried = weapon.Get<IKWeaponSystem>();
        (carried.weaponsManager, carried.weaponEnabled) = (manager, true);
        Scenes.Current.Add(new("Shooter") { Position = new(0, 1.6f, 0), Parts = [manager, eyes, weapon] });
        health target = new() { healthAmount = 10000 };
        Scenes.Current.Add(new("Target") { Position = new(0, 1.6f, 12), Parts = [target, new BoxCollider { Size = new(2, 2, .5f) }] });
        RunFrame();

        var gun = weapon.GetBelow<playerWeaponSystem>();
        var settings = gun.weaponSettings;
        gun.setWeaponAimState(true, false);
        gun.setCurrentWeaponState(true);
        gun.setWeaponCarryState(true, false);
        gun.activateWeaponUpdate();
        // Read before the first shot, as clipSize counts down while firing.
        int rounds = settings.clipSize;
        // Ends with the first shot after the reload, or after 480 frames. With 6 rounds of one
        // projectile it stops at the seventh.
        for (int frame = 0; frame < 60 * 8 && gun.lastAmountOfFiredProjectiles <= rounds * settings.projectilesPerShoot; frame++)
        {
            gun.shootWeapon(true, true, false);
            RunFrame();
        }
        Run(1);

        Assert.InRange(settings.clipSize, 0, rounds - 1);
        // An explosive shot counts once, however many projectiles it has. With 5 rounds of 10
        // damage, six shots must do at least 57 of 60.
        float each = settings.isExplosive ? settings.explosionDamage : settings.projectileDamage * settings.projectilesPerShoot;
        Assert.True(10000 - target.healthAmount >= each * (rounds + 1) * .95f, $"{10000 - target.healthAmount} of {each * (rounds + 1)}");
        Assert.Equal(settings.shell != null, Scenes.FindAll<weaponShellSystem>().Any());
    }
}
