namespace HollowHunt;

/// <summary>Asks on a page before something is gone for good. Whoever goes back has said no.</summary>
public class Confirmation : Behaviour
{
    public PopupConfirm popup;
    public SceneObject window;

    /// <summary>Lies over the page that it is put on last.</summary>
    public static Confirmation Make()
    {
        Confirmation question = new();
        PopupConfirm popup = question.popup = new();
        Label title = Pieces.Words("", Look.HeadingSize, Look.Titles, Look.Bone), words = Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash);
        SceneObject yes = Pieces.MainButton("", popup.OnYes), no = Pieces.MainButton("", question.Close),
            ok = Pieces.MainButton("All right", question.Close);
        no.Get<Image>().Color = ok.Get<Image>().Color = Look.Bone.WithAlpha(.12f);
        yes.Get<Button>().Clicked.Add(question.Close);
        popup.title = title;
        popup.mess = words;
        (popup.btnYes, popup.txtYes) = (yes.Get<Button>(), yes.GetBelow<Label>(inactiveToo: true));
        (popup.btnNo, popup.txtNo) = (no.Get<Button>(), no.GetBelow<Label>(inactiveToo: true));
        popup.btnOK = ok.Get<Button>();
        var board = popup.popupBody = Pieces.Panel("Question", Pane.At(Align.Center, 760, 300), new("Title") { new Pane(), title }, Pieces.Line(),
            new("Words") { new Pane(), words }, new("Air") { Pane.At(Align.Center, 10, 14) }, new("Answers")
            {
                Pane.At(Align.Center, 660, Look.RowHeight + 8), new Row { Gap = Look.Gap * 2, Align = Align.Center }, no, yes, ok
            }).Fitting();
        question.window = new("Window")
        {
            Pane.Fill(), new Image { Color = Look.Soot.WithAlpha(.72f) }, new WayBack { HoldsSelection = true, Taken = { question.Close } }, board
        };
        question.window.Active = false;
        SceneObject all = new("Asks") { Pane.Fill(), new LayoutSize { IgnoredByLayout = true }, question, popup, question.window };
        return question;
    }

    /// <param name="yes">What he says to it, and what happens then.</param>
    public void Ask(string title, string what, string yes, string no, Action does)
    {
        window.Active = true;
        popup.ShowYesNo(title, what, yes, no, does);
        Settle(popup.btnNo);
    }

    /// <summary>Something that he has to know, and can't change here.</summary>
    public void Tell(string title, string what)
    {
        window.Active = true;
        popup.ShowOK(title, what);
        Settle(popup.btnOK);
    }

    void Settle(Button chosen)
    {
        Interface.Select(chosen.SceneObject);
        if (Time.Scale > 0) return;

        // it would never swell to its size
        Tween.StopAll(popup.popupBody);
        popup.popupBody.Transform.LocalScale = Vector3.One;
    }

    // its page is shown anew
    protected override void OnEnable() => Close();

    public void Close() => window.Active = false;
}
