namespace Qorvel;

/// <summary>The one seat of a creature or a simple vehicle.</summary>
public class QorvelSimpleRiderSystem : mainRiderSystem
{
    public float vehicleRadius;
    public bool isBeingDriven;

    public SceneObject getCurrentDriver() => null;
    public bool isVehicleFull() => false;
    public void setPlayerToStartGameOnThisVehicle(SceneObject newPlayer) { }
}
