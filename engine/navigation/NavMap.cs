namespace Engine;

/// <summary>The ground that a body of one size can walk on, as convex polygons that know their neighbours.</summary>
/// <remarks>Any number of threads may ask at the same time, as long as nobody changes crossings or costs.</remarks>
public sealed partial class NavMap
{
    public const int AllAreas = -1;

    /// <summary>Points farther than this from all ground are on no path.</summary>
    public const float Reach = 4;

    const float BucketSize = 2;

    /// <summary>What rounding may cost, in metres.</summary>
    const float Hair = 1e-3f;

    public static readonly NavMap Empty = new(new(), [], [], []);

    public readonly NavSettings Settings;

    readonly Polygon[] polygons;
    /// <summary>The sides of all polygons, one polygon after the other, against the clock seen from above.</summary>
    readonly Side[] sides;
    readonly NavPatch[] patches;
    readonly Box bounds;

    /// <summary>Where the sides of all polygons begin, and whether one can go on beyond them.</summary>
    internal IEnumerable<(Vector3 From, bool GoesOn)> Corners => sides.Select(side => (side.From, side.Beyond >= 0));

    /// <summary>The polygons that touch each square of the ground, one list after the other.</summary>
    readonly int[] firstInBucket = [0], inBuckets = [];
    readonly int bucketsX, bucketsZ;
    readonly Vector2 bucketOrigin;

    internal NavMap(NavSettings settings, Polygon[] polygons, Side[] sides, NavPatch[] patches)
    {
        Settings = settings;
        this.polygons = polygons;
        this.sides = sides;
        this.patches = patches;
        costs.AsSpan().Fill(1);
        ConnectIslands();
        if (polygons.Length == 0) return;

        bounds = new(sides[0].From, sides[0].From);
        foreach (var side in sides) bounds = bounds.With(side.From);

        bucketOrigin = new(bounds.Min.X, bounds.Min.Z);
        bucketsX = (int)(bounds.Size.X / BucketSize) + 1;
        bucketsZ = (int)(bounds.Size.Z / BucketSize) + 1;
        firstInBucket = new int[bucketsX * bucketsZ + 1];
        ForEachTouched((bucket, _) => firstInBucket[bucket + 1]++);
        for (int i = 1; i < firstInBucket.Length; i++) firstInBucket[i] += firstInBucket[i - 1];
        inBuckets = new int[firstInBucket[^1]];
        var filled = firstInBucket[..^1];
        ForEachTouched((bucket, polygon) => inBuckets[filled[bucket]++] = polygon);

        void ForEachTouched(Action<int, int> action)
        {
            for (int i = 0; i < polygons.Length; i++)
            {
                var box = BoxAround(i);
                var (left, low) = BucketAt(box.Min.X, box.Min.Z);
                var (right, high) = BucketAt(box.Max.X, box.Max.Z);
                for (int z = low; z <= high; z++)
                    for (int x = left; x <= right; x++) action(z * bucketsX + x, i);
            }
        }
    }

    public static NavMap Bake(NavGeometry geometry, NavSettings settings = null) => NavBake.Bake(geometry, settings ?? new());

    /// <summary>Finds the point of the ground that is nearest to a point.</summary>
    public bool Sample(Vector3 point, float maxDistance, int areaMask, out NavHit hit)
    {
        bool found = FindSpot(point, maxDistance, areaMask, out var spot);
        hit = found ? new(spot.Position, Vector3.Distance(point, spot.Position), default, polygons[spot.Polygon].Area) : default;
        return found;
    }

    /// <summary>Looks along the ground: true if a wall, a ledge or another area stands in the straight way.</summary>
    public bool Raycast(Vector3 from, Vector3 to, int areaMask, out NavHit hit)
    {
        hit = default;
        if (!FindSpot(from, Reach, areaMask, out var spot)) return true;

        Vector2 start = Flat(spot.Position), end = Flat(to);
        float length = Vector2.Distance(start, end);
        // Several polygons may meet at a corner where the way begins: take the one that it leads into.
        var ahead = Vector3.Lerp(spot.Position, new(end.X, spot.Position.Y, end.Y), Math.Min(1, 4 * Hair / length));
        if (length > 0 && FindSpot(ahead, .1f, areaMask, out var next)) spot = next;

        var way = (end - start) / length;
        for (int polygon = spot.Polygon, entered = -1; ;)
        {
            // The way leaves a polygon through the side whose ends lie on both sides of it; near a corner, rather where it can go on.
            int leaving = -1;
            float most = float.MinValue;
            for (int side = polygons[polygon].First; side < polygons[polygon].End; side++)
            {
                Vector2 a = Flat(sides[side].From), b = Flat(sides[sides[side].Next].From);
                if (side == entered || Cross(b - a, end - a) > -Hair * Vector2.Distance(a, b)) continue;

                float room = Math.Min(Cross(a - start, way), Cross(way, b - start)) + (IsOpen(sides[side].Beyond, areaMask) ? 2 * Hair : 0);
                if (room > most) (most, leaving) = (room, side);
            }
            if (leaving < 0)
            {
                hit = new(new(end.X, HeightAt(polygon, end), end.Y), length, default, polygons[polygon].Area);
                return false;
            }
            if (!IsOpen(sides[leaving].Beyond, areaMask))
            {
                Vector2 a = Flat(sides[leaving].From), along = Flat(sides[sides[leaving].Next].From) - a;
                float distance = Math.Clamp(Cross(a - start, along) / Cross(way, along), 0, length);
                var at = start + way * distance;
                hit = new(new(at.X, HeightAt(polygon, at), at.Y), distance, InwardFrom(leaving), polygons[polygon].Area);
                return true;
            }
            (polygon, entered) = (sides[leaving].Beyond, sides[leaving].Twin);
        }
    }

    /// <summary>Finds the nearest wall or ledge.</summary>
    public bool NearestEdge(Vector3 point, int areaMask, out NavHit hit)
    {
        hit = default;
        if (!FindSpot(point, Reach, areaMask, out var spot)) return false;

        var search = NavSearch.For(polygons.Length);
        var from = Flat(spot.Position);
        float nearest = float.MaxValue;
        search.Visit(spot.Polygon);
        for (int i = 0; i < search.Visited.Count; i++)
        {
            int polygon = search.Visited[i];
            for (int side = polygons[polygon].First; side < polygons[polygon].End; side++)
            {
                var at = NearestOn(side, from);
                float distance = Vector2.Distance(at, from);
                if (distance >= nearest) continue;

                int other = sides[side].Beyond;
                if (IsOpen(other, areaMask))
                {
                    search.Visit(other);
                    continue;
                }
                nearest = distance;
                hit = new(new(at.X, HeightAt(polygon, at), at.Y), distance, InwardFrom(side), polygons[polygon].Area);
            }
        }
        return nearest < float.MaxValue;
    }

    /// <summary>Finds the nearest ground, on one continent or on any. Who jumps belongs to the ground below: what lies above counts as twice as far.</summary>
    bool FindSpot(Vector3 point, float maxDistance, int areaMask, out Spot spot, int continent = -1)
    {
        spot = new(-1, default);
        if (polygons.Length == 0 || !float.IsFinite(point.LengthSquared())) return false;

        maxDistance = Math.Min(maxDistance, Vector3.Distance(point, bounds.Center) + bounds.Size.Length());
        float nearest = maxDistance * maxDistance;
        for (float reach = Math.Min(.5f, maxDistance); ; reach = Math.Min(reach * 3, maxDistance))
        {
            var (left, low) = BucketAt(point.X - reach, point.Z - reach);
            var (right, high) = BucketAt(point.X + reach, point.Z + reach);
            for (int z = low; z <= high; z++)
                for (int x = left; x <= right; x++)
                {
                    int bucket = z * bucketsX + x;
                    for (int i = firstInBucket[bucket]; i < firstInBucket[bucket + 1]; i++)
                    {
                        int polygon = inBuckets[i];
                        if (!IsOpen(polygon, areaMask) || continent >= 0 && continents[polygons[polygon].Island] != continent) continue;

                        var at = NearestIn(polygon, new(point.X, point.Z));
                        float distance = Vector2.DistanceSquared(at, new(point.X, point.Z));
                        if (distance > nearest) continue;

                        float height = HeightAt(polygon, at), rise = height - point.Y;
                        distance += rise * rise * (rise > 0 ? 4 : 1);
                        if (distance <= nearest) (nearest, spot) = (distance, new(polygon, new(at.X, height, at.Y)));
                    }
                }
            if (spot.Polygon >= 0 && nearest <= reach * reach || reach >= maxDistance) return spot.Polygon >= 0;
        }
    }

    bool IsOpen(int polygon, int areaMask) => polygon >= 0 && (areaMask & 1 << polygons[polygon].Area) != 0;

    float HeightAt(int polygon, Vector2 at)
    {
        float cell = Settings.Cell;
        return patches[polygons[polygon].Patch].HeightAt(at.X / cell - Ground.Offset, at.Y / cell - Ground.Offset);
    }

    Vector2 NearestIn(int polygon, Vector2 point)
    {
        Vector2 nearest = point;
        float distance = float.MaxValue;
        bool inside = true;
        for (int side = polygons[polygon].First; side < polygons[polygon].End; side++)
        {
            var a = Flat(sides[side].From);
            if (Cross(Flat(sides[sides[side].Next].From) - a, point - a) >= 0) continue;

            inside = false;
            var at = NearestOn(side, point);
            float here = Vector2.DistanceSquared(at, point);
            if (here < distance) (distance, nearest) = (here, at);
        }
        return inside ? point : nearest;
    }

    ReadOnlySpan<Side> SidesOf(int polygon) => sides.AsSpan(polygons[polygon].First..polygons[polygon].End);

    Box BoxAround(int polygon)
    {
        Box box = new(sides[polygons[polygon].First].From, sides[polygons[polygon].First].From);
        foreach (ref readonly var side in SidesOf(polygon)) box = box.With(side.From);
        return box;
    }

    (int X, int Z) BucketAt(float x, float z) =>
        (Math.Clamp((int)((x - bucketOrigin.X) / BucketSize), 0, bucketsX - 1), Math.Clamp((int)((z - bucketOrigin.Y) / BucketSize), 0, bucketsZ - 1));

    static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    /// <summary>Above 0 if b points to the left of a.</summary>
    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    Vector2 NearestOn(int side, Vector2 point)
    {
        Vector2 a = Flat(sides[side].From), way = Flat(sides[sides[side].Next].From) - a;
        return a + way * Math.Clamp(Vector2.Dot(point - a, way) / way.LengthSquared(), 0, 1);
    }

    /// <summary>The direction from a side into its polygon.</summary>
    Vector3 InwardFrom(int side)
    {
        var along = sides[sides[side].Next].From - sides[side].From;
        return Vector3.Normalize(new(-along.Z, 0, along.X));
    }

    internal struct Polygon
    {
        /// <summary>Its sides are those from the first to before the end.</summary>
        public int First, End;
        public int Patch, Island;
        /// <summary>The first of the crossings that begin here, or -1.</summary>
        public int FirstExit;
        public byte Area;
    }

    internal struct Side
    {
        /// <summary>The corner where the side begins.</summary>
        public Vector3 From;
        /// <summary>The sides before and after it in the same polygon.</summary>
        public int Previous, Next;
        /// <summary>The polygon across the side and its side there, or -1 for a wall or ledge.</summary>
        public int Beyond, Twin;
    }

    /// <summary>A place on the ground.</summary>
    readonly record struct Spot(int Polygon, Vector3 Position);
}
