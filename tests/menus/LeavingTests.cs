/*
 * Follows the player between the title, the loading scene, the hunt and the village, and checks
 * what is kept on the way and what is not: the level, the pace of time, sounds, options and chosen
 * keys. Most tests call Begin to list the scenes and load one by its number, and those that pass
 * through the loading scene use Enter to step frames until the awaited scene is there. The last
 * test makes its own scenes and a menu by hand, to see that a slot leads to the scene it stands
 * for.
 */
namespace HollowHunt.Tests;

/// <summary>The ways from scene to scene, and what they leave behind.</summary>
public class LeavingTests : SceneTest
{
    const string Key = "SceneToLoadAsync";

    static void Begin(int scene)
    {
        // The order gives the numbers used below: 0 is the title, 1 the hunt and 2 the loading
        // scene.
        Scenes.BuildList.AddRange([MenuScene.Recipe, HuntScene.Of(Waterworks.Map), LoadingScreen.Recipe]);
        Scenes.Load(scene);
        Run(.5f);
    }

    static void Enter(string name)
    {
        // After 6000 frames it gives up, so a scene that never comes fails at the assertion
        // instead of holding up the run.
        for (int i = 0; i < 6000 && Scenes.Current.Name != name; i++)
        {
            RunFrame();
            // scenes are made on another thread, in real time
            if (Scenes.Current.Name == GameScenes.LoadingScreen) Thread.Sleep(1);
        }
        Assert.Equal(name, Scenes.Current.Name);
    }

    [Fact]
    public void Who_gives_up_a_hunt_comes_home_through_the_loading_scene_and_it_does_not_count()
    {
        Begin(0);
        GameSystem.userdata.level = 4;
        Scenes.Load(1);
        Run(.5f);
        // Loading the hunt has already raised the level from 4 to 5, which is why the 4 at the end
        // shows that giving up took it back.
        Assert.Equal(5, GameSystem.userdata.level);

        var pause = Scenes.Find<menuPause>();
        pause.inputPauseGame();
        pause.confirmGoToHomeMenu();
        // The fallback of -1 tells a missing entry from 0, the number of the title.
        Assert.Equal(0, Preferences.GetInt(Key, -1));
        // With the object in memory gone, the level checked at the end cannot simply be this one
        // left over.
        GameSystem.userdata = null;
        Enter(GameScenes.LoadingScreen);
        Run(.1f);
        // The entry has to be gone once the loading scene runs, so that no old destination is left
        // behind.
        Assert.False(Preferences.Has(Key));

        Enter(GameScenes.MainMenu);
        Run(.1f);
        Assert.Equal((4, 1, false), (GameSystem.userdata.level, Time.Scale, Sounds.Paused));
    }

    [Fact]
    public void A_restart_goes_on_from_the_pause_and_opens_the_same_map()
    {
        Begin(1);
        var pause = Scenes.Find<menuPause>();
        pause.inputPauseGame();
        pause.restart();
        // Checked before another frame runs: restart itself lets time go on and leaves the number
        // of the hunt, 1, for the loading scene.
        Assert.Equal((1, 1), (Time.Scale, Preferences.GetInt(Key)));
        Enter(GameScenes.LoadingScreen);
        Enter("Low Water hunt");
        Run(.2f);
        // The map has the same name as before, so it takes a different pause object to show that
        // the scene was made anew.
        Assert.NotSame(pause, Scenes.Find<menuPause>());
    }

    [Fact]
    public void Options_hold_at_once_and_after_a_restart()
    {
        Begin(1);
        var pause = Scenes.Find<menuPause>();
        pause.inputPauseGame();
        pause.openPauseMenuByName("Options");
        RunFrame();
        // Looks for the panel at each call and keeps no row, so it also works after the second
        // Begin has made a new panel.
        T Row<T>(string name) where T : Component =>
            Scenes.Find<OptionsPanel>().SceneObject.GetAllBelow<T>(inactiveToo: true).First(c => c.SceneObject.Name == "Row " + name);
        Row<Slider>("Sound").Value = .25f;
        Row<Slider>("Music").Value = 0;
        Row<Slider>("Mouse speed").Value = 1;
        Row<Toggle>("Full screen").IsOn = true;
        Row<DropDown>("Picture").Value = 2;
        Row<DropDown>("Size of the picture").Value = 5;
        RunFrame();
        // Runs right after the choice and again after the restart, with the same numbers. Sound at
        // .25 sets both effects and interface, the entry at index 5 is 1280 x 720, index 2 is
        // Fine, and a mouse speed of 1 gives a sensitivity of 3.
        void Check()
        {
            Assert.Equal((.25f, .25f, 0), (Sounds.VolumeOf(SoundGroup.Effects), Sounds.VolumeOf(SoundGroup.Interface), Sounds.VolumeOf(SoundGroup.Music)));
            Assert.Equal((1280, 720), Screen.WantedSize);
            Assert.Equal((true, PictureQuality.Fine, 3), (Screen.FullScreen, Screen.Quality, Scenes.Find<playerInputManager>().mouseSensitivity));
        }
        Check();

        StartAgain();
        // Shows that StartAgain has put the screen back. Otherwise the second check could pass on
        // what was left from the first half, and not on what Apply brings back.
        Assert.False(Screen.FullScreen);
        Settings.Apply();
        Begin(1);
        Check();

        pause = Scenes.Find<menuPause>();
        pause.inputPauseGame();
        pause.openPauseMenuByName("Options");
        Run(.1f);
        Scenes.Find<OptionRows>().setDefaultValues();
        Assert.Equal((1f, 1f, .5f, PictureQuality.Automatic), (Settings.Sound, Row<Slider>("Music").Value, Settings.MouseSpeed, Screen.Quality));
        Assert.Null(Screen.WantedSize);
    }

    [Fact]
    public void Sizes_of_the_picture_go_up_to_that_of_the_display_and_one_from_a_larger_display_is_kept_for_it()
    {
        // Set before the scene is loaded, and larger than the first of the two displays tried
        // below.
        Settings.Size = "3840 x 2160";
        Begin(1);
        var pause = Scenes.Find<menuPause>();
        pause.inputPauseGame();
        pause.openPauseMenuByName("Options");
        RunFrame();
        var options = Scenes.Find<OptionsPanel>();
        string Offered()
        {
            // The display changes while the panel is already up, so the panel is switched off and
            // on to make its choices again.
            options.SceneObject.Active = false;
            options.SceneObject.Active = true;
            RunFrame();
            var sizes = options.SceneObject.GetAllBelow<DropDown>(inactiveToo: true).First(row => row.SceneObject.Name == "Row Size of the picture");
            return $"{sizes.Options[sizes.Value]}: {string.Join(", ", sizes.Options)}";
        }

        Screen.Display = (1920, 1080);
        Assert.Equal("As the screen: As the screen, 1920 x 1080, 1600 x 900, 1280 x 720", Offered());
        // On the smaller display the stored size was not offered and the first entry stood in for
        // it, but it was not overwritten: here it is chosen again without having been set a second
        // time.
        Screen.Display = (3840, 2160);
        Assert.StartsWith("3840 x 2160: As the screen, 3840 x 2160, 2560", Offered());
    }

    [Fact]
    public void On_a_page_over_the_title_the_cross_leaves_the_language_alone_and_the_way_back_leads_to_the_line_that_led_there()
    {
        Begin(0);
        RunUntil(() => Scenes.Find<TurnsTongue>() != null, 15);
        var menu = Scenes.Find<homeMenu>();
        void Open(string page)
        {
            menu.openPauseMenuByName(page);
            Run(.5f);
        }
        Open("Home");
        var first = Interface.Selected;
        var line = first.Transform.Parent.SceneObject.GetAllBelow<Button>().Find(static button => button.GetBelow<Label>()?.Text == "Single games");
        line.Select();
        Open("Single games");
        Play("axis CrossX 1 .1\n wait .1");
        Assert.Equal("English", Languages.All[Languages.Current].Name);
        Open("Home");
        Assert.Same(line.SceneObject, Interface.Selected);
        // The line is remembered for the way back from the page it opened. After a way round by
        // the main menu the first line is chosen again.
        Open("Main Menu");
        Open("Home");
        Assert.Same(first, Interface.Selected);
    }

    [Fact]
    public void Keys_that_were_chosen_at_the_title_hold_in_the_hunt()
    {
        Begin(0);
        var menu = Scenes.Find<homeMenu>();
        menu.openPauseMenuByName("Options");
        menu.openPauseMenuByName("Keys");
        RunFrame();
        // The click makes the row wait for a key, so the press has to come after it, with frames
        // in between for the row to notice each.
        Scenes.FindAll<editButtonInput>().Find(row => row.Name == "Run").Get<Button>().Click();
        Run(.1f);
        Devices.Press(KeyCode.K);
        Run(.1f);
        Devices.Release(KeyCode.K);
        // A choice holds only once its page has been left, so this comes before the hunt is
        // loaded.
        menu.openPauseMenuByName("Main Menu");

        Scenes.Load(1);
        Run(.5f);
        Assert.Equal("K", inputManager.Instance.getButtonKey("Run"));
        // The third of the first four labels has to be the new key, so the line on the screen
        // follows the choice and not only the input manager.
        Assert.Equal("WASD walk K run", string.Join(' ', Scenes.Find<KeyLine>().SceneObject.GetAllBelow<Label>().Take(4).Select(label => label.Text)));
    }

    /// <summary>There "I" opens the bag, which then has the key that is free.</summary>
    [Fact]
    public void Keys_that_were_chosen_at_the_title_hold_by_day_and_the_other_way_round()
    {
        Scenes.BuildList.AddRange(SceneList.Played);
        // Hides the constant of the same name within this test.
        string Key(string action) => inputManager.Instance.getButtonKey(action);
        void Choose(string action, KeyCode key)
        {
            Scenes.FindAll<editButtonInput>().Find(row => row.Name == action).Get<Button>().Click();
            Run(.1f);
            Devices.Press(key);
            Run(.1f);
            Devices.Release(key);
            Run(.1f);
        }
        void AtTitle(KeyCode forward)
        {
            Scenes.Load(0);
            Run(.5f);
            var menu = Scenes.Find<homeMenu>();
            menu.openPauseMenuByName("Options");
            menu.openPauseMenuByName("Keys");
            RunFrame();
            Choose("Walk Forward", forward);
            menu.openPauseMenuByName("Main Menu");
        }

        AtTitle(KeyCode.I);
        Scenes.Load(VillageByDay.Name);
        Run(.5f);
        Assert.Equal(("I", "W"), (Key("Walk Forward"), Key("Bag")));
        var pause = Scenes.Find<menuPause>();
        pause.inputPauseGame();
        pause.openPauseMenuByName("Keys");
        RunFrame();
        // This key is chosen by day, to see that it also holds at the title; going on to the
        // options afterwards leaves the page of keys, which makes it count.
        Choose("Run", KeyCode.Keypad8);
        pause.openPauseMenuByName("Options");

        AtTitle(KeyCode.W);
        Assert.Equal(("W", "Keypad8"), (Key("Walk Forward"), Key("Run")));
        Scenes.Load(VillageByDay.Name);
        Run(.5f);
        // Giving W back to walking frees I, and the bag has its own key again, while the key
        // chosen by day is untouched.
        Assert.Equal(("W", "Keypad8", "I"), (Key("Walk Forward"), Key("Run"), Key("Bag")));
    }

    [Fact]
    public void A_list_of_scenes_leads_to_the_one_behind_the_button()
    {
        // Home stands at 0 and has no entry in the menu below, so Cellar, Attic and Roof have the
        // numbers 1, 2 and 3.
        Scenes.BuildList.AddRange([new("Home", () => []), new("Cellar", () => []), new("Attic", () => []), new("Roof", () => [])]);
        Scenes.Load(0);
        Run(.1f);
        Label name = new(), description = new();
        Image picture = new();
        Button button = new();
        SceneObject slot = new("Slot")
        {
            button,
            new sceneSlot
            {
                mainSceneSlotInfo = new() { sceneNameText = name, sceneDescriptionText = description, sceneImage = picture, sceneButton = button }
            },
            new SceneObject("Name") { name }, new SceneObject("Description") { description }, new SceneObject("Picture") { picture },
        };
        ScrollBar bar = new();
        ScrollView view = new();
        SceneObject slots = new("Slots"), list = new("List") { new SceneObject("View") { view }, new SceneObject("Bar") { bar }, slots, slot },
            content = new("Content");
        sceneLoadSystem scenes = new()
        {
            mainMenuContent = content, sceneLoadMenu = list, sceneSlotPrefab = slot, sceneSlotsParent = slots.Transform,
            mainScrollRect = view, mainScrollbar = bar,
            sceneInfoList = [new() { Name = "Cellar" }, new() { Name = "Attic", addSceneToList = false }, new() { Name = "Roof" }],
        };
        // Done before the menu is added, so that the entries have their numbers when the slots are
        // made from them.
        scenes.setSceneNumberInOrder();
        Add(new("Menu") { new Canvas(), scenes, list, content });
        Run(.1f);
        var made = slots.GetAllBelow<sceneSlot>(inactiveToo: true);
        // Attic gets no slot but still takes up its number. Roof is therefore slot 3, which fits
        // its place among the scenes, while the player reads a 2 before it.
        Assert.Equal(["Scene Slot 1: 1 - Cellar", "Scene Slot 3: 2 - Roof"],
            made.Select(s => $"{s.SceneObject.Name}: {s.mainSceneSlotInfo.sceneNameText.Text}"));

        // Index 1 is the second slot made, that of Roof. Loading by the visible number would lead
        // to Attic instead.
        scenes.loadScene(made[1].mainSceneSlotInfo.sceneButton);
        Run(.1f);
        Assert.Equal("Roof", Scenes.Current.Name);
    }
}
