/*
 * Fires one kind of projectile after another at small scenes and checks what has become of shot
 * and target once some game time has run. Fire, or Shoot for arrows, builds the projectile, fills
 * a fresh projectileInfo from Info, hands it over with setProjectileInfo and only then calls
 * initializeProjectile. Targets stand along Z at the height of the shot, so distance divided by
 * speed tells when they are met. Comparing a component or object with null afterwards asks whether
 * the scene has destroyed it.
 */
namespace HollowHunt.Tests;

public class ProjectileKindTests : SceneTest
{
    /// <summary>
    /// Makes a new object on each call, so a test can change the settings of one shot without
    /// touching another. At speed 30 a target 5 m away is met after about .17 s.
    /// </summary>
    static projectileInfo Info() => new()
    {
        projectileSpeed = 30, targetToDamageLayer = Layers.Everything, projectileWithAbility = true, useDisableTimer = true, noImpactDisableTimer = 3,
        impactDisableTimer = .2f, projectileDamage = 10,
    };

    /// <summary>
    /// The caller's changes are made before setProjectileInfo, so they are part of what the
    /// projectile is given. The returned component is what tests later compare with null.
    /// </summary>
    static T Fire<T>(T kind, Action<projectileInfo> set = null) where T : projectileSystem
    {
        kind.abilityFunctionName = "checkObjectDetected";
        Scenes.Current.Add(new SceneObject("Projectile") { Position = new(0, 1, 0), Parts = [kind, new SceneObject("Mesh")] });
        var info = Info();
        set?.Invoke(info);
        kind.setProjectileInfo(info);
        kind.initializeProjectile();
        return kind;
    }

    /// <summary>
    /// The kinematic Body is what sets a loose box apart from a wall: the dissolving shot fades the
    /// first and leaves the second alone. Each box starts with its own Material.
    /// </summary>
    static SceneObject Box(float z, bool loose, int layer = 0)
    {
        SceneObject box = new("Box")
        {
            Layer = layer, Position = new(0, 1, z),
            Parts = [new BoxCollider(), new MeshRenderer { Mesh = new MeshBuilder().Box(default, Vector3.One).Build(), Material = new() }]
        };
        if (loose) box.Add(new Body { IsKinematic = true });
        return Add(box);
    }

    [Fact]
    public void What_a_dissolving_shot_hits_fades_and_is_gone_while_its_twin_stays_whole()
    {
        SceneObject hit = Box(5, loose: true), twin = Box(9, loose: true);
        // Both boxes share one Material before the shot, so a fade written into the shared one
        // would show on the twin as well and fail the test.
        twin.Get<MeshRenderer>().Material = hit.Get<MeshRenderer>().Material;
        var shot = Fire(new dissolveProjectile { layer = Layers.Everything, dissolveSpeed = 1, timeToDestroyObject = .9f });

        Run(.6f);
        // About .17 s of the .6 s go into the flight. The remaining .43 s at dissolveSpeed 1
        // should give an amount near .43, well within the range.
        Assert.InRange(hit.Get<MeshRenderer>().Material.GetFloat("_Amount"), .2f, .6f);
        Assert.Equal(0, twin.Get<MeshRenderer>().Material.GetFloat("_Amount"));
        // 1.4 s have now passed, more than the flight and the .9 s of timeToDestroyObject
        // together, so the box and the shot must both be gone.
        Run(.8f);
        Assert.True(hit == null && shot == null && twin != null);
    }

    [Fact]
    public void A_wall_does_not_dissolve_and_what_is_left_out_is_hit_as_ever()
    {
        var wall = Box(5, loose: false);
        Fire(new dissolveProjectile { layer = Layers.Everything });
        var target = Range.Target(new(3, 1, 5));
        // The ignore mask covers every layer, so this shot may dissolve nothing and has to do its
        // ordinary damage instead: 100 - 10 = 90.
        var ordinary = Fire(new dissolveProjectile { layer = Layers.Everything, useLayerMaskToIgnore = true, layerMaskToIgnore = Layers.Everything });
        // Moved over to x = 3 to line up with the target, while the first shot flies at the wall
        // along x = 0.
        ordinary.Transform.Position = new(3, 1, 0);

        Run(2);
        Assert.True(wall != null && wall.Get<dissolveObject>() is null);
        Assert.Equal(90, target.healthAmount);
    }

    [Fact]
    public void A_mine_waits_where_it_landed_and_is_gone_when_it_is_used_up()
    {
        Box(4, loose: false);
        var mine = Fire(new laserMine { numberOfContactsToDisable = 2 });

        // Eight seconds are far longer than both disable timers of Info (3 s and .2 s), so a mine
        // that still exists afterwards isn't taken away by them.
        Run(8);
        Assert.InRange(mine.Transform.Position.Z, 3, 4);
        // The first of two contacts must not remove it. Only the second reaches
        // numberOfContactsToDisable.
        mine.increaseNumberOfContacts();
        Run(1);
        Assert.True(mine != null);
        mine.increaseNumberOfContacts();
        Run(1);
        Assert.True(mine == null);
    }

    [Fact]
    public void Arrows_stay_in_what_they_hit_move_with_it_and_leave_a_body_after_a_while_the_last_one_first()
    {
        projectilesOnCharacterBodyManager body = new() { timeToRemoveProjectiles = 2, waitTimeBetweenProjectileRemoving = 1 };
        var target = Add(new SceneObject("Dummy")
        {
            Position = new(0, 1, 6), Parts = [new Body { IsKinematic = true }, new BoxCollider { Size = new(2, 2, 1) }, new health(), body]
        });
        // Arrows don't go through Fire because arrowProjectile is no projectile by itself: it sits
        // beside a projectileSystem, learns of the hit through the impact event and needs the same
        // Body that is among the parts.
        SceneObject Shoot(float x)
        {
            arrowProjectile arrow = new();
            arrow.mainRigidbody = new() { Mass = .05f };
            projectileSystem flight = arrow.mainProjectileSystem = new()
            {
                useEventOnImpact = true, sendObjectDetectedOnImpactEvent = true, objectDetectedOnImpactEvent = { arrow.checkObjectDetected }
            };
            var shot = Add(new SceneObject("Arrow")
            {
                Position = new(x, 1, 0),
                Parts = [flight, arrow, arrow.mainRigidbody, new SphereCollider { Radius = .01f, IsTrigger = true }, new SceneObject("Shaft")]
            });
            var info = Info();
            info.projectileWithAbility = false;
            info.useRaycastCheckingOnRigidbody = true;
            // With its own timer off, the arrow can only vanish because the body it sticks in
            // removes it.
            info.useDisableTimer = false;
            flight.setProjectileInfo(info);
            flight.initializeProjectile();
            return shot;
        }

        var first = Shoot(0);
        Run(.5f);
        var second = Shoot(.3f);
        Run(.5f);
        // The target is 1 deep around z = 6, so its near face is at 5.5, and the arrow has to rest
        // close to that.
        Assert.InRange(first.Transform.Position.Z, 5, 6.2f);
        Assert.True(first.Transform.Children[0].SceneObject.Active);
        float before = first.Transform.Position.X;
        // The target is moved by hand and not by physics. The arrow has to make the same step of 2
        // to show that it is attached.
        target.Transform.Position += new Vector3(2, 0, 0);
        Assert.Equal(before + 2, first.Transform.Position.X, .01f);

        // The first arrow is now 2.8 s old and the second 2.3 s. Both are past the 2 s limit, yet
        // only the newer one may be gone. The older follows after the wait of 1 s between
        // removals.
        Run(1.8f);
        Assert.True(second == null && first != null);
        Run(1.2f);
        Assert.True(first == null);
    }

    [Fact]
    public void A_spear_takes_whom_it_kills_to_the_next_wall_and_leaves_him_there_when_it_goes()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        var victim = Add(StandIn.Make(Survivor.Creature, new(0, 0, 5)));
        Range.Wall(new(0, 2, 14), new(20, 6, .4f));
        Run(.5f);
        var spear = Fire(new spearProjectile { layer = 1 },
            shot =>
            {
                shot.killInOneShot = true;
                // Puts the timer far beyond the 2.5 s of the run, so the spear is still there to
                // be destroyed by hand below.
                shot.noImpactDisableTimer = 20;
                shot.targetToDamageLayer = Firearm.Targets;
            });

        Run(2.5f);
        var limbs = victim.Get<ragdollActivator>();
        Assert.True(victim.Get<health>().dead && spear.surfaceFound);
        // The victim stood at z = 5 and the wall's near face is at 13.8, so a body found between
        // 12 and 14 was carried there by the spear.
        Assert.InRange(limbs.getRootMotion().Position.Z, 12, 14);
        // Removing the spear must not take the body along, and the hips must be left to physics
        // again.
        spear.destroyProjectile();
        RunFrame();
        Assert.True(limbs.getRootMotion() != null && !limbs.getHipsRigidbody().IsKinematic);
    }

    [Fact]
    public void A_cutter_kills_who_can_be_cut_and_hurts_the_rest_as_often_as_it_may()
    {
        SceneObject Stand(float z, params Component[] parts) => Add(new SceneObject("Target")
        {
            Position = new(0, 1, z), Parts = [new BoxCollider { Size = new(2, 2, .2f) }, new health { healthAmount = 100 }, .. parts]
        });
        SceneObject first = Stand(4), man = Stand(6, new surfaceToSlice { objectIsCharacter = true }),
            second = Stand(8, new surfaceToSlice { objectIsCharacter = true }), last = Stand(10);
        var cutter = Fire(new plasmaCutterProjectile
        {
            cutMultipleTimesActive = true, useCutLimit = true, cutLimit = 2, activateDamageOnSlice = true, damageAmountToApplyOnSlice = 30
        });

        Run(1);
        // The first target can't be sliced and loses 30 without using up a cut, or the second man
        // would live. The two men use up the limit of 2, so the cutter is gone before it reaches
        // the last at z = 10, although 1 s at speed 30 would take it there.
        Assert.Equal((70, true, true, 100),
            (first.Get<health>().healthAmount, man.Get<health>().dead, second.Get<health>().dead, last.Get<health>().healthAmount));
        Assert.True(cutter == null);
    }

    /// <summary>
    /// The man stands on layer 0, whose mask bit is 1. The first case slices him, the second fails
    /// by its chance of -1 and the third because a mask of 0 holds no layer.
    /// </summary>
    [Theory, InlineData(1, 100, true), InlineData(1, -1, false), InlineData(0, 100, false)]
    public void A_shot_that_slices_kills_who_can_be_cut_on_its_layers_as_often_as_it_is_set_to(int layers, float chance, bool dies)
    {
        var man = Add(new SceneObject("Man")
        {
            Position = new(0, 1, 4),
            Parts = [new BoxCollider { Size = new(2, 2, .2f) }, new health { healthAmount = 100 }, new surfaceToSlice { objectIsCharacter = true }]
        });
        Fire(new projectileSystem(), shot =>
        {
            (shot.projectileWithAbility, shot.projectileDamage) = (false, 5);
            shot.sliceObjectsDetected = true;
            shot.layerToSlice = layers;
            shot.useGeneralProbabilitySliceObjects = true;
            shot.generalProbabilitySliceObjects = chance;
        });
        Run(.5f);
        Assert.Equal(dies, man.Get<health>().dead);
        // A shot that doesn't slice still does its plain damage: 100 - 5 = 95.
        if (!dies) Assert.Equal(95, man.Get<health>().healthAmount);
    }

    [Fact]
    public void A_rocket_bursts_beside_whom_it_only_just_misses()
    {
        // The target has no collider, so the rocket can't hit it and knows of it only through
        // setEnemy.
        SceneObject target = Add(new("Target") { Position = new(1.2f, 1, 14) });
        var rocket = Fire(new projectileSystem(), info =>
        {
            info.projectileWithAbility = false;
            info.isSeeker = info.isExplosive = true;
            info.explosionRadius = 6;
            info.projectileSpeed = 42;
        });
        rocket.SceneObject.Add(new NearMiss());
        rocket.setEnemy(target);
        // Stops in the frame in which the rocket is used up, so the distance below is measured
        // where it burst. At speed 42 it needs about a third of the second allowed.
        RunUntil(() => rocket.projectileUsed, 1);
        Assert.InRange(Vector3.Distance(rocket.Transform.Position, target.Transform.Position), 0, 3);
    }
}
