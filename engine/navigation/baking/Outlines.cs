using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Divides the free ground of a tile into patches, each of one area and nowhere above itself, and draws their outlines.
/// Points are whole numbers, <see cref="Units"/> to a cell, so that everything made of them is exact.
/// </summary>
sealed class Outlines(Ground ground)
{
    public const int Units = 64;
    const int Cells = Ground.TileCells, Side = Cells + 1;

    /// <summary>Each place may hold a free spot, and a point where the free ground ends on the way to the right and upwards.</summary>
    const int PointsPerPlace = 3;

    /// <summary>The outline that was drawn last, with its ground on the left of every line.</summary>
    public readonly List<Line> Lines = [];

    /// <summary>The spot at each place of the tile that the patch covers, or -1.</summary>
    public readonly int[] SpotAt = new int[Side * Side];

    public int Area { get; private set; }

    readonly List<int> squares = [];
    readonly List<Segment> segments = [];
    readonly List<Corner> loop = [];
    readonly int[] firstSegment = new int[Side * Side * PointsPerPlace];
    /// <summary>For each spot, the patch that holds the square above and right of it; 0 for none yet, -1 where no free square begins.</summary>
    int[] patchOf = [];
    int patch, nextSpot;

    public void Begin()
    {
        if (patchOf.Length < ground.SpotCount) patchOf = new int[ground.Spots.Length];
        for (int i = 0; i < ground.SpotCount; i++) patchOf[i] = IsSquare(i) ? 0 : -1;
        firstSegment.AsSpan().Fill(-1);
        patch = nextSpot = 0;
    }

    /// <summary>Collects the next patch; false when all ground is taken.</summary>
    public bool NextPatch()
    {
        while (nextSpot < ground.SpotCount && patchOf[nextSpot] != 0) nextSpot++;
        if (nextSpot == ground.SpotCount) return false;

        patch++;
        SpotAt.AsSpan().Fill(-1);
        squares.Clear();
        Area = AreaOf(nextSpot);
        Take(nextSpot);
        for (int i = 0; i < squares.Count; i++)
            for (int direction = 0; direction < 4; direction++)
            {
                int neighbour = Across(squares[i], direction);
                if (neighbour >= 0 && patchOf[neighbour] == 0 && AreaOf(neighbour) == Area) Take(neighbour);
            }
        return true;
    }

    void Take(int square)
    {
        // A patch never comes to lie above itself, nor touches itself at another height.
        for (int corner = 0; corner < 4; corner++)
        {
            int held = SpotAt[PlaceOf(square, corner)];
            if (held >= 0 && held != CornerOf(square, corner)) return;
        }
        for (int corner = 0; corner < 4; corner++) SpotAt[PlaceOf(square, corner)] = CornerOf(square, corner);
        patchOf[square] = patch;
        squares.Add(square);
    }

    /// <summary>Draws the patch; a line along a wall may stray from it by the tolerance, in units.</summary>
    public void Draw(float tolerance)
    {
        Lines.Clear();
        segments.Clear();
        foreach (int square in squares) DrawSquare(square);
        for (int i = 0; i < segments.Count; i++)
        {
            if (segments[i].Used) continue;
            Follow(i);
            Simplify(tolerance);
        }
        foreach (var segment in segments) firstSegment[segment.From] = -1;
    }

    void DrawSquare(int square)
    {
        Span<bool> free = stackalloc bool[4];
        for (int corner = 0; corner < 4; corner++) free[corner] = IsFree(CornerOf(square, corner));

        // Against the clock: along the sides where another patch goes on, and across the square along a wall.
        for (int corner = 0; corner < 4; corner++)
        {
            int after = (corner + 1) % 4;
            if (free[corner] || free[after])
            {
                int neighbour = Across(square, (corner + 3) % 4);
                if (neighbour < 0 || patchOf[neighbour] != patch)
                    Add(free[corner] ? PlaceOf(square, corner) * PointsPerPlace : EndOf(square, corner),
                        free[after] ? PlaceOf(square, after) * PointsPerPlace : EndOf(square, corner), false);
            }
            if (!free[corner] || free[after]) continue;

            // Two free corners that face each other are joined if there is room between them.
            int first = corner;
            if (free[(corner + 2) % 4] && !free[(corner + 3) % 4] && IsCenterFree(square)) first = (corner + 2) % 4;
            while (free[(first + 3) % 4]) first = (first + 3) % 4;
            Add(EndOf(square, corner), EndOf(square, (first + 3) % 4), true);
        }

        void Add(int from, int to, bool wall)
        {
            segments.Add(new() { From = from, To = to, Wall = wall, Square = square, Next = firstSegment[from] });
            firstSegment[from] = segments.Count - 1;
        }
    }

    void Follow(int start)
    {
        var all = CollectionsMarshal.AsSpan(segments);
        loop.Clear();
        for (int i = start; i >= 0;)
        {
            ref var segment = ref all[i];
            segment.Used = true;
            loop.Add(new(PointOf(segment.From), segment.Wall));

            // Where two corners of a patch touch, stay with the same square.
            i = -1;
            for (int next = firstSegment[segment.To]; next >= 0; next = all[next].Next)
                if (!all[next].Used && (i < 0 || all[next].Square == segment.Square)) i = next;
        }
    }

    void Simplify(float tolerance)
    {
        int count = loop.Count, begin = 0;
        while (begin < count && !Stays(begin)) begin++;

        if (begin == count)
        {
            // Nothing but wall: begin with two points that are far apart.
            begin = 0;
            int far = 0;
            for (int i = 0; i < count; i++)
                if (Distance(i) > Distance(far)) far = i;
            Shorten(0, far);
            Shorten(far, count);
            return;
        }
        for (int from = begin, i = begin + 1; i <= begin + count; i++)
        {
            if (!Stays(i % count)) continue;
            Shorten(from, i);
            from = i;
        }

        bool Stays(int i)
        {
            Corner before = loop[(i + count - 1) % count], here = loop[i], after = loop[(i + 1) % count];
            return before.Wall != here.Wall || !here.Wall && before.Point.X == here.Point.X != (here.Point.X == after.Point.X);
        }

        float Distance(int i) => (loop[i].Point.ToVector() - loop[0].Point.ToVector()).LengthSquared();

        void Shorten(int from, int to)
        {
            var (a, wall) = loop[from % count];
            var b = loop[to % count].Point;
            int farthest = -1;
            if (wall)
            {
                Vector2 start = a.ToVector(), way = b.ToVector() - start;
                float most = tolerance, length = way.Length();
                for (int i = from + 1; i < to; i++)
                {
                    var offset = loop[i % count].Point.ToVector() - start;
                    float distance = length > 0 ? Math.Abs(way.X * offset.Y - way.Y * offset.X) / length : offset.Length();
                    if (distance > most) (farthest, most) = (i, distance);
                }
            }
            if (farthest < 0)
            {
                if (a != b) Lines.Add(new(a, b, wall));
                return;
            }
            Shorten(from, farthest);
            Shorten(farthest, to);
        }
    }

    bool IsFree(int spot) => ground.Spots[spot].WallDistance >= ground.Radius;

    bool IsCenterFree(int square)
    {
        float distance = 0;
        for (int corner = 0; corner < 4; corner++) distance += ground.Spots[CornerOf(square, corner)].WallDistance / 4;
        return distance >= ground.Radius;
    }

    /// <summary>Whether a spot is the lowest left of four joined ones in this tile, of which one is free.</summary>
    bool IsSquare(int spot)
    {
        int place = ground.Spots[spot].Place;
        if (place < 0 || place % Side == Cells || place / Side == Cells) return false;

        int right = ground.Links[spot * 4 + Ground.Right], up = ground.Links[spot * 4 + Ground.Up];
        if (right < 0 || up < 0) return false;

        int corner = ground.Links[right * 4 + Ground.Up];
        return corner >= 0 && corner == ground.Links[up * 4 + Ground.Right] && (IsFree(spot) || IsFree(right) || IsFree(up) || IsFree(corner));
    }

    /// <summary>The next square of the tile in a direction, if free ground leads there.</summary>
    int Across(int square, int direction)
    {
        int neighbour = ground.Links[square * 4 + direction], corner = (direction + 1) % 4;
        if (neighbour < 0 || patchOf[neighbour] < 0) return -1;
        return IsFree(CornerOf(square, corner)) || IsFree(CornerOf(square, (corner + 1) % 4)) ? neighbour : -1;
    }

    int AreaOf(int square)
    {
        int corner = 0;
        while (!IsFree(CornerOf(square, corner))) corner++;
        return ground.Spots[CornerOf(square, corner)].Area;
    }

    /// <summary>The corners of a square, against the clock from the lowest left.</summary>
    int CornerOf(int square, int corner) => corner switch
    {
        0 => square,
        1 => ground.Links[square * 4 + Ground.Right],
        2 => ground.Links[ground.Links[square * 4 + Ground.Right] * 4 + Ground.Up],
        _ => ground.Links[square * 4 + Ground.Up],
    };

    int PlaceOf(int square, int corner) => ground.Spots[square].Place + corner switch { 0 => 0, 1 => 1, 2 => Side + 1, _ => Side };

    /// <summary>The point where free ground ends between a corner and the next.</summary>
    int EndOf(int square, int corner) => corner switch
    {
        0 => PlaceOf(square, 0) * PointsPerPlace + 1,
        1 => PlaceOf(square, 1) * PointsPerPlace + 2,
        2 => PlaceOf(square, 3) * PointsPerPlace + 1,
        _ => PlaceOf(square, 0) * PointsPerPlace + 2,
    };

    GridPoint PointOf(int id)
    {
        int place = id / PointsPerPlace, kind = id % PointsPerPlace;
        GridPoint point = new(place % Side * Units, place / Side * Units);
        if (kind == 0) return point;

        float from = ground.Spots[SpotAt[place]].WallDistance, to = ground.Spots[SpotAt[place + (kind == 1 ? 1 : Side)]].WallDistance;
        int share = Math.Clamp((int)MathF.Round(Units * (ground.Radius - from) / (to - from)), 1, Units - 1);
        return kind == 1 ? point with { X = point.X + share } : point with { Z = point.Z + share };
    }

    public readonly record struct Line(GridPoint From, GridPoint To, bool Wall);

    readonly record struct Corner(GridPoint Point, bool Wall);

    struct Segment
    {
        public int From, To, Square, Next;
        public bool Wall, Used;
    }
}

readonly record struct GridPoint(int X, int Z)
{
    public Vector2 ToVector() => new(X, Z);

    /// <summary>Above 0 if c lies left of the way from a to b, 0 on it.</summary>
    public static long Side(GridPoint a, GridPoint b, GridPoint c) => (long)(b.X - a.X) * (c.Z - a.Z) - (long)(b.Z - a.Z) * (c.X - a.X);
}
