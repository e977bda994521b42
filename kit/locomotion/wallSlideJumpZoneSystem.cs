namespace Qorvel;

/// <summary>Walls to cling to and to leap between.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class wallSlideJumpZoneSystem : WayVolume
{
    public bool slideZoneActive = true;
    public float slideDownSpeedMultiplier = 1;
    public bool forceSlowDownOnSurfaceActive;
}
