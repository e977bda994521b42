namespace Qorvel;

/// <summary>Cameras that stand still, look along one line or from above.</summary>
public partial class playerCamera
{
    public bool useCustomOriginalLockedCameraPivotPositionTransform;
    public Vector3 customOriginalLockedCameraPivotPosition;

    [RunTime] public Transform lockedCameraPosition;
    /// <summary>Where a character under a camera from the side or above looks.</summary>
    [RunTime] public Transform lookCameraDirection;
    [RunTime] public Pane currentLockedCameraCursor;
    [RunTime] public bool useTopDownView;

    public bool isCameraTypeFree() => cameraType == typeOfCamera.free;
    public void setFollowingMultipleTargetsState(bool state, bool activatingFunctionFromEditor) { }
    public void setMultipleTargetsToFollowList(List<Transform> newMultipleTargetsToFollowList, bool activatingFunctionFromEditor) { }
    public void setManualAimStateOnLockedCamera(bool state) { }
    public void setCurrentLockedCameraCursor(Pane newCursor) { }
    public void setLookAtTargetOnLockedCameraState() { }
    public void setLockedMainCameraTransformRotation(Vector3 normal) { }
}
