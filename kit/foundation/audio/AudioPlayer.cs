namespace Qorvel.Audio;

/// <summary>Plays the kit's sounds, each in its own way.</summary>
public static class AudioPlayer
{
    public static void Play(AudioElement audioElement, SceneObject gameObj)
    {
        if (External(audioElement) is { } external) external.Play(audioElement, gameObj);
        else if (Source(audioElement, gameObj) is { } source)
        {
            if (audioElement.clip != null) source.Sound = audioElement.clip;
            if (source.Enabled) source.Play();
        }
    }

    /// <summary>Over whatever the source is playing.</summary>
    public static void PlayOneShot(AudioElement audioElement, SceneObject gameObj, float volumeScale = 1)
    {
        if (External(audioElement) is { } external) external.PlayOneShot(audioElement, gameObj, volumeScale);
        else if (Source(audioElement, gameObj) is { Enabled: true } source && audioElement.clip != null) source.PlayOnce(audioElement.clip, volumeScale);
    }

    public static void Stop(AudioElement audioElement, SceneObject gameObj)
    {
        if (External(audioElement) is { } external) external.Stop(audioElement, gameObj);
        else Source(audioElement, gameObj)?.Stop();
    }

    public static void Pause(AudioElement audioElement, SceneObject gameObj)
    {
        if (External(audioElement) is { } external) external.Pause(audioElement, gameObj);
        else Source(audioElement, gameObj)?.Pause();
    }

    public static void UnPause(AudioElement audioElement, SceneObject gameObj)
    {
        if (External(audioElement) is { } external) external.UnPause(audioElement, gameObj);
        else Source(audioElement, gameObj)?.Resume();
    }

    /// <summary>Once found, a source stays the element's own.</summary>
    public static void GetComponentAudioSourceIfNull(AudioElement audioElement, SceneObject gameObj)
    {
        if (audioElement.audioSourceAssigned) return;

        if (audioElement.audioSource == null && gameObj != null) audioElement.audioSource = gameObj.Get<SoundSource>();
        audioElement.audioSourceAssigned = audioElement.audioSource != null;
    }

    static IExternalAudioPlayer External(AudioElement element) =>
        element is { audioPlayMethod: AudioPlayMethod.External } ? AudioManager.Instance?.GetExternalAudioPlayer() : null;

    static SoundSource Source(AudioElement element, SceneObject gameObj)
    {
        if (element is not { audioPlayMethod: AudioPlayMethod.SoundSource }) return null;

        GetComponentAudioSourceIfNull(element, gameObj);
        return element.audioSource == null ? null : element.audioSource;
    }
}
