namespace HollowHunt;

/// <summary>The scene where the program starts and every run returns.</summary>
public static class MenuScene
{
    public static readonly SceneRecipe Recipe = new(GameScenes.MainMenu, Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var service in Services.All()) yield return service;
        yield return Languages.Make();

        yield return new("Game") { new GameSystem(), new DataManager { datas = Catalogue.Monsters, mapDatas = Catalogue.Maps }, new EasyEffect() };

        SceneObject popups = new("Popups")
        {
            new Canvas { Order = 10 },
            MenuScreens.Title(out var prompt), MenuScreens.RoomSearch(), MenuScreens.MonsterDraw(), MenuScreens.MapDraw(), MenuScreens.Rating(),
        };
        yield return new("Popup manager") { new PopupManager { canvasPopup = popups.Transform } };
        yield return popups;

        CanvasGroup black = new();
        yield return new("Fade") { new Canvas { Order = 50 }, black, new SceneObject("Black") { Pane.Fill(), new Image { Color = Color.Black } } };
        var options = TitleOptions.Make(out var pages);
        yield return new("Menu") { new MainMenu { canvasGroup = black, pressToStart = prompt, pages = pages }, pages };
        yield return options;
        yield return new("Camera") { new Camera { Backdrop = Backdrop.Color, BackdropColor = Look.Soot }, new CameraDirector { BlendTime = 0 }, new SoundListener { Echo = .2f, EchoSeconds = 3 } };
        yield return Trailer.Make();
    }
}
