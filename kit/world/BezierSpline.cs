namespace Qorvel;

/// <summary>A smooth way through space, along which cameras, characters and things move.</summary>
/// <remarks>Places on it count from 0 to 1, evenly over its curves whatever their length. Curve k has the points 3k to
/// 3k + 3: its ends, and a handle for each.</remarks>
public class BezierSpline : Behaviour
{
    /// <summary>How the two handles at one end point go together.</summary>
    public enum BezierControlPointMode { Aligned, Free, Mirrored }

    /// <summary>One for each curve: how things are turned that pass there.</summary>
    public List<Transform> lookDirectionList = [];
    /// <summary>Metres between the points of a new curve.</summary>
    public float newPointOffset = .2f;
    /// <summary>In the object's own space.</summary>
    public List<Vector3> points = [];
    /// <summary>One for each end of a curve.</summary>
    public List<BezierControlPointMode> modes = [];
    public bool loop;

    public int ControlPointCount => points.Count;
    public int CurveCount => (points.Count - 1) / 3;

    public bool Loop
    {
        get => loop;
        set
        {
            loop = value;
            if (!loop || points.Count == 0) return;

            FillModes();
            modes[^1] = modes[0];
            SetControlPoint(0, points[0]);
        }
    }

    public Vector3 GetPoint(float t)
    {
        if (CurveCount < 1) return Transform.Position;

        var (at, along) = CurveAt(t);
        return Transform.ToWorldPoint(GetPoint(points[at], points[at + 1], points[at + 2], points[at + 3], along));
    }

    public Vector3 GetVelocity(float t)
    {
        if (CurveCount < 1) return Vector3.Zero;

        var (at, along) = CurveAt(t);
        return Transform.ToWorldVector(GetFirstDerivative(points[at], points[at + 1], points[at + 2], points[at + 3], along));
    }

    public Vector3 GetDirection(float t) => GetVelocity(t).Normalized;

    public int getPointIndex(float t) => (int)(Math.Clamp(t, 0, 1) * CurveCount);

    public Transform GetLookTransform(float t) =>
        lookDirectionList.Count == 0 ? null : lookDirectionList[Math.Min(getPointIndex(t), lookDirectionList.Count - 1)];
    public Vector3 GetLookDirection(float t) => GetLookTransform(t)?.LocalAngles ?? Vector3.Zero;

    (int Point, float Along) CurveAt(float t)
    {
        if (t >= 1) return (points.Count - 4, 1);

        t = Math.Max(t, 0) * CurveCount;
        return ((int)t * 3, t - (int)t);
    }

    public Vector3 FindNearestPointTo(Vector3 worldPosition, float accuracy, int secondPassIterations, float secondPassExtent) =>
        FindNearestPointTo(worldPosition, out _, accuracy, secondPassIterations, secondPassExtent);

    /// <summary>Looks at places all along the way, then closer around the best of them.</summary>
    public Vector3 FindNearestPointTo(Vector3 worldPosition, out float normalizedT, float accuracy, int secondPassIterations, float secondPassExtent)
    {
        float best = float.PositiveInfinity, at = 0;
        var nearest = Vector3.Zero;
        bool Nearer(float t, float than)
        {
            var point = GetPoint(t);
            float distance = Vector3.DistanceSquared(point, worldPosition);
            if (distance >= best || distance >= than) return false;

            best = distance;
            at = t;
            nearest = point;
            return true;
        }
        float Distance(float t) => Vector3.DistanceSquared(GetPoint(t), worldPosition);

        float step = AccuracyToStepSize(accuracy);
        for (float t = 0; t < 1; t += step) Nearer(t, float.PositiveInfinity);

        float left = at - secondPassExtent, right = at + secondPassExtent;
        for (int i = 0; i < secondPassIterations; i++)
        {
            float middle = at, before = (left + at) / 2, after = (right + at) / 2;
            if (Nearer(before, Distance(after))) right = middle;
            else if (Nearer(after, Distance(before))) left = middle;
            else (left, right) = (before, after);
        }
        normalizedT = Math.Clamp(at, 0, 1);
        return nearest;
    }

    public float AccuracyToStepSize(float accuracy) => accuracy <= 0 ? .2f : Math.Clamp(1 / accuracy, .001f, .2f);

    public Vector3 GetControlPoint(int index) => points.ElementAtOrDefault(index);

    /// <summary>Moves a point; the handles of an end point go with it.</summary>
    public void SetControlPoint(int index, Vector3 point)
    {
        if (!IsPoint(index)) return;

        FillModes();
        if (index % 3 == 0)
        {
            var by = point - points[index];
            bool closes = loop && (index == 0 || index == points.Count - 1);
            if (closes) points[0] = points[^1] = point;
            if (closes || index > 0) points[closes ? ^2 : index - 1] += by;
            if (closes || index + 1 < points.Count) points[closes ? 1 : index + 1] += by;
        }
        points[index] = point;
        EnforceMode(index);
    }

    public BezierControlPointMode GetControlPointMode(int index) => modes.ElementAtOrDefault((index + 1) / 3);

    public void SetControlPointMode(int index, BezierControlPointMode mode)
    {
        if (!IsPoint(index)) return;

        FillModes();
        int end = (index + 1) / 3;
        modes[end] = mode;
        if (loop && end == 0) modes[^1] = mode;
        if (loop && end == modes.Count - 1) modes[0] = mode;
        EnforceMode(index);
    }

    public void setInitialSplinePoint(Vector3 position)
    {
        if (points.Count > 0) points[0] = Transform.ToLocalPoint(position);
    }

    public void setFinalSplinePoint(Vector3 position)
    {
        if (points.Count > 0) points[^1] = Transform.ToLocalPoint(position);
    }

    /// <summary>Puts another curve behind the point before this index.</summary>
    public void AddCurve(int index)
    {
        if (index < 4 || !IsPoint(index - 1)) return;

        FillModes();
        var from = points[index - 1];
        for (int i = 3; i > 0; i--) points.Insert(index, from + new Vector3(0, 0, i * newPointOffset));
        modes.Add(modes[^1]);
        EnforceMode(index - 4);
        if (!loop) return;

        points[^1] = points[0];
        modes[^1] = modes[0];
        EnforceMode(0);
    }

    public void removeCurve(int index)
    {
        if (index % 3 != 0 || !IsPoint(index))
        {
            Log.Info("This point can't be removed");
            return;
        }
        if (points.Count < 5)
        {
            Log.Info("At least two points must be configured for the spline");
            return;
        }

        FillModes();
        points.RemoveRange(index == 0 ? 0 : index == points.Count - 1 ? index - 2 : index - 1, 3);
        modes.RemoveAt(index / 3);
        if (points.Count == 4) Loop = false;
    }

    /// <summary>Ends of which nobody has said anything are like the first kind.</summary>
    void FillModes()
    {
        while (modes.Count <= CurveCount) modes.Add(default);
    }

    bool IsPoint(int index) => index >= 0 && index < points.Count;

    /// <summary>One straight curve.</summary>
    public void Reset()
    {
        points = [.. Enumerable.Range(1, 4).Select(i => new Vector3(0, 0, i * newPointOffset))];
        modes = [BezierControlPointMode.Aligned, BezierControlPointMode.Aligned];
    }

    /// <summary>Puts what tells the turns to the beginnings of their curves.</summary>
    public void alignLookDirection(bool resetRotation)
    {
        for (int i = 0; i < lookDirectionList.Count; i++)
        {
            lookDirectionList[i].LocalPosition = 3 * i < points.Count ? points[3 * i] : Vector3.Zero;
            if (resetRotation) lookDirectionList[i].LocalRotation = Quaternion.Identity;
        }
    }

    /// <summary>Lays the handle across from the given one as the mode of their end point wants it.</summary>
    void EnforceMode(int index)
    {
        int end = (index + 1) / 3;
        var mode = modes[end];
        if (mode == BezierControlPointMode.Free || !loop && (end == 0 || end == modes.Count - 1)) return;

        int middle = 3 * end, before = middle > 0 ? middle - 1 : points.Count - 2, after = middle + 1 < points.Count ? middle + 1 : 1;
        var (still, moved) = index <= middle ? (before, after) : (after, before);
        var across = points[middle] - points[still];
        if (mode == BezierControlPointMode.Aligned) across = across.Normalized * Vector3.Distance(points[middle], points[moved]);
        points[moved] = points[middle] + across;
    }

    public static Vector3 GetPoint(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        t = Math.Clamp(t, 0, 1);
        float rest = 1 - t;
        return rest * rest * rest * p0 + 3 * rest * rest * t * p1 + 3 * rest * t * t * p2 + t * t * t * p3;
    }

    public static Vector3 GetFirstDerivative(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        t = Math.Clamp(t, 0, 1);
        float rest = 1 - t;
        return 3 * rest * rest * (p1 - p0) + 6 * rest * t * (p2 - p1) + 3 * t * t * (p3 - p2);
    }
}
