/*
 * Restores effectAmount or the full maximum, and takes whoever is already full off the list, so a
 * repeated effect passes over them.
 */
namespace Qorvel;

/// <summary>Heals whoever is inside.</summary>
public class applyHealOnArea : applyEffectOnArea
{
    protected override void applyEffect(SceneObject objectToAffect)
    {
        if (applyDamage.checkIfMaxHealth(objectToAffect)) removeDetectedObject(objectToAffect);
        else applyDamage.setHeal(applyValueAtOnce ? applyDamage.getMaxHealthAmount(objectToAffect) : effectAmount, objectToAffect);
    }
}
