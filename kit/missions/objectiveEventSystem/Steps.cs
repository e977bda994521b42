using Qorvel.Audio;

namespace Qorvel;

/// <remarks>Its steps, or how often something has to be done.</remarks>
public partial class objectiveEventSystem
{
    public List<objectiveInfo> objectiveInfoList = [];
    /// <summary>Whoever does a later one first has failed.</summary>
    public bool objectivesFollowsOrder;
    /// <summary>So often, in place of the steps; the first one says what happens each time.</summary>
    public bool useObjectiveCounterInsteadOfList;
    public int objectiveCounterToComplete;

    /// <summary>Goes on where it was when a game is loaded, with the steps that were done.</summary>
    public bool resumeMissionOnLoadGameIfNotComplete, updateSubobjectivesCompleteOnLoadGame = true;
    public bool useEventWhenLoadingGameAndObjectiveComplete;
    public EventList eventWhenLoadingGameAndObjectiveComplete = new();

    /// <summary>How many steps are done.</summary>
    [RunTime] public int currentSubObjectiveIndex;

    int StepsNeeded => useObjectiveCounterInsteadOfList ? objectiveCounterToComplete : objectiveInfoList.Count(step => step.objectiveEnabled);

    bool MayGoOn()
    {
        if (objectiveInProcess || objectiveComplete || !addMissionToLogIfMissionStartsAndNotBeingInProcess) return objectiveInProcess;
        if (!HasPlayer())
        {
            Log.Warning($"WARNING: If you configure the mission {generalObjectiveName} with the parameter add Mission To Log If Mission Starts And "
                + "Not Being In Process, make sure to assign the player manually, so the info can be managed properly");
            return false;
        }
        // what is over at once isn't shown first
        if (StepsNeeded > 1) startObjective();
        else Begin();
        return objectiveInProcess;
    }

    public void addSubObjectiveComplete(string subObjectiveName)
    {
        if (!MayGoOn()) return;

        int index = objectiveInfoList.FindIndex(step => !step.subObjectiveComplete && step.Name == subObjectiveName);
        if (index < 0) return;

        var done = objectiveInfoList[index];
        SetStep(index, true);
        if (objectivesFollowsOrder && index != currentSubObjectiveIndex)
        {
            stopObjective();
            return;
        }
        currentSubObjectiveIndex++;
        GoOnAfter(done);
        if (!objectiveInProcess) return;

        ShowStep(NextAfter(index));
        updateUIElements();
    }

    /// <summary>Whoever has left some out comes back to them.</summary>
    objectiveInfo NextAfter(int index) =>
        objectiveInfoList.Skip(index + 1).Concat(objectiveInfoList).FirstOrDefault(step => step is { subObjectiveComplete: false, objectiveEnabled: true });

    public void increaseObjectiveCounter()
    {
        if (!useObjectiveCounterInsteadOfList || !MayGoOn() || objectiveInfoList.FirstOrDefault() is not { subObjectiveComplete: false } step) return;

        currentSubObjectiveIndex++;
        if (currentSubObjectiveIndex >= StepsNeeded) SetStep(0, true);
        PlayersMissions?.SetCount(this);
        GoOnAfter(step);
        updateUIElements();
    }

    /// <summary>One step is done: that was all, or there is more.</summary>
    void GoOnAfter(objectiveInfo done)
    {
        Play(done.useSoundOnSubObjectiveComplete, done.subObjectiveCompleteAudioElement);
        if (done.useEventOnSubObjectiveComplete) done.eventOnSubObjectiveComplete.Call();
        if (!objectiveInProcess) return;

        if (currentSubObjectiveIndex >= StepsNeeded)
        {
            setObjectiveComplete();
            return;
        }
        if (useTimeLimit && done.giveExtraTime) secondsLeft += done.extraTime;
        if (saveOnEachSubObjectiveComplete) Save();
    }

    /// <summary>A step isn't done any more, as when a thing is taken away again.</summary>
    public void removeSubObjectiveComplete(string subObjectiveName)
    {
        int index = objectiveInfoList.FindIndex(step => step.subObjectiveComplete && step.Name == subObjectiveName);
        if (!objectiveInProcess || index < 0) return;

        SetStep(index, false);
        if (objectivesFollowsOrder)
        {
            stopObjective();
            return;
        }
        Mark(objectiveInfoList[index]);
        TakeBack();
    }

    public void decreaseObjectiveCounter()
    {
        if (!objectiveInProcess || !useObjectiveCounterInsteadOfList || currentSubObjectiveIndex == 0) return;

        SetStep(0, false);
        TakeBack();
        PlayersMissions?.SetCount(this);
    }

    void TakeBack()
    {
        currentSubObjectiveIndex--;
        if (callEventWhenObjectiveNotComplete) eventWhenObjectiveNotComplete.Call();
        updateUIElements();
    }

    void SetStep(int index, bool state)
    {
        var step = objectiveInfoList[index];
        step.subObjectiveComplete = state;
        PlayersMissions?.setSubObjectiveCompleteState(missionID, missionScene, index, state);
        if (state && step is { useMapObjectInformation: true, currentMapObjectInformation: { } mark } && mark != null) mark.removeMapObject();
    }

    void ResetSteps()
    {
        for (int i = 0; i < objectiveInfoList.Count; i++) SetStep(i, false);
        currentSubObjectiveIndex = 0;
        PlayersMissions?.SetCount(this);
    }

    // for saved games

    /// <summary>A mission that has more steps by now isn't done with those.</summary>
    public void setSubObjectiveCompleteListState(List<bool> subObjectiveCompleteList)
    {
        for (int i = 0; i < objectiveInfoList.Count; i++) objectiveInfoList[i].subObjectiveComplete = subObjectiveCompleteList.ElementAtOrDefault(i);
        currentSubObjectiveIndex = objectiveInfoList.Count(step => step.subObjectiveComplete);
    }

    public void setObjectiveAsCompleteOnLoad(bool rewardsObtainedValue)
    {
        (objectiveInProcess, objectiveComplete) = (false, true);
        rewardsObtained = rewardsObtainedValue;
        HideShown();
        PlayersMissions?.objectiveComplete(this);
        PlayersMissions?.setObtainedRewardState(missionID, missionScene, rewardsObtainedValue);
        ForgetMarks();
        if (useEventWhenLoadingGameAndObjectiveComplete) eventWhenLoadingGameAndObjectiveComplete.Call();
    }

    /// <summary>One step.</summary>
    public class objectiveInfo
    {
        public string Name = "";
        /// <summary>Shown in place of the mission's own while it is next.</summary>
        public string objectiveName = "", objectiveDescription = "";
        public bool setObjectiveNameOnScreen, setObjectiveDescriptionOnScreen;
        /// <summary>Otherwise it can be done but needn't.</summary>
        public bool objectiveEnabled = true;
        public bool useMapObjectInformation;
        public mapObjectInformation currentMapObjectInformation;
        /// <summary>Seconds.</summary>
        public bool giveExtraTime;
        public float extraTime;
        public bool useSoundOnSubObjectiveComplete;
        public Sound soundOnSubObjectiveComplete;
        public AudioElement subObjectiveCompleteAudioElement = new();
        public bool useEventOnSubObjectiveComplete;
        public EventList eventOnSubObjectiveComplete = new();

        [RunTime] public bool subObjectiveComplete;
    }
}
