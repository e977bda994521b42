namespace HollowHunt;

/// <summary>What speakers of a language call it, in a corner of the screen: whoever clicks on it goes on in that language.</summary>
public class OwnTongue : Behaviour
{
    public int language;
    public Label name;

    /// <summary>All languages in one line. The cross of a gamepad goes through them, where any button would mean something else.</summary>
    public static SceneObject Row()
    {
        var cross = Pieces.Key("D-pad");
        var row = Row(isMenu: false, cross);
        row.Add(new TurnsTongue { cross = cross });
        return row;
    }

    /// <summary>Below a question, whose other lines lead there.</summary>
    public static SceneObject LastRow() => Row(isMenu: true);

    static SceneObject Row(bool isMenu, params IEnumerable<SceneObject> before)
    {
        simpleGameLanguageSelector choice = new();
        return new("Languages")
        {
            Pane.At(Align.BottomRight, 40, 26, 1100, 44), new Row { Gap = 8, Align = Align.Right }, choice, before,
            Languages.All.Select((one, index) =>
            {
                var name = Pieces.Words(one.OwnName, Look.SmallSize, Look.Texts, Look.Ash);
                (name.Wraps, name.TakesPointer) = (false, true);
                var chosen = Pieces.Chosen();
                return new SceneObject(one.OwnName)
                {
                    new Pane(), new Row { Left = 8, Right = 8 }, new Image { Color = Color.Clear }, new OwnTongue { language = index, name = name },
                    new Button
                    {
                        Target = name, Highlight = chosen, Hovered = new(1.4f, 1.3f, 1.2f), OnlyForPointer = !isMenu, ComesLast = true,
                        Clicked = { { choice.setGameLanguage, one.Name } }
                    },
                    Pieces.Frame(chosen),
                    new SceneObject("Name") { new Pane(), name }
                };
            })
        };
    }

    protected override void OnFrame() => name.Color = Languages.Current == language ? Look.Bone : Look.Ash;
}

/// <summary>Left and right on the cross lead to the next language and the one before.</summary>
public class TurnsTongue : Behaviour
{
    public SceneObject cross;

    int pushed;

    protected override void OnFrame()
    {
        cross.Active = Input.GamepadInHand;
        int way = MathF.Sign(Input.Axis(Input.LastGamepad, GamepadAxis.CrossX));
        // on a page over the title the cross goes through its lines
        bool isSeen = GetAbove<Canvas>() is { Opacity: 1 };
        if (way != pushed && way != 0 && isSeen) Languages.Choose((Languages.Current + way + Languages.All.Length) % Languages.All.Length);
        pushed = way;
    }
}
