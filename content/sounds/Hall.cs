/*
 * Builds its sounds from noise and tones, each as a recipe handed to Sound under a name. Where a
 * count stands beside the name, the recipe takes a number i that shifts pitch and seeds, so the
 * versions differ. With mixes in a part at a loudness and a start in seconds; Loud follows the
 * last part, as another one would change the level it sets.
 */
namespace HollowHunt;

/// <summary>What is heard in a theatre when nobody plays.</summary>
public static class Hall
{
    public static readonly Sound
        /// <summary>Somebody in the dark clears his throat.</summary>
        Cough = new("cough", 5, i =>
        {
            var all = Wave.Silence(1.4f);
            // With i = 2 there are three barks, at 194, 180 and 166 hertz, starting at 0, .38 and
            // .76 seconds.
            for (int bark = 0; bark < 1 + i % 3; bark++)
            {
                float hertz = 150 + 22 * i - 14 * bark;
                all.With(Wave.Tone(.22f, t => hertz * (1.25f - t), Wave.Saw).Band(620 + 90 * i, 2).Struck(.1f).Normalized(.7f)
                    .With(Wave.Noise(.26f, i * 5 + bark).Band(t => 1500 - 2600 * t, 1.2f).Struck(.09f).Normalized(1), .8f), 1 - .2f * bark, bark * .38f);
            }
            return all.Loud(-27).Samples;
        }),
        /// <summary>Hundreds of sheets move at once.</summary>
        Rustle = new("rustle", 3, i => Wave.Noise(1.3f, i + 3).Band(t => 2300 + 900 * MathF.Sin(t * 5 + i), .8f).Shape(t => MathF.Sin(t / 1.3f * MathF.PI))
            .With(Treads.Creak(.8f, 40 + 9 * i, 700, i), .25f, .2f).Loud(-25).Samples),
        /// <summary>Hands in gloves; it ends all at once.</summary>
        Applause = new("applause", () =>
        {
            const float length = 4.5f;
            Random chance = new(3);
            var all = Wave.Silence(length + .3f);
            for (int hand = 0; hand < 34; hand++)
            {
                float pause = .2f + .09f * chance.NextSingle(), hertz = 520 + 700 * chance.NextSingle(), loud = .3f + .7f * chance.NextSingle();
                // The pause is at least .188 seconds, so at * 9 grows by more than 1 and two claps
                // in a row get different seeds.
                for (float at = .9f * chance.NextSingle(); at < length; at += pause * (.94f + .12f * chance.NextSingle()))
                    all.With(Wave.Noise(.05f, hand * 40 + (int)(at * 9)).Band(hertz, 1.3f).Struck(.02f).Normalized(1), loud, at);
            }
            return all.Loud(-20).Samples;
        }),
        /// <summary>A ton of velvet comes down.</summary>
        Curtain = new("curtain", () => Wave.Noise(1, 8).Band(t => 900 - 500 * t, .8f).Shape(t => t).Normalized(.7f)
            .With(Wave.Noise(.8f, 9).Low(170).Struck(.3f).Normalized(1), 1, .9f).With(Knocks.Board.Struck(500, 3, .5f), .5f, .92f).Loud(-17).Samples);
}
