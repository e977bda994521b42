/*
 * Passes the calls of a mind on to the brain for guns. Calls through EnabledBrain are dropped
 * while behaviorEnabled is off, and the queries among them then answer as if there were nothing to
 * report. Calls through Brain arrive either way, so that pauses, changes of mode and the end of an
 * attack aren't missed by a disabled behavior.
 */
namespace Qorvel;

/// <summary>Has a mind fight with guns.</summary>
public class weaponsAIBehavior : AIBehaviorInfo
{
    public AIFireWeaponsSystemBrain mainAIFireWeaponsSystemBrain;

    /// <summary>
    /// Filled by the first call that needs it, unless it was assigned before.
    /// </summary>
    AIFireWeaponsSystemBrain Brain => mainAIFireWeaponsSystemBrain ??= Get<AIFireWeaponsSystemBrain>();
    AIFireWeaponsSystemBrain EnabledBrain => behaviorEnabled ? Brain : null;

    public override void updateAI() => EnabledBrain?.updateAI();
    public override void updateAIBehaviorState() => EnabledBrain?.updateMainFireWeaponsBehavior();
    public override void updateAIAttackState(bool canUseAttack) => EnabledBrain?.updateMainFireWeaponsAttack(canUseAttack);
    public override void updateInsideRangeDistance(bool state) => EnabledBrain?.updateInsideMinDistance(state);

    public override void setDrawOrHolsterWeaponState(bool state) => Brain?.setDrawOrHolsterWeaponState(state);
    public override void dropWeapon() => EnabledBrain?.dropWeapon();
    public override void stopAim() => EnabledBrain?.stopAim();
    /// <summary>
    /// The ?? turns a missing or disabled brain into false, so a gun in the hand of a disabled
    /// behavior isn't reported.
    /// </summary>
    public override bool carryingWeapon() => EnabledBrain?.weaponEquiped ?? false;
    public override void updateWeaponsAvailableState() => EnabledBrain?.updateWeaponsAvailableState();
    /// <summary>
    /// Unlike updateWeaponsAvailableState above, this also runs while disabled.
    /// </summary>
    public override void checkNoWeaponsAvailableState() => Brain?.checkNoFireWeaponsAvailableState();
    public override void checkIfDrawWeaponsWhenResumingAI() => EnabledBrain?.checkIfDrawWeaponsWhenResumingAI();

    public override void resetBehaviorStates() => EnabledBrain?.resetBehaviorStates();
    public override void resetAttackState() => EnabledBrain?.resetAttackState();
    public override void stopAttackState() => Brain?.stopAttackState();
    public override void stopCurrentAttackInProcess() => Brain?.stopCurrentAttackInProcess();
    public override void setBehaviorStatesPausedState(bool state) => Brain?.setBehaviorStatesPausedState(state);
    /// <summary>
    /// Switching off needs behaviorEnabled still set, as the call is dropped otherwise.
    /// </summary>
    public override void setSystemActiveState(bool state) => EnabledBrain?.setWeaponsSystemActiveState(state);
    public override void setWaitToActivateAttackActiveState(bool state) => Brain?.setWaitToActivateAttackActiveState(state);
    public override void setUseRandomWalkEnabledState(bool state) => Brain?.setUseRandomWalkEnabledState(state);
    public override void setOriginalUseRandomWalkEnabledState() => Brain?.setOriginalUseRandomWalkEnabledState();
    /// <summary>
    /// Here this step and changeCurrentAttackMode lead to two different methods of the brain, so
    /// one can't stand in for the other.
    /// </summary>
    public override void checkIfDisableCurrentWeaponToChangeAttackMode(string newModeName) =>
        Brain?.checkIfDisableCurrentWeaponToChangeAttackMode(newModeName);
    public override void changeCurrentAttackMode(string newModeName) => Brain?.changeCurrentAttackMode(newModeName);

    public override void setTurnBasedCombatActionActiveState(bool state) => Brain?.setTurnBasedCombatActionActiveState(state);
    public override void checkAIBehaviorStateOnCharacterSpawn() => Brain?.checkAIBehaviorStateOnCharacterSpawn();
}
