namespace Engine;

public enum Direction { Right, Left, Up, Down }

/// <summary>An element that can be used: pointed at, pressed, selected with a gamepad or the arrow keys.</summary>
public abstract class Control : Element
{
    bool allowed = true, isHovered, isHeld;
    Tween fade;
    (Color, float) look;
    float shownGlow;

    /// <summary>What shows the colours; null for the graphic on the same object.</summary>
    public Graphic Target { get; set; }

    /// <summary>Fades in while the control is pointed at or selected, and out again.</summary>
    public CanvasGroup Highlight { get; set; }

    /// <summary>How far the target moves meanwhile.</summary>
    public Vector2 HoverShift;

    public bool Interactable { get; set => SetLook(ref field, value); } = true;

    /// <summary>Multiplied with the target's own colour, as the others are.</summary>
    public Color Normal { get; set => SetLook(ref field, value); } = Color.White;
    public Color Hovered { get; set => SetLook(ref field, value); } = Color.White;
    public Color Held { get; set => SetLook(ref field, value); } = new(.8f, .8f, .8f);
    public Color Disabled { get; set => SetLook(ref field, value); } = new(1, 1, 1, .4f);

    /// <summary>Seconds from one look to the next.</summary>
    public float FadeTime = .12f;

    /// <summary>Arrow keys and gamepads pass it by, as they do the bar of a list that follows what is selected.</summary>
    public bool OnlyForPointer;

    /// <summary>Arrow keys and gamepads begin elsewhere, if there is anything else.</summary>
    public bool ComesLast;

    /// <summary>What it does can't be taken back: after the mouse has moved, the first press of a key or gamepad only shows that it is the one.</summary>
    public bool OnlyIfLit;

    /// <summary>Where the selection goes from here; null for the nearest one on that side.</summary>
    public Control Above, Below, ToLeft, ToRight;

    /// <summary>Enabled, interactable, and so are the groups above it.</summary>
    public bool IsUsable => Interactable && allowed && ActiveAndEnabled;

    public bool IsSelected => Interface.SeatOf(SceneObject).Selected == SceneObject;

    /// <summary>By keys or a gamepad, and lit up for it.</summary>
    public bool IsReachedByKeys => IsSelected && Interface.SeatOf(SceneObject).ShowsSelection;

    /// <summary>Whoever is at the screen sees that it is the one.</summary>
    internal bool IsLit => Interface.SeatOf(SceneObject).ShowsSelection ? IsSelected : isHovered;

    /// <summary>Whoever is at the screen has gone there himself.</summary>
    public bool IsSteppedTo => IsReachedByKeys && Interface.SeatOf(SceneObject).HasStepped;

    public void Select() => Interface.Select(SceneObject);

    /// <summary>Reads the keyboard itself while it is selected.</summary>
    internal virtual bool TakesKeys => false;

    internal virtual void Edit() { }

    /// <summary>Confirmed by key or gamepad.</summary>
    internal virtual void Submit() { }

    /// <summary>Whether a direction means something to the control itself, instead of leading to its neighbour.</summary>
    internal virtual bool Move(Direction direction) => false;

    internal virtual void SelectionChanged() => ShowState();

    internal void AllowUse(bool allow)
    {
        if (allowed == allow) return;

        allowed = allow;
        ShowState();
    }

    /// <summary>The nearest usable control on one side, on any canvas of the same player.</summary>
    internal Control Neighbour(Direction direction)
    {
        var told = direction switch { Direction.Up => Above, Direction.Down => Below, Direction.Left => ToLeft, _ => ToRight };
        if (told != null && told.IsUsable) return told;

        var way = direction switch { Direction.Up => Vector2.UnitY, Direction.Down => -Vector2.UnitY, Direction.Left => -Vector2.UnitX, _ => Vector2.UnitX };
        // a list is walked to its end, also where its last row is short
        Control best = null;
        if (GetAbove<ScrollView>() is { } list && (way.X == 0 ? list.Vertical : list.Horizontal)) best = Nearest(way, list);
        best ??= Nearest(way);
        return Crossing.From(this, direction, best);
    }

    /// <param name="within">Only there; null for everywhere.</param>
    Control Nearest(Vector2 way, ScrollView within = null)
    {
        var own = Pane.Middle;
        var edge = Pane.OnScreen(Pane.Rect.Center + way * Pane.Rect.Size / 2);
        Control best = null;
        float shortest = float.PositiveInfinity;
        var (seat, around) = (Interface.SeatOf(SceneObject), GetAbove<ScrollView>());
        foreach (var canvas in Interface.Canvases)
            foreach (var other in canvas.Controls)
            {
                if (!seat.Owns(canvas)) break;
                if (other == this || other.OnlyForPointer || !other.IsUsable) continue;

                var list = other.GetAbove<ScrollView>();
                if (within != null && list != within) continue;

                // its middle has to lie beyond this one's, and what a list hides lies no farther than the list does
                var middle = other.Pane.Middle;
                if (Vector2.Dot(middle - own, way) <= 1 || list != around && list != null && Vector2.Dot(list.Pane.Nearest(middle) - own, way) <= 1
                    || other.WayFrom(edge, own, way) is var length && length >= shortest
                    || Interface.IsCovered(other) || !WayBack.Admits(seat, other.SceneObject)) continue;

                (best, shortest) = (other, length);
            }
        return best;
    }

    /// <summary>How far its nearest point is; a step aside counts like two ahead. Of equally near ones the one whose middle is nearest wins.</summary>
    float WayFrom(Vector2 edge, Vector2 middle, Vector2 way)
    {
        const float aside = 2, byMiddle = .01f, rank = 1e5f;
        var to = Pane.Nearest(edge) - edge;
        float ahead = Vector2.Dot(to, way);
        float length = MathF.Max(ahead, 0) + (to - way * ahead).Length() * aside + Vector2.Distance(Pane.Middle, middle) * byMiddle;
        if (way.X == 0) return length;

        // a step to the side goes first to what lies in the same row, then to what lies aslant, and last to what lies right above or below
        var nearest = Pane.Nearest(middle) - middle;
        return length + (Vector2.Dot(nearest, way) <= 1 ? 2 : MathF.Abs(nearest.Y) <= 1 ? 0 : 1) * rank;
    }

    protected override void OnEnable()
    {
        (isHovered, isHeld) = (false, false);
        base.OnEnable();
        ShowState(atOnce: true);
    }

    protected override void OnPointerEnter(Pointer pointer)
    {
        isHovered = true;
        ShowState();
    }

    protected override void OnPointerExit(Pointer pointer)
    {
        isHovered = false;
        ShowState();
    }

    protected override void OnPointerDown(Pointer pointer)
    {
        isHeld = true;
        ShowState();
    }

    protected override void OnPointerUp(Pointer pointer)
    {
        isHeld = false;
        ShowState();
    }

    void SetLook<T>(ref T field, T value)
    {
        field = value;
        ShowState();
    }

    internal void ShowState(bool atOnce = false)
    {
        if (SceneObject is null || Stage != LifeStage.Created) return;

        var color = !IsUsable ? Disabled : isHeld ? Held : IsLit ? Hovered : Normal;
        float glow = IsUsable && IsLit ? 1 : 0;
        var target = Target != null ? Target : Get<Graphic>();
        if (look == (color, glow) && !atOnce) return;

        look = (color, glow);
        fade?.Stop();
        if (atOnce || FadeTime <= 0)
        {
            Show(target, color, glow);
            return;
        }

        var (oldColor, oldGlow) = (target?.Tint ?? color, shownGlow);
        fade = Tween.Run(this, FadeTime, share => Show(target, Color.Lerp(oldColor, color, share), Maths.Lerp(oldGlow, glow, share))).InRealTime();
    }

    void Show(Graphic target, Color color, float glow)
    {
        if (target != null)
        {
            target.Tint = color;
            if (HoverShift != default && glow != shownGlow) target.Pane.AnchoredPosition += HoverShift * (glow - shownGlow);
        }
        if (Highlight != null) Highlight.Opacity = glow;
        shownGlow = glow;
    }
}
