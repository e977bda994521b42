/*
 * Measures how the vehicles made by Vehicles.Make handle: speed, braking, turning, hills, kerbs,
 * jumps and falls. GetOn lays the ground, creates the named vehicle, lets it settle and switches
 * its driver on, and it fills the vehicle and drive fields that Body, Speed and Steer rely on. The
 * hill test fills them itself because it needs a slope. Steer's values hold until the next call,
 * so the loops that react to the vehicle's motion call it again before each frame.
 */
namespace HollowHunt.Tests;

/// <summary>How the game's own vehicles drive.</summary>
public class DrivingTests : SceneTest
{
    /// <summary>
    /// 60 km/h in metres a second, about 16.7, the unit of Speed.
    /// </summary>
    const float Sixty = 60 / 3.6f;

    SceneObject vehicle;
    wheeledVehicleController drive;

    Body Body => drive.mainRigidbody;
    float Speed => Body.Velocity.Length();

    void GetOn(string name)
    {
        // The ground reaches 2000 m from the start, and 25 s at 180 km/h, or 50 m a second, take
        // up at most 1250 m.
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(4000, 1, 4000) }] });
        vehicle = Vehicles.Make(name);
        vehicle.Transform.Position = new(0, .1f, 0);
        Add(vehicle);
        drive = vehicle.Get<wheeledVehicleController>();
        Run(1);
        drive.changeVehicleState();
    }

    void Steer(float aside, float push, float handBrake = 0) => drive.mainInputActionManager.overrideInputValues(new(aside, push), 0, handBrake, true);

    // seconds to 60 km/h and metres to stop from there, kilometres an hour at full throttle, and metres across the smallest circle at 15 km/h
    [Theory]
    [InlineData("Estate", 3.7f, 15.8f, 180, 9.2f)]
    [InlineData("Cricket", 2.4f, 20, 162, 7.3f)]
    [InlineData("Motorbike", 3.3f, 18.8f, 171, 6.4f)]
    [InlineData("Kart", 2.6f, 16, 84, 8.3f)]
    public void Each_has_its_own_speed_brakes_and_turning_circle(string name, float toSixty, float stops, float fastest, float circle)
    {
        GetOn(name);
        // Results are added in the order of the method's parameters, since the check at the end
        // pairs them by position.
        List<float> got = [];
        float since = Time.Now;
        Steer(0, 1);
        RunUntil(() => Speed > Sixty, 20);
        got.Add(Time.Now - since);

        float from = Body.Position.Z;
        Steer(0, -1);
        RunUntil(() => Speed < .5f, 10);
        got.Add(Body.Position.Z - from);

        Steer(0, 1);
        Run(25);
        got.Add(Speed * 3.6f);
        if (name == "Estate") Assert.Equal(35, Estate.Make().Get<carController>().settings.steerAngleLimit);
        Assert.InRange(Body.Position.X, -1.5f, 1.5f);
        // a key is all or nothing, and nobody may spin because of it
        Steer(1, 1);
        // Grip is checked frame by frame, as a spin could be over by the end. The 12 degrees are
        // the angle between where the vehicle points and where it moves.
        for (int i = 0; i < 180; i++)
        {
            RunFrame();
            Assert.True(Body.Rotation.Up.Y > .95f && Vector3.Angle(Body.Velocity, Body.Rotation.Forward) < 12);
        }

        Steer(0, -1);
        RunUntil(() => Speed < 2, 20);
        float left = float.PositiveInfinity, right = float.NegativeInfinity;
        for (int i = 0; i < 900; i++)
        {
            // Half throttle below 4 m a second and none above it hold the speed near 15 km/h.
            Steer(1, Speed < 4 ? .5f : 0);
            RunFrame();
            // The first 200 frames are left out while the path settles into a circle. The widest
            // spread in X is then its diameter, provided a full round fits: 9.2 m across is 28.9 m
            // of path, about 7 s at 4 m a second.
            if (i > 200) (left, right) = (MathF.Min(left, Body.Position.X), MathF.Max(right, Body.Position.X));
        }
        got.Add(right - left);
        // Each result may miss its figure by 12 percent, so 3.7 s passes from about 3.26 to 4.14.
        // The failure text is a ready row with the measured values.
        Assert.True(got.Zip([toSixty, stops, fastest, circle]).All(static one => MathF.Abs(one.First - one.Second) <= one.Second * .12f),
            $"It drives like [InlineData(\"{name}\", {string.Join(", ", got.Select(static one => FormattableString.Invariant($"{one:0.#}f")))})]");
    }

    [Theory]
    [InlineData("Estate")]
    [InlineData("Cricket")]
    [InlineData("Kart")]
    [InlineData("Motorbike")]
    public void It_stays_on_a_hill_with_and_without_somebody_in_it(string name)
    {
        // The slope rises towards positive Z, so rolling away shows as a falling Z.
        Add(new("Hill") { Angles = new(-12, 0, 0), Parts = [new BoxCollider { Center = new(0, -.5f, 0), Size = new(60, 1, 300) }] });
        vehicle = Add(Vehicles.Make(name));
        vehicle.Transform.SetPose(new(0, .15f, 0), Quaternion.Euler(-12, 0, 0));
        drive = vehicle.Get<wheeledVehicleController>();
        Run(6);
        Assert.InRange(Body.Position.Z, -.05f, .05f);

        // nor does it run away from a driver who gets out
        drive.changeVehicleState();
        Run(3);
        Assert.InRange(Body.Position.Z, -.3f, .1f);
        // Pushed uphill with no input, it must stop by itself and stay above where it began.
        Body.Velocity = drive.Transform.Forward * 3;
        Run(5);
        Assert.True(Speed < .1f && Body.Position.Z > 0, $"{Speed} {Body.Position.Z}");
        float from = Body.Position.Z;
        drive.startBrakeVehicleToStopCompletely();
        Run(3);
        Assert.True(Speed < .1f && Body.Position.Z > from - 1);
    }

    [Theory]
    [InlineData("Estate")]
    [InlineData("Cricket")]
    [InlineData("Kart")]
    public void An_overturned_one_rolls_back_onto_its_wheels(string name)
    {
        GetOn(name);
        Body.Rotation = Quaternion.Euler(0, 0, 178);
        Body.Position = new(0, 1.7f, 0);
        float lies = 0, most = 0;
        for (int i = 0; i < 400; i++)
        {
            RunFrame();
            var middle = vehicle.Transform.ToWorldPoint(new(0, vehicle.Get<vehicleHUDManager>().halfSize.Y / 2, 0)).Y;
            // By frame 80 it lies on its roof, which gives the height to compare with. The highest
            // point after that may be .6 above it at most, so it has to roll over and not leap.
            if (i == 80) lies = middle;
            if (i > 80) most = MathF.Max(most, middle);
        }
        Assert.True(Body.Rotation.Up.Y > .99f && most < lies + .6f, $"{Body.Rotation.Up.Y} {lies} {most}");
    }

    [Theory]
    [InlineData("Estate")]
    [InlineData("Cricket")]
    [InlineData("Motorbike")]
    public void They_take_kerbs_land_from_a_ramp_and_slide_when_they_are_asked_to(string name)
    {
        GetOn(name);
        for (int i = 0; i < 4; i++)
            Add(new("Kerb") { Position = new(i % 2 * 2.2f - 1.1f, .05f, 30 + i * 4), Parts = [new BoxCollider { Size = new(1.6f, .12f, .6f) }] });
        // The low end is sunk below the ground, so there is no step to hit, and the upper edge
        // ends about .8 above it.
        Add(new("Ramp")
        {
            Position = new(0, -.35f, 74), Angles = new(-11, 0, 0), Parts = [new BoxCollider { Center = new(0, .05f, 0), Size = new(4.2f, .5f, 9) }]
        });
        float flies = 0;
        while (Body.Position.Z < 130)
        {
            // Steers back to X 0: the first term answers the distance from the line, the second
            // the heading, which damps the swing. One unit to the right and pointing straight
            // gives -.1.
            Steer(Math.Clamp(-Body.Position.X * .1f - Body.Rotation.Forward.X * 2, -1, 1), Speed < 17 ? 1 : 0);
            RunFrame();
            if (!drive.isVehicleOnGround()) flies += Time.FrameTime;
            Assert.True(Body.Rotation.Up.Y > .9f);
        }
        Assert.InRange(flies, .6f, 1.5f);
        // Neither the kerbs nor the landing may cost any health.
        Assert.True(drive.isVehicleOnGround() && vehicle.Get<vehicleHUDManager>() is { } hub && hub.healthAmount == hub.maxHealthAmount);

        var heading = Body.Rotation.Forward;
        Steer(.6f, 0, 1);
        Run(1);
        // With the handbrake on, one second must swing the nose round by at least 45 degrees
        // without a rollover.
        Assert.InRange(Vector3.Angle(heading, Body.Rotation.Forward), 45, 180);
        Assert.True(Body.Rotation.Up.Y > .9f);
    }

    [Fact]
    public void A_motorbike_leans_into_bends_falls_at_a_wall_and_is_picked_up_by_its_next_rider()
    {
        GetOn("Motorbike");
        Steer(0, 1);
        RunUntil(() => Speed > 10, 9);
        Steer(.5f, .3f);
        Run(1);
        // Steering right gives a negative lean. It is read from the controller because the body's
        // own rotation stays nearly upright in bends.
        Assert.InRange(drive.horizontalLean, -46, -12);

        Steer(0, 1);
        Run(1);
        // The bend has left the bike on an unknown course, so the wall is set 20 m ahead along its
        // velocity and turned to face it.
        Add(new("Wall")
        {
            Position = Body.Position + Body.Velocity.Normalized * 20 + new Vector3(0, 2, 0), Angles = Quaternion.Look(Body.Velocity).Angles,
            Parts = [new BoxCollider { Size = new(60, 6, 1) }]
        });
        var bike = (motorBikeController)drive;
        RunUntil(() => bike.dropped, 5);
        drive.changeVehicleState();
        Steer(0, 0);
        Run(4);
        // Getting off must not raise the bike: .65 means it still lies over by more than 49
        // degrees.
        Assert.True(bike.dropped && Body.Rotation.Up.Y < .65f);

        // The same toggle now brings a rider on, and that is what sets the bike upright.
        drive.changeVehicleState();
        Run(4);
        Assert.True(!bike.dropped && Body.Rotation.Up.Y > .98f && drive.isVehicleOnGround());
    }
}
