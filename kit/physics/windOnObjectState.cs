/*
 * Stores the wind that others report through the setters and hands it out through the getters.
 * Direction and force are kept as given even while no wind is detected, but the getters then
 * answer with zero.
 */
namespace Qorvel;

/// <summary>Knows which wind its object stands in.</summary>
public class windOnObjectState : Behaviour
{
    public bool windDetectEnabled = true;

    [RunTime] public Vector3 windDirection;
    [RunTime] public float windForce;
    [RunTime] public bool windDetected;

    /// <summary>Of several winds the one that is felt.</summary>
    [RunTime] internal addForceToObjectSystem felt;

    public void setWindDetectedState(bool state)
    {
        // Turning windDetectEnabled off freezes the flag at its last value, true included, and
        // doesn't clear it.
        if (windDetectEnabled) windDetected = state;
    }

    public void setWindDirectionValues(Vector3 newValue) => windDirection = newValue;
    public void setWindForceValue(float newValue) => windForce = newValue;
    public bool isWindDetected() => windDetected;
    public Vector3 getwindDirection() => windDetected ? windDirection : Vector3.Zero;
    public float getWindForce() => windDetected ? windForce : 0;
}
