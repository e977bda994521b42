namespace HollowHunt;

/// <summary>The scene where the program starts and every run returns.</summary>
public static class MenuScene
{
    public static readonly SceneRecipe Recipe = new(GameScenes.MainMenu, Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var service in Services.All()) yield return service;

        Lives lives = new();
        yield return lives.Make();
        yield return new("Game") { new GameSystem(), new DataManager { datas = Catalogue.Monsters, mapDatas = Catalogue.Maps }, new EasyEffect() };

        SceneObject popups = new("Popups")
        {
            new Canvas { Order = 10 },
            MenuScreens.Title(lives, out var prompt), MenuScreens.RoomSearch(), MenuScreens.MonsterDraw(), MenuScreens.MapDraw(), MenuScreens.Rating(),
        };
        yield return new("Popup manager") { new PopupManager { canvasPopup = popups.Transform } };
        yield return popups.Audible();

        CanvasGroup black = new();
        yield return new("Fade") { new Canvas { Order = 50 }, black, new SceneObject("Black") { Pane.Fill(), new Image { Color = Color.Black } } };
        var options = HomePages.Make(lives, popups.Get<Canvas>(), out var pages);
        Camera camera = new() { Backdrop = Backdrop.Color, BackdropColor = Look.Soot };
        ScreenEffects curtain = new() { Vignette = .6f, Noise = .2f };
        SceneObject[] backdrops = [.. Gazetteer.Maps.Select(map => Behind(map, camera, curtain))];
        yield return new("Menu") { new MainMenu
        {
            canvasGroup = black, pressToStart = prompt, startSound = Signals.Heart, pages = pages, maps = [.. backdrops]
        }, pages };
        yield return options.Audible();
        yield return new("Camera") { camera, curtain, new CameraDirector { BlendTime = 0 }, new SoundListener { Echo = .2f, EchoSeconds = 3 } };
        foreach (var backdrop in backdrops) yield return backdrop;
        yield return Trailer.Make(camera, curtain, options);
        // nothing may hold the trailer up
        yield return new("Photographer") { new Photographer { mayWork = () => MainMenu.Instance.mainMenuState != MainMenuState.ShowingTrailer } };
        yield return new("Music") { new MenuMusic() };
    }

    static SceneObject Behind(Map map, Camera camera, ScreenEffects curtain)
    {
        VirtualCamera view = new() { FieldOfView = 50, Noise = new() { Amplitude = .5f, Frequency = .3f } };
        SceneObject backdrop = new("Behind the menu: " + map.Name)
        {
            new MenuBackdrop { map = map, camera = camera, view = view, curtain = curtain }, new SceneObject("View") { view }
        };
        backdrop.Active = false;
        return backdrop;
    }
}
