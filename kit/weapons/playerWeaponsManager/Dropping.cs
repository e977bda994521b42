namespace Qorvel;

/// <remarks>Thrown away, or lost with its bearer.</remarks>
public partial class playerWeaponsManager
{
    public bool canDropWeapons;
    public bool changeToNextWeaponWhenDrop;
    public float dropWeaponForceThirdPerson, dropWeaponForceFirstPerson;
    /// <summary>Becomes what the inventory would leave, and not the weapon's own model.</summary>
    public bool dropWeaponInventoryObjectsPickups;

    public bool throwWeaponInCameraDirectionEnabled;
    public bool holdDropButtonToIncreaseForce;
    public float dropIncreaseForceSpeed, maxDropForce;
    public bool checkAimOnThrowWeaponStateEnabled;
    public float headTrackBodyWeightOnAimOnThrowWeapon = 1;
    public string customAimReticleName = "Reticle 1";

    public bool dropCurrentWeaponWhenDie, dropAllWeaponsWhenDie, dropWeaponsOnlyIfUsing;

    [RunTime] public SceneObject lastWeaponDroppedObject;
    [RunTime] public bool ignoreDropWeaponOnDeath;

    public void dropWeapon() { }
    /// <returns>Whether a weapon was dropped.</returns>
    public bool dropWeaponCheckingMinDelay() => false;
    public bool dropCurrentWeapon(IKWeaponSystem weapon, bool ignoreRagdollCollision, bool checkChangeToNextWeapon, bool dropOnlyWeaponMesh, bool justKeepWeaponWithoutChangeToNext) => false;
    public void dropWeaponWhenPlayerDies() { }
    public void dropAllWeaponsExternally() { }
    public void dropCurrentWeaponExternally() { }
    public void dropCurrentWeaponExternallyWithoutResultAndDestroyIt() { }
    public void setIgnoreDropWeaponOnDeathState(bool state) => ignoreDropWeaponOnDeath = state;
    public SceneObject getLastWeaponDroppedObject() => lastWeaponDroppedObject;
    public void inputPressDownOrReleaseDropWeapon(bool holdingButton) { }
    public void inputHoldDropWeapon() { }
}
