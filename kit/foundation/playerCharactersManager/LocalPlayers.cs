namespace Qorvel;

/// <summary>Several players at one screen.</summary>
public partial class playerCharactersManager
{
    public void updateCanvasValuesByPlayer(SceneObject playerControllerGameObject, SceneObject pauseManagerObject, SceneObject newCanvasPanel) { }
}
