namespace HollowHunt;

/// <summary>Asks once whether the game may write down what happens in it, when the player has seen what game it is.</summary>
public class ConsentQuestion : Behaviour
{
    /// <summary>Seconds for which the title stands by itself.</summary>
    const float Delay = 2;

    SceneObject screen;
    Action<bool> answered;
    float titleSince;

    protected override void OnCreate()
    {
        if (Drawing.Painter != null) ConsentDesk.Question = Ask;
    }

    protected override void OnDestroy()
    {
        if (ConsentDesk.Question == Ask) ConsentDesk.Question = null;
    }

    public void Ask(Action<bool> answer) => answered = answer;

    protected override void OnFrame()
    {
        if (answered == null || screen != null) return;

        if (MainMenu.Instance?.mainMenuState != MainMenuState.MainLogo) titleSince = Time.RealNow;
        else if (Time.RealNow > titleSince + Delay) Open();
    }

    void Open()
    {
        var agree = Pieces.MainButton("Keep a diary", Agree);
        var heading = Pieces.Heading("May we keep a diary?");
        heading.Get<Label>().LeastSize = Look.TextSize;
        screen = new("Question")
        {
            new Canvas { Order = 60 }, new CanvasGroup(), new Modal(), new WayBack { Taken = { Refuse } },
            new SceneObject("Night") { Pane.Fill(-4, -4, -4, -4), new Image { Color = Look.Soot.WithAlpha(.86f) } },
            Pieces.Panel("Diary", Pane.At(Align.Center, 900, 460), heading, Pieces.Line(),
                Pieces.Text("We would note what happens, in a file on this computer."), Pieces.Text("It stays here. Nobody else gets to read it."),
                Pieces.Line(), agree,
                Pieces.Button("No diary", Refuse)).Fitting(),
            // whoever can't read it finds his own
            OwnTongue.LastRow(),
        };
        SceneObject.Add(screen.Audible());
        screen.Appear();
        agree.Get<Button>().Select();
    }

    public void Agree() => End(true);
    public void Refuse() => End(false);

    void End(bool agreed)
    {
        if (answered is not { } answer) return;

        answered = null;
        // the next key is for the title, while the question still fades
        screen.Get<Modal>().Enabled = false;
        screen.Vanish();
        screen.Destroy(1);
        answer(agreed);
    }
}
