/*
 * Turns the chosen blueprint and amount into finished objects, or into a message saying why not.
 * confirmToCreate takes one of two ways: timed work is checked and handed to craftObjectInTime,
 * anything else goes through createObjects to Make, which pays for and counts single pieces before
 * Deliver puts the whole yield into a bench's store or the bag. canObjectBeCreated is the gate for
 * both and leaves its reason in unableToCreateObjectsFromStatsActive, so that flag has to be read
 * before the next check. CanMake is stricter, since it also sets aside what running work will
 * still take.
 */
namespace Qorvel;

/// <summary>Makes objects out of others.</summary>
public partial class craftingUISystem
{
    /// <summary>Nobody has to be good at anything to make it.</summary>
    public bool ignoreStatsOnCraftObjectsEnabled;

    public string messageOnObjectCreated = "", messageOnObjectInProcess = "-OBJECT- creation in process.", messageOnUnableToCreateObject = "",
        messageOnUnableToCreateObjectFromStats = "", messageToShowObjectStats = "";
    // what stands for them in the messages
    public string objectNameField = "-OBJECT-", objectAmountField = "-AMOUNT-", objectStatsField = "-STATS-";
    /// <summary>
    /// Each hands on a finished text. The first is raised for timed work too, as soon as it starts
    /// and before anything exists.
    /// </summary>
    public EventList<string> eventOnObjectCreated = new(), eventOnObjectNotCreated = new(), eventOnShowObjectStats = new();

    /// <summary>
    /// A by-product of canObjectBeCreated: true when the last check that got as far as the stats
    /// failed on them. Listing the blueprints runs that check for many objects and overwrites it.
    /// </summary>
    [RunTime] public bool unableToCreateObjectsFromStatsActive;

    /// <summary>The button that makes as many as are chosen.</summary>
    public void confirmToCreate()
    {
        if (!menuOpened) return;

        // Timed work that fails its check falls past the else branch to the failure messages
        // below, and is not tried as instant work.
        if (isObjectCreatedInTime(currentObjectCategorySelectedName, currentObjectSelectedName, out float seconds))
        {
            if (canObjectBeCreated(currentObjectCategorySelectedName, currentObjectSelectedName, currentAmountToCreate, true))
            {
                craftObjectInTime(seconds);
                eventOnObjectCreated.Call(Say(messageOnObjectInProcess, currentObjectSelectedName, currentAmountToCreate));
                ShowWhatIsLeft();
                return;
            }
        }
        else if (createObjects(currentAmountToCreate, currentObjectCategorySelectedName, currentObjectSelectedName, menuOpenedFromWorkbench, -1))
        {
            eventOnObjectCreated.Call(Say(messageOnObjectCreated, currentObjectSelectedName, currentAmountToCreate));
            ShowWhatIsLeft();
            mainCraftingSystem.checkStateOnCraftObject();
            return;
        }
        // Copied first, because ShowWhatIsLeft may list the blueprints again, and each row's check
        // writes the flag anew.
        bool forStats = unableToCreateObjectsFromStatsActive;
        if (forStats) showObjectStatsInfo();
        eventOnObjectNotCreated.Call(Say(forStats ? messageOnUnableToCreateObjectFromStats : messageOnUnableToCreateObject, currentObjectSelectedName));
        // some of them may have been made
        ShowWhatIsLeft();
    }

    /// <summary>Whether the chosen number of the chosen thing can be made, with what running work leaves.</summary>
    public bool CanMakeChosen => CanMake(currentObjectCategorySelectedName, currentObjectSelectedName, currentAmountToCreate);

    /// <summary>
    /// Tests in order: an object is named, the materials check is on, a blueprint exists that is no
    /// raw material, the stats suffice, and the bag holds amountMultiplier times the ingredients.
    /// It takes nothing, and it counts the whole bag, including what running work is going to use.
    /// </summary>
    public bool canObjectBeCreated(string categoryName, string objectName, int amountMultiplier, bool checkForStats)
    {
        if (mainCraftingSystem == null || objectName == "") return false;
        // This comes before the blueprint is looked up, so with the materials check off even a
        // name without a blueprint passes, and stats are not looked at.
        if (mainCraftingSystem.ignoreCheckMaterialsNeededToCraftEnabled) return true;

        unableToCreateObjectsFromStatsActive = false;
        if (BlueprintOf(categoryName, objectName) is not { isRawMaterial: false } blueprint) return false;

        // One stat that falls short is enough to set the flag. A blueprint with an empty stat list
        // passes, as TrueForAll is true for no elements.
        unableToCreateObjectsFromStatsActive = checkForStats && ChecksStats(blueprint)
            && !blueprint.craftingStatInfoToCraftList.TrueForAll(stat => checkIfStatValueAvailable(stat.statName, Needed(stat)));
        return !unableToCreateObjectsFromStatsActive && Has(blueprint.craftingIngredientObjectInfoList, amountMultiplier);
    }

    /// <param name="workbenchID">The bench that gets them; -1 for the one at which he works.</param>
    /// <returns>Whether all were made; those that could be made are there.</returns>
    public bool createObjects(int amountToCreate, string categoryName, string objectName, bool menuOpenedFromWorkbenchValue, int workbenchID) =>
        Make(amountToCreate, categoryName, objectName, menuOpenedFromWorkbenchValue, workbenchID) == amountToCreate;

    /// <summary>
    /// The time is filled in whether or not the work is timed, and is 0 without a blueprint, so go
    /// by the returned value and not by the seconds.
    /// </summary>
    public bool isObjectCreatedInTime(string categoryName, string objectName, out float timeToCraftObject)
    {
        var blueprint = BlueprintOf(categoryName, objectName);
        timeToCraftObject = blueprint?.timeToCraftObject ?? 0;
        return blueprint is { craftObjectInTime: true };
    }

    /// <summary>A line for each stat that the work takes.</summary>
    public string getCrafStatsString() =>
        Current is { } blueprint ? string.Concat(blueprint.craftingStatInfoToCraftList.Select(stat => $"\n -{stat.statName}: {Needed(stat)}")) + "\n" : "";

    /// <summary>
    /// Raises nothing when no object is chosen or when the message comes out empty. The stat lines
    /// begin and end with a line break, so the template needs none around its placeholder.
    /// </summary>
    public void showObjectStatsInfo()
    {
        if (getCrafStatsString() is { Length: > 0 } stats && messageToShowObjectStats.Replace(objectStatsField, stats) is { Length: > 0 } message)
            eventOnShowObjectStats.Call(message);
    }

    /// <summary>
    /// Without a crafting system no stat counts as sufficient.
    /// </summary>
    public bool checkIfStatValueAvailable(string statName, int statAmount) => mainCraftingSystem?.checkIfStatValueAvailable(statName, statAmount) ?? false;
    public void addOrRemovePlayerStatAmount(string statName, int statAmount) => mainCraftingSystem?.addOrRemovePlayerStatAmount(statName, statAmount);

    /// <returns>How many could be made.</returns>
    int Make(int wanted, string category, string name, bool atBench, int benchID)
    {
        int made = 0;
        var blueprint = BlueprintOf(category, name);
        // Checked again for each piece, since the one before has used up ingredients and perhaps
        // stats. With wanted 5 and wood for 3, the fourth check fails, 3 are delivered and
        // returned, and createObjects answers false.
        while (made < wanted && canObjectBeCreated(category, name, 1, true))
        {
            made++;
            // A missing blueprint gets this far just when the materials check is off. The piece
            // counts, but there is no list to take anything by.
            if (blueprint is null) continue;

            Take(blueprint.craftingIngredientObjectInfoList);
            if (!ChecksStats(blueprint)) continue;

            // Stats with useStatValue are spent for each piece; the others are thresholds that he
            // keeps.
            foreach (var stat in blueprint.craftingStatInfoToCraftList)
                if (stat.useStatValue) addOrRemovePlayerStatAmount(stat.statName, stat.statValueToUse);
        }
        // One delivery for the whole run: 3 pieces made with amountObtained 2 give 6 units. A
        // product of 0 delivers nothing, yet the return value still counts pieces, not units.
        if (made * (blueprint?.amountObtained ?? 1) is > 0 and var units) Deliver(name, units, atBench, benchID);
        return made;
    }

    /// <summary>
    /// Has looks at all that is in the bag, MostOf at what running work leaves. With 10 planks, 6
    /// of them promised and 4 needed for each, two pass the first test (8 of 10) but MostOf gives 4
    /// / 4 = 1, so two are refused. Blueprints that take nothing skip MostOf, which would answer 0
    /// for them.
    /// </summary>
    bool CanMake(string category, string name, int amount) => canObjectBeCreated(category, name, amount, true)
        && (mainCraftingSystem.ignoreCheckMaterialsNeededToCraftEnabled || BlueprintOf(category, name) is not { } blueprint
            || !blueprint.craftingIngredientObjectInfoList.Exists(i => i.amountRequired > 0) || MostOf(blueprint) >= amount);

    void Deliver(string name, int units, bool atBench, int benchID)
    {
        // With -1 the current bench is taken as it is; any other number is searched for among
        // benches that can store at this moment.
        var bench = !atBench ? null : benchID == -1 ? currentCraftingWorkbenchSystem
            : Scenes.FindAll<craftingWorkbenchSystem>().Find(b => b.workbenchID == benchID && b.Stores);
        // The pattern also turns away null, so a bench that is gone, or has no usable store, sends
        // the objects to the character instead of losing them.
        if (bench is { IsDestroyed: false, Stores: true }) bench.addInventoryObjectByName(name, units);
        else mainCraftingSystem.giveInventoryObjectToCharacter(name, units);
    }

    /// <remarks>A list may name the same thing twice.</remarks>
    bool Has(List<craftingIngredientObjectInfo> ingredients, int times) =>
        ingredients.GroupBy(i => i.Name).All(i => mainCraftingSystem.getInventoryObjectAmountByName(i.Key) >= i.Sum(part => (long)part.amountRequired) * times);

    /// <summary>How much of it he has beside what running work will take.</summary>
    int Free(string name) => Math.Max(0, mainCraftingSystem.getInventoryObjectAmountByName(name) - craftObjectInTimeInfoList.Sum(work => work.amount
        * BlueprintOf(work.objectCategoryName, work.objectName)?.craftingIngredientObjectInfoList.Where(i => i.Name == name).Sum(i => i.amountRequired) ?? 0));

    /// <summary>How many he could make of what he has; 0 for what takes nothing.</summary>
    int MostOf(craftingBlueprintInfoTemplate blueprint) => blueprint.craftingIngredientObjectInfoList
        .Where(i => i.amountRequired > 0).Select(i => Free(i.Name) / i.amountRequired)
        .DefaultIfEmpty().Min();

    void Take(List<craftingIngredientObjectInfo> ingredients)
    {
        foreach (var ingredient in ingredients) mainCraftingSystem.removeObjectAmountFromInventoryByName(ingredient.Name, ingredient.amountRequired);
    }

    /// <summary>
    /// Both must agree: the menu doesn't ignore stats, and the blueprint asks for the check. Make
    /// uses the same test before spending, so stats that weren't checked aren't charged.
    /// </summary>
    bool ChecksStats(craftingBlueprintInfoTemplate blueprint) => !ignoreStatsOnCraftObjectsEnabled && blueprint is { checkStatsInfoToCraft: true };

    /// <summary>
    /// The heading depends on the blueprint passed in, but the lines come from Current, so pass the
    /// blueprint of the chosen object.
    /// </summary>
    string Needs(craftingBlueprintInfoTemplate blueprint) => ChecksStats(blueprint) ? "\nStats Required:" + getCrafStatsString() : "";

    /// <summary>
    /// A stat that is spent must cover what is spent; otherwise the required level counts. With
    /// statValueToUse 5 and valueRequired 20, it is 5 if useStatValue is set and 20 if not.
    /// </summary>
    static int Needed(craftingStatInfo stat) => stat.useStatValue ? stat.statValueToUse : stat.valueRequired;

    /// <summary>
    /// An amount above 1 brings its own leading space: "-OBJECT--AMOUNT-" becomes "Rope x 3" for
    /// three and "Rope" for one. The placeholder fields must not be empty, as Replace throws on an
    /// empty search text.
    /// </summary>
    string Say(string message, string name, int amount = 1) =>
        message.Replace(objectNameField, name).Replace(objectAmountField, amount > 1 ? $" x {amount}" : "");
}
