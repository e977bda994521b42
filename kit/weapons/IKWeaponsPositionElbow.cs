namespace Qorvel;

/// <summary>Where the elbow points while its hand is on a weapon.</summary>
public class IKWeaponsPositionElbow
{
    public LimbHint elbow;
    public Transform position;
    public float elbowIKWeight;
    public float targetValue;
}
