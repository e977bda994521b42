namespace Qorvel;

/// <summary>Tells a mission that a part of it is done, from anywhere in the scene.</summary>
public class setMissionSubObjectiveStateRemotelySystem : Behaviour
{
    public bool setMissionInfoEnabled = true;
    public int missionID;
    /// <summary>-1 for any.</summary>
    public int missionScene = -1;
    /// <summary>The step, or one more of what is counted: of that mission, or of the one that he is at.</summary>
    public string subObjectiveName = "";
    public bool useObjectiveCounterInsteadOfList, increasetCounterToCurrentMissionActive;

    public bool useRemoteEvents;
    public List<string> removeEventNameList = [];
    public bool useEventOnSubObjectiveComplete;
    public EventList eventOnSubObjectiveComplete = new();

    public void addSubObjectiveCompleteRemotely() => sendMissionInfo(subObjectiveName);
    public void addSubObjectiveCompleteRemotely(string customSubObjectiveName) => sendMissionInfo(customSubObjectiveName);

    public void sendMissionInfo(string newSubObjectiveName)
    {
        if (!setMissionInfoEnabled || Qorvel_Utils.Manager<objectiveManager>() is not { } missions) return;

        // before the mission may be over by it
        if (useRemoteEvents)
        {
            if (increasetCounterToCurrentMissionActive)
                missions.checkRemoteEventsOnSubObjectiveCompleteRemotelyToCurrentMissionActive(removeEventNameList, missionScene);
            else missions.checkRemoteEventsOnSubObjectiveCompleteRemotely(removeEventNameList, missionScene, missionID);
        }
        if (!useObjectiveCounterInsteadOfList) missions.addSubObjectiveCompleteRemotely(newSubObjectiveName, missionScene, missionID);
        else if (increasetCounterToCurrentMissionActive) missions.increaseObjectiveCounterRemotelyToCurrentMissionActive(missionScene);
        else missions.increaseObjectiveCounterRemotely(missionScene, missionID);
        if (useEventOnSubObjectiveComplete) eventOnSubObjectiveComplete.Call();
    }

    public void setMissionID(int newValue) => missionID = newValue;
    public void increaseMissionID() => missionID++;
    public void decreaseMissionID() => missionID = Math.Max(0, missionID - 1);
    public void setSubObjectiveName(string newValue) => subObjectiveName = newValue;
    public void setMissionInfoEnabledState(bool state) => setMissionInfoEnabled = state;
}
