namespace Engine;

public sealed partial class NavMap
{
    /// <summary>
    /// A path keeps to its way while it begins less than this from where it began before, and its goal is less than
    /// this from the one that was searched for.
    /// </summary>
    const float SameWay = 2;

    /// <summary>Finds the shortest way; true unless the path is invalid. A path that led nearly the same way before is found faster.</summary>
    public bool FindPath(Vector3 from, Vector3 to, int areaMask, NavPath path)
    {
        path.Clear();
        if (!FindSpot(from, Reach, areaMask, out var start)) return false;
        if (!FindSpot(to, Reach, areaMask, out var goal)) return false;

        bool complete = IsAt(goal.Position, to);
        int continent = continents[polygons[start.Polygon].Island];
        if (continents[polygons[goal.Polygon].Island] != continent)
        {
            // Out of reach: go where it is nearest.
            complete = false;
            FindSpot(to, float.MaxValue, areaMask, out goal, continent);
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

    /// <summary>
    /// Pulls a string from the end of the path through some sides, and adds the corners where it bends; false if it
    /// bends where nothing stands.
    /// </summary>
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
}
