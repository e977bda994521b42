/*
 * Lets grenades fly, burst and be thrown back in small simulated scenes, where time passes as Run,
 * RunFrame and RunUntil let it. The first test plays a whole throw in a yard, from the key press
 * to the pool that hands the grenade out again. The other two lay a floor, spawn a grenade at a
 * chosen spot and start it by hand, then watch a car or a player beside it.
 */
namespace HollowHunt.Tests;

public class GrenadeTests : SceneTest
{
    [Fact]
    public void A_grenade_flies_where_its_thrower_looks_lies_until_its_fuse_is_burnt_and_throws_the_crates_about()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Pit", () => Yard.Build(new Guide(), new Grenades())));
        Scenes.Load(0);
        Run(.6f);
        var thrower = Scenes.Find<GuidedTour>();
        // Positions are read in this corner's own axes. The thrower stands at Z 5 and looks along
        // Z, so the 8 to 18 asked for below mean 3 to 13 ahead of him.
        var pit = Scenes.FindAll<CornerMark>().Find(c => c.exhibit is Grenades).Transform;
        thrower.Transform.SetPose(pit.ToWorldPoint(new(0, 0, 5)), pit.Rotation);
        thrower.Get<playerController>().playerCameraGameObject.Transform.Rotation = pit.Rotation;
        Run(.3f);
        var crates = Scenes.FindAll<Body>().FindAll(b => b.SceneObject.Name == "Box");
        // ConvertAll keeps the order, so before[i] is where crates[i] stood ahead of the throw.
        var before = crates.ConvertAll(c => c.Position);

        Devices.Press(KeyCode.B);
        Run(.2f);
        // Holding the key throws nothing yet; the grenade appears once it is let go.
        Assert.Null(Scenes.Find<projectileSystem>());
        Devices.Release(KeyCode.B);
        RunUntil(() => Scenes.Find<projectileSystem>() != null, 1);
        var grenade = Scenes.Find<projectileSystem>();
        Run(1.8f);
        Assert.InRange(pit.ToLocalPoint(grenade.Transform.Position).Z, 8, 18);
        Assert.InRange(grenade.Transform.Position.Y, 0, 1.5f);
        Assert.False(grenade.isProjectileUsed());

        Run(1.6f);
        Assert.Contains(crates, crate => Vector3.Distance(crate.Position, before[crates.IndexOf(crate)]) > 1.5f);
        Assert.False(thrower.Get<health>().dead);
        // It has to go inactive before the second throw, since the checks after that look at this
        // same reference and so prove the reuse.
        RunUntil(() => !grenade.SceneObject.Active, 5);

        // the next one comes from the pool, and flies as well
        Devices.Press(KeyCode.B);
        RunFrame();
        Devices.Release(KeyCode.B);
        Run(1);
        Assert.True(grenade.SceneObject.Active && !grenade.isProjectileUsed());
        Assert.True(pit.ToLocalPoint(grenade.Transform.Position).Z > 8);
    }

    [Fact]
    public void A_grenade_shoves_a_car_and_throws_it_nowhere()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        var car = Add(Estate.Make());
        Run(.6f);
        var flight = Qorvel_PoolingSystem.Spawn(Explosives.Grenade, new(1.4f, .05f, .8f), Quaternion.Identity).Get<projectileSystem>();
        // No thrower has handled this grenade, so the test makes the three calls that ready and
        // start it, in this order.
        flight.checkToResetProjectile();
        flight.initializeProjectile();
        flight.checkExplodeProjectile();
        float high = 0;
        // Fifty steps of .1 cover 5 seconds. The peak is kept because a car that flew up and
        // landed again would not show it at the end.
        for (int i = 0; i < 50; i++)
        {
            Run(.1f);
            high = MathF.Max(high, car.Transform.Position.Y);
        }
        Assert.True(flight.isProjectileUsed());
        Assert.True(car.Transform.Position.Length() < 4 && high < 2.5f, $"{car.Transform.Position} {high}");
    }

    [Fact]
    public void A_grenade_that_lies_at_somebodys_feet_can_be_thrown_back_before_it_bursts()
    {
        Capability[] capabilities = [new Grenades()];
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        Add(Controls.Manager(capabilities));
        Add(new("Game") { new gameManager() });
        var player = Add(PlayerTemplate.Make(capabilities: capabilities)).GetBelow<playerController>().SceneObject;
        Run(.6f);
        var grenade = Qorvel_PoolingSystem.Spawn(Explosives.Grenade, new(.6f, .05f, .8f), Quaternion.Identity);
        var flight = grenade.Get<projectileSystem>();
        flight.checkToResetProjectile();
        flight.initializeProjectile();
        flight.checkExplodeProjectile();
        var own = player.GetBelow<getObjectFromInventorySystem>();
        var message = Scenes.FindObject("Grenade near").Transform.Children[0].SceneObject;
        Run(1);
        Assert.Equal((1, true), (own.extraInventoryObjectAmount, message.Active));

        Devices.Press(KeyCode.B);
        RunFrame();
        Devices.Release(KeyCode.B);
        Run(1);
        Assert.True(grenade.Transform.Position.Z > 6);
        Assert.Equal((0, false), (own.extraInventoryObjectAmount, message.Active));
        Assert.Equal(player, flight.currentProjectileInfo.owner);
        Run(1);
        Assert.True(flight.isProjectileUsed() && !player.Get<health>().dead);
        // A second projectile would mean that the press had thrown a new grenade and not the one
        // at his feet.
        Assert.Single(Scenes.FindAll<projectileSystem>());
    }
}
