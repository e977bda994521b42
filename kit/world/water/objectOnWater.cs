/*
 * Lets callers push, turn or change the density of a thing without knowing its kind; the defaults
 * ignore changes, say it isn't on water and give a density of -1, and FloatingObject overrides
 * them.
 */
namespace Qorvel;

/// <summary>Whatever water, or a boat's controller, can push.</summary>
public class objectOnWater : Behaviour
{
    public virtual void updateExternalForces(Vector3 newValues, bool externalForcesActiveValue) { }
    public virtual bool isObjectOnWaterActive() => false;
    /// <param name="rotationAmount">Degrees.</param>
    public virtual void updateExternalRotationForces(float rotationAmount, Vector3 rotationAxis, Vector3 externalRotationForcePointValue) { }
    public virtual float getDensity() => -1;
    public virtual void setNewDensity(float newValue) { }
    public virtual void addOrRemoveDensity(float newValue) { }
    public virtual void setOriginalDensity() { }
}
