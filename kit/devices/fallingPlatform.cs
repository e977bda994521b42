namespace Qorvel;

/// <summary>Drops under whoever steps on it, and floats back once it has come to rest.</summary>
public class fallingPlatform : Behaviour, IUnderfoot
{
    const string Who = "Player";
    /// <summary>Metres a second: slower, it lies still.</summary>
    const float Still = 1;
    const float Near = .01f;

    /// <summary>Metres a second on the way back.</summary>
    public float movementSpeed;
    /// <summary>At the first touch, or after so many seconds.</summary>
    public bool fallInTouch, fallInTime;
    public float fallDelay;
    /// <summary>Who steps off has all the time again.</summary>
    public bool resetDelayInExit;
    /// <summary>One touch is enough.</summary>
    public bool keepFallCheckOnFirstContact;
    /// <summary>Seconds for which it lies before it returns.</summary>
    public float timeToBackInPosition;
    public float extraForceInFall;
    public Body mainRigidbody;

    [RunTime] public bool inside, platformFallen, movePlatformToPosition;
    [RunTime] public float timeOnPlatform;

    Vector3 originalPosition;
    Quaternion originalRotation;
    playerController visitor;
    float fallenTime;
    bool checkingToFallPlatform;

    protected override void OnStart()
    {
        mainRigidbody ??= Get<Body>();
        (originalPosition, originalRotation) = (Transform.Position, Transform.Rotation);
    }

    protected override void OnFrame()
    {
        if (inside && (visitor == null || visitor.getCurrentSurfaceBelowPlayer() != Transform)) StepOff();
        if (movePlatformToPosition) return;
        if (platformFallen)
        {
            if (mainRigidbody.Velocity.Length() < Still && (fallenTime += Time.FrameTime) > timeToBackInPosition) StartRoutine(moveToOriginalPosition());
            return;
        }
        if (!inside && !(keepFallCheckOnFirstContact && checkingToFallPlatform)) return;

        if (fallInTouch || fallInTime && (timeOnPlatform += Time.FrameTime) > fallDelay) Drop();
    }

    public void StepOn(playerController character)
    {
        if (inside || platformFallen || character.SceneObject.Tag != Who) return;

        visitor = character;
        if (!checkingToFallPlatform) timeOnPlatform = 0;
        inside = checkingToFallPlatform = true;
    }

    void StepOff()
    {
        inside = false;
        if (resetDelayInExit) timeOnPlatform = 0;
    }

    void Drop()
    {
        mainRigidbody.IsKinematic = false;
        mainRigidbody.AddForce(-Transform.Up * extraForceInFall);
        (inside, checkingToFallPlatform, platformFallen, fallenTime) = (false, false, true, 0);
    }

    IEnumerator<Wait> moveToOriginalPosition()
    {
        (platformFallen, movePlatformToPosition, mainRigidbody.IsKinematic) = (false, true, true);
        while (Vector3.Distance(Transform.Position, originalPosition) > Near)
        {
            float way = movementSpeed * Time.FrameTime;
            Transform.SetPose(Vector3.MoveTowards(Transform.Position, originalPosition, way), Quaternion.Slerp(Transform.Rotation, originalRotation, Math.Clamp(way, 0, 1)));
            yield return Wait.Frame;
        }
        Transform.SetPose(originalPosition, originalRotation);
        movePlatformToPosition = false;
    }
}
