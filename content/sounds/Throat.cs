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

    /// <summary>What it hums to itself while it has found nobody, written as a <see cref="Song"/>: A is its own pitch. Without one it only breathes.</summary>
    public string Hums { get; init; } = "";
    /// <summary>Seconds for each note of that.</summary>
    public float Beat { get; init; } = .4f;

    /// <summary>To an ear beside it, in LUFS: no throat is louder than another.</summary>
    const float Calm = -15, Running = -13, Calling = -12, Screaming = -8;

    Sound idle, notice, chase, scream;

    /// <summary>Breathing that never stops; heard before the creature is seen.</summary>
    public Sound Idle => idle ??= new("breath", () => (Hums == "" ? Breathe() : Hum()).Samples);
    /// <summary>It has noticed something.</summary>
    public Sound Notice => notice ??= new("notice", () => Call(1.1f, t => .8f + .5f * MathF.Sin(t * 2.6f), .7f).Samples);
    /// <summary>It runs.</summary>
    public Sound Chase => chase ??= new("chase", () => Pant().Samples);
    /// <summary>It has got you.</summary>
    public Sound Scream => scream ??= new("scream", () => Shriek().Samples);

    // a large chest takes its time
    Wave Breathe()
    {
        float half = 1.1f + 1.2f * Length;
        var air = Wave.Noise(half * 2, Seed).Band(t => (t < half ? 900 : 520) / Length, 1.4f)
            .Shape(t => Hump(t, .08f * half, .7f * half) * .6f + Hump(t, half, .9f * half));
        var tone = Voice(half * 2, t => .55f + .04f * MathF.Sin(t * 5), .35f).Shape(t => Hump(t, half, .85f * half) * (1 - Breath));
        return air.Louder(.5f + Breath).With(tone, .8f).With(Bubbles(half * 2, 3), Wet).Seamless(.3f).Loud(Calm);
    }

    /// <summary>The tune, and then it draws breath.</summary>
    Wave Hum()
    {
        const float inhales = 1.3f;
        var notes = Song.Notes(Hums);
        float length = notes.Sum(n => n.Beats) * Beat;
        float[] hertz = new float[(int)(length * Sound.Rate) + 1], loud = new float[hertz.Length];
        float at = 0, pitch = 1;
        foreach (var (note, beats) in notes)
        {
            float seconds = beats * Beat;
            if (note > 0) pitch = note / 440;
            for (int i = (int)(at * Sound.Rate), end = Math.Min(hertz.Length, (int)((at + seconds) * Sound.Rate) + 1); i < end; i++)
            {
                float t = i / (float)Sound.Rate - at;
                hertz[i] = pitch * (1 + .012f * MathF.Sin(t * 32) * MathF.Min(1, t));
                loud[i] = note > 0 ? MathF.Min(1, t * 12) * MathF.Min(1, (seconds - t) * 9) : 0;
            }
            at += seconds;
        }
        int Moment(float t) => Math.Min((int)(t * Sound.Rate), hertz.Length - 1);
        var tone = Voice(length, t => hertz[Moment(t)], .2f).With(Wave.Noise(length, Seed).Band(700 / Length, 1.4f), Breath).Shape(t => loud[Moment(t)]);
        var air = Wave.Noise(inhales, Seed).Band(1000 / Length, 1.4f).Shape(t => Hump(t, .2f, 1));
        return tone.With(air, .3f + Breath * .4f, length).With(Bubbles(length, 2), Wet * .5f).Seamless(.1f).Loud(Calm);
    }

    Wave Pant()
    {
        float beat = .3f + .28f * Length, length = 4 * beat;
        var air = Wave.Noise(length, Seed + 3).Band(t => (t / beat % 1 < .45f ? 1300 : 800) / Length, 1.6f)
            .Shape(t => Hump(t % beat, 0, .42f * beat) * .7f + Hump(t % beat, .47f * beat, .5f * beat));
        var growl = Voice(length, t => .9f + .25f * Hump(t % beat, .42f * beat, .58f * beat), .8f).Shape(t => .25f + Hump(t % beat, .42f * beat, .58f * beat));
        return air.With(growl, 1.2f - Breath * .6f).With(Bubbles(length, 9), Wet).Drive(1.2f).Seamless(.08f).Loud(Running);
    }

    Wave Call(float length, Func<float, float> glide, float open) =>
        Voice(length, glide, open).Swell(.08f, .5f).With(Wave.Noise(length, Seed + 7).Band(1100 / Length, 1.2f).Swell(.05f, .6f), Breath * .6f)
            .InRoom(.12f, .5f).Loud(Calling);

    Wave Shriek()
    {
        const float length = 1.7f;
        var voice = Voice(length, t => 2.2f + 2.4f * MathF.Min(1, t * 7) - .9f * t, 1).Swell(.02f, .35f);
        var tear = Wave.Noise(length, Seed + 11).Band(t => (2600 - 700 * t) / MathF.Sqrt(Length), 1.1f).Swell(.005f, .5f);
        var blow = Wave.Tone(length, t => 90 * MathF.Exp(-t * 6) + 32).Struck(1.1f);
        // what the ear can't ignore lies between two and four thousand hertz
        var edge = Wave.Silence(length).With(voice).Drive(6).Band(2900, 1.2f);
        return voice.Drive(2).High(180).With(edge, 1.3f).With(tear, .35f).With(blow, .5f).Drive(1.5f).InRoom(.1f, .7f).Loud(Screaming);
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
