/*
 * Raises and lowers the block and keeps the character's health informed of it. Input goes through
 * inputActivateBlock and inputDeactivateBlock to setBlockActiveState, which calls Block or
 * disableBlockState and then updates the animator. blockActive says that the block is up, while
 * blockActivePreviously is only the wish to have it up again once an attack or a pause is over.
 * WatchButton and KeepArmsUp mend the block when a release went unheard or another action took the
 * arms. Rewards, parry and wear for blocked blows are settled here as well.
 */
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
    /// <summary>
    /// Permission for the next attack to cut the reaction to a blocked blow short. Strike uses it
    /// up.
    /// </summary>
    [RunTime] public bool canCancelBlockToStartAttackActive;
    [RunTime] public bool ignoreParryOnPerfectBlock;

    /// <summary>Seconds until a block goes on after what was in its way.</summary>
    const float ResumesAfter = .3f;
    /// <summary>Seconds after an attack in which its blow can still be parried.</summary>
    const float ParriedUntil = .5f;

    Routine pauseBlockInputCoroutine, disableHasExitTimeCoroutine;
    /// <summary>
    /// blockPausedForTime marks a pause made by the timer and alone keeps the hands from grabbing;
    /// setBlockInputPausedState leaves it untouched. wasBusy holds the result of the last
    /// WatchButton call.
    /// </summary>
    bool blockPausedForTime, wasBusy, armsTaken;

    /// <summary>
    /// A raised shield is not enough; the weapon in the hand must allow one too.
    /// </summary>
    bool UsesShield => shieldActive && currentGrabbedWeaponInfo is { weaponCanUseShield: true };

    /// <summary>
    /// The shield's amount replaces the weapon's, they are not added. An amount of 0.5 with a
    /// general multiplier of 1.2 gives 0.6. Without a shield a weapon must be in the hand.
    /// </summary>
    float Protection => generalBlockProtectionMultiplier * (UsesShield
        ? reducedBlockDamageProtectionActive ? shieldReducedBlockDamageProtectionAmount : shieldBlockDamageProtectionAmount
        : reducedBlockDamageProtectionActive ? currentMeleeWeapon.reducedBlockDamageProtectionAmount : currentMeleeWeapon.blockDamageProtectionAmount);

    public void inputActivateBlock()
    {
        if (!blockModeEnabled || blockInputPaused || !canUseWeaponsInput()) return;
        if (!grabbedObjectMeleeAttackActive)
        {
            blockActivePreviously = false;
            return;
        }
        if (objectThrown || cuttingModeActive || currentMeleeWeapon is { keepGrabbedObjectState: true }) return;

        // During an attack only the wish is noted, and Strike acts on it after the blow. In the
        // air the press has no effect.
        if (attackInProcess) blockActivePreviously = true;
        else if (!blockActive && (mainPlayerController?.playerOnGround ?? true)) setBlockActiveState(true);
    }

    public void inputDeactivateBlock()
    {
        // Comes before all conditions, so letting go during an attack or a pause always calls off
        // the later return of the block.
        blockActivePreviously = false;
        // While the character is busy the block stays up despite the release. WatchButton looks at
        // the button once the character is free.
        if (grabbedObjectMeleeAttackActive && !attackInProcess && !objectThrown && blockActive && !cuttingModeActive && canUseWeaponsInput())
            setBlockActiveState(false);
    }

    public void disableBlockActiveState() => inputDeactivateBlock();

    public void setBlockActiveState(bool state)
    {
        // If the weapon cannot block, a request to raise changes nothing but the animator; it does
        // not lower a block that is up.
        if (!state) disableBlockState();
        else if (canBlockWithCurrentWeapon()) Block();
        updateShieldStateOnAnimator();
    }

    /// <summary>
    /// With a shield out, only the leave to use it counts, and the weapon's own canUseBlock is not
    /// asked.
    /// </summary>
    public bool canBlockWithCurrentWeapon() => carryingObject && (shieldActive ? UsesShield : currentMeleeWeapon is { canUseBlock: true });
    public bool isBlockActive() => blockActive;

    /// <summary>
    /// Also runs while the block is already up, to put action and protection back. The activation
    /// event is then called again.
    /// </summary>
    void Block()
    {
        armsTaken = false;
        var weapon = currentMeleeWeapon;
        int reaction = weapon.blockID;
        // The shield brings its own reaction number, which takes the place of the weapon's
        // blockID.
        if (UsesShield) reaction = RaiseShield(isStrafeModeActive());
        else
        {
            mainPlayerController?.activateCustomAction(weapon.blockActionName);
            if (currentGrabbedWeaponInfo is { } info) mainPlayerController?.setCurrentStrafeIDValue(info.strafeIDUsed);
        }

        mainHealth?.setBlockDamageActiveState(true);
        mainHealth?.setBlockDamageProtectionAmount(Protection);
        if (UsesShield) mainHealth?.setBlockDamageRangleAngleState(shieldUseMaxBlockRangeAngle, shieldMaxBlockRangeAngle);
        else mainHealth?.setBlockDamageRangleAngleState(weapon.useMaxBlockRangeAngle, weapon.maxBlockRangeAngle);
        mainHealth?.setHitReactionBlockIDValue(reaction);

        // Set before the events, so that their listeners already see the block as active.
        blockActive = true;
        checkEventsOnBlockDamage(true);
        checkSetArmorActiveOnBlockState(true);
    }

    public void disableBlockState()
    {
        // The weapon's action is stopped by name, so that another action that has begun meanwhile
        // goes on.
        if (UsesShield) LowerShield();
        else if (currentMeleeWeapon is { } weapon) StopAction(weapon.blockActionName);

        mainHealth?.setBlockDamageActiveState(false);
        blockActive = false;
        checkEventsOnBlockDamage(false);
        mainHealth?.setHitReactionBlockIDValue(-1);
        checkSetArmorActiveOnBlockState(false);
    }

    public void disableBlockStateInProcess()
    {
        if (!blockActive) return;

        // Unlike the lowering done for an attack, this one also drops the wish, so the block does
        // not come back by itself.
        blockActivePreviously = false;
        setBlockActiveState(false);
    }

    /// <summary>Whatever came between, the block looks and protects as it should again.</summary>
    public void checkIfBlockActive()
    {
        if (blockActive) setBlockActiveState(true);
    }

    /// <summary>Ends a block whose button was let go while nobody listened.</summary>
    public void checkIfBlockInputIsCurrentlyInUse()
    {
        // Without a player input the button counts as let go, and the block ends.
        bool held = playerInput != null && playerInput.isKeyboardButtonPressed(mainMeleeCombatAxesInputName, mainMeleeCombatBlockInputName);
        Log.If(showDebugPrint, held ? "block is being pressed" : "block is not being pressed, disabling block");
        if (!held) disableBlockStateInProcess();
    }

    void WatchButton()
    {
        // Acts only on the step from busy to free. A release in between was ignored by
        // inputDeactivateBlock and is made up for now.
        bool busy = blockActive && playerInput != null && !canUseWeaponsInput();
        if (wasBusy && !busy) checkIfBlockInputIsCurrentlyInUse();
        wasBusy = busy;
    }

    /// <summary>A parry or a stagger takes the arms down; while the block lasts they come up again.</summary>
    void KeepArmsUp()
    {
        if (!blockActive || !canBlockWithCurrentWeapon() || mainPlayerController?.mainPlayerActionSystem is not { } actions) return;

        // armsTaken goes in by reference so that it lasts from one call to the next; Block resets
        // it each time the arms go up.
        if (actions.MayGoOnWith(UsesShield ? currentGrabbedWeaponInfo.regularMovementBlockShieldActionName : currentMeleeWeapon.blockActionName, ref armsTaken))
            checkIfBlockActive();
    }

    /// <summary>Unless something else has begun meanwhile.</summary>
    void StopAction(string actionName)
    {
        if (!string.IsNullOrEmpty(actionName)) mainPlayerController?.mainPlayerActionSystem?.stopCustomActionIfCurrentlyActive(actionName);
    }

    public void updateRegularBlockDamageProtectionValue() => setBlockDamageProtectionValue(false);
    public void updateReducedBlockDamageProtectionValue() => setBlockDamageProtectionValue(true);

    public void setBlockDamageProtectionValue(bool reduced)
    {
        reducedBlockDamageProtectionActive = reduced;
        // Health is told only while a block is up. Otherwise Block reads the new choice when it
        // next raises one.
        if (blockActive && canBlockWithCurrentWeapon()) mainHealth?.setBlockDamageProtectionAmount(Protection);
    }

    public void disableBlockInputPausedStateWithDuration(float pauseDuration)
    {
        // The pause keeps new blocks from starting but does not lower one that is up.
        StartRoutine(ref pauseBlockInputCoroutine, Pause());

        IEnumerator<Wait> Pause()
        {
            PauseBlock(true);
            yield return Wait.Seconds(pauseDuration);
            PauseBlock(false);
            if (!blockActivePreviously) yield break;

            // The wish is checked before and after this wait, because the button may be let go
            // during it.
            yield return Wait.Seconds(ResumesAfter);
            if (!blockActivePreviously) yield break;

            blockActivePreviously = false;
            inputActivateBlock();
        }
    }

    public void stopDisableBlockInputPausedStateWithDurationCoroutine() => StopRoutine(ref pauseBlockInputCoroutine);

    void PauseBlock(bool state)
    {
        // Both flags must be set before LetHandsGrab, which reads the second.
        blockInputPaused = blockPausedForTime = state;
        LetHandsGrab();
    }

    public void setBlockInputPausedState(bool state) => blockInputPaused = state;
    public void setCanCancelBlockToStartAttackActiveState(bool state) => canCancelBlockToStartAttackActive = state;

    public void checkDisableHasExitTimeAnimator()
    {
        // Turns on the same switch as CancelBlockReaction for 0.2 seconds, but without its flag,
        // so attacks are not refused meanwhile.
        if (mainAnimator != null) StartRoutine(ref disableHasExitTimeCoroutine, Flash());

        IEnumerator<Wait> Flash()
        {
            mainAnimator.SetBool(cancelBlockReactionStateName, true);
            yield return Wait.Seconds(.2f);
            mainAnimator.SetBool(cancelBlockReactionStateName, false);
        }
    }

    public void checkEventsOnBlockDamage(bool state)
    {
        if (useEventsOnBlockDamage) (state ? eventOnBlockActivate : eventOnBlockDeactivate).Call();
    }

    public void checkEventsToUpdateCharacterSurfaceOnBlockStateChange()
    {
        if (carryingObject) (blockActive ? eventToUpdateCharacterSurfaceOnBlockOn : eventToUpdateCharacterSurfaceOnBlockOff).Call();
    }

    /// <summary>The health has told of a blocked blow.</summary>
    public void checkOnAttackBlocked()
    {
        if (carryingObject && currentGrabbedWeaponInfo is { getHealthFromBlocks: true } info) Heal(info.healthAmountFromBlocks);
    }

    public void checkOnAttackBlockedPerfectly()
    {
        if (!carryingObject) return;

        // The character's own reward takes the place of the weapon's. With 1 here and 5 on the
        // weapon, 1 is given.
        if (getHealthFromPerfectBlocksActive) Heal(healthAmountFromPerfectBlocksValue);
        else if (currentGrabbedWeaponInfo is { getHealthFromPerfectBlocks: true } info) Heal(info.healthAmountFromPerfectBlocks);
        if (useEventOnAttackBlockedPerfectly) eventOnAttackBlockedPerfectly.Call();
    }

    void Heal(float amount)
    {
        // Nothing is given at full health or for an amount of zero or less.
        if (amount > 0 && mainHealth is { } life && !life.checkIfMaxHealthWithHealthManagement()) life.getHealth(amount);
    }

    public void checkIfActivateParryStateIfAttackInProcess()
    {
        // A blow that ended at 10 still counts until 10.5. The test for more than zero keeps the
        // first half second of play from counting when there has been no attack yet.
        bool strikes = attackInProcess || lastTimeAttackComplete > 0 && Time.Now < lastTimeAttackComplete + ParriedUntil;
        if (useEventToActivateParryStateIfAttackInProcess && carryingObject && strikes) eventToActivateParryStateIfAttackInProcess.Call();
    }

    public void checkDurabilityOnBlock()
    {
        if (!carryingObject || !checkDurabilityOnBlockEnabled) return;

        // With a shield out the wear goes to the shield through the manager, and without a manager
        // nothing breaks. Otherwise the weapon wears.
        bool broken = shieldActive ? Carried is { } carried && carried.checkDurabilityOnBlockWithShield(generalBlockDurabilityMultiplier)
            : currentMeleeWeapon.checkDurabilityOnBlock(generalBlockDurabilityMultiplier);
        if (broken && useEventOnDurabilityEmptyOnBlock) eventOnDurabilityEmptyOnBlock.Call();
    }

    public void setBlockModeEnabledState(bool state) => blockModeEnabled = state;
    /// <summary>
    /// A block already up keeps its old protection until the amount is next sent to health.
    /// </summary>
    public void setGeneralBlockProtectionMultiplierValue(float newValue) => generalBlockProtectionMultiplier = newValue;
    public void setCheckDurabilityOnBlockEnabledState(bool state) => checkDurabilityOnBlockEnabled = state;
    public void setGeneralBlockDurabilityMultiplier(float newValue) => generalBlockDurabilityMultiplier = newValue;
    public void setGetHealthFromPerfectBlocksActiveState(bool state) => getHealthFromPerfectBlocksActive = state;
    public void setHealthAmountFromPerfectBlocksValue(float newValue) => healthAmountFromPerfectBlocksValue = newValue;
}
