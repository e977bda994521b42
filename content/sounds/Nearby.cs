namespace HollowHunt;

/// <summary>What each does at its victim's ear when it has won, again and again. It takes its time.</summary>
public static class Nearby
{
    /// <summary>Says something that nobody understands.</summary>
    public static Wave Whispers(int time) => Hissed(6, .17f, 4100, time);

    /// <summary>Keeps count of somebody's steps.</summary>
    public static Wave Counts(int time) => Hissed(2, .42f, 6900, time + 5);

    /// <summary>Can't keep it in.</summary>
    public static Wave Giggles(int time)
    {
        var all = Wave.Silence(.1f);
        for (int i = 0; i < 5 + time; i++)
            all.With(Cords.Sing(.11f, t => 520 - 28 * i + 900 * t, _ => .15f, i + time).Through(_ => .35f, _ => 1, .65f).Normalized(1)
                .Shape(t => Cords.Hump(t, 0, .11f)), 1 - .1f * i, i * (.15f + .01f * i));
        return all;
    }

    /// <summary>Cools down.</summary>
    public static Wave Simmers(int time) => Throat.Bubbles(2.2f, 34, time + 3).Low(900).Drive(5).Shape(t => MathF.Pow(MathF.Sin(t * 4.3f), 2));

    /// <summary>Smells at whom he has there.</summary>
    public static Wave Sniffs(int time)
    {
        var all = Wave.Silence(.1f);
        for (int i = 0; i < 4 + time; i++)
            all.With(Wave.Noise(.13f, i + time * 7).Band(t => 1500 + 9000 * t, 2.2f).Shape(t => Cords.Hump(t, 0, .13f)).Normalized(1), .6f + .1f * i, i * .19f);
        return all;
    }

    /// <summary>Chains settle, and he groans once under them.</summary>
    public static Wave SetsDown(int time)
    {
        var all = Wave.Silence(.1f);
        for (int link = 0; link < 5; link++) all.With(Knocks.Steel.Struck(5200, time * 5 + link, 1.2f), 1 - .15f * link, .07f * link * (1 + .3f * link));
        return all.With(Cords.Sing(1.1f, t => 58 - 9 * t, _ => .8f, time).Through(_ => .2f, _ => .1f, 1.4f).Normalized(1)
            .Shape(t => Cords.Hump(t, 0, 1.1f)), .6f, .9f);
    }

    /// <summary>All at once, and none of them to him.</summary>
    public static Wave Murmurs(int time)
    {
        var all = Wave.Silence(2);
        for (int i = 0; i < 9; i++)
            all.With(new Speech(95 + 23 * (i * 5 % 7), .3f, .9f + .05f * i).Say(i % 2 == 0 ? "moomana oomu" : "ulamo namoo"), .5f, .16f * ((i + time) * 4 % 9));
        return all.Low(520).Low(700);
    }

    /// <summary>One voice keeps the note.</summary>
    public static Wave Amens(int time) => Cords.Sing(2.4f, _ => time == 1 ? 196 : 220, _ => .05f, 3)
        .With(Cords.Sing(2.4f, _ => time == 1 ? 294 : 330, _ => .05f, 4))
        .Through(t => .7f - .25f * t, _ => 0).Normalized(1).Shape(t => Cords.Hump(t, 0, 2.4f));

    /// <summary>Swallows, with a long way to go.</summary>
    public static Wave Swallows(int time) => Wave.Tone(.9f, t => 330 - 260 * t + 40 * MathF.Sin(t * 30)).Shape(t => Cords.Hump(t, 0, .9f))
        .With(Wave.Noise(.05f, time).Band(1700, 2).Struck(.04f).Normalized(1), .6f, .03f).With(Treads.Creak(.7f, 40, 1450, time), .3f, .5f);

    /// <summary>Draws his breath back in.</summary>
    public static Wave TakesBack(int time) => Cords.Air(1.9f, t => .9f - .3f * t, _ => .2f, time + 3, 1.1f).Normalized(1)
        .With(Cords.Sing(1.9f, t => 96 + 12 * t, _ => .4f, time).Through(_ => .3f, _ => .2f, 1.15f).Normalized(1), .5f)
        .Shape(t => MathF.Exp(-t * 2.6f)).Reversed();

    /// <summary>A bulb that cools.</summary>
    public static Wave Cools(int time)
    {
        var all = Throatless.Filament(.5f, _ => 50, time).Shape(t => Cords.Hump(t, 0, .5f)).Louder(.4f);
        for (int i = 0; i < 4; i++) all.With(Wave.Tone(.25f, 3700 + 260 * ((time + i) % 3)).Struck(.2f), 1 - .2f * i, .5f + .19f * i * (1 + .2f * i));
        return all;
    }

    /// <summary>They talk it over.</summary>
    public static Wave Cackles(int time)
    {
        var all = Wave.Silence(.1f);
        for (int i = 0; i < 6; i++)
            all.With(Throatless.Reed(.09f, t => 190 + 31 * (i * 3 % 5) + 300 * t, i + time)
                .Shape(t => Cords.Hump(t, 0, .09f)), .5f + .1f * (i % 3), i * .14f + .03f * (i % 2));
        return all;
    }

    /// <summary>Settles on whom it covers.</summary>
    public static Wave Settles(int time) => Wave.Noise(1.8f, time + 5).Low(190).Normalized(1).With(Knocks.Scrape(300, 1.8f, time, 200), .7f)
        .Shape(t => Cords.Hump(t, 0, 1.8f)).With(Wave.Noise(1.4f, time + 9).Band(3400, .8f).Shape(t => Cords.Hump(t, 0, 1.4f)).Normalized(1), .3f, .7f);

    /// <summary>Drips, and folds itself.</summary>
    public static Wave Drips(int time) => Strays.Drips(new(time)).With(Strays.Drips(new(time + 8)), .8f, .55f).With(Strays.Drips(new(time + 3)), .6f, .8f)
        .With(Throatless.Silk(.6f, _ => 170, time).Shape(t => Cords.Hump(t, 0, .6f)), .25f, 1);

    /// <summary>Tries one key, and is not pleased.</summary>
    public static Wave Tunes(int time) => Throatless.Strings(1.8f, _ => time == 1 ? 104 : 110, time).Struck(1.7f)
        .With(Knocks.Board.Struck(1400, time, 1.1f), .3f);

    /// <summary>Winds the next plate on.</summary>
    public static Wave Winds(int time)
    {
        var all = Wave.Silence(.1f);
        for (int i = 0; i < 9 + time; i++) all.With(Gunfire.Clack(3300 + 70 * (i % 3), .02f, i + 2), .5f, i * .085f);
        return all.With(Gunfire.Clack(1900, .07f, 4), 1, 1);
    }

    /// <summary>Is wrung out.</summary>
    public static Wave Wrings(int time) => Throatless.Pulley(.9f, t => 150 + 50 * t, time).Shape(t => Cords.Hump(t, 0, .9f)).Louder(.6f)
        .With(Steps.Splash(time + 30, .5f).Normalized(1), .5f, .7f);

    /// <summary>Begs somebody's pardon, more quietly.</summary>
    public static Wave Asks(int time) => new Speech(250, .2f, .8f).Say(time == 1 ? "Hmmmm?" : "Paardoon?");

    /// <summary>Turns to the next page, and makes a tick.</summary>
    public static Wave Turns(int time) => Knocks.Scrape(3300 + 200 * time, .35f, time + 41, 700).With(Wave.Silence(.5f))
        .With(Knocks.Board.Struck(4200, time, 2), .7f, .55f);

    /// <summary>Hushes somebody to sleep, with wings round him.</summary>
    public static Wave Soothes(int time) => Wave.Noise(1.6f, time).Band(2300, 1.4f).Shape(t => Cords.Hump(t, 0, 1.6f)).Normalized(1)
        .With(Wave.Noise(1.6f, time + 7).Band(5200, 2).Shape(t => MathF.Pow(MathF.Max(0, MathF.Sin(t * 63)), 2)).Normalized(1), .6f);

    /// <summary>Draws a comb through itself.</summary>
    public static Wave Combs(int time) => Treads.Creak(.8f, 130 + 20 * time, 4600, time);

    /// <summary>Beats time for somebody who doesn't come in.</summary>
    public static Wave Beats(int time)
    {
        var all = Wave.Silence(2.1f);
        for (int i = 0; i < 4; i++) all.With(Knocks.Board.Struck(i == 0 ? 4600 : 3400, i + time, 2), i == 0 ? 1 : .6f, .5f * i);
        return all;
    }

    /// <summary>The last of the water leaves.</summary>
    public static Wave Gurgles(int time)
    {
        const float length = 1.7f;
        float Turns(float t) => MathF.Sin(t * (14 + 22 * t) + time);
        // it sticks for a moment, and then the rest comes at once
        float Runs(float t) => Cords.Hump(t, 0, .45f) + 1.6f * Cords.Hump(t, 1.05f, length - 1.05f);
        return Wave.Noise(length, time + 21).Band(t => 420 + 260 * t + 240 * Turns(t), 7).Normalized(1)
            .Shape(t => MathF.Pow(.5f + .5f * Turns(t), 2) * Runs(t));
    }

    /// <summary>Goes back into the wall.</summary>
    public static Wave Seeps(int time)
    {
        var all = Throat.Bubbles(2.2f, 7, time + 11).Normalized(1);
        for (int i = 0; i < 4; i++) all.With(Knocks.Steel.Struck(2600, i + time, .4f), .9f - .2f * i, .3f + .31f * i * (1 + .15f * i));
        return all;
    }

    /// <summary>One stroke for him, and one more, as the other can't count.</summary>
    public static Wave Tolls(int time)
    {
        var all = Wave.Silence(3);
        for (int i = 0; i < 2; i++)
            foreach (float part in (float[])[1, 1.19f, 2.02f, 2.7f])
                all.With(Wave.Tone(1.9f, (i == 0 ? 294 : 175) * part).Struck(1.6f / part), .8f / part, i * (.8f + .1f * time));
        return all;
    }

    /// <summary>Spits out one pin after the other; each falls on the floor.</summary>
    public static Wave Pins(int time)
    {
        var all = Wave.Silence(2);
        for (int i = 0; i < 3 + time; i++)
        {
            all.With(Wave.Noise(.03f, i + time).Band(3000, 1).Struck(.02f).Normalized(1), .4f, .5f * i);
            for (int hop = 0; hop < 4; hop++) all.With(Wave.Tone(.12f, 6100 + 370 * i).Struck(.09f), .5f / (1 + hop),
                .5f * i + .22f + .07f * hop * (1 - .12f * hop));
        }
        return all;
    }

    static Wave Hissed(int words, float each, float hertz, int seed)
    {
        var all = Wave.Silence(words * each + .1f);
        for (int i = 0; i < words; i++)
        {
            float at = hertz * (.8f + .1f * ((i * 3 + seed) % 5)), lasts = each * .8f;
            all.With(Wave.Noise(lasts, seed * 9 + i).Band(at, 2.4f).Shape(t => MathF.Min(1, t * 60) * MathF.Min(1, (lasts - t) * 14)).Normalized(1),
                .5f + .15f * ((i + seed) % 4), i * each);
        }
        return all;
    }
}
