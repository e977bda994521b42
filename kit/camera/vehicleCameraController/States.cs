namespace Qorvel;

/// <summary>The views of a vehicle, each with a pivot and a camera place of its own.</summary>
public partial class vehicleCameraController
{
    public string defaultStateName = "Third Person";
    /// <summary>At the beginning the state to start in.</summary>
    public string currentStateName;
    public List<vehicleCameraStateInfo> vehicleCameraStates = [];
    public bool sendCurrentCameraTransformOnChangeState;
    public EventList<Transform> eventToSendCurrentCameraTransformOnChangeState = new();

    [RunTime] public vehicleCameraStateInfo currentState;
    [RunTime] public int cameraStateIndex;

    /// <summary>An unknown state changes nothing but ends the zoom.</summary>
    public void setCameraState(string stateName)
    {
        if (vehicleCameraStates.FindIndex(s => s.name == stateName) is >= 0 and var found)
        {
            currentState = vehicleCameraStates[found];
            currentStateName = stateName;
            cameraStateIndex = found;
            isFirstPerson = currentState.firstPersonCamera;
        }
        lastTimeCameraInputUsed = -1;
        hudManager?.disableUnlockedCursor();
        disableZoom();
        if (currentState is null) return;

        if (weaponManager != null) weaponManager.getCameraInfo(currentState.cameraTransform, currentState.useRotationInput);
        if (gravityControl != null) gravityControl.getCurrentCameraPivot(currentState.pivotTransform);

        IKDrivingManager?.setPassengerFirstPersonState(isFirstPerson, player);
        if (sendCurrentCameraTransformOnChangeState) eventToSendCurrentCameraTransformOnChangeState.Call(currentState.cameraTransform);
        if (hudManager?.mainVehicleController is not { } drive) return;

        drive.setUseRightDirectionForCameraDirectionState(isFirstPerson);
        drive.setUseForwardDirectionForCameraDirectionState(isFirstPerson);
        drive.setAddExtraRotationPausedState(isFirstPerson);
    }

    /// <summary>Angles in degrees, speeds in metres a second.</summary>
    public class vehicleCameraStateInfo
    {
        public string name = "";
        public Transform pivotTransform, cameraTransform;
        public bool enabled;
        public bool firstPersonCamera;

        public bool useRotationInput;
        /// <summary>How far up and down the look goes, and to the left and right.</summary>
        public Vector2 xLimits, yLimits;
        /// <summary>In first person: turns the whole rig instead of the head, without limits.</summary>
        public bool rotateMainCameraOnFirstPerson;

        /// <summary>Turns by itself to where the vehicle goes.</summary>
        public bool cameraFixed;
        /// <summary>The vehicle steers to where it looks, and straight on when that is fewer degrees away.</summary>
        public bool useCameraSteer;
        public bool useDeadZoneForCameraSteer;
        public float deadZoneAngle;
        /// <summary>How fast, forwards and in reverse: in shares of the way in a second, or else evenly, in degrees.</summary>
        public float rotationDamping = 3, backwardRotationDamping = 2;
        public bool useLerpRotation;
        /// <summary>The look input turns it for a while.</summary>
        public bool allowInputRotationOnCameraFixed;
        public float delayToSetCameraToFixedDirection = 3;
        public float cameraFixedPivotRotationAngle;
        /// <summary>The look input turns it while the vehicle is slower than this.</summary>
        public bool autoRotateCameraOnlyIfVehicleMoving;
        public float minVehicleSpeedToAutoRotate;
        /// <summary>By its velocity, else by its front.</summary>
        public bool useVehicleVelocityForCameraDirection = true;
        public float minBackwardSpeedToReverseCameraDirection = -2;
        public bool checkBackwardDirectionWithInputDuration;
        public float minBackwardDirectionWithInputDuration;
        /// <summary>The faster the vehicle, the faster it turns.</summary>
        public bool fixedRotationSpeedBasedOnVehicleSpeed = true;
        public float minRotationDampingSpeed = 1;

        /// <summary>So many metres farther back at full speed.</summary>
        public bool increaseCameraDistanceBasedOnVehicleSpeed;
        public float maxCameraDistance;
        public bool useIdentityRotation;

        /// <summary>Comes from the view before it gradually.</summary>
        public bool smoothTransition;
        public bool useNewCameraFov;
        public float newCameraFov;
        public bool canUseZoom = true;
        /// <summary>Degrees a second.</summary>
        public float zoomSpeed = 120;
        public float zoomFovValue = 17;
        public float verticalRotationSpeedZoomIn = 2.5f, horizontalRotationSpeedZoomIn = 2.5f;
        public bool canUnlockCursor;

        /// <summary>For drivers in full-body awareness.</summary>
        public bool setCameraOnCharacterMountPoint;
        public string mountPointNameToUse = "Head";
        public Vector3 mountPointPositionOffset;
        public bool setNearClipPlaneValue;
        public float nearClipPlaneValue;

        [RunTime] public float originalDist;
        [RunTime] public Vector3 originalPivotPosition;
        [RunTime] internal Transform originalParent;
    }
}
