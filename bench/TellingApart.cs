namespace HollowHunt.Bench;

// Whether somebody with closed eyes knows who is there, and where.
sealed partial class Loudness
{
    /// <summary>Between these one recognises a breath or a tune, and above the last one what lies before and behind.</summary>
    const float Voiced = 500, Bright = 2000, Highest = 16000;

    /// <summary>What comes from below lacks the tones between these.</summary>
    const float Low = 5000, High = 7000;

    /// <summary>Each hunter against the music that warns of him, while the player stands hidden.</summary>
    void Warnings()
    {
        SoundGroup[] music = [SoundGroup.Music], his = [SoundGroup.Danger];
        List<(float Above, string Name)> all = [];
        foreach (var creature in Bestiary.Monsters)
        {
            playerController player = new();
            Open(new("Warning", () => [.. Ground(creature), PlayerTemplate.Make(player), new("Game") { new gameManager() }, Controls.Manager(),
                new("Music") { new HuntMusic { player = player } }]));
            var hunter = Scenes.Find<HunterVoice>().Get<playerController>();
            spawner.monstersSpawned = [hunter];
            var recording = Record($"{creature.Name} and the music");
            Run(4, new());
            all.Add((Only(his) - Only(music), creature.Name));
            Save(recording);

            float Only(SoundGroup[] groups)
            {
                HearOnly(groups);
                Spectrum heard = new();
                Run(8, heard);
                HearOnly(Enum.GetValues<SoundGroup>());
                return heard.Between(Voiced, Bright);
            }

            void Run(float seconds, Spectrum heard)
            {
                for (float passed = 0; passed < seconds; passed += Recording.Frame)
                {
                    player.Transform.Position = hunter.Transform.Position + new Vector3(0, 0, 7.5f + 1.5f * MathF.Sin(passed * MathF.Tau / 4));
                    recording.RunFrame();
                    heard.Add(recording.Heard);
                }
            }
        }
        foreach (var (above, name) in all.Order().Take(3)) Within($"{name} 6 to 9 m away, against all music", above, 3, 40, "dB");
    }

    /// <summary>What is left of the others still tells the mixer how much gives way.</summary>
    static void HearOnly(params ReadOnlySpan<SoundGroup> groups)
    {
        foreach (var group in Enum.GetValues<SoundGroup>()) Sounds.SetVolume(group, groups.Contains(group) ? 1 : .01f);
    }

    /// <summary>Hisses alike before and behind somebody.</summary>
    void Sides()
    {
        Open(new("Hiss", () => [new("Ears") { new SoundListener { Echo = 0 } }]));
        SoundSource source = new() { Sound = Wave.Noise(2).Normalized(.5f).ToSound("hiss"), Loop = true, PlayOnStart = true };
        Scenes.Current.Add(new("Source") { source });
        Within("ahead against behind, above 2 kHz", Heard(new(0, 0, 6)) - Heard(new(0, 0, -6)), 6, 12, "dB");
        Within("the near ear against the far one, above 2 kHz", Heard(new(6, 0, 0), 1) - Heard(new(6, 0, 0), 0), 8, 25, "dB");

        float above = Heard(new(0, 4, 4), from: Low, to: High), below = Heard(new(0, -4, 4), from: Low, to: High);
        Within("above against below, from 5 to 7 kHz", above - below, 3, 12, "dB");

        float Heard(Vector3 place, int? ear = null, float from = Bright, float to = Highest)
        {
            source.Transform.Position = place;
            var recording = Record("Hiss");
            recording.Run(.5f);
            Spectrum heard = new();
            recording.Run(2, () =>
            {
                float[] block = [.. recording.Heard];
                for (int i = 0; i < block.Length; i++)
                    if (ear is { } only && i % 2 != only) block[i] = 0;
                heard.Add(block);
            });
            return heard.Between(from, to);
        }
    }

    /// <summary>No two of them may be taken for each other by what they say: one differs from each other at least by its colour or by its rhythm.</summary>
    void Alike()
    {
        foreach (var (what, sound) in
            (ReadOnlySpan<(string, Func<Throat, Sound>)>)
            [("calls", voice => voice.Notice), ("tunes", voice => voice.Idle), ("chases", voice => voice.Chase), ("screams", voice => voice.Scream),
                ("last breaths", voice => voice.Afterwards)])
        {
            var all = Bestiary.Monsters.Select(creature => (creature.Name, Colour: Colour(sound(creature.Voice)),
                Rhythm: Rhythm(sound(creature.Voice)))).ToArray();
            foreach (var (who, apart) in Nearest(all)) Within($"{what} of {who}, against the middle of all", apart, .5f, 1, "");
        }
    }

    /// <summary>The two pairs that are most alike, and how far apart they are, by their colour or by their rhythm.</summary>
    static IEnumerable<(string Who, float Apart)> Nearest((string Name, float[] Colour, float[] Rhythm)[] all)
    {
        var pairs = all.SelectMany((one, i) => all.Take(i).Select(other => (Who: $"{other.Name} and {one.Name}",
            Colour: Apart(one.Colour, other.Colour), Rhythm: Apart(one.Rhythm, other.Rhythm)))).ToArray();
        float colour = Middle(pairs.Select(static pair => pair.Colour)), rhythm = Middle(pairs.Select(static pair => pair.Rhythm));
        return pairs.Select(pair => (pair.Who, Apart: MathF.Max(pair.Colour / colour, pair.Rhythm / rhythm))).OrderBy(static pair => pair.Apart).Take(2);

        static float Middle(IEnumerable<float> all) => all.Order().ElementAt(all.Count() / 2);
    }

    /// <summary>Ten seconds of each who goes by behind a wall: which of them is it?</summary>
    void Unseen()
    {
        const float metres = 15, seconds = 10;
        HearOnly(SoundGroup.Danger);
        var all = Array.ConvertAll(Bestiary.Monsters, creature =>
        {
            Spectrum heard = new();
            List<float> loud = [];
            Save(Passes(creature, metres, true, seconds, recording =>
            {
                heard.Add(recording.Heard);
                float sum = 0;
                foreach (float sample in recording.Heard) sum += sample * sample;
                loud.Add(MathF.Sqrt(sum / recording.Heard.Length));
            }));
            return (creature.Name, Colour: heard.Thirds(), Rhythm: Beats(loud));
        });
        HearOnly(Enum.GetValues<SoundGroup>());
        foreach (var (who, apart) in Nearest(all)) Within($"{who} behind a wall, against the middle of all", apart, .5f, 2, "");
    }

    /// <summary>How much it swells and fades so many times a second, a third of an octave each: from twice in three seconds to twelve times in one.</summary>
    static float[] Beats(List<float> loud)
    {
        const float slowest = .66f;
        float middle = loud.Average(), seconds = loud.Count * Recording.Frame;
        var swells = new float[13];
        for (int turns = (int)(slowest * seconds); turns / seconds < slowest * MathF.Pow(2, swells.Length / 3f); turns++)
        {
            var all = Complex.Zero;
            for (int frame = 0; frame < loud.Count; frame++)
                all += Complex.FromPolarCoordinates(loud[frame] - middle, -Math.Tau * turns * frame / loud.Count);
            float share = (float)all.Magnitude / loud.Count / middle;
            swells[Math.Clamp((int)(3 * MathF.Log2(turns / seconds / slowest)), 0, swells.Length - 1)] += share * share;
        }
        return Array.ConvertAll(swells, static swell => MathF.Max(10 * MathF.Log10(swell), -30));
    }

    /// <summary>Each as one fires it, from the smallest cartridge to the rocket.</summary>
    void Guns()
    {
        foreach (var (gun, shots, each, least, most) in
            (ReadOnlySpan<(Firearm, int, float, float, float)>)
            [(Firearms.Pistol, 1, 0, -16, -13), (Firearms.SubmachineGun, 12, .08f, -15, -12.5f), (Firearms.Rifle, 3, .1f, -14, -11.5f),
                (Firearms.Revolver, 1, 0, -13.5f, -11.7f), (Firearms.Shotgun, 1, 0, -13.5f, -11.7f), (Firearms.Launcher, 1, 0, -11.7f, -7)])
        {
            Open(new("Shots", () => [new("Ears") { new SoundListener { Echo = 0 } }]));
            gun.Thing.Sounds.Use.Prepare();
            var recording = Record(gun.Thing.Name);
            recording.Run(.5f);
            // no two are alike
            const int times = 8;
            float loud = 0;
            for (int time = 0; time < times; time++)
            {
                float began = recording.Seconds;
                for (int i = 0; i < shots; i++)
                {
                    Sounds.PlayAt(gun.Thing.Sounds.Use, new(.1f, -.1f, .6f));
                    recording.Run(each);
                }
                recording.Run(1.5f);
                loud += recording.All.LoudestBetween(began, recording.Seconds) / times;
            }
            Within($"one's own {gun.Thing.Name}", loud, least, most, "LUFS");
            Save(recording);
        }
    }

    static float Apart(float[] one, float[] other) => one.Zip(other, static (a, b) => MathF.Abs(a - b)).Average();

    static float[] Colour(Sound sound) => new Spectrum().Add(ForBothEars(sound)).Thirds();

    /// <summary>How loud each tenth of its first two seconds is against the loudest.</summary>
    static float[] Rhythm(Sound sound)
    {
        const int tenths = 20;
        const float unheard = -40;
        LoudnessMeter meter = new();
        meter.Add(ForBothEars(sound));
        float most = meter.LoudestBetween(0, meter.Seconds, .1f);
        return [.. Enumerable.Range(0, tenths).Select(i => MathF.Max(meter.LoudestBetween(i / 10f, (i + 1) / 10f, .1f) - most, unheard))];
    }

    static float[] ForBothEars(Sound sound) => sound.Channels == 2 ? sound.Samples : [.. sound.Samples.SelectMany(static sample => new[] { sample, sample })];
}
