namespace Qorvel;

/// <summary>The camera that follows a vehicle.</summary>
public class vehicleCameraController : cameraControllerManager
{
    public bool cameraPaused;
}
