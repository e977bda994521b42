namespace Qorvel;

/// <summary>A rope to climb.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class climbRopeTriggerSystem : WayVolume
{
    public bool movementZoneActive = true;
    public Transform bottomTransform, topTransform;
    public bool setPlayerAsChild = true;
    /// <summary>Takes along whoever is on it; this object when there is none.</summary>
    public Transform playerParentTransform;
    public bool setNewClimbActionID;
    public int newClimbActionID;
}
