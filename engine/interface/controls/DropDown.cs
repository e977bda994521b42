namespace Engine;

public class DropDown : Control
{
    SceneObject list, cover;

    public List<string> Options { get; set; } = [];

    /// <summary>Shows the chosen one.</summary>
    public Label Caption { get; set; }

    /// <summary>The list that opens, inactive until then: it holds one toggle with a label, which is repeated for every option.</summary>
    public SceneObject Template { get; set; }

    public EventList<int> Changed = new();

    /// <summary>The chosen option's index.</summary>
    public int Value
    {
        get;
        set
        {
            int old = field;
            field = Math.Clamp(value, 0, Math.Max(Options.Count - 1, 0));
            ShowCaption();
            if (field != old && !isQuiet) Changed.Call(field);
        }
    }

    public bool IsOpen => list != null;

    bool isQuiet;

    /// <summary>Without telling anybody.</summary>
    public void SetQuietly(int value)
    {
        isQuiet = true;
        Value = value;
        isQuiet = false;
    }

    public void SetOptions(IEnumerable<string> options)
    {
        Options = [.. options];
        SetQuietly(Value);
    }

    public void Open()
    {
        if (IsOpen || Template == null || !IsUsable || SceneObject.GetAbove<Canvas>() is not { } canvas) return;

        // a press beside the list closes it
        cover = new SceneObject("Cover") { Pane.Fill(), new Image { Color = Color.Clear }, new PointerEvents { Pressed = { Close } } };
        canvas.SceneObject.Add(cover);
        list = Template.Clone(Template.Transform.Parent);
        list.Active = true;
        list.Add(new WayBack { Taken = { Close } });
        list.Transform.SetParent(canvas.Transform);

        var first = list.GetBelow<Toggle>(inactiveToo: true);
        for (int i = 0; i < Options.Count; i++)
        {
            var item = i == 0 ? first : first.Clone(first.Transform.Parent);
            item.Name = Options[i];
            if (item.GetBelow<Label>(inactiveToo: true) is { } label) label.Text = Options[i];
            item.SetQuietly(i == Value);
            // a click on the chosen one closes the list as well, so it has to be a change
            item.OneOfMany = false;
            int index = i;
            item.Changed.AddListener(_ => Choose(index));
            item.SceneObject.Active = true;
            if (i == Value) item.Select();
        }
        canvas.LayOut();
        KeepOnScreen(list.Get<Pane>(), canvas);
    }

    public void Close()
    {
        if (!IsOpen) return;

        list.Destroy();
        cover.Destroy();
        list.Active = cover.Active = false;
        list = cover = null;
        Select();
    }

    internal override void Submit() => Open();

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowCaption();
    }

    protected override void OnDisable()
    {
        Close();
        base.OnDisable();
    }

    protected override void OnPointerClick(Pointer pointer)
    {
        if (pointer.Button == KeyCode.Mouse0) Open();
    }

    static void KeepOnScreen(Pane pane, Canvas canvas)
    {
        if (pane is null) return;

        var (all, at) = (canvas.Get<Pane>().Rect, pane.Transform.LocalPosition);
        float below = all.Y - (at.Y + pane.Rect.Y);
        if (below > 0) pane.Transform.LocalPosition = at + new Vector3(0, MathF.Min(below, all.Max.Y - (at.Y + pane.Rect.Max.Y)), 0);
    }

    void Choose(int index)
    {
        Close();
        Value = index;
    }

    void ShowCaption()
    {
        if (Caption != null && Value < Options.Count) Caption.Text = Options[Value];
    }
}
