/*
 * Turns the drag of one finger into an axis value and moves the stick along with it. A press leads
 * to setHoverState, which looks for a touch that has just begun and that IsMeant accepts; Take
 * then binds that finger and sets the middle. From then on FollowFinger works out the axis once
 * per frame, called by OnFrame or by GetAxis, whichever comes first. When the finger is gone or
 * lifted, resetJoystickPosition clears the axis and frees the stick for the next one.
 */
namespace Qorvel;

/// <summary>A stick on the screen, driven by the finger that pressed it.</summary>
public class touchJoystick : Behaviour
{
    const int NoFinger = -1;

    /// <summary>Pixels from the middle to full deflection.</summary>
    public float dragDistance = 1;
    public bool snapsToFinger = true;
    public bool hideOnRelease;
    /// <summary>Gives the finger's movement instead of its distance from the middle.</summary>
    public bool touchPad;
    public float touchPadHorizontalExtraValue = 1;
    public float touchPadVerticalExtraValue = 1;
    public bool showJoystick;
    /// <summary>Takes only fingers that begin on its half of the screen.</summary>
    public bool clampJoystickToScreenSide;
    public bool joystickOnRightScreenSide;
    public bool checkIfPressInsideTouchZone;
    public Pane touchZoneRectTransform;

    public bool useChaneColor;
    public float changeColorSpeed;
    public Color regularBaseColor, regularStickColor;
    public Color pressedBaseColor, pressedStickColor;
    public SceneObject stickBase, stick;

    [RunTime] public Vector2 currentAxisValue;
    [RunTime] public bool touching;
    [RunTime] public bool buttonColorVisible = true;

    /// <summary>
    /// followedIn is the last frame in which the finger was followed.
    /// </summary>
    int currentFingerId = NoFinger, followedIn;
    Vector2 middle, previousPosition, originalStickPosition, originalBasePosition;

    protected override void OnStart()
    {
        // Kept for resetJoystickPosition, since a drag moves both parts away from where they were
        // laid out.
        if (PaneOf(stick) is { } stickPane) originalStickPosition = stickPane.AnchoredPosition;
        if (PaneOf(stickBase) is { } basePane) originalBasePosition = basePane.AnchoredPosition;
        ShowSticks();
    }

    protected override void OnFrame()
    {
        if (useChaneColor && buttonColorVisible)
        {
            Fade(stickBase, touching ? pressedBaseColor : regularBaseColor);
            Fade(stick, touching ? pressedStickColor : regularStickColor);
        }
        FollowFinger();
    }

    // nobody would see the finger go
    protected override void OnDisable()
    {
        if (touching) resetJoystickPosition();
    }

    protected override void OnPointerDown(Pointer pointer) => setHoverState(true);

    /// <summary>Whether the game runs on a phone; else the mouse counts as a finger.</summary>
    public static bool checkTouchPlatform() => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();
    public static Touch convertMouseIntoFinger() => Input.MouseTouch;

    public Vector2 GetAxis()
    {
        // who asks before its own step gets this frame's value as well
        FollowFinger();
        return currentAxisValue;
    }

    /// <summary>
    /// There is no dead zone: an axis of (0.3, -0.01) gives (1, -1), and only an exact 0 stays 0.
    /// The pattern always matches and just names the value.
    /// </summary>
    public Vector2 getRawAxis() => GetAxis() is var axis ? new(Math.Sign(axis.X), Math.Sign(axis.Y)) : default;
    public bool touchJoystickIsPressed() => touching;

    /// <summary>Takes a finger that has come down on it in this frame.</summary>
    public void setHoverState(bool state)
    {
        // The finger that came first keeps the stick; a second one can't take it over. False does
        // nothing, as the release is noticed by FollowFinger.
        if (!state || touching) return;

        foreach (var touch in Input.Touches)
            if (IsMeant(touch))
            {
                Take(touch);
                return;
            }
        if (!checkTouchPlatform() && IsMeant(Input.MouseTouch)) Take(Input.MouseTouch);
    }

    public void setTouchPadState(bool state) => touchPad = state;
    public void setSnapsToFingerState(bool state) => snapsToFinger = state;
    public void setHideOnReleaseState(bool state) => hideOnRelease = state;

    public void setShowJoystickState(bool state)
    {
        showJoystick = state;
        ShowSticks();
    }

    public void setJoystickColorVisibleState(bool state)
    {
        // Also stops the fading in OnFrame, which would otherwise bring the transparency back
        // towards that of its goal colour.
        buttonColorVisible = state;
        if (ImageOf(stickBase) is { } baseImage) baseImage.Color = baseImage.Color.WithAlpha(state ? regularBaseColor.A : 0);
        if (ImageOf(stick) is { } stickImage) stickImage.Color = stickImage.Color.WithAlpha(state ? regularStickColor.A : 0);
    }

    public void setSticksState(bool stickBaseState, bool stickState)
    {
        stickBase?.Active = stickBaseState;
        stick?.Active = stickState;
    }

    public void resetJoystickPosition()
    {
        if (PaneOf(stick) is { } stickPane) stickPane.AnchoredPosition = originalStickPosition;
        if (PaneOf(stickBase) is { } basePane) basePane.AnchoredPosition = originalBasePosition;
        currentAxisValue = default;
        currentFingerId = NoFinger;
        fingerTouching(false);
    }

    public void fingerTouching(bool state)
    {
        touching = state;
        ShowSticks();
    }

    // pixels on a canvas that isn't scaled
    float Radius => MathF.Max(dragDistance * Transform.Scale.X, 1e-3f);

    /// <summary>
    /// The comparison of the position is done before the ==. On a screen 1000 wide, a touch at 700
    /// suits only the right stick, while one at exactly 500 counts as left. Without a Pane of its
    /// own the stick sets no limit by area.
    /// </summary>
    bool IsMeant(Touch touch) =>
        touch.Phase == TouchPhase.Began
        && (!clampJoystickToScreenSide || touch.Position.X > Screen.Width / 2f == joystickOnRightScreenSide)
        && (!checkIfPressInsideTouchZone || touchZoneRectTransform.Contains(touch.Position))
        && (Get<Pane>() is not { } area || area.Contains(touch.Position));

    void Take(Touch touch)
    {
        currentFingerId = touch.Finger;
        // A touch pad measures from here, so its first step doesn't include the way from where the
        // last drag ended.
        previousPosition = touch.Position;
        fingerTouching(true);

        // With snapping the axis starts at zero under the finger. Without it the middle stays at
        // the base, so a press beside it deflects the stick at once.
        middle = snapsToFinger || stickBase == null ? touch.Position : new(stickBase.Transform.Position.X, stickBase.Transform.Position.Y);
        Put(stickBase, middle);
        Put(stick, middle);
    }

    void FollowFinger()
    {
        // A second run in the same frame would measure a touch pad's movement from the position
        // just stored, and turn the axis to zero.
        if (!touching || followedIn == Time.FrameCount) return;

        followedIn = Time.FrameCount;
        // No finger at all fails this test just like one whose phase is Ended or later, so both
        // release the stick.
        if (Finger() is not { Phase: < TouchPhase.Ended } finger)
        {
            resetJoystickPosition();
            return;
        }

        // With a radius of 100 and the finger 150 pixels to the right, the offset is cut to 100
        // and the axis is 1.
        var offset = (finger.Position - middle).ClampLength(Radius);
        Put(stick, middle + offset);
        // The movement of a touch pad isn't cut: 150 pixels in one frame at a radius of 100 give
        // 1.5, before the extra factors. A finger that rests gives zero even though it is still
        // down.
        currentAxisValue = touchPad
            ? (finger.Position - previousPosition) / Radius * new Vector2(touchPadHorizontalExtraValue, touchPadVerticalExtraValue)
            : offset / Radius;
        // Has to come after the axis, which needs the position of the last frame followed.
        previousPosition = finger.Position;
    }

    Touch? Finger()
    {
        foreach (var touch in Input.Touches)
            if (touch.Finger == currentFingerId) return touch;
        // The mouse is asked for only if it was the one taken. Once its button is up the answer is
        // null, which ends the drag.
        return currentFingerId == Touch.MouseFinger && Input.IsHeld(KeyCode.Mouse0) ? Input.MouseTouch : null;
    }

    void ShowSticks()
    {
        // Both parts share one state: showJoystick must allow them, and with hideOnRelease they
        // are seen only during a touch.
        bool shown = showJoystick && (touching || !hideOnRelease);
        setSticksState(shown, shown);
    }

    void Fade(SceneObject part, Color goal)
    {
        if (ImageOf(part) is { } image) image.Color = touchButtonListener.Fade(image.Color, goal, changeColorSpeed);
    }

    static Pane PaneOf(SceneObject part) => part == null ? null : part.Get<Pane>();
    static Image ImageOf(SceneObject part) => part == null ? null : part.Get<Image>();

    static void Put(SceneObject part, Vector2 at)
    {
        // Only x and y follow the finger; the depth is set to 0.
        if (part != null) part.Transform.Position = new(at, 0);
    }
}
