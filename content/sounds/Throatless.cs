namespace HollowHunt;

/// <summary>What those sing their tune on who have no throat: so many seconds, at the pitch of each moment.</summary>
public delegate Wave Instrument(float seconds, Func<float, float> hertz, int seed);

public static class Throatless
{
    /// <summary>Pursed lips, three octaves higher.</summary>
    public static readonly Instrument Whistle = (seconds, hertz, seed) => Wave.Tone(seconds, t => hertz(t) * 8)
        .With(Wave.Noise(seconds, seed).Band(t => hertz(t) * 8, 9), 1.2f).With(Wave.Noise(seconds, seed + 1).Band(3400, 1), .06f);

    /// <summary>A gong that calls to table; it trembles for as long as it rings.</summary>
    public static readonly Instrument Gong = (seconds, hertz, _) => ((ReadOnlySpan<(float Part, float Loud, float Beats)>)
        [(1, 1, 5.1f), (1.47f, .6f, 7.3f), (2.09f, .7f, 6.1f), (2.56f, .4f, 9.7f), (3.39f, .3f, 8.3f)]).ToArray()
        .Aggregate(Wave.Silence(seconds), (all, one) => all.With(Wave.Tone(seconds, t => hertz(t) * one.Part)
            .Shape(t => .6f + .4f * MathF.Sin(t * one.Beats * MathF.Tau)), one.Loud)).Normalized(1);

    /// <summary>A wire that glows, with dust on it.</summary>
    public static readonly Instrument Filament = (seconds, hertz, seed) => Wave.Tone(seconds, t => hertz(t) * 2, Wave.Saw).Low(900).Normalized(.7f)
        .With(Wave.Noise(seconds, seed).Band(5200, 2).Shape(t => MathF.Pow(MathF.Max(0, MathF.Sin(t * hertz(t) * MathF.Tau)), 6)).Normalized(1), .8f);

    /// <summary>Two strings that were once one note.</summary>
    public static readonly Instrument Strings = (seconds, hertz, _) => Wave.Tone(seconds, hertz, Wave.Saw)
        .With(Wave.Tone(seconds, t => hertz(t) * 1.009f, Wave.Saw))
        .With(Wave.Tone(seconds, t => hertz(t) * 4.03f), .5f).Low(2600).High(260).Normalized(1);

    /// <summary>A comb of steel teeth, as in a box that plays when it is opened.</summary>
    public static readonly Instrument Comb = (seconds, hertz, seed) => Wave.Tone(seconds, t => hertz(t) * 16)
        .With(Wave.Tone(seconds, t => hertz(t) * 4), .8f)
        .With(Wave.Tone(seconds, t => hertz(t) * 43), .35f).With(Wave.Noise(seconds, seed).High(5000).Shape(t => t * 9 % 1 < .03f ? 1 : 0), .8f);

    /// <summary>A wheel that nobody oils.</summary>
    public static readonly Instrument Pulley = (seconds, hertz, seed) =>
        Wave.Tone(seconds, t => hertz(t) * 3 * (1 + .05f * MathF.Sin(t * 57)), Wave.Saw).Band(t => hertz(t) * 5, 2).Normalized(1)
            .With(Wave.Noise(seconds, seed).Band(1600, 6).Shape(t => t * 37 % 1 < .3f ? 1 : .2f).Normalized(1), .5f);

    /// <summary>Wind under tight silk.</summary>
    public static readonly Instrument Silk = (seconds, hertz, seed) => Wave.Noise(seconds, seed).Band(t => hertz(t) * 4, 16).Normalized(1)
        .With(Wave.Noise(seconds, seed + 1).Band(1500, .8f).Shape(t => .5f + .5f * MathF.Sin(t * 71)).Normalized(1), .3f);

    /// <summary>Dusty wings that beat a tune.</summary>
    public static readonly Instrument Wings = (seconds, hertz, seed) => Wave.Tone(seconds, t => hertz(t) * 2)
        .With(Wave.Noise(seconds, seed).Band(3600, 1).Normalized(1), .7f).Shape(t => MathF.Pow(MathF.Max(0, MathF.Sin(t * 88)), 2)).Normalized(1);

    /// <summary>Wool that rubs over a floor.</summary>
    public static readonly Instrument Wool = (seconds, hertz, seed) => Wave.Noise(seconds, seed).Band(t => hertz(t) * 2.2f, 6).Normalized(1)
        .With(Knocks.Scrape(380, seconds, seed, 260), .8f);

    /// <summary>A reed in a long neck.</summary>
    public static readonly Instrument Reed = (seconds, hertz, seed) => Cords.Sing(seconds, t => hertz(t) * 1.3f, _ => .6f, seed).Band(1250, 2.5f).Normalized(1)
        .With(Cords.Sing(seconds, t => hertz(t) * 1.3f, _ => .6f, seed).Band(2700, 3).Normalized(1), .4f);
}
