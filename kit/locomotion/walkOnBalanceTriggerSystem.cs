namespace Qorvel;

/// <summary>A beam to balance on.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class walkOnBalanceTriggerSystem : WayVolume
{
    public bool movementZoneActive = true;
    public simpleWaypointSystem mainSimpleWaypointSystem;
    public bool setPlayerAsChild = true;
    /// <summary>Takes along whoever is on it; this object when there is none.</summary>
    public Transform playerParentTransform;
    /// <summary>Says of the beam whether one leaves its end with a jump.</summary>
    public bool setJumpOnEndState, jumpOnEndState;
}
