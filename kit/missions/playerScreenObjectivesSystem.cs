namespace Qorvel;

/// <summary>Marks what matters to a player on the screen.</summary>
public class playerScreenObjectivesSystem : Behaviour
{
    public bool showObjectivesActive = true;
    /// <summary>How far out the marks of unseen things stand, as a share of half the screen.</summary>
    public float iconOffset;
    public float minDifferenceToUpdateDistanceToObject = .4f;
    public bool hideObjectivesIfMaxDistanceReached;
    public float maxDistanceToHideObjectives = 2000;
    /// <summary>The part of the HUD in which the marks are.</summary>
    public string mainPanelName = "Screen Objectives Info";
    public Transform objectiveIconParent;
    public Transform player;
    public Camera mainCamera;
    public playerCamera mainPlayerCamera;

    [RunTime] public bool showObjectivesPaused;
    [RunTime] public List<screenObjectivesSystem.objectiveInfo> objectiveList = [];

    public void addElementToPlayerList(
        SceneObject obj, bool addMapIcon, bool useCloseDistance, bool showOffScreen, bool showMapWindowIcon, bool showDistanceInfo,
        bool showDistanceOffScreenInfo, float radiusDistance, Color objectiveColor, float iconOffset, string objectiveIconName,
        bool useCustomObjectiveColor, bool removeCustomObjectiveColor, int buildingIndex, bool addIconOnRestOfPlayers) { }

    /// <returns>True, too, for those who show no marks: there is nothing to add.</returns>
    public bool objectAlreadyOnList(SceneObject objectToCheck) => true;
    public void pauseOrResumeShowObjectives(bool state) { }
    public void removeElementFromListByPlayer(SceneObject objectToRemove) { }
    public void removeElementListFromListByPlayer(List<Transform> objectToRemoveList) { }
}
