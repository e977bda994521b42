namespace Qorvel;

/// <summary>Frees a character that can't get on.</summary>
public partial class AINavMesh
{
    public bool useStuckDetection;
    /// <summary>The push that frees it, upwards.</summary>
    public float jumpForce = 5;
    public float stuckDistance = .05f;
    public float stuckDetectionDuration = 1;

    public void resetStuckDetection() { }
}
