namespace Qorvel;

/// <summary>Moves a player to the point that was clicked.</summary>
public class playerNavMeshSystem : Behaviour
{
    public bool usingPlayerNavmeshExternally;

    public void setPlayerNavMeshEnabledState(bool state) { }
    public void checkRaycastPositionWithVector3(Vector3 raycastPosition) { }
    public void setNewWaypointList(List<Transform> newWaypointList) { }
}
