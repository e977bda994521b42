using Qorvel.Audio;

namespace Qorvel;

/// <summary>What the kinds share of sounds and particles.</summary>
public partial class vehicleController
{
    /// <summary>The share of a way that this frame or step covers, at so many shares a second.</summary>
    protected static float Share(float rate) => Math.Clamp(rate * Time.FrameTime, 0, 1);

    protected static void Bind(AudioElement element, Sound clip, SoundSource source)
    {
        if (clip != null) element.clip = clip;
        if (source != null) element.audioSource = source;
    }

    protected static List<AudioElement> Bound(Sound[] clips, SoundSource source) =>
        [.. clips.Select(clip => new AudioElement { clip = clip, audioSource = source })];

    /// <param name="least">Metres a second from which on a blow is heard.</param>
    protected void SoundBlow(Contact blow, float least, List<AudioElement> sounds)
    {
        if (blow.SceneObject?.Tag != "Player" && blow.RelativeVelocity.Length() > least && sounds.Count > 0)
            setAudioState(Chance.Pick(sounds), 5, 1, false, true, false);
    }

    protected static void Play(Particles particles, bool state)
    {
        if (particles == null || particles.IsPlaying == state) return;

        if (state) particles.Play();
        else particles.Stop();
    }

    /// <summary>They begin with the boost, and die out after it.</summary>
    protected void ShowBoosting(List<Particles> all)
    {
        foreach (var particles in all)
        {
            if (usingBoost && !particles.IsPlaying)
            {
                particles.SceneObject.Active = true;
                particles.Play();
            }
            particles.Loops = usingBoost;
        }
    }
}
