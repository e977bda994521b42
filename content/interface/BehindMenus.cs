namespace HollowHunt;

/// <summary>What lies behind a player's menus: his world is far away, and whatever else was on his screen makes room.</summary>
public class BehindMenus : Behaviour
{
    const float Blurred = .7f;

    public menuPause pause;
    public ScreenEffects view;

    /// <summary>How many pages are open, and how many of them leave nothing of the world to be seen.</summary>
    [RunTime] public int pages, dusks;

    readonly List<OverTheWorld> parts = [];
    float shown = 1, blur;

    /// <summary>Whoever has learnt something since has more on his screen.</summary>
    internal void LookAround()
    {
        foreach (var canvas in Transform.Parent.SceneObject.GetAllBelow<Canvas>(inactiveToo: true)) pause.addNewCanvasToList(canvas);
        parts.Clear();
        foreach (var one in pause.canvasInfoList)
            parts.AddRange(one.mainCanvas.SceneObject.GetAllBelow<OverTheWorld>(inactiveToo: true));
    }

    protected override void OnFrame()
    {
        float goal = pages > 0 || pause.gamePaused || Time.Scale == 0 ? 0 : 1;
        if (shown == 1 && goal == 0) LookAround();
        // one that opens may come from behind
        foreach (var one in pause.canvasInfoList) one.mainCanvas?.Opacity = one.mainCanvas.Order < CleanScreen.LowestMenu ? shown : 1;
        if (shown != goal)
        {
            shown = Maths.MoveTowards(shown, goal, Time.RealFrameTime / Look.Quick);
            foreach (var part in parts) part.Shown = shown;
        }
        // others blur it, too, while no menu does
        float blurGoal = dusks > 0 || pause.gamePaused ? Blurred : 0;
        if (blur != blurGoal) view?.Blur = blur = Maths.MoveTowards(blur, blurGoal, Time.RealFrameTime / Look.Quick);
    }
}

/// <summary>Lies over all that is on the screen of the player whose pause this is.</summary>
public class CoversWorld : Behaviour
{
    public menuPause pause;
    public bool isDusk;

    protected override void OnEnable() => Count(1);
    protected override void OnDisable() => Count(-1);

    void Count(int more)
    {
        if (pause?.Get<BehindMenus>() is not { } behind) return;

        behind.pages += more;
        if (isDusk) behind.dusks += more;
    }
}

/// <summary>What somebody says can be read over open pages, too: then it stands in the upper corner, beside their names.</summary>
public class Caption : Behaviour
{
    const float FromTop = 10, FromSide = 140, Wide = 1200, Narrow = 760;

    public menuPause pause;
    public Label said;

    protected override void OnFrame()
    {
        said.Enabled = Time.Scale != 0;
        bool isHigh = pause.Get<BehindMenus>() is { pages: > 0 };
        var pane = Get<Pane>();
        pane.AnchorMin = pane.AnchorMax = pane.Pivot = isHigh ? Vector2.One : new(.5f, 0);
        pane.AnchoredPosition = isHigh ? new(-FromSide, -FromTop) : new(0, Get<Prompt>().Above());
        pane.Size = new(isHigh ? Narrow : Wide, pane.Size.Y);
    }
}

/// <summary>Tells of the world before a player, below the middle of his screen.</summary>
public class Prompt : Behaviour
{
    const float Lowest = 200, Gap = 16;

    static readonly HashSet<Prompt> shown = [];

    /// <summary>Keys are the lowest row; above them stands what is written about things, and above that what somebody says.</summary>
    public int row;

    protected override void OnEnable() => shown.Add(this);
    protected override void OnDisable() => shown.Remove(this);

    /// <summary>How far from the lower edge of its screen it lies over none of a lower row.</summary>
    public float Above()
    {
        float above = Lowest;
        int player = Interface.PlayerOf(SceneObject);
        var screen = Transform.Parent;
        var whole = screen.SceneObject.Get<Pane>().Rect;
        float half = Get<Pane>().Size.X / 2;
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var other in shown)
        {
            if (other.row >= row || other.Get<CanvasGroup>() is { Opacity: 0 } || Interface.PlayerOf(other.SceneObject) != player) continue;

            other.Get<Pane>().GetCorners(corners);
            Vector3 left = screen.ToLocalPoint(corners[1]), right = screen.ToLocalPoint(corners[2]);
            if (left.Y < whole.Center.Y && left.X < whole.Center.X + half && right.X > whole.Center.X - half)
                above = MathF.Max(above, left.Y - whole.Y + Gap);
        }
        return above;
    }
}

/// <summary>Is written about things, above their keys.</summary>
public class Message : Behaviour
{
    protected override void OnFrame() => Get<Pane>().AnchoredPosition = new(0, Get<Prompt>().Above());
}
