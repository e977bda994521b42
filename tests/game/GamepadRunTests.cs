namespace HollowHunt.Tests;

/// <summary>Somebody who has nothing but a gamepad in their hands.</summary>
public class GamepadRunTests : SceneTest
{
    const int Pad = 1;

    static bool Shows<T>() where T : Popup => PopupManager.Instance?.GetPopup<T>() is { } popup && popup.SceneObject.ActiveInScene && !popup.IsClosing;

    void Press(GamepadButton button)
    {
        Devices.Press(Pad, button);
        Run(.1f);
        Devices.Release(Pad, button);
        Run(.3f);
    }

    void Push(GamepadAxis axis, float way)
    {
        Devices.Move(Pad, axis, way);
        Run(.1f);
        Devices.Move(Pad, axis, 0);
        Run(.3f);
    }

    /// <summary>Goes to the button with the stick, as one does who sees where it is.</summary>
    void Choose(string text)
    {
        for (int steps = 0; Interface.Selected?.GetBelow<Label>()?.Text != text; steps++)
        {
            Assert.True(steps < 12, $"the stick doesn't lead to {text}, but to {Interface.Selected?.Name}");
            var wanted = Scenes.FindAll<Button>().Find(b => b.IsUsable && b.SceneObject.GetBelow<Label>()?.Text == text);
            Assert.NotNull(wanted);
            var way = Interface.Selected is { } now ? wanted.Transform.Position - now.Transform.Position : new(0, -100, 0);
            if (MathF.Abs(way.Y) > 20) Push(GamepadAxis.LeftY, MathF.Sign(way.Y));
            else Push(GamepadAxis.LeftX, MathF.Sign(way.X));
        }
        Press(GamepadButton.A);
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

    [Fact]
    public void A_gamepad_alone_leads_through_a_whole_run()
    {
        Files.WriteText(RemoteSettings.File, """{ "hien_qc": false }""");
        ConsentDesk.Answer = ConsentAnswer.Refused;
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load(0);
        Devices.Connect(Pad, "Gamepad");
        RunUntil(() => Shows<PopupMainLogo>(), 30);
        Run(1.5f);
        Press(GamepadButton.A);
        RunUntil(() => Shows<PopupRandomMonster>(), 20);
        Run(8);
        Press(GamepadButton.A); // the way on is chosen already
        RunUntil(() => Shows<PopupRandomMap>());
        Run(6);
        Choose(PopupManager.Instance.GetPopup<PopupRandomMap>().finalMaps[2].mapName);
        Choose("Continue");

        EnterScene(name => name.EndsWith(" hunt"));
        Press(GamepadButton.A);
        var player = Qorvel_Utils.findMainPlayerOnScene();
        var start = player.Transform.Position;
        Devices.Move(Pad, GamepadAxis.LeftY, 1);
        Run(1.5f);
        Devices.Move(Pad, GamepadAxis.LeftY, 0);
        Assert.True(Vector3.Distance(start, player.Transform.Position) > 1, "the left stick walks");
        RunUntil(player.Get<playerController>().isPlayerDead, 240);

        RunUntil(() => Shows<PopupWin>(), 20);
        Run(6);
        Press(GamepadButton.A);
        EnterScene(name => name == GameScenes.MainMenu);
        RunUntil(() => Shows<PopupRandomMonster>());
    }
}
