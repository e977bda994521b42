/*
 * Casts spells from a list, one at a press, while the system is switched on for its character.
 * useMagicSpell checks whether he may cast, finds the next enabled spell, pays its energy, moves
 * the index on and starts two routines: Cast for the movement and duration, TakeEffect for the
 * delayed effect. attackInProcess, begun and ended tell later presses whether they come too early.
 * enableOrDisableMagicSystem has to switch the system on first; switching it off breaks off what
 * is going on and gives back his strafe settings.
 */
namespace Qorvel;

/// <summary>Spells that follow one another at each press, each with a movement of its own and its energy.</summary>
public class magicSpellActionSystem : Behaviour
{
    public bool magicSystemEnabled = true;
    public List<magicSpellActionInfo> magicSpellActionInfoList = [];
    /// <summary>Seconds after the last one in which the row begins again.</summary>
    public bool resetIndexIfNotAttackAfterDelay;
    /// <summary>
    /// Counted from the end of the last spell, not from its beginning.
    /// </summary>
    public float delayToResetIndexAfterAttack;
    /// <summary>Whoever casts names a kind, and gets its next spell.</summary>
    public bool useAttackTypes;
    public bool useRandomAttackIndex;
    /// <summary>
    /// Off, and without kinds, the same spell comes at each press until the index is moved by other
    /// means.
    /// </summary>
    public bool useNextMagicSpellOnListForNextAttackEnabled = true;
    public bool avoidActivateAbilityIfAnotherInProcessEnabled = true;
    public bool useEnergyOnMagic;
    public float generalEnergyUseMultiplier = 1;

    /// <summary>How its caster goes, stands and crouches meanwhile.</summary>
    public bool useStrafeMode;
    public int strafeIDUsed;
    public bool setPreviousStrafeModeOnDisableMagicSystem;
    public bool activateStrafeModeOnLockOnTargetActive, deactivateStrafeModeOnLockOnTargetDeactivate;
    public bool toggleStrafeModeIfRunningActive;
    public bool setNewCrouchID;
    public int crouchIDUsed;

    public bool useEventsOnAttack;
    public EventList eventOnAttackStart = new(), eventOnAttackEnd = new();
    public bool useEventsOnEnableDisableMagicSystem;
    public EventList eventOnEnableMagicSystem = new(), eventOnDisableMagicSystem = new();
    public bool showDebugPrint;

    public otherPowers mainOtherPowers;
    public playerController mainPlayerController;
    public remoteEventSystem mainRemoteEventSystem;

    [RunTime] public bool magicSystemActive, attackInProcess;
    [RunTime] public int currentAttackIndex;
    [RunTime] public magicSpellActionInfo currentMagicSpellActionInfo;

    /// <summary>Seconds between two of the same spell, where a kind has no other.</summary>
    const float Pause = .4f;

    /// <summary>
    /// How he strafed before the system was switched on; the ID is null while there is nothing to
    /// give back.
    /// </summary>
    bool previousStrafeMode;
    int? previousStrafeID;
    /// <summary>
    /// Negative infinity lies before any time plus any pause, so the first spell is never held back
    /// by them.
    /// </summary>
    float begun = float.NegativeInfinity, ended = float.NegativeInfinity;
    /// <summary>
    /// Kept apart because the effect has its own delay and may come before or after the end of the
    /// movement.
    /// </summary>
    Routine casts, takesEffect;

    protected override void OnDisable()
    {
        if (magicSystemActive) enableOrDisableMagicSystem(false);
    }

    public void enableOrDisableMagicSystem(bool state)
    {
        if (!magicSystemEnabled || state == magicSystemActive || mainPlayerController is null) return;

        // Changed before the events are called, so that a listener already finds the new state,
        // and asking for it again does nothing.
        magicSystemActive = state;
        if (useEventsOnEnableDisableMagicSystem) (state ? eventOnEnableMagicSystem : eventOnDisableMagicSystem).Call();
        mainOtherPowers?.enableOrDisablePowersInfoPanel(state);
        var who = mainPlayerController;
        if (state)
        {
            (previousStrafeMode, previousStrafeID) = (who.strafeModeActive, who.currentStrafeID);
            who.activateOrDeactivateStrafeMode(useStrafeMode);
            who.setCurrentStrafeIDValue(strafeIDUsed);
        }
        else
        {
            if (setPreviousStrafeModeOnDisableMagicSystem) who.activateOrDeactivateStrafeMode(previousStrafeMode);
            else who.setOriginalLookAlwaysInCameraDirectionState();
            if (previousStrafeID is { } before) who.setCurrentStrafeIDValue(before);
            previousStrafeID = null;
            // Comes after magicSystemActive is off, so an end event that asks for another spell
            // gets none.
            BreakOff();
        }
        if (toggleStrafeModeIfRunningActive) who.setDisableStrafeModeExternallyIfIncreaseWalkSpeedActiveState(state);
        if (setNewCrouchID) who.setCurrentCrouchIDValue(state ? crouchIDUsed : 0);
    }

    /// <summary>What has begun has no effect any more.</summary>
    void BreakOff()
    {
        // Both routines stop first; as Cast then never reaches its own end, resumeState is called
        // here in its place, and only if a spell was going on.
        stopActivateMagicSpellAction();
        stopActivateMagicSpellEvent();
        if (attackInProcess) resumeState();
    }

    /// <param name="magicTypeName">Matters only to those with kinds.</param>
    public void useMagicSpell(string magicTypeName)
    {
        if (!magicSystemActive || !canUseInput() || mainPlayerController is { isDead: true }) return;
        // Holds for the next spell whichever it is: with a delay of 1.5, one begun at 10 refuses
        // others until 11.5.
        if (currentMagicSpellActionInfo is { } last && Time.Now < begun + last.minDelayBeforeNextAttack) return;
        if (attackInProcess && avoidActivateAbilityIfAnotherInProcessEnabled)
        {
            Log.If(showDebugPrint, "attack in process, cancelling");
            return;
        }
        // If the last one ended at 20 and the delay is 3, a press at 23.5 begins with the first
        // spell again.
        if (!attackInProcess && resetIndexIfNotAttackAfterDelay && Time.Now > ended + delayToResetIndexAfterAttack) currentAttackIndex = 0;
        // The pause for a lone spell is asked first; then a kind with nothing enabled, or an empty
        // list, ends it here before energy is spent.
        if (useAttackTypes && IsSameAgain(magicTypeName) || Next(magicTypeName) is not { } spell) return;

        float cost = useEnergyOnMagic ? spell.energyAmountUsed * generalEnergyUseMultiplier : 0;
        // Too little energy refuses the cast before the current spell or the routines change.
        // Without mainOtherPowers the comparison with false fails, and the cast goes on.
        if (cost > 0 && mainOtherPowers?.HasEnergy(cost) == false) return;
        if (cost > 0) mainOtherPowers?.usePowerBar(cost);
        currentMagicSpellActionInfo = spell;
        // Next may have skipped some: with the index at 1 and that spell disabled, 2 is cast, and
        // the row has to go on from 2.
        currentAttackIndex = magicSpellActionInfoList.IndexOf(spell);
        // With kinds the index moves on regardless, as Next would otherwise find the same spell of
        // that kind again.
        if (useAttackTypes || useNextMagicSpellOnListForNextAttackEnabled) setNextAttackIndex();
        StartRoutine(ref casts, Cast(spell));
        StartRoutine(ref takesEffect, TakeEffect(spell));
    }

    bool IsSameAgain(string kind)
    {
        // Disabled ones don't count, so a kind becomes subject to the pause when all but one of
        // its spells are switched off.
        if (magicSpellActionInfoList.Count(spell => spell.magicEnabled && spell.magicTypeName == kind) != 1) return false;

        // The .4 seconds run from the end of the last completed spell, of whatever kind.
        bool again = attackInProcess && currentMagicSpellActionInfo?.magicTypeName == kind || Time.Now < ended + Pause;
        Log.If(showDebugPrint && again, "just one attack type available and it is in process, avoiding to play it again");
        return again;
    }

    magicSpellActionInfo Next(string kind)
    {
        int count = magicSpellActionInfoList.Count;
        // Goes round the list once from the current index: with 4 spells and index 3 it tries 3,
        // 0, 1, 2. An empty list never enters the loop, so there is no division by zero.
        for (int i = 0; i < count; i++)
            if (magicSpellActionInfoList[(currentAttackIndex + i) % count] is { magicEnabled: true } spell && (!useAttackTypes || spell.magicTypeName == kind))
                return spell;
        return null;
    }

    IEnumerator<Wait> Cast(magicSpellActionInfo spell)
    {
        if (useEventsOnAttack) eventOnAttackStart.Call();
        (begun, attackInProcess) = (Time.Now, true);
        // Remote events and the custom action come at the beginning; what waits for
        // delayToActiveEvent is left to TakeEffect.
        if (spell.useRemoteEvent)
            foreach (string name in spell.remoteEventNameList) mainRemoteEventSystem?.callRemoteEvent(name);
        if (spell.useCustomAction) mainPlayerController.activateCustomAction(spell.customActionName);
        yield return Wait.Seconds(spell.attackDuration);

        // Set only here, so a spell that was broken off doesn't count as the last one for the
        // pauses.
        ended = Time.Now;
        resumeState();
    }

    /// <summary>
    /// Keeps hold of the spell it was given, so the effect is the right one even if another has
    /// become current meanwhile.
    /// </summary>
    static IEnumerator<Wait> TakeEffect(magicSpellActionInfo spell)
    {
        yield return Wait.Seconds(spell.delayToActiveEvent);
        spell.eventOnMagicUsed.Call();
    }

    /// <summary>
    /// Frees the way for the next spell; called when the duration is over, or by BreakOff.
    /// </summary>
    public void resumeState()
    {
        attackInProcess = false;
        if (useEventsOnAttack) eventOnAttackEnd.Call();
    }

    public void inputSetNextOrPreviousAttackIndex(bool useNextAttack)
    {
        if (!magicSystemActive || !canUseInput()) return;

        if (useNextAttack) setNextAttackIndex();
        else setPreviousAttackIndex();
    }

    public void setNextAttackIndex() => Step(1);
    public void setPreviousAttackIndex() => Step(-1);

    void Step(int by)
    {
        int count = magicSpellActionInfoList.Count;
        // Adding the count keeps a step back from going below zero: index 0 of 4 gives (0 - 1 + 4)
        // % 4 = 3. At random the direction doesn't matter.
        if (count > 0) currentAttackIndex = useRandomAttackIndex ? Chance.Range(0, count) : (currentAttackIndex + by + count) % count;
    }

    public void enableMagicByName(string magicName) => enableOrDisableMagicByName(magicName, true);
    public void disableMagicByName(string magicName) => enableOrDisableMagicByName(magicName, false);

    public void enableOrDisableMagicByName(string magicName, bool state)
    {
        // Changes the first spell of that name; an unknown name changes nothing.
        if (magicSpellActionInfoList.Find(spell => spell.Name == magicName) is { } spell) spell.magicEnabled = state;
    }

    /// <summary>
    /// Without a controller there is no input, though playerIsBusy then says false as well.
    /// </summary>
    public bool canUseInput() => mainPlayerController is { } who && !who.playerIsBusy();
    public bool playerIsBusy() => mainPlayerController?.playerIsBusy() == true;

    public void checkLookAtTargetActiveState()
    {
        // Follows the look both ways: it also ends strafing if he looks at no target when this is
        // called.
        if (magicSystemActive && activateStrafeModeOnLockOnTargetActive)
            mainPlayerController.activateOrDeactivateStrafeMode(mainPlayerController.isPlayerLookingAtTarget());
    }

    public void checkLookAtTargetDeactivateState()
    {
        if (magicSystemActive && deactivateStrafeModeOnLockOnTargetDeactivate) mainPlayerController.activateOrDeactivateStrafeMode(false);
    }

    /// <summary>
    /// Leaves attackInProcess as it is, so resumeState has to follow, as in BreakOff.
    /// </summary>
    public void stopActivateMagicSpellAction() => StopRoutine(ref casts);
    public void stopActivateMagicSpellEvent() => StopRoutine(ref takesEffect);

    public class magicSpellActionInfo
    {
        public string Name = "";
        public bool magicEnabled = true;
        /// <summary>
        /// Compared exactly with the name given to useMagicSpell, and only if useAttackTypes is on.
        /// </summary>
        public string magicTypeName = "";
        /// <summary>
        /// Multiplied by generalEnergyUseMultiplier: 20 at .5 costs 10. Zero casts without asking
        /// for energy.
        /// </summary>
        public float energyAmountUsed;
        /// <summary>Seconds that it goes on, and from its beginning to the next one's.</summary>
        public float attackDuration, minDelayBeforeNextAttack;
        public bool useCustomAction;
        public string customActionName = "";
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
        /// <summary>Seconds until it does something.</summary>
        public float delayToActiveEvent;
        public EventList eventOnMagicUsed = new();
    }
}
