namespace HollowHunt;

static class Passing
{
    const float Step = 1.5f;

    /// <summary>How many metres from somebody a way leads past him; only so much of it counts.</summary>
    public static float DistanceTo(this NavPath way, Vector3 somebody, float ahead = float.PositiveInfinity)
    {
        float least = float.PositiveInfinity, gone = 0;
        for (int i = 1; i < way.Count && gone < ahead; i++)
        {
            float length = Vector3.Distance(way[i - 1], way[i]);
            for (float at = MathF.Min(Step, length); at <= length && gone + at < ahead; at += Step)
                least = MathF.Min(least, Vector3.Distance(Vector3.Lerp(way[i - 1], way[i], at / length), somebody));
            gone += length;
        }
        return least;
    }

    /// <summary>So many metres along it, or its end.</summary>
    public static Vector3 At(this NavPath way, float metres)
    {
        for (int i = 1; i < way.Count; i++)
        {
            float length = Vector3.Distance(way[i - 1], way[i]);
            if (metres < length) return Vector3.Lerp(way[i - 1], way[i], metres / length);
            metres -= length;
        }
        return way[way.Count - 1];
    }
}
