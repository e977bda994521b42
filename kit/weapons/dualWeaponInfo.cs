namespace Qorvel;

/// <summary>Where the hand lies on one weapon of a pair.</summary>
public class dualWeaponInfo
{
    public List<IKWeaponsPosition> handsInfo = [];
    public bool handsInPosition;
    public bool deactivateIKIfNotAiming;
}
