/*
 * Runs a melee blow from the request to its end. activateGrabbedObjectMeleeAttack passes the
 * request through MayStrike and Refusal, lets Choose pick a record from the weapon's list, loads
 * the hit triggers and starts the Strike routine. Strike lowers a block, sets attackInProcess,
 * waits out the length of the blow and calls resumeState, which clears the flag again;
 * disableCurrentAttackInProcess reaches the same end early. Delays are reckoned from two time
 * stamps, the start and the end of the last blow, and blockActivePreviously carries a held block
 * across the attack.
 */
using static Qorvel.grabPhysicalObjectMeleeAttackSystem;

namespace Qorvel;

/// <summary>Which attack comes next, whether it may, and how long it lasts.</summary>
/// <remarks>The records of attacks belong to the weapon, and often to many weapons. How far an attack has come is known here alone.</remarks>
public partial class grabbedObjectMeleeAttackSystem
{
    /// <summary>Attacks are chosen by the name of their type.</summary>
    public bool useAttackTypes;
    public List<string> meleeAttackTypes = [];
    /// <summary>
    /// Bars strikes in the air before an attack is even chosen. When it is false, the flag of the
    /// same name on the chosen attack decides.
    /// </summary>
    public bool playerOnGroundToActivateAttack = true;
    public float generalAttackDamageMultiplier = 1;
    public bool useStaminaOnAttackEnabled = true;
    public string attackStaminaStateName = "Melee Attack With Grabbed Object";
    /// <summary>
    /// Scales the stamina cost of an attack. At zero or below, attackInputPausedForStamina no
    /// longer refuses one.
    /// </summary>
    public float generalStaminaUseMultiplier = 1;
    /// <summary>
    /// The second flag gives attacks without an offset of their own the weapon's common one, even
    /// when the weapon does not ask for that.
    /// </summary>
    public bool useMatchTargetSystemOnAttack, ignoreAttackSettingToMatchTarget;

    public bool useEventsOnAttack;
    public EventList eventOnAttackStart = new(), eventOnAttackEnd = new();
    public bool useEventsOnAttackCantBeBlocked;
    public EventList eventOnAttackCantBeBlocked = new();

    /// <summary>
    /// Set by Strike only after the wait for a cancelled block; until then
    /// cancellingBlockStateToAttackInProcess stands for the coming attack. resumeState clears both.
    /// </summary>
    [RunTime] public bool attackInProcess;
    /// <summary>The one that goes on, or was the last.</summary>
    [RunTime] public attackInfo currentAttackInfo;
    /// <summary>
    /// Both are settled when the attack is accepted, so landing halfway does not change its length.
    /// </summary>
    [RunTime] public bool attackActivatedOnAir, currentAttackCanBeBlocked = true;
    [RunTime] public bool meleeAttackInputPaused, attackInputPausedForStamina;
    /// <summary>For each type, how many attacks of it the weapon in the hand has.</summary>
    [RunTime] public List<int> meleeAttackTypesAmount = [];
    /// <summary>Of the next attack.</summary>
    [RunTime] public int currentAttackIndex;
    /// <summary>Of the next attack for who strikes by numbers.</summary>
    [RunTime] public int currentAttackByIndex;
    /// <summary>
    /// The first is stamped when a blow starts, the second when it ends or is broken off. The third
    /// is back at zero once resumeState has run.
    /// </summary>
    [RunTime] public float lastTimeAttackActive, lastTimeAttackComplete, currentWaitTimeToNextAttack;
    [RunTime] public bool ignoreTimeToPlayNextAttackActive, cancellingBlockStateToAttackInProcess;

    bool originalUseMatchTargetSystemOnAttack;
    Routine attackCoroutine, pauseMeleeAttackInputCoroutine;

    /// <summary>Dead, or lying on the ground.</summary>
    bool IsDown => mainPlayerController is { isDead: true };
    /// <summary>
    /// Also vouches that currentMeleeWeapon is not null, which Refusal, Choose and Prepare rely on
    /// without asking again.
    /// </summary>
    bool MayStrike =>
        grabbedObjectMeleeAttackActive && currentMeleeWeapon != null && !meleeAttackInputPaused && canUseWeaponsInput() && !objectThrown && !cuttingModeActive;

    public void activateGrabbedObjectMeleeAttack(string attackType)
    {
        Log.If(showDebugPrint, "input activated");
        // Without a controller the character counts as standing on the ground.
        bool onAir = mainPlayerController is { playerOnGround: false };
        if (!MayStrike || IsDown || onAir && playerOnGroundToActivateAttack) return;

        if (Refusal() is { } reason)
        {
            Log.If(showDebugPrint, reason);
            return;
        }

        BeginAgainAfterLongRest();
        int chosen = Choose(attackType);
        if (chosen < 0) return;

        var attack = currentMeleeWeapon.attackInfoList[chosen];
        if (onAir && attack.playerOnGroundToActivateAttack)
        {
            Log.If(showDebugPrint, "cancel attack on air");
            // Choose has already moved the index on. Putting it back keeps this attack next in
            // line for when the character has landed.
            currentAttackIndex = chosen;
            return;
        }

        currentAttackInfo = attack;
        attackActivatedOnAir = onAir;
        currentWaitTimeToNextAttack = attack.minDelayBeforeNextAttack;
        if (useStaminaOnAttackEnabled && currentMeleeWeapon.objectUsesStaminaOnAttacks)
            mainStaminaSystem?.activeStaminaStateWithCustomAmount(attackStaminaStateName, generalStaminaUseMultiplier * attack.staminaUsedOnAttack,
                attack.customRefillStaminaDelayAfterUse);

        // Must come before Prepare, which passes this result on to the hit triggers.
        currentAttackCanBeBlocked = CanBeBlocked(attack, chosen);
        Prepare(currentHitCombat, attack, chosen);
        Prepare(dualWieldHitCombat, attack, chosen);
        if (!currentAttackCanBeBlocked && useEventsOnAttackCantBeBlocked) eventOnAttackCantBeBlocked.Call();
        // An attack may replace one still going on, so the windows of the earlier one are stopped
        // here; Strike starts them anew for its own.
        StopWindows();
        StartRoutine(ref attackCoroutine, Strike(attack));
    }

    /// <returns>Why there is no attack now; null when nothing is against it.</returns>
    string Refusal()
    {
        var weapon = currentMeleeWeapon;
        // Counted from the start of the last blow, not from its end. With a minimum delay of 0.5
        // and a blow begun at 10, requests are refused until 10.5.
        float sinceLast = Time.Now - lastTimeAttackActive;
        // The first reason that applies wins. Before the very first attack currentAttackInfo is
        // null, so the last comparison is false and refuses nothing.
        return cancellingBlockStateToAttackInProcess ? "cancelling block to start attack in process"
            : attackInputPausedForStamina && generalStaminaUseMultiplier > 0 ? "Not enough stamina, cancelling attack"
            : !weapon.attacksEnabled ? "Attacks not enabled, cancelling attack"
            : weapon.keepGrabbedObjectState ? "Melee weapon is in keep state, cancelling attack"
            : weapon.onlyAttackIfNoPreviousAttackInProcess && attackInProcess ? "attack already in process, cancelling attack"
            : sinceLast < weapon.minDelayBetweenAttacks ? "Min delay between attacks in process, cancelling attack"
            : !weapon.onlyAttackIfNoPreviousAttackInProcess && !ignoreTimeToPlayNextAttackActive && sinceLast < currentAttackInfo?.minDelayBeforeNextAttack
                ? "Min wait before next attack in process, cancelling attack"
            : null;
    }

    void BeginAgainAfterLongRest()
    {
        var weapon = currentMeleeWeapon;
        // With an end at 10 and a delay of 2, the series goes on up to and including 12 and starts
        // from the first attack after that.
        if (!weapon.resetIndexIfNotAttackAfterDelay || attackInProcess || Time.Now <= lastTimeAttackComplete + weapon.delayToResetIndexAfterAttack) return;

        Log.If(showDebugPrint, "Reseting attack index as min time to reset has been reached");
        currentAttackIndex = 0;
    }

    /// <returns>Its number in the weapon's list, or -1.</returns>
    int Choose(string attackType)
    {
        const float BeforeTheSame = .4f;

        var attacks = currentMeleeWeapon.attackInfoList;
        // The count must be above zero before the loop below runs, since with types in use that
        // loop ends only on a fitting attack.
        int fitting = useAttackTypes ? attacks.Count(attack => attack.attackType == attackType) : attacks.Count;
        if (fitting == 0) return -1;

        // With a single attack of the type, a repeated press would only restart the same blow. It
        // is refused while that blow lasts and for 0.4 seconds after its end.
        if (useAttackTypes && fitting == 1 && currentAttackInfo?.attackType == attackType
            && (attackInProcess || Time.Now < lastTimeAttackComplete + BeforeTheSame))
        {
            Log.If(showDebugPrint, "just one attack type available and it is in process, avoiding to play it again");
            return -1;
        }

        // it may be that of a weapon with more attacks
        if (currentAttackIndex >= attacks.Count) currentAttackIndex = 0;
        int chosen;
        do
        {
            // The index is moved on at once, so it always points past the attack that was taken.
            // For types a, b, a with the index at 1, a request for a skips 1, takes 2 and leaves 0
            // for the next time. In random order it draws until the type fits.
            chosen = currentAttackIndex;
            setNextAttackIndex();
        }
        while (useAttackTypes && attacks[chosen].attackType != attackType);
        return chosen;
    }

    public void setNextAttackIndex()
    {
        // Without a weapon or attacks the index stays as it is, which also avoids a remainder by
        // zero. In a list of three, 2 is followed by 0.
        int count = currentMeleeWeapon?.getAttackListCount() ?? 0;
        if (count > 0) currentAttackIndex = currentMeleeWeapon.useRandomAttackIndex ? Chance.Range(0, count) : (currentAttackIndex + 1) % count;
    }

    /// <summary>
    /// An attack is unblockable by its own flag or through the kind of weapon. There an empty list
    /// means all attacks, while a list of 0 and 2 leaves attack 1 blockable.
    /// </summary>
    bool CanBeBlocked(attackInfo attack, int number) => !attack.attackCantBeBlocked &&
        !(currentGrabbedWeaponInfo is { attacksCantBeBlocked: true, attackIDCantBeBlockedList: var numbers }
            && (numbers.Count == 0 || numbers.Contains(number)));

    void Prepare(hitCombat trigger, attackInfo attack, int number)
    {
        // Either trigger may be missing, for instance the second one when the weapon is not
        // wielded in pairs.
        if (trigger == null) return;

        // The three factors multiply: damage 10, general 1.5 and the weapon's own 2 give 30.
        trigger.setNewHitDamage(attack.attackDamage * generalAttackDamageMultiplier * currentMeleeWeapon.ownDamageMultiplier);
        // The trigger is used for one attack after another, so force and mode are written even
        // when this attack has none; otherwise those of the last would linger.
        trigger.setCustomForceAmount(attack.useForceToApplyOnImpact ? attack.forceToApplyOnImpact : 0);
        if (attack.useForceToApplyOnImpact) trigger.setCustomForceMode(attack.forceModeToApplyOnImpact);
        else trigger.removeCustomForceMode();
        trigger.setTriggerId(number);
        trigger.setCustomDamageCanBeBlockedState(currentAttackCanBeBlocked);
    }

    /// <summary>
    /// Every wait here is a point where the character may have died or lost the weapon, so both are
    /// checked again after it before the weapon is used.
    /// </summary>
    IEnumerator<Wait> Strike(attackInfo attack)
    {
        if (blockActive)
        {
            // Lowering the block does not touch blockActivePreviously. It is set here so that the
            // block comes back after the blow.
            setBlockActiveState(false);
            blockActivePreviously = true;
        }
        if (canCancelBlockToStartAttackActive)
        {
            Log.If(showDebugPrint, "cancel block");
            // Holds the animator switch for 0.3 seconds before the blow starts. Meanwhile Refusal
            // turns further requests down.
            CancelBlockReaction(true);
            yield return Wait.Seconds(.3f);
            // the attack before may still go on
            if (IsDown || currentMeleeWeapon == null)
            {
                disableCurrentAttackInProcess();
                yield break;
            }
            CancelBlockReaction(false);
        }

        ComeCloser(attack);
        (lastSurfaceDetecetedIndex, lastTimeSurfaceAudioPlayed) = (-1, 0);
        (attackInProcess, lastTimeAttackActive) = (true, Time.Now);
        mainPlayerController?.setMeleeAttackInProcessState(true);
        LetHandsGrab();
        checkEventsOnAttack(true);
        CallRemoteEvents(attack);
        if (attack.useCustomAction && !attack.ignoreAttackAnimationAndDamageTrigger)
        {
            mainPlayerController?.activateCustomAction(attack.customActionName);
            Log.If(showDebugPrint, $"attack activated :{mainPlayerController?.getCurrentActionName()}");
        }
        // what was called may have ended it already
        if (!attackInProcess) yield break;

        StartWindows();
        float end = Time.Now + LengthOf(attack);
        // At least one frame passes, even for an attack of no length. A damage trigger still in
        // process holds the attack open beyond its time.
        do yield return Wait.Frame;
        while (!IsDown && currentMeleeWeapon != null && (Time.Now < end || damageTriggerInProcess));

        if (IsDown || currentMeleeWeapon == null)
        {
            disableCurrentAttackInProcess();
            yield break;
        }

        lastTimeAttackComplete = Time.Now;
        // Runs before the wait for the block below, so that the character is already free to
        // strike again during it.
        resumeState();
        Log.If(showDebugPrint, "end of attack");
        // If the block is paused, the wish is kept, and the routine that pauses blocking for a
        // time takes it up when it ends.
        if (!blockActivePreviously || blockInputPaused) yield break;

        yield return Wait.Seconds(ResumesAfter);
        // the button may have been let go meanwhile
        if (!blockActivePreviously || blockInputPaused || IsDown) yield break;

        // Cleared first because inputActivateBlock sets it again should another attack be in
        // process.
        blockActivePreviously = false;
        inputActivateBlock();
    }

    float LengthOf(attackInfo attack)
    {
        var (duration, speed) = attackActivatedOnAir ? (attack.attackDurationOnAir, attack.attackAnimationSpeedOnAir)
            : (attack.attackDuration, attack.attackAnimationSpeed);
        // A duration of 1.2 at speed 1.5 lasts 0.8 seconds. A speed of zero or less gives no
        // length rather than a division by zero.
        return speed > 0 ? duration / speed : 0;
    }

    /// <summary>
    /// Keeps the animator switch and the flag in step. Switching off also uses up the permission,
    /// so each one serves a single attack.
    /// </summary>
    void CancelBlockReaction(bool state)
    {
        mainAnimator?.SetBool(cancelBlockReactionStateName, state);
        cancellingBlockStateToAttackInProcess = state;
        if (!state) canCancelBlockToStartAttackActive = false;
    }

    void ComeCloser(attackInfo attack)
    {
        // Never in the air. On the ground the attack's own offset goes before the common one of
        // the weapon.
        if (!useMatchTargetSystemOnAttack || attackActivatedOnAir) return;

        if (attack.useMatchPositionSystem) mainMatchPlayerToTargetSystem?.activateMatchPosition(attack.matchPositionOffset);
        else if (currentMeleeWeapon.useMatchPositionSystemOnAllAttacks || ignoreAttackSettingToMatchTarget)
            mainMatchPlayerToTargetSystem?.activateMatchPosition(currentMeleeWeapon.matchPositionOffsetOnAllAttacks);
    }

    void CallRemoteEvents(attackInfo attack)
    {
        // The weapon has the last word on whether the attack's remote events are called at all.
        if (mainRemoteEventSystem == null || !currentMeleeWeapon.CallsRemoteEvents(attack)) return;

        foreach (string name in attack.remoteEventNameList) mainRemoteEventSystem.callRemoteEvent(name);
        if (attack.useRemoteEventWithString) mainRemoteEventSystem.callRemoteEventWithString(attack.remoteEventWithStringName, attack.remoteEventString);
    }

    /// <summary>Breaks the attack off, and whatever keeps the weapon from flying.</summary>
    public void disableCurrentAttackInProcess()
    {
        // Covers the wait for a cancelled block too, when attackInProcess may still be false.
        if (attackInProcess || cancellingBlockStateToAttackInProcess)
        {
            // Read now, because resumeState clears attackInProcess. The event itself comes last,
            // so its listeners find the attack already ended.
            bool told = attackInProcess && currentAttackInfo.useEventOnCancelAttack;
            stopActivateGrabbedObjectMeleeAttackCoroutine();
            lastTimeAttackComplete = Time.Now;
            blockActivePreviously = false;
            resumeState();
            if (told) currentAttackInfo.eventOnCancelAtatck.Call();
        }
        // Only a throw whose weapon is not yet away can be called off here.
        if (objectThrown && Thrower is { IsAway: false } thrower) thrower.cancelThrowObject();
    }

    /// <summary>Ends the attack: the weapon hurts nobody, and is what it was before.</summary>
    public void resumeState()
    {
        // Noted before the flag is cleared, so that the end event is called only if a blow had
        // really begun.
        bool struck = attackInProcess;
        if (cancellingBlockStateToAttackInProcess) CancelBlockReaction(false);
        (attackInProcess, currentWaitTimeToNextAttack) = (false, 0);
        mainPlayerController?.setMeleeAttackInProcessState(false);
        StopWindows();
        // Has to follow the clearing of attackInProcess, which would otherwise keep the hands
        // paused.
        LetHandsGrab();
        if (struck) checkEventsOnAttack(false);
    }

    /// <summary>
    /// Stops the routine alone. The flags and windows of the attack stay until resumeState is
    /// called.
    /// </summary>
    public void stopActivateGrabbedObjectMeleeAttackCoroutine() => StopRoutine(ref attackCoroutine);

    public void checkEventsOnAttack(bool state)
    {
        if (useEventsOnAttack) (state ? eventOnAttackStart : eventOnAttackEnd).Call();
    }

    public void activateGrabbedObjectMeleeAttackByIndex()
    {
        if (!grabbedObjectMeleeAttackActive || meleeAttackInputPaused || currentMeleeWeapon is not { attackInfoList: { Count: > 0 } attacks }) return;

        // The remainder brings a number left from a longer list back into range. With three
        // attacks, number 2 is used and 0 comes next, and the number moves on even if the attack
        // is then refused.
        int index = currentAttackByIndex % attacks.Count;
        currentAttackByIndex = (index + 1) % attacks.Count;
        // Only the type is handed on. Choose still picks by currentAttackIndex, so the blow struck
        // need not be the one with this number.
        activateGrabbedObjectMeleeAttack(attacks[index].attackType);
    }

    public void resetCurrentAttackByIndex() => currentAttackByIndex = 0;

    public void activateNextAttackIgnoringWaitingTimes()
    {
        if (!carryingObject || !attackInProcess || string.IsNullOrEmpty(currentAttackInfo.attackType)) return;

        // Lifts just the wait that the last attack asks for; every other refusal still holds.
        // Refusal runs within the call, so the flag can be dropped right after it.
        ignoreTimeToPlayNextAttackActive = true;
        activateGrabbedObjectMeleeAttack(currentAttackInfo.attackType);
        ignoreTimeToPlayNextAttackActive = false;
    }

    /// <summary>
    /// A wait of zero means that no attack is holding the next one back. For a start at 5 and a
    /// wait of 0.4, the answer is true again after 5.4.
    /// </summary>
    public bool canActivateAttack() => currentWaitTimeToNextAttack == 0 || Time.Now > lastTimeAttackActive + currentWaitTimeToNextAttack;
    public bool canUseWeaponsInput() => !playerIsBusy() && mainPlayerController is not { closeCombatAttackInProcess: true };
    public bool playerIsBusy() => mainPlayerController?.playerIsBusy() ?? false;

    /// <summary>No attacks for some seconds.</summary>
    public void disableMeleeAttackInputPausedStateWithDuration(float pauseDuration) =>
        StartRoutine(ref pauseMeleeAttackInputCoroutine, PauseInput(pauseDuration));
    /// <summary>The pause stays.</summary>
    public void stopDisableMeleeAttackInputPausedStateWithDurationCoroutine() => StopRoutine(ref pauseMeleeAttackInputCoroutine);

    IEnumerator<Wait> PauseInput(float seconds)
    {
        meleeAttackInputPaused = true;
        mainGrabObjects?.setGrabObjectsInputPausedState(true);
        yield return Wait.Seconds(seconds);
        (meleeAttackInputPaused, pauseMeleeAttackInputCoroutine) = (false, null);
        // The routine field is emptied before this, since LetHandsGrab keeps the hands paused
        // while that routine runs.
        LetHandsGrab();
    }

    void StopAttacking()
    {
        disableCurrentAttackInProcess();
        // Only a timed pause is lifted. One set through setMeleeAttackInputPausedState, with no
        // routine behind it, stays.
        if (pauseMeleeAttackInputCoroutine is null) return;

        stopDisableMeleeAttackInputPausedStateWithDurationCoroutine();
        meleeAttackInputPaused = false;
        LetHandsGrab();
    }

    /// <summary>Unless something still speaks against it.</summary>
    internal void LetHandsGrab() => mainGrabObjects?.setGrabObjectsInputPausedState(
        attackInProcess || blockPausedForTime || pauseMeleeAttackInputCoroutine is { IsRunning: true } || HoldsOnlyShield
            || Thrower is { objectThrown: true, disableDropObjectWhenThrownOrReturning: true });

    public void inputSetPressDownState()
    {
        // The button is heard only when a strike would be allowed, whereas setPressDownState can
        // be called directly without that check.
        if (MayStrike) setPressDownState();
    }

    public void inputSetPressUpState()
    {
        if (MayStrike) setPressUpState();
    }

    public void setPressDownState()
    {
        if (currentMeleeWeapon != null && currentGrabbedWeaponInfo is { useEventsOnPressDownState: true } kind) kind.eventOnPressDownState.Call();
    }

    public void setPressUpState()
    {
        if (currentMeleeWeapon != null && currentGrabbedWeaponInfo is { useEventsOnPressUpState: true } kind) kind.eventOnPressUpState.Call();
    }

    public bool isAttackInProcess() => attackInProcess;
    public List<int> getMeleeAttackTypesAmount() => meleeAttackTypesAmount;
    public void setMeleeAttackInputPausedState(bool state) => meleeAttackInputPaused = state;
    public void setAttackInputPausedForStaminaState(bool state) => attackInputPausedForStamina = state;
    public void setUseStaminaOnAttackEnabledState(bool state) => useStaminaOnAttackEnabled = state;
    public void setGeneralStaminaUseMultiplierValue(float newValue) => generalStaminaUseMultiplier = newValue;
    public float getGeneralStaminaUseMultiplier() => generalStaminaUseMultiplier;
    public void setGeneralAttackDamageMultiplierValue(float newValue) => generalAttackDamageMultiplier = newValue;
    public float getGeneralAttackDamageMultiplierValue() => generalAttackDamageMultiplier;
    /// <summary>
    /// Adds to the multiplier instead of replacing it: 1 and an extra 0.25 give 1.25.
    /// </summary>
    public void generalAttackDamageMultiplierIncreaseStat(float extraValue) => generalAttackDamageMultiplier += extraValue;
    public void initializeGeneralAttackDamageMultiplierStatAmount(float newValue) => generalAttackDamageMultiplier = newValue;
    public void setUseMatchTargetSystemOnAttackState(bool state) => useMatchTargetSystemOnAttack = state;
    public void setOriginaloriginalUseMatchTargetSystemOnAttackState() => useMatchTargetSystemOnAttack = originalUseMatchTargetSystemOnAttack;
}
