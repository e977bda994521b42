namespace Qorvel;

public partial class lockedCameraSystem
{
    /// <summary>One authored view: where the camera stands, how it follows, and how a character moves and aims under it.</summary>
    /// <remarks>
    /// <see cref="axis"/> carries the yaw and <see cref="cameraPosition"/> below it the pitch. A view that goes with the character
    /// has a <see cref="lockedCameraPivot"/> above both. Speeds are shares of the way or metres in a second, smoothing times seconds.
    /// </remarks>
    public class cameraAxis
    {
        public enum numberOfAimDirection { eight, four, two }

        public string name;
        public Transform axis;
        /// <summary>Also what a trigger names the view by.</summary>
        public Transform cameraPosition;
        public bool useDifferentCameraFov;
        public float fovValue;
        public Transform cameraTriggerParentTransform;
        public List<Transform> triggerTransform = [];

        // going with the character
        public bool followPlayerPosition;
        /// <summary>The camera stays where it stood, though the pivot goes on.</summary>
        public bool putCameraOutsideOfPivot;
        public bool followPlayerPositionSmoothly;
        /// <summary>A smoothing time, or metres a second with <see cref="useLerpToFollowPlayerPosition"/>.</summary>
        public float followPlayerPositionSpeed;
        public bool useLerpToFollowPlayerPosition;
        public bool keepSmoothFollowOnVehicleDriving;
        public bool useSeparatedVerticalHorizontalSpeed;
        public float verticalFollowPlayerPositionSpeed, horizontalFollowPlayerPositionSpeed;

        // looking at him, or at something else
        public bool lookAtPlayerPosition;
        public float lookAtPlayerPositionSpeed;
        public Transform lockedCameraPivot;
        public bool lookAtCustomTarget;
        public Transform customTargetToLook;
        /// <summary>At the middle of them all.</summary>
        public bool lookAtCustomMultipleTargets;
        public List<Transform> lookAtCustomMultipleTargetsList = [];
        public bool useRotationLimits;
        public Vector2 rotationLimitsX = new(-90, 90), rotationLimitsY = new(-90, 90);
        public bool usePositionOffset;
        public Vector3 positionOffset;

        public bool smoothCameraTransition;
        public float cameraTransitionSpeed;
        /// <summary>Holds all that belongs to the view.</summary>
        public Transform cameraParentTransform;

        // from the beginning of the scene
        public bool startGameWithThisView;
        public SceneObject playerForView;
        public bool useMultiplePlayers;
        public List<SceneObject> playerForViewList = [];
        public bool smoothTransitionAtStart;
        [RunTime] public bool previoslyUseSmoohtTransitionState;
        public bool setAIToStartOn2_5DView;
        public List<SceneObject> AIForViewList = [];
        public bool setViewOnAllAIOnScene;

        // looking around
        public bool cameraCanRotate;
        public Vector2 rangeAngleX = new(-90, 90), rangeAngleY = new(-90, 90);
        /// <summary>Comes back by itself, if it turns smoothly.</summary>
        public bool useSpringRotation;
        public float springRotationDelay;
        public bool smoothRotation;
        public float rotationSpeed;
        [RunTime] public float originalPivotRotationY, originalCameraRotationX;

        public bool canUseZoom;
        /// <summary>Field of view of the zoom.</summary>
        public float zoomValue;
        /// <summary>Instead of seeing less.</summary>
        public bool useZoomByMovingCamera;
        public Vector2 zoomCameraOffsets;
        public float zoomByMovingCameraSpeed;
        public float zoomByMovingCameraAmount = 1;
        /// <summary>More is farther away.</summary>
        public bool zoomByMovingCameraDirectlyProportional = true;

        // shifting the view
        public bool canMoveCamera;
        public float moveCameraSpeed;
        public Vector2 moveCameraLimitsX = new(-2, 2), moveCameraLimitsY = new(-2, 2);
        public bool smoothCameraMovement;
        public float smoothCameraSpeed;
        public bool useSpringMovement;
        public float springMovementDelay;

        [RunTime] public Vector3 originalCameraAxisLocalPosition, originalLockedCameraPivotPosition;
        [RunTime] public Vector3 originalCameraLocalPosition, originalCameraForward;
        /// <summary>The axis itself is moved by somebody, and the camera goes with it.</summary>
        public bool followFixedCameraPosition;
        /// <summary>Whoever walks into the view goes on in his direction until he lets go of the stick.</summary>
        public bool changeLockedCameraDirectionOnInputReleased = true;

        // along a track
        public bool useWaypoints;
        public List<Transform> waypointList = [];
        public Transform waypointParentTransform;
        public bool useSpline;
        public BezierSpline mainSpline;
        public float splineAccuracy = 100;
        /// <summary>Begins where it would be by now.</summary>
        public bool useZeroCameraTransition;

        // seeing more of what is ahead of him; a tolerance is an amount of input
        public bool useHorizontalOffsetOnFaceSide;
        public float horizontalOffsetOnFaceSide, inputToleranceOnFaceSide, horizontalOffsetOnFaceSideSpeed;
        public bool useHorizontalOffsetOnFaceSideOnMoving;
        public float horizontalOffsetOnFaceSideOnMoving, inputToleranceOnFaceSideOnMoving, horizontalOffsetOnFaceSideOnMovingSpeed;

        /// <summary>The view rests while he stays in a box.</summary>
        public bool useBoundToFollowPlayer;
        public float heightBoundTop, widthBoundRight, widthBoundLeft, depthBoundFront, depthBoundBackward;
        public Vector3 boundOffset;

        public bool useTankControls;
        public bool playerCanMoveOnAimInTankMode = true;

        // from the side
        public bool use2_5dView;
        public Transform pivot2_5d, lookDirection2_5d;
        /// <summary>Whoever comes in is led onto the line.</summary>
        public bool useDefaultZValue2_5d;
        /// <summary>The line runs along X; else along Z.</summary>
        public bool moveInXAxisOn2_5d;
        public bool reverseMovementDirection;
        public Vector2 moveCameraLimitsX2_5d = new(-3, 3), moveCameraLimitsY2_5d = new(-3, 3);
        public bool use2_5dVerticalOffsetOnMove;
        public float verticalTopOffsetOnMove, verticalBottomOffsetOnMove, verticalOffsetOnMoveSpeed;
        public bool clampAimDirections;
        public numberOfAimDirection numberOfAimDirections;
        public bool useCircleCameraLimit2_5d;
        public float circleCameraLimit2_5d;
        public bool scaleCircleCameraLimitWithDistanceToCamera2_5d;
        public Vector2 circleCameraLimitScaleClamp2_5d;
        /// <summary>Metres a second on the way to the line.</summary>
        public float adjustPlayerPositionToFixed2_5dPosition = 5;
        public bool moveReticleInFixedCircleRotation2_5d = true;

        // from above
        public bool useTopDownView;
        public Transform topDownPivot, topDownLookDirection;
        public float extraTopDownYRotation;
        public Vector2 moveCameraLimitsXTopDown = new(-4, 4), moveCameraLimitsYTopDown = new(-3, 3);
        public bool use8DiagonalAim;
        public bool useRelativeMovementToLockedCamera = true;
        public bool useCircleCameraLimitTopDown;
        public float circleCameraLimitTopDown;
        public bool scaleCircleCameraLimitWithDistanceToCamera;
        public Vector2 circleCameraLimitScaleClamp;
        public bool moveReticleInFixedCircleRotationTopDown = true;

        public bool changeRootMotionActive;
        public bool useRootMotionActive = true;

        // turning the whole view
        public bool canRotateCameraHorizontally;
        /// <summary>Degrees a second.</summary>
        public float horizontalCameraRotationSpeed;
        public bool useMouseInputToRotateCameraHorizontally;
        public bool useFixedRotationAmount;
        public float fixedRotationAmountToRight, fixedRotationAmountToLeft;
        public float fixedRotationAmountSpeed;
        public bool useLockedCameraRotationInputToggle;
        public bool ignoreCameraRotationToLeftAndRightInput;

        // the mark to aim with
        public bool checkPossibleTargetsBelowCursor = true;
        public bool showCameraCursorWhenNotAiming;
        public bool useCustomPivotHeightOffset;
        public float customPivotOffset = 1.52f;
        public float reticleOffset;
        public bool useAimAssist = true;
        public bool lookOnlyIfTargetOnScreen, lookOnlyIfTargetVisible;
        /// <summary>For a look input of 1.</summary>
        public float moveCameraCursorSpeed = .1f;
        public bool canUseManualLockOn;
        public bool setDeactivateRootMotionOnStrafeActiveOnLockedViewValue, deactivateRootMotionOnStrafeActiveOnLockedView;
        /// <summary>From above, the stick's up and down aim higher and lower.</summary>
        public bool useOldSchoolAim;
        public float aimOffsetUp, aimOffsetDown, aimOffsetChangeSpeed;
        public bool setCanMoveWhileAimLockedCameraState, canMoveWhileAimLockedCamera;
        public bool usePointAndClickSystem;

        public bool useWiredEvent;
        public bool useWiredEventOnEnter, useWiredEventOnExit;
        public EventList wiredEventOnEnter = new(), wiredEventOnExit = new();

        public bool useTransparetSurfaceSystem;

        // as far away as he is from something
        public bool useDistanceToTransformToMoveCameraCloserOrFarther;
        public Transform transformToCalculateDistance;
        public float moveCameraCloserOrFartherSpeed;
        public bool useDistanceDirectlyProportional;
        public bool useClampCameraForwardDirection;
        public bool useClampCameraBackwardDirection;
        public float clampCameraBackwardDirection;
        public float cameraDistanceMultiplier = 1;

        public bool useCameraLimitSystem;
        public camera2_5dZoneLimitSystem mainCamera2_5dZoneLimitSystem;
        public bool disablePreviousCameraLimitSystem;
        /// <summary>The key that changes the view also leads out of this one, and back.</summary>
        public bool canChangeCameraToFreeViewByInput;
        public bool rotatePlayerToward2dCameraOnTriggerEnter;
    }
}
