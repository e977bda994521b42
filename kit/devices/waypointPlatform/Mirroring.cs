namespace Qorvel;

/// <remarks>Two platforms can name each other: as far as one has gone, the other goes along a direction of its own.</remarks>
public partial class waypointPlatform
{
    public bool mirrorPlatformMovement;
    /// <summary>The follower's.</summary>
    public Vector3 mirrorMovementDirection = Vector3.One;
    public waypointPlatform platformToMirror;

    [RunTime] public bool mirroringPlatformActive;
    /// <summary>Metres that the leader is away from where it set out.</summary>
    [RunTime] public float distanceToMirror;

    bool leadsMirror;
    Vector3 currentPlatformPosition;

    void FollowMirror()
    {
        if (mirroringPlatformActive && platformToMirror != null) platformTransform.Position = currentPlatformPosition + mirrorMovementDirection * platformToMirror.distanceToMirror;
        if (leadsMirror) distanceToMirror = Vector3.Distance(currentPlatformPosition, platformTransform.Position);
    }

    public void setMirroringPlatformActiveState(bool state)
    {
        if (!mirrorPlatformMovement) return;

        mirroringPlatformActive = state;
        if (platformTransform != null) currentPlatformPosition = platformTransform.Position;
    }

    void LeadMirror(bool state)
    {
        if (!mirrorPlatformMovement || platformToMirror == null) return;

        (leadsMirror, currentPlatformPosition, distanceToMirror) = (state, platformTransform.Position, 0);
        platformToMirror.setMirroringPlatformActiveState(state);
    }
}
