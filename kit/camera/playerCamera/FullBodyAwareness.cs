namespace Qorvel;

/// <summary>The camera in the head of a whole, animated body.</summary>
public partial class playerCamera
{
    public bool checkCameraCollisionEvenOnFullBodyAwarenessActive;

    [RunTime] public bool fullBodyAwarenessActive;
    [RunTime] public bool updateFBAPivotCameraTransformInsideHeadPositionActive, updatePivotTransformPositionOnFBAIfCameraCantBeUsedActive;
    [RunTime] public bool playerCameraTransformFollowsPlayerTransformRotationOnFBA, ignorePlayerRotationToCameraOnFBA;
    [RunTime] public bool ignoreHorizontalCameraRotationOnFBA, ignoreVerticalCameraRotationOnFBA;

    public void setUpdateFBAPivotCameraTransformInsideHeadPositionActiveState(bool state) { }
    public void setFBAPivotCameraTransformParent(Transform newParent) { }
    public void updateFBAPivotCameraTransformToPivotCameraTransform() { }
    public void setExtraFollowTransformPositionOffsetFBA(Vector3 newOffset) { }
    public void checkGetUpStateFromDeathOnFBA() { }
}
