namespace HollowHunt;

/// <summary>Two players at one screen: the left half belongs to keyboard and mouse, the right one to the first gamepad.</summary>
public static class SideBySide
{
    public static readonly SceneRecipe Recipe = new("Side by side", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        for (int i = 0; i < 5; i++) yield return Stage.Part("Pillar", Stage.Floor, new(-4 + i * 2, 1.2f, 7 + i % 2), new(.5f, 2.4f, .5f));

        Capability[] can = [new Photography(), new SlowMotion(), new CommandLine()];
        playerCharactersManager players = new()
        {
            configureLocalMultiplayerCharactersOnAwake = true, numberOfPlayersOnAwake = 2, cameraStateNameOnAwake = "Halves",
            extraPlayerPrefab = PlayerTemplate.Make(fromBehind: true, capabilities: can), newPlayerPositionOffset = new(2, 0, 0),
            splitReferenceResolution = new(1200, 1080),
            cameraStatesList =
            [
                new() { Name = "Halves", numberfOfPlayers = 2, cameraInfoList = [new() { newW = .5f, newH = 1 }, new() { newX = .5f, newW = .5f, newH = 1 }] }
            ],
        };
        yield return new("Players") { players, new KeyboardAlone { players = players } };
    }

    sealed class KeyboardAlone : Behaviour
    {
        public playerCharactersManager players;

        protected override void OnStart() => players.toogleUseOnlyKeyboardGamepad("Player 1");
    }
}
