/*
 * Checks how games are saved, listed, loaded, continued and deleted, and what remains when files
 * are damaged, locked or can't be written. The tests use the two scenes of SavedWorld: they teach
 * the player travel stations, save, often restart to drop all memory, load, and compare KnownIDs
 * with what should have been kept. Slot data and the list of games are separate files, and the
 * list has a copy, so tests spoil or hold them one at a time. The chosen slot travels to the next
 * scene in the preference saveNumber, which has to be gone afterwards. Failures are provoked with
 * real files, locks and directories, and expected log lines are taken up with AssertLogged.
 */
namespace HollowHunt.Tests;

public class SavingTests : SavedWorld
{
    [Fact]
    public void A_saved_game_goes_on_where_it_was_saved_with_what_the_player_knew()
    {
        Player.Transform.Position = new(3, 0, 4);
        Learn(7);
        Game.chapterInfo = "The Cellar";
        Game.playTime = 100;
        SaveIn(1);
        Assert.Equal("The Cellar", Saves.saveGameListElements[1].chapterName.Text);
        Assert.Equal("00:01:40", Saves.saveGameListElements[1].playTime.Text);
        // Play time counts from the last save and is added to what the slot holds: 100 and then 10
        // give the 110 expected after the restart.
        Game.playTime = 10;
        SaveIn(1);

        // Starts in the other scene, so continuing has to change the scene as well as bring back
        // the place and the stations.
        Restart(Attic);
        Assert.Empty(Known);
        Assert.Equal(110, Assert.Single(Saves.loadFile()).playTime, .5f);
        Saves.continueGame();
        RunFrame();
        RunFrame();
        Assert.Equal("Cellar", Scenes.Current.Name);
        Assert.True(Player.Transform.Position.Same(new(3, 0, 4)), $"{Player.Transform.Position}");
        Assert.Equal("7", KnownIDs);
        Assert.False(Preferences.Has("saveNumber"));
    }

    [Fact]
    public void Slots_allow_what_makes_sense_in_them()
    {
        Assert.Equal(AutoLoad, Saves.getLastSaveSlotIndex());
        Assert.Equal("Slot, Save Game Slot 2, Save Game Slot 3, Save Game Slot 4, Save Game Slot 5",
            string.Join(", ", Saves.saveGameListElements.Select(s => s.slotObject.Name)));
        // The checkpoint and autoload slots are hidden while they are empty. The checkpoint slot
        // shows once a game was saved in it, as checked further down.
        Assert.Equal([true, true, true, false, false], Saves.saveGameListElements.Select(s => s.slotObject.Active));
        Assert.Equal((true, false, false), Allowed(0));

        SaveIn(0);
        // Fills the checkpoint slot, which can be loaded but never saved into by hand, and deleted
        // only after the switch below is set.
        Saves.saveGameWhenReturningHomeMenu();
        Saves.openSaveGameMenu();
        Assert.Equal((true, true, true), Allowed(0));
        Assert.Equal((false, true, false), Allowed(Checkpoint));
        Assert.True(Saves.saveGameListElements[Checkpoint].slotObject.Active);
        Saves.checkpointSlotCanBeDeletedEnabled = true;
        Assert.Equal((false, true, true), Allowed(Checkpoint));
    }

    [Fact]
    public void A_deleted_game_leaves_nothing_for_the_next_one_in_its_slot()
    {
        // Without a painter there would be no picture to save; this one answers with blank
        // pictures of the size that is asked for.
        Drawing.Painter = new Photographer();
        Learn(1);
        SaveIn(0);
        SaveIn(1);
        Assert.True(File.Exists(Folder + "Save State 3-01_1.png"));
        Assert.Equal(480, Saves.saveGameListElements[1].icon.Texture.Width);
        // a stranger's: four of them would take all memory
        File.WriteAllBytes(Folder + "Save State 3-01_1.png", new Picture(4000, 3000).ToPng());
        Saves.openSaveGameMenu();
        Assert.Equal(480, Saves.saveGameListElements[1].icon.Texture.Width);

        Choose(1);
        Saves.deleteGame();
        Assert.Equal((true, false, false), Allowed(1));
        Assert.False(File.Exists(Folder + "Save State 3-01_1.png"));
        Assert.Equal(0, Assert.Single(Saves.loadFile()).saveNumber);
        // The entry must be gone from the category's file too, not only from the list of games, or
        // the next game in slot 1 would find the old stations.
        Assert.Equal(0, Assert.Single(Records.Load<List<persistanceTravelStationListBySaveSlotInfo>>(Folder + "Stations 3-01.txt")).saveNumber);

        Restart();
        Load(1); // an empty slot begins the scene anew
        Assert.Equal("", KnownIDs);
        Load(0);
        Assert.Equal("1", KnownIDs);
        Saves.deleteAllGames();
        Assert.Empty(Saves.loadFile());
    }

    [Fact]
    public void Only_games_that_players_saved_can_be_continued()
    {
        int located = 0, missing = 0;
        // Adds a home menu that looks for games within one frame and raises one of two events. The
        // counters add up over both calls, so (1, 1) means missing the first time and located the
        // second.
        void Ask()
        {
            saveGameInfoHelper home = new() { mainSaveGameSystem = Saves };
            home.eventOnGameSavesLocated.AddListener(() => located++);
            home.eventOnGameSavesNotLocated.AddListener(() => missing++);
            Add(new("Home") { home });
            RunFrame();
        }

        // Two saves that no player asked for, one in a hidden slot and one for a change of scene.
        // Neither may count as a game to continue.
        Saves.saveGameOnHiddenSlotIndex(2);
        Saves.saveGameCheckpoint(null, 0, Attic, true, savingGameToChangeScene: true, autoSaveGameOnSceneChangeEnabled: true);
        Ask();
        Saves.continueGame();
        AssertLogged("WARNING: the game hasn't been saved previously, so there is no game to continue yet");
        Assert.False(Preferences.Has("loadingGame"));

        SaveIn(0);
        Ask();
        Assert.Equal((1, 1), (located, missing));
    }

    [Fact]
    public void Whoever_leaves_for_another_scene_arrives_at_its_door_with_all_they_knew()
    {
        Learn(5);
        Scenes.Find<levelManagerIngame>().activateChangeOfLevel();
        RunFrame();
        RunFrame();
        // The 20 is the x of the attic's door, so the player didn't just stay at his old
        // coordinates or at the origin.
        Assert.Equal(("Attic", "5", 20), (Scenes.Current.Name, KnownIDs, Player.Transform.Position.X));

        Learn(6);
        var door = Scenes.Find<levelManagerIngame>();
        (door.changeSceneEnabled, door.autoSaveGameOnSceneChangeEnabled) = (false, false);
        door.activateChangeOfLevel();
        RunFrame();
        Assert.Equal("Attic", Scenes.Current.Name);
        var entry = Saves.loadFile().Find(e => e.usedForAutoLoadSave);
        Assert.Equal((AutoLoad, Cellar, true), (entry.saveNumber, entry.saveStationScene, entry.savingGameToChangeScene));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_leaves_without_saving_arrives_with_what_was_loaded_not_with_an_older_game(bool diskWasFull)
    {
        Learn(1);
        SaveIn(0);
        // Leaving saves a newer state, 1 and 2, for the change of scene, while slot 0 keeps only
        // 1. Once slot 0 is loaded and the player leaves without autosave, he must arrive with 1
        // and not with that older autosave.
        Learn(2);
        Scenes.Find<levelManagerIngame>().activateChangeOfLevel();
        Restart();
        // A directory bearing the name of the temporary file makes writing fail. It is removed
        // before the player leaves, so only the load has to cope with it.
        string inTheWay = $"{Folder}.unfinished-writes.{Environment.ProcessId}.new";
        if (diskWasFull) Directory.CreateDirectory(inTheWay);
        Load(0);
        if (diskWasFull)
        {
            AssertLogged("Could not write");
            Directory.Delete(inTheWay);
        }
        Scenes.Find<levelManagerIngame>().autoSaveGameOnSceneChangeEnabled = false;
        Scenes.Find<levelManagerIngame>().activateChangeOfLevel();
        RunFrame();
        RunFrame();
        Assert.Equal(("Attic", "1"), (Scenes.Current.Name, KnownIDs));
    }

    /// <summary>So a character that was made in a menu enters the game.</summary>
    [Fact]
    public void A_menu_can_choose_a_slot_whose_data_a_new_game_begins_with()
    {
        Learn(4);
        // Saves just the stations, under a number beyond the five slots. No entry appears in the
        // list of games and no options file is written, yet a new game can begin with the data.
        Saves.customSaveListInfoList = [new() { Name = "Character", saveNumber = 9, customSaveGameInfoList = ["Stations"] }];
        Saves.saveCustomInfoList("Character");
        Assert.Empty(Saves.loadFile());
        Assert.False(File.Exists(Folder + "Options 3-01.txt"));

        saveGameInfoHelper menu = new();
        menu.storeSaveNumberOnPlayerPrefs(9);
        Saves.sceneToLoadNewGame = Attic;
        Saves.newGame();
        RunFrame();
        RunFrame();
        // The x of 0 shows that the new game takes over the stored stations only and doesn't
        // arrive at the attic's door, which is at 20.
        Assert.Equal(("Attic", "4", 0), (Scenes.Current.Name, KnownIDs, Player.Transform.Position.X));
        Run(.4f);
        Assert.False(Preferences.Has("saveNumber"));

        // A choice that was taken back must leave no trace: the next scene starts without stations
        // although number 9 still has some on disk.
        menu.storeSaveNumberOnPlayerPrefs(9);
        menu.removeSaveNumberOnPlayerPrefs();
        GoTo(Cellar);
        Assert.Equal("", KnownIDs);
    }

    [Fact]
    public void A_new_game_forgets_a_load_that_never_arrived()
    {
        Learn(1);
        SaveIn(0);
        // Imitates a load that was begun but never reached its scene. Slot 0 does hold station 1,
        // so an empty result shows that the leftover number was not followed.
        Preferences.Set("saveNumber", 0);
        Saves.sceneToLoadNewGame = Attic;
        Saves.newGame();
        RunFrame();
        RunFrame();
        Assert.Equal(("Attic", ""), (Scenes.Current.Name, KnownIDs));
    }

    [Fact]
    public void Whoever_goes_home_finds_all_that_happened_however_often()
    {
        // Each round learns one more station and plays another 100 seconds, so the single entry
        // must read 100, 200 and 300. That works only if loading the checkpoint brings back all of
        // the earlier rounds.
        for (int time = 1; time <= 3; time++)
        {
            Learn(time);
            Game.playTime = 100;
            Game.saveGameWhenReturningHomeMenu();
            Assert.Equal(time * 100, Assert.Single(Saves.loadFile()).playTime);
            Load(Checkpoint);
        }
        Assert.Equal("1 2 3", KnownIDs);

        // After a new game the checkpoint is overwritten: neither the stations nor the 300 seconds
        // of the game before may leak into it.
        Saves.newGame();
        RunFrame();
        RunFrame();
        Game.saveGameWhenReturningHomeMenu();
        Load(Checkpoint);
        Assert.Equal("", KnownIDs);
        Assert.InRange(Assert.Single(Saves.loadFile()).playTime, 0, 1);
    }

    [Fact]
    public void A_driver_s_vehicle_waits_for_the_load_but_stays_in_the_scene_of_later_saves()
    {
        elementOnScene element = new() { elementScene = 4, elementID = 9 };
        SceneObject cart = new("Cart") { element, new elementOnSceneHelper { mainElementOnScene = element } };
        Add(cart);
        var driver = Player.Get<playerController>();
        driver.driving = true;
        (driver.currentVehicle, driver.currentVehicleName) = (cart, "Cart");
        // The witness notes the vehicle's state while the categories are being saved. It must be
        // inactive at that moment and active again afterwards, since the game goes on after
        // saving.
        Saves.saveInfoList.Add(new() { saveFileName = "Cart", mainSaveGameInfo = new Witness { Saw = () => element.elementActiveState } });
        SaveIn(0);

        var entry = Assert.Single(Saves.loadFile());
        Assert.Equal((true, "Cart", 4, 9), (entry.isPlayerDriving, entry.currentVehicleName, entry.currentVehicleElementScene, entry.currentVehicleElementID));
        Assert.Equal((false, true), (Witness.LastSeen, element.elementActiveState));
    }

    [Fact]
    public void A_category_that_fails_doesn_t_keep_the_others_from_being_saved()
    {
        Learn(1);
        // Placed first, so the exception comes before the stations' turn; they are saved only if
        // the loop goes on after it.
        Saves.saveInfoList.Insert(0,
            new() { saveFileName = "Broken", mainSaveGameInfo = new Witness { Saw = () => throw new InvalidOperationException("broken") } });
        SaveIn(0);
        AssertLogged("broken");
        Load(0);
        Assert.Equal("1", KnownIDs);
    }

    [Fact]
    public void A_save_that_breaks_off_at_any_byte_leaves_the_whole_old_game_or_the_whole_new_one()
    {
        Learn(1);
        SaveIn(0);
        Learn(2);
        (Game.playTime, Game.saveCameraCapture) = (50, false);
        // The check reads the list of games and the stations file together. Only "False 1" and
        // "True 1 2" are whole games; a mixture such as "True 1" would mean that one file is new
        // and the other old.
        KillAtAnyMomentOf(() => SaveIn(0), step: 97, isNew => Assert.Equal(isNew ? "True 1 2" : "False 1", $"{Saves.loadFile()[0].playTime >= 50} "
            + string.Join(' ', Records.Load<List<persistanceTravelStationListBySaveSlotInfo>>(Folder
                + "Stations 3-01.txt")[0].playerTravelStationList[0].travelStationList.Select(s => s.levelManagerIDToLoad))));

        Restart();
        Load(0);
        Assert.Equal("1 2", KnownIDs);
    }

    [Fact]
    public void Damaged_and_foreign_files_cost_only_what_was_in_them()
    {
        Learn(1);
        SetSound(.5f);
        SaveIn(0);
        // The copy is readable but belongs to another category. It must be set aside as damaged,
        // costing the stations while the sound stays at .5.
        File.Copy(Folder + "Options 3-01.txt", Folder + "Stations 3-01.txt", true);
        Restart();
        Load(0);
        AssertLogged("Stations 3-01.txt.damaged1");
        Assert.Equal(("", .5f), (KnownIDs, Sound));
    }

    [Theory]
    [InlineData("rubbish", "whole", 2)]
    [InlineData("empty", "whole", 2)]
    [InlineData("missing", "whole", 2)]
    [InlineData("bad sector", "whole", 2)]
    [InlineData("whole", "missing", 2)]
    [InlineData("rubbish", "rubbish", 0)]
    [InlineData("bad sector", "empty", 0)]
    [InlineData("bad sector", "missing", 0)]
    public void The_list_of_saved_games_is_lost_only_with_both_files_and_the_next_save_heals_them(string first, string second, int left)
    {
        SaveIn(0);
        SaveIn(1);
        Spoil("Save State 3-01.txt", first);
        Spoil("Save State 3-01 copy.txt", second);
        Restart();
        // Two games were saved, so one usable file still gives both of them; only when neither can
        // be used is the list counted as lost.
        Assert.Equal((left, left == 0), (Saves.loadFile().Count, Saves.indexIsLost));
        SaveIn(2);
        Assert.Equal((left + 1, false), (Saves.loadFile().Count, Saves.indexIsLost));

        // The first pass reads with both files present and then deletes the main one, so the
        // second pass has only the copy. Both must hold the new save for the count to be right
        // twice.
        foreach (string file in (string[])["Save State 3-01.txt", "Save State 3-01 copy.txt"])
        {
            Restart();
            Assert.Equal(left + 1, Saves.loadFile().Count);
            File.Delete(Folder + file);
        }
        if (first is not ("whole" or "missing")) AssertLoggedOften("Could not read");
    }

    [Fact]
    public void A_list_of_saved_games_that_another_program_keeps_to_itself_for_a_while_is_gone_on_with()
    {
        SaveIn(0);
        SaveIn(1);
        StartAgain();
        // The lock lasts while the scene opens and the list is read, so the two games can only
        // come from the copy.
        using (new FileStream(Folder + "Save State 3-01.txt", FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Open();
            Assert.Equal((2, false), (Saves.loadFile().Count, Saves.indexIsLost));
            AssertLoggedOften("Could not read");
        }
        SaveIn(2);
        Restart();
        Assert.Equal(3, Saves.loadFile().Count);
    }

    [Fact]
    public void Whose_game_was_partly_held_by_another_program_while_it_was_loaded_saves_nothing_until_he_has_all_of_it()
    {
        const string Stations = "Stations 3-01.txt";
        Learn(1);
        SaveIn(0);
        Restart();
        // Held during the whole load, so waiting doesn't help and the game begins without its
        // stations. Saving now would replace station 1 on disk with less than was there.
        using (new FileStream(Folder + Stations, FileMode.Open, FileAccess.Read, FileShare.None)) Load(0);
        AssertLogged($"Could not read {Folder}{Stations}");
        int told = 0;
        Saves.eventOnSavingFailed.AddListener(() => told++);
        Learn(2);
        // Makes one custom list for each category, to show that only the one that couldn't be read
        // is refused: stations are turned down, options are saved.
        Saves.customSaveListInfoList = [.. Saves.saveInfoList.Select(static one => new saveGameSystem.customSaveListInfo
        {
            Name = one.Name, saveNumber = 0, customSaveGameInfoList = [one.Name]
        })];
        Assert.Equal((false, true), (Saves.saveCustomInfoList("Stations"), Saves.saveCustomInfoList("Options")));
        SaveIn(0);
        SaveIn(1);
        Scenes.Find<levelManagerIngame>().activateChangeOfLevel();
        RunFrame();
        // No refused attempt left a new entry, and the door didn't open either, because a change
        // of scene without its save would lose the progress.
        Assert.Equal(("Cellar", 3, 1), (Scenes.Current.Name, told, Saves.loadFile().Count));

        // With the file free again the load is complete, which lifts the ban. Station 2, learned
        // in the meantime, is gone, and the saves that follow hold 1 and then 3.
        Load(0);
        Assert.Equal("1", KnownIDs);
        Learn(3);
        SaveIn(1);
        Load(1);
        Assert.Equal("1 3", KnownIDs);
    }

    [Fact]
    public void A_game_waits_for_what_another_program_keeps_to_itself_for_a_moment()
    {
        Learn(1);
        SaveIn(0);
        Restart();
        // The timer lets go of the file after 400 milliseconds, once, from a thread of its own.
        // Load has to keep trying at least that long while it holds up the test's thread.
        FileStream held = new(Folder + "Stations 3-01.txt", FileMode.Open, FileAccess.Read, FileShare.None);
        using System.Threading.Timer end = new(_ => held.Dispose(), null, 400, -1);
        Load(0);
        Assert.Equal("1", KnownIDs);
    }

    /// <summary>
    /// Removes the file for every state but "whole", which is all that "missing" needs and makes
    /// room for the link. The link needs a system with /proc, such as Linux.
    /// </summary>
    static void Spoil(string name, string state)
    {
        string path = Folder + name;
        if (state == "whole") return;

        File.Delete(path);
        if (state == "rubbish") File.WriteAllText(path, "garbage");
        if (state == "empty") File.WriteAllText(path, "");
        // can be opened, and answers with an error when its first byte is read
        if (state == "bad sector") File.CreateSymbolicLink(path, "/proc/self/mem");
    }

    [Fact]
    public void A_save_that_can_t_be_written_isn_t_taken_for_one()
    {
        SaveIn(0);
        // Takes the name of the temporary file, so every write fails from here on, first that of
        // slot 1 and then the one for the change of scene; each is logged.
        Directory.CreateDirectory($"{Folder}.unfinished-writes.{Environment.ProcessId}.new");
        int told = 0;
        Saves.eventOnSaveGame.AddListener(_ => told++);
        SaveIn(1);
        Scenes.Find<levelManagerIngame>().activateChangeOfLevel();
        RunFrame();
        AssertLogged("Could not write");
        AssertLogged("Could not write");
        // The failed save raises no event, adds no entry and keeps the player in the cellar, so
        // nothing looks as if it had been saved.
        Assert.Equal(("Cellar", 0, 1), (Scenes.Current.Name, told, Saves.loadFile().Count));
        Assert.Equal((true, false, false), Allowed(1));
    }

    [Fact]
    public void Options_can_be_shared_by_all_slots_and_players()
    {
        void Share()
        {
            var options = Scenes.Find<savePlayerOptionsInfo>();
            options.ignoreSaveNumberOnSaveLoadInfo = true;
            options.ignorePlayerIDOnSaveLoadInfo = options.saveInfoOnRegularTxtFile = true;
            (options.saveInfoOnRegulaFileName, options.loadInfoOnRegulaFileName) = ("Options", "Loaded options");
        }

        Share();
        SetSound(.25f);
        SaveIn(0);
        // Another player saves in another slot. With both numbers ignored there must still be one
        // entry for one player, the first one, now holding .75 instead of .25.
        Player.Get<playerController>().playerID = 8;
        SetSound(.75f);
        SaveIn(2);
        Assert.Equal("Sound 0.75\n\n", File.ReadAllText(Folder + "Options.txt"));
        Assert.Equal(1, Assert.Single(
            Assert.Single(Records.Load<List<persistancePlayerOptionsListBySaveSlotInfo>>(Folder + "Options 3-01.txt")).playerOptionsList).playerID);

        Choose(0);
        Saves.deleteGame();
        SetSound(0);
        // Neither slot 7 nor player 7 ever saved anything, and slot 0 has been deleted, yet the
        // shared value is found. The sound was set to 0 just before, so the .75 must come from the
        // file.
        Scenes.Find<savePlayerOptionsInfo>().loadGame(7, 7, Folder + "Options 3-01.txt", false);
        Assert.Equal(.75f, Sound);
        Assert.Equal("Sound 0.75 0.75\n\n", File.ReadAllText(Folder + "Loaded options.txt"));
    }

    static playerOptionsEditorSystem Options => Scenes.Find<playerOptionsEditorSystem>();
    static float Sound => Options.optionInfoList[0].currentSliderValue;
    static void SetSound(float value) => Options.optionInfoList[0].currentSliderValue = value;

    /// <summary>
    /// A category that writes nothing but calls Saw in the middle of a save, to look at the state
    /// of that moment or to throw. LastSeen is static, so it can be read without a reference to the
    /// instance, and it keeps its value until the next call.
    /// </summary>
    sealed class Witness : saveGameInfo
    {
        public static bool LastSeen;
        public Func<bool> Saw;

        public override void saveGame(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo,
            bool savingGameToChangeScene) => LastSeen = Saw();
    }

    sealed class Photographer : IPainter
    {
        public void Draw(Camera camera) { }
        public Picture Read(RenderTexture texture) => new(texture.Width, texture.Height);
        public Picture ReadScreen() => null;
    }
}
