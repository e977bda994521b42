namespace Engine;

/// <summary>The mouse or a finger, as pointer steps receive it.</summary>
public sealed class Pointer
{
    /// <summary>The finger's number; <see cref="Touch.MouseFinger"/> for the mouse.</summary>
    public int Finger { get; internal set; }

    /// <summary>Whose it is; null for a finger, which may be anybody's.</summary>
    public Seat Seat { get; internal set; }

    /// <summary>Which button was pressed last: <see cref="KeyCode.Mouse0"/> for fingers too.</summary>
    public KeyCode Button { get; internal set; } = KeyCode.Mouse0;

    public Vector2 Position { get; internal set; }
    public Vector2 PressedAt { get; internal set; }

    /// <summary>How far it moved since the last frame, in pixels.</summary>
    public Vector2 Moved { get; internal set; }

    /// <summary>Notches of the wheel.</summary>
    public float Scroll { get; internal set; }

    /// <summary>The foremost element or scene object under it, or null.</summary>
    public SceneObject Over { get; internal set; }

    /// <summary>What it pressed and has not let go yet, or null.</summary>
    public SceneObject Pressed { get; internal set; }

    public bool IsDragging { get; internal set; }

    // whom the steps of this press go to
    internal SceneObject PressReceiver, ClickReceiver, DragReceiver;
    internal bool IsGone, WasDown;

    // what lay under it on the flat canvases when it last moved or they last changed
    internal SceneObject OnScreen;
    internal int SeenLayout = -1;
}
