namespace HollowHunt;

/// <summary>Has somebody of the AI learn within a fight: after some blows he covers himself, and he answers what his arms have caught.</summary>
public partial class Wits : Behaviour
{
    public const string Riposte = "Riposte";
    /// <summary>For rows that are never chosen by themselves.</summary>
    public const int OutOfTurn = 1;

    /// <summary>Seconds: until blows are forgotten, for which the last of them holds him, and for which he stays covered.</summary>
    const float Forgets = 1.6f, Braced = .16f, Covers = 1.1f;

    /// <summary>Damage from which on a blow counts twice, and from which on he takes care not to meet the next one.</summary>
    const float Sharp = 15, Felling = 30;

    /// <summary>Seconds for which he keeps away after he has struck back.</summary>
    const float Withdraws = .5f;

    /// <summary>Metres from his prey to where he waits for his turn.</summary>
    const float Away = 3.1f;

    /// <summary>Degrees by which he goes round it meanwhile.</summary>
    static readonly Vector2 round = new(25, 60);

    /// <summary>Degrees by which he looks past him without minding.</summary>
    const float Beside = 20;

    /// <summary>Seconds that a blow takes which one sees coming.</summary>
    const float Drawn = .95f;

    public Skill skill;
    public AICombatBrain brain;
    public closeCombatSystem combat;

    int taken;
    float takenAt, drawnAt, stepsAt;
    bool caught, waits, fell, guards;
    Routine covering;

    bool IsDown => Time.Now > passesUntil && Get<health>().BlowsPass;
    bool IsFree => !Strikes && !IsCovered && !Get<playerController>().actionActive;

    // what he does with his hands, whatever is in them
    protected virtual AICombatBrain Brain => brain;
    protected virtual bool Strikes => combat.combatPlaying;
    protected virtual bool IsCovered => combat.blockActive;
    protected virtual bool IsHeld => combat.attackInputPaused;
    /// <summary>Metres to which he comes near.</summary>
    protected virtual float Reach => brain.mainFindObjectivesSystem.minDistanceToEnemyUsingCloseCombat;
    protected virtual void Cover(bool state) => combat.setBlockStateWithoutInputCheck(state);
    protected virtual void BreakOff() => combat.disableCurrentAttackInProcess();

    protected virtual void BeginRiposte(int more)
    {
        combat.setCombatTypeID(OutOfTurn);
        for (int i = more; i >= 0; i--) combat.useAttack(Riposte);
    }

    protected virtual void EndRiposte() => combat.setCombatTypeID(0);

    public void TakeBlow()
    {
        if (!Enabled) return;

        // this one hasn't missed him
        missedBy = lastBlow;
        float damage = Get<damageHitReactionSystem>().lastDamage;
        int counts = damage >= Sharp ? 2 : 1;
        bool fells = damage >= Felling && skill.Nimble > 0;
        wary |= fells;
        if (damage >= Sharp && Time.Now < chargedAt + 1) felled++;
        taken = Time.Now < takenAt + Forgets ? taken + counts : counts;
        takenAt = Time.Now;
        if (taken < skill.Patience) return;

        taken = 0;
        // raised arms would only be beaten down
        if (fells) return;

        Get<Answer>().braced = Braced;
        StartRoutine(ref covering, CoverHimself());
    }

    /// <summary>His first blow is on its way.</summary>
    public void Draw()
    {
        // nobody would take it from him again
        if (Enabled) (Get<Answer>().goesOnBelow, drawnAt) = (skill.Firmness, Time.Now);
    }

    protected override void OnDisable()
    {
        if (Get<Answer>() is { } answer) drawnAt = answer.goesOnBelow = 0;
    }

    protected override void OnFrame()
    {
        RiseAndLeave();
        KeepGuard();
        WatchFoe();
        if (drawnAt == 0 || Strikes && Time.Now < drawnAt + Drawn) return;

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
            // else he would count as striking, and see nothing come
            BreakOff();
            Get<playerActionSystem>().activateCustomAction(Clips.EvadeBack.Name);
        }
    }

    /// <summary>While others strike he keeps out of their way, and goes round his prey.</summary>
    protected virtual void WaitForTurn(float far)
    {
        var mind = Brain.mainFindObjectivesSystem;
        if (Brain.waitToActivateAttackActive != waits)
        {
            waits = !waits;
            mind.AINavMeshManager.setDistanceToEnemy(waits ? Away : Reach);
            if (!waits) Brain.resetRandomWalkState();
        }
        if (!waits || Time.Now < stepsAt || !IsFree || Brain.walkActive) return;

        stepsAt = Time.Now + Chance.Range(.5f, 1.6f);
        if (far < Away - 1) Get<playerActionSystem>().activateCustomAction(Clips.EvadeBack.Name);
        else if (far < Away + 1 && Circling.Place(mind, Chance.Range(round), Away) is { } spot) Brain.StepTo(spot, 0);
    }

    /// <summary>His fists are up as long as there is somebody to fight, also while others strike.</summary>
    void KeepGuard()
    {
        bool fights = combat.currentPlayerMode && brain.mainFindObjectivesSystem is { onSpotted: true };
        if (fights == guards) return;

        guards = fights;
        // whoever has taken up something else stands as that wants it
        if (combat.currentPlayerMode) Get<playerController>().setCurrentIdleIDValue(fights ? Fighting.Guard : 0);
    }

    /// <summary>Whoever is held by a blow is so for longer.</summary>
    void Pause(float seconds)
    {
        if (!IsHeld) Brain.pauseAttackDuringXTime(seconds);
    }

    public void CatchBlow() => caught = true;

    /// <summary>Strikes back at once.</summary>
    public void Counter()
    {
        if (Enabled) StartRoutine(ref covering, StrikeBack());
    }

    IEnumerator<Wait> CoverHimself()
    {
        caught = false;
        if (combat.combatTypeID != 0) combat.setCombatTypeID(0);
        Cover(false);
        // first he has to stand again, and no blow of his own comes between
        for (float until = Time.Now + Braced + 1 / 60f; Time.Now < until || IsDown;)
        {
            Brain.pauseAttackDuringXTime(.1f);
            yield return Wait.Frame;
        }

        Cover(true);
        for (float until = Time.Now + Covers; Time.Now < until && !caught;)
        {
            Pause(.1f);
            yield return Wait.Frame;
        }
        Cover(false);
        if (caught) StartRoutine(ref covering, StrikeBack());
    }

    IEnumerator<Wait> StrikeBack()
    {
        // else his arms would come up again after it, and stay there
        Cover(false);
        if (IsDown) yield break;

        // the less somebody thinks, the more he gets
        BeginRiposte(Math.Min(thoughtless, 2));
        while (Strikes)
        {
            Pause(.1f);
            yield return Wait.Frame;
        }
        EndRiposte();
        if (IsDown || skill.Nimble <= 0 || Get<playerController>().actionActive) yield break;

        // and out of reach again before the answer comes
        Get<playerActionSystem>().activateCustomAction(Clips.EvadeBack.Name);
        Pause(Clips.EvadeBack.Length + Withdraws);
    }
}
