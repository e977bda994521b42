/*
 * Tries a vehicle's camera, its shake and the limits of a field of view on objects built by hand.
 * The constructor makes a cart, one view whose camera place hangs 4 metres behind its pivot, and a
 * rig that already counts as driving. Tests then set speed, velocity or input, let time run and
 * read where Eye is or how the rig is turned. Only the test of a driver who changes views gives
 * the rig a player with a real Camera, and leads him in and out again.
 */
using static Qorvel.vehicleCameraController;

namespace HollowHunt.Tests;

public class VehicleCameraTests : SceneTest
{
    /// <summary>
    /// Has whatever speed a test sets, without being driven. The top speed is fixed at 20, so a
    /// Speed of 10 is half.
    /// </summary>
    class Cart : vehicleController
    {
        public float Speed;
        public override float getCurrentSpeed() => Speed;
        public override float getMaxForwardSpeed() => 20;
    }

    readonly Cart drive = new();
    readonly Body body = new() { UseGravity = false, Smooth = true };
    readonly vehicleCameraStateInfo view = new() { name = "Third Person", useRotationInput = true, xLimits = new(30, 60) };
    readonly vehicleCameraController rig = new()
    {
        currentStateName = "Third Person", backClipSpeed = .1f, actionManager = new() { Enabled = false, manualControlActive = true, inputActivated = true }
    };

    public VehicleCameraTests()
    {
        var cart = Add(new("Cart") { Parts = [body, new BoxCollider { Size = new(1, 1, 2) }, drive, rig.actionManager] });
        // The pivot is raised by 1 but not moved along Z, so the place's local -4 is its world Z
        // too, and the tests can compare Z alone.
        SceneObject place = new("Place") { Position = new(0, 0, -4) }, pivot = new("Pivot") { Position = new(0, 1, 0), Parts = [place] };
        view.pivotTransform = pivot.Transform;
        view.cameraTransform = place.Transform;
        rig.vehicle = cart;
        rig.mainRigidbody = body;
        rig.hudManager = new() { mainVehicleController = drive, Enabled = false };
        rig.vehicleCameraStates.Add(view);
        // Set by hand, because nobody gets in here. The test with a driver has to take it back
        // before he does.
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
        // The wall is 1 thick around -2.5, so its near face is at -2, and the eye stands .16
        // before it after a single frame.
        Assert.Equal(-1.84f, Eye.Z, .02f);
        wall.Enabled = false;
        RunFrame();
        // After one frame without the wall the eye has left -1.84 but is not yet back at -4. This
        // range would catch both a leap and a standstill.
        Assert.InRange(Eye.Z, -3.9f, -1.85f);
        Run(1);
        Assert.Equal(-4, Eye.Z, .01f);

        // nor does speed take it into a wall
        (view.increaseCameraDistanceBasedOnVehicleSpeed, view.maxCameraDistance) = (true, 3);
        drive.Speed = 20;
        // The centre moves in the wall's own space: -2.5 - 3 = -5.5, which puts the near face at
        // -5. Full speed asks for 3 more metres, to -7, but the eye again stops .16 before the
        // face.
        wall.Center = new(0, 0, -3);
        wall.Enabled = true;
        Run(1);
        Assert.Equal(-4.84f, Eye.Z, .02f);
    }

    [Fact]
    public void Speed_and_boosts_take_the_camera_back()
    {
        (view.increaseCameraDistanceBasedOnVehicleSpeed, view.maxCameraDistance) = (true, 2);
        drive.Speed = 10;
        Run(1);
        // Half the top speed gives half of maxCameraDistance: 4 + 10 / 20 * 2 = 5 metres behind.
        Assert.Equal(-5, Eye.Z, .01f);
        drive.Speed = 0;
        (rig.maximumBoostDistance, rig.cameraBoostSpeed) = (3, 6);
        // A boost alone does not move the camera. With the speed at 0 it comes back from -5 to -4
        // and stays there.
        rig.usingBoost(true, "", false, true);
        Run(1);
        Assert.Equal(-4, Eye.Z, .01f);
        rig.setCheckCameraShakeActiveState(true);
        // The boost is announced again once the check is on, and now takes the whole
        // maximumBoostDistance: -4 - 3 = -7.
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
        view.cameraFixed = view.useLerpRotation = view.allowInputRotationOnCameraFixed = true;
        view.delayToSetCameraToFixedDirection = 1;
        body.Velocity = new(3, 0, 0);
        Run(5);
        Assert.Equal(0, Vector3.Angle(rig.Transform.Forward, Vector3.Right), 2f);

        // One frame of input turns the view by about 5 degrees. Half a second later it still
        // stands there, as the delay of 1 second has not passed; after 5 more seconds it is behind
        // the cart again.
        rig.actionManager.manualMouseHorizontalInput = 1;
        RunFrame();
        rig.actionManager.manualMouseHorizontalInput = 0;
        Run(.5f);
        Assert.Equal(5, Vector3.Angle(rig.Transform.Forward, Vector3.Right), 2f);
        Run(5);
        Assert.Equal(0, Vector3.Angle(rig.Transform.Forward, Vector3.Right), 2f);
    }

    /// <summary>
    /// Hangs a new pivot with its camera place on the rig and appends the view to the rig's list,
    /// so the order of calls is the order of the views.
    /// </summary>
    vehicleCameraStateInfo AddView(string name, float distance, bool enabled = true)
    {
        SceneObject place = new("Place") { Position = new(0, 0, -distance) }, pivot = new("Pivot") { Position = new(0, 1, 0), Parts = [place] };
        vehicleCameraStateInfo made = new()
        {
            name = name, enabled = enabled, useRotationInput = true, xLimits = new(30, 60), pivotTransform = pivot.Transform, cameraTransform = place.Transform
        };
        rig.SceneObject.Add(pivot);
        rig.vehicleCameraStates.Add(made);
        return made;
    }

    [Fact]
    public void A_driver_changes_views_and_zooms_and_gets_back_the_camera_that_he_had()
    {
        view.enabled = rig.cameraChangeEnabled = rig.zoomEnabled = true;
        rig.drivingVehicle = false;
        // The list is now Third Person, Broken, Cockpit. A change from the first must pass over
        // the disabled one, so "Cockpit" is expected after a single press below.
        AddView("Broken", 1, enabled: false);
        var cockpit = AddView("Cockpit", 0);
        cockpit.firstPersonCamera = cockpit.useNewCameraFov = true;
        cockpit.newCameraFov = 80;
        rig.shakingManager = new()
        {
            headBobEnabled = true, ResetSpeed = 9,
            bobStatesList = { new() { Name = "Boost", stateEnabled = true, eulAmount = new(9), eulSpeed = new(9), eulSmooth = 9 } }
        };
        rig.SceneObject.Add(rig.shakingManager);

        Camera eye = new() { Near = .07f, FieldOfView = 60 };
        Add(new("Eye") { Tag = "MainCamera", Parts = [eye] });
        var parts = KitCharacter.Make();
        var driver = parts.GetBelow<playerController>();
        var own = driver.getPlayerCameraManager();
        own.playerCameraStates.Add(new() { Name = "Third Person", initialFovValue = 60 });
        Add(parts);
        // A head made here lets the test read from its scale whether the rig hides and shows it.
        driver.head = new SceneObject("Head").Transform;
        Run(.2f);
        // His own camera is turned by 70 and its pivot by -20 before he gets in. The rig starts
        // elsewhere, so the (-20, 70, 0) expected below shows that it takes over his direction of
        // view.
        own.Transform.Rotation = Quaternion.Euler(0, 70, 0);
        own.pivotCameraTransform.LocalRotation = Quaternion.Euler(-20, 0, 0);

        rig.getPlayer(driver.SceneObject);
        rig.setCameraPosition(false);
        rig.changeCameraDrivingState(true, false);
        rig.setCheckCameraShakeActiveState(true);
        Assert.Equal(0, Quaternion.Angle(rig.getCurrentCameraTransform().Rotation, Quaternion.Euler(-20, 70, 0)), .1f);

        rig.inputZoom();
        Run(1);
        Assert.Equal(17, eye.FieldOfView, .1f);
        rig.inputChangeCamera();
        Run(1);
        Assert.Equal(("Cockpit", 80), (rig.currentStateName, eye.FieldOfView));
        // Changing the view ends the zoom and shrinks the head to nothing, which would otherwise
        // be in the way of a first person camera.
        Assert.True(!rig.usingZoomOn && rig.thirdPersonVerticalRotationSpeed == 5 && driver.head.LocalScale == Vector3.Zero);
        Assert.Equal(rig.getCurrentCameraTransform(), eye.Transform.Parent);
        rig.usingBoost(true, "Boost", true, false);
        Run(.3f);
        Assert.NotEqual(Quaternion.Identity, eye.Transform.LocalRotation);

        rig.changeCameraDrivingState(false, false);
        rig.setCheckCameraShakeActiveState(false);
        Run(1);
        // Everything that driving has changed must be back: the field of view from 80 to 60, the
        // head to its full size and the shaken eye to no rotation of its own. Near is still the
        // .07 it began with.
        Assert.Equal((.07f, 60, Vector3.One, Quaternion.Identity), (eye.Near, eye.FieldOfView, driver.head.LocalScale, eye.Transform.LocalRotation));

        // whoever has left keeps his camera
        eye.Transform.SetParent(null);
        // With the driver gone, neither a change of view nor an index of -1 may hang the eye on
        // the rig again, so its parent has to stay null.
        rig.changeCameraPosition();
        rig.changeCameraPositionByIndex(-1);
        Assert.Equal(("Third Person", null), (rig.currentStateName, eye.Transform.Parent));
    }

    [Fact]
    public void A_hit_shakes_the_view_for_a_while_and_leaves_the_boost_as_it_was()
    {
        vehicleCameraShake shake = new()
        {
            headBobEnabled = true, ResetSpeed = 9, bobStatesList = { new() { Name = "Boost", stateEnabled = true, eulAmount = new(3) } }
        };
        var eye = Add(new("Eye") { shake }).Transform;
        shake.getCurrentCameraTransform(eye);
        shake.setVehicleActiveState(true);
        shake.startShake("Boost");
        // The hit lasts .5 s. It is looked at after .2 s, while it shakes, and after 1.7 s, when
        // the eye must have come to rest.
        shake.setExternalShakeState(new() { shakeRotation = new(20), shakeRotationSpeed = new(30), shakeRotationSmooth = 20, shakeDuration = .5f });
        Run(.2f);
        Assert.True(Quaternion.Angle(eye.LocalRotation, Quaternion.Identity) > 2);
        Run(1.5f);
        Assert.Equal(0, Quaternion.Angle(eye.LocalRotation, Quaternion.Identity), .1f);
        // The hit brings 20 where the boost has 3. Finding 3 again shows that the hit's values do
        // not stay in the list of states.
        Assert.Equal((new(3), false), (shake.bobStatesList[0].eulAmount, shake.shakingActive));
    }

    /// <summary>
    /// Limits of 0 and 0 mean none, so 70 passes as it is, but -4 still becomes 1. With 20 and 60,
    /// 70 is cut to 60 and 5 is raised to 20.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 70, 70)]
    [InlineData(20, 60, 70, 60)]
    [InlineData(20, 60, 5, 20)]
    [InlineData(0, 0, -4, 1)]
    public void A_field_of_view_stays_within_its_limits_if_it_has_any(float least, float most, float wanted, float expected)
    {
        Camera eye = new();
        setCameraFOVValue setter = new() { mainCamera = eye, FOVClampValue = new(least, most) };
        Add(new("Eye") { eye, setter });
        setter.setCameraFOV(wanted);
        Assert.Equal(expected, eye.FieldOfView);
    }
}
