/*
 * Plays three tools on loose crates: the joining of two things, a black hole projectile and a
 * push. The tests place their crates with Crate, activate the component in question, let frames
 * pass and then read positions, speeds and gravity. Fire takes a black hole through its launch,
 * where the order counts: into the scene, one frame, settings, start.
 */
namespace HollowHunt.Tests;

public class ObjectPowerTests : SceneTest
{
    readonly Transform eyes = Add(new("Eyes") { Position = new(0, 1, 0) }).Transform;

    /// <summary>
    /// Without gravity a crate stays where it is put until something moves it, and its faces lie
    /// half a metre from its centre.
    /// </summary>
    static SceneObject Crate(Vector3 place, params Component[] parts) =>
        Add(new("Crate") { Position = place, Parts = [new Body { Mass = 5, UseGravity = false }, new BoxCollider { Size = new(1) }, .. parts] });

    [Theory, InlineData(true), InlineData(false)]
    public void A_crate_is_pulled_to_a_wall_and_keeps_what_it_had(bool watched)
    {
        checkCollisionType own = new();
        var crate = Crate(new(-3, 1, 6), watched ? [own] : []);
        Add(new("Wall") { Position = new(4, 1, 6), Parts = [new BoxCollider { Size = new(1, 4, 4) }] });
        joinObjectsPower joins = new() { layer = 1, mainCameraTransform = eyes };
        Add(new("Power") { joins });
        RunFrame();
        // The first look picks the crate and the second the wall, so the pull has both its ends
        // after two activations.
        foreach (var place in (Vector3[])[new(-3, 1, 6), new(4, 1, 6)])
        {
            eyes.LookAt(place);
            joins.activatePower();
        }
        Run(.2f);
        Assert.True(joins.joinObjects && crate.Transform.Position.X > -2.8f);
        Run(2);
        Assert.False(joins.joinObjects);
        // The wall's near face is at x = 4 - .5 = 3.5, so a crate that touches it has its centre
        // at 3; the rest of the range allows for a rebound.
        Assert.InRange(crate.Transform.Position.X, 1.5f, 3.2f);
        Assert.Null(crate.Get<launchedObjects>());
        // A checkCollisionType that the crate had before must survive the pull, and a crate that
        // had none must end without one.
        Assert.Equal(watched ? own : null, crate.Get<checkCollisionType>());
    }

    [Theory, InlineData("closes"), InlineData("is destroyed"), InlineData("makes way for another")]
    public void What_a_black_hole_holds_falls_again_when_it(string how)
    {
        var body = Crate(new(0, 3, 12)).Get<Body>();
        body.UseGravity = true;
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] });
        var hole = Fire();
        RunUntil(() => hole.rigidbodiesToAbsorve.Count > 0, 3);
        Run(.5f);
        Assert.False(body.UseGravity);
        Assert.InRange(Vector3.Distance(body.Position, hole.Transform.Position), 0, 3);
        if (how == "is destroyed") hole.SceneObject.Destroy();
        if (how == "makes way for another") Fire();
        // Closing takes its time, while a hole that is destroyed or replaced has to let go within
        // .1 s.
        Run(how == "closes" ? 2.5f : .1f);
        Assert.True(body.UseGravity);
    }

    /// <summary>
    /// The hole starts 7 m from the crate, within its radius of 8.
    /// </summary>
    static blackHoleProjectile Fire()
    {
        blackHoleProjectile hole = new()
        {
            abilityFunctionNameAtStart = nameof(blackHoleProjectile.activateProjectileAbility), getObjectsRadius = 8, blackHoleAttractionForce = 30,
            minDistanceToStopAttraction = 1, tagToLocate = ["Untagged"], stopBulletTimer = .3f, timeToOpenBlackHoleAfterShoot = .2f, timeToCloseBlackHole = 2,
            blackHoleDuration = 2.2f
        };
        Add(new("Hole") { Position = new(0, 3, 5), Parts = [hole, new Body(), new SphereCollider { Radius = .1f, IsTrigger = true }] });
        RunFrame();
        hole.setProjectileInfo(new() { projectileWithAbility = true, projectileSpeed = 10, targetToDamageLayer = Layers.Everything });
        hole.initializeProjectile();
        return hole;
    }

    [Fact]
    public void A_push_moves_what_is_before_one_once_and_nobody_twice()
    {
        SceneObject self = Add(new("Somebody"));
        var (ahead, behind) = (Crate(new(0, 0, 2)), Crate(new(0, 0, -2)));
        pushObjectsPower push = new()
        {
            layer = 1, playerGameObject = self, pushObjectsFromPlayerForwardDirection = true, checkIfObjectInFrontOfPlayer = true,
                useCustomPushCenterDistance = true,
            pushCenterDistance = 4, forceToApply = 6, forceMode = ForceMode.Impulse, applyForceToFoundObjectsOnlyOnce = true
        };
        Add(new("Power") { push });
        RunFrame();
        for (int i = 0; i < 2; i++)
        {
            push.activatePower();
            RunFrame();
        }
        // If the second activation counted too, the speed would be about 12.
        Assert.Equal(6, ahead.Get<Body>().Velocity.Z, .3f);
        Assert.Equal(0, behind.Get<Body>().Velocity.Length(), .01f);
    }
}
