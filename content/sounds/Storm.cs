namespace HollowHunt;

/// <summary>What a rock in the sea has to listen to.</summary>
public static class Storm
{
    public static readonly Sound
        /// <summary>It hides steps, down where it breaks.</summary>
        Surf = new("surf", () => Wave.Noise(11, 4).Band(t => 420 + 260 * MathF.Sin(t * 1.14f), .7f)
            .Shape(t => .45f + .55f * MathF.Pow(MathF.Abs(MathF.Sin(t * .571f)), 2))
            .Normalized(1).With(Wave.Noise(11, 8).Low(120).Normalized(1), .5f).Seamless(1.2f).Loud(-27).Samples),
        Breaker = new("breaker", 4, i => Wave.Noise(2.8f, i + 2).Band(t => 900 - 230 * t, .8f).Swell(.25f, 2.2f).Normalized(1)
            .With(Wave.Noise(1.4f, i + 9).Low(110).Struck(1.1f).Normalized(1), .8f).Loud(-22).Samples),
        /// <summary>Long enough for one jump that nobody hears.</summary>
        Horn = new("foghorn", 2, i => Wave.Tone(3.2f, t => (86 - 7 * i) * (1 - .03f * t), Wave.Saw).Band(260, 1.6f).Swell(.3f, .7f).Normalized(1)
            .With(Wave.Tone(3.2f, 129 - 10 * i, Wave.Saw).Band(380, 1.5f).Swell(.4f, .8f), .4f).Loud(-20).Samples);
}
