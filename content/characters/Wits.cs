namespace HollowHunt;

/// <summary>How well somebody of the AI fights.</summary>
/// <param name="Strength">Of his blows; 1 for that of the player's.</param>
/// <param name="Rests">Seconds between his rows of blows.</param>
/// <param name="Patience">Blows that he takes one after the other before he covers himself; heavy ones count twice.</param>
/// <param name="Firmness">Damage below which nothing keeps him from a blow that he has drawn back for.</param>
/// <param name="Nimble">How often he steps back from a blow that begins while he has nothing else to do, from 0 to 1.</param>
public sealed record Skill(float Strength, Vector2 Rests, int Patience, float Firmness = 0, float Nimble = 0)
{
    public static readonly Skill
        /// <summary>Whoever strikes without a thought beats him.</summary>
        Clumsy = new(.6f, new(1.8f, 3), int.MaxValue), Steady = new(1, new(1, 2), 2, 15, .45f);
}

/// <summary>Has somebody of the AI learn within a fight: after some blows he covers himself, and he answers what his arms have caught.</summary>
public class Wits : Behaviour
{
    public const string Riposte = "Riposte";
    /// <summary>For rows that are never chosen by themselves.</summary>
    public const int OutOfTurn = 1;

    /// <summary>Seconds: until blows are forgotten, for which the last of them holds him, and for which he stays covered.</summary>
    const float Forgets = 1.6f, Braced = .16f, Covers = 1.1f;

    /// <summary>Seconds until he notices a blow, and metres within which it concerns him.</summary>
    const float Notices = .1f, Near = 2.2f;
    /// <summary>Damage from which on a blow counts twice, and from which on he takes care not to meet the next one.</summary>
    const float Sharp = 15, Felling = 30;

    /// <summary>Whoever strikes again within so many seconds after he could doesn't think; and how much sooner each further blow is escaped.</summary>
    const float Thoughtless = .3f, Learns = .4f;

    /// <summary>
    /// Metres within which he steps out of the way of somebody who runs at him, metres a second that are a run, and how
    /// much sooner he does after each time that it felled him.
    /// </summary>
    const float Charge = 3.4f, Runs = 2.6f, Remembers = .3f;

    /// <summary>Metres of reach from which on a step back doesn't help, and seconds for which he keeps away after he has struck back.</summary>
    const float Long = 1.5f, Withdraws = .5f;

    /// <summary>Seconds from one blow of a fist to the next.</summary>
    const float Usual = .45f;

    /// <summary>Seconds for which nothing hits him as he steps out of the way.</summary>
    const float Passes = .45f;

    /// <summary>Metres from his prey to where he waits for his turn.</summary>
    const float Away = 2.6f;

    /// <summary>Degrees by which he looks past him without minding.</summary>
    const float Beside = 20;

    /// <summary>Seconds that a blow takes which one sees coming.</summary>
    const float Drawn = .95f;

    public Skill skill;
    public AICloseCombatSystemBrain brain;
    public closeCombatSystem combat;

    int taken, thoughtless, felled;
    float takenAt, drawnAt, lastBlow, stepsAt, chargedAt = -9, passesUntil, missedBy, freeAt;
    bool caught, threatened, wary, waits, fell;
    Routine covering, evading;

    bool IsDown => Time.Now > passesUntil && Get<health>().BlowsPass;
    bool IsFree => !combat.combatPlaying && !combat.blockActive && !Get<playerController>().actionActive;

    public void TakeBlow()
    {
        float damage = Get<damageHitReactionSystem>().lastDamage;
        int counts = damage >= Sharp ? 2 : 1;
        wary |= damage >= Felling && skill.Nimble > 0;
        if (damage >= Sharp && Time.Now < chargedAt + 1) felled++;
        taken = Time.Now < takenAt + Forgets ? taken + counts : counts;
        takenAt = Time.Now;
        if (taken < skill.Patience) return;

        taken = 0;
        Get<Answer>().braced = Braced;
        StartRoutine(ref covering, Cover());
    }

    /// <summary>His first blow is on its way.</summary>
    public void Draw() => (Get<Answer>().goesOnBelow, drawnAt) = (skill.Firmness, Time.Now);

    protected override void OnFrame()
    {
        RiseAndLeave();
        StepBack();
        if (drawnAt == 0 || combat.combatPlaying && Time.Now < drawnAt + Drawn) return;

        drawnAt = Get<Answer>().goesOnBelow = 0;
    }

    /// <summary>Whoever has been thrown down gets out of reach first, before he can be struck again.</summary>
    void RiseAndLeave()
    {
        if (!IsDown) fell = false;
        else if (Get<playerController>().actionActive) fell = true;
        else if (fell && skill.Nimble > 0)
        {
            fell = false;
            Get<playerActionSystem>().activateCustomAction(Clips.EvadeBack.Name);
        }
    }

    /// <summary>Whoever strikes at somebody who is ready strikes the air.</summary>
    void StepBack()
    {
        if (brain.mainFindObjectivesSystem?.getCurrentTargetToAttack()?.Get<playerController>() is not { } foe) return;

        var way = (foe.Transform.Position - Transform.Position).OnPlane(Transform.Up);
        // whoever was turned by a blow looks for him again
        if (way.Length() < Near && Vector3.Angle(Transform.Forward, way) > Beside) Get<Striding>()?.Face(way);
        WaitForTurn(way.Length());
        // nobody strikes at who lies there
        if (foe.Get<health>() is { BlowsPass: true }) Pause(.3f);
        NoticeCharge(foe, way);
        threatened = foe.closeCombatAttackInProcess || foe.meleeAttackInProcess;
        float blow = MathF.Max(foe.Get<closeCombatSystem>()?.lastTimeComboAttack ?? 0,
            foe.Get<playerComponentsManager>()?.mainGrabbedObjectMeleeAttackSystem?.lastTimeAttackActive ?? 0);
        bool begins = threatened && blow != lastBlow;
        if (threatened) AwaitEnd(foe, blow, way.Length());
        if (begins)
        {
            thoughtless = Time.Now < freeAt + Thoughtless ? thoughtless + 1 : 0;
            freeAt = Time.Now + (AttackOf(foe)?.minDelayBeforeNextAttack ?? Usual);
        }
        else if (foe.actionActive && !threatened) freeAt = Time.Now;
        lastBlow = blow;
        if (!begins || !IsFree || Chance.Share >= (wary ? 1 : skill.Nimble * Slowness(foe) * (1 + Learns * thoughtless)) || way.Length() > Near) return;

        StartRoutine(ref evading, Evade(aside: AttackOf(foe)?.matchPositionOffset > Long));
    }

    /// <summary>He doesn't run into a weapon that is on its way, but comes as soon as it has missed him.</summary>
    void AwaitEnd(playerController foe, float begun, float far)
    {
        if (!IsFree || far > Near || begun == missedBy || AttackOf(foe) is not { damageTriggerActiveInfoList: [_, .., var last] }) return;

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

    /// <summary>While others strike he keeps out of their way, and goes round his prey.</summary>
    void WaitForTurn(float far)
    {
        var mind = brain.mainFindObjectivesSystem;
        if (brain.waitToActivateAttackActive != waits)
        {
            waits = !waits;
            mind.AINavMeshManager.setDistanceToEnemy(waits ? Away : mind.minDistanceToEnemyUsingCloseCombat);
        }
        if (!waits || Time.Now < stepsAt || !IsFree) return;

        stepsAt = Time.Now + Chance.Range(.8f, 2);
        Get<playerActionSystem>().activateCustomAction((far < Away - .6f ? Clips.EvadeBack : Chance.Share < .5f ? Clips.EvadeLeft : Clips.EvadeRight).Name);
    }

    /// <summary>Whoever is held by a blow is so for longer.</summary>
    void Pause(float seconds)
    {
        if (!combat.attackInputPaused) brain.pauseAttackDuringXTime(seconds);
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

    public void CatchBlow() => caught = true;

    IEnumerator<Wait> Cover()
    {
        caught = false;
        if (combat.combatTypeID != 0) combat.setCombatTypeID(0);
        combat.setBlockStateWithoutInputCheck(false);
        yield return Wait.Seconds(Braced + 1 / 60f);
        // first he has to stand again
        while (IsDown) yield return Wait.Frame;

        combat.setBlockStateWithoutInputCheck(true);
        for (float until = Time.Now + Covers; Time.Now < until && !caught;)
        {
            Pause(.1f);
            yield return Wait.Frame;
        }
        combat.setBlockStateWithoutInputCheck(false);
        if (caught) StartRoutine(ref covering, StrikeBack());
    }

    IEnumerator<Wait> StrikeBack()
    {
        // else his arms would come up again after it, and stay there
        combat.setBlockStateWithoutInputCheck(false);
        if (IsDown) yield break;

        combat.setCombatTypeID(OutOfTurn);
        // the less somebody thinks, the more he gets
        for (int i = Math.Min(thoughtless, 2); i >= 0; i--) combat.useAttack(Riposte);
        while (combat.combatPlaying)
        {
            Pause(.1f);
            yield return Wait.Frame;
        }
        combat.setCombatTypeID(0);
        if (IsDown || skill.Nimble <= 0 || Get<playerController>().actionActive) yield break;

        // and out of reach again before the answer comes
        Get<playerActionSystem>().activateCustomAction(Clips.EvadeBack.Name);
        Pause(Clips.EvadeBack.Length + Withdraws);
    }
}
