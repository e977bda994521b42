/*
 * Carries out an ability with two routines side by side: PauseMainBehavior keeps the rest of the
 * fight still for the duration, and HoldInput presses, waits and lets go. attackTarget ends both
 * from the use before, then starts them anew. The field held marks a press that is still open, and
 * EndHold closes it one time, whichever way the hold ends.
 */
namespace Qorvel;

/// <summary>An ability from its press to its end.</summary>
public partial class AIAbilitiesSystemBrain
{
    [RunTime] public bool abilityInProcess;

    /// <summary>
    /// Without an abilities system this is false, so HoldInput doesn't wait for one.
    /// </summary>
    bool HearsNoKeys => mainPlayerAbilitiesSystem is { } abilities && (abilities.playerIsBusy() || !abilities.canUseInput());

    /// <summary>Pressed, and to be let go or pressed again; null for none.</summary>
    AIAbilityInfo held;
    Routine abilityCoroutine, pauseMainBehaviorCoroutine;

    public bool isAbilityInProcess() => abilityInProcess;

    /// <summary>At once, wherever its target is.</summary>
    public void setAndActivateAbilityByName(string abilityName)
    {
        setNewAbilityByName(abilityName);
        // The name is compared because setNewAbilityByName leaves the former ability in place when
        // it can't change; that one must not be used in its stead.
        if (currentAIAbilityInfo?.Name == abilityName) UseNow();
    }

    public void attackTarget()
    {
        if (currentAIAbilityInfo is not { } ability) return;

        Log.If(showDebugPrint, "activate ability attack");
        // The former use is closed before the new one begins; otherwise its routine could end the
        // new pause too early, and its open press would be lost when held is overwritten.
        stopPauseMainAttackBehaviorCoroutine();
        stopAbilityInputHoldCoroutine();
        StartRoutine(ref pauseMainBehaviorCoroutine, PauseMainBehavior(ability.abilityDuration));
        if (ability.abilityInputHoldType || ability.abilityInputToggleType)
        {
            StartRoutine(ref abilityCoroutine, HoldInput(ability));
            return;
        }
        if (ability.sendSignalToActivateAbilityEnabled) mainPlayerAbilitiesSystem?.inputSelectAndPressDownNewAbility(ability.Name);
        // An ability that is neither held nor toggled raises just its start: eventOnAbilityEnd
        // comes from EndHold, which needs a held press.
        if (ability.useEventsOnAbility) ability.eventOnAbilityStart.Call();
    }

    IEnumerator<Wait> PauseMainBehavior(float seconds)
    {
        abilityInProcess = true;
        mainFindObjectivesSystem?.setBehaviorStatesPausedState(true);
        yield return Wait.Seconds(seconds);
        ResumeMainBehavior();
    }

    public void stopPauseMainAttackBehaviorCoroutine()
    {
        StopRoutine(ref pauseMainBehaviorCoroutine);
        // A routine that is stopped doesn't reach its own last step, so the fight is set going
        // again here.
        if (abilityInProcess) ResumeMainBehavior();
    }

    void ResumeMainBehavior()
    {
        mainFindObjectivesSystem?.setBehaviorStatesPausedState(false);
        (abilityInProcess, lastTimeAttackActivated) = (false, Time.Now);
    }

    IEnumerator<Wait> HoldInput(AIAbilityInfo ability)
    {
        held = ability;
        if (ability.sendSignalToActivateAbilityEnabled) mainPlayerAbilitiesSystem?.inputSelectAndPressDownNewSeparatedAbility(ability.Name);
        if (ability.useEventsOnAbility) ability.eventOnAbilityStart.Call();
        yield return Wait.Seconds(ability.timeToHoldAndReleaseAbilityInput);
        // whoever reels hears no keys: he lets go as soon as he can
        while (HearsNoKeys && mainPlayerController is { isDead: false }) yield return Wait.Frame;
        // Death breaks the hold off instead of releasing it. Without a mainPlayerController the
        // loop above doesn't wait, and the release is a normal one.
        EndHold(isBrokenOff: mainPlayerController is { isDead: true });
    }

    /// <summary>Breaks it off: what a release would do doesn't happen any more.</summary>
    public void stopAbilityInputHoldCoroutine()
    {
        StopRoutine(ref abilityCoroutine);
        EndHold(isBrokenOff: true);
    }

    void EndHold(bool isBrokenOff)
    {
        if (held is not { } ability) return;

        // Cleared before the calls below, so a listener that stops the attack in its turn finds
        // nothing held and the end isn't told twice.
        held = null;
        if (ability.sendSignalToActivateAbilityEnabled && mainPlayerAbilitiesSystem is { } abilities)
        {
            if (!isBrokenOff) LetGo(ability, abilities);
            else
            {
                abilities.deactivateAbilityByName(ability.Name);
                abilities.abilityInputInUse = false;
                abilities.checkPreviousAbilityActive();
            }
        }
        if (ability.useEventsOnAbility) ability.eventOnAbilityEnd.Call();
    }

    static void LetGo(AIAbilityInfo ability, playerAbilitiesSystem abilities)
    {
        // A held key is let go; a toggled one is pressed a second time, but just while the ability
        // is still active, since that press could otherwise start it again.
        if (ability.abilityInputHoldType) abilities.inputSelectAndPressUpNewSeparatedAbility();
        // it may have ended by itself
        if (ability.abilityInputToggleType && abilities.getAbilityByName(ability.Name) is { abilityCurrentlyActiveFromPressDown: true })
            abilities.inputSelectAndPressDownNewSeparatedAbility(ability.Name);
    }

    public void stopCurrentAttackInProcess()
    {
        stopPauseMainAttackBehaviorCoroutine();
        stopAbilityInputHoldCoroutine();
    }
}
