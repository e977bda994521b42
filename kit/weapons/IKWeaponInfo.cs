/*
 * Holds plain data without logic: nothing here keeps the flags, handsInfo and the two
 * dualWeaponInfo fields in step, so code that sets them must.
 */
namespace Qorvel;

/// <summary>Where the hands lie on one weapon.</summary>
public class IKWeaponInfo
{
    public List<IKWeaponsPosition> handsInfo = [];
    public bool handsInPosition;
    public bool usedOnRightHand;
    public bool useQuickDrawKeepWeapon;
    public bool deactivateIKIfNotAiming;
    public bool usingWeaponAsOneHandWield;
    public bool dualWeaponActive;
    public dualWeaponInfo rightHandDualWeaopnInfo;
    public dualWeaponInfo leftHandDualWeaponInfo;
    public bool ignoreIKElbowsOnFBA;
}
