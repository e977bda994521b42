namespace HollowHunt.Bench;

/// <summary>How loud each pitch is in what both ears hear.</summary>
sealed class Spectrum
{
    const int Length = 4096;

    readonly Complex[] part = new Complex[Length];
    readonly double[] energy = new double[Length / 2];
    int count;

    /// <summary>Listens to left and right samples in turns.</summary>
    public Spectrum Add(ReadOnlySpan<float> block)
    {
        for (int i = 0; i + 1 < block.Length; i += 2)
        {
            double fades = .5 - .5 * Math.Cos(Math.Tau * count / Length);
            part[count++] = new(block[i] * fades, block[i + 1] * fades);
            if (count == Length) Take();
        }
        return this;
    }

    /// <summary>In decibels.</summary>
    public float Between(float from, float to)
    {
        double sum = 1e-12;
        for (int i = (int)(from * Length / Sound.Rate); i < to * Length / Sound.Rate; i++) sum += energy[i];
        return (float)(10 * Math.Log10(sum));
    }

    /// <summary>Each third of an octave against the loudest, and nothing below what is heard beside that.</summary>
    public float[] Thirds()
    {
        const float lowest = 125, unheard = -40;
        float[] thirds = [.. Enumerable.Range(0, 19).Select(i => lowest * MathF.Pow(2, i / 3f)).Select(hertz => Between(hertz * .89f, hertz * 1.12f))];
        float most = thirds.Max();
        return [.. thirds.Select(third => MathF.Max(third - most, unheard))];
    }

    void Take()
    {
        count = 0;
        Transform(part);
        // one ear is the real part and the other the imaginary one: both lie in a pitch and its mirror
        for (int i = 1; i < Length / 2; i++) energy[i] += Squared(part[i]) + Squared(part[Length - i]);
    }

    static double Squared(Complex value) => value.Real * value.Real + value.Imaginary * value.Imaginary;

    static void Transform(Span<Complex> all)
    {
        if (all.Length == 1) return;

        int half = all.Length / 2;
        var (even, odd) = (new Complex[half], new Complex[half]);
        for (int i = 0; i < half; i++) (even[i], odd[i]) = (all[2 * i], all[2 * i + 1]);
        Transform(even);
        Transform(odd);
        for (int i = 0; i < half; i++)
        {
            var turned = odd[i] * Complex.FromPolarCoordinates(1, -Math.Tau * i / all.Length);
            (all[i], all[i + half]) = (even[i] + turned, even[i] - turned);
        }
    }
}
