namespace Qorvel;

/// <summary>Has whoever comes by in the air hold on to a wall.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class autoGrabLedgeTriggerSystem : WayVolume
{
    public bool ledgeZoneActive = true;
    public Transform ledgeTransform;
}
