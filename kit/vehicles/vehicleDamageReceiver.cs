namespace Qorvel;

/// <summary>A part of a vehicle that can be hit.</summary>
public class vehicleDamageReceiver : healthManagement
{
    public float damageMultiplier = 1;
    public SceneObject vehicle;
    public vehicleHUDManager hudManager;

    public override vehicleHUDManager getVehicleHUDManagerWithHealthManagement() => hudManager;
    public override SceneObject getVehicleWithHealthManagement() => vehicle;
    public override SceneObject getCharacterOrVehicleWithHealthManagement() => vehicle;
    public void ignoreCollisionWithSolidVehicleColliderList(Collider newCollider, bool state) => hudManager?.ignoreCollisionWithSolidVehicleColliderList(newCollider, state);
}
