/*
 * Keeps what swimming is set up with and what is known of it at run time: the depths that part
 * wading from swimming, the speeds that part floating from diving, the animator values, and the
 * events for each change. The methods for input and water triggers have empty bodies, so a call to
 * them changes none of this state.
 */
namespace Qorvel;

/// <summary>Swims at the surface and below it, and walks where it is shallow.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class swimSystem : externalControllerBehavior
{
    public bool swimSystemEnabled = true;
    public int layerForGroundDetection;
    /// <summary>
    /// Metres below his feet, first for whoever falls in, then for a swimmer about to stand up; the
    /// ray starts 0.05 above the feet and is that much longer.
    /// </summary>
    public float groundDetectionRaycastDistance = 1, groundDetectionRaycastDistanceOnWater = .1f;
    /// <summary>
    /// Deeper than this he swims. A swimmer stands up only where it is 0.18 shallower, so with 1 he
    /// begins above 1 and ends at 0.82 or less, with ground in reach.
    /// </summary>
    public float maxDistanceToWalkOnWater = 1;
    public int swimID;
    public int regularID = 1;
    public int swimStateID;
    public int diveStateID = 1;
    public int movingUpStateID = 1;
    public int movingDownStateID = 1;
    public float movingUpForwardStateID = 1.5f;
    public float movingDownForwardStateID = 2.5f;
    public int regularIdleID;
    public bool useForceMode;
    public ForceMode swimForceMode;
    public bool moveUpAndDownEnabled;
    public bool turboEnabled;
    public float waterFriction;
    public float maxSwimVelocity;
    public float swimTurboSpeed;
    public float swimForce;
    public float swimMoveUpSpeed, swimMoveDownSpeed;
    public float swimSpeedOnAimMultiplier;
    /// <summary>
    /// More than one metre deeper than the second value he begins by diving, however slow he is:
    /// beyond 2.6 with 1.6.
    /// </summary>
    public float autoAdjustDistanceToSwimSurfaceSpeed = 2, autoAdjustDistanceToSwimSurface = 1.6f;
    public float firstPersonSpeedMultiplier = 1;
    public bool setInitialStateOnSurfaceOnEnterWater = true;
    public bool useMaxSpeedToMoveToSurfaceOnSwimEnabled;
    public float maxSpeedToMoveToSurfaceOnSwimEnabled = 20;
    /// <summary>
    /// With both flags set and shallower water than that, a fall at 3 leaves him at the surface,
    /// one at 10 takes him under and back up, and one at 25 keeps him under.
    /// </summary>
    public float minSpeedToSetSwimOnSurfaceState = 5;
    public bool cancelReturnToSurfaceIfInputPressed;
    public float minDistanceForSwimSurface = .2f;
    public float delayToResetVelocityWhenReachingSurfaceFromMovingInput = .4f;
    public bool keepSwimStateActiveOnDeath;
    public bool checkGroundDistanceOnSwimOnSurface = true;
    public float raycastDistanceToCheckOnSwimOnSurface = 1;
    public bool checkIfPlayerIsOnWaterInsideVehicles;
    public bool canJumpWhenSwimmingOnSurface;
    public float jumpForceOnSurface;
    public bool onlyClimbOnCloseSurfaces;
    public float maxAngleDifferenceOnSurfaceToClimb = 90;
    public float maxClimbSurfaceHeight = 4;
    public bool allowJumpOnSwimIfNoCloseSurfaceToClimbFound;
    public Transform climbSurfaceActionSystemTransform;
    public EventList<SceneObject> eventToActivateClimbSurfaceActionSystem = new();
    public float swimVerticalSpeedMultiplier;
    public float swimHorizontalSpeedMultiplier;
    public float diveVerticalSpeedMultiplier;
    public float diveHorizontalSpeedMultiplier;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";
    public bool returnToPreviuosViewOnSwimEnd = true;

    public Collider swimCollider;
    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new();
    public bool useEventsOnDiveStateChange;
    public EventList eventOnStartDive = new(), eventOnEndDive = new();
    public bool useEventOnCameraUnderwaterEffect;
    public EventList eventOnCameraUnderWaterStart = new(), eventOnCameraUnderWaterEnd = new();

    /// <summary>
    /// The first means that he is in water, not that he swims: he may be wading.
    /// </summary>
    [RunTime] public bool swimSystemActive, currentlyOnSurface, currentlyDiving, walkingOnWater, turboActive, cameraBelowWater;
    /// <summary>
    /// Its height serves as the water level where no surface gives one.
    /// </summary>
    [RunTime] public Transform currentSwimZoneTransform;

    public void setSwimSystemActivestate(bool state) { }
    public void inputMoveUp(bool state) { }
    public void inputMoveDown(bool state) { }
    public void inputChangeTurboState(bool state) { }
    public void addSwimTrigger(Collider newCollider) { }
    public void removeSwimTrigger(Collider newCollider) { }
}
