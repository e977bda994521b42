/*
 * Rolls, jumps, climbs, floats and carries a ball vehicle over plain boxes, with its input
 * overridden instead of read from keys. Each test builds its ground with Block and hands it to
 * Begin, which also adds the ball and switches its driving on. Steer then sets a push that lasts
 * until the next Steer, and Run lets time pass before Place and Body are read.
 */
namespace HollowHunt.Tests;

/// <summary>A ball and its driver, who looks ahead and has nothing but the ways he can push it.</summary>
public class SphereTests : SceneTest
{
    readonly SceneObject vehicle = Vehicles.Make("Sphere");
    readonly sphereController ball;

    Body Body => ball.mainRigidbody;
    Vector3 Place => Body.Position;

    public SphereTests() => ball = vehicle.Get<sphereController>();

    /// <summary>
    /// The ground goes in before the ball, which gets a second to settle on it before it is
    /// switched to being driven.
    /// </summary>
    void Begin(params SceneObject[] things)
    {
        foreach (var thing in things) Add(thing);
        vehicle.Transform.Position = new(0, .05f, 0);
        Add(vehicle);
        Run(1);
        ball.changeVehicleState();
    }

    static SceneObject Block(Vector3 middle, Vector3 size, float pitch = 0) =>
        new("Block") { Position = middle, Angles = new(pitch, 0, 0), Parts = [new BoxCollider { Size = size }] };

    static SceneObject Floor => Block(new(0, -.5f, 0), new(400, 1, 400));

    void Steer(float aside, float ahead) => ball.mainInputActionManager.overrideInputValues(new(aside, ahead), 0, 0, true);

    [Fact]
    public void It_rolls_where_its_driver_pushes_it_jumps_once_and_stops()
    {
        Begin(Floor);
        // The body stays upright while it rolls, so the turning has to be read from
        // sphereTransform.
        var turned = ball.sphereTransform.Rotation;
        Steer(0, 1);
        Run(2);
        Assert.InRange(ball.currentSpeed, 11, 12.5f);
        Assert.True(Place.Z > 10 && MathF.Abs(Place.X) < .1f && Body.Rotation.Up.Y > .999f);
        Assert.NotEqual(turned, ball.sphereTransform.Rotation);

        Steer(1, 0);
        Run(2);
        // Speed along Z must be gone as well: a new push replaces the old direction and does not
        // add to it.
        Assert.True(Body.Velocity.X > 10 && MathF.Abs(Body.Velocity.Z) < .5f);
        Steer(0, 0);
        Run(1.5f);
        Assert.InRange(ball.currentSpeed, 0, .1f);

        float high = 0;
        ball.inputJump();
        // Ninety frames are about a second and a half, enough to go up and land again, and frame
        // 20 falls within the flight.
        for (int i = 0; i < 90; i++)
        {
            RunFrame();
            // whoever presses again in the air gets nothing for it
            if (i == 20) ball.inputJump();
            high = MathF.Max(high, Place.Y);
        }
        Assert.InRange(high, 1.6f, 2.1f);
        Assert.InRange(Place.Y, -.05f, .05f);
    }

    [Theory, InlineData(20, true), InlineData(60, false)]
    public void It_rests_on_a_slope_and_rolls_off_a_steep_one(float pitch, bool rests)
    {
        // A tilted slab of thickness 1 reaches .5 / cos(pitch) above its middle. At 60 degrees the
        // middle lies at -1.1 and the surface at -.1, so the slope passes just below the origin at
        // either pitch.
        Begin(Block(new(0, -.55f / MathF.Cos(pitch * Maths.Radians), 0), new(60, 1, 60), pitch));
        // The ball has already had Begin's second on the slope, so it is put back above the origin
        // and given half a second to land before the measuring starts.
        vehicle.Transform.Position = new(0, .3f, 0);
        Run(.5f);
        var from = Place;
        Run(1.5f);
        Assert.Equal(rests, Vector3.Distance(from, Place) < .1f);
    }

    [Fact]
    public void It_climbs_a_wall_for_as_long_as_its_driver_holds_on()
    {
        // The wall's near face is at Z 3.5 and its top at Y 10, so a height of 3 to 9 means that
        // the ball is still on the face.
        Begin(Floor, Block(new(0, 5, 4), new(20, 10, 1)));
        Steer(0, 1);
        ball.inputSetClimbState(true);
        Run(2);
        Assert.InRange(Place.Y, 3, 9);
        Assert.True(ball.isClimbingActive());

        Steer(0, 0);
        Run(.3f);
        float hangs = Place.Y;
        Run(1);
        // Without a push he neither climbs nor slides as long as the climb state is on; only
        // switching it off lets him down.
        Assert.Equal(hangs, Place.Y, .2f);
        ball.inputSetClimbState(false);
        Run(2);
        Assert.InRange(Place.Y, -.05f, .05f);
    }

    [Fact]
    public void It_floats_and_crosses_water()
    {
        SceneObject water = new("Water")
        {
            Layer = GameLayers.Water, Position = new(0, 0, 20), Parts = [new BoxCollider { IsTrigger = true, Center = new(0, -2, 0), Size = new(60, 4, 30) }]
        };
        // The banks end at Z 5, where the water begins. Its surface is at Y 0 and its bed at -4,
        // so a ball that rests between -2 and -.3 floats and does not lie on the bed.
        Begin(Block(new(0, -.5f, -5), new(60, 1, 20)), Block(new(0, -4.5f, 20), new(60, 1, 60)), water);
        Steer(0, 1);
        Run(4);
        Assert.True(ball.insideWater() && Place.Z is > 9 and < 34, $"{Place} {ball.submergence}");
        Steer(0, 0);
        Run(4);
        Assert.InRange(Place.Y, -2, -.3f);
    }

    [Fact]
    public void What_it_lies_on_takes_it_along()
    {
        var raft = Block(new(0, -.5f, 0), new(10, 1, 10));
        Body moves = new() { IsKinematic = true };
        raft.Add(moves);
        Begin(raft);
        for (int i = 0; i < 120; i++)
        {
            // The raft moves 2 a second, about 4 in all. Moving it through its body, frame by
            // frame, gives the ball something to be carried by.
            moves.MovePosition(moves.Position + new Vector3(2 * Time.FrameTime, 0, 0));
            RunFrame();
        }
        Assert.InRange(Place.X, moves.Position.X - .6f, moves.Position.X + .6f);
        Assert.True(Place.X > 2);
    }
}
