namespace Qorvel;

/// <summary>Switching actions and whole groups of them on and off.</summary>
public partial class playerInputManager
{
    [RunTime] public bool ignoreEnablePlayerInputMultiAxesActive;
    [RunTime] public List<inputCurrentlyActiveInfo> inputCurrentlyActiveInfoList = [];

    public void setPlayerInputActionState(bool state, string multiAxesInputName, string axesInputName)
    {
        foreach (var group in multiAxesList)
            if (group.axesName == multiAxesInputName)
                foreach (var action in group.axes)
                    if (action.Name == axesInputName) action.actionEnabled = state;
    }

    public bool getPlayerInputMultiAxesState(string multiAxesInputName) => Group(multiAxesInputName)?.currentlyActive ?? false;
    public void setPlayerInputMultiAxesState(bool state, string multiAxesInputName) => setPlayerInputMultiAxesStateAndGetPreviousState(state, multiAxesInputName);

    public bool setPlayerInputMultiAxesStateAndGetPreviousState(bool state, string multiAxesInputName)
    {
        if (Group(multiAxesInputName) is not { } group) return false;

        (bool before, group.currentlyActive) = (group.currentlyActive, state);
        return before;
    }

    public void enablePlayerInputMultiAxes(string multiAxesInputName)
    {
        if (!ignoreEnablePlayerInputMultiAxesActive) setPlayerInputMultiAxesState(true, multiAxesInputName);
    }

    public void disablePlayerInputMultiAxes(string multiAxesInputName) => setPlayerInputMultiAxesState(false, multiAxesInputName);
    public void setIgnoreEnablePlayerInputMultiAxesActiveState(bool state) => ignoreEnablePlayerInputMultiAxesActive = state;

    public void setIgnoreCheckInputActiveStateOnList(bool state, List<string> multiAxesInputNameList)
    {
        foreach (string name in multiAxesInputNameList)
            if (Group(name) is { } group) group.ignoreCheckInputActive = state;
    }

    /// <summary>Remembers which groups are on, for <see cref="setCurrentActiveInputList"/>.</summary>
    public void updateCurrentActiveInputList()
    {
        if (playerControllerManager != null && playerControllerManager.checkIfPlayerDeadFromHealthComponent()) return;

        inputCurrentlyActiveInfoList.Clear();
        foreach (var group in multiAxesList) inputCurrentlyActiveInfoList.Add(new() { inputName = group.axesName, currentState = group.currentlyActive });
    }

    public void setCurrentActiveInputList()
    {
        for (int i = 0; i < Math.Min(multiAxesList.Count, inputCurrentlyActiveInfoList.Count); i++) multiAxesList[i].currentlyActive = inputCurrentlyActiveInfoList[i].currentState;
    }

    // for whoever puts the groups together

    public void addNewAxes() => multiAxesList.Add(new());

    public void addNewAction(int multiAxesIndex) => multiAxesList[multiAxesIndex].axes.Add(new());

    /// <summary>Names an action as the scene's table does.</summary>
    public void setAxesActionName(int multiAxesIndex, int axesIndex)
    {
        if (!LocateInput() || multiAxesIndex >= multiAxesList.Count || axesIndex >= multiAxesList[multiAxesIndex].axes.Count) return;

        var group = multiAxesList[multiAxesIndex];
        var (action, known) = (group.axes[axesIndex], TableActions(group));
        if (action.axesStringIndex >= 0 && action.axesStringIndex < known.Count) action.actionName = known[action.axesStringIndex].Name;
        else
            Log.Warning("WARNING: Action no properly configured, make sure the Multi Axes exist on the Input Manager and inside of it,"
                + "there is an action configured for this current element");
    }

    /// <summary>Finds the groups in the scene's table again, by their names.</summary>
    public void updateMultiAxesList()
    {
        if (!LocateInput()) return;

        foreach (var group in multiAxesList)
        {
            group.multiAxesStringIndex = input.multiAxesList.FindLastIndex(g => g.axesName == group.axesName);
            if (group.multiAxesStringIndex < 0) WarnOfMissing("Multi axes", group.axesName, "a multi axes");
        }
    }

    /// <summary>The same for the actions of a group.</summary>
    public void updateAxesList(int multiAxesIndex)
    {
        if (!LocateInput()) return;

        var group = multiAxesList[multiAxesIndex];
        var known = TableActions(group);
        foreach (var action in group.axes)
        {
            action.axesStringIndex = known.FindLastIndex(a => a.Name == action.Name);
            if (action.axesStringIndex < 0) WarnOfMissing("Action", action.Name, "an action");
        }
    }

    /// <summary>Gives a group all actions that the scene's table has for it.</summary>
    public void setAllAxesList(int multiAxesIndex)
    {
        if (input == null) return;

        var group = multiAxesList[multiAxesIndex];
        group.axes = [.. TableActions(group).Select((action, index) => new Axes { actionName = action.Name, Name = action.Name, axesStringIndex = index })];
    }

    public void setMultiAxesEnabledState(bool state)
    {
        foreach (var group in multiAxesList) group.currentlyActive = state;
    }

    public void setAllActionsEnabledState(int multiAxesIndex, bool state)
    {
        foreach (var action in multiAxesList[multiAxesIndex].axes) action.actionEnabled = state;
    }

    multiAxes Group(string name) => multiAxesList.Find(g => g.axesName == name);

    List<inputManager.Axes> TableActions(multiAxes group) =>
        group.multiAxesStringIndex >= 0 && group.multiAxesStringIndex < input.multiAxesList.Count ? input.multiAxesList[group.multiAxesStringIndex].axes : [];

    static void WarnOfMissing(string what, string name, string wanted) =>
        Log.Warning($"WARNING: {what} called {name?.ToUpperInvariant()} hasn't been found, make sure to configure {wanted} with that name in the main input manager");

    public class inputCurrentlyActiveInfo
    {
        public string inputName;
        public bool currentState;
    }
}
