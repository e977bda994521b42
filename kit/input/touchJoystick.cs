namespace Qorvel;

/// <summary>A stick on the screen.</summary>
public class touchJoystick : Behaviour
{
    /// <summary>Pixels from the middle to full deflection.</summary>
    public float dragDistance = 1;
    public bool snapsToFinger = true;
    public bool hideOnRelease;
    /// <summary>Gives the finger's movement instead of its distance from the middle.</summary>
    public bool touchPad;
    public float touchPadHorizontalExtraValue = 1;
    public float touchPadVerticalExtraValue = 1;
    public bool showJoystick;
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

    /// <summary>Whether the game runs on a phone; else the mouse counts as a finger.</summary>
    public static bool checkTouchPlatform() => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();
    public static Touch convertMouseIntoFinger() => Input.MouseTouch;

    public Vector2 GetAxis() => currentAxisValue;
    public Vector2 getRawAxis() => new(MathF.Sign(currentAxisValue.X), MathF.Sign(currentAxisValue.Y));
    public bool touchJoystickIsPressed() => touching;
    public void setHoverState(bool state) { }
    public void setTouchPadState(bool state) => touchPad = state;
    public void setSnapsToFingerState(bool state) => snapsToFinger = state;
    public void setHideOnReleaseState(bool state) => hideOnRelease = state;
    public void setShowJoystickState(bool state) { }
    public void setJoystickColorVisibleState(bool state) { }
    public void setSticksState(bool stickBaseState, bool stickState) { }
    public void resetJoystickPosition() { }
    public void fingerTouching(bool state) { }
}
