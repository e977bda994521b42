namespace Qorvel;

/// <summary>Climbs ropes, turns on them, and leaps from one to the next.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class climbRopeSystem : externalControllerBehavior
{
    public bool systemEnabled = true;
    public float lookDirectionSpeed;
    public float resetPlayerRotationSpeed = 5;
    public float adjustPlayerToMovementSpeed = 5;
    public float movementUpSpeed = 5, movementUpTurboSpeed = 10, movementDownSpeed = 10;
    public float movementDownTurboSpeed = 15, movementAmountMultiplierUp = 1, movementAmountMultiplierDown = 1;
    public float jumpRotationSpeedThirdPerson = 1, jumpRotationSpeedFirstPerson = .5f;
    public bool stopClimbOnTopReached;
    public bool stopCLimbOnBottomReached;
    public bool checkClimbRopeTriggerMatchSystemListOnJump;
    public float minAngleWithClimbRopeTriggerMatchSystem;
    public float minDistanceToReachTopOrBottom = .18f;
    public bool turboEnabled;
    public float speedOnAimMultiplier;
    public bool setMainColliderAsTriggerOnStateActive;
    public Vector3 endOfSurfaceBottomImpulse;
    public float maxVelocityChangeOnJump;
    public int actionID = 8632946;
    public float inputLerpSpeed = 3;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";

    public void setMovementSystemActivestate(bool state) { }
}
