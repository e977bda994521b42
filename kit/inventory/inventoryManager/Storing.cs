/*
 * Takes a thing into the slots in a fixed order: the weight limit cuts the amount, Put fills the
 * slots, Tidy puts them in order, then a weapon may be equipped and listeners are told. Picking up
 * by name copies the record found under that name, gives it the wanted amount and joins the same
 * path. What is stored can be less than what was offered, so callers have to look at the returned
 * count.
 */
namespace Qorvel;

/// <summary>Takes things up, as much as there is room for.</summary>
public partial class inventoryManager
{
    public bool checkWeightLimitToPickObjects;
    public string weightLimitReachedMessage = "", objectTooMuchHeavyToCarryMessage = "";

    public bool equipWeaponsWhenPicked;
    public bool equipPickedWeaponOnlyItNotPreviousWeaponEquipped;
    [RunTime] public bool equipWeaponsWhenPickedPaused;
    /// <summary>How much the next thing brings that is picked up by its name alone.</summary>
    public int customAmountToUse = 1;

    [RunTime] public string lastInventoryObjectPickedName = "";

    /// <returns>How many units were stored; the rest stays with the caller.</returns>
    public int tryToPickUpObject(inventoryInfo inventoryObjectToPickup)
    {
        // Cleared before the checks, so that a pickup that fails leaves "" here and not the name
        // of an earlier thing.
        lastInventoryObjectPickedName = "";
        // Null, an amount below 1 or a thing KindOf finds nothing for ends here with 0, before any
        // slot is touched or any event is called.
        if (inventoryObjectToPickup is not { amount: > 0 } thing || KindOf(thing) is not { } kind) return 0;

        Log.If(showDebugPrint, $"current object to pick {thing.Name} with amount {thing.amount}");
        Log.If(showDebugPrint, $"durability info {thing.useDurability} {thing.durabilityAmount}");
        AddMissingSlots();
        // Weight comes first, then room: of 10 units with strength for 6 and room for 4, stored
        // becomes 4. When nothing fits, last stays null and nothing is equipped.
        int stored = Put(thing, kind, Carryable(thing), out var last);
        Tidy();
        if (stored > 0) lastInventoryObjectPickedName = thing.Name;
        Log.If(showDebugPrint, $"total amount picked {stored} of inventory object {thing.Name} which has {thing.amount}");

        currentUseInventoryObject?.selectObjectOnInventory();
        if (last is not null) EquipPicked(last);
        if (examiningObject) examineCurrentObject(false);
        // Reached even when stored is 0, so listeners can't take this call as a sign that
        // something came in.
        eventOnClickInventoryChange.Call();
        checkIfWeaponUseAmmoFromInventory();
        if (isShowWeaponSlotsAlwaysActive()) updateAllQuickAccessSlotsAmount();
        eventOnInventoryListChange.Call();
        return stored;
    }

    public void tryToPickUpObjectByName(string objectName)
    {
        // Read and set back to 1 before the pickup starts, so the amount counts for one call even
        // if the name is unknown, and a listener may set a new one meanwhile.
        int wanted = customAmountToUse;
        customAmountToUse = 1;
        tryToPickUpObjectByName(objectName, wanted);
    }

    /// <returns>How many units were stored; -1 for an unknown object.</returns>
    public int tryToPickUpObjectByName(string objectName, int objectAmount) =>
        getInventoryInfoByName(objectName) is { } record ? tryToPickUpObject(new(record) { amount = objectAmount }) : -1;

    public void addObjectAmountToInventoryByName(string objectName, int amountToMove) => tryToPickUpObjectByName(objectName, amountToMove);

    /// <summary>
    /// The cast cuts off the fraction: 2.9 becomes 2, and 0.5 becomes 0, with which the next pickup
    /// by name stores nothing.
    /// </summary>
    public void setCustomAmountToUse(float customAmount) => customAmountToUse = (int)customAmount;
    public void setEquipWeaponsWhenPickedPausedState(bool state) => equipWeaponsWhenPickedPaused = state;
    public string getLastInventoryObjectPickedName() => lastInventoryObjectPickedName;

    /// <summary>How many of its units the character has the strength for.</summary>
    int Carryable(inventoryInfo thing)
    {
        if (!checkWeightLimitToPickObjects || mainInventoryWeightManager == null) return thing.amount;

        int carryable = mainInventoryWeightManager.checkIfCanCarryObjectWeight(thing);
        bool tooHeavy = !mainInventoryWeightManager.checkIfCanCarrySingleObjectWeight(thing);
        Log.If(showDebugPrint, $"amount which can be taken {carryable}");
        // A negative answer means no limit. For 5 units, -1 gives 5 and 3 gives 3, while 0 or a
        // single unit that is too heavy refuses all of them.
        if (carryable != 0 && !tooHeavy) return carryable < 0 ? thing.amount : carryable;

        Log.If(showDebugPrint, tooHeavy ? "object too much heavy" : "this object can't be carried");
        showObjectMessage(carryable == 0 ? weightLimitReachedMessage : objectTooMuchHeavyToCarryMessage, usedObjectMessageTime);
        return 0;
    }

    void EquipPicked(inventoryInfo slot)
    {
        if (!equipWeaponsWhenPicked || equipWeaponsWhenPickedPaused || slot is not { isWeapon: true, canBeEquiped: true, isEquipped: false }) return;
        // Each sort of weapon asks its own manager, so a gun in use doesn't keep a melee weapon
        // from being equipped. A missing manager gives null, which is not true, and the weapon is
        // equipped.
        if (equipPickedWeaponOnlyItNotPreviousWeaponEquipped
            && (slot.isMeleeWeapon ? mainMeleeWeaponsGrabbedManager?.characterIsCarryingWeapon() : weaponsManager?.isUsingWeapons()) == true) return;

        bool draws = !slot.isMeleeWeapon && weaponsManager is { drawWeaponWhenPicked: true };
        // Has to be set while Equip runs, and is taken back right after it so that it covers this
        // one weapon.
        if (draws) weaponsManager.equippingPickedWeaponActive = true;
        Equip(slot);
        if (draws) weaponsManager.equippingPickedWeaponActive = false;
    }
}
