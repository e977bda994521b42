/*
 * Keeps the character's abilities and changes them by name, in groups or all together. Enabling
 * and disabling also set whether an ability can be on the wheel, and disabling the chosen one
 * looks for another. Deactivating only ends the present use and leaves the choice alone. The
 * groups go through the methods for single names, so the screen and the choice follow after each
 * name.
 */
namespace Qorvel;

/// <summary>A character's abilities: which it has, which is chosen, and what its keys do with that one.</summary>
public partial class playerAbilitiesSystem : Behaviour
{
    public bool abilitiesSystemEnabled = true;
    public bool disableAbilitySystemOnFirstPerson;
    /// <summary>In the order in which the wheel shows them.</summary>
    public List<abilityInfo> abilityInfoList = [];

    public playerController mainPlayerController;
    /// <summary>
    /// Without it Energy reads -1, so an ability that costs 5 is refused unless ignoreUseOfEnergy
    /// is set.
    /// </summary>
    public playerStatsSystem mainPlayerStatsSystem;
    /// <summary>Bring the energy back that abilities use, too.</summary>
    public otherPowers mainOtherPowers;
    /// <summary>What shows them on the screen, if anything does.</summary>
    public playerAbilitiesUISystem mainPlayerAbilitiesUISystem;

    [RunTime] public bool abilitiesModeActive;

    protected override void OnStart()
    {
        // A choice made before the start is kept.
        if (!abilitiesSystemEnabled || currentAbilityInfo != null) return;

        // Index 0, one beyond the list and one whose ability is disabled all fall through to the
        // first that is enabled.
        if (currentAbilityIndex > 0 && abilityInfoList.ElementAtOrDefault(currentAbilityIndex) is { abilityEnabled: true } first)
            setCurrentAbilityByName(first.Name);
        else setFirstAbilityAvailable();
    }

    // not List.Find: some ask every frame, and a closure would be garbage
    public abilityInfo getAbilityByName(string abilityName)
    {
        // Empty entries are passed over, and of two with the same name the first counts. Callers
        // have to expect null for an unknown name.
        foreach (var ability in abilityInfoList)
            if (ability != null && ability.Name == abilityName) return ability;
        return null;
    }

    /// <summary>
    /// A time counts only together with its switch, and an unknown name gives false.
    /// </summary>
    public bool checkIfAbilitiesOnUseOrCooldown(string abilityName) => getAbilityByName(abilityName) is { } ability &&
        (ability.useCoolDown && ability.coolDownInProcess || ability.useTimeLimit && ability.timeLimitInProcess);

    public bool checkIfAbilitiesAvailable() => abilityInfoList.Exists(ability => ability.abilityEnabled);
    public int getNumberOfAbilitiesAvailable() => abilityInfoList.Count(ability => ability.abilityEnabled);
    public int getNumberOfAbilitiesCanBeShownOnWheelSelection() => abilityInfoList.Count(ability => ability.abilityCanBeShownOnWheelSelection);

    public void enableAbilityByName(string abilityName)
    {
        if (getAbilityByName(abilityName) is not { } ability) return;

        ability.abilityCanBeShownOnWheelSelection = true;
        ability.enableAbilityExternally();
    }

    public void disableAbilityByName(string abilityName)
    {
        if (getAbilityByName(abilityName) is not { } ability) return;

        TakeAway(ability);
        mainPlayerAbilitiesUISystem?.updateDpadIconsOnAbilitiesDeactivated();
        // Losing an ability that isn't chosen leaves the choice as it is.
        if (ability != currentAbilityInfo) return;

        setFirstAbilityAvailable();
        // When no ability is enabled, the search above leaves the old choice standing; this check
        // shows a picture only for one that is enabled.
        if (currentAbilityInfo is { abilityEnabled: true }) mainPlayerAbilitiesUISystem?.setCurrentAbilityIconAssignedByName(currentAbilityName);
    }

    static void TakeAway(abilityInfo ability)
    {
        ability.abilityCanBeShownOnWheelSelection = false;
        ability.disableAbilityExternally();
    }

    public void enableAbilityGroupByName(List<string> abilityNameList) => enableOrDisableAbilityGroupByName(abilityNameList, true);
    public void disableAbilityGroupByName(List<string> abilityNameList) => enableOrDisableAbilityGroupByName(abilityNameList, false);

    public void enableOrDisableAbilityGroupByName(List<string> abilityNameList, bool state)
    {
        // One by one in the order given: if A and B are disabled while A is chosen, B can be
        // chosen for a moment before it goes too.
        foreach (string ability in abilityNameList)
        {
            if (state) enableAbilityByName(ability);
            else disableAbilityByName(ability);
        }
    }

    public void disableAllAbilites()
    {
        foreach (var ability in abilityInfoList) TakeAway(ability);
        // Once after the loop is enough, as it looks through all quick slots.
        mainPlayerAbilitiesUISystem?.updateDpadIconsOnAbilitiesDeactivated();
        // Forgotten, so that a later release doesn't try to go back to an ability that was taken
        // away.
        previousAbilityActiveName = "";
    }

    public void deactivateAbilityByName(string abilityName)
    {
        if (getAbilityByName(abilityName) is { } ability) Deactivate(ability);
    }

    public void deactivateAllAbilites()
    {
        foreach (var ability in abilityInfoList) Deactivate(ability);
    }

    /// <summary>It can be used again later, when it has cooled down.</summary>
    static void Deactivate(abilityInfo ability)
    {
        ability.deactivateAbility();
        ability.Rest();
        // Looked at after the ability has ended, for a limit that is still running then: with a
        // cool-down it goes over into that, otherwise it is just stopped.
        if (ability.timeLimitInProcess)
        {
            if (ability.useCoolDown) ability.activateCoolDown();
            else ability.stopActivateTimeLimit();
        }
        ability.checkEventToDeactivateAbility();
    }

    /// <summary>
    /// Changes only the switch, which is read at the next key or step; an ability in use isn't
    /// ended here.
    /// </summary>
    public void setAbilitiesSystemEnabledState(bool state) => abilitiesSystemEnabled = state;
    public bool isAbilitiesSystemEnabled() => abilitiesSystemEnabled;
    public void setAbilitesModeActiveState(bool state) => abilitiesModeActive = state;
    public bool isAbilitiesModeActive() => abilitiesModeActive;
}
