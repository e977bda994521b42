namespace Qorvel;

/// <summary>A way from place to place.</summary>
public class simpleWaypointSystem : Behaviour
{
    /// <summary>Metres over which a bend is rounded.</summary>
    const float Rounds = .2f;

    public List<Transform> wayPoints = [];

    public List<Transform> getWayPoints() => wayPoints;

    /// <summary>Metres from the first place to the last.</summary>
    public float Length
    {
        get
        {
            float all = 0;
            for (int i = 1; i < wayPoints.Count; i++) all += Vector3.Distance(wayPoints[i - 1].Position, wayPoints[i].Position);
            return all;
        }
    }

    /// <summary>So many metres on.</summary>
    public Vector3 At(float metres)
    {
        if (wayPoints.Count == 0) return Transform.Position;

        for (int i = 1; i < wayPoints.Count; i++)
        {
            Vector3 from = wayPoints[i - 1].Position, to = wayPoints[i].Position;
            float far = Vector3.Distance(from, to);
            if (metres < far) return Vector3.Lerp(from, to, MathF.Max(0, metres / far));
            metres -= far;
        }
        return wayPoints[^1].Position;
    }

    /// <summary>Where it leads to there.</summary>
    public Vector3 Ahead(float metres)
    {
        // beyond its ends there is nothing to round
        metres = Math.Clamp(metres, Rounds / 2, MathF.Max(Rounds / 2, Length - Rounds / 2));
        return (At(metres + Rounds / 2) - At(metres - Rounds / 2)).Normalized;
    }

    /// <summary>How many metres on it comes nearest to a place.</summary>
    public float Nearest(Vector3 place)
    {
        float best = 0, least = float.PositiveInfinity, before = 0;
        for (int i = 1; i < wayPoints.Count; i++)
        {
            Vector3 from = wayPoints[i - 1].Position, way = wayPoints[i].Position - from;
            float far = way.Length(), at = far > 0 ? Math.Clamp(Vector3.Dot(place - from, way) / far, 0, far) : 0,
                off = far > 0 ? Vector3.Distance(place, from + way * (at / far)) : Vector3.Distance(place, from);
            if (off < least) (least, best) = (off, before + at);
            before += far;
        }
        return best;
    }
}
