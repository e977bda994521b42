namespace Qorvel;

/// <summary>One way in which an AI character fights. The character's mind calls these steps, and each does nothing unless its behaviour needs it.</summary>
public abstract class AIBehaviorInfo : Behaviour
{
    public bool behaviorEnabled = true;

    public virtual void activateAIBehavior() { }
    public virtual void deactivateAIBehavior() { }

    // each frame, in this order; the last three only while there is a target
    public virtual void updateAI() { }
    public virtual void updateAIBehaviorState() { }
    public virtual void updateAIAttackState(bool canUseAttack) { }
    public virtual void updateInsideRangeDistance(bool state) { }

    public virtual void setDrawOrHolsterWeaponState(bool state) { }
    public virtual void dropWeapon() { }
    public virtual void stopAim() { }
    public virtual bool carryingWeapon() => false;
    public virtual void updateWeaponsAvailableState() { }
    public virtual void checkNoWeaponsAvailableState() { }
    public virtual void checkIfDrawWeaponsWhenResumingAI() { }

    public virtual void resetBehaviorStates() { }
    public virtual void resetAttackState() { }
    public virtual void stopAttackState() { }
    public virtual void stopCurrentAttackInProcess() { }
    public virtual bool isAIBehaviorAttackInProcess() => false;
    public virtual void setBehaviorStatesPausedState(bool state) { }
    public virtual void setSystemActiveState(bool state) { }
    /// <summary>Waits instead of attacking, while it is another one's turn.</summary>
    public virtual void setWaitToActivateAttackActiveState(bool state) { }
    public virtual void setUseRandomWalkEnabledState(bool state) { }
    public virtual void setOriginalUseRandomWalkEnabledState() { }
    public virtual void checkIfDisableCurrentWeaponToChangeAttackMode(string newModeName) { }
    public virtual void changeCurrentAttackMode(string newModeName) { }

    // combat by turns
    public virtual void setTurnBasedCombatActionActiveState(bool state) { }
    public virtual void setIsCurrentCharacterTurn(bool state) { }
    public virtual void setAIOnPlayerTeamState(bool state) { }
    public virtual void setCurrentCharacterTurnTarget(SceneObject newTarget) { }
    public virtual void checkStateOnCharacterDead() { }

    // characters that come out of a pool
    public virtual void checkAIBehaviorStateOnCharacterSpawn() { }
}
