namespace Qorvel;

/// <summary>What a character does when a key or button is used.</summary>
public partial class playerInputManager
{
    private protected override bool IsOn(multiAxes group) =>
        group.currentlyActive && !group.ignoreCheckInputActive && (!avoidInputActive || group.canUseInputOnPlayerPaused);

    private protected override bool IsUsed(multiAxes group, Axes action) =>
        IsUsed(group.multiAxesStringIndex, action.axesStringIndex, action.buttonPressType, action.canBeUsedOnPausedGame);

    public bool isKeyboardButtonPressed(string multiAxesName, string axesName) =>
        input != null && input.isKeyboardButtonPressed(playerID, multiAxesName, axesName, !LeavesKeyboard);

    /// <summary>Asks about an action by its place in the scene's table.</summary>
    public bool checkPlayerInputButtonFromMultiAxesList(int multiAxesIndex, int axesIndex, inputManager.buttonType type, bool canBeUsedOnPausedGame) =>
        TakesActions && !playerIsDead && input != null && IsUsed(multiAxesIndex, axesIndex, type, canBeUsedOnPausedGame);

    public bool checkPlayerInputButtonWithoutEvents(int multiAxesIndex, int axesIndex, inputManager.buttonType type) =>
        checkPlayerInputButtonFromMultiAxesList(multiAxesIndex, axesIndex, type, false);

    /// <summary>Does what an action of this character's own list does, as if its key had been pressed.</summary>
    public void getInputSignalExternally(int multiAxesIndex, int axesIndex)
    {
        if (TakesActions && !playerIsDead) multiAxesList.ElementAtOrDefault(multiAxesIndex)?.axes.ElementAtOrDefault(axesIndex)?.buttonEvent.Call();
    }

    /// <summary>The digit of the number key that went down in this frame, among the first ones; or -1.</summary>
    public int checkNumberInput(int count)
    {
        for (int digit = 0; digit < Math.Min(count, 10); digit++)
            if (Input.WasPressed(KeyCode.Alpha0 + digit)) return digit;
        return -1;
    }

    bool TakesActions => inputEnabled && !inputPaused && !ignoreAllActionsInput;
}
