namespace Qorvel;

/// <summary>What becomes of those on board when the vehicle ends.</summary>
public partial class IKDrivingSystem
{
    /// <summary>Otherwise they die with it.</summary>
    public bool ejectPlayerWhenDestroyed;
    public float ejectingPlayerForce;
    public bool forcePassengersToGetOffOnExternalDestroy;
    public bool activateFreeFloatingModeOnEjectEnabled;

    public bool useExplosionForceWhenDestroyed;
    public float explosionRadius, explosionForce, explosionDamage;
    public float explosionForceToVehiclesMultiplier = .2f;
    public bool applyExplosionForceToVehicles = true, pushCharactersOnExplosion = true;
    public bool killObjectsInRadius;
    public ForceMode forceMode;

    [RunTime] public bool vehicleDestroyed;
    [RunTime] public bool forcingPassengersToGetOffOnVehicleDestroyedActive;

    public override void setEjectPlayerWhenDestroyedState(bool state) => ejectPlayerWhenDestroyed = state;
    public void setActivateFreeFloatingModeOnEjectEnabledState(bool state) => activateFreeFloatingModeOnEjectEnabled = state;
    public bool isForcingPassengersToGetOffOnVehicleDestroyedActive() => forcingPassengersToGetOffOnVehicleDestroyedActive;
    public void ejectVehiclePassengersOnSelfDestruct(float force) { }
    public void disableVehicle() { }
    public void destroyVehicle() { }
    public void fixDestroyedVehicle() => vehicleDestroyed = false;
}
