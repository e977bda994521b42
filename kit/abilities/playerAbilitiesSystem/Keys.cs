/*
 * Carries a press, a hold and a release to the chosen ability in layers. The input methods ask
 * HearsKeys first; pressDown, pressHold and pressUp check Listens, the ability's switches, whether
 * the player is busy and the energy, and the quick slots call them directly. What passes is
 * confirmed at once, or goes to an event whose listener has to call the confirm method. Confirming
 * charges energy, flips the pressed state, runs the ability and begins its times, in that order.
 */
namespace Qorvel;

/// <remarks>From a key that is pressed, held and let go to the chosen ability.</remarks>
public partial class playerAbilitiesSystem
{
    /// <summary>
    /// While true, using a device doesn't make playerIsBusy answer true.
    /// </summary>
    public bool pauseCheckUsingDeviceOnAbilityInput;

    [RunTime] public bool inputPaused;
    /// <summary>From a press to its release.</summary>
    [RunTime] public bool abilityInputInUse;
    /// <summary>The wheel is open.</summary>
    [RunTime] public bool selectingAbility;

    /// <summary>With a few words why nothing happens, for whoever wants to know.</summary>
    public EventList<string> eventOnRefused = new();

    /// <summary>The next release counts as none, and nothing is pressed until then.</summary>
    bool cancelled;
    /// <summary>
    /// True only during inputSelectAndPressDownNewAbilityTemporally, so that an open menu doesn't
    /// make the player busy for that one press.
    /// </summary>
    bool menusDontCount;

    bool Listens => abilitiesSystemEnabled && mainPlayerController is { isDead: false } who
        && !(disableAbilitySystemOnFirstPerson && who.firstPersonActive);

    /// <summary>
    /// An action makes the player busy unless the chosen ability may go on during one and its own
    /// step is running. With nothing chosen, an action counts. Menus don't count during a
    /// turn-based combat action.
    /// </summary>
    public bool playerIsBusy() => mainPlayerController is { } who &&
        (who.usingDevice && !pauseCheckUsingDeviceOnAbilityInput ||
         who.actionActive && currentAbilityInfo is not { canStopAbilityIfActionActive: true, updateAbilityInProcess: true } ||
         !who.turnBasedCombatActionActive && !menusDontCount && (who.usingSubMenu || who.playerMenuActive));

    /// <summary>
    /// Needs a controller as soon as the ability is bound to the ground; the press and the hold
    /// have passed Listens by then, which demands one.
    /// </summary>
    public bool checkIfAbilityCanBeActivated() =>
        currentAbilityInfo is { } ability && (!ability.canBeUsedOnlyOnGround || mainPlayerController.playerOnGround);

    public bool canUseInput() => mainPlayerController is { closeCombatAttackInProcess: false };
    bool HearsKeys => !inputPaused && canUseInput();

    public void pressDownUseCurrentAbility()
    {
        if (!Listens || cancelled || currentAbilityInfo is not { abilityEnabled: true, useInputOnPressDown: true } ability) return;

        // Read before confirming flips it: true means that this press ends what an earlier one
        // began.
        bool turnsOff = ability.abilityCurrentlyActiveFromPressDown;
        // A busy player may still turn off an ability that allows it, but can't turn one on.
        if (playerIsBusy() && !(ability.canUsePressDownInputIfPlayerBusy && turnsOff)) return;
        if (selectingAbility) return;
        if (WhyNot(ability, turnsOff) is { } why)
        {
            // Only refusals from WhyNot are told; the returns above are silent.
            eventOnRefused.Call(why);
            return;
        }

        // With a condition nothing is charged or flipped yet; that waits until the listener calls
        // confirmPressDownUseCurrentAbility.
        if (ability.useConditionCheckToActivateAbilityOnPressDown) ability.eventToCallToCheckConditionOnPressDown.Call();
        else confirmPressDownUseCurrentAbility();
    }

    /// <summary>
    /// The first match wins, so an ability that cools down while the character is in the air says
    /// "Not yet". Energy isn't asked for when turning off: with none left, a running ability can
    /// still be ended.
    /// </summary>
    string WhyNot(abilityInfo ability, bool turnsOff) => ability switch
    {
        { useCoolDown: true, coolDownInProcess: true } => "Not yet",
        { Rests: true } => "It still lasts",
        _ when !checkIfAbilityCanBeActivated() => "Only with firm ground underfoot",
        _ when !turnsOff && !checkIfAbilityNeedsEnergy() => "Not enough energy",
        _ => null,
    };

    /// <summary>
    /// Repeats none of the checks except that an ability is chosen; the rest is up to the caller.
    /// </summary>
    public void confirmPressDownUseCurrentAbility()
    {
        if (currentAbilityInfo is not { } ability) return;

        // Has to come before the flip. With useEnergyOnceOnPressDown the first press finds the
        // state false and pays, the second finds it true and is free; without it both pay.
        if (ability.useEnergyOnPressDown && !(ability.useEnergyOnceOnPressDown && ability.abilityCurrentlyActiveFromPressDown)) checkAbilityUseEnergy();
        // Kept apart because useAbilityPressDown may change the state, while BeginTimes needs to
        // know what the key did.
        bool turnsOn = ability.abilityCurrentlyActiveFromPressDown = !ability.abilityCurrentlyActiveFromPressDown;
        ability.useAbilityPressDown();
        // it may be over already, and a key that is let go says itself when it is
        if (ability.abilityCurrentlyActiveFromPressDown || ability.useInputOnPressUp) ability.activateUpdateAbility();
        else ability.stopActivateUpdateAbility();
        // Lets a quick slot be pressed while this key is still down, since those wait for
        // abilityInputInUse to be false.
        if (ability.disableAbilityInputInUseStateOnPressDown) abilityInputInUse = false;
        ability.BeginTimes(ability.useTimeLimitOnPressDown, ability.useCoolDownOnPressDown, turnsOn);
    }

    public void pressHoldUseCurrentAbility()
    {
        if (!Listens || cancelled || selectingAbility || currentAbilityInfo is not { abilityEnabled: true, useInputOnPressHold: true } ability) return;
        if (playerIsBusy() || !checkIfAbilityCanBeActivated() || !checkIfAbilityNeedsEnergy()) return;

        // Paid at each call that gets this far, so a cost of 5 over 10 calls takes 50. Abilities
        // that cost by rate pay nothing here.
        if (ability.useEnergyOnPressHold) checkAbilityUseEnergy();
        ability.useAbilityPressHold();
    }

    public void pressUpUseCurrentAbility()
    {
        if (!Listens) return;
        if (cancelled)
        {
            // One release is swallowed and ends the cancelling; the next press counts again.
            cancelled = false;
            return;
        }
        if (selectingAbility || currentAbilityInfo is not { abilityEnabled: true, useInputOnPressUp: true } ability || playerIsBusy()) return;
        // The press state alternates: after a first press it is true and the release counts, after
        // a second it is false and the release does nothing.
        if (ability.checkIfInputPressDownBeforeActivateUp && !ability.abilityCurrentlyActiveFromPressDown) return;
        // Only the release that turns it on has to find enough energy beforehand.
        if (ability.Rests || !ability.abilityCurrentlyActiveFromPressUp && !checkIfAbilityNeedsEnergy()) return;

        if (ability.useConditionCheckToActivateAbilityOnPressUp) ability.eventToCallToCheckConditionOnPressUp.Call();
        else confirmPressUpUseCurrentAbility();
    }

    public void confirmPressUpUseCurrentAbility()
    {
        if (currentAbilityInfo is not { } ability) return;

        // the release that turns it off is the one that costs
        if (ability.useEnergyOnPressUp && !(ability.useEnergyOnceOnPressUp && !ability.abilityCurrentlyActiveFromPressUp)) checkAbilityUseEnergy();
        ability.abilityCurrentlyActiveFromPressUp = !ability.abilityCurrentlyActiveFromPressUp;
        ability.useAbilityPressUp();
        // The ability's step ends with the release, even if this release has just turned the
        // release state on.
        ability.stopActivateUpdateAbility();
        ability.BeginTimes(ability.useTimeLimitOnPressUp, ability.useCoolDownOnPressUp, ability.abilityCurrentlyActiveFromPressUp);
    }

    /// <summary>What has begun with a press doesn't end with its release.</summary>
    public void cancelPressAbility() => cancelled = true;

    public void inputPressDownUseCurrentAbility()
    {
        if (!HearsKeys) return;

        // Set before the press is judged, so a refused press also counts as a key that is down.
        abilityInputInUse = true;
        pressDownUseCurrentAbility();
    }

    public void inputPressHoldUseCurrentAbility()
    {
        if (HearsKeys) pressHoldUseCurrentAbility();
    }

    public void inputPressUpUseCurrentAbility()
    {
        // the key is up, whoever hears it
        abilityInputInUse = false;
        if (HearsKeys) pressUpUseCurrentAbility();
    }

    public void inputSetNextAbility()
    {
        if (HearsKeys) setNextAbility();
    }

    public void inputSetPreviousAbility()
    {
        if (HearsKeys) setPreviousAbility();
    }

    public void inputSelectAndPressDownNewAbility(string abilityName)
    {
        if (!HearsKeys) return;

        setCurrentAbilityByName(abilityName);
        inputPressDownUseCurrentAbility();
    }

    /// <summary>Uses another one; its release goes back to the one before.</summary>
    public void inputSelectAndPressDownNewSeparatedAbility(string abilityName)
    {
        if (!HearsKeys) return;

        // Remembered before the change below. If A is chosen and B pressed, A is kept; pressing A
        // while B is chosen keeps A rather than storing B.
        if (currentAbilityInfo is { } current && abilityName != previousAbilityActiveName) previousAbilityActiveName = current.Name;
        inputSelectAndPressDownNewAbility(abilityName);
    }

    public void inputSelectAndPressHoldNewSeparatedAbility() => inputPressHoldUseCurrentAbility();

    public void inputSelectAndPressUpNewSeparatedAbility()
    {
        if (!HearsKeys) return;

        // The release has to reach the borrowed ability before the choice goes back, or the
        // earlier one would get it.
        inputPressUpUseCurrentAbility();
        checkPreviousAbilityActive();
    }

    /// <param name="abilityIsTemporallyActivated">It is only pressed, and the one before is chosen again at once.</param>
    public void inputSelectAndPressDownNewAbilityTemporally(string abilityName, bool abilityIsTemporallyActivated, bool ignoreCheckMenusState)
    {
        menusDontCount = ignoreCheckMenusState;
        if (abilityIsTemporallyActivated)
        {
            inputSelectAndPressDownNewSeparatedAbility(abilityName);
            if (HearsKeys) checkPreviousAbilityActive();
        }
        else inputSelectAndPressDownNewAbility(abilityName);
        menusDontCount = false;
    }

    public bool isAbilityInputInUse() => abilityInputInUse;
    public void setInputPausedState(bool state) => inputPaused = state;
    public void setSelectingAbilityActiveState(bool state) => selectingAbility = state;
    public void setPauseCheckUsingDeviceOnAbilityInputState(bool state) => pauseCheckUsingDeviceOnAbilityInput = state;
    public void togglePauseCheckUsingDeviceOnAbilityInputState() => pauseCheckUsingDeviceOnAbilityInput = !pauseCheckUsingDeviceOnAbilityInput;
}
