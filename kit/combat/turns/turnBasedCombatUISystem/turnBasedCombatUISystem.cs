namespace Qorvel;

/// <summary>A fight that goes by turns: open while one runs.</summary>
public partial class turnBasedCombatUISystem : ingameMenuPanel
{
    /// <summary>Seconds before the player may choose for the first time.</summary>
    public float minWaitTimeToStartCombat = 2.5f;
    public bool loseCombatIfPlayerDiesEnabled;
    /// <summary>Everybody who isn't in the fight stands still.</summary>
    public bool pauseRestOfAIOnSceneDuringCombat;
    public string mainTurnBasedCombatInputName = "Turn Based Combat System";
    public List<playerActionSystem.inputToPauseOnActionIfo> customInputToPauseOnActionInfoList = [];
    public bool showDebugPrint, showStatsDebugPrint;

    public EventList eventOnCombatWinned = new(), eventOnCombatLost = new(), eventOnRunFromCombat = new();

    // what the screen has
    public SceneObject mainActionButtonsPanel, currentCharacterIcon, exitCombatAfterResultPanel, toggleCombatModeTouchButton, inputActionsPanel;

    [RunTime] public bool combatActive, menuOpened;
    [RunTime] public bool turnCombatActive = true, freeCombatActive;
    [RunTime] public bool allPlayerTeamDead, allEnemyTeamDead, combatFinished, combatWinned;
    [RunTime] public turnBasedCombatSystem mainTurnBasedCombatSystem;

    [RunTime] public SceneObject mainPlayer;
    [RunTime] public playerComponentsManager mainPlayerComponentsManager;
    [RunTime] public playerController mainPlayerController;
    [RunTime] public playerCamera mainPlayerCamera;
    [RunTime] public usingDevicesSystem mainUsingDevicesSystem;
    [RunTime] public Camera mainCamera;
    [RunTime] public friendListManager mainFriendListManager;
    [RunTime] public inventoryManager mainInventoryManager;
    [RunTime] public playerInputManager mainPlayerInputManager;

    public bool isCombatActive() => combatActive;
}
