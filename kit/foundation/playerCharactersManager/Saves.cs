namespace Qorvel;

/// <summary>Passes saving and loading on to every player's save system.</summary>
public partial class playerCharactersManager
{
    public void checkGameInfoToLoad(int lastSaveNumber, string currentSaveDataPath, string extraFileString)
    {
        checkPlayerElementsOnScene(); // the game manager may have come first
        foreach (var saves in AllSaves) saves.checkGameInfoToLoad(lastSaveNumber, currentSaveDataPath, extraFileString);
    }

    public void checkComponentsToInitialize()
    {
        checkPlayerElementsOnScene();
        foreach (var saves in AllSaves) saves.checkComponentsToInitialize();
    }

    public void deleteGameInfo(int saveNumberToDelete, string currentSaveDataPath, string extraFileString)
    {
        foreach (var saves in AllSaves) saves.deleteGameInfo(saveNumberToDelete, currentSaveDataPath, extraFileString);
    }

    public void showSaveInfoDebug(int saveNumberToShow, string currentSaveDataPath, string extraFileString)
    {
        foreach (var saves in AllSaves) saves.showSaveInfoDebug(saveNumberToShow, currentSaveDataPath, extraFileString);
    }

    public void saveGameInfoFromEditor(int lastSaveNumber, string infoTypeName, string extraFileString)
    {
        foreach (var saves in AllSaves) saves.saveGameInfoFromEditor(lastSaveNumber, infoTypeName, extraFileString);
    }

    /// <summary>The main player's system saves for all.</summary>
    public bool saveGameWhenReturningHomeMenu() => AllSaves.FirstOrDefault()?.saveGameWhenReturningHomeMenu() == true;

    internal IEnumerable<saveGameSystem> AllSaves => playerList.Select(p => p.mainSaveGameSystem).Where(s => s != null);
}
