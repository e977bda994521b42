namespace HollowHunt;

/// <summary>What a place sounds like when nothing happens, and the music under it; loops without a seam.</summary>
public static class Beds
{
    /// <summary>In LUFS: whoever stands still hears that there is something, and no more.</summary>
    const float Still = -34;

    public static readonly Sound Title = new("title",
        () => Drone([41.2f, 61.7f, 82.6f], 24, 1).With(Chimes(24, [329.6f, 311.1f, 246.9f, 233], 5), .35f).Seamless(3).Loud(-18).Samples);
    /// <summary>Under every hunt; louder the closer it is.</summary>
    public static readonly Sound Dread = new("dread", () => Drone([36.7f, 38.9f, 55], 16, 4).Seamless(2).Loud(-18).Samples);
    /// <summary>While something runs after the player.</summary>
    public static readonly Sound Pursuit = new("pursuit", () => Drums(8, 132).With(Signals.Strings([73.4f, 77.8f, 110], 8,
        t => .5f + .5f * MathF.Sin(t * MathF.PI / 2) * MathF.Sin(t * MathF.PI / 2)), .6f).Seamless(.05f).Loud(-16).Samples);

    public static readonly Sound
        Pipes = Around("pipes", side => Wind(20, 160, 2 + side).With(Drone([49], 20, 8 + side), .3f).Seamless(2)),
        Halls = Around("halls", side => Hum(20).With(Wind(20, 240, 5 + side), .5f).Seamless(2)),
        Night = Around("night", side => Wind(24, 420, 7 + side).With(Crickets(24, side), .12f).Seamless(2)),
        Hull = Around("hull", side => Drone([32.7f, 43.7f], 24, 3 + side).With(Wind(24, 200, 9 + side), .6f).Seamless(2)),
        Looms = Around("looms", side => Wind(20, 300, 12 + side).Seamless(2)),
        Snowfall = Around("snowfall", side => Wind(24, 600, 21 + side).With(Wind(24, 1500, 22 + side), .25f).Seamless(3)),
        /// <summary>Open air by day.</summary>
        Breeze = Around("breeze", side => Wind(12, 500, 41 + side).Seamless(2));

    /// <summary>Below the surface of water.</summary>
    public static readonly Sound Deep = new("deep", () => Wave.Noise(12, 31).Low(130).Shape(t => .7f + .3f * MathF.Sin(t * .9f)).Normalized(.8f)
        .With(Drips(12, 9, 14).Low(500), .5f).Seamless(1.5f).Loud(-28).Samples);

    /// <summary>Each ear has its own, so that one stands in the middle of it.</summary>
    /// <param name="make">Gets a number that is another one for the other ear.</param>
    static Sound Around(string name, Func<int, Wave> make) => new(name, () =>
    {
        var other = Task.Run(() => make(100).Loud(Still).Samples);
        float[] left = make(0).Loud(Still).Samples, right = other.Result, both = new float[left.Length * 2];
        for (int i = 0; i < left.Length; i++) (both[2 * i], both[2 * i + 1]) = (left[i], right[i]);
        return both;
    }, channels: 2);

    static Wave Drone(float[] notes, float length, int seed)
    {
        var all = Wave.Silence(length);
        for (int i = 0; i < notes.Length; i++)
        {
            float note = notes[i], slow = .11f + .07f * i + .013f * seed;
            all.With(Wave.Tone(length, t => note * (1 + .003f * MathF.Sin(t * slow * 9)), Wave.Saw)
                .Low(t => note * (3 + 2.5f * MathF.Sin(t * slow * 3 + i))).Shape(t => .6f + .4f * MathF.Sin(t * slow * 6.28f + i * 2)), 1f / (i + 1));
        }
        return all;
    }

    static Wave Wind(float length, float hertz, int seed) =>
        Wave.Noise(length, seed).Band(t => hertz * (1 + .35f * MathF.Sin(t * .7f + seed) + .2f * MathF.Sin(t * 1.9f)), 1.3f)
            .Shape(t => .55f + .3f * MathF.Sin(t * .5f + seed) + .15f * MathF.Sin(t * 1.3f)).Normalized(1);

    static Wave Hum(float length) =>
        Wave.Tone(length, 50).With(Wave.Tone(length, 100.2f), .6f).With(Wave.Tone(length, 200.1f, Wave.Saw), .12f)
            .Shape(t => t % 7.3f < .12f ? .3f : 1).Normalized(1);

    static Wave Drips(float length, int count, int seed) => Scatter(length, count, seed, chance =>
    {
        float hertz = 700 + 900 * (float)chance.NextDouble();
        return Wave.Tone(.12f, t => hertz * (1 + 4 * t)).Struck(.1f);
    });

    static Wave Chimes(float length, float[] notes, int seed)
    {
        int next = 0;
        return Scatter(length, notes.Length * 2, seed, _ =>
        {
            float note = notes[next++ % notes.Length];
            return Wave.Tone(3, note).Struck(2.8f).With(Wave.Tone(3, note * 2.76f).Struck(1.2f), .3f);
        }).InRoom(.3f, 3);
    }

    static Wave Crickets(float length, int side) => side == 0
        ? Wave.Tone(length, 4300).Shape(t => t % 1.7f < .5f ? MathF.Max(0, MathF.Sin(t * 170)) : 0)
        : Wave.Tone(length, 3870).Shape(t => (t + .6f) % 2.3f < .4f ? MathF.Max(0, MathF.Sin(t * 140)) : 0);

    static Wave Drums(float length, float perMinute)
    {
        var all = Wave.Silence(length);
        float beat = 60 / perMinute;
        for (int i = 0; i * beat / 2 < length - .05f; i++)
        {
            float loud = (i % 8) switch { 0 => 1, 3 => .75f, 6 => .6f, _ => .22f };
            all.With(Wave.Tone(.35f, t => 110 * MathF.Exp(-t * 18) + 40).Struck(.3f).With(Wave.Noise(.05f, i + 2).Low(900).Struck(.05f), .3f),
                loud, i * beat / 2);
        }
        return all;
    }

    static Wave Scatter(float length, int count, int seed, Func<Random, Wave> make)
    {
        Random chance = new(seed);
        var all = Wave.Silence(length);
        for (int i = 0; i < count; i++)
        {
            var one = make(chance);
            all.With(one, .4f + .6f * (float)chance.NextDouble(), MathF.Max(0, (i + (float)chance.NextDouble()) / count * (length - one.Seconds)));
        }
        return all;
    }
}
