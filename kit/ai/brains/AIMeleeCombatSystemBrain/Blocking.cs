/*
 * Raises and lowers the guard in two ways. updateMainMeleeBehavior reaches UpdateBlock, which
 * plans blocks by chance while the target is near; updateAI reaches WatchTarget, which notices the
 * target's strike, decides by chance whether to answer, and does so after a reaction time. Both
 * end in Block, and resetBlockState lets go again. blocksInAnswer tells the two kinds apart, as an
 * answer may hold while the target is farther off. A parry counter starts from an event and not
 * from these looks.
 */
namespace Qorvel;

/// <summary>Blocks by chance, blocks that answer an attack, and what follows one that was turned aside.</summary>
public partial class AIMeleeCombatSystemBrain
{
    /// <summary>
    /// For the blocks by chance; those that answer an attack work without it.
    /// </summary>
    public bool blockEnabled;
    public Vector2 randomBlockWaitTime, randomBlockDuration;

    /// <summary>Watches whether its target strikes.</summary>
    public bool checkCurrentTargetState;
    public bool activateBlockIfTargetAttack;
    /// <summary>In percent.</summary>
    public float probabilityToActiveBlockIfTargetAttack = 100;
    public float reactionTimeToActiveBlockIfTargetAttack;
    public Vector2 randomBlockDurationIfTargetAttack, randomWaitTimeToActivateBlockIfTargetAttack;
    /// <summary>Seconds until it may think better of an attack that it has let come.</summary>
    public float minTimToCheckToBlockFromAttackAfterFail = 1.8f, maxTimeToResetBlockFromAttackFail = 5;
    /// <summary>Breaks off its own attack for a block.</summary>
    public bool useEventToCancelAttackToActivateAutoBlock;
    public EventList eventToCancelAttackToActivateBlock = new();

    public bool activateParryCounterOnPerfectBlock;
    public EventList eventToActivateParryCounterOnPerfectBlock = new();
    public bool useProbablityToActivateParryCounterOnPerfectBlock;
    public float probablityToActivateParryCounterOnPerfectBlock;
    public bool useDelayToActivateParryCounterOnPerfectBlock;
    public float delayToActivateParryCounterOnPerfectBlock;

    [RunTime] public bool blockActive, waitingBlockActive;

    SceneObject currentTarget;
    grabbedObjectMeleeAttackSystem targetGrabbedObjectMeleeAttackSystem;
    /// <summary>
    /// The first holds what the last look saw, so that a start or an end of the target's attack can
    /// be told. The second keeps a block up although the target isn't inside the minimum distance.
    /// </summary>
    bool targetPreviouslAttacking, blocksInAnswer;
    // moments are 0 until they have come
    float lastTimeBlockActive, lastTimeBlockWaitActive, currentBlockWaitTime, currentBlockDuration;
    /// <summary>
    /// The last of these lies ahead: until nextAnswerAt no new attack is considered for an answer.
    /// </summary>
    float lastTimeAttackDetectedOnTarget, lastTimeTryingToBlockFromAttackProbabilityFailed, lastTimeWaitingToActivateBlockFromAttack, nextAnswerAt;
    Routine parryCounter;

    public void checkBlockState()
    {
        if (!ignoreOtherActionsToForceAttackActive && blockEnabled) UpdateBlock();
    }

    void UpdateBlock()
    {
        const float AfterRoll = 1;

        // While one of these holds, a planned block neither begins nor is dropped, and a running
        // one isn't ended from here.
        if (rollEnabled && IsSoonAfter(lastTimeRollActive, AfterRoll) || walkActive || Strikes || waitingRollActive) return;

        if (blockActive)
        {
            // Time ends both kinds. A block by chance also ends as soon as the target is out of
            // reach, while an answer lasts its full duration.
            if (Time.Now > lastTimeBlockActive + currentBlockDuration || !insideMinDistanceToAttack && !blocksInAnswer) resetBlockState();
        }
        else if (!insideMinDistanceToAttack) (waitingBlockActive, lastTimeBlockActive) = (false, 0);
        else if (waitingBlockActive)
        {
            // Planned at 10 with a wait of .5 and a duration of 2, the block runs from 10.5 to
            // about 12.5, since Block stamps its own start.
            if (Time.Now > lastTimeBlockWaitActive + currentBlockWaitTime) Block(inAnswer: false);
        }
        else if (blockEnabled && MayPlan(ForBlock, lastTimeBlockActive))
        {
            (waitingBlockActive, lastTimeBlockWaitActive) = (true, Time.Now);
            (currentBlockWaitTime, currentBlockDuration) = (Within(randomBlockWaitTime), Within(randomBlockDuration));
        }
    }

    void Block(bool inAnswer)
    {
        // The waiting flag is set for answers too, which were never planned, because MayPlanRoll
        // looks at it to keep rolls out of a block.
        blockActive = waitingBlockActive = true;
        blocksInAnswer = inAnswer;
        lastTimeBlockActive = Time.Now;
        Hands.inputActivateBlock();
    }

    public void resetBlockState()
    {
        waitingBlockActive = false;
        // Stamped even when no block was running, so the wait before the next plan starts over.
        lastTimeBlockActive = Time.Now;
        if (!blockActive) return;

        // Cleared before the hands are looked for, so the brain doesn't believe in a block after
        // its hands are gone.
        blockActive = blocksInAnswer = false;
        if (Hands == null) return;

        Hands.inputDeactivateBlock();
        // whoever reels or talks hears no keys, and would keep his arms up
        Hands.disableBlockStateInProcess();
    }

    void WatchTarget()
    {
        // The target's hands are looked up when the target changes and kept after that, which
        // spares a search at each update. Without a target they are null, and nobody counts as
        // attacking.
        if (Mind.targetToAttack != currentTarget)
        {
            currentTarget = Mind.targetToAttack;
            targetGrabbedObjectMeleeAttackSystem = currentTarget?.Get<playerComponentsManager>()?.mainGrabbedObjectMeleeAttackSystem;
        }
        if (!activateBlockIfTargetAttack) return;

        bool attacks = targetGrabbedObjectMeleeAttackSystem is { attackInProcess: true };
        // Must come before the reaction time is checked, as it sets the moment from which that
        // time runs. Even a reaction time of 0 waits for a later moment, because the comparison
        // below is strict.
        NoticeAttack(attacks);
        if (blockActive) lastTimeWaitingToActivateBlockFromAttack = 0;
        else if (lastTimeWaitingToActivateBlockFromAttack != 0
            && Time.Now > lastTimeWaitingToActivateBlockFromAttack + reactionTimeToActiveBlockIfTargetAttack)
        {
            // Cleared before the outcome is known, so each decision to block gets one try.
            lastTimeWaitingToActivateBlockFromAttack = 0;
            Log.If(showDebugPrint, "check to activate block");
            // The target must still be striking: an attack shorter than the reaction time gets no
            // answer.
            if (attacks && MayAnswer()) AnswerAttack();
            else Log.If(showDebugPrint, "block can't be activated");
        }
        // With blocks by chance switched off, checkBlockState doesn't reach UpdateBlock, and an
        // answer would have nobody to end it. UpdateBlock tests blockEnabled again, so this call
        // plans nothing.
        if (!blockEnabled && blockActive) UpdateBlock();
    }

    /// <summary>Decides once for each attack whether to block it.</summary>
    void NoticeAttack(bool attacks)
    {
        if (lastTimeTryingToBlockFromAttackProbabilityFailed != 0)
        {
            // A refusal is forgotten once the attack is over, or when it has gone on longer than
            // maxTimeToResetBlockFromAttackFail. This reads the state of the last look and must
            // stay ahead of its update below.
            if (!targetPreviouslAttacking || Time.Now > lastTimeAttackDetectedOnTarget + maxTimeToResetBlockFromAttackFail)
            {
                lastTimeTryingToBlockFromAttackProbabilityFailed = 0;
                Log.If(showDebugPrint, "can block from attack again after a failed block");
            }
            else if (attacks) lastTimeTryingToBlockFromAttackProbabilityFailed = Time.Now;
        }
        // The time changes just when an attack starts or ends, so during an attack it holds its
        // beginning.
        if (attacks != targetPreviouslAttacking) (targetPreviouslAttacking, lastTimeAttackDetectedOnTarget) = (attacks, Time.Now);
        if (!attacks || Time.Now < nextAnswerAt || lastTimeWaitingToActivateBlockFromAttack != 0
            || IsSoonAfter(lastTimeTryingToBlockFromAttackProbabilityFailed, minTimToCheckToBlockFromAttackAfterFail)) return;

        // Gives 0 to 99. A probability of 30 accepts 0 to 29, 100 accepts every draw and 0 none.
        int drawn = Chance.Range(0, 100);
        Log.If(showDebugPrint, $"target attacking, probability to block is {drawn}");
        if (drawn < probabilityToActiveBlockIfTargetAttack)
            (lastTimeWaitingToActivateBlockFromAttack, lastTimeTryingToBlockFromAttackProbabilityFailed) = (Time.Now, 0);
        else lastTimeTryingToBlockFromAttackProbabilityFailed = Time.Now;
    }

    bool MayAnswer()
    {
        const float AfterRoll = 1, AfterAttack = .2f, Near = 4;

        // Its own fresh attack forbids an answer unless it may be broken off. A target up to 4
        // away is answered even outside the minimum distance, which is why UpdateBlock spares
        // answers from its distance test.
        return !heldBack && !(rollEnabled && IsSoonAfter(lastTimeRollActive, AfterRoll))
            && (useEventToCancelAttackToActivateAutoBlock || !IsSoonAfter(lastTimeAttack, AfterAttack))
            && (insideMinDistanceToAttack || Mind.getDistanceToTarget() <= Near);
    }

    void AnswerAttack()
    {
        Log.If(showDebugPrint, "block can be activated");
        if (Strikes && useEventToCancelAttackToActivateAutoBlock)
        {
            Log.If(showDebugPrint, "cancel attack to activate auto block");
            eventToCancelAttackToActivateBlock.Call();
        }
        // Must come before Block, because it lets go of any block, including the one that would
        // just have begun.
        resetStates();
        currentBlockDuration = Within(randomBlockDurationIfTargetAttack);
        // The longer of the two counts: a duration of 1.5 and a wait of 1 give 1.5, so no new
        // answer is considered before this block has run its time.
        nextAnswerAt = Time.Now + MathF.Max(currentBlockDuration, Within(randomWaitTimeToActivateBlockIfTargetAttack));
        Block(inAnswer: true);
    }

    /// <summary>Bound to the event of a block that came at the right moment.</summary>
    public void checkIfActivateParryCounterOnPerfectBlock()
    {
        // The chance is drawn last, once the fight and the setting allow a counter. A probability
        // of 30 lets 0 to 29 through.
        if (!combatSystemActive || !activateParryCounterOnPerfectBlock
            || useProbablityToActivateParryCounterOnPerfectBlock && Chance.Range(0, 100) >= probablityToActivateParryCounterOnPerfectBlock) return;

        // The routine is kept in parryCounter so that stopActivateParryCounterCoroutine can end it
        // during the delay.
        if (useDelayToActivateParryCounterOnPerfectBlock) StartRoutine(ref parryCounter, CounterLater());
        else eventToActivateParryCounterOnPerfectBlock.Call();
    }

    public void stopActivateParryCounterCoroutine() => StopRoutine(ref parryCounter);

    IEnumerator<Wait> CounterLater()
    {
        yield return Wait.Seconds(delayToActivateParryCounterOnPerfectBlock);
        // The fight may have ended or the AI been paused during the delay, so both are checked
        // again before the counter.
        if (combatSystemActive && Mind is { AIPaused: false }) eventToActivateParryCounterOnPerfectBlock.Call();
    }
}
