/*
 * Turns the press, hold and let-go of an input into the use of a mode. inputActivateMode picks the
 * mode, calls the events and hands over to Begin, which uses a weapon already held, has another
 * one drawn first, or goes on to powers and close combat. Settle waits until the drawn weapon is
 * ready, uses it and then carries out a let-go that came in between. changeOfModeInProcess holds
 * off other input meanwhile, so whatever ends a change has to clear it.
 */
namespace Qorvel;

/// <summary>One input takes a character straight into a way of fighting and uses it at once: a weapon, a power, a blow or a block.</summary>
/// <remarks>Nothing else is chosen while a change settles; then the weapon that was asked for is used.</remarks>
public partial class quickPlayerModeChangeSystem : Behaviour
{
    /// <summary>Seconds that no change takes longer than.</summary>
    const float LongestChange = 1;

    public bool quickChangeEnabled = true;
    /// <summary>Seconds from the choice until the weapon is used.</summary>
    public float minWaitTimeToChangeMode = .3f;
    /// <summary>An input that was let go while its change settled is let go again afterwards.</summary>
    public bool checkIfInputActiveModePressUpDuringModeCompleteCheck;
    public List<quickModeInfo> quickModeInfoList = [];
    public bool showDebugPrint;

    /// <summary>
    /// Input is refused by canUseInput while this is null, and what runs after that check reads it
    /// directly. UseWeapon, UseBareHands and StopUsing pass over a manager that is null.
    /// </summary>
    public playerController mainPlayerController;
    public playerWeaponsManager mainPlayerWeaponsManager;
    public meleeWeaponsGrabbedManager mainMeleeWeaponsGrabbedManager;
    public bowSystem mainBowSystem;
    public inventoryQuickAccessSlotsSystem mainInventoryQuickAccessSlotsSystem;
    public playerStatesManager mainPlayerStatesManager;
    public otherPowers mainOtherPowers;
    public closeCombatSystem mainCloseCombatSystem;

    [RunTime] public string currentModeName = "";
    /// <summary>
    /// Set together with currentModeName; a hold or a let-go counts only if it gives that name.
    /// </summary>
    [RunTime] public quickModeInfo currentQuickModeInfo;
    [RunTime] public bool changeOfModeInProcess;

    public class quickModeInfo
    {
        public string quickModeName = "";
        public bool useWeaponOnMode;
        public string weaponNameToUse = "";
        /// <summary>
        /// A bow needs both: UseWeapon and StopUsing look at weaponIsBow only after weaponIsMelee,
        /// and treat a weapon without that as a fire weapon.
        /// </summary>
        public bool weaponIsMelee, weaponIsBow;
        /// <summary>Blocks instead of striking.</summary>
        public bool modeUsedToBlock;
        /// <summary>Any weapon of the kind will do.</summary>
        public bool useFirstWeaponTypeEquippedFound;
        public bool useCurrentWeaponIfAlreadyCarriedOnSameMode;
        /// <summary>
        /// A power is fired only if modeUsesPressDownAndUpInput is set too; without it the mode can
        /// choose a power but doesn't shoot.
        /// </summary>
        public bool modeIsPower, setNewPower;
        public string powerNameToUse = "";
        public bool modeIsCloseCombat;
        public string closeCombatAttackName = "";
        public bool setModeToSelect;
        public string playerModeToSelect = "";
        /// <summary>Begins at the press of the input and ends when that is let go.</summary>
        public bool modeUsesPressDownAndUpInput;
        /// <summary>
        /// Matters only for powers, and only while pressDownActive is on, so it needs
        /// modeUsesPressDownAndUpInput as well.
        /// </summary>
        public bool modeUsesPressHoldInput;
        public bool useEventsOnModeChange;
        public EventList eventOnSelectMode = new(), eventOnUnSelectMode = new();
        public bool useEventOnUseMode;
        public EventList eventOnUseMode = new();

        /// <summary>
        /// pressDownActive means that a let-go is still to come. NoteUse sets it, and without it a
        /// hold or a let-go does nothing.
        /// </summary>
        [RunTime] public bool isCurrentMode, pressDownActive;
    }

    /// <summary>
    /// Name given with a let-go that came during a change, or empty. Settle compares it with the
    /// current mode, so one for another mode is dropped.
    /// </summary>
    string letGoMeanwhile = "";
    Routine checkChangeOfModeCoroutine;

    protected override void OnDisable()
    {
        if (changeOfModeInProcess) stopUpdateCheckChangeOfModeCoroutine();
    }

    public void inputActivateMode(string modeName)
    {
        if (!quickChangeEnabled || IsChanging($"press up on mode {modeName}") || !IsReady()) return;

        // A let-go left over from a change that was cut short must not end this new use.
        letGoMeanwhile = "";
        if (currentQuickModeInfo != null && modeName == currentModeName)
        {
            // a weapon may have been put away since
            if (currentQuickModeInfo.useWeaponOnMode) Begin(currentQuickModeInfo);
            else UseAgain(currentQuickModeInfo);
            return;
        }
        if (quickModeInfoList.Find(mode => mode.quickModeName == modeName) is not { } chosen) return;

        foreach (var other in quickModeInfoList)
        {
            if (other == chosen) continue;

            // Only a mode whose input is still down has something to stop. The event below goes to
            // all other modes that use events, whether or not they were current, so its listeners
            // must bear being called for a mode that was not in use.
            if (other.isCurrentMode && other.pressDownActive) StopUsing(other);
            other.isCurrentMode = other.pressDownActive = false;
            if (other.useEventsOnModeChange) other.eventOnUnSelectMode.Call();
        }
        currentQuickModeInfo = chosen;
        currentModeName = modeName;
        chosen.isCurrentMode = true;
        if (chosen.useEventsOnModeChange) chosen.eventOnSelectMode.Call();
        // Done only on a change of mode; a repeated press of the same mode leaves the attack index
        // alone.
        if (chosen.weaponIsMelee) mainMeleeWeaponsGrabbedManager?.resetCurrentAttackByIndex();
        Begin(chosen);
    }

    public void inputActiveModePressHold(string modeName)
    {
        if (!quickChangeEnabled || IsChanging($"press hold on mode {modeName}") || modeName != currentModeName) return;

        Log.If(showDebugPrint, $"pressing hold on current mode {modeName}");
        if (currentQuickModeInfo is { modeUsesPressHoldInput: true, pressDownActive: true, modeIsPower: true }) mainOtherPowers?.inputHoldShootPower();
    }

    public void inputActiveModePressUp(string modeName)
    {
        if (!quickChangeEnabled) return;
        if (IsChanging($"press up on mode {modeName}"))
        {
            if (checkIfInputActiveModePressUpDuringModeCompleteCheck) letGoMeanwhile = modeName;
            return;
        }
        if (modeName != currentModeName)
        {
            Log.If(showDebugPrint, "input mode name doesn't match the current mode to press up, cancelling check");
            return;
        }

        Log.If(showDebugPrint, $"pressing up on current mode {modeName}");
        if (currentQuickModeInfo is not { modeUsesPressDownAndUpInput: true, pressDownActive: true } mode) return;

        StopUsing(mode);
        // Begin and UseAgain call skipDrawActions for a power, and the regular ones come back when
        // it is let go. After a drawn weapon, Settle sees to that.
        if (mode is { useWeaponOnMode: false, modeIsPower: true }) reactivateRegularDrawActionsOnWeapons();
        mode.pressDownActive = false;
    }

    public void checkIfModeActiveToReleaseIt()
    {
        // Checks for a change itself, so that this call is not kept as a let-go for later.
        if (quickChangeEnabled && !changeOfModeInProcess && currentQuickModeInfo is { pressDownActive: true }) inputActiveModePressUp(currentModeName);
    }

    public void inputActivateModeDownHoldUpExternally(string modeName)
    {
        // If this press starts a change, the hold is refused, and the let-go is kept only with
        // checkIfInputActiveModePressUpDuringModeCompleteCheck.
        inputActivateMode(modeName);
        inputActiveModePressHold(modeName);
        inputActiveModePressUp(modeName);
    }

    public bool canUseInput()
    {
        var who = mainPlayerController;
        // The first pattern catches a null controller too, so the questions after it can read who.
        // Only the first reason that applies is logged, and null means that input may go ahead.
        string why = who is not { canMove: true } ? "player can't move" : who.playerIsBusy() ? "player busy" : who.gamePaused ? "game paused" :
            !who.checkPlayerIsNotCarringWeapons() ? "not carrying weapons" : who.closeCombatAttackInProcess ? "close combat in progress" : null;
        if (why != null) Log.If(showDebugPrint, $"{why}, cancelling");
        return why == null;
    }

    public void stopUpdateCheckChangeOfModeCoroutine()
    {
        // The routine won't reach its own end now, so its last steps are done here. A flag left on
        // would refuse each later mode and selection.
        StopRoutine(ref checkChangeOfModeCoroutine);
        changeOfModeInProcess = false;
        reactivateRegularDrawActionsOnWeapons();
    }

    void Begin(quickModeInfo mode)
    {
        // Comes before any drawing, so pressDownActive is already on when Settle carries out a
        // let-go.
        NoteUse(mode);
        if (mode.useWeaponOnMode)
        {
            Weapon wanted = new(mode.weaponNameToUse, mode.weaponIsMelee, mode.weaponIsBow, mode.playerModeToSelect, mode.useFirstWeaponTypeEquippedFound,
                mode.useCurrentWeaponIfAlreadyCarriedOnSameMode);
            if (Holds(wanted)) UseWeapon(mode);
            else TakeInHand(wanted, thenUse: mode);
            return;
        }

        skipDrawActions();
        if (mode.setModeToSelect) mainPlayerStatesManager?.setPlayerModeByName(mode.playerModeToSelect);
        if (mode is { modeIsPower: true, setNewPower: true }) mainOtherPowers?.setCurrentPowerByName(mode.powerNameToUse);
        UseBareHands(mode);
    }

    /// <summary>
    /// Repeats the use only, without setting the player mode and the power again as Begin does.
    /// </summary>
    void UseAgain(quickModeInfo mode)
    {
        NoteUse(mode);
        skipDrawActions();
        UseBareHands(mode);
    }

    static void NoteUse(quickModeInfo mode)
    {
        if (mode.useEventOnUseMode) mode.eventOnUseMode.Call();
        if (mode.modeUsesPressDownAndUpInput) mode.pressDownActive = true;
    }

    void UseWeapon(quickModeInfo mode)
    {
        if (!mode.weaponIsMelee) mainPlayerWeaponsManager?.inputHoldOrReleaseShootWeapon(true);
        else if (mode.weaponIsBow) mainBowSystem?.inputFireArrow();
        else if (mode.modeUsedToBlock) mainMeleeWeaponsGrabbedManager?.activateOrDeactivateBlockGrabbedObjectMeleeeCheckingCurrentState(true);
        else mainMeleeWeaponsGrabbedManager?.activateGrabbedObjectMeleeAttackByIndex();
    }

    void UseBareHands(quickModeInfo mode)
    {
        if (mode is { modeIsPower: true, modeUsesPressDownAndUpInput: true }) mainOtherPowers?.inputHoldOrReleaseShootPower(true);
        if (!mode.modeIsCloseCombat) return;

        if (mode.modeUsedToBlock) mainCloseCombatSystem?.setBlockStateWithoutInputCheck(true);
        else mainCloseCombatSystem?.useAttack(mode.closeCombatAttackName);
    }

    /// <summary>
    /// Ends shooting, a bow, a power or a block. A blow, with a weapon or without, needs no end
    /// here.
    /// </summary>
    void StopUsing(quickModeInfo mode)
    {
        if (!mode.useWeaponOnMode)
        {
            if (mode.modeIsPower)
            {
                mainOtherPowers?.inputHoldOrReleaseShootPower(false);
                Log.If(showDebugPrint, "mode is powers, stopping shoot");
            }
            if (mode is { modeIsCloseCombat: true, modeUsedToBlock: true }) mainCloseCombatSystem?.setBlockStateWithoutInputCheck(false);
            return;
        }

        Log.If(showDebugPrint, "using weapons on mode");
        if (!mode.weaponIsMelee)
        {
            mainPlayerWeaponsManager?.inputHoldOrReleaseShootWeapon(false);
            Log.If(showDebugPrint, "weapon is fire weapon, stopping shoot");
            return;
        }

        Log.If(showDebugPrint, "weapon is melee");
        if (mode.weaponIsBow)
        {
            mainBowSystem?.inputStopFireArrowWithoutAim();
            Log.If(showDebugPrint, "weapon is bow, stoppig fire arrows");
        }
        else if (mode.modeUsedToBlock) mainMeleeWeaponsGrabbedManager?.activateOrDeactivateBlockGrabbedObjectMeleeeCheckingCurrentState(false);
    }

    /// <param name="thenUse">Null only draws the weapon.</param>
    IEnumerator<Wait> Settle(quickModeInfo thenUse)
    {
        changeOfModeInProcess = true;
        // At least the shortest wait, and with a mode to use also until its weapon is ready. At .3
        // seconds, a weapon ready after .1 is used just past .3, and one ready after .6 at about
        // .6.
        for (float passed = 0; passed <= minWaitTimeToChangeMode || thenUse != null && !IsInHand(thenUse); passed += Time.FrameTime)
        {
            // Also limits a minWaitTimeToChangeMode above 1. Running out of time cancels nothing:
            // the weapon is still used below.
            if (passed > LongestChange)
            {
                Log.If(showDebugPrint, "coroutine to check state ran out of time, resuming process");
                break;
            }
            yield return Wait.Frame;
        }

        reactivateRegularDrawActionsOnWeapons();
        // Asked only now, since the character may have died during the wait.
        if (thenUse != null && !mainPlayerController.isDead) UseWeapon(thenUse);
        // Must be off before the let-go below, which inputActiveModePressUp would otherwise refuse
        // and store again.
        changeOfModeInProcess = false;

        string letGo = letGoMeanwhile;
        letGoMeanwhile = "";
        // Follows UseWeapon, so an input tapped faster than the weapon is drawn still gives one
        // use and then its end.
        if (letGo != "" && letGo == currentModeName) inputActiveModePressUp(letGo);
    }

    /// <summary>Heavy ones take longer to come there than the shortest change.</summary>
    bool IsInHand(quickModeInfo mode) => mode.weaponIsMelee
        ? mainMeleeWeaponsGrabbedManager == null || mainPlayerController is { playerUsingMeleeWeapons: true, actionActive: false }
        : mainPlayerWeaponsManager is not { } guns
            || mainPlayerController.isPlayerUsingWeapons() && guns.checkPlayerIsNotCarringWeapons() && guns.currentWeaponWithHandsInPosition();

    /// <summary>
    /// Used by the modes and by MayStep alike, so a new condition in canUseInput holds for both.
    /// </summary>
    bool IsReady()
    {
        if (canUseInput()) return true;

        Log.If(showDebugPrint, "player is busy, cancelling checking up action");
        return false;
    }

    bool IsChanging(string refused)
    {
        if (changeOfModeInProcess) Log.If(showDebugPrint, $"change of mode in process, cancelling {refused}");
        return changeOfModeInProcess;
    }
}
