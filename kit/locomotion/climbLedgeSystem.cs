/*
 * Holds the settings and the state for hanging from edges, and takes the calls by which input and
 * ledge zones steer it. The methods here have empty bodies, so a call returns at once and changes
 * none of the fields. A trigger zone that calls activateGrabToSurfaceActionExternally still counts
 * its visitor as told, since it asks only whether this component is there.
 */
namespace Qorvel;

/// <summary>Catches the upper edges of walls, hangs from them and climbs over them.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class climbLedgeSystem : Behaviour
{
    public bool climbLedgeActive;
    public bool useHangFromLedgeIcon;
    public bool useFixedDeviceIconPosition;
    public bool keepWeaponsOnLedgeDetected;
    public bool drawWeaponsAfterClimbLedgeIfPreviouslyCarried;
    public int climbLedgeActionID = 1;
    public string holdOnLedgeActionName = "Hold On Ledge";
    public float matchStartValue;
    public float matchEndValue;
    public Vector3 matchMaskValue;
    public float matchMaskRotationValue;
    public int baseLayerIndex;
    /// <summary>
    /// Hands reach 2.2 m above the feet at size 1, and the second value is the height of the band
    /// below that: with 1, edges from 1.2 to 2.2 m are found.
    /// </summary>
    public float climbLedgeRayForwardDistance = 1, climbLedgeRayDownDistance = 1;
    public int layerMaskToCheck;
    /// <summary>
    /// Input has to point at the wall with a share of at least .3, about 72 degrees to either side;
    /// without this, no input is enough.
    /// </summary>
    public bool onlyGrabLedgeIfMovingForward;
    public float minWaitToClimbAfterHoldOnLedge = .6f;
    public float adjustToHoldOnLedgePositionSpeed = 3, adjustToHoldOnLedgeRotationSpeed = 10;
    public Vector3 holdOnLedgeOffset;
    public Vector3 holdOnLedgeOffsetFBA = new(0, -1.65f, -.8f);
    public Vector3 climbLedgeTargetPositionOffsetThirdPerson;
    public Vector3 climdLedgeTargetPositionOffsetFirstPerson;
    public Vector3 climdLedgeTargetPositionOffsetFirstFBA = new(0, .64f, .15f);
    public float handOffset = .2f;
    public float timeToClimbLedgeThirdPerson = 2, timeToClimbLedgeFirstPerson = 1;
    public float climbLedgeSpeedFirstPerson = 1;
    public bool climbIfSurfaceFoundBelowPlayer;
    public bool checkForLedgeZonesActive = true, checkForHangFromLedgeOnGround;
    public bool checkLedgeZoneDetectedByRaycast;
    /// <summary>
    /// Added to a ray that begins .5 m above the feet of somebody hanging, so 1 finds ground up to
    /// 1 m below them.
    /// </summary>
    public float raycastRadiusToCheckSurfaceBelowPlayer;
    /// <summary>
    /// Tried from .15 m on in strides of .12 m, so .5 gives three tries, and .15 or less gives
    /// none.
    /// </summary>
    public float checkForHangFromLedgeOnGroundRaycastDistance;
    public bool onlyHangFromLedgeIfPlayerIsNotMoving;
    public float timeToCancelHangFromLedgeIfNotFound = 3;
    public bool canCancelHangFromLedge;
    public bool hasToLookAtLedgePositionOnFirstPerson;
    public bool useMaxDistanceToCameraCenter;
    public float maxDistanceToCameraCenter;
    public bool autoClimbInThirdPerson, autoClimbInFirstPerson;
    public bool canJumpWhenHoldLedge;
    public float jumpForceWhenHoldLedge = 10;
    public ForceMode jumpForceMode;
    public bool canGrabToSurfaceOnAirInputEnabled;
    public bool canGrabAnySurfaceOnAir;
    public bool useGrabSurfaceAmountLimit;
    /// <summary>
    /// The count goes up before it is compared, so 2 allows two holds and refuses the third.
    /// </summary>
    public int grabSurfaceAmountLimit;
    public bool useSurfacesToCheckTagsOnGrabSurfaceByInput;
    public List<string> surfacesToCheckTagsGrabSurfaceByInputList = [];
    public bool checkMoveInputDirectionOnJump;
    public float jumpRotationSpeedThirdPerson = 1, jumpRotationSpeedFirstPerson = .5f;
    public float jumpForceWhenHoldLedgeOnOppositeDirection = 15;
    public bool useEvents;
    public EventList eventOnLedgeGrabbed = new();
    public EventList eventOnLedgeLose = new();
    public EventList eventOnLedgeClimbed = new();
    public EventList eventOnStartLedgeClimb = new();
    public EventList eventOnLedgeJump = new();
    public bool showDebugPrint;

    public Transform climbLedgeRayPosition, climbLedgeRayDownPosition, holdLedgeZone, climbLedgZone, hangFromLedgeOnGroundRaycastPosition;
    public SceneObject hangFromLedgeIcon;
    public playerController playerControllerManager;
    public playerCamera mainPlayerCamera;
    public playerInputManager playerInput;
    public playerWeaponsManager weaponsManager;

    [RunTime] public bool climbingLedge, grabbingSurface;
    // what zones change
    [RunTime] public bool avoidPlayerGrabLedge, ledgeZoneFound, canClimbCurrentLedgeZone = true, canCheckForHangFromLedgeOnGround = true,
        canGrabAnySurfaceOnAirActive = true;

    public void inputJumpOnHoldLedge() { }
    public void inputGrabSurface() { }
    public void startClimbLedgeAction() { }
    public void startLoseLedgeAction() { }
    public void setLedgeZoneFoundState(bool state) { }
    public void setNewRaycastDistance(float forwardDistance, float downDistance, Vector3 newCheckDownRaycastOffset) { }
    public void setOriginalRaycastDistance() { }
    public void setOnlyHangFromLedgeIfPlayerIsNotMovingOriginalValue() { }
    /// <summary>
    /// A zone passes its transform when somebody enters, and false with null when he leaves, so
    /// state has to be looked at before the transform is used.
    /// </summary>
    public void activateGrabToSurfaceActionExternally(bool state, Transform newLedgeTransform) { }
}
