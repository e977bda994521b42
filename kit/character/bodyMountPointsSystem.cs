namespace Qorvel;

/// <summary>Named places on a character's body on which things can hang.</summary>
public class bodyMountPointsSystem : Behaviour
{
    public Transform getMountPointTransformByName(string mountPointName) => null;
    public Transform getHumanBoneMountPointTransformByName(string mountPointName) => null;
}
