namespace Qorvel;

/// <summary>Who has the mouse: the view, or a menu. Each menu gives it back to whoever had it before.</summary>
public partial class menuPause
{
    [RunTime] public cursorStateInfo cursorState = new();
    [RunTime] public bool ignoreHideCursorOnClickActive;
    [RunTime] public bool ignoreShowOrHideMouseCursorAndPauseHideCheckOnClickExternally;
    /// <summary>A menu closes, and perhaps another one opens at once.</summary>
    [RunTime] public bool checkLockCursorBetweenMenus;
    /// <summary>In real seconds, because some menus stop the game's.</summary>
    [RunTime] public float timeToResetCursorAfterDisable = .1f, lastTimeCursorDisabled = 10;

    // what menus hold outlasts the player's death
    internal const string Menu = "menu", Pause = "pause", DeathMenu = "death menu";
    const string SomebodyElse = "somebody else";

    bool locksSoon, hidCursorForGamepad;
    Claims own;

    Claims Claims => playerControllerManager is { } who ? who.Claims : own ??= new(this);

    /// <summary>There is one mouse at a screen. Whose it isn't has his menus without it, and leaves it as it is.</summary>
    bool HasMouse => playerInput is not { LeavesKeyboard: true };

    // with both connected, whichever was used last
    bool GamepadInHand => playerInput is { input: not null } own ? own.ShowsGamepad : input is { ShowsGamepad: true };

    public static bool isCursorVisible() => Screen.Cursor == Cursor.Shown;

    public static void setCursorVisibleState(bool state)
    {
        if (state) Screen.Cursor = Cursor.Shown;
        else if (Screen.Cursor == Cursor.Shown) Screen.Cursor = Cursor.Hidden;
    }

    /// <summary>Holds the cursor in the middle of the window, or frees it.</summary>
    public static void setCursorLockState(bool state)
    {
        if (state) Screen.Cursor = Cursor.Locked;
        else if (Screen.Cursor == Cursor.Locked) Screen.Cursor = Cursor.Hidden;
    }

    /// <summary>Shown twice, it is hidden by the second hiding.</summary>
    public void showOrHideCursor(bool state)
    {
        SetUnnamed(Claim.Mouse, state);
        ShowCursor();
    }

    internal void showOrHideCursor(bool state, object by)
    {
        Claims.Set(by, Claim.Mouse, state);
        ShowCursor();
    }

    void ShowCursor()
    {
        bool state = !Claims.IsFree(Claim.Mouse) || useTouchControls && cursorState.currentVisible;
        if (state && cursorState.currentVisible) return;

        (cursorState.previousVisible, cursorState.currentVisible) = (isCursorVisible(), state);
        if (!HasMouse) return;

        locksSoon = !state && checkLockCursorBetweenMenus && Time.RealNow >= lastTimeCursorDisabled + timeToResetCursorAfterDisable;
        checkLockCursorBetweenMenus = hidCursorForGamepad = false;
        lastTimeCursorDisabled = Time.RealNow;
        if (state || locksSoon) setCursorVisibleState(state);
        else if (!AnotherPlayerPoints()) setCursorLockState(true);
        Log.If(showDebugPrint, $"show or hide cursor state: {state} {isCursorVisible()} {Screen.Cursor}");
    }

    public void setCurrentCursorState(bool state) => Claims.Set(Claims.Anybody, Claim.Mouse, cursorState.currentVisible = state);
    public void setPreviousCursorState(bool state) => Claims.Set(SomebodyElse, Claim.Mouse, cursorState.previousVisible = state);
    public void setIgnoreHideCursorOnClickActiveState(bool state) => ignoreHideCursorOnClickActive = state;

    /// <summary>For whatever wants clicks while the game runs.</summary>
    public void showOrHideMouseCursorAndPauseHideCheckOnClickExternally(bool state)
    {
        if (ignoreShowOrHideMouseCursorAndPauseHideCheckOnClickExternally) return;

        showOrHideCursor(state);
        showOrHideMouseCursorController(state);
        ignoreHideCursorOnClickActive = state;
    }

    public void showOrHideMouseCursorController(bool state)
    {
        if (HasMouse) mouseCursorControllerManager?.showOrHideMouseController(state, false);
    }

    public void showOrHideMouseCursorController(playerInputManager newInput, bool state, bool pausingGame)
    {
        if (HasMouse) mouseCursorControllerManager?.showOrHideMouseController(newInput, state, newInput == null ? 0 : newInput.playerID, pausingGame);
    }

    public void setMouseCursorControllerSpeedOnGameValue(float newValue) => mouseCursorControllerManager?.setMouseCursorControllerSpeedOnGameValue(newValue);
    public void setOriginalMouseCursorControllerSpeedOnGameValue() => mouseCursorControllerManager?.setOriginalMouseCursorControllerSpeedOnGameValue();
    public bool isUsingGamepad() => input is { usingGamepad: true };

    /// <summary>Paused twice, it goes on after the second call.</summary>
    public void changeCameraState(bool state)
    {
        if (playerCameraManager == null) return;

        SetUnnamed(Claim.View, !state);
        NoteCamera();
    }

    internal void changeCameraState(bool state, object by)
    {
        if (playerCameraManager == null) return;

        playerCameraManager.pauseOrPlayCamera(state, by);
        NoteCamera();
    }

    /// <summary>Notes what somebody else did with the camera.</summary>
    public void changeCursorState(bool state) => changeCameraState(state);
    public void setCurrentCameraState(bool state) => Claims.Set(Claims.Anybody, Claim.View, !(cursorState.currentCameraEnabled = state));
    public void setPreviousCameraState(bool state) => Claims.Set(SomebodyElse, Claim.View, !(cursorState.previousCameraEnabled = state));
    public Transform getMainCameraTransform() => playerCameraManager?.getMainCamera()?.Transform;

    /// <summary>Two who don't say who they are can lie one over the other.</summary>
    void SetUnnamed(Claim what, bool taken)
    {
        if (taken) Claims.Take(Claims.Has(Claims.Anybody, what) ? SomebodyElse : Claims.Anybody, what);
        else Claims.GiveBack(Claims.Has(SomebodyElse, what) ? SomebodyElse : Claims.Anybody, what);
    }

    void NoteCamera() =>
        (cursorState.previousCameraEnabled, cursorState.currentCameraEnabled) = (cursorState.currentCameraEnabled, playerCameraManager.cameraCanBeUsed);

    bool ClickHidesCursor() =>
        HasMouse && !dead && !playerMenuActive && !ignoreHideCursorOnClickActive && !(mainGameManager?.anyCharacterDead() ?? false) && inGameWindowOpened()
        && Screen.Cursor != Cursor.Locked && !AnotherPlayerPoints()
        && (!isUsingGamepad() || playerInput == null || mouseCursorControllerManager == null
            || mouseCursorControllerManager.getCurrentJoystickNumber() == playerInput.playerID);

    /// <summary>The mouse may be in the menu of somebody else who uses it.</summary>
    bool AnotherPlayerPoints() =>
        playerCharactersManager.Instance is { } all
            && all.playerList.Exists(other => other.pauseManager != this && other.pauseManager is { cursorState.currentVisible: true, HasMouse: true });

    // without a next menu the view takes the mouse back
    void LockAfterMenus()
    {
        if (!locksSoon || Time.RealNow < lastTimeCursorDisabled + timeToResetCursorAfterDisable) return;

        locksSoon = false;
        if (!cursorState.currentVisible) setCursorLockState(true);
    }

    void ShowMenuCursor(bool state, bool pausingGame)
    {
        if (isUsingGamepad()) showOrHideMouseCursorController(playerInput, state, pausingGame);
        else if (HasMouse) mouseCursorControllerManager?.showOrHideMouseController(state, pausingGame);
    }

    void GiveGamepadTheMenu()
    {
        if (isUsingGamepad() && playerInput != null)
        {
            // the button that closed the menu does nothing else
            if (!gamePaused)
            {
                playerInput.setPlayerInputEnabledStateWithDelay(false);
                playerInput.setPlayerInputEnabledStateWithDelay(true);
            }
            else KeepSelection();
        }
        ShowMenuCursor(gamePaused, pausingGame: true);
    }

    void KeepSelection()
    {
        if (!ignoreSetSelectedGameObjectOnUIByGamepad || !HasMouse) return;

        mouseCursorControllerManager?.setIgnoreSetSelectedGameObjectOnUIByGamepadState(true);
        ignoreSetSelectedGameObjectOnUIByGamepad = false;
        HideCursorForGamepad();
    }

    // not locked: then the interface would leave the sticks to the view
    void HideCursorForGamepad()
    {
        if (!HasMouse) return;

        setCursorLockState(false);
        setCursorVisibleState(false);
        hidCursorForGamepad = true;
    }

    void ShowCursorToMouse()
    {
        if (!hidCursorForGamepad || Input.MouseMoved == Vector2.Zero) return;

        hidCursorForGamepad = false;
        setCursorVisibleState(true);
    }

    /// <summary>What was before the last change, and what is now.</summary>
    public class cursorStateInfo
    {
        public bool currentVisible, previousVisible, currentCameraEnabled, previousCameraEnabled;
    }
}
