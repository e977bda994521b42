/*
 * Decides when an ability is used. Callers drive it: updateAI copies the pause of the mind, and
 * updateBehavior then lets checkAttackState look at the fight. That look passes a row of
 * conditions, may change the ability in time, tests reach and chance, and at last starts the
 * ability through UseNow. The wait between uses is lastTimeAttackActivated plus currentAttackRate,
 * which activation, first sight of a target, a failed draw and the end of an ability all set anew.
 */
namespace Qorvel;

/// <summary>When an AI character uses an ability, such as a dash or a shield, and which.</summary>
/// <remarks>Meanwhile the rest of its fight stands still. It presses what a player would press, and lets it go whatever comes between.</remarks>
public partial class AIAbilitiesSystemBrain : Behaviour
{
    public bool systemEnabled = true;
    /// <summary>Metres; that of the present state.</summary>
    public float currentMinDistanceToAttack = 7;
    /// <summary>
    /// Holds back checkAttackState, but not setAndActivateAbilityByName, which doesn't ask for it.
    /// </summary>
    public bool attackEnabled;
    /// <summary>Seconds between two uses, unless an ability has times of its own.</summary>
    public Vector2 randomAttackRangeRate;

    /// <summary>Others may have it wait for its turn.</summary>
    public bool changeWaitToActivateAttackEnabled = true;
    /// <summary>Waits until all who asked for it have taken it back.</summary>
    public bool useWaitToActivateAttackActiveCounter;
    public bool showDebugPrint;

    public bool useEventsOnCombatActive;
    public EventList eventOnCombatActive = new(), eventOnCombatDeactivate = new();

    public findObjectivesSystem mainFindObjectivesSystem;
    public AINavMesh mainAINavmeshManager;
    public playerAbilitiesSystem mainPlayerAbilitiesSystem;
    public playerController mainPlayerController;

    /// <summary>Set in a scene, it begins with it.</summary>
    public bool systemActive;
    [RunTime] public bool canUseAttackActive, insideMinDistanceToAttack, AIPaused, onSpotted;
    [RunTime] public bool waitToActivateAttackActive;
    [RunTime] public int waitToActivateAttackActiveCounter;
    [RunTime] public bool turnBasedCombatActionActive;

    /// <summary>
    /// The first and the last are moments on the clock of Time.Now, the one between them is a
    /// length in seconds.
    /// </summary>
    float attacksPausedUntil, currentAttackRate, lastTimeAttackActivated;

    protected override void OnStart()
    {
        mainFindObjectivesSystem ??= Get<findObjectivesSystem>();
        mainAINavmeshManager ??= Get<AINavMesh>();
        mainPlayerAbilitiesSystem ??= Get<playerAbilitiesSystem>();
        mainPlayerController ??= Get<playerController>();
        if (!systemActive) return;

        // Taken back first, because setSystemActiveState returns when the state it is given is
        // already there.
        systemActive = false;
        setSystemActiveState(true);
    }

    /// <summary>Whoever is switched off meanwhile holds nothing pressed.</summary>
    protected override void OnDisable() => stopCurrentAttackInProcess();

    public void updateAI()
    {
        if (systemActive && mainFindObjectivesSystem is { } mind) AIPaused = mind.AIPaused;
    }

    public void updateBehavior()
    {
        if (systemActive && !AIPaused && !turnBasedCombatActionActive) checkAttackState();
    }

    public void updateAIAttackState(bool canUseAttack) => canUseAttackActive = canUseAttack;
    /// <summary>
    /// Lasts until checkAttackState next copies the value from mainFindObjectivesSystem.
    /// </summary>
    public void updateInsideMinDistance(bool state) => insideMinDistanceToAttack = state;
    public void resetBehaviorStates() => insideMinDistanceToAttack = false;

    /// <summary>One look at the fight: uses the present ability when the moment is right.</summary>
    public void checkAttackState()
    {
        if (!attackEnabled || mainFindObjectivesSystem is not { } mind || currentAIAbilityInfo is not { } ability) return;

        insideMinDistanceToAttack = mind.insideMinDistanceToAttack;
        // An ability that ignores the distance skips just the first test here; the pause, the
        // waiting and canUseAttackActive still hold for it.
        if (!insideMinDistanceToAttack && !ability.ignoreInsideMinDistanceToAttackTarget || Time.Now <= attacksPausedUntil
            || waitToActivateAttackActive || turnBasedCombatActionActive || !canUseAttackActive) return;

        if (!mind.onSpotted)
        {
            // With the target out of sight both timers are given up, so the next sight of it
            // begins a new wait and a new time to change.
            onSpotted = checkingToChangeAbilityActive = false;
            return;
        }
        // The first use waits a full interval after the target is seen: spotted at 10 with a rate
        // of 3, nothing happens until after 13.
        if (!onSpotted) (onSpotted, lastTimeAttackActivated) = (true, Time.Now);
        ChangeInTime();
        // ChangeInTime may just have put another ability in place, so the field is read again
        // instead of the local variable from above.
        if (abilityInProcess || Time.Now <= lastTimeAttackActivated + currentAttackRate || !IsInReach(mind, currentAIAbilityInfo)) return;

        if (mind.isAIBehaviorAttackInProcess())
        {
            Log.If(showDebugPrint, "attack in process in current main behavior, cancelling ability action");
            return;
        }
        UseByChance(currentAIAbilityInfo);
    }

    bool IsInReach(findObjectivesSystem mind, AIAbilityInfo ability)
    {
        mind.updateCurrentPathDistanceToTargetValue();
        // A path shorter than 1 isn't relied on: with .4 the value of getDistanceToTarget counts
        // instead.
        float far = mind.currentPathDistanceToTarget < 1 ? mind.getDistanceToTarget() : mind.currentPathDistanceToTarget;
        // Both limits hold, so an ability's own distance can narrow the reach but not widen it:
        // with 7 for the state and 12 for the ability, a target at 9 is still too far.
        if (far > currentMinDistanceToAttack || ability.useCustomAbilityDistance && far > ability.customAbilityDistance) return false;
        if (ability.checkVerticalDistanceToTarget && mind.getVerticalDistanceToCurrentEnemyPosition() >= ability.maxVerticalDistanceToTarget) return false;
        if (!mind.checkIfMinimumAngleToAttack() || mind.AIPaused || mainPlayerController is not { actionActive: false, canMove: true }) return false;

        Log.If(showDebugPrint, $"{far} {mainAINavmeshManager?.getCurrentTarget()?.Name}");
        return true;
    }

    void UseByChance(AIAbilityInfo ability)
    {
        // With a probability of 30, a draw of 29 uses the ability and a draw of 30 doesn't.
        if (ability.useProbabilityToUseAbility && Chance.Range(0, 100) >= ability.probabilityToUseAbility)
        {
            // The wait starts over after a failed draw; otherwise the next look would draw again,
            // and a small chance would soon come true.
            lastTimeAttackActivated = Time.Now;
            Log.If(showDebugPrint, "probability to activate ability failed, cancelling");
            return;
        }
        UseNow();
    }

    void UseNow()
    {
        // The rate drawn below counts from the end of the ability, because ResumeMainBehavior sets
        // lastTimeAttackActivated then: used at 10 with a duration of 2 and a rate of 3, the next
        // use comes after 15.
        attackTarget();
        Log.If(showDebugPrint, $"activate ability attack {currentAttackRate}");
        DrawTimeToNextUse();
    }

    /// <summary>
    /// Uses the range of the ability that is current at this moment. A change of ability doesn't
    /// draw again, so the old rate stays until the next use.
    /// </summary>
    void DrawTimeToNextUse() => currentAttackRate =
        Chance.Range(currentAIAbilityInfo is { useCustomRandomAttackRangeRate: true } own ? own.customRandomAttackRangeRate : randomAttackRangeRate);

    public void setSystemActiveState(bool state)
    {
        if (!systemEnabled || state == systemActive) return;

        systemActive = state;
        if (state)
        {
            lastTimeAttackActivated = Time.Now;
            // An index outside the list gives null here instead of an exception, and the choice by
            // name then finds nothing to change to.
            setNewAbilityByName(AIAbilityInfoList.ElementAtOrDefault(currentAbilityIndex)?.Name);
            setNewAbilityStateByName(AIAbilityStatesInfoList.ElementAtOrDefault(currentAbilityStateIndex)?.Name);
            // Comes after the choice of the ability, whose own range may apply.
            DrawTimeToNextUse();
        }
        else stopCurrentAttackInProcess();
        onSpotted = checkingToChangeAbilityActive = false;
        if (useEventsOnCombatActive) (state ? eventOnCombatActive : eventOnCombatDeactivate).Call();
        (waitToActivateAttackActive, waitToActivateAttackActiveCounter) = (false, 0);
    }

    /// <summary>
    /// Enabling also activates the system, and disabling ends what is in process.
    /// </summary>
    public void setSystemEnabledState(bool state)
    {
        if (state == systemEnabled) return;

        // it can only be switched off while it is enabled
        systemEnabled = true;
        setSystemActiveState(state);
        systemEnabled = state;
    }

    public void setWaitToActivateAttackActiveState(bool state)
    {
        if (!changeWaitToActivateAttackEnabled) return;

        // Two requests and one release leave 1, so it goes on waiting. The count stops at 0, since
        // a release too many would otherwise swallow the next request.
        if (useWaitToActivateAttackActiveCounter) waitToActivateAttackActiveCounter = Math.Max(0, waitToActivateAttackActiveCounter + (state ? 1 : -1));
        waitToActivateAttackActive = useWaitToActivateAttackActiveCounter ? waitToActivateAttackActiveCounter > 0 : state;
    }

    /// <summary>
    /// The last call counts, even when it is shorter: 5 seconds followed at once by 1 make a pause
    /// of 1.
    /// </summary>
    public void pauseAttackDuringXTime(float newDuration) => attacksPausedUntil = Time.Now + newDuration;
    public void setNewMinDistanceToAttack(float newValue) => currentMinDistanceToAttack = newValue;
    public void setTurnBasedCombatActionActiveState(bool state) => turnBasedCombatActionActive = state;
}
