namespace Qorvel;

/// <summary>Gives an AI character a route to walk.</summary>
public class addPatrolSystemToAI : Behaviour
{
    public AIPatrolSystem mainAIPatrolSystem;
    /// <summary>A route for scenes that have none.</summary>
    public SceneObject AIWaypointPatrolUniversalPrefab;
    public AIWayPointPatrol mainAIWaypointPatrol;

    public void assignAIWaypointPatrol() { }
}
