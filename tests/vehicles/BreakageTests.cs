/*
 * Puts an Estate car through bullets, a wall, a pedestrian and its own destruction, and reads the
 * outcome mostly from its vehicleHUDManager. The constructor sets the car on flat ground and lets
 * it settle for a second, so a test begins with it at rest near the origin. The test then damages
 * a part or sets the body's velocity, advances the scene with Run and compares health, position or
 * speed. The boost test adds two cars of its own to the same scene.
 */
namespace HollowHunt.Tests;

public class BreakageTests : SceneTest
{
    readonly SceneObject car = Estate.Make();
    readonly vehicleHUDManager hub;

    public BreakageTests()
    {
        hub = car.Get<vehicleHUDManager>();
        car.Transform.Position = new(0, .1f, 0);
        Add(new("ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(300, 1, 300) }] });
        Add(car);
        Run(1);
    }

    [Fact]
    public void A_door_that_is_shot_comes_off_and_the_rest_blows_up()
    {
        var door = car.Transform.FindBelow("Door front left");
        var side = door.Position - new Vector3(0, 0, .5f);
        // The ray starts 5 units left of the door and half a unit behind its origin, and sees the
        // Vehicles layer alone. Its hit supplies the object and the point for both shots.
        Assert.True(Physics.Ray(side - new Vector3(5, 0, 0), Vector3.UnitX, out var hit, 10, 1 << GameLayers.Vehicles));
        for (int i = 0; i < 2; i++)
            applyDamage.checkHealth(Add(new("bullet")), hit.Transform.SceneObject, 15, Vector3.UnitX, hit.Point, null, false, true, false,
                false, false, false, -1, -1);
        Run(2);
        Assert.True(door.Parent == null && door.Position.X < -1.5f && door.Position.Y < .8f);
        // Two shots of 15 from a full 250 leave 220.
        Assert.Equal(220, hub.healthAmount);

        var other = car.Transform.FindBelow("Door front right");
        hub.destroyVehicle();
        Run(.3f);
        Assert.True(other.Position.Y > 1 && hub.vehicleIsDestroyed());
    }

    [Fact]
    public void Walls_hurt_it_and_the_ground_does_not()
    {
        hub.mainRigidbody.Position = new(0, 1.5f, 0);
        Run(2);
        Assert.Equal(250, hub.healthAmount);

        Add(new("wall") { Position = new(0, 1, 12), Parts = [new BoxCollider { Size = new(20, 2, 1) }] });
        hub.mainRigidbody.Velocity = new(0, 0, 16);
        Run(1.5f);
        // The crash must cost between 25 and 60 of the 250, enough to hurt but not to wreck.
        Assert.InRange(hub.healthAmount, 190, 225);
    }

    [Fact]
    public void Whoever_stands_before_it_is_thrown_down_and_it_drives_on()
    {
        var who = CharacterTemplate.Make("Survivor", Survivor.Creature, new() { usedByAI = true });
        who.Transform.Position = new(0, 0, 9);
        Add(who);
        Run(.5f);
        hub.mainRigidbody.Velocity = new(0, 0, 12);
        Run(.8f);
        Assert.True(who.Get<ragdollActivator>().isRagdollActive());
        Assert.InRange(who.Get<health>().healthAmount, 1, 70);
        Assert.True(hub.mainRigidbody.Velocity.Z > 9.5f && hub.healthAmount > 240, $"{hub.mainRigidbody.Velocity.Z} {hub.healthAmount}");
        Run(.5f);
        Assert.True(who.Transform.Position.Z > 12);
    }

    [Fact]
    public void Boost_makes_a_small_car_faster_until_it_is_used_up()
    {
        // Both runs share one scene, so x gives each car a lane clear of the other and of the
        // Estate at 0.
        float Reached(bool boosts, float x)
        {
            var cricket = Cricket.Make();
            cricket.Transform.Position = new(x, .1f, 0);
            Add(cricket);
            Run(.5f);
            var its = cricket.Get<vehicleHUDManager>();
            its.mainVehicleController.changeVehicleState();
            its.mainVehicleController.mainInputActionManager.overrideInputValues(new(0, 1), 0, 0, true);
            if (boosts) its.inputHoldOrReleaseTurbo(true);
            Run(6);
            // Six seconds of held boost must drain the store to 0, while the car that doesn't
            // boost keeps its 5.
            Assert.Equal(boosts ? 0 : 5, its.boostAmount, .01f);
            return its.currentVehicleVelocity().Length();
        }
        Assert.True(Reached(true, 10) > Reached(false, 20) + 1.5f);
    }
}
