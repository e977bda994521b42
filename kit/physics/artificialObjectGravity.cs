namespace Qorvel;

/// <summary>A gravity of its own for a thing.</summary>
public class artificialObjectGravity : Behaviour
{
    public bool active = true;

    public void setActiveState(bool state) => active = state;
    /// <summary>Falls in this direction, and from then on towards whatever it hits.</summary>
    public void enableGravity(int layerMask, PhysicsMaterial highFrictionMaterial, Vector3 normalDirection) { }
    /// <summary>Falls in this direction instead of down.</summary>
    public void setCurrentGravity(Vector3 normalDirection) { }
    public void setZeroGravityActiveState(bool state) { }
    public void setGravityForceValue(bool setRegularGravity, float newGravityForce) { }
    /// <summary>Falls towards a point instead of down.</summary>
    public void setUseCenterPointActiveState(bool state, Transform newCenterPoint) { }
}
