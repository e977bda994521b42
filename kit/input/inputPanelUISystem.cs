namespace Qorvel;

/// <summary>The scene's hints about keys, which a player's panels take over.</summary>
public class inputPanelUISystem : Behaviour
{
    public playerInputPanelSystem mainPlayerInputPanelSystem;
    public SceneObject inputPanelGameObject;
    public SceneObject screenActionParent;
    public List<playerInputPanelSystem.screenActionInfo> screenActionInfoList = [];

    public void setInputPanelGameObjectActiveState(bool state)
    {
        inputPanelGameObject?.Active = state;
    }

    /// <summary>Ties both to each other; without a player's panels it looks for some.</summary>
    public void searchPlayerInputPanelSystem(playerInputPanelSystem newPlayerInputPanelSystem)
    {
        mainPlayerInputPanelSystem = newPlayerInputPanelSystem ?? Scenes.Find<playerInputPanelSystem>();
        if (mainPlayerInputPanelSystem != null) mainPlayerInputPanelSystem.setInputPanelUISystem(this);
    }

    public void setMainPlayerInputPanelSystem(playerInputPanelSystem newPlayerInputPanelSystem) => mainPlayerInputPanelSystem = newPlayerInputPanelSystem;
}
