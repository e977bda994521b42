namespace HollowHunt;

/// <summary>What single things in a place sound like, heard only from near; loops without a seam.</summary>
public static class Corners
{
    /// <summary>A lamp that is about to fail.</summary>
    public static readonly Sound Buzz = new("buzz", () => Wave.Tone(4, 100, Wave.Saw).Band(900, 1.5f).With(Wave.Tone(4, 100.5f), .4f)
        .Shape(t => .5f + .5f * MathF.Sin(t * 41) * MathF.Sin(t * 13)).Seamless(.3f).Loud(-24).Samples);

    /// <summary>Water that falls from high up into a puddle, never twice alike.</summary>
    public static readonly Sound Drip = new("drip", () =>
    {
        Random chance = new(4);
        var all = Wave.Silence(9);
        for (float at = .3f; at < 8; at += .5f + 1.6f * (float)chance.NextDouble())
        {
            float hertz = 600 + 700 * (float)chance.NextDouble();
            all.With(Wave.Tone(.1f, t => hertz * (1 + 5 * t)).Struck(.09f), .5f + .5f * (float)chance.NextDouble(), at);
        }
        return all.InRoom(.35f, 2.4f).Loud(-26).Samples;
    });

    public static readonly Sound Fire = new("fire", () =>
    {
        Random chance = new(9);
        var all = Wave.Noise(7, 3).Low(170).Shape(t => .7f + .3f * MathF.Sin(t * 5) * MathF.Sin(t * 1.7f)).Normalized(.6f);
        for (int i = 0; i < 60; i++)
            all.With(Wave.Noise(.02f, i + 20).Band(1500 + 2500 * (float)chance.NextDouble(), 2).Struck(.015f), .2f + .8f * (float)chance.NextDouble(),
                6.8f * (float)chance.NextDouble());
        return all.Seamless(.4f).Loud(-22).Samples;
    });

    /// <summary>A large engine that idles.</summary>
    public static readonly Sound Engine = new("engine", () =>
        Wave.Tone(6, 27, Wave.Saw).Low(120).Shape(t => .6f + .4f * MathF.Sin(t * MathF.Tau * 4.5f))
            .With(Wave.Noise(6, 8).Band(420, 2).Shape(t => MathF.Max(0, MathF.Sin(t * MathF.Tau * 9))), .16f).Seamless(.333f).Loud(-22).Samples);

    /// <summary>A waltz from pipes that nobody has tuned for years.</summary>
    public static readonly Sound Organ = new("organ", () =>
    {
        float[] tune = [440, 523.3f, 659.3f, 622.3f,
            659.3f, 523.3f, 493.9f, 523.3f, 440, 415.3f, 493.9f, 587.3f, 523.3f, 440, 415.3f, 440, 349.2f, 440, 523.3f, 493.9f, 415.3f, 329.6f, 440, 440],
            bass = [110, 82.4f, 103.8f, 110, 87.3f, 82.4f, 82.4f, 110];
        const float beat = .42f;
        var all = Wave.Silence(tune.Length * beat);
        for (int i = 0; i < tune.Length; i++)
        {
            float note = tune[i] * (1 + .008f * MathF.Sin(i * 2.3f));
            all.With(Pipe(note, beat * 1.1f), .5f, i * beat).With(Pipe(bass[i / 3] * (i % 3 == 0 ? 1 : 2), beat * .7f), i % 3 == 0 ? .55f : .25f, i * beat);
        }
        return all.InRoom(.2f, 1.6f).Seamless(.05f).Loud(-18).Samples;
    });

    static Wave Pipe(float hertz, float length) =>
        Wave.Tone(length, t => hertz * (1 + .006f * MathF.Sin(t * 34))).With(Wave.Tone(length, hertz * 2.01f), .45f).With(Wave.Tone(length, hertz * 3), .2f)
            .With(Wave.Noise(length, (int)hertz).Band(hertz * 2, 3), .05f).Swell(.04f, .1f);
}
