namespace Engine;

/// <summary>Cuts the ground within an outline into convex pieces: triangles as round as they can be, then joined where the result stays convex.</summary>
/// <remarks>
/// A triangle t owns the half-edges 3 t, 3 t + 1 and 3 t + 2, against the clock. A half-edge knows the point where it begins,
/// its twin on the other side, and whether the outline runs along it. All sums are exact.
/// </remarks>
sealed class ConvexCut
{
    public const int Wall = -1, Seam = -2;
    const int Inner = 0, Outside = -3;

    /// <summary>The corners of all pieces, one piece after the other, against the clock.</summary>
    public readonly List<Corner> Corners = [];

    /// <summary>Where each piece begins in the corners.</summary>
    public readonly List<int> Pieces = [];

    readonly List<GridPoint> points = [];
    readonly Dictionary<GridPoint, int> indices = [];
    readonly Stack<int> unsure = new();
    readonly Queue<(int From, int To)> crossing = new();
    readonly List<(long Length, int Edge)> joints = [];
    int[] from = [], twin = [], kind = [], next = [], previous = [], piece = [];
    /// <summary>A half-edge that begins at each point.</summary>
    int[] edgeAt = [];
    int edgeCount, lastFound;

    /// <summary>Cuts what lies on the left of the lines, within a square; false if lines cross, or the ground lies on both sides of one.</summary>
    public bool Cut(List<Outlines.Line> lines, int size)
    {
        Corners.Clear();
        Pieces.Clear();
        Begin(lines.Count, -size / 8, size + size / 8);
        foreach (var line in lines) Insert(line.From);
        foreach (var line in lines)
            if (!Draw(indices[line.From], indices[line.To], line.Wall ? Wall : Seam)) return false;
        if (!FindInside()) return false;
        Join();
        Collect();
        return true;
    }

    static int After(int edge) => edge % 3 == 2 ? edge - 2 : edge + 1;
    static int Before(int edge) => edge % 3 == 0 ? edge + 2 : edge - 1;
    int Apex(int edge) => from[Before(edge)];
    long Side(int a, int b, int c) => GridPoint.Side(points[a], points[b], points[c]);

    void Begin(int count, int low, int high)
    {
        int edges = 6 + 6 * count;
        if (from.Length < edges)
        {
            from = new int[edges];
            twin = new int[edges];
            kind = new int[edges];
            next = new int[edges];
            previous = new int[edges];
            piece = new int[edges];
            edgeAt = new int[count + 4];
        }
        crossing.Clear();
        indices.Clear();
        points.Clear();
        points.AddRange([new(low, low), new(high, low), new(high, high), new(low, high)]);

        edgeCount = lastFound = 0;
        AddTriangle(0, 1, 2);
        AddTriangle(0, 2, 3);
        twin.AsSpan(0, 6).Fill(-1);
        Pair(2, 3);
    }

    int AddTriangle(int a, int b, int c)
    {
        int edge = edgeCount;
        edgeCount += 3;
        SetFrom(edge, a);
        SetFrom(edge + 1, b);
        SetFrom(edge + 2, c);
        kind.AsSpan(edge, 3).Clear();
        return edge;
    }

    void SetFrom(int edge, int point)
    {
        from[edge] = point;
        edgeAt[point] = edge;
    }

    void Pair(int edge, int other)
    {
        twin[edge] = other;
        if (other >= 0) twin[other] = edge;
    }

    void Insert(GridPoint point)
    {
        if (!indices.TryAdd(point, points.Count)) return;
        int added = points.Count;
        points.Add(point);

        // Walk towards the triangle that holds the point.
        int edge = lastFound;
        for (int tried = 0; tried < 3; tried++, edge = After(edge))
        {
            if (GridPoint.Side(points[from[edge]], points[from[After(edge)]], point) >= 0) continue;
            edge = twin[edge];
            tried = 0;
        }
        lastFound = edge;

        int second = After(edge), third = Before(edge), a = from[edge], b = from[second], c = from[third];
        int twinB = twin[second], twinC = twin[third];
        int left = AddTriangle(b, c, added), right = AddTriangle(c, a, added);
        SetFrom(third, added);
        Pair(left, twinB);
        Pair(right, twinC);
        Pair(second, left + 2);
        Pair(left + 1, right + 2);
        Pair(right + 1, third);

        unsure.Push(left);
        unsure.Push(right);
        unsure.Push(edge);
        // A point on an edge leaves a flat triangle, which has to go first.
        if (Side(b, c, added) == 0) unsure.Push(left);
        if (Side(c, a, added) == 0) unsure.Push(right);
        Improve();
    }

    /// <summary>Turns edges until no circle round a triangle holds a point of the next.</summary>
    void Improve()
    {
        while (unsure.TryPop(out int edge))
        {
            int other = twin[edge];
            if (other < 0 || kind[edge] != Inner) continue;

            int a = from[edge], b = from[other], c = Apex(edge), d = Apex(other);
            if (Side(a, b, c) != 0 && !InCircle(points[a], points[b], points[c], points[d])) continue;

            Flip(edge);
            unsure.Push(edge);
            unsure.Push(After(edge));
            unsure.Push(other);
            unsure.Push(After(other));
        }
    }

    static bool InCircle(GridPoint a, GridPoint b, GridPoint c, GridPoint d)
    {
        long ax = a.X - d.X, az = a.Z - d.Z, bx = b.X - d.X, bz = b.Z - d.Z, cx = c.X - d.X, cz = c.Z - d.Z;
        return (ax * ax + az * az) * (bx * cz - cx * bz) - (bx * bx + bz * bz) * (ax * cz - cx * az) + (cx * cx + cz * cz) * (ax * bz - bx * az) > 0;
    }

    /// <summary>Replaces the edge between two triangles by the one between their other corners; it becomes the last edge of both.</summary>
    void Flip(int edge)
    {
        int other = twin[edge], c = Apex(edge), d = Apex(other), last = Before(edge), otherLast = Before(other);
        (kind[edge], kind[other]) = (kind[otherLast], kind[last]);
        Pair(edge, twin[otherLast]);
        Pair(other, twin[last]);
        Pair(last, otherLast);
        kind[last] = kind[otherLast] = Inner;
        SetFrom(edge, d);
        SetFrom(other, c);
        // What began at the old ends of the edge still does, one edge on.
        edgeAt[from[After(edge)]] = After(edge);
        edgeAt[from[After(other)]] = After(other);
    }

    /// <summary>Makes the straight way between two points an edge, or several if points lie on it.</summary>
    bool Draw(int a, int b, int line)
    {
        while (a != b)
        {
            // Turn round the first point to what lies in the direction of the last.
            int edge = edgeAt[a], first = -1, to = -1;
            while (true)
            {
                int x = from[After(edge)], y = Apex(edge);
                long side = Side(a, b, x);
                if (side == 0 && IsAhead(a, b, x))
                {
                    to = x;
                    break;
                }
                if (side < 0 && Side(a, b, y) > 0)
                {
                    first = After(edge);
                    break;
                }
                edge = twin[Before(edge)];
            }

            if (first >= 0)
            {
                for (int crossed = first; to < 0;)
                {
                    if (kind[crossed] != Inner) return false;
                    crossing.Enqueue((from[crossed], from[After(crossed)]));
                    int beyond = twin[crossed], x = Apex(beyond);
                    long side = Side(a, b, x);
                    if (side == 0) to = x;
                    crossed = side > 0 ? After(beyond) : Before(beyond);
                }
                Clear(a, to);
                edge = Find(a, to);
            }

            if (kind[edge] != Inner) return false;
            kind[edge] = line;
            kind[twin[edge]] = Outside;
            Improve();
            a = to;
        }
        return true;
    }

    bool IsAhead(int a, int b, int c) => Vector2.Dot(points[b].ToVector() - points[a].ToVector(), points[c].ToVector() - points[a].ToVector()) > 0;

    /// <summary>Turns the edges that cross the way between two points until none is left.</summary>
    void Clear(int a, int b)
    {
        while (crossing.TryDequeue(out var crossed))
        {
            int edge = Find(crossed.From, crossed.To), c = Apex(edge), d = Apex(twin[edge]);
            if (Side(c, d, crossed.From) == 0 || Side(c, d, crossed.To) == 0 || Side(c, d, crossed.From) > 0 == Side(c, d, crossed.To) > 0)
            {
                crossing.Enqueue(crossed);
                continue;
            }
            Flip(edge);
            if (c != a && c != b && d != a && d != b && Side(a, b, c) > 0 != Side(a, b, d) > 0) crossing.Enqueue((c, d));
            else unsure.Push(Before(edge));
        }
    }

    /// <summary>The half-edge between two points: turns round the first one way and, where the square ends, the other way.</summary>
    int Find(int a, int b)
    {
        int edge = edgeAt[a];
        for (; edge >= 0; edge = twin[Before(edge)])
            if (from[After(edge)] == b) return edge;
        edge = edgeAt[a];
        while (from[After(edge)] != b) edge = After(twin[edge]);
        return edge;
    }

    bool FindInside()
    {
        next.AsSpan(0, edgeCount).Fill(-1);
        for (int edge = 0; edge < edgeCount; edge++)
            if (kind[edge] is Wall or Seam) unsure.Push(edge);

        while (unsure.TryPop(out int edge))
        {
            if (next[edge] >= 0) continue;
            for (int i = 0; i < 3; i++, edge = After(edge))
            {
                next[edge] = After(edge);
                previous[edge] = Before(edge);
                if (kind[edge] == Inner && twin[edge] >= 0) unsure.Push(twin[edge]);
                else if (kind[edge] is not (Wall or Seam))
                {
                    unsure.Clear();
                    return false;
                }
            }
        }
        return true;
    }

    void Join()
    {
        joints.Clear();
        for (int edge = 0; edge < edgeCount; edge++)
        {
            if (next[edge] < 0 || kind[edge] != Inner || twin[edge] < edge) continue;
            GridPoint a = points[from[edge]], b = points[from[twin[edge]]];
            long x = a.X - b.X, z = a.Z - b.Z;
            joints.Add((-(x * x + z * z), edge));
        }
        joints.Sort();

        foreach (var (_, edge) in joints)
        {
            int other = twin[edge];
            if (!IsConvex(previous[edge], next[other]) || !IsConvex(previous[other], next[edge])) continue;
            Link(previous[edge], next[other]);
            Link(previous[other], next[edge]);
            next[edge] = next[other] = -1;
        }

        bool IsConvex(int into, int outOf)
        {
            int before = from[into], after = from[next[outOf]];
            return before != after && Side(before, from[outOf], after) >= 0;
        }

        void Link(int into, int outOf)
        {
            next[into] = outOf;
            previous[outOf] = into;
        }
    }

    void Collect()
    {
        piece.AsSpan(0, edgeCount).Fill(-1);
        for (int start = 0; start < edgeCount; start++)
        {
            if (next[start] < 0 || piece[start] >= 0) continue;
            Pieces.Add(Corners.Count);
            for (int edge = start; piece[edge] < 0; edge = next[edge])
            {
                piece[edge] = Pieces.Count - 1;
                Corners.Add(new(points[from[edge]], kind[edge] == Inner ? twin[edge] : kind[edge]));
            }
        }
        for (int i = 0; i < Corners.Count; i++)
            if (Corners[i].Beyond >= 0) Corners[i] = Corners[i] with { Beyond = piece[Corners[i].Beyond] };
    }

    /// <summary>A corner of a piece, and what lies beyond the edge that begins there: another piece, a wall or a seam.</summary>
    public readonly record struct Corner(GridPoint Point, int Beyond);
}
