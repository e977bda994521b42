namespace Engine;

public sealed partial class NavMap
{
    readonly float[] costs = new float[32];

    /// <summary>The ways between polygons that aren't joined.</summary>
    readonly List<NavCrossing> crossings = [];
    readonly List<Exit> exits = [];

    /// <summary>For each island, the number of all islands that crossings join it to.</summary>
    int[] continents;

    /// <summary>Another one after every change, so that old ways are recognised.</summary>
    object state = new();

    /// <summary>Makes a metre on an area count for so many, at least 1.</summary>
    public void SetCost(int area, float cost)
    {
        costs[area] = Math.Max(1, cost);
        state = new();
    }

    internal void TakeCosts(NavMap from) => from?.costs.CopyTo(costs, 0);

    /// <summary>Opens a way between two points near the ground; false where an end has none.</summary>
    public bool Add(NavCrossing crossing)
    {
        crossings.Add(crossing);
        bool usable = Connect(crossing);
        ConnectIslands();
        return usable;
    }

    public void Remove(NavCrossing crossing)
    {
        if (!crossings.Remove(crossing)) return;
        exits.Clear();
        foreach (ref var polygon in polygons.AsSpan()) polygon.FirstExit = -1;
        foreach (var other in crossings) Connect(other);
        ConnectIslands();
    }

    bool Connect(NavCrossing crossing)
    {
        if (!FindSpot(crossing.From, Reach / 2, AllAreas, out var from) || !FindSpot(crossing.To, Reach / 2, AllAreas, out var to)) return false;

        Open(from, to);
        if (crossing.BothWays) Open(to, from);
        return true;

        void Open(in Spot begin, in Spot end)
        {
            ref var polygon = ref polygons[begin.Polygon];
            exits.Add(new(crossing, begin.Position, end.Position, end.Polygon, polygon.FirstExit, polygon.Island));
            polygon.FirstExit = exits.Count - 1;
        }
    }

    void ConnectIslands()
    {
        state = new();
        continents = new int[polygons.Length];
        for (int i = 0; i < continents.Length; i++) continents[i] = i;
        foreach (var exit in exits)
        {
            int old = continents[exit.Island], joined = continents[polygons[exit.Polygon].Island];
            foreach (ref int continent in continents.AsSpan())
                if (continent == old) continent = joined;
        }
    }

    /// <summary>The end of a crossing that leaves from an island, and the next exit of the same polygon.</summary>
    readonly record struct Exit(NavCrossing Crossing, Vector3 From, Vector3 To, int Polygon, int Next, int Island);
}
