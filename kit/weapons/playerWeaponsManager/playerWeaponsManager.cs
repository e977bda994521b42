namespace Qorvel;

/// <summary>A character's fire weapons: which it has, draws, aims and fires.</summary>
/// <remarks>It only decides. Each weapon moves itself (<see cref="IKWeaponSystem"/>) and fires itself (<see cref="playerWeaponSystem"/>).</remarks>
public partial class playerWeaponsManager : Behaviour
{
    public List<IKWeaponSystem> weaponsList = [];
    /// <summary>Somebody else than a player decides.</summary>
    public bool usedByAI;
    /// <summary>Fire weapons are what the character fights with.</summary>
    public bool weaponsModeActive;

    public playerController playerManager;
    public playerCamera playerCameraManager;
    public headBob headBobManager;
    public playerInputManager playerInput;
    public menuPause pauseManager;
    public IKSystem IKManager;
    public upperBodyRotationSystem upperBodyRotationManager;
    public headTrack headTrackManager;
    public ragdollActivator ragdollManager;
    public Collider mainCollider;
    public grabObjects grabObjectsManager;
    public inventoryManager playerInventoryManager;
    public usingDevicesSystem usingDevicesManager;
    public playerScreenObjectivesSystem playerScreenObjectivesManager;
    public Camera mainCamera;
    public Transform mainCameraTransform;

    [RunTime] public bool anyWeaponAvailable;
    [RunTime] public IKWeaponSystem currentIKWeapon;
    [RunTime] public playerWeaponSystem currentWeaponSystem;
    [RunTime] public string currentWeaponName = "";

    [RunTime] public bool carryingWeaponInThirdPerson, carryingWeaponInFirstPerson;
    [RunTime] public bool aimingInThirdPerson, aimingInFirstPerson;
    /// <summary>One weapon goes, and the next one comes.</summary>
    [RunTime] public bool changingWeapon, keepingWeapon;

    /// <summary>Makes the list ready for use; a saved game does it before it hands out what was carried.</summary>
    public void initializePlayerWeaponsValues() { }

    public bool isUsingWeapons() => carryingWeaponInThirdPerson || carryingWeaponInFirstPerson;
    public bool isAimingWeapons() => aimingInThirdPerson || aimingInFirstPerson;
    public bool weaponsAreMoving() => changingWeapon || keepingWeapon;

    public bool currentWeaponIsMoving() => usingDualWeapon
        ? currentRightIKWeapon != null && currentRightIKWeapon.moving || currentLeftIkWeapon != null && currentLeftIkWeapon.moving
        : currentIKWeapon != null && currentIKWeapon.moving;

    public bool isPlayerCarringWeapon() => usingDualWeapon
        ? currentRightIKWeapon != null && currentRightIKWeapon.isPlayerCarringWeapon() && currentLeftIkWeapon != null && currentLeftIkWeapon.isPlayerCarringWeapon()
        : currentIKWeapon != null && currentIKWeapon.isPlayerCarringWeapon();

    public bool isPlayerUsingWeapon(string weaponNameToCheck) => usingDualWeapon
        ? weaponNameToCheck == currentRighWeaponName || weaponNameToCheck == currentLeftWeaponName
        : weaponNameToCheck == currentWeaponName;

    /// <summary>A device, a menu or something in the hands leaves no time for weapons.</summary>
    public bool playerIsBusy() => false;
    public bool canUseWeaponsInput() => false;
    public bool canUseCarriedWeaponsInput() => canUseWeaponsInput() && isUsingWeapons();
}
