namespace HollowHunt;

// how he reads whoever strikes at him, and escapes
public partial class Wits
{
    /// <summary>Seconds until he notices a blow, and metres within which it concerns him.</summary>
    const float Notices = .1f, Near = 2.2f;

    /// <summary>Whoever strikes again within so many seconds after he could doesn't think; and how much sooner each further blow is escaped.</summary>
    const float Thoughtless = .3f, Learns = .7f;

    /// <summary>So many thoughtless blows in a row are a clock: he reads the next one even if it began while he could do nothing.</summary>
    const int Clock = 2;

    /// <summary>
    /// Metres within which he steps out of the way of somebody who runs at him, metres a second that are a run, and how
    /// much sooner he does after each time that it felled him.
    /// </summary>
    const float Charge = 3.4f, Runs = 2.6f, Remembers = .3f;

    /// <summary>Metres of reach from which on a step back doesn't help.</summary>
    const float Long = 1.5f;

    /// <summary>How often he turns aside a weapon that he has learned to read, and seconds for which his arms come up before it and stay after it.</summary>
    const float Reads = .9f, Early = .1f, Late = .2f;

    /// <summary>Seconds from one blow of a fist to the next.</summary>
    const float Usual = .45f;

    /// <summary>Seconds for which nothing hits him as he steps out of the way.</summary>
    const float Passes = .45f;

    int thoughtless, felled;
    float lastBlow, chargedAt = -9, passesUntil, missedBy, freeAt;
    bool threatened, isComing, wary;
    Routine evading;

    void WatchFoe()
    {
        if (Brain.mainFindObjectivesSystem?.getCurrentTargetToAttack()?.Get<playerController>() is not { } foe) return;

        var way = (foe.Transform.Position - Transform.Position).OnPlane(Transform.Up);
        // whoever was turned by a blow looks for him again
        if (way.Length() < Near && Vector3.Angle(Transform.Forward, way) > Beside) Get<Striding>()?.Face(way);
        WaitForTurn(way.Length());
        // nobody strikes at who lies there
        if (foe.Get<health>() is { BlowsPass: true }) Pause(.3f);
        NoticeCharge(foe, way);
        NoticeBlow(foe, way.Length());
        if (isComing && IsFree && way.Length() < Near) Meet(foe);
    }

    void NoticeBlow(playerController foe, float far)
    {
        threatened = foe.closeCombatAttackInProcess || foe.meleeAttackInProcess;
        float blow = MathF.Max(foe.Get<closeCombatSystem>()?.lastTimeComboAttack ?? 0,
            foe.Get<playerComponentsManager>()?.mainGrabbedObjectMeleeAttackSystem?.lastTimeAttackActive ?? 0);
        bool begins = threatened && blow != lastBlow;
        lastBlow = blow;
        // one that began while he reeled is read only if it comes like one of a clock
        isComing = begins || isComing && threatened && thoughtless >= Clock;
        if (threatened) AwaitEnd(foe, blow, far);
        if (begins)
        {
            // whoever strikes while he reels knows what he does
            if (!Get<Answer>().IsHeld) thoughtless = Time.Now < freeAt + Thoughtless ? thoughtless + 1 : 0;
            freeAt = Time.Now + (AttackOf(foe)?.minDelayBeforeNextAttack ?? Usual);
        }
        else if (foe.actionActive && !threatened) freeAt = Time.Now;
    }

    /// <summary>Turns it aside or lets it strike the air, if he is quick enough: also one that began while he could do nothing.</summary>
    void Meet(playerController foe)
    {
        isComing = false;
        var attack = AttackOf(foe);
        float lands = attack is { damageTriggerActiveInfoList: [var first, ..] } ? lastBlow + first.delayToActiveTrigger - Time.Now : 0;
        if (skill.Nimble > 0 && thoughtless > 0 && lands > 0 && Chance.Share < Reads) StartRoutine(ref covering, TurnAside(lands));
        else if (wary || Chance.Share < skill.Nimble * Slowness(foe) * (1 + Learns * thoughtless))
            StartRoutine(ref evading, Evade(aside: attack?.matchPositionOffset > Long));
    }

    /// <summary>He doesn't run into a weapon that is on its way, but comes as soon as it has missed him.</summary>
    void AwaitEnd(playerController foe, float begun, float far)
    {
        if (skill.Nimble <= 0 || !IsFree || far > Near || begun == missedBy || AttackOf(foe) is not { damageTriggerActiveInfoList: [_, .., var last] }) return;

        if (Time.Now < begun + last.delayToActiveTrigger)
        {
            Pause(.1f);
            return;
        }
        missedBy = begun;
        if (Chance.Share < skill.Nimble * Learns * (thoughtless - 1)) StartRoutine(ref covering, StrikeBack());
    }

    /// <summary>What he does with a weapon; null for fists.</summary>
    static grabPhysicalObjectMeleeAttackSystem.attackInfo AttackOf(playerController foe) =>
        foe.meleeAttackInProcess ? foe.Get<playerComponentsManager>()?.mainGrabbedObjectMeleeAttackSystem?.currentAttackInfo : null;

    /// <summary>Whoever runs at him is let past.</summary>
    void NoticeCharge(playerController foe, Vector3 way)
    {
        if (way.Length() > Charge || foe.mainRigidbody is not { } body || Vector3.Dot(body.Velocity, way.Normalized) > -Runs) return;

        bool begins = Time.Now > chargedAt + .5f;
        chargedAt = Time.Now;
        if (begins && IsFree && skill.Nimble > 0 && Chance.Share < skill.Nimble + Remembers * felled) StartRoutine(ref evading, Evade(aside: true));
    }

    /// <summary>How easily one escapes a blow: 1 for one that takes a third of a second.</summary>
    static float Slowness(playerController foe) =>
        AttackOf(foe) is { damageTriggerActiveInfoList: [var first, ..] } ? first.delayToActiveTrigger * 3 : .6f;

    IEnumerator<Wait> Evade(bool aside)
    {
        wary = false;
        yield return Wait.Seconds(Notices);
        if (Get<playerController>().actionActive) yield break;

        var way = !aside ? Clips.EvadeBack : Chance.Share < .5f ? Clips.EvadeLeft : Clips.EvadeRight;
        Pause(way.Length);
        // as for a player, a blow that follows him passes
        passesUntil = Time.Now + Passes;
        Get<health>().LetBlowsPass(Passes);
        Get<playerActionSystem>().activateCustomAction(way.Name);
        yield return Wait.Seconds(Clips.EvadeBack.Length * .9f);
        if (threatened) StartRoutine(ref covering, StrikeBack());
    }

    /// <summary>Whoever strikes like a clock is read like one.</summary>
    /// <param name="lands">Seconds until the blow does.</param>
    IEnumerator<Wait> TurnAside(float lands)
    {
        Cover(false);
        bool up = false;
        for (float now = 0; now < lands + Late; now += Time.FrameTime)
        {
            Pause(.1f);
            if (!up && now >= lands - Early) Cover(up = true);
            yield return Wait.Frame;
        }
        Cover(false);
        // the other reels for longer than this movement takes
        while (Get<playerController>().actionActive)
        {
            Pause(.1f);
            yield return Wait.Frame;
        }
        if (!IsDown) StartRoutine(ref covering, StrikeBack());
    }
}
