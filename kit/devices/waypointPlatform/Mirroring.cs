namespace Qorvel;

/// <remarks>Two platforms can name each other: as far as one is away from where it began, the other is along a direction of its own.</remarks>
public partial class waypointPlatform
{
    public bool mirrorPlatformMovement;
    /// <summary>The follower's.</summary>
    public Vector3 mirrorMovementDirection = Vector3.One;
    public waypointPlatform platformToMirror;

    [RunTime] public bool mirroringPlatformActive;
    /// <summary>Metres that the leader is away from where it set out first.</summary>
    [RunTime] public float distanceToMirror;

    bool leadsMirror;
    Vector3? currentPlatformPosition;

    void FollowMirror()
    {
        if (mirroringPlatformActive && platformToMirror != null)
            platformTransform.Position = currentPlatformPosition.Value + mirrorMovementDirection * platformToMirror.distanceToMirror;
        if (leadsMirror) distanceToMirror = Vector3.Distance(currentPlatformPosition.Value, platformTransform.Position);
    }

    public void setMirroringPlatformActiveState(bool state)
    {
        if (!mirrorPlatformMovement) return;

        mirroringPlatformActive = state;
        currentPlatformPosition ??= (platformTransform ?? Transform).Position;
    }

    void LeadMirror(bool state)
    {
        if (!mirrorPlatformMovement || platformToMirror == null) return;

        leadsMirror = state;
        currentPlatformPosition ??= platformTransform.Position;
        platformToMirror.setMirroringPlatformActiveState(state);
    }
}
