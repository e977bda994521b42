namespace Qorvel;

/// <summary>From where one can leap to a rope.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class climbRopeTriggerMatchSystem : WayVolume
{
    public bool movementZoneActive = true;
    public climbRopeTriggerSystem mainClimbRopeTriggerSystem;
}
