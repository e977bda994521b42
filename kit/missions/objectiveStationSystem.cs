namespace Qorvel;

/// <summary>Offers missions: a board, or somebody who has something to ask for.</summary>
public class objectiveStationSystem : Behaviour
{
    public List<objectiveInfo> objectiveInfoList = [];
    /// <summary>One after the other, in place of a list of all.</summary>
    public bool useCharacterObjectivePanel;
    public int currentCharacterObjectiveIndex;
    /// <summary>A mission begins once he has turned away.</summary>
    public bool startMissionAfterPressingClosingStation;
    public bool useDelayToStartMission;
    public float delayToStartMission;
    public EventList eventOnMissionAvailables = new(), eventOnAllMissionsComplete = new();

    [RunTime] public bool usingObjectiveStation;

    objectiveStationUISystem menu;

    internal objectiveEventSystem Offered => objectiveInfoList.ElementAtOrDefault(currentCharacterObjectiveIndex)?.mainObjectiveEventSystem;

    public void setCurrentPlayer(SceneObject player) => menu = player?.Get<playerComponentsManager>()?.mainObjectiveStationUISystem;

    /// <summary>Opens or closes it.</summary>
    public void activateObjectiveStation()
    {
        if (menu == null) return;

        usingObjectiveStation = !usingObjectiveStation;
        if (usingObjectiveStation) menu.setCurrentObjectiveStationSystem(this);
        menu.openOrCloseObjectiveStationMenu(usingObjectiveStation);
        if (!usingObjectiveStation) checkMissionsState();
    }

    /// <summary>Says whether there is anything left to do or to be given.</summary>
    public void checkMissionsState()
    {
        int next = objectiveInfoList.FindIndex(entry => entry.mainObjectiveEventSystem is { } mission && mission != null && !IsOver(mission));
        if (objectiveInfoList.Exists(entry => entry.mainObjectiveEventSystem == null))
            Log.Warning("WARNING: There is a list of missions configured in this mission station but the element is empty or missing! "
                + "Please make sure the mission system is configured properly.");
        if (next >= 0) currentCharacterObjectiveIndex = next;
        (next >= 0 ? eventOnMissionAvailables : eventOnAllMissionsComplete).Call();
    }

    static bool IsOver(objectiveEventSystem mission) =>
        mission.objectiveComplete && (mission.rewardsObtained || !mission.useEventObjectiveCompleteReward);

    public bool isThereMissionsAvailableOnStation(int indexMissionToCheck) => indexMissionToCheck >= currentCharacterObjectiveIndex
        && objectiveInfoList.Exists(entry => entry.mainObjectiveEventSystem is { objectiveComplete: false });

    public void increaseCurrentCharacterObjectiveIndex() => setCurrentCharacterObjectiveIndex(currentCharacterObjectiveIndex + 1);
    public void setCurrentCharacterObjectiveIndex(int newIndex) =>
        currentCharacterObjectiveIndex = Math.Clamp(newIndex, 0, Math.Max(0, objectiveInfoList.Count - 1));
    public int getCurrentCharacterObjectiveIndex() => currentCharacterObjectiveIndex;
    public List<objectiveInfo> getObjectiveInfoList() => objectiveInfoList;
    public void setUsingObjectiveStationState(bool state) => usingObjectiveStation = state;

    public class objectiveInfo
    {
        public string Name = "";
        public objectiveEventSystem mainObjectiveEventSystem;
    }
}
