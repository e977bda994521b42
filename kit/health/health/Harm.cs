/*
 * Turns harm that has no outside attacker into Damage values and hands them to Receive, which
 * decides what is left of them. The public methods differ mainly in the flags they set on the
 * value that OwnHarm builds. Impacts must first pass a pause and a least speed. Harm over time
 * runs in the routine Suffer, which keeps receivingDamageOverTimeActive raised as it runs;
 * CanBeHurtBy reads that flag, so it also decides whether invincibility holds.
 */
namespace Qorvel;

/// <summary>Harm that comes without an attacker: falls, hunger, cold, commands.</summary>
public partial class health
{
    const float ChestHeight = 1.5f;

    public bool receiveDamageFromCollisionsEnabled;
    public float minTimeToReceiveDamageOnImpact;
    public float minVelocityToReceiveDamageOnImpact;
    public float receiveDamageOnImpactMultiplier;

    [RunTime] public float lastTimeDamageOnImpact;
    [RunTime] public bool receivingDamageOverTimeActive;

    Routine damageOverTimeCoroutine;

    public void takeHealth(float damageAmount) => Receive(OwnHarm(damageAmount));
    public void TakeDamage(float damage) => takeHealth(damage);
    public void takeConstantDamage(float damageAmount) => Receive(OwnHarm(damageAmount) with { IsConstant = true, IgnoresShield = false });
    public void takeConstantDamageWithoutShield(float damageAmount) => Receive(OwnHarm(damageAmount) with { IsConstant = true });

    /// <summary>
    /// Puts the old pause back instead of simply ending it, so a pause that someone else had set
    /// outlives this call.
    /// </summary>
    public void takeHealthWithoutDamageReaction(float damageAmount)
    {
        bool paused = isDamageReactionPaused();
        setDamageReactionPausedState(true);
        takeHealth(damageAmount);
        setDamageReactionPausedState(paused);
    }

    /// <summary>Hits one of the weak spots.</summary>
    public void damageSpot(int elementIndex, float damageAmount)
    {
        if (elementIndex < 0 || elementIndex >= advancedSettings.weakSpots.Count) return;

        Receive(OwnHarm(damageAmount) with
        {
            Position = PlaceOf(advancedSettings.weakSpots[elementIndex]), SearchesWeakSpot = true, IgnoresShield = false, CanBeBlocked = true
        });
    }

    /// <summary>
    /// The amount can be 0 because Kills alone gets past CanBeHurtBy, and Receive then takes all
    /// the health that is left. Invincibility still turns it away.
    /// </summary>
    public void killCharacter() => Receive(OwnHarm(0) with { Kills = true });
    public void killByButton() => killCharacter();

    public void killByButtonWithoutRagdollForce()
    {
        if (ragdollManager != null) ragdollManager.applyForceOnRagdollActive = false;
        killByButton();
        if (ragdollManager != null) ragdollManager.applyForceOnRagdollActive = true;
    }

    public override void killCharacterWithHealthManagement() => killCharacter();

    /// <summary>The body struck something.</summary>
    public void setImpactReceivedInfo(Vector3 impactVelocity)
    {
        float speed = impactVelocity.Length();
        // Both limits are strict: a speed of exactly the minimum does nothing. Impacts that are
        // turned away don't restart the pause.
        if (Time.Now <= lastTimeDamageOnImpact + minTimeToReceiveDamageOnImpact || speed <= minVelocityToReceiveDamageOnImpact) return;

        lastTimeDamageOnImpact = Time.Now;
        takeConstantDamage(speed * receiveDamageOnImpactMultiplier);
    }

    public bool isReceiveDamageFromCollisionsEnabled() => receiveDamageFromCollisionsEnabled;

    public override void ReceiveOverTime(LastingDamage harm)
    {
        // A routine stopped half way never reaches its last line, so the flag must be lowered
        // here, not left to Suffer.
        stopDamageOverTime();
        StartRoutine(ref damageOverTimeCoroutine, Suffer(harm));
    }

    public void setDamageTargetOverTimeToDeath(float damageOverTimeAmount) => ReceiveOverTime(new(.5f, 1, damageOverTimeAmount, .4f, ToDeath: true));

    public void stopDamageOverTime()
    {
        receivingDamageOverTimeActive = false;
        StopRoutine(ref damageOverTimeCoroutine);
    }

    public override void removeDamagetTargetOverTimeStateWithHealthManagement() => stopDamageOverTime();

    IEnumerator<Wait> Suffer(LastingDamage harm)
    {
        // Raised before the delay, so blows get through invincibility from this moment on, not
        // from the first harm.
        receivingDamageOverTimeActive = true;
        yield return Wait.Seconds(harm.Delay);

        // The first harm comes one Rate after the delay. With a Duration of 1 and a Rate of .4 it
        // strikes shortly after .4 and .8 seconds, then the loop ends.
        float start = Time.Now, last = start;
        // The && binds first: harm to death goes on past its duration until dead is set, other
        // harm stops on time.
        while (Time.Now < start + harm.Duration || harm.ToDeath && !dead)
        {
            if (Time.Now > last + harm.Rate)
            {
                last = Time.Now;
                Receive(OwnHarm(harm.Amount) with { IsConstant = true, IgnoresShield = false, Type = harm.Type });
            }
            yield return Wait.Frame;
        }
        receivingDamageOverTimeActive = false;
    }

    Damage OwnHarm(float amount) =>
        new Damage(amount, Transform.Forward, Transform.Position + Transform.Up * ChestHeight, SceneObject, SceneObject).Unstoppable;
}
