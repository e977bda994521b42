/*
 * Holds one character's settings for combat by turns and passes messages between him and the
 * manager of the fight. setTurnBasedCombatActionActiveState opens and closes his part: it sets the
 * flag, finds the manager or halts his walk, and then calls the matching events. Most calls to the
 * manager go through Fight, which is null outside the fight, so that they come to nothing instead
 * of failing. Orders take another way, straight to his order receiver or to his AI brain.
 */
namespace Qorvel;

/// <summary>A character's part in combat by turns: his place in it, whom he strikes, and how the fight hears of him.</summary>
public partial class turnBasedCombatActionsSystem : Behaviour
{
    /// <summary>Opponents who choose by priority take the highest.</summary>
    public int characterTargetPriority;
    public bool canUseExtraTurns;
    public int amountOfExtraTurns;
    public string menuPanelName = "Turn Combat System";

    public bool useBlockedCommandList;
    public List<string> blockedCommandList = [];
    public bool useBlockedCommandCategoryList;
    public List<string> blockedCommandCategoryList = [];

    public List<string> characterStatsToShowList = [];
    public bool addAmountToCharacterStatsOnCombat;
    public List<simpleStatInfo> simpleStatInfoList = [];

    public bool selectTargetInOrder = true, selectRandomTarget, selectTargetByCharacterPriority;

    public bool useEventOnCombatActive, useEventOnCombatDeactivate;
    public EventList eventOnCombatActive = new(), eventOnCombatDeactivate = new();
    public bool useEventsIfCharacterAliveAfterCombat, useEventsIfCharacterDeadAfterCombat;
    public EventList eventsIfCharacterAliveAfterCombat = new(), eventsIfCharacterDeadAfterCombat = new();
    public bool useEventsOnCharacterCurrentTurnStart, useEventOnCurrentCharacterTurn, useEventOnCurrentTeamTurn, useEventOnEachTurn;
    public EventList eventsOnCharacterCurrentTurnStart = new(), eventOnCurrentCharacterTurn = new(), eventOnCurrentTeamTurn = new(), eventOnEachTurn = new();

    public remoteEventSystem mainRemoteEventSystem;
    public characterToReceiveOrders mainCharacterToReceiveOrders;
    public AITurnBasedCombatSystemBrain mainAITurnBasedCombatSystemBrain;

    /// <summary>
    /// Kept after the fight ends, so its being set does not mean that he is fighting; Fight asks
    /// the flag as well.
    /// </summary>
    [RunTime] public turnBasedCombatSystem mainTurnBasedCombatSystem;
    [RunTime] public bool turnBasedCombatActionActive, freeCombatActive;

    /// <summary>
    /// Null as long as his flag is off or no manager has been found. The callers below use ?. and
    /// so do nothing then, for instance when he is hurt before his first fight.
    /// </summary>
    turnBasedCombatSystem Fight => turnBasedCombatActionActive && mainTurnBasedCombatSystem != null ? mainTurnBasedCombatSystem : null;

    public void setCanUseExtraTurnsState(bool state) => canUseExtraTurns = state;
    public void setAmountOfExtraTurnsValue(int newAmount) => amountOfExtraTurns = newAmount;
    public bool isCanUseExtraTurnsActive() => canUseExtraTurns;
    public int getAmountOfExtraTurns() => amountOfExtraTurns;
    public bool isTurnBasedCombatActionActive() => turnBasedCombatActionActive;
    public void setFreeCombatActiveState(bool state) => freeCombatActive = state;

    public void setTurnBasedCombatActionActiveState(bool state)
    {
        // The flag comes first, because Fight needs it and the events called at the end may lead
        // back into methods that use Fight.
        turnBasedCombatActionActive = state;
        // also for the fallen, whose friends still hear him
        Get<playerController>()?.Claims.Set(this, While.InTurns, state);
        if (state) initializeMainTurnBasedCombatSystem();
        else stopMovement();
        // Comes last, so that listeners find the search for the manager done at the start, and the
        // walk already stopped at the end.
        Tell(state ? useEventOnCombatActive : useEventOnCombatDeactivate, state ? eventOnCombatActive : eventOnCombatDeactivate);
    }

    public void initializeMainTurnBasedCombatSystem()
    {
        // Searches only while there is none; a search without result leaves null, and the next
        // start tries again.
        if (mainTurnBasedCombatSystem == null) mainTurnBasedCombatSystem = Qorvel_Utils.Manager<turnBasedCombatSystem>();
    }

    /// <summary>
    /// The list counts only with its switch on. With "Flee" blocked, "Flee" is refused but "flee"
    /// passes, as Contains heeds upper and lower case.
    /// </summary>
    public bool checkIfCommandCanBeUsed(string commandName) => !useBlockedCommandList || !blockedCommandList.Contains(commandName);
    public bool checkIfCommandCategoryCanBeUsed(string commandCategoryName) =>
        !useBlockedCommandCategoryList || !blockedCommandCategoryList.Contains(commandCategoryName);

    public void activateOrder(string orderName) => mainCharacterToReceiveOrders?.activateOrder(orderName);
    public void activateOrderToAIBrain(string orderName) => mainAITurnBasedCombatSystemBrain?.activateAttackByName(orderName);

    /// <summary>
    /// The caller says whether he lived; his health is not looked at here.
    /// </summary>
    public void checkEventsForAliveOrDeadAfterCombat(bool alive) =>
        Tell(alive ? useEventsIfCharacterAliveAfterCombat : useEventsIfCharacterDeadAfterCombat,
            alive ? eventsIfCharacterAliveAfterCombat : eventsIfCharacterDeadAfterCombat);

    public void checkEventsOnCharacterCurrentTurnStart() => Tell(useEventsOnCharacterCurrentTurnStart, eventsOnCharacterCurrentTurnStart);
    public void checkEventOnCurrentCharacterTurn() => Tell(useEventOnCurrentCharacterTurn, eventOnCurrentCharacterTurn);
    public void checkEventOnCurrentTeamTurn() => Tell(useEventOnCurrentTeamTurn, eventOnCurrentTeamTurn);
    public void checkEventOnEachTurn() => Tell(useEventOnEachTurn, eventOnEachTurn);

    /// <summary>
    /// Each event list has its own switch; with it off the list is kept but not called.
    /// </summary>
    static void Tell(bool used, EventList happening)
    {
        if (used) happening.Call();
    }

    public void updateAllCharacterStatsUIValue() => Fight?.updateAllCharacterStatsUIValue();
    public void activateEffect(string effectName) => Fight?.activateEffect(effectName);
    public void setNextTurn() => Fight?.setNextTurn();
    public void setCurrentCommandNameUsed(string commandName) => Fight?.setCurrentCommandNameUsed(commandName);
    /// <summary>
    /// The fight gets his mainTransform to tell who fell. His own flag must still be on at that
    /// moment, or the death is not passed on.
    /// </summary>
    public void checkTeamsDeadStateAfterCharacterDeath() => Fight?.checkTeamsDeadStateAfterCharacterDeath(mainTransform);
    public void checkCharacterStateAfterResurrect() => Fight?.checkCharacterStateAfterResurrect(mainTransform);

    /// <summary>For the character's damage event.</summary>
    public void checkTurnBasedCombatOnDamageReceived()
    {
        updateAllCharacterStatsUIValue();
        activateEffect("");
    }

    public void inputConfirmCommand() => Fight?.inputConfirmCommand();
    public void inputCancelCommand() => Fight?.inputCancelCommand();
    public void inputSelectNextTarget() => Fight?.inputSelectNextTarget();
    public void inputSelectPreviousTarget() => Fight?.inputSelectPreviousTarget();

    public void inputToggleCombatMode()
    {
        // Not by way of Fight, since that is null when his turn flag is off, and switching must
        // also work from free combat.
        if ((turnBasedCombatActionActive || freeCombatActive) && mainTurnBasedCombatSystem != null) mainTurnBasedCombatSystem.inputToggleCombatMode();
    }

    /// <summary>What a stat gains for as long as the fight lasts.</summary>
    public class simpleStatInfo
    {
        public string statName = "";
        public float statAmountToAdd;
    }
}
