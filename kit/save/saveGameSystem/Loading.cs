namespace Qorvel;

/// <summary>Going on with a saved game: its scene is loaded, and there the game manager passes on which slot it was.</summary>
public partial class saveGameSystem
{
    public int sceneToLoadNewGame;
    public bool useLoadScreen;
    public int loadScreenScene = 1;
    public bool useLastSceneIndexAsLoadScreen = true;
    public string sceneToLoadAsyncPrefsName = "SceneToLoadAsync";
    public bool checkLoadingScreenSceneConfigured = true;
    public string loadingScreenSceneName = "Loading Screen Scene";
    public bool deleteHiddenCheckpointSaveOnNewGameEnabled, deleteHiddenCheckpointSaveOnContinueGameEnabled;

    /// <summary>The selected slot; the scene begins anew when there is nothing in it.</summary>
    public void loadGame()
    {
        if (!canLoad || !IsSlot(currentButtonIndex) || Game == null) return;

        var entry = SaveList.FindLast(e => e.saveNumber == currentButtonIndex)?.Copy();
        if (entry is null)
        {
            entry = mainSaveStationInfo.Copy();
            entry.saveNumber = -1;
        }
        Game.getPlayerPrefsInfo(entry);
        if (useEventOnLoadGame) eventOnLoadGame.Call(entry.saveNumber);
    }

    public void loadGameBySlotIndex(int slotIndexToLoad)
    {
        startGameSystem();
        if (!IsSlot(slotIndexToLoad)) return;

        Select(slotIndexToLoad);
        canLoad = true;
        loadGame();
    }

    /// <summary>Goes on in the next scene, after a save that was made to change it.</summary>
    public void activateAutoLoad()
    {
        startGameSystem();
        loadGameBySlotIndex(saveGameListElements.FindIndex(s => s.usedForAutoLoadSave));
    }

    public void reloadLastCheckpoint()
    {
        startGameSystem();
        loadGameBySlotIndex(saveGameListElements.FindIndex(s => s is { isCheckpointSave: true, usedForAutoLoadSave: false }));
    }

    public void continueGame()
    {
        if (deleteHiddenCheckpointSaveOnContinueGameEnabled) deleteHiddenCheckpointSave();
        if (Newest() is not { } newest)
        {
            Log.Warning("WARNING: the game hasn't been saved previously, so there is no game to continue yet");
            return;
        }

        Log.If(showDebugInfo, $"continue Game, checking newer slot {newest.saveDate} {newest.saveNumber}");
        Game.getPlayerPrefsInfo(newest);
    }

    public void newGame()
    {
        if (deleteHiddenCheckpointSaveOnNewGameEnabled) deleteHiddenCheckpointSave();
        Preferences.Set("loadingGame", 0);
        // a slot that was handed over but never arrived, unless a menu chose it for the new game
        if (Preferences.GetInt("Delete Player Prefs Active") != 1) Preferences.Delete("saveNumber");
        Qorvel_Utils.loadScene(sceneToLoadNewGame, useLoadScreen, loadScreenScene, sceneToLoadAsyncPrefsName, useLastSceneIndexAsLoadScreen,
            checkLoadingScreenSceneConfigured, loadingScreenSceneName);
    }
}
