namespace HollowHunt;

/// <summary>What hands, clothes and a moving body let one hear beside the things that they are at.</summary>
public static class Gestures
{
    const int Versions = 5;

    public static readonly Sound
        /// <summary>Arms come up, or knees bend.</summary>
        Rustle = new("rustle", Versions, i => Knocks.Scrape(1500 + 170 * i, .26f + .03f * i, i + 3, 2200)
            .With(Knocks.Scrape(3900, .16f, i + 11, 1600), .35f, .05f).Loud(-30).Samples),
        /// <summary>Fingers close round something, or let go of it.</summary>
        Grip = new("grip", Versions, i => Knocks.Board.Struck(900, i + 2, 1.3f + .08f * i).With(Knocks.Scrape(2100 + 200 * i, .18f, i + 5), .5f, .01f)
            .Loud(-27).Samples),
        /// <summary>Off the ground without any.</summary>
        Leap = Blows.Swing("leap", 420, .36f),
        Thrust = Blows.Swing("arms", 300, .3f),
        /// <summary>A whole body comes down.</summary>
        Fall = Blows.Soft("body", 82, .8f),
        Switch = new("switch", Versions, i => Gunfire.Clack(2300 + 90 * i, .018f, i + 1).Loud(-29).Samples),
        Paper = new("paper", Versions, i => Knocks.Scrape(3300 + 250 * i, .34f, i + 41, 700).Drive(2).Loud(-25).Samples),
        /// <summary>A cross on a map.</summary>
        Pencil = new("pencil", Versions, i => Knocks.Scrape(2600 + 180 * i, .11f, i + 91, 2600)
            .With(Knocks.Scrape(2300 + 200 * i, .13f, i + 97, 2600), 1, .15f + .01f * i).Loud(-28).Samples),
        /// <summary>Wood and a string that are bent.</summary>
        Bent = new("bow bent", Versions, i => Knocks.Scrape(520 + 40 * i, .55f, i + 51, 130)
            .With(Wave.Tone(.55f, t => 170 + 90 * t, Wave.Saw).Band(700, 2).Shape(t => .3f * Cords.Hump(t, 0, .55f)), .4f).Loud(-27).Samples),
        Bag = new("bag", Versions, i => Knocks.Scrape(1100 + 120 * i, .3f, i + 61, 1500).With(Gunfire.Clack(1900, .03f, i + 1), .35f, .16f).Loud(-26).Samples),
        /// <summary>Time gives way, and comes back.</summary>
        Slower = new("slower", () => Sinking().Loud(-21).Samples), Faster = new("faster", () => Sinking().Reversed().Loud(-23).Samples),
        /// <summary>In the ears of whoever falls or flies.</summary>
        Rush = new("rushing air", () => Wave.Noise(5, 81).Band(t => 520 + 160 * MathF.Sin(t * 2.5f), .9f).With(Wave.Noise(5, 82).Band(2100, 1.2f), .2f)
            .Seamless(1).Loud(-19).Samples);

    public static readonly Sound[] All = [Rustle, Grip, Leap, Thrust, Fall, Switch, Paper, Pencil, Bent, Bag, Slower, Faster, Rush];

    static Wave Sinking() => Wave.Tone(.9f, t => 70 + 330 * MathF.Exp(-t * 5)).With(Wave.Noise(.9f, 83).Band(t => 300 + 2600 * MathF.Exp(-t * 5), 1.5f), .7f)
        .Shape(t => MathF.Min(1, t * 50) * MathF.Exp(-t * 2.6f) * MathF.Min(1, (.9f - t) * 8));
}
