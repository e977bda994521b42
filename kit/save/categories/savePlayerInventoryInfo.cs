/*
 * Moves a player's bag, crafting state and last held weapon between mainInventoryManager and the
 * records of a save slot. getPersistanceList builds a record from the live bag, and
 * saveGameFromEditor builds one from the list set in the scene. On the way back Take hands over
 * the settings and loadInfoOnMainComponent the things themselves. loadGameContent first decides
 * whether the slot was prepared on the home menu: FindSlot and FindPlayer then search more widely,
 * and the slot is taken out of the file once it has been used.
 */
namespace Qorvel;

/// <summary>Keeps what a player has in his bag, what he can make, and which weapon he had in his hands.</summary>
/// <remarks>Who has nothing in the slot, because it is older or was damaged, begins with what the scene gives him.</remarks>
public class savePlayerInventoryInfo : saveCategory<persistanceInventoryListBySaveSlotInfo, persistanceInventoryListByPlayerInfo, inventoryListElement>
{
    public inventoryManagerInfo mainInventoryManager;

    protected override CategoryWords Words { get; } = new("Saving player inventory", "Loading player inventory", "Number of objects: ",
        "Inventory Loaded in Save Number ", Heading: "PLAYER INVENTORY");

    /// <summary>
    /// MayLoad comes first, so the manager is not asked when there is none.
    /// </summary>
    protected override bool MaySave => MayLoad && mainInventoryManager.isSaveCurrentPlayerInventoryToSaveFileActive();
    protected override bool MayLoad => mainInventoryManager != null;
    protected override bool TakesSaved => mainInventoryManager.isLoadCurrentPlayerInventoryFromSaveFileActive();

    /// <summary>The home menu has put something into the slot for a new game, whoever saved it.</summary>
    bool isFromHome;

    /// <summary>Taken before a saved game puts its own list there.</summary>
    Assortment First => first ??= new(mainInventoryManager.getCurrentInventoryListManagerList());
    /// <summary>
    /// Filled at the first use of First and kept from then on, so that use has to come before the
    /// manager gets another list.
    /// </summary>
    Assortment first;
    List<string> began;

    SceneObject Character => mainInventoryManager.SceneObject;

    public override persistanceInventoryListByPlayerInfo getPersistanceList(int playerID, bool showDebugInfo)
    {
        var bag = mainInventoryManager;
        if (bag is null) return null;

        // Has to run before the entries are built below, or they would be built from things whose
        // durability is out of date.
        bag.updateDurabilityAmountStateOnAllInventoryObjects();
        // Things with an amount of 0 or less are left out: amounts of 3, 0 and 1 give two entries.
        persistanceInventoryListByPlayerInfo record = new()
        {
            playerID = playerID, beganWithList = First.Names, inventorySlotAmount = bag.getInventorySlotAmount(), infiniteSlots = bag.isInfiniteSlotsActive(),
            inventoryObjectList = [.. bag.getInventoryList().Where(thing => thing.amount > 0).Select(thing => new persistanceInventoryObjectInfo(thing))],
            useOnlyBlueprintsUnlocked = Qorvel_Utils.isUseOnlyBlueprintsUnlockedActive(Character),
            anyObjectToCraftInTimeActive = Qorvel_Utils.anyObjectToCraftInTimeActive(Character),
            objectCategoriesToCraftAvailableAtAnyMoment = Qorvel_Utils.getObjectCategoriesToCraftAvailableAtAnyMomentValue(Character),
            lastWeaponCarriedOnHandsName = bag.getLastWeaponCarriedOnHandsName(), lastWeaponIsInHands = bag.isLastWeaponInHands(),
        };
        // The spread makes a new list, so blueprints unlocked later don't slip into this record;
        // null is stored as an empty list.
        if (record.useOnlyBlueprintsUnlocked) record.blueprintsUnlockedList = [.. Qorvel_Utils.getBlueprintsUnlockedListValue(Character) ?? []];
        if (record.anyObjectToCraftInTimeActive) record.craftObjectInTimeSimpleInfoList = Qorvel_Utils.getCraftObjectInTimeInfoList(Character);
        if (showDebugInfo) Log.Info($"Number of inventory slots available: {record.inventorySlotAmount}\n{string.Join('\n', record.inventoryObjectList)}");
        return record;
    }

    protected override persistanceInventoryListBySaveSlotInfo NewSlot(int saveNumber) =>
        new() { saveNumber = saveNumber, gameSavedOnHomeMenu = gameSavedOnHomeMenu };

    /// <summary>
    /// While loading from the home menu a slot fits by its number or by its home menu mark, and the
    /// first in the list wins. With slot 1 marked and slot 3 not, loading 3 then gives slot 1. A
    /// save goes by the number alone.
    /// </summary>
    protected override persistanceInventoryListBySaveSlotInfo FindSlot(List<persistanceInventoryListBySaveSlotInfo> slots, int saveNumber, bool loading) =>
        slots.Find(slot => slot.saveNumber == saveNumber || loading && isFromHome && slot.gameSavedOnHomeMenu);

    /// <summary>
    /// The home menu may have saved under another player's ID, so the first record counts whatever
    /// its ID; an empty list gives null.
    /// </summary>
    protected override persistanceInventoryListByPlayerInfo FindPlayer(persistanceInventoryListBySaveSlotInfo slot, int playerID, bool loading) =>
        loading && isFromHome ? slot.playerInventoryList.FirstOrDefault() : base.FindPlayer(slot, playerID, loading);

    public override void loadGameContent(int saveNumberToLoad, int playerID, string currentSaveDataPath, bool showDebugInfo)
    {
        // Set before the base call because FindSlot and FindPlayer depend on it. Two numbers of -1
        // are equal too, but don't count as a new game.
        isFromHome = saveNumberToLoad >= 0 && saveNumberToLoad == saveNumberToIgnoreSaveLoadInfo;
        base.loadGameContent(saveNumberToLoad, playerID, currentSaveDataPath, showDebugInfo);
        if (showDebugInfo) Log.Info(string.Join('\n', persistanceInfoList.Select(thing => $"Object Name: {thing.Name} Amount: {thing.amount}")));
        if (!isSaved || !isFromHome) return;

        // it was for one new game
        var slots = Read(currentSaveDataPath);
        // Searches the same way as the load did, so it meets the same slot. One that fits by its
        // number but has no home menu mark stays in the file.
        if (FindSlot(slots, saveNumberToLoad, loading: true) is not { gameSavedOnHomeMenu: true } used) return;

        slots.Remove(used);
        Records.Save(currentSaveDataPath, slots);
    }

    protected override void Take(persistanceInventoryListByPlayerInfo found)
    {
        base.Take(found);
        began = found.beganWithList;
        var bag = mainInventoryManager;
        // A negative amount leaves the number of slots as the scene has it; 0 is a real value and
        // is set.
        if (found.inventorySlotAmount >= 0) bag.setInventorySlotAmountValue(found.inventorySlotAmount);
        if (bag.isSetInfiniteSlotValuesOnSaveLoadActive()) bag.setInfiniteSlotsState(found.infiniteSlots);
        // This can switch the restriction on but not off: a saved false leaves the character as
        // the scene made him.
        if (found.useOnlyBlueprintsUnlocked)
        {
            Qorvel_Utils.setUseOnlyBlueprintsUnlockedState(Character, true);
            Qorvel_Utils.setBlueprintsUnlockedListValue(Character, found.blueprintsUnlockedList ?? []);
        }
        if (found.anyObjectToCraftInTimeActive) Qorvel_Utils.setCraftObjectInTimeInfoList(Character, found.craftObjectInTimeSimpleInfoList ?? []);
        if (found.objectCategoriesToCraftAvailableAtAnyMoment is { Count: > 0 } known)
            Qorvel_Utils.setObjectCategoriesToCraftAvailableAtAnyMomentValue(Character, known);
        bag.setLastWeaponCarriedOnHandsName(found.lastWeaponCarriedOnHandsName ?? "");
        bag.lastWeaponIsInHands = found.lastWeaponIsInHands;
    }

    public override void loadInfoOnMainComponent()
    {
        if (mainInventoryManager is null) return;

        // The manager learns whether a saved game is coming before it initializes, and gets the
        // saved list after that.
        mainInventoryManager.setIsLoadingGameState(isSaved);
        initializeValues();
        // The new list is put together before the call, so First can still read the scene's own
        // list even if nothing has asked for it yet.
        if (isSaved) mainInventoryManager.setNewInventoryListManagerList([.. persistanceInfoList, .. First.Since(began)]);
    }

    public override void initializeValuesOnComponent() => initializeValues();
    public void initializeValues() => mainInventoryManager?.initializeInventoryValues();

    /// <summary>What the character begins with, as a designer has set it.</summary>
    public override void saveGameFromEditor(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo)
    {
        if (!MayLoad) return;

        // Slot amount, blueprints and the other settings keep the record's defaults here, as they
        // are not read from the character.
        persistanceInventoryListByPlayerInfo record = new()
        {
            playerID = playerID,
            inventoryObjectList = [.. (mainInventoryManager.getCurrentInventoryListManagerList() ?? [])
                .Select(element => new persistanceInventoryObjectInfo(element))]
        };
        Write(record, saveNumber, currentSaveDataPath, showDebugInfo, static (older, newer) => older.Refill(newer));
    }
}
