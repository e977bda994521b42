namespace Qorvel;

/// <summary>A shield that catches laser beams and sends them on.</summary>
public class playerShieldSystem : abilityInfo
{
    public void setLaser(SceneObject emitter, laserDevice.laserType kind) { }
    /// <summary>The beam meets it here.</summary>
    public void activateLaserForceField(Vector3 place) { }
    public void deactivateLaserForceField() { }
}
