namespace HollowHunt;

/// <summary>What doors let one hear.</summary>
public static class Hinges
{
    const int Versions = 5;

    public static readonly Sound
        /// <summary>A hand presses the handle, the bolt leaves its hole, and the hinges tell everybody.</summary>
        Opens = Of("door opens", -23, i => Hand(i).With(Knocks.Steel.Struck(2200, i + 3, .7f), .6f, .09f)
            .With(Treads.Creak(.42f + .05f * i, 44 + 14 * i, 620 + 90 * i, i + 3), .8f, .13f)),
        /// <summary>Only begins to move; it bangs when it is there.</summary>
        Closes = Of("door swings", -29,
            i => Treads.Creak(.26f, 70 + 11 * i, 760 + 80 * i, i + 8).With(Wave.Noise(.35f, i).Band(t => 300 + 900 * t, 1).Swell(.2f, .05f), .35f)),
        Shut = Of("door shuts", -23, i => Knocks.Panel.Struck(2600, i + 1).With(Knocks.Steel.Struck(3000, i + 5, .8f), .3f, .012f)
            .With(Knocks.Panel.Struck(900, i + 7, 1.15f), .35f, .05f + .01f * i)),
        /// <summary>A handle is tried, and gives way no farther than the bolt.</summary>
        Locked = Of("locked", -25, i => Hand(i).With(Knocks.Steel.Struck(1300, i + 2, .62f), .9f, .1f)
            .With(Knocks.Steel.Struck(1500, i + 6, .66f), .7f, .19f + .01f * i).With(Knocks.Board.Struck(900, i + 1), .6f, .2f)),
        /// <summary>Something throws itself against it.</summary>
        Blow = Of("door is struck", -14, i => Knocks.Panel.Struck(3200, i + 2, .75f).With(Knocks.Board.Struck(4000, i + 4, .8f), .6f, .008f)
            .With(Knocks.Steel.Struck(2600, i + 6, .6f), .3f, .03f).With(Knocks.Steel.Struck(2600, i + 9, .65f), .16f, .11f).Drive(2)),
        /// <summary>Three times, with one knuckle. One is polite.</summary>
        Knock = Of("knock", -22, Thrice),
        /// <summary>Two leaves roll aside, and stop.</summary>
        Slides = Of("door slides", -24,
            i => Knocks.Scrape(900 + 60 * i, .62f, i + 1, 4200).With(Wave.Noise(.6f, i).Band(260, 2).Swell(.05f, .05f).Normalized(1), .4f)
            .With(Knocks.Panel.Struck(1100, i + 4, 1.2f), .8f, .55f));

    static Wave Thrice(int seed)
    {
        var all = Wave.Silence(.9f);
        for (int i = 0; i < 3; i++) all.With(Knocks.Sheet.Struck(1800, seed * 3 + i, 1.1f), 1 - .15f * i, .12f + .24f * i);
        return all;
    }

    static Wave Hand(int seed) => Knocks.Scrape(2400, .07f, seed, 2500).Louder(.25f).With(Knocks.Steel.Struck(1500, seed, .9f), .35f, .05f);

    static Sound Of(string name, float loud, Func<int, Wave> make) =>
        new(name, Versions, i => make(i).Normalized(1).Drive(1.8f).Loud(loud).Samples);
}
