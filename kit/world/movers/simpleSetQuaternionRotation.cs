namespace Qorvel;

/// <summary>Sets its object upright.</summary>
public class simpleSetQuaternionRotation : Behaviour
{
    public void resetRotation() => Transform.Rotation = Quaternion.Identity;
}
