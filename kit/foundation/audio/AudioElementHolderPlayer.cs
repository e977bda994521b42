/*
 * Forwards each call to another holder, which plays with its own SceneObject and not this one;
 * without a holder nothing happens.
 */
namespace Qorvel.Audio;

/// <summary>Plays the sound of another object, there.</summary>
public class AudioElementHolderPlayer : Behaviour
{
    public AudioElementHolder audioElementHolder;

    public void Play() => audioElementHolder?.Play();
    public void PlayOneShot(float volumeScale) => audioElementHolder?.PlayOneShot(volumeScale);
    public void PlayOneShot() => audioElementHolder?.PlayOneShot();
    public void Stop() => audioElementHolder?.Stop();
    public void Pause() => audioElementHolder?.Pause();
    public void UnPause() => audioElementHolder?.UnPause();
}
