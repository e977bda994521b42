/*
 * Decides which key presses take effect. Leaving, ejecting, self-destruction, the controls menu
 * and the cursor are checked here against the driver and the vehicle's settings, while the driving
 * keys pass straight to mainVehicleController. Cursor changes go through the seats, and
 * cursorUnlocked records the outcome for the next key press.
 */
namespace Qorvel;

/// <summary>What a driver's keys do in the vehicle.</summary>
public partial class vehicleHUDManager
{
    public bool canUnlockCursor;

    [RunTime] public bool cursorUnlocked;
    [RunTime] public bool ignoreCanEjectFromVehicleActive, ignoreCanUseSelfDestructActive;

    // who steers from within a rolling sphere has no use for these
    bool DriverHasHandsFree => isBeingDriven && !Qorvel_Utils.isCharacterUsingSphereMode(getCurrentDriver());
    /// <summary>
    /// Both eject keys share this test. The ignore flag blocks ejecting for a while without
    /// touching the vehicle's own setting.
    /// </summary>
    bool CanEject => !ignoreCanEjectFromVehicleActive && canEjectFromVehicle && DriverHasHandsFree;

    public void setIgnoreCanEjectFromVehicleActiveState(bool state) => ignoreCanEjectFromVehicleActive = state;
    public void setIgnoreCanUseSelfDestructActiveState(bool state) => ignoreCanUseSelfDestructActive = state;

    public void inputShowControlsMenu()
    {
        // The seats hold whether the menu is open, so the key asks them and passes the opposite.
        if (isBeingDriven && IKDrivingManager is { } seats) seats.openOrCloseControlsMenu(!seats.controlsMenuOpened);
    }

    public void inputSelfDestruct()
    {
        if (!ignoreCanUseSelfDestructActive && canUseSelfDestruct && DriverHasHandsFree) activateSelfDestruction();
    }

    public void inputEject()
    {
        if (CanEject) ejectFromVehicle();
    }

    public void inputEjectWithFreeFloatingMode()
    {
        if (CanEject) ejectFromVehicleWithFreeFloatingMode();
    }

    public void inputGetOffFromVehicle()
    {
        if (DriverHasHandsFree) IKDrivingManager?.getOffFromVehicle();
    }

    public void inputUnLockCursor()
    {
        if (isBeingDriven && canUnlockCursor) setUnlockCursorState(!cursorUnlocked);
    }

    /// <summary>Looks around while the cursor is free.</summary>
    public void inputHoldOrReleaseSecondaryButton(bool holdingButton)
    {
        // The camera turns only while the button is held; letting go pauses it again, so that the
        // free cursor can move without turning the view.
        if (isBeingDriven && canUnlockCursor && cursorUnlocked && vehicleCameraManager is { } view) view.cameraPaused = !holdingButton;
    }

    /// <summary>
    /// No driver is checked for in this group; that is left to the controls.
    /// </summary>
    public void inputJump() => mainVehicleController?.inputJump();
    public void inputHoldOrReleaseJump(bool holdingButton) => mainVehicleController?.inputHoldOrReleaseJump(holdingButton);
    public void inputHoldOrReleaseTurbo(bool holdingButton) => mainVehicleController?.inputHoldOrReleaseTurbo(holdingButton);
    public void inputSetTurnOnState() => mainVehicleController?.inputSetTurnOnState();
    public void inputHorn() => mainVehicleController?.inputHorn();
    public void inputHoldOrReleaseBrake(bool holdingButton) => mainVehicleController?.inputHoldOrReleaseBrake(holdingButton);

    public void setUnlockCursorState(bool state)
    {
        // The present camera view must allow a free cursor. A request to unlock counts only if the
        // seats return true, and a request to lock always ends in false.
        if (vehicleCameraManager is { currentState.canUnlockCursor: true } && IKDrivingManager is { } seats)
            cursorUnlocked = seats.setUnlockCursorState(state) && state;
    }

    internal void CloseDriversMenus()
    {
        disableUnlockedCursor();
        IKDrivingManager?.checkDisableShowControlsMenu();
    }

    public void disableUnlockedCursor()
    {
        if (!canUnlockCursor) return;

        // Locks without asking the camera view, unlike setUnlockCursorState, so the cursor is also
        // taken back in a view that doesn't allow it to be free.
        cursorUnlocked = false;
        IKDrivingManager?.setUnlockCursorState(false);
    }
}
