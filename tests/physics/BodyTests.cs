namespace HollowHunt.Tests;

public class BodyTests : SceneTest
{
    [Fact]
    public void A_box_falls_lies_still_and_sleeps()
    {
        Add(new("floor") { new BoxCollider { Size = new(20, 1, 20) } });
        var box = Add(new("box") { new Body(), new BoxCollider() });
        box.Transform.Position = new(0, 4, 0);
        Run(.2f);
        Assert.InRange(box.Transform.Position.Y, 3.7f, 3.9f);
        Run(4);
        Assert.InRange(box.Transform.Position.Y, .98f, 1.01f);
        Assert.True(box.Get<Body>().IsSleeping);
    }
}
