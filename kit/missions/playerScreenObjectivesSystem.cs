namespace Qorvel;

/// <summary>Marks what matters to a player on the screen.</summary>
public class playerScreenObjectivesSystem : Behaviour
{
    public void addElementToPlayerList(
        SceneObject obj, bool addMapIcon, bool useCloseDistance, bool showOffScreen, bool showMapWindowIcon, bool showDistanceInfo,
        bool showDistanceOffScreenInfo, float radiusDistance, Color objectiveColor, float iconOffset, string objectiveIconName,
        bool useCustomObjectiveColor, bool removeCustomObjectiveColor, int buildingIndex, bool addIconOnRestOfPlayers) { }

    public void pauseOrResumeShowObjectives(bool state) { }
    public void removeElementFromListByPlayer(SceneObject objectToRemove) { }
    public void removeElementListFromListByPlayer(List<Transform> objectToRemoveList) { }
}
