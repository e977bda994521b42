namespace Qorvel;

/// <summary>Moving under a camera that stands still: by its directions, like a tank, or along one line.</summary>
public partial class playerController
{
    public enum lockedPlayerMovementMode { world3d, world2_5d }

    /// <summary>Metres that no step of his own leads away from the line.</summary>
    const float LeavesLine = 1.5f;

    public float tankModeRotationSpeed;
    public bool canMoveWhileAimLockedCamera = true;
    public bool crouchVerticalInput2_5dEnabled;
    public bool useSmoothPlayerRotationAxisOn2_5dEnabled = true;

    public lockedPlayerMovementMode lockedPlayerMovement;
    [RunTime] public bool lockedCameraActive;
    [RunTime] public bool useRelativeMovementToLockedCamera;
    [RunTime] public bool useTankControls, playerCanMoveOnAimInTankMode;
    /// <summary>The line runs along X; else along Z.</summary>
    [RunTime] public bool moveInXAxisOn2_5d;
    [RunTime] public bool update2_5dClampedPositionPaused;
    /// <summary>A point of the line along which a character without a camera moves.</summary>
    [RunTime] public Vector3 ownLine;

    /// <summary>The last locked camera still gives the directions of movement.</summary>
    bool leftLockedCamera;
    bool stickReleased;
    /// <summary>The side to which the character still turns after the stick was let go: 1 for right, -1 for left.</summary>
    int lineSide;

    public void setLockedCameraState(bool state, bool useTankControlsValue, bool useRelativeMovementToLockedCameraValue, bool playerCanMoveOnAimInTankModeValue)
    {
        if (!state) (leftLockedCamera, stickReleased) = (true, false);
        lockedCameraActive = state;
        useTankControls = useTankControlsValue;
        useRelativeMovementToLockedCamera = useRelativeMovementToLockedCameraValue;
        playerCanMoveOnAimInTankMode = playerCanMoveOnAimInTankModeValue;
    }

    public bool isLockedCameraStateActive() => lockedCameraActive;
    public bool isTankModeActive() => useTankControls && lockedCameraActive;
    public void setCanMoveWhileAimLockedCameraValue(bool state) => canMoveWhileAimLockedCamera = state;
    public void setOriginalCanMoveWhileAimLockedCameraValue() => canMoveWhileAimLockedCamera = original.canMoveWhileAimLockedCamera;

    public void set3dOr2_5dWorldType(bool movingOn3dWorld) =>
        lockedPlayerMovement = movingOn3dWorld ? lockedPlayerMovementMode.world3d : lockedPlayerMovementMode.world2_5d;
    public bool isPlayerMovingOn3dWorld() => lockedPlayerMovement == lockedPlayerMovementMode.world3d;
    public bool isPlayerMovingOn2_5dWorld() => lockedPlayerMovement == lockedPlayerMovementMode.world2_5d;
    public void setMoveInXAxisOn2_5dState(bool state) => moveInXAxisOn2_5d = state;
    public bool isMoveInXAxisOn2_5d() => moveInXAxisOn2_5d;
    public void setUpdate2_5dClampedPositionPausedState(bool state) => update2_5dClampedPositionPaused = state;
    public bool isUseSmoothPlayerRotationAxisOn2_5dEnabled() => useSmoothPlayerRotationAxisOn2_5dEnabled;
    public bool isPlayerLookingAtRightOn2_5d() =>
        isPlayerMovingOn2_5dWorld() && playerCameraManager?.getLockedCameraTransform() is { } camera
            && Vector3.Angle(playerTransform.Forward, camera.Right) < 10;
    public Vector3 getOriginalLockedCameraPivotPosition() => playerCameraManager?.getOriginalLockedCameraPivotPosition() ?? ownLine;

    /// <summary>Holds the character on the line that it may move along.</summary>
    void KeepOnLine()
    {
        if (!lockedCameraActive || update2_5dClampedPositionPaused || !isPlayerMovingOn2_5dWorld() || turnBasedCombatActionActive) return;

        Vector3 line = getOriginalLockedCameraPivotPosition(), now = playerTransform.Position;
        var held = moveInXAxisOn2_5d ? now with { Z = line.Z } : now with { X = line.X };
        // whoever is far from it was taken away
        if (held != now && Vector3.Distance(held, now) < LeavesLine) playerTransform.Position = held;
    }

    void TakeLockedCameraInput()
    {
        var camera = playerCameraManager?.getLockedCameraTransform() ?? playerTransform;
        if (isPlayerMovingOn2_5dWorld())
        {
            // whoever has just come into such a view goes on as far as his way leads along the line
            if (playerCameraManager is playerCamera { LeadsByLastView: true })
            {
                var line = moveInXAxisOn2_5d ? Vector3.UnitX : Vector3.UnitZ;
                MoveAlong(camera.Forward.Along(line), camera.Right.Along(line));
                return;
            }
            if (playerOnGround) verticalInput = rawAxisValues.Y = 0;
            MoveAlong(Vector3.Zero, camera.Right);
            return;
        }

        if (playerIsAiming && !canMoveWhileAimLockedCamera) horizontalInput = verticalInput = 0;
        if (useTankControls) MoveAlong(playerTransformForward, playerTransformRight);
        else if (playerOnGround && !playerIsAiming && isPlayerLookingAtTarget()) MoveAlong(playerCameraTransform.Forward, mainCameraTransform.Right);
        else MoveAlong(camera.Forward, camera.Right);
    }

    /// <summary>A locked camera whose directions still hold, because the stick hasn't been released since; or null.</summary>
    Transform LockedCameraJustLeft()
    {
        if (!leftLockedCamera) return null;

        bool steers = isPlayerUsingInput();
        stickReleased |= !steers && !isPlayerMoving(.6f);
        if (!stickReleased || !steers && isPlayerMoving(0)) return playerCameraManager?.getLockedCameraTransform();

        leftLockedCamera = stickReleased = false;
        return null;
    }

    /// <summary>Turning, crouching and floating where the stick's up and down don't walk.</summary>
    void MoveOnLine()
    {
        if (crouchVerticalInput2_5dEnabled && (crouching ? axisValues.Y > 0 : axisValues.Y < 0)) crouch();
        if (isPlayerOnFFOrZeroGravityModeOn()) movingVertically = isPlayerUsingVerticalInput();

        if (horizontalInput != 0) lineSide = MathF.Abs(horizontalInput) == 1 ? 0 : MathF.Sign(horizontalInput);
        if (!canMove || moveIputPaused || playerIsAiming && (horizontalInput != 0 || !useSmoothPlayerRotationAxisOn2_5dEnabled)) turnAmount = lineSide = 0;
        if (lineSide == 0 || playerCameraManager?.getLockedCameraTransform() is not { } camera) return;

        var way = camera.Right * lineSide;
        if (useSmoothPlayerRotationAxisOn2_5dEnabled)
        {
            float angle = Vector3.SignedAngle(playerTransformForward, way, playerTransformUp);
            turnAmount = MathF.Abs(angle) > 5 ? angle * Maths.Radians : 0;
            if (turnAmount == 0) lineSide = 0;
            return;
        }

        playerTransform.Rotation = playerCameraTransform.Rotation = Quaternion.Look(way, playerTransformUp);
        turnAmount = lineSide = 0;
    }
}
