namespace HollowHunt;

/// <summary>Shows two players in one view of the place, which divides while they are far from each other.</summary>
/// <remarks>One has the keyboard and the second gamepad, the other the first.</remarks>
sealed class SharedPicture : Behaviour
{
    public playerCharactersManager players;
    public lockedCameraSystem views;
    public lockedCameraSystem.cameraAxis view;
    /// <summary>Tells who is who.</summary>
    public Func<Color, SceneObject> mark;

    /// <summary>Of who has the keyboard, and of who has the gamepad.</summary>
    public static readonly Color[] Marks = [Look.Flame, new(.4f, .66f, .86f)];

    /// <summary>On a line they couldn't get past each other.</summary>
    public bool passes;

    /// <summary>Both players, each with a camera for the whole screen.</summary>
    public static playerCharactersManager Two(dynamicSplitScreenSystem division) => new()
    {
        configureLocalMultiplayerCharactersOnAwake = true, numberOfPlayersOnAwake = 2, cameraStateNameOnAwake = "Whole",
        extraPlayerPrefab = PlayerTemplate.Make(fromBehind: true), newPlayerPositionOffset = new(1.6f, 0, 0), splitReferenceResolution = new(1920, 1080),
        cameraStatesList = [new() { Name = "Whole", numberfOfPlayers = 2, cameraInfoList = [new() { newW = 1, newH = 1 }, new() { newW = 1, newH = 1 }] }],
        mainDynamicSplitScreenSystem = division,
    };

    public static void ShowOnWholeScreen(playerCharactersManager.playerInfo player)
    {
        foreach (var canvas in player.pauseManager.canvasInfoList) canvas.mainCanvas?.Space = CanvasSpace.Screen;
        player.pauseManager.Get<PauseMenu>().sharesScreen = true;
    }

    protected override void OnStart()
    {
        players.giveKeyboard("Player 1");
        StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Frame;
            foreach (var player in players.playerList)
            {
                views.getPlayerGameObject(player.playerControllerGameObject);
                views.setCameraTransform(view.cameraPosition.SceneObject);
                // as high for two as for one, so that nothing jumps when the picture divides
                player.playerCameraManager.multipleTargetsHeightMultiplier = 0;
                // the second camera rests while both are in one picture
                ShowOnWholeScreen(player);
                player.playerControllerGameObject.Add(mark(Marks[player == players.playerList[0] ? 0 : 1]));
            }
            if (passes && players.playerList is [var one, var other])
                Physics.Ignore(one.playerControllerGameObject.Get<playerController>().mainCollider,
                    other.playerControllerGameObject.Get<playerController>().mainCollider);
            players.enableOrDisableSingleCameraState(true);
            players.enableOrDisableDynamicSplitCameraState(true);
        }
    }
}
