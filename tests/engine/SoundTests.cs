namespace HollowHunt.Tests;

public class SoundTests : SceneTest
{
    readonly Sound beep = Wave.Tone(.5f, 440).ToSound("beep");

    static (float Left, float Right) Listen(int frames = 4800)
    {
        float[] block = new float[frames * 2];
        Mixer.Fill(block);
        Assert.All(block, s => Assert.InRange(s, -1, 1));
        float left = 0, right = 0;
        for (int i = 0; i < block.Length; i += 2) (left, right) = (MathF.Max(left, MathF.Abs(block[i])), MathF.Max(right, MathF.Abs(block[i + 1])));
        return (left, right);
    }

    static SoundSource Place(Sound sound, Vector3 at)
    {
        SoundSource source = new() { Sound = sound, PlayOnStart = true, Loop = true };
        Scenes.Current.Add(new SceneObject("source") { source });
        source.Transform.Position = at;
        return source;
    }

    static SoundListener Hear(float echo = 0)
    {
        SoundListener ears = new() { Echo = echo, EchoSeconds = 2 };
        Scenes.Current.Add(new SceneObject("ears") { ears });
        return ears;
    }

    /// <summary>In LUFS, after it has settled.</summary>
    static float Loudness(float seconds, float above = 0)
    {
        LoudnessMeter meter = new(above);
        for (float passed = 0; passed < seconds; passed += .1f)
        {
            GameLoop.Frame(.1f);
            float[] block = new float[9600];
            Mixer.Fill(block);
            meter.Add(block);
        }
        return meter.Between(seconds / 2, seconds);
    }

    [Fact]
    public void A_new_scene_is_heard_when_its_first_picture_is_there()
    {
        Scenes.BuildList.Add(new("loud", () => [new("source") { new SoundListener(), new SoundSource { Sound = beep, PlayOnStart = true, Loop = true } }]));
        Scenes.Load("loud");
        GameLoop.Frame(.01f);
        GameLoop.Advance(.01f);
        Assert.Equal((0, 0), Listen());
        GameLoop.EndFrame();
        GameLoop.Frame(.01f);
        Assert.True(Listen().Left > .1f);
    }

    [Fact]
    public void A_sound_is_heard_from_where_it_is_and_fades_with_distance()
    {
        var ears = Hear();
        var source = Place(beep, new(5, 0, 0));
        GameLoop.Frame(.01f);
        Listen();
        var (left, right) = Listen();
        Assert.True(right > left * 2, $"{left} {right}");

        ears.Transform.Turn(new Vector3(0, 180, 0));
        GameLoop.Frame(.01f);
        Listen();
        var turned = Listen();
        Assert.True(turned.Left > turned.Right * 2);

        source.Transform.Position = new(-20, 0, 0);
        GameLoop.Frame(.01f);
        Listen();
        Assert.InRange(Listen().Right, .001f, right / 2);
    }

    [Fact]
    public void A_wall_muffles_what_is_behind_it_until_it_is_gone()
    {
        Hear();
        Place(Wave.Tone(.5f, 3000).ToSound("whistle"), new(0, 0, 4));
        SceneObject wall = new("wall") { Position = new(0, 0, 2), Parts = [new BoxCollider { Size = new(4, 4, .2f) }] };
        float Heard()
        {
            for (int i = 0; i < 60; i++) GameLoop.Frame(.01f);
            Listen();
            return Listen().Left;
        }

        float free = Heard();
        Scenes.Current.Add(wall);
        Assert.InRange(Heard(), free * .02f, free * .5f);
        wall.DestroyNow();
        Assert.Equal(free, Heard(), free * .05f);
    }

    [Fact]
    public void Sounds_end_in_time_even_when_no_device_plays_them()
    {
        var source = Place(beep, default);
        (source.Loop, source.PlayedSeconds) = (false, 0);
        GameLoop.Frame(.01f);
        Assert.True(source.IsPlaying);

        source.Pause();
        for (int i = 0; i < 100; i++) GameLoop.Frame(.01f);
        source.Resume();
        Assert.InRange(source.PlayedSeconds, 0, .1f);

        for (int i = 0; i < 60; i++) GameLoop.Frame(.01f);
        Assert.False(source.IsPlaying);
        Assert.Equal(0, Mixer.VoiceCount);
    }

    [Fact]
    public void A_pause_silences_the_game_but_not_the_menu_and_many_voices_never_crackle()
    {
        Hear();
        for (int i = 0; i < 50; i++) Place(beep, default);
        GameLoop.Frame(.01f);
        Assert.InRange(Listen().Left, .9f, 1);

        Sounds.Paused = true;
        Listen(Sound.Rate);
        Assert.Equal(0, Listen().Left);
        Sounds.Play(beep, .5f);
        Assert.InRange(Listen().Left, .4f, .55f);
    }

    [Theory, InlineData(1), InlineData(2)]
    public void A_sound_stays_within_full_scale_and_is_as_loud_and_bright_as_its_recipe_says(int channels)
    {
        float[] wanted = Wave.Tone(.9f, 70).Struck(.3f).With(Wave.Noise(.9f).Struck(.02f), 2).Loud(-15).Samples;
        if (channels == 2) wanted = [.. wanted.SelectMany(static sample => (float[])[sample, sample * .5f])];
        float[] made = new Sound("blow", () => wanted, channels).Samples;
        Assert.InRange(wanted.Max(MathF.Abs), 1.5f, 4);
        Assert.InRange(made.Max(MathF.Abs), .9f, 1);
        foreach (float above in (ReadOnlySpan<float>)[0, 2000])
            Assert.Equal(LoudnessMeter.Of(wanted, channels, above: above), LoudnessMeter.Of(made, channels, above: above), .3f);
    }

    [Fact]
    public void Nothing_is_heard_from_a_place_while_nobody_is_there_and_a_scene_takes_its_sounds_with_it()
    {
        Place(beep, default);
        GameLoop.Frame(.01f);
        Assert.Equal(0, Listen().Left);

        Sounds.Play(beep, group: SoundGroup.Effects);
        Assert.InRange(Listen().Left, .9f, 1);
        Scenes.BuildList.Add(new("Menu", () => []));
        Scenes.Load("Menu");
        for (int i = 0; i < 3; i++) GameLoop.Frame(.01f);
        Sounds.Play(beep, .1f);
        Listen(960);
        Assert.InRange(Listen(960).Left, .05f, .11f);
    }

    [Fact]
    public void Whatever_begins_waits_turns_or_ends_does_so_without_a_click()
    {
        var ears = Hear();
        var source = Place(Wave.Tone(1, t => 100, phase => MathF.Cos(phase * MathF.Tau)).ToSound("deep"), new(0, 0, 1));
        float one = 0, two = 0;
        foreach (var (what, change) in (ReadOnlySpan<(string, Action)>)
            [("begins", () => { }), ("pauses", source.Pause), ("goes on", source.Resume), ("waits", () => Sounds.Paused = true),
            ("goes on after a menu", () => Sounds.Paused = false), ("is behind", () => ears.Transform.Turn(new Vector3(0, 90, 0))), ("stops", source.Stop),
            ("begins again", source.Play), ("is gone", () => source.SceneObject.Destroy())])
        {
            change();
            GameLoop.Frame(.01f);
            GameLoop.Frame(.01f);
            float[] block = new float[4800];
            Mixer.Fill(block);
            for (int i = 0; i < block.Length; i += 2)
            {
                Assert.True(MathF.Abs(block[i] - 2 * one + two) < .003f, $"a tone that {what} jumps by {block[i] - 2 * one + two}");
                (one, two) = (block[i], one);
            }
        }
    }

    static SceneObject Room(float metres)
    {
        SceneObject room = new("room");
        foreach (var side in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ, Vector3.UnitY])
        {
            // a thin slab across its side
            var size = Vector3.One * metres * 2 - Vector3.Abs(side) * (metres * 2 - .1f);
            room.Add(new SceneObject("wall") { Position = side * metres, Parts = [new BoxCollider { Size = size }] });
        }
        Scenes.Current.Add(room);
        return room;
    }

    [Fact]
    public void A_hall_rings_for_longer_than_a_chamber_and_open_air_not_at_all()
    {
        Hear(echo: 1);
        float Ring(float metres)
        {
            var room = metres > 0 ? Room(metres) : null;
            Loudness(2);
            Sounds.PlayAt(Wave.Noise(.3f).ToSound("clap"), Vector3.UnitZ);
            Loudness(.4f);
            float ring = Loudness(1);
            room?.DestroyNow();
            return ring;
        }

        float hall = Ring(8), chamber = Ring(1.5f), air = Ring(0);
        Assert.True(hall > chamber + 6 && chamber > air && air < -60, $"{hall} {chamber} {air}");
    }

    [Fact]
    public void A_room_rings_alike_at_every_pitch_and_only_with_what_is_in_it()
    {
        var ears = Hear();
        Room(7);
        foreach (float hertz in (ReadOnlySpan<float>)[220, 311, 440, 587, 880, 1245])
        {
            var source = Place(Wave.Tone(1, hertz).ToSound("tone"), new(0, 0, 1));
            source.Volume = .01f;
            ears.Echo = 0;
            float dry = Loudness(6);
            // so much that nothing else is heard
            ears.Echo = 10;
            Assert.InRange(Loudness(8) - dry, 13, 25);

            source.Spatial = 0;
            Assert.Equal(dry, Loudness(8), .5f);
            source.SceneObject.DestroyNow();
        }
    }

    [Fact]
    public void All_others_give_way_to_who_hunts()
    {
        Hear();
        var wind = Place(Wave.Noise(1).ToSound("wind"), default);
        (wind.Volume, wind.Group) = (.02f, SoundGroup.Ambience);
        float alone = Loudness(8, 1000);
        var breath = Place(Wave.Tone(1, 60).ToSound("growl"), default);
        (breath.Volume, breath.Group) = (.2f, SoundGroup.Danger);
        Assert.InRange(Loudness(2, 1000), alone - 13, alone - 6);
        breath.Stop();
        Assert.Equal(alone, Loudness(6, 1000), .5f);
    }

    [Fact]
    public void Loudness_is_measured_as_everybody_measures_it()
    {
        LoudnessMeter all = new(), small = new(200);
        foreach (var (hertz, peak) in (ReadOnlySpan<(float, float)>)[(997, 1), (60, .1f)])
        {
            float[] block = new float[Sound.Rate * 2];
            for (int i = 0; i < Sound.Rate; i++) block[2 * i] = peak * MathF.Sin(i * hertz * MathF.Tau / Sound.Rate);
            all.Add(block);
            small.Add(block);
        }
        Assert.Equal(-3.01f, all.Between(0, 1), .02f);
        Assert.InRange(all.Between(1.2f, 2), -28, -25);
        Assert.InRange(small.Between(1.2f, 2), -70, -60);
    }

    [Fact]
    public void Wave_files_are_read_and_anything_else_is_refused_calmly()
    {
        string folder = Directory.CreateTempSubdirectory().FullName, path = Path.Combine(folder, "a.wav");
        byte[] file = [.. "RIFF"u8, 0, 0, 0, 0, .. "WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, 0xC0, 0x5D, 0, 0, 0, 0, 0, 0, 2, 0, 16, 0, .. "data"u8, 4, 0,
            0, 0, 0, 0x40, 0, 0xC0];
        File.WriteAllBytes(path, file);
        Assert.Equal([.5f, 0, -.5f, -.5f], SoundFiles.Read(path).Samples);

        for (int length = 0; length < file.Length; length += 3)
        {
            File.WriteAllBytes(path, file[..length]);
            SoundFiles.Read(path);
        }
        File.WriteAllText(path, "no sound at all");
        Assert.True(SoundFiles.Read(path) == null);
        File.Move(path, path = Path.ChangeExtension(path, ".ogg"));
        Assert.True(SoundFiles.Read(path) == null && SoundFiles.Read(path + "x") == null);
        Directory.Delete(folder, true);
    }
}
