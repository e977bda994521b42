/*
 * Keeps one padlock and a busy flag, and passes a turn of the wheel on only while both are set.
 * Setting the state also sets or lifts the puzzle claim on the player's controller.
 */
namespace Qorvel;

/// <summary>Knows the padlock that a character is busy with, and passes his mouse wheel on to it.</summary>
public class padlockSystemPlayerManagement : Behaviour
{
    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();

    [RunTime] public bool usingPadlock;
    [RunTime] public padlockSystem currentPadlockSystem;

    public void setCurrentPadlockSystem(padlockSystem newPadlockSystem) => currentPadlockSystem = newPadlockSystem;

    /// <summary>
    /// There is no check for a change, so the event for a state is called again when the same state
    /// is set twice.
    /// </summary>
    public void setUsingPadlockState(bool state)
    {
        usingPadlock = state;
        Get<playerController>()?.Claims.Set(this, While.Puzzle, state);
        if (useEventsOnStateChange) (state ? evenOnStateEnabled : eventOnStateDisabled).Call();
    }

    public void inputRotateWheel(bool directionUp)
    {
        if (usingPadlock && currentPadlockSystem != null) currentPadlockSystem.inputRotateWheel(directionUp);
    }
}
