namespace Qorvel;

/// <summary>The one seat of a creature or a simple vehicle.</summary>
public class QorvelSimpleRiderSystem : mainRiderSystem
{
    public bool isBeingDriven;

    public SceneObject getCurrentDriver() => null;
    public void setPlayerToStartGameOnThisVehicle(SceneObject newPlayer) { }
}
