namespace Qorvel;

/// <summary>The scene's player characters. The first one is the main player for the rest of the game.</summary>
public partial class playerCharactersManager : basicSingleManager<playerCharactersManager>
{
    public List<playerInfo> playerList = [];
    /// <summary>Looks for the players although the list is complete.</summary>
    public bool searchPlayersAtStart;
    public bool ignoreCheckEmptyCharactersOnStartEnabled;

    [RunTime] public playerInfo currentPlayeraInfoActive;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (configureLocalMultiplayerCharactersOnAwake) (currentNumberOfPlayers, cameraStateNameToUse) = (numberOfPlayersOnAwake, cameraStateNameOnAwake);
        if (!ignoreCheckEmptyCharactersOnStartEnabled) checkPlayerElementsOnScene();
        if (searchPlayersAtStart) updatePlayersInfoOnTheLevel();
        if (configureLocalMultiplayerCharactersOnAwake) MakeLocalPlayers();
        currentPlayeraInfoActive = Main;
    }

    protected override void OnStart()
    {
        if (setCurrentCharacterToControlAndAIAtStart) StartRoutine(ChooseCharacterAtStart());
        if (spawnOnlinePlayersOnStart) StartRoutine(SpawnPlayersSoon());
    }

    playerInfo Main => playerList.Count > 0 ? playerList[0] : null;

    public SceneObject getMainPlayerGameObject() => Main?.playerControllerGameObject;
    public Transform getMainPlayerTransform() => getMainPlayerGameObject()?.Transform;
    public playerController getMainPlayerController() => Main?.playerControllerManager;
    public playerCamera getMainPlayerCamera() => Main?.playerCameraManager;
    public Camera getMainPlayerCameraComponent() => getMainPlayerCamera()?.getMainCamera();
    public Transform getMainPlayerCameraTransform() => getMainPlayerCameraComponent()?.Transform;

    public int getPlayerListCount() => playerList.Count;
    public bool isCharacterInList(SceneObject characterToSearch) => playerList.Exists(p => p.playerControllerGameObject == characterToSearch);
    public menuPause getPauseManagerFromPlayerByIndex(int index) => index >= 0 && index < playerList.Count ? playerList[index].pauseManager : null;
    public bool anyCharacterDead() => playerList.Exists(p => p.playerControllerManager != null && p.playerControllerManager.isDead);

    public bool checkNotNullPlayerElements() => playerList.Count == 0 || playerList.Exists(p => p.playerControllerGameObject == null);

    public void checkPlayerElementsOnScene()
    {
        if (checkNotNullPlayerElements()) updatePlayersInfoOnTheLevel();
    }

    /// <summary>Lists the scene's player characters anew.</summary>
    public void updatePlayersInfoOnTheLevel()
    {
        playerList.Clear();
        // his copies may stand before the first player
        foreach (var character in Scenes.FindAll<playerController>()
            .OrderByDescending(one => mainCharacter != null && one.Transform.IsBelow(mainCharacter.Transform)))
            if (character.IsPlayed) addPlayerToList(character.SceneObject, playerList.Count);
    }

    public void addPlayerToList(SceneObject newPlayerGameObject, int playerIndex)
    {
        if (newPlayerGameObject is null) return;

        if (newPlayerGameObject.Get<playerComponentsManager>() is not { } hub)
        {
            Log.Warning($"WARNING: The player character {newPlayerGameObject.Name} has no hub for its parts, so it can't be played");
            return;
        }

        playerInfo player = new()
        {
            Name = $"Player {playerIndex + 1}",
            playerControllerGameObject = newPlayerGameObject,
            playerCameraGameObject = hub.mainPlayerController.playerCameraGameObject,
            playerControllerManager = hub.mainPlayerController,
            playerCameraManager = hub.mainPlayerCamera,
            playerInput = hub.mainPlayerInputManager,
            pauseManager = hub.mainPauseManager,
            mainPlayerComponentsManager = hub,
            mainFriendListManager = hub.mainFriendListManager,
            mainSwitchCompanionSystem = hub.mainSwitchCompanionSystem,
            mainSaveGameSystem = hub.mainSaveGameSystem,
        };
        player.playerControllerManager.playerID = playerIndex + 1;
        if (player.pauseManager?.Transform.Parent is { } parent)
        {
            player.playerParentGameObject = parent.SceneObject;
            parent.Name = player.Name;
        }
        playerList.Add(player);
    }

    /// <summary>Pauses or resumes every player who isn't in that state already.</summary>
    public void setCharactersManagerPauseState(bool state)
    {
        foreach (var player in playerList)
            if (!player.useByAI && player.pauseManager != null && player.pauseManager.gamePaused != state) player.pauseManager.setMenuPausedState(state);
    }

    /// <summary>Lets the players' cameras go of a target that has just died.</summary>
    public void checkIfPlayerIsLookingAtDeadTarget(Transform deadTarget, Transform placeToShoot)
    {
        foreach (var player in playerList)
        {
            var camera = player.playerCameraManager;
            if (camera == null || !camera.isPlayerLookingAtTarget()) continue;

            var target = camera.getCurrentTargetToLook();
            if (target != deadTarget && target != placeToShoot && !applyDamage.checkIfWeakSpotListContainsTransform(deadTarget?.SceneObject, target)) continue;

            camera.checkIfPlayerIsLookingAtDeadTarget(false);
            camera.checkEventOnLockOnEnd();
        }
    }

    /// <summary>Shows a player the hints for the device that was used last.</summary>
    public static void checkPanelsActiveOnGamepadOrKeyboard(bool checkKeyboard, int playerID)
    {
        var player = Instance?.playerList.Find(p => p.playerControllerManager != null && p.playerControllerManager.playerID == playerID);
        player?.playerInput?.checkPanelsActiveOnGamepadOrKeyboard(checkKeyboard);
    }

    /// <summary>A player character with those of its parts that the scene asks for.</summary>
    public class playerInfo
    {
        public string Name;
        /// <summary>What holds all that belongs to the character.</summary>
        public SceneObject playerParentGameObject;
        public SceneObject playerControllerGameObject;
        public SceneObject playerCameraGameObject;
        public playerController playerControllerManager;
        public playerCamera playerCameraManager;
        public playerInputManager playerInput;
        public menuPause pauseManager;
        public playerComponentsManager mainPlayerComponentsManager;
        public friendListManager mainFriendListManager;
        public switchCompanionSystem mainSwitchCompanionSystem;
        public saveGameSystem mainSaveGameSystem;
        /// <summary>Goes along on its own while the player controls another.</summary>
        public bool useByAI;
        public EventList eventToSetCharacterAsAI = new();
        public EventList eventToSetCharacterAsPlayer = new();
        public bool followMainPlayerOnSwitchCompanion = true;
    }
}
