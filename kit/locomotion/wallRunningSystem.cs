/*
 * Holds the settings and state flags of wall running and acts on none of them. The three setters
 * have empty bodies, so a call returns with the fields as they were and moves nobody. The fields
 * are public and can be set from outside; those without an initialiser start at zero, false or a
 * zero vector.
 */
namespace Qorvel;

/// <summary>Runs along walls, in the air.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class wallRunningSystem : externalControllerBehavior
{
    public bool wallRunningEnabled = true;
    public int raycastLayermask;
    public float wallRunningSpeed;
    public float wallSprintSpeed;
    public bool wallRunningCanBeUsed = true;
    public Vector3 wallRunningImpulseOnJump;
    public Vector3 wallRunningStopMovemmentImpulse;
    public Vector3 wallRunningEndOfSurfaceImpulse;
    public Vector3 wallRunningImpulseOnJumpCameraDirection;
    /// <summary>
    /// Metres. The second is longer because under a camera that looks from the side the wall is the
    /// background, further off than one beside him.
    /// </summary>
    public float raycastDistance = .6f, raycastDistance2_5d = 2;
    public float minWaitTimeToAdhereToWallAfterLastTime2_5d = 1;
    /// <summary>
    /// Metres a second: X away from the wall, Y up, Z ahead, so the default means 5 out, 8 up and
    /// 10 on.
    /// </summary>
    public Vector3 wallRunningImpulseOnJump2_5d = new(5, 8, 10);
    public bool checkForObstaclesInFront = true;
    public float raycastDistanceObstaclesInFront = 1;
    public float minAngleForObstaclesInFront = 5;
    public bool useDownMovementOnWallRunning;
    /// <summary>
    /// Counted for each physics step, at 50 steps a second: .02 means sinking 1 metre a second.
    /// </summary>
    public float downMovementOnWallRunningAmount;
    public float delayDownMovementOnWallRunning;
    public bool useUpAndDownMovementOnWallRunning;
    public float upAndDownMovementOnWallRunningDelay, upAndDownMovementOnWallRunningAmount;
    public bool useStopWallRunnigAfterDelay;
    public float stopWallRunningDelay;
    public bool useSurfaceAngleDiffToJumpInCameraDirection;
    /// <summary>Degrees, from and to.</summary>
    public Vector2 surfaceAngleDiffRangeToWallRunning;
    public float maxVelocityChangeWallRunning;
    public bool keepWeaponsOnWallRunning;
    public bool drawWeaponsIfCarriedPreviously;
    public string wallRunningRightActionName = "Wall Running Right";
    public string wallRunnigLeftActionName = "Wall Running Left";
    public string actionActiveAnimatorName = "Action Active";
    public bool useCharacterCOMOffset = true;
    public float rotationOffsetOnCharacterCOM = 10;
    public float positionOffsetOnCharacterCOM = .15f;
    /// <summary>
    /// Share of the remaining way for each second: 5 over a frame of .02 seconds is a tenth of it.
    /// </summary>
    public float offsetAdjustmentSpeed = 5;
    public float playerRotationToSurfaceSpeedThirdPerson = 14, playerRotationToSurfaceSpeedFirstPerson = 14;
    public float playerRotationToSurfaceSpeedFBA = 3;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPersonRightSide = "";
    public string newCameraStateOnThirdPersonLeftSide = "";
    public bool useTagsToIgnore;
    /// <summary>
    /// Starts as an empty list, not null, so tags can be added straight away.
    /// </summary>
    public List<string> tagsToIgnore = [];
    public bool ignoreRigidbodies;

    public playerWeaponsManager mainPlayerWeaponsManager;
    /// <summary>Carries the visible body, which leans away from the wall.</summary>
    public Transform COM;

    /// <summary>
    /// The setters below don't write these, so they stay false until other code sets them.
    /// </summary>
    [RunTime] public bool wallRunningActive, wallRunningOnRightSide, wallRunningOnLeftSide;

    /// <summary>
    /// Whoever passes true still reads wallRunningActive as false afterwards, so don't take the
    /// call as proof of a run.
    /// </summary>
    public void setWallRunningActiveState(bool state) { }
    public void setWallRunningEnabledState(bool state) { }
    public void setOriginalWallRunningEnabledState() { }
}
