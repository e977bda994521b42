/*
 * Opens and closes the controls menu of the driver and, apart from that, frees his mouse. Both
 * ways ask MayChangeMenu, record the new state in controlsMenuOpened or cursorUnlocked, and use
 * TakeMouse to switch menu, cursor, touch zones, camera and weapons together. They work on the
 * pause menu of the current driver, so without one nothing happens. Disabling the component undoes
 * both.
 */
namespace Qorvel;

/// <summary>The driver looks up his keys, or takes the mouse for something else.</summary>
public partial class IKDrivingSystem
{
    const string DriversMenu = "driver's menu";

    [RunTime] public bool controlsMenuOpened, cursorUnlocked;

    /// <summary>
    /// Looked up on each use, because the driver can change; null if a link of the chain is
    /// missing.
    /// </summary>
    menuPause Menus => currentPassengerDriverComponents?.mainPlayerComponentsManager?.mainPauseManager;

    /// <summary>Nobody keeps a menu of a vehicle that is gone.</summary>
    protected override void OnDisable()
    {
        setUnlockCursorState(false);
        checkDisableShowControlsMenu();
        base.OnDisable();
    }

    /// <summary>
    /// Only the player's input is held back by this check; a direct call of openOrCloseControlsMenu
    /// isn't. Without a driver the check passes, and the call ends inside that method.
    /// </summary>
    public void inputOpenOrCloseControlsMenu(bool state)
    {
        if (Menus is not { openOrClosePlayerOpenMenuByNamePaused: true }) openOrCloseControlsMenu(state);
    }

    public void checkDisableShowControlsMenu()
    {
        if (controlsMenuOpened) openOrCloseControlsMenu(false);
    }

    public void openOrCloseControlsMenu(bool state)
    {
        // Permission depends on the present state and not on the argument: an open menu may be
        // changed even if its driver no longer uses the vehicle.
        if (Menus is not { } menus || !MayChangeMenu(!controlsMenuOpened)) return;

        controlsMenuOpened = state;
        var hub = currentPassengerDriverComponents.mainPlayerComponentsManager;
        TakeMouse(menus, state, hub.mainPlayerHUDManager?.vehicleControlsMenu?.Transform, menus.useBlurUIPanelOnPlayerMenu);
        // These get the inverted state, because touch controls, dynamic elements and the device
        // button are off while the menu is open.
        menus.checkTouchControls(!state);
        menus.enableOrDisableDynamicElementsOnScreen(!state);
        hub.mainPlayerHUDManager?.openOrCloseControlsMenu(state);
        hub.mainUsingDevicesSystem?.setUseDeviceButtonEnabledState(!state, DriversMenu);
    }

    /// <returns>Whether anything has changed.</returns>
    public bool setUnlockCursorState(bool state)
    {
        if (Menus is not { } menus || state == cursorUnlocked || !MayChangeMenu(!cursorUnlocked)) return false;

        cursorUnlocked = state;
        TakeMouse(menus, state, null, false);
        return true;
    }

    /// <summary>
    /// True pauses. The weapons are optional, but the camera is told in either case.
    /// </summary>
    public void setCameraAndWeaponsPauseState(bool state)
    {
        pauseOrPlayVehicleCamera(state);
        if (currentVehicleWeaponSystem != null) currentVehicleWeaponSystem.weaponsPaused = state;
    }

    // what is open can be closed, also by whoever has just been thrown out
    bool MayChangeMenu(bool opens) =>
        !opens || currentPassengerDriverComponents.playerControllerManager is { usingDevice: true, playerMenuActive: false, gamePaused: false };

    void TakeMouse(menuPause menus, bool state, Transform blurred, bool blurs)
    {
        menus.openOrClosePlayerMenu(state, blurred, blurs);
        menus.showOrHideCursor(state, DriversMenu);
        menus.usingSubMenuState(state);
        menus.checkEnableOrDisableTouchZoneList(!state);
        setCameraAndWeaponsPauseState(state);
    }
}
