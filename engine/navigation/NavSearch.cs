namespace Engine;

/// <summary>What a search over the polygons of a map remembers; each thread has one and uses it again and again.</summary>
sealed class NavSearch
{
    [ThreadStatic] static NavSearch own;

    public Step[] Steps = [];
    public readonly List<int> Visited = [];

    /// <summary>The sides round the other side of a corner.</summary>
    public readonly List<int> Detour = [];

    readonly PriorityQueue<int, float> open = new();
    int run;

    public static NavSearch Own => own ??= new();

    /// <summary>A new search of so many steps.</summary>
    public static NavSearch For(int steps)
    {
        var search = Own;
        if (search.Steps.Length < steps) search.Steps = new Step[steps];
        search.run++;
        search.Visited.Clear();
        search.open.Clear();
        return search;
    }

    /// <summary>Lists a polygon, the first time that it is met.</summary>
    public void Visit(int polygon)
    {
        if (Steps[polygon].Run == run) return;
        Steps[polygon].Run = run;
        Visited.Add(polygon);
    }

    /// <summary>Notes a way through a gate if none so short is known.</summary>
    public void Offer(int gate, in Step way)
    {
        ref var step = ref Steps[gate];
        if (step.Run == run && way.Total >= step.Total - 1e-3f) return;

        step = way;
        step.Run = run;
        open.Enqueue(gate, way.Total);
    }

    public bool Next(out int gate)
    {
        while (open.TryDequeue(out gate, out float total))
            if (total <= Steps[gate].Total) return true;
        return false;
    }

    /// <summary>How a gate was reached: the way from the start to here, pulled tight. A gate is a side, an exit or the start.</summary>
    public struct Step
    {
        public int Run;
        /// <summary>The gate before, and the polygon that the way enters here.</summary>
        public int From, Polygon;
        /// <summary>What the way costs so far, the straight distance that is left, and the least that both can come to.</summary>
        public float Cost, Rest, Total;
        /// <summary>Where the way enters the polygon.</summary>
        public Vector3 Entry;
        /// <summary>Where the way bent last, what it cost up to there, and what can be seen from there through the sides since.</summary>
        public Vector3 Bend, Left, Right;
        public float CostToBend;
    }
}
