/*
 * Tests the lift in a house without furnished rooms: calling it, choosing a floor, riding, its
 * doors, and what becomes of passengers when a ride is disturbed. Begin builds the house and fills
 * the lift field, so it comes before anything that reads it; StandInside calls it itself. Ride
 * returns when the lift sets off, not when it arrives, so a test that needs the arrival waits for
 * it separately.
 */
namespace HollowHunt.Tests;

public class LiftTests : HouseTest
{
    elevatorSystem lift;

    void Begin()
    {
        Visit(new Nothing());
        lift = Scenes.Find<elevatorSystem>();
    }

    /// <summary>
    /// Builds nothing, which leaves only what the house itself brings along, the lift among it.
    /// </summary>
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
        // Waits for the start only, so the caller can still look at the lift on its way.
        RunUntil(() => lift.moving, 6);
    }

    [Theory, InlineData("pad X", "pad A"), InlineData("key E", "key Enter")]
    public void The_other_floor_is_chosen_for_whoever_has_no_mouse(string use, string press)
    {
        Begin();
        Play($"at 0 .05 .2 90\n wait .8\n {use}\n wait 1.2\n {press}");
        RunUntil(() => lift.moving, 6);
        // Choosing a floor also ends the use of the panel, so the passenger isn't held by it
        // during the ride.
        Assert.False(visitor.usingDevice);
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
        // Standing still isn't enough, as the walk that follows leads out through the door.
        RunUntil(() => !lift.moving && lift.insideElevatorDoorSystem.isDoorOpened(), 12);
        Assert.InRange(visitor.Transform.Position.Y, House.Storey - .05f, House.Storey + .1f);
        Walk(new Vector3(0, 0, 4));
        Assert.InRange(visitor.Transform.Position.Y, House.Storey - .05f, House.Storey + .1f);
        RunUntil(() => lift.floors[1].outsideElevatorDoorSystem.isDoorClosed(), 6);
    }

    [Fact]
    public void On_its_way_it_tells_where_it_is_and_takes_no_other_floor()
    {
        StandInside();
        Ride(1);
        var sign = Scenes.Find<LiftSign>();
        // The ride has only just begun, so the sign still has to show the floor it left.
        Assert.Equal("0", sign.number.Text);
        Use(Scenes.Find<elevatorFloorsPanel>().SceneObject);
        Run(.6f);
        // The panel can be used on the way, but must offer no control for either floor until the
        // lift stands again.
        Assert.DoesNotContain(Clickable.All, control => control.Text is "0" or "1");
        RunUntil(() => sign.up.Active, 1);
        RunUntil(() => !lift.moving, 6);
        Run(.1f);
        Assert.Equal(("1", false), (sign.number.Text, sign.up.Active));
        Assert.Contains(Clickable.All, control => control.Text == "0");
    }

    /// <summary>Puts the visitor into the cabin, with its doors shut.</summary>
    void StandInside()
    {
        Begin();
        visitor.Transform.Position = new(0, .03f, -.3f);
        Run(.5f);
        // The visitor was set down in the cabin without passing the door, so this makes sure the
        // lift has noticed him before a test relies on it.
        Assert.True(lift.inside);
    }

    [Fact]
    public void Whoever_is_inside_rides_along_when_others_call_it_and_two_leave_together()
    {
        StandInside();
        var other = Enter(new(.5f, .03f, .3f));
        Run(.6f);
        Assert.Equal(2, lift.passengersInfoList.Count);
        // Called upstairs, then back to where it stands, then upstairs again. The call in the
        // middle must not cancel the ride, since both passengers are expected on the upper storey.
        lift.callElevator(lift.floors[1].floorButton);
        // a second call, for the floor where it still stands
        lift.callElevator(lift.floors[0].floorButton);
        lift.callElevator(lift.floors[1].floorButton);
        RunUntil(() => !lift.moving && lift.insideElevatorDoorSystem.isDoorOpened(), 12);
        foreach (var who in new[] { visitor, other })
        {
            Assert.InRange(who.Transform.Position.Y, House.Storey - .05f, House.Storey + .1f);
            Assert.False(who.movingOnPlatformActive);
        }

        // Only the visitor walks out. The other stays, so one passenger remains in the list and
        // the doors are still not shut.
        Walk(new Vector3(0, 0, 4));
        Run(3);
        Assert.False(lift.doorsClosed);
        Assert.Single(lift.passengersInfoList);
    }

    [Fact]
    public void It_waits_for_whoever_stands_in_its_door()
    {
        Begin();
        lift.callElevator(lift.floors[0].floorButton);
        Run(2.5f);
        visitor.Transform.Position = new(0, .03f, Lift.Sill);
        Run(.4f);
        lift.callElevator(lift.floors[1].floorButton);
        Run(6);
        // Six seconds pass with somebody on the sill, and the height is exactly 0: the lift hasn't
        // started at all.
        Assert.Equal(0, lift.Transform.Position.Y);
        visitor.Transform.Position = new(0, .03f, 4);
        RunUntil(() => lift.moving, 6);
        // He stepped out before the start, so he has to stay on the ground while the lift goes up
        // without him.
        Assert.InRange(visitor.Transform.Position.Y, -.05f, .05f);
    }

    [Theory, InlineData("dead"), InlineData("gone"), InlineData("destroyed")]
    public void Nobody_is_lost_with_it(string how)
    {
        StandInside();
        lift.goToNumberFloor(1);
        RunUntil(() => lift.moving, 4);
        // Lets the ride get under way, so that what follows interrupts it between the floors.
        Run(.7f);
        // put away for a moment it goes on from there
        lift.SceneObject.Active = false;
        Run(.1f);
        lift.SceneObject.Active = true;
        Run(.1f);
        if (how == "dead") applyDamage.killCharacter(visitor.SceneObject);
        else if (how == "gone") visitor.SceneObject.Active = false;
        else lift.SceneObject.Destroy();
        Run(4);
        if (how == "destroyed")
        {
            // Whatever hangs below a destroyed object goes with it. The visitor must have been
            // taken off the lift, and the camera must still be active.
            Assert.False(visitor.Transform.IsBelow(lift.Transform) || visitor.movingOnPlatformActive);
            Assert.True(Hub.mainPlayerCamera.getMainCamera().SceneObject.ActiveInScene);
            // The checks below read the lift, which no longer exists in this case.
            return;
        }

        Assert.False(lift.moving);
        Assert.False(lift.inside);
        Assert.Equal(House.Storey, lift.Transform.Position.Y, .03f);
        // A dead passenger's body is found by its ragdoll, not by the character, and has to arrive
        // upstairs with the lift instead of falling through it.
        if (how == "dead") Assert.InRange(visitor.Get<ragdollActivator>().getRootMotion().Position.Y, House.Storey, House.Storey + .3f);
    }
}
