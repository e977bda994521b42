namespace Qorvel;

/// <remarks>The hands on a fire weapon that is seen from outside.</remarks>
public partial class IKSystem
{
    [RunTime] public bool usingDualWeapon;

    /// <summary>Has the hands fetch a weapon, or bring it back.</summary>
    public void setIKWeaponState(bool state, IKWeaponInfo IKPositions, bool useHandToDrawWeapon, string weaponName) { }
    /// <summary>Lays the hands on a weapon at once.</summary>
    public void quickDrawWeaponState(IKWeaponInfo IKPositions) { }
    public void quickDrawWeaponStateDualWeapon(IKWeaponInfo IKPositions, bool isRigthWeapon) { }
    public void quickKeepWeaponState() { }
    public void stopIKWeaponsActions() => usingWeapons = usingDualWeapon = false;

    public void setUsingWeaponsState(bool state) => usingWeapons = state;
    public void setUsingDualWeaponState(bool state) => usingDualWeapon = state;
    public void disableUsingDualWeaponState() => usingDualWeapon = false;
    public void setDisableWeaponsState(bool state) { }
    public void setDisableSingleWeaponState(bool state) { }
    public void setDisableDualWeaponsState(bool state) { }
    public void setIKWeaponsRightHandSettings(IKWeaponInfo IKPositions) { }
    public void setIKWeaponsLeftHandSettings(IKWeaponInfo IKPositions) { }

    public void setIKHandTargetValue(IKWeaponsPosition handInfo, float value) => handInfo.targetValue = value;
    public void setElbowsIKTargetValue(float leftValue, float rightValue) { }
    public void resetWeaponHandIKWeight() { }
    public void stopIKWeaponHandMovementCoroutine(IKWeaponsPosition handInfo) { }
    public void setGrabbingHandStateOnSingleHand(bool carryingWeapon, bool isRightHand, bool handInPosition) { }
}
