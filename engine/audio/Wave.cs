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
        form ??= static phase => MathF.Sin(phase * MathF.Tau);
        double phase = 0;
        return Silence(seconds).Each((_, t) =>
        {
            phase += hertz(t) / Sound.Rate;
            phase -= Math.Floor(phase);
            return form((float)phase);
        });
    }

    public static Wave Tone(float seconds, float hertz, Func<float, float> form = null) => Tone(seconds, _ => hertz, form);

    /// <summary>Forms for tones: buzzing, hollow, and the pulse of vocal cords.</summary>
    public static float Saw(float phase) => 1 - 2 * phase;
    public static float Triangle(float phase) => 1 - 4 * MathF.Abs(phase - .5f);
    public static float Glottis(float phase) => phase < .6f ? MathF.Sin(phase / .6f * MathF.PI) * 1.3f - .5f : -.5f;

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
    public Wave Struck(float ring) => Shape(t => MathF.Min(1, t * 800) * MathF.Pow(.001f, t / ring));

    public Wave Louder(float by) => Each((s, _) => s * by);

    public Wave Low(float hertz) => Low(_ => hertz);
    public Wave Low(Func<float, float> hertz) => Filter(hertz, .707f, static (low, _, _) => low);

    public Wave High(float hertz) => Filter(_ => hertz, .707f, static (_, _, high) => high);

    /// <summary>Lets a band through; the sharper, the more it sings.</summary>
    public Wave Band(float hertz, float sharpness) => Band(_ => hertz, sharpness);
    public Wave Band(Func<float, float> hertz, float sharpness) => Filter(hertz, sharpness, static (_, band, _) => band);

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
        for (int i = 0; i < other.Samples.Length; i++) Samples[from + i] += other.Samples[i] * loudness;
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

        float middle = Samples.Average(), most = Samples.Max(s => MathF.Abs(s - middle));
        return most < 1e-9f ? this : Each((s, _) => (s - middle) * peak / most);
    }

    /// <summary>The most that a sample of a short sound may be.</summary>
    const float Short = .7f;

    /// <summary>As loud as this to an ear at its loudest moment, in LUFS, without any constant part.</summary>
    /// <param name="length">Seconds of that moment.</param>
    public Wave Loud(float lufs, float length = .4f)
    {
        if (Samples.Length == 0) return this;

        float middle = Samples.Average();
        Each((s, _) => s - middle);
        if (LoudnessMeter.Of(Samples, 1, length) is not (> LoudnessMeter.Silence and var now)) return this;

        // what is over before an ear has measured it would else be far too loud
        float by = MathF.Pow(10, (lufs - now) / 20), peak = Samples.Max(MathF.Abs);
        return Louder(Seconds < length ? MathF.Min(by, Short / peak) : by);
    }

    public Sound ToSound(string name) => new(name, Samples);

    // a state-variable filter that stays calm while its pitch is moved
    Wave Filter(Func<float, float> hertz, float sharpness, Func<float, float, float, float> take)
    {
        float first = 0, second = 0, g = 0, k = 1 / sharpness;
        for (int i = 0; i < Samples.Length; i++)
        {
            if (i % 16 == 0) g = MathF.Tan(MathF.PI * Math.Clamp(hertz(i / (float)Sound.Rate), 10, Sound.Rate * .45f) / Sound.Rate);
            float high = (Samples[i] - first * (k + g) - second) / (1 + g * (g + k));
            float band = high * g + first, low = band * g + second;
            first = high * g + band;
            second = band * g + low;
            Samples[i] = take(low, band * k, high);
        }
        return this;
    }
}
