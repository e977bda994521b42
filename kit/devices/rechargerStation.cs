using Qorvel.Audio;

namespace Qorvel;

/// <summary>Gives whoever stands in it back his health and energy at the press of its button.</summary>
public class rechargerStation : Threshold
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

    [RunTime] public bool healing, fullyHealed;

    readonly List<SceneObject> players = [];
    bool playingAnimationForward;

    public bool inside => players.Count > 0;

    protected override void OnStart()
    {
        mainAudioSource ??= Get<SoundSource>();
        if (mainAudioSource != null) (mainAudioSource.Sound, soundAudioElement.audioSource) = (sound, mainAudioSource);
        soundAudioElement.clip = sound;
        buttonCollider ??= button?.Get<Collider>();
        if (buttonCollider != null) buttonCollider.Enabled = false;
        mainAnimation ??= Get<ClipPlayer>();
    }

    protected override SceneObject WhoseIs(Collider part) => part.Tag == "Player" ? part.SceneObject : null;
    protected override void OnCome(SceneObject who) => players.Add(who);

    protected override void OnLeave(SceneObject who)
    {
        players.Remove(who);
        if (inside) return;

        if (healing) stopHealing();
        if (buttonCollider != null) buttonCollider.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (healing) Refill();
        else if (buttonCollider is { Enabled: false } && players.Exists(IsInNeed))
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

    static otherPowers PowersOf(SceneObject player) => player.Get<playerComponentsManager>()?.mainOtherPowers;
    static bool NeedsHealth(SceneObject player) => applyDamage.getCurrentHealthAmount(player) < applyDamage.getMaxHealthAmount(player);
    static bool NeedsEnergy(SceneObject player) => PowersOf(player) is { } powers && powers.getCurrentEnergyAmount() < powers.getMaxEnergyAmount();
    static bool IsInNeed(SceneObject player) => NeedsHealth(player) || NeedsEnergy(player);

    void Refill()
    {
        if (!players.Exists(IsInNeed))
        {
            stopHealing();
            return;
        }
        float amount = healSpeed * Time.FrameTime;
        foreach (var player in players)
        {
            if (NeedsHealth(player)) applyDamage.setHeal(amount, player);
            if (NeedsEnergy(player)) PowersOf(player).getEnergy(amount);
        }
    }

    void Play(float speed)
    {
        if (mainAnimation?[animationName] is not { } clip) return;

        clip.Speed = speed;
        if (speed < 0) clip.Time = clip.Length;
        mainAnimation.Play(animationName);
    }
}
