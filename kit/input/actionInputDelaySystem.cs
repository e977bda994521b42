namespace Qorvel;

/// <summary>Calls something when an input has been held for a while, or is released after it.</summary>
public class actionInputDelaySystem : Behaviour
{
    public enum pressType { hold, up }

    public bool checkInputEnabled = true;
    public float actionDelay;
    /// <summary>On release: after a shorter press instead of a longer one.</summary>
    public bool useLowerDelay;
    public pressType pressTypeCheck;
    public EventList actionEvent = new();

    [RunTime] public bool pressedDown, eventTriggered;

    float lastTimePressedDown;

    /// <summary>To be called in every frame in which the input is held.</summary>
    public void inputSetPressedDownState()
    {
        if (!checkInputEnabled) return;

        if (!pressedDown)
        {
            pressedDown = true;
            eventTriggered = false;
            lastTimePressedDown = Time.Now;
        }
        if (pressTypeCheck == pressType.hold && !eventTriggered && Time.Now > lastTimePressedDown + actionDelay) Trigger();
    }

    public void inpuSetPressedUpState()
    {
        if (!checkInputEnabled || !pressedDown) return;

        pressedDown = false;
        bool longer = Time.Now > lastTimePressedDown + actionDelay;
        if (pressTypeCheck == pressType.up && longer != useLowerDelay) Trigger();
    }

    void Trigger()
    {
        eventTriggered = true;
        actionEvent.Call();
    }
}
