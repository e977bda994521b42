/*
 * Flies planes and a flyer and turns a turret through overridden input values instead of keys,
 * then judges them by body position, speed and angles. Each test begins with GetOn, which builds
 * ground and vehicle, lets it settle, switches its driving state on and fills the fields that
 * Body, Speed, Height and Pitch read through, so those work only afterwards. Steer sets an input
 * that lasts until the next Steer, and the runs between let the physics answer it. Expected values
 * are mostly ranges, wide enough for tuning but not for a change in behaviour.
 */
namespace HollowHunt.Tests;

/// <summary>How the game's own planes and flyers fly.</summary>
public class FlyingTests : SceneTest
{
    SceneObject vehicle;
    vehicleController drive;

    Body Body => drive.mainRigidbody;
    float Speed => Body.Velocity.Length();
    float Height => Body.Position.Y;
    /// <summary>
    /// The sign is turned round so that a raised nose counts as positive, which the bounds in the
    /// tests rely on.
    /// </summary>
    float Pitch => -Maths.AngleBetween(0, Body.Rotation.Angles.X);

    /// <summary>
    /// T only decides the cast at the end: a name whose controller is of another type fails there
    /// with an InvalidCastException.
    /// </summary>
    T GetOn<T>(string name) where T : vehicleController
    {
        // One metre thick and centred at -.5, so its top lies at 0 and Height is the height above
        // the ground.
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(6000, 1, 6000) }] });
        vehicle = Vehicles.Make(name);
        vehicle.Transform.Position = new(0, .1f, 0);
        Add(vehicle);
        drive = vehicle.Get<vehicleController>();
        Run(1.5f);
        // This switches between two states, so a test that calls it again leaves the vehicle
        // without a driver.
        drive.changeVehicleState();
        Steer(0, 0);
        return (T)drive;
    }

    /// <summary>
    /// For planes a negative push raises the nose, as pulling a stick does; for the flyer a
    /// positive push moves it ahead.
    /// </summary>
    void Steer(float aside, float push, float handBrake = 0) => drive.mainInputActionManager.overrideInputValues(new(aside, push), 0, handBrake, true);

    /// <summary>Degrees by which it turns meanwhile.</summary>
    float Turned(float seconds)
    {
        float before = Body.Rotation.Angles.Y;
        Run(seconds);
        return Maths.AngleBetween(before, Body.Rotation.Angles.Y);
    }

    [Fact]
    public void A_plane_rolls_until_it_lifts_turns_by_leaning_stalls_and_catches_itself()
    {
        var plane = GetOn<airCraftController>("Biplane");
        Run(1);
        // Rounding lets a plane that still trembles on its wheels, below half a metre per second,
        // count as standing.
        Assert.Equal((false, 0f), (plane.enginesOn, MathF.Round(Speed)));
        plane.inputLandOrTakeOff();
        RunUntil(() => Height > 1, 12);
        Assert.InRange(Body.Position.Z, 30, 90);
        Assert.InRange(Speed, 17, 25);

        Steer(0, -.5f);
        RunUntil(() => Height > 40, 15);
        Steer(0, 0);
        Run(7);
        Assert.InRange(Pitch, -4, 6);
        Steer(1, 0);
        Run(1.5f);
        // Taken once the lean is established, so the check below shows that three seconds of
        // turning cost or gain at most 8 m.
        float high = Height;
        Assert.InRange(Turned(3), 60, 150);
        Assert.InRange(plane.RollAngle * Maths.Degrees, 30, 55);
        Assert.InRange(Height, high - 8, high + 8);

        // too slow, with the nose up
        Steer(0, -1, 1);
        RunUntil(() => Pitch > 35 && Speed < 9, 9);
        // The stick is let go but the brake stays on, so the nose has to drop by itself for lack
        // of speed.
        Steer(0, 0, 1);
        RunUntil(() => Pitch < -5, 4);
        Steer(0, 0);
        Run(7);
        Assert.True(Height > 12 && Speed > 22 && Body.Rotation.Up.Y > .97f, $"{Height} {Speed}");

        // nobody pushes it any more
        plane.inputLandOrTakeOff();
        high = Height;
        Run(4);
        Assert.True(!plane.enginesOn && Height < high);
    }

    /// <summary>
    /// A tenth of a second may raise the nose by .3 to 5 degrees, while six tenths must bring 10 to
    /// 50.
    /// </summary>
    [Theory, InlineData(.1f, .3f, 5), InlineData(.6f, 10, 50)]
    public void A_tap_moves_the_nose_a_little_and_a_held_key_far(float seconds, float least, float most)
    {
        var plane = GetOn<airCraftController>("Biplane");
        (Body.Position, Body.Velocity) = (new(0, 90, 0), new(0, 0, 28));
        plane.inputLandOrTakeOff();
        // Six seconds without input let the plane find its level, so that the pitch noted next is
        // a steady one to measure from.
        Run(6);
        float before = Pitch, highest = before;
        Steer(0, -1);
        Run(seconds);
        Steer(0, 0);
        // The nose may go on rising after the key is let go, so the peak is sought over one more
        // second.
        for (int i = 0; i < 10; i++)
        {
            Run(.1f);
            highest = MathF.Max(highest, Pitch);
        }
        Assert.InRange(highest - before, least, most);
    }

    [Fact]
    public void A_jet_jumps_up_goes_where_its_nose_points_and_lands_on_the_spot()
    {
        var plane = GetOn<airCraftController>("Dart");
        plane.inputLandOrTakeOff();
        Run(1);
        Assert.InRange(Height, 2, 7);
        RunUntil(() => Speed > 40, 6);
        Steer(0, -.4f);
        Run(1.5f);
        Steer(1, 0);
        Run(1);
        Assert.InRange(Turned(2), 45, 110);
        Assert.InRange(Vector3.Angle(Body.Velocity, Body.Rotation.Forward), 0, 25);
        Assert.True(Speed > 35);

        // down again, slowly
        float pushes = 0;
        // Pushes gently while the nose is above -22 degrees and lets go below that, so the dive
        // stays bounded. The brake is on throughout, and the loop gives up after 2400 frames.
        for (int i = 0; i < 60 * 40 && !plane.canLand; i++)
        {
            Steer(0, pushes = Pitch > -22 ? .3f : 0, 1);
            RunFrame();
        }
        Steer(0, 0, 1);
        // The loop also ends when its frames run out; this tells the two endings apart.
        Assert.True(plane.canLand);
        plane.inputLandOrTakeOff();
        RunUntil(() => Speed < .2f && Height < .3f, 8);
        Assert.True(!plane.enginesOn && Body.Rotation.Up.Y > .98f);
        var hub = vehicle.Get<vehicleHUDManager>();
        Assert.Equal(hub.maxHealthAmount, hub.healthAmount);
    }

    [Fact]
    public void Whoever_holds_the_key_for_ahead_as_a_jet_takes_off_flies_on()
    {
        var plane = GetOn<airCraftController>("Dart");
        plane.inputLandOrTakeOff();
        // The key goes down right after take-off begins, while the jet is still low, which is when
        // pushing ahead could drive it into the ground.
        Steer(0, 1);
        Run(2.5f);
        float lowest = Height;
        for (int i = 0; i < 600; i++, lowest = MathF.Min(lowest, Height)) RunFrame();
        Assert.True(lowest > 3 && Height < 20, $"{lowest} m at the lowest, then {Height}");
        var hub = vehicle.Get<vehicleHUDManager>();
        Assert.Equal(hub.maxHealthAmount, hub.healthAmount);
    }

    [Theory, InlineData(90), InlineData(-90)]
    public void A_jet_that_stands_on_its_nose_or_tail_falls_on_its_belly(float pitch)
    {
        GetOn<airCraftController>("Dart");
        // The second call undoes the one in GetOn, so the jet has to tip over without a driver.
        drive.changeVehicleState();
        Body.Position = new(0, 5, 0);
        Body.Rotation = Quaternion.Euler(pitch, 0, 0);
        Run(9);
        // Forward.Y starts at 1 or -1; below .4 the nose is within about 24 degrees of level.
        Assert.True(MathF.Abs(Body.Rotation.Forward.Y) < .4f, $"its nose points {Pitch} degrees up");
    }

    [Fact]
    public void A_jet_that_is_turned_off_in_the_air_lets_its_wheels_down()
    {
        var plane = GetOn<airCraftController>("Dart");
        var legs = plane.vehicleParts.landingGear.Transform;
        plane.inputLandOrTakeOff();
        Run(3);
        // The scale of the legs tells their state: below .5 they are drawn in, near 1 they are
        // out.
        Assert.True(plane.enginesOn && legs.LocalScale.X < .5f);
        plane.turnOnOrOff(false, true);
        Run(1.5f);
        Assert.True(!plane.enginesOn && legs.LocalScale.X > .99f);
    }

    [Fact]
    public void A_flyer_hangs_in_the_air_goes_to_all_sides_and_falls_when_it_is_left()
    {
        var flyer = GetOn<flyingController>("Dragonfly");
        Run(1);
        Assert.InRange(Height, .2f, 1.5f);
        flyer.inputIncreaseHeightState(true);
        Run(2);
        flyer.inputIncreaseHeightState(false);
        Run(2);
        float high = Height;
        Assert.True(high > 8);
        Run(3);
        Assert.InRange(Height, high - 1, high + 1);

        Steer(0, 1);
        Run(3);
        Assert.InRange(Vector3.Dot(Body.Velocity, Body.Rotation.Forward), 17, 23);
        Steer(1, 0);
        Run(3);
        Assert.InRange(Vector3.Dot(Body.Velocity, Body.Rotation.Right), 9, 13);
        Steer(0, 0);
        flyer.inputSetRotateToLeftState(true);
        // Half a second to the left must give 45 to 95 degrees, negative because rightward turns
        // count as positive.
        Assert.InRange(Turned(.5f), -95, -45);
        flyer.inputSetRotateToLeftState(false);
        // a blow doesn't throw it over
        Body.AngularVelocity = new(0, 0, 3);
        Run(3);
        Assert.True(Body.Rotation.Up.Y > .98f && Speed < 1, $"{Body.Rotation.Up.Y} {Speed}");

        drive.changeVehicleState();
        RunUntil(() => Height < .3f, 4);
    }

    [Theory, InlineData(30), InlineData(120)]
    public void A_turret_turns_as_fast_in_few_frames_as_in_many(int frames)
    {
        // Set before GetOn, so that settling and turning run at the same frame rate. Both rates
        // must end in the same range of angles.
        FrameTime = 1f / frames;
        var turret = GetOn<turretController>("Gun Turret");
        Steer(.2f, 0);
        Run(1);
        Assert.InRange(turret.vehicleParts.chassis.Transform.LocalAngles.Y, 42, 56);
        drive.changeVehicleState();
        Run(1);
        // Without a driver the turret has to swing back to its starting direction within a second.
        Assert.InRange(MathF.Abs(Maths.AngleBetween(0, turret.vehicleParts.chassis.Transform.LocalAngles.Y)), 0, .5f);
    }
}
