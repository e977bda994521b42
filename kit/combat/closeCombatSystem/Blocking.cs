namespace Qorvel;

/// <summary>Raised arms. The damage that they take off is the business of the character's health.</summary>
public partial class closeCombatSystem
{
    public bool blockEnabled;
    public string blockActionName = "Block Close Combat";
    public int blockID;
    /// <summary>The share of the damage that a block takes; 1 takes all.</summary>
    public float blockDamageProtectionAmount, reducedBlockDamageProtectionAmount;
    public float generalBlockProtectionMultiplier = 1;
    public bool useMaxBlockRangeAngle;
    public float maxBlockRangeAngle;
    /// <summary>Who blocks perfectly doesn't throw the attacker back.</summary>
    public bool ignoreParryOnPerfectBlock;
    /// <summary>The key that blocks, and its page.</summary>
    public string mainMeleeCombatAxesInputName = "Close Combat", mainMeleeCombatBlockInputName = "Block Attack";
    /// <summary>Lets the animator leave the flinch behind a block at once.</summary>
    public string cancelBlockReactionStateName = "Disable Has Exit Time State";

    public bool useEventsOnBlockDamage;
    public EventList eventOnBlockActivate = new(), eventOnBlockDeactivate = new();
    public bool useEventsOnAttackCantBeBlocked;
    public EventList eventOnAttackCantBeBlocked = new();
    public bool getHealthFromBlocks, getHealthFromPerfectBlocks;
    public float healthAmountFromBlocks = 1, healthAmountFromPerfectBlocks = 1;

    [RunTime] public bool blockActive;
    /// <summary>The block comes up when the attack allows it.</summary>
    [RunTime] public bool blockActivePreviously;
    [RunTime] public bool blockInputPaused;
    [RunTime] public bool reducedBlockDamageProtectionActive;
    /// <summary>The next attack breaks off the flinch behind the block.</summary>
    [RunTime] public bool canCancelBlockToStartAttackActive;

    // by another action of the body
    bool armsTaken;
    Routine raisingBlock, pauseBlockInputCoroutine;

    public void inputSetBlockState(bool state)
    {
        // letting go is always heard
        if (!state || canUseCombat()) setBlockStateWithoutInputCheck(state);
    }

    public void setBlockStateWithoutInputCheck(bool state)
    {
        if (!state)
        {
            StopRoutine(ref raisingBlock);
            blockActivePreviously = false;
            if (blockActive) disableBlockState();
        }
        else if (blockEnabled && !blockInputPaused && currentPlayerMode)
        {
            if (!combatPlaying) setBlockActiveState(true);
            else if (damageTriggerCoroutine is { IsRunning: true }) blockActivePreviously = true;
            // the blow has landed, and only its movement runs out
            else RaiseBlockSoon();
        }
    }

    public void setBlockActiveState(bool state)
    {
        if (!blockEnabled) return;

        if (!state)
        {
            disableBlockState();
            return;
        }

        armsTaken = false;
        playerControllerManager?.activateCustomAction(blockActionName);
        if (mainHealth is { } own)
        {
            own.setBlockDamageActiveState(true);
            own.setBlockDamageProtectionAmount(Protection);
            own.setBlockDamageRangleAngleState(useMaxBlockRangeAngle, maxBlockRangeAngle);
            own.setHitReactionBlockIDValue(blockID);
        }
        blockActive = true;
        if (useEventsOnBlockDamage) eventOnBlockActivate.Call();
    }

    public void disableBlockState()
    {
        if (playerControllerManager?.mainPlayerActionSystem is { customActionActive: true } actions && actions.currentCustomActionName == blockActionName)
            actions.stopCustomAction(blockActionName);
        mainHealth?.setBlockDamageActiveState(false);
        mainHealth?.setHitReactionBlockIDValue(-1);
        blockActive = false;
        if (useEventsOnBlockDamage) eventOnBlockDeactivate.Call();
    }

    /// <summary>Raises the arms again after something that has taken them down.</summary>
    public void checkIfBlockActive()
    {
        if (blockActive) setBlockActiveState(true);
    }

    /// <summary>A parry or a stagger takes them down; while the block lasts they come up again.</summary>
    void KeepArmsUp()
    {
        if (blockActive && playerControllerManager?.mainPlayerActionSystem is { } actions && actions.MayGoOnWith(blockActionName, ref armsTaken))
            checkIfBlockActive();
    }

    public void disableBlockStateInProcess()
    {
        if (blockActive) setBlockStateWithoutInputCheck(false);
    }

    /// <summary>For when nobody could hear the key being released.</summary>
    public void checkIfBlockInputIsCurrentlyInUse()
    {
        bool held = playerInput != null && playerInput.isKeyboardButtonPressed(mainMeleeCombatAxesInputName, mainMeleeCombatBlockInputName);
        Log.If(showDebugPrint, held ? "block is being pressed" : "block is not being pressed, disabling block.");
        if (!held) disableBlockStateInProcess();
    }

    float Protection =>
        generalBlockProtectionMultiplier * (reducedBlockDamageProtectionActive ? reducedBlockDamageProtectionAmount : blockDamageProtectionAmount);

    public void updateRegularBlockDamageProtectionValue() => setBlockDamageProtectionValue(false);
    public void updateReducedBlockDamageProtectionValue() => setBlockDamageProtectionValue(true);
    public void setBlockDamageProtectionValue(bool reduced)
    {
        reducedBlockDamageProtectionActive = reduced;
        if (blockActive) mainHealth?.setBlockDamageProtectionAmount(Protection);
    }

    public void setCanCancelBlockToStartAttackActiveState(bool state) => canCancelBlockToStartAttackActive = state;

    public void disableBlockInputPausedStateWithDuration(float pauseDuration) => StartRoutine(ref pauseBlockInputCoroutine, PauseBlockInput(pauseDuration));

    public void stopDisableBlockInputPausedStateWithDurationCoroutine()
    {
        if (pauseBlockInputCoroutine is { IsRunning: true }) blockInputPaused = false;
        StopRoutine(ref pauseBlockInputCoroutine);
    }

    IEnumerator<Wait> PauseBlockInput(float seconds)
    {
        blockInputPaused = true;
        yield return Wait.Seconds(seconds);
        blockInputPaused = false;
        if (blockActivePreviously) RaiseBlockSoon();
    }

    /// <summary>Outlasts the end of the attack, so that whoever holds the key is covered.</summary>
    void RaiseBlockSoon()
    {
        blockActivePreviously = false;
        StartRoutine(ref raisingBlock, Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(.3f);
            setBlockActiveState(true);
        }
    }

    /// <summary>Takes the arms down for an attack, and remembers to raise them again.</summary>
    void LowerBlockForAttack()
    {
        if (!blockActive && raisingBlock is not { IsRunning: true }) return;

        StopRoutine(ref raisingBlock);
        if (blockActive) disableBlockState();
        blockActivePreviously = true;
    }

    public void checkOnAttackBlocked()
    {
        if (blockActive && getHealthFromBlocks) Heal(healthAmountFromBlocks);
    }

    public void checkOnAttackBlockedPerfectly()
    {
        if (blockActive && getHealthFromPerfectBlocks) Heal(healthAmountFromPerfectBlocks);
    }
}
