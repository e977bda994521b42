/*
 * Begins the current action of a playerActionSystem by itself when its name is listed and no
 * action is active; it acts only when checkToPlayActionAutomatically is called.
 */
namespace Qorvel;

/// <summary>Plays certain actions as soon as the character has found them, without the button.</summary>
public class characterActionSystemChecker : Behaviour
{
    public bool actionSystemCheckerEnabled = true;
    public List<string> actionsToPlayAutomaticallyList = [];
    public playerActionSystem mainPlayerActionSystem;
    public bool showDebugPrint;

    public void checkToPlayActionAutomatically()
    {
        // A missing player system gives null, which also differs from false, so the lines below
        // can rely on having one.
        if (!actionSystemCheckerEnabled || mainPlayerActionSystem?.isActionActive() != false) return;

        string name = mainPlayerActionSystem.currentActionName;
        if (string.IsNullOrEmpty(name) || !actionsToPlayAutomaticallyList.Contains(name)) return;

        Log.If(showDebugPrint, $"action detected, calling to play animation for {name}");
        mainPlayerActionSystem.playCurrentAnimation();
    }
}
