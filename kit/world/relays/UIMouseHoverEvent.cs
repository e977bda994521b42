namespace Qorvel;

/// <summary>Tells when the pointer comes onto its part of the screen, and when it goes.</summary>
public class UIMouseHoverEvent : Behaviour
{
    public bool eventOnTriggerEnterEnabled = true, eventOnTriggerExitEnabled = true;
    public EventList eventOnTriggerEnter = new(), eventOnTriggerExit = new();

    protected override void OnPointerEnter(Pointer pointer)
    {
        if (eventOnTriggerEnterEnabled) eventOnTriggerEnter.Call();
    }

    protected override void OnPointerExit(Pointer pointer)
    {
        if (eventOnTriggerExitEnabled) eventOnTriggerExit.Call();
    }
}
