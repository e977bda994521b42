namespace Qorvel;

/// <summary>How a view of the scene's goes with the character.</summary>
public partial class playerCamera
{
    [RunTime] public bool useCameraLimit;
    [RunTime] public Vector3 currentCameraLimitPosition;
    [RunTime] public bool useWidthLimit, useHeightLimit, useDepthLimit;
    [RunTime] public float widthLimitRight, widthLimitLeft, heightLimitUpper, heightLimitLower, depthLimitFront, depthLimitBackward;

    public bool followingMultipleTargets;
    public List<Transform> multipleTargetsToFollowList = [];
    public Vector3 extraPositionOffset;
    /// <summary>The farther they are from each other, the wider the view; else it steps back.</summary>
    public bool useMultipleTargetFov;
    public float multipleTargetsMinFov = 20, multipleTargetsMaxFov = 70, multipleTargetsFovSpeed = 40;
    public float multipleTargetsYPositionSpeed, multipleTargetsMaxHeight = 30;
    public float multipleTargetsHeightMultiplier = .5f, maxMultipleTargetHeight = 30, minMultipleTargetHeight = -1;

    public void setFollowingMultipleTargetsState(bool state, bool activatingFunctionFromEditor) => followingMultipleTargets = state;
    /// <summary>Null for nobody.</summary>
    public void setMultipleTargetsToFollowList(List<Transform> newMultipleTargetsToFollowList, bool activatingFunctionFromEditor) =>
        multipleTargetsToFollowList = newMultipleTargetsToFollowList is { } list ? [.. list] : [];
    public void setextraPositionOffsetValue(Vector3 newOffset) => extraPositionOffset = newOffset;

    public void setCameraLimit(bool useCameraLimitValue, bool useWidthLimitValue, bool useHeightLimitValue, float newWidthLimitRight, float newWidthLimitLeft,
        float newHeightLimitUpper, float newHeightLimitLower, Vector3 newCameraLimitPosition, bool useDepthLimitValue, float newDepthLimitFront,
        float newDepthLimitBackward)
    {
        (useCameraLimit, useWidthLimit, useHeightLimit, useDepthLimit) = (useCameraLimitValue, useWidthLimitValue, useHeightLimitValue, useDepthLimitValue);
        (widthLimitRight, widthLimitLeft) = (newWidthLimitRight, newWidthLimitLeft);
        (heightLimitUpper, heightLimitLower) = (newHeightLimitUpper, newHeightLimitLower);
        (depthLimitFront, depthLimitBackward, currentCameraLimitPosition) = (newDepthLimitFront, newDepthLimitBackward, newCameraLimitPosition);
    }
}
