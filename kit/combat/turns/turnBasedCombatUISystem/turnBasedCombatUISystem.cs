/*
 * Opens and closes the turn fight and keeps it going. openOrCloseMenuPanel does the switching: it
 * finds the player, may refuse to open, sets menuOpened and combatActive together, then brings
 * keys, panels, teams, the turnBasedCombatSystem and the other AI in line with the new state. Open
 * clears what the last fight left behind, while HoldKeys works both ways, so an opening has to be
 * matched by a closing. In between, OnPhysicsStep calls GoOn while the panel is open, and
 * WatchFreeCombat when it is closed but free combat is on.
 */
namespace Qorvel;

/// <summary>A fight that goes by turns: open while one runs.</summary>
/// <remarks>
/// The teams are formed when it opens. Then one fighter acts after the other, each until <see cref="setNextTurn"/>: the next one is chosen
/// once everybody stands in his place again.
/// </remarks>
public partial class turnBasedCombatUISystem : ingameMenuPanel
{
    /// <summary>Seconds before the player may choose for the first time.</summary>
    public float minWaitTimeToStartCombat = 2.5f;
    public bool loseCombatIfPlayerDiesEnabled;
    /// <summary>Everybody who isn't in the fight stands still.</summary>
    public bool pauseRestOfAIOnSceneDuringCombat;
    public string mainTurnBasedCombatInputName = "Turn Based Combat System";
    /// <summary>The player's keys that rest meanwhile.</summary>
    public List<playerActionSystem.inputToPauseOnActionIfo> customInputToPauseOnActionInfoList = [];
    public bool showDebugPrint, showStatsDebugPrint;

    public EventList eventOnCombatWinned = new(), eventOnCombatLost = new(), eventOnRunFromCombat = new();

    // what the screen has
    public SceneObject mainActionButtonsPanel, currentCharacterIcon, exitCombatAfterResultPanel, toggleCombatModeTouchButton, inputActionsPanel;

    [RunTime] public bool combatActive, menuOpened;
    [RunTime] public bool turnCombatActive = true, freeCombatActive;
    [RunTime] public turnBasedCombatSystem mainTurnBasedCombatSystem;

    [RunTime] public SceneObject mainPlayer;
    [RunTime] public playerComponentsManager mainPlayerComponentsManager;
    [RunTime] public playerController mainPlayerController;
    [RunTime] public playerCamera mainPlayerCamera;
    [RunTime] public Camera mainCamera;
    [RunTime] public friendListManager mainFriendListManager;
    [RunTime] public inventoryManager mainInventoryManager;
    [RunTime] public playerInputManager mainPlayerInputManager;

    /// <summary>
    /// Set on closing as well as on opening, so it tells when the fight last changed its state.
    /// </summary>
    float lastTimeCombatActived;

    public bool isCombatActive() => combatActive;

    protected override void OnPhysicsStep()
    {
        if (menuOpened) GoOn();
        else if (freeCombatActive) WatchFreeCombat();
    }

    public override void initializeMenuPanel()
    {
        if (mainTurnBasedCombatSystem == null) mainTurnBasedCombatSystem = Qorvel_Utils.Manager<turnBasedCombatSystem>();
        checkCharacterComponents();
    }

    /// <summary>Whose fight this is, found once.</summary>
    public void checkCharacterComponents()
    {
        // mainPlayer doubles as the mark that the search is done. It is set below only after the
        // components manager was found, so a search that fails is tried again at the next opening.
        if (mainPlayer != null || pauseManager?.getPlayerControllerGameObject() is not { } player) return;
        if (player.Get<playerComponentsManager>() is not { } hub) return;

        mainPlayer = player;
        mainPlayerComponentsManager = hub;
        mainPlayerController = hub.mainPlayerController;
        (mainPlayerCamera, mainCamera) = (hub.mainPlayerCamera, hub.mainPlayerCamera?.getMainCamera());
        mainFriendListManager = hub.mainFriendListManager;
        mainInventoryManager = hub.mainInventoryManager;
        mainPlayerInputManager = hub.mainPlayerInputManager;
    }

    public override void openOrCloseMenuPanel(bool state)
    {
        if (state == menuOpened) return;

        initializeMenuPanel();
        // Only opening can be refused; closing goes through, so that what was held is released.
        // Without a pauseManager the comparison is null == false, which is false, and nothing is
        // refused on that account.
        if (state && (!CanBegin || pauseManager?.checkIfMenuCanBeUsedByName(menuPanelName) == false)) return;

        base.openOrCloseMenuPanel(state);
        menuOpened = combatActive = state;
        lastTimeCombatActived = Time.Now;
        currentAmountOfExtraTurns = -1;
        HoldKeys(state);
        if (state) Open();
        else
        {
            closeAllPanelInfo();
            resetInputListToPauseDuringAction();
            setCharacterTeamsInfo();
        }
        if (mainTurnBasedCombatSystem is { } system)
        {
            if (state) system.setUseCustomCameraState(useCustomCameraState, customCameraState);
            // Stands after Open and the closing branch, which deal with the teams, because the
            // counts come from their lists: 3 against 5 gives 5.
            system.setMinTeamAmountToCheck(Math.Max(playerTeamCharacterList.Count, enemyTeamCharacterList.Count));
            system.setTurnBasedCombatActiveState(state);
        }
        // The fighters go in as the exceptions, so they aren't stopped with the rest.
        if (pauseRestOfAIOnSceneDuringCombat) Qorvel_Utils.pauseOrResumeAIOnSceneWithExceptionList(state, 0, fullCharacterOnCombatList);
        disableCurrentCommandDescription();
        inventoryItemSelected = false;
        if (!state) ReturnToOwnEyes();
    }

    void Open()
    {
        allPlayerTeamDead = allEnemyTeamDead = combatFinished = combatWinned = false;
        initialPositionMainActionButtonsPanelAdjusted = waitsForPlaces = false;
        enableOrDisabeExitCombatAfterResultPanel(false);
        PreparePanels();
        enableOrDisableMainActionButtonsPanel(false);
        enableOrDisableCurrentCharacterIcon(false);
        enableOrDisableCurrentCharacterTargetIcon(false);
        mainTurnBasedCombatSystem?.adjustTurnBasedCombatPositionToPlayer();
        mainTurnBasedCombatSystem?.updateLastTimeCombatRunActive(-1);
        if (turnCombatActive) setCharacterTeamsInfo();
    }

    void HoldKeys(bool state)
    {
        // Neither of these two depends on the state. Without a pauseManager both patterns fail,
        // and both objects get false.
        ShowOnly(toggleCombatModeTouchButton, pauseManager is { useTouchControls: true });
        ShowOnly(inputActionsPanel, pauseManager is { useTouchControls: false });
        checkInputListToPauseDuringAction(customInputToPauseOnActionInfoList, state);
        if (mainPlayerInputManager is { } keys)
        {
            // turnCombatActive has to be the same on closing as it was on opening; otherwise the
            // switch made here is not taken back.
            if (turnCombatActive) keys.setPlayerInputMultiAxesState(state, mainTurnBasedCombatInputName);
            keys.setIgnoreEnablePlayerInputMultiAxesActiveState(state);
        }
        pauseManager?.setIgnoreDeathStateOnMenuPauseState(state);
        pauseManager?.setIgnoreCheckCloseIngameMenusIfOpenedState(state);
    }

    void ReturnToOwnEyes()
    {
        // A dead player keeps the view he has. The mark is cleared even so, and can't reach into
        // the next fight.
        if (lookedOutOfOwnEyes && mainPlayerController is { isDead: false }) mainPlayerCamera?.changeCameraToThirdOrFirstView();
        lookedOutOfOwnEyes = false;
    }
}
