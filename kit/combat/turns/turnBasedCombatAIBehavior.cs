/*
 * Hands what a mind is told on to the character's brain for turns: updates and switching only
 * while this behavior is enabled, news of turn, team, target and death regardless of it.
 */
namespace Qorvel;

/// <summary>Has a mind fight by turns.</summary>
public class turnBasedCombatAIBehavior : AIBehaviorInfo
{
    public AITurnBasedCombatSystemBrain mainAITurnBasedCombatSystemBrain;

    /// <summary>
    /// Looked up on first use and kept; while none is found, each use looks again.
    /// </summary>
    AITurnBasedCombatSystemBrain Brain => mainAITurnBasedCombatSystemBrain ??= Get<AITurnBasedCombatSystemBrain>();
    /// <summary>
    /// Null while disabled, which turns the calls below that go through it into nothing.
    /// </summary>
    AITurnBasedCombatSystemBrain EnabledBrain => behaviorEnabled ? Brain : null;

    public override void updateAI() => EnabledBrain?.updateAI();
    public override void updateAIBehaviorState() => EnabledBrain?.updateBehavior();
    public override void updateAIAttackState(bool canUseAttack) => EnabledBrain?.updateAIAttackState(canUseAttack);
    public override void setSystemActiveState(bool state) => EnabledBrain?.setSystemActiveState(state);

    /// <summary>
    /// Passed on even when disabled, so the brain's state of the turn doesn't go stale.
    /// </summary>
    public override void setWaitToActivateAttackActiveState(bool state) => Brain?.setWaitToActivateAttackActiveState(state);
    public override void setIsCurrentCharacterTurn(bool state) => Brain?.setIsCurrentCharacterTurn(state);
    public override void setAIOnPlayerTeamState(bool state) => Brain?.setAIOnPlayerTeamState(state);
    public override void setCurrentCharacterTurnTarget(SceneObject newTarget) => Brain?.setCurrentCharacterTurnTarget(newTarget);
    public override void checkStateOnCharacterDead() => Brain?.checkStateOnCharacterDead();
}
