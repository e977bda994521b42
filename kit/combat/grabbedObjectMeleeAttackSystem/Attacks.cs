namespace Qorvel;

/// <summary>Which attack comes next, whether it may, and how long it lasts.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    /// <summary>Attacks are chosen by the name of their type.</summary>
    public bool useAttackTypes;
    public List<string> meleeAttackTypes = [];
    public bool playerOnGroundToActivateAttack = true;
    public float generalAttackDamageMultiplier = 1;
    public bool useStaminaOnAttackEnabled = true;
    public string attackStaminaStateName = "Melee Attack With Grabbed Object";
    public float generalStaminaUseMultiplier = 1;
    public bool useMatchTargetSystemOnAttack, ignoreAttackSettingToMatchTarget;

    public bool useEventsOnAttack;
    public EventList eventOnAttackStart = new(), eventOnAttackEnd = new();
    public bool useEventsOnAttackCantBeBlocked;
    public EventList eventOnAttackCantBeBlocked = new();

    [RunTime] public bool attackInProcess;
    /// <summary>The one that is played, or was played last.</summary>
    [RunTime] public grabPhysicalObjectMeleeAttackSystem.attackInfo currentAttackInfo;
    [RunTime] public bool meleeAttackInputPaused, attackInputPausedForStamina;
    /// <summary>For each type, how many attacks of it the weapon in the hand has.</summary>
    [RunTime] public List<int> meleeAttackTypesAmount = [];
    /// <summary>Of the next attack.</summary>
    [RunTime] public int currentAttackIndex;
    /// <summary>Of the next attack for who strikes by numbers.</summary>
    [RunTime] public int currentAttackByIndex;
    [RunTime] public int attackListCount;
    [RunTime] public float lastTimeAttackActive, lastTimeAttackComplete, currentWaitTimeToNextAttack;
    [RunTime] public bool ignoreTimeToPlayNextAttackActive, attackActivatedOnAir, currentAttackCanBeBlocked, cancellingBlockStateToAttackInProcess;
    bool originalUseMatchTargetSystemOnAttack;

    public void activateGrabbedObjectMeleeAttack(string attackType) { }
    public void activateGrabbedObjectMeleeAttackByIndex() { }
    public void resetCurrentAttackByIndex() => currentAttackByIndex = 0;
    public void activateNextAttackIgnoringWaitingTimes() { }
    public bool canActivateAttack() => true;
    public bool canUseWeaponsInput() => true;
    public bool playerIsBusy() => false;
    public void setNextAttackIndex() { }
    public void disableCurrentAttackInProcess() { }
    /// <summary>Ends the attack.</summary>
    public void resumeState() { }
    public void stopActivateGrabbedObjectMeleeAttackCoroutine() { }
    public void disableMeleeAttackInputPausedStateWithDuration(float pauseDuration) { }
    public void stopDisableMeleeAttackInputPausedStateWithDurationCoroutine() { }

    public void inputSetPressDownState() { }
    public void inputSetPressUpState() { }
    public void setPressDownState() { }
    public void setPressUpState() { }
    public void checkEventsOnAttack(bool state) { }

    public bool isAttackInProcess() => attackInProcess;
    public List<int> getMeleeAttackTypesAmount() => meleeAttackTypesAmount;
    public void setMeleeAttackInputPausedState(bool state) => meleeAttackInputPaused = state;
    public void setAttackInputPausedForStaminaState(bool state) => attackInputPausedForStamina = state;
    public void setUseStaminaOnAttackEnabledState(bool state) => useStaminaOnAttackEnabled = state;
    public void setGeneralStaminaUseMultiplierValue(float newValue) => generalStaminaUseMultiplier = newValue;
    public float getGeneralStaminaUseMultiplier() => generalStaminaUseMultiplier;
    public void setGeneralAttackDamageMultiplierValue(float newValue) => generalAttackDamageMultiplier = newValue;
    public float getGeneralAttackDamageMultiplierValue() => generalAttackDamageMultiplier;
    public void generalAttackDamageMultiplierIncreaseStat(float extraValue) => generalAttackDamageMultiplier += extraValue;
    public void initializeGeneralAttackDamageMultiplierStatAmount(float newValue) => generalAttackDamageMultiplier = newValue;
    public void setUseMatchTargetSystemOnAttackState(bool state) => useMatchTargetSystemOnAttack = state;
    public void setOriginaloriginalUseMatchTargetSystemOnAttackState() => useMatchTargetSystemOnAttack = originalUseMatchTargetSystemOnAttack;
}
