/*
 * Keeps track of the chosen weapon and turns number keys, the mouse wheel, buttons, swipes and
 * calls by name into a change of weapon. choosedWeapon is an index in weaponsList, while the
 * weapon marked as current is what getCurrentWeapon copies into currentIKWeapon and its
 * companions. A change therefore clears the old mark, sets choosedWeapon, and then either calls
 * weaponChanged, which marks and loads the new weapon at once, or Exchange, which starts the
 * change in the hands. Pairs go by the names of their right and left weapon instead of the mark.
 * Most input has to pass MayChange first, so that a reload, a movement or a pause isn't disturbed.
 */
namespace Qorvel;

/// <remarks>Which weapon is chosen, and how the player chooses another one.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Seconds after a reload in which nothing is chosen.</summary>
    const float AfterReload = .5f;
    /// <summary>Keys that are looked at before a search is given up.</summary>
    const int MostKeys = 100;

    /// <summary>Weapons that a key of their own can choose.</summary>
    public int weaponsSlotsAmount;
    /// <summary>
    /// Each switch guards one way of input: ChooseByNumberKey, inputNextOrPreviousWeapnByMouse and
    /// inputNextOrPreviousWeaponByButton. Calls by name don't look at them.
    /// </summary>
    public bool changeWeaponsWithNumberKeysActive = true, changeWeaponsWithMouseWheelActive = true, changeWeaponsWithKeysActive = true;
    /// <summary>Pixels.</summary>
    public float minSwipeDist;

    /// <summary>In <see cref="weaponsList"/>.</summary>
    [RunTime] public int choosedWeapon;
    /// <summary>The key of what was chosen last, alone or in a pair; -1 for none.</summary>
    [RunTime] public int chooseDualWeaponIndex = -1;

    // what the upper body does with the current weapon; angles in degrees
    [RunTime] public float targetRotation;
    /// <summary>
    /// The two multipliers below are copied from a weapon only when this is true. Otherwise they
    /// keep their earlier values, so read them together with this flag.
    /// </summary>
    [RunTime] public bool setUpperBodyBendingMultiplier;
    /// <summary>-1 for the body's own.</summary>
    [RunTime] public float horizontalBendingMultiplier = -1, verticalBendingMultiplier = -1;
    /// <summary>
    /// Guards the three clamps below in the same way: they are refreshed only for a weapon that
    /// sets it.
    /// </summary>
    [RunTime] public bool followFullRotationPointDirection;
    [RunTime] public Vector2 followFullRotationClampX, followFullRotationClampY, followFullRotationClampZ;

    /// <summary>
    /// The first is set from outside when a finger is on the panel; the second means that
    /// swipeStart has been taken for this swipe. Both are cleared when a finger is lifted.
    /// </summary>
    bool fingerPressingTouchPanel, touching;
    float swipeStart;
    /// <summary>One press both chooses and draws.</summary>
    bool changeToWeaponWithoutDoubleSelectionActive;
    /// <summary>
    /// Set by Exchange from the view and the quick draw setting, and cleared whenever
    /// checkIfChangeWeapon starts, so it tells how the latest change is carried out.
    /// </summary>
    bool usingQuickDrawWeapon;
    // the pair goes for this one
    bool settingSingleWeaponFromNumberKeys;
    string singleWeaponNameToChangeFromNumberkeys = "";

    bool QuickInThirdPerson => useQuickDrawWeapon && isThirdPersonView;
    /// <summary>Nothing goes on that a change of weapon would disturb.</summary>
    bool AtRest => !reloadingWithAnimationActive && !currentWeaponIsMoving() && (currentIKWeapon == null || !currentIKWeapon.isReloadingWeapon())
        && pauseManager?.isGamePaused() != true && !weaponsAreMoving();
    /// <summary>
    /// A lastTimeReload of 0 means there is no reload to wait for. After one at 10.0 seconds,
    /// nothing is chosen until the time is past 10.5.
    /// </summary>
    bool MayChange => AtRest && (lastTimeReload == 0 || Time.Now > lastTimeReload + AfterReload);

    /// <summary>Nothing in the hands speaks against using them.</summary>
    public bool checkPlayerIsNotCarringWeapons() => !anyWeaponAvailable || AtRest;

    /// <summary>Makes the chosen weapon the current one, without drawing it.</summary>
    public void weaponChanged()
    {
        // Leaves everything as it was when choosedWeapon points outside the list or at a missing
        // weapon.
        if (Chosen is not { } weapon) return;

        // The mark must be set before getCurrentWeapon, which searches for it, and the HUD and
        // ammo come after, as they show the current weapon. A pair is found by names and needs no
        // mark.
        if (!usingDualWeapon && !changingDualWeapon) weapon.setCurrentWeaponState(true);
        getCurrentWeapon();
        updateWeaponHUDInfo();
        updateAmmo();
        getCurrentWeaponRotation(weapon);
    }

    /// <summary>
    /// An index outside the list, including a negative one, gives null instead of an exception.
    /// </summary>
    IKWeaponSystem Chosen => weaponsList.ElementAtOrDefault(choosedWeapon) is { } weapon && weapon != null ? weapon : null;

    /// <summary>Takes the weapon that is marked as the current one, or the pair by its names.</summary>
    public void getCurrentWeapon()
    {
        // The loop doesn't stop at a match, so with two marked weapons the later one in the list
        // would win. That is why the old mark is cleared before a new weapon is loaded. Without a
        // match the fields keep what they had.
        foreach (var weapon in weaponsList)
        {
            if (weapon == null) continue;

            if (!usingDualWeapon && !changingDualWeapon)
            {
                if (!weapon.currentWeapon) continue;

                currentIKWeapon = weapon;
                currentWeaponSystem = weapon.weaponSystemManager;
                currentWeaponName = weapon.getWeaponSystemName();
                if (!weapon.checkAttachmentsHUD()) setAttachmentPanelState(false);
            }
            else if (weapon.getWeaponSystemName() == currentRighWeaponName)
            {
                (currentRightIKWeapon, currentRightWeaponSystem) = (weapon, weapon.weaponSystemManager);
                if (!weapon.checkAttachmentsHUD()) setRightWeaponAttachmentPanelState(false);
            }
            else if (weapon.getWeaponSystemName() == currentLeftWeaponName)
            {
                (currentLeftIkWeapon, currentLeftWeaponSystem) = (weapon, weapon.weaponSystemManager);
                if (!weapon.checkAttachmentsHUD()) setLeftWeaponAttachmentPanelState(false);
            }
        }
    }

    /// <summary>What the character does differently with this weapon.</summary>
    public void getCurrentWeaponRotation(IKWeaponSystem weapon)
    {
        if (weapon == null) return;

        // A pair or a weapon held in one hand gets no extra turn of the body.
        targetRotation = usingDualWeapon || changingDualWeapon || weapon.usingWeaponAsOneHandWield ? 0 : weapon.extraRotation;
        setUpperBodyBendingMultiplier = weapon.setUpperBodyBendingMultiplier;
        if (setUpperBodyBendingMultiplier)
            (horizontalBendingMultiplier, verticalBendingMultiplier) = (weapon.horizontalBendingMultiplier, weapon.verticalBendingMultiplier);
        followFullRotationPointDirection = weapon.followFullRotationPointDirection;
        if (followFullRotationPointDirection)
        {
            followFullRotationClampX = weapon.followFullRotationClampX;
            followFullRotationClampY = weapon.followFullRotationClampY;
            followFullRotationClampZ = weapon.followFullRotationClampZ;
        }

        var fires = weapon.weaponSystemManager;
        if (fires == null) return;

        currentWeaponCanMarkTargets = fires.canMarkTargets;
        (currentWeaponCanAutoShootOnTag, currentWeaponCanWeaponAvoidShootAtTag) = (fires.weaponSettings.autoShootOnTag, fires.weaponSettings.avoidShootAtTag);
    }

    public void setWeaponByName(string weaponName)
    {
        int index = getWeaponIndexByName(weaponName);
        // An unknown name changes nothing, not even the mark of the current weapon.
        if (index < 0) return;

        // Clears only the mark of the weapon in currentIKWeapon, unlike MarkOnly, which sets or
        // clears it on the whole list.
        if (currentIKWeapon != null) currentIKWeapon.setCurrentWeaponState(false);
        weaponsList[index].setCurrentWeaponState(true);
        (anyWeaponAvailable, choosedWeapon) = (true, index);
        getCurrentWeapon();
    }

    public void setWeaponToStartGame(string weaponName) => setWeaponByName(weaponName);

    public void setWeaponByElement(IKWeaponSystem weapon)
    {
        int index = weapon == null ? -1 : weaponsList.IndexOf(weapon);
        if (index >= 0) MarkOnly(index);
    }

    public void setFirstWeaponAvailable()
    {
        // Takes the first enabled weapon in list order, whatever its key. With none, the earlier
        // choice stays.
        int index = weaponsList.FindIndex(Usable);
        if (index >= 0) MarkOnly(index);
    }

    void MarkOnly(int index)
    {
        // Index and marks have to agree before getCurrentWeapon runs, since it reads the marks and
        // weaponChanged reads the index.
        choosedWeapon = index;
        for (int i = 0; i < weaponsList.Count; i++)
            if (weaponsList[i] != null) weaponsList[i].setCurrentWeaponState(i == index);
        getCurrentWeapon();
    }

    static bool Usable(IKWeaponSystem weapon) => weapon != null && weapon.weaponEnabled;

    /// <summary>Chooses the one whose key follows that of another weapon, which isn't to be had any more.</summary>
    public bool setNextWeaponAvailableToIndex(int currentIndex)
    {
        // The search starts one key above that of the given weapon and takes the first weapon in
        // the list with a matching key. It can come back to the same key after a full round, and
        // fails if no enabled weapon is found.
        if (weaponsList.ElementAtOrDefault(currentIndex) is not { } last
            || FindByKey(last.getWeaponSystemKeyNumber(), 1, lastOfKey: false) is not (>= 0 and var index)) return false;

        // Only marks and notes the weapon; loading it into currentIKWeapon and drawing it are left
        // to the caller.
        weaponsList[index].setCurrentWeaponState(true);
        choosedWeapon = index;
        return true;
    }

    public void chooseNextWeapon(bool isDroppingWeapon, bool checkIfMoreThanOneWeaponAvailable) =>
        Choose(1, isDroppingWeapon, checkIfMoreThanOneWeaponAvailable);
    public void choosePreviousWeapon(bool isDroppingWeapon, bool checkIfMoreThanOneWeaponAvailable) =>
        Choose(-1, isDroppingWeapon, checkIfMoreThanOneWeaponAvailable);

    void Choose(int step, bool isDroppingWeapon, bool onlyIfThereAreMore)
    {
        if (onlyIfThereAreMore && !moreThanOneWeaponAvailable()) return;

        // A weapon can't be changed with a free cursor, so the mouse goes back to the view first,
        // even if the search then finds nothing.
        if (!cursorLocked) lockOrUnlockCursor(true);
        // Without a current weapon the search starts from key 0: forward it looks at key 1 first,
        // backward at the highest key. Where weapons share a key, forward takes the last of them
        // and backward the first.
        int index = FindByKey(currentIKWeapon == null ? 0 : currentIKWeapon.getWeaponSystemKeyNumber(), step, lastOfKey: step > 0);
        if (index < 0) return;

        // The old mark goes only after a weapon was found, so a failed search leaves the current
        // one intact.
        if (currentIKWeapon != null) currentIKWeapon.setCurrentWeaponState(false);
        choosedWeapon = index;
        checkIfChangeWeapon(isDroppingWeapon);
    }

    /// <summary>The weapon on the nearest key, which may be the same; keys go round.</summary>
    int FindByKey(int key, int step, bool lastOfKey)
    {
        for (int tries = 0; tries < MostKeys; tries++)
        {
            // Moves before it looks, so the starting key is tried last. With 10 slots, key 10 goes
            // forward to 11 and so to 1, and key 1 goes backward to 0 and so to 10. The limit on
            // tries ends the loop when no key has an enabled weapon.
            key += step;
            if (key < 1) key = weaponsSlotsAmount;
            else if (step > 0 && key > weaponsSlotsAmount) key = 1;

            int index = lastOfKey ? weaponsList.FindLastIndex(HasKey) : weaponsList.FindIndex(HasKey);
            if (index >= 0) return index;
        }
        return -1;

        bool HasKey(IKWeaponSystem weapon) => Usable(weapon) && weapon.getWeaponSystemKeyNumber() == key;
    }

    /// <summary>Brings in the weapon that was chosen, or only notes it while the hands are empty.</summary>
    public void checkIfChangeWeapon(bool isDroppingWeapon)
    {
        usingQuickDrawWeapon = false;
        if (Chosen is not { } weapon) return;

        int key = weapon.getWeaponSystemKeyNumber();
        // Three cases only note the weapon: empty hands, unless a drop is to bring in the next
        // one; a drop that isn't to do so; and a character that can't move. Otherwise the weapon
        // replaces what is in the hands, through the pair's own path if it belongs to one.
        if (!isUsingWeapons() && !(isDroppingWeapon && changeToNextWeaponWhenDrop) || isDroppingWeapon && !changeToNextWeaponWhenDrop || !canMove)
        {
            checkShowWeaponSlotsParentWhenWeaponSelected(key);
            weaponChanged();
        }
        else if (weapon.weaponConfiguredAsDualWeapon) checkWeaponToChangeByIndex(weapon, key, key, choosedWeapon);
        else
        {
            checkShowWeaponSlotsParentWhenWeaponSelected(key);
            Exchange();
        }
    }

    // at once, or over the next frames
    void Exchange()
    {
        // The quick change in third person is done by this call. In the other case only
        // changingWeapon is set, and the change goes on from there.
        usingQuickDrawWeapon = QuickInThirdPerson;
        if (usingQuickDrawWeapon) quicChangeWeaponThirdPersonAction();
        else changingWeapon = true;
    }

    /// <summary>A press on a weapon's key: the first one chooses it, the second one draws it.</summary>
    /// <returns>Whether that changed what is chosen.</returns>
    public bool checkWeaponToChangeByIndex(IKWeaponSystem weapon, int keyNumberToCheck, int weaponSlotIndex, int weaponIndex)
    {
        if (weapon == null) return false;

        checkShowWeaponSlotsParentWhenWeaponSelected(weaponSlotIndex);
        grabObjectsManager?.checkToDropObjectIfCarryingRegularPhysicalObject();

        // A press is the second one when the key equals the one remembered from the last call, so
        // the comparison must come before the key is stored. Pressing 2, 2, 3 gives first, second,
        // first.
        bool isFirstPress = chooseDualWeaponIndex != keyNumberToCheck;
        chooseDualWeaponIndex = keyNumberToCheck;
        if (weapon.weaponConfiguredAsDualWeapon)
        {
            Log.If(showDebugLog, $"{weapon.getWeaponSystemName()} is one of a pair");
            // The first press brings the pair in only if weapons are in use or one press is
            // enough; the second draws it if nothing is carried.
            if (isFirstPress ? changeToWeaponWithoutDoubleSelectionActive || isUsingWeapons() : !isPlayerCarringWeapon()) changeToPairOf(weapon);
            return isFirstPress;
        }
        // A single weapon replaces a pair whatever press this is. This comes before the test of
        // choosedWeapon, which might already point at that weapon while the pair is held.
        if (usingDualWeapon)
        {
            Log.If(showDebugLog, $"{weapon.getWeaponSystemName()} comes for the pair");
            changeSingleWeapon(weapon.getWeaponSystemName());
            return true;
        }
        if (choosedWeapon == weaponIndex)
        {
            Log.If(showDebugLog, $"{weapon.getWeaponSystemName()} is chosen already");
            // Returns false even if this draws the weapon, because the choice itself hasn't
            // changed.
            if (!isPlayerCarringWeapon() && (isFirstPress ? changeToWeaponWithoutDoubleSelectionActive : !carryingWeaponInThirdPerson)) drawOrKeepWeapon(true);
            return false;
        }

        Log.If(showDebugLog, $"{weapon.getWeaponSystemName()} is chosen");
        choosedWeapon = weaponIndex;
        // Unmarks the old weapon before any of the three ways on, as weaponChanged would otherwise
        // leave two marks in the list.
        if (currentIKWeapon != null) currentIKWeapon.setCurrentWeaponState(false);
        // In third person the change may be a quick one, so it goes through Exchange. In first
        // person, or when one press is enough, it runs over time. With empty hands the weapon is
        // only loaded, and the next press on its key draws it.
        if (carryingWeaponInThirdPerson) Exchange();
        else if (carryingWeaponInFirstPerson || changeToWeaponWithoutDoubleSelectionActive) changingWeapon = true;
        else weaponChanged();
        return true;
    }

    void changeToPairOf(IKWeaponSystem weapon)
    {
        var (name, other) = (weapon.getWeaponSystemName(), weapon.linkedDualWeaponName);
        // changeDualWeapons gets the right weapon's name first, so the order depends on the hand
        // this one belongs to.
        if (weapon.usingRightHandDualWeapon) changeDualWeapons(name, other);
        else changeDualWeapons(other, name);
    }

    bool ChooseByNumberKey()
    {
        if (!changeWeaponsWithNumberKeysActive || playerInput is not { HasHandForWeapons: true }) return false;
        // Touch controls are left out here, and MayChange is asked before the key is read, so a
        // press during a reload has no effect.
        if (playerInput.isUsingTouchControls() || !MayChange || !canUseInput()) return false;

        int digit = playerInput.checkNumberInput(weaponsSlotsAmount);
        // A negative digit means no key and skips the loop. With more than ten slots, keys 1 and
        // 11 both answer to digit 1; the loop goes on to the next match while ChooseAt returns
        // false.
        for (int i = 0; digit >= 0 && i < weaponsList.Count; i++)
            // 0 is the tenth key
            if (Usable(weaponsList[i]) && weaponsList[i].getWeaponSystemKeyNumber() % 10 == digit && ChooseAt(i)) return true;
        return false;
    }

    bool ChooseAt(int index)
    {
        int key = weaponsList[index].getWeaponSystemKeyNumber();
        return checkWeaponToChangeByIndex(weaponsList[index], key, key, index);
    }

    /// <returns>Whether it was chosen.</returns>
    public bool checkWeaponToSelectOnQuickAccessSlots(string weaponName, bool changeToWeaponWithoutDoubleSelection)
    {
        if (!MayChange) return false;

        // Set only around the loop, so that one request both chooses and draws, and cleared
        // afterwards so that number keys need their second press again.
        changeToWeaponWithoutDoubleSelectionActive = changeToWeaponWithoutDoubleSelection;
        bool isChosen = false;
        // Stops at the first weapon for which ChooseAt returns true. A weapon that was chosen
        // already gives false, though it may have been drawn.
        for (int i = 0; i < weaponsList.Count && !isChosen; i++)
            isChosen = Usable(weaponsList[i]) && weaponsList[i].getWeaponSystemName() == weaponName && ChooseAt(i);
        changeToWeaponWithoutDoubleSelectionActive = false;
        return isChosen;
    }

    public void changeCurrentWeaponByName(string weaponName)
    {
        // Doesn't ask whether the weapon is enabled or the hands are at rest;
        // changeCurrentWeaponByNameCheckingIfReady adds the second test.
        for (int i = 0; i < weaponsList.Count; i++)
            if (weaponsList[i] != null && weaponsList[i].getWeaponSystemName() == weaponName) ChooseAt(i);
    }

    public void changeCurrentWeaponByNameCheckingIfReady(string weaponName)
    {
        if (currentIKWeapon != null && MayChange) changeCurrentWeaponByName(weaponName);
    }

    /// <summary>Chosen in the menu of the inventory.</summary>
    public void selectWeaponByName(string weaponName, bool drawSelectedWeapon)
    {
        if (currentWeaponIsMoving() || weaponsAreMoving()) return;

        int index = weaponsList.FindIndex(weapon => Usable(weapon) && weapon.getWeaponSystemName() == weaponName);
        // The weapon already chosen is let through only when it is to be drawn and no weapon is in
        // use; then the steps below unmark it, mark it again and draw it.
        if (index < 0 || index == choosedWeapon && (!drawSelectedWeapon || isUsingWeapons())) return;

        choosedWeapon = index;
        if (currentIKWeapon != null) currentIKWeapon.setCurrentWeaponState(false);
        if (isUsingWeapons()) Exchange();
        else
        {
            weaponChanged();
            if (drawSelectedWeapon && weaponsModeActive) drawOrKeepWeapon(true);
        }
    }

    public void setNextOrPreviousWeapon(bool setNextWeapon)
    {
        // Choose clears the mark of the current weapon, so a further request is refused here until
        // a marked weapon has been loaded.
        if (!canMove || !weaponsModeActive || playerCurrentlyBusy || !anyWeaponAvailable || currentIKWeapon is not { currentWeapon: true }
            || !MayChange) return;

        Choose(setNextWeapon ? 1 : -1, isDroppingWeapon: false, onlyIfThereAreMore: true);
    }

    public void inputNextOrPreviousWeaponByButton(bool setNextWeapon)
    {
        if (changeWeaponsWithKeysActive) ChooseByInput(setNextWeapon);
    }

    public void inputNextOrPreviousWeapnByMouse(bool setNextWeapon)
    {
        // The wheel is ignored while Input.ScrollsOn is set, so that one turn doesn't both scroll
        // and change the weapon.
        if (changeWeaponsWithMouseWheelActive && !Input.ScrollsOn) ChooseByInput(setNextWeapon);
    }

    void ChooseByInput(bool next)
    {
        if (generalWeaponsInputActive && playerManager is not { actionActive: true }) setNextOrPreviousWeapon(next);
    }

    public void setTouchingMenuPanelState(bool state) => fingerPressingTouchPanel = state;

    /// <summary>A finger that goes over the weapon's panel to the left brings the next weapon, and to the right the one before.</summary>
    void ChangeBySwipe()
    {
        foreach (var finger in Fingers.Down)
        {
            // The start is taken once per swipe, from the first finger seen after the panel was
            // touched. Later frames keep it, so the way is measured from there.
            if (fingerPressingTouchPanel && !touching) (touching, swipeStart) = (true, finger.Position.X);
            if (finger.Phase != TouchPhase.Ended) continue;

            // Positive to the right. With a minSwipeDist of 50, going from 400 to 300 gives -100
            // and chooses the next weapon, while 400 to 430 is too short and changes nothing.
            float way = finger.Position.X - swipeStart;
            if (touching && MathF.Abs(way) > minSwipeDist)
            {
                if (usingDualWeapon) keepDualWeaponAndDrawSingle(way >= 0);
                else Choose(way >= 0 ? -1 : 1, isDroppingWeapon: false, onlyIfThereAreMore: true);
            }
            // Cleared after a short swipe as well, or the next one would be measured from the old
            // start.
            touching = fingerPressingTouchPanel = false;
        }
    }

    public void updateCurrentChoosedDualWeaponIndex()
    {
        // Remembers the key of what is in the hands, by the right weapon for a pair, so that the
        // next press on that key counts as the second one.
        if (isUsingWeapons() && (usingDualWeapon ? currentRightIKWeapon : currentIKWeapon) is { } weapon && weapon != null)
            chooseDualWeaponIndex = weapon.getWeaponSystemKeyNumber();
    }

    public void setChangingWeaponState(bool state) => changingWeapon = state;
    public void setChangeWeaponsWithNumberKeysActiveState(bool state) => changeWeaponsWithNumberKeysActive = state;
    public void setChangeWeaponsWithKeysActive(bool state) => changeWeaponsWithKeysActive = state;

    /// <param name="weaponSlotIndex">The key of the weapon.</param>
    public void checkShowWeaponSlotsParentWhenWeaponSelected(int weaponSlotIndex)
    {
        if (storePickedWeaponsOnInventory) playerInventoryManager?.showWeaponSlotsParentWhenWeaponSelected(weaponSlotIndex);
    }

    public void checkToUpdateInventoryWeaponAmmoText()
    {
        if (currentIKWeapon != null) checkToUpdateInventoryWeaponAmmoTextByWeaponNumberKey(currentIKWeapon.getWeaponSystemKeyNumber());
    }

    public void checkToUpdateInventoryWeaponAmmoTextByWeaponNumberKey(int numberKey)
    {
        // Both tests concern the current weapon and the inventory, not the key that was passed in.
        // Keys count from 1 and slots from 0, so key 1 updates slot 0.
        if (storePickedWeaponsOnInventory && currentWeaponSystem is { weaponSettings.weaponUsesAmmo: true }
            && playerInventoryManager?.isShowWeaponSlotsAlwaysActive() == true)
            playerInventoryManager.updateQuickAccesSlotAmount(numberKey - 1);
    }
}
