/*
 * Fills the inventory when the character starts and brings a weapon to hand. Begin takes the
 * character's own list, shared ones or that of a saved game, turns its elements into slots through
 * AddInitial and prepares icons, camera and quick access. EquipInitial and LinkWeapons follow, as
 * they work on the finished slots, and Draw runs a moment later. inventoryListManagerList is the
 * input of these steps and inventoryList their result.
 */
namespace Qorvel;

/// <summary>What a character has at first, from a designer's list or from a saved game.</summary>
public partial class inventoryManager
{
    const float DelayOfDrawing = .1f;

    public List<inventoryListElement> inventoryListManagerList = [];
    /// <summary>Lists that several characters share are used in place of the character's own.</summary>
    public bool useInitialInventoryListData;
    public initialinventoryListData mainInitialInventoryListData;
    public bool useMultipleInitialInventoryListData;
    public List<initialinventoryListData> mainMultipleInitialInventoryListData = [];

    public bool drawInitialWeaponEquippedOnStartEnabled;
    public bool drawFirstMeleeWeaponAvailable, drawFirstFireWeaponAvailable;
    public bool drawLastWeaponCarriedOnHandsOnLoadEnabled = true;

    bool initializingInventory, hasBegun;

    public override void initializeInventoryValues()
    {
        checkMainInventoryManager();
        if (inventoryEnabled) initializingInventory = true;
        else if (useEventIfSystemDisabled) eventIfSystemDisabled.Call();
    }

    public override bool isLastWeaponInHands() =>
        weaponsManager is { IsArmed: true } || mainMeleeWeaponsGrabbedManager is { } blades && blades.getCurrentWeaponName() != ""
            || Quick is { changeOfWeaponsInProccess: true };

    /// <summary>Whoever holds only a shield has a hand that grips nothing.</summary>
    public override string getLastWeaponCarriedOnHandsName() =>
        mainMeleeWeaponsGrabbedManager?.getCurrentWeaponName() is { Length: > 0 } held && held == mainMeleeWeaponsGrabbedManager.getEmptyWeaponToUseOnlyShield()
            ? held : lastWeaponCarriedOnHandsName;

    public override List<inventoryListElement> getCurrentInventoryListManagerList() => inventoryListManagerList;
    public override void setNewInventoryListManagerList(List<inventoryListElement> newList) => inventoryListManagerList = newList;

    void Begin()
    {
        hasBegun = true;
        // a scene without saved games calls nobody before this
        initializingInventory = true;
        if (Master is null) checkMainInventoryManager();
        // Read before anything is equipped, so that Draw gets the name Begin found, whatever
        // equipping does to the field.
        string drawn = lastWeaponCarriedOnHandsName;

        // there may already be slots, with what others have given
        inventoryList.RemoveAll(slot => slot.amount < 1);

        // A saved game brings its own list, which the shared ones mustn't replace.
        if (useInitialInventoryListData && !isLoadingGame) TakeSharedLists();
        foreach (var element in inventoryListManagerList)
            if (element.addInventoryObject) AddInitial(element);
        // Done after the loop, since a list can't be changed while foreach runs over it.
        // EquipInitial then meets just the elements that were let in.
        inventoryListManagerList.RemoveAll(element => !element.addInventoryObject);
        AddMissingSlots();
        InitializeAudioElements();
        createInventoryIcons();
        inventoryPanel?.Active = false;
        if (inventoryCamera != null) originalFov = inventoryCamera.FieldOfView;
        enableOrDisableInventoryCameraAndLight(false);
        disableCurrentObjectInfo();

        // Quick access has to be set up before EquipInitial puts slots on it.
        Quick?.initializeQuickAccessSlots();
        EquipInitial();
        LinkWeapons();
        checkIfWeaponUseAmmoFromInventory();
        // Cleared before the event, so its listeners don't find the inventory still marked as
        // being set up.
        initializingInventory = false;
        eventOnInventoryInitialized.Call();
        Quick?.updateAllQuickAccessSlotsAmount();

        if (!storePickedWeaponsOnInventory || Quick is null) return;
        // A loaded game also needs the name of a last weapon; otherwise the designer's setting is
        // enough.
        if (isLoadingGame ? drawLastWeaponCarriedOnHandsOnLoadEnabled && drawn != "" : drawInitialWeaponEquippedOnStartEnabled) StartRoutine(Draw(drawn));
    }

    void TakeSharedLists()
    {
        inventoryListManagerList = [];
        foreach (var list in useMultipleInitialInventoryListData ? mainMultipleInitialInventoryListData : [mainInitialInventoryListData])
        {
            if (list == null) continue;

            // A name that the master list doesn't know is passed over silently. Both indices come
            // from the record found, so they fit the present order of the master list.
            foreach (var entry in list.initialInventoryObjectInfoList)
                if (getInventoryInfoByName(entry.Name) is { } record)
                    inventoryListManagerList.Add(new()
                    {
                        Name = record.Name, inventoryObjectName = record.Name, categoryIndex = record.categoryIndex, elementIndex = record.elementIndex,
                        amount = entry.amount, isEquipped = entry.isEquipped, addInventoryObject = entry.addInventoryObject,
                    });
        }
    }

    void AddInitial(inventoryListElement element)
    {
        if (Master?.getInventoryInfoFromListElement(element) is not { } record)
        {
            Log.Warning("WARNING: The inventory system is trying to load an inventory object with an index higher than the count of the inventory list for "
                + "the object called "
                + $"{(element.Name != "" ? element.Name : element.inventoryObjectName)}. Make sure to configure the initial inventory properly");
            return;
        }
        // An element without units makes no slot and gives no warning.
        if (element.amount < 1) return;

        inventoryInfo slot = new(record)
        {
            amount = element.amount, isEquipped = element.isEquipped,
            quickAccessSlotIndex = element.quickAccessSlotIndex, projectilesInMagazine = element.projectilesInMagazine,
        };
        if (element.Name != "") slot.Name = element.Name;
        // The amount of such a slot counts contents, not units, so the size of a unit is cleared.
        if (slot is { storeTotalAmountPerUnit: true, amountPerUnit: > 0 }) slot.amountPerUnit = 0;
        if (isLoadingGame)
        {
            slot.infiniteAmount = element.infiniteAmount;
            element.Describe(slot);
        }

        // what is equipped comes last; the list grows as far as the character has more than his slots hold
        int limit = LimitOf(slot);
        // With 25 units and a limit of 10, the first part is Min(15, 10) = 10, the next Min(5, 10)
        // = 5, and the last 10 stay in the slot. A limit of 0 or less splits nothing, and after
        // MostNewSlots parts the rest stays together, even above the limit.
        for (int parts = 0; limit > 0 && slot.amount > limit && parts < MostNewSlots; parts++)
            inventoryList.Add(TakePart(slot, Math.Min(slot.amount - limit, limit)));
        inventoryList.Add(slot);
    }

    void EquipInitial()
    {
        // weapons that aren't things like others are equipped by those who carry them
        var concerned = inventoryList.FindAll(slot => storePickedWeaponsOnInventory || !slot.isWeapon);
        // whoever has no place at hand yet leaves the others theirs
        var equipped = concerned.Where(slot => slot.isEquipped).OrderBy(slot => slot.quickAccessSlotIndex < 0).ToList();
        // ToList has already carried out the query; a lazy one would find nothing after this. The
        // flags are cleared before the first Equip, so it meets no slot that merely claims to be
        // equipped. Places -1, 2 and 0 are equipped in the order 2, 0, -1, as the sort keeps the
        // list's order among equals.
        foreach (var slot in equipped) slot.isEquipped = false;
        foreach (var slot in equipped) Equip(slot);
        foreach (var element in inventoryListManagerList)
            if (element.secondaryWeaponName != "" && weaponsManager?.JoinPair(element.Name, element.secondaryWeaponName) == true)
                updateDualWeaponSlotInfo(element.Name, element.secondaryWeaponName);

        foreach (var slot in concerned)
        {
            // What is equipped has gone through Equip; this shows the things that merely have a
            // place at hand.
            if (slot is not { isEquipped: false, canBePlaceOnQuickAccessSlot: true, quickAccessSlotIndex: >= 0 and var place }) continue;

            Quick?.updateQuickAccessSlotInfo(place, slot, null, null);
            Quick?.updateQuickAccesSlotAmount(place);
        }
    }

    void LinkWeapons()
    {
        foreach (var slot in inventoryList)
        {
            LinkWeapon(slot);
            if (slot is not { isWeapon: true, isMeleeWeapon: false } || weaponsManager == null) continue;

            if (slot.mainWeaponObjectInfo is IKWeaponSystem weapon && weapon != null)
            {
                // A negative number leaves the magazine as it is, while 0 is passed on like any
                // other count.
                if (slot.projectilesInMagazine >= 0) weapon.setInitialProjectilesInMagazine(slot.projectilesInMagazine);
            }
            else
            {
                Log.Warning($"WARNING: {slot.Name} is none of the weapons that {Character.Name} can use, so it has no place among its things");
                // The slot is reset in place, as removing it would break the running foreach;
                // checkEmptySlots comes after the loop for the same reason.
                slot.resetInventoryInfo();
            }
        }
        checkEmptySlots();
    }

    IEnumerator<Wait> Draw(string drawn)
    {
        // isLoadingGame and lastWeaponIsInHands are read after this pause, so they count as they
        // are then.
        yield return Wait.Seconds(DelayOfDrawing);
        Quick.changeToWeaponWithoutDoubleSelection = true;
        bool onlyShield = drawn != "" && drawn == mainMeleeWeaponsGrabbedManager?.getEmptyWeaponToUseOnlyShield();
        // In a loaded game, what was in hand is taken in hand again, be it a shield alone or a
        // weapon, and a weapon that was put away is just chosen in its holster. Otherwise the two
        // settings below decide.
        if (isLoadingGame && lastWeaponIsInHands && onlyShield)
            mainMeleeWeaponsGrabbedManager.equipShield(mainMeleeWeaponsGrabbedManager.getCurrentShieldName());
        else if (isLoadingGame && lastWeaponIsInHands) Quick.checkQuickAccessSlotToSelectByName(drawn);
        else if (isLoadingGame) mainMeleeWeaponsGrabbedManager?.ChooseInHolster(drawn);
        else if (!drawFirstMeleeWeaponAvailable && !drawFirstFireWeaponAvailable) Quick.selectFirstGeneralWeaponAvailable();
        else
        {
            // Both settings may be on; the melee weapon is then selected first and the firearm
            // after it.
            if (drawFirstMeleeWeaponAvailable) Quick.selectFirstMeleeWeaponAvailable();
            if (drawFirstFireWeaponAvailable) Quick.selectFirstFireWeaponAvailable();
        }
    }
}
