namespace Qorvel;

/// <summary>Fists and feet: a character's combos, blows and blocks.</summary>
public partial class closeCombatSystem : Behaviour
{
    public bool combatSystemEnabled;
    public bool activateCloseCombatSystemAtStart;
    /// <summary>Which of the body's ways to fight; each kind of body has its own.</summary>
    public int combatTypeID;
    public List<combatTypeInfo> combatTypeInfoList = [];
    public List<combatLimbInfo> combatLimbList = [];
    public bool showDebugPrint;

    public playerController playerControllerManager;
    public headTrack mainHeadTrack;
    public Animator animator;
    public healthManagement mainHealth;
    public playerInputManager playerInput;
    public staminaSystem mainStaminaSystem;
    public matchPlayerToTargetSystem mainMatchPlayerToTargetSystem;

    public bool useStrafeMode;
    public bool blockEnabled;

    [RunTime] public bool currentPlayerMode;
    /// <summary>Attacks are on their way.</summary>
    [RunTime] public bool combatPlaying;
    [RunTime] public bool blockActive;

    public void setCurrentPlayerMode(bool state) => currentPlayerMode = state;

    /// <summary>A player's button.</summary>
    public void inputAttack(string attackName) { }
    public void activateAttackWithoutCombatActive(string attackName) { }
    public void activateNextAttackIgnoringWaitingTimes() { }
    public bool canActivateAttack() => true;
    public void useAttack(string attackName) { }
    /// <summary>The attack's clip has begun, or ended.</summary>
    public void setAttackStartState(string attackName) { }
    public void setAttackEndState(string attackName) { }
    public void stopAllAttacks() { }
    public void disableCurrentAttackInProcess() => stopAllAttacks();
    public combatTypeInfo getCombatTypeInfoByName(string combatTypeName) => combatTypeInfoList.Find(type => type.combatTypeID == combatTypeID && type.Name == combatTypeName);

    public void inputSetBlockState(bool state) { }
    public void setBlockStateWithoutInputCheck(bool state) { }

    public void setDamageDetectedOnTriggerById(int id) { }
    public void setNoDamageDetectedOnTriggerById(SceneObject objectDetected) { }
    /// <summary>After any change to the limbs: tells each whose it is and what it hurts.</summary>
    public void udpateHitCombatInfo() { }
    public void addCombatPlace(string limbName, float hitDamage, SceneObject limb, colliderPlace limbType) { }

    public void enableOrDisableTriggers(bool state) { }
    public void enableTriggersIfCombatModeActive() { }
    /// <summary>Puts what hurts under another body's limbs.</summary>
    public void setNewParentForDamageTriggers(Transform newParent) { }
    public void setOriginalParentForDamageTriggers() { }
    public void addOrRemoveObjectToIgnoreByHitTriggers(SceneObject objectToIgnore, bool state) { }
}
