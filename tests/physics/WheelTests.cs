/*
 * Drives a car on four wheels over slopes, flat ground, bends, a kerb and a loose sledge, and
 * compares it with what weight and friction allow. A test lays the ground, calls MakeCar once,
 * which fills the shared car and wheels, and lets the car settle before it sets speed, torque or
 * steering. The car faces +Z, and wheels 0 and 1 are the front pair.
 */
namespace HollowHunt.Tests;

public class WheelTests : SceneTest
{
    readonly Body car = new() { Mass = 1200, Drag = .01f, AngularDrag = .1f };
    readonly List<Wheel> wheels = [];

    /// <summary>A saloon with its weight where a saloon has it, unless it is told otherwise.</summary>
    void MakeCar(Vector3 at, Quaternion turn, float height = .5f)
    {
        // The chassis begins .3 above the car's origin, so on level ground the wheels carry it and
        // not the box.
        SceneObject body = new("car") { car, new BoxCollider { Center = new(0, .75f, 0), Size = new(1.7f, .9f, 4) } };
        foreach (var (x, z) in new[] { (-.75f, 1.3f), (.75f, 1.3f), (-.75f, -1.3f), (.75f, -1.3f) })
        {
            wheels.Add(new());
            SceneObject wheel = new("wheel") { wheels[^1] };
            wheel.Transform.LocalPosition = new(x, .5f, z);
            body.Add(wheel);
        }
        body.Transform.SetPose(at, turn);
        Add(body);
        // Height alone decides whether the car is top-heavy; shape and track stay the same.
        car.CenterOfMass = new(0, height, 0);
    }

    static SceneObject Ground(float pitch = 0, float friction = .6f) => Add(new("ground")
    {
        Position = Quaternion.Euler(pitch, 0, 0) * new Vector3(0, -.5f, 0), Angles = new(pitch, 0, 0),
        Parts = [new BoxCollider { Size = new(3000, 1, 3000), Material = new() { Friction = friction } }],
    });

    void Brake(float torque) => wheels.ForEach(wheel => wheel.BrakeTorque = torque);

    [Fact]
    public void A_car_stands_on_a_slope_until_its_brake_is_loosened()
    {
        var slope = Quaternion.Euler(-15, 0, 0);
        Ground(-15);
        MakeCar(slope * new Vector3(0, .05f, 0), slope);
        Brake(1500);
        Run(1);
        var at = car.Position;
        Run(3);
        // Friction can hold it, since .6 is well above tan 15, about .27. What is tested is that
        // the brake does not let it creep.
        Assert.InRange(Vector3.Distance(at, car.Position), 0, .002f);
        Assert.True(car.IsSleeping);

        Brake(0);
        Run(2);
        // Rolling freely it gains about 9.81 * sin 15 = 2.54 a second, which makes some 5.1 m in
        // two seconds. It must also wake by itself when the brake goes.
        Assert.InRange(Vector3.Distance(at, car.Position), 4, 5.2f);
    }

    [Theory]
    [InlineData(.6f, 80, 100)]
    [InlineData(.15f, 300, 400)]
    public void A_car_runs_at_40_metres_a_second_without_shaking_and_brakes_as_the_ground_allows(float friction, float least, float most)
    {
        Ground(friction: friction);
        MakeCar(new(0, .02f, 0), Quaternion.Identity);
        Run(1);
        car.Velocity = new(0, 0, 40);
        Run(2);
        float height = car.Position.Y;
        for (int i = 0; i < 60; i++)
        {
            RunFrame();
            // Two millimetres up or down over sixty frames is the limit for shaking at full speed.
            Assert.InRange(car.Position.Y, height - .002f, height + .002f);
            Assert.InRange(car.AngularVelocity.Length(), 0, .002f);
        }
        // A wheel that rolls without slipping has the same speed at its rim as the car has over
        // the ground.
        Assert.Equal(car.Velocity.Z, wheels[0].Spin * wheels[0].Radius, .1f);

        // Taken after three seconds and more of driving, so that one-time allocations are over.
        long before = GC.GetAllocatedBytesForCurrentThread();
        RunFrame();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        float from = car.Position.Z;
        Brake(4000);
        RunUntil(() => car.Velocity.Length() < .01f, 40);
        // By v²/2d, stopping from 40 within 80 to 100 m means slowing by 8 to 10 a second. A
        // quarter of the friction takes about four times the way.
        Assert.InRange(car.Position.Z - from, least, most);
        Assert.InRange(MathF.Abs(car.Position.X), 0, .2f);
    }

    [Theory]
    [InlineData(.5f, false)]
    [InlineData(1.1f, true)]
    public void Only_a_top_heavy_car_rolls_over_in_a_sharp_bend(float height, bool rolls)
    {
        Ground();
        MakeCar(new(0, .02f, 0), Quaternion.Identity, height);
        Run(1);
        car.Velocity = new(0, 0, 20);
        wheels[0].SteerAngle = wheels[1].SteerAngle = 12;
        Run(1);
        // Makes sure that the car really takes the bend, since one going straight on would not
        // roll over either.
        Assert.True(car.Position.X > 2);
        Run(2);
        // A car tips at about half its track over the height of its weight: .75 / .5 = 1.5 g, but
        // .75 / 1.1 = .68 g. The braking distances put the grip on this ground between the two, so
        // the low car slides and the high one rolls.
        Assert.Equal(rolls, car.Rotation.Up.Y < .3f);
    }

    [Fact]
    public void Driven_wheels_climb_a_kerb_and_push_away_what_they_stand_on()
    {
        Ground();
        Add(new("kerb") { Position = new(0, .06f, 6), Parts = [new BoxCollider { Size = new(4, .12f, 4) }] });
        MakeCar(new(0, .02f, 0), Quaternion.Identity);
        foreach (var wheel in wheels) wheel.MotorTorque = 300;
        // With the car at 6 the axles are at 4.7 and 7.3, both on the kerb, which reaches from 4
        // to 8. Its top is at .12.
        RunUntil(() => car.Position.Z > 6);
        Assert.InRange(car.Position.Y, .1f, .2f);
        Assert.All(wheels, wheel => Assert.Equal("kerb", wheel.Ground.Collider.SceneObject.Name));

        // on a sledge the car stays behind while its wheels throw that back
        Body sledge = new() { Mass = 300 };
        Add(new("sledge")
        {
            Position = new(50, .1f, 0),
            Parts = [sledge, new BoxCollider { Size = new(3, .2f, 8), Material = new() { Friction = 0, FrictionCombine = Combine.Minimum } }]
        });
        car.SceneObject.Transform.SetPose(new(50, .25f, 0), Quaternion.Identity);
        // The car is still rolling from the kerb. The motor torque is left on, as it is what
        // drives the wheels here.
        car.Velocity = Vector3.Zero;
        Run(.5f);
        // Wheels that drive the car towards +Z must not drag the sledge along in that direction.
        Assert.True(sledge.Velocity.Z <= 0);
    }
}
