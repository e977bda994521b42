/*
 * Reaches the abilities, skills, stats, inventory and crafting systems of a character on behalf of
 * callers that hold just its Transform or SceneObject. Nearly all of it follows one path: Part
 * looks up the wanted system through the character's hub, and the request is passed on to that
 * system. Where the lookup gives null, commands do nothing and queries answer null, false or -1.
 * No state is kept here. The list methods repeat the single-name ones or hand the list over whole,
 * and switching an ability group also switches the skills of the same names.
 */
namespace Qorvel;

/// <summary>A character's abilities, skills and stats, and what it owns and can make.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>
    /// The same names serve twice, as abilities and as skills, so a name has to match in both
    /// systems to have its full effect.
    /// </summary>
    public static void enableOrDisableAbilityGroupByName(Transform characterTransform, bool state, List<string> abilityNameList)
    {
        // Without an abilities system the skills aren't touched either, because this return comes
        // before both steps.
        if (Part(characterTransform, hub => hub.mainPlayerAbilitiesSystem) is not { } abilities) return;

        abilities.enableOrDisableAbilityGroupByName(abilityNameList, state);
        setUnlockStateOnSkillList(characterTransform, abilityNameList, state);
    }

    public static void activateAbilityByName(Transform characterTransform, string abilityName, bool abilityIsTemporallyActivated, bool ignoreCheckMenusState) =>
        Part(characterTransform, hub => hub.mainPlayerAbilitiesSystem)?.inputSelectAndPressDownNewAbilityTemporally(abilityName, abilityIsTemporallyActivated,
            ignoreCheckMenusState);

    /// <summary>
    /// False can also mean that no abilities system was found, not just that the ability is idle.
    /// </summary>
    public static bool checkIfAbilitiesOnUseOrCooldown(Transform characterTransform, string abilityName) =>
        Part(characterTransform, hub => hub.mainPlayerAbilitiesSystem)?.checkIfAbilitiesOnUseOrCooldown(abilityName) ?? false;

    /// <summary>
    /// Looks the skills system up anew for each name. The list itself must not be null, while an
    /// empty one changes nothing.
    /// </summary>
    public static void setUnlockStateOnSkillList(Transform characterTransform, List<string> skillNameList, bool state)
    {
        foreach (string name in skillNameList) setUnlockStateOnSkill(characterTransform, name, state);
    }

    /// <summary>Gives a skill without its price, or takes it away.</summary>
    public static void setUnlockStateOnSkill(Transform characterTransform, string skillName, bool state)
    {
        // One lookup serves both directions, and a character without a skills system is left as it
        // is.
        if (Part(characterTransform, hub => hub.mainPlayerSkillsSystem) is not { } skills) return;

        if (state) skills.getSkillByName(skillName);
        else skills.disableSkillByName(skillName);
    }

    /// <summary>
    /// Each entry says by itself whether it is a switch or an amount. Entries are applied in list
    /// order, so a stat listed twice is changed twice.
    /// </summary>
    public static void increaseStatsByList(Transform characterTransform, bool state, List<objectExperienceSystem.statInfo> statInfoList)
    {
        if (Part(characterTransform, hub => hub.mainPlayerStatsSystem) is not { } stats) return;

        foreach (var stat in statInfoList)
        {
            // A switch is set to newBoolState, while an amount is added. A random amount is
            // rounded to a whole number, with halves going to the even one: 2.5 gives 2 and 3.5
            // gives 4. A fixed statExtraValue is passed on unrounded.
            if (!stat.statIsAmount) stats.enableOrDisableBoolPlayerStat(stat.Name, stat.newBoolState);
            else stats.increasePlayerStat(stat.Name, stat.useRandomRange ? MathF.Round(Chance.Range(stat.randomRange)) : stat.statExtraValue);
        }
    }

    /// <summary>
    /// Gives -1 when there is no stats system to ask, so callers should test for it before they
    /// calculate with or show the value.
    /// </summary>
    public static float getStateValueByName(string statNameToShow, SceneObject playerGameobject) =>
        Part(playerGameobject, hub => hub.mainPlayerStatsSystem)?.getStatValue(statNameToShow) ?? -1;

    public static inventoryManager getInventoryManagerFromCharacter(SceneObject playerGameobject) => Part(playerGameobject, hub => hub.mainInventoryManager);
    /// <summary>
    /// An amount of 0 comes from an inventory that was asked, whereas a missing inventory gives -1.
    /// </summary>
    public static int getInventoryObjectAmountByName(string objectNameToShow, SceneObject playerGameobject) =>
        getInventoryManagerFromCharacter(playerGameobject)?.getInventoryObjectAmountByName(objectNameToShow) ?? -1;

    public static void addNewBlueprintsUnlockedElement(SceneObject currentPlayer, string newBlueprintsUnlockedElement) =>
        Crafting(currentPlayer)?.addNewBlueprintsUnlockedElement(newBlueprintsUnlockedElement);

    /// <summary>
    /// Goes name by name through the single-element method, in contrast to
    /// setBlueprintsUnlockedListValue, which passes the whole list in one call.
    /// </summary>
    public static void addNewBlueprintsUnlockedList(SceneObject currentPlayer, List<string> craftingRecipesList)
    {
        foreach (string name in craftingRecipesList) addNewBlueprintsUnlockedElement(currentPlayer, name);
    }

    public static void setBlueprintsUnlockedListValue(SceneObject currentPlayer, List<string> craftingRecipesList) =>
        Crafting(currentPlayer)?.setBlueprintsUnlockedListValue(craftingRecipesList);
    /// <summary>
    /// Hands out the crafting system's own list and not a copy, so a change made by the caller
    /// changes the character's blueprints. Null without a crafting system.
    /// </summary>
    public static List<string> getBlueprintsUnlockedListValue(SceneObject currentPlayer) => Crafting(currentPlayer)?.blueprintsUnlockedList;
    public static bool isUseOnlyBlueprintsUnlockedActive(SceneObject currentPlayer) => Crafting(currentPlayer)?.useOnlyBlueprintsUnlocked ?? false;
    public static void setUseOnlyBlueprintsUnlockedState(SceneObject currentPlayer, bool state) =>
        Crafting(currentPlayer)?.setUseOnlyBlueprintsUnlockedState(state);
    public static bool anyObjectToCraftInTimeActive(SceneObject currentPlayer) => Crafting(currentPlayer)?.anyObjectToCraftInTimeActive() ?? false;
    public static List<craftObjectInTimeSimpleInfo> getCraftObjectInTimeInfoList(SceneObject currentPlayer) =>
        Crafting(currentPlayer)?.getCraftObjectInTimeInfoList();
    public static void setCraftObjectInTimeInfoList(SceneObject currentPlayer, List<craftObjectInTimeSimpleInfo> newCraftObjectInTimeSimpleInfoList) =>
        Crafting(currentPlayer)?.setCraftObjectInTimeInfoList(newCraftObjectInTimeSimpleInfoList);
    /// <summary>
    /// This too is the system's own list, or null without a crafting system.
    /// </summary>
    public static List<string> getObjectCategoriesToCraftAvailableAtAnyMomentValue(SceneObject currentPlayer) =>
        Crafting(currentPlayer)?.objectCategoriesToCraftAvailableAtAnyMoment;

    public static void setObjectCategoriesToCraftAvailableAtAnyMomentValue(SceneObject currentPlayer, List<string> newList)
    {
        Crafting(currentPlayer)?.setObjectCategoriesToCraftAvailableAtAnyMomentValue(newList);
    }

    /// <summary>
    /// The single way to the crafting system for the methods above, whose ?. turns its null into no
    /// action or a default answer.
    /// </summary>
    static craftingSystem Crafting(SceneObject character) => Part(character, hub => hub.mainCraftingSystem);
}
