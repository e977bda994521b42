using Qorvel.Audio;

namespace Qorvel;

/// <remarks>What a blow with the weapon itself does.</remarks>
public partial class IKWeaponInfo
{
    public bool useMeleeAttack;

    /// <summary>The character strikes with an action of this name, instead of the weapon moving to its pose.</summary>
    public bool useActionSystemForMeleeAttack;
    public string meleeAttackActionName = "";
    public float meleeAttackStartMovementSpeed, meleeAttackEndMovementSpeed, meleeAttackEndDelay;

    public bool useCustomMeleeAttackLayer;
    public int customMeleeAttackLayer;
    public bool useCapsuleRaycast;
    /// <summary>Of the ray, or the radius of the capsule.</summary>
    public float meleeAttackRaycastDistance;
    public float meleeAttackCapsuleDistance = 1.5f;
    /// <summary>Whatever is this near to the point that was hit is struck as well.</summary>
    public float meleeAttackRaycastRadius;

    public float meleeAttackDamageAmount;
    public bool meleeAttackIgnoreShield;
    public bool damageCanBeBlocked = true;
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1, damageTypeID = -1;
    public bool ignoreDamageValueOnLayer;
    public int layerToIgnoreDamage;

    public bool applyMeleeAtackForce;
    public float meleeAttackForceAmount;
    public ForceMode meleeAttackForceMode;
    public bool meleeAttackApplyForceToVehicles;
    public float meleAttackForceToVehicles;

    public bool useMeleeAttackShakeInfo;
    public bool useMeleeAttackSound;
    public Sound meleeAttackSurfaceSound, meleeAttackAirSound;
    public AudioElement meleeAttackSurfaceAudioElement = new(), meleeAttackAirAudioElement = new();
    public bool useMeleeAttackParticles;
    public SceneObject meleeAttackParticles;

    public bool useRemoteEvent;
    public List<string> remoteEventNameList = [];
    public bool useRemoteEventToEnableParryInteraction;
    public List<string> remoteEventToEnableParryInteractionNameList = [];
    public bool checkObjectsToUseRemoteEventsOnDamage;
    public int layerToUseRemoteEventsOnDamage;
}
