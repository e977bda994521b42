namespace Qorvel.Player;

/// <summary>Tells the scene's list of players about one who was made while the game runs.</summary>
public class AddPlayerSpawned : Behaviour
{
    playerCharactersManager _playerCharactersManager;

    protected override void OnStart()
    {
        _playerCharactersManager = Scenes.Find<playerCharactersManager>();
        AddNewPlayerSpawned(SceneObject);
    }

    /// <param name="newPlayer">This object for null.</param>
    public void AddNewPlayerSpawned(SceneObject newPlayer) => _playerCharactersManager?.addNewPlayerSpawned(newPlayer ?? SceneObject);
}
