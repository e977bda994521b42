/*
 * Puts one player's screen into its running state when the scene starts, then looks after the
 * fade, the cursor and the help panels frame by frame. OnStart finds the managers, picks touch or
 * keyboard and mouse, and closes the menus; reloadStart runs the same steps again, so they must
 * bear repeating. The one-line methods pass calls on to the player controller or the game manager.
 */
namespace Qorvel;

/// <summary>What decides about pause, menus, cursor and HUD for one player.</summary>
public partial class menuPause : SceneChanger
{
    public bool menuPauseEnabled;
    public bool showDebugPrint;

    /// <summary>Hidden when the scene begins.</summary>
    public SceneObject pauseMenu;
    public SceneObject touchPanel;

    public gameManager mainGameManager;
    public inputManager input;
    public mouseCursorController mouseCursorControllerManager;
    public playerController playerControllerManager;
    public playerCamera playerCameraManager;
    public playerInputManager playerInput;
    public playerWeaponsManager mainWeaponsManager;
    public timeBullet timeManager;
    public editControlPosition editControlPositionManager;

    /// <summary>
    /// The first of each pair lets the key work, the second remembers whether the panel is shown.
    /// </summary>
    public bool inputHelpMenuEnabled, inputHelpMenuEnabledState;
    public SceneObject inputHelpMenuGameObject;
    public bool mechanicsHelpMenuEnabled, mechanicsHelpMenuEnabledState;
    public SceneObject mechanicsHelpMenuGameObject;

    protected override void OnCreate() => FindManagers();

    protected override void OnStart()
    {
        FindManagers();
        Sounds.Paused = false;
        // A missing game manager counts as no touch controls. The lock state is worked out from
        // the claim on the mouse, so a claim still held during a reload is respected.
        if (mainGameManager is { useTouchControls: true }) input?.setKeyboardControls(false);
        else setCursorLockState(Claims.IsFree(Claim.Mouse));
        editControlPositionManager?.getTouchButtons();
        touchPanel?.Active = useTouchControls;

        setTimeScale(1);
        BeginFade();
        pauseMenu?.Active = false;
        disableMenuList();
        cursorState.currentCameraEnabled = true;
        ClearBlur();
        for (int i = 0; i < ingameMenuInfoList.Count; i++) createIngameMenuPanel(i);
    }

    /// <summary>
    /// The cursor is to be visible while the mouse is claimed and hidden while it is free. Claimed
    /// but still hidden makes both sides of the comparison false, free but still visible makes both
    /// true, and either way ShowCursor is called.
    /// </summary>
    protected override void OnFrame()
    {
        if (fadeScreenActive) Fade();
        OfferWayOut();
        // whoever takes the mouse need not tell anybody
        if (Claims.IsFree(Claim.Mouse) == cursorState.currentVisible) ShowCursor();
        LockAfterMenus();
        // ClickHidesCursor comes last, so it is asked just for a click made while nothing is
        // paused and no touch controls are in use.
        if (!gamePaused && !mouseButtonPressPaused && !useTouchControls && (Input.WasPressed(KeyCode.Mouse0) || Input.WasPressed(KeyCode.Mouse1))
            && ClickHidesCursor())
        {
            // whoever has forgotten it
            Claims.Free(Claim.Mouse);
            ShowCursor();
        }
        ShowCursorToMouse();

        Toggle(KeyCode.F1, inputHelpMenuEnabled, inputHelpMenuGameObject, ref inputHelpMenuEnabledState);
        Toggle(KeyCode.F2, mechanicsHelpMenuEnabled, mechanicsHelpMenuGameObject, ref mechanicsHelpMenuEnabledState);
    }

    protected override void OnDisable()
    {
        if (blurUIPanelActive) ClearBlur();
    }

    /// <summary>Applies the start settings again, once the choice of controls has changed.</summary>
    public void reloadStart() => OnStart();

    /// <summary>Game time, or real time whenever the game doesn't run at its usual pace.</summary>
    public float getDeltaTime() => regularTimeScaleActive ? Time.FrameTime : Time.RealFrameTime;
    /// <summary>Only for what is shown now: the clock changes with every pause. What is compared later is noted in <see cref="Time.RealNow"/>.</summary>
    public float getTimeTime() => regularTimeScaleActive ? Time.Now : Time.RealNow;

    /// <summary>
    /// Without a player controller the setters do nothing and the getters give null or 0.
    /// </summary>
    public SceneObject getPlayerControllerGameObject() => playerControllerManager?.SceneObject;
    public void setHeadBobPausedState(bool state) => playerControllerManager?.setHeadBobPausedState(state);
    public void setAnimatorUnscaledTimeState(bool state) => playerControllerManager?.setAnimatorUnscaledTimeState(state);
    public float getCurrentIdleID() => playerControllerManager?.getCurrentIdleID() ?? 0;
    public void setCurrentIdleIDValue(float newValue) => playerControllerManager?.setCurrentIdleIDValueFloat(newValue);
    public void updateIdleIDOnAnimator() => playerControllerManager?.updateIdleIDOnAnimator();
    public void setUsingDeviceState(bool state) => playerControllerManager?.setUsingDeviceState(state);
    public bool isLoadGameEnabled() => mainGameManager?.isLoadGameEnabled() ?? false;

    void FindManagers()
    {
        // Fills in what is missing, so references assigned beforehand stay and a second call does
        // no harm.
        if (mainGameManager == null) mainGameManager = Qorvel_Utils.Registered<gameManager>();
        if (input == null) input = Qorvel_Utils.Registered<inputManager>();
        if (mouseCursorControllerManager == null) mouseCursorControllerManager = Qorvel_Utils.Registered<mouseCursorController>();
    }

    /// <summary>
    /// The new state comes from the caller's flag, not from the panel: with the flag at false, the
    /// first press shows the panel even if it was visible already.
    /// </summary>
    static void Toggle(KeyCode key, bool enabled, SceneObject panel, ref bool shown)
    {
        if (!enabled || panel == null || !Input.WasPressed(key)) return;

        shown = !shown;
        panel.Active = shown;
    }
}
