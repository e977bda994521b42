namespace Qorvel;

/// <summary>A gravity of its own for a thing.</summary>
public class artificialObjectGravity : Behaviour
{
    public void setGravityForceValue(bool setRegularGravity, float newGravityForce) { }
    /// <summary>Falls towards a point instead of down.</summary>
    public void setUseCenterPointActiveState(bool state, Transform newCenterPoint) { }
}
