namespace Qorvel;

/// <summary>Walking from place to place, as somebody else has laid it out.</summary>
public partial class playerNavMeshSystem
{
    [RunTime] public bool waypointListActive;
    [RunTime] public List<Transform> waypointList = [];

    int currentPointIndex;

    /// <summary>Begins at the nearest place; after the last he is his own master again.</summary>
    public void setNewWaypointList(List<Transform> newWaypointList)
    {
        waypointListActive = newWaypointList is { Count: > 0 };
        waypointList = newWaypointList ?? [];
        if (!waypointListActive) return;

        var nearest = waypointList.MinBy(place => Vector3.Distance(place.Position, playerTransform.Position));
        currentPointIndex = waypointList.IndexOf(nearest);
        checkRaycastPositionWithVector3(nearest.Position);
        currentPointIndex++;
    }

    void TargetNextWaypoint()
    {
        if (currentPointIndex < waypointList.Count)
        {
            checkRaycastPositionWithVector3(waypointList[currentPointIndex++].Position);
            return;
        }
        usingPlayerNavmeshExternally = false;
        setNewWaypointList(null);
        setPlayerNavMeshEnabledState(false);
    }
}
