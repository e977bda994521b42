namespace Qorvel;

/// <summary>What is passed on to the behaviours that do the fighting.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Beside the present way to fight.</summary>
    public bool useAbilitiesBehavior;
    public AIBehaviorInfo abilitiesAIBehavior;
    public bool changeAttackModeBasedOnDistanceToTarget;
    public changeAIAttackModeByDistance mainDhangeAIAttackModeByDistance;
    /// <summary>Doesn't wait for its turn among other attackers.</summary>
    public bool ignoreWaitToAttackWithOtherAIAroundEnabled;

    [RunTime] public bool behaviorStatesPaused;

    public void setDrawOrHolsterWeaponState(bool state) => currentAIBehavior?.setDrawOrHolsterWeaponState(state);
    public void updateWeaponsAvailableValue() => currentAIBehavior?.updateWeaponsAvailableState();
    public bool isAIBehaviorAttackInProcess() => currentAIBehavior?.isAIBehaviorAttackInProcess() ?? false;
    public void stopCurrentAttackInProcess() => currentAIBehavior?.stopCurrentAttackInProcess();
    public void changeCurrentAttackMode(string newModeName) => currentAIBehavior?.changeCurrentAttackMode(newModeName);
    public void setUseRandomWalkEnabledState(bool state) => currentAIBehavior?.setUseRandomWalkEnabledState(state);
    public void setOriginalUseRandomWalkEnabledState() => currentAIBehavior?.setOriginalUseRandomWalkEnabledState();
    public bool isIgnoreWaitToAttackWithOtherAIAroundEnabled() => ignoreWaitToAttackWithOtherAIAroundEnabled;

    public void dropWeapon() { }
    public void checkNoWeaponsAvailableState() { }
    public void setBehaviorStatesPausedState(bool state) { }
    public void setWaitToActivateAttackActiveState(bool state) { }
    public void setUseAbilitiesBehaviorState(bool state) { }
    public void resetAttackState() { }
    public void resetBehaviorStates() { }

    /// <summary>When the character comes out of its pool, and before it goes back.</summary>
    public void checkAIBehaviorStateOnCharacterSpawn() { }
    public void checkAIBehaviorStateOnCharacterDespawn() { }
}
