/*
 * Plays a sound again and again, with the gap cut by a set step each time and the pitch moved as
 * well, until a set time has passed. increasePlayTime starts it, OnPhysicsStep plays what is due,
 * and disableBip ends it and sets the pitch back. An endsAt of 0 means that it is silent.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Ticks faster and higher until its time is over.</summary>
public class audioClipBip : Behaviour
{
    public Sound soundClip;
    public AudioElement soundClipAudioElement = new();
    /// <summary>Its own, when empty.</summary>
    public SoundSource mainAudioSource;

    /// <summary>Seconds that it lasts, and seconds between two sounds at first.</summary>
    public float playTime, playRate;
    public float increasePitchSpeed, increasePlayRateSpeed;
    public bool playBipAtStart = true, playBipOnEnable;

    float rate, nextAt, endsAt;

    protected override void OnCreate()
    {
        if (mainAudioSource == null) mainAudioSource = SceneObject.Get<SoundSource>();
        if (soundClip != null) soundClipAudioElement.clip = soundClip;
        if (mainAudioSource != null) (soundClipAudioElement.audioSource, soundClipAudioElement.audioSourceAssigned) = (mainAudioSource, true);
        if (playBipAtStart) increasePlayTime(playTime);
    }

    protected override void OnEnable()
    {
        if (playBipOnEnable) increasePlayTime(playTime);
    }

    protected override void OnPhysicsStep()
    {
        const float fastest = 0.1f;
        if (endsAt == 0 || Time.Now < nextAt) return;

        if (mainAudioSource != null) mainAudioSource.Pitch += increasePitchSpeed;
        AudioPlayer.PlayOneShot(soundClipAudioElement, SceneObject);
        // The gap stops shrinking at a tenth of a second: from 0.3, less 0.1 each time, it goes
        // 0.2, 0.1, 0.1.
        rate = MathF.Max(rate - increasePlayRateSpeed, fastest);
        nextAt = Time.Now + rate;
        // Tested only after a sound, so the last one may come a little after the end.
        if (Time.Now > endsAt) disableBip();
    }

    /// <summary>Begins, and goes on for so long.</summary>
    public void increasePlayTime(float extraTime)
    {
        // Without this a second start would go on from the pitch that the first had reached.
        disableBip();
        rate = playRate;
        nextAt = Time.Now;
        endsAt = Time.Now + extraTime;
    }

    public void disableBip()
    {
        endsAt = 0;
        if (mainAudioSource != null) mainAudioSource.Pitch = 1;
    }

    protected override void OnDisable() => disableBip();
}
