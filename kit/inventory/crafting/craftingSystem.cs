/*
 * Stands between a character and the crafting menu: the menu holds the blueprints and does the
 * work, while the bag, the stats and the animations are reached through here.
 * checkAssignCraftingUISystem finds or creates the menu and binds it once, copying the blueprint
 * settings into it; after that the setters change both sides, so the two must be kept in step
 * through them. Opening and closing come back from the menu through openOrCloseCraftingMenu, and a
 * bench announces itself through setOpenFromWorkbenchState. Where the bag, the stats or the menu
 * is missing, most questions get a harmless answer such as null, false or an empty list.
 */
namespace Qorvel;

/// <summary>What a character can make out of what it has. Its menu shows that and does the work.</summary>
public partial class craftingSystem : Behaviour
{
    /// <summary>
    /// OnStart reads this: when false, no menu is bound there and the pause menu is told that this
    /// menu can't be used.
    /// </summary>
    public bool craftingSystemEnabled;
    /// <summary>
    /// The same name serves to create the panel, to find it again and to disable it, so it must
    /// match the pause menu's own name for it.
    /// </summary>
    public string craftingSystemMenuName = "Crafting System Menu";
    /// <summary>Things are made of nothing.</summary>
    public bool ignoreCheckMaterialsNeededToCraftEnabled;

    public bool useOnlyBlueprintsUnlocked;
    /// <summary>
    /// The menu works with its own copy, so a new name has to be added on both sides.
    /// </summary>
    public List<string> blueprintsUnlockedList = [];
    public bool useEventOnUnlockBlueprint;
    public string extraMessageOnUnlockBlueprint = "";
    public EventList<string> eventOnUnlockBlueprint = new();

    /// <summary>
    /// While true, the menu accepts every category and looks neither at the list below nor at that
    /// of the bench.
    /// </summary>
    public bool allowAllObjectCategoriesToCraftAtAnyMomentEnabled = true;
    /// <summary>What needs no workbench, unless nothing does.</summary>
    public List<string> objectCategoriesToCraftAvailableAtAnyMoment = [];

    public bool useAnimationOnCraftObjectAnywhere;
    public string animationNameOnCraftAnywhere = "Craft Simple Object";
    public bool useAnimationOnCraftObjectOnWorkbench;
    public string animationNameOnCraftOnWorkbench = "Craft On Workbench";

    public EventList eventOnOpenMenu = new(), eventOnCloseMenu = new();
    public EventList eventToStopUsingWorkbenchOnDamageReceived = new();
    /// <summary>Some of what was made lies in the world.</summary>
    public EventList eventOnNoSpaceOnInventory = new();
    public EventList eventOnOpenWorkbench = new(), eventOnCloseWorkbench = new();

    public inventoryManager mainInventorymanager;
    public menuPause pauseManager;
    /// <summary>Where that lies which finds no room in the bag; at the character's feet when empty.</summary>
    public Transform positionToSpawnObjectsIfNotSpaceOnInventory;
    public playerController mainPlayerController;
    public objectsStatsSystem mainObjectsStatsSystem;
    public playerStatsSystem mainPlayerStatsSystem;
    /// <summary>His menu of that name when empty.</summary>
    public craftingUISystem mainCraftingUISystem;

    /// <summary>
    /// The second must be set before the menu opens and cleared only after it closes, or
    /// openOrCloseCraftingMenu leaves out the bench's events.
    /// </summary>
    [RunTime] public bool menuOpened, menuOpenedFromWorkbench;

    /// <summary>
    /// Stays false until a living menu has received the settings, so that a failed search is tried
    /// again on the next call.
    /// </summary>
    bool isBound;

    protected override void OnStart()
    {
        if (craftingSystemEnabled) checkAssignCraftingUISystem();
        else pauseManager?.setDisabledMenuCanBeUsedState(craftingSystemMenuName);
    }

    /// <summary>Finds the menu, or has it made.</summary>
    public void checkAssignCraftingUISystem()
    {
        // Opening, placing and loading all come through here; after the first success they must
        // not overwrite the menu's settings again.
        if (isBound) return;

        // A menu assigned beforehand is kept. Otherwise the panel has to be created before it can
        // be looked up by name.
        if (mainCraftingUISystem == null && pauseManager != null)
        {
            pauseManager.checkcreateIngameMenuPanel(craftingSystemMenuName);
            mainCraftingUISystem = pauseManager.getIngameMenuPanelByName(craftingSystemMenuName)?.Get<craftingUISystem>();
        }
        // A destroyed menu counts as none, and nothing is marked as bound.
        if (mainCraftingUISystem is not { IsDestroyed: false } menu) return;

        isBound = true;
        menu.setUseOnlyBlueprintsUnlockedState(useOnlyBlueprintsUnlocked);
        // Without the restriction the menu keeps its own list, which MayMake then doesn't consult.
        if (useOnlyBlueprintsUnlocked) menu.setBlueprintsUnlockedListValue(blueprintsUnlockedList);
        if (pauseManager != null) Qorvel_Utils.updateCanvasValuesByPlayer(null, pauseManager.SceneObject, menu.SceneObject);
    }

    /// <summary>Told by the menu.</summary>
    public void openOrCloseCraftingMenu(bool state)
    {
        // A repeated state is dropped, so the events come once for each real change.
        if (state == menuOpened) return;

        // Set before the events, so that a listener who asks finds the new state.
        menuOpened = state;
        if (state) checkAssignCraftingUISystem();
        (state ? eventOnOpenMenu : eventOnCloseMenu).Call();
        if (menuOpenedFromWorkbench) (state ? eventOnOpenWorkbench : eventOnCloseWorkbench).Call();
    }

    /// <param name="newObjectCategoriesToCraftAvailable">What can be made at the bench; null for whatever can be made anywhere.</param>
    public void setOpenFromWorkbenchState(bool state, List<string> newObjectCategoriesToCraftAvailable)
    {
        // Without a menu the bench isn't noted either; otherwise this side would believe in a
        // bench of which the menu knows nothing.
        if (mainCraftingUISystem == null) return;

        mainCraftingUISystem.setOpenFromWorkbenchState(state, newObjectCategoriesToCraftAvailable);
        menuOpenedFromWorkbench = state;
    }

    public void setCurrentcurrentCraftingWorkbenchSystem(craftingWorkbenchSystem newCraftingWorkbenchSystem) =>
        mainCraftingUISystem?.setCurrentcurrentCraftingWorkbenchSystem(newCraftingWorkbenchSystem);

    /// <summary>Whoever is hurt at a bench looks up from it.</summary>
    public void stopUsingWorkbenchOnDamageReceived()
    {
        // A menu that was opened away from a bench stays as it is when its owner is hurt.
        if (!menuOpened || !menuOpenedFromWorkbench) return;

        eventToStopUsingWorkbenchOnDamageReceived.Call();
        mainCraftingUISystem?.checkEventToStopUsingWorkbenchOnDamageReceived();
    }

    public void setUseOnlyBlueprintsUnlockedState(bool state)
    {
        // Kept here too, since the menu may not exist yet; binding hands the value over later.
        useOnlyBlueprintsUnlocked = state;
        mainCraftingUISystem?.setUseOnlyBlueprintsUnlockedState(state);
    }

    public void setBlueprintsUnlockedListValue(List<string> newList)
    {
        // Copied, so later changes to the caller's list don't reach this one. The list must not be
        // null.
        blueprintsUnlockedList = [.. newList];
        mainCraftingUISystem?.setBlueprintsUnlockedListValue(newList);
    }

    public void addNewBlueprintsUnlockedElement(string newBlueprintsUnlockedElement)
    {
        // Only a name that is new here raises the event. The menu is told in either case, checks
        // its own list for duplicates and redraws itself if open.
        if (!blueprintsUnlockedList.Contains(newBlueprintsUnlockedElement))
        {
            blueprintsUnlockedList.Add(newBlueprintsUnlockedElement);
            // "Axe" with the extra message "unlocked" gives "Axe unlocked".
            if (useEventOnUnlockBlueprint) eventOnUnlockBlueprint.Call($"{newBlueprintsUnlockedElement} {extraMessageOnUnlockBlueprint}");
        }
        mainCraftingUISystem?.addNewBlueprintsUnlockedElement(newBlueprintsUnlockedElement);
    }

    /// <summary>
    /// Hands out the list itself: whoever adds to it changes it here, but not the menu's copy.
    /// </summary>
    public List<string> getBlueprintsUnlockedListValue() => blueprintsUnlockedList;
    public bool isUseOnlyBlueprintsUnlockedActive() => useOnlyBlueprintsUnlocked;

    /// <summary>
    /// Keeps the caller's own list, not a copy, so adding a category below also changes the
    /// caller's. The menu reads it from here each time and needs no copy.
    /// </summary>
    public void setObjectCategoriesToCraftAvailableAtAnyMomentValue(List<string> newList) => objectCategoriesToCraftAvailableAtAnyMoment = newList;
    public List<string> getObjectCategoriesToCraftAvailableAtAnyMomentValue() => objectCategoriesToCraftAvailableAtAnyMoment;

    public void addObjectCategoriesToCraftAvailableAtAnyMomentElement(string categoryName)
    {
        if (!objectCategoriesToCraftAvailableAtAnyMoment.Contains(categoryName)) objectCategoriesToCraftAvailableAtAnyMoment.Add(categoryName);
    }

    public bool anyObjectToCraftInTimeActive() => mainCraftingUISystem?.anyObjectToCraftInTimeActive() ?? false;
    /// <summary>
    /// An empty list without a menu, so that the caller can go through it without asking.
    /// </summary>
    public List<craftObjectInTimeSimpleInfo> getCraftObjectInTimeInfoList() => mainCraftingUISystem?.getCraftObjectInTimeInfoList() ?? [];

    public void setCraftObjectInTimeInfoList(List<craftObjectInTimeSimpleInfo> newCraftObjectInTimeSimpleInfoList)
    {
        // Saved work may arrive before the menu was ever opened, so it is bound first. If none can
        // be found, the saved work is dropped.
        checkAssignCraftingUISystem();
        mainCraftingUISystem?.setCraftObjectInTimeInfoList(newCraftObjectInTimeSimpleInfoList);
    }

    /// <summary>His hands do what the menu says.</summary>
    public void checkStateOnCraftObject()
    {
        // The inner condition stands in braces so that the else belongs to the bench: with the
        // bench's animation switched off, none is played there, instead of the one for anywhere.
        if (menuOpenedFromWorkbench)
        {
            if (useAnimationOnCraftObjectOnWorkbench) mainPlayerController?.playerCrossFadeInFixedTime(animationNameOnCraftOnWorkbench);
        }
        else if (useAnimationOnCraftObjectAnywhere) mainPlayerController?.playerCrossFadeInFixedTime(animationNameOnCraftAnywhere);
    }

    public void repairCurrentObjectSelectedOnInventoryMenu()
    {
        // The pattern also fails without a bag, so repair needs both a bag and durability that is
        // kept.
        if (mainInventorymanager is { checkDurabilityOnObjectEnabled: true }) mainCraftingUISystem?.repairCurrentObjectSelectedOnInventoryMenu();
    }

    /// <summary>Into the bag; what finds no room there lies before him.</summary>
    /// <remarks>A weapon comes into hands that wait for it at the bench, and into no others.</remarks>
    public void giveInventoryObjectToCharacter(string objectName, int objectAmount)
    {
        var bag = mainInventorymanager;
        // Remembered so that a pause which someone else has set survives this call.
        bool wasPaused = bag is { equipWeaponsWhenPickedPaused: true };
        // The bag's -1 for none becomes 0. Otherwise, giving 3 with room for 2 would compare 2
        // with -1 + 3 = 2, and the missing one would go unnoticed.
        int Held() => Math.Max(0, getInventoryObjectAmountByName(objectName));
        int before = Held();
        // Equipping stays paused if it was so before, if he isn't at a bench, or if he already
        // holds a weapon. The argument is evaluated only when there is a bag, so it may use bag
        // without a check.
        bag?.setEquipWeaponsWhenPickedPausedState(wasPaused || !menuOpenedFromWorkbench || bag.isAnyInventoryWeaponEquipped());
        applyDamage.giveInventoryObjectToCharacter(SceneObject, objectName, objectAmount,
            positionToSpawnObjectsIfNotSpaceOnInventory is { IsDestroyed: false } place ? place : Transform,
            forceAmount: 0, maxRadiusToInstantiate: 0, ForceMode.Force, forceRadius: 0, spawnAllInventoryObjects: false,
            onlyRefillCertainAmountOfInventoryObjectAmount: false, spawnObjectIfNotEnoughSpaceOnInventory: true);
        // Has to follow the giving directly, or weapons picked up later would be treated by the
        // rule for this one.
        bag?.setEquipWeaponsWhenPickedPausedState(wasPaused);
        // Judged by counting: with 4 before and 3 given, 7 are expected, and 6 raise the event.
        // Without a bag both counts are 0, so any positive amount raises it.
        if (Held() < before + objectAmount) eventOnNoSpaceOnInventory.Call();
    }

    // what the menu and whoever places things ask of the character
    public List<inventoryInfo> getInventoryList() => mainInventorymanager?.getInventoryList() ?? [];
    /// <returns>-1 when there is none.</returns>
    public int getInventoryObjectAmountByName(string objectName) => mainInventorymanager?.getInventoryObjectAmountByName(objectName) ?? -1;
    public inventoryInfo getInventoryInfoByName(string objectName) => mainInventorymanager?.getInventoryInfoByName(objectName);
    public Texture getInventoryObjectIconByName(string objectName) => mainInventorymanager?.getInventoryObjectIconByName(objectName);
    public SceneObject getInventoryMeshByName(string objectName) => mainInventorymanager?.getInventoryMeshByName(objectName);
    /// <summary>
    /// False without a bag, so a caller that checks the result doesn't take the material as paid.
    /// </summary>
    public bool removeObjectAmountFromInventoryByName(string objectName, int amountToMove) =>
        mainInventorymanager?.removeObjectAmountFromInventoryByName(objectName, amountToMove) ?? false;
    public bool removeObjectAmountFromInventoryByIndex(int objectIndex, int amountToMove) =>
        mainInventorymanager?.removeObjectAmountFromInventory(objectIndex, amountToMove) ?? false;
    public bool repairDurabilityObjectByIndex(int objectIndex) => mainInventorymanager?.repairDurabilityObjectByIndex(objectIndex) ?? false;
    public bool isObjectBroken(int objectIndex) => mainInventorymanager?.isObjectBroken(objectIndex) ?? false;
    /// <summary>
    /// True without a bag, unlike its neighbours: the menu offers repair for what is not complete,
    /// and so offers none here.
    /// </summary>
    public bool isObjectDurabilityComplete(int objectIndex) => mainInventorymanager?.isObjectDurabilityComplete(objectIndex) ?? true;
    /// <summary>
    /// Without stats a requirement counts as not met.
    /// </summary>
    public bool checkIfStatValueAvailable(string statName, int statAmount) => mainPlayerStatsSystem?.checkIfStatValueAvailable(statName, statAmount) ?? false;
    public void addOrRemovePlayerStatAmount(string statName, int statAmount) => mainPlayerStatsSystem?.addOrRemovePlayerStatAmount(statName, statAmount);
    /// <summary>
    /// Null, not an empty list, without a stats system; updateObjectStatsPanelListInfo stops on
    /// null.
    /// </summary>
    public List<objectStatInfo> getStatsFromObjectByName(string objectName) => mainObjectsStatsSystem?.getStatsFromObjectByName(objectName);
    public bool objectCanBeUpgraded(string objectName) => mainObjectsStatsSystem?.objectCanBeUpgraded(objectName) ?? false;
}
