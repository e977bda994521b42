/*
 * Steers a ball by remote control through a course and checks that its gates light up and go out
 * again. W stays down the whole time, and the direction comes only from the camera, which the wait
 * turns anew each time it asks whether the next point is reached.
 */
namespace HollowHunt.Tests;

public class RemoteControlTests : SceneTest
{
    /// <summary>The camera is turned to where the ball shall go, as a player does.</summary>
    [Fact]
    public void A_ball_can_be_steered_through_all_gates_of_its_course()
    {
        foreach (var part in Yard.Build(Capability.All.First(c => c.Name == "Remote control"))) Add(part);
        Run(.6f);
        var ball = Scenes.FindAll<objectToOverrideSystem>().Find(thing => thing.Name == "Ball").Transform;
        var control = Scenes.Find<overrideElementControlSystem>();
        control.overrideElementControl(ball.SceneObject);
        RunUntil(() => control.usingOverride, 4);

        var corner = Scenes.Find<CornerMark>().Transform;
        var gates = Scenes.FindAll<Gate>();
        Devices.Press(KeyCode.W);
        // Points to pass, as X and Z in the frame of the corner. Only the last lies beyond 20, so
        // only there is the faster key held.
        foreach (var (x, z) in new[] { (-2.2f, 7.4f), (-6, 10), (-7, 17), (-4, 11.2f), (-4, 20.5f) })
        {
            // nobody jumps the gap at a stroll
            if (z > 20) Devices.Press(KeyCode.LeftShift);
            var goal = corner.ToWorldPoint(new(x, 0, z));
            RunUntil(() =>
            {
                var way = (goal - ball.Position).WithY(0);
                // a little against the way it goes by itself
                control.currentOverrideCameraController.Transform.Rotation =
                    Quaternion.Look(way.Normalized * 6 - control.currentOverrideController.mainRigidbody.Velocity.WithY(0));
                return way.Length() < .7f;
            }, 12);
        }
        Devices.Release(KeyCode.W);
        Devices.Release(KeyCode.LeftShift);
        Assert.All(gates, gate => Assert.True(gate.lamp.Intensity > 5));
        // The lamps are lit only for a while, so after four seconds they must be dim again.
        Run(4);
        Assert.All(gates, gate => Assert.True(gate.lamp.Intensity < 5));
    }
}
