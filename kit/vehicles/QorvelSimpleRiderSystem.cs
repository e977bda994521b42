namespace Qorvel;

/// <summary>The one seat of a creature or a simple vehicle.</summary>
public class QorvelSimpleRiderSystem : mainRiderSystem
{
    public void setPlayerToStartGameOnThisVehicle(SceneObject newPlayer) { }
}
