namespace Engine;

/// <summary>On two parts of a page that lie beside each other, such as a list and what can be done with the thing chosen there.</summary>
/// <remarks>
/// Whoever leaves one towards the other comes to its first control, or to where he was in it before, and not to whatever lies nearest.
/// A part without another one is only left upwards and downwards.
/// </remarks>
public sealed class Crossing : Behaviour
{
    /// <summary>Where the other part lies.</summary>
    public Direction Way;
    public Crossing Other;
    /// <summary>It is entered where it was left, and from above at its first control.</summary>
    public bool KeepsPlace;
    /// <summary>Whoever presses something here has chosen it, and comes to the first of these that he can use.</summary>
    public Control[] LeadsOn = [];

    Control left;
    /// <summary>He has come here by pressing something in the other part.</summary>
    bool wasLedHere;

    /// <param name="nearest">Where he would come to without this.</param>
    internal static Control From(Control control, Direction direction, Control nearest)
    {
        if (control.GetAbove<Crossing>() is not { } part || nearest?.GetAbove<Crossing>() == part) return nearest;
        if (part.Other == null) return direction is Direction.Up or Direction.Down ? nearest : null;
        // no step up or down leads out at the side
        if (part.Way != direction) return nearest?.GetAbove<Crossing>() == part.Other ? null : nearest;

        part.left = control;
        part.Other.wasLedHere = false;
        return (direction == Direction.Down ? part.Other.First : part.Other.Entry) ?? nearest;
    }

    /// <returns>Null to stay.</returns>
    internal static Control After(Control pressed)
    {
        if (pressed.GetAbove<Crossing>() is not { } part || Array.Find(part.LeadsOn, static one => one.IsUsable) is not { } next) return null;

        part.left = pressed;
        part.Other.wasLedHere = true;
        return next;
    }

    /// <summary>Where a step back leads whoever came to a control by pressing another one; null for everybody else.</summary>
    internal static Control Before(Control control)
    {
        if (control.GetAbove<Crossing>() is not { wasLedHere: true } part) return null;

        part.wasLedHere = false;
        return part.Other.Entry;
    }

    Control Entry => KeepsPlace && left != null && left.IsUsable ? left : First;
    Control First => SceneObject.GetAllBelow<Control>().Find(static control => control is { IsUsable: true, OnlyForPointer: false });
}
