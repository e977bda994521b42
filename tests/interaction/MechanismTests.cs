/*
 * Moves a sledge on a rail and a gear by hand, by setting their positions, and checks where the
 * mechanisms take them and what they report. Events are written to the story list or counted by
 * Counter, so a test sees whether and how often they came. The rail tests share one helper that
 * builds a rail still in use; letting it go is what makes it choose between its ends.
 */
namespace HollowHunt.Tests;

public class MechanismTests : SceneTest
{
    readonly List<string> story = [];

    static Transform Mark(float z) => Add(new("Mark") { Position = new(0, 0, z) }).Transform;

    /// <summary>A rail from 0 to 2 metres, with an end before it.</summary>
    railMechanism Rail(Action<railMechanism> setUp = null)
    {
        railMechanism rail = new()
        {
            stopPosition = Mark(-.5f), positionToMoveOnStop = Mark(0), initialPositionTransform = Mark(0), finalPosition = Mark(2),
            positionToMoveOnFinal = Mark(2.3f), usePositionToMoveOnFinal = true, resetToInitialPositionSpeed = 1,
        };
        rail.eventOnMechanismConnected.AddListener(() => story.Add("connected"));
        rail.eventOnMechanismStopped.AddListener(() => story.Add("stopped"));
        // The changes come before Add, so the rail already has them when it enters the scene.
        setUp?.Invoke(rail);
        Add(new("Sledge") { Tag = "box", Parts = [rail] });
        Run(.1f);
        rail.setUsingRailState(true);
        return rail;
    }

    /// <summary>
    /// Sets the rail down at z while it is still in use, gives it a moment to notice, then lets go
    /// and waits for it to settle.
    /// </summary>
    void PushTo(railMechanism rail, float z)
    {
        rail.Transform.Position = new(0, 0, z);
        Run(.05f);
        rail.setUsingRailState(false);
        Run(2.5f);
    }

    /// <summary>
    /// The rail runs from 0 to 2 and stops at -.5. So 1.97 is .03 short of the end and leads on to
    /// 2.3, or back to 0 if it can't engage, -.47 is as near to the stop and also leads to 0, and 1
    /// is near neither and stays.
    /// </summary>
    [Theory]
    [InlineData(1.97f, true, "connected", 2.3f)]
    // past the end, without having been near it
    [InlineData(2.2f, true, "connected", 2.3f)]
    [InlineData(1.97f, false, "stopped", 0)]
    [InlineData(-.47f, true, "stopped", 0)]
    [InlineData(1, true, "", 1)]
    public void A_sledge_settles_where_its_end_leads(float pushedTo, bool canEngage, string happened, float settles)
    {
        var rail = Rail(r => r.mechanismCanBeEngaged = canEngage);
        PushTo(rail, pushedTo);
        Assert.Equal(happened, string.Join(' ', story));
        Assert.InRange(rail.Transform.Position.Z, settles - .02f, settles + .02f);
        Assert.Equal(happened == "connected" ? "Untagged" : "box", rail.Tag);
    }

    [Fact]
    public void What_is_let_go_before_the_end_goes_home_and_what_hangs_on_it_slides_along()
    {
        var slider = Add(new("Slider") { Position = new(1, 1, 0) }).Transform;
        var rail = Rail(r =>
        {
            r.resetToInitialPositionOndrop = r.moveObjectsWhileRailIsMoving = true;
            r.objectsToMoveList = [slider];
        });
        rail.Transform.Position = new(0, 0, 1.2f);
        Run(.05f);
        Assert.Equal(new(1, 1, 1.2f), slider.LocalPosition);
        rail.setUsingRailState(false);
        Run(.1f);
        // Soon after the release it must have left 1.2 without being home, so it glides and
        // doesn't jump.
        Assert.InRange(rail.Transform.Position.Z, .2f, 1.19f);
        Run(2);
        Assert.InRange(rail.Transform.Position.Z, 0, .011f);
    }

    [Fact]
    public void A_gear_is_drawn_into_its_seat_and_engages_when_it_is_turned_to_fit()
    {
        electronicDevice device = new();
        SceneObject over = new("Over") { Position = new(0, .5f, 0) }, seat = new("Seat") { Angles = new(0, 0, 60) }, axle = new("Axle");
        putGear slot = new() { initPos = over, finalPos = seat, parent = axle };
        Add(new("Slot") { slot, new BoxCollider { IsTrigger = true, Size = new(.5f) }, over, seat, axle });
        mechanismPart machine = new()
        {
            mechanimType = 1, enableRotation = true, rotor = Add(new("Rotor")), rotateDirection = new(0, 0, 1), rotationSpeed = 90
        };
        Counter opened = new();
        device.unlockFunctionCall = new() { opened.Count };
        Add(new("Machine") { machine, device, opened });
        var gear = machine.gear = Add(new("Gear")
        {
            Position = new(0, 0, -2), Tag = "box", Parts = [new Body { UseGravity = false }, new BoxCollider { Size = new(.2f) }, new rotatoryGear()]
        });
        Run(.2f);

        // The slot's trigger reaches .25 to each side, so the gear lies inside it.
        gear.Transform.Position = new(0, .1f, .1f);
        Run(1.6f);
        Assert.True(gear.Get<Body>() is null && gear.Transform.Parent == axle.Transform && !slot.Enabled);
        Assert.True(gear.Transform.Position.Same(seat.Transform.Position) && Quaternion.Angle(gear.Transform.Rotation, seat.Transform.Rotation) < .1f);

        machine.setGearActivatedState(true);
        Run(.1f);
        // The seat left the gear at 60 degrees, so it is activated but doesn't engage yet.
        Assert.Equal(("box", 0, true), (gear.Tag, opened.Times, gear.Get<rotatoryGear>().rotationEnabled));
        gear.Transform.LocalRotation = Quaternion.Euler(0, 0, 11);
        Run(.1f);
        Assert.Equal(0, opened.Times);
        // Eleven degrees off was too much and nine is enough, so the tolerance lies between.
        gear.Transform.LocalRotation = Quaternion.Euler(0, 0, 9);
        Run(.5f);
        Assert.Equal(("Untagged", 1, true), (gear.Tag, opened.Times, machine.rotatoryGearEngaged));
        Assert.True(Quaternion.Angle(machine.rotor.Transform.Rotation, Quaternion.Identity) > 30);
    }

    sealed class Counter : Behaviour
    {
        [RunTime] public int Times;

        public void Count() => Times++;
    }
}
