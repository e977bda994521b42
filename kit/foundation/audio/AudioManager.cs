namespace Qorvel.Audio;

/// <summary>Knows the scene's own player of sounds, a component beside it.</summary>
public class AudioManager : Behaviour
{
    static AudioManager instance;

    public static AudioManager Instance => instance == null ? null : instance;

    protected override void OnCreate()
    {
        if (instance == null) instance = this;
        else if (instance != this) this.Destroy();
    }

    public static void Init() => instance = null;

    public IExternalAudioPlayer GetExternalAudioPlayer() => Get<IExternalAudioPlayer>();
}

/// <summary>Plays sounds in a way that the kit doesn't know.</summary>
public interface IExternalAudioPlayer
{
    void Play(AudioElement audioElement, SceneObject gameObj);
    void PlayOneShot(AudioElement audioElement, SceneObject gameObj, float volumeScale);
    void Stop(AudioElement audioElement, SceneObject gameObj);
    void Pause(AudioElement audioElement, SceneObject gameObj);
    void UnPause(AudioElement audioElement, SceneObject gameObj);
}
