namespace Qorvel;

/// <summary>A vehicle as others see it: its health, its driver and its parts.</summary>
public class vehicleHUDManager : healthManagement
{
    public IKDrivingSystem IKDrivingManager;
    public vehicleCameraController vehicleCameraManager;
    /// <summary>Metres above the vehicle at which a player reappears.</summary>
    public float vehicleRadius;
    public bool isBeingDriven;
    public bool destroyed;

    public SceneObject getCurrentDriver() => null;
}
