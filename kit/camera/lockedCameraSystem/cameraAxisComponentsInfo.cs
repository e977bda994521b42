namespace Qorvel;

/// <summary>On the template of a view: which of its parts is what.</summary>
public class cameraAxisComponentsInfo : Behaviour
{
    public lockedCameraSystem.cameraAxis cameraAxisInfo = new();
}
