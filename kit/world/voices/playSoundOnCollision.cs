using Qorvel.Audio;

namespace Qorvel;

/// <summary>Sounds when it hits something.</summary>
public class playSoundOnCollision : Behaviour
{
    /// <summary>Metres a second; what is slower isn't heard.</summary>
    public bool useMinSpeedForSound;
    public float minSpeedForSound;
    /// <summary>Its own, when empty.</summary>
    public SoundSource mainAudioSource;
    public AudioElementHolder audioElementHolder;

    protected override void OnStart()
    {
        audioElementHolder ??= Get<AudioElementHolder>();
        mainAudioSource ??= Get<SoundSource>();
        if (mainAudioSource != null) audioElementHolder?.audioElement?.audioSource = mainAudioSource;
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (!useMinSpeedForSound || contact.RelativeVelocity.Length() > minSpeedForSound) playSound();
    }

    public void playSound() => audioElementHolder?.Play();
}
