/// <summary>Fills a route with a grid of points that runs to and fro across a place.</summary>
public class GeneratePatrolGrid : Behaviour
{
    public AIWayPointPatrol patrolSystem;
    public float gridSizeX = 250;
    public float gridSizeZ = 250;
    public float spacing = 10;
    public float yPosition = -1.281992f;
    public float offsetX;
    public float offsetZ;

    public void GenerateGrid() { }
}
