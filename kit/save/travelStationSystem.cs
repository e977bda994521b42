namespace Qorvel;

/// <summary>A device from which players travel to other stations that they have found.</summary>
public class travelStationSystem : Behaviour
{
    /// <summary>The station's own scene, and its place there.</summary>
    public int sceneNumberToLoad, levelManagerIDToLoad;
    public bool allStationsUnlocked;
    /// <summary>Where one can travel from here.</summary>
    public List<travelStationInfo> travelStationInfoList = [];

    [RunTime] public bool usingTravelStation;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public playerComponentsManager mainPlayerComponentsManager;
    [RunTime] public travelStationUISystem currentTravelStationUISystem;

    public List<travelStationInfo> getTravelStationInfoList() => travelStationInfoList;
    public void setUsingTravelStationSystemState(bool state) => usingTravelStation = state;

    public void setCurrentPlayer(SceneObject player)
    {
        currentPlayer = player;
        if (player == null) return;

        mainPlayerComponentsManager = player.Get<playerComponentsManager>();
        currentTravelStationUISystem = mainPlayerComponentsManager?.mainTravelStationUISystem;
        currentTravelStationUISystem?.setCurrentTravelStationSystem(this, true);
    }

    /// <summary>Opens its menu, or closes it.</summary>
    public void activateTravelStation() => currentTravelStationUISystem?.openOrCloseTravelStationMenu(!usingTravelStation);

    public class travelStationInfo
    {
        public string Name;
        public int sceneNumberToLoad;
        public int levelManagerIDToLoad;
        public bool zoneFound;
    }
}
