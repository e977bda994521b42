namespace Qorvel;

/// <summary>Knows the puzzle that a character is busy with, and passes his keys on to it.</summary>
public class puzzleSystemPlayerManagement : Behaviour
{
    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();

    [RunTime] public bool usingPuzzle;
    [RunTime] public puzzleSystem currentPuzzleSystem;

    puzzleSystem Puzzle => usingPuzzle && currentPuzzleSystem != null ? currentPuzzleSystem : null;

    public void setcurrentPuzzleSystem(puzzleSystem newPuzzleSystem) => currentPuzzleSystem = newPuzzleSystem;

    public void setUsingPuzzleState(bool state)
    {
        usingPuzzle = state;
        Get<playerController>()?.Claims.Set(this, While.Puzzle, state);
        checkEventsOnStateChange(state);
    }

    public void checkEventsOnStateChange(bool state)
    {
        if (useEventsOnStateChange) (state ? evenOnStateEnabled : eventOnStateDisabled).Call();
    }

    public void puzzleObjectInputSetRotateObjectState(bool state) => Puzzle?.inputSetRotateObjectState(state);
    public void puzzleObjectInputIncreaseObjectHolDistanceByButton(bool state) => Puzzle?.inputIncreaseObjectHolDistanceByButton(state);
    public void puzzleObjectInputDecreaseObjectHolDistanceByButton(bool state) => Puzzle?.inputDecreaseObjectHolDistanceByButton(state);
    public void puzzleObjectInputSetObjectHolDistanceByMouseWheel(bool state) => Puzzle?.inputSetObjectHolDistanceByMouseWheel(state);
    public void puzzleObjectInputResetPuzzle() => Puzzle?.inputResetPuzzle();
}
