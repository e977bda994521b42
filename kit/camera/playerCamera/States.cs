namespace Qorvel;

/// <summary>The named states: where the camera stands, how much it sees and how far it may look up and down.</summary>
public partial class playerCamera
{
    public List<cameraStateInfo> playerCameraStates = [];
    /// <summary>At the beginning the state to start in.</summary>
    public string currentStateName = "Third Person";
    /// <summary>Share of the way to a new state that is covered in each 0.02 s; 0 for all of it at once.</summary>
    public float smoothBetweenState;
    public bool ignoreMainCameraFovOnSetCameraState;
    public float defaultNearClipPlane = .02f;
    public bool useEventsOnCameraStateChange;
    public List<cameraStateEventInfo> cameraStateEventInfoList = [];
    public cameraSettings settings = new();

    public string defaultThirdPersonStateName = "Third Person";
    public string defaultFirstPersonStateName = "First Person";
    public string defaultThirdPersonCrouchStateName = "Third Person Crouch";
    public string defaultFirstPersonCrouchStateName = "First Person Crouch";
    public string defaultThirdPersonAimRightStateName = "Aim Right";
    public string defaultThirdPersonAimLeftStateName = "Aim Left";
    public string defaultThirdPersonAimRightCrouchStateName = "Aim Right Crouch";
    public string defaultThirdPersonAimLeftCrouchStateName = "Aim Left Crouch";
    public string defaultMoveCameraAwayStateName = "Move Away";
    public string defaultLockedCameraStateName = "Locked Camera";
    public string defaultAICameraStateName = "AI Camera";
    public string defaultVehiclePassengerStateName = "Vehicle Passenger";
    public string defaultFullBodyAwarenessStateName = "Full Body Awareness";
    public string defaultFullBodyAwarenessCrouchStateName = "Full Body Awareness Crouch";
    public string defaultFullBodyAwarenessAimStateName = "Full Body Awareness Aim";
    public string defaultFullBodyAwarenessCrouchAimStateName = "Full Body Awareness Crouch Aim";
    public string defaultFullBodyAwarenessDualAimStateName = "Full Body Awareness Dual Aim";
    public string defaultFullBodyAwarenessCrouchDualAimStateName = "Full Body Awareness Crouch Dual Aim";

    /// <summary>What the rig goes by now; moves towards <see cref="lerpState"/>.</summary>
    [RunTime] public cameraStateInfo currentState = new();
    /// <summary>The wanted state: a copy, so the list keeps what the designer set.</summary>
    [RunTime] public cameraStateInfo lerpState = new();
    [RunTime] public string defaultStateName = "";
    [RunTime] public Vector3 cameraInitialPosition, offsetInitialPosition;

    cameraStateInfo goingTo;

    /// <summary>An unknown state changes nothing, though an event of that name is still called.</summary>
    public void setCameraState(string stateName)
    {
        if (useEventsOnCameraStateChange && goingTo != null)
            cameraStateEventInfoList.Find(e => e.Name.Equals(lerpState.Name, StringComparison.OrdinalIgnoreCase))?.eventOnCameraEnd.Call();

        if (playerCameraStates.FindLast(s => s.Name == stateName) is { } wanted)
        {
            lerpState = wanted.Copy();
            currentStateName = stateName;
            KeepLeaning();
            if (moveCameraPositionWithMouseWheelActive && useCameraMouseWheelStates) updateCurrentMouseWheelCameraStateByDistance();
        }
        if (useEventsOnCameraStateChange) cameraStateEventInfoList.Find(e => e.Name == stateName)?.eventOnCameraStart.Call();
        if (!ignoreMainCameraFovOnSetCameraState) SeeAsWideAsState();
        if (lerpState.setNearClipPlaneValue) setNewNearClipPlaneValue(lerpState.nearClipPlaneValue);
    }

    /// <summary>Changes the view but for full-body awareness, which keeps its own.</summary>
    public void setCameraStateExternally(string stateName)
    {
        if (!fullBodyAwarenessActive) setCameraState(stateName);
    }

    public void setCameraStateOnlyOnThirdPerson(string stateName)
    {
        if (!fullBodyAwarenessActive && !firstPersonActive && isCameraTypeFree()) setCameraState(stateName);
    }

    public void setDefaultCameraStateOnlyOnThirdPerson() => setCameraStateOnlyOnThirdPerson(defaultThirdPersonStateName);
    public void setIgnoreMainCameraFovOnSetCameraState(bool state) => ignoreMainCameraFovOnSetCameraState = state;
    public string getCurrentStateName() => currentStateName;
    public string getDefaultThirdPersonStateName() => defaultThirdPersonStateName;
    public string getDefaultFirstPersonStateName() => defaultFirstPersonStateName;
    public string getDefaultVehiclePassengerStateName() => defaultVehiclePassengerStateName;
    public string getDefaultFullBodyAwarenessStateName() => defaultFullBodyAwarenessStateName;
    public void setDefaultThirdPersonStateName(string newName) => defaultThirdPersonStateName = newName;
    public void setDefaultFirstPersonStateName(string newName) => defaultFirstPersonStateName = newName;
    public bool isCurrentCameraStateHeadTrackActive() => currentState.headTrackActive;
    public bool isCurrentCameraLookInPlayerDirection() => currentState.lookInPlayerDirection;

    public void resetCurrentCameraStateAtOnce() => currentState = (goingTo = lerpState).Copy();
    public void configureCurrentLerpState(Vector3 pivotOffset, Vector3 cameraOffset) =>
        (lerpState.pivotPositionOffset, lerpState.camPositionOffset) = (pivotOffset, cameraOffset);
    public void configureCameraAndPivotPositionAtOnce()
    {
        pivotCameraTransform.LocalPosition = currentState.pivotPositionOffset;
        mainCameraTransform.LocalPosition = currentState.camPositionOffset;
    }

    public void resetMainCameraTransformLocalPosition() => mainCameraTransform.LocalPosition = lerpState.camPositionOffset;
    public void resetPivotCameraTransformLocalPosition() => pivotCameraTransform.LocalPosition = lerpState.pivotPositionOffset;

    public void setNewNearClipPlaneValue(float newValue)
    {
        if (getMainCamera() is { } camera) camera.Near = newValue;
    }

    public void setDefaultNearClipPlaneValue() => setNewNearClipPlaneValue(defaultNearClipPlane);

    void StartStates()
    {
        foreach (var state in playerCameraStates) state.originalCamPositionOffset = state.camPositionOffset;
        cameraInitialPosition = mainCameraTransform.LocalPosition;
        defaultStateName = currentStateName;
        setCameraState(defaultStateName);
        if (goingTo == null && lerpState.Name == "") return;

        resetCurrentCameraStateAtOnce();
        offsetInitialPosition = currentState.camPositionOffset;
        configureCameraAndPivotPositionAtOnce();
        lookAngle.Y = currentState.pivotRotationOffset;
        quickChangeFovValue(currentState.initialFovValue);
    }

    void MoveTowardsState(float seconds)
    {
        if (goingTo != lerpState)
        {
            // only where the camera stands and looks is blended; all else holds from the first moment on
            var next = lerpState.Copy();
            next.TakePlaces(currentState);
            if (!next.leanEnabled) next.TakeLean(currentState);
            (currentState, goingTo) = (next, lerpState);
        }
        float share = usedByAI || smoothBetweenState <= 0 ? 1 : 1 - MathF.Pow(1 - Math.Clamp(smoothBetweenState, 0, 1), seconds / .02f);
        currentState.Blend(lerpState, share);
    }

    /// <summary>How the rig stands in one situation. Offsets in metres, angles in degrees.</summary>
    public class cameraStateInfo
    {
        public string Name = "";
        /// <summary>Of the camera from the pivot.</summary>
        public Vector3 camPositionOffset;
        /// <summary>Of the pivot from the root.</summary>
        public Vector3 pivotPositionOffset;
        /// <summary>Of the root from the character.</summary>
        public Vector3 pivotParentPositionOffset;
        /// <summary>How far up (below 0) and down the camera looks.</summary>
        public Vector2 yLimits = new(-80, 80);
        public float initialFovValue;
        /// <summary>Degrees a second on the way to the state's field of view.</summary>
        public float fovTransitionSpeed = 10;
        /// <summary>While running.</summary>
        public float maxFovValue;
        /// <summary>With the zoom.</summary>
        public float minFovValue = 17;
        [RunTime] public Vector3 originalCamPositionOffset;

        public bool leanEnabled;
        public float maxLeanAngle;
        public float leanSpeed;
        public float leanRaycastDistance;
        /// <summary>Instead of the full angle beside a wall.</summary>
        public float leanAngleOnSurfaceFound;
        public float leanHeight;
        /// <summary>In the full-body view the head also moves aside.</summary>
        public bool isLeanOnFBA;
        public float FBALeanPositionOffsetX, FBALeanPositionOffsetY;

        public bool headTrackActive = true;
        /// <summary>Turns to where the character faces.</summary>
        public bool lookInPlayerDirection;
        public float lookInPlayerDirectionSpeed;
        public bool allowRotationWithInput;
        public float timeToResetRotationAfterInput;
        public bool useYLimitsOnLookAtTargetActive;
        public Vector2 YLimitsOnLookAtTargetActive = new(-20, 30);
        public bool cameraCollisionActive = true;
        public float pivotRotationOffset;
        public bool ignoreCameraShakeOnRunState;

        /// <summary>In the full-body view the pivot follows a bone, usually the head.</summary>
        public bool followTransformPosition;
        public Transform transformToFollow;
        public bool useFollowTransformPositionOffset;
        public Vector3 followTransformPositionOffset;

        public bool setNearClipPlaneValue;
        public float nearClipPlaneValue;
        /// <summary>How fast the camera comes back after a wall.</summary>
        public bool useCustomMovementLerpSpeed;
        public float movementLerpSpeed = 5;

        internal cameraStateInfo Copy() => (cameraStateInfo)MemberwiseClone();

        internal void TakePlaces(cameraStateInfo from)
        {
            camPositionOffset = from.camPositionOffset;
            pivotPositionOffset = from.pivotPositionOffset;
            pivotParentPositionOffset = from.pivotParentPositionOffset;
            yLimits = from.yLimits;
        }

        /// <summary>So that a lean can end in a state that has none.</summary>
        internal void TakeLean(cameraStateInfo from)
        {
            isLeanOnFBA = from.isLeanOnFBA;
            FBALeanPositionOffsetX = from.FBALeanPositionOffsetX;
            FBALeanPositionOffsetY = from.FBALeanPositionOffsetY;
        }

        internal void Blend(cameraStateInfo to, float share)
        {
            camPositionOffset = Vector3.Lerp(camPositionOffset, to.camPositionOffset, share);
            pivotPositionOffset = Vector3.Lerp(pivotPositionOffset, to.pivotPositionOffset, share);
            pivotParentPositionOffset = Vector3.Lerp(pivotParentPositionOffset, to.pivotParentPositionOffset, share);
            yLimits = Vector2.Lerp(yLimits, to.yLimits, share);
        }
    }

    public class cameraStateEventInfo
    {
        public string Name = "";
        public EventList eventOnCameraStart = new(), eventOnCameraEnd = new();
    }

    public class cameraSettings
    {
        /// <summary>What the camera can't pass through. Characters and triggers never stop it.</summary>
        public int layer = Layers.Everything;
        public bool zoomEnabled;
        public bool moveAwayCameraEnabled;
        /// <summary>Allows the wider view of a runner.</summary>
        public bool enableMoveAwayInAir = true;
        public bool enableShakeCamera = true;
        [RunTime] public bool shakingCameraActive, accelerateShaking;
    }
}
