namespace Qorvel;

/// <summary>Lets an animation say that its attack begins only now.</summary>
public class meleeCombatAttackStartState : Behaviour
{
    public bool attackResetEnabled = true;
    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;

    public void resetActivateDamageTriggerCoroutine()
    {
        if (attackResetEnabled && mainGrabbedObjectMeleeAttackSystem != null) mainGrabbedObjectMeleeAttackSystem.resetActivateDamageTriggerCoroutine();
    }
}
