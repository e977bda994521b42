/*
 * Shoots arrows from a test range and checks where they end up, in a wall or in a character's
 * body. Arrow builds the projectile and Archer a Range that launches it. The tests press the
 * trigger and let simulated time pass with Run.
 */
namespace HollowHunt.Tests;

public class StuckProjectileTests : SceneTest
{
    static SceneObject Arrow()
    {
        // Made before the projectile, whose impact event has to hold this arrow's
        // checkObjectDetected.
        arrowProjectile arrow = new();
        projectileSystem projectile = new()
        {
            useEventOnImpact = true, sendObjectDetectedOnImpactEvent = true, objectDetectedOnImpactEvent = { arrow.checkObjectDetected }
        };
        return new("Arrow") { projectile, arrow, new Body(), new SphereCollider { Radius = .02f, IsTrigger = true }, new SceneObject("Shaft") };
    }

    static Range Archer(SceneObject arrow, float speed)
    {
        Range range = new(gun =>
        {
            gun.useRayCastShoot = false;
            gun.projectileSpeed = speed;
            gun.useGravityOnLaunch = gun.useRaycastCheckingOnRigidbody = true;
            gun.noImpactDisableTimer = 60;
        });
        range.Weapon.weaponProjectile = arrow;
        return range;
    }

    [Fact]
    public void An_arrow_leads_with_its_tip_and_stays_where_it_hits()
    {
        var range = Archer(Arrow(), 15);
        Range.Wall(new(0, 0, 12), new(20, 8, .2f));
        range.Press();
        Run(.6f);
        var arrow = Scenes.FindAll<projectileSystem>().Single();
        // Measured in flight: .6 seconds at 15 units a second is about 9 units, short of the wall.
        Assert.InRange(Vector3.Angle(arrow.Transform.Forward, arrow.mainRigidbody.Velocity), 0, 12);
        Assert.True(arrow.Transform.Forward.Y < -.1f);
        Run(5);
        // The wall's near face is its centre at 12 less half its depth of .2, so 11.9.
        Assert.Equal(11.9f, arrow.Transform.Position.Z, .15f);
        Assert.True(arrow.SceneObject.ActiveInScene && arrow.bulletMesh.Active);
    }

    [Fact]
    public void Arrows_in_somebody_go_one_after_another_once_he_is_left_alone_and_can_be_shot_again()
    {
        var range = Archer(Arrow(), 40);
        projectilesOnCharacterBodyManager body = new();
        var target = Range.Target(new(0, 1.6f, 6));
        target.SceneObject.Add(body);
        target.SceneObject.Add(new Body { IsKinematic = true });
        for (int i = 0; i < 3; i++)
        {
            range.Press();
            Run(1);
        }
        // A stuck arrow is found as a child of the target, so it has to be attached to it.
        int Stuck() => target.Transform.Children.Count(child => child.SceneObject.Name.StartsWith("Arrow"));
        Assert.Equal((3, 70), (Stuck(), target.healthAmount));
        Run(3.5f);
        // The last arrow flew about 4.5 seconds ago. The first one goes within the next second,
        // the other two within 4.5 more.
        Assert.Equal(3, Stuck());
        Run(1);
        Assert.Equal(2, Stuck());
        Run(4.5f);
        Assert.Equal(0, Stuck());
        range.Press();
        Run(.5f);
        Assert.Equal((1, 60), (Stuck(), target.healthAmount));

        // hidden meanwhile
        target.SceneObject.Active = false;
        Run(.2f);
        target.SceneObject.Active = true;
        Run(5.5f);
        Assert.Equal(0, Stuck());

        // gone by itself, and shot elsewhere
        range.Press();
        Run(1);
        // The arrow vanishes without the body's doing, which must not upset the later removal.
        Scenes.FindAll<arrowProjectile>().Single().mainProjectileSystem.destroyProjectile();
        target.Transform.Position += new Vector3(5, 0, 0);
        Range.Wall(new(0, 0, 12), new(4, 8, .2f));
        range.Press();
        // Longer than arrows last in a body, yet the one in the wall has to remain.
        Run(6);
        Assert.Equal(11.9f, Scenes.FindAll<arrowProjectile>().Single().Transform.Position.Z, .15f);
    }
}
