namespace Qorvel;

/// <summary>Where a weapon sits as the right or the left one of a pair.</summary>
public class dualWeaponInfo : weaponPoses
{
    /// <summary>The arm that first person shows.</summary>
    public SceneObject firstPersonHandMesh;
    public bool placeWeaponOnKeepPositionSideBeforeDraw;
    public bool useDualRotationPoint;
}
