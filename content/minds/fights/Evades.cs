namespace HollowHunt;

/// <summary>Steps out of the way of a blow, of somebody who runs at him, and of whoever waits for him to rise.</summary>
public sealed class Evades : FightState
{
    /// <summary>Seconds until he notices a blow, and for which nothing hits him as he steps away from it.</summary>
    const float Notices = .1f, Untouched = .45f;

    /// <summary>How much sooner each further thoughtless blow is escaped.</summary>
    const float Learns = .7f;

    /// <summary>
    /// Metres within which he lets somebody past who runs at him, metres a second that are a run, and how much sooner he does
    /// after each time that it felled him.
    /// </summary>
    const float Charge = 3.4f, Runs = 2.6f, Remembers = .3f;

    /// <summary>Metres of reach from which on a step back doesn't help.</summary>
    const float Long = 1.5f;

    /// <summary>Damage from which on he takes care not to meet the next blow.</summary>
    const float Felling = 30, Sharp = 15;

    /// <summary>Seconds for which he stays out of reach after he has struck.</summary>
    const float StaysAway = .5f;

    Clip way;
    float steps, until, passesUntil, awayUntil, roomAgain, chargedAt = -9;
    int felled;
    bool wary, fell, dodges;

    public override bool IsDue => way != null;
    /// <summary>Until he has noticed it he goes on with what he does.</summary>
    public override bool LetsBrain => until == 0 && dodges;

    /// <summary>What strikes at him strikes the air.</summary>
    public bool Passes => Time.Now <= passesUntil;
    /// <summary>He has struck, and doesn't come in again at once.</summary>
    public bool KeepsAway => Time.Now < awayUntil;

    public override void Notice()
    {
        RiseAndLeave();
        if (Foe.Who == null) return;

        NoticeCharge();
        GainRoom();
        if (!Foe.IsComing || !mind.IsFree || !Foe.IsNear) return;

        Foe.Answer();
        if (wary || Chance.Share < Skill.Nimble * Slowness * (1 + Learns * Foe.Thoughtless)) Step(aside: Foe.Attack?.matchPositionOffset > Long);
    }

    /// <summary>Whoever has been thrown down gets out of reach first, before he can be struck again.</summary>
    void RiseAndLeave()
    {
        if (!mind.IsDown) fell = false;
        else if (mind.Acts) fell = true;
        else if (fell && Skill.Nimble > 0)
        {
            fell = false;
            // else he would count as striking, and see nothing come
            Hands.BreakOff();
            StepBack();
        }
    }

    /// <summary>Whoever runs at him is let past.</summary>
    void NoticeCharge()
    {
        if (Foe.Metres > Charge || Foe.Who.mainRigidbody is not { } body || Vector3.Dot(body.Velocity, Foe.Way.Normalized) > -Runs) return;

        bool begins = Time.Now > chargedAt + .5f;
        chargedAt = Time.Now;
        if (begins && mind.IsFree && Skill.Nimble > 0 && Chance.Share < Skill.Nimble + Remembers * felled) Step(aside: true);
    }

    /// <summary>Whoever has come past the point of a spear is safe from it.</summary>
    void GainRoom()
    {
        if (Foe.Metres > Hands.Room || Hands.IsFromAfar || Time.Now < roomAgain || way != null || !mind.IsFree || mind.IsDown) return;

        roomAgain = Time.Now + Chance.Range(Skill.Rests);
        StepBack();
    }

    /// <summary>How easily one escapes a blow: 1 for one that takes a third of a second.</summary>
    float Slowness => Foe.Attack is { damageTriggerActiveInfoList: [var first, ..] } ? first.delayToActiveTrigger * 3 : .6f;

    void Step(bool aside)
    {
        if (way != null) return;

        (wary, dodges) = (false, true);
        way = !aside ? Clips.EvadeBack : Chance.Share < .5f ? Clips.EvadeLeft : Clips.EvadeRight;
        steps = Time.Now + Notices;
    }

    /// <summary>Back, before the answer to his own blow comes.</summary>
    public void Withdraw()
    {
        StepBack();
        awayUntil = Time.Now + Clips.EvadeBack.Length + StaysAway;
    }

    public void StepBack()
    {
        dodges = false;
        (way, steps) = (Clips.EvadeBack, Time.Now);
    }

    public override void BeStruck(float damage)
    {
        wary |= damage >= Felling && Skill.Nimble > 0;
        if (damage >= Sharp && Time.Now < chargedAt + 1) felled++;
    }

    public override void Begin() => until = 0;

    public override void GoOn()
    {
        if (until == 0)
        {
            if (Time.Now < steps) return;

            if (mind.Acts) way = null;
            else Go();
        }
        else if (Time.Now > until)
        {
            way = null;
            if (dodges && Foe.Strikes && Chance.Share < Skill.Nimble) mind.State<StrikesBack>().Ask();
        }
    }

    void Go()
    {
        until = Time.Now + Clips.EvadeBack.Length * .9f;
        mind.Do(way);
        if (!dodges) return;

        // as for a player, a blow that follows him passes
        passesUntil = Time.Now + Untouched;
        mind.Get<health>().LetBlowsPass(Untouched);
    }

    public override void End() => way = null;
}
