namespace HollowHunt.Tests;

public class LiftTests : HouseTest
{
    elevatorSystem lift;

    void Begin()
    {
        Visit(new Nothing());
        lift = Scenes.Find<elevatorSystem>();
    }

    sealed class Nothing : HouseRoom
    {
        public override string Name => "Empty";
        public override void Build(Site at) { }
    }

    void Ride(int floor)
    {
        var panel = Scenes.Find<elevatorFloorsPanel>();
        Use(panel.SceneObject);
        Run(1);
        Assert.True(visitor.usingDevice);
        panel.floorButtonList[floor].Get<Button>().Click();
        RunUntil(() => lift.moving, 6);
    }

    [Fact]
    public void It_comes_when_it_is_called_and_takes_a_visitor_up_and_down()
    {
        Begin();
        Walk(new Vector3(.9f, 0, 2.3f));
        Use(lift.floors[0].floorButton);
        RunUntil(() => lift.insideElevatorDoorSystem.isDoorOpened(), 4);
        Walk(new(0, 0, 2.4f), new(0, 0, 0));
        Ride(1);
        Assert.False(visitor.usingDevice);
        RunUntil(() => !lift.moving && lift.insideElevatorDoorSystem.isDoorOpened(), 12);
        Assert.InRange(visitor.Transform.Position.Y, House.Storey - .05f, House.Storey + .1f);
        Walk(new Vector3(0, 0, 4));
        Assert.InRange(visitor.Transform.Position.Y, House.Storey - .05f, House.Storey + .1f);
        RunUntil(() => lift.floors[1].outsideElevatorDoorSystem.isDoorClosed(), 6);
    }
}
