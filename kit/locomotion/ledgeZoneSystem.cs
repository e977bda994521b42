namespace Qorvel;

/// <summary>Changes how ledges are looked for and climbed by those who are within.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class ledgeZoneSystem : WayVolume
{
    public bool ledgeZoneActive = true;
    public Vector3 checkDownRaycastOffset;
    public float climbLedgeForwardRayDistance, climbLedgeDownRayDistance;
    public bool ledgeZoneCanBeClimbed = true;
    public bool avoidPlayerGrabLedge;
    public bool canCheckForHangFromLedgeOnGround = true;
    public bool onlyHangFromLedgeIfPlayerIsNotMoving = true;
    public bool canGrabAnySurfaceOnAirActive = true;
}
