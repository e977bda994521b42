namespace Engine;

/// <summary>The ring of a room: four delay lines that feed each other.</summary>
sealed class Echo
{
    static readonly int[] lengths = [1433, 1867, 2399, 3011];

    readonly float[][] lines = [.. lengths.Select(l => new float[l])];
    readonly int[] at = new int[4];
    readonly float[] dull = new float[4];

    /// <summary>Adds the ring to a block of left and right samples in turns.</summary>
    public void Add(Span<float> block, float share, float seconds)
    {
        if (share <= 0) return;

        Span<float> keep = stackalloc float[4];
        // each line loses so much on its way that all have faded by 60 dB after the same time
        for (int i = 0; i < 4; i++) keep[i] = MathF.Pow(.001f, lengths[i] / (MathF.Max(seconds, .05f) * Sound.Rate));

        for (int i = 0; i < block.Length; i += 2)
        {
            float a = lines[0][at[0]], b = lines[1][at[1]], c = lines[2][at[2]], d = lines[3][at[3]];
            float left = block[i], right = block[i + 1];
            block[i] += (a + c) * share;
            block[i + 1] += (b + d) * share;

            Write(0, left + (a + b + c + d) * .5f * keep[0]);
            Write(1, right + (a - b + c - d) * .5f * keep[1]);
            Write(2, left + (a + b - c - d) * .5f * keep[2]);
            Write(3, right + (a - b - c + d) * .5f * keep[3]);
        }
    }

    void Write(int line, float value)
    {
        // air and walls swallow high tones first
        dull[line] += (value - dull[line]) * .55f;
        // far below hearing, numbers this small only cost time
        lines[line][at[line]] = MathF.Abs(dull[line]) < 1e-9f ? 0 : dull[line];
        if (++at[line] == lines[line].Length) at[line] = 0;
    }
}
