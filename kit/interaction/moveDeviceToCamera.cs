namespace Qorvel;

/// <summary>Brings a thing to its user's camera instead of the camera to it.</summary>
public class moveDeviceToCamera : Behaviour
{
    public void setCurrentPlayer(SceneObject player) { }
    public void moveCamera(bool state) { }
}
