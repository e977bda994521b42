/*
 * Turns the devices' axes into the inputs that steer the character. ReadAxes asks playerInput
 * through virtual setters, which a subclass can replace, and copies axisValues into
 * horizontalInput and verticalInput where the player steers. The AI variants of the setters fill
 * the same two axis fields, after TakeNavigationInput has overridden the input. So isPlayerMoving
 * judges the inputs in use, which may still be running out, while isPlayerUsingInput judges the
 * raw axes.
 */
namespace Qorvel;

/// <summary>The movement that the player or the navigation asks for.</summary>
public partial class playerController
{
    [RunTime] public Vector2 axisValues, rawAxisValues;
    [RunTime] public float horizontalInput, verticalInput;
    [RunTime] public Vector3 moveInput;
    /// <summary>The movement in the world, length 1 at most, after obstacles.</summary>
    [RunTime] public Vector3 currentMoveInput;
    [RunTime] public bool playerUsingInput;
    [RunTime] public bool isMoving;

    float moveInputPausedUntil;

    public virtual void setMainAxisValues() => axisValues = playerInput?.getPlayerMovementAxis() ?? default;
    public virtual void setMainRawAxisValues() => rawAxisValues = playerInput?.getPlayerRawMovementAxis() ?? default;
    public virtual void setCustomAxisValues(Vector2 newValue) { }
    public virtual void setAIMainAxisValues() => axisValues = playerInput?.getPlayerMovementAxisWithoutCheckingEnabled() ?? default;
    public virtual void setMainAIRawAxisValues() => rawAxisValues = playerInput?.getPlayerRawMovementAxisWithoutCheckingEnabled() ?? default;
    public virtual void updateOverrideInputValues(Vector2 inputValues, bool state) => playerInput?.overrideInputValues(inputValues.X, inputValues.Y, state);
    public virtual void setNewMainCameraTransform(Transform newTransform) => mainCameraTransform = newTransform;
    public virtual void setNewPlayerCameraTransform(Transform newTransform) => playerCameraTransform = newTransform;

    public float getHorizontalInput() => horizontalInput;
    public float getVerticalInput() => verticalInput;
    public Vector2 getAxisValues() => axisValues;
    public Vector2 getRawAxisValues() => rawAxisValues;
    /// <summary>
    /// Each axis is measured by itself and must exceed the tolerance: with 0.5, an input of (0.4,
    /// 0.4) doesn't count as moving, although its length is about 0.57.
    /// </summary>
    public bool isPlayerMoving(float movingTolerance) => isPlayerMovingHorizontal(movingTolerance) || isPlayerMovingVertical(movingTolerance);
    public bool isPlayerMovingHorizontal(float movingTolerance) => MathF.Abs(horizontalInput) > movingTolerance;
    public bool isPlayerMovingVertical(float movingTolerance) => MathF.Abs(verticalInput) > movingTolerance;
    public bool isPlayerUsingInput() => isPlayerUsingHorizontalInput() || isPlayerUsingVerticalInput();
    public bool isPlayerUsingHorizontalInput() => rawAxisValues.X != 0;
    public bool isPlayerUsingVerticalInput() => rawAxisValues.Y != 0;

    /// <summary>
    /// A later call replaces the end instead of adding to it: at time 10 with 0.5 the pause lasts
    /// until 10.5. State false ends it at once, whatever the duration.
    /// </summary>
    public void setMoveInputPausedWithDuration(bool state, float duration) => moveInputPausedUntil = state ? Time.Now + duration : 0;

    /// <remarks>Where movement is forbidden, the inputs in use stay as they are: whoever forbids it lets them run out.</remarks>
    void ReadAxes()
    {
        if (!canMove || usedByAI || playerNavMeshEnabled || moveIputPaused) axisValues = Vector2.Zero;
        else
        {
            setMainAxisValues();
            (horizontalInput, verticalInput) = (axisValues.X, axisValues.Y);
        }
        if (!canMove || moveIputPaused) rawAxisValues = Vector2.Zero;
        else setMainRawAxisValues();

        // Must come last, because it wipes what was just read: in a timed pause, or just after an
        // action, even the inputs in use drop to zero at once instead of running out.
        if (Time.Now < moveInputPausedUntil || JustActed())
        {
            axisValues = rawAxisValues = default;
            horizontalInput = verticalInput = 0;
        }
    }

    /// <summary>In first person with a whole body, the way out of an action isn't disturbed.</summary>
    bool JustActed() =>
        fullBodyAwarenessActive && !useRootMotionOnFullBodyAwareness && canMove && lastTimeActionActive != 0 && Time.Now < lastTimeActionActive + .25f;
}
