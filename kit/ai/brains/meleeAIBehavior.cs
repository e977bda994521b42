/*
 * Passes the calls of a mind on to the melee brain. What drives the fight, such as updates, reach,
 * resets and dropping, goes through EnabledBrain and is lost while the behavior is disabled.
 * Pauses, walking, drawing and changes of mode go through Brain, so a disabled behavior still
 * follows them.
 */
namespace Qorvel;

/// <summary>Has a mind fight with melee weapons.</summary>
public class meleeAIBehavior : AIBehaviorInfo
{
    public AIMeleeCombatSystemBrain mainAIMeleeCombatSystemBrain;

    /// <summary>
    /// An assigned brain is kept; otherwise the first call that needs one looks it up.
    /// </summary>
    AIMeleeCombatSystemBrain Brain => mainAIMeleeCombatSystemBrain ??= Get<AIMeleeCombatSystemBrain>();
    AIMeleeCombatSystemBrain EnabledBrain => behaviorEnabled ? Brain : null;

    public override void updateAI() => EnabledBrain?.updateAI();
    public override void updateAIBehaviorState() => EnabledBrain?.updateMainMeleeBehavior();
    public override void updateAIAttackState(bool canUseAttack) => EnabledBrain?.updateMainMeleeAttack(canUseAttack);
    public override void updateInsideRangeDistance(bool state) => EnabledBrain?.updateInsideMinDistance(state);
    public override void resetBehaviorStates() => EnabledBrain?.resetBehaviorStates();
    public override void setSystemActiveState(bool state) => EnabledBrain?.setCombatSystemActiveState(state);
    public override void dropWeapon() => EnabledBrain?.dropWeapon();
    /// <summary>
    /// False as well when the behavior is disabled or has no brain, even if a weapon is in hand.
    /// </summary>
    public override bool carryingWeapon() => EnabledBrain is { weaponEquiped: true };

    /// <summary>
    /// Works while disabled too, so a weapon can still be put away after the mind has turned to
    /// another behavior.
    /// </summary>
    public override void setDrawOrHolsterWeaponState(bool state) => Brain?.setDrawOrHolsterWeaponState(state);
    public override void setBehaviorStatesPausedState(bool state) => Brain?.setBehaviorStatesPausedState(state);
    public override void setWaitToActivateAttackActiveState(bool state) => Brain?.setWaitToActivateAttackActiveState(state);
    public override void setUseRandomWalkEnabledState(bool state) => Brain?.setUseRandomWalkEnabledState(state);
    public override void setOriginalUseRandomWalkEnabledState() => Brain?.setOriginalUseRandomWalkEnabledState();
    public override bool isAIBehaviorAttackInProcess() => Brain?.isAIBehaviorAttackInProcess() ?? false;
    public override void checkNoWeaponsAvailableState() => Brain?.checkNoMeleeWeaponsAvailableState();
    /// <summary>
    /// Leads to the same method as changeCurrentAttackMode, so a caller that uses both runs the
    /// change twice.
    /// </summary>
    public override void checkIfDisableCurrentWeaponToChangeAttackMode(string newModeName) => Brain?.changeAttackMode(newModeName);
    public override void changeCurrentAttackMode(string newModeName) => Brain?.changeAttackMode(newModeName);
    public override void stopCurrentAttackInProcess() => Brain?.stopCurrentAttackInProcess();
    public override void setTurnBasedCombatActionActiveState(bool state) => Brain?.setTurnBasedCombatActionActiveState(state);
    public override void checkAIBehaviorStateOnCharacterSpawn() => Brain?.checkAIBehaviorStateOnCharacterSpawn();
    public override void stopAttackState() => Brain?.stopAttackState();
}
