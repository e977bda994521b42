namespace Qorvel;

/// <summary>How an AI character wants to move in this frame.</summary>
public class AINavMeshMoveInfo
{
    /// <summary>Direction in the world; length 1 is full speed.</summary>
    public Vector3 moveInput;
    public bool crouchInput;
    public bool jumpInput;
    public bool lookAtTarget;
    public bool strafeModeActive;
    public bool AIEnableInputMovementOnStrafe;
}
