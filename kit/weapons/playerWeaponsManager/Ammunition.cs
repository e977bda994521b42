/*
 * Hands out rounds, reports what is left and decides what happens when a single weapon runs dry.
 * Whatever adds rounds goes through Give, which also refreshes the quick access slot and the ammo
 * display. Weapons that load out of the inventory keep a copy of its count, which
 * setWeaponRemainAmmoFromInventory brings up to date. When the weapon in hand is empty,
 * EndsEmptyWeapon lets the designer's settings act first, and the search for another loaded weapon
 * goes on only if neither of them is on.
 */
namespace Qorvel;

/// <remarks>Rounds that the character finds, has and runs out of.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>What the weapons have besides their magazines lies in the inventory.</summary>
    public bool useAmmoFromInventoryInAllWeapons;
    public bool changeToNextWeaponIfAmmoEmpty;
    /// <summary>
    /// Takes precedence over the event below: with both set, the event isn't called.
    /// </summary>
    public bool removeCurrentWeaponAsNotUsableIfAmmoEmptyEnabled;
    public bool useEventOnEmptyAmmoOnCurrentWeapon;
    public EventList eventOnEmptyAmmoOnCurrentWeapon = new();

    /// <summary>
    /// An unknown name does nothing as long as the lookup yields null, because Give returns early
    /// on it.
    /// </summary>
    public void AddAmmo(int amount, string weaponName) => Give(getIKWeaponSystem(weaponName), amount);

    /// <summary>
    /// The fraction is cut off, so 7.9 gives 7 rounds. A pair isn't given a share each but the
    /// whole amount twice: 30 means 30 for the right and 30 for the left.
    /// </summary>
    public void addAmmoToCurrentWeapon(float amount)
    {
        if (!usingDualWeapon) Give(currentIKWeapon, (int)amount);
        else
        {
            Give(currentRightIKWeapon, (int)amount);
            Give(currentLeftIkWeapon, (int)amount);
        }
    }

    /// <summary>
    /// Weapons that aren't enabled go without, so a weapon found later doesn't profit from this.
    /// </summary>
    public void addAmmoForAllWeapons(float amount)
    {
        foreach (var weapon in weaponsList)
            if (weapon != null && weapon.weaponEnabled) Give(weapon, (int)amount);
    }

    /// <returns>-1 for an unknown weapon.</returns>
    public int getAllRemainAmmoOnWeapon(string weaponName) =>
        getWeaponSystemByName(weaponName) is var weapon && weapon != null ? weapon.getAllRemainAmmoOnWeapon() : -1;
    /// <returns>-1 for an unknown weapon.</returns>
    public int getWeaponAmmoAmountFromInventory(string weaponName) =>
        getWeaponSystemByName(weaponName) is var weapon && weapon != null && playerInventoryManager != null
            ? playerInventoryManager.getInventoryObjectAmountByName(weapon.getWeaponSystemAmmoName()) : -1;
    /// <summary>
    /// False means either no limit or a weapon that the character doesn't have; callers can't tell
    /// the two apart from this answer.
    /// </summary>
    public bool hasAmmoLimit(string weaponName) => Owned(weaponName) is { } weapon && weapon.hasAmmoLimit();
    public bool hasMaximumAmmoAmount(string weaponName) => Owned(weaponName) is { } weapon && weapon.hasMaximumAmmoAmount();
    /// <returns>-1 for a weapon that the character doesn't have.</returns>
    public int getAmmoAmountToMaximumLimit(string weaponName) => Owned(weaponName)?.ammoAmountToMaximumLimit() ?? -1;

    /// <summary>
    /// Refreshes the copied count for what is in the hands. In a pair each weapon may use different
    /// rounds, so both are asked, and a missing one is passed on as null and skipped.
    /// </summary>
    public void checkIfWeaponUseAmmoFromInventory()
    {
        if (!isPlayerCarringWeapon()) return;

        if (!usingDualWeapon) setWeaponRemainAmmoFromInventory(currentWeaponSystem);
        else
        {
            setWeaponRemainAmmoFromInventory(currentRightIKWeapon?.weaponSystemManager);
            setWeaponRemainAmmoFromInventory(currentLeftIkWeapon?.weaponSystemManager);
        }
    }

    /// <summary>Counts what the character has for a weapon that is loaded out of the inventory.</summary>
    public void setWeaponRemainAmmoFromInventory(playerWeaponSystem weapon)
    {
        // A negative answer from the inventory counts as no rounds, so the weapon never gets a
        // remainder below zero from here.
        if (weapon != null && weapon.isUseRemainAmmoFromInventoryActive() && playerInventoryManager != null)
            weapon.setRemainAmmoAmount(Math.Max(0, playerInventoryManager.getInventoryObjectAmountByName(weapon.getWeaponSystemAmmoName())));
    }

    public void useAmmoFromInventory(string ammoName, int amount) => playerInventoryManager?.useAmmoFromInventory(ammoName, amount);

    /// <returns>How many rounds found room.</returns>
    internal int GiveBackAmmo(string ammoName, int amount) =>
        playerInventoryManager == null ? 0 : Math.Max(0, playerInventoryManager.tryToPickUpObjectByName(ammoName, amount));

    public bool isUseAmmoFromInventoryInAllWeaponsActive() => useAmmoFromInventoryInAllWeapons;

    /// <summary>The weapon in hand is empty.</summary>
    public void checkWeaponStateOnEmptyAmmo() => EndsEmptyWeapon();

    /// <summary>Another one takes its place, if there are rounds for any.</summary>
    public void changeToNextWeaponWithAmmo()
    {
        // The order matters: a pair and empty hands leave before EndsEmptyWeapon, which drops the
        // weapon or calls the event as a side effect. If it returns true, the matter is settled
        // and no other weapon is looked for.
        if (usingDualWeapon || currentIKWeapon == null || EndsEmptyWeapon()) return;

        int key = currentIKWeapon.getWeaponSystemKeyNumber();
        // Bounds the search, so that it ends when no weapon has rounds; the current weapon then
        // simply stays.
        for (int tries = 0; tries < MostKeys; tries++)
        {
            // Goes up through the keys and starts over at 1 after the last slot: with 10 slots and
            // key 9 in hand it tries 10, 1, 2 and so on.
            key = key < weaponsSlotsAmount ? key + 1 : 1;
            // Takes the first usable weapon on this key that has rounds itself or whose linked
            // partner has. FindIndex gives -1 for none, which fails the pattern and moves on to
            // the next key; otherwise the pattern also fills index.
            if (weaponsList.FindIndex(weapon => Usable(weapon) && weapon.getWeaponSystemKeyNumber() == key
                && (HasRounds(weapon) || HasRounds(PartnerOf(weapon)))) is not (>= 0 and var index)) continue;

            var next = weaponsList[index];
            Log.If(showDebugLog, $"{currentWeaponName} is empty, and {next.getWeaponSystemName()} {next.linkedDualWeaponName} comes");
            // A weapon of a pair may have been found through its partner's rounds. Then the
            // partner is chosen, so that the choice falls on the one that can fire.
            choosedWeapon = HasRounds(next) ? index : weaponsList.IndexOf(PartnerOf(next));
            if (next.weaponConfiguredAsDualWeapon) checkIfChangeWeapon(isDroppingWeapon: false);
            else
            {
                // The old weapon must give up its current state before Exchange; a pair takes the
                // other way, through checkIfChangeWeapon.
                currentIKWeapon.setCurrentWeaponState(false);
                Exchange();
            }
            return;
        }

        // Leaves out the weapon in hand, so a search that comes round to its own key can't choose
        // it again.
        bool HasRounds(IKWeaponSystem weapon) =>
            weapon != null && weapon != currentIKWeapon && weapon.weaponSystemManager != null && weapon.weaponSystemManager.hasAnyAmmo();
        IKWeaponSystem PartnerOf(IKWeaponSystem weapon) => weapon.weaponConfiguredAsDualWeapon ? getIKWeaponSystem(weapon.linkedDualWeaponName) : null;
    }

    /// <returns>Whether the designer has something else in mind for it than to be changed.</returns>
    bool EndsEmptyWeapon()
    {
        // With a pair in the hands nothing is dropped, yet the method still returns true, because
        // the setting alone decides the answer.
        if (removeCurrentWeaponAsNotUsableIfAmmoEmptyEnabled)
        {
            // a pair stays together
            if (!usingDualWeapon)
                dropCurrentWeapon(currentIKWeapon, ignoreRagdollCollision: true, checkChangeToNextWeapon: true, dropOnlyWeaponMesh: true,
                    justKeepWeaponWithoutChangeToNext: true);
        }
        else if (useEventOnEmptyAmmoOnCurrentWeapon) eventOnEmptyAmmoOnCurrentWeapon.Call();
        return removeCurrentWeaponAsNotUsableIfAmmoEmptyEnabled || useEventOnEmptyAmmoOnCurrentWeapon;
    }

    /// <summary>
    /// Finds by exact name among enabled weapons. Null stands for a weapon that is unknown, not
    /// enabled or without a weapon system, and the callers turn it into false or -1.
    /// </summary>
    playerWeaponSystem Owned(string weaponName) =>
        weaponsList.Find(w => w != null && w.weaponEnabled && w.getWeaponSystemName() == weaponName)?.weaponSystemManager;

    /// <summary>
    /// The one way in for added rounds. The weapon takes them first, since the slot and the display
    /// are refreshed afterwards and should show the new count.
    /// </summary>
    void Give(IKWeaponSystem weapon, int amount)
    {
        if (weapon == null || weapon.weaponSystemManager == null) return;

        weapon.weaponSystemManager.getAmmo(amount);
        // Keys count from 1 and slots from 0, so key 3 refreshes slot 2.
        playerInventoryManager?.updateQuickAccesSlotAmount(weapon.weaponSystemManager.getWeaponNumberKey() - 1);
        updateAmmo();
    }
}
