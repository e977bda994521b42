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
        var pit = Scenes.FindAll<CornerMark>().Find(c => c.capability is Grenades).Transform;
        thrower.Transform.SetPose(pit.ToWorldPoint(new(0, 0, 5)), pit.Rotation);
        thrower.Get<playerController>().playerCameraGameObject.Transform.Rotation = pit.Rotation;
        Run(.3f);
        var crates = Scenes.FindAll<Body>().FindAll(b => b.SceneObject.Name == "Box");
        var before = crates.ConvertAll(c => c.Position);

        Devices.Press(KeyCode.B);
        Run(.2f);
        Assert.Null(Scenes.Find<projectileSystem>());
        Devices.Release(KeyCode.B);
        RunUntil(() => Scenes.Find<projectileSystem>() != null, 1);
        var grenade = Scenes.Find<projectileSystem>();
        Run(1.8f);
        Assert.InRange(pit.ToLocalPoint(grenade.Transform.Position).Z, 8, 18);
        Assert.InRange(grenade.Transform.Position.Y, 0, 1.5f);
        Assert.False(grenade.isProjectileUsed());

        Run(1.2f);
        Assert.Contains(crates, crate => Vector3.Distance(crate.Position, before[crates.IndexOf(crate)]) > 1.5f);
        Assert.False(thrower.Get<health>().dead);
        RunUntil(() => !grenade.SceneObject.Active, 5);

        // the next one comes from the pool, and flies as well
        Devices.Press(KeyCode.B);
        RunFrame();
        Devices.Release(KeyCode.B);
        Run(1);
        Assert.True(grenade.SceneObject.Active && !grenade.isProjectileUsed());
        Assert.True(pit.ToLocalPoint(grenade.Transform.Position).Z > 8);
    }
}
