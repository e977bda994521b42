namespace Engine;

/// <summary>Calls bound operations when the pointer meets its object.</summary>
public sealed class PointerEvents : Behaviour
{
    public EventList Entered = new(), Left = new(), Pressed = new(), Released = new(), Clicked = new(), Dragged = new();
}
