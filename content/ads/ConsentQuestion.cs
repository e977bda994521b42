namespace HollowHunt;

/// <summary>Asks once whether the game may write down what happens in it.</summary>
public class ConsentQuestion : Behaviour
{
    SceneObject screen;
    Action<bool> answered;

    protected override void OnCreate()
    {
        if (Drawing.Painter != null) ConsentDesk.Question = Ask;
    }

    protected override void OnDestroy()
    {
        if (ConsentDesk.Question == Ask) ConsentDesk.Question = null;
    }

    public void Ask(Action<bool> answer)
    {
        answered = answer;
        var agree = Pieces.MainButton("Keep a diary", Agree);
        screen = new("Question")
        {
            new Canvas { Order = 60 }, new CanvasGroup(), new Modal(),
            new SceneObject("Night") { Pane.Fill(-4, -4, -4, -4), new Image { Color = Look.Soot } },
            Pieces.Panel("Diary", Pane.At(Align.Center, 900, 460), Pieces.Heading("May we keep a diary?"), Pieces.Line(),
                Pieces.Text("We would note what happens, in a file on this computer."), Pieces.Text("It stays here. Nobody else gets to read it."),
                Pieces.Text("Ads come either way, and know nothing of you.", Look.SmallSize), Pieces.Line(), agree, Pieces.Button("No diary", Refuse)),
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
        screen.Vanish();
        screen.Destroy(1);
        answer(agreed);
    }
}
