/*
 * Turns the pointer steps that its object receives into calls of the matching public event lists.
 */
namespace Engine;

/// <summary>Calls bound operations when the pointer meets its object.</summary>
public sealed class PointerEvents : Behaviour
{
    public EventList Entered = new(), Left = new(), Pressed = new(), Released = new(), Clicked = new();

    /// <summary>
    /// The pointer isn't handed on here or below, so the call doesn't tell the list which finger or
    /// button it was.
    /// </summary>
    protected override void OnPointerEnter(Pointer pointer) => Entered.Call();
    protected override void OnPointerExit(Pointer pointer) => Left.Call();
    protected override void OnPointerDown(Pointer pointer) => Pressed.Call();
    protected override void OnPointerUp(Pointer pointer) => Released.Call();
    protected override void OnPointerClick(Pointer pointer) => Clicked.Call();
}
