namespace Qorvel;

/// <summary>A copy of something on the screen that a finger or the mouse carries from there to where it is let go.</summary>
sealed class DraggedPicture
{
    /// <summary>Pixels from which on it is no click.</summary>
    const float Least = 8;

    readonly List<SceneObject> under = [];
    SceneObject source, copy;
    Vector2 began;
    int finger;

    /// <summary>Since it was last pressed: then it wasn't clicked.</summary>
    public bool HasMoved { get; private set; }

    /// <summary>In every frame while something can be dragged.</summary>
    /// <param name="takes">What comes along from a place; null for nothing.</param>
    /// <param name="drops">Gets that, and everything that it is let go over.</param>
    public void Follow(Canvas canvas, Func<SceneObject, SceneObject> takes, Action<SceneObject, List<SceneObject>> drops)
    {
        if (Input.Touches.Length == 0) Follow(Input.MouseTouch, canvas, takes, drops);
        foreach (var touch in Input.Touches) Follow(touch, canvas, takes, drops);
    }

    void Follow(Touch touch, Canvas canvas, Func<SceneObject, SceneObject> takes, Action<SceneObject, List<SceneObject>> drops)
    {
        // another finger takes nothing out of this one's hand
        if (touch.Phase == TouchPhase.Began && copy == null)
        {
            finger = touch.Finger;
            began = touch.Position;
            HasMoved = false;
            source = null;
            Interface.FindAt(touch.Position, under);
            foreach (var found in under)
                if ((source ??= takes(found)) != null) break;
        }
        if (source == null || touch.Finger != finger) return;

        if (!HasMoved && Vector2.Distance(touch.Position, began) > Least)
        {
            HasMoved = true;
            copy = source.Clone(canvas.Transform);
            // what it is let go over lies below it
            copy.Add(new CanvasGroup { TakesPointer = false, Opacity = .85f });
        }
        if (copy != null) copy.Transform.Position = new(touch.Position, 0);
        if (touch.Phase is not (TouchPhase.Ended or TouchPhase.Canceled)) return;

        var dropped = source;
        bool carried = copy != null;
        LetGo();
        if (!carried || touch.Phase == TouchPhase.Canceled) return;

        Interface.FindAt(touch.Position, under);
        drops(dropped, under);
    }

    public void LetGo()
    {
        copy?.Destroy();
        copy = source = null;
    }
}
