using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A component that has a say in what a canvas shows.</summary>
public abstract class Element : Behaviour
{
    Pane pane;

    public Pane Pane => pane ??= SceneObject?.Get<Pane>();

    /// <summary>Whether it wants to look at the canvas again when all has its place.</summary>
    internal virtual bool NeedsSettling => false;

    internal virtual void Settle() { }

    // derived elements that override these call them too, or the canvas doesn't notice
    protected override void OnEnable() => Redraw();
    protected override void OnDisable() => Redraw();

    /// <summary>Lets the canvas show what is new.</summary>
    protected internal virtual void Redraw()
    {
        if (Transform is { } at) at.Changes++;
    }

    /// <summary>For the setters of what can be seen: a value that stays the same costs nothing.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;

        field = value;
        Redraw();
    }
}
