namespace Engine;

public class Button : Control
{
    public EventList Clicked = new();

    /// <summary>As if it had been clicked.</summary>
    public void Click()
    {
        if (IsUsable) Clicked.Call();
    }

    internal override void Submit() => Click();

    protected override void OnPointerClick(Pointer pointer)
    {
        if (pointer.Button == KeyCode.Mouse0) Click();
    }
}
