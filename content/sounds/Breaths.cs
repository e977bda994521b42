/*
 * Makes the sounds of breathing and of clothes that rub. Breath builds inhaling, exhaling and
 * gasping from one recipe: air through a mouth, a voice under it where one is asked for, and one
 * hump of loudness over both. Cloth goes without it and lays two scrapes over each other.
 */
namespace HollowHunt;

/// <summary>What one hears of one's own body.</summary>
public static class Breaths
{
    const int Versions = 5;

    /// <summary>In LUFS.</summary>
    const float Calm = -34, Hard = -26;

    public static readonly Sound
        In = Breath("breath in", Calm, 1.1f, .35f, .75f, 0), Out = Breath("breath out", Calm, 1.3f, .45f, .2f, 0),
        /// <summary>Of somebody who has run for his life.</summary>
        HardIn = Breath("hard breath in", Hard, .42f, .8f, .8f, 0), HardOut = Breath("hard breath out", Hard, .46f, .95f, .3f, .35f),
        /// <summary>It can't be held any longer.</summary>
        Gasp = Breath("gasp", Hard, .75f, 1, .7f, .5f),
        Cloth = new("cloth", Versions, i => Knocks.Scrape(1900 + 260 * i, .2f + .03f * i, i + 2, 2600).With(Knocks.Scrape(4200, .12f, i + 9, 2000), .3f, .04f)
            .Loud(-37).Samples);

    static Sound Breath(string name, float loud, float seconds, float open, float front, float voice) => new(name, Versions, i =>
    {
        float length = seconds * (.9f + .05f * i);
        var air = Cords.Air(length, t => open * (.5f + .5f * MathF.Sin(t / length * MathF.PI)), _ => front, i * 3 + 1).Normalized(1);
        if (voice > 0)
            air.With(Cords.Sing(length, t => 165 + 12 * i - 50 * t, _ => .6f, i).Through(_ => open, _ => front).Normalized(1), voice * (.4f + .15f * i));
        // The hump begins a tenth of the length early, so the breath sets in at about .15 of its
        // height, not from nothing, and reaches 0 just as it ends.
        return air.Shape(t => Cords.Hump(t, -.1f * length, 1.1f * length)).Loud(loud).Samples;
    });
}
