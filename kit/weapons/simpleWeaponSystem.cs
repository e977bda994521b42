using Qorvel.Audio;

namespace Qorvel;

/// <summary>A weapon that nobody carries as such: that of a turret, a bow or a blade that throws.</summary>
public class simpleWeaponSystem : Behaviour
{
    public weaponInfo weaponSettings = new();
    public SceneObject weaponProjectile;
    public Sound outOfAmmo;
    public AudioElement outOfAmmoAudioElement = new();

    /// <summary>Whose it is, and where that one looks.</summary>
    public SceneObject playerControllerGameObject, playerCameraGameObject;
    public Camera mainCamera;
    public Transform mainCameraTransform;
    public Collider playerCollider;
    public playerWeaponsManager mainPlayerWeaponsManager;
    public SoundSource weaponsEffectsSource;

    public int layer, targetToDamageLayer, targetForScorchLayer;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];
    public int impactDecalIndex;
    public bool projectilesPoolEnabled = true;
    public int maxAmountOfPoolElementsOnWeapon = 30;

    public bool sendProjectileEventOnFire;
    public EventList<SceneObject> projectileEventOnFire = new();
    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameList = [];
    public bool useRemoteEventOnObjectsFoundOnExplosion;
    public string remoteEventNameOnExplosion = "";

    [RunTime] public bool reloading;
    [RunTime] public float weaponSpeed = 1;

    public void shootWeapon(bool pressed) { }
    public void inputShootWeaponOnPressDown() => shootWeapon(true);
    public void inputShootWeaponOnPressUp() => shootWeapon(false);
    public void inputShootWeaponOnPress()
    {
        if (weaponSettings.automatic) shootWeapon(true);
    }
    public void inputHoldOrReleaseShootWeapon(bool holding) { }
    public void setHoldShootWeaponState(bool state) { }
    public void shootWeaponExternally()
    {
        shootWeapon(true);
        shootWeapon(false);
    }

    public void reloadWeapon(float waitTimeAmount) { }
    public void manualReload() { }
    public void useAmmo(int amount) { }
    public void getAmmo(int amount) { }
    public void getAndUpdateAmmo(int amount) { }
    public bool hasAnyAmmo() => weaponSettings.remainAmmo > 0 || weaponSettings.clipSize > 0 || weaponSettings.infiniteAmmo;
    public bool remainAmmoInClip() => weaponSettings.clipSize > 0;
    public int getWeaponClipSize() => weaponSettings.clipSize;
    public string getWeaponSystemName() => weaponSettings.Name;

    /// <summary>Fires an object that is there already.</summary>
    public void addExternalProjectileToFire(SceneObject newObject) { }
    public void removeExternalProjectileToFire(SceneObject newObject) { }
    public void sendRemoteEventToExternalProjectile(string remoteEventName) { }
    public projectileSystem getCurrentProjectileSystem() => null;
    public List<projectileSystem> getLastProjectilesSystemListFired() => [];

    public void setTargetToDamageLayer(int newLayer) => targetToDamageLayer = newLayer;
    public void setCustomTagsToIgnore(List<string> newTags)
    {
        useCustomIgnoreTags = newTags is not null;
        customTagsToIgnoreList = newTags ?? [];
    }
    public void setCustomprojectilePosition(List<Transform> newPositions) => weaponSettings.projectilePosition = newPositions;
    /// <summary>Aims from there, or as before when it is called with nothing.</summary>
    public void setCustommainCameraTransform(Transform newTransform) { }
    public void setReducedVelocity(float multiplier) { }
    public void setNormalVelocity() { }
}
