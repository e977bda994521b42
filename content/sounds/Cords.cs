namespace HollowHunt;

/// <summary>Voices: cords that never hold still, the mouth before them, and the air beside them.</summary>
public static class Cords
{
    /// <param name="hertz">The pitch at each moment.</param>
    /// <param name="rough">0 is a clear tone; from .3 on every second pulse is weaker and late, which tears it; at 1 no pulse is like another.</param>
    public static Wave Sing(float seconds, Func<float, float> hertz, Func<float, float> rough, int seed)
    {
        Random chance = new(seed);
        float phase = 1, off = 1, strength = 1, drift = 0;
        bool second = false;
        return Wave.From(seconds, t =>
        {
            if (phase >= 1)
            {
                phase -= 1;
                second = !second;
                float torn = Math.Clamp(rough(t), 0, 1), limp = MathF.Min(1, torn * 1.6f) * (second ? 1 : -1);
                drift = drift * .9f + Lot() * .01f;
                off = MathF.Max(.4f, 1 + drift + .09f * limp + Lot() * (.015f + .28f * torn * torn * torn));
                strength = 1 - (second ? .55f * MathF.Min(1, torn * 1.6f) : 0) - .5f * torn * MathF.Abs(Lot());
            }
            phase += hertz(t) * off / Sound.Rate;
            return Pulse(phase) * strength;
        });

        float Lot() => (float)chance.NextDouble() * 2 - 1;
    }

    /// <summary>Lets a voice out through a mouth.</summary>
    /// <param name="open">From 0, a hum, to 1, a scream.</param>
    /// <param name="front">Where the tongue is: 0 says "o", 1 says "i".</param>
    /// <param name="length">Against a human's throat.</param>
    public static Wave Through(this Wave voice, Func<float, float> open, Func<float, float> front, float length = 1)
    {
        var all = Wave.Silence(voice.Seconds);
        (Func<float, float> Hertz, float Sharp, float Loud)[] tones =
        [
            (t => 280 + 620 * open(t), 5, 1), (t => 750 + 450 * open(t) + 1100 * front(t), 7, .8f), (t => 2500 + 300 * front(t), 8, .65f),
            (_ => 3500, 9, .6f), (_ => 4700, 8, .45f), (_ => 6800, 4, .4f),
        ];
        foreach (var (hertz, sharp, loud) in tones) all.With(voice.Copy().Band(t => hertz(t) / length, sharp), loud);
        return all;
    }

    /// <summary>Breath that hisses past the same mouth.</summary>
    public static Wave Air(float seconds, Func<float, float> open, Func<float, float> front, int seed, float length = 1) =>
        Wave.Noise(seconds, seed).Through(open, front, length).With(Wave.Noise(seconds, seed + 50).Band(5600 / MathF.Sqrt(length), 1), .25f);

    public static Wave Copy(this Wave wave) => Wave.Silence(wave.Seconds).With(wave);

    /// <summary>How loud something is that is there at once and breaks off: so many times a second it could have risen, and could end.</summary>
    public static float Held(float t, float length, float rises, float ends) => MathF.Min(1, t * rises) * MathF.Min(1, (length - t) * ends);

    /// <summary>A tone that begins and ends like a movement of somebody's chest.</summary>
    public static float Hump(float t, float from, float length) =>
        t <= from || t >= from + length ? 0 : MathF.Pow(MathF.Sin((t - from) / length * MathF.PI), 1.5f);

    // they open slowly and slam shut; the slam is what one hears
    static float Pulse(float phase) => phase switch
    {
        < .42f => .45f * MathF.Sin(phase / .42f * MathF.PI),
        < .58f => -MathF.Sin((phase - .42f) / .16f * MathF.PI / 2),
        < .7f => -.5f * MathF.Exp((.58f - phase) * 30),
        _ => 0
    };
}
