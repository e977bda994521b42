/*
 * Mixes lamp, shelf, lift and page noises out of tones, filtered noise and struck or creaking
 * material. Each field hands Sound a name and a recipe whose last steps set the level of the whole
 * mix and give out its samples. All but the bell also take an i, which moves pitches and seeds so
 * that no two takes are alike. The first group stays dry; the second goes through InRoom and seems
 * farther off.
 */
namespace HollowHunt;

/// <summary>What one hears in a house where nobody may speak.</summary>
public static class Paperwork
{
    /// <summary>
    /// Off clicks lower than On, from 2100 against 3600, and its i + 4 stays clear of the 0 to 3
    /// used there. Board and steel land at .5 and .52 s, as the shelf's .55 s scrape runs out: it
    /// arrives.
    /// </summary>
    public static readonly Sound
        /// <summary>A lamp notices somebody, and has enough of him.</summary>
        On = new("reading lamp", 4, i => Knocks.Steel.Struck(3600 + 200 * i, i, .5f).First(.09f).With(Wave.Tone(.5f, 1180 + 60 * i).Struck(.35f), .16f, .01f)
            .Loud(-31).Samples),
        Off = new("reading lamp out", 4, i => Knocks.Steel.Struck(2100 + 150 * i, i + 4, .6f).First(.08f).Loud(-33).Samples),
        Rolls = new("shelf on wheels", 3, i => Knocks.Scrape(520 + 50 * i, .55f, i + 2, 2600).With(Treads.Creak(.6f, 31 + 5 * i, 900, i), .5f)
            .With(Knocks.Board.Struck(1500, i + 3, 1.3f), .9f, .5f).With(Knocks.Steel.Struck(1900, i, .9f), .4f, .52f).Loud(-20).Samples),
        Lift = new("book lift", 2, i => Treads.Creak(2.4f, 17 + 2 * i, 480, i + 3).With(Wave.Noise(2.4f, i).Band(210, 2).Swell(.1f, .2f).Normalized(.5f))
            .With(Treads.Creak(2.4f, 5, 1900, i + 9), .25f).Loud(-27).Samples),
        Bell = new("lift bell", () => Wave.Tone(1.2f, 2093).With(Wave.Tone(1.2f, 5270), .3f).Struck(1.1f).Loud(-30).Samples),
        Hush = new("hush", 3, i => Wave.Noise(1.1f, i + 5).Band(t => 3300 - 500 * t + 150 * i, 1.3f)
            .With(Wave.Noise(1.1f, i + 8).Band(6200, 2), .4f).Swell(.1f, .5f).Loud(-17).Samples);

    /// <summary>
    /// The page's hump closes at .5 s, and its flutter never takes away more than .55 of it. The
    /// stamp's second blow comes at .42 to .52 s, later with each i.
    /// </summary>
    public static readonly Sound
        /// <summary>Somewhere somebody goes on reading.</summary>
        Page = new("page", 5, i => Wave.Noise(.55f, i + 1).Band(t => 1500 + 3200 * t + 200 * i, .9f)
            .Shape(t => MathF.Sin(MathF.Min(1, t / .5f) * MathF.PI) * (.45f + .55f * MathF.Abs(MathF.Sin(t * (37 + 6 * i))))).Normalized(1).InRoom(.25f, 1.4f)
            .Loud(-30).Samples),
        /// <summary>A date, and once more on the card.</summary>
        Stamp = new("date stamp", 3, i => Wave.Silence(1).With(Knocks.Board.Struck(900, i + 2, 1.2f)).With(Knocks.Steel.Struck(2400, i, .5f), .3f)
            .With(Knocks.Board.Struck(1000, i + 6, 1.1f), .85f, .42f + .05f * i).InRoom(.3f, 1.8f).Loud(-26).Samples),
        /// <summary>It is pushed back to its shelves, floors away.</summary>
        Trolley = new("book trolley", 3, i => Treads.Creak(2.6f, 7 + i, 1500 + 120 * i, i + 1)
            .With(Wave.Noise(2.6f, i).Band(360, 1.5f).Shape(t => .6f + .4f * MathF.Sin(t * 21)).Normalized(.5f)).Swell(.7f, .9f).InRoom(.3f, 1.8f)
                .Loud(-30).Samples);
}
