using static Qorvel.vehicleCameraController;

namespace HollowHunt.Tests;

public class VehicleCameraTests : SceneTest
{
    class Cart : vehicleController
    {
        public float Speed;
        public override float getCurrentSpeed() => Speed;
        public override float getMaxForwardSpeed() => 20;
    }

    readonly Cart drive = new();
    readonly Body body = new() { UseGravity = false, Smooth = true };
    readonly vehicleCameraStateInfo view = new() { name = "Third Person", useRotationInput = true, xLimits = new(30, 60) };
    readonly vehicleCameraController rig = new() { currentStateName = "Third Person", backClipSpeed = .1f, actionManager = new() { Enabled = false, manualControlActive = true, inputActivated = true } };

    public VehicleCameraTests()
    {
        var cart = Add(new("Cart") { Parts = [body, new BoxCollider { Size = new(1, 1, 2) }, drive, rig.actionManager] });
        SceneObject place = new("Place") { Position = new(0, 0, -4) }, pivot = new("Pivot") { Position = new(0, 1, 0), Parts = [place] };
        (view.pivotTransform, view.cameraTransform, rig.vehicle, rig.mainRigidbody) = (pivot.Transform, place.Transform, cart, body);
        rig.hudManager = new() { mainVehicleController = drive, Enabled = false };
        rig.vehicleCameraStates.Add(view);
        rig.drivingVehicle = true;
        Add(new("Rig") { rig, pivot });
    }

    Vector3 Eye => view.cameraTransform.Position;

    [Fact]
    public void A_wall_behind_brings_the_camera_near_at_once_and_lets_it_go_gradually()
    {
        RunFrame();
        Assert.Equal(-4, Eye.Z, .01f);
        BoxCollider wall = new() { Size = new(9, 9, 1) };
        Add(new("Wall") { Position = new(0, 0, -2.5f), Parts = [wall] });
        RunFrame();
        Assert.Equal(-1.84f, Eye.Z, .02f);
        wall.Enabled = false;
        RunFrame();
        Assert.InRange(Eye.Z, -3.9f, -1.85f);
        Run(1);
        Assert.Equal(-4, Eye.Z, .01f);
    }

    [Fact]
    public void Speed_and_boosts_take_the_camera_back()
    {
        (view.increaseCameraDistanceBasedOnVehicleSpeed, view.maxCameraDistance, drive.Speed) = (true, 2, 10);
        Run(1);
        Assert.Equal(-5, Eye.Z, .01f);
        drive.Speed = 0;
        (rig.maximumBoostDistance, rig.cameraBoostSpeed) = (3, 6);
        rig.usingBoost(true, "", false, true);
        Run(1);
        Assert.Equal(-4, Eye.Z, .01f);
        rig.setCheckCameraShakeActiveState(true);
        rig.usingBoost(true, "", false, true);
        Run(1.2f);
        Assert.Equal(-7, Eye.Z, .01f);
        rig.usingBoost(false, "", false, true);
        Run(1.2f);
        Assert.Equal(-4, Eye.Z, .01f);
    }

    [Fact]
    public void A_fixed_camera_turns_to_where_the_cart_goes_unless_the_driver_looks_elsewhere()
    {
        (view.cameraFixed, view.allowInputRotationOnCameraFixed, view.delayToSetCameraToFixedDirection) = (true, true, 1);
        body.Velocity = new(3, 0, 0);
        Run(5);
        Assert.Equal(0, Vector3.Angle(rig.Transform.Forward, Vector3.Right), 2f);

        rig.actionManager.manualMouseHorizontalInput = 1;
        RunFrame();
        rig.actionManager.manualMouseHorizontalInput = 0;
        Run(.5f);
        Assert.Equal(5, Vector3.Angle(rig.Transform.Forward, Vector3.Right), 2f);
        Run(5);
        Assert.Equal(0, Vector3.Angle(rig.Transform.Forward, Vector3.Right), 2f);
    }
}
