namespace Engine;

/// <summary>A value over time, smooth through its points; constant before the first and after the last.</summary>
public class Curve(params (float Time, float Value)[] points)
{
    public (float Time, float Value)[] Points = points;

    public Curve() : this((0, 0), (1, 1)) { }

    public float Length => Points.Length == 0 ? 0 : Points[^1].Time;

    public float At(float time)
    {
        if (Points.Length == 0) return 0;
        if (time <= Points[0].Time) return Points[0].Value;
        if (time >= Points[^1].Time) return Points[^1].Value;

        int i = 1;
        while (Points[i].Time < time) i++;
        var (t0, v0) = Points[i - 1];
        var (t1, v1) = Points[i];
        float length = t1 - t0, s = (time - t0) / length;
        float m0 = Slope(i - 1) * length, m1 = Slope(i) * length;
        float s2 = s * s, s3 = s2 * s;
        return (2 * s3 - 3 * s2 + 1) * v0 + (s3 - 2 * s2 + s) * m0 + (3 * s2 - 2 * s3) * v1 + (s3 - s2) * m1;
    }

    // flat at the ends and at turning points, so that the curve never overshoots a point
    float Slope(int i)
    {
        if (i == 0 || i == Points.Length - 1) return Points.Length == 2 ? Rise(1) : 0;

        float before = Rise(i), after = Rise(i + 1);
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    /// <summary>Up to this point; 0 where two have the same time.</summary>
    float Rise(int i) => Points[i].Time > Points[i - 1].Time ? (Points[i].Value - Points[i - 1].Value) / (Points[i].Time - Points[i - 1].Time) : 0;
}
