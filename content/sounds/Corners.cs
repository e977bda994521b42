/*
 * Synthesizes the sounds of single spots in a place, from a failing lamp to an untuned organ. Each
 * recipe lays noise, tones and knocks over one another at chosen moments and sets the loudness
 * last, over the whole mix. Where chance decides, it is seeded, so a version comes out alike each
 * time; another order of draws would change it. Most beds are closed with Seamless, while Drip
 * ends in silence.
 */
namespace HollowHunt;

/// <summary>What single things in a place sound like, heard only from near; loops without a seam.</summary>
public static class Corners
{
    const int Versions = 5;

    /// <summary>A lamp that is about to fail; each in its own way.</summary>
    public static readonly Sound Buzz = new("buzz", Versions, i =>
    {
        // Two slow waves are multiplied and squared, so the light hums between .45 and full
        // loudness at uneven moments; i changes the pace of one and the start of the other.
        var all = Wave.Tone(4, 100, Wave.Saw).Band(700 + 260 * i, 2).With(Wave.Tone(4, 200.3f), .12f)
            .Shape(t => .45f + .55f * MathF.Pow(MathF.Abs(MathF.Sin(t * (5 + 1.7f * i)) * MathF.Sin(t * 3.1f + i)), 2)).Normalized(1);
        Random chance = new(i);
        for (int spark = 0; spark < 5 + i; spark++)
            all.With(Wave.Noise(.02f, spark + i * 9).High(2500).Struck(.012f), .3f + .5f * chance.NextSingle(), .2f + 3.4f * chance.NextSingle());
        return all.Seamless(.3f).Loud(-25).Samples;
    });

    /// <summary>Water that falls from high up into a puddle.</summary>
    public static readonly Sound Drip = new("drip", Versions, i =>
    {
        Random chance = new(4 + i);
        var all = Wave.Silence(7 + i);
        // Drops are .5 to 2.4 s apart, and the last begins before 6 + i, which leaves it a second
        // to ring out.
        for (float at = .3f; at < 6 + i; at += .5f + 1.9f * chance.NextSingle()) all.With(Strays.Drips(chance), .5f + .5f * chance.NextSingle(), at);
        return all.Loud(-26).Samples;
    });

    /// <summary>Water that plays with what stands in it.</summary>
    public static readonly Sound Lapping = new("lapping", Versions, i =>
    {
        Random chance = new(30 + i);
        const float length = 9;
        var all = Wave.Silence(length);
        // The last wave begins before 7.5 s and lasts 1.3 s at most, so it is over by 8.8 of the 9
        // s.
        for (float at = 0; at < length - 1.5f; at += .7f + 1.1f * chance.NextSingle())
        {
            // The pitch runs through nearly half a turn of a sine in each wave: up to 1.9 times
            // hertz, then back to about 1.1.
            float wave = .7f + .6f * chance.NextSingle(), hertz = 420 + 500 * chance.NextSingle();
            all.With(Wave.Noise(wave, (int)(at * 50) + i).Band(t => hertz * (1 + .9f * MathF.Sin(t / wave * 3)), 1)
                .Shape(t => Cords.Hump(t, 0, wave)).Normalized(1),
                .3f + .5f * chance.NextSingle(), at).With(Throat.Bubbles(wave, 9, (int)(at * 70) + i), .3f, at);
        }
        return all.Seamless(.5f).Loud(-27).Samples;
    });

    /// <summary>Something falls in, and what it has thrown up comes down again.</summary>
    public static readonly Sound Splash = new("splash", Versions, i => Steps.Splash(i + 40, .9f + .15f * i)
        .With(Wave.Tone(.3f, t => (150 + 20 * i) * (1 + 2.4f * t)).Struck(.24f), 1.1f, .07f).With(Throat.Bubbles(1, 16, i), .4f, .25f).Loud(-15).Samples);

    public static readonly Sound Fire = new("fire", () =>
    {
        Random chance = new(9);
        var all = Wave.Noise(7, 3).Band(260, .7f).Shape(t => .7f + .3f * MathF.Sin(t * 5) * MathF.Sin(t * 1.7f)).Normalized(.6f);
        for (int i = 0; i < 60; i++)
            all.With(Wave.Noise(.02f, i + 20).Band(1500 + 2500 * (float)chance.NextDouble(), 2).Struck(.015f), .2f + .8f * (float)chance.NextDouble(),
                6.8f * (float)chance.NextDouble());
        return all.Seamless(.4f).Loud(-22).Samples;
    });

    /// <summary>A large engine that idles.</summary>
    public static readonly Sound Engine = new("engine", () => Motors.Firing(6, _ => 9, 130, .06f, .2f).With(Motors.Firing(6, _ => 9.05f, 210, 0, .6f), .3f)
        .Seamless(.333f).Loud(-22).Samples);

    /// <summary>A drum that rolls across steel and back, in nine seconds.</summary>
    public static readonly Sound Rolling = new("rolling", () =>
    {
        const float length = 9;
        // Loudness and pitch follow the same sine, which is 0 at 0, 4.5 and 9 s: there the drum
        // stands still and turns, and there the loop can close.
        var all = Wave.Noise(length, 5).Band(t => 260 + 240 * MathF.Abs(MathF.Sin(t * MathF.Tau / length)), 3)
            .Shape(t => MathF.Pow(MathF.Abs(MathF.Sin(t * MathF.Tau / length)), 3) * (.7f + .3f * MathF.Sin(t * 31))).Normalized(.8f);
        // A knock at .1 and at 4.6 s, just after each turn, when the rolling is still too faint to
        // cover it.
        for (int side = 0; side < 2; side++) all.With(Knocks.Steel.Struck(900, side + 3, .7f), .6f, .1f + side * length / 2);
        return all.Round(length).Loud(-27).Samples;
    });

    /// <summary>A waltz from pipes that nobody has tuned for years.</summary>
    public static readonly Sound Organ = new("organ", () =>
    {
        // Three notes make a bar and share one bass note: 24 notes need 8. With fewer, bass[i / 3]
        // runs past its end.
        float[] tune = [440, 523.3f, 659.3f, 622.3f,
            659.3f, 523.3f, 493.9f, 523.3f, 440, 415.3f, 493.9f, 587.3f, 523.3f, 440, 415.3f, 440, 349.2f, 440, 523.3f, 493.9f, 415.3f, 329.6f, 440, 440],
            bass = [110, 82.4f, 103.8f, 110, 87.3f, 82.4f, 82.4f, 110];
        const float beat = .42f;
        var all = Wave.Silence(tune.Length * beat);
        for (int i = 0; i < tune.Length; i++)
        {
            // Each pipe is off by its own amount, up to .8 percent, fixed by its place in the
            // tune.
            float note = tune[i] * (1 + .008f * MathF.Sin(i * 2.3f));
            // The bass sounds on the first beat, and an octave higher and softer on the other two.
            all.With(Pipe(note, beat * 1.1f), .5f, i * beat).With(Pipe(bass[i / 3] * (i % 3 == 0 ? 1 : 2), beat * .7f), i % 3 == 0 ? .55f : .25f, i * beat);
        }
        return all.Seamless(.05f).Loud(-18).Samples;
    });

    static Wave Pipe(float hertz, float length) =>
        Wave.Tone(length, t => hertz * (1 + .006f * MathF.Sin(t * 34))).With(Wave.Tone(length, hertz * 2.01f), .45f).With(Wave.Tone(length, hertz * 3), .2f)
            .With(Wave.Noise(length, (int)hertz).Band(hertz * 2, 3), .05f).Swell(.04f, .1f);
}
