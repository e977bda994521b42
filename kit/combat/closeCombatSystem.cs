namespace Qorvel;

/// <summary>Fists and feet: combos, hits and blocks.</summary>
public class closeCombatSystem : Behaviour
{
    /// <summary>Which of the body's ways to fight; each kind of body has its own.</summary>
    public int combatTypeID;
    public bool useStrafeMode;
    [RunTime] public bool currentPlayerMode;
    [RunTime] public bool combatPlaying;

    public bool canActivateAttack() => true;
    public void useAttack(string attackName) { }
    public void disableCurrentAttackInProcess() { }
    public void setBlockStateWithoutInputCheck(bool state) { }
    public void enableOrDisableTriggers(bool state) { }
    public void enableTriggersIfCombatModeActive() { }
    /// <summary>Puts what hurts under another body's limbs.</summary>
    public void setNewParentForDamageTriggers(Transform newParent) { }
    public void setOriginalParentForDamageTriggers() { }
    public void addOrRemoveObjectToIgnoreByHitTriggers(SceneObject objectToIgnore, bool state) { }
}
