/// <summary>Fills a route with a grid of points that runs to and fro across a place.</summary>
public class GeneratePatrolGrid : Behaviour
{
    /// <summary>By default the route beside this component.</summary>
    public AIWayPointPatrol patrolSystem;
    public float gridSizeX = 250;
    public float gridSizeZ = 250;
    public float spacing = 10;
    public float yPosition = -1.281992f;
    public float offsetX;
    public float offsetZ;

    /// <summary>
    /// Needs a route, either set beforehand or found beside this component. Without one it logs an
    /// error, and with a spacing of zero or less it leaves the old route untouched, as the division
    /// below would make no sense.
    /// </summary>
    public void GenerateGrid()
    {
        if (patrolSystem == null) patrolSystem = Get<AIWayPointPatrol>();
        if (patrolSystem == null)
        {
            Log.Error("No AIWayPointPatrol component found!");
            return;
        }
        if (spacing <= 0) return;

        patrolSystem.clearPatrolList();
        patrolSystem.addNewPatrol();
        // Relies on the two calls above to leave a patrol at index 0.
        var patrol = patrolSystem.patrolList[0];
        // The cast drops any remainder and the 1 adds the starting edge: 250 / 10 + 1 = 26 each
        // way, 676 points in all. A size of 255 gives 26 too, and its last 5 stay uncovered.
        int rows = (int)(gridSizeZ / spacing) + 1, columns = (int)(gridSizeX / spacing) + 1;
        Vector3 corner = new(offsetX - gridSizeX / 2, yPosition, offsetZ - gridSizeZ / 2);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                SceneObject point = new($"{patrol.wayPoints.Count + 1}");
                point.Transform.SetParent(patrol.patrolTransform);
                // Odd rows count their columns backwards. With 26 columns row 0 ends at column 25
                // and row 1 starts there, so that neighbours in the list are always one spacing
                // apart.
                point.Transform.Position = corner + new Vector3(spacing * (row % 2 == 0 ? column : columns - 1 - column), 0, spacing * row);
                patrol.wayPoints.Add(point.Transform);
            }
        Log.Info(FormattableString.Invariant($"Generated {columns * rows} waypoints in a {gridSizeX}x{gridSizeZ} grid at offset ({offsetX}, {offsetZ})"));
    }
}
