namespace Qorvel;

/// <summary>A way from place to place.</summary>
public class simpleWaypointSystem : Behaviour
{
    public List<Transform> wayPoints = [];

    public List<Transform> getWayPoints() => wayPoints;
}
