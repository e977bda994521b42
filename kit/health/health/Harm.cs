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

    public void killCharacter() => Receive(OwnHarm(healthAmount) with { Kills = true });
    public void killByButton() => killCharacter();

    public void killByButtonWithoutRagdollForce()
    {
        if (ragdollManager != null) ragdollManager.applyForceOnRagdollActive = false;
        killByButton();
        if (ragdollManager != null) ragdollManager.applyForceOnRagdollActive = true;
    }

    public void killCharacter(Vector3 fromDirection, Vector3 damagePos, SceneObject attacker, SceneObject projectile, bool damageConstant) =>
        Receive(OwnHarm(healthAmount) with
        {
            Direction = fromDirection, Position = damagePos, Attacker = attacker, Projectile = projectile, IsConstant = damageConstant, Kills = true
        });

    public override void killCharacterWithHealthManagement(SceneObject projectile, Vector3 direction, Vector3 position, SceneObject attacker,
        bool damageConstant) =>
        killCharacter(direction, position, attacker, projectile, damageConstant);

    public override void killCharacterWithHealthManagement() => killCharacter();

    /// <summary>The body struck something.</summary>
    public void setImpactReceivedInfo(Vector3 impactVelocity)
    {
        float speed = impactVelocity.Length();
        if (Time.Now <= lastTimeDamageOnImpact + minTimeToReceiveDamageOnImpact || speed <= minVelocityToReceiveDamageOnImpact) return;

        lastTimeDamageOnImpact = Time.Now;
        takeConstantDamage(speed * receiveDamageOnImpactMultiplier);
    }

    public bool isReceiveDamageFromCollisionsEnabled() => receiveDamageFromCollisionsEnabled;

    public void setDamageTargetOverTimeState(
        float damageOverTimeDelay, float damageOverTimeDuration, float damageOverTimeAmount, float damageOverTimeRate,
        bool damageOverTimeToDeath, int damageTypeID)
    {
        stopDamageOverTime();
        StartRoutine(ref damageOverTimeCoroutine,
            HurtOverTime(damageOverTimeDelay, damageOverTimeDuration, damageOverTimeAmount, damageOverTimeRate, damageOverTimeToDeath, damageTypeID));
    }

    public override void setDamageTargetOverTimeStateWithHealthManagement(
        float damageOverTimeDelay, float damageOverTimeDuration, float damageOverTimeAmount, float damageOverTimeRate,
        bool damageOverTimeToDeath, int damageTypeID) =>
        setDamageTargetOverTimeState(damageOverTimeDelay, damageOverTimeDuration, damageOverTimeAmount, damageOverTimeRate,
            damageOverTimeToDeath, damageTypeID);

    public void setDamageTargetOverTimeToDeath(float damageOverTimeAmount) => setDamageTargetOverTimeState(.5f, 1, damageOverTimeAmount, .4f, true, -1);

    public void stopDamageOverTime()
    {
        receivingDamageOverTimeActive = false;
        StopRoutine(ref damageOverTimeCoroutine);
    }

    public override void removeDamagetTargetOverTimeStateWithHealthManagement() => stopDamageOverTime();

    IEnumerator<Wait> HurtOverTime(float delay, float duration, float amount, float rate, bool toDeath, int typeID)
    {
        receivingDamageOverTimeActive = true;
        yield return Wait.Seconds(delay);

        float start = Time.Now, last = start;
        while (Time.Now < start + duration || toDeath && !dead)
        {
            if (Time.Now > last + rate)
            {
                last = Time.Now;
                Receive(OwnHarm(amount) with { IsConstant = true, IgnoresShield = false, Type = typeID });
            }
            yield return Wait.Frame;
        }
        receivingDamageOverTimeActive = false;
    }

    Blow OwnHarm(float amount) => new(amount, Transform.Forward, Transform.Position + Transform.Up * ChestHeight, SceneObject, SceneObject,
        IsConstant: false, SearchesWeakSpot: false, IgnoresShield: true, HidesNumber: false, CanBeBlocked: false, ReactsTemporally: false,
        Reaction: -1, Type: -1);
}
