/*
 * Sends a box with a vehicle controller and gravity control to a wall, round a ball and onto a
 * lift. The constructor links controller and gravity control to each other and adds ground, wall
 * and vehicle in that order. Each test then changes the gravity control's settings or its gravity
 * power, runs frames and reads the body's place and its up direction.
 */
namespace HollowHunt.Tests;

public class VehicleGravityTests : SceneTest
{
    readonly Body body = new() { Mass = 1000 };
    readonly vehicleController controls = new();
    readonly vehicleGravityControl gravity = new()
    {
        settings = new() { layer = Layers.Everything, rayDistance = 1, vehicleRadius = 1.5f, canUseGravityControl = true }
    };

    public VehicleGravityTests()
    {
        // Each needs the other, so both links are set before the vehicle enters the scene.
        gravity.mainVehicleController = controls;
        controls.mainVehicleGravityControl = gravity;
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] });
        Add(new("Wall") { Position = new(0, 10, 12.5f), Parts = [new BoxCollider { Size = new(60, 20, 1) }] });
        Add(new("Vehicle") { Position = new(0, .5f, 0), Parts = [body, new BoxCollider(), controls, gravity] });
    }

    [Fact]
    public void It_flies_to_a_wall_stands_there_and_comes_back_down()
    {
        Run(3);
        Assert.True(gravity.OnGround && body.IsSleeping);

        // The control has to be switched on before the power is used; the first direction is the
        // way to fall.
        gravity.changeGravityControlState(true);
        gravity.activateGravityPower(Vector3.Forward, Vector3.Right);
        Assert.True(controls.usingGravityControl);
        RunUntil(() => !gravity.searchingSurface, 5);
        Run(2);
        Assert.Equal(0, Vector3.Angle(body.Rotation.Up, new(0, 0, -1)), 1f);
        // The wall's face is at Z 12 and the box reaches .5 from its middle, so standing on the
        // wall puts it at 11.5, just as it rests at Y .5 on the ground.
        Assert.Equal(11.5f, body.Position.Z, .05f);
        Assert.True(gravity.OnGround && !controls.usingGravityControl && controls.currentNormal.Same(new(0, 0, -1)));

        gravity.deactivateGravityPower();
        Run(3);
        Assert.Equal(.5f, body.Position.Y, .05f);
        Assert.True(gravity.isUsingRegularGravity() && !gravity.gravityPowerActive && body.Rotation.Up.Y > .99f);
    }

    [Fact]
    public void It_keeps_its_floor_on_a_ball_as_far_as_it_rolls()
    {
        Add(new("Planet") { Tag = "sphere", Position = new(100, 0, 0), Parts = [new SphereCollider { Radius = 10 }] });
        body.Position = new(100, 10.5f, 0);
        gravity.circumnavigateCurrentSurfaceActive = true;
        Run(.5f);
        for (int i = 0; i < 180; i++)
        {
            // it has no wheels
            body.Velocity = body.Rotation.Forward * 5 + Vector3.Dot(body.Velocity, body.Rotation.Up) * body.Rotation.Up;
            RunFrame();
        }
        var outwards = (body.Position - new Vector3(100, 0, 0)).Normalized;
        Assert.Equal(10.5f, Vector3.Distance(body.Position, new(100, 0, 0)), .4f);
        // Three seconds at 5 a second are 15 along a circle of 10.5, some 80 degrees. An
        // outwards.Y below .6 asks for at least 53, and the roof must have turned along.
        Assert.True(outwards.Y < .6f && Vector3.Angle(outwards, body.Rotation.Up) < 12, $"{outwards} {body.Rotation.Up}");
    }

    [Fact]
    public void It_goes_along_with_what_moves_below_it_and_stays_where_that_ends()
    {
        gravity.checkSurfaceBelowOnRegularState = true;
        var lift = Add(new("Lift") { Tag = "moving", Position = new(-10, .1f, 0), Parts = [new BoxCollider { Size = new(3, .2f, 3) }] });
        // The lift's top is at .2, so the box starts .05 above it. While it rests there it hangs
        // below the lift in the scene; over plain ground it must have no parent again.
        body.Position = new(-10, .75f, 0);
        Run(.3f);
        Assert.Equal(lift.Transform, gravity.Transform.Parent);
        body.Position = new(5, .5f, 0);
        Run(.3f);
        Assert.Null(gravity.Transform.Parent);
    }
}
