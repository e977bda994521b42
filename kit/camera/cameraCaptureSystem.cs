namespace Qorvel;

/// <summary>Takes pictures through the player's camera and shows them in a gallery.</summary>
public class cameraCaptureSystem : Behaviour
{
    public void takeCapture(Camera currentCamera) { }
}
