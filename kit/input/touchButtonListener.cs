/*
 * Keeps whether a finger holds the button, and notes the frame of its press and of its release.
 * pressedDown and pressedUp compare those numbers with the current frame, so they end by
 * themselves when the next frame comes. Disabling or resetting the button drops the press without
 * reporting a release. If asked to, a press and a release also start a routine that fades the icon
 * towards its colour.
 */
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
    [RunTime] public bool buttonColorVisible = true;

    /// <summary>
    /// Frame counts aren't negative, so -1 stands for no press and no release.
    /// </summary>
    int pressedIn = -1, releasedIn = -1, currentFingerId;
    Color currentColorForRelease;
    Routine colorTransition;

    /// <summary>In this frame.</summary>
    public bool pressedDown => pressedIn == Time.FrameCount;
    public bool pressedUp => releasedIn == Time.FrameCount;

    protected override void OnStart()
    {
        if (buttonIcon == null) setButtonIconComponent();
        if (buttonIcon != null) currentColorForRelease = buttonIcon.Color;
    }

    protected override void OnDisable() => resetPressedState();

    protected override void OnPointerDown(Pointer pointer)
    {
        pressed = true;
        pressedIn = Time.FrameCount;
        currentFingerId = pointer.Finger;
        if (changeColorOnPress) changeColor(true);
    }

    protected override void OnPointerUp(Pointer pointer)
    {
        // A press that was reset while the finger was still down must not report a release later.
        if (!pressed) return;

        pressed = false;
        releasedIn = Time.FrameCount;
        if (changeColorOnPress) changeColor(false);
    }

    public void resetPressedState()
    {
        pressed = false;
        pressedIn = releasedIn = -1;
    }

    public void resetButtonState()
    {
        // An idle button is left alone, so its icon keeps the transparency it has.
        if (!pressed && !pressedDown && !pressedUp) return;

        resetPressedState();
        if (buttonColorVisible) setButtonColorVisibleState(true);
    }

    public void setButtonColorVisibleState(bool state)
    {
        if (buttonIcon == null) return;

        buttonColorVisible = state;
        // Changes only the transparency; red, green and blue stay as they are.
        buttonIcon.Color = buttonIcon.Color.WithAlpha(state ? releaseColor.A : 0);
    }

    public void setButtonIconComponent() => buttonIcon = Get<Image>();
    public int getCurrentFingerId() => currentFingerId;

    public void changeColor(bool state)
    {
        if (buttonColorVisible && buttonIcon != null)
            StartRoutine(ref colorTransition, FadeTo(state ? pressColor : useCurrentColorForRelease ? currentColorForRelease : releaseColor));
    }

    /// <summary>One frame's way from a colour to another, by a share of what is left.</summary>
    internal static Color Fade(Color from, Color to, float speed)
    {
        // With a speed of 10 and a frame of 0.02 seconds the share is 0.2, so a distance of 1
        // shrinks to 0.8 and then to 0.64.
        var next = Color.Lerp(from, to, Time.FrameTime * speed);
        // Shares alone would hardly ever land on the goal. Once the four differences add up to
        // less than 0.001 the goal itself is returned, which lets the loop in FadeTo end.
        return MathF.Abs(next.R - to.R) + MathF.Abs(next.G - to.G) + MathF.Abs(next.B - to.B) + MathF.Abs(next.A - to.A) < 1e-3f ? to : next;
    }

    IEnumerator<Wait> FadeTo(Color goal)
    {
        while (buttonIcon.Color != goal)
        {
            buttonIcon.Color = Fade(buttonIcon.Color, goal, colorChangeSpeed);
            yield return Wait.Frame;
        }
    }
}
