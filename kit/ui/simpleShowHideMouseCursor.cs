/*
 * Gives a player the mouse cursor or takes it back by handing one state to the pause menu and the
 * player's controller; disabling the component takes it back as well.
 */
namespace Qorvel;

/// <summary>Gives a player the mouse for something in the scene.</summary>
public class simpleShowHideMouseCursor : Behaviour
{
    public bool showOrHideMouseCursorEnabled = true;
    public menuPause pauseManager;

    [RunTime] public bool showMouseCursorActive;

    protected override void OnDisable() => hideMouseCursor();

    public void showMouseCursor() => showOrHideMouseCursor(true);
    public void hideMouseCursor() => showOrHideMouseCursor(false);

    public void showOrHideMouseCursor(bool state)
    {
        // A state that is already in force ends here, so disabling the component without having
        // shown the cursor touches nothing.
        if (!showOrHideMouseCursorEnabled || state == showMouseCursorActive || pauseManager == null) return;

        showMouseCursorActive = state;
        pauseManager.showOrHideCursor(state, this);
        // a click would hide it again
        pauseManager.playerControllerManager?.setUsingDeviceState(state, this);
        pauseManager.usingSubMenuState(state);
    }
}
