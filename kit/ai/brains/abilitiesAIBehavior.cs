/*
 * Passes the calls of a mind on to the abilities brain, some of them only while behaviorEnabled is
 * set.
 */
namespace Qorvel;

/// <summary>Has a mind use abilities beside whatever else it fights with.</summary>
public class abilitiesAIBehavior : AIBehaviorInfo
{
    public AIAbilitiesSystemBrain mainAIAbilitiesSystemBrain;

    /// <summary>
    /// Looked up at first use and then kept; while none is found, each call searches again.
    /// </summary>
    AIAbilitiesSystemBrain Brain => mainAIAbilitiesSystemBrain ??= Get<AIAbilitiesSystemBrain>();
    /// <summary>
    /// Null while disabled, which turns the ?. calls below into nothing.
    /// </summary>
    AIAbilitiesSystemBrain EnabledBrain => behaviorEnabled ? Brain : null;

    public override void updateAI() => EnabledBrain?.updateAI();
    public override void updateAIBehaviorState() => EnabledBrain?.updateBehavior();
    public override void updateAIAttackState(bool canUseAttack) => EnabledBrain?.updateAIAttackState(canUseAttack);
    public override void setSystemActiveState(bool state) => EnabledBrain?.setSystemActiveState(state);

    /// <summary>
    /// These three use Brain, so they also reach a disabled behavior.
    /// </summary>
    public override void setWaitToActivateAttackActiveState(bool state) => Brain?.setWaitToActivateAttackActiveState(state);
    public override void stopCurrentAttackInProcess() => Brain?.stopCurrentAttackInProcess();
    public override void setTurnBasedCombatActionActiveState(bool state) => Brain?.setTurnBasedCombatActionActiveState(state);
}
