namespace Engine;

/// <summary>Swell that rolls over a surface in four trains, the same here as in the shaders.</summary>
public static class Waves
{
    // the way each train goes, its length and its height, as shares of the whole; world.vert has the same
    static readonly (Vector2 Way, float Length, float Height)[] trains =
        [(new(.8f, .6f), 1, .45f), (new(-.6f, .8f), .62f, .28f), (new(.2f, -.98f), .37f, .17f), (new(-.95f, -.31f), .23f, .1f)];

    /// <param name="height">From the deepest trough to the highest crest, in metres.</param>
    /// <param name="slope">How much it rises along X and along Z.</param>
    public static float At(Vector2 place, float time, float height, float length, out Vector2 slope)
    {
        (float sum, slope) = (0, default);
        foreach (var train in trains)
        {
            // long waves run faster, as on deep water
            float number = MathF.Tau / (MathF.Max(length, .1f) * train.Length),
                phase = Vector2.Dot(train.Way, place) * number - MathF.Sqrt(9.81f * number) * time;
            var (sin, cos) = MathF.SinCos(phase);
            sum += sin * train.Height * height / 2;
            slope += train.Way * (cos * number * train.Height * height / 2);
        }
        return sum;
    }
}
