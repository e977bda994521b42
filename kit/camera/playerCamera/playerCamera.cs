namespace Qorvel;

/// <summary>A character's camera rig: follows, turns, aims, zooms and keeps out of walls.</summary>
/// <remarks>
/// The root stands at the character and carries the yaw, the pivot below it the pitch, and below that stands the camera. All of
/// it is placed after the frame's movement and animation, never in a physics step: so a picture shows the mouse of its own frame,
/// and nothing trembles at any frame rate.
/// </remarks>
public partial class playerCamera : cameraControllerManager
{
    public enum typeOfCamera { free, locked }

    public playerController playerControllerManager;
    public playerInputManager playerInput;
    public gravitySystem gravityManager;
    public headBob headBobManager;
    public otherPowers powersManager;
    public playerWeaponsManager weaponsManager;
    public grabObjects grabObjectsManager;
    public scannerSystem scannerManager;
    public characterStateIconSystem characterStateIconManager;
    public cameraCaptureSystem mainCameraCaptureSystem;

    public Camera mainCamera;
    public List<Camera> cameraList = [];
    /// <summary>Carries the yaw; the component's own object when unset.</summary>
    public Transform playerCameraTransform;
    /// <summary>Carries the pitch; the camera hangs below it.</summary>
    public Transform pivotCameraTransform;
    /// <summary>Where the camera stands below the pivot.</summary>
    public Transform mainCameraTransform;
    /// <summary>Holds the camera itself, so that a head bob can move it.</summary>
    public Transform mainCameraParent;
    /// <summary>Whatever is aimed goes where this looks: with the camera, or out of his own eyes where the camera stands elsewhere.</summary>
    public Transform lookTransform;
    /// <summary>Followed while the character lies limp.</summary>
    public Transform hipsTransform;

    public typeOfCamera cameraType;
    public bool usedByAI;
    public bool cameraRotationInputEnabled = true;
    /// <summary>Keeps its pace while the game is slowed down.</summary>
    public bool regularMovementOnBulletTime, useUnscaledTimeOnBulletTime;

    [RunTime] public bool dead, driving, onGround;
    [RunTime] public bool zeroGravityModeOn, freeFloatingModeOn, characterRotatingToSurface;
    [RunTime] public bool turnBasedCombatActionActive;
    /// <summary>Of the HUD's canvas.</summary>
    [RunTime] public Vector2 mainCanvasSizeDelta, halfMainCanvasSizeDelta;
    [RunTime] public bool usingScreenSpaceCamera;

    Claims ownClaims;
    internal Claims Claims => playerControllerManager?.Claims ?? (ownClaims ??= new(this));

    [RunTime] public bool cameraCanBeUsed => Claims.IsFree(Claim.View);
    [RunTime] public bool cameraCanRotate => Claims.IsFree(Claim.Turning);
    [RunTime] public bool cameraActionsInputEnabled => Claims.IsFree(Claim.ViewKeys);

    protected override void OnCreate()
    {
        usedByAI |= playerControllerManager is { usedByAI: true };
        FindParts();
        SaveOriginals();
        StartStates();
        setOriginalTargetToFollow();
        playerControllerManager?.checkAnimatorIsEnabled(firstPersonActive);
        checkCurrentRotationSpeed();
        setAimModeSide(false);
    }

    protected override void OnEnable()
    {
        // the time in which it hung there has stopped with the rig
        if (pivotCameraTransformParentCurrentTransformToFollowWithDurationActive) LeaveHead();
        if (lockedCameraElementsParent != null) lockedCameraElementsParent.SceneObject.Active = true;
    }

    protected override void OnDisable()
    {
        EndFlight();
        if (SceneObject.ActiveInScene || lockedCameraElementsParent == null) return;

        // what was on its way stops with the rig, and would never let go of him or of the view
        StopWalkToLine();
        stopRotateLockedCameraFixedRotationAmount();
        ArriveAtOnce();
        // the camera may hang there, and goes with him
        lockedCameraElementsParent.SceneObject.Active = false;
    }

    protected override void OnPhysicsStep()
    {
        if (updatePlayerCameraPositionOnFixedUpdateActiveState && isCameraTypeFree() && !usedByAI) updateRegularPlayerCameraPosition();
    }

    protected override void OnFrame()
    {
        if (playerControllerManager is null) return;

        if (usedByAI)
        {
            if (targetToFollow != null) playerCameraTransform.Position = targetToFollow.Position;
            return;
        }

        checkCurrentRotationSpeed();
        NoteAiming();
        if (!isCameraTypeFree())
        {
            playerCameraTransform.Position = targetToFollow.Position;
            return;
        }

        if (cameraCanBeUsed && !dead && settings.enableShakeCamera && settings.shakingCameraActive)
            setHeadbobState(settings.accelerateShaking ? "High Shaking" : currentCameraShakeStateName);
        // whoever asks the rig in this frame finds it at its character
        if (!updatePlayerCameraPositionOnLateUpdateActiveState) Follow(0);
    }

    protected override void OnAfterFrame()
    {
        if (playerControllerManager is null) return;

        float seconds = getCurrentDeltaTime();
        ReadLook(seconds);
        if (!isCameraTypeFree() && !usedByAI && currentLockedCameraAxisInfo != null)
        {
            MoveTowardsState(seconds);
            StepLocked(seconds);
            return;
        }
        clampLookAngle(seconds);
        if (cameraCanBeUsed)
        {
            Turn(seconds);
            MoveTowardsState(seconds);
        }
        if (usedByAI || !isCameraTypeFree()) return;

        Follow(seconds);
        if (fullBodyAwarenessActive) PlaceInHead(seconds);
        if (!cameraCanBeUsed || dead) return;

        if (!fullBodyAwarenessActive) updatePivotTransformPosition();
        checkCameraPosition();
        LeanOver(seconds);
        if (fullBodyAwarenessActive) playerControllerManager?.IKSystemManager?.followView();
    }

    /// <summary>The rig's own frame time.</summary>
    float getCurrentDeltaTime()
    {
        if (!regularMovementOnBulletTime) return Time.FrameTime;

        float pace = Qorvel_Utils.getCurrentDeltaTime();
        return useUnscaledTimeOnBulletTime && pace != 1 ? Time.RealFrameTime : Time.FrameTime * pace;
    }

    /// <summary>The scene's main camera comes to the rig when it has none of its own.</summary>
    public Camera getMainCamera()
    {
        if (mainCamera != null || usedByAI) return mainCamera;

        mainCamera = Camera.Main;
        if (mainCamera != null && mainCameraParent != null) setNewMainCameraOnMainParent();
        return mainCamera;
    }

    public Transform getCameraTransform() => mainCameraTransform;
    public override Transform getPivotCameraTransform() => pivotCameraTransform;
    public List<Camera> getCameraList() => cameraList;

    /// <summary>Makes each enabled one draw over what was there before it.</summary>
    public void updateCameraList()
    {
        foreach (var camera in cameraList)
            if (camera is { Enabled: true }) (camera.Enabled, camera.Enabled) = (false, true);
    }

    /// <summary>A camera that carries the rig stays where it is.</summary>
    public void setMainCameraParent(Transform newParent)
    {
        if (getMainCamera()?.Transform is { } eye && newParent?.IsBelow(eye) != true) eye.SetParent(newParent);
    }

    public void resetMainCameraLocalPositionRotation() => getMainCamera()?.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    /// <summary>Whoever has borrowed the camera brings it back: to the rig, or to the view that he is in by now.</summary>
    public void setNewMainCameraOnMainParent()
    {
        setMainCameraParent(HomeOfCamera);
        resetMainCameraLocalPositionRotation();
    }

    public void enableOrDisableMainCamera(bool state)
    {
        if (getMainCamera() is { } camera) camera.Enabled = state;
    }

    public void enableOrDisableCameraAudioListener(bool state)
    {
        if (getMainCamera()?.Get<SoundListener>() is { } ears) ears.Enabled = state;
    }

    public void setCanvasInfo(Vector2 newSize, bool newUsingScreenSpaceCamera)
    {
        (mainCanvasSizeDelta, halfMainCanvasSizeDelta) = (newSize, newSize / 2);
        usingScreenSpaceCamera = newUsingScreenSpaceCamera;
    }

    public Vector2 getMainCanvasSizeDelta() => mainCanvasSizeDelta;
    public bool isUsingScreenSpaceCamera() => usingScreenSpaceCamera;
    /// <summary>Through the cursor of a locked camera, else straight ahead.</summary>
    public Ray getCameraRaycastDirection() => getMainCamera() is not { } camera ? default
        : currentLockedCameraCursor != null && !isCameraTypeFree()
            ? camera.ScreenRay(new(currentLockedCameraCursor.Transform.Position.X, currentLockedCameraCursor.Transform.Position.Y))
        : new(camera.Transform.Position, camera.Transform.Forward);

    /// <summary>Without it the camera stands still, and state changes wait.</summary>
    public void pauseOrPlayCamera(bool state) => pauseOrPlayCamera(state, Claims.Anybody);

    internal void pauseOrPlayCamera(bool state, object by)
    {
        Claims.Set(by, Claim.View, !state);
        if (state) setLastTimeCameraRotated();
    }

    public bool cameraCanBeUsedActive() => cameraCanBeUsed;
    public bool playerIsBusy() => playerControllerManager?.playerIsBusy() == true;
    public bool isUsingRegularGravity() => playerControllerManager?.isUsingRegularGravity() != false;
    public void setUsedByAIState(bool state) => usedByAI = state;
    public void takeCapture() => mainCameraCaptureSystem?.takeCapture(getMainCamera());

    public override void setDrivingState(bool state)
    {
        driving = state;
        setHeadColliderStateOnFBA(!state);
        checkResetLeanState(false);
    }

    void FindParts()
    {
        playerCameraTransform ??= Transform;
        pivotCameraTransform ??= Below(playerCameraTransform, "Pivot");
        mainCameraTransform ??= Below(pivotCameraTransform, "Camera Position");
        mainCameraParent ??= mainCameraTransform;
        if (getMainCamera() != null && lookTransform == null) lookTransform = Below(mainCamera.Transform, "Look");
        if (getMainCamera() != null && !mainCamera.Transform.IsBelow(mainCameraParent)) setNewMainCameraOnMainParent();
    }

    static Transform Below(Transform parent, string name)
    {
        SceneObject made = new(name);
        made.Transform.SetParent(parent, keepWorldPose: false);
        return made.Transform;
    }

    void SaveOriginals()
    {
        SaveRotationSpeeds();
        SaveTargetSettings();
        originalChangeCameraViewEnabled = changeCameraViewEnabled;
        originalMoveCameraPositionWithMouseWheelActive = moveCameraPositionWithMouseWheelActive;
        (originalUseSmoothCameraFollowValue, originalSmoothCameraFollowSpeed) = (useSmoothCameraFollow, smoothCameraFollowSpeed);
    }
}
