namespace Qorvel;

/// <summary>Turning the wheels: with a finger or the mouse, with number keys, or with those for walking.</summary>
public partial class padlockSystem
{
    /// <summary>The cosine of 25 degrees: what is steeper counts as up or down.</summary>
    const float Steep = .906f;

    public bool allowToUseKeyboard, allowKeyboardControls, useMouseWheelToRotateActive = true;
    /// <summary>A swipe turns a wheel by one number; without it a wheel turns as long as it is held.</summary>
    public bool useSwipeToRotateWheels;
    /// <summary>A tap does so too.</summary>
    public bool useSwipeAndClickForWheels;
    /// <summary>Pixels.</summary>
    public float minSwipeDist;
    /// <summary>Set all wheels to 0, or to the code.</summary>
    public SceneObject resetButton, resolveButton;

    [RunTime] public SceneObject currentCaptured;
    [RunTime] public bool touching;
    [RunTime] public Vector2 swipeStartPos, swipeFinalPos, axisValues;

    /// <summary>Seconds for which a key is held until it turns the wheel again, and from then on.</summary>
    const float TurnsAgain = .35f, TurnsOn = .12f;

    int finger;
    bool sidewaysBefore;
    float turnsAgainAt;

    void FollowFingers()
    {
        bool isHeld = false;
        foreach (var touch in Fingers.Down)
        {
            if (unlocked) return;

            if (touch.Phase == TouchPhase.Began && !touching) isHeld = Touch(touch);
            else if (touching && touch.Finger == finger) isHeld = Hold(touch);
        }
        if (touching && !isHeld) LetGo();
    }

    bool Touch(Touch touch)
    {
        currentCaptured = Interface.ObjectAt(touch.Position);
        if (currentCaptured == null) return false;

        if (currentCaptured == resetButton) resetPadLock();
        else if (currentCaptured == resolveButton) setCorrectCode();
        else if (wheels.Find(wheel => currentCaptured.Transform.IsBelow(wheel.wheelTransform)) is { } wheel)
        {
            touching = true;
            finger = touch.Finger;
            currentWheelInfo = wheel;
            swipeStartPos = touch.Position;
            changeExamineObjectState(false);
            return true;
        }
        return false;
    }

    /// <returns>Whether the finger is still down.</returns>
    bool Hold(Touch touch)
    {
        if (touch.Phase < TouchPhase.Ended)
        {
            if (!useSwipeToRotateWheels) checkNumber(currentWheelInfo, -1);
            return true;
        }

        swipeFinalPos = touch.Position;
        if (!useSwipeToRotateWheels || touch.Phase == TouchPhase.Canceled) return false;

        var swipe = swipeFinalPos - swipeStartPos;
        if (swipe.Length() > minSwipeDist)
        {
            var way = Vector2.Normalize(swipe);
            if (Vector2.Dot(way, Qorvel_Utils.swipeDirections.up) > Steep) Step(currentWheelInfo, -1);
            else if (Vector2.Dot(way, Qorvel_Utils.swipeDirections.down) > Steep) Step(currentWheelInfo, 1);
        }
        if (useSwipeAndClickForWheels) checkNumber(currentWheelInfo, -1);
        return false;
    }

    void LetGo()
    {
        if (touching) changeExamineObjectState(true);
        touching = false;
    }

    void FollowKeys()
    {
        if (unlocked || playerInput == null) return;

        if (allowToUseKeyboard && playerInput.checkNumberInput(10) is >= 0 and var digit) checkNumberByKeyboard(digit);
        if (!allowKeyboardControls || unlocked) return;

        // the other one glides from tap to tap
        axisValues = playerInput.getPlayerRawMovementAxis();
        if (axisValues.Y == 0) turnsAgainAt = 0;
        else if (Time.RealNow >= turnsAgainAt)
        {
            Step(Current, axisValues.Y < 0 ? -1 : 1);
            turnsAgainAt = Time.RealNow + (turnsAgainAt == 0 ? TurnsAgain : TurnsOn);
        }
        if (axisValues.X != 0 && !sidewaysBefore) setCurrentWheelIndex(axisValues.X > 0 ? 1 : -1);
        sidewaysBefore = axisValues.X != 0;
    }
}
