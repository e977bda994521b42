namespace Qorvel;

/// <summary>Turns by an angle, rests, and turns again.</summary>
public class rotatingPlatform : Behaviour
{
    public bool rotationActive = true;
    /// <summary>Seconds that a turn takes.</summary>
    public float rotationSpeed;
    /// <summary>Seconds between two turns.</summary>
    public float rotationDelay;
    /// <summary>Degrees.</summary>
    public float rotationAmount;
    /// <summary>Seen from the platform.</summary>
    public Vector3 rotationAxis;

    Routine rotationCoroutine;

    protected override void OnEnable()
    {
        if (rotationActive) rotatePlatform();
    }

    public void rotatePlatform() => StartRoutine(ref rotationCoroutine, Turn());
    public void stopRotationCoroutine() => StopRoutine(ref rotationCoroutine);

    public void setRotationActiveState(bool state)
    {
        rotationActive = state;
        if (state) rotatePlatform();
        else stopRotationCoroutine();
    }

    IEnumerator<Wait> Turn()
    {
        if (rotationAxis == default) yield break;

        while (rotationActive)
        {
            var (from, axis) = (Transform.Rotation, rotationAxis.Normalized);
            for (float passed = Time.FrameTime; passed < rotationSpeed; passed += Time.FrameTime)
            {
                Transform.Rotation = from * Quaternion.About(axis, rotationAmount * passed / rotationSpeed);
                yield return Wait.Frame;
            }
            Transform.Rotation = from * Quaternion.About(axis, rotationAmount);
            yield return rotationDelay > 0 ? Wait.Seconds(rotationDelay) : Wait.Frame;
        }
    }
}
