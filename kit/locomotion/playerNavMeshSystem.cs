/*
 * Keeps the settings and the state of click-to-move in public fields, for whoever sets them up or
 * reads them. Its methods have empty bodies, so a call returns at once, leaves these fields as
 * they are and reads no argument. The calls therefore need no order, and neither a player nor an
 * agent has to be set before them.
 */
namespace Qorvel;

/// <summary>Moves a player to the point that was clicked.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class playerNavMeshSystem : Behaviour
{
    public int layerToPress;
    public int layerForGround, layerForElements;
    public int layerToFindGround;
    public bool searchCorrectSurfaceOnHighAngle;
    /// <summary>
    /// Without another value a setting keeps the default written beside it; a number without one
    /// begins at 0 and a flag at false.
    /// </summary>
    public float maxSurfaceAngle = 80;
    public float lookAtTargetSpeed = 15;
    public float minDistanceToFriend, minDistanceToEnemy, minDistanceToObjects;
    public float minDistanceToSurface;
    public float maxDistanceToRecalculatePath = 1;
    public bool smoothSpeedWhenCloseToTarget = true;
    public float updateNavMeshPositionRate = .5f;
    public float calculatePathRate = .5f;
    public bool useDoubleClickToMoveTowardDevices;
    public float timeBetweenClicks;
    public bool debugMoveEnabled = true;
    public bool useCheckHoverPointAndClickElements;
    public bool usePointAndClickPanel;
    public bool disablePointAndClickPanelOnSurfacePressed;
    public SceneObject pointAndClickPanel;
    public bool useElementInfoText, useElementNameText;
    public Label elementInfoText, elementNameText;
    public bool useDeviceButtons;
    public SceneObject startUseDeviceButton;
    public SceneObject stopToUseDeviceButton;
    public Label startUseDeviceButtonText, stopToUseDeviceButtonText;
    public Transform transformToFollow;
    public SceneObject particlesInTransformToFollow;
    public bool useParticlesToTargetPosition = true;
    public string cancelActionName = "Cancel";
    public bool ignoreClickOnLevelIfUIDetected;
    /// <summary>
    /// Begins as an empty list and not as null, so it can be gone through or added to without a
    /// check.
    /// </summary>
    public List<SceneObject> UIToIgnoreClickList = [];
    public bool useDynamicObstacleDetection;
    public int dynamicObstacleLayer;
    public float dynamicAvoidSpeed = 4;
    public float dynamicRaycastDistanceForward = 3, dynamicRaycastDistanceDiagonal = .5f, dynamicRaycastDistanceSides = 1;
    public float dynamicRaycastDistanceAround = 4;
    public bool checkOffMeshLinkJumpsEnabled = true;
    public bool checkDistanceOnOffMeshLink, checkHorizontalDistanceOnOffMeshLink, checkVerticalDistanceOnOffMeshLink;
    public float minDistanceOnOffMeshLink, minHorizontalDistanceOnOffMeshLink, minVerticalDistanceOnOffMeshLink;
    public bool adjustJumpPowerToDistance = true;
    public float regularJumpPower = 6;
    public float maxJumpPower = 15;
    public float jumpMultiplierPercentage = .5f;
    public bool showDebugPrint;

    public bool usingPlayerNavmeshExternally;
    public bool showPathRenderer = true;
    public Transform rayCastPosition;
    public menuPause pauseManager;
    public usingDevicesSystem devicesManager;
    public playerController playerControllerManager;
    public playerCamera playerCameraManager;
    public Camera mainCamera;
    public NavAgent agent;
    public LineRenderer lineRenderer;

    /// <summary>
    /// State and not settings: all three begin false, and no method here writes them.
    /// </summary>
    [RunTime] public bool playerNavMeshEnabled, followingTarget, showCursorPaused;
    [RunTime] public Vector3 currentMovementDirection;

    /// <summary>
    /// Whoever reads playerNavMeshEnabled after this call finds the value it had before, so the
    /// call is no sign that the state has changed.
    /// </summary>
    public void setPlayerNavMeshEnabledState(bool state) { }
    public void checkRaycastPositionWithVector3(Vector3 raycastPosition) { }
    public void setPlayerTargetPosition(Vector3 targetPosition) { }
    /// <summary>
    /// Null, an empty list and a full one come to the same here, since the list is neither read nor
    /// kept.
    /// </summary>
    public void setNewWaypointList(List<Transform> newWaypointList) { }
    public void removeTarget() { }
    public void pauseAI(bool state) { }
    public void disablePanelInfo() { }
    public void enableCustomNavMeshSpeed(float newValue) { }
    public void disableCustomNavMeshSpeed() { }
    /// <summary>
    /// The distance isn't stored, so disableCustomMinDistance has nothing to undo; the pair for the
    /// speed behaves alike.
    /// </summary>
    public void enableCustomMinDistance(float newDistance) { }
    public void disableCustomMinDistance() { }
    public void setOriginalUseDynamicObstacleDetection() { }
}
