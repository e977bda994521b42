namespace HollowHunt;

/// <summary>What a place lets one hear now and then, from somewhere.</summary>
public static class Strays
{
    public static readonly Sound
        Drop = new("drop", () => Wave.Tone(.12f, t => 900 * (1 + 4 * t)).Struck(.1f).Loud(-28).Samples),
        /// <summary>A hull that bears a load.</summary>
        Groan = new("groan", () => Wave.Tone(2.6f, t => 80 * (1 + .2f * MathF.Sin(t * 1.4f)), Wave.Saw).Band(320, 5).Swell(.7f, 1.2f).Loud(-24).Samples),
        /// <summary>Wood gives way a little.</summary>
        Creak = new("creak",
            () => Wave.Tone(.9f, t => 30 * (1 + t), phase => phase < .04f ? 1 : 0).Band(1100, 5).Swell(.1f, .3f).Loud(-27).Samples);
}
