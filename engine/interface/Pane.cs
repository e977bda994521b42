namespace Engine;

/// <summary>The nine places in a rectangle, for anchors and for texts.</summary>
public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>The rectangle of an element: tied to its parent's by anchors, turned and sized about its pivot.</summary>
/// <remarks>Its object's transform follows it, and it follows the transform: both always tell the same place.</remarks>
public sealed class Pane : Behaviour
{
    [Setting] Vector2 anchored;

    /// <summary>Where it last put its transform. Any other place there is somebody's wish.</summary>
    [Setting] Vector2 put;

    /// <summary>The canvas on the same object.</summary>
    internal Canvas Canvas;

    /// <summary>What the layout above gave it, from the parent's lower left corner.</summary>
    internal Rect? Given;

    /// <summary>The size that its content needs, where it has to fit; below 0 where it hasn't.</summary>
    internal Vector2 Fitted = new(-1);

    /// <summary>The parts of the parent's rectangle that its corners hold on to; 0, 0 is the lower left.</summary>
    public Vector2 AnchorMin { get; set => Set(ref field, value); } = new(.5f);
    public Vector2 AnchorMax { get; set => Set(ref field, value); } = new(.5f);

    /// <summary>The point of its own rectangle that is placed, and that it turns about.</summary>
    public Vector2 Pivot { get; set => Set(ref field, value); } = new(.5f);

    /// <summary>What it measures beyond the distance of its anchors: its whole size where they lie together, and for a canvas that of the screen.</summary>
    public Vector2 Size
    {
        get => Canvas is { Space: not CanvasSpace.World } ? Canvas.Size : field;
        set => Set(ref field, value);
    } = new(100);

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            FollowTransform();
            return anchored;
        }
        set
        {
            FollowTransform();
            anchored = value;
            PutTransform(ParentRect);
        }
    }

    /// <summary>Its rectangle as it is, measured from its pivot.</summary>
    public Rect Rect => RectOf(FullSize);

    /// <summary>A rectangle of this size at a corner, an edge or the middle of its parent, moved inwards, or from the middle right and up.</summary>
    public static Pane At(Align place, float x, float y, float width, float height)
    {
        var share = Share(place);
        Vector2 inwards = new(share.X == 1 ? -x : x, share.Y == 1 ? -y : y);
        return new() { AnchorMin = share, AnchorMax = share, Pivot = share, AnchoredPosition = inwards, Size = new(width, height) };
    }

    public static Pane At(Align place, float width, float height) => At(place, 0, 0, width, height);

    /// <summary>As large as its parent less these margins.</summary>
    public static Pane Fill(float left = 0, float top = 0, float right = 0, float bottom = 0) => new()
    {
        AnchorMin = Vector2.Zero, AnchorMax = Vector2.One,
        Size = new(-left - right, -top - bottom), AnchoredPosition = new((left - right) / 2, (bottom - top) / 2),
    };

    /// <summary>Lower left, upper left, upper right and lower right corner in the world; on a canvas over the screen those are pixels.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = Transform.ToWorldPoint(new(rect.Min, 0));
        corners[1] = Transform.ToWorldPoint(new(rect.X, rect.Max.Y, 0));
        corners[2] = Transform.ToWorldPoint(new(rect.Max, 0));
        corners[3] = Transform.ToWorldPoint(new(rect.Max.X, rect.Y, 0));
    }

    /// <summary>The point on its plane under a pixel, measured from the pivot.</summary>
    public Vector2 PlaceOf(Vector2 pixel)
    {
        var local = Transform.ToLocalPoint(SceneObject.GetAbove<Canvas>() is { } canvas ? canvas.WorldPointOf(pixel, Transform) : new(pixel, 0));
        return new(local.X, local.Y);
    }

    public bool Contains(Vector2 pixel) => Rect.Contains(PlaceOf(pixel));

    internal bool IsOffCanvas => SceneObject.GetAbove<Canvas>() == null;

    /// <summary>Nobody has moved its transform since it was laid out.</summary>
    internal bool IsWherePut => put == new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);

    /// <summary>The pixel at which its middle shows, also on a board in the world.</summary>
    public Vector2 Middle => OnScreen(Rect.Center);

    /// <summary>The pixel at which a point of its rectangle shows, also on a board in the world.</summary>
    internal Vector2 OnScreen(Vector2 place)
    {
        var at = Transform.ToWorldPoint(new(place, 0));
        if (SceneObject.GetAbove<Canvas>() is { Space: CanvasSpace.World, SeenBy: { } camera }) at = camera.WorldToScreen(at);
        return new(at.X, at.Y);
    }

    /// <summary>Of its pixels the nearest one.</summary>
    internal Vector2 Nearest(Vector2 pixel)
    {
        var (one, other) = (OnScreen(Rect.Min), OnScreen(Rect.Max));
        return Vector2.Clamp(pixel, Vector2.Min(one, other), Vector2.Max(one, other));
    }

    /// <summary>0, 0 for the lower left and 1, 1 for the upper right.</summary>
    internal static Vector2 Share(Align place) => new((int)place % 3 * .5f, 1 - (int)place / 3 * .5f);

    /// <summary>Takes over where somebody else has put the transform, and puts it where it belongs now.</summary>
    internal void Place(Rect parent)
    {
        FollowTransform();
        PutTransform(parent);
    }

    // whoever comes after its creation finds the object in its place, before the canvas has been laid out
    protected override void OnCreate() => TakePlace();

    internal void TakePlace() => Place(ParentRect);

    internal Vector2 FullSize => SizeIn(AnchorMin == AnchorMax ? default : ParentRect);

    internal Rect RectIn(Rect parent) => RectOf(SizeIn(parent));

    Rect ParentRect => Transform?.Parent?.SceneObject.Get<Pane>()?.Rect ?? default;

    Rect RectOf(Vector2 size) => new(-Pivot.X * size.X, -Pivot.Y * size.Y, size.X, size.Y);

    Vector2 SizeIn(Rect parent)
    {
        if (Canvas is { Space: not CanvasSpace.World }) return Canvas.Size;
        if (Given is { } given) return given.Size;

        var size = Size + parent.Size * (AnchorMax - AnchorMin);
        return new(Fitted.X >= 0 ? Fitted.X : size.X, Fitted.Y >= 0 ? Fitted.Y : size.Y);
    }

    Vector2 AnchorIn(Rect parent) => parent.Min + parent.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;

        FollowTransform();
        field = value;
        PutTransform(ParentRect);
    }

    void FollowTransform()
    {
        if (Transform is not { } transform) return;

        Vector2 now = new(transform.LocalPosition.X, transform.LocalPosition.Y);
        if (now == put) return;

        anchored = now - AnchorIn(ParentRect);
        put = now;
    }

    void PutTransform(Rect parent)
    {
        if (Transform is not { } transform) return;

        transform.Changes++;
        if (Canvas is not null) return;

        put = Given is { } given ? parent.Min + given.Min + Pivot * given.Size : AnchorIn(parent) + anchored;
        if (transform.LocalPosition is var old && (old.X != put.X || old.Y != put.Y)) transform.LocalPosition = new(put, old.Z);
    }
}
