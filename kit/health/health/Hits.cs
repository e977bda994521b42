/*
 * Decides in Receive what a blow does to the health. CanBeHurtBy comes first, then blocking, the
 * check for repeats, the shield, the damage type, the weak spot and the general multiplier;
 * several of these can end the blow. What is left is capped at the health and taken off. Unless he
 * was dead before, ShowHit then tells the listeners, and Die or React follows. Particles need
 * PrepareEffects to have run, and ForgetOldHits must run regularly or the same thing can't hurt
 * again.
 */
namespace Qorvel;

/// <summary>One hit, from the blow to what is left of it for the health.</summary>
public partial class health
{
    /// <summary>Hits by the same thing within so many seconds count once.</summary>
    const float HitWindow = .3f;

    /// <summary>
    /// Damage is multiplied only while this and the active flag are both set. While this is off,
    /// setGeneralDamageMultiplerActiveState changes nothing.
    /// </summary>
    public bool generalDamageMultiplerEnabled = true;
    public bool generalDamageMultiplerActive;
    public float generalDamageMultiplier = 1;

    public bool useEventOnDamageEnabled = true;
    public EventList eventOnDamage = new();
    public bool useEventOnDamageWithAmount;
    public EventList<float> eventOnDamageWithAmount = new();
    public bool useEventOnDamageWithAttacker;
    public EventList<SceneObject> eventOnDamageWithAttacker = new();
    public bool useExtraDamageFunctions;
    public List<damageFunctionInfo> extraDamageFunctionList = [];

    public bool useDamageHitReaction;
    public damageHitReactionSystem mainDamageHitReactionSystem;
    /// <summary>Shows the numbers.</summary>
    public damageInScreen damageInScreenManager;
    /// <summary>Particles that fly at every hit.</summary>
    public SceneObject damagePrefab;
    /// <summary>Weak spots wear the armour on them.</summary>
    public bool sendInfoToCharacterCustomizationOnDamageEnabled;
    public inventoryCharacterCustomizationSystem mainInventoryCharacterCustomizationSystem;
    public bool receiveDamageEvenDead;

    [RunTime] public float lastDamageTime;
    /// <summary>For whoever hears of a hit and asks where it was.</summary>
    [RunTime] public Damage lastBlow;
    [RunTime] public float originalGeneralDamageMultiplier = 1;

    /// <summary>What has hit within the last moments, the longest ago first. A bullet that is fired again counts anew.</summary>
    readonly List<(SceneObject By, float At)> recentHits = [];
    /// <summary>
    /// One copy made by PrepareEffects and played anew at each hit; null if there is no prefab.
    /// </summary>
    Particles damageEffect;
    /// <summary>
    /// Raised while listeners hear of a blow that leaves no health, so that harm they cause in
    /// return is refused by CanBeHurtBy and can't start a second death inside the first.
    /// </summary>
    bool dying;

    public override void Receive(in Damage blow)
    {
        if (!CanBeHurtBy(blow))
        {
            NoticeHitWhileInvincible(blow.Attacker);
            return;
        }

        float damage = blow.Amount;
        bool blocked = false;
        // A killing blow can't be blocked. This remembers that the guard met the blow even if part
        // of it gets through, since the reaction then differs.
        bool met = blockDamageActive && !blow.Kills && IsMet(blow);
        if (met && BlocksWhole(blow, ref damage, ref blocked)) return;

        // Kept from before the blow, as Die may run further down. With receiveDamageEvenDead a
        // dead body still loses health, but sets off no events, reaction or second death.
        bool afterDeath = dead;
        // Asked after the block, so a blow that was blocked whole isn't noted as a hit. A killing
        // blow skips both the check for repeats and the one for driving.
        if (!blow.Kills && (IsRepeated(blow) || driving && !drivingRemotely && !ignoreIfCharacterDrivingOnDamageReceiver)) return;

        if (!blow.IgnoresShield && HasShield)
        {
            // Read before the shield takes the blow, because the rest is worked out from it: a
            // shield of 30 that a blow of 50 empties lets 20 through. If any shield remains, the
            // blow ends there.
            float shield = mainShieldSystem.shieldAmount;
            if (mainShieldSystem.receiveDamage(damage, blow.Attacker))
            {
                if (mainShieldSystem.shieldAmount > 0)
                {
                    if (!afterDeath) ShowShieldHit(blow, damage, met);
                    return;
                }
                damage -= shield;
                Log.If(showDamageReceivedDebugInfo, $"the damage received has been higher {damage} than the remaining shield amount {shield}");
            }
        }

        bool reacts = true;
        // Can change the damage, forbid the reaction, or end the blow by returning false. Killing
        // blows don't ask it, so no resistance to a type saves from them.
        if (useDamageTypeCheck && !blow.Kills && !ApplyType(blow.Type, blocked, ref damage, ref reacts)) return;

        bool critical = false, kills = blow.Kills;
        var spot = HasWeakSpots && blow.SearchesWeakSpot ? ApplyWeakSpot(blow, ref damage, ref critical, ref kills) : null;
        if (generalDamageMultiplerEnabled && generalDamageMultiplerActive) damage *= generalDamageMultiplier;
        // Taking no more than there is keeps the health from falling below 0: a blow of 30 doubled
        // to 60 takes 40 from a health of 40. The listeners hear of 40 too.
        damage = kills ? healthAmount : MathF.Min(damage, healthAmount);
        Log.If(showDamageReceivedDebugInfo, $"{damage} of final damage by {blow.Attacker?.Name}");

        healthAmount -= damage;
        // Promises made to pickups are dropped by a hit, so the room for healing is counted from
        // the new health.
        auxHealthAmount = healthAmount;
        updateSlider(healthAmount);
        if (!afterDeath)
        {
            checkEventOnHealthValueList(receivingDamage: true);
            dying = healthAmount <= 0;
            ShowHit(blow, damage, critical);
            dying = false;
            // whoever heard of the hit may have saved it
            if (healthAmount <= 0) Die(blow);
            else React(blow, damage, reacts, met);
        }
        // Comes after death or reaction, and for a body that was already dead too.
        CallWeakSpot(spot);
        if (!afterDeath) WakeFromSedation();
    }

    /// <summary>
    /// A blow of amount 0 counts if it has a type other than -1 or kills. Running harm over time
    /// lifts invincibility for other blows as well, not just for its own.
    /// </summary>
    bool CanBeHurtBy(in Damage blow) =>
        !dying && (!invincible || receivingDamageOverTimeActive) && (!dead || receiveDamageEvenDead) && (blow.Amount > 0 || blow.Type != -1 || blow.Kills);

    /// <summary>
    /// Also notes the blow when it is new, so it must be asked once per blow: a second question
    /// would call the same blow a repeat. Constant harm and blows without a projectile are neither
    /// checked nor noted.
    /// </summary>
    bool IsRepeated(in Damage blow)
    {
        if (blow.IsConstant || blow.Projectile == null) return false;
        foreach (var (by, _) in recentHits)
            if (by == blow.Projectile) return true;

        recentHits.Add((blow.Projectile, Time.Now));
        return false;
    }

    /// <summary>
    /// IsRepeated compares no times, so the window ends only when this runs. New hits go to the end
    /// of the list, so looking at the front is enough. A hit noted at second 10 is dropped after
    /// 10.3; repeats in between don't prolong it.
    /// </summary>
    void ForgetOldHits()
    {
        while (recentHits.Count > 0 && Time.Now > recentHits[0].At + HitWindow) recentHits.RemoveAt(0);
    }

    void ShowHit(in Damage blow, float damage, bool critical)
    {
        // Must come first: it sets lastBlow, which listeners to the events below may ask for.
        ShowNumber(blow, damage, critical);
        if (useEventOnDamageEnabled) eventOnDamage.Call();
        if (useEventOnDamageWithAttacker) eventOnDamageWithAttacker.Call(blow.Attacker);
        if (useEventOnDamageWithAmount) eventOnDamageWithAmount.Call(damage);

        if (damageEffect == null) return;

        damageEffect.Transform.Position = blow.Position;
        // A zero direction gives nothing to look along, so the particles keep their last rotation.
        if (blow.Direction != Vector3.Zero) damageEffect.Transform.Rotation = Quaternion.Look(blow.Direction, Vector3.Up);
        damageEffect.Play();
    }

    /// <summary>
    /// Stands in for ShowHit and React when the shield held: the health is unchanged, and the
    /// shield's events are called instead of those for damage.
    /// </summary>
    void ShowShieldHit(in Damage blow, float damage, bool met)
    {
        ShowNumber(blow, damage, critical: false);
        if (useEventOnDamageShield)
        {
            eventOnDamageShield.Call();
            if (useEventOnDamageShieldWithAttacker) eventOnDamageShieldWithAttacker.Call(blow.Attacker);
        }
        if (useDamageHitReaction && !met && mainDamageHitReactionSystem is { } reactions)
        {
            // Without a set reaction, the shield lets through only the temporal one, and a guarded
            // blow gets none.
            if (blow.Reaction >= 0) reactions.activateDamageReactionByID(damage, blow.Position, blow.Attacker, blow.Reaction);
            else if (blow.Reaction == -1 && blow.ReactsTemporally) reactions.checkDamageStateTemporally(blow.Amount, true);
        }
        WakeFromSedation();
    }

    void ShowNumber(in Damage blow, float damage, bool critical)
    {
        lastBlow = blow;
        if (!blow.HidesNumber && damage > 0) damageInScreenManager?.showScreenInfo(damage, true, blow.Direction, healthAmount, critical ? 1 : 0);
        // Also restarts the wait in Regenerate, so a hit on the shield alone holds up healing too.
        lastDamageTime = Time.Now;
    }

    void React(in Damage blow, float damage, bool reacts, bool met)
    {
        if (advancedSettings is { haveRagdoll: true, activateRagdollOnDamageReceived: true } && damage >= advancedSettings.minDamageToEnableRagdoll)
            advancedSettings.ragdollEvent.Call();
        // The threshold is an upper limit: a function set to 50 is called at a hit of 30 but not
        // at one of 60. Several can be called by one hit.
        if (useExtraDamageFunctions)
            foreach (var function in extraDamageFunctionList)
                if (function.damageRecived >= damage) function.damageFunctionCall.Call();

        // A guarded blow ends here with its own event. The ragdoll and the extra functions above
        // have still had their turn.
        if (met)
        {
            if (useEventsOnDamageBlocked) eventOnDamageBlocked.Call(damage);
            return;
        }
        if (!reacts || !useDamageHitReaction || mainDamageHitReactionSystem is not { } reactions) return;

        // From 0 up, the number picks one reaction; -1 leaves the choice to the reaction system;
        // anything lower gives none.
        if (blow.Reaction >= 0) reactions.activateDamageReactionByID(damage, blow.Position, blow.Attacker, blow.Reaction);
        else if (blow.Reaction == -1 && blow.ReactsTemporally)
        {
            reactions.checkDamageReceivedTemporally(damage, blow.Position, blow.Attacker);
            // Gets the amount the blow came with, while the call before it gets the damage after
            // shield, multipliers and cap.
            reactions.checkDamageStateTemporally(blow.Amount, false);
        }
        else if (blow.Reaction == -1) reactions.checkDamageReceived(damage, blow.Position, blow.Attacker);
    }

    void PrepareEffects()
    {
        scorchMarkPrefab?.Active = false;
        if (damagePrefab == null) return;

        var copy = damagePrefab.Clone(Transform.Position, Transform.Rotation);
        // As a child, the effect stays with the character between hits; ShowHit moves it to the
        // place of each blow.
        copy.Transform.SetParent(Transform);
        damageEffect = copy.GetBelow<Particles>();
    }

    public float getLastDamageTime() => lastDamageTime;
    public void setUseEventOnDamageEnabledState(bool state) => useEventOnDamageEnabled = state;
    public void setGeneralDamageMultiplierValue(float newValue) => generalDamageMultiplier = newValue;
    public void setOriginalDamageMultiplierValue() => generalDamageMultiplier = originalGeneralDamageMultiplier;

    public void setGeneralDamageMultiplerActiveState(bool state)
    {
        if (generalDamageMultiplerEnabled) generalDamageMultiplerActive = state;
    }

    public override void setHitReactionBlockIDValue(int newBlockID) => mainDamageHitReactionSystem?.setHitReactionBlockIDValue(newBlockID);

    public override void setIgnoreParryActiveState(bool state)
    {
        if (mainDamageHitReactionSystem != null) mainDamageHitReactionSystem.ignoreParryActive = state;
    }

    public override void setDamageReactionPausedState(bool state)
    {
        if (mainDamageHitReactionSystem != null) mainDamageHitReactionSystem.damageReactionPaused = state;
    }

    /// <summary>
    /// Without a reaction system the answer is false, and setting the state does nothing, so
    /// callers needn't check for one.
    /// </summary>
    public bool isDamageReactionPaused() => mainDamageHitReactionSystem?.damageReactionPaused ?? false;

    /// <summary>Happens at hits up to so much damage.</summary>
    public class damageFunctionInfo
    {
        public string Name;
        public EventList damageFunctionCall = new();
        public float damageRecived;
    }
}
