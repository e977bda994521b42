namespace Qorvel;

/// <summary>A category of what is saved, with a file of its own that holds its part of every slot.</summary>
public class saveGameInfo : Behaviour
{
    public bool gameSavedOnHomeMenu;
    /// <summary>All players share what is saved.</summary>
    public bool ignorePlayerIDOnSaveLoadInfo;
    /// <summary>All slots share what is saved.</summary>
    public bool ignoreSaveNumberOnSaveLoadInfo;
    /// <summary>Loading this slot takes what stands first in the file, whoever saved it; -1 for none.</summary>
    public int saveNumberToIgnoreSaveLoadInfo = -1;
    /// <summary>Also writes a copy that people can read.</summary>
    public bool saveInfoOnRegularTxtFile;
    public string saveInfoOnRegulaFileName = "";
    public string loadInfoOnRegulaFileName = "";

    public virtual void saveGame(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo, bool savingGameToChangeScene) { }
    public virtual void loadGame(int saveNumberToLoad, int playerID, string currentSaveDataPath, bool showDebugInfo) { }
    public virtual void saveGameFromEditor(int saveNumber, int playerID, string currentSaveDataPath, bool showDebugInfo) { }
    /// <summary>The scene starts without a saved game.</summary>
    public virtual void initializeValuesOnComponent() { }
    public virtual void deleteGameInfo(int saveNumberToDelete, int playerID, string currentSaveDataPath, bool showDebugInfo) { }
    public virtual void copyGameInfo(int saveNumberToStoreDuplicate, int saveNumberToDuplicate, int playerID, string currentSaveDataPath,
        bool copyAllInfoWithoutChecks, bool showDebugInfo) { }
    public virtual void showSaveInfoDebug(int saveNumberToShow, int playerID, string currentSaveDataPath, bool showAllGameInfoDebug, bool showDebugInfo) { }
}
