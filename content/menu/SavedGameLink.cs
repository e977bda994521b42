namespace HollowHunt;

/// <summary>Whoever has a saved game finds on the title that he can go on with it.</summary>
public class SavedGameLink : Behaviour
{
    public saveGameSystem saves;
    public Label words, letter;
    public SceneObject line;

    static bool WasPressed => Input.WasPressed(KeyCode.F5) || Input.WasPressed(0, GamepadButton.Y);

    /// <summary>Below the line that says that any key begins; this one means something else.</summary>
    public static SceneObject Make()
    {
        var key = Pieces.Key("F5");
        SavedGameLink link = new()
        {
            saves = new() { isPhysicalSaveStation = false }, words = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone),
            letter = key.GetBelow<Label>(inactiveToo: true)
        };
        link.words.Wraps = false;
        Image ground = new() { Color = Color.Clear };
        link.line = new("Line")
        {
            Pane.At(Align.Center, 700, 48), new Row { Gap = 14, Align = Align.Center }, ground, key, new SceneObject("Words") { new Pane(), link.words },
            new Button { Target = link.words, Hovered = new(1.3f, 1.1f, .9f), FadeTime = Look.Quick, OnlyForPointer = true, Clicked = { link.GoOn } }
        };
        link.line.Active = false;
        saveGameInfoHelper asks = new() { mainSaveGameSystem = link.saves, eventOnGameSavesLocated = { link.Show } };
        return new("Saved game") { Pane.At(Align.Bottom, 0, 62, 700, 48), link.saves, asks, link, link.line };
    }

    public void Show()
    {
        words.Text = $"Go on: <b>{saves.Newest().chapterNumberAndName}</b>";
        line.Active = true;
        MainMenu.Instance.takesKey = () =>
        {
            if (!ActiveAndEnabled || !WasPressed) return false;

            GoOn();
            return true;
        };
    }

    protected override void OnFrame() => letter.Text = Input.GamepadInHand ? "Y" : "F5";

    public void GoOn()
    {
        MainMenu.Instance.mainMenuState = MainMenuState.GameStarted;
        saves.continueGame();
    }
}
