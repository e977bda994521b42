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
        Game.playTime = 10;
        SaveIn(1);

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
        Assert.Equal("Slot, Save Game Slot 2, Save Game Slot 3, Save Game Slot 4, Save Game Slot 5", string.Join(", ", Saves.saveGameListElements.Select(s => s.slotObject.Name)));
        Assert.Equal([true, true, true, false, false], Saves.saveGameListElements.Select(s => s.slotObject.Active));
        Assert.Equal((true, false, false), Allowed(0));

        SaveIn(0);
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
        Drawing.Painter = new Photographer();
        Learn(1);
        SaveIn(0);
        SaveIn(1);
        Assert.True(File.Exists(Folder + "Save State 3-01_1.png"));

        Choose(1);
        Saves.deleteGame();
        Assert.Equal((true, false, false), Allowed(1));
        Assert.False(File.Exists(Folder + "Save State 3-01_1.png"));
        Assert.Equal(0, Assert.Single(Saves.loadFile()).saveNumber);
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
        void Ask()
        {
            saveGameInfoHelper home = new() { mainSaveGameSystem = Saves };
            home.eventOnGameSavesLocated.AddListener(() => located++);
            home.eventOnGameSavesNotLocated.AddListener(() => missing++);
            Add(new("Home") { home });
            RunFrame();
        }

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

    [Fact]
    public void A_second_home_save_takes_the_place_of_the_first_only_when_told_so()
    {
        Saves.saveGameWhenReturningHomeMenu();
        Learn(1);
        Saves.saveGameWhenReturningHomeMenu();
        Load(Checkpoint);
        Assert.Equal("", KnownIDs);

        Learn(2);
        Saves.overwriteCheckpointSlotWhenSavingOnReturnToHome = true;
        Saves.saveGameWhenReturningHomeMenu();
        Load(Checkpoint);
        Assert.Equal("2", KnownIDs);
    }

    [Fact]
    public void A_driver_s_vehicle_waits_for_the_load_but_stays_in_the_scene_of_later_saves()
    {
        elementOnScene element = new() { elementScene = 4, elementID = 9 };
        SceneObject cart = new("Cart") { element, new elementOnSceneHelper { mainElementOnScene = element } };
        Add(cart);
        var driver = Player.Get<playerController>();
        (driver.driving, driver.currentVehicle, driver.currentVehicleName) = (true, cart, "Cart");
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
        Saves.saveInfoList.Insert(0, new() { saveFileName = "Broken", mainSaveGameInfo = new Witness { Saw = () => throw new InvalidOperationException("broken") } });
        SaveIn(0);
        AssertLogged("broken");
        Load(0);
        Assert.Equal("1", KnownIDs);
    }

    sealed class Witness : saveGameInfo
    {
        public static bool LastSeen;
        public Func<bool> Saw;

        public override void saveGame(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo, bool savingGameToChangeScene) => LastSeen = Saw();
    }

    sealed class Photographer : IPainter
    {
        public void Draw(Camera camera) { }
        public Picture Read(RenderTexture texture) => new(texture.Width, texture.Height);
        public Picture ReadScreen() => null;
    }
}
