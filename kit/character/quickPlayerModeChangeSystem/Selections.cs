/*
 * Moves through the selections at an input, when an entry is switched on, and when the current one
 * is switched off or its weapon runs dry. A step asks MayStep first; then Step notes the time,
 * Next looks for an entry that can be used, and Select lets go of the others and applies the new
 * one through setSelectionInfo. FindFirst can mark a matching entry at the start without applying
 * it. The quick modes share changeOfModeInProcess and canUseInput with this, so no step is made
 * while a change settles.
 */
namespace Qorvel;

/// <remarks>Steps through a row of weapons, powers and modes, past those that are switched off or have nothing left to fire.</remarks>
public partial class quickPlayerModeChangeSystem
{
    /// <summary>Seconds until everything that starts with the scene has its weapons.</summary>
    const float UntilReady = .5f;

    public bool selectionInfoEnabled;
    /// <summary>Selections may be switched on and off by name.</summary>
    public bool setSelectionInfoEnableStateEnabled = true;
    /// <summary>What is switched on is chosen at once.</summary>
    public bool setSelectionInfoWhenEnabled = true;
    /// <summary>An empty weapon may choose the next one.</summary>
    public bool externalSetSelectionInfoEnabled = true;
    /// <summary>Seconds between two steps.</summary>
    public float minWaitTimeToChangeSelection = .3f;
    public bool checkCurrentSelectionInfoOnStart, activateSelectionOnStart, setCustomSelectionIndexOnStart;
    /// <summary>
    /// Read only if FindFirst has found a match and activateSelectionOnStart is set. A number past
    /// the end wraps round: with 4 entries, 5 makes Step begin from 4, and (4 + 1) % 4 is entry 1.
    /// </summary>
    public int customSelectionIndexOnStart;
    public List<selectionInfo> selectionInfoList = [];

    /// <summary>-1 for none.</summary>
    [RunTime] public int currentSelectionInfoIndex = -1;
    /// <summary>
    /// Select compares names to tell whether anything changes, so entries need names of their own.
    /// </summary>
    [RunTime] public string currentSelectionInfoName = "";
    /// <summary>
    /// Mark sets it together with the index. BeginAtWhatIsInHand moves the index alone, so this can
    /// be null while the index is not -1.
    /// </summary>
    [RunTime] public selectionInfo currentSelectionInfo;

    public class selectionInfo
    {
        public string Name = "";
        public bool selectionEnabled = true;
        public bool selectionIsWeapon, selectionIsMelee, selectionIsBow;
        /// <summary>A fire weapon is passed over without ammunition.</summary>
        public bool checkIfWeaponHasRemainAmmo;
        public string weaponName = "";
        public bool selectionIsPower, setNewPower;
        public string powerNameToUse = "";
        /// <summary>
        /// Decides whether an entry without a weapon sets the player mode. FindFirst judges an
        /// entry that has it by the mode alone, even if it is a weapon.
        /// </summary>
        public bool setModeToSelect;
        public string playerModeToSelect = "";

        [RunTime] public bool isCurrentSelection;
    }

    /// <summary>
    /// 0 until the first step, which therefore has no wait before it.
    /// </summary>
    float lastTimeSelectionInfoChanged;
    bool initialSelectioInfoChecked;
    Routine updateCoroutine;

    protected override void OnStart()
    {
        if (checkCurrentSelectionInfoOnStart) StartRoutine(ref updateCoroutine, FindFirst());
    }

    public void stopUpdateCoroutine() => StopRoutine(ref updateCoroutine);

    public void inputSetNextOrPreviousSelectionInfo(bool state)
    {
        if (!MayStep()) return;

        // Must come before the index is read, since it may move it: with the weapon of entry 2 in
        // hand, a first step forwards tries entry 3 instead of entry 0.
        BeginAtWhatIsInHand();
        Step(currentSelectionInfoIndex, state);
    }

    public void setSelectionModeEnabled(string selectionName) => setSelectionModeEnabledOrDisabledState(true, selectionName);
    public void setSelectionModeDisabled(string selectionName) => setSelectionModeEnabledOrDisabledState(false, selectionName);

    public void setSelectionModeEnabledOrDisabledState(bool state, string selectionName)
    {
        if (!selectionInfoEnabled || !setSelectionInfoEnableStateEnabled
            || selectionInfoList.FindIndex(s => s.Name == selectionName) is not (>= 0 and var index)) return;

        Log.If(showDebugPrint, $"setting selection info enabled state for {selectionName} as {state}");
        // Written before the step because Next reads it: a current entry that is switched off gets
        // passed over, and one switched on is the first that StepTo tries.
        selectionInfoList[index].selectionEnabled = state;
        if (state && setSelectionInfoWhenEnabled) StepTo(index);
        else if (!state && index == currentSelectionInfoIndex)
        {
            Log.If(showDebugPrint, "current selection has been disabled, so checking to set next one");
            inputSetNextOrPreviousSelectionInfo(true);
        }
    }

    /// <summary>For the events of weapons that have fired their last shot.</summary>
    public void checkToSelectNextSelectionOnWeaponAmmoEmpty()
    {
        if (!selectionInfoEnabled || !externalSetSelectionInfoEnabled || currentSelectionInfoIndex == -1) return;

        Log.If(showDebugPrint, "checkToSelectNextSelectionOnWeaponAmmoEmpty");
        if (mainPlayerWeaponsManager is not { weaponsModeActive: true } weapons) return;

        if (currentSelectionInfo is not { } current) return;

        string name = weapons.getCurrentWeaponName();
        Log.If(showDebugPrint, $"checking state empty ammon on {name} {current.selectionEnabled} {current.isCurrentSelection} {current.weaponName == name}");
        // The weapon in hand need not be the one that was selected. Unless the current entry is
        // enabled, marked and names that very weapon, its last shot moves nothing.
        if (!current.selectionEnabled || !current.isCurrentSelection || current.weaponName != name) return;

        int left = weapons.getAllRemainAmmoOnWeapon(name);
        Log.If(showDebugPrint, $"remain ammo {left}");
        if (left > 0) return;

        Log.If(showDebugPrint, "player using fire weapons mode, and the current weapon is empty, setting next mode or weapon");
        // Next starts one past this entry and comes to it last. If it is chosen again for want of
        // another, Select finds the same name and leaves it alone.
        inputSetNextOrPreviousSelectionInfo(true);
    }

    public void setSelectionInfoEnabledState(bool state) => selectionInfoEnabled = state;
    public void setSetSelectionInfoEnableStateEnabledState(bool state) => setSelectionInfoEnableStateEnabled = state;
    public void setExternalSetSelectionInfoEnabledState(bool state) => externalSetSelectionInfoEnabled = state;

    IEnumerator<Wait> FindFirst()
    {
        yield return Wait.Seconds(UntilReady);
        if (string.IsNullOrEmpty(mainPlayerStatesManager?.currentPlayersModeName)) yield break;

        // With setModeToSelect the player mode has to match; otherwise the entry must be a weapon
        // whose name equals the one in hand for its kind. Empty hands give no name and so can't
        // match an entry whose weaponName is empty.
        int found = selectionInfoList.FindIndex(s => s.selectionEnabled && (s.setModeToSelect
            ? s.playerModeToSelect == mainPlayerStatesManager.currentPlayersModeName
            : s.selectionIsWeapon && NameInHand(s.selectionIsMelee) is not (null or "") and var name && name == s.weaponName));
        if (found < 0)
        {
            Log.If(showDebugPrint, "initial selection not found");
            yield break;
        }

        Mark(found);
        Log.If(showDebugPrint, $"setting initial selection info {currentSelectionInfoName}");
        if (!activateSelectionOnStart) yield break;

        // Mark has just stored this name, and Select would otherwise take the entry for the
        // current one and not apply it.
        currentSelectionInfoName = "";
        StepTo(setCustomSelectionIndexOnStart ? customSelectionIndexOnStart : found);
    }

    /// <summary>To this one, or the next after it that can be used.</summary>
    void StepTo(int index)
    {
        if (!MayStep()) return;

        initialSelectioInfoChecked = true;
        // One less, as Next begins one past its start: index 2 is passed on as 1, so 2 is tried
        // first, and 0 becomes -1, from which (-1 + 1) % count is 0.
        Step(Math.Max(index, 0) - 1, forwards: true);
    }

    void Step(int from, bool forwards)
    {
        // Noted before the search, so a step that finds nothing usable starts the wait as well.
        lastTimeSelectionInfoChanged = Time.Now;
        if (Next(from, forwards) is var index and >= 0) Select(index);
    }

    bool MayStep()
    {
        if (!selectionInfoEnabled || selectionInfoList.Count == 0) return false;
        if (changeOfModeInProcess)
        {
            Log.If(showDebugPrint, $"change of selection in process, cancelling next or previous selection {currentSelectionInfoIndex}");
            return false;
        }
        // Also makes sure that there is a mainPlayerController, which BeginAtWhatIsInHand reads
        // without a null check.
        if (!IsReady()) return false;
        if (lastTimeSelectionInfoChanged == 0 || Time.Now >= lastTimeSelectionInfoChanged + minWaitTimeToChangeSelection) return true;

        Log.If(showDebugPrint, "waiting for enough delay to change selection");
        return false;
    }

    /// <summary>The first step leads on from the weapon or the mode that the character has already.</summary>
    void BeginAtWhatIsInHand()
    {
        if (initialSelectioInfoChecked && currentSelectionInfoIndex != -1) return;

        initialSelectioInfoChecked = true;
        bool melee = mainPlayerController.playerUsingMeleeWeapons, armed = melee || mainPlayerController.isPlayerUsingWeapons();
        string name = armed ? NameInHand(melee) : mainPlayerStatesManager?.currentPlayersModeName;
        if (string.IsNullOrEmpty(name)) return;

        // Armed, the weapon's name decides, otherwise the player mode. Entries that are switched
        // off match too, since this is only the place to step from.
        int index = selectionInfoList.FindIndex(s => (armed ? s.weaponName : s.playerModeToSelect) == name);
        // The mark lets Select call StopUsing on it when the step leads away. Without a match, an
        // index of -1 leads forwards to the first entry and backwards to the last.
        if (index >= 0) (currentSelectionInfoIndex, selectionInfoList[index].isCurrentSelection) = (index, true);
    }

    /// <summary>The next one that can be used; -1 when there is none.</summary>
    int Next(int from, bool forwards)
    {
        int count = selectionInfoList.Count;
        for (int i = 1; i <= count; i++)
        {
            // With 4 entries, forwards from 3 tries 0, 1, 2, 3 and backwards from 1 tries 0, 3, 2,
            // 1, so the start itself comes last. Adding count keeps the remainder from going below
            // zero.
            int index = forwards ? (from + i) % count : (Math.Max(from, 0) - i + count) % count;
            var selection = selectionInfoList[index];
            if (!selection.selectionEnabled) continue;
            if (!IsEmpty(selection)) return index;

            Log.If(showDebugPrint, $"{(forwards ? "increasing" : "decreasing")} selection index due to empty ammo");
        }
        return -1;
    }

    bool IsEmpty(selectionInfo selection)
    {
        if (!selection.selectionIsWeapon || selection.selectionIsMelee || !selection.checkIfWeaponHasRemainAmmo) return false;

        int loaded = mainPlayerWeaponsManager?.getAllRemainAmmoOnWeapon(selection.weaponName) ?? 0,
            kept = mainPlayerWeaponsManager?.getWeaponAmmoAmountFromInventory(selection.weaponName) ?? 0;
        // Either kind will do: 0 loaded and 12 in the inventory can still be used. Without a
        // weapons manager both are 0 and the entry is passed over.
        bool empty = loaded < 1 && kept < 1;
        Log.If(showDebugPrint, $"checking if remain ammo on weapon {loaded} {kept} {!empty}");
        return empty;
    }

    void Select(int index)
    {
        for (int i = 0; i < selectionInfoList.Count; i++)
        {
            if (i == index) continue;

            if (selectionInfoList[i].isCurrentSelection) StopUsing(selectionInfoList[i]);
            selectionInfoList[i].isCurrentSelection = false;
        }

        string before = currentSelectionInfoName;
        Mark(index);
        Log.If(showDebugPrint, $"setting selection info {currentSelectionInfoName}");
        if (before != "" && before == currentSelectionInfoName) Log.If(showDebugPrint, "selection already current one, cancelling");
        else setSelectionInfo();
    }

    /// <summary>
    /// Needs an index within the list. It draws nothing and leaves the marks of other entries,
    /// which Select clears.
    /// </summary>
    void Mark(int index)
    {
        (currentSelectionInfoIndex, currentSelectionInfo) = (index, selectionInfoList[index]);
        (currentSelectionInfo.isCurrentSelection, currentSelectionInfoName) = (true, currentSelectionInfo.Name);
    }

    /// <summary>
    /// Ends only what is going on at the moment. The bow comes first, because one that isn't marked
    /// as melee would otherwise be stopped as a fire weapon.
    /// </summary>
    void StopUsing(selectionInfo selection)
    {
        if (selection.selectionIsWeapon && selection.selectionIsBow)
        {
            if (mainBowSystem is { aimingBowActive: true }) mainBowSystem.inputStopFireArrowWithoutAim();
        }
        else if (selection is { selectionIsWeapon: true, selectionIsMelee: false })
        {
            if (mainPlayerWeaponsManager is { } weapons && weapons.isCharacterShooting()) weapons.inputHoldOrReleaseShootWeapon(false);
        }
        else if (selection.selectionIsPower && mainOtherPowers is { } powers && powers.isAimingPower()) powers.inputHoldOrReleaseShootPower(false);
    }

    void setSelectionInfo()
    {
        var chosen = currentSelectionInfo;
        // A weapon entry ends here: its power and setModeToSelect are not looked at, but
        // playerModeToSelect goes along with the weapon.
        if (chosen.selectionIsWeapon)
        {
            Weapon wanted = new(chosen.weaponName, chosen.selectionIsMelee, chosen.selectionIsBow, chosen.playerModeToSelect);
            if (!Holds(wanted)) TakeInHand(wanted);
            return;
        }

        skipDrawActions();
        if (chosen.setModeToSelect) mainPlayerStatesManager?.setPlayerModeByName(chosen.playerModeToSelect);
        if (chosen is { selectionIsPower: true, setNewPower: true }) mainOtherPowers?.setCurrentPowerByName(chosen.powerNameToUse);
    }
}
