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

        // a body takes along who stands on it
        var body = Get<Body>() is { IsKinematic: true } own ? own : null;
        while (rotationActive)
        {
            var (from, axis) = (body?.Rotation ?? Transform.Rotation, rotationAxis.Normalized);
            for (float passed = Time.FrameTime; passed < rotationSpeed; passed += Time.FrameTime)
            {
                TurnTo(from * Quaternion.About(axis, rotationAmount * passed / rotationSpeed));
                yield return body != null ? Wait.PhysicsStep : Wait.Frame;
            }
            TurnTo(from * Quaternion.About(axis, rotationAmount));
            yield return rotationDelay > 0 ? Wait.Seconds(rotationDelay) : Wait.Frame;
        }

        void TurnTo(Quaternion rotation)
        {
            if (body != null) body.MoveRotation(rotation);
            else Transform.Rotation = rotation;
        }
    }
}
