namespace Qorvel;

/// <summary>Frees a character that can't get on.</summary>
public partial class AINavMesh
{
    public bool useStuckDetection;
    /// <summary>The push that frees it, upwards.</summary>
    public float jumpForce = 5;
    /// <summary>Who doesn't get so far in so many seconds is stuck.</summary>
    public float stuckDistance = .05f;
    public float stuckDetectionDuration = 1;

    Vector3 lastPosition;
    float stuckTime;
    bool pushed;

    public void resetStuckDetection() => WarpAgent();

    void CheckIfStuck()
    {
        if (!useStuckDetection || !followingTarget || desiredVelocity.Length() <= .1f || playerControllerManager is not { canMoveAI: true }) return;

        if (Vector3.Distance(currentPosition, lastPosition) >= stuckDistance)
        {
            lastPosition = currentPosition;
            stuckTime = 0;
            pushed = false;
            return;
        }

        stuckTime += Time.FrameTime;
        if (pushed || stuckTime <= stuckDetectionDuration) return;

        pushed = true;
        playerControllerManager.useJumpPlatform(Vector3.Up * jumpForce, ForceMode.Force);
        WarpAgent();
        setPauseMoveNavMeshState(false);
    }
}
