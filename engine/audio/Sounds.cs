namespace Engine;

public enum SoundGroup { Effects, Music, Interface }

/// <summary>What the player hears of everything: volumes, pause, and short sounds that need no source of their own.</summary>
public static class Sounds
{
    static readonly float[] groupVolumes = [1, 1, 1];

    public static float Volume { get; set; } = 1;

    /// <summary>Stops all but the interface's sounds, until it is taken back.</summary>
    public static bool Paused { get; set; }

    public static float VolumeOf(SoundGroup group) => groupVolumes[(int)group];

    public static void SetVolume(SoundGroup group, float volume) => groupVolumes[(int)group] = Math.Clamp(volume, 0, 1);

    /// <summary>Plays once, everywhere equally loud.</summary>
    public static void Play(Sound sound, float volume = 1, float pitch = 1, SoundGroup group = SoundGroup.Interface)
    {
        if (sound != null) Mixer.Play(new() { Sound = sound, Volume = volume, Pitch = pitch, Group = group });
    }

    /// <summary>Plays once at a place.</summary>
    public static void PlayAt(Sound sound, Vector3 place, float volume = 1, float pitch = 1, float nearDistance = 1.5f, float farDistance = 40)
    {
        if (sound != null)
            Mixer.Play(
                new() { Sound = sound, Volume = volume, Pitch = pitch, Place = place, Spatial = 1, NearDistance = nearDistance, FarDistance = farDistance });
    }
}
