namespace Qorvel;

/// <summary>Touch controls make room for menus and come back after them.</summary>
public partial class menuPause
{
    public List<SceneObject> touchZoneList = [];

    [RunTime] public bool useTouchControls, usingTouchControlsPreviously, ignoreDisableTouchZoneList;

    /// <summary>For all players.</summary>
    public void enableOrDisableTouchControls(bool state) => input?.setKeyboardControls(!state);

    public void switchControls()
    {
        useTouchControls = !useTouchControls;
        enableOrDisableTouchControls(useTouchControls);
        pause();
        TellOthersOfTouchControls();
    }

    public void enableOrDisableTouchControlsOutOfPauseMenu(bool state)
    {
        useTouchControls = state;
        enableOrDisableTouchControls(state);
        TellOthersOfTouchControls();
    }

    /// <summary>Off while a menu is open; on afterwards, if they were used before.</summary>
    public void checkTouchControls(bool state) => MakeRoom(state, enableOrDisableTouchControls);
    /// <summary>Off and on for this player alone.</summary>
    public void checkTouchControlsWithoutDisableThem(bool state) => MakeRoom(state, on => playerInput?.changeControlsType(on));
    public void enableOrDisableTouchControlsExternally(bool state) => playerInput?.enableOrDisableTouchControls(state);

    public void setUseTouchControlsState(bool state) => useTouchControls = state;
    public bool isUsingTouchControls() => useTouchControls;
    public void setIgnoreDisableTouchZoneListState(bool state) => ignoreDisableTouchZoneList = state;
    public void updateTouchButtonsComponents() => editControlPositionManager?.getTouchButtonsComponents();

    public void checkEnableOrDisableTouchZoneList(bool state)
    {
        if (!state && ignoreDisableTouchZoneList) return;

        foreach (var zone in touchZoneList) zone?.Active = state;
    }

    void MakeRoom(bool state, Action<bool> turn)
    {
        if (!state) usingTouchControlsPreviously = useTouchControls;
        if (!usingTouchControlsPreviously) return;

        turn(state);
        if (state) showOrHideCursor(true);
    }

    void TellOthersOfTouchControls()
    {
        mainGameManager?.setUseTouchControlsState(useTouchControls);
        input?.setUseTouchControlsState(useTouchControls);
    }
}
