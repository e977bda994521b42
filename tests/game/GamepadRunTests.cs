namespace HollowHunt.Tests;

/// <summary>Somebody who has nothing but a gamepad in their hands, or nothing but a keyboard.</summary>
public class GamepadRunTests : SceneTest
{
    const int Pad = 1;

    bool hasGamepad;

    static bool Shows<T>() where T : Popup => PopupManager.Instance?.GetPopup<T>() is { } popup && popup.SceneObject.ActiveInScene && !popup.IsClosing;

    void Press(GamepadButton button, KeyCode key)
    {
        if (hasGamepad) Devices.Press(Pad, button);
        else Devices.Press(key);
        Run(.1f);
        if (hasGamepad) Devices.Release(Pad, button);
        else Devices.Release(key);
        Run(.3f);
    }

    void Confirm() => Press(GamepadButton.A, KeyCode.Return);

    /// <summary>Whatever that shows, the same button leads back.</summary>
    void PauseAndGoOn(bool inHunt = false)
    {
        Press(GamepadButton.Start, KeyCode.Escape);
        Run(.4f);
        if (inHunt) Assert.Equal(0, Time.Scale);
        Press(GamepadButton.Start, KeyCode.Escape);
        Run(.6f);
    }

    void Push(GamepadAxis axis, float way, KeyCode key, float seconds = .1f)
    {
        if (hasGamepad) Devices.Move(Pad, axis, way);
        else Devices.Press(key);
        Run(seconds);
        if (hasGamepad) Devices.Move(Pad, axis, 0);
        else Devices.Release(key);
        Run(.3f);
    }

    /// <summary>Goes to the button, as one does who sees where it is.</summary>
    void Choose(string text)
    {
        for (int steps = 0; Interface.Selected?.GetBelow<Label>()?.Text != text; steps++)
        {
            Assert.True(steps < 12, $"no way leads to {text}, but to {Interface.Selected?.Name}");
            var wanted = Scenes.FindAll<Button>().Find(b => b.IsUsable && b.SceneObject.GetBelow<Label>()?.Text == text);
            Assert.NotNull(wanted);
            var way = Interface.Selected is { } now ? wanted.Transform.Position - now.Transform.Position : new(0, -100, 0);
            if (MathF.Abs(way.Y) > 20) Push(GamepadAxis.LeftY, MathF.Sign(way.Y), way.Y > 0 ? KeyCode.UpArrow : KeyCode.DownArrow);
            else Push(GamepadAxis.LeftX, MathF.Sign(way.X), way.X > 0 ? KeyCode.RightArrow : KeyCode.LeftArrow);
        }
        Confirm();
    }

    void EnterScene(Predicate<string> wanted)
    {
        for (int i = 0; i < 6000 && !wanted(Scenes.Current.Name); i++)
        {
            RunFrame();
            // scenes are made on another thread, in real time
            if (Scenes.Current.Name == GameScenes.LoadingScreen) Thread.Sleep(1);
        }
        Assert.True(wanted(Scenes.Current.Name), Scenes.Current.Name);
        Run(.5f);
    }

    /// <summary>From the draw into a hunt, with a pause wherever there is a screen.</summary>
    playerController DrawAndBegin()
    {
        RunUntil(() => Shows<PopupRandomMonster>(), 20);
        Run(8);
        PauseAndGoOn();
        Choose("Continue");
        RunUntil(() => Shows<PopupRandomMap>());
        Run(6);
        PauseAndGoOn();
        Choose(PopupManager.Instance.GetPopup<PopupRandomMap>().finalMaps[2].mapName);
        Choose("Continue");

        EnterScene(name => name.EndsWith(" hunt"));
        Assert.Equal(hasGamepad, inputManager.Instance.ShowsGamepad);
        PauseAndGoOn(inHunt: true);
        var player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        float height = player.Transform.Position.Y;
        Confirm();
        Assert.InRange(player.Transform.Position.Y, height - .1f, height + .1f); // the button that begins doesn't jump
        PauseAndGoOn(inHunt: true);
        var start = player.Transform.Position;
        Push(GamepadAxis.LeftY, 1, KeyCode.W, 1.5f);
        Assert.True(Vector3.Distance(start, player.Transform.Position) > 1, "he walks");
        return player;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_gamepad_alone_leads_from_the_first_question_to_the_second_hunt_and_so_do_keys(bool gamepad)
    {
        hasGamepad = gamepad;
        Files.WriteText(RemoteSettings.File, """{ "hien_qc": false }""");
        // asked only where there is a window
        ConsentDesk.Question = answer => Scenes.Find<ConsentQuestion>().Ask(answer);
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load(0);
        if (gamepad) Devices.Connect(Pad, "Gamepad");
        RunUntil(() => Scenes.FindAll<Button>().Exists(b => b.IsUsable && b.SceneObject.GetBelow<Label>()?.Text == "No diary"), 30);
        Run(1);
        Choose("No diary");
        RunUntil(() => Shows<PopupMainLogo>(), 30);
        Run(1.5f);
        Confirm();

        var player = DrawAndBegin();
        RunUntil(player.isPlayerDead, 240);
        RunUntil(() => Shows<PopupWin>(), 20);
        Run(6);
        PauseAndGoOn();
        Confirm();
        EnterScene(name => name == GameScenes.MainMenu);
        DrawAndBegin();
    }

    [Fact]
    public void Whoever_presses_one_button_over_and_over_comes_to_the_places_without_an_ad()
    {
        hasGamepad = true;
        AdUnit.Screen = _ => { };
        MainMenu.mainMenuAction = MainMenuAction.RandomMonster;
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load(0);
        for (int i = 0; i < 60 && !Shows<PopupRandomMap>(); i++)
        {
            Confirm();
            Assert.DoesNotContain(AdUnit.Shown, ad => ad.IsFullScreen);
        }
        Assert.True(Shows<PopupRandomMap>());
    }

    [Theory, InlineData("Draw all"), InlineData("Draw another")]
    public void Whoever_is_impatient_after_an_ad_for_another_draw_goes_on_and_gets_no_second_one(string draw)
    {
        hasGamepad = true;
        ConsentDesk.Answer = ConsentAnswer.Given;
        MainMenu.mainMenuAction = MainMenuAction.RandomMonster;
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load(0);
        RunUntil(() => PopupManager.Instance?.GetPopup<PopupRandomMonster>() is { SceneObject.ActiveInScene: true, IsDone: true }, 30);
        Add(new("Ads") { new AdBoard() });
        Devices.Connect(Pad, "Gamepad");
        var before = PopupManager.Instance.GetPopup<PopupRandomMonster>().finalMonsters.ToList();
        Choose($"{draw}  <color=#CC4A2E>▸ ad</color>");
        Assert.Contains(AdUnit.Shown, static ad => ad.IsFullScreen);
        RunUntil(() => !AdUnit.Shown.Any(static ad => ad.IsFullScreen), 10);
        Run(.5f);
        Assert.NotEqual(before, PopupManager.Instance.GetPopup<PopupRandomMonster>().finalMonsters);
        for (int i = 0; i < 4; i++)
        {
            Confirm();
            Assert.DoesNotContain(AdUnit.Shown, static ad => ad.IsFullScreen);
        }
        Assert.True(Shows<PopupRandomMap>());
    }

    [Fact]
    public void Nothing_is_drawn_behind_a_menu()
    {
        ConsentDesk.Answer = ConsentAnswer.Given;
        (MainMenu.mainMenuAction, MainMenu.comesFromElsewhere) = (MainMenuAction.RandomMonster, true);
        Scenes.BuildList.AddRange(SceneList.Played);
        Scenes.Load(0);
        List<string> heard = [];
        Mixer.Begins = (sound, _) => heard.Add(sound.Name);
        RunUntil(() => Shows<PopupRandomMonster>());
        var draw = PopupManager.Instance.GetPopup<PopupRandomMonster>();
        for (int i = 0; i < 2; i++)
        {
            heard.Clear();
            Run(6);
            Assert.DoesNotContain(Signals.Roll.Name, heard);
            // away with the menu, and there it is again
            Choose("Back to the hunt");
            Assert.Contains(Signals.Roll.Name, heard);
            Assert.False(draw.IsDone);
            Press(GamepadButton.Start, KeyCode.Escape);
        }
        Press(GamepadButton.Start, KeyCode.Escape);
        RunUntil(() => draw.IsDone, 8);
    }
}
