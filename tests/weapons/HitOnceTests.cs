/*
 * Sends five projectiles in turn at a pacing target and compares what each one takes from health
 * and shield together. The local Fire builds a projectile, hands it its record, starts it, lets
 * time pass and notes the loss, while last keeps the newest one for later checks. The target is
 * carried over from shot to shot, so shield that one shot uses up is missing for the next.
 */
namespace HollowHunt.Tests;

public class HitOnceTests : SceneTest
{
    /// <summary>
    /// Keeps x within .5 of the middle and z between 8 and 10. The plate is 3 wide, so at the
    /// farthest it still reaches from -1 to 1 across the line of fire at x = 0.
    /// </summary>
    sealed class Paces : Behaviour
    {
        protected override void OnPhysicsStep() => Transform.Position = new(MathF.Sin(Time.Now * 2) * .5f, 1, 9 + MathF.Sin(Time.Now * 1.3f));
    }

    /// <summary>One body behind a plate and a shield, on the move, and everything that flies at it in turn.</summary>
    [Fact]
    public void A_bullet_an_arrow_a_rocket_and_a_grenade_each_do_what_their_records_say_and_only_once()
    {
        shieldSystem shield = new() { useShield = true, shieldAmount = 60 };
        health life = new() { healthAmount = 500, useShield = true, mainShieldSystem = shield };
        shield.mainHealth = life;
        armorSurfaceSystem armor = new();
        SceneObject knight = new("Knight") { new Body { IsKinematic = true }, new BoxCollider { Size = new(3, 2, .6f) }, life, new Paces() };
        characterDamageReceiver chest = new();
        chest.setCharacter(knight, life);
        SceneObject plate = new("Plate")
        {
            Layer = Layers.Find("Armor Surface"), Position = new(0, 0, -.6f), Parts = [new BoxCollider { Size = new(3, 2, .1f) }, armor, chest]
        };
        knight.Add(plate);
        Add(knight);
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        Run(.1f);
        // Counted as one sum, so a hit that empties the shield and goes on into health still shows
        // its full damage.
        float Left() => life.healthAmount + shield.shieldAmount;

        List<(string, float)> lost = [];
        projectileSystem last = null;
        void Fire(string name, Component[] parts, Action<projectileInfo> set, float wait)
        {
            float before = Left();
            last = parts.OfType<projectileSystem>().Single();
            Add(new SceneObject(name) { Position = new(0, 1.2f, 0), Parts = [.. parts, new SceneObject("Mesh")] });
            projectileInfo info = new()
            {
                targetToDamageLayer = Layers.Everything, projectileCanBeDeflected = false, projectileSpeed = 40, useDisableTimer = true,
                noImpactDisableTimer = 5, impactDisableTimer = .1f, scorchRayCastDistance = 1
            };
            set(info);
            // The case's own values have gone over the defaults by now, and the projectile gets
            // its record before it is started.
            last.setProjectileInfo(info);
            last.initializeProjectile();
            Run(wait);
            lost.Add((name, before - Left()));
        }

        Fire("Caught bullet", [new projectileSystem()], shot => (shot.projectileDamage, shot.projectileCanBeDeflected) = (10, true), .6f);
        Assert.Same(last, armor.projectilesStored.Single());
        // At 900 the 9 m or so are crossed in about .01 s, so a check of nothing but where the
        // bullet is at each step could miss the thin plate.
        Fire("Bullet", [new projectileSystem()], shot => (shot.projectileDamage, shot.projectileSpeed) = (12, 900), .6f);
        arrowProjectile arrow = new();
        Fire("Arrow", [new projectileSystem
        {
            useEventOnImpact = true, sendObjectDetectedOnImpactEvent = true, objectDetectedOnImpactEvent = { arrow.checkObjectDetected }
        },
            arrow, new Body { Mass = .05f }, new SphereCollider { Radius = .01f, IsTrigger = true }],
            shot => (shot.projectileDamage, shot.useRaycastCheckingOnRigidbody) = (25, true), 1);
        Assert.True(arrow.Transform.IsBelow(knight.Transform));
        Fire("Rocket", [new projectileSystem()],
            shot =>
            {
                shot.isExplosive = true;
                (shot.explosionRadius, shot.explosionDamage) = (4, 40);
                shot.projectileSpeed = 60;
            }, .8f);
        Fire("Grenade", [new projectileSystem(), new Body { Mass = .4f, Velocity = new(0, 3, 14) }, new SphereCollider { Radius = .05f }],
            shot =>
            {
                shot.launchProjectile = shot.isExplosive = shot.useExplosionDelay = true;
                shot.explosionDelay = 1.2f;
                shot.explosionRadius = 8;
                shot.explosionDamage = 30;
            }, 0);
        // Fire waited 0 s, so its entry for the grenade is of no use yet. The delay of 1.2 s
        // starts here, whole is read after that, and the entry is replaced with the loss over the
        // next 2.5 s.
        last.checkExplodeProjectile();
        float whole = Left();
        Run(2.5f);
        lost[^1] = ("Grenade", whole - Left());
        Assert.Equal([("Caught bullet", 0), ("Bullet", 12), ("Arrow", 25), ("Rocket", 40), ("Grenade", 30)], lost);
        // The losses add up to 107 and the shield began with 60, so it is empty and 47 came out of
        // health.
        Assert.Equal(0, shield.shieldAmount);
        Assert.Equal([last.SceneObject == null], [true]);
    }
}
