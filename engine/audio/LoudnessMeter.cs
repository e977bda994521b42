using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>How loud something is to an ear, in LUFS: what lies deep counts little, and loudness is a matter of half a second.</summary>
/// <param name="above">Hertz below which nothing counts; 200 is what small loudspeakers leave.</param>
public sealed class LoudnessMeter(float above = 0)
{
    /// <summary>Samples of a part, a tenth of a second long.</summary>
    const int Part = Sound.Rate / 10;

    /// <summary>What an ear doesn't notice any more; and how much fainter than the rest a pause is, which doesn't count.</summary>
    public const float Silence = -70;
    const float Pause = 10;

    readonly Ears ears = new(above);
    readonly List<double> parts = [];
    double energy;
    int count;

    /// <summary>The farthest that a sample was from rest.</summary>
    public float Peak { get; private set; }

    public float Seconds => parts.Count / 10f;

    /// <summary>Of all, without its pauses.</summary>
    public float Whole => Between(0, Seconds);

    /// <summary>Listens to left and right samples in turns.</summary>
    public void Add(ReadOnlySpan<float> block)
    {
        for (int i = 0; i < block.Length; i += 2)
        {
            float most = MathF.Max(MathF.Abs(block[i]), MathF.Abs(block[i + 1]));
            if (most > Peak) Peak = most;
            var heard = ears.Hear(Vector128.Create((double)block[i], block[i + 1]));
            energy += Vector128.Dot(heard, heard);
            if (++count < Part) continue;

            parts.Add(energy / Part);
            (energy, count) = (0, 0);
        }
    }

    /// <summary>The loudest moment.</summary>
    public float Loudest() => LoudestBetween(0, Seconds);

    /// <param name="length">Seconds of the moment.</param>
    public float LoudestBetween(float from, float to, float length = .4f)
    {
        int count = (int)MathF.Round(length * 10), end = Math.Min((int)MathF.Round(to * 10), parts.Count);
        double most = 0;
        for (int i = Math.Max((int)MathF.Round(from * 10), 0); i + count <= end; i++) most = Math.Max(most, Mean(i, count));
        return Level(most);
    }

    /// <summary>Of a stretch between two moments, without its pauses.</summary>
    public float Between(float from, float to)
    {
        int first = (int)MathF.Round(from * 10), end = Math.Min((int)MathF.Round(to * 10), parts.Count);
        List<double> moments = [];
        for (int i = first; i + 4 <= end; i++)
            if (Mean(i, 4) is var moment && Level(moment) > Silence) moments.Add(moment);
        if (moments.Count == 0) return Silence;

        float least = Level(moments.Average()) - Pause;
        return Level(moments.Where(m => Level(m) > least).Average());
    }

    /// <summary>Of a sound's loudest moment, if it is played as it is.</summary>
    /// <param name="length">Seconds of the moment.</param>
    public static float Of(ReadOnlySpan<float> samples, int channels, float length = .4f, float above = 0)
    {
        LoudnessMeter meter = new(above);
        // what is shorter than a moment is followed by silence
        float[] both = new float[Math.Max(samples.Length / channels, (int)(length * Sound.Rate)) * 2 + Part * 2];
        for (int i = 0; i < samples.Length / channels; i++) (both[2 * i], both[2 * i + 1]) = (samples[i * channels], samples[i * channels + channels - 1]);
        meter.Add(both);
        return meter.LoudestBetween(0, meter.Seconds, length);
    }

    double Mean(int first, int length)
    {
        double sum = 0;
        for (int i = first; i < first + length; i++) sum += parts[i];
        return sum / length;
    }

    static float Level(double energy) => (float)(-.691 + 10 * Math.Log10(Math.Max(energy, 1e-12)));

    /// <summary>A head lifts what is high, and an ear loses what is deep.</summary>
    sealed class Ears(float above)
    {
        Filter head = new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, .73248077421585),
            ear = new(1, -2, 1, -1.99004745483398, .99007225036621), first = Filter.High(above, .541), second = Filter.High(above, 1.307);

        public Vector128<double> Hear(Vector128<double> sample)
        {
            sample = ear.Next(head.Next(sample));
            return above > 0 ? second.Next(first.Next(sample)) : sample;
        }
    }

    /// <summary>For left and right at once.</summary>
    struct Filter(double b0, double b1, double b2, double a1, double a2)
    {
        Vector128<double> one, two;

        public static Filter High(double hertz, double sharpness)
        {
            double turn = Math.Tau * hertz / Sound.Rate, cos = Math.Cos(turn), alpha = Math.Sin(turn) / (2 * sharpness), all = 1 + alpha;
            return new((1 + cos) / 2 / all, -(1 + cos) / all, (1 + cos) / 2 / all, -2 * cos / all, (1 - alpha) / all);
        }

        public Vector128<double> Next(Vector128<double> sample)
        {
            var result = b0 * sample + one;
            one = b1 * sample - a1 * result + two;
            two = b2 * sample - a2 * result;
            return result;
        }
    }
}
