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

    [Fact]
    public void A_sound_is_heard_from_where_it_is_and_fades_with_distance()
    {
        var ears = new SoundListener { Echo = 0 };
        Scenes.Current.Add(new SceneObject("ears") { ears });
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
        Scenes.Current.Add(new SceneObject("ears") { new SoundListener { Echo = 0 } });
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
        source.Loop = false;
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
        for (int i = 0; i < 50; i++) Place(beep, default);
        GameLoop.Frame(.01f);
        Assert.InRange(Listen().Left, .9f, 1);

        Sounds.Paused = true;
        Assert.Equal(0, Listen().Left);
        Sounds.Play(beep, .5f);
        Assert.InRange(Listen().Left, .4f, .55f);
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
