namespace Qorvel;

/// <summary>Finds parts of the HUD by name.</summary>
public class showGameInfoHud : Behaviour
{
    public SceneObject getHudElementParent(string mainPanelName) => null;
}
