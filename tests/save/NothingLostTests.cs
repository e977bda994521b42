/*
 * Checks that things a scene needs can't be lost for good, whether they are undone by a power,
 * destroyed, wrecked, sunk or carried off by turned gravity, while ordinary boxes stay gone. Each
 * test enters a scene from the played list, does the damage through powers, driving or direct
 * calls, and then lets time pass or calls SaveAndLoad. Loading builds new objects, so things are
 * looked up again by name afterwards, and positions noted beforehand serve as the measure. Several
 * tests depend on where the player stands, because a replacement waits while somebody is near or
 * something is in the way.
 */
namespace HollowHunt.Tests;

/// <summary>What a place can't do without is there again, whatever becomes of it.</summary>
public class NothingLostTests : SceneTest
{
    /// <summary>
    /// Searches on every call, so it also finds the new player after a load, when a kept reference
    /// would point to the old one.
    /// </summary>
    static playerComponentsManager Player => Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();

    static void Enter(string scene)
    {
        Scenes.BuildList.AddRange(SceneList.Played);
        Scenes.Load(Scenes.BuildList.FindIndex(one => one.Name == scene));
        Run(1);
    }

    /// <summary>
    /// Doubles as a check that the thing exists: Find returns null for an unknown name, and reading
    /// its SceneObject then throws.
    /// </summary>
    static SceneObject Thing(string name) => Scenes.FindAll<Body>().Find(body => body.SceneObject.Name == name).SceneObject;

    /// <summary>
    /// Sets slot and permission by hand instead of clicking a slot, so slot 1 is written without
    /// the menu being open. That saveGame answers true is part of each test that comes through
    /// here.
    /// </summary>
    static void SaveAndLoad()
    {
        var saves = Player.mainSaveGameSystem;
        saves.startGameSystem();
        (saves.currentButtonIndex, saves.canSave) = (1, true);
        Assert.True(saves.saveGame());
        saves.loadGameBySlotIndex(1);
        Run(1);
    }

    /// <summary>
    /// Steps through the powers until the name matches, so the name must be one that the key can
    /// reach; otherwise the loop doesn't end.
    /// </summary>
    static void Choose(string power)
    {
        if (!Player.mainOtherPowers.powersModeActive) Play("key Z\nwait 1");
        while (Player.mainOtherPowers.currentPowerName != power) Play("key LeftBracket\nwait .3");
    }

    /// <summary>From a side on which nothing is in the way.</summary>
    static void Undo(SceneObject thing)
    {
        Choose("Undoing");
        var at = thing.GetAllBelow<Collider>().Find(static part => !part.IsTrigger).Bounds.Center;
        // Tries four spots 3 away from the thing and takes the first from which a line starting
        // 1.6 up meets that very thing. With its centre at (10, 1, 5) the first line starts at
        // (13, 1.6, 5). First throws if all four are blocked, so a shot is not wasted on whatever
        // stands between.
        var from = new Vector3[] { new(3, 0, 0), new(-3, 0, 0), new(0, 0, 3), new(0, 0, -3) }.Select(way => at.WithY(0) + way).First(place =>
            Physics.Line(place + Vector3.UnitY * 1.6f, at, out var met, GameLayers.Ground, triggers: false) && met.Body?.SceneObject == thing);
        Play(FormattableString.Invariant($"at {from.X} 0 {from.Z} 0\nwait .4\nlook {at.X} {at.Y} {at.Z}\nkey Mouse0\nwait 2"));
    }

    [Fact]
    public void Undoing_takes_a_box_but_nothing_that_is_needed()
    {
        Enter("Yard");
        var box = Scenes.FindAll<Divisible>().Select(static one => one.SceneObject).First(static one => one.Get<dissolveObject>() == null);
        Undo(box);
        Assert.True(box.IsDestroyed);
        // Read after the box is gone, so it is what remains once a successful use was paid for.
        // The refused attempts below may not lower it; it may rise while time passes.
        float energy = Player.mainOtherPowers.getCurrentEnergyAmount();
        foreach (string name in (string[])["Skittle", "Kart", "Harvestman", "Engine", "Golden gull", "First bar", "Heavy Crate"])
        {
            var thing = Thing(name);
            Undo(thing);
            Assert.False(thing.IsDestroyed, name);
            Assert.True(Player.mainOtherPowers.getCurrentEnergyAmount() >= energy);
        }
    }

    [Fact]
    public void Undoing_leaves_the_only_key_that_was_put_down()
    {
        Enter("Yard");
        Choose("Undoing");
        Play("at 0 0 18.8 0\nkey V\nwait 1.5");
        foreach (string name in (string[])["Plank", "Iron Key"])
        {
            Qorvel_Utils.Manager<inventoryListManager>().spawnInventoryObjectByName(name, 1, new(0, 1.3f, 20), Quaternion.Identity);
            var thing = Thing($"{name} (inventory)");
            // Keeps the thing hanging in the air where it was spawned, so that it is still there
            // when the second shot comes.
            thing.Get<Body>().IsKinematic = true;
            RunFrame();
            var at = thing.Get<Collider>().Bounds.Center;
            // the first shot misses what is as small as a key
            Play(FormattableString.Invariant($"look {at.X} {at.Y} {at.Z}\nwait .3\nkey Mouse0\nwait 2\nkey Mouse0\nwait 2"));
            // The plank is the counterproof: the same two shots destroy it, so the key doesn't
            // merely survive because they missed.
            Assert.Equal(name == "Plank", thing.IsDestroyed);
        }
    }

    [Fact]
    public void Whose_game_has_lost_what_he_needs_finds_it_in_its_place()
    {
        Enter("Yard");
        var box = Scenes.FindAll<Divisible>().Select(static one => one.SceneObject).First(static one => one.Get<dissolveObject>() == null);
        string[] lost = ["Skittle", "Kart", "Engine"];
        var places = lost.Select(static name => Thing(name).Transform.Position).ToArray();
        foreach (var thing in lost.Select(Thing).Append(box)) thing.Destroy();
        RunFrame();
        // Counted after the box was destroyed, so an equal count after loading means that the box
        // stayed gone, while the three needed things below are back in their places.
        int boxes = Scenes.FindAll<Divisible>().Count;
        SaveAndLoad();
        Assert.Equal(boxes, Scenes.FindAll<Divisible>().Count);
        Assert.All(lost.Zip(places), static one => Assert.InRange(Vector3.Distance(one.Second, Thing(one.First).Transform.Position), 0, .3f));

        // from then on it is kept as before
        Thing("Engine").Transform.Position += new Vector3(1.5f, 0, 0);
        applyDamage.killCharacter(Thing("Kart"));
        Run(1);
        SaveAndLoad();
        // The engine was moved by 1.5, so between 1 and 2 from its first place means that the new
        // place was kept. A distance near 0 would mean that loading puts it back even when it
        // isn't lost.
        Assert.InRange(Vector3.Distance(places[2], Thing("Engine").Transform.Position), 1, 2);
        Assert.True(Thing("Kart").Get<vehicleHUDManager>() is { destroyed: false, healthAmount: > 1 });
    }

    [Fact]
    public void An_errand_that_missed_a_skittle_ends_after_loading()
    {
        Enter("Yard");
        // Looks the errand up by name each time, since the one that was started belongs to the
        // scene before the load.
        static objectiveEventSystem Errand() => Scenes.FindAll<objectiveEventSystem>().Find(static one => one.generalObjectiveName == "Skittles");
        static void Knock(Skittle skittle) => skittle.Transform.Angles = new(90, 0, 0);
        Errand().startObjective();
        var skittles = Scenes.FindAll<Skittle>();
        Knock(skittles[0]);
        Knock(skittles[1]);
        // The third skittle vanishes while the errand is running, so the errand can't be completed
        // in this scene any more. It has to come back with the load.
        skittles[2].SceneObject.Destroy();
        Run(.5f);
        SaveAndLoad();
        // Single demands that exactly one skittle stands: the two knocked over must still lie
        // after the load and the lost one must be upright again.
        Knock(Scenes.FindAll<Skittle>().Single(static one => !one.lies));
        Run(.5f);
        Assert.True(Errand().isObjectiveComplete());
    }

    /// <summary>Everything falls along the track.</summary>
    static void TurnDown()
    {
        Choose("Down is there");
        Play("at 14 0 20 0\nwait .4\nkey Mouse0\nwait .5");
        // Makes sure that the shot took effect, as nothing would fall and the checks after it
        // would prove little.
        Assert.True(Physics.Gravity.Z > 9);
    }

    [Fact]
    public void What_fell_far_lies_where_it_lay_but_whoever_sits_in_it_goes_on()
    {
        Enter("Test Track");
        Run(1);
        // Vehicles driven by the AI are left out because they leave their places by themselves.
        // The names are keys, so two of these vehicles with the same name would make ToDictionary
        // throw.
        var before = Scenes.FindAll<vehicleHUDManager>().Where(static car => !car.usedByAI)
            .ToDictionary(static car => car.vehicleName, static car => car.Transform.Position);
        // Searches the scene anew on each call and compares by name, so it works before and after
        // a load. Vehicles that aren't in the dictionary are passed over.
        string[] Far() =>
            [.. Scenes.FindAll<vehicleHUDManager>()
                .Where(car => before.TryGetValue(car.vehicleName, out var lay) && Vector3.Distance(lay, car.Transform.Position) > 25)
                .Select(static car => car.vehicleName)];
        TurnDown();
        mainRiderSystem.Of(Thing("Kart")).Get<riderSeats>().setDriverExternally(Player.SceneObject);
        Run(3);
        // First shows that more than five vehicles really fell over 25 away. Five seconds later
        // only the one with the player in it may still be away, so the others were put back and
        // the kart was spared.
        Assert.True(Far().Length > 5);
        Run(5);
        Assert.Equal(["Kart"], Far());
        Assert.True(Player.mainPlayerController.driving);

        Player.mainPlayerController.leaveVehicle();
        Run(2);
        TurnDown();
        // not far yet, but fast
        Run(1.2f);
        // Saves while the vehicles are falling but still near. After the load the estate must be
        // within 1 of its first place, the kart stays where it was left, and gravity points down
        // again.
        SaveAndLoad();
        Assert.Equal(["Kart"], Far());
        Assert.InRange(Vector3.Distance(before["Estate"], Thing("Estate").Transform.Position), 0, 1);
        Assert.True(Physics.Gravity.Y < -9);
    }

    [Fact]
    public void Vehicles_take_no_harm_while_down_is_elsewhere_and_their_drivers_read_how_whole_they_are()
    {
        Enter("Test Track");
        Run(1);
        List<vehicleHUDManager> vehicles = Scenes.FindAll<vehicleHUDManager>();
        // Kept in the order of the list, so the comparison below goes vehicle by vehicle and
        // allows no loss at all, however small.
        var whole = vehicles.ConvertAll(static one => one.healthAmount);
        TurnDown();
        var kart = Thing("Kart").Get<vehicleHUDManager>();
        GetIn(kart.SceneObject);
        Assert.True(kart.getCurrentHUDElements().healthContent.Active);
        Play("key E\nwait 12");
        TurnDown();
        Play("key Mouse0\nwait 12");
        Assert.Equal(whole, vehicles.ConvertAll(static one => one.healthAmount));

        float before = kart.healthAmount;
        // Counterproof: a direct hit does lower the health, so the equal numbers above don't come
        // from vehicles that can't be hurt.
        applyDamage.Hurt(kart.SceneObject, new(5, Vector3.UnitZ, kart.Transform.Position));
        Assert.True(kart.healthAmount < before);
    }

    [Fact]
    public void After_a_wreck_a_new_car_stands_there_once_nobody_is_near_and_games_keep_it()
    {
        Enter("Waterside");
        var place = Thing("Estate").Transform.Position;
        applyDamage.killCharacter(Thing("Estate"));
        // Waits 25 seconds only 9 away from the empty place, and no car may appear. From x = 60
        // two seconds are enough, which shows that the player's nearness held it back and not the
        // time.
        Play(FormattableString.Invariant($"at {place.X + 9} 0 {place.Z} 90\nwait 25"));
        Assert.DoesNotContain(Scenes.FindAll<vehicleHUDManager>(), static one => one.vehicleName == "Estate");
        Play("at 60 0 -10 90\nwait 2");
        var car = Thing("Estate");
        Assert.InRange(Vector3.Distance(place, car.Transform.Position), 0, .3f);

        GetIn(car);
        Play("key W 2\nwait 1");
        var left = car.Transform.Position;
        // The car has to be well away from its first place before saving, or the check after
        // loading couldn't tell the saved place from the original one.
        Assert.True(Vector3.Distance(place, left) > 4);
        SaveAndLoad();
        Assert.True(Player.mainPlayerController.driving);
        Assert.InRange(Vector3.Distance(left, Thing("Estate").Transform.Position), 0, 1);
        // and that one isn't the last either
        Player.mainPlayerController.leaveVehicle();
        applyDamage.killCharacter(Thing("Estate"));
        Play("at 60 0 -10 90\nwait 25");
        // The third car stands at the original place again, not where the second one was left and
        // saved.
        Assert.InRange(Vector3.Distance(place, Thing("Estate").Transform.Position), 0, .3f);
    }

    static bool IsThere(string vehicle) => Scenes.FindAll<vehicleHUDManager>().Exists(one => one.vehicleName == vehicle);

    /// <param name="other">A vehicle, if not the player himself.</param>
    [Theory, InlineData(null), InlineData("Motorbike")]
    public void Where_somebody_stands_after_a_wreck_no_car_is_put_by_loading(string other)
    {
        Enter("Waterside");
        var place = Thing("Estate").Transform.Position;
        applyDamage.killCharacter(Thing("Estate"));
        Play(FormattableString.Invariant($"at {place.X + 9} 0 {place.Z} 90\nwait 25"));
        Assert.False(IsThere("Estate"));
        // A function rather than a variable, because the load replaces both the player and the
        // motorbike.
        SceneObject InTheWay() => other == null ? Player.SceneObject : Thing(other);
        InTheWay().Transform.Position = place;
        Run(1);
        SaveAndLoad();
        Assert.InRange(Vector3.Distance(place, InTheWay().Transform.Position), 0, .5f);
        Assert.False(IsThere("Estate"));

        // Clears the place and then sends the player away as well. The car that loading held back
        // must now come without another load.
        InTheWay().Transform.Position = new(60, .1f, -10);
        Play("at 60 0 -14 90\nwait 2");
        Assert.InRange(Vector3.Distance(place, Thing("Estate").Transform.Position), 0, .3f);
    }

    [Fact]
    public void The_cab_and_the_watchman_come_back_after_a_wreck_are_on_the_map_and_go_their_ways()
    {
        Enter("Test Track");
        string[] both = ["Cab", "Watchman"];
        foreach (string name in both) applyDamage.killCharacter(Thing(name));
        Play("at 150 0 150 0\nwait 25");
        Assert.All(both, static name => Assert.True(Thing(name).Get<mapObjectInformation>() != null && dissolveObject.Spares(Thing(name))));

        // Taken from the new cab and watchman, so the distance of more than 3 below shows that the
        // replacements move, not that they came back somewhere else.
        var places = both.Select(static name => Thing(name).Transform.Position).ToArray();
        Scenes.Find<remoteVehicleNavmeshOverride>().setVehicleNavMeshTargetPosition();
        Run(6);
        Assert.All(both.Zip(places), static one => Assert.True(Vector3.Distance(Thing(one.First).Transform.Position, one.Second) > 3, one.First));
    }

    /// <summary>
    /// Getting in takes time, so this waits until the player drives, with 12 as the limit, and then
    /// one second more. Keys pressed earlier might not reach the vehicle.
    /// </summary>
    static void GetIn(SceneObject car)
    {
        mainRiderSystem.Of(car).Get<riderSeats>().setDriverExternally(Player.SceneObject);
        RunUntil(() => Player.mainPlayerController.driving, 12);
        Run(1);
    }

    [Fact]
    public void A_car_that_was_driven_into_the_lake_is_fetched_once_all_have_left_it_and_drives_again()
    {
        Enter("Test Track");
        var car = Thing("Estate").Transform;
        var place = car.Position;
        var friend = Scenes.Find<Companion>();
        friend.Join(Player.SceneObject);
        Run(1);
        GetIn(car.SceneObject);
        RunUntil(() => friend.Get<playerController>().driving, 20);
        Play("at 88 .1 60 90\ndown W\nwait 6\nup W\nkey E\nwait 6");
        Assert.False(Player.mainPlayerController.driving);
        // they look on from the shore
        Play("at 84 0 60 90\nwait 25");
        Assert.True(car.Position.Y < -1 && !friend.Get<playerController>().driving);
        SaveAndLoad();

        // The old reference belongs to the scene before the load. That the car is still below -1
        // shows that loading alone doesn't fetch it either.
        car = Thing("Estate").Transform;
        Assert.True(car.Position.Y < -1);
        var other = Thing("Sphere").Transform;
        var stood = other.Position;
        // Blocks the car's place with another body. The player is now far off, so for these 16
        // seconds the body is what keeps the car in the lake, and one second after it is gone the
        // car is back.
        other.Position = place;
        Play("at 40 0 20 90\nwait 16");
        Assert.True(car.Position.Y < -1);
        other.Position = stood;
        Run(1);
        Assert.InRange(Vector3.Distance(place, car.Position), 0, .3f);
        GetIn(car.SceneObject);
        Play("key W 2");
        Assert.True(Vector3.Distance(place, car.Position) > 4);
    }

    [Theory]
    [InlineData("Test Track", "Biplane", 140, 60)]
    [InlineData("Test Track", "Dragonfly", 28, 60)]
    [InlineData("Waterside", "Motorbike", 0, 40)]
    [InlineData("Waterside", "Boat", 0, 40)]
    public void What_has_sunk_is_fetched_and_what_floats_stays(string scene, string name, float x, float z)
    {
        Enter(scene);
        Play("at -60 0 -10 270");
        var thing = Thing(name).Transform;
        var place = thing.Position;
        // Puts the thing slightly below zero at a spot given by the case, for instance the biplane
        // at (140, -.3, 60), while the player waits at x = -60. After 30 seconds all but the boat
        // must be within .4 of where they stood.
        thing.Position = new(x, -.3f, z);
        Run(30);
        bool isBack = Vector3.Distance(place, thing.Position) < .4f;
        Assert.Equal(name != "Boat", isBack);
    }
}
