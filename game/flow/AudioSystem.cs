/// <summary>Music and the sounds of the menus, for the whole run.</summary>
public class AudioSystem : Behaviour
{
    public SoundSource musicSource, sfxSource;

    public static AudioSystem Instance;

    protected override void OnCreate()
    {
        if (Instance != null)
        {
            SceneObject.Destroy();
            return;
        }

        Instance = this;
        Scenes.Keep(SceneObject);
        musicSource ??= AddSource("Music", SoundGroup.Music);
        sfxSource ??= AddSource("Effects", SoundGroup.Interface);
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
