namespace Qorvel;

/// <summary>A mission: what is to be done, how far it has come, and what it brings.</summary>
/// <remarks>Its number and its scene tell it apart from all others, in saved games too.</remarks>
public partial class objectiveEventSystem : Behaviour
{
    public int missionID, missionScene;
    /// <summary>As players read them, in the game's own language.</summary>
    public string generalObjectiveName = "", generalObjectiveDescription = "", objectiveFullDescription = "", objectiveLocaltion = "", objectiveRewards = "";

    public bool useMinPlayerLevel;
    public int minPlayerLevel;
    public EventList eventOnNotEnoughLevel = new();

    /// <summary>Whoever begins it gives up the one he was at.</summary>
    public bool canCancelPreviousMissionToStartNewOne;
    /// <summary>A step that is done before anybody began it begins it.</summary>
    public bool addMissionToLogIfMissionStartsAndNotBeingInProcess;
    public bool missionCanBeCancelledEnabled = true, cancelMissionIfPlayerDiesEnabled;
    public bool resetSubobjectivesIfCancellingMission = true;
    /// <summary>Seen in the list of missions; there as long as he is at it, and after that.</summary>
    public bool addObjectiveToPlayerLogSystem = true, removeMissionSlotFromObjectiveLogOnCancelMission, disableObjectivePanelOnMissionComplete;

    /// <summary>The reward, which the player is passed to: at once, or when he asks for it where he got the mission.</summary>
    public bool useEventObjectiveCompleteReward, giveRewardOnObjectiveComplete;
    public EventList<SceneObject> eventObjectiveCompleteReward = new();
    public EventList eventWhenObjectiveComplete = new();
    public EventList<SceneObject> eventWhenObjectiveCompleteSendPlayer = new();
    public bool useEventOnObjectiveStart;
    public EventList eventOnObjectiveStart = new();
    public bool callEventWhenObjectiveNotComplete;
    public EventList eventWhenObjectiveNotComplete = new();
    public bool saveGameOnMissionComplete, saveOnEachSubObjectiveComplete;
    /// <summary>Hears of events by name that others call for the mission.</summary>
    public remoteEventSystem mainRemoteEventSystem;

    public bool setCurrentPlayerManually;
    public SceneObject currentPlayerToConfigure;
    public bool searchPlayerOnSceneIfNotAssigned = true;

    [RunTime] public bool missionAccepted, objectiveInProcess, objectiveComplete, rewardsObtained;
    [RunTime] public SceneObject currentPlayer;

    playerComponentsManager hub;
    bool cancelling;

    objectiveLogSystem PlayersMissions => hub?.mainObjectiveLogSystem;

    protected override void OnStart()
    {
        PrepareSounds();
        if (setCurrentPlayerManually) setCurrentPlayer(currentPlayerToConfigure);
    }

    public void setCurrentPlayer(SceneObject newPlayer)
    {
        currentPlayer = newPlayer;
        if (newPlayer?.Get<playerComponentsManager>() is { } parts) hub = parts;
    }

    public void findPlayerOnScene()
    {
        if (searchPlayerOnSceneIfNotAssigned) setCurrentPlayer(Qorvel_Utils.findMainPlayerOnScene());
    }

    bool HasPlayer()
    {
        if (currentPlayer == null || hub == null) findPlayerOnScene();
        return currentPlayer != null && hub != null;
    }

    bool IsTooHard => useMinPlayerLevel && PlayersMissions is { checkMinLevelOnMissions: true }
        && (hub.mainPlayerExperienceSystem?.currentLevel ?? 0) < minPlayerLevel;

    public void startObjective()
    {
        bool isNew = !objectiveInProcess;
        if (GoOn() && isNew && showMissionAcceptedPanel)
            hub.mainObjectiveStationUISystem?.showMissionAcceptedMessage(generalObjectiveName, delayToDisableMissionAcceptedPanel);
    }

    /// <summary>As <see cref="startObjective"/>, but he isn't told that it is new: a loaded game goes on with it.</summary>
    /// <returns>Whether he is at it now.</returns>
    internal bool GoOn()
    {
        if (!HasPlayer())
        {
            Log.Warning("WARNING: no player controller has been assigned to the mission. Make sure to use a trigger to activate the mission "
                + "or assign the player manually");
            return false;
        }
        if (objectiveComplete || objectiveInProcess && !canCancelPreviousMissionToStartNewOne) return false;
        if (IsTooHard)
        {
            eventOnNotEnoughLevel.Call();
            return false;
        }

        Begin();
        BeginShown();
        return true;
    }

    void Begin()
    {
        if (canCancelPreviousMissionToStartNewOne)
        {
            PlayersMissions?.cancelPreviousObjective();
            // begun anew while he was at another one as well
            cancelPreviousObjective();
        }
        objectiveInProcess = true;
        begun = Time.Now;
        if (useEventOnObjectiveStart) eventOnObjectiveStart.Call();
        addObjectiveToPlayerLogMenu();
        PlayersMissions?.activeObjective(this);
    }

    /// <summary>He has it, but isn't at it yet.</summary>
    public void addObjectiveToPlayerLogMenu() => PlayersMissions?.addObjective(generalObjectiveName, generalObjectiveDescription, objectiveFullDescription,
        objectiveLocaltion, objectiveRewards, this, addObjectiveToPlayerLogSystem);

    public void setObjectiveComplete()
    {
        if (objectiveComplete) return;

        (objectiveInProcess, objectiveComplete) = (false, true);
        HideShown();
        eventWhenObjectiveComplete.Call();
        if (giveRewardOnObjectiveComplete) giveRewardToPlayer();
        eventWhenObjectiveCompleteSendPlayer.Call(currentPlayer);
        Play(useSoundOnSubObjectiveComplete, subObjectiveCompleteAudioElement);
        PlayersMissions?.objectiveComplete(this);
        ForgetMarks();
        if (showMissionCompletePanel) hub?.mainObjectiveStationUISystem?.showMissionCompleteMessageTemporarily(delayToDisableMissionPanel);
        if (saveGameOnMissionComplete) Save();
    }

    public void giveRewardToPlayer()
    {
        if (rewardsObtained) return;

        rewardsObtained = true;
        if (useEventObjectiveCompleteReward) eventObjectiveCompleteReward.Call(currentPlayer);
        PlayersMissions?.setObtainedRewardState(missionID, missionScene, true);
    }

    /// <summary>It has failed, and can be begun anew.</summary>
    public void stopObjective()
    {
        if (!objectiveInProcess) return;

        objectiveInProcess = false;
        Play(useSoundOnObjectiveNotComplete && !cancelling, objectiveNotCompleteAudioElement);
        if (resetSubobjectivesIfCancellingMission) ResetSteps();
        ForgetMarks();
        HideShown();
        if (!cancelling) hub?.mainObjectiveStationUISystem?.ShowFailed(generalObjectiveName, isLate: useTimeLimit && secondsLeft <= 0);
        PlayersMissions?.cancelObjective(this);
        if (callEventWhenObjectiveNotComplete) eventWhenObjectiveNotComplete.Call();
    }

    public void cancelPreviousObjective()
    {
        cancelling = true;
        stopObjective();
        cancelling = false;
    }

    void Save() => hub?.mainSaveGameSystem?.saveGameWhenReturningHomeMenu();

    public void checkRemoteEventsOnSubObjectiveComplete(List<string> removeEventNameList)
    {
        foreach (string name in removeEventNameList) mainRemoteEventSystem?.callRemoteEvent(name);
    }

    public void setMissionAcceptedState(bool state) => missionAccepted = state;
    public void setRewardsObtanedState(bool state) => rewardsObtained = state;
    public bool isMissionAccepted() => missionAccepted;
    public bool isObjectiveInProcess() => objectiveInProcess;
    public bool isObjectiveComplete() => objectiveComplete;
    public bool isRewardsObtained() => rewardsObtained;
}
