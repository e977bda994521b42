namespace Qorvel;

/// <remarks>What the character gets and gives away.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Weapons are things of the inventory, and only those can be used that it has put on.</summary>
    public bool storePickedWeaponsOnInventory;
    public bool notActivateWeaponsAtStart;
    public bool canStoreAnyNumberSameWeapon = true;
    /// <summary>What is picked up without an inventory comes into the hands at once.</summary>
    public bool setWeaponWhenPicked;
    /// <summary>What the inventory puts on comes into the hands at once; the second one leaves alone what is in the hands.</summary>
    public bool drawWeaponWhenPicked, drawPickedWeaponOnlyItNotPreviousWeaponEquipped;
    public bool changeToNextWeaponWhenEquipped, changeToNextWeaponWhenUnequipped;
    /// <summary>Carries things in the hands besides an aimed weapon.</summary>
    public bool canGrabObjectsCarryingWeapons;

    public bool weaponsCanBeStolenFromCharacter = true;
    public bool useEventOnWeaponStolen;
    public EventList eventOnWeaponStolen = new();

    [RunTime] public bool equippingPickedWeaponActive;

    bool? originalCanGrabObjectsCarryingWeapons;

    /// <summary>The character has it, or is about to have it in his hands.</summary>
    bool IsInUse(IKWeaponSystem weapon) => weapon == currentIKWeapon || changingWeapon && weapon == Chosen;

    public bool checkIfWeaponCanBePicked(string weaponName)
    {
        instantiateWeaponInRunTime(weaponName);
        return Named(weaponName) is { weaponEnabled: false };
    }

    /// <returns>False if there is no room for it, or no such weapon.</returns>
    public bool pickWeapon(string weaponName)
    {
        if (Named(weaponName) is not { } weapon) return false;
        if (weapon.weaponEnabled) return true;

        checkTypeView();
        if (InPlaceOf(weapon) is { } other && !dropCurrentWeapon(other, ignoreRagdollCollision: false, checkChangeToNextWeapon: false,
            dropOnlyWeaponMesh: false, justKeepWeaponWithoutChangeToNext: false))
        {
            TellOf(other.getWeaponSystemName(), cantPickWeaponMessage);
            return false;
        }

        GainWeapon(weapon);
        if (setWeaponWhenPicked && weaponsModeActive) ChangeTo(weapon);
        else if (!isUsingWeapons()) Select(weapon);
        return true;
    }

    public void enableWeaponByName(string weaponName)
    {
        if (storePickedWeaponsOnInventory) playerInventoryManager?.tryToPickUpObjectByName(weaponName, 1);
        else pickWeapon(weaponName);
    }

    /// <summary>The inventory puts a weapon on its character.</summary>
    /// <param name="equippingDualWeapon">It is one of the pair that is named then.</param>
    /// <returns>Null for a weapon that the character can't use.</returns>
    public IKWeaponSystem equipWeapon(string weaponName, bool initializingInventory, bool equippingDualWeapon, string rightWeaponName, string leftWeaponName)
    {
        checkTypeView();
        instantiateWeaponInRunTime(weaponName);
        if (getIKWeaponSystem(weaponName) is not { } weapon) return null;
        if (weapon.weaponEnabled && !equippingDualWeapon) return weapon;

        if (!equippingDualWeapon && InPlaceOf(weapon) is { } other)
        {
            PutDown(other);
            if (other.weaponConfiguredAsDualWeapon) Unpair(other);
        }
        if (!weapon.weaponEnabled) GainWeapon(weapon);

        bool isQuiet = initializingInventory || !changeToNextWeaponWhenEquipped && !drawWeaponWhenPicked;
        if (equippingDualWeapon) EquipPair(rightWeaponName, leftWeaponName, isQuiet);
        else if (isQuiet)
        {
            if (isUsingWeapons()) return weapon;

            Select(weapon);
            // what he begins with isn't picked, and his bag knows whether he has it in his hands
            if (drawPickedWeaponOnlyItNotPreviousWeaponEquipped && !initializingInventory && !LiesDown) drawOrKeepWeapon(true);
        }
        else if (!weaponsModeActive) Select(weapon);
        else if (!drawPickedWeaponOnlyItNotPreviousWeaponEquipped || !equippingPickedWeaponActive || !isUsingWeapons()) ChangeTo(weapon);
        return weapon;
    }

    void EquipPair(string right, string left, bool isQuiet)
    {
        if (!isQuiet)
        {
            if (!weaponsModeActive) return;

            equippingDualWeaponsFromInventoryMenu = true;
            changeDualWeapons(right, left);
            return;
        }
        if (isUsingWeapons()) return;

        foreach (var weapon in (IKWeaponSystem[])[currentRightIKWeapon, currentLeftIkWeapon])
            if (weapon != null) weapon.setWeaponConfiguredAsDualWeaponState(false, "");
        (currentRighWeaponName, currentLeftWeaponName) = (right, left);
        (currentRightIKWeapon, currentLeftIkWeapon) = (getIKWeaponSystem(right), getIKWeaponSystem(left));
        (currentRightWeaponSystem, currentLeftWeaponSystem) = (getWeaponSystemByName(right), getWeaponSystemByName(left));
        currentRightIKWeapon?.setWeaponConfiguredAsDualWeaponState(true, left);
        currentLeftIkWeapon?.setWeaponConfiguredAsDualWeaponState(true, right);
    }

    /// <summary>The inventory takes a weapon off its character.</summary>
    /// <param name="equipSingleWeaponDirectlyIfUsed">The other one of the pair comes back at once, and not when the inventory asks for it.</param>
    public void unequipWeapon(string weaponName, bool unequippingDualWeapon, bool equipSingleWeaponDirectlyIfUsed)
    {
        if (getIKWeaponSystem(weaponName) is not { } weapon) return;
        if (!weapon.weaponEnabled)
        {
            playerInventoryManager?.unEquipObjectByName(weaponName);
            return;
        }

        IKWeaponSystem partner = null;
        if (usingDualWeapon && isPlayerUsingWeapon(weaponName))
        {
            bool isRight = weaponName == currentRighWeaponName;
            setRightWeaponAsCurrentSingleWeapon &= !isRight;
            partner = getIKWeaponSystem(isRight ? currentLeftWeaponName : currentRighWeaponName);
        }
        bool wasInUse = PutDown(weapon);
        if (unequippingDualWeapon)
        {
            if (weaponsModeActive) KeepOneOfPair(weapon, partner, equipSingleWeaponDirectlyIfUsed);
        }
        else if (!anyWeaponAvailable) playerInventoryManager?.disableCurrentlySelectedIcon();
        else if (wasInUse && setNextWeaponAvailableToIndex(weaponsList.IndexOf(weapon)))
        {
            weaponChanged();
            chooseDualWeaponIndex = Chosen.getWeaponSystemKeyNumber();
            if (changeToNextWeaponWhenUnequipped && weaponsModeActive && !isUsingWeapons()) drawOrKeepWeapon(true);
        }
    }

    /// <param name="partner">What was in the other hand.</param>
    void KeepOneOfPair(IKWeaponSystem weapon, IKWeaponSystem partner, bool atOnce)
    {
        Unpair(weapon);
        if (partner == null) return;

        LoseWeapon(partner);
        playerInventoryManager?.setActivatingDualWeaponSlotState(false);
        weaponNameToEquipAfterRemovingDualWeapon = partner.getWeaponSystemName();
        if (atOnce) checkEquipSingleWeaponAfterRemovingDualWeapon();
    }

    void Unpair(IKWeaponSystem weapon)
    {
        var partner = getIKWeaponSystem(weapon.linkedDualWeaponName);
        foreach (var one in (IKWeaponSystem[])[weapon, partner])
        {
            if (one == null) continue;

            one.setWeaponConfiguredAsDualWeaponState(false, "");
            one.disableWeaponConfiguredAsDualWeaponPreviously();
            one.setUsingDualWeaponState(false);
            one.setDisablingDualWeaponState(false);
        }
        if (partner == null || !partner.weaponEnabled || !storePickedWeaponsOnInventory) return;

        playerInventoryManager?.updateSingleWeaponSlotInfoWithoutAddingAnotherSlot(partner.getWeaponSystemName());
        updateCurrentChoosedDualWeaponIndex();
    }

    public void setEquippingPickedWeaponActiveState(bool state) => equippingPickedWeaponActive = state;

    public bool canWeaponsBeStolenFromCharacter() => weaponsCanBeStolenFromCharacter;
    public void setCanWeaponsBeStolenFromCharacter(bool state) => weaponsCanBeStolenFromCharacter = state;

    public void setCanGrabObjectsCarryingWeaponsState(bool state)
    {
        originalCanGrabObjectsCarryingWeapons ??= canGrabObjectsCarryingWeapons;
        if (state == canGrabObjectsCarryingWeapons) return;

        // only who may grab can be told to begin or to end
        canGrabObjectsCarryingWeapons = true;
        if (aimingInThirdPerson) enableOrDisableGrabObjectsManager(state);
        canGrabObjectsCarryingWeapons = state;
    }

    public void setOriginalCanGrabObjectsCarryingWeaponsState() =>
        setCanGrabObjectsCarryingWeaponsState(originalCanGrabObjectsCarryingWeapons ?? canGrabObjectsCarryingWeapons);

    public bool canStoreAnyNumberSameWeaponState() => canStoreAnyNumberSameWeapon;

    public void checkEventOnWeaponStolen()
    {
        if (useEventOnWeaponStolen) eventOnWeaponStolen.Call();
    }

    /// <summary>Pickups don't all write it alike.</summary>
    IKWeaponSystem Named(string weaponName) =>
        weaponsList.Find(weapon => weapon != null && string.Equals(weapon.getWeaponSystemName(), weaponName, StringComparison.OrdinalIgnoreCase));

    /// <summary>Dead, or fallen.</summary>
    bool LiesDown => playerIsDead || playerManager is { isDead: true };

    void Select(IKWeaponSystem weapon)
    {
        setWeaponByElement(weapon);
        getCurrentWeaponRotation(weapon);
    }

    /// <summary>Draws it, in place of whatever is in the hands.</summary>
    void ChangeTo(IKWeaponSystem weapon)
    {
        if (LiesDown) Select(weapon);
        else if (usingDualWeapon) changeSingleWeapon(weapon.getWeaponSystemName());
        else if (!isUsingWeapons() && !changingWeapon && !HandsAreOnWeapon)
        {
            Select(weapon);
            drawOrKeepWeapon(true);
        }
        else
        {
            if (currentIKWeapon != null) currentIKWeapon.setCurrentWeaponState(false);
            choosedWeapon = weaponsList.IndexOf(weapon);
            // the hands may be empty already
            keepingWeapon |= !isUsingWeapons();
            Exchange();
        }
    }

    void GainWeapon(IKWeaponSystem weapon)
    {
        weapon.initializeComponents();
        weapon.setHandsIKTargetValue(0, 0);
        weapon.setIKWeight(0, 0);
        weapon.setWeaponEnabledState(true);
        PutAway(weapon, !isThirdPersonView);
        weapon.enableOrDisableWeaponMesh(isThirdPersonView && !checkIfHideWeaponMeshWhenNotUsed(weapon.hideWeaponIfKeptInThirdPerson));
        anyWeaponAvailable = true;
    }

    /// <returns>Whether it was in use.</returns>
    bool PutDown(IKWeaponSystem weapon)
    {
        string name = weapon.getWeaponSystemName();
        bool ofPair = usingDualWeapon && isPlayerUsingWeapon(name), wasInUse = ofPair || !usingDualWeapon && IsInUse(weapon);
        if (ofPair) disableCurrentDualWeapon();
        else if (wasInUse) disableCurrentWeapon();
        LoseWeapon(weapon);
        playerInventoryManager?.unEquipObjectByName(name);
        return wasInUse;
    }

    /// <summary>The character doesn't have it any more, wherever it was.</summary>
    void LoseWeapon(IKWeaponSystem weapon)
    {
        if (weapon.weaponSystemManager != null) weapon.weaponSystemManager.cancelReloadIfActive();
        if (weapon.carrying || weapon.moving)
        {
            if (isThirdPersonView) weapon.quickKeepWeaponThirdPerson();
            else weapon.quickKeepWeaponFirstPerson();
        }
        if (changingWeapon && weapon == Chosen) changingWeapon = keepingWeapon = changingDualWeapon = false;
        weapon.setWeaponEnabledState(false);
        weapon.setCurrentWeaponState(false);
        weapon.enableOrDisableWeaponMesh(false);
        weapon.setHandsIKTargetValue(0, 0);
        weapon.setIKWeight(0, 0);
        anyWeaponAvailable = checkIfWeaponsAvailable();
    }
}
