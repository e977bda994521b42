/*
 * Turns the base area's effect into damage and, on leaving, into lasting damage. applyEffectOnArea
 * decides who is inside and when applyEffect runs; each run builds one blow and takes the target
 * off the list once it is dead. The dead are refused by CanBeAffected, so trigger contacts no
 * longer renew their mark in the area.
 */
namespace Qorvel;

/// <summary>Hurts whoever is inside: fire, gas, cold water.</summary>
public class applyDamageOnArea : applyEffectOnArea
{
    public bool ignoreShield;
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;
    /// <summary>Named to whoever is hurt; the area itself when unset.</summary>
    public SceneObject attacker;

    /// <summary>Goes on hurting those who have left.</summary>
    public bool damageObjectOverTimeOnExit;
    public float damageOverTimeOnExitAmount, damageOverTimeOnExitDuration, damageOverTimeOnExitRate;
    public bool damageOverTimeOnExitUntilDeath;

    protected override void applyEffect(SceneObject objectToAffect)
    {
        float amount = applyValueAtOnce ? applyDamage.getCurrentHealthAmount(objectToAffect) : effectAmount;
        // An amount of 0 or less sends no blow; with applyValueAtOnce that is someone with no
        // health left.
        if (amount <= 0) return;

        applyDamage.Hurt(objectToAffect,
            new(amount, Vector3.Zero, objectToAffect.Transform.Position + objectToAffect.Transform.Up, attacker == null ? SceneObject : attacker, SceneObject)
            {
                IsConstant = true, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, ReactsTemporally = canActivateReactionSystemTemporally,
                Reaction = damageReactionID, Type = damageTypeID,
            });
        if (applyDamage.checkIfDead(objectToAffect)) removeDetectedObject(objectToAffect);
    }

    /// <summary>Whoever comes back to life in here comes in anew.</summary>
    protected override bool CanBeAffected(SceneObject target) => !applyDamage.checkIfDead(target);

    /// <summary>
    /// Leave calls this for one who was still on the detected list, so someone taken off as dead
    /// gets no lasting damage.
    /// </summary>
    protected override void checkApplyEffectOnExit(SceneObject objectToAffect)
    {
        if (damageObjectOverTimeOnExit)
            applyDamage.HurtOverTime(objectToAffect,
                new(0, damageOverTimeOnExitDuration, damageOverTimeOnExitAmount, damageOverTimeOnExitRate, damageOverTimeOnExitUntilDeath, damageTypeID));
    }
}
