/*
 * Fights at close range by choosing, look by look, between walking, blocking, rolling and
 * striking. updateMainCloseCombatBehavior asks them in that order, and an earlier one can end the
 * look before a blow is reached. AICloseCombatAttack then waits out the time since the last blow,
 * picks a combo or an attack type and hands its name to mainCloseCombatSystem. updateAI runs
 * beside it for the end of a walk, jumps and targets out of reach. Both do nothing until
 * setCloseCombatSystemActiveState has switched the brain on.
 */
namespace Qorvel;

/// <summary>How an AI character fights with fists and feet: which blows, when, and what it does between them.</summary>
public class AICloseCombatSystemBrain : AICombatBrain
{
    public closeCombatSystem mainCloseCombatSystem;

    // seconds between two attacks
    public float minTimeBetweenAttacks;
    public bool useRandomTimeBetweenAttacks;
    public float minRandomTimeBetweenAttacks, maxRandomTimeBetweenAttacks;
    /// <summary>Waits while the blow before can't be followed yet.</summary>
    public bool checkIfAttackInProcessBeforeCallingNextAttack = true;

    /// <summary>Goes on with a combo until its end.</summary>
    public bool makeFullCombos;
    public bool useWaitTimeBetweenFullCombos;
    public float minRandomTimeBetweenFullCombos, maxRandomTimeBetweenFullCombos;

    // which attack it is: one of these
    public bool useRandomAttack;
    public bool useAlwaysSameAttackType;
    public string sameAttackTypeName = "";
    public bool alternateAttackTypes;

    public bool blockEnabled;
    public Vector2 randomBlockWaitTime, randomBlockDuration;

    public bool avoidAttackOnAir = true;
    public bool checkVerticalDistanceToTarget;
    public float maxVerticalDistanceToTarget;

    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();
    public bool useEventIfTargetCantBeReachedButVisible;
    public EventList eventIfTargetCantBeReachedButVisible = new();
    public EventList<string> eventToChangeAttackMode = new();

    [RunTime] public bool closeCombatSystemActive;
    [RunTime] public bool blockActive, waitingBlockActive;

    closeCombatSystem.combatTypeInfo currentComboInProcess;
    /// <summary>
    /// The first counts the blows since the combo was chosen, which tells a fresh combo at index 0
    /// from one that has come back to 0.
    /// </summary>
    int attacksOfCombo, currentAttackTypeToAlternateIndex;
    // 0 while nothing has to be waited for
    float currentMinWaitTimeToNextAttack, currentRandomTimeToAttack, currentRandomTimeToFullCombo;
    float lastTimeBlockActive, lastTimeBlockWaitActive, currentBlockWaitTime, currentBlockDuration, randomWaitTime;
    float originalMinTimeBetweenAttacks, originalMinRandomTimeBetweenAttacks, originalMaxRandomTimeBetweenAttacks;
    /// <summary>
    /// Keeps the notice to one for each activation; setCloseCombatSystemActiveState takes it back.
    /// </summary>
    bool toldOfUnreachable;

    protected override bool IsBusy => blockActive || Strikes;
    bool Strikes => mainCloseCombatSystem is { combatPlaying: true };

    protected override void OnStart()
    {
        base.OnStart();
        mainCloseCombatSystem ??= Get<closeCombatSystem>();
        // The values at the start are kept, so that the setOriginal methods can return to them
        // after a change.
        originalMinTimeBetweenAttacks = minTimeBetweenAttacks;
        originalMinRandomTimeBetweenAttacks = minRandomTimeBetweenAttacks;
        originalMaxRandomTimeBetweenAttacks = maxRandomTimeBetweenAttacks;
    }

    public void updateAI()
    {
        if (!closeCombatSystemActive || mainFindObjectivesSystem is not { } mind) return;

        // Not held back by behaviorStatesPaused, unlike the look at the fight below.
        EndWalkInTime();
        if (jumpToTargetOnRangeDistance) checkJumpState();
        // Tells of a target that is spotted and visible, but outside the striking distance and
        // without a way to it.
        if (insideMinDistanceToAttack || toldOfUnreachable || !mind.onSpotted || mind.getCanReachCurrentTargetValue() || !mind.checkIfTargetVisible(0)) return;

        Log.If(showDebugPrint, "target is visible but can't be reached");
        toldOfUnreachable = true;
        if (useEventIfTargetCantBeReachedButVisible) eventIfTargetCantBeReachedButVisible.Call();
    }

    /// <summary>One look at the fight: moves, blocks or strikes.</summary>
    public void updateMainCloseCombatBehavior()
    {
        const float AfterRoll = 1, BetweenRollAndBlock = .3f;

        if (!closeCombatSystemActive || behaviorStatesPaused || heldBack || mainFindObjectivesSystem is not { AIPaused: false } mind
            || mainCloseCombatSystem == null) return;

        ForceLateAttack();
        checkWalkState();
        // A walk takes up the whole look: no block, roll or blow is considered beside it.
        if (walkActive) return;

        checkBlockState();
        // The short gap counts just when both blocking and rolling are enabled. With a block that
        // ended at 10, neither a roll nor a blow comes before about 10.3.
        if (blockActive || blockEnabled && rollEnabled
            && (IsSoonAfter(lastTimeRollActive, BetweenRollAndBlock) || IsSoonAfter(lastTimeBlockActive, BetweenRollAndBlock))) return;

        checkRollState();
        if (rollEnabled && IsSoonAfter(lastTimeRollActive, AfterRoll) || !insideMinDistanceToAttack || !canUseAttackActive || AttacksPaused) return;
        // A target exactly at the limit can still be struck.
        if (checkVerticalDistanceToTarget && mind.getVerticalDistanceToCurrentEnemyPosition() > maxVerticalDistanceToTarget) return;
        if (jumpToTargetOnRangeDistance && avoidAttackOnAir && !mind.isAIOnGround()) return;

        // Whoever has to wait for a turn doesn't strike; he walks if that is set, and else does
        // nothing more in this look.
        if (!waitToActivateAttackActive) AICloseCombatAttack();
        else if (activateRandomWalkIfWaitToActivateAttackActive) WalkAtOnce();
    }

    void AICloseCombatAttack()
    {
        // The pause after a full combo, counted from its last blow; 0 when there is none.
        if (IsSoonAfter(lastTimeAttack, currentRandomTimeToFullCombo)) return;

        currentRandomTimeToFullCombo = 0;
        // Without a combo to choose there is no blow, and the next look tries again.
        if (makeFullCombos && currentComboInProcess is null && !ChooseCombo()) return;
        if (IsSoonAfter(lastTimeAttack, SecondsBetweenAttacks()) || checkIfAttackInProcessBeforeCallingNextAttack && !mainCloseCombatSystem.canActivateAttack())
            return;

        if (currentComboInProcess is { } combo)
        {
            // one that was broken off begins with its first blow again: it is over as well
            if (attacksOfCombo > 0 && (combo.currentAttackIndex == 0 || combo.currentAttackIndex >= combo.combatAttackInfoList.Count))
            {
                // A combo of three blows starts with index 0 and no blows counted, so it strikes.
                // When the index is 3, or 0 again, after at least one blow, it is over. This look
                // then ends without a blow, and a later one chooses the next combo.
                Log.If(showDebugPrint, $"CURRENT COMBO {combo.Name} COMPLETED\n\n");
                ForgetCombo();
                if (useWaitTimeBetweenFullCombos) currentRandomTimeToFullCombo = Chance.Range(minRandomTimeBetweenFullCombos, maxRandomTimeBetweenFullCombos);
                return;
            }
            // Read before the attack is called, while the index still points to the blow about to
            // be struck. Its own time sets the wait before the following one: .5 becomes .58,
            // while 0 leaves the choice to the general times.
            float least = combo.combatAttackInfoList.ElementAtOrDefault(combo.currentAttackIndex)?.minTimeToPlayNextAttack ?? 0;
            currentMinWaitTimeToNextAttack = least > 0 ? least + .08f : 0;
            attacksOfCombo++;
            Attack(combo.Name);
        }
        else if (useRandomAttack || alternateAttackTypes && !useAlwaysSameAttackType)
        {
            // Finding no type returns before lastTimeAttack is set, so the next look may try again
            // without a new wait.
            if ((useRandomAttack ? Chance.Pick(Known()) : NextInTurn()) is not { } type) return;

            Attack(type.Name);
        }
        else if (useAlwaysSameAttackType) Attack(sameAttackTypeName);

        lastTimeAttack = Time.Now;
        // The forced blow has been struck, so checkBlockState may act again.
        ignoreOtherActionsToForceAttackActive = false;
        // Makes SecondsBetweenAttacks draw a new time for the next blow.
        currentRandomTimeToAttack = 0;
    }

    void Attack(string name)
    {
        Log.If(showDebugPrint, $"Attack to use from BRAIN{name}\n");
        mainCloseCombatSystem.useAttack(name);
    }

    float SecondsBetweenAttacks()
    {
        // The time of the last combo blow goes before the general ones, whether fixed or random.
        if (currentMinWaitTimeToNextAttack > 0) return currentMinWaitTimeToNextAttack;
        if (!useRandomTimeBetweenAttacks) return minTimeBetweenAttacks;

        // Drawn one time and kept until the blow: between 1 and 3 it may draw 2.4, and each look
        // then compares with 2.4. A new draw on every look would let the shortest one win.
        if (currentRandomTimeToAttack == 0) currentRandomTimeToAttack = Chance.Range(minRandomTimeBetweenAttacks, maxRandomTimeBetweenAttacks);
        return currentRandomTimeToAttack;
    }

    bool ChooseCombo()
    {
        // Here the fixed type goes before a random one, while single blows put useRandomAttack
        // first.
        currentComboInProcess = useAlwaysSameAttackType ? mainCloseCombatSystem.getCombatTypeInfoByName(sameAttackTypeName) : Chance.Pick(Known());
        if (currentComboInProcess is not { } combo) return false;

        Log.If(showDebugPrint, $"Combo selected {combo.Name}");
        return true;
    }

    /// <summary>What the body can do in its present way to fight.</summary>
    List<closeCombatSystem.combatTypeInfo> Known() =>
        mainCloseCombatSystem.combatTypeInfoList.FindAll(type => type.combatTypeID == mainCloseCombatSystem.combatTypeID);

    closeCombatSystem.combatTypeInfo NextInTurn()
    {
        var known = Known();
        // The counter goes on rising and the remainder brings it into the list: with three types
        // it gives 0, 1, 2 and 0 again. It stays in range when another way to fight knows fewer
        // types.
        return known.Count == 0 ? null : known[currentAttackTypeToAlternateIndex++ % known.Count];
    }

    void ForgetCombo()
    {
        (currentComboInProcess, attacksOfCombo) = (null, 0);
        // Left standing, the wait of the old combo would go on taking the place of the general
        // times.
        currentMinWaitTimeToNextAttack = 0;
    }

    public void checkBlockState()
    {
        const float AfterRoll = 1, BeyondReach = .5f;

        // A block goes through three stages: idle, waiting with times drawn, and blocking. With a
        // wait of .5 and a duration of 2, a target in reach at 10 meets a block after 10.5, which
        // ends after 12.5. waitingBlockActive stays true through the block until resetBlockState
        // clears it.
        if (ignoreOtherActionsToForceAttackActive || !blockEnabled || rollEnabled && IsSoonAfter(lastTimeRollActive, AfterRoll)
            || walkActive || Strikes) return;

        if (!insideMinDistanceToAttack)
        {
            // The half second counts from the start of the block, not from when the target left: a
            // block begun at 10 ends at once if the target leaves at 12.
            if (blockActive && Time.Now > lastTimeBlockActive + BeyondReach) resetBlockState();
            // Forgets the last block, so a target that returns isn't met with a delay from before.
            if (!blockActive) lastTimeBlockActive = 0;
        }
        else if (!waitingBlockActive)
        {
            // A short random gap since the last block has to pass before the next wait begins, so
            // blocks don't follow each other directly.
            if (IsSoonAfter(lastTimeBlockActive, randomWaitTime)) return;

            (waitingBlockActive, lastTimeBlockWaitActive) = (true, Time.Now);
            randomWaitTime = Chance.Range(.1f, .5f);
            (currentBlockWaitTime, currentBlockDuration) = (Within(randomBlockWaitTime), Within(randomBlockDuration));
        }
        else if (blockActive)
        {
            if (Time.Now > lastTimeBlockActive + currentBlockDuration) resetBlockState();
        }
        else if (Time.Now > lastTimeBlockWaitActive + currentBlockWaitTime)
        {
            (blockActive, lastTimeBlockActive) = (true, Time.Now);
            mainCloseCombatSystem.setBlockStateWithoutInputCheck(true);
            Log.If(showDebugPrint, "Start Block");
        }
    }

    public void resetBlockState()
    {
        waitingBlockActive = false;
        // During a block this is the moment of its start, afterwards that of its end. The gaps
        // before the next roll, blow or block count from it.
        lastTimeBlockActive = Time.Now;
        if (!blockActive) return;

        blockActive = false;
        mainCloseCombatSystem?.setBlockStateWithoutInputCheck(false);
        Log.If(showDebugPrint, "Stop Block");
    }

    protected override void Strafe(bool state)
    {
        // A body that fights in strafe mode by itself keeps it: a request to end strafing is then
        // passed over.
        if (mainFindObjectivesSystem is not { } mind || !state && mainCloseCombatSystem is { useStrafeMode: true }) return;

        mind.setStrafeModeActive(state);
        if (!state) mind.playerControllerManager?.activateOrDeactivateStrafeMode(false);
    }

    public override void resetStates()
    {
        base.resetStates();
        resetBlockState();
    }

    public void resetBehaviorStates()
    {
        resetStates();
        // The choice of a combo and its drawn waits go too, so the next fight begins with a new
        // choice.
        ForgetCombo();
        currentRandomTimeToAttack = currentRandomTimeToFullCombo = 0;
        insideMinDistanceToAttack = false;
    }

    public void setCloseCombatSystemActiveState(bool state)
    {
        if (closeCombatSystemActive == state) return;

        // whatever it was doing has an end
        if (!state) resetStates();
        closeCombatSystemActive = state;
        ForgetCombo();
        if (useEventsOnStateChange) (state ? evenOnStateEnabled : eventOnStateDisabled).Call();
        toldOfUnreachable = false;
        if (state && mainCloseCombatSystem is { useStrafeMode: true }) mainFindObjectivesSystem?.setStrafeModeActive(true);
        // The first blow after a switch doesn't wait for one that was struck before it.
        lastTimeAttack = 0;
        ForgetWaiting();
    }

    public bool isAIBehaviorAttackInProcess() => Strikes;

    public void stopCurrentAttackInProcess()
    {
        // Ends the blow alone; the combo and the waits stay as they are, unlike in
        // stopAttackState.
        if (Strikes) mainCloseCombatSystem.disableCurrentAttackInProcess();
    }

    public void stopAttackState()
    {
        // Does nothing unless a blow is playing, so a block or a chosen combo outlasts this call
        // between blows.
        if (!closeCombatSystemActive || !Strikes) return;

        resetBehaviorStates();
        mainCloseCombatSystem.disableCurrentAttackInProcess();
    }

    public void changeCurrentAttackMode(string newModeName)
    {
        if (!closeCombatSystemActive) return;

        // The blow ends before the listeners hear of the new mode, so they don't change it in the
        // middle of an attack.
        stopAttackState();
        eventToChangeAttackMode.Call(newModeName);
    }

    public void setBlockEnabledState(bool state)
    {
        blockEnabled = state;
        // A block that is up has to end here, because checkBlockState returns at once while
        // blocking is disabled and wouldn't lower it.
        if (!state) resetBlockState();
    }

    public void setMinTimeBetweenAttacks(float newValue) => minTimeBetweenAttacks = newValue;
    /// <summary>
    /// This and the two other setOriginal methods need OnStart to have run: before it the kept
    /// values are 0.
    /// </summary>
    public void setOriginalMinTimeBetweenAttacks() => minTimeBetweenAttacks = originalMinTimeBetweenAttacks;
    public void setMinRandomTimeBetweenAttacks(float newValue) => minRandomTimeBetweenAttacks = newValue;
    public void setOriginalMinRandomTimeBetweenAttacks() => minRandomTimeBetweenAttacks = originalMinRandomTimeBetweenAttacks;
    public void setMaxRandomTimeBetweenAttacks(float newValue) => maxRandomTimeBetweenAttacks = newValue;
    public void setOriginalMaxRandomTimeBetweenAttacks() => maxRandomTimeBetweenAttacks = originalMaxRandomTimeBetweenAttacks;
}
