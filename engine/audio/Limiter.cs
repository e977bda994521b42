namespace Engine;

/// <summary>Turns down what would be too loud for a loudspeaker, just before it comes, so that nothing is ever bent.</summary>
sealed class Limiter(int length)
{
    public const float Most = .97f;

    /// <summary>How much louder it may become again with each block.</summary>
    const float Recovers = 1.02f;

    readonly float[] waiting = new float[length];
    float loudness = 1, allowed = 1;

    /// <summary>Takes a block and gives the one before it.</summary>
    public void Pass(Span<float> block)
    {
        float peak = 0;
        foreach (float sample in block) peak = MathF.Max(peak, MathF.Abs(sample));
        float next = peak > Most ? Most / peak : 1, from = loudness;
        loudness = MathF.Min(MathF.Min(allowed, next), loudness * Recovers);
        allowed = next;

        float step = (loudness - from) / (length / 2);
        for (int i = 0; i < length; i += 2)
        {
            from += step;
            (block[i], waiting[i]) = (waiting[i] * from, block[i]);
            (block[i + 1], waiting[i + 1]) = (waiting[i + 1] * from, block[i + 1]);
        }
    }
}
