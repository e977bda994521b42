namespace Engine;

/// <summary>The selected control, which a gamepad or the arrow keys act on.</summary>
partial class Interface
{
    /// <summary>Seconds until a held direction repeats, and between further steps.</summary>
    const float RepeatAfter = .4f, RepeatEvery = .12f;

    static Direction? heldDirection;
    static float nextStep;

    /// <summary>The object that a gamepad or the keyboard acts on; null without one.</summary>
    public static SceneObject Selected { get; private set; }

    /// <summary>Whether the player chooses by keys or gamepad: then what is selected lights up, and not what a resting mouse happens to be over.</summary>
    internal static bool ShowsSelection
    {
        get;
        private set
        {
            if (field == value) return;

            field = value;
            foreach (var canvas in Canvases)
                foreach (var control in canvas.Controls) control.ShowState();
        }
    }

    /// <param name="forKeys">The player goes on from here by keys or gamepad, so it lights up.</param>
    public static void Select(SceneObject target, bool forKeys = false)
    {
        if (forKeys) ShowsSelection = true;
        if (Selected == target) return;

        var old = Selected;
        Selected = target;
        old?.Get<Control>()?.SelectionChanged();
        target?.Get<Control>()?.SelectionChanged();
    }

    static void SelectByPointer(SceneObject target)
    {
        ShowsSelection = false;
        Select(target?.GetAbove<Control>()?.SceneObject);
    }

    static void Navigate()
    {
        if (Selected is { } old && (old.IsDestroyed || !old.ActiveInScene)) Select(null);
        // while the mouse turns the view the player walks and fights with these keys
        if (Screen.Cursor == Cursor.Locked) return;

        var control = Selected?.Get<Control>();
        if (control is { TakesKeys: true }) control.Edit();
        else if (DirectionNow() is { } direction)
        {
            if (!ShowsSelection)
            {
                // the first step shows where one is
                ShowsSelection = true;
                if (control is not null) return;
            }
            if (control is null) StepTo(FirstControl());
            else if (!control.Move(direction)) StepTo(control.Neighbour(direction));
        }
        else if (control is not null && (Input.WasPressed(KeyCode.Return) || Input.WasPressed(KeyCode.KeypadEnter) || Input.WasPressed(KeyCode.JoystickButton0)))
        {
            ShowsSelection = true;
            if (control.IsUsable) control.Submit();
        }
    }

    /// <summary>A direction that was just pressed, or has been held long enough to repeat.</summary>
    static Direction? DirectionNow()
    {
        var held = HeldDirection();
        bool isNew = held != heldDirection;
        heldDirection = held;
        if (held is null || !isNew && Time.RealNow < nextStep) return null;

        nextStep = Time.RealNow + (isNew ? RepeatAfter : RepeatEvery);
        return held;
    }

    static Direction? HeldDirection()
    {
        Vector2 way = new((Input.IsHeld(KeyCode.RightArrow) ? 1 : 0) - (Input.IsHeld(KeyCode.LeftArrow) ? 1 : 0), (Input.IsHeld(KeyCode.UpArrow) ? 1 : 0) - (Input.IsHeld(KeyCode.DownArrow) ? 1 : 0));
        foreach (var pad in Gamepad.All)
            way += new Vector2(pad.Axis(GamepadAxis.LeftX) + pad.Axis(GamepadAxis.CrossX), pad.Axis(GamepadAxis.LeftY) - pad.Axis(GamepadAxis.CrossY));

        if (MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)) < .5f) return null;
        if (MathF.Abs(way.X) > MathF.Abs(way.Y)) return way.X > 0 ? Direction.Right : Direction.Left;
        return way.Y > 0 ? Direction.Up : Direction.Down;
    }

    static void StepTo(Control control)
    {
        if (control is null) return;

        Select(control.SceneObject);
        control.GetAbove<ScrollView>()?.Show(control.Pane);
    }

    static Control FirstControl()
    {
        for (int i = Canvases.Count - 1; i >= 0; i--)
            foreach (var control in Canvases[i].Controls)
                if (control.IsUsable && !IsCovered(control)) return control;
        return null;
    }

    /// <summary>Whether something else lies over a control, such as a panel that wants an answer first.</summary>
    internal static bool IsCovered(Control control)
    {
        if (control.SceneObject.GetAbove<Canvas>().Space == CanvasSpace.World) return false;

        // what a list hides for now can be scrolled to
        var pane = control.GetAbove<ScrollView>()?.Pane ?? control.Pane;
        FindOnScreen(pane.Middle, found, onlyFirst: true);
        return found.Count > 0 && !found[0].Transform.IsBelow(pane.Transform) && !pane.Transform.IsBelow(found[0].Transform);
    }
}
