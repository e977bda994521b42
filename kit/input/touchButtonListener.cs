namespace Qorvel;

/// <summary>A button on the screen that stands for an action.</summary>
public class touchButtonListener : Behaviour
{
    public Image buttonIcon;
    public bool changeColorOnPress;
    public Color releaseColor, pressColor;
    public float colorChangeSpeed;
    public bool useCurrentColorForRelease;

    [RunTime] public bool pressed;
    /// <summary>In this frame.</summary>
    [RunTime] public bool pressedDown, pressedUp;

    public void resetPressedState() => pressed = pressedDown = pressedUp = false;
    public void resetButtonState() { }
    public void setButtonColorVisibleState(bool state) { }
    public void setButtonIconComponent() => buttonIcon = Get<Image>();
    public void checkTouchID() { }
    public int getCurrentFingerId() => 0;
    public void changeColor(bool state) { }
}
