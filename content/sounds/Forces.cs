/*
 * Synthesizes the sounds of tools that pull, burn, cut and heal. Some are single events that die
 * away, such as Caught, Thrown and Cut; others, such as Held, Suction and Flame, are beds of three
 * seconds, closed with Seamless so that they can go on. Each noise has a seed of its own, from 71
 * to 80, so no two share the same grain.
 */
namespace HollowHunt;

/// <summary>What is heard of tools that pull, burn and cut.</summary>
public static class Forces
{
    /// <summary>Something gives way, and comes.</summary>
    public static readonly Sound Caught = new("caught", () => Wave.Tone(.7f, 62).Shape(t => MathF.Min(t * 9, 1) * MathF.Exp(-t * 3))
        .With(Wave.Noise(.7f, 71).Band(420, 3).Shape(t => MathF.Min(t * 6, 1) * MathF.Exp(-t * 5)), .7f).Loud(-19).Samples);
    /// <summary>
    /// The higher a part, the sooner it is gone: .05 s for the hiss, .12 for the rush and .22 for
    /// the deep tone, which is left as a thud.
    /// </summary>
    public static readonly Sound Thrown = new("thrown", () => Wave.Tone(.8f, 46).Struck(.22f).With(Wave.Noise(.8f, 72).Low(900).Struck(.12f), .9f)
        .With(Wave.Noise(.8f, 73).Band(1800, 2).Struck(.05f), .4f).Loud(-16).Samples);
    /// <summary>Goes on for as long as something hangs in the air.</summary>
    public static readonly Sound Held = new("held", () => Wave.Tone(3, 55).With(Wave.Tone(3, 82.6f), .6f).With(Wave.Tone(3, 165.3f), .2f)
        .Shape(t => .75f + .25f * MathF.Sin(t * 11)).Seamless(.5f).Loud(-24).Samples);
    public static readonly Sound Suction = new("suction", () => Wave.Noise(3, 74).Band(620, 1.2f).With(Wave.Tone(3, 233, Wave.Saw).Low(900), .35f)
        .With(Wave.Tone(3, 116.5f), .4f).Seamless(.5f).Loud(-22).Samples);
    public static readonly Sound Beam = new("beam", () => Wave.Tone(3, 120, Wave.Saw).Band(1500, 1.5f).With(Wave.Tone(3, 1740), .12f)
        .With(Wave.Noise(3, 75).Band(3200, 3), .4f).Seamless(.5f).Loud(-24).Samples);
    public static readonly Sound Flame = new("flame", () => Wave.Noise(3, 76).Low(520).With(Wave.Noise(3, 77).Band(1400, 1.5f), .35f)
        .Shape(t => .8f + .2f * MathF.Sin(t * 17) * MathF.Sin(t * 7.3f)).Seamless(.5f).Loud(-19).Samples);
    /// <summary>
    /// The three tones stand nearly as 4 to 5 to 6, a major chord, and swell between .2 and full
    /// loudness about once a second.
    /// </summary>
    public static readonly Sound Healing = new("healing", () => Wave.Tone(3, 523).With(Wave.Tone(3, 659.6f), .6f).With(Wave.Tone(3, 784.3f), .4f)
        .Shape(t => .6f + .4f * MathF.Sin(t * 6)).Seamless(.5f).Loud(-30).Samples);
    public static readonly Sound Cut = new("cut", () => Wave.Noise(.5f, 78).Band(2600, 2).Struck(.07f).With(Wave.Tone(.5f, 880).Struck(.05f), .5f)
        .With(Wave.Tone(.5f, 95).Struck(.12f), .8f).Loud(-18).Samples);
    public static readonly Sound Shutter = new("shutter",
        () => Wave.Noise(.2f, 79).Band(3000, 2).Struck(.012f).With(Wave.Noise(.2f, 80).Band(2200, 2).Struck(.02f), .8f, .07f).Loud(-22).Samples);
}
