namespace Qorvel;

/// <summary>Leads an AI character along the navigation mesh: once a frame it decides where to go and how fast, and tells the character's controller.</summary>
public partial class AINavMesh : Behaviour
{
    public NavAgent agent;
    public playerController playerControllerManager;
    public playerCamera playerCameraManager;
    /// <summary>The eyes, whose forward direction the camera takes.</summary>
    public Transform rayCastPosition;
    /// <summary>The character; by default the object with this component.</summary>
    public Transform AITransform;
    /// <summary>Factor on the whole movement.</summary>
    public float walkSpeed = 1;
    public bool showDebugPrint;

    /// <summary>On its way to its goal.</summary>
    [RunTime] public bool followingTarget;
    [RunTime] public bool onGround;

    public bool isFollowingTarget() => followingTarget;
    public void setFollowingTargetState(bool state) => followingTarget = state;
    public void setOnGroundState(bool state) => onGround = state;
    public bool isAIOnGround() => onGround;
    public void setAIWalkSpeed(float newValue) => walkSpeed = newValue;
    public void setOriginalAIWalkSpeed(float newValue) { }

    public void placeAIOnNewPosition(Vector3 newPosition) { }
    public void setAINewRotation(Vector3 newRotation) { }
}
