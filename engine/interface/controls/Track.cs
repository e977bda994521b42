namespace Engine;

/// <summary>A control whose value lies on a line between two ends.</summary>
public abstract class Track : Control
{
    [Setting] float share;

    /// <summary>Where the value grows to.</summary>
    public Direction Direction
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    /// <summary>Moves with the value, inside its parent.</summary>
    public Pane Handle { get; set; }

    /// <summary>The value as a share of the way between the ends.</summary>
    private protected float Share
    {
        get => share;
        set
        {
            share = Math.Clamp(value, 0, 1);
            ShowValue();
        }
    }

    private protected bool IsUpright => Direction is Direction.Up or Direction.Down;
    private protected bool IsReversed => Direction is Direction.Left or Direction.Down;

    /// <summary>One step by key or gamepad, as a share of the way.</summary>
    private protected abstract float Step { get; }

    /// <summary>Length of the handle as a share of the way; 0 where its pane says it.</summary>
    private protected virtual float HandleShare => 0;

    /// <summary>The player wants this share.</summary>
    private protected abstract void Wish(float share);

    internal override bool Move(Direction direction)
    {
        if (IsUpright != direction is Direction.Up or Direction.Down || !IsUsable) return false;

        Wish(share + (direction == Direction ? Step : -Step));
        return true;
    }

    private protected virtual void ShowValue() => Span(Handle, share * (1 - HandleShare), share * (1 - HandleShare) + HandleShare);

    /// <summary>Stretches a pane over a part of the way.</summary>
    private protected void Span(Pane pane, float from, float to)
    {
        if (pane == null) return;

        if (IsReversed) (from, to) = (1 - to, 1 - from);
        pane.AnchorMin = IsUpright ? pane.AnchorMin with { Y = from } : pane.AnchorMin with { X = from };
        pane.AnchorMax = IsUpright ? pane.AnchorMax with { Y = to } : pane.AnchorMax with { X = to };
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowValue();
    }

    protected override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    protected override void OnDrag(Pointer pointer) => Follow(pointer);

    void Follow(Pointer pointer)
    {
        var way = Handle?.Transform?.Parent?.SceneObject.Get<Pane>() ?? Pane;
        if (!IsUsable || way is null || pointer.Button != KeyCode.Mouse0) return;

        var (rect, place) = (way.Rect, way.PlaceOf(pointer.Position) - way.Rect.Min);
        var (at, length) = IsUpright ? (place.Y, rect.Height) : (place.X, rect.Width);
        if (length <= 0) return;

        float wished = IsReversed ? 1 - at / length : at / length;
        Wish(HandleShare >= 1 ? 0 : (wished - HandleShare / 2) / (1 - HandleShare));
    }
}
