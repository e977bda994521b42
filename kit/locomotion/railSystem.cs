namespace Qorvel;

/// <summary>Rides along rails.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class railSystem : externalControllerBehavior
{
    public bool railSystemEnabled = true;
    public float lookDirectionSpeed;
    public float resetPlayerRotationSpeed = 5;
    public float adjustPlayerToRailSpeed = 5;
    public bool canChangeDirectionEnabled;
    public float minWaitToChangeDirection = .8f;
    public float delayToReverseDirection = 1, delayToResumeMovementOnReverseDirection = .5f;
    public bool reduceSlideSpeedOnReversingDirection;
    public float reduceSlideSpeedOnReversingDirectionMultiplier = .2f;
    public bool turboEnabled;
    public float turboSpeed;
    public float speedOnAimMultiplier;
    public bool adjustSpeedBasedOnInclination;
    public float speedMultiplierOnInclinationUp, speedMultiplierOnInclinationDown;
    public float minInclinationDifferenceToAffectSpeed;
    public float speedMultiplierOnInclinationLerp;
    public Vector3 impulseOnJump;
    public Vector3 endOfSurfaceImpulse;
    public float maxVelocityChangeOnJump;
    public int actionID = 8632946;
    public float inputLerpSpeed = 3;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";

    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new();

    [RunTime] public bool railSystemActive, movingForward, turboActive;
    /// <summary>Seconds from one end to the other.</summary>
    [RunTime] public float bezierDuration;
    [RunTime] public BezierSpline currentSpline;

    public void setRailSystemActivestate(bool state) { }
}
