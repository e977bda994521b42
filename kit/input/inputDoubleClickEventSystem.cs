namespace Qorvel;

/// <summary>Calls something when an input is pressed several times in a row.</summary>
public class inputDoubleClickEventSystem : Behaviour
{
    public bool checkDoubleClickEnabled = true;
    /// <summary>Seconds from one press to the next.</summary>
    public float maxTimeBetweenClicks = .4f;
    /// <summary>Instead, all presses together have so long.</summary>
    public bool useMaxTimeDuringAllClicks;
    public float maxTimeForAllClicks;
    public int numberOfClicksToActivateInput;
    public EventList eventOnActivateInput = new();

    [RunTime] public int currentNumberOfClicks;

    float lastTimeClickUsed;

    public void checkClickInput()
    {
        if (!checkDoubleClickEnabled) return;

        if (useMaxTimeDuringAllClicks) CountTogether();
        else CountFromClickToClick();
    }

    /// <summary>A press that comes too late ends its series, and isn't the first of the next one.</summary>
    void CountTogether()
    {
        if (currentNumberOfClicks == 0) lastTimeClickUsed = Time.Now;
        bool isLate = Time.Now >= lastTimeClickUsed + maxTimeForAllClicks, isLast = ++currentNumberOfClicks >= numberOfClicksToActivateInput;
        if (!isLate && !isLast) return;

        currentNumberOfClicks = 0;
        Log.Info(!isLate ? "pressed in time" : isLast ? "amount pressed, but too much wait" : "too much wait");
        if (!isLate) eventOnActivateInput.Call();
    }

    /// <summary>A press that comes too late is the first of the next series.</summary>
    void CountFromClickToClick()
    {
        if (Time.Now >= lastTimeClickUsed + maxTimeBetweenClicks) currentNumberOfClicks = 0;
        lastTimeClickUsed = Time.Now;
        if (++currentNumberOfClicks < numberOfClicksToActivateInput) return;

        currentNumberOfClicks = 0;
        eventOnActivateInput.Call();
    }
}
