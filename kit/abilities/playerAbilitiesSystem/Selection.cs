/*
 * Moves the choice from one ability to another. Stepping and picking the first available go
 * through setCurrentAbilityByName, which may refuse; what it lets through,
 * setCurrentAbilityByNameWithoutChecks carries out in one walk over the list, choosing the match
 * and laying the other enabled ones aside. Going back to the previous ability skips the checks.
 */
namespace Qorvel;

/// <remarks>Which ability the keys reach.</remarks>
public partial class playerAbilitiesSystem
{
    /// <summary>Where it begins, and which one is chosen; -1 for none.</summary>
    public int currentAbilityIndex;

    [RunTime] public abilityInfo currentAbilityInfo;
    [RunTime] public string currentAbilityName = "";
    /// <summary>The one to which it goes back after another was used in between.</summary>
    [RunTime] public string previousAbilityActiveName = "";

    public void setCurrentAbilityByName(string abilityName)
    {
        // Choosing the same one again does nothing, so its enabling and its event aren't repeated.
        if (currentAbilityInfo is { } current &&
            (abilityName == currentAbilityName || current is { avoidToUseOtherAbilitiesWhileLimitActive: true, timeLimitInProcess: true })) return;

        setCurrentAbilityByNameWithoutChecks(abilityName);
    }

    public void setCurrentAbilityByNameWithoutChecks(string abilityName)
    {
        // Goes on after the match, because those behind it have to be laid aside too. Choosing B
        // from A, B, C lays A aside, enables B, then lays C aside.
        for (int i = 0; i < abilityInfoList.Count; i++)
        {
            var ability = abilityInfoList[i];
            if (!ability.abilityEnabled) continue;

            if (ability.Name == abilityName) Choose(ability, i);
            else LayAside(ability);
        }
    }

    void Choose(abilityInfo ability, int index)
    {
        // The fields are set before the ability and its event are called, so both already see the
        // new choice.
        currentAbilityInfo = ability;
        currentAbilityIndex = index;
        currentAbilityName = ability.Name;
        ability.isCurrentAbility = true;
        ability.enableAbility();
        ability.checkEventOnSetCurrentAbility();
    }

    static void LayAside(abilityInfo ability)
    {
        // Asks isCurrentAbility before it is cleared below, so that only an ability that was
        // chosen is ended.
        if (ability is { deactivateAbilityWhenChangeToAnother: true, isCurrentAbility: true })
        {
            ability.deactivateAbility();
            ability.checkEventToDeactivateAbility();
            ability.Rest();
        }
        ability.isCurrentAbility = false;
    }

    public void setFirstAbilityAvailable()
    {
        if (abilityInfoList.Find(ability => ability.abilityEnabled) is { } first) setCurrentAbilityByName(first.Name);
    }

    /// <summary>
    /// The name stays, but it is compared only while something is chosen, so the same ability can
    /// be chosen again.
    /// </summary>
    public void removeCurrentAbilityInfo() => (currentAbilityInfo, currentAbilityIndex) = (null, -1);

    public void checkPreviousAbilityActive()
    {
        if (previousAbilityActiveName == "") return;

        setCurrentAbilityByNameWithoutChecks(previousAbilityActiveName);
        previousAbilityActiveName = "";
    }

    public void setNextAbility() => Step(1);
    public void setPreviousAbility() => Step(-1);

    void Step(int by)
    {
        int count = abilityInfoList.Count;
        if (!abilitiesSystemEnabled || inputPaused || playerIsBusy()) return;

        // from nowhere it goes to the first one, or to the last
        int from = currentAbilityIndex < 0 && by < 0 ? 0 : currentAbilityIndex;
        for (int i = 1; i <= count; i++)
        {
            // The second remainder brings negative numbers back into the list: from 0 by -1 with 5
            // abilities, -1 becomes 4. An empty list never gets here.
            var next = abilityInfoList[((from + by * i) % count + count) % count];
            // what the wheel never shows isn't for the player to choose
            if (next is not { abilityEnabled: true, abilityVisibleOnWheelSelection: true }) continue;

            setCurrentAbilityByName(next.Name);
            return;
        }
    }

    /// <returns>-1 while none is chosen.</returns>
    public int getCurrentAbilityIndex() => abilityInfoList.FindIndex(ability => ability.isCurrentAbility);
}
