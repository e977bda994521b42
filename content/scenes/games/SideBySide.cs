namespace HollowHunt;

/// <summary>Two players at one screen, in one ring: the left half belongs to keyboard, mouse and the second gamepad, the right one to the first.</summary>
public static class SideBySide
{
    public static readonly SceneRecipe Recipe = new("Side by side", Build);

    /// <summary>Metres from one corner to the other.</summary>
    const float Apart = 7;

    /// <summary>What both are known by.</summary>
    static readonly Color[] coats = [new(.62f, .44f, .2f), new(.1f, .5f, .72f)];

    static IEnumerable<SceneObject> Build()
    {
        var can = Capability.With(new CloseCombat { HasNoGun = true }, new Carrying(), new Photography(), new SlowMotion(), new CommandLine());
        playerCharactersManager players = new()
        {
            configureLocalMultiplayerCharactersOnAwake = true, numberOfPlayersOnAwake = 2, cameraStateNameOnAwake = "Halves",
            extraPlayerPrefab = PlayerTemplate.Make(fromBehind: true, capabilities: can), newPlayerPositionOffset = new(0, 0, Apart),
            splitReferenceResolution = new(1200, 1080),
            cameraStatesList =
            [
                new() { Name = "Halves", numberfOfPlayers = 2, cameraInfoList = [new() { newW = .5f, newH = 1 }, new() { newX = .5f, newW = .5f, newH = 1 }] }
            ],
        };
        var task = ApartTogether.Task("Knock each other down. Who is down gets up again.");
        // below what the right one is told in his corner
        task.Transform.Find("Ground").SceneObject.Get<Pane>().AnchoredPosition = new(0, -190);
        task.Add(new FadesOut { after = 7, seconds = 1.5f });
        return
        [
            .. Marquee.Build(new(0, 0, Apart / 2)), .. Duel.Around(can), new("Players") { players, new Corners { players = players } },
            task, WhoPlaysWhat.Make(coats),
        ];
    }

    /// <summary>One has the keyboard, the other the gamepad, and each looks at the other.</summary>
    sealed class Corners : Behaviour
    {
        public playerCharactersManager players;

        protected override void OnStart()
        {
            players.giveKeyboard("Player 1");
            foreach (var player in players.playerList)
            {
                Yard.Revive(player.playerControllerGameObject);
                // he gets up by himself, and "Begin anew" would be for both
                player.pauseManager.activateDeathMenuWhenPlayeDies = false;
                // nobody waits while the other one takes pictures
                player.mainPlayerComponentsManager.mainPhotoModeSystem.setCustomTimeScale = false;
            }
            var other = players.playerList[1];
            // one knows which of them one is
            other.playerControllerGameObject.GetBelow<SkinnedMeshRenderer>()?.Meshes = Survivor.Friend.Meshes;
            foreach (var part in (SceneObject[])[other.playerControllerGameObject, other.playerCameraGameObject])
                part.Transform.Rotation = Quaternion.Euler(0, 180, 0);
        }
    }
}
