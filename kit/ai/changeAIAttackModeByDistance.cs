namespace Qorvel;

/// <summary>Has an AI character fight in one way with whoever is near and in another with whoever is far, and sprint to those who are farther.</summary>
public class changeAIAttackModeByDistance : Behaviour
{
    public bool changeAttackModeBasedOnDistanceToTarget;
    /// <summary>From there on it is far.</summary>
    public float maxDistanceForShortRangeAttackMode;
    // modes of the character, which its states manager knows by these names
    public string shortRangeAttackModeName = "", longRangeAttackModeName = "";
    public bool useRandomShortRangeAttackMode, useRandomLongRangeAttackMode;
    public List<string> randomShortRangeAttackModeList = [], randomLongRangeAttackModeList = [];

    public bool useSprintBasedOnDistanceToTarget;
    public float minDistanceToTargetToSprint;

    public findObjectivesSystem mainFindObjectivesSystem;
    public playerController mainPlayerController;
    public bool showDebugPrint;

    /// <summary>Which of them was asked for last; neither without a target.</summary>
    [RunTime] public bool shortRangeAttackModeActive, longRangeAttackModeActive;
    [RunTime] public bool ignoreChangeAttackModeBasedOnDistanceToTarget;
    /// <summary>It runs because of this.</summary>
    [RunTime] public bool sprintActive;

    public bool mainPlayerControllerAssigned => mainPlayerController != null;

    public void initializeElements()
    {
        mainFindObjectivesSystem ??= Get<findObjectivesSystem>();
        if (mainPlayerController == null) mainPlayerController = mainFindObjectivesSystem?.getPlayerControllerManager();
    }

    public void checkChangeAttackModeBasedOnDistanceToTarget()
    {
        // the way to a place aside isn't the one to the target, and whoever reels changes nothing
        if (mainFindObjectivesSystem is not { randomWalkPositionActive: false } mind || mainPlayerController is { canMove: false }) return;

        float distance = mind.getCurrentDistanceToTarget();
        if (changeAttackModeBasedOnDistanceToTarget && !ignoreChangeAttackModeBasedOnDistanceToTarget)
        {
            bool near = distance < maxDistanceForShortRangeAttackMode;
            if (near && !shortRangeAttackModeActive)
                ChangeTo(useRandomShortRangeAttackMode ? Draw(randomShortRangeAttackModeList) : shortRangeAttackModeName);
            else if (!near && !longRangeAttackModeActive)
                ChangeTo(useRandomLongRangeAttackMode ? Draw(randomLongRangeAttackModeList) : longRangeAttackModeName);
            (shortRangeAttackModeActive, longRangeAttackModeActive) = (near, !near);
        }
        if (useSprintBasedOnDistanceToTarget && mainPlayerControllerAssigned) SprintTo(distance);
    }

    string Present => Qorvel_Utils.getCurrentPlayersModeName(mainFindObjectivesSystem.AITransform);

    /// <summary>Another one than the present one, or null.</summary>
    string Draw(List<string> modes)
    {
        string present = Present;
        return Chance.Pick(present == "" ? modes : modes.FindAll(mode => mode != present));
    }

    void ChangeTo(string mode)
    {
        if (mode is null || mode == Present) return;

        mainFindObjectivesSystem.changeCurrentAttackMode(mode);
        Log.If(showDebugPrint, $"change mode result True {mode}");
    }

    void SprintTo(float distance)
    {
        bool runs = mainPlayerController.isPlayerRunning();
        if (distance > minDistanceToTargetToSprint)
        {
            if (runs) return;

            mainPlayerController.inputStartToRun();
            sprintActive = true;
        }
        else if (sprintActive && runs) StopSprinting();
    }

    void StopSprinting()
    {
        if (mainPlayerControllerAssigned) mainPlayerController.forceStopRun();
        sprintActive = false;
    }

    /// <summary>The target is lost.</summary>
    public void resetAttackModeActiveState()
    {
        shortRangeAttackModeActive = longRangeAttackModeActive = false;
        if (sprintActive) StopSprinting();
    }

    public void setChangeAttackModeBasedOnDistanceToTargetState(bool state) => changeAttackModeBasedOnDistanceToTarget = state;
    public void setIgnoreChangeAttackModeBasedOnDistanceToTargetState(bool state) => ignoreChangeAttackModeBasedOnDistanceToTarget = state;
    public void setUseSprintBasedOnDistanceToTargetState(bool state) => useSprintBasedOnDistanceToTarget = state;
    public void setChangeAttackModeBasedOnDistanceToTargetStateFromEditor(bool state) => setChangeAttackModeBasedOnDistanceToTargetState(state);
    public void setUseSprintBasedOnDistanceToTargetStateFromEditor(bool state) => setUseSprintBasedOnDistanceToTargetState(state);
}
