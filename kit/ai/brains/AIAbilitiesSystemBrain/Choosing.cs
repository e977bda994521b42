/*
 * Holds the abilities and the states of distance, and changes which of them is current.
 * setNewAbilityByName keeps index, reference and isCurrentAbility in step, so a change should go
 * through it; setNewAbilityStateByName does the same for states and takes over their distance.
 * ChangeInTime, called from each look at the fight that gets so far, lets setNextAbility choose
 * when its time is up, either by order or by a draw.
 */
namespace Qorvel;

/// <summary>The abilities that it has, and which of them comes next.</summary>
public partial class AIAbilitiesSystemBrain
{
    public bool changeAbilityAfterTimeEnabled;
    /// <summary>Instead of one after the other.</summary>
    public bool changeAbilityRandomly;
    public Vector2 randomChangeAbilityRate;
    /// <summary>Draws from these names.</summary>
    public bool useCustomListToChangeAbility;
    public List<string> customListToChangeAbility = [];
    /// <summary>Draws from the names of the list that is active.</summary>
    public bool useCustomListToChangeAbilityInfoList;
    public List<customListToChangeAbilityInfo> customListToChangeAbilityInfoList = [];

    /// <summary>
    /// Names the ability to begin with: setSystemActiveState looks it up on activation.
    /// </summary>
    public int currentAbilityIndex;
    public List<AIAbilityInfo> AIAbilityInfoList = [];
    public int currentAbilityStateIndex;
    public List<AIAbilityStatesInfo> AIAbilityStatesInfoList = [];

    [RunTime] public AIAbilityInfo currentAIAbilityInfo;
    [RunTime] public AIAbilityStatesInfo currentAIAbilityStatesInfo;
    [RunTime] public bool checkingToChangeAbilityActive;

    float lastTimeChangeAbility, timeToChangeAbility;

    void ChangeInTime()
    {
        if (!changeAbilityAfterTimeEnabled || abilityInProcess) return;

        // The first look just starts the clock. With 4 seconds drawn at 20, the change comes with
        // the first look after 24, and the look after that draws a new time.
        if (!checkingToChangeAbilityActive)
        {
            checkingToChangeAbilityActive = true;
            lastTimeChangeAbility = Time.Now;
            timeToChangeAbility = Chance.Range(randomChangeAbilityRate);
        }
        else if (Time.Now > lastTimeChangeAbility + timeToChangeAbility) setNextAbility();
    }

    public void setNextAbility()
    {
        // Cleared even when no other ability is found, so the search waits for a new interval
        // instead of running on every look.
        checkingToChangeAbilityActive = false;
        if ((changeAbilityRandomly ? AnyOther() : NextInList()) is not { } next) return;

        Log.If(showDebugPrint, $"changing ability to {next.Name}");
        setNewAbilityByName(next.Name);
    }

    AIAbilityInfo NextInList()
    {
        // Begins behind the current ability, wraps round and leaves the current one out: with four
        // abilities and index 2 it tries 3, 0 and 1. With none or one the loop doesn't run, which
        // also keeps the remainder from dividing by zero.
        for (int i = 1; i < AIAbilityInfoList.Count; i++)
            if (AIAbilityInfoList[(currentAbilityIndex + i) % AIAbilityInfoList.Count] is { useAbilityEnabled: true } next) return next;
        return null;
    }

    AIAbilityInfo AnyOther()
    {
        // Null means that any name will do, an empty list that none will. When the named lists are
        // in use and none is active, the result is empty and the ability stays as it is. If
        // several are active, the first counts.
        var names = !useCustomListToChangeAbility ? null : !useCustomListToChangeAbilityInfoList ? customListToChangeAbility
            : customListToChangeAbilityInfoList.Find(list => list.isCustomListActive)?.customListToChangeAbility ?? [];
        return Chance.Pick(AIAbilityInfoList.FindAll(ability => ability != currentAIAbilityInfo && ability.useAbilityEnabled
            && (names == null || names.Contains(ability.Name))));
    }

    /// <summary>Nothing changes for a name that it doesn't have.</summary>
    public void setNewAbilityByName(string abilityName)
    {
        // Of several abilities with the same name the first is taken, so names should be unique.
        int index = AIAbilityInfoList.FindIndex(ability => ability.Name == abilityName);
        if (!systemEnabled || index < 0) return;

        Log.If(showDebugPrint, $"setting current ability index {index}");
        // The old mark goes before the new one is set: when the same ability is chosen again, the
        // other order would leave it unmarked.
        currentAIAbilityInfo?.isCurrentAbility = false;
        (currentAbilityIndex, currentAIAbilityInfo) = (index, AIAbilityInfoList[index]);
        currentAIAbilityInfo.isCurrentAbility = true;
    }

    public void setNewAbilityStateByName(string abilityStateName)
    {
        int index = AIAbilityStatesInfoList.FindIndex(state => state.Name == abilityStateName);
        if (!systemEnabled || index < 0) return;

        // Same order as for abilities, for the same reason: a state may be chosen again.
        currentAIAbilityStatesInfo?.isCurrentState = false;
        (currentAbilityStateIndex, currentAIAbilityStatesInfo) = (index, AIAbilityStatesInfoList[index]);
        currentAIAbilityStatesInfo.isCurrentState = true;
        // Replaces whatever setNewMinDistanceToAttack has set; a call to that afterwards holds
        // until a state is next chosen.
        currentMinDistanceToAttack = currentAIAbilityStatesInfo.minDistanceToAttack;
    }

    public void setChangeAbilityAfterTimeEnabledState(bool state) => changeAbilityAfterTimeEnabled = state;
    public void setChangeAbilityRandomlyState(bool state) => changeAbilityRandomly = state;
    public void setUseCustomListToChangeAbilityState(bool state) => useCustomListToChangeAbility = state;
    /// <summary>
    /// Copies the names, so later changes to the caller's list don't reach the draw. The list must
    /// not be null.
    /// </summary>
    public void setCustomListToChangeAbility(List<string> newList) => customListToChangeAbility = [.. newList];
    public void setUseCustomListToChangeAbilityInfoListState(bool state) => useCustomListToChangeAbilityInfoList = state;

    public void setCustomListToChangeAbilityInfoListByName(string newName)
    {
        // A name that fits no list switches all of them off, and a random change that draws from
        // these lists then finds nothing.
        foreach (var list in customListToChangeAbilityInfoList) list.isCustomListActive = list.Name == newName;
    }

    public class AIAbilityInfo
    {
        /// <summary>By which the character's abilities know it.</summary>
        public string Name = "";
        public bool useAbilityEnabled = true;
        public bool isCurrentAbility;
        /// <summary>Presses its key; else only the events tell of it.</summary>
        public bool sendSignalToActivateAbilityEnabled = true;

        public bool useProbabilityToUseAbility;
        /// <summary>In percent.</summary>
        public float probabilityToUseAbility;
        public bool useCustomAbilityDistance;
        public float customAbilityDistance;
        public bool checkVerticalDistanceToTarget;
        public float maxVerticalDistanceToTarget;
        /// <summary>Also from where it can't strike.</summary>
        public bool ignoreInsideMinDistanceToAttackTarget;

        /// <summary>Pressed, held and let go; or pressed again after that time.</summary>
        public bool abilityInputHoldType, abilityInputToggleType;
        /// <summary>
        /// Runs beside abilityDuration, not within it. If it is the longer one, the fight goes on
        /// while the key is still held, and the next use breaks the hold off.
        /// </summary>
        public float timeToHoldAndReleaseAbilityInput;
        /// <summary>Seconds for which the rest of the fight stands still.</summary>
        public float abilityDuration;

        public bool useCustomRandomAttackRangeRate;
        public Vector2 customRandomAttackRangeRate;
        public bool useEventsOnAbility;
        public EventList eventOnAbilityStart = new(), eventOnAbilityEnd = new();
    }

    /// <summary>From how far away abilities are used.</summary>
    public class AIAbilityStatesInfo
    {
        public string Name = "";
        public float minDistanceToAttack = 7;
        public bool isCurrentState;
    }

    public class customListToChangeAbilityInfo
    {
        public string Name = "";
        public bool isCustomListActive;
        public List<string> customListToChangeAbility = [];
    }
}
