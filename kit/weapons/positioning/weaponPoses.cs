namespace Qorvel;

/// <summary>Where a weapon sits, and the ways there, however it is carried.</summary>
/// <remarks>Each pose is a transform beside the weapon's own, which takes over its local place.</remarks>
public abstract class weaponPoses
{
    public Transform aimPosition, aimRecoilPosition;
    /// <summary>While it is carried, standing and walking.</summary>
    public Transform walkPosition, walkRecoilPosition;
    public Transform crouchPosition, crouchRecoilPosition;
    /// <summary>In its holster.</summary>
    public Transform keepPosition;
    public Transform runPosition, jumpStartPosition, jumpEndPosition;

    public float collisionRayDistance = 0.54f;
    /// <summary>While something is right before the muzzle.</summary>
    public Transform surfaceCollisionPosition;
    /// <summary>Looks forward along its own direction.</summary>
    public Transform surfaceCollisionRayPosition;
    /// <summary>While it must not be pointed at what is ahead.</summary>
    public Transform lowerWeaponPosition;

    public Transform meleeAttackPosition, meleeAttackRaycastPosition;
    public Transform editAttachmentPosition, attachmentCameraPosition;

    /// <summary>The weapon rests in one hand until it is aimed.</summary>
    public bool deactivateIKIfNotAiming;
    public bool placeWeaponOnWalkPositionBeforeDeactivateIK = true;
    public List<Transform> deactivateIKDrawPath = [];
    public Transform weaponPositionInHandForDeactivateIK;

    /// <summary>What the weapon turns about to follow the aim, and what holds the poses that turn with it.</summary>
    public Transform weaponRotationPoint, weaponRotationPointHolder;

    public bool useQuickDrawKeepWeapon;
    /// <summary>From the holster to the hands, unless the curve is used.</summary>
    public List<Transform> keepPath = [];
    public bool useBezierCurve;
    public BezierSpline spline;
    public float bezierDuration = 0.5f;
    public float lookDirectionSpeed = 11;

    public bool useReloadMovement;
    public BezierSpline reloadSpline;
    public float reloadDuration = 1;
    public float reloadLookDirectionSpeed = 11;

    public List<IKWeaponsPosition> handsInfo = [];
    [RunTime] public bool handsInPosition;
}
