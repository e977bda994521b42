namespace Qorvel;

/// <remarks>From one rope to the next, as long as a key is held.</remarks>
public partial class grapplingHookSystem
{
    public bool chainNextSwingIfInputHold;
    /// <summary>Seconds beyond the lowest point for which he stays on a rope; three times as many if he doesn't get there.</summary>
    public float minTimeToKeepSwingBeforeNext = 1;
    /// <summary>Seconds between two ropes.</summary>
    public float minWaitTimeToThrowNextSwing = .5f;
    public bool stopSwingHoldChainIfNotSurfaceLocated = true;
    /// <summary>In a hundred, how often he leaps off instead of just letting go.</summary>
    public float probabilityToUseJumpOnSwingEnd = 30;

    [RunTime] public bool swingHoldInputActive;

    Routine chains;
    float lastTimeSwingHoldStopped = float.NegativeInfinity;

    public void inputSetSwingHoldInputActive(bool state)
    {
        if (!grapplingHookEnabled || !chainNextSwingIfInputHold || !state && !swingHoldInputActive) return;

        StopChain();
        swingHoldInputActive = state;
        if (state) StartRoutine(ref chains, Chain());
        else if (grapplingHookActive) LeaveRope();
    }

    void StopChain()
    {
        swingHoldInputActive = false;
        StopRoutine(ref chains);
    }

    IEnumerator<Wait> Chain()
    {
        while (true)
        {
            if (grapplingHookActive)
            {
                float until = swingPassCenterChecked ? lastTimeSwingPassCenterChecked + minTimeToKeepSwingBeforeNext
                    : lastTimeHookActive + 3 * minTimeToKeepSwingBeforeNext;
                if (Time.Now > until) LeaveRope();
            }
            else if (Time.Now > lastTimeSwingHoldStopped + minWaitTimeToThrowNextSwing && !throwAnimationInProcess)
            {
                inputThrowGrapplingHook();
                if (!grapplingHookActive && !throwAnimationInProcess)
                {
                    lastTimeSwingHoldStopped = Time.Now;
                    if (stopSwingHoldChainIfNotSurfaceLocated)
                    {
                        swingHoldInputActive = false;
                        yield break;
                    }
                }
            }
            yield return Wait.PhysicsStep;
        }
    }

    void LeaveRope()
    {
        lastTimeSwingHoldStopped = Time.Now;
        if (Chance.Range(0, 100) < probabilityToUseJumpOnSwingEnd) inputUseJumpOnSwing();
        else removeHook();
    }
}
