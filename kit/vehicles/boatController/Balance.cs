namespace Qorvel;

/// <summary>A boat that has capsized goes nowhere until it is upright again.</summary>
public partial class boatController
{
    /// <summary>Degrees.</summary>
    public float maxAngleRangeForProperOrientationForces = 45;
    /// <summary>Newton metres with which it rights itself, from so many degrees on.</summary>
    public bool autoOrientateUpOnWater, autoOrientateUpOnAir;
    public float minAngleToAutoOrientateUpOnWater, minAngleToAutoOrientateUpOnAir;
    public float autoOrientateUpForceAmountOnWater, autoOrientateUpForceAmountOnAir;

    /// <summary>Degrees that it has rolled.</summary>
    [RunTime] public float normalAngle;
    [RunTime] public bool properlyOrientedUp = true;

    void FeelTilt()
    {
        normalAngle = Vector3.SignedAngle(Transform.Up, getCurrentNormal().OnPlane(Transform.Forward), Transform.Forward);
        properlyOrientedUp = MathF.Abs(normalAngle) < maxAngleRangeForProperOrientationForces;
        var (rights, from, strength) = anyOnGround ? (autoOrientateUpOnWater, minAngleToAutoOrientateUpOnWater, autoOrientateUpForceAmountOnWater)
            : (autoOrientateUpOnAir, minAngleToAutoOrientateUpOnAir, autoOrientateUpForceAmountOnAir);
        if (rights && MathF.Abs(normalAngle) > from) mainRigidbody.AddLocalTorque(new(0, 0, normalAngle > 0 ? strength : -strength));
    }
}
