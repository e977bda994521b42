/*
 * Hands out the character's parts by method, each getter reading one field of the hub at the
 * moment it is called. Nothing is searched, created or checked on the way: Introduce and Add fill
 * the fields beforehand through Learn, and a part the character lacks comes back as null. Ask
 * after OnCreate has run Introduce, or the field may still be empty. A destroyed part can stay in
 * its field until Learn meets another that fits, so whoever keeps a result for long should also
 * look at IsDestroyed.
 */
namespace Qorvel;

public partial class playerComponentsManager
{
    public playerController getPlayerController() => mainPlayerController;
    public headTrack getHeadTrack() => mainHeadTrack;
    public IKSystem getIKSystem() => mainIKSystem;
    /// <summary>
    /// Arrive calls checkPlayerStates on this part before it moves him, and simply skips the step
    /// where the field is null.
    /// </summary>
    public playerStatesManager getPlayerStatesManager() => mainPlayerStatesManager;
    public ragdollActivator getRagdollActivator() => mainRagdollActivator;
    public characterPropertiesSystem getCharacterPropertiesSystem() => mainCharacterPropertiesSystem;
    public remotePlayerNavmeshOverride getRemotePlayerNavmeshOverride() => mainRemotePlayerNavmeshOverride;
    public bodyMountPointsSystem getBodyMountPointsSystem() => mainBodyMountPointsSystem;
    public buildPlayer getBuildPlayer() => mainBuildPlayer;
    /// <summary>
    /// setCustomCharacterStateTriggerSystem reads the field behind this and leaves the character as
    /// he is when it is null, so other callers need the same test before they switch bodies.
    /// </summary>
    public customCharacterControllerManager getCustomCharacterControllerManager() => mainCustomCharacterControllerManager;

    /// <summary>
    /// The camera can hang outside the character's own object. Introduce therefore takes this
    /// part's object as one more place to search, which works only once the field is filled, from
    /// the template or by a search that reached the camera.
    /// </summary>
    public playerCamera getPlayerCamera() => mainPlayerCamera;
    public headBob getHeadBob() => mainHeadBob;
    public setTransparentSurfaces getSetTransparentSurfaces() => mainSetTransparentSurfaces;
    public cameraCaptureSystem getCameraCaptureSystem() => mainCameraCaptureSystem;
    public playerInputManager getPlayerInputManager() => mainPlayerInputManager;
    public overrideElementControlSystem getOverrideElementControlSystem() => mainOverrideElementControlSystem;
    public overrideInputManager getOverrideInputManager() => mainOverrideInputManager;
    public playerInfoPanelOnScreenSystem getPlayerInfoPanelOnScreenSystem() => mainPlayerInfoPanelOnScreenSystem;
    /// <summary>
    /// The type is menuPause, though neither the getter nor the field says so; Learn goes by the
    /// type, so the name is free.
    /// </summary>
    public menuPause getPauseManager() => mainPauseManager;
    /// <summary>
    /// The field behind this lacks the usual main in front; filling doesn't depend on it, because
    /// the type showGameInfoHud decides.
    /// </summary>
    public showGameInfoHud getGameInfoHudManager() => gameInfoHudManager;
    public playerOptionsEditorSystem getPlayerOptionsEditorSystem() => mainPlayerOptionsEditorSystem;
    public usingDevicesSystem getUsingDevicesSystem() => mainUsingDevicesSystem;
    public examineObjectSystemPlayerManagement getExamineObjectSystemPlayerManagement() => mainExamineObjectSystemPlayerManagement;
    public puzzleSystemPlayerManagement getPuzzleSystemPlayerManagement() => mainPuzzleSystemPlayerManagement;
    public padlockSystemPlayerManagement getPadlockSystemPlayerManagement() => mainPadlockSystemPlayerManagement;

    /// <summary>
    /// The answer can be a subclass of health: Learn stores whatever IsAssignableFrom allows, in
    /// the order in which the search meets the parts.
    /// </summary>
    public health getHealth() => mainHealth;
    public damageHitReactionSystem getDamageHitReactionSystem() => mainDamageHitReactionSystem;
    public damageInScreen getDamageInScreen() => mainDamageInScreen;
    public damageScreenSystem getDamageScreenSystem() => mainDamageScreenSystem;
    public playerExperienceSystem getPlayerExperienceSystem() => mainPlayerExperienceSystem;
    public playerStatsSystem getPlayerStatsSystem() => mainPlayerStatsSystem;
    public playerSkillsSystem getPlayerSkillsSystem() => mainPlayerSkillsSystem;
    public objectsStatsSystem getObjectsStatsSystem() => mainObjectsStatsSystem;

    public playerActionSystem getPlayerActionSystem() => mainPlayerActionSystem;
    public footStepManager getFootStepManager() => mainFootStepManager;
    public characterFactionManager getCharacterFactionManager() => mainCharacterFactionManager;
    public findObjectivesSystem getFindObjectivesSystem() => mainFindObjectivesSystem;
    public characterToReceiveOrders getCharacterToReceiveOrders() => mainCharacterToReceiveOrders;
    public AIPatrolSystem getAIPatrolSystem() => mainAIPatrolSystem;
    public friendListManager getFriendListManager() => mainFriendListManager;
    public AIAroundManager getAIAroundManager() => mainAIAroundManager;
    public hideCharacterFixedPlaceSystemPlayerManagement getHideCharacterFixedPlaceSystemPlayerManagement() =>
        mainHideCharacterFixedPlaceSystemPlayerManagement;
    public remoteEventSystem getRemoteEventSystem() => mainRemoteEventSystem;
    public QorvelConditionSystem getQorvelConditionSystem() => mainQorvelConditionSystem;
    public switchCompanionSystem getSwitchCompanionSystem() => mainSwitchCompanionSystem;

    public gravitySystem getGravitySystem() => mainGravitySystem;
    public grabObjects getGrabObjects() => mainGrabObjects;
    public closeCombatSystem getCloseCombatSystem() => mainCloseCombatSystem;
    public grabbedObjectMeleeAttackSystem getGrabbedObjectMeleeAttackSystem() => mainGrabbedObjectMeleeAttackSystem;
    public meleeWeaponsGrabbedManager getMeleeWeaponsGrabbedManager() => mainMeleeWeaponsGrabbedManager;
    public matchPlayerToTargetSystem getMatchPlayerToTargetSystem() => mainMatchPlayerToTargetSystem;
    public turnBasedCombatTeamInfo getTurnBasedCombatTeamInfo() => mainTurnBasedCombatTeamInfo;
    public turnBasedCombatActionsSystem getTurnBasedCombatActionsSystem() => mainTurnBasedCombatActionsSystem;

    public playerWeaponsManager getPlayerWeaponsManager() => mainPlayerWeaponsManager;
    public projectilesOnCharacterBodyManager getProjectilesOnCharacterBodyManager() => mainProjectilesOnCharacterBodyManager;
    public weaponsAttachmentUIManager getWeaponsAttachmentUIManager() => mainWeaponsAttachmentUIManager;
    public otherPowers getOtherPowers() => mainOtherPowers;
    public staminaSystem getStaminaSystem() => mainStaminaSystem;
    public oxygenSystem getOxygenSystem() => mainOxygenSystem;
    public playerAbilitiesSystem getPlayerAbilitiesSystem() => mainPlayerAbilitiesSystem;
    public grapplingHookTargetsSystem getGrapplingHookTargetsSystem() => mainGrapplingHookTargetsSystem;
    public objectToAttractWithGrapplingHook getObjectToAttractWithGrapplingHook() => mainObjectToAttractWithGrapplingHook;
    public gravityWallRunSystem getGravityWallRunSystem() => mainGravityWallRunSystem;

    /// <summary>
    /// This and the next five getters each have a type of their own, so the type alone says which
    /// part is meant. The eight after them share externalControllerBehavior.
    /// </summary>
    public playerLadderSystem getPlayerLadderSystem() => mainPlayerLadderSystem;
    public jetpackSystem getJetpackSystem() => mainJetpackSystem;
    public flySystem getFlySystem() => mainFlySystem;
    public climbLedgeSystem getClimbLedgeSystem() => mainClimbLedgeSystem;
    public paragliderSystem getParagliderSystem() => mainParagliderSystem;
    public playerNavMeshSystem getPlayerNavMeshSystem() => mainPlayerNavMeshSystem;
    /// <summary>
    /// The type can't tell these eight apart, so Learn compares names: it takes System out of the
    /// part's type name and looks for a field that starts with the rest. A type called
    /// wallRunningSystem gives wallRunning and lands in this field. A part whose type name fits no
    /// field is not stored as a way to move, and the getter gives null.
    /// </summary>
    public externalControllerBehavior getWallRunningExternalControllerBehavior() => wallRunningExternalControllerBehavior;
    public externalControllerBehavior getSwimExternalControllerBehavior() => swimExternalControllerBehavior;
    /// <summary>
    /// A type name cut to slide fits just this field, not the one for the wall slide jump:
    /// StartsWith looks at the beginning and tells capitals from small letters.
    /// </summary>
    public externalControllerBehavior getSlideExternalControllerBehavior() => slideExternalControllerBehavior;
    /// <summary>
    /// Exteral is spelled this way in the field too, and parts that want this one must name their
    /// own field exactly so, because FindWishes compares the whole name.
    /// </summary>
    public externalControllerBehavior getWallSlideJumpExteralControllerBehavior() => wallSlideJumpExteralControllerBehavior;
    public externalControllerBehavior getRailExternalControllerBehavior() => railExternalControllerBehavior;
    public externalControllerBehavior getWalkOnBalanceExternaControllerBehavior() => walkOnBalanceExternaControllerBehavior;
    public externalControllerBehavior getClimbRopeExternaControllerBehavior() => climbRopeExternaControllerBehavior;
    /// <summary>
    /// The getter's name and the field's differ here; a part that wishes for this one has to
    /// declare freeClimbSystemBehavior.
    /// </summary>
    public externalControllerBehavior getFreeClimbExternalControllerBehavior() => freeClimbSystemBehavior;

    public inventoryManager getInventoryManager() => mainInventoryManager;
    public currencySystem getCurrencySystem() => mainCurrencySystem;
    public inventoryBankUISystem getInventoryBankUISystem() => mainInventoryBankUISystem;
    public inventoryWeightManager getInventoryWeightManager() => mainInventoryWeightManager;
    public inventoryCharacterCustomizationSystem getInventoryCharacterCustomizationSystem() => mainInventoryCharacterCustomizationSystem;
    public vendorUISystem getVendorUISystem() => mainVendorUISystem;
    public craftingUISystem getCraftingUISystem() => mainCraftingUISystem;
    public craftingSystem getCraftingSystem() => mainCraftingSystem;
    public pickUpsScreenInfo getPickUpsScreenInfo() => mainPickUpsScreenInfo;

    public playerHUDManager getPlayerHUDManager() => mainPlayerHUDManager;
    public mapSystem getMapSystem() => mainMapSystem;
    public objectiveStationUISystem getObjectiveStationUISystem() => mainObjectiveStationUISystem;
    public objectiveLogSystem getObjectiveLogSystem() => mainObjectiveLogSystem;
    public playerTutorialSystem getPlayerTutorialSystem() => mainPlayerTutorialSystem;
    public playerScreenObjectivesSystem getPlayerScreenObjectivesSystem() => mainPlayerScreenObjectivesSystem;
    public dialogSystem getMainDialogSystem() => mainDialogSystem;
    public saveGameSystem getSaveGameSystem() => mainSaveGameSystem;
    public travelStationUISystem getTravelStationUISystem() => mainTravelStationUISystem;
    public vehiclePassengerUnderwater getVehiclePassengerUnderwater() => mainVehiclePassengerUnderwater;
}
