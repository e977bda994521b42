namespace Qorvel;

/// <summary>Moves a player to the point that was clicked.</summary>
public class playerNavMeshSystem : Behaviour
{
    public bool usingPlayerNavmeshExternally;
    public bool useDynamicObstacleDetection;

    [RunTime] public bool playerNavMeshEnabled, followingTarget, showCursorPaused;
    [RunTime] public Vector3 currentMovementDirection;

    public void setPlayerNavMeshEnabledState(bool state) { }
    public void checkRaycastPositionWithVector3(Vector3 raycastPosition) { }
    public void setNewWaypointList(List<Transform> newWaypointList) { }
    public void enableCustomNavMeshSpeed(float newValue) { }
    public void disableCustomNavMeshSpeed() { }
    public void enableCustomMinDistance(float newDistance) { }
    public void disableCustomMinDistance() { }
    public void setOriginalUseDynamicObstacleDetection() { }
}
