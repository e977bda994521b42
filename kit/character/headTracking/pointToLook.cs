namespace Qorvel;

/// <summary>Where the camera and the orders to AI characters aim at when they aim at this object.</summary>
public class pointToLook : Behaviour
{
    public bool pointToLookEnabled = true;
    public Transform pointToLookTransform;

    public Transform getPointToLookTransform() => pointToLookTransform != null ? pointToLookTransform : pointToLookTransform = Transform;
    public void setPointToLookEnabledState(bool state) => pointToLookEnabled = state;
    public bool isPointToLookEnabled() => pointToLookEnabled;
}
