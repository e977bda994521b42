namespace Qorvel;

/// <summary>A rail to ride on: whoever jumps onto it or steps onto it is carried along.</summary>
public class railTriggerSystem : WayVolume
{
    public bool railZoneActive = true;
    /// <summary>Seconds from one end to the other.</summary>
    public float bezierDuration;
    public BezierSpline railSpline;
    /// <summary>Says of the rail whether one may turn back on it.</summary>
    public bool setCanChangeDirectionEnabled, canChangeDirectionEnabled;

    protected override bool IsOn => railZoneActive;

    protected override bool Enter(playerComponentsManager who)
    {
        if (who.railExternalControllerBehavior is not railSystem rider) return false;

        Offer(rider);
        return true;
    }

    protected override void Stay(playerComponentsManager who)
    {
        if (checkOnTriggerEnter && who.railExternalControllerBehavior is railSystem rider) Offer(rider);
    }

    void Offer(railSystem rider)
    {
        if (rider.railSystemActive) return;

        rider.setCurrentSpline(railSpline);
        rider.setCurrentBezierDuration(bezierDuration);
        if (setCanChangeDirectionEnabled) rider.setCanChangeDirectionEnabledState(canChangeDirectionEnabled);
        rider.setRailSystemActivestate(true);
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (who.railExternalControllerBehavior is not railSystem rider) return false;
        if (rider.currentSpline != railSpline) return true;

        rider.setRailSystemActivestate(false);
        rider.setCurrentSpline(null);
        if (setCanChangeDirectionEnabled) rider.setOriginalCanChangeDirectionEnabled();
        return true;
    }
}
