namespace Qorvel;

/// <summary>How far and how fast a weapon pitches with its bearer's chest.</summary>
public class weaponRotationPointInfo
{
    public float rotationUpPointAmountMultiplier = 1.5f, rotationDownPointAmountMultiplier = 1.5f;
    public float rotationPointSpeed = 20;
    public bool useRotationUpClamp = true;
    /// <summary>Degrees, as the one below.</summary>
    public float rotationUpClampAmount = 50;
    public bool useRotationDownClamp = true;
    public float rotationDownClamp = 31;
}
