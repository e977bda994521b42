namespace Qorvel;

/// <summary>Several players at one screen.</summary>
public partial class playerCharactersManager
{
    /// <summary>Adds a player who was made while the game runs. The main player stays who he is.</summary>
    public void addNewPlayerSpawned(SceneObject newPlayer)
    {
        if (newPlayer.GetBelow<playerController>() is not { } controller || isCharacterInList(controller.SceneObject)) return;

        addPlayerToList(controller.SceneObject, playerList.Count);
        newPlayer.Name = $"Player {playerList.Count}";
        newPlayer.Transform.SetParent(Transform);
        currentPlayeraInfoActive = Main;
    }

    public void updateCanvasValuesByPlayer(SceneObject playerControllerGameObject, SceneObject pauseManagerObject, SceneObject newCanvasPanel) { }
}
