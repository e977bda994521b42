namespace HollowHunt;

/// <summary>What a house lets one hear before anybody is up.</summary>
public static class Morning
{
    public static readonly Sound
        /// <summary>Somebody stirs his tea, and stops.</summary>
        Spoons = new("spoons", 5, i =>
        {
            var all = Wave.Silence(.1f);
            for (int turn = 0; turn < 5 + i; turn++)
                all.With(Knocks.Steel.Struck(5200, i * 9 + turn, 1.5f + .1f * i), .5f + .1f * (turn % 3), turn * (.2f + .02f * i));
            return all.Loud(-29).Samples;
        }),
        /// <summary>A trolley, on another floor.</summary>
        Wheels = new("trolley", 4, i => Wave.Noise(2.6f, i + 3).Band(700 + 90 * i, 1.5f)
            .Shape(t => MathF.Sin(t / 2.6f * MathF.PI) * (.6f + .4f * MathF.Sin(t * 21)))
            .Normalized(.6f).With(Treads.Creak(2.2f, 6 + i, 1500 + 200 * i, i + 2), .6f, .2f).With(Knocks.Steel.Struck(3000, i, 1.2f), .4f, 1.3f).Loud(-27)
            .Samples);
}
