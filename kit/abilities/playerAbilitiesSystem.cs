/*
 * Offers calls for choosing, grouping and using abilities but keeps no state: the query answers
 * false for any name, and the other methods return without changing anything.
 */
namespace Qorvel;

/// <summary>A character's abilities, with their energy, time limits and cooldowns.</summary>
public class playerAbilitiesSystem : Behaviour
{
    public bool checkIfAbilitiesOnUseOrCooldown(string abilityName) => false;
    public void setCurrentAbilityByName(string abilityName) { }
    public void enableOrDisableAbilityGroupByName(List<string> abilityNameList, bool state) { }
    public void inputSelectAndPressDownNewAbilityTemporally(string abilityName, bool abilityIsTemporallyActivated, bool ignoreCheckMenusState) { }
    public void inputPressUpUseCurrentAbility() { }
    public void deactivateAllAbilites() { }
}
