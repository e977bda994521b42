namespace Qorvel;

/// <summary>Cameras that stand still, look along one line or from above.</summary>
public partial class playerCamera
{
    /// <summary>Gives the directions in which a character moves under such a camera.</summary>
    public Transform lockedMainCameraTransform;
    // the line along which an AI character moves when the world is seen from the side
    public bool useCustomOriginalLockedCameraPivotPositionTransform;
    public Transform customOriginalLockedCameraPivotPositionTransform;
    public Vector3 customOriginalLockedCameraPivotPosition;

    [RunTime] public Transform lockedCameraPosition;
    /// <summary>Where a character under a camera from the side or above looks.</summary>
    [RunTime] public Transform lookCameraDirection;
    [RunTime] public Pane currentLockedCameraCursor;
    [RunTime] public bool useTopDownView, using2_5ViewActive, moveInXAxisOn2_5d;
    [RunTime] public Vector3 originalLockedCameraPivotPosition;

    public bool isCameraTypeFree() => cameraType == typeOfCamera.free;
    public override bool is2_5ViewActive() => using2_5ViewActive;
    public override bool isMoveInXAxisOn2_5d() => moveInXAxisOn2_5d;
    public override void setMoveInXAxisOn2_5dState(bool state) => moveInXAxisOn2_5d = playerControllerManager.moveInXAxisOn2_5d = state;
    public override Transform getLockedCameraTransform() => lockedMainCameraTransform;
    public override Vector3 getOriginalLockedCameraPivotPosition() =>
        !usedByAI ? originalLockedCameraPivotPosition
        : useCustomOriginalLockedCameraPivotPositionTransform && customOriginalLockedCameraPivotPositionTransform != null
            ? customOriginalLockedCameraPivotPositionTransform.Position
        : customOriginalLockedCameraPivotPosition;

    public void setFollowingMultipleTargetsState(bool state, bool activatingFunctionFromEditor) { }
    public void setMultipleTargetsToFollowList(List<Transform> newMultipleTargetsToFollowList, bool activatingFunctionFromEditor) { }
    public void setManualAimStateOnLockedCamera(bool state) { }
    public void setCurrentLockedCameraCursor(Pane newCursor) { }
    public void setLookAtTargetOnLockedCameraState() { }
    public void setLockedMainCameraTransformRotation(Vector3 normal) { }
}
