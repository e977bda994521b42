namespace HollowHunt;

/// <summary>What one hears over a field at the end of a day.</summary>
public static class Fields
{
    public static readonly Sound
        Caw = new("crow", 6, i =>
        {
            var all = Wave.Silence(.1f);
            for (int cry = 0; cry < 1 + i % 3; cry++)
            {
                float hertz = 560 + 35 * i - 30 * cry;
                all.With(Wave.Tone(.34f, t => hertz * (1.12f - .7f * t), Wave.Saw).Band(1350 + 70 * i, 2)
                    .With(Wave.Noise(.34f, i * 4 + cry).Band(1700, 1.6f), .6f)
                    .Shape(t => .6f + .4f * MathF.Sin(t * 410)).Swell(.03f, .14f).Normalized(1), 1 - .15f * cry, cry * (.46f + .03f * i));
            }
            return all.Loud(-25).Samples;
        }),
        Crickets = new("crickets", 4, i => Wave.Tone(2.2f, 4300 + 170 * i).With(Wave.Tone(2.2f, 4390 + 170 * i), .7f)
            .Shape(t => MathF.Pow(MathF.Max(0, MathF.Sin(t * (88 + 4 * i))), 2) * (MathF.Sin(t * (9 + i)) > -.2f ? 1 : 0)).Swell(.2f, .5f).Loud(-34).Samples);
}

/// <summary>Crows call over the place all the time, until somebody comes who hunts.</summary>
public sealed class Crows : Behaviour
{
    /// <summary>Metres from whoever listens within which they notice, and seconds from one call to the next.</summary>
    const float Notice = 21, Soonest = 1.2f, Latest = 5;

    /// <summary>Its own, so that what is heard decides nothing in the game.</summary>
    static readonly Random chance = new(17);

    float next;

    public bool AreSilent { get; private set; }

    protected override void OnFrame()
    {
        if (Time.Now < next || SoundListener.Current is not { } ears) return;

        var here = ears.Transform.Position;
        next = Time.Now + Soonest + (Latest - Soonest) * chance.NextSingle();
        AreSilent = (SpawnManager.Instance?.monstersSpawned ?? []).Exists(hunter => hunter != null && Vector3.Distance(hunter.Transform.Position,
            here) < Notice);
        if (AreSilent) return;

        var way = Quaternion.Euler(0, chance.NextSingle() * 360, 0) * Vector3.UnitZ * (12 + 22 * chance.NextSingle());
        Sounds.PlayAt(Fields.Caw, here + way + Vector3.UnitY * 7, .5f + .5f * chance.NextSingle(), .9f + .2f * chance.NextSingle(), 10, 70,
            SoundGroup.Ambience);
    }
}
