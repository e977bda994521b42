/*
 * Passes the calls of a mind on to the powers brain, through EnabledBrain where a disabled
 * behavior must stay still and through Brain where it has to follow regardless.
 */
namespace Qorvel;

/// <summary>Has a mind fight with powers.</summary>
public class powersAIBehavior : AIBehaviorInfo
{
    public AIPowersSystemBrain mainAIPowersSystemBrain;

    AIPowersSystemBrain Brain => mainAIPowersSystemBrain ??= Get<AIPowersSystemBrain>();
    AIPowersSystemBrain EnabledBrain => behaviorEnabled ? Brain : null;

    public override void updateAI() => EnabledBrain?.updateAI();
    public override void updateAIBehaviorState() => EnabledBrain?.updateBehavior();
    public override void updateAIAttackState(bool canUseAttack) => EnabledBrain?.updateAIAttackState(canUseAttack);
    public override void updateInsideRangeDistance(bool state) => EnabledBrain?.updateInsideMinDistance(state);
    public override void stopAim() => EnabledBrain?.stopAim();

    public override void resetBehaviorStates() => EnabledBrain?.resetBehaviorStates();
    public override void resetAttackState() => EnabledBrain?.resetAttackState();
    /// <summary>
    /// Arrives while disabled, but the brain itself returns unless its system is active.
    /// </summary>
    public override void stopAttackState() => Brain?.stopAttackState();
    public override void stopCurrentAttackInProcess() => Brain?.stopCurrentAttackInProcess();
    public override void setBehaviorStatesPausedState(bool state) => Brain?.setBehaviorStatesPausedState(state);
    /// <summary>
    /// Has to be called with false before behaviorEnabled is cleared, or the brain stays active and
    /// its hand may stay raised.
    /// </summary>
    public override void setSystemActiveState(bool state) => EnabledBrain?.setSystemActiveState(state);
    public override void setWaitToActivateAttackActiveState(bool state) => Brain?.setWaitToActivateAttackActiveState(state);
    /// <summary>
    /// Both ways to change the mode end in the same method, which stops the attack and then calls
    /// the brain's event with the new name.
    /// </summary>
    public override void checkIfDisableCurrentWeaponToChangeAttackMode(string newModeName) => Brain?.changeCurrentAttackMode(newModeName);
    public override void changeCurrentAttackMode(string newModeName) => Brain?.changeCurrentAttackMode(newModeName);
    public override void setTurnBasedCombatActionActiveState(bool state) => Brain?.setTurnBasedCombatActionActiveState(state);
}
