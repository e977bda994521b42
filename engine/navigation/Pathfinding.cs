namespace Engine;

public sealed partial class NavMap
{
    /// <summary>A path keeps to its way while it begins less than this from where it began before, and its goal is less than this from the one that was searched for.</summary>
    const float SameWay = 2;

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

    /// <summary>Finds the shortest way; true unless the path is invalid. A path that led nearly the same way before is found faster.</summary>
    public bool FindPath(Vector3 from, Vector3 to, int areaMask, NavPath path)
    {
        path.Clear();
        if (!FindSpot(from, Reach, areaMask, -1, out var start)) return false;
        if (!FindSpot(to, Reach, areaMask, -1, out var goal)) return false;

        bool complete = IsAt(goal.Position, to);
        int continent = continents[polygons[start.Polygon].Island];
        if (continents[polygons[goal.Polygon].Island] != continent)
        {
            // Out of reach: go where it is nearest.
            complete = false;
            FindSpot(to, float.MaxValue, areaMask, continent, out goal);
        }

        if (!LeadsOn(path, start, goal, areaMask) && !Search(start, ref goal, areaMask, path)) complete = false;
        Trace(start.Position, goal.Position, areaMask, path);
        path.Status = complete ? NavStatus.Complete : NavStatus.Partial;
        return true;
    }

    /// <summary>Shortens or continues the way of a path that had nearly the same goal; false if it doesn't serve.</summary>
    bool LeadsOn(NavPath path, in Spot start, in Spot goal, int areaMask)
    {
        if (path.MapState != state || path.AreaMask != areaMask || IsFar(path.Start, start.Position) || IsFar(path.Goal, goal.Position)) return false;

        var way = path.Way;
        int first = -1, last = -1;
        for (int i = 0; i <= way.Count; i++)
        {
            int polygon = i == 0 ? path.StartPolygon : BeyondGate(way[i - 1]);
            if (polygon == start.Polygon) first = i;
            if (polygon == goal.Polygon) last = i;
        }
        if (first < 0) return false;
        if (last < 0)
        {
            // The goal may have gone on into the next polygon.
            int end = way.Count == 0 ? path.StartPolygon : BeyondGate(way[^1]), side = polygons[end].First;
            while (side < polygons[end].End && sides[side].Beyond != goal.Polygon) side++;
            if (side == polygons[end].End) return false;

            way.Add(side);
            last = way.Count;
        }
        if (last < first) return false;

        way.RemoveRange(last, way.Count - last);
        way.RemoveRange(0, first);
        (path.StartPolygon, path.Start) = (start.Polygon, start.Position);
        return true;

        static bool IsFar(Vector3 before, Vector3 now) => Vector3.DistanceSquared(before, now) > SameWay * SameWay;
    }

    int BeyondGate(int gate) => gate < sides.Length ? sides[gate].Beyond : exits[gate - sides.Length].Polygon;

    /// <summary>Whether a body that stands on the ground here has arrived at a point.</summary>
    bool IsAt(Vector3 ground, Vector3 point) =>
        Vector2.Distance(Flat(ground), Flat(point)) <= Settings.Radius * 2 && Math.Abs(ground.Y - point.Y) <= Settings.Height;

    /// <summary>Finds a way to the goal; false if it only comes near, which then becomes the goal.</summary>
    bool Search(in Spot start, ref Spot goal, int areaMask, NavPath path)
    {
        var search = NavSearch.For(sides.Length + exits.Count + 1);
        int nearest = sides.Length + exits.Count, last = -1;
        search.Offer(nearest, StepTo(start.Polygon, start.Position, 0, 0, -1, goal));
        while (last < 0 && search.Next(out int gate))
        {
            ref var step = ref search.Steps[gate];
            if (step.Polygon == goal.Polygon) last = gate;
            else
            {
                if (step.Rest < search.Steps[nearest].Rest) nearest = gate;
                GoOn(search, gate, step, goal, areaMask);
            }
        }

        bool found = last >= 0;
        if (!found)
        {
            last = nearest;
            int end = search.Steps[last].Polygon;
            var at = NearestIn(end, Flat(goal.Position));
            goal = new(end, new(at.X, HeightAt(end, at), at.Y));
        }
        (path.MapState, path.AreaMask, path.StartPolygon, path.Start, path.Goal) = (state, areaMask, start.Polygon, start.Position, goal.Position);
        path.Way.Clear();
        for (int gate = last; search.Steps[gate].From >= 0; gate = search.Steps[gate].From) path.Way.Add(gate);
        path.Way.Reverse();
        return found;
    }

    /// <summary>Leads a way from a gate through the polygon behind it to all others.</summary>
    void GoOn(NavSearch search, int gate, in NavSearch.Step step, in Spot goal, int areaMask)
    {
        ref var here = ref polygons[step.Polygon];
        float extraCost = costs[here.Area] - 1;
        int entered = gate < sides.Length ? sides[gate].Twin : -1;
        for (int side = here.First; side < here.End; side++)
        {
            if (side == entered || !IsOpen(sides[side].Beyond, areaMask)) continue;

            var next = Through(side, step, goal.Position);
            (next.From, next.Polygon) = (gate, sides[side].Beyond);
            if (extraCost > 0) next.CostToBend += Vector3.Distance(step.Entry, next.Entry) * extraCost;
            Finish(ref next, goal);
            search.Offer(side, next);
        }
        for (int i = here.FirstExit; i >= 0; i = exits[i].Next)
        {
            var exit = exits[i];
            if (!IsOpen(exit.Polygon, areaMask) || (areaMask & 1 << exit.Crossing.Area) == 0) continue;

            float cost = step.Cost + Vector3.Distance(step.Entry, exit.From) * (1 + extraCost) + Vector3.Distance(exit.From, exit.To) * costs[exit.Crossing.Area];
            search.Offer(sides.Length + i, StepTo(exit.Polygon, exit.To, cost, step.Total, gate, goal));
        }
    }

    NavSearch.Step StepTo(int polygon, Vector3 point, float cost, float total, int from, in Spot goal)
    {
        NavSearch.Step step = new() { From = from, Polygon = polygon, Entry = point, Bend = point, Left = point, Right = point, CostToBend = cost, Total = total };
        Finish(ref step, goal);
        return step;
    }

    void Finish(ref NavSearch.Step step, in Spot goal)
    {
        step.Cost = step.CostToBend + Vector3.Distance(step.Bend, step.Entry);
        step.Rest = Vector3.Distance(step.Entry, goal.Position);
        if (step.Polygon == goal.Polygon)
        {
            step.Cost += step.Rest * costs[polygons[goal.Polygon].Area];
            step.Rest = 0;
        }
        // Pulled tighter, a way may seem to get shorter as it goes on; it never does, or it could lead in circles.
        step.Total = Math.Max(step.Total, step.Cost + step.Rest);
    }

    /// <summary>Leads a way through one more side, pulled tight, at the point from which the goal seems nearest.</summary>
    NavSearch.Step Through(int side, in NavSearch.Step step, Vector3 goal)
    {
        Vector3 a = sides[side].From, b = sides[sides[side].Next].From;
        var next = step;
        if (step.Left != step.Bend && Turn(step.Bend, step.Left, a) >= 0) BendAt(step.Left, b);
        else if (step.Right != step.Bend && Turn(step.Bend, step.Right, b) <= 0) BendAt(step.Right, a);

        if (next.Right == next.Bend || Turn(next.Bend, next.Right, a) >= 0) next.Right = a;
        if (next.Left == next.Bend || Turn(next.Bend, next.Left, b) <= 0) next.Left = b;

        // Only a part of the side may be in sight; beyond it the way bends once more.
        float at = Nearest(a, b, next.Bend, goal);
        if (next.Right != a && Meet(a, b, next.Bend, next.Right) is var low && at < low)
        {
            at = Nearest(a, b, next.Right, goal);
            if (at < low) BendAt(next.Right, a);
            else at = low;
        }
        else if (next.Left != b && Meet(a, b, next.Bend, next.Left) is var high && at > high)
        {
            at = Nearest(a, b, next.Left, goal);
            if (at > high) BendAt(next.Left, b);
            else at = high;
        }
        if (next.Left == next.Bend) (next.Left, next.Right) = (b, a);
        next.Entry = Vector3.Lerp(a, b, Math.Clamp(at, 0, 1));
        return next;

        void BendAt(Vector3 corner, Vector3 end)
        {
            next.CostToBend += Vector3.Distance(next.Bend, corner);
            // From behind the side only its end can be reached.
            if (Turn(a, b, corner) < 0)
            {
                next.CostToBend += Vector3.Distance(corner, end);
                corner = end;
            }
            next.Bend = next.Left = next.Right = corner;
        }
    }

    /// <summary>Where on a side the way from one point to another is shortest, as a share of its length.</summary>
    static float Nearest(Vector3 a, Vector3 b, Vector3 from, Vector3 to)
    {
        Vector2 along = Flat(b - a), first = Flat(from - a), last = Flat(to - a);
        float near = Math.Abs(Cross(along, first)), far = Math.Abs(Cross(along, last)), begin = Vector2.Dot(along, first), end = Vector2.Dot(along, last);
        return Math.Clamp((near + far > 0 ? begin + (end - begin) * near / (near + far) : begin) / along.LengthSquared(), 0, 1);
    }

    /// <summary>Where the line of sight through a point meets a side, as a share of its length.</summary>
    static float Meet(Vector3 a, Vector3 b, Vector3 from, Vector3 through)
    {
        Vector2 along = Flat(b - a), sight = Flat(through - from);
        float across = Cross(along, sight);
        return across == 0 ? 0 : Cross(Flat(from - a), sight) / across;
    }

    /// <summary>Above 0 if b lies to the left of a, seen from a point.</summary>
    static float Turn(Vector3 from, Vector3 a, Vector3 b) => Cross(Flat(a - from), Flat(b - from));

    /// <summary>Notes the corners of the shortest path along a way.</summary>
    void Trace(Vector3 start, Vector3 goal, int areaMask, NavPath path)
    {
        var way = path.Way;
        path.Add(start);
        for (int begin = 0; ;)
        {
            int end = begin;
            while (end < way.Count && way[end] < sides.Length) end++;
            var to = end < way.Count ? exits[way[end] - sides.Length].From : goal;

            int corners = path.Count, length = way.Count;
            // Each turn makes the path shorter; only rounding could make them endless.
            for (int turns = 0; !PullString(path, begin, end, to, turns < 500 ? areaMask : 0); turns++)
            {
                end += way.Count - length;
                length = way.Count;
                path.CutTo(corners);
            }
            if (end == length)
            {
                path.Add(to);
                return;
            }
            path.Add(to, exits[way[end] - sides.Length].Crossing);
            path.Add(exits[way[end] - sides.Length].To);
            begin = end + 1;
        }
    }

    /// <summary>Pulls a string from the end of the path through some sides, and adds the corners where it bends; false if it bends where nothing stands.</summary>
    bool PullString(NavPath path, int begin, int end, Vector3 to, int areaMask)
    {
        var way = path.Way;
        Vector3 apex = path[path.Count - 1], left = apex, right = apex;
        int leftAt = begin, rightAt = begin;
        for (int i = begin; i <= end; i++)
        {
            var (nextLeft, nextRight) = i < end ? (sides[sides[way[i]].Next].From, sides[way[i]].From) : (to, to);
            float turn = Turn(apex, right, nextRight);
            if (turn >= 0)
            {
                turn = Turn(apex, left, nextRight);
                if (apex != right && turn >= 0)
                {
                    if (turn > Hair && LaysRound(way, begin, end, leftAt, true, areaMask)) return false;
                    path.Add(left);
                    apex = right = left;
                    rightAt = i = leftAt;
                    continue;
                }
                (right, rightAt) = (nextRight, i);
            }
            if (Turn(apex, left, nextLeft) <= 0)
            {
                turn = Turn(apex, right, nextLeft);
                if (apex != left && turn <= 0)
                {
                    if (turn < -Hair && LaysRound(way, begin, end, rightAt, false, areaMask)) return false;
                    path.Add(right);
                    apex = left = right;
                    leftAt = i = rightAt;
                    continue;
                }
                (left, leftAt) = (nextLeft, i);
            }
        }
        return true;
    }

    /// <summary>Lays a way round the other side of a corner if only open ground of no higher cost is there.</summary>
    bool LaysRound(List<int> way, int begin, int end, int at, bool onLeft, int areaMask)
    {
        var corner = CornerOf(at);
        int first = at, last = at;
        while (first > begin && CornerOf(first - 1) == corner) first--;
        while (last + 1 < end && CornerOf(last + 1) == corner) last++;

        int goal = sides[way[last]].Beyond;
        float cost = float.MaxValue;
        for (int i = first; i <= last; i++) cost = Math.Min(cost, costs[polygons[sides[way[i]].Beyond].Area]);

        var detour = NavSearch.Own.Detour;
        detour.Clear();
        for (int side = way[first]; ; side = sides[side].Twin)
        {
            side = onLeft ? sides[side].Next : sides[side].Previous;
            int polygon = sides[side].Beyond;
            if (sides[side].Twin < 0 || !IsOpen(polygon, areaMask) || costs[polygons[polygon].Area] > cost) return false;

            detour.Add(side);
            if (polygon == goal) break;
        }
        way.RemoveRange(first, last - first + 1);
        way.InsertRange(first, detour);
        return true;

        Vector2 CornerOf(int i) => Flat(onLeft ? sides[sides[way[i]].Next].From : sides[way[i]].From);
    }

    bool Connect(NavCrossing crossing)
    {
        if (!FindSpot(crossing.From, Reach / 2, AllAreas, -1, out var from) || !FindSpot(crossing.To, Reach / 2, AllAreas, -1, out var to)) return false;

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
