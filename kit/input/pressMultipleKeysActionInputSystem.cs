namespace Qorvel;

/// <summary>Calls something when several keys are held together, or pressed one after the other.</summary>
public class pressMultipleKeysActionInputSystem : Behaviour
{
    public bool checkPressKeysEnabled = true;
    public int numberOfKeysToPress;
    public bool resetNumberOfKeysPressedAtEnd;
    public bool resetNumberOfKeysPressedIfNotCorrectOrder;
    public bool resetNumberOfKeysAfterDelay;
    public float maxDelayToPressKeys;
    /// <summary>A press that comes too late is dropped; else it begins a new row.</summary>
    public bool cancelActionIfMaxDelayReached;
    public EventList eventToUseOnKeysPressed = new();

    [RunTime] public int currentNumberOfKeysPressed;

    float lastTimeKeyPressed;

    /// <summary>Counts a key that goes down or up.</summary>
    public void setPressedKeyState(bool state)
    {
        if (!checkPressKeysEnabled || checkIfDelayComplete() && cancelActionIfMaxDelayReached) return;

        // a key that is held over the end of the time comes up uncounted
        Count(Math.Max(0, currentNumberOfKeysPressed + (state ? 1 : -1)));
    }

    /// <summary>Counts a key by its place in the order, from 0.</summary>
    public void setPressedKeyStateInOrder(int keyNumber)
    {
        if (!checkPressKeysEnabled || checkIfDelayComplete() && cancelActionIfMaxDelayReached) return;

        Count(keyNumber == currentNumberOfKeysPressed ? keyNumber + 1 : resetNumberOfKeysPressedIfNotCorrectOrder ? 0 : currentNumberOfKeysPressed);
    }

    public bool checkIfDelayComplete()
    {
        if (!resetNumberOfKeysAfterDelay || lastTimeKeyPressed == 0 || Time.Now <= lastTimeKeyPressed + maxDelayToPressKeys) return false;

        (currentNumberOfKeysPressed, lastTimeKeyPressed) = (0, 0);
        return true;
    }

    public void setCheckPressKeysEnabledState(bool state) => checkPressKeysEnabled = state;

    void Count(int count)
    {
        bool more = count > currentNumberOfKeysPressed;
        currentNumberOfKeysPressed = count;
        lastTimeKeyPressed = Time.Now;
        if (!more || count < numberOfKeysToPress) return;

        if (resetNumberOfKeysPressedAtEnd) currentNumberOfKeysPressed = 0;
        eventToUseOnKeysPressed.Call();
    }
}
