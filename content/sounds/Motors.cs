namespace HollowHunt;

/// <summary>What vehicles sound like. Motors are recorded idling, and played faster the more they turn.</summary>
public static class Motors
{
    /// <summary>In LUFS, from near.</summary>
    const float Level = -19;

    /// <summary>Six easy-going cylinders; four eager ones; two large ones that don't take turns evenly.</summary>
    public static readonly Sound
        Six = Idling("six cylinders", 48, 190, 0),
        Four = Idling("four cylinders", 62, 270, 0),
        Twin = Idling("two cylinders", 34, 235, .18f);

    /// <summary>How many times as fast a motor turns as idling when it is recorded anew, working.</summary>
    public const float Working = 3;

    /// <summary>Motors while they work; played slower and faster than recorded.</summary>
    public static readonly Sound
        SixWork = WorkingHard("six cylinders at work", 48, 190, 0),
        FourWork = WorkingHard("four cylinders at work", 62, 270, 0),
        TwinWork = WorkingHard("two cylinders at work", 34, 235, .18f),
        /// <summary>Nothing lies between its pipes and the pilot.</summary>
        Open = WorkingHard("open cylinders at work", 48, 190, 0, louder: 7);

    /// <summary>Air that rushes by, and what sucks it in to push.</summary>
    public static readonly Sound
        Wind = new("wind of flight", () => Wave.Noise(4, 51).Band(520, .7f).With(Wave.Noise(4, 52).Band(1900, 1.4f), .35f)
            .Shape(t => .85f + .15f * MathF.Sin(t * 5.7f)).Seamless(.5f).Loud(-17).Samples),
        Turbine = new("turbine", () => Wave.Tone(3, t => 940 + 3 * MathF.Sin(t * 9), Wave.Saw).Band(1880, 4).With(Wave.Tone(3, 1410).Band(1410, 3), .3f)
            .With(Wave.Noise(3, 53).Low(620), 1.3f).With(Wave.Noise(3, 54).Band(2600, 1.2f), .4f).Seamless(.4f).Loud(Level + 9).Samples),
        /// <summary>What it burns to get faster: it roars, and tears the air.</summary>
        Burner = new("burner", () =>
        {
            Random chance = new(58);
            float shock = 0;
            var torn = Wave.Noise(3.5f, 59).Each((s, _) =>
            {
                if (chance.NextSingle() < 70f / Sound.Rate) shock = .4f + .6f * chance.NextSingle();
                shock *= .9982f;
                return s * shock;
            }).Band(850, .6f).Normalized(1);
            return Wave.Noise(3.5f, 60).Band(t => 210 + 40 * MathF.Sin(t * 3.6f), .6f).Normalized(1)
                .With(Wave.Noise(3.5f, 61).Band(620, .7f).Normalized(1), .6f)
                .With(torn, .9f).Drive(1.6f).Seamless(.5f).Loud(Level + 6).Samples;
        }),
        Fans = new("fans", () => Wave.Tone(3, t => 196 + 2 * MathF.Sin(t * 8), Wave.Saw).Low(1100).With(Wave.Tone(3, 393, Wave.Saw).Band(1600, 2), .4f)
            .With(Wave.Noise(3, 57).Band(1500, .8f), .9f).Shape(t => .85f + .15f * MathF.Sin(t * 83)).Seamless(.4f).Loud(Level).Samples),
        TurbineStarts = new("turbine starts", () => Wave.Tone(2, t => 180 + 330 * t * t, Wave.Saw).Band(900, 1.2f)
            .With(Wave.Noise(2, 55).Low(500).Shape(t => t / 2), .8f).Swell(.15f, .5f).Loud(-20).Samples),
        TurbineStops = new("turbine stops", () => Wave.Tone(2.4f, t => 900 * MathF.Exp(-t * 1.1f), Wave.Saw).Band(700, 1.2f)
            .With(Wave.Noise(2.4f, 56).Low(420), .7f).Swell(.02f, 2).Loud(-20).Samples);

    /// <summary>A large fan and the motor that turns it; and air that holds a board up.</summary>
    public static readonly Sound
        Fan = new("fan", () => Firing(2.6f, _ => 88, 210, 0, .8f).With(
            Wave.Noise(2.6f, 33).Band(520, .8f).Shape(t => .6f + .4f * MathF.Sin(t * 44 * MathF.Tau)), .8f).Seamless(.3f).Loud(Level).Samples),
        Floating = new("floating", () => Wave.Tone(2.5f, t => 138 + 3 * MathF.Sin(t * 5), Wave.Saw).Low(700)
            .With(Wave.Tone(2.5f, t => 277 + 5 * MathF.Sin(t * 7)), .5f).With(Wave.Noise(2.5f, 34).Band(1500, 1.2f), .35f).Seamless(.4f).Loud(-20).Samples);

    public static readonly Sound Starter = new("starter", 3, i =>
        Wave.Tone(.9f, t => 184 + 7 * i + 25 * MathF.Sin(t * 42), Wave.Saw).Band(1100, 1.2f).Shape(t => .5f + .5f * MathF.Abs(MathF.Sin(t * (20 + i))))
            .With(Wave.Noise(.9f, 3).Band(1800, 2), .25f).Swell(.02f, .12f).Loud(-22).Samples);

    public static readonly Sound Dies = new("motor dies", () =>
        Firing(.8f, t => 48 * (1 - .75f * t), 190, 0, .5f).Swell(.01f, .5f).With(Knocks.Sheet.Struck(1500, 4, .7f), .25f, .6f).Loud(-22).Samples);

    public static readonly Sound Squeal = new("squeal", () =>
        Wave.Tone(2.5f, t => 820 + 25 * MathF.Sin(t * 31) + 14 * MathF.Sin(t * 71), Wave.Saw).Band(900, 3).With(Wave.Noise(2.5f, 12).Band(1300, 1.5f), .7f)
            .Seamless(.3f).Loud(-20).Samples);

    public static readonly Sound
        Horn = new("horn", () => Wave.Tone(.7f, 415, Wave.Saw).With(Wave.Tone(.7f, 494, Wave.Saw), .9f).Band(900, 1).Swell(.02f, .08f).Loud(-18).Samples),
        Beep = new("beep", () => Wave.Tone(.45f, 587, Wave.Saw).Band(1300, 1.4f).Swell(.01f, .06f).Loud(-20).Samples);

    public static readonly Sound Shift = new("shift", 5,
        i => Knocks.Steel.Struck(1200, 5 + i, .4f).With(Knocks.Board.Struck(900, 6 + i, .8f), .8f, .03f).Loud(-22).Samples);

    public static readonly Sound Door = new("car door", 5, i => Knocks.Panel.Struck(1900, i + 1, 1.25f).With(Knocks.Sheet.Struck(1500, i + 2, .8f), .35f, .004f)
        .With(Knocks.Steel.Struck(2500, i + 3, .8f), .25f, .018f).Drive(2).Loud(-21).Samples);

    public static readonly Sound Crash = new("crash", 5, version =>
    {
        Random chance = new(6 + version);
        var all = Wave.Noise(1.4f, 8 + version).Low(380 + 40 * version).Struck(.16f);
        for (int i = 0; i < 14; i++)
            all.With(Wave.Tone(.3f, 300 + 2400 * (float)chance.NextDouble()).Struck(.09f), .12f + .2f * (float)chance.NextDouble(),
                .5f * (float)(chance.NextDouble() * chance.NextDouble()));
        return all.With(Wave.Noise(.6f, 9).Band(3800, 1.5f).Struck(.14f), .35f, .03f).Loud(-16).Samples;
    });

    static Sound Idling(string name, float strokes, float pipe, float limp) =>
        new(name, () => Firing(3, _ => strokes, pipe, limp, .35f).Seamless(.3f).Loud(Level).Samples);

    static Sound WorkingHard(string name, float strokes, float pipe, float limp, float louder = 0) =>
        new(name, () => Firing(2.4f, _ => strokes * Working, pipe * 1.5f, limp, 1).Drive(2).Seamless(.3f).Loud(Level + louder).Samples);

    /// <summary>Strokes that are heard through the exhaust, and the valves beside them.</summary>
    /// <param name="pipe">Hertz of the exhaust.</param>
    /// <param name="limp">How much later than it should every second stroke comes, as a share of its time.</param>
    /// <param name="bark">How much the motor has to do, from 0 to 1.</param>
    internal static Wave Firing(float seconds, Func<float, float> strokes, float pipe, float limp, float bark)
    {
        Random chance = new(21);
        float phase = 1, strength = 1;
        bool second = false;
        var cylinders = Wave.From(seconds, t =>
        {
            phase += strokes(t) / Sound.Rate;
            if (phase >= 1)
            {
                phase -= 1;
                second = !second;
                strength = .7f + .3f * chance.NextSingle();
            }
            float place = second ? phase - limp : phase;
            return place < 0 ? 0 : strength * MathF.Exp(-place * 6) * (1 - .5f * bark + bark * chance.NextSingle());
        }).High(25);
        var all = cylinders.Copy().Low(pipe * .7f).Normalized(.5f);
        foreach (var (hertz, ring, loud) in (ReadOnlySpan<Partial>)[new(1, 3, 1), new(2.3f, 4, .8f), new(4.9f, 5, .45f + .3f * bark),
            new(10.7f, 3, .2f + .3f * bark)])
            all.With(cylinders.Copy().Band(pipe * hertz, ring).Normalized(1), loud);
        return all;
    }
}
