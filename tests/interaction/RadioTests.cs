/*
 * Plays one-second songs through a radio in a small scene and checks which song comes next, what
 * the label shows and which files a folder yields. AddRadio sets up the song list, a listener and
 * the radio, and switches the radio on; the folder test builds its own scene, since its songs must
 * be loaded first. Listen then moves the sound and the scene forward together, and the tests read
 * the radio's index, label and playing state.
 */
namespace HollowHunt.Tests;

public class RadioTests : SceneTest
{
    readonly radioSystem radio = new() { radioVolume = .5f, currentSongNameText = new() };
    readonly songsManager songs = new();

    /// <summary>
    /// Sound.Rate samples last one second; the times given to Listen below count on that length.
    /// </summary>
    static Sound Song(string name) => new(name, new float[Sound.Rate]);

    /// <summary>Sounds pass only while somebody listens.</summary>
    static void Listen(float seconds)
    {
        // A thirtieth of a second for two channels, the same span that Run gets, so that sound and
        // scene keep pace.
        float[] block = new float[Sound.Rate / 30 * 2];
        for (float passed = 0; passed < seconds; passed += 1 / 30f)
        {
            Mixer.Fill(block);
            Run(1 / 30f);
        }
    }

    void AddRadio(params string[] names)
    {
        (songs.useInternalSongsList, songs.internalClips) = (true, [.. names.Select(Song)]);
        songs.loadSoundsInFolderEnabled = false;
        Add(new("Ears") { new SoundListener() });
        Add(new("Songs") { songs });
        Add(new("Radio") { radio });
        Run(.1f);
        radio.setRadioActiveState(true);
        Run(.1f);
    }

    [Fact]
    public void Players_songs_of_every_kind_are_taken_and_a_broken_one_is_left_out()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        byte[] wave = [.. "RIFF"u8, 0, 0, 0, 0, .. "WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, 0xC0, 0x5D, 0, 0, 0, 0, 0, 0, 2, 0, 16, 0, .. "data"u8, 4, 0,
            0, 0, 0, 0x40, 0, 0xC0];
        // frames of silence: a head, and nothing in the rest of 417 bytes
        byte[] silence = [.. Enumerable.Range(0, 60).SelectMany(_ => (byte[])[0xff, 0xfb, 0x90, 0, .. new byte[413]])];
        // Other.WAV and Letter.txt hold the same bytes as Track.One.wav, so it is their extensions
        // that keep them out, the first by its capitals alone. Broken.ogg has a listed extension
        // and fails by its content.
        foreach (var (name, file) in new[]
        {
            ("Track.One.wav", wave), ("Silence.mp3", silence), ("Broken.ogg", "OggS and nothing else"u8.ToArray()), ("Other.WAV", wave), ("Letter.txt", wave)
        }) File.WriteAllBytes(Path.Combine(folder, name), file);
        (songs.absolutePathBuild, songs.validExtensions) = (folder, [".ogg", ".wav", ".mp3"]);
        Add(new("Game") { new gameManager() });
        Add(new("Songs") { songs });
        for (int i = 0; i < 500 && !songs.allSongsLoaded(); i++)
        {
            Thread.Sleep(10);
            RunFrame();
        }
        Directory.Delete(folder, true);
        Assert.True(songs.allSongsLoaded());
        Assert.Equal(["Silence.mp3", "Track.One.wav"], songs.getSongsList().Select(song => song.clip.Name).Order());
        // 60 frames of 1152 samples at 44100 a second make about 1.57 seconds.
        Assert.Equal(60 * 1152 / 44100f, songs.getSongsList().Find(song => song.clip.Name == "Silence.mp3").clip.Seconds, .1f);

        Add(new("Radio") { radio });
        Run(.1f);
        radio.setRadioActiveState(true);
        Run(.1f);
        radio.selectSongOnList(new("Choice") { new Label { Text = "Track" } });
        Assert.Equal("Track", radio.currentSongNameText.Text);
    }

    [Fact]
    public void It_plays_to_the_end_of_the_list_and_waits_while_it_is_paused()
    {
        AddRadio("A", "B.x");
        radio.playCurrentSong();
        // Half a second of A is heard, and the paused second adds nothing to it. Then .5 + .7
        // passes A's end and B is .2 in; 1.2 more ends B and with it the list.
        Listen(.5f);
        radio.pauseCurrentSong();
        Listen(1);
        Assert.Equal((0, true), (radio.currentIndex, radio.playingSong));
        radio.playCurrentSong();
        Listen(.7f);
        Assert.Equal((1, "B"), (radio.currentIndex, radio.currentSongNameText.Text));
        Listen(1.2f);
        Assert.Equal((0, false), (radio.currentIndex, radio.playingSong));

        radio.repeatList = true;
        radio.setPreviousSong();
        Assert.Equal(1, radio.currentIndex);
        Listen(1.2f);
        Assert.Equal((0, true), (radio.currentIndex, radio.playingSong));
        radio.setRadioActiveState(false);
        Assert.False(radio.playingSong || radio.source.IsPlaying);
    }

    [Fact]
    public void In_any_order_no_song_comes_twice_unless_it_is_the_only_one()
    {
        AddRadio("A", "B", "C");
        radio.setPlaySongsRandomlyState(true);
        for (int i = 0; i < 20; i++)
        {
            int before = radio.currentIndex;
            radio.setNextSong();
            Assert.NotEqual(before, radio.currentIndex);
        }
        // This shortens the very list the radio picks from. The index goes back to 0, as 1 or 2
        // would now lie past the end.
        songs.getSongsList().RemoveRange(1, 2);
        radio.currentIndex = 0;
        radio.setNextSong();
        Assert.Equal((0, true), (radio.currentIndex, radio.playingSong));
    }
}
