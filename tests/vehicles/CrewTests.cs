/*
 * Tests how an Estate car takes people on board, seats them and lets them go, whether they leave
 * by choice, by a crash, by theft or by being destroyed. Beside makes a character and stands him
 * next to a seat, and Use sends him in or out through the car's vehicleHUDManager. The checks
 * compare the passenger list with isBeingDriven and the controller's driving flag, which have to
 * change together. The car stays at the origin until a test moves it, and Beside depends on that.
 */
namespace HollowHunt.Tests;

/// <summary>What a vehicle does with those on board.</summary>
public class CrewTests : SceneTest
{
    readonly SceneObject car = Estate.Make();
    readonly vehicleHUDManager hub;

    public CrewTests()
    {
        hub = car.Get<vehicleHUDManager>();
        car.Transform.Position = new(0, .1f, 0);
        Add(new("ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(600, 1, 600) }] });
        Add(car);
        Run(.2f);
    }

    /// <summary>Somebody who stands beside a door.</summary>
    SceneObject Beside(int seat, bool ai = true)
    {
        var who = CharacterTemplate.Make(ai ? "Rider" : "Thief", Survivor.Creature, new() { usedByAI = ai, canGetOnVehicles = true, canDrive = true });
        who.Get<Animator>().Machine = Survivor.Creature.AllStates;
        // The template's parts are wired by hand here, before the character joins the scene, so
        // that the references are in place when he first runs.
        who.Add(new usingDevicesSystem { canUseDevices = true, usedByAI = ai, playerControllerManager = who.Get<playerController>() });
        who.Get<playerComponentsManager>().mainUsingDevicesSystem = who.Get<usingDevicesSystem>();
        if (ai)
        {
            // The mind is present because the car's boarding code reaches an AI character through
            // it, but it is disabled so that he doesn't wander off between the steps of a test.
            findObjectivesSystem mind = new()
            {
                Enabled = false, playerControllerManager = who.Get<playerController>(), usingDevicesManager = who.Get<usingDevicesSystem>(),
                AINavMeshManager = new()
            };
            who.Add(mind);
            who.Add(mind.AINavMeshManager);
            who.Get<playerComponentsManager>().mainFindObjectivesSystem = mind;
        }
        var door = hub.IKDrivingManager.IKVehiclePassengersList[seat].vehicleSeatInfo.seatTransform.Position;
        // Four times the seat's X puts him outside the car on the seat's own side: a seat at -.4
        // gives -1.6. This holds only while the car stands at X 0 and unturned.
        who.Transform.Position = door with { X = door.X * 4, Y = 0 };
        Add(who);
        Run(.1f);
        return who;
    }

    void Use(SceneObject who)
    {
        // The passenger has to be named before the device is activated. The same pair of calls
        // gets him in when he is outside and out when he is on board.
        hub.setCurrentPassenger(who);
        hub.activateDevice();
        // he climbs in or out
        Run(4);
    }

    [Fact]
    public void It_drives_while_somebody_sits_at_the_wheel_and_tells_who_comes_and_goes()
    {
        List<string> told = [];
        hub.useEventToSendPassenger = true;
        hub.eventToSendPassengerOnGetOn.AddListener(who => told.Add("on " + who.Name));
        hub.eventToSentPassengerOnGetOff.AddListener(who => told.Add("off " + who.Name));
        var (driver, friend) = (Beside(0), Beside(1));
        // Beside names both of them "Rider", so one is renamed to tell their events apart.
        friend.Name = "Friend";
        Use(driver);
        Use(friend);
        Assert.True(hub.isBeingDriven && hub.mainVehicleController is { driving: true, isTurnedOn: true } && hub.getCurrentDriver() == driver);
        Use(driver);
        // The friend is still on board here: a passenger alone doesn't keep the car driven.
        Assert.False(hub.isBeingDriven || hub.mainVehicleController.driving);
        Use(friend);
        Assert.Equal(["on Rider", "on Friend", "off Rider", "off Friend"], told);
    }

    [Fact]
    public void A_hard_crash_throws_out_all_who_are_on_board_and_they_get_up_again()
    {
        (hub.launchDriverOnCollision, hub.minCollisionVelocityToLaunch) = (true, 10);
        SceneObject[] crew = [Beside(0), Beside(1)];
        foreach (var who in crew) Use(who);
        Add(new("wall") { Position = new(0, 1, 14), Parts = [new BoxCollider { Size = new(20, 2, 1) }] });
        // 16 lies well above the launch threshold of 10, even after some loss on the way to the
        // wall.
        hub.mainRigidbody.Velocity = new(0, 0, 16);
        RunUntil(() => hub.getPassengerGameObjectList().Count == 0, 3);
        Assert.False(hub.isBeingDriven || hub.mainVehicleController.driving || hub.mainVehicleController.isTurnedOn);
        Run(.2f);
        Assert.All(crew, who => Assert.True(who.Get<ragdollActivator>().isRagdollActive()));
        // They count as up again when they can move and their collider is solid, not a trigger.
        RunUntil(() => crew.All(who => who.Get<playerController>().canRagdollMove && !who.Get<Collider>().IsTrigger), 15);
        Run(2);
        // The height range catches anybody who became solid inside the ground and fell through it.
        Assert.All(crew, who => Assert.InRange(who.Transform.Position.Y, -.2f, 2));
    }

    [Fact]
    public void A_thief_pulls_the_driver_out_but_nobody_who_gets_off_does()
    {
        var (driver, friend) = (Beside(0), Beside(1));
        foreach (var who in (SceneObject[])[driver, friend])
        {
            // These two board by the calls an AI character uses and not by Use. The driver goes
            // first so that he gets the wheel.
            who.Get<usingDevicesSystem>().setCurrentVehicle(car);
            who.Get<findObjectivesSystem>().setAICharacterOnVehicle(car);
            Run(4);
        }
        Assert.Equal(driver, hub.getCurrentDriver());
        hub.IKDrivingManager.vehicleCanBeStolen = true;
        // Stealing is already allowed at this point, so the friend's getting out must not be
        // mistaken for a theft that throws out the driver.
        Use(friend);
        Assert.Equal([driver], hub.getPassengerGameObjectList());

        // The thief isn't an AI character and stands at the driver's side. Boarding replaces the
        // driver in the list and leaves the car driven.
        var thief = Beside(0, ai: false);
        Use(thief);
        Assert.Equal([thief], hub.getPassengerGameObjectList());
        Assert.True(hub.isBeingDriven && hub.mainVehicleController.driving);
    }

    [Fact]
    public void Nobody_gets_the_seat_of_somebody_who_is_still_climbing_out_but_of_one_who_has_vanished()
    {
        // With the last of four seats gone, three remain for three people, so the late one has a
        // free seat besides the one being vacated.
        hub.IKDrivingManager.IKVehiclePassengersList.RemoveAt(3);
        var driver = Beside(0);
        var friend = Beside(1);
        var late = Beside(1);
        Use(driver);
        Use(friend);
        hub.setCurrentPassenger(friend);
        hub.activateDevice();
        // Use would wait 4 s for the climb. Stopping after .3 s leaves the friend halfway out when
        // the late one asks for a seat.
        Run(.3f);
        Use(late);
        Assert.Equal([driver, late], hub.getPassengerGameObjectList());
        Assert.False(friend.Get<playerController>().driving);

        hub.setCurrentPassenger(late);
        hub.activateDevice();
        Run(.3f);
        // The late one is now halfway out himself. Ejecting must finish his exit too: off the
        // list, not driving and no longer a child of the car.
        hub.ejectFromVehicle();
        Assert.True(hub.getPassengerGameObjectList().Count == 0 && !late.Get<playerController>().driving && late.Transform.Parent == null);

        Run(2);
        driver.Transform.Position = new(-1.6f, 0, 0);
        Use(driver);
        Assert.True(hub.isBeingDriven);
        // Destroying the driver runs none of the steps of getting out, so the car has to notice
        // the loss itself and free the seat for the next one.
        driver.Destroy();
        Run(.1f);
        Assert.False(hub.isBeingDriven || hub.mainVehicleController.driving || hub.isVehicleFull());
        Use(Beside(0));
        Assert.True(hub.isBeingDriven);
    }

    [Fact]
    public void Somebody_with_a_mind_of_his_own_walks_to_the_car_drives_and_walks_on_after_he_was_thrown_out()
    {
        Add(new("floor") { new NavSurface(), new SceneObject("Slab") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] } });
        Add(new("factions") { Factions.Make() });
        SceneObject family = AiTemplate.Make(Survivor.Creature);
        // The character may sit on an inactive object in the family, hence the search through
        // inactive ones too.
        var who = family.GetBelow<playerController>(inactiveToo: true).SceneObject;
        who.Get<Animator>().Machine = Survivor.Creature.AllStates;
        (who.Get<playerController>().canGetOnVehicles, who.Get<playerController>().canDrive) = (true, true);
        who.Add(new usingDevicesSystem { canUseDevices = true, usedByAI = true, playerControllerManager = who.Get<playerController>() });
        who.Get<playerComponentsManager>().mainUsingDevicesSystem = who.Get<usingDevicesSystem>();
        family.Transform.Position = new(-9, 0, -5);
        Add(family);
        Run(1);

        hub.IKDrivingManager.setDriverExternally(who);
        Run(.5f);
        // He starts about 10.3 away, the root of 9² + 5². Half a second later he must still be
        // well outside the car, which shows that he walks there and isn't moved into the seat.
        Assert.InRange(Vector3.Distance(who.Transform.Position, car.Transform.Position), 5, 11);
        RunUntil(() => hub.isBeingDriven, 15);
        Assert.Equal(who, hub.getCurrentDriver());
        hub.ejectFromVehicle();
        Run(2);
        // A flag left over from the ride would keep him from walking on.
        Assert.False(who.Get<findObjectivesSystem>().characterOnVehicle || who.Get<AINavMesh>().navMeshPaused);

        // there is no seat for him
        hub.IKDrivingManager.IKVehiclePassengersList.RemoveRange(1, 3);
        // Only the first seat is left. No time passes before the check, so the refusal must leave
        // him free at once and not after a failed walk.
        hub.IKDrivingManager.setPassengerExternally(who);
        Assert.False(who.Get<findObjectivesSystem>().characterOnVehicle || who.Get<AINavMesh>().navMeshPaused);
    }

    [Fact]
    public void An_automatic_car_drives_without_anybody_and_goes_on_after_a_passenger()
    {
        (hub.useEventsToCheckIfVehicleUsedByAIOnPassengerEnterExit, hub.IKDrivingManager.playerIsAlwaysDriver) = (true, false);
        hub.setUsedByAIState(true);
        Assert.True(hub.isBeingDriven && hub.mainVehicleController.driving);
        var guest = Beside(3);
        Use(guest);
        Assert.True(hub.getPassengerGameObjectList().Count == 1 && hub.isBeingDriven);
        Use(guest);
        // With the guest gone the list is empty, yet the car drives on, because its state hangs on
        // the AI setting and not on who is aboard.
        Assert.True(hub.getPassengerGameObjectList().Count == 0 && hub.isBeingDriven && hub.mainVehicleController.driving);
        hub.setUsedByAIState(false);
        Assert.False(hub.isBeingDriven || hub.mainVehicleController.driving);
    }
}
