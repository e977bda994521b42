/*
 * Keeps the settings and the run-time state with which an AI character picks its attack:
 * categories, each with a list of attacks, and flags for the turn and the attack under way. The
 * setters store the one value they are given and touch nothing else, so no event is called and no
 * related flag follows. Attacks are remembered by their place in a list, which ties the last
 * attack's index to the last category's.
 */
namespace Qorvel;

/// <summary>Chooses what an AI character does in its turn, and ends the turn when that is done.</summary>
public class AITurnBasedCombatSystemBrain : Behaviour
{
    public bool systemEnabled = true;
    /// <summary>Attacks only from near by, and facing the target.</summary>
    public bool checkDistanceToTargetEnabled;
    public float currentMinDistanceToAttack = 7, defaultMatchOffset = 1;

    public bool attackEnabled;
    /// <summary>Seconds from the beginning of the turn, and after a draw that failed.</summary>
    public float minWaitToActivateAttack = .5f;
    public bool useProbabilityToUseAttack;
    public float probabilityToUseAttack;
    /// <summary>
    /// With these set, chances and stat costs are meant to be left out of the choice without
    /// editing each attack.
    /// </summary>
    public bool ignoreProbabilityToCheckCategory, ignoreProbabilityToUseAttack, ignoreUseStatToUseAction;
    public bool ignoreIfLastCategoryPreviouslySelected, ignoreIfLastAttackPreviouslySelected;
    public List<turnBasedCombatAttackCategoryInfo> turnBasedCombatAttackCategoryInfoList = [];

    public bool useEventsOnCombatActive;
    public EventList eventOnCombatActive = new(), eventOnCombatDeactivate = new();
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

    public bool systemActive;
    [RunTime] public bool isCurrentCharacterTurn, AIOnPlayerTeam;
    [RunTime] public bool currentAttackInProcess, delayToActiveteAttackInProcess, waitingForAttackActive;
    [RunTime] public bool canUseAttackActive, attackStatePaused, insideMinDistanceToAttack, waitToActivateAttackActive, blockActive, AIPaused;
    /// <summary>
    /// No list has an entry at -1, so at the start no category or attack counts as the last one
    /// used.
    /// </summary>
    [RunTime] public int lastAttackUsedIndex = -1, lastCategoryIndex = -1;
    [RunTime] public string currentCommandName = "";
    [RunTime] public SceneObject currentTarget;
    [RunTime] public turnBasedCombatAttackInfo currentTurnBasedCombatAttackInfo;

    /// <summary>
    /// Doesn't look at systemEnabled and calls neither of the combat events; whoever needs them has
    /// to see to that himself.
    /// </summary>
    public void setSystemActiveState(bool state) => systemActive = state;
    public void setSystemEnabledState(bool state) => systemEnabled = state;
    public void updateAI() { }
    public void updateBehavior() { }
    public void setIsCurrentCharacterTurn(bool state) => isCurrentCharacterTurn = state;
    /// <summary>
    /// Replaces the earlier target as it is, null included.
    /// </summary>
    public void setCurrentCharacterTurnTarget(SceneObject newTarget) => currentTarget = newTarget;
    public void setAIOnPlayerTeamState(bool state) => AIOnPlayerTeam = state;
    public void activateAttackByName(string attackName) { }
    public void setNextTurn() { }
    public void setCurrentTurnBasedCombatAttackComplete() { }
    public void checkStateOnCharacterDead() { }

    /// <summary>
    /// The list is created with the category, so a new one is empty rather than null and can be
    /// gone through at once.
    /// </summary>
    public class turnBasedCombatAttackCategoryInfo
    {
        public string Name = "";
        public bool attackCategoryEnabled = true;
        public bool useProbabilityToCheckCategory;
        public float probabilityToCheckCategory;
        public List<turnBasedCombatAttackInfo> turnBasedCombatAttackInfoList = [];
    }

    /// <summary>
    /// Each "use" flag goes with the value after it, and all of them start false: a new attack is
    /// enabled, with no draw, delay, matching of position or stat cost until its flag is set as
    /// well as its value.
    /// </summary>
    public class turnBasedCombatAttackInfo
    {
        /// <summary>Of the order that is run for it, too.</summary>
        public string Name = "";
        public bool attackEnabled = true;
        public float duration;
        public bool useProbabilityToUseAttack;
        public float probabilityToUseAttack;
        public float minDistanceToUseAttack;
        public bool isAttackFromDistance;
        public bool useDelayToActivateAttack;
        public float delayToActivateAttack;
        public bool useMatchPositionSystem;
        public float matchPositionOffset = 1;
        public bool useStatToUseAction;
        public string statNameToUseAction = "";
        public float statAmountToUseAction;
    }
}
