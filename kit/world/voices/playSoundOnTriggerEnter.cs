/*
 * Plays a sound when a collider whose tag is listed enters the trigger, then ignores entries until
 * the clip has had time to end. OnStart puts the clip and source into the audio element that
 * playSound uses.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Sounds when somebody comes in, and doesn't interrupt itself.</summary>
public class playSoundOnTriggerEnter : Behaviour
{
    public Sound soundToPlay;
    public AudioElement soundToPlayAudioElement = new();
    public List<string> tagListToCheck = [];
    public SoundSource mainAudioSource;
    /// <summary>Only others have it sound.</summary>
    public bool useEventTriggerSystem;

    float quietAt;

    protected override void OnStart()
    {
        if (soundToPlay != null) soundToPlayAudioElement.clip = soundToPlay;
        if (mainAudioSource != null) soundToPlayAudioElement.audioSource = mainAudioSource;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!useEventTriggerSystem && Time.Now >= quietAt && tagListToCheck.Contains(other.SceneObject.Tag)) playSound();
    }

    public void playSound()
    {
        AudioPlayer.PlayOneShot(soundToPlayAudioElement, SceneObject);
        // A clip of 3 seconds begun at 10 gives 13; without a clip there is no wait.
        quietAt = Time.Now + (soundToPlayAudioElement.clip?.Seconds ?? 0);
    }
}
