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

    public virtual void setMainAxisValues() => axisValues = playerInput.getPlayerMovementAxis();
    public virtual void setMainRawAxisValues() => rawAxisValues = playerInput.getPlayerRawMovementAxis();
    public virtual void setCustomAxisValues(Vector2 newValue) { }
    public virtual void setAIMainAxisValues() => axisValues = playerInput.getPlayerMovementAxisWithoutCheckingEnabled();
    public virtual void setMainAIRawAxisValues() => rawAxisValues = playerInput.getPlayerRawMovementAxisWithoutCheckingEnabled();
    public virtual void updateOverrideInputValues(Vector2 inputValues, bool state) => playerInput.overrideInputValues(inputValues.X, inputValues.Y, state);
    public virtual void setNewMainCameraTransform(Transform newTransform) => mainCameraTransform = newTransform;
    public virtual void setNewPlayerCameraTransform(Transform newTransform) => playerCameraTransform = newTransform;

    public float getHorizontalInput() => horizontalInput;
    public float getVerticalInput() => verticalInput;
    public Vector2 getAxisValues() => axisValues;
    public Vector2 getRawAxisValues() => rawAxisValues;
    public bool isPlayerMoving(float movingTolerance) => isPlayerMovingHorizontal(movingTolerance) || isPlayerMovingVertical(movingTolerance);
    public bool isPlayerMovingHorizontal(float movingTolerance) => MathF.Abs(horizontalInput) > movingTolerance;
    public bool isPlayerMovingVertical(float movingTolerance) => MathF.Abs(verticalInput) > movingTolerance;
    public bool isPlayerUsingInput() => isPlayerUsingHorizontalInput() || isPlayerUsingVerticalInput();
    public bool isPlayerUsingHorizontalInput() => rawAxisValues.X != 0;
    public bool isPlayerUsingVerticalInput() => rawAxisValues.Y != 0;

    void ReadAxes() { }
}
