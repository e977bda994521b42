/*
 * Turns a player into a ball and back with F7 or a direct toggle, and checks that he, the ball and
 * the shape system agree about who is in control. The constructor builds the yard and fills the
 * readonly fields; as xUnit makes a new instance for each case, a ball made or broken in one
 * doesn't reach the next. The change takes time, so the tests run on for a while after a toggle
 * before they look, and some interfere on purpose before it is done.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody who can become a ball, by keys alone.</summary>
public class SphereModeTests : SceneTest
{
    readonly playerController who;
    readonly playerSphereModeSystem shape;
    readonly Transform corner;

    public SphereModeTests()
    {
        BallShape way = new();
        foreach (var thing in Yard.Build(new Playground([way]), way, new Driving(), new WallWalking())) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        shape = who.Get<playerSphereModeSystem>();
        corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
    }

    /// <summary>
    /// Measured from the playground's corner, the same frame as the spots of the trail, so both can
    /// be compared directly.
    /// </summary>
    Vector3 Place => corner.ToLocalPoint(who.Transform.Position);

    void StandAt(Vector3 place, float yaw)
    {
        var at = corner.ToWorldPoint(place);
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4"));
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5)]
    public void Who_chooses_another_shape_while_the_first_is_made_takes_that_one(int framesLater)
    {
        shape.vehicleInfoList.Add(new() { Name = "Other", vehiclePrefab = BallShape.Make() });
        shape.toggleSphereModeActiveState();
        // Running 0 to 5 frames puts the new choice at different points in the making of the first
        // ball; at 0 it comes in the same frame as the toggle.
        for (int i = 0; i < framesLater; i++) RunFrame();
        shape.setCurrentVehicleInfo("Other");
        Run(.5f);
        // Choosing another shape halfway calls off the change under way, so he has to be himself
        // and able to move until F7 is pressed again.
        Assert.True(who is { driving: false, canMove: true });
        Tap(KeyCode.F7);
        Run(1);
        Assert.True(shape.usingSphereMode && who.driving && shape.currentVehicleInfo.Name == "Other");
        Assert.Equal(shape.currentVehicleInfo.currentVehicleObject, shape.currentObjectToControl);
        Tap(KeyCode.F7);
        Run(1);
        Assert.True(who is { driving: false, sphereModeActive: false, canMove: true });
    }

    [Fact]
    public void He_rolls_through_the_pipe_and_up_the_wall_and_stands_there_as_himself()
    {
        var (spot, yaw) = Trail.Spot(Stretch.Pipe);
        StandAt(spot, yaw);
        // it is too low for him
        Tap(KeyCode.W, 2);
        // The pipe leads towards smaller X. On foot he must get less than 3 m in two seconds of
        // walking, while the ball later has to pass 4.5 m.
        Assert.True(Place.X > spot.X - 3, $"walks through to {Place}");

        StandAt(spot, yaw);
        Tap(KeyCode.F7);
        Run(1);
        Assert.True(shape.usingSphereMode && who.sphereModeActive && who.driving);
        var first = shape.currentObjectToControl;
        Devices.Press(KeyCode.W);
        RunUntil(() => Place.X < spot.X - 4.5f, 3);
        Devices.Release(KeyCode.W);
        // He is still under the low roof here, so the key has to be refused and he stays a ball.
        Tap(KeyCode.F7);
        Run(.3f);
        Assert.True(shape.usingSphereMode, "stands up with his head in the roof");

        Devices.Press(KeyCode.W);
        Devices.Press(KeyCode.Mouse0);
        RunUntil(() => Place.Y > 2.9f && Place.X < spot.X - 9.9f, 9);
        Devices.Release(KeyCode.Mouse0);
        Devices.Release(KeyCode.W);
        Tap(KeyCode.C, .8f);
        Tap(KeyCode.F7);
        Run(1);
        // The ball is switched off but kept, and the next change has to bring back the same object
        // instead of making another.
        Assert.True(who is { driving: false, sphereModeActive: false, playerOnGround: true, canMove: true } && !first.Active);
        Assert.Equal(3, Place.Y, .1f);

        Tap(KeyCode.F7);
        Run(.5f);
        Assert.True(who.driving && shape.currentObjectToControl == first);
    }

    [Fact]
    public void Who_presses_twice_at_once_or_loses_his_ball_is_himself()
    {
        StandAt(new(0, 0, -6), 0);
        int lost = 0;
        shape.vehicleInfoList[0].useEventOnVehicleDestroyed = true;
        shape.vehicleInfoList[0].eventOnVehicleDestroyed.AddListener(() => lost++);
        shape.toggleSphereModeActiveState();
        // The second toggle comes before any frame has run, so it has to cancel the first and not
        // leave him half changed.
        shape.toggleSphereModeActiveState();
        Run(.5f);
        Assert.False(who.driving || shape.usingSphereMode || who.sphereModeActive);

        Tap(KeyCode.F7);
        Run(.5f);
        var broken = shape.currentObjectToControl;
        broken.Get<vehicleHUDManager>().destroyVehicle();
        Run(1);
        // The listener must have run exactly once, and losing the ball must also end both driving
        // and the sphere mode.
        Assert.Equal((1, false, false), (lost, who.driving, shape.usingSphereMode));
        // Losing the ball can leave him limp for a while, so the test waits until he is on his
        // feet and can move before the key is tried again. The wrecked ball can't be used again,
        // so a different object has to appear.
        RunUntil(() => who.playerOnGround && who.canMove && who.canRagdollMove && !who.isDead, 20);
        Tap(KeyCode.F7);
        Run(.6f);
        Assert.True(who.driving && shape.currentObjectToControl != broken);
    }

    [Fact]
    public void Whoever_becomes_a_ball_while_he_turns_over_stands_up_from_it()
    {
        Tap(KeyCode.U);
        // Only 0.2 s after U he is still turning over when the ball takes him, and that turn must
        // not be left in his body when he stands up.
        Run(.2f);
        Tap(KeyCode.F7);
        Run(1);
        Assert.True(shape.usingSphereMode && who.driving);
        Tap(KeyCode.F7);
        Run(1);
        Assert.True(who is { driving: false, playerOnGround: true } && who.Transform.Up.Same(Vector3.Up));
    }
}
