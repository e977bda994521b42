namespace Engine;

/// <summary>Makes sounds where its object is.</summary>
public class SoundSource : Behaviour
{
    public Sound Sound;
    public float Volume = 1;
    /// <summary>1 plays as recorded, 2 an octave higher and twice as fast.</summary>
    public float Pitch = 1;
    public bool Loop;
    public bool Mute;
    public bool PlayOnStart;
    /// <summary>0 is heard everywhere alike, 1 from where the object is.</summary>
    public float Spatial = 1;
    /// <summary>Full volume up to here, from here on fainter.</summary>
    public float NearDistance = 1.5f;
    /// <summary>Silent from here on.</summary>
    public float FarDistance = 40;
    /// <summary>How much stands between the source and the listener, from 0 to 1; walls are found by themselves.</summary>
    public float Muffled;
    public SoundGroup Group;

    Voice own;
    float wall;
    double lookedForWalls = double.MinValue;

    public bool IsPlaying => own is { Ended: false, Paused: false };

    /// <summary>Place in the sound, in seconds.</summary>
    public float PlayedSeconds
    {
        get => own is { Ended: false } ? (float)(own.At / Sound.Rate) : 0;
        set { if (own is not null) Mixer.Move(own, Math.Clamp(value, 0, own.Sound.Seconds) * Sound.Rate); }
    }

    protected override void OnEnable()
    {
        // a row of lamps doesn't buzz as one
        if (PlayOnStart) Play(Loop ? (Sounds.Lot() + 1) / 2 : 0);
    }

    protected override void OnDisable() => Stop();

    public void Play() => Play(0);

    /// <summary>Plays over whatever the source is playing.</summary>
    public void PlayOnce(Sound sound, float volume = 1)
    {
        if (sound == null || !ActiveAndEnabled) return;

        var voice = Mixer.Take(sound, Group);
        voice.OwnVolume = volume;
        Start(voice);
    }

    public void Stop()
    {
        if (own is null) return;

        own.Stops = true;
        own = null;
    }

    public void Pause()
    {
        if (own is not null) own.Paused = true;
    }

    public void Resume()
    {
        if (own is not null) own.Paused = false;
    }

    /// <summary>A voice of this source has ended, and soon sounds for another one.</summary>
    internal void Forget(Voice voice)
    {
        if (ReferenceEquals(own, voice)) own = null;
    }

    /// <summary>Tells a voice how the source stands now.</summary>
    internal void Describe(Voice voice)
    {
        voice.Volume = Mute ? 0 : Volume;
        voice.Pitch = Pitch;
        voice.Loop = Loop && ReferenceEquals(voice, own);
        voice.Place = Transform.Position;
        voice.Spatial = Spatial;
        voice.NearDistance = NearDistance;
        voice.FarDistance = FarDistance;
        voice.Group = Group;
        voice.Muffled = MathF.Max(Muffled, Spatial > 0 ? Wall() : 0);
    }

    /// <param name="from">Which share of the sound is left out at first.</param>
    void Play(float from)
    {
        Stop();
        if (Sound == null || !ActiveAndEnabled) return;

        own = Mixer.Take(Sound, Group);
        own.From = from;
        Start(own);
    }

    void Start(Voice voice)
    {
        voice.Source = this;
        if (Spatial > 0) voice.Vary();
        Describe(voice);
        Mixer.Play(voice);
    }

    // a look a tenth of a second and source is plenty: ears are slow
    float Wall()
    {
        if (SoundListener.Current is not { } listener || Time.RealClock < lookedForWalls + .1) return wall;

        lookedForWalls = Time.RealClock;
        return wall = Maths.MoveTowards(wall, listener.Muffles(Transform.Position, FarDistance), .35f);
    }
}
