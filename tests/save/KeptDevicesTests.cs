/*
 * Uses the devices of whole scenes, saves, loads and compares how things stand. World notes the
 * pose of the things in the scene under their path, once before use, twice after it and once after
 * the load. From the first three IsFoundAsLeft picks what was changed and has come to rest, and
 * the fourth must agree with it. Things that move by themselves are left out, as no save could
 * bring them back to the same place.
 */
namespace HollowHunt.Tests;

/// <summary>Whatever somebody has opened, switched, pushed or broken in a place is found again as he left it.</summary>
public class KeptDevicesTests : SceneTest
{
    /// <summary>Metres by which a thing may have settled, and what its turn may differ by.</summary>
    const float Near = .15f, Turned = .1f;

    /// <summary>They look at whoever is near or where he looks, or hang where somebody holds or pushes them.</summary>
    static readonly string[] moveByThemselves =
        ["Sentry gun", "Over the Yard", "Place of its holder", "Hands", "Bridge", "Looked at", "Gun on the counter", "Suitcase", "Shed door",
            "Where it goes"];

    /// <summary>
    /// Looked up anew at each use, since the player from before a load is gone after it.
    /// </summary>
    static playerComponentsManager Player => Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();

    readonly record struct Pose(bool IsThere, Vector3 Place, Quaternion Turn)
    {
        /// <summary>
        /// Two hidden things are alike wherever they are. Q and -Q are the same turn, hence the
        /// absolute value. The limit is 1 - 0.01 = 0.99, which allows about 16 degrees.
        /// </summary>
        public bool Is(Pose other) => IsThere == other.IsThere
            && (!IsThere || Vector3.Distance(Place, other.Place) < Near && MathF.Abs(Quaternion.Dot(Turn, other.Turn)) > 1 - Turned * Turned);
    }

    /// <summary>Everything that doesn't live, is carried or is drawn on a screen, by its way from the top.</summary>
    static Dictionary<string, Pose> World()
    {
        Dictionary<string, Pose> all = [];
        // Poses are local, so a cart that was pushed counts once and not again with each of its
        // parts.
        foreach (var root in Scenes.Current.RootObjects) Note(root.Transform, root.Name);
        return all;

        void Note(Transform at, string path)
        {
            var thing = at.SceneObject;
            // Returning here leaves out the thing with all that hangs below it, not the thing
            // alone.
            if (thing.Get<playerController>() != null || thing.Get<Canvas>() != null || thing.Get<pickUpObject>() != null
                || moveByThemselves.Contains(at.Name)
                // a hound strays, and its rider's view with it
                || thing.Get<vehicleCameraController>()?.vehicle.Get<playerController>() != null
                || at.Children.Any(part => part.Get<playerController>() != null)) return;

            string name = path;
            // Things with the same path get 2, 3 and so on in the order of the scene. Names match
            // after a load as long as that order stays the same.
            for (int i = 2; all.ContainsKey(name); i++) name = $"{path} {i}";
            all[name] = new(thing.Active, at.LocalPosition, at.LocalRotation);
            foreach (var part in at.Children) Note(part, $"{name}/{part.Name}");
        }
    }

    [Fact]
    public void All_that_can_be_used_in_the_Yard()
    {
        Scenes.BuildList.AddRange(SceneList.Played.Take(2));
        Scenes.Load(1);
        Run(2);
        var before = World();
        HashSet<string> used = [];
        foreach (var hint in Scenes.FindAll<deviceStringAction>())
        {
            // An earlier device may have removed this one, hence the test for null. The name is
            // added last, so that a hint refused for another reason doesn't use it up for the next
            // of its kind.
            if (hint == null || hint.SceneObject.Tag != Usable.Tag || hint.GetAbove<playerController>() != null || hint.Get<Passage>() != null
                || hint.Get<travelStationSystem>() != null || hint.Get<pickUpObject>() != null
                // not each of them holds something that one survives
                || hint.Get<Suitcase>() != null || !used.Add(hint.deviceName)) continue;

            var hands = Player.mainUsingDevicesSystem;
            Player.Transform.Position = hint.Transform.Position.WithY(0) - hint.Transform.Forward * 1.2f;
            Run(.3f);
            // The list of devices in reach is filled by hand with this one, so that a neighbour
            // can't be taken in its place.
            hands.clearDeviceList();
            hands.addDeviceToList(hint.SceneObject);
            hands.updateClosestDeviceList();
            hands.useCurrentDevice(hint.SceneObject);
            Run(2.5f);
            // Closes what the device has opened, or the player would be stuck in it when he is
            // sent to the next.
            if (Player.mainPlayerController is { usingDevice: true } or { playerMenuActive: true }) Tap(KeyCode.Escape);
            if (Scenes.Find<gameManager>().gamePaused) Tap(KeyCode.Escape);
            // off a horse
            if (Player.mainPlayerController.driving) Play("key E\nwait 2");
            Run(.5f);
        }
        // Goes away from the devices and gives doors and lids time to come to rest before they are
        // noted.
        Player.Transform.Position = new(0, 0, -6);
        Run(4);
        IsFoundAsLeft(before, 8);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Locks_puzzles_lift_and_beams_of_the_House(bool savedWithCommas)
    {
        // The house is given as a function, so the load later in the test can build it afresh,
        // with nothing opened.
        Scenes.BuildList.AddRange([SceneList.Played[0], EveryScene.Complete(new("House", () =>
        {
            var player = PlayerTemplate.Make(capabilities: [.. House.Skills, new SavedGames()]);
            return [.. House.Place(), .. Stage.Day(0), player, GameInSlots.Of(player, "House"), new("Factions") { Factions.Make() }];
        }))]);
        Scenes.Load(1);
        Run(.1f);
        // the game begins in the lift
        Player.Transform.Position = new(0, 0, 5);
        Run(2);
        var before = World();
        foreach (var padlock in Scenes.FindAll<padlockSystem>()) padlock.setLockedState(true);
        // For a keypad, true leads to its unlocked text, as the check after the load shows.
        foreach (var keypad in Scenes.FindAll<accessTerminal>()) keypad.setLockedState(true);
        foreach (var puzzle in Scenes.FindAll<puzzleSystem>()) puzzle.solvePuzzle();
        foreach (var lift in Scenes.FindAll<elevatorSystem>()) lift.callElevator(lift.floors[1].floorButton);
        foreach (var button in Scenes.FindAll<simpleSwitch>().Where(button => button.Name == "Beams")) button.activateDevice();
        Run(9);
        Assert.DoesNotContain(Scenes.FindAll<laserDevice>(), beam => beam.Name == "Beam" && beam.laserEnabled);
        // Counted when the nine seconds have let the locks, puzzles and lift finish. The same
        // number must be locked after the load.
        int locked = Scenes.FindAll<doorSystem>().Count(door => door.locked);
        // bookcase, drawer, cabin, and the two leaves of each of its doors upstairs
        foreach (var computer in Scenes.FindAll<computerDevice>()) computer.unlockComputerWithUsb();
        // Gives the elements their former IDs just before saving. The loaded house has its own IDs
        // again and must still find what was stored under the old ones.
        if (savedWithCommas) foreach (var kept in Scenes.FindAll<keptElement>()) kept.elementID = kept.FormerID;
        IsFoundAsLeft(before, 7);
        Assert.All(Scenes.FindAll<accessTerminal>(), static keypad => Assert.Equal(keypad.unlockedStateString, keypad.stateText?.Text));
        Assert.All(Scenes.FindAll<computerDevice>(), static computer => Assert.True(computer.computerUnlockedContent.Active));
        Assert.DoesNotContain(Scenes.FindAll<laserDevice>(), beam => beam.Name == "Beam" && beam.laserEnabled);
        Assert.Equal(locked, Scenes.FindAll<doorSystem>().Count(door => door.locked));
    }

    static void IsFoundAsLeft(Dictionary<string, Pose> before, int atLeast)
    {
        var left = World();
        // A second look after 1.3 seconds tells what is still moving.
        Run(1.3f);
        var later = World();
        // Changed means beyond the tolerance since the beginning, but exactly equal in both later
        // looks. What still swings is dropped, as its place would differ after the load anyway.
        bool IsChanged(string thing) => !left[thing].Is(before[thing]) && left[thing] == later.GetValueOrDefault(thing);
        string[] changed = [.. before.Keys.Where(thing => left.ContainsKey(thing) && IsChanged(thing))];
        // The lower limit keeps the test from passing when the devices did nothing.
        Assert.InRange(changed.Length, atLeast, 1000);

        var saves = Player.mainSaveGameSystem;
        saves.startGameSystem();
        (saves.currentButtonIndex, saves.canSave) = (1, true);
        saves.saveGame();
        saves.loadGameBySlotIndex(1);
        Run(4);
        var again = World();
        // Lists the things that came back otherwise, so a failure names them. One that is missing
        // counts as hidden, the default of Pose, and so matches a thing that was left hidden.
        Assert.Equal([], changed.Where(thing => !left[thing].Is(again.GetValueOrDefault(thing))));
    }
}
