namespace Qorvel;

/// <summary>Saves and loads a player's game.</summary>
public class saveGameSystem : Behaviour
{
    public void checkGameInfoToLoad(int lastSaveNumber, string currentSaveDataPath, string extraFileString) { }
    public void checkComponentsToInitialize() { }
    public void deleteGameInfo(int saveNumberToDelete, string currentSaveDataPath, string extraFileString) { }
    public void showSaveInfoDebug(int saveNumberToShow, string currentSaveDataPath, string extraFileString) { }
    public void saveGameInfoFromEditor(int saveNumberToLoad, string infoTypeName, string extraFileString) { }
    public void saveGameWhenReturningHomeMenu() { }

    /// <summary>Where and how a saved game goes on.</summary>
    public class saveStationInfo
    {
        public int id;
        public int saveNumber;
        public int checkpointID;
        public int saveStationScene;
        public float saveStationPositionX, saveStationPositionY, saveStationPositionZ;
        public float saveStationRotationX, saveStationRotationY, saveStationRotationZ;
        public bool useRaycastToPlacePlayer;
        public bool savingGameToChangeScene;

        public bool usePlayerCameraOrientation;
        public float playerCameraRotationX, playerCameraRotationY, playerCameraRotationZ;
        public float playerCameraPivotRotationX;

        public bool isPlayerDriving;
        public string currentVehicleName;
        public int currentVehicleElementScene;
        public int currentVehicleElementID;
    }
}
