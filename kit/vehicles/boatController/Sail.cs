/*
 * Works out the push of the wind on the boat, which takes the place of the motor's while
 * checkWindState is set. In each frame vehicleUpdate calls TurnSail, which swings the sail by the
 * driver's keys. In each physics step OnPhysicsStep calls Wind, which asks Caught how well the
 * sail stands to the wind, then eases the force in and hands it to the floating object.
 */
namespace Qorvel;

/// <summary>Sailing: the wind pushes, the more of it the sail catches.</summary>
public partial class boatController
{
    /// <summary>The wind drives it, and not its motor.</summary>
    public bool checkWindState;
    public bool sailActive, ignoreWindForcesIfNotDrivingBoat, addWindForceIfSailNotActive;
    public float windForceMultiplierIfSailNotActive = .5f;
    /// <summary>The driver turns the one; the other, which hangs on it, says where the sail looks.</summary>
    public Transform sailTransform, sailDirectionTransform;
    /// <summary>Newtons for each share of the wind.</summary>
    public float sailWindSpeedMultiplier;
    /// <summary>Shares of the way that the sail follows in a second.</summary>
    public float sailRotationSpeed;
    /// <summary>Degrees: the farthest, and in a second.</summary>
    public float sailRotationClamp, sailRotationAmount;
    public bool checkBoatOrientationOnWind;
    public float maxAngleToReduceSpeedOnIncorrectWindDirection, reduceSpeedOnIncorrectWindDirectionMultiplier;
    public bool showWindDirectionObject;
    public float windDirectionRotationSpeed;
    public Transform windDirectionTransform;
    public windOnObjectState mainWindOnObjectState;
    public EventList eventOnActiveWindDetection = new(), eventOnDeactiveWindDetection = new(), eventOnActiveSail = new(), eventOnDeactiveSail = new();

    /// <summary>
    /// Caught writes these, so they keep their last values while there is no wind or the sail is
    /// down.
    /// </summary>
    [RunTime] public float windAirSpeedMultiplier, windAngle, regularWindAngle, boatAngleWithWind, reducedSpeedOnIncorrectWindMultiplier;
    [RunTime] public bool sailLookingRight;
    [RunTime] public float currentSailYAxisAngle;

    /// <summary>
    /// Calls the event even if the state stays the same. OnStart calls the matching event itself
    /// for the state that was set beforehand.
    /// </summary>
    public void setWindCheckState(bool state)
    {
        checkWindState = state;
        (state ? eventOnActiveWindDetection : eventOnDeactiveWindDetection).Call();
    }

    public void setSailActiveState(bool state)
    {
        sailActive = state;
        (state ? eventOnActiveSail : eventOnDeactiveSail).Call();
    }

    public void inputToggleWindCheckState()
    {
        if (driving) setWindCheckState(!checkWindState);
    }

    public void inputToggleSailActive()
    {
        if (driving) setSailActiveState(!sailActive);
    }

    void TurnSail()
    {
        // Only the sign of the input counts, so a light push turns as fast as a full one: at 30
        // degrees a second, a frame of .02 seconds adds .6.
        currentSailYAxisAngle = Math.Clamp(
            currentSailYAxisAngle + Math.Sign(rawAxisValues.Y) * sailRotationAmount * Time.FrameTime, -sailRotationClamp, sailRotationClamp);
        // The sail trails behind the wanted angle, and Caught measures by the sail itself, not by
        // that angle.
        if (sailTransform != null)
            sailTransform.LocalRotation = Quaternion.Blend(
                sailTransform.LocalRotation, Quaternion.About(Vector3.UnitY, currentSailYAxisAngle), sailRotationSpeed * Time.FrameTime);
    }

    Vector3 Wind()
    {
        var wind = mainWindOnObjectState;
        bool blows = wind != null && wind.isWindDetected();
        var way = blows ? wind.getwindDirection() : default;
        // Comes before the returns below, so the vane turns even when the wind doesn't push an
        // empty boat. Without wind it points up.
        if (showWindDirectionObject && sailActive && windDirectionTransform is { } vane)
            vane.Rotation = Quaternion.Blend(vane.Rotation, Quaternion.Look(blows ? way : Vector3.UnitY), Time.PhysicsStep * windDirectionRotationSpeed);
        if (!blows || ignoreWindForcesIfNotDrivingBoat && !driving) return default;
        if (!sailActive) return addWindForceIfSailNotActive ? way * (wind.getWindForce() * windForceMultiplierIfSailNotActive) : default;

        // Pushes the way the wind blows, not along the bow. Half caught, a wind force of 10 and a
        // multiplier of 100 give 500.
        return way * (Caught(way) * wind.getWindForce() * sailWindSpeedMultiplier);
    }

    /// <returns>The share of the wind that the sail catches.</returns>
    float Caught(Vector3 way)
    {
        if (sailDirectionTransform == null || sailTransform == null) return 0;

        windAngle = Vector3.SignedAngle(way, sailDirectionTransform.Forward, sailDirectionTransform.Up);
        regularWindAngle = Vector3.Angle(way, sailDirectionTransform.Forward);
        // Local angles may be negative, so they are brought into 0 to 360 first: -20 becomes 340
        // and counts as right.
        sailLookingRight = Maths.Repeat(sailTransform.LocalAngles.Y, 360) >= 180;
        // The side matters only at exactly 90 degrees, which counts as filled just for a sail that
        // doesn't look right.
        bool filled = sailLookingRight ? MathF.Abs(windAngle) < 90 : MathF.Abs(windAngle) <= 90;
        // With a clamp of 60, 15 degrees off catch .75 and 60 to 89 nothing; from behind, 100
        // degrees catch .67 and 120 or more all. The clamp divides here, so it has to be above 0.
        windAirSpeedMultiplier = Math.Clamp((sailRotationClamp - regularWindAngle) * (filled ? 1 : -1) / sailRotationClamp, 0, 1);
        if (!checkBoatOrientationOnWind) return windAirSpeedMultiplier;

        boatAngleWithWind = Vector3.SignedAngle(way, Transform.Forward, Transform.Up);
        float off = MathF.Abs(boatAngleWithWind);
        // Up to and including this angle between bow and wind, the catch counts in full.
        if (off <= maxAngleToReduceSpeedOnIncorrectWindDirection) return windAirSpeedMultiplier;

        reducedSpeedOnIncorrectWindMultiplier = off / 180 * reduceSpeedOnIncorrectWindDirectionMultiplier;
        return windAirSpeedMultiplier * reducedSpeedOnIncorrectWindMultiplier;
    }
}
