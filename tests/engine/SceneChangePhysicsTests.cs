namespace HollowHunt.Tests;

public class SceneChangePhysicsTests : SceneTest
{
    [Fact]
    public void Nothing_of_a_place_is_left_in_the_next()
    {
        Scenes.BuildList.Add(new("Here", () => [new("Walls") { new BoxCollider(), new BoxCollider { Center = new(2, 0, 0) }, new SphereCollider() }]));
        Scenes.BuildList.Add(new("Elsewhere", () => []));
        Scenes.Load("Here");
        Run(.1f);
        Physics.Gravity = Vector3.UnitX;
        Time.SetPace(Scenes.FindObject("Walls"), .2f);
        Scenes.Load("Elsewhere");
        Run(.1f);
        Assert.Equal((-9.81f, 1), (Physics.Gravity.Y, Time.Scale));
        List<Collider> found = [];
        Physics.OverlapSphere(Vector3.Zero, 50, found);
        Assert.Empty(found);
    }
}
