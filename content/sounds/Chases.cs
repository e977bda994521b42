namespace HollowHunt;

/// <summary>What is heard of some while they run; the others pant their tune. No two have the same beat.</summary>
public static class Chases
{
    /// <summary>He groans under each second step, and now and then what he carries is pleased.</summary>
    public static Wave Hauled(int version)
    {
        const float step = .54f, length = step * 8;
        var all = Wave.Silence(length);
        for (int i = 0; i < 8; i++)
        {
            bool heaves = (i + version) % 4 == 0;
            float lasts = heaves ? .46f : .3f, pitch = heaves ? 78 : 62 - 3 * (i % 2);
            var groan = Cords.Sing(lasts, t => pitch * (1.25f - .6f * t), _ => .8f, i + version * 8).Through(_ => .5f, _ => .15f, 1.3f).Drive(3).Normalized(1)
                .With(Cords.Air(lasts, _ => .8f, _ => .2f, i + 3, 1.3f).Normalized(1), .3f);
            all.With(groan.Shape(t => Cords.Hump(t, -.05f, lasts + .05f)), heaves ? 1 : .7f, i * step);
        }
        for (int i = 0; i < 3 + version; i++)
            all.With(Cords.Sing(.12f, t => (760 + 60 * version) * (1 + .5f * t) - 70 * i, _ => .3f, i).Through(_ => .5f, _ => .9f, .6f).Normalized(1)
                .Shape(t => Cords.Hump(t, 0, .12f)), .42f, step * 5 + .16f * i);
        return all.Normalized(1).Drive(2.6f);
    }

    /// <summary>All of them are out of breath, each for himself, and there is only so much air in there.</summary>
    public static Wave Crowded(int version)
    {
        const float length = 3.4f;
        var all = Wave.Silence(length);
        for (int who = 0; who < 6; who++)
        {
            float each = .27f + .053f * who, pitch = 150 + 62 * ((who * 5 + version) % 6);
            for (int i = 0; (i + 1) * each < length - .05f * who; i++)
            {
                float lasts = each * .5f;
                var gasp = Cords.Sing(lasts, t => pitch * (1 + .5f * t), _ => .5f, who * 20 + i).Through(_ => .7f, _ => .4f, .8f + .08f * who).Normalized(.6f)
                    .With(Cords.Air(lasts, _ => .9f, _ => .5f, who + i).Normalized(1), .8f);
                all.With(gasp.Shape(t => Cords.Hump(t, 0, lasts)), .5f, .05f * who + i * each);
            }
        }
        return all.Low(1500).Drive(1.6f);
    }

    /// <summary>The song has stopped. Three mouths draw one breath, and it doesn't end.</summary>
    public static Wave DrawnIn(int version)
    {
        float length = 3.6f + .5f * version;
        var all = Wave.Silence(length);
        for (int mouth = 0; mouth < 3; mouth++)
        {
            float wide = .8f + .2f * mouth;
            all.With(Cords.Air(length, t => .35f + .5f * t / length, t => .3f + .2f * mouth + .4f * t / length, mouth + version * 3, wide).Normalized(1))
                .With(Cords.Sing(length, t => 520 * (1 + .26f * mouth) * (1 + .06f * t), _ => .7f, mouth).Through(_ => .3f, _ => .8f).Normalized(1), .26f);
        }
        return all.Shape(t => (.3f + .7f * t / length) * Cords.Held(t, length, 8, 30)).With(Wave.Silence(.18f), 1, length);
    }

    /// <summary>Yards of silk over a floor, and at the end of each sweep she sighs.</summary>
    public static Wave Swept(int version)
    {
        const float sweep = .7f;
        var all = Wave.Silence(.1f);
        for (int i = 0; i < 4; i++)
        {
            float pitch = 300 + 40 * ((i + version) % 3);
            all.With(Wave.Noise(sweep * .7f, i + version * 5).Band(t => 2600 + 4200 * t, 1.1f)
                .Shape(t => Cords.Hump(t, 0, sweep * .7f)).Normalized(1), .8f, i * sweep)
                .With(Cords.Sing(.3f, t => pitch * (1.2f - t), _ => .2f, i).Through(_ => .4f, _ => .9f, .9f).Normalized(1).Shape(t => Cords.Hump(t, 0, .3f)),
                    .9f, (i + .62f) * sweep);
        }
        return all;
    }

    /// <summary>It boils over.</summary>
    public static Wave Boiling(int version)
    {
        const float length = 3.9f;
        float Heaves(float t) => .35f + .65f * MathF.Pow(MathF.Abs(MathF.Sin(t * (4.1f + .3f * version) + MathF.Sin(t * 2.3f))), 2);
        return Cords.Sing(length, t => 66 + 26 * Heaves(t), _ => .5f, version + 4).Through(t => .2f + .6f * Heaves(t), _ => .2f, 1.7f).Normalized(1)
            .With(Throat.Bubbles(length, 34, version), 1.5f).Shape(t => Heaves(t) * Cords.Held(t, length, 12, 12)).Drive(1.5f);
    }

    /// <summary>A metronome that nobody can stop any more, and a bell on each fourth beat.</summary>
    public static Wave Presto(int version)
    {
        const float beat = .165f;
        var all = Wave.Silence(beat * 20);
        for (int i = 0; i < 20; i++)
        {
            all.With(Knocks.Board.Struck(i % 2 == 0 ? 4400 : 3300, i % 5 + version, 1.6f), i % 2 == 0 ? 1 : .7f, i * beat);
            if (i % 4 == version % 4) all.With(Wave.Tone(.3f, 1560).With(Wave.Tone(.3f, 4210), .4f).Struck(.28f), .6f, i * beat);
        }
        return all.Drive(1.5f);
    }

    /// <summary>Two bells pull at one rope, and neither waits for the other.</summary>
    public static Wave Pealing(int version)
    {
        const float length = 3.4f;
        var all = Wave.Silence(length + 1);
        foreach (var (hertz, every, from) in (ReadOnlySpan<(float, float, float)>)[(588, .68f, 0), (392, .85f, .3f)])
            for (float at = from + .05f * version; at < length; at += every)
                foreach (float part in (float[])[1, 2.02f, 2.76f])
                    all.With(Wave.Tone(.9f, hertz * part).Struck(.7f / part), .8f / part, at);
        return all.Round(length).Drive(1.3f);
    }

    /// <summary>What is left in the tub goes from one end to the other, and each time something slaps on the floor.</summary>
    public static Wave Slopping(int version)
    {
        const float each = .92f, length = each * 4;
        var all = Wave.Silence(length);
        for (int i = 0; i < 4; i++)
        {
            var water = Wave.Noise(.6f, i + version * 5).Band(t => 380 + 1500 * t, 1.4f).Normalized(1).Shape(t => Cords.Hump(t, 0, .6f));
            all.With(water, .8f, i * each).With(Knocks.Sheet.Struck(620 + 60 * (i % 2), i + version, .9f), 1, i * each + .52f);
        }
        return all.Round(length).Drive(1.5f);
    }

    /// <summary>Water hammers in a pipe behind the paper, faster and faster.</summary>
    public static Wave Leaking(int version)
    {
        const float length = 3.2f;
        var all = Wave.Noise(length, version + 3).Band(t => 3700 + 420 * t, 14).Normalized(.8f).Shape(t => .2f + .25f * t);
        for (int i = 0; i < 9 + version; i++)
        {
            float from = (length - .3f) * MathF.Sqrt(i / (9f + version));
            all.With(Knocks.Steel.Struck(2400, i % 3 + version, .42f).With(Knocks.Panel.Struck(900, i), .7f), .6f + .4f * (i % 2), from);
        }
        return all.Shape(t => Cords.Held(t, length, 10, 8)).Drive(1.4f);
    }
}
