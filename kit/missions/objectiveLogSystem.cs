using Qorvel.Localization;

namespace Qorvel;

/// <summary>A player's missions and how far they have come.</summary>
public class objectiveLogSystem : Behaviour
{
    public bool openMenuEnabled = true;
    public bool objectiveMenuActive = true;
    /// <summary>Missions and boards ask for the level that they need.</summary>
    public bool checkMinLevelOnMissions;
    public bool saveCurrentPlayerMissionsToSaveFile;
    public string menuPanelName = "Objective Log System";
    public bool useEventIfSystemDisabled;
    public EventList eventIfSystemDisabled = new();

    public SceneObject objectiveMenuGameObject;
    /// <summary>Shown while there is nothing in the list.</summary>
    public SceneObject nothingInList;
    /// <summary>Has an <see cref="objectiveMenuIconElement"/>.</summary>
    public SceneObject objectiveSlotPrefab;
    public Transform objectiveListContent;
    public Label objectiveNameText, objectiveDescriptionText, objectiveFullDescriptionText, objectiveRewardsText;
    public Image activeObjectiveButtonImage, cancelObjectiveButtonImage;
    public Color buttonUsable = Color.White, buttonNotUsable = Color.White.WithAlpha(.3f);

    public SceneObject playerControllerGameObject;
    public menuPause pauseManager;

    [RunTime] public List<objectiveSlotInfo> objectiveSlotInfoList = [];
    [RunTime] public bool objectiveMenuOpened;
    /// <summary>The one that he began last and is still at.</summary>
    [RunTime] public objectiveEventSystem currentObjectiveEventManager;

    /// <summary>For those who congratulate him.</summary>
    internal objectiveEventSystem LastDone { get; private set; }

    objectiveSlotInfo chosen;

    public void initializeMissionValues()
    {
        if (!objectiveMenuActive)
        {
            if (useEventIfSystemDisabled) eventIfSystemDisabled.Call();
            return;
        }
        Choose(null);
    }

    public objectiveEventSystem getObjectiveEventSystem(int missionID, int missionSceneToSearch) =>
        Qorvel_Utils.Manager<objectiveManager>()?.getObjectiveEventSystem(missionID, missionSceneToSearch);

    objectiveSlotInfo Find(int id, int scene) => objectiveSlotInfoList.Find(slot => slot.missionID == id && slot.missionScene == scene);
    objectiveSlotInfo Find(objectiveEventSystem mission) => objectiveSlotInfoList.Find(slot => slot.objectiveEventManager == mission);

    /// <param name="currentObjectiveEventSystem">Null for one that belongs to another scene.</param>
    public void addObjective(string objectiveName, string objectiveDescription, string objectiveFullDescription, string objectiveLocation,
        string objectiveRewards, objectiveEventSystem currentObjectiveEventSystem, bool addObjectiveToPlayerLogSystem)
    {
        var mission = currentObjectiveEventSystem;
        // a saved game may know it already
        var slot = mission == null ? null : Find(mission) ?? Find(mission.missionID, mission.missionScene);
        if (slot is { objectiveEventManager: not null } or { missionComplete: true }) return;

        bool isNew = slot is null;
        slot ??= new();
        slot.objectiveName = objectiveName;
        slot.objectiveDescription = objectiveDescription;
        slot.objectiveFullDescription = objectiveFullDescription;
        (slot.objectiveLocation, slot.objectiveRewards) = (objectiveLocation, objectiveRewards);
        slot.addObjectiveToPlayerLogSystem = addObjectiveToPlayerLogSystem;
        if (isNew)
        {
            objectiveSlotInfoList.Add(slot);
            MakeRow(slot);
        }
        if (mission != null)
        {
            slot.objectiveEventManager = mission;
            (slot.missionID, slot.missionScene) = (mission.missionID, mission.missionScene);
            slot.disableObjectivePanelOnMissionComplete = mission.disableObjectivePanelOnMissionComplete;
            slot.missionAccepted = mission.missionAccepted = true;
            slot.rewardObtained = mission.rewardsObtained;
            slot.subObjectiveCompleteList = mission.objectiveInfoList.ConvertAll(step => step.subObjectiveComplete);
            slot.subObjectiveNameList = mission.objectiveInfoList.ConvertAll(step => step.Name);
            slot.count = mission.currentSubObjectiveIndex;
        }
        Show(slot);
    }

    void MakeRow(objectiveSlotInfo slot)
    {
        if (objectiveSlotPrefab == null) return;

        slot.objectiveSlotGameObject = objectiveSlotPrefab.Clone(objectiveListContent);
        slot.objectiveMenuIconElementManager = slot.objectiveSlotGameObject.Get<objectiveMenuIconElement>();
    }

    void Show(objectiveSlotInfo slot)
    {
        if (slot.objectiveMenuIconElementManager is not { } row || row == null) return;

        slot.objectiveSlotGameObject.Active = IsListed(slot);
        if (row.objectiveNameText != null) row.objectiveNameText.Text = missionLocalizationManager.Say(slot.objectiveName);
        if (row.objectiveLocationText != null) row.objectiveLocationText.Text = missionLocalizationManager.Say(slot.objectiveLocation);
        row.missionID = slot.missionID;
        row.Show(slot.missionComplete, slot is { missionAccepted: true, missionComplete: false }, slot.missionInProcess);
        row.Choose(slot == chosen);
    }

    public void activeObjective(objectiveEventSystem currentObjectiveEventSystem)
    {
        currentObjectiveEventManager = currentObjectiveEventSystem;
        if (Find(currentObjectiveEventSystem) is not { } slot) return;

        slot.missionInProcess = true;
        Show(slot);
        ShowButtons();
    }

    public void cancelObjective(objectiveEventSystem currentObjectiveEventSystem)
    {
        if (Find(currentObjectiveEventSystem) is { } slot)
        {
            slot.missionInProcess = false;
            // nobody gets a reward twice, and the list is what a saved game remembers it by
            if (currentObjectiveEventSystem is { removeMissionSlotFromObjectiveLogOnCancelMission: true, rewardsObtained: false }) Remove(slot);
            else Show(slot);
        }
        LeaveOff(currentObjectiveEventSystem);
    }

    void Remove(objectiveSlotInfo slot)
    {
        int at = objectiveSlotInfoList.IndexOf(slot);
        objectiveSlotInfoList.RemoveAt(at);
        slot.objectiveSlotGameObject?.Destroy();
        slot.objectiveEventManager?.setMissionAcceptedState(false);
        if (slot != chosen) return;

        Choose(null);
        if (!objectiveMenuOpened) return;

        // whoever reads the list goes on with the one that is there now
        Choose(objectiveSlotInfoList.Skip(at).Concat(objectiveSlotInfoList.Take(at).Reverse()).FirstOrDefault(IsListed));
        Interface.Select(chosen?.objectiveSlotGameObject);
        SayWhetherEmpty();
    }

    static bool IsListed(objectiveSlotInfo slot) =>
        slot.addObjectiveToPlayerLogSystem && !(slot.missionComplete && slot.disableObjectivePanelOnMissionComplete);

    void SayWhetherEmpty()
    {
        if (nothingInList != null) nothingInList.Active = !objectiveSlotInfoList.Exists(IsListed);
    }

    public void objectiveComplete(objectiveEventSystem currentObjectiveEventSystem)
    {
        LastDone = currentObjectiveEventSystem;
        if (Find(currentObjectiveEventSystem) is { } slot) Complete(slot);
        LeaveOff(currentObjectiveEventSystem);
    }

    public void updateObjectiveCompleteSlotInfo(int objectiveSlotIndex)
    {
        if (objectiveSlotInfoList.ElementAtOrDefault(objectiveSlotIndex) is { } slot) Complete(slot);
    }

    void Complete(objectiveSlotInfo slot)
    {
        (slot.missionComplete, slot.missionInProcess) = (true, false);
        Show(slot);
        ShowButtons();
    }

    // he goes on with another one that he had begun, if there is one
    void LeaveOff(objectiveEventSystem mission)
    {
        ShowButtons();
        if (mission != currentObjectiveEventManager) return;

        var other = objectiveSlotInfoList.FindLast(slot => slot.missionInProcess && slot.objectiveEventManager != null);
        currentObjectiveEventManager = other?.objectiveEventManager;
        currentObjectiveEventManager?.ShowAgain();
    }

    public void setSubObjectiveCompleteState(int missionID, int missionScene, int subObjectiveIndex, bool state)
    {
        if (Find(missionID, missionScene)?.subObjectiveCompleteList is { } steps && subObjectiveIndex < steps.Count) steps[subObjectiveIndex] = state;
    }

    internal void SetCount(objectiveEventSystem mission)
    {
        if (Find(mission) is { } slot) slot.count = mission.currentSubObjectiveIndex;
    }

    public void updateSubObjectiveCompleteListSlotInfo(int objectiveSlotIndex, List<bool> subObjectiveCompleteList)
    {
        if (objectiveSlotInfoList.ElementAtOrDefault(objectiveSlotIndex) is { } slot) slot.subObjectiveCompleteList = subObjectiveCompleteList;
    }

    public void setObtainedRewardState(int missionID, int missionScene, bool state)
    {
        if (Find(missionID, missionScene) is { } slot) slot.rewardObtained = state;
    }

    /// <summary>He gives up the one that he is at.</summary>
    public void cancelPreviousObjective()
    {
        if (currentObjectiveEventManager is { objectiveInProcess: true } current) current.cancelPreviousObjective();
    }

    public void cancelCurrentMissionOnPlayerDead()
    {
        if (currentObjectiveEventManager is { cancelMissionIfPlayerDiesEnabled: true }) cancelPreviousObjective();
    }

    public void inputOpenOrCloseObjectiveMenu()
    {
        if (openMenuEnabled && objectiveMenuActive && pauseManager is not { openOrClosePlayerOpenMenuByNamePaused: true })
            openOrCloseObjectiveMenu(!objectiveMenuOpened);
    }

    public void openOrCLoseObjectiveMenuFromTouch() => openOrCloseObjectiveMenu(!objectiveMenuOpened);

    public void openOrCloseObjectiveMenu(bool state)
    {
        if (state == objectiveMenuOpened || state && pauseManager is { } menus && !menus.MakeWayFor(menuPanelName)) return;

        objectiveMenuOpened = state;
        pauseManager?.ShowPage(menuPanelName, objectiveMenuGameObject, state);
        // he will want to know about the one that he is at
        Choose(state ? Find(currentObjectiveEventManager) ?? objectiveSlotInfoList.Find(IsListed) : null);
        if (state) Interface.Select(chosen?.objectiveSlotGameObject);
        SayWhetherEmpty();
    }

    /// <param name="objectiveSlot">Its row.</param>
    public void showObjectiveInformation(SceneObject objectiveSlot) =>
        Choose(objectiveSlotInfoList.Find(slot => slot.objectiveSlotGameObject == objectiveSlot));

    void Choose(objectiveSlotInfo slot)
    {
        chosen?.objectiveMenuIconElementManager?.Choose(false);
        chosen = slot;
        slot?.objectiveMenuIconElementManager?.Choose(true);
        updateObjectiveTextContent(slot?.objectiveName, slot?.objectiveDescription, slot?.objectiveFullDescription, slot?.objectiveRewards);
        ShowButtons();
    }

    public void updateObjectiveTextContent(string objectiveName, string objectiveDescription, string objectiveFullDescription, string objectiveRewards)
    {
        Write(objectiveNameText, objectiveName);
        Write(objectiveDescriptionText, objectiveDescription);
        Write(objectiveFullDescriptionText, objectiveFullDescription);
        Write(objectiveRewardsText, objectiveRewards);
    }

    internal static void Write(Label label, string text)
    {
        if (label != null) label.Text = missionLocalizationManager.Say(text) ?? "";
    }

    void ShowButtons()
    {
        var mission = chosen?.objectiveEventManager;
        setButtonsColor(mission is { objectiveComplete: false, objectiveInProcess: false },
            mission is { objectiveInProcess: true, missionCanBeCancelledEnabled: true });
    }

    public void setButtonsColor(bool activeObjectiveColor, bool cancelObjectiveColor)
    {
        if (activeObjectiveButtonImage != null) activeObjectiveButtonImage.Color = activeObjectiveColor ? buttonUsable : buttonNotUsable;
        if (cancelObjectiveButtonImage != null) cancelObjectiveButtonImage.Color = cancelObjectiveColor ? buttonUsable : buttonNotUsable;
    }

    /// <summary>Begins the one that is chosen.</summary>
    public void activeObjective()
    {
        if (chosen?.objectiveEventManager is { objectiveComplete: false, objectiveInProcess: false } mission) mission.startObjective();
    }

    /// <summary>Gives up the one that is chosen.</summary>
    public void cancelObjective()
    {
        if (chosen?.objectiveEventManager is { missionCanBeCancelledEnabled: true, objectiveInProcess: true } mission) mission.cancelPreviousObjective();
    }

    /// <summary>In the language that is chosen by now.</summary>
    public void updateUIElements()
    {
        currentObjectiveEventManager?.updateUIElements();
        objectiveSlotInfoList.ForEach(Show);
        if (objectiveMenuOpened) Choose(chosen);
    }

    public objectiveEventSystem getCurrentObjectiveEventSystem() => currentObjectiveEventManager;
    public bool isObjectiveInProcess() => currentObjectiveEventManager is { objectiveInProcess: true };
    public bool isObjectiveMenuActive() => objectiveMenuActive;
    public void setObjectiveMenuActiveState(bool state) => objectiveMenuActive = state;
    public void setOpenMenuEnabled(bool state) => openMenuEnabled = state;

    /// <summary>One mission, and its row.</summary>
    public class objectiveSlotInfo
    {
        public string objectiveName = "", objectiveDescription = "", objectiveFullDescription = "", objectiveLocation = "", objectiveRewards = "";
        public bool addObjectiveToPlayerLogSystem, disableObjectivePanelOnMissionComplete;
        public bool missionComplete, missionInProcess, rewardObtained, missionAccepted;
        public int missionScene, missionID;
        public List<bool> subObjectiveCompleteList = [];
        public List<string> subObjectiveNameList = [];
        /// <summary>How often it was done, where that is counted.</summary>
        public int count;
        /// <summary>Null while he is in another scene.</summary>
        public objectiveEventSystem objectiveEventManager;
        public SceneObject objectiveSlotGameObject;
        public objectiveMenuIconElement objectiveMenuIconElementManager;
    }
}
