namespace HollowHunt;

/// <summary>The voice of somebody in a fight: a breath with each of his blows, a cry at each that hits him, and his last sigh.</summary>
public class Outcry : Behaviour
{
    /// <summary>Damage from which on he cries, and at which he can't cry any louder; seconds until he can again.</summary>
    const float Felt = 3, Worst = 45, Again = .4f;

    public Throat voice;

    readonly SoundSource mouth = new() { NearDistance = 2.5f, FarDistance = 35 };
    playerComponentsManager who;
    health life;
    float had, struck, next;
    bool wasDead;

    protected override void OnCreate()
    {
        SceneObject.Add(new SceneObject("Outcry") { Position = new(0, 1.5f, 0), Parts = [mouth] });
        if (Drawing.Painter != null) Background.Prepare(() => Array.ForEach([voice.Effort, voice.Pain, voice.Last], static sound => sound.Prepare()));
    }

    protected override void OnStart()
    {
        (who, life) = (Get<playerComponentsManager>(), Get<health>());
        (had, wasDead) = (life.healthAmount, life.dead);
    }

    protected override void OnFrame()
    {
        float lost = had - life.healthAmount;
        had = life.healthAmount;
        if (life.dead && !wasDead) Let(voice.Last, 1);
        else if (!life.dead && lost > Felt && Time.Now > next) Let(voice.Pain, .5f + .5f * lost / Worst);
        wasDead = life.dead;

        float blow = MathF.Max(who.mainCloseCombatSystem?.lastTimeComboAttack ?? 0, who.mainGrabbedObjectMeleeAttackSystem?.lastTimeAttackActive ?? 0);
        if (blow > struck && !life.dead && Time.Now > next) Let(voice.Effort, 1);
        struck = blow;
    }

    void Let(Sound sound, float loud)
    {
        next = Time.Now + Again;
        mouth.PlayOnce(sound, MathF.Min(loud, 1));
    }
}
