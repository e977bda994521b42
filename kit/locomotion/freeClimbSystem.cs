/*
 * Holds the settings and the run-time state for clinging to a surface and moving over it. The
 * settings cover finding a surface, which ones are refused, movement on them, and letting go. Two
 * flags carry the state: checkIfDetectClimbActive while a surface is looked for, climbActive while
 * he clings to one. The methods declared in this class body are empty, so a call to them returns
 * at once and leaves both flags as they were.
 */
namespace Qorvel;

/// <summary>Clings to any surface before the character and moves over it.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class freeClimbSystem : externalControllerBehavior
{
    public bool climbEnabled = true;
    public bool climbCheckCanBeUsed = true;
    /// <summary>
    /// A surface must lie within both this distance and the ray's reach. With the defaults, the ray
    /// on the ground sees .9 but a hit at .85 is refused, as .8 is the most; in the air the ray
    /// ends at .9, before this limit of 1 matters.
    /// </summary>
    public float minDistanceToSurfaceToGrabSurfaceOnGround = .8f, minDistanceToSurfaceToGrabSurfaceOnAir = 1;
    /// <summary>
    /// When set, one press starts the search and grabs, and the search ends again if the grab
    /// fails. Otherwise the key works only while a search is already on.
    /// </summary>
    public bool activateClimbStateDirectlyOnPressInput;
    public bool canActivateClimbOnPlayerOnGround = true;
    /// <summary>
    /// When set, a leap off the wall doesn't arm the catch of the next surface, which otherwise
    /// works from .3 to 5 seconds after the leap.
    /// </summary>
    public bool ignoreActivateClimbStateOnNextSurfaceDetectedActive;
    public float surfaceOffset = .05f;
    /// <summary>
    /// Delays only the key that takes hold, counted from lastTimeActionActive; letting go by key is
    /// not held back.
    /// </summary>
    public float minWaitTimeSinceLastTimeActionActiveToClimb = .6f;
    public bool useRaycastDetectionToClimb = true;
    public climbDetectionCollisionSystem mainClimbDetectionCollisionSystem;
    public Vector3 climbDetectionCollisionPositionOffset;
    public bool updateRigidbodyPositionSmoothlyOnDetectionCollision = true;
    public float minDelayToAdjustDetectionCollision = 1;
    public float adjustToFoundSurfaceSpeed = 4, adjustToFoundSurfaceOffset = .3f;
    /// <summary>
    /// Righting him takes 1.5 divided by this, so .3 seconds at 5; values under .1 count as .1,
    /// which avoids a division by zero.
    /// </summary>
    public float resetPlayerRotationSpeed = 5;
    public bool rotateCameraToPlayerRotationOnClimbActiveEnabled = true;
    public bool useCameraOffsetOnClimbActiveEnabled;
    public Vector3 cameraOffsetOnClimbActive;
    public float cameraOffsetOnClimbActiveLerpSpeed;
    public float offsetToCheckIfStopClimbStateOnRaycast = 1;
    public float minTimeToStopClimbIfNotSurfaceFound = .3f;
    public float maxRaycastDistanceToStopClimb = .75f;
    public int raycastLayermask;
    public float raycastDistance = .6f, raycastDistanceToCheckToActivateClimbOnGround = .9f;
    public float raycastDistanceToCheckToActivateClimbOnAir = .9f;
    public float verticalRaycastOffset = 1;
    public bool useClimbZoneDetectionRaycast;
    public float upOffsetToDetectSurfaceOnMovementInput = .5f;
    public float downOffsetToDetectSurfaceOnMovementInput = .2f;
    public float rightOffsetToDetectSurfaceOnMovementInput = .2f;
    public float leftOffsetToDetectSurfaceOnMovementInput = .2f;
    public bool useSurfacesToIgnoreTags;
    public List<string> surfacesToIgnoreTagsList = [];
    /// <summary>
    /// Asked only when one key press both starts the search and grabs; surfacesToIgnoreTagsList
    /// applies to other ways of grabbing as well.
    /// </summary>
    public bool useSurfacesToCheckTagsOnClimbByInput;
    public List<string> surfacesToCheckTagsOnClimbByInputList = [];
    /// <summary>
    /// Has an effect only with useSurfacesToCheckTagsOnClimbByInput on: a zone that allows it then
    /// lets in a surface whose tag isn't listed.
    /// </summary>
    public bool checkForClimbSurfaceZoneSystemOnClimbInput;
    public bool avoidMovementTowardSurfacesToIgnore;
    public bool stopClimbIfSurfaceToIgnoreDetected;
    public bool avoidMovementTowardNoClimbZones;
    public bool ignoreRigidbodies;
    public bool checkSurfaceForLowerBodyEnabled = true;
    public bool useHangStateOnNoSurfaceOnLowerBody = true;
    public float lowerBodyRaycastOffset = .5f;
    public float upperBodyRaycastOffset = 1.5f;
    public bool checkSurfaceAbovePlayerEnabled = true;
    public float abovePlayerRaycastOffset = .5f;
    public bool checkSurfaceBelowPlayerEnabled = true;
    public float belowPlayerRaycastOffset = -.2f;
    public bool checkSidesEnabled = true;
    public float raycastDistanceToCheckSides = .8f;
    public bool checkCloseSidesEnabled = true;
    public float raycastDistanceToCheckCloseSides = .7f;
    public bool slideDownEnabled = true;
    public float slideDownSpeedThirdPerson = 10;
    public float SlideDownSpeedFirstPerson = 10;
    public bool useMovementCurve = true;
    public Curve mainMovementCurve;
    public bool useVelocityCurve = true;
    public Curve mainVelocityCurve;
    public bool stopClimbAtMinAngleOnSurface = true;
    public float minAngleToStopClimb = -50;
    public bool stopClimbAtMaxAngleOnSurface = true;
    public float maxAngleToStopClimb = 50;
    public float minTimeAngleLimitReachedToStopClimb = 1;
    public bool disableClimbStateOnDamageReceivedEnabled;
    public float climbMovementSpeedThirdPerson = 5, climbMovementSpeedFirstPerson = 5;
    public float climbVelocityThirdPerson = 5, climbVelocityFirstPerson = 5;
    public float climbRotationSpeedThirdPerson = 200, climbRotationSpeedFirstPerson = 100;
    public float climbTurboSpeed = 2;
    /// <summary>Y along his up, Z along where he looks.</summary>
    public Vector3 impulseOnJump;
    public float maxVelocityChangeSlide;
    /// <summary>
    /// A half turn takes .5 divided by this: .5 seconds at 1, a whole second at .5. Zero or less
    /// skips the turn, so nothing is divided by zero.
    /// </summary>
    public float jumpRotationSpeedThirdPerson = 1, jumpRotationSpeedFirstPerson = .5f;
    public bool keepWeapons;
    public bool drawWeaponsIfCarriedPreviously;
    /// <summary>
    /// The movement number for a grab that starts neither from the ground nor from the air with its
    /// own check on, and for one that goes on from hanging at an edge.
    /// </summary>
    public int actionID = 5654231;
    public string freeClimbAnimatorName = "Free Climb";
    public bool checkIfClimbHangOnAirForAction = true;
    public int freeClimbHangFromAirActionID = 5654232;
    public bool checkIfClimbHangOnGroundForAction = true;
    public int freeClimbHangFromGroundActionID = 5654233;
    public float minDelayToUseMovementInputOnClimbStart = .5f;
    public float inputLerpSpeed = 3;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";

    /// <summary>It looks for a surface; and has found one.</summary>
    [RunTime] public bool checkIfDetectClimbActive, climbActive;
    /// <summary>
    /// Letting go clears moving and turboActive, so a new climb starts without turbo.
    /// </summary>
    [RunTime] public bool moving, turboActive, pauseTurboActive;
    [RunTime] public float currentHorizontalMovement, currentVerticalMovement, currentClimbTurboSpeed = 1;
    [RunTime] public int climbContactCount;
    [RunTime] public Vector3 contactNormal, lastClimbNormal;

    public void setCheckIfDetectClimbActiveState(bool state) { }
    public void setClimbActiveState(bool state) { }
    public void activateGrabSurface() { }
    public void inputGrabSurface() { }
    public void stopClimbAndDetectState() { }
}
