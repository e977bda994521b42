namespace Qorvel;

/// <summary>A character's camera rig: follows, turns, aims, zooms and keeps out of walls.</summary>
public partial class playerCamera : cameraControllerManager
{
    public playerController playerControllerManager;
    public Camera mainCamera;
    public List<Camera> cameraList = [];
    /// <summary>Carries the pitch; the camera hangs below it.</summary>
    public Transform pivotCameraTransform;
    public Transform mainCameraTransform;
    /// <summary>Followed while the character lies limp.</summary>
    public Transform hipsTransform;

    /// <summary>Degrees, to the side and up.</summary>
    [RunTime] public Vector2 lookAngle;
    [RunTime] public bool cameraCanBeUsed = true, cameraCanRotate = true, cameraActionsInputEnabled = true;
    [RunTime] public bool isMoving;
    [RunTime] public bool zeroGravityModeOn, freeFloatingModeOn, characterRotatingToSurface, horizontalCameraLimitActiveOnAir;
    [RunTime] public bool turnBasedCombatActionActive;
    /// <summary>Of the HUD's canvas.</summary>
    [RunTime] public Vector2 mainCanvasSizeDelta, halfMainCanvasSizeDelta;
    [RunTime] public bool usingScreenSpaceCamera;

    public Camera getMainCamera() => mainCamera != null ? mainCamera : mainCamera = Camera.Main;
    public Vector2 getScreenCenter() => Vector2.Zero;
    /// <summary>Through the cursor of a locked camera, else straight ahead.</summary>
    public Ray getCameraRaycastDirection() => default;

    public void pauseOrPlayCamera(bool state) { }
    public void enableOrDisableMainCamera(bool state) { }
    public void enableOrDisableCameraAudioListener(bool state) { }
    public void updateCameraList() { }
    public void death(bool state, bool followHips) { }
    public void setLastTimeMoved() { }
    public void onGroundOrOnAir(bool state) { }
    public void checkIfDropObjectIfNotPhysical(bool state) { }
    public void calibrateAccelerometer() { }
}
