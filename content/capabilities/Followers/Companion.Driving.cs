/*
 * Lets a companion drive. Drive starts the search for a vehicle, and FindNothing ends it when
 * there is none. Once he sits at the wheel, SeeToWheel keeps the vehicle's own navigation pointed
 * at the right target, and it can be called again and again, as it acts just on changes.
 * LeaveWheel undoes what the others have set up.
 */
namespace HollowHunt;

/// <summary>At the wheel: he fetches a vehicle for his leader, and takes him to the mark on his map.</summary>
partial class Companion
{
    /// <summary>Metres from his leader, and kilometres an hour.</summary>
    const float Stops = 5, Fastest = 45;

    handleVehicleAIBehavior finds;
    bool asked;

    public void Drive()
    {
        Stop();
        // A hound has to take his own body again before he can steer.
        NeedHands();
        body.canDrive = mind.ignoreCheckPartnerOnVehicle = true;
        asked = false;
        Do(Commands.Drive);
        finds.activateAIBehavior();
    }

    public void FindNothing()
    {
        Say(Commands.Drive.Misses);
        LeaveWheel();
        Resume();
    }

    void SeeToWheel()
    {
        if (Leader is not { } leader || !body.driving || body.currentVehicle?.Get<vehicleHUDManager>() is not { } hub
            || hub.getCurrentDriver() != SceneObject) return;

        // Made once per vehicle; later calls find it on the hub.
        if (hub.mainVehicleAINavMesh == null) Scenes.Current.Add(DrivesItself.Give(hub.SceneObject, Stops, Fastest).m_Target.SceneObject);
        var driver = hub.mainVehicleAINavMesh;
        if (!driver.SceneObject.Active) driver.enableOrDisableAIObjectWithoutActivatingDrivingState(true);
        bool isAboard = leader.Get<playerController>() is { driving: true } rider && rider.currentVehicle == hub.SceneObject;
        // With his leader aboard he heads for the last mark on the map, otherwise for the leader
        // himself.
        var wanted = isAboard ? leader.Get<playerComponentsManager>().mainMapSystem?.markList.LastOrDefault()?.Transform : leader.Transform;
        if (isAboard && wanted == null && !asked) Say("Mark a place on your map.");
        // Remembers that he has asked, so he doesn't repeat it on the next call. A mark, or the
        // leader getting out, clears it, and he may ask again.
        asked = isAboard && wanted == null;
        if (driver.getCurrentTarget() == wanted) return;

        if (wanted == null) driver.removeTarget();
        else
        {
            driver.follow(wanted);
            driver.setTargetType(true, false);
        }
    }

    void LeaveWheel()
    {
        finds.deactivateAIBehavior();
        // Taken before he gets off, since the vehicle is still needed afterwards to switch its
        // navigation off. It is null if he never got in, and then just the search and the
        // permissions are undone.
        var hub = body.driving ? body.currentVehicle?.Get<vehicleHUDManager>() : null;
        if (hub?.mainVehicleAINavMesh is { } driver)
        {
            driver.removeTarget();
            hub.activateAutoBrakeOnGetOff();
        }
        mind.getOffFromVehicle();
        hub?.mainVehicleAINavMesh?.enableOrDisableAIObjectWithoutActivatingDrivingState(false);
        body.canDrive = mind.ignoreCheckPartnerOnVehicle = false;
    }
}
