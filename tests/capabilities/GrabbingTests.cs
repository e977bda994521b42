namespace HollowHunt.Tests;

public class GrabbingTests : SceneTest
{
    readonly playerController legs;
    readonly grabObjects hands;
    readonly Transform corner;

    public GrabbingTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Corner", () => Yard.Build(new Guide(), new Carrying())));
        Scenes.Load(0);
        Run(.8f);
        legs = Scenes.Find<GuidedTour>().Get<playerController>();
        hands = legs.Get<grabObjects>();
        corner = Scenes.FindAll<CornerMark>().Find(c => c.capability is Carrying).Transform;
    }

    static void Press(float seconds)
    {
        Devices.Press(KeyCode.Mouse1);
        Run(seconds);
        Devices.Release(KeyCode.Mouse1);
        RunFrame();
    }

    void StandBefore(Transform thing, float away = 1)
    {
        var ahead = corner.Forward;
        legs.Transform.SetPose(thing.Position.WithY(0) - ahead * away, corner.Rotation);
        legs.playerCameraGameObject.Transform.Rotation = corner.Rotation;
        Run(.3f);
    }

    static List<grabPhysicalObjectSystem> Loads(string name) => Scenes.FindAll<grabPhysicalObjectSystem>().FindAll(l => l.SceneObject.Name == name);

    [Fact]
    public void A_crate_is_carried_before_the_chest_slows_its_carrier_and_is_put_down_again()
    {
        var crate = Loads("Crate").Find(c => c.Transform.Position.Y > .4f);
        StandBefore(crate.Transform);
        Press(.1f);
        Assert.Equal(crate.SceneObject, hands.objectHeld);
        Run(.9f);
        var place = legs.Transform.ToLocalPoint(crate.Transform.Position);
        Assert.True(place.Y is > .9f and < 1.3f && place.Z is > .5f and < 1.1f, $"at {place}");
        Devices.Press(KeyCode.C);
        Run(.2f);
        Devices.Release(KeyCode.C);
        Assert.False(legs.crouching);

        Press(.1f);
        Run(1.5f);
        Assert.Null(hands.objectHeld);
        Assert.True(crate.Transform.Position.Y < .8f && !crate.Get<Body>().IsKinematic);
        Assert.Equal((false, false, false, 0), (legs.crouchInputPaused, legs.runInputPaused, legs.jumpInputPaused, legs.playerStatusID));
        Assert.Equal(Carryable.Tag, crate.SceneObject.Tag);
    }
}
