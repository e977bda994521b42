namespace HollowHunt;

/// <summary>
/// What a gamepad's buttons do while the bumper of the wheel is held. The cross goes through everything that has no
/// button at all, and what is chosen when the bumper comes up is done.
/// </summary>
public class SecondRow : Behaviour
{
    /// <summary>Who knows his buttons isn't shown them.</summary>
    const float ShowsAfter = .35f;

    /// <summary>As many lines of what the cross goes through as there is room for.</summary>
    const int Lines = 11;

    public playerInputManager player;
    public SceneObject board;
    public Label words;

    /// <summary>What he has no use for where he is.</summary>
    [RunTime] public Predicate<inputManager.Axes> leavesOut = static _ => false;

    public bool IsShown => board.Active;

    /// <summary>He has chosen something from the list, so nobody needs to tell him of it.</summary>
    public static bool IsKnown { get; private set; }

    readonly List<string> others = [];
    int chosen, pushed;
    float held;
    string shown;

    public static SceneObject Make(playerInputManager player)
    {
        Label words = new() { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Bone, Align = Align.TopLeft, TakesPointer = false, Wraps = false };
        SceneObject board = new("Second row")
        {
            Pane.At(Align.Left, 30, 0, 300, 60), new Column { Margin = 16 }, new FitContent(),
            new Image { Color = Look.Soot.WithAlpha(.7f), Radius = Look.Radius * 2, TakesPointer = false }, new SceneObject("Words") { new Pane(), words },
        };
        board.Active = false;
        return new("Second row") { new Canvas { Order = 21 }, new SecondRow { player = player, board = board, words = words }, board };
    }

    protected override void OnFrame()
    {
        if (inputManager.Instance is not { } table) return;

        var now = player.Now.Told;
        if ((now & While.WithBumper) == 0 || (now & While.Playing) == 0 || player.isAnyMenuActive())
        {
            // a wheel that has opened meanwhile is what was wanted
            if (chosen > 0 && (now & While.WithBumper) == 0)
            {
                player.press(others[chosen - 1]);
                IsKnown = true;
            }
            chosen = 0;
            held = 0;
            shown = null;
            board.Active = false;
            return;
        }

        held += Time.RealFrameTime;
        if (shown == null) FindOthers(table, now);
        int way = MathF.Sign(Input.Axis(table.DeviceOf(player.playerID), GamepadAxis.CrossY));
        if (way != pushed && way != 0 && others.Count > 0) chosen = (chosen + way + others.Count + 1) % (others.Count + 1);
        pushed = way;
        string text = Write(table, now);
        if (text != shown) words.Text = shown = text;
        board.Active = held > ShowsAfter || chosen > 0;
    }

    /// <summary>He may still have to learn the others.</summary>
    static IEnumerable<inputManager.multiAxes> Known(inputManager table) => table.multiAxesList.Where(static page => page.multiAxesEditPanelActive);

    /// <summary>Pages come first: those he opens most.</summary>
    void FindOthers(inputManager table, While now)
    {
        others.Clear();
        List<string> rest = [];
        foreach (var group in Known(table))
            foreach (var action in group.axes)
                if (!action.NeedsNoButton && action.key != KeyCode.None && action.During.Meets(now) && !leavesOut(action)
                    && (action.joystickButton == inputManager.joystickButtons.None || !action.ButtonDuring.Meets(now & ~(While.EitherRow | While.Anything))))
                    ((action.During & While.Pages) != 0 ? others : rest).Add(action.Name);
        others.AddRange(rest);
    }

    string Write(inputManager table, While now)
    {
        string text = "";
        foreach (var group in Known(table))
            foreach (var action in group.axes)
                if ((action.ButtonDuring & While.EitherRow) == While.WithBumper && action.joystickButton != inputManager.joystickButtons.None
                    && action.ButtonDuring.Meets(now) && !leavesOut(action))
                    text += $"<color=#E18853>{inputManager.Readable(action.joystickButton.ToString())}</color>   {action.Name}<br>";
        if (others.Count > 0) text += "<br><color=#9E998C>Choose with the D-pad, then let go</color>";
        int first = Math.Clamp(chosen - 1 - Lines / 2, 0, Math.Max(others.Count - Lines, 0)), end = Math.Min(first + Lines, others.Count);
        for (int i = first; i < end; i++)
            text += $"<br><color=#E18853>{(i + 1 == chosen ? "▸" : "↕")}</color>   {(i + 1 == chosen ? $"<b>{others[i]}</b>" : others[i])}";
        return end < others.Count ? text + "<br>…" : text;
    }
}
