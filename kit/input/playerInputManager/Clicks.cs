namespace Qorvel;

/// <summary>Nobody holds a stick down for a whole hunt: one click of it holds what it does, until the stick rests or is clicked again.</summary>
public partial class playerInputManager
{
    /// <summary>Seconds in which a stick may pass through its middle, or be pushed after the click.</summary>
    const float Passes = .25f;

    /// <summary>By its places in the scene's table.</summary>
    (int Group, int Action) clicked = (-1, -1);
    /// <summary>What has been let go waits for the stick to come up, so that the click which ended it doesn't begin it again.</summary>
    bool isLetGo;
    float rested;

    void HoldWhatIsClicked()
    {
        rested = getRealMovementGamepadAxisInput() == default ? rested + Time.RealFrameTime : 0;
        if (input.ActionIn(clicked.Group, clicked.Action) is { } held)
        {
            bool isDown = IsStick(clicked, inputManager.buttonType.getKey), again = IsStick(clicked, inputManager.buttonType.getKeyDown);
            if (isLetGo && !isDown) clicked = (-1, -1);
            else isLetGo |= again && held.ButtonDuring.Meets(Now) || !isDown && rested > Passes || !held.During.Meets(Now);
            return;
        }

        for (int group = 0; group < input.multiAxesList.Count; group++)
            for (int i = 0; i < input.multiAxesList[group].axes.Count; i++)
                if (input.multiAxesList[group].axes[i] is { IsHeldByClick: true } action && action.ButtonDuring.Meets(Now)
                    && IsStick((group, i), inputManager.buttonType.getKeyDown))
                {
                    (clicked, isLetGo) = ((group, i), false);
                    rested = 0;
                }
    }

    /// <summary>Any other button that somebody has chosen for it is held as long as it is pressed.</summary>
    bool IsStick((int Group, int Action) of, inputManager.buttonType type) =>
        input.ActionIn(of.Group, of.Action)?.joystickButton is inputManager.joystickButtons.LeftStickClick or inputManager.joystickButtons.RightStickClick
            && input.getJoystickButtonFromMultiAxesList(of.Group, of.Action, type, playerID, canBeUsedOnPausedGame: false);
}
