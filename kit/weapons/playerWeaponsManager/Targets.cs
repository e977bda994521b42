namespace Qorvel;

/// <remarks>Whom the weapon fires at by itself, spares or marks.</remarks>
public partial class playerWeaponsManager
{
    public bool canMarkTargets;

    // as the weapon that is chosen allows it
    [RunTime] public bool currentWeaponCanMarkTargets, currentWeaponCanAutoShootOnTag, currentWeaponCanWeaponAvoidShootAtTag;
    /// <summary>Lowered, because somebody stands ahead who must not be shot.</summary>
    [RunTime] public bool carryWeaponInLowerPositionActive;

    public void setCurrentWeaponCanMarkTargetsState(bool state) => currentWeaponCanMarkTargets = state;
    public void setCurrentWeaponCanAutoShootOnTagState(bool state) => currentWeaponCanAutoShootOnTag = state;
    public void setCurrentWeaponCanWeaponAvoidShootAtTagState(bool state) => currentWeaponCanWeaponAvoidShootAtTag = state;
}
