/*
 * Turns requests for a named combo into attacks. inputAttack heeds the pauses of the player's
 * input and hands over to useAttack, which picks the combo, then starts it with Begin or continues
 * it with GoOn. Each request that counts moves currentAttackIndex on and adds its attack's Length
 * to timerCombat; comboCounter follows as the attacks are played. Requests that come too early can
 * wait on a stack for StrikeFromStack. RunOut ends the fight and may leave the combo open for a
 * while, until ForgetCombos closes it.
 */
namespace Qorvel;

/// <summary>Which attack follows when somebody asks for the next one.</summary>
public partial class closeCombatSystem
{
    /// <summary>
    /// When set, requests in the air are refused; when not, they find the combos marked
    /// attacksUsedOnAir.
    /// </summary>
    public bool playerOnGroundToActivateAttack = true;
    /// <summary>A combo that has run out can be gone on with for so many seconds.</summary>
    public bool useDelayToResetAttackIndex;
    public float delayToResetAttackIndex;

    /// <summary>Whoever presses too early strikes later.</summary>
    public bool useAttackInputStack;
    public int maxAmountOfAttackInputStack;

    /// <summary>Seconds left of the attacks that were asked for.</summary>
    [RunTime] public float timerCombat;
    /// <summary>Attacks are on their way.</summary>
    [RunTime] public bool combatPlaying;
    [RunTime] public float lastTimeComboAttack;
    /// <summary>
    /// Seconds after lastTimeComboAttack until canActivateAttack says yes, with 0 for no wait.
    /// useAttack doesn't go by it; GoOn compares with the attack's own least time.
    /// </summary>
    [RunTime] public float currentWaitTimeToNextAttack;
    [RunTime] public bool attackInputPaused;
    [RunTime] public bool usingAttacksOnAir;
    [RunTime] public List<string> attackInputStackList = [];

    combatTypeInfo currentCombo;
    // when the last combo ran out, while it can still be gone on with; else 0
    float lastTimeCheckResetAttackIndex;
    /// <summary>
    /// The two ignore flags hold for a single call of useAttack: they are set just before it and
    /// cleared just after.
    /// </summary>
    bool attackInputStackComplete, ignoreAddAttackInputToStackActive, ignoreTimeToPlayNextAttackActive;
    Routine pauseMeleeAttackInputCoroutine;

    /// <summary>A player's button.</summary>
    public void inputAttack(string attackName)
    {
        if (attackInputPaused) return;

        if (useStaminaOnAttackEnabled && attackInputPausedForStamina && generalStaminaUseMultiplier > 0) Log.If(showDebugPrint, "Not enough stamina");
        else useAttack(attackName);
    }

    /// <summary>The next attack of the named combo, if its time has come; otherwise it is promised.</summary>
    public void useAttack(string attackName)
    {
        if (!canUseCombat() || StackIsFull()) return;

        bool onAir = !playerControllerManager.playerOnGround;
        if (onAir && playerOnGroundToActivateAttack) return;

        usingAttacksOnAir = onAir;
        // Way to fight, ground or air, and name must all fit, so one name can stand for different
        // combos on the ground and in the air.
        var combo = combatTypeInfoList.Find(type => type.combatTypeID == combatTypeID && type.attacksUsedOnAir == onAir && type.Name == attackName);
        if (combo is null || !MayChangeTo(combo) || IsResting(combo)) return;

        // In a combo of three the index goes 0, 1, 2 and stands at 3 once all have been asked for;
        // reading the list with it would then fail.
        if (combo.currentAttackIndex >= combo.combatAttackInfoList.Count)
        {
            AskBeyondEnd(combo);
            return;
        }

        currentCombo = combo;
        bool performed = combo.attackActive ? GoOn(combo) : Begin(combo);
        combatPlaying = true;
        playerControllerManager.setCloseCombatAttackInProcessState(true);
        if (setCombatIdleID && lastTimeClombatPlaying == 0 && (setCombatIdleAfterFirstAttack || setRegularIdleAfterAttackActive)) Stand(ready: true);
        // Has to come before the length is added below, since resetting another combo sets
        // timerCombat to 0.
        resetAttacksIndex(combo);

        bool counts = performed || !combo.increaseAttackIndexOnlyOnAttackPerformedCorrectly;
        // Without increaseAttackIndexOnlyOnAttackPerformedCorrectly an early request counts as
        // well, and EndBlow plays it later. Attacks of .8 and .6 seconds asked for at nearly the
        // same time make the timer about 1.4.
        if (counts) timerCombat += combo.combatAttackInfoList[combo.currentAttackIndex++].Length;
        Log.If(showDebugPrint, $"{combo.Name} performed correctly {performed} increase index {counts}");
        // The combo is being gone on with, so ForgetCombos must not reset it any more.
        lastTimeCheckResetAttackIndex = 0;
    }

    /// <summary>Whether the combo that plays gives way to another one.</summary>
    bool MayChangeTo(combatTypeInfo combo)
    {
        if (currentCombo is not { } previous || previous == combo) return true;

        Log.If(showDebugPrint, $"changing from {previous.Name} to {combo.Name}");
        bool may = previous.canChangeOfComboWhenPreviousNotComplete;
        if (!may) Log.If(showDebugPrint, "trying to change of combo when current is not complete");
        // The time is a further condition and can't replace
        // canChangeOfComboWhenPreviousNotComplete. For an attack begun at 10 with a least time of
        // .5, a change at 10.3 is refused; from 10.5 on the time no longer stands in the way.
        if (previous.useMinTimeToChangeCombo)
        {
            float least = previous.Current?.minTimeToPlayNextAttack ?? 0;
            bool early = Time.Now < lastTimeComboAttack + least;
            if (early) Log.If(showDebugPrint, "change of combo is not possible yet for time");
            currentWaitTimeToNextAttack = early ? 0 : least;
            may &= !early;
        }
        if (!may) Log.If(showDebugPrint, "combo cancelled");
        return may;
    }

    static bool IsResting(combatTypeInfo combo)
    {
        // The rest is ended by asking: the first request after the delay clears the mark and gets
        // through.
        if (combo.waitingToStartAttackActive) combo.waitingToStartAttackActive = Time.Now <= combo.lastTimeFullCombo + combo.delayToStartAttackAfterFullCombo;
        return combo.waitingToStartAttackActive;
    }

    bool Begin(combatTypeInfo combo)
    {
        // From now on requests for this combo go to GoOn, and resetAttacksIndex will reset it.
        combo.attackActive = true;
        Play(combo.Current);
        return true;
    }

    /// <returns>Whether the next attack has begun.</returns>
    bool GoOn(combatTypeInfo combo)
    {
        if (combo.Current is not { } attack) return false;

        Log.If(showDebugPrint, $"Checking info of the combo counter of {attack.Name}");
        if (!ignoreTimeToPlayNextAttackActive && Time.Now <= lastTimeComboAttack + attack.minTimeToPlayNextAttack)
        {
            RefuseEarly(combo, attack);
            return false;
        }
        // Each attack can be followed only once; the mark is set just below, before the counter
        // moves on.
        if (attack.playingNextAttack) return false;

        Log.If(showDebugPrint, "can play next attack");
        attack.playingNextAttack = true;
        combo.comboCounter++;
        // Past the last attack there is nothing to play, and the request counts as not performed.
        if (combo.Current is not { } next) return false;

        Play(next);
        currentWaitTimeToNextAttack = attack.minTimeToPlayNextAttack;
        return true;
    }

    void RefuseEarly(combatTypeInfo combo, combatAttackInfo attack)
    {
        if (attack.resetComboIfIncorrectMinTime)
        {
            Log.If(showDebugPrint, "incorrect timing, resetting combo when animation ends");
            currentWaitTimeToNextAttack = 0;
            // The attack that plays isn't cut short; EndBlow reads this mark when it is over.
            combo.resetingCombo = true;
            return;
        }

        Log.If(showDebugPrint, "min wait time in process, cancelling");
        // A request that came from the stack isn't put back on it.
        if (!useAttackInputStack || attackInputStackComplete || ignoreAddAttackInputToStackActive) return;

        // Only the name is kept, so the combo is looked up afresh when its turn comes, on the
        // ground or in the air as the character is then.
        if (attackInputStackList.Count < maxAmountOfAttackInputStack) attackInputStackList.Add(combo.Name);
        else attackInputStackComplete = true;
    }

    /// <summary>
    /// All attacks of the combo have been asked for, so this request strikes nothing. It either
    /// starts the rest that IsResting enforces or, if the combo has already run out, resets the
    /// combos so that the next request begins at the first attack.
    /// </summary>
    void AskBeyondEnd(combatTypeInfo combo)
    {
        if (combo.useDelayToStartAttackAfterFullCombo) (combo.waitingToStartAttackActive, combo.lastTimeFullCombo) = (true, Time.Now);
        else if (useDelayToResetAttackIndex && lastTimeCheckResetAttackIndex > 0)
        {
            resetAttacksIndex();
            Log.Info("reset index");
            lastTimeCheckResetAttackIndex = 0;
        }
    }

    /// <summary>The next attack of the combo that plays, at once.</summary>
    public void activateNextAttackIgnoringWaitingTimes()
    {
        if (currentCombo is not { } combo) return;

        ignoreTimeToPlayNextAttackActive = true;
        useAttack(combo.Name);
        ignoreTimeToPlayNextAttackActive = false;
    }

    /// <summary>All combos begin with their first attack again, but for this one.</summary>
    void resetAttacksIndex(combatTypeInfo except = null)
    {
        foreach (var combo in combatTypeInfoList)
        {
            if (combo == except || !combo.attackActive) continue;

            combo.Reset();
            timerCombat = 0;
        }
    }

    /// <summary>
    /// Ends the fight by time alone, even if no clip ever reports its end.
    /// </summary>
    void CountDown()
    {
        timerCombat -= Time.FrameTime;
        if (timerCombat <= 0) RunOut();
    }

    /// <summary>Ends the fighting; for a while the next request may still go on with the combo.</summary>
    void RunOut()
    {
        disableCombat(keepsCombos: useDelayToResetAttackIndex);
        // Must follow disableCombat, which sets this time to 0.
        if (useDelayToResetAttackIndex) lastTimeCheckResetAttackIndex = Time.Now;
    }

    void ForgetCombos()
    {
        // With a delay of 2 seconds, a combo that ran out at 10 can be gone on with up to 12;
        // after that it starts from its first attack.
        if (lastTimeCheckResetAttackIndex == 0 || Time.Now <= lastTimeCheckResetAttackIndex + delayToResetAttackIndex) return;

        Log.If(showDebugPrint, "reset index for delay to reset attack index");
        resetAttacksIndex();
        lastTimeCheckResetAttackIndex = 0;
    }

    /// <summary>
    /// With a maximum of 2, a request passes while one entry waits and is turned away when two do.
    /// StrikeFromStack's own requests get past.
    /// </summary>
    bool StackIsFull()
    {
        if (ignoreAddAttackInputToStackActive || !useAttackInputStack || attackInputStackList.Count == 0
            || !attackInputStackComplete && attackInputStackList.Count < maxAmountOfAttackInputStack) return false;

        Log.Info("stack complete, cancelling input");
        return true;
    }

    /// <summary>
    /// Tries the oldest request, one per call and only between fights. It is taken off before it is
    /// tried, so one that is refused is gone.
    /// </summary>
    void StrikeFromStack()
    {
        if (!useAttackInputStack || combatPlaying || attackInputStackList.Count == 0) return;

        string name = attackInputStackList[0];
        attackInputStackList.RemoveAt(0);
        ignoreAddAttackInputToStackActive = true;
        useAttack(name);
        ignoreAddAttackInputToStackActive = false;
        if (attackInputStackList.Count == 0) attackInputStackComplete = false;
    }

    void ClearStack()
    {
        attackInputStackList.Clear();
        attackInputStackComplete = false;
    }

    /// <summary>Whether the next attack could follow by now.</summary>
    public bool canActivateAttack() => currentWaitTimeToNextAttack == 0 || Time.Now > lastTimeComboAttack + currentWaitTimeToNextAttack;
    /// <summary>
    /// Doesn't look at attacksUsedOnAir, unlike useAttack: if a ground and an air combo share the
    /// name, the first in the list is returned. Null if there is none.
    /// </summary>
    public combatTypeInfo getCombatTypeInfoByName(string combatTypeName) =>
        combatTypeInfoList.Find(type => type.combatTypeID == combatTypeID && type.Name == combatTypeName);
    public bool isAttackInProcess() => combatPlaying;
    public int getCombatTypeID() => combatTypeID;

    /// <summary>Another way to fight; what was begun in the old one ends.</summary>
    public void setCombatTypeID(int newValue)
    {
        // Setting the same ID again doesn't break off the attack that plays.
        if (combatTypeID != newValue) stopAllAttacks();
        combatTypeID = newValue;
    }

    public void setMeleeAttackInputPausedState(bool state) => attackInputPaused = state;
    public void disableMeleeAttackInputPausedStateWithDuration(float pauseDuration) =>
        StartRoutine(ref pauseMeleeAttackInputCoroutine, PauseInput(pauseDuration));

    public void stopDisableMeleeAttackInputPausedStateWithDurationCoroutine()
    {
        // The stopped routine won't get to its own last step, so the input is freed here. A pause
        // set by setMeleeAttackInputPausedState, with no routine running, is left alone.
        if (pauseMeleeAttackInputCoroutine is { IsRunning: true }) attackInputPaused = false;
        StopRoutine(ref pauseMeleeAttackInputCoroutine);
    }

    public void enableOrDisableUseAttackInputStack(bool state)
    {
        useAttackInputStack = state;
        // Cleared both ways, so that requests from before can't strike once the stack is used
        // again.
        ClearStack();
    }

    IEnumerator<Wait> PauseInput(float seconds)
    {
        attackInputPaused = true;
        yield return Wait.Seconds(seconds);
        attackInputPaused = false;
    }
}
