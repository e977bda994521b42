/*
 * Holds recipes for stray noises of a place, from drips and crows to knocks that nobody should
 * make. Each recipe turns a version number into a wave, with pitch, timing, count or seed
 * depending on that number, so the versions differ but can be repeated. Of wraps the recipe in a
 * Sound and sets its loudness at the end, so levels inside a recipe only balance its layers.
 */
namespace HollowHunt;

/// <summary>What a place lets one hear now and then, from somewhere.</summary>
public static class Strays
{
    /// <summary>
    /// Falls picks its material from an array of five by version, so a higher number here needs
    /// more entries there.
    /// </summary>
    const int Versions = 5;

    /// <summary>
    /// Groan's saw tone starts at 74 Hz in version 0 and at 110 Hz in version 4, then sways by a
    /// fifth of that.
    /// </summary>
    public static readonly Sound
        Drop = Of("drop", -28, i => Drips(new(i))),
        /// <summary>A hull that bears a load.</summary>
        Groan = Of("groan", -25, i => Treads.Creak(2 + .3f * i, 62 + 17 * i, 240 + 40 * i, i + 1)
            .With(Wave.Tone(2.2f, t => (74 + 9 * i) * (1 + .2f * MathF.Sin(t * (1.1f + .2f * i))), Wave.Saw).Band(330 + 50 * i, 5).Swell(.7f, 1), .5f)),
        /// <summary>Wood gives way a little.</summary>
        Creak = Of("creak", -28, i => Treads.Creak(.5f + .2f * i, 24 + 9 * i, 800 + 130 * i, i + 4));

    /// <summary>People live here, and it is winter.</summary>
    public static readonly Sound
        Chops = Of("somebody chops wood", -31, i =>
        {
            var all = Wave.Silence(.1f);
            // Versions 0 to 4 have 2, 3, 4, 2 and 3 blows. Odd blows come late, to break the
            // rhythm: version 2 strikes at 0, 1.81, 3.36 and 5.43 s.
            for (int blow = 0; blow < 2 + i % 3; blow++)
                all.With(Knocks.Board.Struck(1300, i * 5 + blow, 1.2f), .8f + .1f * (blow % 3), blow * (1.5f + .09f * i + .13f * (blow % 2)));
            return all;
        }),
        Slips = Of("snow slips off a roof", -32, i => Wave.Noise(1.5f, i + 60).Band(700 + 90 * i, .9f).Swell(.9f, .5f)
            .With(Wave.Noise(.5f, i + 70).Low(240).Struck(.2f), 1.3f, 1.2f + .06f * i)),
        Caws = Of("a crow", -32, i =>
        {
            var all = Wave.Silence(.1f);
            for (int cry = 0; cry < 2 + i % 2; cry++)
            {
                // Each further cry starts 12 Hz lower.
                float high = 470 + 25 * i - 12 * cry;
                // The sine covers about half a turn in .34 s, so the pitch rises by a quarter and
                // comes back. Cries start at least .52 s apart and don't overlap.
                all.With(Wave.Tone(.34f, t => high * (1 + .25f * MathF.Sin(t * 9)), Wave.Saw).With(Wave.Noise(.34f, i * 4 + cry).Band(1500, 2), .8f)
                    .Band(1350 + 60 * i, 1.6f).Swell(.05f, .14f), 1 - .15f * cry, cry * (.52f + .04f * i));
            }
            return all;
        });

    /// <summary>Nobody should be there.</summary>
    public static readonly Sound
        Falls = Of("something falls", -19, i =>
        {
            // it bounces, each time lower and sooner
            var all = Wave.Silence(.1f);
            var stuff = (Partial[][])[Knocks.Steel, Knocks.Board, Knocks.Sheet, Knocks.Board, Knocks.Steel];
            float at = 0, pause = .19f + .04f * i;
            // The old pause is added before it shrinks: version 0 lands at 0, .19 and about .32 s,
            // with loudness 1, .66 and .44.
            for (int bounce = 0; bounce < 7; bounce++, at += pause, pause *= .68f)
                all.With(stuff[i].Struck(3000, i * 8 + bounce, .8f + .1f * i), MathF.Pow(.66f, bounce), at);
            return all;
        }),
        Knocked = Of("somebody knocks", -22, i =>
        {
            var all = Wave.Silence(.1f);
            // Two to four knocks, evenly spaced and each a little stronger; the step of 4 in the
            // seed keeps them all different.
            for (int knock = 0; knock < 2 + i % 3; knock++)
                all.With(Knocks.Panel.Struck(1500, i * 4 + knock, 1.3f), .8f + .1f * knock, knock * (.24f + .05f * i));
            return all;
        }),
        Dragged = Of("something is dragged", -24,
            i => Knocks.Scrape(520 + 70 * i, .9f + .2f * i, i + 3, 700).With(Treads.Creak(.9f + .2f * i, 85, 430, i + 9), .7f)
            .With(Knocks.Board.Struck(1200, i, .8f), .5f, .85f + .2f * i)),
        Rolls = Of("something rolls", -25,
            i => Wave.Noise(1.8f, i + 2).Band(900 + 120 * i, 3).Shape(t => MathF.Pow(MathF.Abs(MathF.Sin(t * (19 - 6 * t))), 3) * (1 - t / 1.8f))
            .Normalized(1).With(Knocks.Steel.Struck(2000, i, .8f), .8f, 1.5f));

    /// <summary>A drop and the bubble that it takes along.</summary>
    internal static Wave Drips(Random chance)
    {
        // Seeds the drop from the caller's generator, which moves on, so using it again gives
        // another drop.
        float hertz = 600 + 800 * chance.NextSingle(), up = 3 + 3 * chance.NextSingle();
        // The bubble follows the click by .01 s and climbs to between 1.36 and 1.72 times its
        // first pitch.
        return Wave.Noise(.012f, chance.Next(99)).High(2500).Struck(.01f).Louder(.2f).With(Wave.Tone(.12f, t => hertz * (1 + up * t)).Struck(.1f), 1, .01f);
    }

    static Sound Of(string name, float loud, Func<int, Wave> make) => new(name, Versions, i => make(i).Loud(loud).Samples);
}
