namespace Engine;

public sealed partial class NavMap
{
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
        path.MapState = state;
        path.AreaMask = areaMask;
        (path.StartPolygon, path.Start) = (start.Polygon, start.Position);
        path.Goal = goal.Position;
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

            float cost = step.Cost + Vector3.Distance(step.Entry, exit.From) * (1 + extraCost)
                + Vector3.Distance(exit.From, exit.To) * costs[exit.Crossing.Area];
            search.Offer(sides.Length + i, StepTo(exit.Polygon, exit.To, cost, step.Total, gate, goal));
        }
    }

    NavSearch.Step StepTo(int polygon, Vector3 point, float cost, float total, int from, in Spot goal)
    {
        NavSearch.Step step = new()
        {
            From = from, Polygon = polygon, Entry = point, Bend = point, Left = point, Right = point, CostToBend = cost, Total = total
        };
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
}
