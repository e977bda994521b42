/*
 * Keeps the invincible flag that CanBeHurtBy reads, and says who may change it. It can be set
 * plainly, for some seconds through the routine BeInvincible, or by an override that counts those
 * who asked for it and outweighs the other two. Receive hands refused blows to
 * NoticeHitWhileInvincible, which may still call events. The time for which blows pass is separate
 * and doesn't touch the flag.
 */
namespace Qorvel;

/// <summary>Times in which nothing hurts, but for harm over time that had begun before.</summary>
public partial class health
{
    public bool invincible;
    /// <summary>A hit just after a dodge, say, is noticed though it does no harm.</summary>
    public bool useEventOnDamageReceivedWithTemporalInvincibility;
    public float maxDelayBetweenDamageReceivedAndInvincibilityStateActive;
    public EventList eventOnDamageReceivedWithTemporalInvincibility = new();
    public bool sendAttackerOnEventDamageReceivedWithTemporalInvincibility;
    public EventList<SceneObject> eventToSendAttackerOnDamageReceivedWithTemporalInvincibility = new();
    public bool useEventsOnInvincibleStateChange;
    public EventList eventOnInvicibleOn = new();
    public EventList eventOnInvicibleOff = new();

    [RunTime] public bool temporalInvincibilityActive, checkEventsOnTemporalInvincibilityActive;
    [RunTime] public float lastTimeCheckEventsOnTemporalInvincibilityActive;
    /// <summary>Holds as long as one of those who asked for it still wants it.</summary>
    [RunTime] public bool overrideInvincibleStateActive;
    [RunTime] public int overrideInvincibleCounter;
    [RunTime] public bool originalInvincibleValue;

    /// <summary>
    /// CanBeHurtBy doesn't look at this, so whoever strikes must ask BlowsPass before sending a
    /// blow.
    /// </summary>
    float blowsPassUntil;
    Routine invincibleDurationCoroutine;

    /// <summary>Nobody strikes him with hands or blades for so many seconds: he lies there, or is getting up. Anything else still hurts.</summary>
    public void LetBlowsPass(float seconds) => blowsPassUntil = Time.Now + seconds;
    public bool BlowsPass => Time.Now < blowsPassUntil;

    public void setInvincibleState(bool state)
    {
        setInvincibleValueState(state);
        // The temporal flags fall only if invincibility really ended; under an override it goes
        // on. The event below likewise follows the flag as it turned out, not the state asked for.
        if (!invincible) temporalInvincibilityActive = checkEventsOnTemporalInvincibilityActive = false;
        checkEventsOnInvicibleStateChange(invincible);
    }

    /// <summary>
    /// While an override holds, asking for false leaves it true.
    /// </summary>
    public void setInvincibleValueState(bool state) => invincible = state || overrideInvincibleStateActive;

    public void enableOverrideAndActivateInvincibleState()
    {
        overrideInvincibleStateActive = invincible = true;
        // Each call needs its own release. After two calls the count is 2: the first release
        // leaves 1 and nothing changes, the second reaches 0 and ends it.
        overrideInvincibleCounter++;
        checkEventsOnInvicibleStateChange(true);
    }

    public void disableOverrideAndActivateInvincibleState()
    {
        // Held at 0, so that a release too many can't swallow the next request.
        overrideInvincibleCounter = Math.Max(overrideInvincibleCounter - 1, 0);
        if (overrideInvincibleCounter > 0) return;

        // Must be lowered first, or setInvincibleValueState would keep invincible true.
        overrideInvincibleStateActive = false;
        setInvincibleState(false);
    }

    public void checkEventsOnInvicibleStateChange(bool state)
    {
        if (useEventsOnInvincibleStateChange) (state ? eventOnInvicibleOn : eventOnInvicibleOff).Call();
    }

    public void setInvincibleStateDuration(float invincibleDuration)
    {
        // Running harm over time would let blows through the invincibility, so it is ended first.
        // The method below leaves it running, for callers who want that.
        stopDamageOverTime();
        setInvincibleStateDurationWithoutDisableDamageOverTime(invincibleDuration);
    }

    public void setInvincibleStateDurationWithoutDisableDamageOverTime(float invincibleDuration) =>
        StartRoutine(ref invincibleDurationCoroutine, BeInvincible(invincibleDuration));

    /// <summary>
    /// Ends the countdown only. What follows the wait in BeInvincible isn't run, so the flags stay
    /// as they are until another call changes them.
    /// </summary>
    public void stopSetInvincibleStateDurationCoroutine() => StopRoutine(ref invincibleDurationCoroutine);

    public void setCheckEventsOnTemporalInvincibilityActiveState(bool state)
    {
        checkEventsOnTemporalInvincibilityActive = state;
        // Starts the span in which a refused hit is noticed; lowering the state leaves the time as
        // it was.
        if (state) lastTimeCheckEventsOnTemporalInvincibilityActive = Time.Now;
    }

    IEnumerator<Wait> BeInvincible(float seconds)
    {
        setInvincibleValueState(true);
        temporalInvincibilityActive = true;
        checkEventsOnInvicibleStateChange(invincible);
        yield return Wait.Seconds(seconds);

        // Goes back to the value kept as original, not to the one from before the call, and an
        // override still outweighs it.
        setInvincibleValueState(originalInvincibleValue);
        temporalInvincibilityActive = checkEventsOnTemporalInvincibilityActive = false;
        checkEventsOnInvicibleStateChange(invincible);
    }

    void NoticeHitWhileInvincible(SceneObject attacker)
    {
        if (dead || !useEventOnDamageReceivedWithTemporalInvincibility || !invincible || !temporalInvincibilityActive
            || !checkEventsOnTemporalInvincibilityActive) return;
        // With a delay of .5 and the check raised at second 10, a hit at 10.3 is noticed and one
        // at 10.5 is not.
        if (Time.Now >= lastTimeCheckEventsOnTemporalInvincibilityActive + maxDelayBetweenDamageReceivedAndInvincibilityStateActive) return;

        eventOnDamageReceivedWithTemporalInvincibility.Call();
        if (sendAttackerOnEventDamageReceivedWithTemporalInvincibility) eventToSendAttackerOnDamageReceivedWithTemporalInvincibility.Call(attacker);
    }
}
