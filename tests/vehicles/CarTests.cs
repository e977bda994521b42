/*
 * Tests carController on a car assembled by hand, so that torque, gears and wheel layout are fixed
 * here and not taken from one of the game's vehicles. The constructor builds body, input, collider
 * and four wheels, and the nested Hub calls vehicleUpdate once a frame, which is what keeps the
 * controller running. Tests get on with GetOn, set the controls with Drive and let time pass.
 * Drive's values stay in force until the next call, so a later Run still has the same throttle and
 * steering.
 */
namespace HollowHunt.Tests;

public class CarTests : SceneTest
{
    readonly Body body = new() { Mass = 1200 };
    readonly inputActionManager input = new();
    readonly carController car;

    public CarTests()
    {
        car = new()
        {
            mainRigidbody = body, mainInputActionManager = input, vehicleControllerSettings = new() { maxForwardSpeed = 120, canJump = true, jumpPower = 250 }
        };
        car.settings = new()
        {
            engineTorque = 700, rearEngineTorque = 500, steerAngleLimit = 32, maxBackWardSpeed = 25, chassisLean = new(2, 2), chassisLeanLimit = 5
        };
        car.gearsList = [new() { gearSpeed = 25 }, new() { gearSpeed = 55 }, new() { gearSpeed = 300 }];
        SceneObject vehicle = new("car") { body, input, car, new BoxCollider { Center = new(0, .7f, 0), Size = new(1.7f, .7f, 4) }, new Hub() };
        // The corners decide the roles: positive z is the front and steers, negative z is the rear
        // and is powered, and negative x is the left side. The wheels stand 1.5 apart across the
        // car and 2.6 along it.
        foreach (var (x, z) in new[] { (-.75f, 1.3f), (.75f, 1.3f), (-.75f, -1.3f), (.75f, -1.3f) })
        {
            Wheel wheel = new();
            SceneObject mesh = new("mesh");
            vehicle.Add(new SceneObject("wheel") { Position = new(x, .5f, z), Parts = [wheel] });
            vehicle.Add(mesh);
            car.wheelsList.Add(new() { wheelCollider = wheel, wheelMesh = mesh, steerable = z > 0, powered = z < 0, leftSide = x < 0, rightSide = x > 0 });
        }
        vehicle.Transform.Position = new(0, .05f, 0);
        Add(new("ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(3000, 1, 3000) }] });
        Add(vehicle);
        // The collider reaches from .35 to 1.05, so a centre of mass at .45 sits low in it and
        // helps the car stay upright in bends.
        body.CenterOfMass = new(0, .45f, 0);
        Run(.5f);
    }

    /// <summary>What the vehicle does for its controls.</summary>
    sealed class Hub : Behaviour
    {
        protected override void OnFrame() => Get<vehicleController>().vehicleUpdate();
    }

    void GetOn()
    {
        // changeVehicleState is a toggle: the first call puts the driver in, and the driving test
        // calls it again to let him out.
        car.changeVehicleState();
        car.turnOnOrOff(true, false);
    }

    void Drive(float steer, float push, float handBrake = 0) => input.overrideInputValues(new(steer, push), 0, handBrake, true);

    [Fact]
    public void It_gains_speed_through_the_gears_turns_and_brakes_and_rests_when_it_is_left()
    {
        Drive(0, 1);
        Run(1);
        // nobody sits in it
        Assert.InRange(body.Position.Z, -.05f, .05f);

        GetOn();
        Run(10);
        Assert.InRange(body.Velocity.Z, 20, 40);
        Assert.Equal(2, car.currentGear);
        Assert.InRange(MathF.Abs(body.Position.X), 0, .5f);

        float from = body.Position.Z, speed = body.Velocity.Z;
        Drive(0, -1);
        RunUntil(() => body.Velocity.Z < .5f, 8);
        // Stopping distance is v² / 2a, so the divisors 25 and 11 stand for a deceleration between
        // 12.5 and 5.5. From 30 a second that allows about 36 to 82 units.
        Assert.InRange(body.Position.Z - from, speed * speed / 25, speed * speed / 11);
        Run(2);
        // The push is still -1 after the stop, so the same control that braked must now drive the
        // car backwards.
        Assert.True(body.Velocity.Z < -2);

        Drive(.6f, .3f);
        Run(9);
        Assert.True(body.AngularVelocity.Y > .2f);
        // An upward part of .97 allows a tilt of about 14 degrees.
        Assert.True(body.Rotation.Up.Y > .97f);

        car.changeVehicleState();
        car.activateAutoBrakeOnGetOff();
        Run(6);
        Assert.InRange(body.Velocity.Length(), 0, .05f);
        // The automatic brake has to let go again once the car has come to rest.
        Assert.False(car.isTurnedOn || car.braking);
    }

    [Fact]
    public void It_jumps_and_finds_back_onto_its_wheels()
    {
        GetOn();
        Drive(0, 0);
        car.inputJump();
        RunUntil(() => !car.isVehicleOnGround(), 1);
        RunUntil(() => car.isVehicleOnGround(), 2);

        body.Position = new(0, 1.6f, 0);
        // Rolled to 170 degrees and lifted clear of the ground, the car lands nearly on its roof
        // and has to start righting itself.
        body.Rotation = Quaternion.Euler(0, 0, 170);
        RunUntil(() => car.rotating, 6);
        Run(2);
        Assert.True(body.Rotation.Up.Y > .95f && car.isVehicleOnGround());
    }

    [Fact]
    public void A_wreck_stays_off_until_it_is_repaired()
    {
        GetOn();
        Drive(0, 1);
        Run(2);
        car.disableVehicle();
        car.setEngineOnOrOffState();
        Run(10);
        Assert.False(car.isTurnedOn);
        // The throttle has been held since Drive(0, 1), so this is the speed of a wreck that
        // ignores it. The gain after the repair can then come from the engine alone.
        float speed = body.Velocity.Length();

        car.fixDestroyedVehicle();
        car.setEngineOnOrOffState();
        Run(3);
        Assert.True(car.isTurnedOn && body.Velocity.Length() > speed + 2);
    }

    [Fact]
    public void A_rail_carries_it_from_mark_to_mark_and_throws_it_off_at_the_end()
    {
        hoverBoardWayPoints rail = new() { movementSpeed = 10, forceAtEnd = 5 };
        for (int i = 0; i < 3; i++)
        {
            // The marks climb from (0, 1, 5) through (0, 2, 15) to (0, 3, 25), so a body above 1
            // is already past the first one.
            SceneObject mark = new("mark") { Position = new(0, 1 + i, 5 + i * 10) };
            rail.wayPoints.Add(new() { direction = Add(mark).Transform });
        }
        Add(new("rail") { rail });
        GetOn();
        car.receiveWayPoints(rail);
        car.pickOrReleaseHoverboardVehicle(true, false);
        Run(1);
        Assert.True(body.IsKinematic && body.Position.Y > 1);
        RunUntil(() => !car.isUsingHoverBoardWaypoint(), 5);
        // The car is let go about 2 units beyond the last mark, at z 27 and not 25.
        Assert.InRange(Vector3.Distance(body.Position, new(0, 3, 27)), 0, .5f);
        Run(.1f);
        Assert.True(!body.IsKinematic && body.Velocity.Z > 4);

        car.pickOrReleaseHoverboardVehicle(true, false);
        // Disabling the car on the rail must also hand its body back to physics, or it would stay
        // kinematic.
        car.disableVehicle();
        Run(.5f);
        Assert.False(car.isUsingHoverBoardWaypoint() || body.IsKinematic);
    }
}
