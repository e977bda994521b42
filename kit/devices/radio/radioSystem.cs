using Qorvel.Audio;

namespace Qorvel;

/// <summary>Plays the scene's songs one after the other, or whatever is chosen on its panel.</summary>
public class radioSystem : Behaviour
{
    /// <summary>The share of a song after which it counts as over.</summary>
    const float Over = .99f;
    /// <summary>Draws for another song.</summary>
    const int MostDraws = 101;

    /// <summary>From 0 to 1.</summary>
    public float radioVolume;
    /// <summary>As soon as there are songs, or whenever it is switched on.</summary>
    public bool playSongsOnStart, playSongsOnActive;
    public bool playSongsRandomly, repeatList;
    /// <summary>Until the scene's songs are there.</summary>
    public List<Sound> clips = [];
    public SoundSource source;

    public ScrollBar volumeScrollbar;
    public Label currentSongNameText;
    /// <summary>Tells how far the song is, from 0 to 1, and moves it there.</summary>
    public Slider songLenghtSlider;
    /// <summary>One of them is shown.</summary>
    public SceneObject playButton, pauseButton;
    public SceneObject songListContent, songListElementParent, songListElement;

    [RunTime] public bool playingSong, songPaused, radioActive, movingSongLenghtSlider, songsLoaded;
    /// <summary>There is somebody who knows songs.</summary>
    [RunTime] public bool radioCanBeUsed = true;
    [RunTime] public List<AudioElement> audioElements = [];
    [RunTime] public int currentIndex;
    /// <summary>Seconds.</summary>
    [RunTime] public float currentSongLength;

    [Kept] bool Plays { get => radioActive && playingSong && !songPaused; set => playSongsOnStart |= value; }

    songsManager mainSongsManager;
    AudioElement current = new();

    protected override void OnStart()
    {
        songListElement?.Active = false;
        if (source == null) source = Get<SoundSource>() ?? SceneObject.Add<SoundSource>();
        if (clips.Count > 0) audioElements = songsManager.ElementsOf(clips);
        source.Volume = radioVolume;
        volumeScrollbar?.SetQuietly(radioVolume);
        mainSongsManager = Qorvel_Utils.Manager<songsManager>();
        radioCanBeUsed = mainSongsManager != null;
        ShowName("...");
    }

    protected override void OnFrame()
    {
        if (!radioCanBeUsed) return;

        if (radioActive && playingSong && source.ActiveAndEnabled) FollowSong();
        if (!songsLoaded && (radioActive || playSongsOnStart) && mainSongsManager.allSongsLoaded())
        {
            getSongsList();
            songsLoaded = true;
        }
        if (!playSongsOnStart || !songsLoaded) return;

        playSongsOnStart = false;
        setRadioActiveState(true);
        if (!playingSong) PlayCurrent();
    }

    // whoever switched it off together with its object finds it silent
    protected override void OnDisable() => StopSong();

    public void setOnlyRadioActiveState(bool state) => radioActive = state;

    public void setRadioActiveState(bool state)
    {
        radioActive = state;
        if (state)
        {
            if (!playSongsOnActive) return;

            if (playSongsRandomly) setRandomSongIndex();
            PlayCurrent();
            return;
        }

        if (playingSong) stopCurrentSong();
        songListContent?.Active = false;
    }

    /// <summary>Begins, or goes on after a pause.</summary>
    public void playCurrentSong()
    {
        if (!playingSong) PlayCurrent();
        else
        {
            AudioPlayer.UnPause(current, SceneObject);
            songPaused = false;
            setPlayPauseButtonState(false);
        }
    }

    public void pauseCurrentSong()
    {
        if (!playingSong) return;

        songPaused = true;
        AudioPlayer.Pause(current, SceneObject);
        setPlayPauseButtonState(true);
    }

    public void stopCurrentSong()
    {
        StopSong();
        setPlayPauseButtonState(true);
    }

    public void setNextSong() => Choose(currentIndex + 1);
    public void setPreviousSong() => Choose(currentIndex - 1);

    public void setRandomSong()
    {
        if (audioElements.Count == 0) return;

        setRandomSongIndex();
        PlayCurrent();
    }

    public void setRandomSongIndex()
    {
        if (audioElements.Count == 0) return;

        for (int draws = 0; draws < MostDraws; draws++)
            if (Chance.Range(0, audioElements.Count) is var index && index != currentIndex)
            {
                currentIndex = index;
                return;
            }
        Log.Info("loop error");
    }

    public void setRadioVolume()
    {
        radioVolume = volumeScrollbar?.Value ?? radioVolume;
        source?.Volume = radioVolume;
    }

    public void setPlaySongsRandomlyState(bool state) => playSongsRandomly = state;
    public void setRepeatListState(bool state) => repeatList = state;

    public void setMovingSongLenghtSliderState(bool state)
    {
        if (playingSong) movingSongLenghtSlider = state;
    }

    /// <summary>Goes to where the slider is.</summary>
    public void setSongPart()
    {
        if (playingSong && songLenghtSlider != null) source.PlayedSeconds = currentSongLength * songLenghtSlider.Value;
    }

    /// <param name="songButton">The button with its name.</param>
    public void selectSongOnList(SceneObject songButton)
    {
        string name = songButton?.GetBelow<Label>(inactiveToo: true)?.Text ?? "";
        int index = audioElements.FindIndex(song => song.clip.Name.Contains(name));
        if (name == "" || index < 0) return;

        currentIndex = index;
        PlayCurrent();
    }

    public void setPlayPauseButtonState(bool state)
    {
        playButton?.Active = state;
        pauseButton?.Active = !state;
    }

    public void getSongsList()
    {
        audioElements = mainSongsManager?.getSongsList() ?? [];
        if (songListElement == null || songListElementParent == null) return;

        foreach (var song in audioElements)
        {
            string name = NameOf(song);
            var button = songListElement.Clone(Vector3.Zero, Quaternion.Identity);
            button.Name = $"Song List Element ({name})";
            button.Transform.SetParent(songListElementParent.Transform, keepWorldPose: false);
            (button.Transform.LocalScale, button.Transform.LocalPosition) = (Vector3.One, Vector3.Zero);
            if (button.GetBelow<Label>(inactiveToo: true) is { } label) label.Text = name;
            button.Active = true;
        }
    }

    public void PlayCurrent()
    {
        if (audioElements.Count == 0 || source == null) return;

        currentIndex = Math.Clamp(currentIndex, 0, audioElements.Count - 1);
        var song = audioElements[currentIndex];
        // several radios share the list, and each has a speaker of its own
        current = new() { audioPlayMethod = song.audioPlayMethod, audioEventName = song.audioEventName, clip = song.clip, audioSource = source };
        AudioPlayer.Play(current, SceneObject);
        ShowName(NameOf(song));
        playingSong = true;
        songPaused = false;
        currentSongLength = song.clip.Seconds;
        setPlayPauseButtonState(false);
        songLenghtSlider?.SetQuietly(0);
    }

    void Choose(int index)
    {
        if (audioElements.Count == 0) return;

        if (playSongsRandomly) setRandomSongIndex();
        else currentIndex = (index + audioElements.Count) % audioElements.Count;
        PlayCurrent();
    }

    void FollowSong()
    {
        float share = currentSongLength > 0 ? source.PlayedSeconds / currentSongLength : 1;
        if (!movingSongLenghtSlider && source.IsPlaying) songLenghtSlider?.SetQuietly(share);
        // the last bit of a short one may fall between two frames
        if (songPaused || share <= Over && source.IsPlaying) return;

        bool wasLast = currentIndex >= audioElements.Count - 1;
        if (!wasLast || repeatList)
        {
            setNextSong();
            return;
        }
        stopCurrentSong();
        currentIndex = 0;
    }

    void StopSong()
    {
        if (!playingSong) return;

        AudioPlayer.Stop(current, SceneObject);
        playingSong = songPaused = movingSongLenghtSlider = false;
        songLenghtSlider?.SetQuietly(0);
    }

    void ShowName(string song)
    {
        if (currentSongNameText != null) currentSongNameText.Text = song;
    }

    static string NameOf(AudioElement song) => song.clip.Name.Split('.')[0];
}
