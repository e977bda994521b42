namespace Qorvel;

/// <summary>Walks along beams and ropes, one foot before the other.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class walkOnBalanceSystem : externalControllerBehavior
{
    public bool systemEnabled = true;
    public float lookDirectionSpeed, lookDirectionSpeedFBA = 10;
    public float resetPlayerRotationSpeed = 5;
    public float adjustPlayerToMovementSpeed = 5;
    public float movementSpeed = 5;
    public float turboSpeed = 4;
    public float delayToResumeMovementOnReverseDirection = .7f;
    public bool stopMovementIfLastPointReached = true, stopMovementIfFirstPointReached = true;
    public bool turboEnabled;
    public float speedOnAimMultiplier;
    public bool jumpOnEndStateEnabled = true;
    public Vector3 impulseOnJump;
    public Vector3 endOfSurfaceImpulse;
    public float maxVelocityChangeOnJump;
    public int actionID = 8632946;
    public float inputLerpSpeed = 3;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";
    public bool fallAfterDelayIfNotMoving;
    public float delayToFallIfNotMoving;
    public bool fallAfterDelayIfMoving;
    public float delayToFallIfMoving;

    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new();

    [RunTime] public bool movementSystemActive, turboActive;
    [RunTime] public simpleWaypointSystem currentSimpleWaypointSystem;
    /// <summary>Leaves the end with a jump; a beam says so.</summary>
    [RunTime] public bool jumpOnEndState;
    [RunTime] public bool setPlayerAsChildActive;
    [RunTime] public Transform playerParentTransform;

    public void setMovementSystemActivestate(bool state) { }
    public void setCurrentWaypoint(simpleWaypointSystem newSimpleWaypointSystem) { }
}
