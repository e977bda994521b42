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

    float originalAIWalkSpeed;
    Vector3 currentPosition, targetCurrentPosition, targetTransformUp;

    protected override void OnCreate()
    {
        if (AITransform == null) AITransform = Transform;
    }

    protected override void OnStart()
    {
        originalMinDistanceToFriend = minDistanceToFriend;
        originalMinDistanceToEnemy = minDistanceToEnemy;
        originalUseDynamicObstacleDetection = useDynamicObstacleDetection;
        originalAIWalkSpeed = walkSpeed;
        WarpAgent();
    }

    protected override void OnFrame()
    {
        if (navMeshPaused)
        {
            if (followingTarget) moveNavMesh(default, false, false);
            StopFollowing();
            return;
        }

        TakeInitialTarget();
        EndJumpOnGround();
        if (IsWaitingForGround()) return;

        LeadOnToGuidePlace();
        if (currentTarget == null || agent == null || !agent.Enabled)
        {
            Stand();
            StopFollowing();
            return;
        }

        currentPosition = AITransform.Position;
        targetCurrentPosition = currentTarget.Position;
        targetTransformUp = currentTarget.Up;
        currentDistanceToTarget = Vector3.Distance(currentPosition, targetCurrentPosition);
        MakeRoomForPartner();

        followingTarget = ChooseDestination(out var destination);
        if (followingTarget) GoTo(destination);
        else Arrive();
        CheckIfStuck();
    }

    public bool isFollowingTarget() => followingTarget;
    public void setFollowingTargetState(bool state) => followingTarget = state;
    public void setOnGroundState(bool state) => onGround = state;
    public bool isAIOnGround() => onGround;
    public void setAIWalkSpeed(float newValue) => walkSpeed = newValue;
    /// <summary>The speed to begin with, whatever is asked for.</summary>
    public void setOriginalAIWalkSpeed(float newValue) => walkSpeed = originalAIWalkSpeed;

    public void placeAIOnNewPosition(Vector3 newPosition)
    {
        AITransform.Position = newPosition;
        WarpAgent();
    }

    public void setAINewRotation(Vector3 newRotation) => AITransform.Angles = newRotation;

    /// <summary>Steps aside for others who want to pass.</summary>
    void Stand() => moveNavMesh(agent is { Enabled: true } ? agent.GiveWay() * .5f : default, false, false);

    void StopFollowing()
    {
        usingSamplePosition = false;
        if (!followingTarget) return;

        followingTarget = false;
        HidePath();
        agent?.ResetPath();
        pathCorners.Clear();
    }

    void WarpAgent() => agent?.Warp(AITransform.Position);
}
