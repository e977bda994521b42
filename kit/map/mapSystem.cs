namespace Qorvel;

/// <summary>A player's map, minimap and compass.</summary>
public class mapSystem : Behaviour
{
    public bool mapEnabled;
    /// <summary>Whom it follows.</summary>
    public SceneObject player;

    public void checkElementsOnAwake() { }
    public void checkMapSystemAddedOnMapCreator() { }
    public void enableOrDisableMiniMap(bool state) { }
    public void setCompassEnabledStateAndUpdateState(bool state) { }
}
