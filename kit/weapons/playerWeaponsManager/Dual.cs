/*
 * Lets the character hold a weapon in each hand: choose two, draw them, put them away, split them
 * or drop them. changeDualWeapons only puts away what is held, links the two and raises flags;
 * drawDualWeapons then takes them out in a separate call. Drawing and putting away both go through
 * Wield, which makes one of the two the current weapon before it acts, so the hands are handled in
 * turn. Once neither gun is carried, EndPair clears the shared state and selects a single weapon.
 * A request for a particular weapon reaches EndPair through settingSingleWeaponFromNumberKeys and
 * singleWeaponNameToChangeFromNumberkeys.
 */
namespace Qorvel;

/// <remarks>A weapon in each hand.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>
    /// Checked before a second weapon is taken beside the current one; changeDualWeapons and
    /// JoinPair don't look at it.
    /// </summary>
    public bool activateDualWeaponsEnabled = true;
    /// <summary>The key for the left one fires both.</summary>
    public bool shootDualWeaponsWithSingleInputEnabled;
    /// <summary>The key for the right one aims.</summary>
    public bool aimDualWeaponsWithRightShootInputEnabled;
    /// <summary>Which of them stays when the pair is split.</summary>
    public bool setRightWeaponAsCurrentSingleWeapon = true;

    /// <summary>
    /// usingDualWeapon turns true with the first weapon that Wield draws, and false in EndPair. It
    /// also decides which triggers may fire.
    /// </summary>
    [RunTime] public bool usingDualWeapon, usingDualWeaponsPreviously;
    [RunTime] public bool changingDualWeapon, changingSingleWeapon;
    /// <summary>
    /// EndPair leaves these, like the gun and name fields below, pointing at the last pair. A value
    /// that isn't null therefore doesn't mean that a pair is in use; usingDualWeapon tells that.
    /// </summary>
    [RunTime] public IKWeaponSystem currentRightIKWeapon, currentLeftIkWeapon;
    [RunTime] public playerWeaponSystem currentRightWeaponSystem, currentLeftWeaponSystem;
    [RunTime] public string currentRighWeaponName = "", currentLeftWeaponName = "";

    /// <summary>Chosen in the inventory, the pair comes also to who can't move just now.</summary>
    [RunTime] public bool equippingDualWeaponsFromInventoryMenu;
    /// <summary>What was in the other hand when the inventory took one of the pair; "" for nothing.</summary>
    [RunTime] public string weaponNameToEquipAfterRemovingDualWeapon = "";

    /// <summary>
    /// One carried gun is enough, so the pair counts as carried until the second is away too.
    /// </summary>
    bool IsPairCarried => currentRightWeaponSystem != null && currentRightWeaponSystem.carryingWeapon()
        || currentLeftWeaponSystem != null && currentLeftWeaponSystem.carryingWeapon();

    /// <summary>Puts away what is in the hands, and draws these two.</summary>
    /// <returns>False if they can't be had together; then everything stays as it is.</returns>
    public bool changeDualWeapons(string rightWeaponName, string leftWeaponName)
    {
        // The same name for both hands makes left null, so one weapon can't fill the pair and the
        // request is refused below.
        IKWeaponSystem right = ForOneHand(rightWeaponName, isRight: true),
            left = leftWeaponName == rightWeaponName ? null : ForOneHand(leftWeaponName, isRight: false);
        if (right == null) Log.Warning("Warning: dual weapon selected not located for right weapon");
        if (left == null) Log.Warning("Warning: dual weapon selected not located for left weapon");
        // Nothing else has been touched so far. The flag is cleared so that a refused request
        // can't let a later draw past the checks in drawDualWeapons.
        if (right == null || left == null) return equippingDualWeaponsFromInventoryMenu = false;

        // Whether a single weapon or a pair was held must be settled before anything is put away,
        // since EndPair clears usingDualWeapon.
        bool carried = isUsingWeapons();
        (carryingSingleWeaponPreviously, carryingDualWeaponsPreviously) = (carried && !usingDualWeapon, carried && usingDualWeapon);
        if (carryingDualWeaponsPreviously)
        {
            (previousRightIKWeapon, previousLeftIKWeapon) = (currentRightIKWeapon, currentLeftIkWeapon);
            keepDualWeapons();
        }
        else if (carried) drawOrKeepWeapon(false);
        // Read after the putting away, which may have moved currentIKWeapon. Wield later unmarks
        // this weapon as current if it isn't one of the new pair.
        previousSingleIKWeapon = currentIKWeapon;

        // whoever was with one of them before is alone now
        foreach (var weapon in (ReadOnlySpan<IKWeaponSystem>)[right, left])
            if (getIKWeaponSystem(weapon.linkedDualWeaponName) is { } partner && partner != right && partner != left) LetGoAlone(partner);
        // The loop above has to read the old links before these lines set new ones. If A was with
        // B and now goes with C, B is let go; if A and B are chosen again, neither is.
        right.setWeaponConfiguredAsDualWeaponState(true, leftWeaponName);
        left.setWeaponConfiguredAsDualWeaponState(true, rightWeaponName);
        (currentRighWeaponName, currentLeftWeaponName) = (rightWeaponName, leftWeaponName);
        (currentRightIKWeapon, currentRightWeaponSystem) = (right, right.weaponSystemManager);
        (currentLeftIkWeapon, currentLeftWeaponSystem) = (left, left.weaponSystemManager);
        // The new weapons aren't drawn here. The flags mark the change as pending, and the
        // assignment also yields the true that is returned.
        return changingDualWeapon = changingWeapon = keepingWeapon = true;
    }

    /// <summary>From now on they are drawn together.</summary>
    /// <returns>False if they can't be had together.</returns>
    internal bool JoinPair(string rightWeaponName, string leftWeaponName)
    {
        // Only the links change here: the pair fields and what is in the hands stay as they are.
        // The checks come first, so the lookups below can rely on finding both weapons.
        if (!canBePaired(rightWeaponName, leftWeaponName) || !checkIfWeaponIsAvailable(rightWeaponName) || !checkIfWeaponIsAvailable(leftWeaponName))
            return false;

        var (right, left) = (getIKWeaponSystem(rightWeaponName), getIKWeaponSystem(leftWeaponName));
        right.setWeaponConfiguredAsDualWeaponState(true, leftWeaponName);
        left.setWeaponConfiguredAsDualWeaponState(true, rightWeaponName);
        return right.usingRightHandDualWeapon = true;
    }

    /// <summary>
    /// Searches from the end of the list, so among several usable weapons of one name the last that
    /// fits the hand wins. Null if there is none.
    /// </summary>
    IKWeaponSystem ForOneHand(string weaponName, bool isRight) =>
        weaponsList.FindLast(weapon => Usable(weapon) && weapon.getWeaponSystemName() == weaponName && FitsHand(weapon, isRight));

    /// <summary>
    /// A weapon fits a hand if its third-person data has at least one entry for that side; the same
    /// data decides in first person.
    /// </summary>
    static bool FitsHand(IKWeaponSystem weapon, bool isRight) =>
        (isRight ? weapon.thirdPersonWeaponInfo.rightHandDualWeaopnInfo : weapon.thirdPersonWeaponInfo.leftHandDualWeaponInfo).handsInfo.Count > 0;

    /// <summary>
    /// Either hand will do here, while canBePaired asks for a given side: a weapon with entries for
    /// the left hand alone passes this, but not as the right one of a pair.
    /// </summary>
    public bool fitsOneHand(IKWeaponSystem weapon) => weapon is not null && (FitsHand(weapon, isRight: true) || FitsHand(weapon, isRight: false));

    /// <summary>A rifle takes both hands.</summary>
    public bool canBePaired(string rightWeaponName, string leftWeaponName) => rightWeaponName != leftWeaponName &&
        getIKWeaponSystem(rightWeaponName) is { } right && FitsHand(right, isRight: true) && getIKWeaponSystem(leftWeaponName) is { } left
        && FitsHand(left, isRight: false);

    /// <summary>
    /// Touches just this weapon. Its partner keeps its own link until it is let go as well, which
    /// is why Separate calls this twice.
    /// </summary>
    static void LetGoAlone(IKWeaponSystem weapon)
    {
        weapon.setWeaponConfiguredAsDualWeaponState(false, "");
        weapon.disableWeaponConfiguredAsDualWeaponPreviously();
    }

    public void drawDualWeapons()
    {
        // Drawing starts with neither gun marked as carried, so that IsPairCarried in Wield tells
        // what the draw itself achieved.
        SetPairCarried(false);
        canMove = !playerIsDead && playerManager is { canMove: true };
        // A request from the inventory skips the tests for movement, weapons mode and busyness,
        // but a dead player or an unusable weapon still stops it.
        bool draws = !playerIsDead && (equippingDualWeaponsFromInventoryMenu || canMove && weaponsModeActive && !playerIsBusy()) && Usable(currentRightIKWeapon)
            && Usable(currentLeftIkWeapon);
        // The permission is good for one attempt, whatever comes of it.
        equippingDualWeaponsFromInventoryMenu = false;
        if (draws)
        {
            // Right comes before left, so when both are drawn the left weapon ends up as
            // currentIKWeapon.
            Wield(isRight: true, draws: true);
            Wield(isRight: false, draws: true);
        }
        else EndPair();
    }

    public void keepDualWeapons()
    {
        if (currentRightIKWeapon == null || currentLeftIkWeapon == null) return;

        // Marks both as carried before the first goes away. With only the right one drawn,
        // IsPairCarried could otherwise be false after the right hand, and EndPair would run
        // before the left had been handled.
        SetPairCarried(true);
        Wield(isRight: true, draws: false);
        Wield(isRight: false, draws: false);
    }

    // the pair is in the hands until both are away
    void SetPairCarried(bool state)
    {
        if (currentRightWeaponSystem != null) currentRightWeaponSystem.setWeaponCarryStateAtOnce(state);
        if (currentLeftWeaponSystem != null) currentLeftWeaponSystem.setWeaponCarryStateAtOnce(state);
    }

    public void drawRightWeapon() => drawCurrentDualWeaponSelected(true);
    public void drawLeftWeapon() => drawCurrentDualWeaponSelected(false);

    /// <summary>Draws one of the pair, or puts it away.</summary>
    public void drawCurrentDualWeaponSelected(bool isRightWeapon)
    {
        // A weapon on the move is left alone, so a repeated call can't reverse a draw halfway.
        // Otherwise a carried one goes away, and one that was put away comes out.
        if ((isRightWeapon ? currentRightIKWeapon : currentLeftIkWeapon) is { moving: false, weaponSystemManager: { } gun })
            Wield(isRightWeapon, !gun.carryingWeapon());
    }

    void Wield(bool isRight, bool draws)
    {
        // Both must be there, even to handle one of them.
        if (currentRightIKWeapon == null || currentLeftIkWeapon == null) return;

        if (previousSingleIKWeapon is { currentWeapon: true } single && single != currentRightIKWeapon && single != currentLeftIkWeapon)
            single.setCurrentWeaponState(false);
        // drawOrKeepWeapon is told only the direction, not the weapon, so the one for this hand
        // has to become current before that call.
        var weapon = currentIKWeapon = isRight ? currentRightIKWeapon : currentLeftIkWeapon;
        (currentWeaponSystem, currentWeaponName) = (weapon.weaponSystemManager, weapon.getWeaponSystemName());
        weapon.setCurrentWeaponState(true);
        // Both views are marked, whichever is active, so a change of view finds the hand already
        // set.
        foreach (var view in (ReadOnlySpan<IKWeaponInfo>)[weapon.thirdPersonWeaponInfo, weapon.firstPersonWeaponInfo])
            (view.dualWeaponActive, view.usedOnRightHand) = (true, isRight);
        if (draws)
        {
            usingDualWeapon = true;
            mainWeaponListManager?.setSelectingWeaponState(true);
            getCurrentWeaponRotation(currentRightIKWeapon);
        }
        if (isRight) IKManager?.setIKWeaponsRightHandSettings(weapon.thirdPersonWeaponInfo);
        else IKManager?.setIKWeaponsLeftHandSettings(weapon.thirdPersonWeaponInfo);
        if (isThirdPersonView) IKManager?.setUsingDualWeaponState(true);
        weapon.setUsingRightHandDualWeaponState(isRight);
        weapon.setUsingDualWeaponState(true);

        drawOrKeepWeapon(draws);
        // When the right one of two is put away, the left is still carried and the pair goes on;
        // once the left is away too, the pair ends.
        if (!IsPairCarried) EndPair();
        else
        {
            if (isThirdPersonView) setCarryingWeaponInThirdPersonState(true);
            else setCarryingWeaponInFirstPersonState(true);
            enableOrDisableWeaponsHUD(true);
        }
        disableFreeFireModeState();
    }

    /// <summary>Both are away, or on their way there, and one of them is chosen.</summary>
    void EndPair()
    {
        // Cleared before setWeaponByName and weaponChanged below, so that these already see a
        // character with a single weapon.
        usingDualWeapon = changingDualWeapon = false;
        disableDualWeaponStateOnWeapons();
        // The right one stays if it is usable and either preferred or the only usable one. If the
        // left is preferred but unusable, the right stays. With neither usable the left name
        // results, and the availability check below decides.
        bool staysRight = Usable(currentRightIKWeapon) && (setRightWeaponAsCurrentSingleWeapon || !Usable(currentLeftIkWeapon));
        // A name asked for by changeSingleWeapon beats both and needn't belong to the pair.
        string single = settingSingleWeaponFromNumberKeys ? singleWeaponNameToChangeFromNumberkeys : staysRight ? currentRighWeaponName : currentLeftWeaponName;
        if (currentRightIKWeapon != null) currentRightIKWeapon.setCurrentWeaponState(false);
        if (currentLeftIkWeapon != null) currentLeftIkWeapon.setCurrentWeaponState(false);
        (settingSingleWeaponFromNumberKeys, setRightWeaponAsCurrentSingleWeapon) = (false, true);
        // Both choices are used up by now, even if nothing can be selected: the next split prefers
        // the right weapon again.
        if (!checkIfWeaponIsAvailable(single)) return;

        setWeaponByName(single);
        weaponChanged();
    }

    public void disableDualWeaponStateOnWeapons()
    {
        foreach (var weapon in (ReadOnlySpan<IKWeaponSystem>)[currentRightIKWeapon, currentLeftIkWeapon])
        {
            if (weapon == null) continue;

            weapon.setUsingDualWeaponState(false);
            // A weapon still on its way gets the disabling state; one at rest has it cleared.
            weapon.setDisablingDualWeaponState(weapon.moving);
        }
        IKManager?.setUsingDualWeaponState(false);
        mainWeaponListManager?.setSelectingWeaponState(false);
    }

    /// <summary>Puts the pair away, and draws this one.</summary>
    public void changeSingleWeapon(string singleWeaponName)
    {
        Log.If(showDebugLog, $"set single weapon {singleWeaponName}");
        (settingSingleWeaponFromNumberKeys, singleWeaponNameToChangeFromNumberkeys) = (true, singleWeaponName);
        // The request is stored before this, because either branch below can end in EndPair, which
        // reads it and clears it.
        carryingDualWeaponsPreviously = isUsingWeapons() && usingDualWeapon;
        if (carryingDualWeaponsPreviously) keepDualWeapons();
        else EndPair();
        changingWeapon = keepingWeapon = changingSingleWeapon = true;
    }

    /// <summary>From now on each of the two is used alone.</summary>
    public void separateDualWeapons() => Separate(setRightWeaponAsCurrentSingleWeapon ? currentRighWeaponName : currentLeftWeaponName);

    void Separate(string singleWeaponName)
    {
        // Taken before the change, so the two let go afterwards are those of the old pair, even if
        // selecting another weapon alters the fields. The links go only once the pair has been
        // told to go away.
        var (right, left) = (currentRightIKWeapon, currentLeftIkWeapon);
        changeSingleWeapon(singleWeaponName);
        if (right != null) LetGoAlone(right);
        if (left != null) LetGoAlone(left);
        updateSingleWeaponSlotInfo();
    }

    public void keepDualWeaponAndDrawSingle(bool drawRightWeaponActive)
    {
        if ((drawRightWeaponActive ? currentRightIKWeapon : currentLeftIkWeapon) is not { } weapon) return;

        TakeInsteadOfPair(weapon.getWeaponSystemName());
    }

    /// <summary>One of the two, or any other one.</summary>
    internal void TakeInsteadOfPair(string weaponName)
    {
        // An unknown name leaves the chosen index alone, yet the pair is still split.
        if (getIKWeaponSystem(weaponName) is { } weapon) chooseDualWeaponIndex = weapon.getWeaponSystemKeyNumber();
        Separate(weaponName);
    }

    /// <summary>Takes another one beside the current weapon.</summary>
    public void drawDualWeaponsIfNotCarryingWeapons()
    {
        if (!activateDualWeaponsEnabled || !canMove || !weaponsModeActive || playerCurrentlyBusy || !anyWeaponAvailable || usingDualWeapon
            || !Usable(currentIKWeapon) || !AtRest) return;

        // The current weapon takes the right hand, and a partner is sought for the left.
        string right = currentIKWeapon.getWeaponSystemName(),
            left = storePickedWeaponsOnInventory ? playerInventoryManager?.getFirstSingleWeaponSlot(right) ?? "" : "";
        // With the inventory in use, no single slot means that there is nothing to add, and the
        // list isn't searched.
        if (storePickedWeaponsOnInventory && left == "") return;

        // what comes first may take both hands
        if (!canBePaired(right, left))
            left = weaponsList.Find(weapon => Usable(weapon) && !weapon.weaponConfiguredAsDualWeapon && canBePaired(right, weapon.getWeaponSystemName()))
                ?.getWeaponSystemName() ?? "";
        // The search in the list skips weapons already configured for a pair, so it doesn't break
        // up another one. The slots are updated only if the change was accepted.
        if (left != "" && changeDualWeapons(right, left)) updateWeaponSlotInfo();
    }

    public void inputDrawRightWeapon()
    {
        if (MaySplit && !changingDualWeapon) keepDualWeaponAndDrawSingle(true);
    }

    public void inputDrawLeftWeapon()
    {
        if (MaySplit && !changingDualWeapon) keepDualWeaponAndDrawSingle(false);
    }

    public void inputKeepDualWeapons()
    {
        // Unlike the two inputs above, this also works while changingDualWeapon is set. The right
        // weapon is the one that stays.
        if (MaySplit) keepDualWeaponAndDrawSingle(true);
    }

    bool MaySplit =>
        generalWeaponsInputActive && usingDualWeapon && canMove && weaponsModeActive && !playerCurrentlyBusy && anyWeaponAvailable && !currentWeaponIsMoving();

    /// <summary>Puts both away at once.</summary>
    public void disableCurrentDualWeapon() => disableCurrentWeapon();

    /// <returns>Whether the weapon was dropped; the other one goes with it, if it can.</returns>
    public bool dropCurrentDualWeapon(IKWeaponSystem weapon, bool ignoreRagdollCollision, bool checkChangeToNextWeapon)
    {
        // Any weapon but the right one is taken for the left, so the caller has to pass one of the
        // pair.
        var other = weapon == currentRightIKWeapon ? currentLeftIkWeapon : currentRightIKWeapon;
        // If the first can't be dropped, nothing else happens; the result for the other isn't
        // checked. Both drops are told not to switch weapons, because that happens once at the
        // end, after the pair is undone.
        if (!Drops(weapon)) return false;

        Drops(other);
        disableCurrentDualWeapon();
        Unpair(weapon);
        if (!canMove) getCurrentWeapon();
        else if (checkChangeToNextWeapon) TakeNext();
        return true;

        bool Drops(IKWeaponSystem one) =>
            dropCurrentWeapon(one, ignoreRagdollCollision, checkChangeToNextWeapon: false, dropOnlyWeaponMesh: false, justKeepWeaponWithoutChangeToNext: false);
    }

    public void removeWeaponConfiguredAsDualWeaponState(int numberKey)
    {
        // Each usable weapon on this key is let go; a partner on another key isn't touched.
        foreach (var weapon in weaponsList)
            if (Usable(weapon) && weapon.getWeaponSystemKeyNumber() == numberKey) LetGoAlone(weapon);
    }

    /// <summary>Shows the pair among the things at hand.</summary>
    public void updateWeaponSlotInfo()
    {
        if (storePickedWeaponsOnInventory) playerInventoryManager?.updateDualWeaponSlotInfo(currentRighWeaponName, currentLeftWeaponName);
        ShowChosenSlot();
    }

    public void updateSingleWeaponSlotInfo()
    {
        if (storePickedWeaponsOnInventory) playerInventoryManager?.updateSingleWeaponSlotInfo(currentRighWeaponName, currentLeftWeaponName);
        ShowChosenSlot();
    }

    void ShowChosenSlot()
    {
        if (!storePickedWeaponsOnInventory) return;

        // The index has to be brought up to date before the icon for it is marked.
        updateCurrentChoosedDualWeaponIndex();
        playerInventoryManager?.updateWeaponCurrentlySelectedIcon(chooseDualWeaponIndex, true);
    }

    /// <summary>
    /// Like setSelectingWeaponState, this sets the bare flag and leaves hands and links as they
    /// are; Wield and EndPair make the full change.
    /// </summary>
    public void setUsingDualWeaponsState(bool state) => usingDualWeapon = state;
    public void setSelectingWeaponState(bool state) => usingDualWeapon = state;
    public bool isUsingDualWeapons() => usingDualWeapon;
    public bool isActivateDualWeaponsEnabled() => activateDualWeaponsEnabled;

    /// <summary>Takes the other one again, once the inventory has put one of the pair away.</summary>
    public void checkEquipSingleWeaponAfterRemovingDualWeapon()
    {
        string name = weaponNameToEquipAfterRemovingDualWeapon;
        // Copied and cleared before the call, so that equipping can't find the same name again if
        // it leads back here.
        weaponNameToEquipAfterRemovingDualWeapon = "";
        if (name != "") playerInventoryManager?.equipObjectByNameWithoutCheckIfEquipped(name);
    }
}
