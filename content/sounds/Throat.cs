namespace HollowHunt;

/// <summary>What a creature's throat is like; all its sounds are made from this.</summary>
public sealed class Throat : DataAsset
{
    /// <summary>Hertz of the calm voice: 40 is a cellar, 400 a child.</summary>
    public float Pitch { get; init; } = 90;
    /// <summary>Length against a human's: 2 belongs to something large, 0.6 to something small.</summary>
    public float Length { get; init; } = 1;
    /// <summary>From a clear tone at 0 to gravel at 1.</summary>
    public float Rough { get; init; } = .4f;
    /// <summary>Air beside the tone; at 1 it only whispers.</summary>
    public float Breath { get; init; } = .4f;
    /// <summary>Clicks and bubbles.</summary>
    public float Wet { get; init; } = .2f;
    /// <summary>A second, slightly wrong voice that sings along, as a factor of the pitch; 0 for none.</summary>
    public float Second { get; init; }
    public int Seed { get; init; } = 1;

    Sound idle, notice, chase, scream;

    /// <summary>Breathing that never stops; heard before the creature is seen.</summary>
    public Sound Idle => idle ??= new("breath", () => Breathe().Samples);
    /// <summary>It has noticed something.</summary>
    public Sound Notice => notice ??= new("notice", () => Call(1.1f, t => .8f + .5f * MathF.Sin(t * 2.6f), .7f).Samples);
    /// <summary>It runs.</summary>
    public Sound Chase => chase ??= new("chase", () => Pant().Samples);
    /// <summary>It has got you.</summary>
    public Sound Scream => scream ??= new("scream", () => Shriek().Samples);

    Wave Breathe()
    {
        const float length = 5.2f;
        var air = Wave.Noise(length, Seed).Band(t => (InHale(t) ? 900 : 520) / Length, 1.4f)
            .Shape(t => InHale(t) ? Hump(t, .2f, 1.7f) * .6f : Hump(t, 2.3f, 2.4f));
        var tone = Voice(length, t => .55f + .04f * MathF.Sin(t * 5), .35f).Shape(t => Hump(t, 2.3f, 2.2f) * (1 - Breath));
        return air.Louder(.5f + Breath).With(tone, .8f).With(Bubbles(length, 3), Wet).Seamless(.3f).Normalized(.7f);

        static bool InHale(float t) => t < 2;
    }

    Wave Pant()
    {
        const float length = 2.4f, beat = .6f;
        var air = Wave.Noise(length, Seed + 3).Band(t => (t / beat % 1 < .45f ? 1300 : 800) / Length, 1.6f)
            .Shape(t => Hump(t % beat, 0, .25f) * .7f + Hump(t % beat, .28f, .3f));
        var growl = Voice(length, t => .9f + .25f * Hump(t % beat, .25f, .35f), .8f).Shape(t => .25f + Hump(t % beat, .25f, .35f));
        return air.With(growl, 1.2f - Breath * .6f).With(Bubbles(length, 9), Wet).Seamless(.08f).Normalized(.85f);
    }

    Wave Call(float length, Func<float, float> glide, float open) =>
        Voice(length, glide, open).Swell(.08f, .5f).With(Wave.Noise(length, Seed + 7).Band(1100 / Length, 1.2f).Swell(.05f, .6f), Breath * .6f)
            .InRoom(.12f, .5f).Normalized(.85f);

    Wave Shriek()
    {
        const float length = 1.7f;
        var voice = Voice(length, t => 2.2f + 2.4f * MathF.Min(1, t * 7) - .9f * t, 1).Swell(.02f, .35f);
        var tear = Wave.Noise(length, Seed + 11).Band(t => (2600 - 700 * t) / MathF.Sqrt(Length), 1.1f).Swell(.005f, .5f);
        var blow = Wave.Tone(length, t => 90 * MathF.Exp(-t * 6) + 32).Struck(1.1f);
        // what the ear can't ignore lies between two and four thousand hertz
        var edge = Wave.Silence(length).With(voice).Drive(6).Band(2900, 1.2f);
        return voice.Drive(2).High(180).With(edge, 1.3f).With(tear, .35f).With(blow, .5f).Drive(1.5f).InRoom(.1f, .7f).Normalized(.98f);
    }

    /// <summary>Vocal cords through a throat whose mouth opens from 0 to 1.</summary>
    Wave Voice(float length, Func<float, float> glide, float open)
    {
        var cords = Cords(length, t => Pitch * glide(t), Seed);
        if (Second > 0) cords.With(Cords(length, t => Pitch * Second * glide(t) * (1 + .01f * MathF.Sin(t * 11)), Seed + 5), .7f);

        float[] formants = [320 + 480 * open, 900 + 500 * open, 2500, 3400];
        float[] loud = [1, .6f, .35f, .2f];
        var result = Wave.Silence(length);
        for (int i = 0; i < formants.Length; i++)
        {
            float at = formants[i] / Length, wander = .06f * at;
            int own = i;
            result.With(Wave.Silence(length).With(cords).Band(t => at + wander * MathF.Sin(t * (1.7f + own) + Seed), 5 + i), loud[i]);
        }
        return result.Drive(1 + Rough * 3).Normalized(1);
    }

    // no throat holds its pitch: every pulse is a little early or late, weak or strong
    Wave Cords(float length, Func<float, float> hertz, int seed)
    {
        Random chance = new(seed);
        float phase = 1, off = 1, strength = 1, drift = 0;
        return Wave.From(length, t =>
        {
            if (phase >= 1)
            {
                phase -= 1;
                drift = drift * .9f + Lot() * .012f;
                off = 1 + drift + Lot() * .1f * Rough;
                strength = 1 - Rough * .8f * MathF.Abs(Lot());
            }
            phase += hertz(t) * off / Sound.Rate;
            return Wave.Glottis(phase) * strength;
        });

        float Lot() => (float)chance.NextDouble() * 2 - 1;
    }

    Wave Bubbles(float length, float perSecond)
    {
        Random chance = new(Seed + 13);
        var all = Wave.Silence(length);
        for (int i = 0; i < length * perSecond; i++)
        {
            float from = 250 + 900 * (float)chance.NextDouble(), up = 1 + 2 * (float)chance.NextDouble();
            all.With(Wave.Tone(.05f, t => from * (1 + up * t * 12)).Struck(.05f), .5f, (float)chance.NextDouble() * (length - .1f));
        }
        return all;
    }

    static float Hump(float t, float from, float length) =>
        t <= from || t >= from + length ? 0 : MathF.Pow(MathF.Sin((t - from) / length * MathF.PI), 1.5f);
}
