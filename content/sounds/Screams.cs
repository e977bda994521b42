namespace HollowHunt;

/// <summary>What each killer lets out into its victim's face: none begins, breaks or ends like another.</summary>
public static partial class Screams
{
    /// <summary>Somebody whose voice gives way.</summary>
    public static Wave Torn()
    {
        const float length = 1.5f;
        return Cry(length, t => (520 + 480 * MathF.Min(1, t * 9) - 170 * t) * (t is > .52f and < .6f or > .8f ? .62f : 1) * (1 + .03f * MathF.Sin(t * 44)),
            t => t < .3f ? .15f : t > .8f ? .9f : .4f, t => 1, t => .3f, 1).Shape(Held(length, .02f, .4f)).Finish(3, 75);
    }

    /// <summary>Heard backwards: it gathers out of nothing, and is cut off at its loudest.</summary>
    public static Wave Backwards()
    {
        const float length = 1;
        var cry = Cry(length, t => 880 - 520 * t + 70 * MathF.Sin(t * 23), t => .35f + .4f * t, t => 1 - .7f * t, t => .5f + .5f * MathF.Sin(t * 14), 1.1f, 2)
            .With(Wave.Noise(length, 8).Band(t => 4200 - 1900 * t, 1.2f), .5f).InRoom(.3f, .15f);
        return cry.Finish(3.2f, 55).Shape(t => MathF.Min(1, t * 700) * MathF.Exp(-t * 2.7f)).Reversed();
    }

    /// <summary>Every breath she has, and no voice in it.</summary>
    public static Wave Whispered()
    {
        // four times the same word, each closer to the ear
        const float word = .34f, length = 4 * word + .35f;
        var breath = Cords.Air(length, t => .25f + .7f * MathF.Abs(MathF.Sin(t / word * MathF.PI)), t => t % word < word * .45f ? .95f : .25f, 4, .92f);
        float Loud(float t)
        {
            int said = Math.Min((int)(t / word), 3);
            float at = t - said * word, end = said == 3 ? word + .35f : word;
            return (.4f + .2f * said) * MathF.Min(1, at * 90) * MathF.Min(1, (end - at) * 12) * (at < .05f ? 1.5f : 1);
        }
        var lips = Wave.Silence(length);
        for (int i = 0; i < 4; i++) lips.With(Wave.Noise(.03f, i + 3).Band(2600 + 500 * i, 2).Struck(.02f), 3, i * word + .005f);
        return breath.Normalized(1).Shape(Loud).With(lips, .5f).With(Wave.Noise(length, 21).Band(7000, 1.5f).Shape(t => t % word < .11f ? Loud(t) : 0), .7f)
            .Finish(2.2f, 38, .4f);
    }

    /// <summary>A small child that wants something, and is very strong.</summary>
    public static Wave Squealed()
    {
        // two hiccups, and then it finds its highest tone
        const float length = 1.15f;
        float Hertz(float t) => t switch
        {
            < .13f => 620 + 3200 * t,
            < .3f => 560 + 3600 * (t - .17f),
            _ => 1150 + 900 * MathF.Min(1, (t - .3f) * 6) + 70 * MathF.Sin(t * 47) - (t is > .74f and < .82f ? 950 : 0) - (t > .95f ? 3000 * (t - .95f) : 0)
        };
        float Loud(float t) => t is > .13f and < .17f or > .28f and < .31f ? 0 : Cords.Held(t, length, 200, 14);
        return Cry(length, Hertz, t => t < .3f ? .15f : .3f + .55f * (t - .3f), t => t < .3f ? .6f : 1, t => .75f, .72f, 3).Shape(Loud).Finish(3, 120);
    }

    /// <summary>Out of a neck as long as an arm: it rattles like a crane's.</summary>
    public static Wave Trumpeted()
    {
        const float length = 2;
        float Rattle(float t)
        {
            float at = t * (34 - 6 * t) % 1;
            return MathF.Exp(-at * (3.4f - 1.6f * t));
        }
        return Cry(length, t => 640 + 330 * MathF.Min(1, t * 4) + 160 * Rattle(t) - (t > 1.45f ? 380 * (t - 1.45f) : 0), t => .2f + .25f * t,
            t => .8f, t => .15f, 1.5f, 4)
            .With(Wave.Noise(length, 5).Band(2900, 2), .25f).Shape(t => Rattle(t) * Cords.Held(t, length, 40, 3.5f))
            .Finish(3.4f, 90, .3f);
    }

    /// <summary>He roars from his chest, and what he carries shrieks on when his breath is gone.</summary>
    public static Wave Doubled()
    {
        const float length = 2.3f, low = 1.5f;
        var roar = Cry(low, t => 128 + 60 * MathF.Min(1, t * 5) - 38 * t, t => .95f, t => .9f, t => .1f, 1.35f, 5).Drive(3).Shape(Held(low, .01f, .5f));
        var shriek = Cry(length - .22f, t => 1380 + 260 * MathF.Sin(t * 9) - (t % .52f < .07f ? 640 : 0) - 210 * t, t => .4f, t => 1, t => .8f, .7f, 6)
            .Shape(Held(length - .22f, .05f, .25f));
        return roar.With(shriek, .55f, .22f).Finish(2.6f, 42);
    }

    /// <summary>Three mouths begin a chord, and none of them keeps its note.</summary>
    public static Wave Sung()
    {
        const float length = 2.9f;
        var all = Wave.Silence(length);
        (float Note, float Goes, float Breaks)[] mouths = [(392, .42f, 1.9f), (494, -.16f, 1.2f), (587, .78f, .75f)];
        for (int i = 0; i < mouths.Length; i++)
        {
            var (note, goes, breaks) = mouths[i];
            float slide = .35f + .1f * i;
            all.With(Cry(length,
                t => note * (1 + goes * Maths.Share(slide, slide + 1.1f, t) + .02f * MathF.Sin(t * (31 + 7 * i))) * (t > breaks && t < breaks + .1f ? 2 : 1),
                t => t < slide ? .05f : MathF.Min(.8f, .3f + .4f * (t - slide)), t => .55f + .45f * Maths.Share(slide, slide + .3f, t),
                t => .25f + .2f * i, .95f, 7 + i));
        }
        return all.Finish(2.4f, 100, .6f)
            .Shape(t => (.22f + .78f * Maths.Share(.35f, .6f, t)) * Cords.Held(t, length, 60, 5));
    }

    /// <summary>They shout into the cloth until it rips.</summary>
    public static Wave Untied()
    {
        const float length = 1.7f, rips = .3f;
        var all = Wave.Silence(length);
        Random chance = new(12);
        for (int i = 0; i < 7; i++)
        {
            float from = i < 3 ? .02f * i : rips + .13f * (i - 3), lasts = .45f + .5f * (float)chance.NextDouble(),
                note = 260 + 640 * (float)chance.NextDouble();
            lasts = MathF.Min(lasts, length - from);
            all.With(Cry(lasts, t => note * (1 + .5f * MathF.Min(1, t * 8) - .5f * t), t => .6f, t => 1, t => (note - 260) / 640, .8f + .1f * i, 20 + i)
                .Shape(Held(lasts, .015f, .12f)), .7f, from);
        }
        var cloth = Wave.Noise(.3f, 31).Band(t => 1800 + 9000 * t, 1).Shape(t => (t * 190 % 1 < .4f ? 1 : .2f) * Cords.Hump(t, 0, .3f));
        return all.Low(t => t < rips ? 420 : 420 + 60000 * (t - rips)).With(cloth.Normalized(1), 1.1f, rips - .07f)
            .Shape(t => t < rips - .05f ? .5f : MathF.Min(1, (length - t) * 9)).Finish(3, 65);
    }

    /// <summary>Something drowns in itself, and takes its time.</summary>
    public static Wave Drowned()
    {
        const float length = 2.6f;
        float Boils(float t) => .25f + .75f * MathF.Pow(MathF.Abs(MathF.Sin(t * (46 - 9 * t) + 2 * MathF.Sin(t * 17))), 1.5f);
        var cry = Cry(length, t => 310 - 95 * t + 130 * MathF.Exp(-t * 6) + 45 * MathF.Sin(t * 5), t => .55f + .15f * t,
            t => .6f + .4f * MathF.Sin(t * 7), t => .2f, 1.6f, 9);
        return cry.With(Throat.Bubbles(length, 38, 14), 3).Shape(t => Boils(t) * Cords.Held(t, length, 45, 1.4f))
            .Finish(3.2f, 34, .4f);
    }

    /// <summary>A very small one, through a mouth full of hair; then that is out of the way.</summary>
    public static Wave Combed()
    {
        const float length = 1.6f, parts = .42f;
        var cry = Cry(length,
            t => (t < parts ? 520 + 240 * MathF.Sin(t * 30) : 1480 - 330 * (t - parts) + 150 * MathF.Sin(t * 61)) * (t is > 1 and < 1.05f ? .5f : 1),
            t => .1f + .5f * t, t => t < parts ? .25f : 1, t => 1, .5f, 31);
        var teeth = Wave.Silence(length);
        for (int i = 0; i < 26; i++) teeth.With(Wave.Tone(.04f, 2100 + 90 * i).Struck(.03f), .7f, parts * .3f + i * .011f);
        return cry.Low(t => t < parts ? 700 : 700 + 70000 * (t - parts)).Shape(t => t < parts ? .35f : Cords.Held(t, length, 60, 5)).With(teeth, .5f)
            .Finish(2.8f, 140, .5f);
    }

    /// <summary>A plug is out, and he runs off after his voice, gulp by gulp.</summary>
    public static Wave Drained()
    {
        const float length = 2.4f, pops = .12f;
        float Turns(float t) => 3 + 13 * t * t;
        // each gulp is shorter than the one before, and the last is held
        (float From, float To)[] gulps = [(0, .5f), (.72f, 1.08f), (1.26f, 1.5f), (1.62f, length)];
        float Gulps(float t) => gulps.Sum(gulp => t > gulp.From && t < gulp.To ? Cords.Held(t - gulp.From, gulp.To - gulp.From, 80, 12) : 0);
        var cry = Cry(length - pops, t => 420 + 260 * MathF.Exp(-t * 3) + 90 * MathF.Sin(t * Turns(t) * 2), t => .5f + .2f * t, t => .8f - .25f * t,
            t => .7f, 1.05f, 41);
        var sucks = Wave.Noise(length - pops, 42).Band(t => 500 + 420 * MathF.Sin(t * Turns(t)), 4).Normalized(1).Shape(t => .3f + .7f * t / length);
        return Wave.Tone(pops, t => 180 + 5200 * t).Struck(.1f).With(Wave.Silence(length)).With(cry.With(sucks, .6f).Shape(Gulps), 1, pops)
            .Finish(2.8f, 46, .5f);
    }

    /// <summary>It knocks from inside the wall, three times, and then it is through.</summary>
    public static Wave Soaked()
    {
        const float length = 2.2f, through = .8f;
        var cry = Cry(length - through, t => 560 - 90 * t, t => 1, t => .35f, t => 0, 2.5f, 17).With(Throat.Bubbles(length - through, 26, 4), 1.8f)
            .Shape(t => Cords.Held(t, length - through, 60, 3));
        var all = Wave.Silence(length);
        for (int i = 0; i < 3; i++) all.With(Knocks.Panel.Struck(700 + 150 * i, 21 + i, .35f), .7f + .15f * i, .27f * i);
        return all.With(cry, 1, through).Finish(2.8f, 24, .8f);
    }

    /// <summary>Four beats, each a fifth higher and sooner, and the last one is held.</summary>
    public static Wave Counted()
    {
        const float length = 2.1f;
        float[] beats = [0, .55f, .95f, 1.2f, length];
        var all = Wave.Silence(length);
        for (int i = 0; i < 4; i++)
        {
            float note = 330 * MathF.Pow(1.5f, i * .75f), lasts = i < 3 ? (beats[i + 1] - beats[i]) * .45f : length - beats[i];
            all.With(Knocks.Board.Struck(4200, i, 1.8f), .9f, beats[i]);
            all.With(Cry(lasts, t => note * (1 + .05f * MathF.Sin(t * 40) + (lasts > .5f ? .25f * t : 0)), _ => .25f + .2f * i, _ => 1, _ => .4f, 1, 51 + i)
                .Shape(Held(lasts, .008f, i < 3 ? .03f : .4f)), .55f + .15f * i, beats[i] + .01f);
        }
        return all.Finish(2.9f, 84, .35f);
    }

    /// <summary>Behind shut lips, until all pins fly out at once.</summary>
    public static Wave Pinned()
    {
        const float length = 1.8f, shut = .5f;
        var cry = Cry(length, t => t < shut ? 300 + 500 * t * t * 4 : 930 + 240 * MathF.Sin(t * 19) - 190 * (t - shut), t => t < shut ? .1f : .75f,
            t => t < shut ? .04f : 1, t => .95f, .8f, 61);
        var pins = Wave.Silence(length);
        for (int i = 0; i < 17; i++) pins.With(Wave.Tone(.2f, 4100 + 330 * (i * 5 % 9)).Struck(.12f), .8f, shut + .021f * i * (1 + .08f * i));
        return cry.Low(t => t < shut ? 600 : 600 + 90000 * (t - shut)).Shape(t => (t < shut ? .3f : 1) * Cords.Held(t, length, 60, 4)).With(pins,
            .6f).Finish(2.7f, 66, .5f);
    }

    static Wave Cry(float length, Func<float, float> hertz, Func<float, float> rough, Func<float, float> open, Func<float, float> front,
        float throat, int seed = 1) =>
        Cords.Sing(length, hertz, rough, seed).With(Wave.Noise(length, seed + 60).High(1500), .12f).Through(open, front, throat).Normalized(1);

    static Func<float, float> Held(float length, float rise, float fall) => t => Cords.Held(t, length, 1 / rise, 1 / fall);

    /// <summary>As loud as it can be without becoming smooth. What the ear can't ignore lies between two and four thousand hertz.</summary>
    /// <param name="flutter">Hertz at which it tears: between 30 and 150 everybody hears fear.</param>
    static Wave Finish(this Wave cry, float by, float flutter, float torn = .75f)
    {
        cry.Normalized(1);
        var edge = cry.Copy().Drive(by * 2).Band(3000, 1);
        Random chance = new((int)(flutter * 7));
        float phase = 0, step = flutter, deep = torn;
        return cry.Drive(by).High(150).With(edge, .7f).Normalized(1).Each((s, _) =>
        {
            phase += step / Sound.Rate;
            if (phase >= 1)
            {
                phase -= 1;
                step = flutter * (.65f + .7f * chance.NextSingle());
                deep = torn * (.4f + .6f * chance.NextSingle());
            }
            return s * (1 - deep * MathF.Min(1, phase * 1.5f) * MathF.Min(1, (1 - phase) * 9));
        }).Normalized(1).Drive(1.7f).Normalized(.98f);
    }
}
