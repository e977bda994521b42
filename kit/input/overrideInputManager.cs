namespace Qorvel;

/// <summary>The input of a thing that a player can control: its own actions, and the axes for whatever moves it.</summary>
public class overrideInputManager : ActionCaller
{
    /// <summary>The thing is a character, and this its own input; any other thing reads that of whoever controls it.</summary>
    public bool isPlayerController;
    public playerInputManager playerInput;

    public EventList startOverrideFunction = new(), stopOverrideFunction = new();
    /// <summary>Called as soon as the camera is on its way here, or back.</summary>
    public bool usePreOverrideFunctions;
    public EventList preStartOverrideFunction = new(), preStopOverrideFunction = new();

    /// <summary>Shows the player which keys there are.</summary>
    public bool activateActionScreen = true;
    public string actionScreenName;

    public bool destroyObjectOnStopOverride;
    public EventList eventToDestroy = new();

    public overrideCameraController overrideCameraControllerManager;

    [RunTime] public bool inputEnabled;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public playerController playerControllerManager;
    [RunTime] public overrideElementControlSystem currentOverrideElementControlSystem;

    playerInputManager controllingInput;
    Routine updateCoroutine;

    internal bool IsControlled { get; private set; }

    public Vector2 getCustomMovementAxis() => inputEnabled ? playerInput.getPlayerMovementAxis() : default;
    public Vector2 getCustomRawMovementAxis() => inputEnabled ? playerInput.getPlayerRawMovementAxis() : default;
    public Vector2 getCustomMouseAxis() => inputEnabled ? playerInput.getPlayerMouseAxis() : default;
    public bool isGamePaused() => playerInput != null && playerInput.isGameManagerPaused();

    /// <remarks>Nobody may be left waiting for a thing that is gone.</remarks>
    protected override void OnDisable() => overrideControlState(false, null);

    /// <summary>Gives the thing into a player's hands, or takes it out of them.</summary>
    public void overrideControlState(bool state, SceneObject newPlayer)
    {
        if (state == IsControlled) return;

        IsControlled = state;
        if (state) setPlayerInfo(newPlayer);
        (state ? startOverrideFunction : stopOverrideFunction).Call();
        if (isPlayerController && playerInput != null)
        {
            if (state) playerInput.AnswerTo(controllingInput);
            else playerInput.AnswerToItself();
        }
        // the player's own body does nothing meanwhile; who fell gets that back when he stands
        controllingInput?.playerControllerManager?.Claims.Set(this, Claim.Keys, state);
        setCustomInputEnabledState(state);
        checkActivateActionScreen(state);
        if (!state) controllingInput = null;
    }

    public void setPreOverrideControlState(bool state)
    {
        if (usePreOverrideFunctions) (state ? preStartOverrideFunction : preStopOverrideFunction).Call();
    }

    public void setCustomInputEnabledState(bool state)
    {
        inputEnabled = state && playerInput != null;
        StopRoutine(ref updateCoroutine);
        if (inputEnabled) StartRoutine(ref updateCoroutine, Listen());
    }

    /// <summary>Bound to an action of the thing: its player goes back to his own body.</summary>
    public void stopOverride()
    {
        if (inputEnabled) currentOverrideElementControlSystem?.stopCurrentOverrideControl();
    }

    public void removeNewTemporalObjectFromOverrideControlSystem(SceneObject newObject) =>
        currentOverrideElementControlSystem?.removeNewTemporalObject(newObject);
    public overrideCameraController getOverrideCameraControllerManager() => overrideCameraControllerManager;

    public void setPlayerInputActionState(bool state, string multiAxesInputName, string axesInputName)
    {
        foreach (var group in multiAxesList)
            if (group.axesName == multiAxesInputName)
                foreach (var action in group.axes)
                    if (action.Name == axesInputName) action.actionEnabled = state;
    }

    public void setPlayerInputMultiAxesState(bool state, string multiAxesInputName)
    {
        foreach (var group in multiAxesList)
            if (group.axesName == multiAxesInputName) group.currentlyActive = state;
    }

    public void enablePlayerInputMultiAxes(string multiAxesInputName) => setPlayerInputMultiAxesState(true, multiAxesInputName);
    public void disablePlayerInputMultiAxes(string multiAxesInputName) => setPlayerInputMultiAxesState(false, multiAxesInputName);

    private protected override bool IsUsed(multiAxes group, Axes action) =>
        playerInput.checkPlayerInputButtonFromMultiAxesList(group.multiAxesStringIndex, action.axesStringIndex, action.buttonPressType,
            action.canBeUsedOnPausedGame);

    void setPlayerInfo(SceneObject newPlayer)
    {
        currentPlayer = newPlayer;
        if (newPlayer?.Get<playerComponentsManager>() is not { } hub) return;

        LocateInput();
        currentOverrideElementControlSystem = hub.mainOverrideElementControlSystem;
        playerControllerManager = hub.mainPlayerController;
        controllingInput = hub.mainPlayerInputManager;
        if (!isPlayerController) playerInput = controllingInput;
    }

    /// <remarks>From the next frame on, so that the key that led here does nothing here.</remarks>
    IEnumerator<Wait> Listen()
    {
        while (true)
        {
            yield return Wait.Frame;
            CallActions(onlyThoseForPauses: false);
        }
    }

    void checkActivateActionScreen(bool state)
    {
        if (activateActionScreen && controllingInput != null) controllingInput.enableOrDisableActionScreen(actionScreenName, state);
    }
}
