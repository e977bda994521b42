using Qorvel.Audio;

namespace Qorvel;

/// <summary>Gives whoever stands in it back his health and energy at the press of its button.</summary>
public class rechargerStation : Behaviour
{
    /// <summary>Health and energy a second.</summary>
    public float healSpeed;
    public string animationName = "";
    public ClipPlayer mainAnimation;
    public Sound sound;
    public AudioElement soundAudioElement = new();
    public SoundSource mainAudioSource;
    /// <summary>Can be used only by somebody in need.</summary>
    public SceneObject button;
    public Collider buttonCollider;

    [RunTime] public bool healing, fullyHealed, inside;

    SceneObject player;
    bool playingAnimationForward;

    protected override void OnStart()
    {
        mainAudioSource ??= Get<SoundSource>();
        if (mainAudioSource != null) (mainAudioSource.Sound, soundAudioElement.audioSource) = (sound, mainAudioSource);
        soundAudioElement.clip = sound;
        buttonCollider ??= button?.Get<Collider>();
        if (buttonCollider != null) buttonCollider.Enabled = false;
        mainAnimation ??= Get<ClipPlayer>();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (inside || other.SceneObject.Tag != "Player") return;

        (player, inside) = (other.SceneObject, true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.SceneObject == player) Leave();
    }

    protected override void OnFrame()
    {
        if (inside && (player is not { ActiveInScene: true } || applyDamage.checkIfDead(player))) Leave();
        if (healing) Refill();
        else if (inside && buttonCollider is { Enabled: false } && IsInNeed)
        {
            fullyHealed = false;
            buttonCollider.Enabled = true;
        }
        if (!playingAnimationForward || !fullyHealed || mainAnimation?.IsPlaying(animationName) == true) return;

        playingAnimationForward = false;
        Play(-1);
    }

    public void healPlayer()
    {
        if (!inside || fullyHealed || healing) return;

        healing = playingAnimationForward = true;
        Play(1);
        if (mainAudioSource != null) mainAudioSource.Loop = true;
        AudioPlayer.Play(soundAudioElement, SceneObject);
        if (buttonCollider != null) buttonCollider.Enabled = false;
    }

    /// <summary>The sound goes on to its end.</summary>
    public void stopHealing()
    {
        (healing, fullyHealed) = (false, true);
        if (mainAudioSource != null) mainAudioSource.Loop = false;
    }

    otherPowers Powers => player.Get<playerComponentsManager>()?.mainOtherPowers;
    bool NeedsHealth => applyDamage.getCurrentHealthAmount(player) < applyDamage.getMaxHealthAmount(player);
    bool NeedsEnergy => Powers is { } powers && powers.getCurrentEnergyAmount() < powers.getMaxEnergyAmount();
    bool IsInNeed => NeedsHealth || NeedsEnergy;

    void Refill()
    {
        if (!IsInNeed)
        {
            stopHealing();
            return;
        }
        float amount = healSpeed * Time.FrameTime;
        if (NeedsHealth) applyDamage.setHeal(amount, player);
        if (NeedsEnergy) Powers.getEnergy(amount);
    }

    void Leave()
    {
        if (healing) stopHealing();
        inside = false;
        if (buttonCollider != null) buttonCollider.Enabled = false;
    }

    void Play(float speed)
    {
        if (mainAnimation?[animationName] is not { } clip) return;

        clip.Speed = speed;
        if (speed < 0) clip.Time = clip.Length;
        mainAnimation.Play(animationName);
    }
}
