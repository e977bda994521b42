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

        // one that comes too late begins anew
        if (Time.Now >= lastTimeClickUsed + (useMaxTimeDuringAllClicks ? maxTimeForAllClicks : maxTimeBetweenClicks)) currentNumberOfClicks = 0;
        if (!useMaxTimeDuringAllClicks || currentNumberOfClicks == 0) lastTimeClickUsed = Time.Now;
        if (++currentNumberOfClicks < numberOfClicksToActivateInput) return;

        currentNumberOfClicks = 0;
        eventOnActivateInput.Call();
    }
}
