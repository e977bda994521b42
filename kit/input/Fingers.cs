namespace Qorvel;

/// <summary>What players touch things with: their fingers on a phone, the mouse as one finger elsewhere.</summary>
static class Fingers
{
    static readonly Touch[] mouse = new Touch[1];

    /// <summary>Those that are down, and those that have just been lifted.</summary>
    public static ReadOnlySpan<Touch> Down
    {
        get
        {
            if (touchJoystick.checkTouchPlatform()) return Input.Touches;

            mouse[0] = touchJoystick.convertMouseIntoFinger();
            return mouse[0].Phase != TouchPhase.Moved || Input.IsHeld(KeyCode.Mouse0) ? mouse : default;
        }
    }
}
