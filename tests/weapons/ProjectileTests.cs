/*
 * Shoots with the complete weapon that Range sets up and checks what the projectiles do on their
 * way and after they hit. Each test changes the weapon's settings in the callback given to Range,
 * places targets or walls, presses the trigger and lets game time run. Range gives 10 damage a
 * shot, and targets start with 100 health, so most results can be read as a number of hits.
 */
namespace HollowHunt.Tests;

public class ProjectileTests : SceneTest
{
    static float[] HealthOf(params health[] targets) => Array.ConvertAll(targets, target => target.healthAmount);

    /// <summary>
    /// The same outcome is asked of a shot that hits at once by raycast and of one that flies at
    /// speed 100.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_bullet_that_goes_through_stops_in_the_last_it_may_hit(bool atOnce)
    {
        Range range = new(gun =>
        {
            gun.useRayCastShoot = atOnce;
            gun.projectileSpeed = 100;
            gun.breakThroughObjects = true;
            // Two impacts are allowed for three targets in a row, so the third must keep its 100.
            gun.numberOfImpacts = 2;
        });
        health near = Range.Target(new(0, 1.6f, 5)), behind = Range.Target(new(0, 1.6f, 8)), last = Range.Target(new(0, 1.6f, 11));
        range.Press();
        Run(.5f);
        Assert.Equal([90, 90, 100], HealthOf(near, behind, last));
    }

    [Fact]
    public void A_grenade_bursts_after_its_fuse_and_only_once()
    {
        Range range = new(gun =>
        {
            // The projectile itself does no damage here, so a loss of 25 can only come from the
            // explosion.
            gun.useRayCastShoot = false;
            (gun.projectileSpeed, gun.projectileDamage) = (30, 0);
            gun.isExplosive = true;
            gun.explosionRadius = 4;
            gun.explosionDamage = 25;
            (gun.useExplosionDelay, gun.explosionDelay) = (true, 1);
        });
        var target = Range.Target(new(2, 1.6f, 10));
        // The wall stops the grenade at about z = 10.4. The target stands 2 to the side, out of
        // the line of fire but within the radius of 4.
        Range.Wall(new(0, 1.6f, 10.5f), new(3, 3, .2f));
        range.Press();
        Run(1);
        Assert.Equal(100, target.healthAmount);
        // Runs well past the fuse. A second burst would leave 50 instead of 75.
        Run(2);
        Assert.Equal(75, target.healthAmount);
    }

    [Fact]
    public void An_arrow_stays_in_who_it_hit_moves_with_him_and_falls_from_him_as_he_dies()
    {
        Range range = new(gun =>
        {
            gun.useRayCastShoot = false;
            gun.projectileSpeed = 40;
            gun.adhereToSurface = gun.ignoreSetProjectilePositionOnImpact = true;
            // Long timers keep the arrow from disappearing before the target dies.
            gun.impactDisableTimer = gun.noImpactDisableTimer = 60;
            gun.scorchRayCastDistance = 2;
        });
        var target = Range.Target(new(0, 1.6f, 10));
        target.SceneObject.Add(new Body { IsKinematic = true });
        range.Press();
        Run(1);
        var arrow = Scenes.FindAll<projectileSystem>().Single();
        target.Transform.Position += new Vector3(0, 0, 5);
        Assert.True(arrow.Transform.IsBelow(target.Transform));
        // The near face of the target was at 9.5 and has been moved by 5, which puts the arrow at
        // 14.5.
        Assert.Equal(14.5f, arrow.Transform.Position.Z, .3f);
        // The arrow object still exists after the death and is only inactive, which is why its
        // SceneObject can be asked.
        applyDamage.killCharacter(target.SceneObject);
        Run(.1f);
        Assert.False(arrow.SceneObject.ActiveInScene);
    }

    [Fact]
    public void A_shield_catches_what_is_shot_at_it_and_sends_it_back_to_who_fired_it()
    {
        Range range = new(gun => (gun.useRayCastShoot, gun.projectileSpeed) = (false, 40));
        armorSurfaceSystem shield = new();
        Scenes.Current.Add(new("Guard")
        {
            Position = new(0, 1.6f, 10),
            Parts = [new SceneObject("Shield") { Layer = GameLayers.Armor, Parts = [new BoxCollider { IsTrigger = true, Size = new(2, 2, .2f) }, shield] }]
        });
        var behind = Range.Target(new(0, 1.6f, 12));
        range.Press();
        Run(1);
        Assert.True(shield.thereAreProjectilesStored());
        // The target stands 2 behind the shield, so full health means that the shot was stopped
        // and not merely noted.
        Assert.Equal(100, behind.healthAmount);
        shield.throwProjectilesStored(Vector3.Zero);
        Run(1.5f);
        // The shot comes back with its own damage of 10 and costs the shooter that much.
        Assert.Equal(90, range.Shooter.GetBelow<health>().healthAmount);
    }

    [Fact]
    public void Only_the_latest_shells_lie_about_and_they_go_too()
    {
        Range range = new(gun =>
        {
            // A clip of 100 lets 14 shots pass without a reload. The .12 s between presses exceed
            // the fire rate of .1, so no press is swallowed.
            gun.clipSize = 100;
            gun.shell = new("Shell") { new weaponShellSystem() };
            gun.maxAmountOfShellsBeforeRemoveThem = 10;
        });
        range.Settings.shellPosition.Add(range.Muzzle);
        for (int i = 0; i < 14; i++)
        {
            range.Press();
            Run(.12f);
        }
        // 14 shots leave 10 shells, so the surplus of 4 is already gone. The rest must go with
        // time, without further shots.
        Assert.Equal(10, Scenes.FindAll<weaponShellSystem>().Count);
        Run(3.2f);
        Assert.Empty(Scenes.FindAll<weaponShellSystem>());
    }
}
