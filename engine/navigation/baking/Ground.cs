namespace Engine;

/// <summary>
/// The places to stand on within one square tile: sampled where upright lines through a fine grid meet the triangles,
/// joined where one step leads from one to the next, each with its distance to the nearest wall or ledge.
/// </summary>
/// <remarks>Tiles overlap, and every value depends only on what is near, so neighbours agree on the border to the last bit.</remarks>
sealed class Ground
{
    /// <summary>Cells along a tile's side.</summary>
    public const int TileCells = 160;

    /// <summary>Keeps the sample lines off the round numbers that walls stand on.</summary>
    public const float Offset = .37f;

    /// <summary>
    /// What walls may come nearer than the radius, in cells: 2.4 cm for a body 80 cm wide. Without it a door of 90 cm
    /// would often fall between the samples.
    /// </summary>
    const float Slack = .3f;

    public const int Right = 0, Up = 1, Left = 2, Down = 3;

    /// <summary>The body's radius in cells; a spot farther than this from all walls is free.</summary>
    public readonly float Radius;

    /// <summary>Cells around the tile that its values depend on.</summary>
    public readonly int Margin;

    /// <summary>Cells along a side, margins included.</summary>
    public readonly int Width;

    public int SpotCount;
    /// <summary>The first spot of each column; those of a column follow each other from low to high.</summary>
    public readonly int[] FirstSpot;
    public Spot[] Spots = new Spot[40000];
    /// <summary>The neighbours of spot i, at 4 i + direction, or -1.</summary>
    public int[] Links = new int[160000];

    readonly NavSettings settings;
    readonly float cell, steepness;
    readonly int[] firstHit, firstWall;
    /// <summary>How far away, in cells, the wall stands that cuts a missing link.</summary>
    float[] wallAt = new float[160000];
    Hit[] hits = new Hit[40000];
    Wall[] walls = new Wall[10000];
    int hitCount, wallCount, originX, originZ;
    List<Reach> reached = [], next = [];

    public Ground(NavSettings settings)
    {
        this.settings = settings;
        cell = settings.Cell;
        steepness = MathF.Cos(settings.Slope * MathF.PI / 180);
        Radius = Math.Max(settings.Radius / cell - Slack, 1.5f);
        Margin = (int)MathF.Ceiling((Radius + 1) * 1.42f) + 2;
        Width = TileCells + 1 + 2 * Margin;
        FirstSpot = new int[Width * Width + 1];
        firstHit = new int[Width * Width];
        firstWall = new int[Width * Width * 2];
    }

    public void Sample(int tileX, int tileZ, NavGeometry geometry, List<int> triangles, List<int> zones)
    {
        originX = tileX * TileCells - Margin;
        originZ = tileZ * TileCells - Margin;
        firstHit.AsSpan().Fill(-1);
        firstWall.AsSpan().Fill(-1);
        hitCount = wallCount = 0;

        foreach (int i in triangles) Cut(geometry.Triangles[i]);
        FindSpots(geometry, zones);
        Join();
        Measure();
    }

    /// <summary>Notes where the grid's lines meet a triangle: upright ones make ground and ceilings, level ones make walls.</summary>
    void Cut(in NavGeometry.Triangle triangle)
    {
        var normal = Vector3.Normalize(Vector3.Cross(triangle.B - triangle.A, triangle.C - triangle.A));
        if (float.IsNaN(normal.Y)) return;

        Vector3 toCells = new(1 / cell, 1, 1 / cell), offset = new(Offset, 0, Offset);
        Vector3 a = triangle.A * toCells - offset, b = triangle.B * toCells - offset, c = triangle.C * toCells - offset;

        Hit hit = new() { Area = triangle.Area, Solid = triangle.Solid, FacesUp = normal.Y > 0, Walkable = normal.Y >= steepness };
        bool steep = Math.Abs(normal.Y) < steepness;
        Scan(a, b, c, hit, steep, false);
        if (steep) Scan(new(a.Z, a.Y, a.X), new(b.Z, b.Y, b.X), new(c.Z, c.Y, c.X), hit, true, true);
    }

    void Scan(Vector3 a, Vector3 b, Vector3 c, Hit hit, bool steep, bool turned)
    {
        int originU = turned ? originZ : originX, originV = turned ? originX : originZ;
        int first = Math.Max(originV, (int)MathF.Ceiling(Math.Min(a.Z, Math.Min(b.Z, c.Z))));
        int last = Math.Min(originV + Width - 1, (int)MathF.Ceiling(Math.Max(a.Z, Math.Max(b.Z, c.Z))) - 1);

        for (int v = first; v <= last; v++)
        {
            // A line across a triangle meets two of its edges; what lies on an edge belongs to one side only.
            Vector2 from = new(float.NaN), to = default;
            Cross(a, b, v, ref from, ref to);
            Cross(b, c, v, ref from, ref to);
            Cross(c, a, v, ref from, ref to);
            if (from.X > to.X) (from, to) = (to, from);

            float slope = to.X > from.X ? (to.Y - from.Y) / (to.X - from.X) : 0;
            if (!turned)
            {
                int begin = Math.Max(originU, (int)MathF.Ceiling(from.X)), end = Math.Min(originU + Width - 1, (int)MathF.Ceiling(to.X) - 1);
                for (int u = begin; u <= end; u++)
                {
                    hit.Y = from.Y + (u - from.X) * slope;
                    AddHit((v - originV) * Width + u - originU, hit);
                }
            }
            if (!steep) continue;

            int left = Math.Max(originU, (int)MathF.Floor(from.X)), right = Math.Min(originU + Width - 2, (int)MathF.Floor(to.X));
            for (int u = left; u <= right; u++)
            {
                float near = Math.Max(from.X, u), far = Math.Min(to.X, u + 1);
                float y0 = from.Y + (near - from.X) * slope, y1 = to.X > from.X ? from.Y + (far - from.X) * slope : to.Y;
                int column = turned ? (u - originU) * Width + v - originV : (v - originV) * Width + u - originU;
                AddWall(column * 2 + (turned ? 1 : 0), new() { Near = near - u, Far = far - u, Low = Math.Min(y0, y1), High = Math.Max(y0, y1) });
            }
        }
    }

    static void Cross(Vector3 p, Vector3 q, int v, ref Vector2 from, ref Vector2 to)
    {
        // The same edge gives the same point, whichever triangle asks.
        if (p.Z > q.Z) (p, q) = (q, p);
        if (p.Z > v || q.Z <= v) return;

        float t = (v - p.Z) / (q.Z - p.Z);
        Vector2 at = new(p.X + (q.X - p.X) * t, p.Y + (q.Y - p.Y) * t);
        if (float.IsNaN(from.X)) from = at;
        to = at;
    }

    void AddHit(int column, Hit hit)
    {
        if (hitCount == hits.Length) Array.Resize(ref hits, hitCount * 2);

        // From low to high; at the same height, what faces down comes first.
        ref int at = ref firstHit[column];
        while (at >= 0 && (hits[at].Y < hit.Y || hits[at].Y == hit.Y && hit.FacesUp)) at = ref hits[at].Next;
        hit.Next = at;
        at = hitCount;
        hits[hitCount++] = hit;
    }

    void AddWall(int edge, Wall wall)
    {
        if (wallCount == walls.Length) Array.Resize(ref walls, wallCount * 2);
        wall.Next = firstWall[edge];
        firstWall[edge] = wallCount;
        walls[wallCount++] = wall;
    }

    void FindSpots(NavGeometry geometry, List<int> zones)
    {
        SpotCount = 0;
        for (int column = 0; column < firstHit.Length; column++)
        {
            FirstSpot[column] = SpotCount;
            int within = 0, ground = -1;
            for (int i = firstHit[column]; i >= 0; i = hits[i].Next)
            {
                ref var hit = ref hits[i];
                if (!hit.Solid && within > 0) continue;

                if (within == 0)
                {
                    AddSpot(column, ground, hit.Y);
                    ground = -1;
                }
                if (hit.Solid) within = Math.Max(0, within + (hit.FacesUp ? -1 : 1));
                if (hit.FacesUp && within == 0) ground = i;
            }
            AddSpot(column, ground, float.MaxValue);
        }
        FirstSpot[^1] = SpotCount;

        void AddSpot(int column, int ground, float top)
        {
            if (ground < 0 || !hits[ground].Walkable || top - hits[ground].Y < settings.Height) return;

            int area = hits[ground].Area;
            if (zones.Count > 0)
            {
                Vector3 place = new((originX + column % Width + Offset) * cell, hits[ground].Y, (originZ + column / Width + Offset) * cell);
                foreach (int zone in zones)
                    if (geometry.Zones[zone].Contains(place)) area = geometry.Zones[zone].Area;
                if (area == NavGeometry.Blocked) return;
            }

            if (SpotCount == Spots.Length)
            {
                Array.Resize(ref Spots, SpotCount * 2);
                Array.Resize(ref Links, SpotCount * 8);
                Array.Resize(ref wallAt, SpotCount * 8);
            }
            Spots[SpotCount++] = new() { Y = hits[ground].Y, Top = top, Area = (byte)area, Place = PlaceOf(column), WallDistance = float.MaxValue };
        }
    }

    int PlaceOf(int column)
    {
        int x = column % Width - Margin, z = column / Width - Margin;
        return x is < 0 or > TileCells || z is < 0 or > TileCells ? -1 : z * (TileCells + 1) + x;
    }

    void Join()
    {
        Links.AsSpan(0, SpotCount * 4).Fill(-1);
        wallAt.AsSpan(0, SpotCount * 4).Fill(.5f);
        for (int column = 0; column < firstHit.Length; column++)
        {
            if (column % Width < Width - 1) Join(column, column + 1, Right);
            if (column < firstHit.Length - Width) Join(column, column + Width, Up);
        }
    }

    void Join(int column, int other, int direction)
    {
        int edge = column * 2 + direction, back = direction + 2;
        for (int a = FirstSpot[column]; a < FirstSpot[column + 1]; a++)
        {
            for (int b = FirstSpot[other]; b < FirstSpot[other + 1]; b++)
            {
                float low = Math.Max(Spots[a].Y, Spots[b].Y);
                if (Math.Abs(Spots[a].Y - Spots[b].Y) > settings.Step) continue;
                if (Math.Min(Spots[a].Top, Spots[b].Top) - low < settings.Height) continue;
                if (HasWall(edge, low + settings.Step, low + settings.Height)) continue;

                Links[a * 4 + direction] = b;
                Links[b * 4 + back] = a;
            }
            if (firstWall[edge] >= 0 && Links[a * 4 + direction] < 0) wallAt[a * 4 + direction] = DistanceToWall(edge, Spots[a].Y, false);
        }
        if (firstWall[edge] < 0) return;
        for (int b = FirstSpot[other]; b < FirstSpot[other + 1]; b++)
            if (Links[b * 4 + back] < 0) wallAt[b * 4 + back] = DistanceToWall(edge, Spots[b].Y, true);
    }

    bool HasWall(int edge, float low, float high)
    {
        for (int i = firstWall[edge]; i >= 0; i = walls[i].Next)
            if (walls[i].High > low && walls[i].Low < high) return true;
        return false;
    }

    float DistanceToWall(int edge, float floor, bool fromFar)
    {
        float nearest = 2;
        for (int i = firstWall[edge]; i >= 0; i = walls[i].Next)
            if (walls[i].High > floor - .02f && walls[i].Low < floor + settings.Height)
                nearest = Math.Min(nearest, fromFar ? 1 - walls[i].Far : walls[i].Near);
        return nearest > 1 ? .5f : nearest;
    }

    /// <summary>Spreads the nearest point of a wall from spot to spot, as far as the body's radius matters.</summary>
    void Measure()
    {
        reached.Clear();
        for (int i = 0; i < SpotCount; i++)
        {
            for (int direction = 0; direction < 4; direction++)
            {
                int side = Links[i * 4 + direction], turn = (direction + 1) % 4, otherSide = Links[i * 4 + turn];
                if (side < 0) Offer(reached, i, Along(direction, wallAt[i * 4 + direction]));
                else if (otherSide >= 0)
                {
                    // The tip of a wall that stands between the lines.
                    int corner = Links[side * 4 + turn], sameCorner = Links[otherSide * 4 + direction];
                    if (corner == sameCorner && corner >= 0) continue;
                    float along = sameCorner < 0 ? wallAt[otherSide * 4 + direction] : .5f, across = corner < 0 ? wallAt[side * 4 + turn] : .5f;
                    Offer(reached, i, Along(direction, along) + Along(turn, across));
                }
            }
        }

        // One cell a round: what lies beyond the margin can't reach the tile.
        for (int round = Margin - 2; round > 0 && reached.Count > 0; round--)
        {
            next.Clear();
            foreach (var from in reached)
                for (int direction = 0; direction < 4; direction++)
                {
                    int spot = Links[from.Spot * 4 + direction];
                    if (spot >= 0) Offer(next, spot, from.Wall - Along(direction, 1));
                }
            (reached, next) = (next, reached);
        }
    }

    void Offer(List<Reach> list, int spot, Vector2 wall)
    {
        float distance = wall.Length();
        if (distance > Spots[spot].WallDistance - 1e-4f || distance > Radius + 1.5f) return;
        Spots[spot].WallDistance = distance;
        list.Add(new(spot, wall));
    }

    static Vector2 Along(int direction, float distance) => direction switch
    {
        Right => new(distance, 0),
        Up => new(0, distance),
        Left => new(-distance, 0),
        _ => new(0, -distance),
    };

    public struct Spot
    {
        public float Y, Top, WallDistance;
        /// <summary>The place within the tile, or -1 in the margin.</summary>
        public int Place;
        public byte Area;
    }

    struct Hit
    {
        public float Y;
        public int Next;
        public byte Area;
        public bool Solid, FacesUp, Walkable;
    }

    /// <summary>A steep surface between two columns: where it stands, as a share of the way, and how high.</summary>
    struct Wall
    {
        public float Near, Far, Low, High;
        public int Next;
    }

    /// <summary>A spot and the nearest point of a wall, seen from it.</summary>
    readonly record struct Reach(int Spot, Vector2 Wall);
}
