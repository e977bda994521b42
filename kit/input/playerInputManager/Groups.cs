namespace Qorvel;

/// <summary>Switching actions and whole groups of them on and off.</summary>
public partial class playerInputManager
{
    [RunTime] public bool ignoreEnablePlayerInputMultiAxesActive;

    public void setPlayerInputActionState(bool state, string multiAxesInputName, string axesInputName) { }
    public bool getPlayerInputMultiAxesState(string multiAxesInputName) => false;
    public void setPlayerInputMultiAxesState(bool state, string multiAxesInputName) { }
    public bool setPlayerInputMultiAxesStateAndGetPreviousState(bool state, string multiAxesInputName) => false;
    public void enablePlayerInputMultiAxes(string multiAxesInputName) { }
    public void disablePlayerInputMultiAxes(string multiAxesInputName) { }
    public void setIgnoreEnablePlayerInputMultiAxesActiveState(bool state) => ignoreEnablePlayerInputMultiAxesActive = state;
    public void setIgnoreCheckInputActiveStateOnList(bool state, List<string> multiAxesInputNameList) { }

    /// <summary>Remembers which groups are on, for <see cref="setCurrentActiveInputList"/>.</summary>
    public void updateCurrentActiveInputList() { }
    public void setCurrentActiveInputList() { }

    // for whoever puts the groups together
    public void addNewAxes() { }
    public void addNewAction(int multiAxesIndex) { }
    public void setAxesActionName(int multiAxesIndex, int axesIndex) { }
    public void updateMultiAxesList() { }
    public void updateAxesList(int multiAxesIndex) { }
    public void setAllAxesList(int multiAxesIndex) { }
    public void updateCurrentInputValues() { }
    public void setMultiAxesEnabledState(bool state) { }
    public void setAllActionsEnabledState(int multiAxesIndex, bool state) { }
}
