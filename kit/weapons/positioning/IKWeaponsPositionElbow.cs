namespace Qorvel;

/// <summary>Where the elbow points while its hand is on a weapon.</summary>
public class IKWeaponsPositionElbow
{
    public LimbHint elbow;
    public Transform position;
    /// <summary>What the hint comes back under.</summary>
    public Transform elbowOriginalPosition;

    [RunTime] public float elbowIKWeight;
    [RunTime] public float targetValue;
}
