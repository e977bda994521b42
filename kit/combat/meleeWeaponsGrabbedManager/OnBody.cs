namespace Qorvel;

/// <remarks>What is seen on the body of weapons that aren't in the hand.</remarks>
public partial class meleeWeaponsGrabbedManager
{
    /// <summary>Whether they show is decided here, and not by each weapon.</summary>
    public bool overrideOptionToHideWeaponMeshWhenNotUsed;
    public bool hideWeaponMeshWhenNotUsed;

    public void checkObjectMeshToEnableOrDisable(bool enableWeaponMesh, meleeWeaponGrabbedInfo weapon) { }
    public void enableOrDisableMeleeWeaponMeshOnCharacterBodyByName(bool state, string weaponName) { }
    public void enableOrDisableMeleeWeaponMeshOnCharacterBodyByNameAndInstantiateMesh(bool state, string weaponName) { }
    public bool checkIfHideWeaponMeshWhenNotUsed(bool currentValue) => overrideOptionToHideWeaponMeshWhenNotUsed ? hideWeaponMeshWhenNotUsed : currentValue;
    public bool checkIfHideWeaponMeshWhenNotUsedByName(string weaponName) => false;
    public void enableOrDisableMeleeWeaponMeshesOnCharacterBody(bool state) { }
    public void enableOrDisableAllMeleeWeaponMeshesOnCharacterBody(bool state) { }
    public void enableOrDisableAllMeleeWeaponMeshesOnCharacterBodyCheckingIfHiddingMeshes(bool state) { }
    public SceneObject getCurrentWeaponMeshByName(string weaponName) => Carried(weaponName)?.weaponMesh;
}
