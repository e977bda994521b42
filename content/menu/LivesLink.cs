namespace HollowHunt;

/// <summary>Says on the title that one can live somewhere as well: in one's last game, or in the village.</summary>
public class LivesLink : Behaviour
{
    public Lives lives;
    public Label words, letter;

    /// <summary>Y of any gamepad.</summary>
    const KeyCode Button = KeyCode.JoystickButton0 + (int)GamepadButton.Y;

    bool WasPressed => lives.Last != null && (Input.WasPressed(KeyCode.F5) || Input.WasPressed(Button));

    /// <summary>Below the line that says that any key begins; this one means something else.</summary>
    public static SceneObject Make(Lives lives)
    {
        var key = Pieces.Key("");
        LivesLink link = new()
        {
            lives = lives, words = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone), letter = key.GetBelow<Label>(inactiveToo: true)
        };
        link.words.Wraps = false;
        return new("Lives")
        {
            Pane.At(Align.Bottom, 0, 76, 900, 48), link,
            new SceneObject("Line")
            {
                Pane.At(Align.Center, 900, 48), new Row { Gap = 14, Align = Align.Center }, new Image { Color = Color.Clear }, key,
                new SceneObject("Words") { new Pane(), link.words },
                new Button { Target = link.words, Hovered = new(1.3f, 1.1f, .9f), FadeTime = Look.Quick, OnlyForPointer = true, Clicked = { link.Follow } }
            }
        };
    }

    protected override void OnStart()
    {
        words.Text = lives.Last is { } last ? $"Go on: <b>{last.chapterNumberAndName}</b>"
            : lives.AreLost ? Lives.Lost : "People live in <b>Candle Night</b>, as long as it is light";
        MainMenu.Instance.takesKey = () =>
        {
            if (!ActiveAndEnabled || !WasPressed) return false;

            lives.GoOn();
            return true;
        };
    }

    protected override void OnFrame() => letter.Text = lives.Last != null ? Input.GamepadInHand ? "Y" : "F5" : Input.GamepadInHand ? "B" : "Escape";

    public void Follow()
    {
        if (lives.Last != null) lives.GoOn();
        else lives.Open();
    }
}
