/*
 * Holds a walking route as groups of points, each group and point being a scene object of its own.
 * Points are made under their group's object, and groups under this one. The adding and clearing
 * methods change the lists and the scene objects together, so that neither keeps what the other
 * has lost. A group is added first, and points are then added to it by its index.
 */
namespace Qorvel;

/// <summary>A route through a scene that AI characters walk, in one or more groups of points.</summary>
public class AIWayPointPatrol : Behaviour
{
    public List<patrolElementInfo> patrolList = [];
    public float waitTimeBetweenPoints;
    /// <summary>The ground that points are put down on.</summary>
    public int layerMask;
    /// <summary>From the last group or point to a new one, as the last one is turned.</summary>
    public Vector3 newWaypointOffset;
    /// <summary>
    /// Measured along the point's own up direction, so that it ends a little off the surface it
    /// hit.
    /// </summary>
    public float surfaceAdjusmentOffset = .1f;

    public void addNewPatrol()
    {
        int number = patrolList.Count + 1;
        var place = Place($"Patrol_{number}", Transform, patrolList.Count == 0 ? null : patrolList[^1].patrolTransform);
        patrolList.Add(new() { name = $"Patrol {number}", patrolTransform = place });
    }

    public void addNewWayPoint(int index)
    {
        if (!Has(index)) return;

        var group = patrolList[index];
        group.wayPoints.Add(Place($"{group.wayPoints.Count + 1}", group.patrolTransform, group.wayPoints.Count == 0 ? null : group.wayPoints[^1]));
    }

    public void removeWaypoint(int patrolIndex, int waypointIndex)
    {
        // The cast makes a negative index huge (-1 becomes 4294967295), so one comparison checks
        // both ends.
        if (!Has(patrolIndex) || (uint)waypointIndex >= patrolList[patrolIndex].wayPoints.Count) return;

        patrolList[patrolIndex].wayPoints[waypointIndex]?.SceneObject.Destroy();
        patrolList[patrolIndex].wayPoints.RemoveAt(waypointIndex);
    }

    public void clearWayPoint(int index)
    {
        if (!Has(index)) return;

        foreach (var point in patrolList[index].wayPoints) point?.SceneObject.Destroy();
        patrolList[index].wayPoints.Clear();
        patrolList[index].patrolTransform?.SceneObject.Destroy();
        // The group goes along with its points, and later groups move down by one index.
        // clearPatrolList therefore works from the end until none is left.
        patrolList.RemoveAt(index);
    }

    public void clearPatrolList()
    {
        while (patrolList.Count > 0) clearWayPoint(patrolList.Count - 1);
    }

    /// <summary>Puts all points down on the ground below them.</summary>
    public void adjustWayPoints()
    {
        foreach (var group in patrolList)
            foreach (var point in group.wayPoints)
                if (Physics.Ray(point.Position, -point.Up, out var hit, layers: layerMask)) point.Position = hit.Point + point.Up * surfaceAdjusmentOffset;
    }

    bool Has(int group) => (uint)group < patrolList.Count;

    Transform Place(string name, Transform parent, Transform last)
    {
        SceneObject made = new(name);
        made.Transform.SetParent(parent, keepWorldPose: false);
        // The first one stays at its parent's origin. With an offset of (0, 0, 2) and no rotation,
        // the next ones stand at 2, 4 and so on along z.
        if (last != null) made.Transform.Position = last.Position + last.ToWorldDirection(newWaypointOffset);
        return made.Transform;
    }

    public class patrolElementInfo
    {
        public string name = "";
        public Transform patrolTransform;
        public List<Transform> wayPoints = [];
    }
}
