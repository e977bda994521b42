namespace Qorvel;

/// <summary>How far and how fast a weapon pitches with its bearer's chest.</summary>
public class weaponRotationPointInfo
{
    public float rotationUpPointAmountMultiplier;
    public float rotationDownPointAmountMultiplier;
    public float rotationPointSpeed;
    public bool useRotationUpClamp;
    public float rotationUpClampAmount;
    public bool useRotationDownClamp;
    public float rotationDownClamp;
}
