namespace Qorvel;

/// <summary>A gravity of its own for a thing.</summary>
public class artificialObjectGravity : Behaviour
{
    public bool active;

    /// <summary>Falls in this direction instead of down.</summary>
    public void setCurrentGravity(Vector3 normalDirection) { }
    public void setZeroGravityActiveState(bool state) { }
    public void setGravityForceValue(bool setRegularGravity, float newGravityForce) { }
    /// <summary>Falls towards a point instead of down.</summary>
    public void setUseCenterPointActiveState(bool state, Transform newCenterPoint) { }
}
