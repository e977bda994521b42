/*
 * Gathers the settings for one weapon in one view, so a weapon has one of these for first person
 * and another for third. The poses for single use are inherited from weaponPoses, and the two
 * dualWeaponInfo fields hold further full sets of the same kind for use in a pair. Apart from
 * InitializeAudioElements, which links the melee sounds to their audio elements, it is only read
 * and written from elsewhere.
 */
namespace Qorvel;

/// <summary>How one weapon is held, moved and used in one view.</summary>
public partial class IKWeaponInfo : weaponPoses
{
    public SceneObject weapon;

    public bool checkSurfaceCollision;
    public float collisionMovementSpeed = 10;
    public bool hideCursorOnCollision;
    /// <summary>For full-body awareness.</summary>
    public bool checkSurfaceOnlyOnAiming;
    public bool avoidShootOnSurfaceDetected, avoidAimingIfSurfaceDetected;

    public bool useSwayInfo = true;

    public bool useRunPosition;
    public float runMovementSpeed = 10;
    public bool hideCursorOnRun;
    public bool useNewFovOnRun;
    /// <summary>
    /// Both start at 0, so they need values of their own before useNewFovOnRun is turned on.
    /// </summary>
    public float newFovOnRun, changeFovSpeed;

    public bool useJumpPositions;
    public float jumpStartMovementSpeed = 3, jumpEndtMovementSpeed = 3, resetJumpMovementSped = 3;
    public float delayAtJumpEnd = 0.4f;

    public bool useCrouchPosition;
    public float crouchMovementSpeed = 5;

    public bool canRunWhileCarrying = true, canRunWhileAiming = true;
    public bool useNewCarrySpeed;
    /// <summary>
    /// Starts at 0, as newAimSpeed does; set it together with its switch.
    /// </summary>
    public float newCarrySpeed;
    public bool useNewAimSpeed;
    public float newAimSpeed;

    public float drawWeaponMovementSpeed = 2;
    /// <summary>Shares of the way a second.</summary>
    public float aimMovementSpeed;
    public float resetWeaponPositionAfterReloadSpeed = 3;
    public float resetWeaponPositionAfterActionSpeed = 5;
    public float resumeWeaponIKPositionAfterActionSpeed = 8;

    /// <summary>The character draws and puts away with actions of these names, instead of along the path.</summary>
    public bool useDrawKeepWeaponAnimation;
    /// <summary>
    /// These names start empty, so useDrawKeepWeaponAnimation needs them filled in.
    /// </summary>
    public string drawWeaponActionName = "", keepWeaponActionName = "";
    public float delayToPlaceWeaponOnHandOnDrawAnimation = 1, delayToPlaceWeaponOnKeepAnimation = 1;

    public bool useNewIdleID;
    public int newIdleID;

    public bool useWeaponRotationPoint;
    public Transform weaponRotationPointHeadLookTarget;
    public weaponRotationPointInfo rotationPointInfo = new();
    public Transform weaponPivotPoint;

    /// <summary>Names of camera states for aiming over either shoulder.</summary>
    public bool useCustomThirdPersonAimActive;
    public string customDefaultThirdPersonAimRightStateName = "", customDefaultThirdPersonAimLeftStateName = "";
    public bool useCustomThirdPersonAimCrouchActive;
    public string customDefaultThirdPersonAimRightCrouchStateName = "", customDefaultThirdPersonAimLeftCrouchStateName = "";

    public bool useSightPosition;
    public Transform sightPosition, sightRecoilPosition;

    public bool dualWeaponActive, usedOnRightHand;
    /// <summary>
    /// Each derives from weaponPoses like this class itself, so code that takes a weaponPoses can
    /// work with a single weapon or with either side of a pair.
    /// </summary>
    public dualWeaponInfo rightHandDualWeaopnInfo = new();
    public dualWeaponInfo leftHandDualWeaponInfo = new();

    public float changeOneOrTwoHandWieldSpeed = 5;
    [RunTime] public bool usingWeaponAsOneHandWield;

    // a kick lasts half a second divided by its speed
    public bool weaponHasRecoil = true;
    /// <summary>
    /// By that rule 5 gives a kick of 0.1 seconds, and 4 gives 0.125; a higher speed is a shorter
    /// kick.
    /// </summary>
    public float recoilSpeed = 5, endRecoilSpeed = 4;
    public bool useExtraRandomRecoil;
    public bool useExtraRandomRecoilPosition = true;
    public Vector3 extraRandomRecoilPosition;
    public bool useExtraRandomRecoilRotation = true;
    /// <summary>Degrees.</summary>
    public Vector3 extraRandomRecoilRotation;

    // while attachments are changed
    public bool hasAttachments;
    public SceneObject leftHandMesh, extraLeftHandMesh;
    public Transform leftHandEditPosition;
    public Transform leftHandParent, extraLeftHandMeshParent;
    public float editAttachmentMovementSpeed = 2, editAttachmentHandSpeed = 6;
    public bool usingSecondPositionForHand;
    public Transform secondPositionForHand;

    /// <summary>
    /// Has to run before the audio elements are played if the clips are given only as Sound fields.
    /// Running it again just sets the same clips.
    /// </summary>
    public void InitializeAudioElements()
    {
        // A sound that is not set leaves the clip which the audio element already has.
        if (meleeAttackSurfaceSound != null) meleeAttackSurfaceAudioElement.clip = meleeAttackSurfaceSound;
        if (meleeAttackAirSound != null) meleeAttackAirAudioElement.clip = meleeAttackAirSound;
    }
}
