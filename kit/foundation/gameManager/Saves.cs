using System.Diagnostics;

namespace Qorvel;

/// <summary>Which slot a scene loads, and what the files of the kit are called.</summary>
public partial class gameManager
{
    /// <summary>The scene takes part in saving and loading.</summary>
    public bool loadEnabled;
    /// <summary>Loaded at the start when no slot was handed over; -1 for none.</summary>
    public int saveNumberToLoad = -1;
    public int slotBySaveStation;
    public bool saveCameraCapture = true;
    public string chapterInfo;

    /// <summary>Saves lie in the working folder instead of the user's.</summary>
    public bool useRelativePath;
    public string versionNumber = "3-01";
    public string fileExtension = ".txt";
    public string saveGameFolderName = "Save";
    public string saveFileName = "Save State";
    public string saveCaptureFolder = "Captures";
    public string saveCaptureFileName = "Photo";
    public string touchControlsPositionFolderName = "Touch Buttons Position";
    public string touchControlsPositionFileName = "Touch Positions";
    public string saveInputFileFolderName = "Input";
    public string saveInputFileName = "Input File";
    public string defaultInputSaveFileName = "Default Input File";

    [RunTime] public int lastSaveNumber = -1;
    [RunTime] public string currentSaveDataPath;
    /// <summary>All saved games, as the save system last read them.</summary>
    [RunTime] public List<saveGameSystem.saveStationInfo> saveList = [];

    /// <summary>The slot in which games go from scene to scene belongs to the game that is being played, not to an older one.</summary>
    internal bool autoLoadSlotIsCurrent;
    /// <summary>The game has yet to be copied there, because that couldn't be written as it was loaded.</summary>
    internal bool notCopied;
    /// <summary>Where the game that is being played was loaded from or last saved; -1 while it is in no slot.</summary>
    public int ownSlot = -1;
    /// <summary>The scene began with a load, and nothing was saved since.</summary>
    public bool unsavedSinceLoad;
    /// <summary>Seconds that the game had been played when it was loaded or last saved.</summary>
    internal float playTimeInSlot;

    /// <summary>Another program kept a part of the game to itself while it was loaded. A save would lose that, so it has to be loaded again first.</summary>
    public bool isPartlyRead =>
        charactersManager != null && charactersManager.AllSaves.Any(static saves => saves.saveInfoList.Exists(static category => category.wasHeld));

    internal string FileSuffix => $" {versionNumber}{fileExtension}";

    /// <summary>The folder of the saves, with a "/" at its end.</summary>
    public string getDataPath() => (useRelativePath ? saveGameFolderName : $"{UserFolders.Data}/{saveGameFolderName}") + "/";
    public string getDataName() => $"{saveFileName} {versionNumber}";
    public string getVersionNumber() => versionNumber;
    public string getFileExtension() => fileExtension;
    public string getSaveCaptureFolder() => saveCaptureFolder;
    public string getSaveCaptureFileName() => saveCaptureFileName;
    public string getTouchControlsPositionFolderName() => touchControlsPositionFolderName;
    public string getTouchControlsPositionFileName() => $"{touchControlsPositionFileName} {versionNumber}";

    public bool isLoadGameEnabled() => loadEnabled;
    public int getSlotBySaveStation() => slotBySaveStation;
    public List<saveGameSystem.saveStationInfo> getCurrentSaveList() => saveList;
    public void setSaveList(List<saveGameSystem.saveStationInfo> currentList) => saveList = currentList;
    public string getChapterName() => chapterInfo;
    public void setNewChapterName(string newName) => chapterInfo = newName;

    /// <summary>The slot that was handed over, or the scene's own, or -1.</summary>
    public int getLastSaveNumber() => lastSaveNumber = Preferences.GetInt("saveNumber", Math.Max(saveNumberToLoad, -1));

    public void checkGameInfoToLoad()
    {
        bool load = loadEnabled && getLastSaveNumber() >= 0;
        if (load) currentSaveDataPath = getDataPath();
        if (charactersManager == null) return;

        if (load) charactersManager.checkGameInfoToLoad(lastSaveNumber, currentSaveDataPath, FileSuffix);
        else charactersManager.checkComponentsToInitialize();
    }

    public void deleteGameInfo(int saveNumberToDelete)
    {
        if (!loadEnabled) return;

        currentSaveDataPath = getDataPath();
        if (charactersManager != null) charactersManager.deleteGameInfo(saveNumberToDelete, currentSaveDataPath, FileSuffix);
    }

    public void showSaveInfoDebug(int saveNumberToShow)
    {
        if (!loadEnabled) return;

        currentSaveDataPath = getDataPath();
        if (charactersManager != null) charactersManager.showSaveInfoDebug(saveNumberToShow, currentSaveDataPath, FileSuffix);
    }

    public void saveGameInfoFromEditor(string infoTypeName)
    {
        if (loadEnabled && saveNumberToLoad >= 0 && charactersManager != null)
            charactersManager.saveGameInfoFromEditor(saveNumberToLoad, infoTypeName, FileSuffix);
    }

    /// <returns>Whether the game could be saved.</returns>
    public bool saveGameWhenReturningHomeMenu() => loadEnabled && charactersManager != null && charactersManager.saveGameWhenReturningHomeMenu();

    /// <summary>Shows the saves in the system's file browser.</summary>
    public void openCurrentSaveFolder() => showExplorer(currentSaveDataPath = getDataPath());

    public void showExplorer(string itemPath)
    {
        if (!touchPlatform && Directory.Exists(itemPath)) Process.Start(new ProcessStartInfo(itemPath) { UseShellExecute = true })?.Dispose();
    }
}
