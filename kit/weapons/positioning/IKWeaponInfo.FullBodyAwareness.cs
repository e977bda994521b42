/*
 * Holds the settings that full-body awareness lays over the third-person poses of a weapon. It is
 * data only: pairs of position and rotation for each stance, with separate ones for recoil, which
 * start at zero.
 */
namespace Qorvel;

/// <remarks>What full-body awareness adds to the poses of third person. Rotations in degrees.</remarks>
public partial class IKWeaponInfo
{
    /// <summary>The offsets replace the poses.</summary>
    public bool overrideFBAValuesForOffset;
    public bool useFBARunPosition;
    public bool ignoreIKElbowsOnFBA;
    public float FBAMoveWalkPositionSpeed = 20;
    /// <summary>
    /// Factors on the random part of the recoil: 1 leaves it as it is, 0.5 halves it.
    /// </summary>
    public float FBARandomRecoilWalkPositionMultiplier = 1, FBARandomRecoilAimPositionMultiplier = 1;

    public Vector3 FBAWalkPositionOffset, FBAWalkRotationOffset;
    public Vector3 FBAWalkRecoilPositionOffset, FBAWalkRecoilRotationOffset;
    public Vector3 FBARunPositionOffset, FBARunRotationOffset;
    public Vector3 FBAAimPositionOffset, FBAAimRotationOffset;
    public Vector3 FBAAimRecoilPositionOffset, FBAAimRecoilRotationOffset;
    public Vector3 FBACrouchPositionOffset, FBACrouchRotationOffset;
    public Vector3 FBACrouchRecoilPositionOffset, FBACrouchRecoilRotationOffset;
    public Vector3 FBAJumpStartPositionOffset, FBAJumpStartRotationOffset;
    public Vector3 FBAJumpEndPositionOffset, FBAJumpEndRotationOffset;
    public Vector3 FBAObstaclePositionOffset, FBAObstacleRotationOffset;

    /// <summary>
    /// Repeats the four aim vectors above under a name for each further way to aim; empty rather
    /// than null when there are none.
    /// </summary>
    public List<FBAAimInfo> FBAAimInfoList = [];
}
