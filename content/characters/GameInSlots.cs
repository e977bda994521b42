namespace HollowHunt;

/// <summary>A scene's game, which goes on from a slot if its player can save.</summary>
public static class GameInSlots
{
    public const int Slots = 4;

    /// <param name="isHunted">The hunt keeps to one frame rate.</param>
    public static SceneObject Of(SceneObject player, string place, bool isHunted = false)
    {
        var character = player.GetBelow<playerComponentsManager>();
        playerCharactersManager players = new() { searchPlayersAtStart = true };
        gameManager game = new()
        {
            limitFps = isHunted, saveInputFileName = "Yard Input File", defaultInputSaveFileName = "Default Yard Input File"
        };
        if (character.mainSaveGameSystem != null)
        {
            game.loadEnabled = true;
            game.slotBySaveStation = Slots;
            game.chapterInfo = place;
            game.layer = GameLayers.Ground;
            (game.charactersManager, game.currentPlayerCamera) = (players, character.mainPlayerCamera);
            (game.mainPlayerGameObject, game.mainPlayerCameraGameObject) = (character.SceneObject, character.mainPlayerController.playerCameraGameObject);
        }
        return new("Game") { players, game };
    }
}
