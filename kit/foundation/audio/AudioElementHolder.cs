/*
 * Passes each call to AudioPlayer together with its own element and SceneObject, so a source that
 * isn't set yet is looked for on this object.
 */
namespace Qorvel.Audio;

/// <summary>A sound that a designer can have played by whatever happens.</summary>
public class AudioElementHolder : Behaviour
{
    public AudioElement audioElement;

    public void Play() => AudioPlayer.Play(audioElement, SceneObject);
    public void PlayOneShot(float volumeScale) => AudioPlayer.PlayOneShot(audioElement, SceneObject, volumeScale);
    /// <summary>
    /// Full volume, for events that pass no value.
    /// </summary>
    public void PlayOneShot() => PlayOneShot(1);
    public void Stop() => AudioPlayer.Stop(audioElement, SceneObject);
    public void Pause() => AudioPlayer.Pause(audioElement, SceneObject);
    public void UnPause() => AudioPlayer.UnPause(audioElement, SceneObject);
}
