namespace Engine;

/// <summary>Keeps a sound within full scale, as loud and as bright as it was: else each of its peaks would turn down whatever is heard beside it.</summary>
static class FullScale
{
    /// <summary>From where on a sample gives way.</summary>
    const float Free = .6f;

    /// <summary>Hertz from which on a sound is bright, and how near the deep part of it comes to each sample.</summary>
    const float Bright = 2000;
    static readonly float follows = 1 - MathF.Exp(-MathF.Tau * Bright / Sound.Rate);

    /// <summary>Decibels that nobody misses, and how often what is lost is given back: each time less is.</summary>
    const float Unheard = .1f;
    const int Rounds = 12;

    public static float[] Keep(float[] samples, int channels)
    {
        if (!samples.AsSpan().ContainsAnyExceptInRange(-1, 1)) return samples;

        float loud = LoudnessMeter.Of(samples, channels), bright = LoudnessMeter.Of(samples, channels, above: Bright), louder = 1, brighter = 1;
        for (int round = 0; ; round++)
        {
            var kept = Press(samples, channels, louder, brighter);
            float lost = loud - LoudnessMeter.Of(kept, channels), dulled = bright - LoudnessMeter.Of(kept, channels, above: Bright);
            if (round == Rounds || lost < Unheard && dulled < Unheard) return kept;

            louder *= Times(lost);
            brighter = MathF.Max(brighter * Times(dulled - lost), 1);
        }
    }

    static float Times(float decibels) => MathF.Pow(10, decibels / 20);

    static float[] Press(float[] samples, int channels, float louder, float brighter)
    {
        float[] pressed = new float[samples.Length], deep = new float[channels];
        for (int i = 0; i < samples.Length; i++)
        {
            ref float below = ref deep[i % channels];
            below += (samples[i] - below) * follows;
            pressed[i] = Press((below + (samples[i] - below) * brighter) * louder);
        }
        return pressed;
    }

    static float Press(float sample)
    {
        const float rest = Limiter.Most - Free;
        float over = MathF.Abs(sample) - Free;
        return over <= 0 ? sample : MathF.CopySign(Free + rest * MathF.Tanh(over / rest), sample);
    }
}
