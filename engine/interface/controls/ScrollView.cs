namespace Engine;

/// <summary>Moves a content that is larger than its own pane, by finger, wheel or bars.</summary>
public class ScrollView : Element
{
    const float FrictionPerSecond = .05f, StopsBelow = 5;

    /// <summary>Canvas units around what is shown: its frame lies there.</summary>
    const float Around = 8;

    Vector2 speed;
    bool isDragged;
    int draggedInFrame;

    /// <summary>What is moved; its parent is the window through which it is seen.</summary>
    public Pane Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public ScrollBar HorizontalBar { get; set; }
    public ScrollBar VerticalBar { get; set; }

    /// <summary>Canvas units for a notch of the wheel.</summary>
    public float WheelSpeed { get; set; } = 80;

    /// <summary>0 at the left and at the bottom, 1 at the right and at the top; what can't be moved is at 0, and at the top.</summary>
    public Vector2 Position
    {
        get
        {
            var (hidden, left) = (Hidden, Left);
            return new(hidden.X > 0 ? left.X / hidden.X : 0, hidden.Y > 0 ? left.Y / hidden.Y : 1);
        }
        set
        {
            speed = default;
            MoveTo(Hidden * value);
        }
    }

    public float HorizontalPosition { get => Position.X; set => Position = Position with { X = value }; }
    public float VerticalPosition { get => Position.Y; set => Position = Position with { Y = value }; }

    /// <summary>Scrolls as far as is needed to see something of the content.</summary>
    public void Show(Pane part)
    {
        if (Content == null || !part.Transform.IsBelow(Content.Transform)) return;

        Span<Vector3> corners = stackalloc Vector3[4];
        part.GetCorners(corners);
        var (window, plane) = (Window, Content.Transform.Parent);
        Vector3 min = plane.ToLocalPoint(corners[0]), max = plane.ToLocalPoint(corners[2]);
        Vector2 below = Vector2.Min(new Vector2(min.X - Around, min.Y - Around) - window.Min, Vector2.Zero),
            above = Vector2.Max(new Vector2(max.X + Around, max.Y + Around) - window.Max, Vector2.Zero);
        if (below == above) return;

        speed = default;
        MoveTo(Left + below + above);
    }

    internal override bool NeedsSettling => true;

    /// <summary>Keeps the content inside when it or the window has changed its size.</summary>
    internal override void Settle()
    {
        if (Content == null || isDragged) return;

        MoveTo(Left);
        var (hidden, seen) = (Hidden, Window.Size / Vector2.Max(Content.Rect.Size, Vector2.One));
        Show(HorizontalBar, Position.X, seen.X, hidden.X);
        Show(VerticalBar, Position.Y, seen.Y, hidden.Y);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        HorizontalBar?.Changed.AddListener(FollowHorizontalBar);
        VerticalBar?.Changed.AddListener(FollowVerticalBar);
    }

    protected override void OnDisable()
    {
        HorizontalBar?.Changed.RemoveListener(FollowHorizontalBar);
        VerticalBar?.Changed.RemoveListener(FollowVerticalBar);
        (speed, isDragged) = (default, false);
        base.OnDisable();
    }

    protected override void OnDragStart(Pointer pointer) => isDragged = true;

    protected override void OnDrag(Pointer pointer)
    {
        if (Content == null || !isDragged) return;

        var by = Pane.PlaceOf(pointer.Position) - Pane.PlaceOf(pointer.Position - pointer.Moved);
        MoveTo(Left - by);
        speed = Time.RealFrameTime > 0 ? by / Time.RealFrameTime : default;
        draggedInFrame = Time.FrameCount;
    }

    protected override void OnDragEnd(Pointer pointer)
    {
        isDragged = false;
        // a finger that rested before it left wants the content to stay
        if (Time.FrameCount - draggedInFrame > 2) speed = default;
    }

    protected override void OnPointerScroll(Pointer pointer)
    {
        if (Content == null) return;

        speed = default;
        float way = pointer.Scroll * WheelSpeed;
        MoveTo(Left + (Vertical ? new Vector2(0, way) : new Vector2(-way, 0)));
    }

    protected override void OnFrame()
    {
        if (speed == default || isDragged) return;

        // a flick runs on and slows down
        var before = Left;
        MoveTo(before - speed * Time.RealFrameTime);
        speed *= MathF.Pow(FrictionPerSecond, Time.RealFrameTime);
        if (speed.Length() < StopsBelow || Left == before) speed = default;
    }

    Rect Window => Content.Transform.Parent?.SceneObject.Get<Pane>()?.Rect ?? default;

    /// <summary>How much of the content is too large for the window.</summary>
    Vector2 Hidden => Content == null ? default : Vector2.Max(Content.Rect.Size - Window.Size, Vector2.Zero);

    /// <summary>How much is hidden beyond the left and the lower edge.</summary>
    Vector2 Left
    {
        get
        {
            if (Content == null) return default;

            var at = Content.Transform.LocalPosition;
            return Window.Min - (new Vector2(at.X, at.Y) + Content.Rect.Min);
        }
    }

    void MoveTo(Vector2 left)
    {
        if (Content == null) return;

        var hidden = Hidden;
        left = Vector2.Clamp(left, Vector2.Zero, hidden);
        // a short content hangs from the top
        if (hidden.Y == 0) left.Y = Window.Height < Content.Rect.Height ? 0 : Content.Rect.Height - Window.Height;
        var by = Left - left;
        if (!Horizontal) by.X = 0;
        if (!Vertical) by.Y = 0;
        // what rounding leaves over would never come to rest
        if (by.LengthSquared() > 1e-4f) Content.AnchoredPosition += by;
    }

    void FollowHorizontalBar(float value) => HorizontalPosition = value;
    void FollowVerticalBar(float value) => VerticalPosition = value;

    static void Show(ScrollBar bar, float position, float seen, float hidden)
    {
        if (bar == null) return;

        bar.HandleSize = MathF.Min(seen, 1);
        bar.SetQuietly(position);
        bar.SceneObject.Active = hidden > .5f;
    }
}
