namespace Engine;

/// <summary>A band behind whatever moves, that fades after some seconds.</summary>
public sealed class TrailRenderer : FlatRenderer
{
    /// <summary>Seconds that a part of the trail stays.</summary>
    public float Time = 1;
    public float StartWidth = .1f, EndWidth;
    public Color StartColor = Color.White, EndColor = Color.White.WithAlpha(0);
    /// <summary>The trail grows only after so many metres.</summary>
    public float LeastStep = .05f;
    /// <summary>Whether movement still adds to it.</summary>
    public bool Emitting = true;

    // the oldest first; the last one is where the object is
    readonly List<(Vector3 Place, float Since)> points = [];

    public override Box Bounds
    {
        get
        {
            Box box = new(Transform.Position, Transform.Position);
            foreach (var (place, _) in points) box = box.With(place);
            return box.Grown(MathF.Max(StartWidth, EndWidth) / 2);
        }
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    protected override void OnAfterFrame()
    {
        float now = Engine.Time.Now;
        int old = 0;
        while (old < points.Count && now - points[old].Since > Time) old++;
        points.RemoveRange(0, old);
        if (!Emitting) return;

        var here = Transform.Position;
        if (points.Count < 2 || Vector3.DistanceSquared(points[^2].Place, here) >= LeastStep * LeastStep) points.Add((here, now));
        else points[^1] = (here, now);
    }

    public void Clear() => points.Clear();

    internal override void Paint(FlatShapes shapes, Vector3 eye) => shapes.AddBand(points.Count, false, eye, at ??= At);

    Func<int, (Vector3, float, Color, float)> at;

    (Vector3, float, Color, float) At(int i)
    {
        float age = Time <= 0 ? 1 : Math.Clamp((Engine.Time.Now - points[i].Since) / Time, 0, 1);
        return (points[i].Place, StartWidth + (EndWidth - StartWidth) * age, Color.Lerp(StartColor, EndColor, age), age);
    }
}
