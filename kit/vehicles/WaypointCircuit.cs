namespace Qorvel;

/// <summary>A way through points in order, and from the last one back to the first.</summary>
public class WaypointCircuit : Behaviour
{
    /// <summary>Metres ahead at which the way's direction is taken.</summary>
    const float Ahead = .1f;

    public List<Transform> waypointList = [];
    /// <summary>In bends; else straight from point to point.</summary>
    public bool smoothRoute = true;

    // the first one comes again at the end
    [RunTime] public Vector3[] points;
    /// <summary>Along the way up to each of them.</summary>
    [RunTime] public float[] distances;

    /// <summary>Once round, in metres.</summary>
    public float Length => distances is { Length: > 0 } ? distances[^1] : 0;
    public int numPoints => waypointList.Count;

    protected override void OnCreate()
    {
        if (waypointList.Count > 1) CachePositionsAndDistances();
    }

    public void CachePositionsAndDistances()
    {
        if (waypointList.Count == 0) return;

        points = [.. waypointList.Select(static point => point.Position), waypointList[0].Position];
        distances = new float[points.Length];
        for (int i = 1; i < points.Length; i++) distances[i] = distances[i - 1] + Vector3.Distance(points[i - 1], points[i]);
    }

    public RoutePoint GetRoutePoint(float distance)
    {
        var here = GetRoutePosition(distance);
        var way = GetRoutePosition(distance + Ahead) - here;
        return new(here, way.Length() > 1e-5f ? way.Normalized : default);
    }

    public Vector3 GetRoutePosition(float distance)
    {
        if (Length <= 0) return numPoints > 0 ? waypointList[0].Position : default;

        int count = numPoints, next = 0;
        distance = Maths.Repeat(distance, Length);
        while (next < count && distances[next] < distance) next++;
        int last = (next - 1 + count) % count;
        float share = Maths.Share(distances[last], distances[next], distance);
        if (!smoothRoute) return Vector3.Lerp(points[last], points[next], share);

        Vector3 p0 = points[(next - 2 + count) % count], p1 = points[last], p2 = points[next % count], p3 = points[(next + 1) % count];
        return .5f * (2 * p1 + (p2 - p0) * share + (2 * p0 - 5 * p1 + 4 * p2 - p3) * (share * share)
            + (3 * p1 - p0 - 3 * p2 + p3) * (share * share * share));
    }

    /// <summary>The point that is nearest; zero without any.</summary>
    public Vector3 getClosestPosition(Vector3 position) => Nearest(position) is >= 0 and var i ? waypointList[i].Position : default;

    /// <summary>How far along the way somebody there has come at least; -1 without any point.</summary>
    public float getProgressValue(Vector3 position) => Nearest(position) switch
    {
        < 0 => -1,
        0 => Vector3.Distance(position, waypointList[0].Position),
        var i => distances[i - 1],
    };

    int Nearest(Vector3 position)
    {
        int nearest = -1;
        float least = float.MaxValue;
        for (int i = 0; i < waypointList.Count; i++)
            if (Vector3.DistanceSquared(waypointList[i].Position, position) is var far && far < least) (nearest, least) = (i, far);
        return nearest;
    }

    /// <param name="direction">Zero where there is none.</param>
    public readonly record struct RoutePoint(Vector3 position, Vector3 direction);
}
