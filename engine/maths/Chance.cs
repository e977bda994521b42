namespace Engine;

/// <summary>The lots that the game draws.</summary>
public static class Chance
{
    static Random random = new();

    /// <summary>Makes every following draw repeatable.</summary>
    public static void Seed(int seed) => random = new(seed);

    /// <summary>From the least to below the most; the least when there is nothing between.</summary>
    public static int Range(int least, int below) => below <= least ? least : random.Next(least, below);

    /// <summary>Both ends can be drawn.</summary>
    public static float Range(float least, float most) => least + (most - least) * Share;

    /// <summary>From X to Y.</summary>
    public static float Range(Vector2 ends) => Range(ends.X, ends.Y);

    /// <summary>From 0 to 1, both ends included.</summary>
    public static float Share => random.Next(0, (1 << 24) + 1) / (float)(1 << 24);

    public static T Pick<T>(IReadOnlyList<T> from) => from.Count == 0 ? default : from[random.Next(from.Count)];

    public static Vector3 OnSphere
    {
        get
        {
            float y = Range(-1f, 1f), around = Range(0f, MathF.Tau), r = MathF.Sqrt(MathF.Max(0, 1 - y * y));
            return new(r * MathF.Cos(around), y, r * MathF.Sin(around));
        }
    }

    public static Vector3 InSphere => OnSphere * MathF.Cbrt(Share);

    public static Vector2 InCircle
    {
        get
        {
            float around = Range(0f, MathF.Tau), r = MathF.Sqrt(Share);
            return new(r * MathF.Cos(around), r * MathF.Sin(around));
        }
    }

    public static Quaternion Rotation => Quaternion.Look(OnSphere, OnSphere);
}
