namespace Qorvel;

/// <summary>Walls that can be run along, or can't.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class wallRunningZoneSystem : WayVolume
{
    public bool wallRunningZoneActive = true;
    public bool wallRunningEnabled = true;
    public bool autoUseDownMovementOnWallRunningActive, autoUseStopWallRunnigAfterDelay;
}
