namespace Qorvel;

/// <summary>The touch buttons that actions are bound to.</summary>
public partial class inputManager
{
    public List<touchButtonListener> buttonsToIgnoreSetVisibleStateList = [];
    public List<SceneObject> buttonsDisabledAtStart = [];

    /// <summary>By the panels that hold them.</summary>
    [RunTime] public List<touchButtonsInfo> touchButtonsInfoList = [];
    [RunTime] public List<touchButtonListener> touchButtonList = [];
    [RunTime] public bool touchButtonsCurrentlyVisible = true;

    int currentNumberOfTouchButtonsPressed;

    /// <summary>Lists the first player's touch buttons anew, those of hidden panels too.</summary>
    public void getTouchButtonList()
    {
        touchButtonList.Clear();
        touchButtonsInfoList.Clear();
        if (playerInputManagerList.Count == 0 || playerInputManagerList[0] == null) return;

        foreach (var panel in playerInputManagerList[0].getTouchPanelsList())
        {
            touchButtonsInfo found = new() { Name = panel.Name };
            if (panel.touchPanel != null) found.touchButtonList.AddRange(panel.touchPanel.GetAllBelow<touchButtonListener>(inactiveToo: true));
            foreach (var button in found.touchButtonList) button.setButtonIconComponent();
            touchButtonsInfoList.Add(found);
            touchButtonList.AddRange(found.touchButtonList);
        }
    }

    /// <summary>Ties the actions to the buttons that they name.</summary>
    public void updateTouchButtonList()
    {
        if (touchButtonsInfoList.Count == 0) return;

        foreach (var group in multiAxesList)
            foreach (var action in group.axes)
            {
                if (string.IsNullOrEmpty(action.touchButtonPanel)) continue;

                int panel = getTouchPanelIndexByName(action.touchButtonPanel),
                    button = getTouchButtonIndexByName(action.touchButtonPanel, action.touchButtonName);
                if (panel < 0) WarnOfMissing("Panel", action.touchButtonPanel);
                else if (button < 0) WarnOfMissing("Button", action.touchButtonName);
                (action.touchButtonPanelIndex, action.touchButtonIndex) = button < 0 ? (0, 0) : (panel + 1, button);
            }
    }

    public void setTouchButtonVisibleState(bool state)
    {
        foreach (var button in touchButtonList)
            if (button != null && !buttonsToIgnoreSetVisibleStateList.Contains(button)) button.setButtonColorVisibleState(state);
        foreach (var player in playerInputManagerList)
            if (player != null) player.setJoystickColorVisibleState(state);
    }

    public void toggleTouchButtonsVisibleState()
    {
        touchButtonsCurrentlyVisible = !touchButtonsCurrentlyVisible;
        setTouchButtonVisibleState(touchButtonsCurrentlyVisible);
    }

    public void resetButtonStateOnTouchButtonList()
    {
        foreach (var button in touchButtonList)
            if (button != null) button.resetButtonState();
    }

    public void enableTouchButtonByName(string touchButtonName) => enableOrDisableTouchButtonByName(true, touchButtonName);
    public void disableTouchButtonByName(string touchButtonName) => enableOrDisableTouchButtonByName(false, touchButtonName);

    public void enableOrDisableTouchButtonByName(bool state, string touchButtonName)
    {
        if (touchButtonList.Find(b => b != null && b.Name == touchButtonName) is { } button) button.SceneObject.Active = state;
    }

    public int getAxesListIndexByName(string axesListName) => multiAxesList.FindIndex(g => g.axesName == axesListName);
    public int getTouchPanelIndexByName(string touchPanelName) => touchButtonsInfoList.FindIndex(p => p.Name == touchPanelName);

    public int getTouchButtonIndexByName(string touchPanelName, string touchButtonName)
    {
        foreach (var panel in touchButtonsInfoList)
            if (panel.Name == touchPanelName && panel.touchButtonList.FindIndex(b => b != null && b.Name == touchButtonName) is >= 0 and var index)
                return index;
        return -1;
    }

    // how many are held, so that two fingers on buttons aren't taken for a pinch
    public void increaseCurrentNumberOfTouchButtonsPressed() => currentNumberOfTouchButtonsPressed++;
    public void decreaseCurrentNumberOfTouchButtonsPressed() => currentNumberOfTouchButtonsPressed = Math.Max(0, currentNumberOfTouchButtonsPressed - 1);
    public int getCurrentNumberOfTouchButtonsPressed() => currentNumberOfTouchButtonsPressed;

    /// <summary>Finds each action's button in the flat list, which is what every frame asks.</summary>
    void FindTouchButtons()
    {
        if (touchButtonsInfoList.Count == 0) return;

        foreach (var group in multiAxesList)
            foreach (var action in group.axes)
            {
                if (action.touchButtonPanelIndex <= 0) continue;

                if (action.touchButtonPanelIndex > touchButtonsInfoList.Count)
                {
                    WarnOfTouch(group, action, "panel which is not correct");
                    action.touchButtonPanelIndex = 0;
                    continue;
                }

                var panel = touchButtonsInfoList[action.touchButtonPanelIndex - 1];
                if (action.touchButtonIndex < 0 || action.touchButtonIndex >= panel.touchButtonList.Count)
                {
                    WarnOfTouch(group, action, $"button which is not correct, in the touch panel {panel.Name}");
                    action.touchButtonPanelIndex = 0;
                    continue;
                }

                var button = panel.touchButtonList[action.touchButtonIndex];
                action.currentTouchButtonIndex = touchButtonList.IndexOf(button);
                if (buttonsDisabledAtStart.Contains(button.SceneObject)) button.SceneObject.Active = false;
            }
    }

    static void WarnOfMissing(string what, string name) =>
        Log.Warning($"WARNING: Touch {what} called {name?.ToUpperInvariant()} hasn't been found, make sure to configure an action with that name in the "
            + "main input manager");

    static void WarnOfTouch(multiAxes group, Axes action, string fault) =>
        Log.Warning($"WARNING: The axes list {group.axesName} is trying to use a touch {fault}, make sure to check the touch button input option in the "
            + $"action {action.Name}");

    public class touchButtonsInfo
    {
        public string Name;
        public List<touchButtonListener> touchButtonList = [];
    }
}
