namespace Qorvel;

/// <summary>A row for one mission, in the player's list or on a board.</summary>
public class objectiveMenuIconElement : Behaviour
{
    public SceneObject objectiveSlotGameObject;
    public Label objectiveNameText, objectiveLocationText, objectiveMinLevelText;
    /// <summary>Shown for the one he is at, and for the one that is chosen.</summary>
    public SceneObject currentObjectiveIcon, selectedObjectiveIcon;
    public SceneObject objectiveCompletePanel, objectiveCompleteText, objectiveAcceptedText, getRewardsText;

    /// <summary>Of the mission that it shows.</summary>
    [RunTime] public int missionID = -1;

    internal void Show(objectiveEventSystem mission)
    {
        missionID = mission.missionID;
        bool done = mission.objectiveComplete, taken = mission.missionAccepted && !done;
        Show(done, taken, mission.objectiveInProcess);
        Set(getRewardsText, done && !mission.rewardsObtained && mission.useEventObjectiveCompleteReward);
    }

    internal void Show(bool done, bool accepted, bool running)
    {
        Set(objectiveCompletePanel, done);
        Set(objectiveCompleteText, done);
        Set(objectiveAcceptedText, accepted);
        Set(currentObjectiveIcon, running);
    }

    internal void Choose(bool state) => Set(selectedObjectiveIcon, state);

    static void Set(SceneObject part, bool state)
    {
        if (part != null) part.Active = state;
    }
}
