/*
 * Loads the test track, seats the driver in the armed car by a direct call, and then plays on with
 * keys and mouse. It switches the camera, checks that the guns follow the pointer, fires for a
 * second, and drives over the ammunition that fits the gun. The order matters, since the pickup is
 * chosen by the weapon in use.
 */
namespace HollowHunt.Tests;

/// <summary>An armed car, its view from above, and the ammunition that lies on its way.</summary>
public class HornetTests : SceneTest
{
    [Fact]
    public void Seen_from_above_it_hits_where_the_hand_points_and_finds_new_rounds()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(TestTrack.Recipe);
        Scenes.Load(0);
        Run(.6f);
        var driver = Scenes.FindAll<playerController>().Find(static one => !one.usedByAI);
        var hub = Scenes.FindAll<vehicleHUDManager>().Find(static vehicle => vehicle.vehicleName == "Hornet");
        hub.IKDrivingManager.setDriverExternally(driver.SceneObject);
        RunUntil(() => driver.driving, 6);
        Run(1);
        var guns = hub.weaponsManager;
        Tap(KeyCode.V);
        Tap(KeyCode.V);
        Run(1);
        Assert.True(guns.usingCameraWithNoInput);
        // The pointer goes to one side and back again, and each time the guns get a second to
        // swing within 4 degrees of it.
        foreach (int side in (int[])[1, -1])
        {
            Devices.MoveMouse(new(side * 260, 40));
            Run(1);
            var way = guns.pointTargetPosition - guns.baseX.Transform.Position;
            Assert.True(way.Length() > 2 && Vector3.Angle(way, guns.baseX.Transform.Forward) < 4, $"{way} {guns.baseX.Transform.Forward}");
        }
        Devices.Press(KeyCode.Mouse0);
        Run(1);
        Devices.Release(KeyCode.Mouse0);
        var gun = guns.currentWeapon;
        Assert.InRange(gun.clipSize, 100, 112);

        var box = Scenes.FindAll<ammoPickup>().Find(pickup => pickup.ammoName == gun.Name);
        int had = gun.remainAmmo;
        // Six metres short of the box along X, so that holding W brings the car over it.
        hub.Transform.Position = box.Transform.Position + new Vector3(-6, .1f, 0);
        Devices.Press(KeyCode.W);
        RunUntil(() => gun.remainAmmo > had, 4);
        Devices.Release(KeyCode.W);
    }
}
