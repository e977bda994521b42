/*
 * Picks and plays one reaction for a reported hit. The reporting methods test the switches that
 * apply to them, pack the hit into a Blow and call React, which finds the side, calls a damage
 * state event and searches hitReactionInfoList; Play then applies chance and waiting times and
 * starts the action and events. Blocking runs beside this: setHitReactionBlockIDValue stores the
 * block's ID and may open a short window for a perfect block, and Play compares the hit's time
 * with lastTimeBlockActive to see whether it fell inside.
 */
namespace Qorvel;

/// <summary>How a character flinches and staggers, and what happens when it raises its block just in time.</summary>
/// <remarks>Passive: the character's health tells it of every hit. Of the reactions that fit, the one that needs the most damage is played.</remarks>
public class damageHitReactionSystem : Behaviour
{
    public enum hitDamageDirection { front, backward, right, left, anyDirection }

    /// <summary>A hit from farther round, in degrees, comes from the side, and from still farther from behind.</summary>
    const float Aside = 45, Behind = 135;

    public bool hitReactionsEnabled = true;
    public string defaultCategoryReaction = "Melee";
    public float probabilityToActivateReactionMultiplier = 1;
    public bool canChangeProbabilityMultiplierExternally = true;
    public bool ignoreMinWaitTimeToPlayHitReactionAgain;
    public bool ignoreMinAmountToReceiveDamage;
    /// <summary>
    /// Order matters: of two that fit with the same least damage the earlier wins, and so does the
    /// earliest enabled, strong enough entry with a requested ID.
    /// </summary>
    public List<hitReactionInfo> hitReactionInfoList = [];
    /// <summary>Events for light and heavy hits.</summary>
    public List<damageStateInfo> damageStateInfoList = [];
    public bool useMainEventOnHitReactionFound;
    public EventList mainEventOnHitReactionFound = new();
    public playerActionSystem mainPlayerActionSystem;
    public playerController playerControllerManager;
    public bool showDebugPrint;

    /// <summary>Ordinary hits cause reactions.</summary>
    public bool hitReactionActive;

    [RunTime] public bool damageReactionPaused;
    [RunTime] public bool ignoreParryActive;
    [RunTime] public string currentReactionCategory = "";
    /// <summary>That of the raised block; -1 without one.</summary>
    [RunTime] public int currentBlockID = -1;
    /// <summary>Whose hit was the last to cause a reaction, and what it cost.</summary>
    [RunTime] public SceneObject lastAttacker;
    [RunTime] public float lastDamage;

    float lastTimeBlockActive, lastTimeHitReaction, currentReactionDelayUntilNextReaction;
    hitReactionInfo perfectBlock;
    Routine perfectBlockCoroutine;

    /// <summary>A hit as the reactions see it.</summary>
    readonly record struct Blow(float Damage, SceneObject Attacker, float Whole = 0, bool IsBlocked = false, bool WhileBlocking = false,
        bool IsUnblockable = false, int Reaction = -1);

    /// <summary>Whoever lies on the ground flinches no more.</summary>
    bool Listens => hitReactionsEnabled && !damageReactionPaused && playerControllerManager is not { ragdollCurrentlyActive: true };

    protected override void OnStart()
    {
        mainPlayerActionSystem ??= Get<playerComponentsManager>()?.mainPlayerActionSystem;
        playerControllerManager ??= Get<playerController>();
    }

    public void checkDamageReceived(float damageReceived, Vector3 damagePosition, SceneObject attacker)
    {
        if (hitReactionActive) checkDamageReceivedTemporally(damageReceived, damagePosition, attacker);
    }

    /// <summary>Even while ordinary hits cause no reaction.</summary>
    public void checkDamageReceivedTemporally(float damageReceived, Vector3 damagePosition, SceneObject attacker)
    {
        if (Listens) React(new(damageReceived, attacker), damagePosition);
    }

    /// <summary>
    /// Not forced: this still needs hitReactionActive, so a caller that wants a reaction regardless
    /// raises the flag first, as activateReactionSystem can.
    /// </summary>
    public void checkReactionToTriggerExternally(float damageReceived, Vector3 damagePosition, SceneObject attacker) =>
        checkDamageReceived(damageReceived, damagePosition, attacker);

    /// <summary>
    /// WhileBlocking is set even if damageBlocked is false, so only reactions meant for a block can
    /// fit. The original damage travels along for the stamina cost.
    /// </summary>
    public void checkDamageBlocked(float damageReceived, float originalDamageAmountReceived, Vector3 damagePosition, bool damageBlocked, SceneObject attacker)
    {
        if (Listens && hitReactionActive)
            React(new(damageReceived, attacker, originalDamageAmountReceived, damageBlocked, WhileBlocking: true), damagePosition);
    }

    public void checkDamageReceivedUnblockable(float damageReceived, Vector3 damagePosition, SceneObject attacker)
    {
        if (Listens && hitReactionActive) React(new(damageReceived, attacker, IsUnblockable: true), damagePosition);
    }

    public void activateDamageReactionByID(float damageReceived, Vector3 damagePosition, SceneObject attacker, int damageReactionID)
    {
        // hitReactionActive is not asked here. With an ID of -1 the choice falls back to category
        // and side, as for an ordinary hit.
        if (Listens) React(new(damageReceived, attacker, Reaction: damageReactionID), damagePosition);
    }

    /// <summary>
    /// Calls the state event alone, with no reaction: 30 stopped by a shield is rated as 15.
    /// </summary>
    public void checkDamageStateTemporally(float damageReceived, bool damageBlockedByShieldSystem) =>
        CallState(damageBlockedByShieldSystem ? damageReceived / 2 : damageReceived);

    void React(Blow blow, Vector3 from)
    {
        var side = blow.Reaction == -1 ? SideOf(from, blow.Attacker) : hitDamageDirection.front;
        // Happens before the search, so the state event comes even if no reaction fits or is
        // played.
        CallState(blow.Damage);
        ChooseCategory();

        hitReactionInfo chosen = null;
        foreach (var reaction in hitReactionInfoList)
        {
            // The comparison starts from -1, so a reaction that needs 0 can be chosen too. With a
            // hit of 30 and reactions needing 10, 25 and 50, the 10 is taken, the 25 replaces it
            // and the 50 is out of reach.
            if (!reaction.reactionEnabled || reaction.minAmountToReceiveDamage <= (chosen?.minAmountToReceiveDamage ?? -1)
                || !IsStrongEnough(blow, reaction)) continue;

            // An ID skips category, side and block, but not the enabled switch or the least damage
            // tested above.
            if (blow.Reaction >= 0 ? chosen is null && reaction.damageReactionID == blow.Reaction : Fits(reaction, blow, side)) chosen = reaction;
        }
        // If chance or a waiting time refuses this one, no weaker reaction is tried instead.
        if (chosen is not null) Play(chosen, blow);
    }

    void ChooseCategory()
    {
        if (string.IsNullOrEmpty(currentReactionCategory)) currentReactionCategory = defaultCategoryReaction;
    }

    hitDamageDirection SideOf(Vector3 from, SceneObject attacker)
    {
        // In a 2.5D world only front and back exist, judged by where the attacker stands and not
        // by where the hit landed; with no attacker it counts as front.
        if (playerControllerManager is { } controller && controller.isPlayerMovingOn2_5dWorld())
            return attacker == null || isFacingToAttacker(attacker.Transform.Position) ? hitDamageDirection.front : hitDamageDirection.backward;

        // Signed around the up axis: 30 is front, 90 right, -90 left, and 160 or -160 backward.
        float angle = Vector3.SignedAngle(Transform.Forward, from - Transform.Position, Transform.Up);
        return MathF.Abs(angle) switch
        {
            > Behind => hitDamageDirection.backward,
            > Aside and < Behind => angle >= 0 ? hitDamageDirection.right : hitDamageDirection.left,
            _ => hitDamageDirection.front,
        };
    }

    public bool isFacingToAttacker(Vector3 attackerPosition) => Vector3.Dot(attackerPosition - Transform.Position, Transform.Forward) > 0;

    bool Fits(hitReactionInfo reaction, Blow blow, hitDamageDirection side) =>
        reaction.reactionCategory == currentReactionCategory && reaction.reactionOnBlock == blow.WhileBlocking
            && (!reaction.reactionOnBlock || reaction.blockID == currentBlockID)
        && (reaction.damageDirection == hitDamageDirection.anyDirection || reaction.damageDirection == side);

    /// <summary>
    /// A blocked hit may arrive with 0 damage and would otherwise fall short of the least amount,
    /// so a hit that was blocked or cost nothing while blocking is strong enough whatever the
    /// reaction asks.
    /// </summary>
    bool IsStrongEnough(Blow blow, hitReactionInfo reaction) =>
        blow.Damage >= reaction.minAmountToReceiveDamage || ignoreMinAmountToReceiveDamage || blow.WhileBlocking && (blow.IsBlocked || blow.Damage == 0);

    void CallState(float damage)
    {
        // Both ends belong to the range and the first match wins: with 0 to 20 listed before 20 to
        // 50, a hit of 20 calls the first. A hit of 0 goes straight to the default.
        var state = damage > 0 ? damageStateInfoList.Find(s => s.damageStateEnabled && damage >= s.damageStateRange.X && damage <= s.damageStateRange.Y) : null;
        state ??= damageStateInfoList.Find(s => s.damageStateEnabled && s.useAsDefaultState);
        if (state is null) return;

        Log.If(showDebugPrint, state.Name);
        state.eventOnDamageState.Call();
    }

    void Play(hitReactionInfo reaction, Blow blow)
    {
        // Drawn first, so a lost draw leaves the waiting times as they were.
        if (reaction.useProbabilityToActivateReaction && !Drawn(reaction.probabilityToActivateReaction * probabilityToActivateReactionMultiplier)) return;

        if (!reaction.ignoreReactionDelayFromPreviousReaction)
        {
            // After a reaction at 10 that set a delay of 2, hits before 12 are dropped. A reaction
            // that ignores the delay skips this block whole and so leaves its length unchanged.
            if (Time.Now < lastTimeHitReaction + currentReactionDelayUntilNextReaction)
            {
                Log.If(showDebugPrint, "\n reaction delay from previous reaction is active, disabling reaction activation \n");
                return;
            }
            currentReactionDelayUntilNextReaction = reaction.setReactionDelayUntilNextReaction ? reaction.reactionDelayUntilNextReaction : 0;
        }
        lastTimeHitReaction = Time.Now;
        // 0 for a reaction that has never been played
        if (!ignoreMinWaitTimeToPlayHitReactionAgain && reaction.lastTimeHitReaction > 0
            && Time.Now <= reaction.lastTimeHitReaction + reaction.minWaitTimeToPlayHitReactionAgain) return;

        // From here the reaction counts as played. Its own wait includes the last instant, so
        // unless waits are ignored even a wait of 0 lets only one of two hits at the same moment
        // through.
        reaction.lastTimeHitReaction = Time.Now;
        (lastAttacker, lastDamage) = (blow.Attacker, blow.Damage);
        // With the block raised at 20 and a limit of 0.5, a hit at 20.3 can be perfect and one at
        // 20.5 is an ordinary blocked hit. The limit is that of the reaction chosen for the hit.
        bool perfect = !reaction.activateHitReactionOnPerfectBlock && !blow.IsUnblockable && reaction is { reactionOnBlock: true, canUsePerfectBlock: true }
            && lastTimeBlockActive != 0 && Time.Now < lastTimeBlockActive + reaction.maxTimeToPerfectBlock;
        Log.If(showDebugPrint, $"{reaction.Name} {blow.Damage} {Name} {perfect}");

        if (!perfect && useMainEventOnHitReactionFound) mainEventOnHitReactionFound.Call();
        // Stopping comes before starting; the other way round the new action would be stopped as
        // well.
        if (reaction.stopPreviousActionIfActive) mainPlayerActionSystem?.stopAllActions();
        if (reaction.playHitAction) mainPlayerActionSystem?.activateCustomAction(perfect ? reaction.hitActionNameOnPerfectBlock : reaction.hitActionName);
        // A hit stopped entirely is charged by its original damage: 40 cut to 0 at a multiplier of
        // 0.5 costs 20, but if 10 came through it costs 5.
        if (reaction.useStaminaOnBlock) reaction.eventToUseStamina.Call(reaction.staminaToUseMultiplier * (blow.Damage == 0 ? blow.Whole : blow.Damage));
        if (!perfect)
        {
            reaction.eventOnHit.Call();
            return;
        }
        reaction.eventOnHitReactionOnPerfectBlock.Call();
        SendParry(reaction, blow.Attacker);
    }

    void SendParry(hitReactionInfo reaction, SceneObject attacker)
    {
        if (!reaction.useRemoteEvent || attacker == null) return;
        if (reaction.checkObjectsToUseRemoteEventsOnDamage && !Layers.Has(reaction.layerToUseRemoteEventsOnDamage, attacker.Layer)) return;

        Qorvel_Utils.activateRemoteEvents(reaction.remoteEventNameList, attacker);
        if (!ignoreParryActive && reaction.useRemoteEventToEnableParryInteraction)
            Qorvel_Utils.activateRemoteEvents(reaction.remoteEventToEnableParryInteractionNameList, attacker);
    }

    /// <summary>A block was raised, or with -1 lowered.</summary>
    public void setHitReactionBlockIDValue(int newBlockID)
    {
        // The search below compares categories, so an empty one must be filled first.
        ChooseCategory();
        currentBlockID = newBlockID;
        lastTimeBlockActive = 0;
        // An old routine must not close the window that may open below.
        StopRoutine(ref perfectBlockCoroutine);
        if (newBlockID == -1)
        {
            // Null once the time has run out, so the event comes here only if the window was still
            // open.
            perfectBlock?.eventOnDisablePerfectBlock.Call();
            perfectBlock = null;
            return;
        }

        // The draw comes last in the condition, so a reaction that otherwise fits gets its own,
        // and the first to win opens the window.
        perfectBlock = hitReactionInfoList.Find(reaction =>
            reaction is { reactionOnBlock: true, canUsePerfectBlock: true } && reaction.reactionCategory == currentReactionCategory
                && reaction.blockID == newBlockID && Drawn(reaction.probabilityForPerfectBlock));
        if (perfectBlock is null) return;

        lastTimeBlockActive = Time.Now;
        StartRoutine(ref perfectBlockCoroutine, WaitForBlow());
    }

    IEnumerator<Wait> WaitForBlow()
    {
        perfectBlock.eventOnEnablePerfectBlock.Call();
        yield return Wait.Seconds(perfectBlock.maxTimeToPerfectBlock);
        // lastTimeBlockActive is left alone; Play compares it with the clock, so the chance for a
        // perfect block is over all the same.
        perfectBlock?.eventOnDisablePerfectBlock.Call();
        perfectBlock = null;
    }

    static bool Drawn(float percent) => Chance.Range(0, 100) < percent;

    public void setCurrentReactionCategory(string newCategory) => currentReactionCategory = newCategory;
    public void setHitReactionsEnabledState(bool state) => hitReactionsEnabled = state;
    public void setHitReactionActiveState(bool state) => hitReactionActive = state;
    public bool getHitReactionActiveState() => hitReactionActive;
    public void setDamageReactionPausedState(bool state) => damageReactionPaused = state;
    public bool isDamageReactionPaused() => damageReactionPaused;
    public void setIgnoreParryActiveState(bool state) => ignoreParryActive = state;

    public void setNewProbabilityToActivateReactionMultiplierValue(float newValue)
    {
        if (canChangeProbabilityMultiplierExternally) probabilityToActivateReactionMultiplier = newValue;
    }

    public class hitReactionInfo
    {
        public string Name;
        public bool reactionEnabled = true;
        /// <summary>By which an attack can ask for it.</summary>
        public int damageReactionID = -1;
        public string reactionCategory = "";
        public float minAmountToReceiveDamage;
        public hitDamageDirection damageDirection;
        public bool useProbabilityToActivateReaction = true;
        /// <summary>In percent.</summary>
        public float probabilityToActivateReaction = 100;
        public float minWaitTimeToPlayHitReactionAgain;
        public bool setReactionDelayUntilNextReaction;
        public float reactionDelayUntilNextReaction;
        public bool ignoreReactionDelayFromPreviousReaction;

        public bool playHitAction;
        public string hitActionName = "";
        public string hitActionNameOnPerfectBlock = "";
        public bool stopPreviousActionIfActive;
        public EventList eventOnHit = new();

        public bool reactionOnBlock;
        public int blockID;
        public bool useStaminaOnBlock;
        public float staminaToUseMultiplier = 1;
        public EventList<float> eventToUseStamina = new();

        /// <summary>Seconds after raising the block in which a hit is turned against its attacker.</summary>
        public float maxTimeToPerfectBlock = .5f;
        public bool canUsePerfectBlock;
        /// <summary>
        /// Plays the ordinary hit even within the window, as Play then does not count the block as
        /// perfect.
        /// </summary>
        public bool activateHitReactionOnPerfectBlock;
        public float probabilityForPerfectBlock = 100;
        public EventList eventOnEnablePerfectBlock = new();
        public EventList eventOnDisablePerfectBlock = new();
        public EventList eventOnHitReactionOnPerfectBlock = new();
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
        public bool useRemoteEventToEnableParryInteraction;
        public List<string> remoteEventToEnableParryInteractionNameList = [];
        public bool checkObjectsToUseRemoteEventsOnDamage;
        public int layerToUseRemoteEventsOnDamage;

        /// <summary>
        /// Written by Play and kept in each entry, so one reaction's own wait does not hold back
        /// another.
        /// </summary>
        [RunTime] public float lastTimeHitReaction;
    }

    /// <summary>Happens at hits of so much damage.</summary>
    public class damageStateInfo
    {
        public string Name;
        public bool damageStateEnabled = true;
        /// <summary>Least and most.</summary>
        public Vector2 damageStateRange;
        /// <summary>When no other fits.</summary>
        public bool useAsDefaultState;
        public EventList eventOnDamageState = new();
    }
}
