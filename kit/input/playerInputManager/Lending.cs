namespace Qorvel;

/// <summary>A character that a player has taken over answers to that player's devices.</summary>
public partial class playerInputManager
{
    /// <summary>As it was before; null while it answers to its own.</summary>
    playerInputManager own;

    internal void AnswerTo(playerInputManager player)
    {
        own ??= (playerInputManager)MemberwiseClone();
        if (player != null) TakeDevices(player);
        inputEnabled = true;
    }

    internal void AnswerToItself()
    {
        if (own is null) return;

        TakeDevices(own);
        inputEnabled = own.inputEnabled;
        own = null;
        movementAxis = rawMovementAxis = mouseAxis = default;
    }

    void TakeDevices(playerInputManager from)
    {
        switchPlayerID(from.playerID);
        useOnlyKeyboard = from.useOnlyKeyboard;
        (LeavesKeyboard, Seat) = (from.LeavesKeyboard, from.Seat);
        touchMovementControl = from.touchMovementControl;
        touchCameraControl = from.touchCameraControl;
        usingTouchMovementJoystick = from.usingTouchMovementJoystick;
        mouseSensitivity = from.mouseSensitivity;
        leftTouchSensitivity = from.leftTouchSensitivity;
        rightTouchSensitivity = from.rightTouchSensitivity;
        (leftGamepadJoystickSensitivity, rightGamepadJoystickSensitivity) = (from.leftGamepadJoystickSensitivity, from.rightGamepadJoystickSensitivity);
        useMovementOrientation = from.useMovementOrientation;
        horizontalMovementOrientation = from.horizontalMovementOrientation;
        verticalMovementOrientation = from.verticalMovementOrientation;
        useCameraOrientation = from.useCameraOrientation;
        horizontalCameraOrientation = from.horizontalCameraOrientation;
        verticalCameraOrientation = from.verticalCameraOrientation;
    }
}
