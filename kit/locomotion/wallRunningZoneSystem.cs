namespace Qorvel;

/// <summary>Says of the walls around it whether they can be run along, and how long.</summary>
public class wallRunningZoneSystem : WayVolume
{
    public bool wallRunningZoneActive = true;
    public bool wallRunningEnabled = true;
    public bool autoUseDownMovementOnWallRunningActive, autoUseStopWallRunnigAfterDelay;

    protected override bool IsOn => wallRunningZoneActive;

    protected override bool Enter(playerComponentsManager who)
    {
        if (who.wallRunningExternalControllerBehavior is not wallRunningSystem runner) return false;

        // he may have died in it and come back to life
        runner.zonesAround.Remove(this);
        runner.zonesAround.Add(this);
        runner.FollowZones();
        return true;
    }

    protected override bool Leave(playerComponentsManager who)
    {
        if (who.wallRunningExternalControllerBehavior is not wallRunningSystem runner) return false;

        runner.zonesAround.Remove(this);
        runner.FollowZones();
        return true;
    }
}
