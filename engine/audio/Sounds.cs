namespace Engine;

/// <summary>What kind of sound it is: its volume, and what gives way when something matters more.</summary>
public enum SoundGroup
{
    /// <summary>What happens: steps, doors, shots.</summary>
    Effects,
    Music,
    /// <summary>Heard in a pause too, and beside everything.</summary>
    Interface,
    /// <summary>What a place sounds like; gives way to all others.</summary>
    Ambience,
    /// <summary>Whom a player has to hear; all others give way.</summary>
    Danger,
}

/// <summary>What the player hears of everything: volumes, pause, and short sounds that need no source of their own.</summary>
public static class Sounds
{
    static readonly float[] groupVolumes = [1, 1, 1, 1, 1];

    /// <summary>Its own, so that what is heard decides nothing in the game.</summary>
    static readonly Random chance = new(1);

    public static float Volume { get; set; } = 1;

    /// <summary>Stops all but the interface's sounds, until it is taken back.</summary>
    public static bool Paused { get; set; }

    /// <summary>Music and what a place sounds like are gone, and come back slowly when it is over.</summary>
    public static bool Hushed { get; set; }

    public static float VolumeOf(SoundGroup group) => groupVolumes[(int)group];

    public static void SetVolume(SoundGroup group, float volume) => groupVolumes[(int)group] = Math.Clamp(volume, 0, 1);

    /// <summary>Plays once, everywhere equally loud.</summary>
    public static void Play(Sound sound, float volume = 1, float pitch = 1, SoundGroup group = SoundGroup.Interface)
    {
        if (sound == null) return;

        var voice = Mixer.Take(sound, group);
        (voice.Volume, voice.Pitch) = (volume, pitch);
        Mixer.Play(voice);
    }

    /// <summary>Plays once at a place.</summary>
    public static void PlayAt(Sound sound, Vector3 place, float volume = 1, float pitch = 1, float nearDistance = 1.5f, float farDistance = 40,
        SoundGroup group = SoundGroup.Effects)
    {
        if (sound == null) return;

        var voice = Mixer.Take(sound, group);
        voice.Volume = volume;
        voice.Pitch = pitch;
        voice.Place = place;
        voice.Spatial = 1;
        (voice.NearDistance, voice.FarDistance) = (nearDistance, farDistance);
        voice.Muffled = SoundListener.Current?.Muffles(place, farDistance) ?? 0;
        voice.Vary();
        Mixer.Play(voice);
    }

    /// <summary>From -1 to 1.</summary>
    internal static float Lot() => chance.NextSingle() * 2 - 1;
}
