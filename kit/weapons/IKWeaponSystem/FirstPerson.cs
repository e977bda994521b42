namespace Qorvel;

/// <remarks>Before the eyes of the player, with arms of its own.</remarks>
public partial class IKWeaponSystem
{
    public SceneObject firstPersonArms;
    /// <summary>Hides no more than these of the arms.</summary>
    public bool disableOnlyFirstPersonArmsMesh;
    public SkinnedMeshRenderer firstPersonArmsMesh;
    public List<SkinnedMeshRenderer> extraFirstPersonArmsMeshes = [];

    public bool useWeaponAnimatorFirstPerson;
    public weaponAnimatorSystem mainWeaponAnimatorSystem;

    [RunTime] public bool reloadingWeapon;

    public void drawOrKeepWeaponFirstPerson(bool state) { }
    public void aimOrDrawWeaponFirstPerson(bool state) { }
    public void quickKeepWeaponFirstPerson() { }
    public void resetWeaponPositionInFirstPerson() { }
    public void reloadWeaponFirstPerson() { }
    public void enableOrDisableFirstPersonArms(bool state) { }
    public void enableOrDisableFirstPersonArmsDualWeapons(bool state) { }
    public void setNewSightPosition(Transform newSightPosition) => firstPersonWeaponInfo.sightPosition = newSightPosition;
    public void setNewSightRecoilPosition(Transform newSightRecoilPosition) => firstPersonWeaponInfo.sightRecoilPosition = newSightRecoilPosition;

    public bool isReloadingWeapon() => reloadingWeapon || weaponSystemManager != null && weaponSystemManager.reloadingWithAnimationActive;
    public bool isPlayerCarringWeapon() => carryingWeapon;

    public void shootAnimatorStateComplete() { }
    public void reloadAnimatorStateComplete() { }
}
