namespace HollowHunt;

/// <summary>How somebody's body answers a blow: by where it comes from, and for as long as it was hard.</summary>
public class Answer : Behaviour
{
    /// <summary>Degrees from which on a blow comes from the side, and from behind.</summary>
    const float Aside = 50, Behind = 120;

    /// <summary>Seconds for which a blow holds him: at the least, for each point of damage, and at the most.</summary>
    const float Least = .3f, ForEach = .014f, Most = .8f;

    /// <summary>Seconds for which his own blow leaves him open when it was caught, turned aside, or when his guard is broken.</summary>
    const float Caught = .55f, TurnedAside = .95f, Open = .9f;

    /// <summary>Seconds on his feet again in which blows still pass him.</summary>
    public const float Untouched = .5f;

    /// <summary>Seconds for which blows that follow each other can hold him, for which further ones only shake him, and after which they can again.</summary>
    const float InARow = 1.1f, Shaken = .16f, Breath = .7f;

    /// <summary>
    /// Damage that raised arms or a shield catch before they are beaten down, and how much of it they recover in a second
    /// after so long a rest. Each blow counts for something, and a heavy one for more than it is.
    /// </summary>
    const float Firm = 60, Recovers = 14, Rest = 1.2f, Tires = 10, Heavy = 30, Harder = 1.25f;

    /// <summary>Seconds after raising his arms in which he turns a blow aside, and for which they were down before.</summary>
    public const float Moment = .22f;
    const float Down = .35f;

    public const string ThrownBack = "Thrown back";

    /// <summary>Happen before he answers, so that whoever hears of it can change how long he is held.</summary>
    public EventList eventOnStruck = new(), eventOnCaught = new();

    /// <summary>Seconds for which the next blow holds him at the most; 0 for the usual time.</summary>
    [RunTime] public float braced;
    /// <summary>Damage below which a blow only hurts him: he goes on with what he does.</summary>
    [RunTime] public float goesOnBelow;
    /// <summary>He is being told how one defends himself: until then, whoever fights him waits.</summary>
    [RunTime] public float learnsUntil;

    /// <summary>A blow keeps him from doing anything.</summary>
    public bool IsHeld => Time.Now < reelsUntil;

    damageHitReactionSystem reactions;
    playerActionSystem actions;
    playerComponentsManager hub;
    Animator body;
    damageHitReactionSystem.hitReactionInfo parry;
    float spent, spentAt, raisedAt, loweredAt, heldFrom, heldUntil, reelsUntil, usual;
    bool raised, whole;
    Routine held;

    protected override void OnStart()
    {
        hub = Get<playerComponentsManager>();
        reactions = Get<damageHitReactionSystem>();
        actions = Get<playerActionSystem>();
        body = Get<Animator>();
        parry = reactions.hitReactionInfoList.Find(reaction => reaction.Name == ThrownBack);
    }

    protected override void OnFrame()
    {
        if (Time.Now > spentAt + Rest) spent = MathF.Max(spent - Recovers * Time.FrameTime, 0);
        NoticeBlock();
    }

    /// <summary>A key that is held, or pressed all the time, turns nothing aside.</summary>
    void NoticeBlock()
    {
        bool up = reactions.currentBlockID != -1;
        if (up != raised)
        {
            raised = up;
            if (up) raisedAt = Time.Now;
            else loweredAt = Time.Now;
        }
        parry.canUsePerfectBlock = up ? parry.canUsePerfectBlock && Time.Now < raisedAt + Moment : loweredAt == 0 || Time.Now > loweredAt + Down;
        CatchWhole(up && parry.canUsePerfectBlock);
    }

    /// <summary>What is turned aside does no harm, whatever he does it with.</summary>
    void CatchWhole(bool state)
    {
        if (whole == state) return;

        whole = state;
        var life = Get<health>();
        if (state) usual = life.blockDamageProtectionAmount;
        life.setBlockDamageProtectionAmount(state ? 1 : usual);
    }

    /// <param name="facing">What he does when he faces it.</param>
    public void Give(string facing)
    {
        eventOnStruck.Call();
        if (reactions.lastDamage < goesOnBelow) return;

        var struckFrom = reactions.lastAttacker == null ? Transform.Forward
            : (reactions.lastAttacker.Transform.Position - Transform.Position).OnPlane(Transform.Up);
        float angle = Vector3.SignedAngle(Transform.Forward, struckFrom, Transform.Up);
        bool falls = facing == Clips.KnockedBack.Name || facing == Clips.KnockedRound.Name;
        string answer = MathF.Abs(angle) switch
        {
            > Behind => "Stagger Forward",
            > Aside when !falls => (angle > 0 ? Clips.HitFromRight : Clips.HitFromLeft).Name,
            _ => facing,
        };
        falls &= answer == facing;

        float seconds = Math.Clamp(Least + ForEach * reactions.lastDamage, Least, Most);
        if (braced > 0) seconds = MathF.Min(seconds, braced);
        else if (!falls) seconds = MathF.Min(seconds, LeftInARow(seconds));
        braced = 0;
        if (falls)
        {
            seconds = Actions.Of(SceneObject, answer).animationDuration;
            Get<health>().LetBlowsPass(seconds + Untouched);
            if (hub.mainPlayerCamera is { fullBodyAwarenessActive: true }) StartRoutine(LookBack(Transform.Forward, seconds));
        }
        Suffer(answer, seconds);
    }

    /// <summary>Whoever sees through his own eyes has those before him again who were there, as he gets up.</summary>
    IEnumerator<Wait> LookBack(Vector3 ahead, float seconds)
    {
        const float Turns = .6f;

        yield return Wait.Seconds(seconds - Turns);
        for (float left = Turns; left > 0; left -= Time.FrameTime)
        {
            float off = Vector3.SignedAngle(Transform.Forward, ahead.OnPlane(Transform.Up), Transform.Up);
            Transform.Rotation = Quaternion.About(Transform.Up, off * MathF.Min(1, Time.FrameTime / left)) * Transform.Rotation;
            yield return Wait.Frame;
        }
    }

    /// <summary>However many strike him, he gets a chance to do something about it.</summary>
    float LeftInARow(float seconds)
    {
        float end = heldFrom + InARow;
        if (Time.Now > heldUntil + (heldUntil == end ? Breath : .1f)) end = (heldFrom = Time.Now) + InARow;
        bool isLong = Time.Now + MathF.Max(seconds, Shaken) > end;
        heldUntil = isLong ? end : Time.Now + seconds;
        return isLong ? MathF.Max(end - Time.Now, Shaken) : seconds;
    }

    /// <summary>Can do nothing else until it is over, whatever he presses.</summary>
    void Suffer(string action, float seconds)
    {
        StopStriking();
        reelsUntil = Time.Now + seconds;
        Actions.Of(SceneObject, action).animationDuration = seconds;
        actions.setActivateCustomActionsPausedState(false);
        actions.activateCustomAction(action);
        StartRoutine(ref held, Hold(action, seconds));
    }

    void StopStriking()
    {
        Get<closeCombatSystem>()?.disableCurrentAttackInProcess();
        hub.mainGrabbedObjectMeleeAttackSystem?.disableCurrentAttackInProcess();
    }

    IEnumerator<Wait> Hold(string action, float seconds)
    {
        var (fists, blades) = (Get<closeCombatSystem>(), hub.mainGrabbedObjectMeleeAttackSystem);
        fists?.disableMeleeAttackInputPausedStateWithDuration(seconds);
        fists?.disableBlockInputPausedStateWithDuration(seconds);
        blades?.disableMeleeAttackInputPausedStateWithDuration(seconds);
        blades?.disableBlockInputPausedStateWithDuration(seconds);
        foreach (var brain in SceneObject.GetAll<AICombatBrain>()) brain.pauseAttackDuringXTime(seconds);
        yield return Wait.Seconds(seconds);
        yield return Wait.Frame;

        // the rest of the movement would only hold his feet
        int layer = body.LayerIndex(Fighting.Layer);
        if (layer >= 0 && body.CurrentState(layer).Is(action) && body.NextState(layer).Name is null) body.CrossFade(Fighting.AtEase, .2f);
        // whoever has pressed too early is covered now
        if (hub.mainPlayerInputManager is not { } keys) yield break;

        if (fists is { currentPlayerMode: true, blockActive: false }
            && keys.isKeyboardButtonPressed(fists.mainMeleeCombatAxesInputName, fists.mainMeleeCombatBlockInputName)) fists.inputSetBlockState(true);
        if (blades is { carryingObject: true, blockActive: false }
            && keys.isKeyboardButtonPressed(blades.mainMeleeCombatAxesInputName, blades.mainMeleeCombatBlockInputName)) blades.inputActivateBlock();
    }

    /// <summary>Raised arms have caught it. That costs him something, and whoever has struck more.</summary>
    public void Jolt()
    {
        if (spent >= Firm)
        {
            BeBeatenDown();
            return;
        }
        if (body.LayerIndex("Meanwhile") is var arms and >= 0
            && Array.Find(Fighting.Blocks, block => body.CurrentState(arms).Is(block.Name) || body.NextState(arms).Is(block.Name)) is { } block)
            body.CrossFade($"{block.Name} Struck", .04f);

        foreach (var one in (SceneObject[])[SceneObject, reactions.lastAttacker]) Stillness.Hold(one, Stillness.Light);
        reactions.lastAttacker?.Get<Answer>()?.Recoil();
        eventOnCaught.Call();
    }

    /// <summary>What he has struck at holds out.</summary>
    void Recoil()
    {
        StopStriking();
        actions.activateCustomAction("Flinch");
        StartRoutine(ref held, Hold("Flinch", Caught));
    }

    /// <param name="damage">What came through his guard.</param>
    public void Spend(float damage)
    {
        float through = 1 - Get<health>().blockDamageProtectionAmount;
        float whole = through > .01f ? damage / through : damage;
        spent += MathF.Max(whole >= Heavy ? whole * Harder : whole, Tires);
        spentAt = Time.Now;
    }

    /// <summary>No guard holds out for ever, shields neither.</summary>
    void BeBeatenDown()
    {
        spent = 0;
        Get<closeCombatSystem>()?.disableBlockStateInProcess();
        hub.mainGrabbedObjectMeleeAttackSystem?.disableBlockStateInProcess();
        Suffer(Clips.HitHigh.Name, LeftInARow(Open));
    }

    /// <summary>He has turned a blow aside at the right moment.</summary>
    public void TurnAside()
    {
        spent = 0;
        Stillness.Hold(SceneObject, Stillness.Parried);
    }

    /// <summary>Somebody has turned his blow aside.</summary>
    public void BeTurnedAside()
    {
        Stillness.Hold(SceneObject, Stillness.Parried);
        Suffer(Clips.HitHigh.Name, TurnedAside);
    }
}
