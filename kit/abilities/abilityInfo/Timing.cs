/*
 * Keeps an ability's three clocks: the time limit after which it ends by itself, the cooldown that
 * keeps it from being used again, and its step after each physics tick. Each clock is a routine
 * with an in-process flag beside it; the stop methods end the routine and clear the flag, since a
 * stopped routine doesn't reach its own last lines. BeginTimes decides whether turning the ability
 * on or off starts a limit or a cooldown. A limit that runs out may go over into the cooldown, and
 * a cooldown that starts breaks off a limit.
 */
namespace Qorvel;

/// <remarks>How long it lasts, and when it can be used again.</remarks>
public partial class abilityInfo
{
    /// <summary>It ends by itself after so many seconds.</summary>
    public bool useTimeLimit;
    public float timeLimit;
    public bool useTimeLimitOnPressDown, useTimeLimitOnPressUp;
    /// <summary>Begins as the key turns it on, and not as it turns it off.</summary>
    public bool useLimitWhenAbilityCurrentActiveFromPress;
    public bool avoidAbilityInputWhileLimitActive, avoidToUseOtherAbilitiesWhileLimitActive;
    public bool callInputToDeactivateAbilityOnTimeLimit, resetAbilityCurrentlyActiveFromPressStateOnTimeLimit;
    public EventList eventOnTimeLimitBefore = new(), eventOnTimeLimitAfter = new();

    /// <summary>It can't be used again for so many seconds.</summary>
    public bool useCoolDown;
    public float coolDownDuration;
    /// <summary>How fast they pass.</summary>
    public float coolDownMultiplier = 1;
    public bool useCoolDownOnPressDown, useCoolDownOnPressUp;
    public bool useCoolDownWhenAbilityCurrentlyActiveFromPress;
    public bool activateCoolDownAfterTimeLimit;
    public EventList eventOnCoolDownActivate = new();

    [RunTime] public bool coolDownInProcess, timeLimitInProcess, updateAbilityInProcess;
    /// <summary>Seconds that are left.</summary>
    [RunTime] public float currentCoolDownDuration;

    /// <summary>
    /// A moment on the Time.Now clock, not a length. It keeps its old value once the limit is over,
    /// so LimitLeft asks timeLimitInProcess first.
    /// </summary>
    float limitEnds;
    Routine updates, coolsDown, isLimited;

    /// <summary>Seconds for which it still lasts, whatever ends it then; 0 without such an end.</summary>
    public virtual float LimitLeft => timeLimitInProcess ? limitEnds - Time.Now : 0;

    /// <summary>A time during which keys don't reach it.</summary>
    internal bool Rests => useCoolDown && coolDownInProcess || useTimeLimit && timeLimitInProcess && avoidAbilityInputWhileLimitActive;

    public void activateUpdateAbility()
    {
        if (!updateAbilityActive) return;

        updateAbilityInProcess = true;
        StartRoutine(ref updates, Updates());
    }

    /// <summary>
    /// Rest calls this as well, but doesn't stop a limit or a cooldown.
    /// </summary>
    public void stopActivateUpdateAbility()
    {
        StopRoutine(ref updates);
        updateAbilityInProcess = false;
    }

    IEnumerator<Wait> Updates()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            updateAbilityState();
        }
    }

    public void activateCoolDown()
    {
        if (!useCoolDown) return;

        // A limit cut short here skips the rest of Limit: neither eventOnTimeLimitAfter nor
        // TurnOff is called.
        stopActivateTimeLimit();
        StartRoutine(ref coolsDown, CoolDown());
    }

    public void stopActivateCoolDown()
    {
        StopRoutine(ref coolsDown);
        coolDownInProcess = false;
    }

    IEnumerator<Wait> CoolDown()
    {
        // Called before the duration is read, so a listener that uses setCoolDownDurationValue
        // still changes this very cooldown.
        eventOnCoolDownActivate.Call();
        coolDownInProcess = true;
        currentCoolDownDuration = coolDownDuration;
        // Counts before it waits and tests afterwards, so even a duration of 0 rests for one
        // frame. A duration of 3 with a multiplier of 1.5 is over after about 2 seconds.
        do
        {
            currentCoolDownDuration -= Time.FrameTime * coolDownMultiplier;
            yield return Wait.Frame;
        }
        while (currentCoolDownDuration > 0);
        coolDownInProcess = false;
    }

    public void activateTimeLimit()
    {
        if (useTimeLimit) StartRoutine(ref isLimited, Limit());
    }

    public void stopActivateTimeLimit()
    {
        StopRoutine(ref isLimited);
        timeLimitInProcess = false;
    }

    IEnumerator<Wait> Limit()
    {
        eventOnTimeLimitBefore.Call();
        timeLimitInProcess = true;
        // Fixed at the start: a later setTimeLimitValue counts only from the next limit on.
        limitEnds = Time.Now + timeLimit;
        yield return Wait.Seconds(timeLimit);

        // Cleared first, so that the listeners and TurnOff already find the limit over.
        timeLimitInProcess = false;
        eventOnTimeLimitAfter.Call();
        // Must come before the reset below, which clears the two flags that TurnOff goes by.
        if (callInputToDeactivateAbilityOnTimeLimit) TurnOff();
        if (resetAbilityCurrentlyActiveFromPressStateOnTimeLimit) disableAbilityCurrentActiveFromPressState();
        // Last, because activateCoolDown stops the limit's routine, which is this one.
        if (activateCoolDownAfterTimeLimit) activateCoolDown();
    }

    /// <summary>As its keys would, whatever its character does.</summary>
    void TurnOff()
    {
        if (abilityCurrentlyActiveFromPressDown)
        {
            // Turned before the call, so that useAbilityPressDown finds the ability off, as after
            // a second press.
            abilityCurrentlyActiveFromPressDown = false;
            useAbilityPressDown();
        }
        if (abilityCurrentlyActiveFromPressUp)
        {
            abilityCurrentlyActiveFromPressUp = false;
            useAbilityPressUp();
        }
    }

    internal void BeginTimes(bool limit, bool coolDown, bool turnedOn)
    {
        // With useLimitWhenAbilityCurrentActiveFromPress set, the limit starts when the ability is
        // turned on, otherwise when it is turned off. If limit and cooldown fall on the same turn
        // and useCoolDown is set, only the cooldown stays, for it stops the limit just begun.
        if (limit && turnedOn == useLimitWhenAbilityCurrentActiveFromPress) activateTimeLimit();
        if (coolDown && turnedOn == useCoolDownWhenAbilityCurrentlyActiveFromPress) activateCoolDown();
    }

    public bool isCoolDownInProcess() => coolDownInProcess;
    public bool isTimeLimitInProcess() => timeLimitInProcess;
    public void setCoolDownDurationValue(float newValue) => coolDownDuration = newValue;
    public float getCoolDownDurationValue() => coolDownDuration;
    public void setTimeLimitValue(float newValue) => timeLimit = newValue;
    public float getTimeLimitValue() => timeLimit;
    public void setUseCoolDownValue(bool state) => useCoolDown = state;
    public void setUseTimeLimitValue(bool state) => useTimeLimit = state;
}
