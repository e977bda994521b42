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
    public void setPlayerInputMultiAxesState(bool state, string multiAxesInputName) =>
        setPlayerInputMultiAxesStateAndGetPreviousState(state, multiAxesInputName);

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
        for (int i = 0; i < Math.Min(multiAxesList.Count, inputCurrentlyActiveInfoList.Count); i++)
            multiAxesList[i].currentlyActive = inputCurrentlyActiveInfoList[i].currentState;
    }

    multiAxes Group(string name) => multiAxesList.Find(g => g.axesName == name);

    public class inputCurrentlyActiveInfo
    {
        public string inputName;
        public bool currentState;
    }
}
