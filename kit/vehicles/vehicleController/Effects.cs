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

    /// <summary>Seconds between two blows that are heard: a body that is crushed meets the wall in many places at once.</summary>
    const float BetweenBlows = .15f;

    /// <summary>Metres a second above the least at which a blow is as loud as it gets.</summary>
    const float Hardest = 14;

    float nextBlow;

    /// <param name="least">Metres a second from which on a blow is heard.</param>
    protected void SoundBlow(Contact blow, float least, List<AudioElement> sounds)
    {
        if (blow is null) return;

        float hard = blow.RelativeVelocity.Length() - least;
        if (blow.SceneObject?.Tag == "Player" || hard <= 0 || sounds.Count == 0 || Time.Now < nextBlow) return;

        nextBlow = Time.Now + BetweenBlows;
        setAudioState(Chance.Pick(sounds), 5, float.Lerp(.25f, 1, MathF.Min(hard / Hardest, 1)), false, true, false);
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
