/*
 * Sits down at the desk and steers the security camera by keys and then by the stick drawn with
 * the mouse. The camera renders only while the desk is in use, and leaving has to switch it off
 * and restore its zoom.
 */
namespace HollowHunt.Tests;

/// <summary>The guard's desk in the vault.</summary>
public class WatchTests : HouseTest
{
    [Fact]
    public void A_guard_turns_and_zooms_the_camera_and_leaves_it_dark()
    {
        Visit(new Vault());
        var (desk, camera) = (Scenes.Find<securityCameraControl>(), Scenes.Find<securityCamera>());
        visitor.Transform.Position = desk.Transform.Position.WithY(House.Storey + .05f) - desk.Transform.Forward * .8f;
        Run(.6f);
        Assert.False(camera.cam.Enabled);
        Use(desk.SceneObject);
        Run(1);
        Assert.True(camera.cam.Enabled);
        float fov = camera.cam.FieldOfView;

        Devices.Press(KeyCode.D);
        Devices.Press(KeyCode.R);
        Run(.5f);
        Assert.InRange(camera.lookAngle.X, 5, 60);
        Assert.True(camera.cam.FieldOfView < fov - 5);
        Run(3);
        // Held long enough to reach both limits, the keys must stop exactly there, at an angle of
        // 60 and a field of view of 20.
        Assert.Equal((60, 20), (camera.lookAngle.X, camera.cam.FieldOfView));
        Devices.Release(KeyCode.D);
        Devices.Release(KeyCode.R);

        // by the stick on the desk: the hand holds it, and draws it to the left
        var eyes = Hub.mainPlayerCamera.getMainCamera();
        // Measured with the view at the desk, so it has to come after the use has begun.
        var grip = eyes.WorldToScreen(desk.joystick.Transform.ToWorldPoint(new(0, .1f, 0)));
        Devices.PointAt(new(grip.X, grip.Y));
        RunFrame();
        Devices.Press(KeyCode.Mouse0);
        RunFrame();
        Assert.True(desk.touching);
        // The angle starts at its upper limit, so only a pull to the left can show that the stick
        // works.
        Devices.PointAt(new(grip.X - 200, grip.Y));
        Run(.5f);
        Assert.True(camera.lookAngle.X < 50);
        Devices.Release(KeyCode.Mouse0);
        Run(.5f);
        float rests = camera.lookAngle.X;
        Run(.5f);
        // Two readings half a second apart must be equal: once let go, the stick has to stop
        // turning the camera.
        Assert.Equal(rests, camera.lookAngle.X);

        Tap(KeyCode.E);
        Run(1);
        Assert.Equal((false, fov, false), (camera.cam.Enabled, camera.cam.FieldOfView, visitor.usingDevice));
    }
}
