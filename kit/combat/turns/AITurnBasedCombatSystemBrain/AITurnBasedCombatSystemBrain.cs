/*
 * Runs an AI character's turn from the moment it gets it until it hands it on.
 * setIsCurrentCharacterTurn starts the clocks and wakes the mind; updateAI copies the mind's pause
 * flag, which updateBehavior reads before checkAttackState decides whether to wait, to attack or
 * to end the turn once the order is done. OnFrame is the other way out, for turns in which no
 * attack begins. These paths share the same flags, and a character on the player's team is left
 * alone by both.
 */
namespace Qorvel;

/// <summary>Chooses what an AI character does in its turn, and ends the turn when that is done.</summary>
/// <remarks>Attacks are orders: the character's <see cref="characterToReceiveOrders"/> knows how each is carried out.</remarks>
public partial class AITurnBasedCombatSystemBrain : Behaviour
{
    /// <summary>Seconds after which a turn in which nothing could be begun is given up.</summary>
    const float LongestTurnWithoutAttack = 5;

    public bool systemEnabled = true;
    /// <summary>Attacks only from near by, and facing the target.</summary>
    public bool checkDistanceToTargetEnabled;
    public float currentMinDistanceToAttack = 7, defaultMatchOffset = 1;

    public bool attackEnabled;
    /// <summary>Seconds from the beginning of the turn, and after a draw that failed.</summary>
    public float minWaitToActivateAttack = .5f;

    public bool useEventsOnCombatActive;
    public EventList eventOnCombatActive = new(), eventOnCombatDeactivate = new();
    /// <summary>Whoever has covered himself until now strikes with his arms free.</summary>
    public bool useEventIfBlockActiveOnCurrentTurn;
    public EventList eventIfBlockActiveOnCurrentTurn = new();
    public bool showDebugPrint;

    public findObjectivesSystem mainFindObjectivesSystem;
    public AINavMesh mainAINavmeshManager;
    public playerController mainPlayerController;
    public characterToReceiveOrders mainCharacterToReceiveOrders;
    public turnBasedCombatActionsSystem mainTurnBasedCombatActionsSystem;
    public matchPlayerToTargetSystem mainMatchPlayerToTargetSystem;
    public playerStatsSystem mainPlayerStatsSystem;
    public health mainHealth;

    /// <summary>In a fight by turns.</summary>
    public bool systemActive;
    [RunTime] public bool isCurrentCharacterTurn, AIOnPlayerTeam, AIPaused;
    [RunTime] public bool currentAttackInProcess, delayToActiveteAttackInProcess, waitingForAttackActive;
    [RunTime] public bool canUseAttackActive, attackStatePaused, insideMinDistanceToAttack, waitToActivateAttackActive, blockActive;
    [RunTime] public float currentPathDistanceToTarget;
    [RunTime] public string currentCommandName = "";
    [RunTime] public SceneObject currentTarget;

    /// <summary>
    /// All in seconds of Time.Now. The first is moved on by a failed draw too, while turnBegan
    /// stays put for the whole turn, so repeated draws can't stretch it.
    /// </summary>
    float lastTimeAttackActivated, turnBegan, attacksPausedUntil;
    Routine activateAttackCoroutine;

    protected override void OnStart()
    {
        // A character marked as fighting from the start gets its events here, since
        // setSystemActiveState returns early for a state that is already set.
        systemActive &= systemEnabled;
        if (systemActive) checkEventsOnCombatStateChange(true);
    }

    protected override void OnFrame()
    {
        if (!systemActive || !isCurrentCharacterTurn || AIOnPlayerTeam) return;

        // whoever staggered or was thrown down in his turn is woken by nobody else
        if (mainFindObjectivesSystem is { AIPaused: true } mind && mainPlayerController is { actionActive: false, isDead: false }) mind.setAIPausedState(false);
        // An attack under way may take as long as it needs. Without one, a turn that began at 20
        // is given up on the first frame after 25.
        if (currentAttackInProcess || Time.Now <= turnBegan + LongestTurnWithoutAttack) return;

        Log.If(showDebugPrint, "nothing could be done in this turn");
        EndTurn();
    }

    public void setSystemEnabledState(bool state)
    {
        if (systemEnabled == state) return;

        // setSystemActiveState refuses to work while the system is disabled, so the flag is raised
        // for the length of that call. Switching off thus still cleans up and calls its events
        // before the flag goes down.
        systemEnabled = true;
        setSystemActiveState(state);
        systemEnabled = state;
    }

    public void setSystemActiveState(bool state)
    {
        // Asking for the state that already holds does nothing, so the events are called once for
        // each change.
        if (!systemEnabled || systemActive == state) return;

        systemActive = state;
        if (!state)
        {
            // A delayed order would otherwise still go off after the fight has ended for this
            // character.
            stopDelaytToActivateAttackCoroutine();
            isCurrentCharacterTurn = currentAttackInProcess = blockActive = false;
        }
        checkEventsOnCombatStateChange(state);
    }

    public void checkEventsOnCombatStateChange(bool state)
    {
        if (useEventsOnCombatActive) (state ? eventOnCombatActive : eventOnCombatDeactivate).Call();
    }

    public void updateAI()
    {
        // A copy: updateBehavior goes by it, so a pause in the mind counts there only after the
        // next call of this.
        if (systemActive && mainFindObjectivesSystem is { } mind) AIPaused = mind.AIPaused;
    }

    public void updateBehavior()
    {
        if (!systemActive || AIPaused) return;

        // Without a mind the distance is 0, which passes any range that isn't negative.
        currentPathDistanceToTarget = mainFindObjectivesSystem?.currentPathDistanceToTarget ?? 0;
        checkAttackState();
    }

    /// <summary>
    /// Set the target first: setCurrentCharacterTurnTarget only stores it, and it is handed to the
    /// mind here. Outside its turn the mind is paused and has no target.
    /// </summary>
    public void setIsCurrentCharacterTurn(bool state)
    {
        isCurrentCharacterTurn = state;
        if (mainFindObjectivesSystem is { } mind)
        {
            mind.setAIPausedState(!state);
            mind.setPossibleTargetForTurnBasedCombatSystem(state ? currentTarget : null);
        }
        if (!state) return;

        // Both clocks start together: one holds back the first attack, the other limits a turn
        // without any.
        lastTimeAttackActivated = turnBegan = Time.Now;
        if (!useEventIfBlockActiveOnCurrentTurn) return;

        // Read from health at the start of the turn, so a value left by setBlockActiveState
        // doesn't count here.
        blockActive = mainHealth is { } life && life.isBlockDamageActiveState();
        if (!blockActive) return;

        Log.If(showDebugPrint, "block was active, calling event to disable state to activate turn combat attack");
        eventIfBlockActiveOnCurrentTurn.Call();
        blockActive = false;
    }

    void checkAttackState()
    {
        if (!attackEnabled) return;

        // The result is kept in the field as well as tested. Without a mind it is false, and no
        // attack begins while distance is checked.
        if (checkDistanceToTargetEnabled && !(insideMinDistanceToAttack = mainFindObjectivesSystem is { insideMinDistanceToAttack: true })) return;
        if (Time.Now <= attacksPausedUntil) return;

        attackStatePaused = false;
        // Comes before the check for a finished attack, so while any of these holds, no attack is
        // begun here and the turn isn't ended here either.
        if (waitToActivateAttackActive || !canUseAttackActive || AIOnPlayerTeam || !isCurrentCharacterTurn) return;

        if (currentAttackInProcess)
        {
            // The turn is over when no order is running any more, which is also so where there is
            // nobody to receive orders. During the delay the order hasn't begun yet, so its
            // absence mustn't be taken for the end.
            if (!delayToActiveteAttackInProcess && mainCharacterToReceiveOrders is not { orderInProcess: true }) EndTurn();
            return;
        }
        // With the usual half second, a turn that began at 20 sees its first attempt after 20.5.
        if (Time.Now <= lastTimeAttackActivated + minWaitToActivateAttack || !IsFree()) return;

        if (mainFindObjectivesSystem is { } mind && mind.isAIBehaviorAttackInProcess())
        {
            Log.If(showDebugPrint, "attack in process in current main behavior, cancelling action");
            return;
        }
        // Waits until the character stands in his place; the limit in OnFrame goes on counting
        // meanwhile.
        if (mainTurnBasedCombatActionsSystem is { adjustingCharacterPositionInProcess: true }) return;

        // With a probability of 30, a draw of 12 attacks and one of 30 or more fails. A failure
        // starts the minimum wait again, so the next draw doesn't follow on the very next update.
        if (useProbabilityToUseAttack && Chance.Range(0, 100) >= probabilityToUseAttack)
        {
            lastTimeAttackActivated = Time.Now;
            Log.If(showDebugPrint, "probability to activate attack failed, cancelling");
            return;
        }
        attackTarget();
    }

    bool IsFree()
    {
        // Without a player controller nothing can be asked, and the character counts as free,
        // whatever the distance.
        if (mainPlayerController is not { } who) return true;
        // Blocking may itself be an action, so it doesn't hold the attack back.
        if (who.actionActive && !blockActive) return false;

        // The second line applies as a whole when distance is checked: able to move, within range
        // and facing the target. Without a mind the angle test isn't true, so the answer is no.
        return !checkDistanceToTargetEnabled
            || who.canMove && currentPathDistanceToTarget <= currentMinDistanceToAttack && mainFindObjectivesSystem?.checkIfMinimumAngleToAttack() == true;
    }

    void EndTurn()
    {
        // Has to come first: setNextTurn does nothing once isCurrentCharacterTurn is false, and
        // the fight would not move on.
        setNextTurn();
        stopDelaytToActivateAttackCoroutine();
        currentAttackInProcess = isCurrentCharacterTurn = false;
    }

    public void setNextTurn()
    {
        // Whoever isn't fighting or isn't in his turn can't take the turn away from another by
        // calling this.
        if (systemActive && isCurrentCharacterTurn) mainTurnBasedCombatActionsSystem?.setNextTurn();
    }

    public void setCurrentTurnBasedCombatAttackComplete() => setNextTurn();

    public void checkStateOnCharacterDead()
    {
        if (!systemActive) return;

        // A death outside his own turn leaves the order of turns alone and only has the teams
        // checked. In his own turn it has to be ended here, or the fight would wait for him.
        if (!isCurrentCharacterTurn) mainTurnBasedCombatActionsSystem?.checkTeamsDeadStateAfterCharacterDeath();
        else if (mainPlayerController is { } who && who.checkIfPlayerDeadFromHealthComponent())
        {
            Log.If(showDebugPrint, "current character in turn has dead, moving turn to next character");
            EndTurn();
        }
    }

    /// <param name="customMatchOffset">Metres from the target; 0 for the usual ones.</param>
    public void activateMatchPosition(float customMatchOffset) =>
        mainMatchPlayerToTargetSystem?.activateMatchPosition(customMatchOffset > 0 ? customMatchOffset : defaultMatchOffset);

    /// <summary>
    /// Time.Now has to pass the sum before checkAttackState goes on; it clears the flag then. A
    /// second call replaces the first, even with an earlier end.
    /// </summary>
    public void pauseAttackDuringXTime(float newDuration) => (attackStatePaused, attacksPausedUntil) = (true, Time.Now + newDuration);
    public void resetBehaviorStates() => waitingForAttackActive = insideMinDistanceToAttack = false;

    public void setCurrentCharacterTurnTarget(SceneObject newTarget) => currentTarget = newTarget;
    public void setAIOnPlayerTeamState(bool state) => AIOnPlayerTeam = state;
    public void setBlockActiveState(bool state) => blockActive = state;
    public void setNewMinDistanceToAttack(float newValue) => currentMinDistanceToAttack = newValue;
    /// <summary>
    /// Lasts only until the next checkAttackState if distance is checked, as that writes the field
    /// anew.
    /// </summary>
    public void updateInsideMinDistance(bool newValue) => insideMinDistanceToAttack = newValue;
    public void updateAIAttackState(bool newValue) => canUseAttackActive = newValue;
    public void setWaitToActivateAttackActiveState(bool state) => waitToActivateAttackActive = state;
}
