namespace HollowHunt;

/// <summary>Where two do something together: brings both to the right distance, and makes of it what one feels and hears.</summary>
public class Meeting : Behaviour
{
    /// <summary>Metres from which on somebody takes a step to get there, and of which both are moved a second.</summary>
    const float Step = .3f;
    internal const float Pace = 2.8f;

    public Pair pair;
    public sharedActionContent content;

    /// <summary>One of the two is about to come; they may be of any size.</summary>
    public void Expect(SceneObject who)
    {
        bool isFirst = who == content.firstCharacter;
        var part = (isFirst ? content.firstCharacterActionSystem : content.secondCharacterActionSystem).Transform;
        if (isFirst && pair.Apart > 0) part.LocalPosition = pair.FirstPlace * ((StrideOf(who) + StrideOf(content.secondCharacter)) / 2);
        if (Vector3.Distance(who.Transform.Position, part.Position) > Step) who.Get<Animator>()?.CrossFade("Run", .08f);
    }

    static float StrideOf(SceneObject who) => who.Get<Animator>()?.Skeleton.Stride ?? 1;

    /// <summary>Both are there.</summary>
    public void Begin(SceneObject who)
    {
        bool isFirst = who == content.firstCharacter;
        var other = isFirst ? content.secondCharacter : content.firstCharacter;
        who.Get<Touching>()?.Begin(other.Get<Animator>(), isFirst ? pair.FirstTouches : pair.SecondTouches);
        if (isFirst) StartRoutine(Sound());
        else if (pair.Does != null) who.Get<Touching>()?.seizedAt = Time.Now;
    }

    IEnumerator<Wait> Sound()
    {
        float start = Time.Now;
        foreach (var (at, what) in pair.Heard)
        {
            if (start + at > Time.Now) yield return Wait.Seconds(start + at - Time.Now);

            Sounds.PlayAt(what, Transform.Position + Vector3.Up);
        }
    }

    /// <summary>What it was all for.</summary>
    public void Strike(SceneObject victim)
    {
        if (pair.Does is not { } harm) return;

        var (attacker, body) = (content.firstCharacter, victim.Transform);
        var way = body.ToWorldDirection(harm.Throws == default ? Vector3.Down : harm.Throws.Normalized);
        var chest = (victim.Get<Animator>()?.GetBone(Bone.UpperChest) ?? body).Position;
        // whatever becomes of him now, he has done his part
        victim.Get<playerActionSystem>().HaveDone();
        var blow = harm.Kills ? Damage.Deadly(way, chest, attacker, attacker) : new Damage(harm.Amount, way, chest, attacker, attacker).Unstoppable;
        // what leaves no wound counts like a fall
        applyDamage.Hurt(victim, blow with { IsConstant = !harm.Bleeds });
        if (harm.Falls && !applyDamage.checkIfDead(victim)) victim.Get<ragdollActivator>()?.pushFullCharacter(body.ToWorldDirection(harm.Throws));
        foreach (var one in (SceneObject[])[attacker, victim]) one.Get<playerController>()?.headBobManager?.setExternalShakeStateByName("Fall", .7f);
        Stillness.Hold(attacker, Stillness.Heavy);
    }
}
