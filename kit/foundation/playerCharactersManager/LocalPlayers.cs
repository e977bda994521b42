namespace Qorvel;

/// <summary>Several players at one screen: who they are, where they begin and which devices are theirs.</summary>
public partial class playerCharactersManager
{
    /// <summary>Makes the players when the scene begins.</summary>
    public bool configureLocalMultiplayerCharactersOnAwake;
    public int numberOfPlayersOnAwake;
    public string cameraStateNameOnAwake;

    public int currentNumberOfPlayers = 1;
    /// <summary>The first player with all that belongs to him. The others are copies of him, or of the template below when nobody is there.</summary>
    public SceneObject mainCharacter;
    public SceneObject extraPlayerPrefab;
    public Transform initialMultiplayerSpawnPosition;
    /// <summary>From one player to the next.</summary>
    public Vector3 newPlayerPositionOffset;

    /// <summary>Come shortly after the start, each at the place with his number, or at the last one.</summary>
    public bool spawnOnlinePlayersOnStart;
    public int numberOfOnlinePlayersToSpawnOnStart;
    public SceneObject onlinePlayerPrefab;
    public bool useTransformPositionListToSpawnOnlinePlayer;
    public List<Transform> transformPositionListToSpawnOnlinePlayer = [];

    [RunTime] public List<SceneObject> extraCharacterList = [];

    string withKeyboard;

    void MakeLocalPlayers()
    {
        if (mainCharacter != null) setNumberOfPlayers();
        else addExtraPlayerOnSceneForMultiplayer(currentNumberOfPlayers);
        SetUpLocalPlayers();
    }

    void SetUpLocalPlayers()
    {
        setCameraConfiguration();
        updateHUD();
        setPlayerID();
        assignMapSystem();
    }

    /// <summary>Copies the first player, or removes copies, until there are as many as there should be.</summary>
    public void setNumberOfPlayers()
    {
        int missing = currentNumberOfPlayers - 1 - extraCharacterList.Count;
        bool hadOthers = extraCharacterList.Count > 0;
        if (missing < 1) Log.Info($"{-missing}");
        for (; missing < 0 && extraCharacterList.Count > 0; missing++)
        {
            extraCharacterList[^1]?.DestroyNow();
            extraCharacterList.RemoveAt(extraCharacterList.Count - 1);
        }
        for (; missing > 0; missing--) extraCharacterList.Add(AddPlayer(mainCharacter, mainCharacter.Transform, extraCharacterList.Count + 2));

        updatePlayersInfoOnTheLevel();
        if (hadOthers && playerList is [{ playerInput: { } alone }])
        {
            alone.useOnlyKeyboard = false;
            setPlayerID();
        }
        if (Main is { } first) StandInRow(playerList.Skip(1), first.playerControllerGameObject.Transform.Position + newPlayerPositionOffset, null);
        Log.Info($"Players configured: {playerList.Count}");
    }

    public void addExtraPlayerOnSceneForMultiplayer(int numberOfExtraPlayers)
    {
        if (extraPlayerPrefab == null) return;

        int before = playerList.Count;
        for (int i = 1; i <= numberOfExtraPlayers; i++)
        {
            var player = AddPlayer(extraPlayerPrefab, null, before + i);
            if (mainCharacter == null) mainCharacter = player;
        }
        updatePlayersInfoOnTheLevel();
        var start = initialMultiplayerSpawnPosition;
        StandInRow(playerList, start == null ? default : start.Position, start == null ? default : start.Angles);
    }

    SceneObject AddPlayer(SceneObject template, Transform at, int number)
    {
        var player = at == null ? template.Clone(default, Quaternion.Identity) : template.Clone(at.Position, at.Rotation);
        player.Name = $"Player {number}";
        player.Transform.SetParent(Transform);
        return player;
    }

    /// <param name="angles">As they stand for null.</param>
    void StandInRow(IEnumerable<playerInfo> players, Vector3 place, Vector3? angles)
    {
        foreach (var player in players)
        {
            player.playerControllerManager.setNewPlayerCharacterPositionAndRotation(place, angles ?? player.playerControllerGameObject.Transform.Angles);
            place += newPlayerPositionOffset;
        }
    }

    /// <summary>Adds a player who was made while the game runs. The main player stays who he is.</summary>
    public void addNewPlayerSpawned(SceneObject newPlayer)
    {
        if (!AddToList(newPlayer)) return;

        newPlayer.Name = $"Player {playerList.Count}";
        currentNumberOfPlayers = playerList.Count;
        SetUpLocalPlayers();
    }

    public void spawnPlayerOnSceneForMultiplayer()
    {
        if (onlinePlayerPrefab != null) addSpawnedPlayerOnSceneForMultiplayer(onlinePlayerPrefab.Clone(default, Quaternion.Identity));
    }

    public void addSpawnedPlayerOnSceneForMultiplayer(SceneObject newCharacter)
    {
        Log.Info("SPAWN PLAYER");
        if (useTransformPositionListToSpawnOnlinePlayer && transformPositionListToSpawnOnlinePlayer.Count > 0
            && newCharacter.Get<Qorvel_PlayerPrefabSpawner>() is { } spawner)
        {
            var place = transformPositionListToSpawnOnlinePlayer[Math.Min(playerList.Count, transformPositionListToSpawnOnlinePlayer.Count - 1)];
            spawner.setPositionToSpawn(place.Position);
            spawner.setRotationToSpawn(place.Angles);
        }
        AddToList(newCharacter);
    }

    bool AddToList(SceneObject newPlayer)
    {
        if (newPlayer is null) return false;

        if (mainCharacter == null) mainCharacter = newPlayer;
        newPlayer.Transform.SetParent(Transform);
        if (newPlayer.GetBelow<playerController>() is not { } controller || isCharacterInList(controller.SceneObject)) return false;

        addPlayerToList(controller.SceneObject, playerList.Count);
        currentPlayeraInfoActive = Main;
        return true;
    }

    IEnumerator<Wait> SpawnPlayersSoon()
    {
        yield return Wait.Seconds(.2f);
        for (int i = 0; i < numberOfOnlinePlayersToSpawnOnStart; i++) spawnPlayerOnSceneForMultiplayer();
    }

    public void setNewPositionToPlayersOnScene(List<Transform> positionList)
    {
        foreach (var (player, place) in playerList.Zip(positionList))
            if (player.playerControllerGameObject != null && place != null) player.playerControllerGameObject.Transform.SetPose(place.Position, place.Rotation);
    }

    /// <summary>Numbers the players as their gamepads are; who uses only the keyboard takes none.</summary>
    public void setPlayerID()
    {
        int gamepads = 0, last = playerList.Count(static player => player.playerInput is { useOnlyKeyboard: false });
        bool isTaken = playerList.Exists(HasKeyboard);
        for (int i = 0; i < playerList.Count; i++)
        {
            var player = playerList[i];
            if (player.playerInput == null) continue;

            bool hasKeyboard = HasKeyboard(player), onlyKeyboard = player.playerInput.useOnlyKeyboard;
            if (!hasKeyboard) gamepads++;
            int number = hasKeyboard && !onlyKeyboard ? last : gamepads;
            player.playerInput.Seat = isTaken ? Seat.Of(i) : null;
            player.playerInput.LeavesKeyboard = isTaken && !hasKeyboard;
            player.playerControllerManager.playerID = number;
            player.playerInput.switchPlayerID(number);
            if (player.pauseManager is { } menus) Seat.Of(i).Deal(menus, onlyKeyboard ? 0 : number, hasKeyboard);
        }
        Log.Info("Player IDs configured");
    }

    /// <summary>Keyboard and mouse are his alone, and so is the gamepad that all others leave, if there are so many.</summary>
    public void giveKeyboard(string playerName)
    {
        withKeyboard = playerName;
        setPlayerID();
    }

    bool HasKeyboard(playerInfo player) => player.playerInput is { } keys && (keys.useOnlyKeyboard || player.Name == withKeyboard);

    public void toogleUseOnlyKeyboardGamepad(string playerName)
    {
        foreach (var player in playerList)
            if (player.Name == playerName) player.playerInput.useOnlyKeyboard = !player.playerInput.useOnlyKeyboard;
        setPlayerID();
    }

    void assignMapSystem()
    {
        foreach (var player in playerList)
            if (player.mainPlayerComponentsManager.mainMapSystem is { } map)
                Qorvel_Utils.Manager<mapCreator>()?.addNewPlayer(map, player.playerControllerGameObject, false);
        Log.Info("Map systems configured");
    }
}
