/*
 * Finds or makes a route and hands it to the character's patrol system. That system chooses its
 * first point in its own OnStart, so the route must be set by then, or setClosestWayPoint called
 * afterwards.
 */
namespace Qorvel;

/// <summary>Gives an AI character a route to walk.</summary>
public class addPatrolSystemToAI : Behaviour
{
    const string RouteName = "AI Waypoint Patrol";

    public AIPatrolSystem mainAIPatrolSystem;
    /// <summary>A route for scenes that have none.</summary>
    public SceneObject AIWaypointPatrolUniversalPrefab;
    /// <summary>By default the first one in the scene.</summary>
    public AIWayPointPatrol mainAIWaypointPatrol;

    public void assignAIWaypointPatrol()
    {
        // A route that was set wins over one found in the scene, and the prefab is the last
        // resort.
        if (mainAIWaypointPatrol == null) mainAIWaypointPatrol = Scenes.Find<AIWayPointPatrol>() ?? MakeRoute();
        if (mainAIWaypointPatrol == null || GetBelow<playerComponentsManager>(inactiveToo: true) is not { } hub || hub.mainAIPatrolSystem == null) return;

        mainAIPatrolSystem = hub.mainAIPatrolSystem;
        mainAIPatrolSystem.paused = false;
        mainAIPatrolSystem.patrolPath = mainAIWaypointPatrol;
        if (hub.mainFindObjectivesSystem != null) hub.mainFindObjectivesSystem.AIPatrolManager = mainAIPatrolSystem;
    }

    AIWayPointPatrol MakeRoute()
    {
        if (AIWaypointPatrolUniversalPrefab == null) return null;

        // Six units along the world's forward axis, whichever way the character faces.
        var route = AIWaypointPatrolUniversalPrefab.Clone(Transform.Position + Vector3.Forward * 6, Quaternion.Identity);
        route.Name = RouteName;
        return route.GetBelow<AIWayPointPatrol>(inactiveToo: true);
    }
}
