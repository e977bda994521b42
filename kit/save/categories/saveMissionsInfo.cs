namespace Qorvel;

/// <summary>Keeps a player's missions.</summary>
public class saveMissionsInfo : saveCategory<persistancePlayerMissionsListBySaveSlotInfo, persistancePlayerMissionInfo, persistanceMissionInfo>
{
    public objectiveLogSystem mainObjectiveLogSystem;

    protected override CategoryWords Words { get; } = new("Saving missions", "Loading missions", "Number of missions: ", "Missions Loaded in Save Number ");
    protected override bool MaySave => mainObjectiveLogSystem is { objectiveMenuActive: true, saveCurrentPlayerMissionsToSaveFile: true };
    protected override bool MayLoad => mainObjectiveLogSystem is { objectiveMenuActive: true };
    protected override bool TakesSaved => mainObjectiveLogSystem.saveCurrentPlayerMissionsToSaveFile;

    public override persistancePlayerMissionInfo getPersistanceList(int playerID, bool showDebugInfo) => mainObjectiveLogSystem is null ? null : new()
    {
        playerID = playerID,
        missionsList = mainObjectiveLogSystem.objectiveSlotInfoList.ConvertAll(slot => new persistanceMissionInfo
        {
            missionScene = slot.missionScene, missionID = slot.missionID,
            disableObjectivePanelOnMissionComplete = slot.disableObjectivePanelOnMissionComplete,
            addObjectiveToPlayerLogSystem = slot.addObjectiveToPlayerLogSystem,
            missionComplete = slot.missionComplete, missionInProcess = slot.missionInProcess,
            rewardObtained = slot.rewardObtained, missionAccepted = slot.missionAccepted,
            objectiveName = slot.objectiveName, objectiveDescription = slot.objectiveDescription,
            objectiveFullDescription = slot.objectiveFullDescription, objectiveLocation = slot.objectiveLocation, objectiveRewards = slot.objectiveRewards,
            subObjectiveCompleteList = [.. slot.subObjectiveCompleteList], subObjectiveNameList = [.. slot.subObjectiveNameList], count = slot.count,
        }),
    };

    public override void loadInfoOnMainComponent()
    {
        if (mainObjectiveLogSystem is null) return;

        initializeValues();
        foreach (var saved in persistanceInfoList)
        {
            if (mainObjectiveLogSystem.getObjectiveEventSystem(saved.missionID, saved.missionScene) is { } mission && mission != null) Recall(mission, saved);
            else Note(saved);
        }
        mainObjectiveLogSystem.updateUIElements();
    }

    void Recall(objectiveEventSystem mission, persistanceMissionInfo saved)
    {
        mission.setCurrentPlayer(mainObjectiveLogSystem.playerControllerGameObject ?? mainObjectiveLogSystem.SceneObject);
        mission.setRewardsObtanedState(saved.rewardObtained);
        if (saved.missionInProcess || mission.updateSubobjectivesCompleteOnLoadGame)
        {
            if (saved.subObjectiveCompleteList is { Count: > 0 }) mission.setSubObjectiveCompleteListState(StepsOf(mission, saved));
            if (mission.useObjectiveCounterInsteadOfList && saved.count >= 0) mission.currentSubObjectiveIndex = saved.count;
        }
        bool isAtIt = !saved.missionComplete && (saved.missionInProcess || mission.resumeMissionOnLoadGameIfNotComplete);
        if (!isAtIt || !mission.GoOn()) mission.addObjectiveToPlayerLogMenu();
        if (saved.missionComplete) mission.setObjectiveAsCompleteOnLoad(saved.rewardObtained);
    }

    /// <summary>In the order of the mission's own list, which may have changed since.</summary>
    static List<bool> StepsOf(objectiveEventSystem mission, persistanceMissionInfo saved)
    {
        HashSet<object> done = [];
        for (int i = 0; i < saved.subObjectiveCompleteList.Count; i++)
            if (saved.subObjectiveCompleteList[i])
                done.Add(Recalled.Find(mission.objectiveInfoList, i, saved.subObjectiveNameList?.ElementAtOrDefault(i), step => step.Name));
        return mission.objectiveInfoList.ConvertAll(done.Contains);
    }

    /// <summary>It belongs to another scene, and waits there.</summary>
    void Note(persistanceMissionInfo saved)
    {
        var known = mainObjectiveLogSystem;
        known.addObjective(saved.objectiveName, saved.objectiveDescription, saved.objectiveFullDescription, saved.objectiveLocation, saved.objectiveRewards,
            null, saved.addObjectiveToPlayerLogSystem);
        var slot = known.objectiveSlotInfoList[^1];
        (slot.missionScene, slot.missionID) = (saved.missionScene, saved.missionID);
        slot.disableObjectivePanelOnMissionComplete = saved.disableObjectivePanelOnMissionComplete;
        (slot.missionComplete, slot.missionInProcess) = (saved.missionComplete, saved.missionInProcess);
        (slot.rewardObtained, slot.missionAccepted) = (saved.rewardObtained, saved.missionAccepted);
        slot.subObjectiveCompleteList = saved.subObjectiveCompleteList ?? [];
        slot.subObjectiveNameList = saved.subObjectiveNameList ?? [];
        slot.count = saved.count;
    }

    public override void initializeValuesOnComponent() => initializeValues();
    public void initializeValues() => mainObjectiveLogSystem?.initializeMissionValues();
}

public class persistancePlayerMissionsListBySaveSlotInfo : ISlotRecord<persistancePlayerMissionInfo>
{
    public int saveNumber;
    public List<persistancePlayerMissionInfo> playerMissionsList = [];

    int ISlotRecord<persistancePlayerMissionInfo>.Number { get => saveNumber; set => saveNumber = value; }
    List<persistancePlayerMissionInfo> ISlotRecord<persistancePlayerMissionInfo>.Players { get => playerMissionsList; set => playerMissionsList = value; }
}

public class persistancePlayerMissionInfo : IPlayerRecord<persistanceMissionInfo>
{
    public int playerID;
    public List<persistanceMissionInfo> missionsList = [];

    int IPlayerRecord<persistanceMissionInfo>.ID => playerID;
    List<persistanceMissionInfo> IPlayerRecord<persistanceMissionInfo>.Entries => missionsList;
}

public class persistanceMissionInfo
{
    public int missionScene, missionID;
    public bool disableObjectivePanelOnMissionComplete, addObjectiveToPlayerLogSystem;
    public bool missionComplete, missionInProcess, rewardObtained, missionAccepted;
    public string objectiveName, objectiveDescription, objectiveFullDescription, objectiveLocation, objectiveRewards;
    public List<bool> subObjectiveCompleteList = [];
    /// <summary>Empty in older files, which know a step by its place.</summary>
    public List<string> subObjectiveNameList = [];
    /// <summary>-1 in older files.</summary>
    public int count = -1;
}
