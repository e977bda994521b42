namespace Qorvel;

/// <summary>A place where players leave for another scene, or arrive from one.</summary>
public class levelManagerIngame : Behaviour
{
    /// <summary>Otherwise players stay, though their way on is saved.</summary>
    public bool changeSceneEnabled = true;
    public int sceneNumberToLoad;
    public int levelManagerID;
    /// <summary>The place in the other scene.</summary>
    public int levelManagerIDToLoad;
    /// <summary>Where players arrive.</summary>
    public Transform spawPlayerPositionTransform;
    public bool changeLevelWithDelay;
    /// <summary>Seconds.</summary>
    public float delayToChangeLevel = .1f;
    public bool autoSaveGameOnSceneChangeEnabled = true;
    public bool setPlayerManually;
    public bool searchPlayerByTagIfNotAssigned = true;
    public SceneObject playerToConfigure;

    [RunTime] public SceneObject currentPlayer;
    [RunTime] public saveGameSystem currentSaveGameSystem;
    /// <summary>Nobody left, because nothing could be written.</summary>
    [RunTime] public bool savingFailed;

    Routine leaving;

    public void setChangeSceneEnabledState(bool state) => changeSceneEnabled = state;
    public void setCurrentPlayer(SceneObject newPlayer) => currentPlayer = newPlayer;

    public void setCurrentPlayerAndActivateChangeOfLevel(SceneObject newPlayer)
    {
        setCurrentPlayer(newPlayer);
        activateChangeOfLevel();
    }

    public void activateChangeOfLevel()
    {
        if (setPlayerManually) currentPlayer = playerToConfigure;
        if (currentPlayer == null && searchPlayerByTagIfNotAssigned) currentPlayer = Qorvel_Utils.findMainPlayerOnScene();
        if (currentPlayer == null) return;

        bool inVehicle = applyDamage.isVehicle(currentPlayer) && applyDamage.getVehicleDriver(currentPlayer) != null;
        if (inVehicle) currentPlayer = applyDamage.getVehicleDriver(currentPlayer);
        if (currentPlayer.Get<playerComponentsManager>() is not { } hub || inVehicle && hub.mainPlayerController is not { driving: true }) return;

        currentSaveGameSystem = hub.mainSaveGameSystem;
        if (currentSaveGameSystem == null) return;

        savingFailed = !currentSaveGameSystem.saveGameCheckpoint(spawPlayerPositionTransform, levelManagerIDToLoad, sceneNumberToLoad,
            overwriteThisCheckpointActive: true, savingGameToChangeScene: true, autoSaveGameOnSceneChangeEnabled);
        if (savingFailed || !changeSceneEnabled) return;
        if (changeLevelWithDelay) StartRoutine(ref leaving, LeaveLater());
        else currentSaveGameSystem.activateAutoLoad();
    }

    IEnumerator<Wait> LeaveLater()
    {
        yield return Wait.Seconds(delayToChangeLevel);
        currentSaveGameSystem.activateAutoLoad();
    }
}
