namespace Qorvel;

/// <summary>Another way to aim in full-body awareness, by name. Rotations in degrees.</summary>
public class FBAAimInfo
{
    public string Name = "";
    public Vector3 FBAAimPositionOffset, FBAAimRotationOffset;
    public Vector3 FBAAimRecoilPositionOffset, FBAAimRecoilRotationOffset;
}
