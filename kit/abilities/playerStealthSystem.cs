/*
 * Switches stealth on and off and tells the rest of the game through two events, with an optional
 * routine that ends it after timeLimit.
 */
namespace Qorvel;

/// <summary>Lets a character be overlooked, for as long as he likes or for a time.</summary>
public class playerStealthSystem : abilityInfo
{
    public bool stealthModeEnabled = true;
    public EventList eventToActivateStealthMode = new(), eventToDeactivateStealthMode = new();

    [RunTime] public bool stealthModeActive;

    Routine endsLater;
    float endsAt;

    /// <summary>
    /// Seconds left, or 0 when no time limit is running.
    /// </summary>
    public override float LimitLeft => endsLater is { IsRunning: true } ? endsAt - Time.Now : 0;

    protected override void OnDisable() => End();

    public override void useAbilityPressDown()
    {
        // A busy character can leave stealth but not enter it; a press that changes nothing
        // doesn't call the use event.
        if (mainPlayerAbilitiesSystem?.playerIsBusy() != true) setStealthModeState(!stealthModeActive);
        else if (stealthModeActive) setStealthModeState(false);
        else return;

        checkUseEventOnUseAbility();
    }

    public override void enableAbility() => stealthModeEnabled = true;
    public override void deactivateAbility() => End();

    public override void disableAbility()
    {
        // Has to come before the flag is cleared, because setStealthModeState returns at once when
        // stealth isn't enabled, and the character would stay hidden.
        End();
        stealthModeEnabled = false;
    }

    void End()
    {
        if (stealthModeActive) setStealthModeState(false);
    }

    public void setStealthModeState(bool state)
    {
        if (!stealthModeEnabled) return;

        stealthModeActive = state;
        // Ending early also stops the timer, which could otherwise cut short a later stealth.
        if (!state) stopSetStealthModeTimeLimit();
        (state ? eventToActivateStealthMode : eventToDeactivateStealthMode).Call();
    }

    /// <summary>It ends after its <see cref="abilityInfo.timeLimit"/>.</summary>
    public void setStealthModeTimeLimit() => StartRoutine(ref endsLater, EndLater());
    public void stopSetStealthModeTimeLimit() => StopRoutine(ref endsLater);

    IEnumerator<Wait> EndLater()
    {
        endsAt = Time.Now + timeLimit;
        yield return Wait.Seconds(timeLimit);
        setStealthModeState(false);
    }
}
