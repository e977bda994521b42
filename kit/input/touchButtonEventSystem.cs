namespace Qorvel;

/// <summary>Calls something when a button on the screen is pressed and when it is released.</summary>
public class touchButtonEventSystem : Behaviour
{
    public bool eventEnabled;
    public EventList eventOnPressDown = new();
    public EventList eventOnPressUp = new();

    [RunTime] public bool buttonPressed;

    protected override void OnPointerDown(Pointer pointer)
    {
        if (!eventEnabled) return;

        buttonPressed = true;
        eventOnPressDown.Call();
    }

    protected override void OnPointerUp(Pointer pointer) => Release();
    protected override void OnDisable() => Release();

    /// <summary>Lets go of a held button in either case.</summary>
    public void setEventEnabledState(bool state)
    {
        eventEnabled = state;
        Release();
    }

    void Release()
    {
        if (!buttonPressed) return;

        buttonPressed = false;
        eventOnPressUp.Call();
    }
}
