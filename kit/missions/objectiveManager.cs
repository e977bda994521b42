namespace Qorvel;

/// <summary>Finds a scene's missions, for saved games and for whoever has done a part of one.</summary>
public class objectiveManager : basicSingleManager<objectiveManager>, INamedManager
{
    /// <summary>Those who offer missions.</summary>
    public List<objectiveStationSystem> objectiveStationSystemList = [];
    /// <summary>The scene's number, for the missions that it numbers.</summary>
    public int missionScene;

    public static string getMainManagerName() => "Mission Manager";

    protected override void OnStart()
    {
        Find();
        foreach (var station in objectiveStationSystemList) station.checkMissionsState();
    }

    void Find()
    {
        objectiveStationSystemList.RemoveAll(station => station == null);
        if (objectiveStationSystemList.Count == 0) getAllStationSystemOnLevel();
    }

    public void getAllStationSystemOnLevel() => objectiveStationSystemList = [.. Scenes.FindAll<objectiveStationSystem>(inactiveToo: true)];

    /// <summary>Numbers all missions, station by station.</summary>
    public void getAllStationSystemOnLevelAndAssignInfoToAllMissions()
    {
        getAllStationSystemOnLevel();
        int id = 0;
        foreach (var mission in Missions) (mission.missionID, mission.missionScene) = (id++, missionScene);
    }

    IEnumerable<objectiveEventSystem> Missions => from station in objectiveStationSystemList
                                                  from entry in station.objectiveInfoList
                                                  where entry.mainObjectiveEventSystem != null
                                                  select entry.mainObjectiveEventSystem;

    public objectiveEventSystem getObjectiveEventSystem(int missionID, int missionSceneToSearch)
    {
        Find();
        return Missions.FirstOrDefault(mission => mission.missionID == missionID && mission.missionScene == missionSceneToSearch);
    }

    /// <param name="scene">-1 for any.</param>
    objectiveEventSystem Find(int scene, int id)
    {
        Find();
        return Missions.FirstOrDefault(mission => mission.missionID == id && (scene == -1 || mission.missionScene == scene));
    }

    objectiveEventSystem Running(int scene)
    {
        Find();
        return Missions.FirstOrDefault(mission => mission.objectiveInProcess && (scene == -1 || mission.missionScene == scene));
    }

    public void addSubObjectiveCompleteRemotely(string subObjectiveName, int missionScene, int missionID) =>
        Find(missionScene, missionID)?.addSubObjectiveComplete(subObjectiveName);
    public void increaseObjectiveCounterRemotely(int missionScene, int missionID) => Find(missionScene, missionID)?.increaseObjectiveCounter();
    public void increaseObjectiveCounterRemotelyToCurrentMissionActive(int missionScene) => Running(missionScene)?.increaseObjectiveCounter();
    public void checkRemoteEventsOnSubObjectiveCompleteRemotely(List<string> removeEventNameList, int missionScene, int missionID) =>
        Find(missionScene, missionID)?.checkRemoteEventsOnSubObjectiveComplete(removeEventNameList);
    public void checkRemoteEventsOnSubObjectiveCompleteRemotelyToCurrentMissionActive(List<string> removeEventNameList, int missionScene) =>
        Running(missionScene)?.checkRemoteEventsOnSubObjectiveComplete(removeEventNameList);
}
