namespace Qorvel;

/// <summary>Holding the weapon or a shield against blows.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool blockModeEnabled = true;
    public float generalBlockProtectionMultiplier = 1;
    /// <summary>A switch of the animator that ends the answer to a blocked blow early.</summary>
    public string cancelBlockReactionStateName = "Disable Has Exit Time State";
    public string mainMeleeCombatAxesInputName = "Grab Objects", mainMeleeCombatBlockInputName = "Block Attack";

    public bool useEventsOnBlockDamage;
    public EventList eventOnBlockActivate = new(), eventOnBlockDeactivate = new();
    public EventList eventToUpdateCharacterSurfaceOnBlockOn = new(), eventToUpdateCharacterSurfaceOnBlockOff = new();
    public bool useEventToActivateParryStateIfAttackInProcess;
    public EventList eventToActivateParryStateIfAttackInProcess = new();
    public bool useEventOnAttackBlockedPerfectly;
    public EventList eventOnAttackBlockedPerfectly = new();

    public bool checkDurabilityOnBlockEnabled;
    public float generalBlockDurabilityMultiplier = 1;
    public bool useEventOnDurabilityEmptyOnBlock;
    public EventList eventOnDurabilityEmptyOnBlock = new();

    public bool getHealthFromPerfectBlocksActive;
    public float healthAmountFromPerfectBlocksValue = 1;

    [RunTime] public bool blockActive;
    /// <summary>Goes on after the attack, or the pause, that is in its way.</summary>
    [RunTime] public bool blockActivePreviously;
    [RunTime] public bool blockInputPaused;
    [RunTime] public bool reducedBlockDamageProtectionActive;
    [RunTime] public bool canCancelBlockToStartAttackActive;
    [RunTime] public bool ignoreParryOnPerfectBlock;

    public void inputActivateBlock() { }
    public void inputDeactivateBlock() { }
    public void disableBlockActiveState() => inputDeactivateBlock();
    public void setBlockActiveState(bool state) { }
    public void disableBlockState() { }
    public void disableBlockStateInProcess() { }
    public void checkIfBlockActive() { }
    public void checkIfBlockInputIsCurrentlyInUse() { }
    public bool canBlockWithCurrentWeapon() => false;
    public bool isBlockActive() => blockActive;

    public void updateRegularBlockDamageProtectionValue() => setBlockDamageProtectionValue(false);
    public void updateReducedBlockDamageProtectionValue() => setBlockDamageProtectionValue(true);
    public void setBlockDamageProtectionValue(bool reduced) { }

    public void disableBlockInputPausedStateWithDuration(float pauseDuration) { }
    public void stopDisableBlockInputPausedStateWithDurationCoroutine() { }
    public void setBlockInputPausedState(bool state) => blockInputPaused = state;
    public void setCanCancelBlockToStartAttackActiveState(bool state) => canCancelBlockToStartAttackActive = state;
    public void checkDisableHasExitTimeAnimator() { }

    public void checkEventsOnBlockDamage(bool state) { }
    public void checkEventsToUpdateCharacterSurfaceOnBlockStateChange() { }
    public void checkOnAttackBlocked() { }
    public void checkOnAttackBlockedPerfectly() { }
    public void checkIfActivateParryStateIfAttackInProcess() { }
    public void checkDurabilityOnBlock() { }

    public void setBlockModeEnabledState(bool state) => blockModeEnabled = state;
    public void setGeneralBlockProtectionMultiplierValue(float newValue) => generalBlockProtectionMultiplier = newValue;
    public void setCheckDurabilityOnBlockEnabledState(bool state) => checkDurabilityOnBlockEnabled = state;
    public void setGeneralBlockDurabilityMultiplier(float newValue) => generalBlockDurabilityMultiplier = newValue;
    public void setGetHealthFromPerfectBlocksActiveState(bool state) => getHealthFromPerfectBlocksActive = state;
    public void setHealthAmountFromPerfectBlocksValue(float newValue) => healthAmountFromPerfectBlocksValue = newValue;
}
