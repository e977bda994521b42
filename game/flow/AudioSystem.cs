/// <summary>Music and the sounds of the menus, for the whole run.</summary>
public class AudioSystem : LastingService<AudioSystem>
{
    public SoundSource musicSource, sfxSource;

    protected override void Begin()
    {
        musicSource ??= AddSource("Music", SoundGroup.Music);
        sfxSource ??= AddSource("Effects", SoundGroup.Interface);
    }

    static float playedAt = float.NegativeInfinity;

    /// <summary>Seconds since a menu answered somebody.</summary>
    public static float SincePlayed => MathF.Abs(Time.RealNow - playedAt);

    /// <summary>Heard as well where nobody came from the title.</summary>
    public static void Play(Sound clip)
    {
        playedAt = Time.RealNow;
        if (Instance is { } system) system.PlaySFX(clip);
        else Sounds.Play(clip);
    }

    /// <summary>Several may overlap.</summary>
    public void PlaySFX(Sound clip) => sfxSource.PlayOnce(clip);

    public void PlayMusic(Sound clip, bool loop)
    {
        musicSource.Sound = clip;
        musicSource.Loop = loop;
        musicSource.Play();
    }

    SoundSource AddSource(string name, SoundGroup group)
    {
        SoundSource source = new() { Spatial = 0, Group = group };
        SceneObject.Add(new SceneObject(name) { source });
        return source;
    }
}
