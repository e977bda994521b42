namespace Qorvel;

/// <summary>A rail to ride on.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class railTriggerSystem : WayVolume
{
    public bool railZoneActive = true;
    /// <summary>Seconds from one end to the other.</summary>
    public float bezierDuration;
    public BezierSpline railSpline;
    /// <summary>Says of the rail whether one may turn back on it.</summary>
    public bool setCanChangeDirectionEnabled, canChangeDirectionEnabled;
}
