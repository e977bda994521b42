/*
 * Lets scene objects take over a player's movement through its navmesh system.
 * remotePlayerNavmeshOverride switches that system on or off and passes targets on to it, while
 * remotePlayerNavmeshOverrideSystem holds a target or a list of waypoints and sends them through
 * the override. Switching on comes before the target is given.
 */
namespace Qorvel;

/// <summary>Moves a player by orders instead of its own input.</summary>
public class remotePlayerNavmeshOverride : Behaviour
{
    public playerNavMeshSystem mainPlayerNavMeshSystem;

    [RunTime] public bool playerNavMeshActive;

    public void enablePlayerNavMeshState() => setPlayerNavMeshEnabledState(true);
    public void disablePlayerNavMeshState() => setPlayerNavMeshEnabledState(false);

    public void setPlayerNavMeshEnabledState(bool state)
    {
        if (mainPlayerNavMeshSystem == null) return;

        // The flag is set before the system itself is switched. Without a system nothing changes,
        // playerNavMeshActive included.
        mainPlayerNavMeshSystem.usingPlayerNavmeshExternally = state;
        mainPlayerNavMeshSystem.setPlayerNavMeshEnabledState(state);
        playerNavMeshActive = state;
    }

    /// <param name="waypointList">Null ends the walk.</param>
    public void setPlayerNavMeshWaypointTargetPosition(List<Transform> waypointList) => mainPlayerNavMeshSystem?.setNewWaypointList(waypointList);

    /// <summary>
    /// A null target is ignored and doesn't end a walk already under way.
    /// </summary>
    public void setPlayerNavMeshTransformTargetPosition(Transform newTransformPosition)
    {
        if (newTransformPosition != null) mainPlayerNavMeshSystem?.checkRaycastPositionWithVector3(newTransformPosition.Position);
    }

    public void setPlayerNavMeshTargetPosition() => setPlayerNavMeshTransformTargetPosition(Transform);
}

/// <summary>Sends the player somewhere when the scene says so, and lets him go again.</summary>
public class remotePlayerNavmeshOverrideSystem : Behaviour
{
    public bool activateNavmesh;
    public Transform navmeshTargetTransform;
    public bool useWaypointList;
    public List<Transform> waypointList = [];
    /// <summary>The first one of the scene when unset.</summary>
    public remotePlayerNavmeshOverride mainRemotePlayerNavmeshOverride;

    public void setRemoteNavmeshState() => setRemoteNavmeshStateExternally(activateNavmesh);

    public void setRemoteNavmeshStateExternally(bool state)
    {
        // Searched once and then kept; a search without result is repeated at the next call.
        if (mainRemotePlayerNavmeshOverride == null) mainRemotePlayerNavmeshOverride = Scenes.Find<remotePlayerNavmeshOverride>();
        if (mainRemotePlayerNavmeshOverride is not { } walker || walker == null) return;

        walker.setPlayerNavMeshEnabledState(state);
        // Switching off hands over null to end the waypoint walk. With a single target, switching
        // off only changes the navmesh state.
        if (useWaypointList) walker.setPlayerNavMeshWaypointTargetPosition(state ? waypointList : null);
        else if (state) walker.setPlayerNavMeshTransformTargetPosition(navmeshTargetTransform);
    }
}
