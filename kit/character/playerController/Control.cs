namespace Qorvel;

/// <summary>Who moves the character, and whether it may move: players, AI, actions, menus and pauses.</summary>
public partial class playerController
{
    /// <summary>Shown while AI moves the character.</summary>
    public SceneObject AIElements;

    [RunTime] public bool canMove = true, canMoveAI = true;
    [RunTime] public bool moveIputPaused;
    [RunTime] public bool playerActionsInputEnabled = true;
    [RunTime] public Vector3 navMeshMoveInput;
    [RunTime] public bool AIStrafeModeActive, AIEnableInputMovementOnStrafe;
    /// <summary>A player's character on its way to the point that was clicked.</summary>
    [RunTime] public bool playerNavMeshEnabled;
    /// <summary>A player controls this character of the AI.</summary>
    [RunTime] public bool characterControlOverrideActive;
    [RunTime] public bool visibleToAI = true, stealthModeActive;
    [RunTime] public bool actionActive;
    [RunTime] public float lastTimeActionActive;
    [RunTime] public bool enableChangeScriptStateAfterFinishActionState, disableChangeScriptStateAfterFinishActionState;
    [RunTime] public bool ignoreExternalActionsActiveState;
    [RunTime] public bool turnBasedCombatActionActive;
    [RunTime] public bool usingDevice, usingSubMenu, playerMenuActive, gamePaused;

    /// <summary>The navigation's wish for this frame.</summary>
    public void Move(AINavMeshMoveInfo inputInfo) { }
    public void setPlayerNavMeshEnabledState(bool state) { }
    public bool isPlayerNavMeshEnabled() => playerNavMeshEnabled;
    public void changeControlInputType(bool value) { }
    public void setUsedByAIState(bool state) { }
    public void overrideCharacterControlState(bool state) { }
    public void startOverride() => overrideCharacterControlState(true);
    public void stopOverride() => (characterControlOverrideActive, usedByAI) = (false, true);
    public bool isCharacterUsedByAI() => usedByAI;
    public bool isCharacterControlOverrideActive() => characterControlOverrideActive;
    public void setAIElementsEnabledState(bool state) { }

    public void setVisibleToAIState(bool state) => visibleToAI = state;
    public bool isCharacterInVisibleState() => visibleToAI;
    public void setStealthModeActiveState(bool state) => stealthModeActive = state;
    public bool isCharacterInStealthMode() => stealthModeActive;
    public bool isCharacterVisibleToAI() => visibleToAI && !stealthModeActive;
    public void setCharacterStateIcon(string stateName) { }
    public void disableCharacterStateIcon() { }

    public void setCanMoveState(bool state) { }
    public bool canPlayerMove() => canMove;
    public void setCanMoveAIState(bool state) { }
    /// <summary>Gives the control back, or takes it and stands still at once.</summary>
    public void changeScriptState(bool state) { }
    /// <summary>The same, coming to rest within half a second.</summary>
    public void smoothChangeScriptState(bool state) { }
    public void smoothResetPlayerControllerInput() { }
    public void resetPlayerControllerInput() => horizontalInput = verticalInput = 0;
    public void resetOtherInputFields() { }
    public void setMoveInputPausedState(bool state) => moveIputPaused = state;
    public void setPlayerActionsInputEnabledState(bool state) => playerActionsInputEnabled = state;
    public void enablePlayerActionsInput() => playerActionsInputEnabled = true;
    public void disablePlayerActionsInput() => playerActionsInputEnabled = false;
    public void enableOrDisablePlayerControllerScript(bool state) { }

    public void setActionActiveState(bool state) { }
    public bool isActionActive() => actionActive;
    public float getLastTimeActionActive() => lastTimeActionActive;
    public void setEnableChangeScriptStateAfterFinishActionState(bool state) => enableChangeScriptStateAfterFinishActionState = state;
    public void setDisableChangeScriptStateAfterFinishActionState(bool state) => disableChangeScriptStateAfterFinishActionState = state;
    public void setIgnoreExternalActionsActiveState(bool state) => ignoreExternalActionsActiveState = state;
    public bool isIgnoreExternalActionsActiveState() => ignoreExternalActionsActiveState;
    public void setTurnBasedCombatActionActiveState(bool state) => turnBasedCombatActionActive = state;
    public bool isTurnBasedCombatActionActive() => turnBasedCombatActionActive;
    public void activateCustomAction(string actionName) { }
    public void stopCustomAction(string actionName) { }
    public void stopAllActionsOnActionSystem() { }
    public string getCurrentActionName() => mainPlayerActionSystem == null ? "" : mainPlayerActionSystem.currentActionName;
    public string getCurrentActionCategoryActive() => mainPlayerActionSystem == null ? "" : mainPlayerActionSystem.currentActionCategoryActive;
    public void setCurrentCustomActionCategoryID(int newID) { }

    public bool playerIsBusy() => usingDevice || !turnBasedCombatActionActive && (usingSubMenu || playerMenuActive);
    public void setUsingDeviceState(bool state) { }
    public bool isUsingDevice() => usingDevice;
    public void setUsingSubMenuState(bool state) => usingSubMenu = state;
    public bool isUsingSubMenu() => usingSubMenu;
    public void setPlayerMenuActiveState(bool state) { }
    public bool isPlayerMenuActive() => playerMenuActive;
    public void setGamePausedState(bool state) { }
    public bool isGamePaused() => gamePaused;

    /// <summary>The movement that the navigation wished for.</summary>
    void TakeNavigationInput() { }
}
