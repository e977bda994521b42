namespace Qorvel;

/// <summary>What a fire weapon is and does, as its designer sets it.</summary>
public partial class weaponInfo : projectileSettings
{
    public string Name = "";
    /// <summary>The key that chooses it, counted from 1.</summary>
    public int numberKey;

    /// <summary>The shots make a character visible for those who hunt it.</summary>
    public bool shootAProjectile;
    /// <summary>The muzzles. Each shot leaves from all of them.</summary>
    public List<Transform> projectilePosition = [];
    public int projectilesPerShoot;

    /// <summary>Goes on firing as long as the key is held.</summary>
    public bool automatic;
    /// <summary>Together with the former, a press fires this many shots.</summary>
    public bool useBurst;
    public int burstAmount;
    /// <summary>Seconds between two shots.</summary>
    public float fireRate;

    /// <summary>Degrees to each side.</summary>
    public bool useProjectileSpread;
    public float thirdPersonSpreadAmountAiming, thirdPersonSpreadAmountNoAiming;
    public float firstPersonSpreadAmountAiming, firstPersonSpreadAmountNoAiming;

    public bool useInfiniteRaycastDistance = true;
    public float maxRaycastDistance = 200;
    /// <summary>Fires straight ahead at what is this near to the muzzle, and not at what the camera sees past it.</summary>
    public bool checkIfSurfacesCloseToWeapon;
    public float minDistanceToCheck = 2;
    /// <summary>Always fires straight ahead, wherever the camera looks.</summary>
    public bool fireWeaponForward;
    /// <summary>A wall between the eyes and the muzzle stops the shot.</summary>
    public bool checkCrossingSurfacesOnCameraDirection = true;

    /// <summary>Each shot pushes the character, to the right, up and ahead of the camera.</summary>
    public bool applyForceAtShoot;
    public Vector3 forceDirection;
    public float forceAmount;

    // what is thrown
    public bool activateLaunchParableThirdPerson, activateLaunchParableFirstPerson;
    /// <summary>Throws so that it comes down where the player aims.</summary>
    public bool useParableSpeed;
    public Transform parableDirectionTransform;
    public bool useMaxDistanceWhenNoSurfaceFound;
    public float maxDistanceWhenNoSurfaceFound;
    /// <summary>What is thrown falls as its thrower does.</summary>
    public bool checkGravitySystemOnProjectile = true;
    public bool checkCircumnavigationValuesOnProjectile;
    public float gravityForceForCircumnavigationOnProjectile = 9.8f;

    /// <summary>Firing calls the events for the key, whatever else it does.</summary>
    public bool weaponWithAbility;

    /// <summary>As it is now; what it refers to is shared.</summary>
    internal weaponInfo Copy() => (weaponInfo)MemberwiseClone();
}
