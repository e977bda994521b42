/*
 * Holds what a character brings into a fight by turns: his place, extra turns, blocked commands,
 * ways to choose a target and the events of the fight. The character's AI brain reports to it when
 * it spends a stat, names its command, passes the turn on or dies out of turn. In return the brain
 * reads adjustingCharacterPositionInProcess and begins no attack while that is true. The setters
 * store what they get, without checking it.
 */
namespace Qorvel;

/// <summary>A character's part in combat by turns: his place in it, whom he strikes, and how the fight hears of him.</summary>
public class turnBasedCombatActionsSystem : Behaviour
{
    /// <summary>Opponents who choose by priority take the highest.</summary>
    public int characterTargetPriority;
    public Transform mainTransform, playerCameraTrnsform;
    /// <summary>
    /// Flag and amount are set apart from each other: setting the amount to 2 leaves the flag as it
    /// was, so whoever grants extra turns sets both.
    /// </summary>
    public bool canUseExtraTurns;
    public int amountOfExtraTurns;
    public string menuPanelName = "Turn Combat System";
    /// <summary>Metres a second, on the way to his place.</summary>
    public float movementSpeed = 10;

    /// <summary>
    /// Each list of blocked names has its own flag; filling the list doesn't raise it.
    /// </summary>
    public bool useBlockedCommandList;
    public List<string> blockedCommandList = [];
    public bool useBlockedCommandCategoryList;
    public List<string> blockedCommandCategoryList = [];

    public List<string> characterStatsToShowList = [];
    public bool addAmountToCharacterStatsOnCombat;
    public List<simpleStatInfo> simpleStatInfoList = [];

    /// <summary>
    /// Three separate switches rather than one choice; choosing in order is the one that is on by
    /// default. Switching to another way means lowering this one too.
    /// </summary>
    public bool selectTargetInOrder = true, selectRandomTarget, selectTargetByCharacterPriority;

    /// <summary>
    /// Every list of events is created with the character, so listeners can be added before the
    /// fight, whether or not its flag is set.
    /// </summary>
    public bool useEventOnCombatActive, useEventOnCombatDeactivate;
    public EventList eventOnCombatActive = new(), eventOnCombatDeactivate = new();
    public bool useEventsIfCharacterAliveAfterCombat, useEventsIfCharacterDeadAfterCombat;
    public EventList eventsIfCharacterAliveAfterCombat = new(), eventsIfCharacterDeadAfterCombat = new();
    public bool useEventsOnCharacterCurrentTurnStart, useEventOnCurrentCharacterTurn, useEventOnCurrentTeamTurn, useEventOnEachTurn;
    public EventList eventsOnCharacterCurrentTurnStart = new(), eventOnCurrentCharacterTurn = new(), eventOnCurrentTeamTurn = new(), eventOnEachTurn = new();

    public remoteEventSystem mainRemoteEventSystem;
    public characterToReceiveOrders mainCharacterToReceiveOrders;
    public AITurnBasedCombatSystemBrain mainAITurnBasedCombatSystemBrain;

    [RunTime] public turnBasedCombatSystem mainTurnBasedCombatSystem;
    /// <summary>
    /// While his position is being adjusted, the brain draws no attack, but its time limit for a
    /// turn without one keeps running: an adjustment that outlasts it costs him the turn.
    /// </summary>
    [RunTime] public bool turnBasedCombatActionActive, adjustingCharacterPositionInProcess, freeCombatActive;
    /// <summary>His place, seen from the middle of the fight.</summary>
    [RunTime] public Vector3 currentCombatPosition, currentCombatRotation;

    public void setCanUseExtraTurnsState(bool state) => canUseExtraTurns = state;
    public void setAmountOfExtraTurnsValue(int newAmount) => amountOfExtraTurns = newAmount;
    public bool isCanUseExtraTurnsActive() => canUseExtraTurns;
    public int getAmountOfExtraTurns() => amountOfExtraTurns;
    public bool isTurnBasedCombatActionActive() => turnBasedCombatActionActive;
    public bool isAdjustingCharacterPositionInProcess() => adjustingCharacterPositionInProcess;
    public void setFreeCombatActiveState(bool state) => freeCombatActive = state;
    /// <summary>
    /// Stored in one go, so that a new position isn't left with the rotation of an old place. It
    /// doesn't move him.
    /// </summary>
    public void setCurrentCombatPositionAndRotationValues(Vector3 newPosition, Vector3 newRotation) =>
        (currentCombatPosition, currentCombatRotation) = (newPosition, newRotation);

    public void setTurnBasedCombatActionActiveState(bool state) => turnBasedCombatActionActive = state;
    public void initializeMainTurnBasedCombatSystem() { }
    public bool checkIfCommandCanBeUsed(string commandName) => true;
    public bool checkIfCommandCategoryCanBeUsed(string commandCategoryName) => true;
    public void activateOrder(string orderName) { }
    public void activateOrderToAIBrain(string orderName) { }

    public void setCharacterPositionAtonce(Vector3 newPosition, Vector3 newRotation, bool adjustPlayerCameraTransform) { }
    public void activateCharacterMovement(Vector3 newPosition, Vector3 newRotation, bool adjustPlayerCameraTransform) { }
    public void resetToCurrrentCombatPositionAndRotation(bool setPositionAtOnce) { }
    public void stopMovement() { }

    public void checkEventsForAliveOrDeadAfterCombat(bool alive) { }
    public void checkEventsOnCharacterCurrentTurnStart() { }
    public void checkEventOnCurrentCharacterTurn() { }
    public void checkEventOnCurrentTeamTurn() { }
    public void checkEventOnEachTurn() { }

    /// <summary>
    /// The brain calls this right after it has taken an attack's cost from a stat, and not for
    /// attacks that cost nothing.
    /// </summary>
    public void updateAllCharacterStatsUIValue() { }
    public void activateEffect(string effectName) { }
    /// <summary>
    /// The brain calls this only while it is fighting and in its turn, and clears its own flags for
    /// the turn after the call returns.
    /// </summary>
    public void setNextTurn() { }
    /// <summary>
    /// Gets the attack's name, which is the order's as well, before the order is given; with a
    /// delayed attack, that is earlier by the whole delay.
    /// </summary>
    public void setCurrentCommandNameUsed(string commandName) { }
    /// <summary>
    /// Called by the brain for a death outside the character's own turn; a death within it comes in
    /// through setNextTurn instead.
    /// </summary>
    public void checkTeamsDeadStateAfterCharacterDeath() { }
    public void checkCharacterStateAfterResurrect() { }
    public void checkPlayerStateOnDeathDuringCombat() { }
    /// <summary>For the character's damage event.</summary>
    public void checkTurnBasedCombatOnDamageReceived() { }

    public void inputConfirmCommand() { }
    public void inputCancelCommand() { }
    public void inputSelectNextTarget() { }
    public void inputSelectPreviousTarget() { }
    public void inputToggleCombatMode() { }

    /// <summary>What a stat gains for as long as the fight lasts.</summary>
    public class simpleStatInfo
    {
        public string statName = "";
        public float statAmountToAdd;
    }
}
