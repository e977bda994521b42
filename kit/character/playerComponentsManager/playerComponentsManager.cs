/*
 * Holds the fields for the parts a character can have, and the fields themselves are the table
 * that connects those parts. Through reflection the static list kinds takes up the public fields
 * here whose type is a Behaviour; Learn stores the parts it finds in them, and Tell copies them
 * into the empty fields of the other parts. A new kind therefore needs only a public field, while
 * one made private or turned into a property would no longer be filled. Types decide which part
 * goes where, except for the externalControllerBehavior fields, where names do too.
 */
namespace Qorvel;

/// <summary>A character's hub: whoever holds the character's object finds all its other parts here.</summary>
/// <remarks>It finds them by itself, in his template and again when he begins. What a character doesn't have stays empty.</remarks>
public partial class playerComponentsManager : Behaviour
{
    // movement and body
    public playerController mainPlayerController;
    public headTrack mainHeadTrack;
    public IKSystem mainIKSystem;
    public playerStatesManager mainPlayerStatesManager;
    public ragdollActivator mainRagdollActivator;
    public characterPropertiesSystem mainCharacterPropertiesSystem;
    public remotePlayerNavmeshOverride mainRemotePlayerNavmeshOverride;
    public bodyMountPointsSystem mainBodyMountPointsSystem;
    public buildPlayer mainBuildPlayer;
    public customCharacterControllerManager mainCustomCharacterControllerManager;

    // camera, input and menus
    public playerCamera mainPlayerCamera;
    /// <summary>
    /// A part with an empty, writable public headBob field of any name is given this one, unless
    /// that field is static or marked RunTime.
    /// </summary>
    public headBob mainHeadBob;
    public setTransparentSurfaces mainSetTransparentSurfaces;
    public cameraCaptureSystem mainCameraCaptureSystem;
    /// <summary>
    /// Read directly as a field, like mainScannerSystem and mainExternalControllerBehaviorManager,
    /// as the getters leave out these three.
    /// </summary>
    public photoModeSystem mainPhotoModeSystem;
    public playerInputManager mainPlayerInputManager;
    public overrideElementControlSystem mainOverrideElementControlSystem;
    public overrideInputManager mainOverrideInputManager;
    public playerInfoPanelOnScreenSystem mainPlayerInfoPanelOnScreenSystem;
    public menuPause mainPauseManager;
    public showGameInfoHud gameInfoHudManager;
    public playerOptionsEditorSystem mainPlayerOptionsEditorSystem;
    public usingDevicesSystem mainUsingDevicesSystem;
    public examineObjectSystemPlayerManagement mainExamineObjectSystemPlayerManagement;
    public puzzleSystemPlayerManagement mainPuzzleSystemPlayerManagement;
    public padlockSystemPlayerManagement mainPadlockSystemPlayerManagement;

    // life, stats and skills
    public health mainHealth;
    /// <summary>
    /// Parts wish for this by the exact type: a field declared as a base class of
    /// damageHitReactionSystem isn't matched to it, although a subclass may be stored here.
    /// </summary>
    public damageHitReactionSystem mainDamageHitReactionSystem;
    public damageInScreen mainDamageInScreen;
    public damageScreenSystem mainDamageScreenSystem;
    public playerExperienceSystem mainPlayerExperienceSystem;
    public playerStatsSystem mainPlayerStatsSystem;
    public playerSkillsSystem mainPlayerSkillsSystem;
    public objectsStatsSystem mainObjectsStatsSystem;

    // actions, ai and company
    public playerActionSystem mainPlayerActionSystem;
    public footStepManager mainFootStepManager;
    public characterFactionManager mainCharacterFactionManager;
    public findObjectivesSystem mainFindObjectivesSystem;
    public characterToReceiveOrders mainCharacterToReceiveOrders;
    public AIPatrolSystem mainAIPatrolSystem;
    public friendListManager mainFriendListManager;
    public AIAroundManager mainAIAroundManager;
    public hideCharacterFixedPlaceSystemPlayerManagement mainHideCharacterFixedPlaceSystemPlayerManagement;
    public remoteEventSystem mainRemoteEventSystem;
    public QorvelConditionSystem mainQorvelConditionSystem;
    public switchCompanionSystem mainSwitchCompanionSystem;

    // gravity, grabbing and combat
    public gravitySystem mainGravitySystem;
    /// <summary>
    /// The first part found keeps the place. A second living grabObjects is left out, with one
    /// warning for each such part, and only a destroyed one is replaced.
    /// </summary>
    public grabObjects mainGrabObjects;
    public closeCombatSystem mainCloseCombatSystem;
    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public matchPlayerToTargetSystem mainMatchPlayerToTargetSystem;
    public turnBasedCombatTeamInfo mainTurnBasedCombatTeamInfo;
    public turnBasedCombatActionsSystem mainTurnBasedCombatActionsSystem;

    // weapons, powers and abilities
    public playerWeaponsManager mainPlayerWeaponsManager;
    public projectilesOnCharacterBodyManager mainProjectilesOnCharacterBodyManager;
    public weaponsAttachmentUIManager mainWeaponsAttachmentUIManager;
    public otherPowers mainOtherPowers;
    public staminaSystem mainStaminaSystem;
    public oxygenSystem mainOxygenSystem;
    public scannerSystem mainScannerSystem;
    public playerAbilitiesSystem mainPlayerAbilitiesSystem;
    public grapplingHookTargetsSystem mainGrapplingHookTargetsSystem;
    public objectToAttractWithGrapplingHook mainObjectToAttractWithGrapplingHook;
    public gravityWallRunSystem mainGravityWallRunSystem;

    // ways to move that take over from the controller
    public externalControllerBehaviorManager mainExternalControllerBehaviorManager;
    public playerLadderSystem mainPlayerLadderSystem;
    public jetpackSystem mainJetpackSystem;
    public flySystem mainFlySystem;
    public climbLedgeSystem mainClimbLedgeSystem;
    public paragliderSystem mainParagliderSystem;
    public playerNavMeshSystem mainPlayerNavMeshSystem;
    /// <summary>
    /// For these eight the field name is part of the wiring. A part's type name without System must
    /// begin the name, and a part that wants one needs a field of this type with the identical
    /// name. Renaming one here without its counterparts would leave those counterparts empty.
    /// </summary>
    public externalControllerBehavior wallRunningExternalControllerBehavior;
    public externalControllerBehavior swimExternalControllerBehavior;
    public externalControllerBehavior slideExternalControllerBehavior;
    public externalControllerBehavior wallSlideJumpExteralControllerBehavior;
    public externalControllerBehavior railExternalControllerBehavior;
    /// <summary>
    /// The spelling Externa counts as well, here and in the climb rope field: a wishing part must
    /// match it letter by letter.
    /// </summary>
    public externalControllerBehavior walkOnBalanceExternaControllerBehavior;
    public externalControllerBehavior climbRopeExternaControllerBehavior;
    /// <summary>
    /// A type called freeClimbSystem is cut to freeClimb, which still begins this name, so the
    /// System inside the field name does no harm.
    /// </summary>
    public externalControllerBehavior freeClimbSystemBehavior;

    // belongings
    public inventoryManager mainInventoryManager;
    public currencySystem mainCurrencySystem;
    public inventoryBankUISystem mainInventoryBankUISystem;
    public inventoryWeightManager mainInventoryWeightManager;
    public inventoryCharacterCustomizationSystem mainInventoryCharacterCustomizationSystem;
    public vendorUISystem mainVendorUISystem;
    public craftingUISystem mainCraftingUISystem;
    public craftingSystem mainCraftingSystem;
    public pickUpsScreenInfo mainPickUpsScreenInfo;

    // world, missions and saving
    public playerHUDManager mainPlayerHUDManager;
    /// <summary>
    /// Introduce may run again, for instance with the object that holds his menus, and then fills
    /// places still empty; known living parts keep theirs.
    /// </summary>
    public mapSystem mainMapSystem;
    public objectiveStationUISystem mainObjectiveStationUISystem;
    public objectiveLogSystem mainObjectiveLogSystem;
    public playerTutorialSystem mainPlayerTutorialSystem;
    public playerScreenObjectivesSystem mainPlayerScreenObjectivesSystem;
    public dialogSystem mainDialogSystem;
    public saveGameSystem mainSaveGameSystem;
    public travelStationUISystem mainTravelStationUISystem;
    public vehiclePassengerUnderwater mainVehiclePassengerUnderwater;
}
