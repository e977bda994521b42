/*
 * Keeps the settings, the references to the character's other systems and the run-time state of
 * the melee weapon in hand, and runs the per-frame steps of the fight. OnFrame looks after the
 * button, the raised arms and the cutting mode, and OnDisable ends what must not outlast the
 * component. The getters answer from the run-time fields and give false, null or an empty name
 * where the weapon or controller they need is missing.
 */
namespace Qorvel;

/// <summary>Fights with the melee weapon in the character's hand.</summary>
/// <remarks>A melee weapon is carried like any other thing (<see cref="grabObjects"/>) and kept by the
/// <see cref="meleeWeaponsGrabbedManager"/>. Players and AI call the same operations.</remarks>
public partial class grabbedObjectMeleeAttackSystem : Behaviour
{
    public bool grabbedObjectMeleeAttackEnabled = true;
    public bool canGrabMeleeObjectsEnabled = true;
    public bool weaponsCanBeStolenFromCharacter = true;
    public List<grabbedWeaponInfo> grabbedWeaponInfoList = [];
    public bool showDebugPrint;

    public SceneObject playerControllerGameObject;
    public playerController mainPlayerController;
    public grabObjects mainGrabObjects;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public health mainHealth;
    public staminaSystem mainStaminaSystem;
    public playerInputManager playerInput;
    public remoteEventSystem mainRemoteEventSystem;
    /// <summary>Only AI characters have one.</summary>
    public findObjectivesSystem mainFindObjectivesSystem;
    public matchPlayerToTargetSystem mainMatchPlayerToTargetSystem;
    public sliceSystem mainSliceSystem;
    public Transform mainCameraTransform;
    public Animator mainAnimator;
    public SoundSource mainAudioSource;

    /// <summary>A melee weapon is in the hand.</summary>
    [RunTime] public bool grabbedObjectMeleeAttackActive, carryingObject;
    [RunTime] public grabPhysicalObjectMeleeAttackSystem currentMeleeWeapon;
    /// <summary>That of the weapon in the hand, if its kind has one.</summary>
    [RunTime] public grabbedWeaponInfo currentGrabbedWeaponInfo;
    [RunTime] public grabPhysicalObjectSystem currentGrabPhysicalObjectSystem;
    [RunTime] public Transform currentGrabbedObjectTransform;
    [RunTime] public Body currentObjectRigidbody;
    /// <summary>-1 while there is no weapon.</summary>
    [RunTime] public float lastTimeDrawMeleeWeapon = -1;
    /// <summary>Set by the bow.</summary>
    [RunTime] public bool aimingBowActive;

    /// <summary>
    /// Copies the starting values of two settings, so that they are still known after the settings
    /// have been changed in play.
    /// </summary>
    protected override void OnStart()
    {
        updateSurfacesSoundInfo();
        (originalIgnoreUseDrawKeepWeaponAnimation, originalUseMatchTargetSystemOnAttack) = (ignoreUseDrawKeepWeaponAnimation, useMatchTargetSystemOnAttack);
    }

    protected override void OnFrame()
    {
        WatchButton();
        KeepArmsUp();
        WatchCuttingMode();
    }

    /// <summary>Nothing stays paused for a character who is switched off meanwhile.</summary>
    protected override void OnDisable()
    {
        // Switching off this component alone doesn't stop the attacks here; that happens only when
        // the whole object is no longer active in the scene. Cutting mode is ended in both cases.
        if (!SceneObject.ActiveInScene) StopAttacking();
        enableOrDisableCuttingMode(false);
        // Only a block pause that was given a duration is lifted here; without one there is
        // nothing more to undo.
        if (!blockPausedForTime) return;

        // The timer goes first, then the pause it was meant to end is lifted by hand.
        stopDisableBlockInputPausedStateWithDurationCoroutine();
        PauseBlock(false);
    }

    public bool isGrabbedObjectMeleeAttackEnabled() => grabbedObjectMeleeAttackEnabled;
    public bool isCanGrabMeleeObjectsEnabled() => canGrabMeleeObjectsEnabled;
    public bool canWeaponsBeStolenFromCharacter() => weaponsCanBeStolenFromCharacter;
    public void setCanWeaponsBeStolenFromCharacter(bool state) => weaponsCanBeStolenFromCharacter = state;

    public bool isCarryingObject() => carryingObject;
    /// <summary>
    /// Check for -1 before working out how long ago the weapon was drawn, or the result will look
    /// like a real span of time.
    /// </summary>
    public float getLastTimeDrawMeleeWeapon() => lastTimeDrawMeleeWeapon;
    public Transform getCurrentGrabbedObjectTransform() => currentGrabbedObjectTransform;
    public grabPhysicalObjectMeleeAttackSystem getCurrentGrabPhysicalObjectMeleeAttackSystem() => currentMeleeWeapon;
    /// <summary>
    /// Empty both for an empty hand and for a weapon whose kind has no grabbedWeaponInfo, so it
    /// can't tell the two apart.
    /// </summary>
    public string getCurrentMeleeWeaponTypeName() => currentGrabbedWeaponInfo?.Name ?? "";
    /// <summary>
    /// Needs the kind's info as well as the weapon: a weapon in hand without a matching info gives
    /// an empty name too.
    /// </summary>
    public string getCurrentMeleeWeaponName() => currentGrabbedWeaponInfo is null || currentMeleeWeapon == null ? "" : currentMeleeWeapon.getWeaponName();
    public bool isSecondaryAbilityActiveOnCurrentWeapon() => currentGrabbedWeaponInfo is not null && currentMeleeWeapon is { secondaryAbilityActive: true };
    /// <summary>
    /// Asks carryingObject as well, so that a weapon reference alone, with nothing carried, gives
    /// false.
    /// </summary>
    public bool checkIfCurrentWeaponignoreUseIKOnHands() => carryingObject && currentMeleeWeapon is { ignoreUseIKOnHands: true };
    public bool isCurrentWeaponIsCarriedOnRightHand() => carryingObject && currentGrabPhysicalObjectSystem is { useRightHand: true };

    public Transform getCharacterHumanBone(Bone bone) => mainPlayerController?.getCharacterHumanBone(bone);
    public bool isActionActive() => mainPlayerController is { actionActive: true };

    public bool isAimingBowActive() => aimingBowActive;
    public void setAimBowState(bool state) => aimingBowActive = state;
}
