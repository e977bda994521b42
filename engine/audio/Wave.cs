using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>A sound in the making: every operation changes the wave and hands it on, so that a recipe reads from left to right.</summary>
/// <example><code>Wave.Noise(1.2f).Band(t => 400 + 300 * t, 4).Shape(t => 1 - t).Normalized(.8f).ToSound("gust")</code></example>
public sealed class Wave
{
    public float[] Samples { get; private set; }

    Wave(float[] samples) => Samples = samples;

    public float Seconds => Samples.Length / (float)Sound.Rate;

    public static Wave Silence(float seconds) => new(new float[(int)(seconds * Sound.Rate)]);

    /// <summary>A value for each moment; time in seconds.</summary>
    public static Wave From(float seconds, Func<float, float> value) => Silence(seconds).Each((_, t) => value(t));

    /// <summary>White noise, the same for the same seed.</summary>
    public static Wave Noise(float seconds, int seed = 1)
    {
        uint state = (uint)seed * 2654435761u | 1;
        return Silence(seconds).Each((_, _) =>
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            return state / 2147483648f - 1;
        });
    }

    /// <summary>A tone whose pitch may glide; the form goes from 0 to 1 and back to 0 once a period.</summary>
    public static Wave Tone(float seconds, Func<float, float> hertz, Func<float, float> form = null)
    {
        form ??= Sine;
        double phase = 0;
        return Silence(seconds).Each((_, t) =>
        {
            phase += hertz(t) / Sound.Rate;
            phase -= Math.Floor(phase);
            return form((float)phase);
        });
    }

    public static Wave Tone(float seconds, float hertz, Func<float, float> form = null) => Tone(seconds, _ => hertz, form);

    /// <summary>Without any overtone. No ear tells it from the true sine, which takes longer.</summary>
    static float Sine(float phase)
    {
        float x = phase - .5f, square = x * x;
        return x * (-6.28318282f + square * (41.3414214f + square * (-81.5961838f + square * (76.5801f + square * (-41.205393f + square * 12.2712596f)))));
    }

    /// <summary>Forms for tones: buzzing, and hollow.</summary>
    public static float Saw(float phase) => 1 - 2 * phase;
    public static float Triangle(float phase) => 1 - 4 * MathF.Abs(phase - .5f);

    /// <summary>A new value from the old one and the time.</summary>
    public Wave Each(Func<float, float, float> change)
    {
        for (int i = 0; i < Samples.Length; i++) Samples[i] = change(Samples[i], i / (float)Sound.Rate);
        return this;
    }

    /// <summary>Loudness over time.</summary>
    public Wave Shape(Func<float, float> loudness) => Each((s, t) => s * loudness(t));

    /// <summary>Swells up, holds and fades; the hold fills what the others leave.</summary>
    public Wave Swell(float rise, float fall)
    {
        float end = Seconds;
        return Shape(t => MathF.Min(1, t / MathF.Max(rise, 1e-4f)) * MathF.Min(1, (end - t) / MathF.Max(fall, 1e-4f)));
    }

    /// <summary>Struck: at once there, then fading by 60 dB over the time given.</summary>
    public Wave Struck(float ring)
    {
        double loud = 1, keeps = Math.Pow(.001, 1 / (double)ring / Sound.Rate);
        for (int i = 0; i < Samples.Length; i++, loud *= keeps) Samples[i] *= MathF.Min(1, i * (800f / Sound.Rate)) * (float)loud;
        return this;
    }

    public Wave Louder(float by)
    {
        foreach (ref float sample in Samples.AsSpan()) sample *= by;
        return this;
    }

    public Wave Low(float hertz) => Low(_ => hertz);
    public Wave Low(Func<float, float> hertz) => Filter(hertz, .707f, Passed.Low);

    public Wave High(float hertz) => Filter(_ => hertz, .707f, Passed.High);

    /// <summary>Lets a band through; the sharper, the more it sings.</summary>
    public Wave Band(float hertz, float sharpness) => Band(_ => hertz, sharpness);
    public Wave Band(Func<float, float> hertz, float sharpness) => Filter(hertz, sharpness, Passed.Band);

    /// <summary>Presses the wave against a soft wall: rougher and louder.</summary>
    public Wave Drive(float by) => Each((s, _) => MathF.Tanh(s * by));

    /// <summary>Adds another wave from a moment on, longer if need be.</summary>
    public Wave With(Wave other, float loudness = 1, float at = 0)
    {
        int from = (int)(at * Sound.Rate);
        if (from + other.Samples.Length > Samples.Length)
        {
            float[] longer = new float[from + other.Samples.Length];
            Samples.CopyTo(longer, 0);
            Samples = longer;
        }
        Span<float> to = Samples.AsSpan(from, other.Samples.Length), added = other.Samples;
        int n = 0;
        for (; n <= to.Length - 4; n += 4) (Vector128.Create<float>(to[n..]) + Vector128.Create<float>(added[n..]) * loudness).CopyTo(to[n..]);
        for (; n < to.Length; n++) to[n] += added[n] * loudness;
        return this;
    }

    /// <summary>Only its beginning.</summary>
    public Wave First(float seconds)
    {
        Samples = Samples[..Math.Min(Samples.Length, (int)(seconds * Sound.Rate))];
        return Swell(0, .05f);
    }

    /// <summary>Its end comes first.</summary>
    public Wave Reversed()
    {
        Array.Reverse(Samples);
        return this;
    }

    /// <summary>The ring of a room, with its tail.</summary>
    public Wave InRoom(float share, float seconds)
    {
        int length = Samples.Length + (int)(seconds * Sound.Rate);
        float[] all = new float[(length + Voice.Part - 1) / Voice.Part * Voice.Part], ring = new float[all.Length], other = new float[Voice.Part];
        Samples.CopyTo(all, 0);
        Echo room = new();
        for (int i = 0; i < all.Length; i += Voice.Part) room.Add(all.AsSpan(i, Voice.Part), ring.AsSpan(i), other, seconds);
        for (int i = 0; i < length; i++) all[i] += ring[i] * share;
        Samples = all[..length];
        return this;
    }

    /// <summary>Ends fade into the beginning, so that a loop has no seam; shorter by the fade.</summary>
    public Wave Seamless(float fade)
    {
        int over = Math.Min((int)(fade * Sound.Rate), Samples.Length / 2), length = Samples.Length - over;
        float[] loop = Samples[..length];
        for (int i = 0; i < over; i++)
        {
            float share = i / (float)over;
            loop[i] = Samples[i] * MathF.Sqrt(share) + Samples[length + i] * MathF.Sqrt(1 - share);
        }
        Samples = loop;
        return this;
    }

    /// <summary>A loop of this length; what sounds on after its end does so in the next round.</summary>
    public Wave Round(float seconds)
    {
        float[] loop = new float[(int)MathF.Round(seconds * Sound.Rate)];
        for (int i = 0; i < Samples.Length; i++) loop[i % loop.Length] += Samples[i];
        Samples = loop;
        return this;
    }

    /// <summary>As loud as this at its loudest, without any constant part.</summary>
    public Wave Normalized(float peak = .9f)
    {
        if (Samples.Length == 0) return this;

        float most = Centred().Farthest;
        return most < 1e-9f ? this : Louder(peak / most);
    }

    /// <summary>The most that a sample of a short sound may be.</summary>
    const float Short = .7f;

    /// <summary>As loud as this to an ear at its loudest moment, in LUFS, without any constant part.</summary>
    /// <param name="length">Seconds of that moment.</param>
    public Wave Loud(float lufs, float length = .4f)
    {
        if (Samples.Length == 0) return this;

        Centred();
        if (LoudnessMeter.Of(Samples, 1, length) is not (> LoudnessMeter.Silence and var now)) return this;

        // what is over before an ear has measured it would else be far too loud
        float by = MathF.Pow(10, (lufs - now) / 20), peak = Farthest;
        return Louder(Seconds < length ? MathF.Min(by, Short / peak) : by);
    }

    public Sound ToSound(string name) => new(name, Samples);

    /// <summary>Without its constant part.</summary>
    Wave Centred()
    {
        float middle = Samples.Average();
        foreach (ref float sample in Samples.AsSpan()) sample -= middle;
        return this;
    }

    /// <summary>How far its farthest sample is from rest.</summary>
    float Farthest
    {
        get
        {
            float most = 0;
            foreach (float sample in Samples)
                if (MathF.Abs(sample) > most) most = MathF.Abs(sample);
            return most;
        }
    }

    enum Passed { Low, Band, High }

    // a state-variable filter that stays calm while its pitch is moved
    Wave Filter(Func<float, float> hertz, float sharpness, Passed passed)
    {
        double first = 0, second = 0, k = 1 / sharpness;
        for (int from = 0; from < Samples.Length; from += 16)
        {
            double g = MathF.Tan(MathF.PI * Math.Clamp(hertz(from / (float)Sound.Rate), 10, Sound.Rate * .45f) / Sound.Rate);
            Mix high = new Mix(1, -g - k, -1) * (1 / (1 + g * (g + k))), band = high * g + new Mix(0, 1, 0), low = band * g + new Mix(0, 0, 1),
                heard = passed switch { Passed.Low => low, Passed.High => high, _ => band * k }, one = high * g + band, two = band * g + low;
            foreach (ref float sample in Samples.AsSpan(from, Math.Min(16, Samples.Length - from)))
            {
                double now = sample;
                sample = (float)heard.Of(now, first, second);
                (first, second) = (one.Of(now, first, second), two.Of(now, first, second));
            }
        }
        return this;
    }

    /// <summary>What a filter makes of a sample and of the two numbers that it has kept.</summary>
    /// <remarks>With all that is the same for many samples made ahead, none waits long for the one before.</remarks>
    readonly record struct Mix(double Sample, double First, double Second)
    {
        public static Mix operator *(Mix mix, double by) => new(mix.Sample * by, mix.First * by, mix.Second * by);
        public static Mix operator +(Mix a, Mix b) => new(a.Sample + b.Sample, a.First + b.First, a.Second + b.Second);

        public double Of(double sample, double first, double second) => Sample * sample + First * first + Second * second;
    }
}
