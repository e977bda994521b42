/*
 * Turns wall running on or off for a character whose collider enters or leaves, by calling his
 * gravityWallRunSystem. Both ways go through RunOf, which picks out whom the zone concerns; for
 * others nothing happens. Leaving disables wall running only where stopWallRunningOnExit is set,
 * so that a zone can also grant it for good.
 */
namespace Qorvel;

/// <summary>A place in which one can run up walls, or can't any more.</summary>
public class gravityWallRunTriggerSystem : Behaviour
{
    public string tagToCheck = "";
    public bool wallRunningZoneActive = true;
    /// <summary>Whoever comes in runs at once.</summary>
    public bool activateRunAction;
    public bool stopWallRunningOnEnter, stopWallRunningOnExit;
    public bool setNewAnimSpeedMultiplierOnWallRun;
    public float animSpeedMultiplierOnWallRun = 2;
    /// <summary>In here he needs no run-up.</summary>
    public bool setForceWalkWallActiveExternally;

    [RunTime] public SceneObject currentPlayer;

    protected override void OnTriggerEnter(Collider other)
    {
        if (RunOf(other) is not { } run) return;

        if (stopWallRunningOnEnter)
        {
            // The second false also ends his ordinary running, not just that on walls.
            run.enableOrDisableWalkWallExternally(false, false);
            return;
        }
        // Set before the run is enabled, because a run that begins at once takes its speed from
        // it.
        if (setNewAnimSpeedMultiplierOnWallRun) run.setAnimSpeedMultiplierOnWallRunValue(animSpeedMultiplierOnWallRun);
        if (setForceWalkWallActiveExternally) run.setForceWalkWallActiveExternallyState(true);
        run.enableOrDisableWalkWallExternally(true, activateRunAction);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (RunOf(other) is not { } run) return;

        if (stopWallRunningOnExit) run.enableOrDisableWalkWallExternally(false, false);
        if (setNewAnimSpeedMultiplierOnWallRun) run.setOriginalAnimSpeedMultiplierOnWallRunValue();
        // Taken back on leaving whether or not this zone had set it.
        run.setForceWalkWallActiveExternallyState(false);
    }

    gravityWallRunSystem RunOf(Collider other)
    {
        // The tag must match exactly. This is asked on leaving as well, so the zone has to be
        // active then for its settings to be undone.
        if (!wallRunningZoneActive || other.SceneObject.Tag != tagToCheck) return null;

        currentPlayer = other.SceneObject;
        return other.Get<playerComponentsManager>()?.mainGravityWallRunSystem;
    }
}
