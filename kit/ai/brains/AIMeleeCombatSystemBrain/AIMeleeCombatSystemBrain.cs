/*
 * Runs an AI character's melee fight through two entry points that need
 * setCombatSystemActiveState(true) first. updateAI looks after fetching weapons, watching the
 * target and targets that can't be reached; updateMainMeleeBehavior goes through walk, block, roll
 * and attack in that order, and stops at the first that is under way or has just ended. Whether
 * the target is near enough comes from outside, through updateInsideMinDistance and
 * updateMainMeleeAttack, and both answers hold until the next call. Blocks and rolls share one
 * turn marker and one random wait, which MayPlan draws anew each time it allows a plan.
 */
namespace Qorvel;

/// <summary>How an AI character fights with melee weapons: when it strikes, blocks and moves, and what it does without one.</summary>
/// <remarks>It asks its hands for the same things as a player's keys do.</remarks>
public partial class AIMeleeCombatSystemBrain : AICombatBrain
{
    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public AINavMesh mainAINavmeshManager;

    public bool combatSystemEnabled = true;
    /// <summary>Puts its weapon away when there is nobody left to fight.</summary>
    public bool keepWeaponsIfNotTargetsToAttack;
    public bool checkInitialWeaponsOnCharacterSpawnEnabled = true;

    public bool useEventsOnCombatActive;
    public EventList eventOnCombatActive = new(), eventOnCombatDeactivate = new();
    public bool useEventIfTargetCantBeReachedButVisible;
    public EventList eventIfTargetCantBeReachedButVisible = new();
    public EventList<string> eventToChangeAttackMode = new();

    [RunTime] public bool combatSystemActive;
    /// <summary>The character has a weapon of its own, drawn or not.</summary>
    [RunTime] public bool weaponEquiped;
    [RunTime] public bool turnBasedCombatActionActive;
    [RunTime] public bool rollPaused;

    /// <summary>Which of them may be planned next, so that blocks and rolls alternate by chance.</summary>
    const int ForBlock = 1, ForRoll = 2;

    int currentActionPriority = ForBlock;
    /// <summary>Seconds until the next block or roll can be planned.</summary>
    float randomWaitTime;
    /// <summary>The next time that a target is near.</summary>
    bool checkIfDrawMeleeWeaponActive;
    /// <summary>
    /// Keeps the event to one call per fight, as updateAI comes by again and again;
    /// setCombatSystemActiveState clears it.
    /// </summary>
    bool eventIfTargetCantBeReachedButVisibleActivated;

    grabbedObjectMeleeAttackSystem Hands => mainGrabbedObjectMeleeAttackSystem;
    findObjectivesSystem Mind => mainFindObjectivesSystem;
    /// <summary>
    /// Read live from the hands, so it can change within one look: Attack calls the hands and then
    /// reads this to learn whether a strike has begun. Without hands it is false.
    /// </summary>
    bool Strikes => Hands is { attackInProcess: true };
    protected override bool IsBusy => blockActive || Strikes;

    protected override void OnStart()
    {
        base.OnStart();
        // References that are already set are kept. The hands come first, because the next line
        // asks them for their weapons manager before it searches for one itself.
        mainGrabbedObjectMeleeAttackSystem ??= Get<grabbedObjectMeleeAttackSystem>();
        mainMeleeWeaponsGrabbedManager ??= Hands?.mainMeleeWeaponsGrabbedManager ?? Get<meleeWeaponsGrabbedManager>();
        mainAINavmeshManager ??= Get<AINavMesh>();
    }

    public void updateAI()
    {
        // Fetch, WatchTarget and the other steps use Mind and Hands without a null check of their
        // own, so this line must stay ahead of them.
        if (!combatSystemActive || Mind == null || Hands == null) return;

        // Refreshed on each call while something is carried, so a change of weapon reaches the
        // combos. With empty hands the old amounts stay, and weaponEquiped isn't cleared here,
        // because a weapon that is put away still counts.
        if (Hands.carryingObject) (meleeAttackTypesAmount, weaponEquiped) = (Hands.meleeAttackTypesAmount, true);
        EndWalkInTime();
        if (searchingWeapon) Fetch();
        // In turn-based combat nobody watches the target, so no block answers its attack; the jump
        // check below still runs.
        if (!turnBasedCombatActionActive)
        {
            if (checkCurrentTargetState) WatchTarget();
            NoticeUnreachableTarget();
        }
        if (jumpToTargetOnRangeDistance && !searchingWeapon) checkJumpState();
    }

    /// <summary>One look at the fight: moves, blocks or strikes.</summary>
    public void updateMainMeleeBehavior()
    {
        const float AfterWalk = .2f, BetweenRollAndBlock = .3f;

        // The pattern on Mind also turns away a missing Mind, so the steps below can use it
        // freely.
        if (!combatSystemActive || behaviorStatesPaused || heldBack || turnBasedCombatActionActive || Mind is not { AIPaused: false } || Hands == null) return;

        ForceLateAttack();
        checkWalkState();
        // A walk holds back everything after it, and for another .2 seconds once it has ended: a
        // walk last active at 10.0 keeps blocks, rolls and attacks waiting until about 10.2.
        if (walkActive || randomWalkEnabled && IsSoonAfter(lastTimeWalkActive, AfterWalk)) return;

        checkBlockState();
        // blockActive is read after checkBlockState, which may have begun or ended a block just
        // now. The .3 seconds between apply when both blocks and rolls are enabled; they count
        // from the end of a block, since resetBlockState stamps lastTimeBlockActive.
        if (blockActive || blockEnabled && rollEnabled
            && (IsSoonAfter(lastTimeRollActive, BetweenRollAndBlock) || IsSoonAfter(lastTimeBlockActive, BetweenRollAndBlock))) return;

        checkRollState();
        if (rollEnabled && IsSoonAfter(lastTimeRollActive, minWaitTimeAfterRollActive)) return;

        bool shoots = currentMeleeWeaponAtDistance && Mind.attackTargetDirectly;
        // A weapon that reaches far, with a target to be attacked directly, needs neither
        // canUseAttackActive nor the short distance. AttacksPaused stops both kinds.
        if (!shoots && !(canUseAttackActive && insideMinDistanceToAttack) || AttacksPaused) return;
        if (checkVerticalDistanceToTarget && !currentMeleeWeaponAtDistance && Mind.getVerticalDistanceToCurrentEnemyPosition() > maxVerticalDistanceToTarget)
            return;
        if (jumpToTargetOnRangeDistance && avoidAttackOnAir && !Mind.isAIOnGround()) return;

        // it may have been stolen, or broken
        updateWeaponsAvailableState();
        if (!characterHasWeapons) checkNoMeleeWeaponsAvailableState();
        else if (!waitToActivateAttackActive) checkAttackState();
        else
        {
            if (activateRandomWalkIfWaitToActivateAttackActive) WalkAtOnce();
            Log.If(showCheckAttackStateDebugPrint, "waitToActivateAttackActive");
        }
    }

    public void setCombatSystemActiveState(bool state)
    {
        // Asking for the state that it already has does nothing, so the events and resets below
        // come once per change.
        if (!combatSystemEnabled || state == combatSystemActive) return;

        // whatever it was doing has an end
        if (!state)
        {
            StopSearching();
            setAimMeleeWeaponState(false);
            resetStates();
        }
        combatSystemActive = state;
        if (useEventsOnCombatActive) (state ? eventOnCombatActive : eventOnCombatDeactivate).Call();
        // The upper bound isn't drawn, hence the + 1: the result is 1 for a block or 2 for a roll.
        if (state) currentActionPriority = Chance.Range(ForBlock, ForRoll + 1);
        eventIfTargetCantBeReachedButVisibleActivated = false;
        // Pauses are measured from the last attack, and one from an earlier fight must not delay
        // the first strike of the next.
        lastTimeAttack = 0;
        ForgetWaiting();
    }

    public void updateInsideMinDistance(bool state)
    {
        insideMinDistanceToAttack = state;
        // Coming near may draw the weapon. Going away lowers the aim unless the target is attacked
        // directly, because updateMainMeleeBehavior then goes on shooting from outside the
        // distance.
        if (state) checkIfDrawMeleeWeaponAfterResumingAI();
        else if (currentMeleeWeaponAtDistance && Mind is { attackTargetDirectly: false }) setAimMeleeWeaponState(false);
    }

    public void updateMainMeleeAttack(bool state) => canUseAttackActive = state;

    /// <summary>
    /// Ends a running block as well and draws a new turn. AnswerAttack calls it just before it
    /// blocks, so anything added here also happens in the middle of a fight.
    /// </summary>
    public override void resetStates()
    {
        base.resetStates();
        resetBlockState();
        currentActionPriority = Chance.Range(ForBlock, ForRoll + 1);
    }

    /// <summary>
    /// Goes further than resetStates: it also drops the combo and the aim, and takes the target for
    /// out of reach until updateInsideMinDistance says otherwise. The weapon goes away if
    /// keepWeaponsIfNotTargetsToAttack is set.
    /// </summary>
    public void resetBehaviorStates()
    {
        resetStates();
        ForgetCombo();
        checkIfDrawMeleeWeaponActive = true;
        setAimMeleeWeaponState(false);
        if (keepWeaponsIfNotTargetsToAttack) setDrawOrHolsterWeaponState(false);
        insideMinDistanceToAttack = false;
    }

    public override void stopAim() => setAimMeleeWeaponState(false);

    /// <summary>
    /// Switching it on ends what was under way; switching it off just lets the next look go on.
    /// </summary>
    public void setTurnBasedCombatActionActiveState(bool state)
    {
        turnBasedCombatActionActive = state;
        if (state) resetStates();
    }

    public void stopCurrentAttackInProcess()
    {
        if (Strikes) Hands.disableCurrentAttackInProcess();
    }

    public bool isAIBehaviorAttackInProcess() => Strikes;

    /// <summary>
    /// The attack is stopped before the listeners hear of the new mode. They are called even when
    /// stopAttackState found nothing to stop.
    /// </summary>
    public void changeAttackMode(string newModeName)
    {
        if (!combatSystemActive) return;

        stopAttackState();
        eventToChangeAttackMode.Call(newModeName);
    }

    /// <summary>The weapon is put away at once.</summary>
    public void stopAttackState()
    {
        // Goes on with a weapon in hand and either a strike or another action under way; an idle
        // character keeps its weapon drawn.
        if (!combatSystemActive || Hands is not { carryingObject: true } || !Strikes && Mind is not { playerControllerManager.actionActive: true }) return;

        resetBehaviorStates();
        stopCurrentAttackInProcess();
        // The animation is skipped for this one change, so the weapon is gone at once. The call
        // after it restores the setting, and the two must stay around it.
        mainMeleeWeaponsGrabbedManager?.setIgnoreUseDrawKeepWeaponAnimationState(true);
        Hands.drawOrKeepMeleeWeaponWithoutCheckingInputActive();
        mainMeleeWeaponsGrabbedManager?.setOriginalIgnoreUseDrawKeepWeaponAnimationState();
    }

    public void checkAIBehaviorStateOnCharacterSpawn()
    {
        if (checkInitialWeaponsOnCharacterSpawnEnabled) Hands?.resetStartWithWeaponCheckedOnCharacterSpawn();
    }

    protected override void Strafe(bool state)
    {
        // A weapon that is held with strafing keeps it on: a request to stop is dropped while such
        // a weapon is in the hand. A missing weapon or missing hands don't count as one.
        if (Mind is not { } mind || !state && Hands is { currentGrabbedWeaponInfo.useStrafeMode: true }) return;

        mind.setStrafeModeActive(state);
        // else his legs would wait for a walk aside
        if (!state) mind.playerControllerManager?.activateOrDeactivateStrafeMode(false);
    }

    /// <summary>
    /// MayPlan must come last, since its success uses up the turn and draws a new wait.
    /// waitingBlockActive stays true during a block too, so no roll is planned until it ends.
    /// </summary>
    protected override bool MayPlanRoll() => !waitingBlockActive && !rollPaused && MayPlan(ForRoll, lastTimeRollActive);

    public void setPauseRollState(bool state)
    {
        rollPaused = state;
        // Pausing also drops a roll that was planned and forgets when the last one was.
        if (state) (waitingRollActive, lastTimeRollActive) = (false, 0);
    }

    /// <summary>Whoever does only one of them needn't wait for its turn.</summary>
    bool MayPlan(int what, float last)
    {
        // With both enabled and the turn at 2, a block is refused until a new draw gives 1. With
        // just one enabled the turn is ignored and the wait alone decides.
        if (blockEnabled && rollEnabled && currentActionPriority != what || IsSoonAfter(last, randomWaitTime)) return false;

        (randomWaitTime, currentActionPriority) = (Chance.Range(.1f, .5f), Chance.Range(ForBlock, ForRoll + 1));
        return true;
    }

    void NoticeUnreachableTarget()
    {
        // The tests run from left to right, so sight is checked once all the others have passed.
        // After a bow is in hand and currentMeleeWeaponAtDistance is set, this returns early.
        if (insideMinDistanceToAttack || currentMeleeWeaponAtDistance || !Mind.onSpotted || Mind.getCanReachCurrentTargetValue()
            || !Mind.checkIfTargetVisible(0)) return;

        Log.If(showDebugPrint, "target is visible but can't be reached");
        // A bow is preferred; the event is called when bows aren't allowed here or none is
        // available.
        if (useMeleeAttackAtDistanceIfTargetCantBeReached && mainMeleeWeaponsGrabbedManager?.isThereAnyBowMeleeWeaponTypeAvailable() == true)
            mainMeleeWeaponsGrabbedManager.selectAndDrawFirstBowMeleeWeaponTypeAvailable();
        else if (useEventIfTargetCantBeReachedButVisible && !eventIfTargetCantBeReachedButVisibleActivated)
        {
            eventIfTargetCantBeReachedButVisibleActivated = true;
            eventIfTargetCantBeReachedButVisible.Call();
        }
    }
}
