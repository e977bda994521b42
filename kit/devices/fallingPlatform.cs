namespace Qorvel;

/// <summary>Drops under whoever steps on it, and floats back once it has come to rest.</summary>
public class fallingPlatform : Behaviour, IUnderfoot
{
    const string Who = "Player";
    /// <summary>Metres a second: slower, it lies still.</summary>
    const float Still = 1;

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

    [RunTime] public bool platformFallen, movePlatformToPosition;
    [RunTime] public float timeOnPlatform;

    readonly List<playerController> visitors = [];
    Vector3 originalPosition;
    Quaternion originalRotation;
    float fallenTime;
    bool checkingToFallPlatform;

    public bool inside => !platformFallen && visitors.Count > 0;

    protected override void OnStart()
    {
        mainRigidbody ??= Get<Body>();
        (originalPosition, originalRotation) = (Transform.Position, Transform.Rotation);
    }

    protected override void OnPhysicsStep()
    {
        if (movePlatformToPosition) Return();
    }

    protected override void OnFrame()
    {
        for (int i = visitors.Count - 1; i >= 0; i--)
            if (visitors[i] is not { IsOnHisFeet: true } || visitors[i].getCurrentSurfaceBelowPlayer() != Transform) StepOff(i);

        if (platformFallen) Lie();
        else if (!movePlatformToPosition && (inside || keepFallCheckOnFirstContact && checkingToFallPlatform)
            && (fallInTouch || fallInTime && (timeOnPlatform += Time.FrameTime) > fallDelay)) Drop();
    }

    public void StepOn(playerController character)
    {
        if (character is null || character.SceneObject.Tag != Who || visitors.Contains(character)) return;

        visitors.Add(character);
        if (!platformFallen) Count();
    }

    void Count()
    {
        if (!checkingToFallPlatform) timeOnPlatform = 0;
        checkingToFallPlatform = true;
    }

    void StepOff(int visitor)
    {
        visitors.RemoveAt(visitor);
        if (!inside && resetDelayInExit) timeOnPlatform = 0;
    }

    void Drop()
    {
        mainRigidbody.IsKinematic = false;
        mainRigidbody.AddForce(-Transform.Up * extraForceInFall);
        (checkingToFallPlatform, platformFallen) = (false, true);
        fallenTime = 0;
    }

    void Lie()
    {
        fallenTime = mainRigidbody.Velocity.Length() < Still ? fallenTime + Time.FrameTime : 0;
        if (fallenTime > timeToBackInPosition)
        {
            (platformFallen, movePlatformToPosition) = (false, true);
            mainRigidbody.IsKinematic = true;
            // whoever has stayed on it falls again once it is up there
            if (inside) Count();
        }
    }

    void Return()
    {
        float way = movementSpeed * Time.FrameTime, left = Vector3.Distance(mainRigidbody.Position, originalPosition);
        mainRigidbody.MovePosition(Vector3.MoveTowards(mainRigidbody.Position, originalPosition, way));
        mainRigidbody.MoveRotation(left > way ? Quaternion.Slerp(mainRigidbody.Rotation, originalRotation, way / left) : originalRotation);
        movePlatformToPosition = left > way;
    }
}
