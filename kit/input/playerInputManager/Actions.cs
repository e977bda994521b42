namespace Qorvel;

/// <summary>What a character does when a key or button is used.</summary>
public partial class playerInputManager
{
    void CallActions()
    {
        // by place, since an action may change the lists
        for (int i = 0; i < multiAxesList.Count; i++)
        {
            var group = multiAxesList[i];
            if (!group.currentlyActive || group.ignoreCheckInputActive || avoidInputActive && !group.canUseInputOnPlayerPaused) continue;

            for (int k = 0; k < group.axes.Count; k++)
            {
                var action = group.axes[k];
                if (!action.actionEnabled || !inputCurrentlyActive && !action.canBeUsedOnPausedGame) continue;
                if (!input.checkPlayerInputButtonFromMultiAxesList(
                    group.multiAxesStringIndex, action.axesStringIndex, action.buttonPressType, playerID, action.canBeUsedOnPausedGame, useOnlyKeyboard)) continue;

                if (showDebugActions) Log.Info(action.Name);
                action.buttonEvent.Call();
            }
        }
    }

    public bool isKeyboardButtonPressed(string multiAxesName, string axesName) => input != null && input.isKeyboardButtonPressed(playerID, multiAxesName, axesName);

    /// <summary>Asks about an action by its place in the scene's table.</summary>
    public bool checkPlayerInputButtonFromMultiAxesList(int multiAxesIndex, int axesIndex, inputManager.buttonType type, bool canBeUsedOnPausedGame) =>
        TakesActions && !playerIsDead && input != null && input.checkPlayerInputButtonFromMultiAxesList(multiAxesIndex, axesIndex, type, playerID, canBeUsedOnPausedGame, useOnlyKeyboard);

    public bool checkPlayerInputButtonWithoutEvents(int multiAxesIndex, int axesIndex, inputManager.buttonType type) =>
        checkPlayerInputButtonFromMultiAxesList(multiAxesIndex, axesIndex, type, false);

    /// <summary>Does what an action of this character's own list does, as if its key had been pressed.</summary>
    public void getInputSignalExternally(int multiAxesIndex, int axesIndex)
    {
        if (TakesActions && !playerIsDead) multiAxesList[multiAxesIndex].axes[axesIndex].buttonEvent.Call();
    }

    /// <summary>The digit of the number key that went down in this frame, among the first ones; or -1.</summary>
    public int checkNumberInput(int count)
    {
        for (int digit = 0; digit < Math.Min(count, 10); digit++)
            if (Input.WasPressed(KeyCode.Alpha0 + digit)) return digit;
        return -1;
    }

    bool TakesActions => inputEnabled && !inputPaused && !ignoreAllActionsInput;

    /// <summary>Actions that are switched on and off together.</summary>
    public class multiAxes
    {
        public string axesName;
        public List<Axes> axes = [];
        public bool currentlyActive = true;
        public bool canUseInputOnPlayerPaused;
        public bool ignoreCheckInputActive;
        /// <summary>Place of the group with this name in the scene's table.</summary>
        public int multiAxesStringIndex;
    }

    /// <summary>What happens when a key or button of the scene's table is used.</summary>
    public class Axes
    {
        public string actionName = "New Action";
        public string Name;
        public bool actionEnabled = true;
        public bool canBeUsedOnPausedGame;
        public inputManager.buttonType buttonPressType;
        public EventList buttonEvent = new();
        /// <summary>Place of the action with this name in its group of the scene's table.</summary>
        public int axesStringIndex;
    }
}
