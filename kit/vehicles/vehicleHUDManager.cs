namespace Qorvel;

/// <summary>A vehicle as others see it: its health, its driver and its parts.</summary>
public class vehicleHUDManager : healthManagement
{
    public IKDrivingSystem IKDrivingManager;
    public vehicleCameraController vehicleCameraManager;
    public vehicleController mainVehicleController;
    /// <summary>Metres above the vehicle at which a player reappears.</summary>
    public float vehicleRadius;
    public bool isBeingDriven;
    public bool destroyed;
    public SceneObject currentPassenger;

    public float maxFuelAmount, auxFuelAmount;
    public float maxBoostAmount, auxPowerAmount;

    public SceneObject getCurrentDriver() => null;
    /// <summary>The first one through which the vehicle can be hurt.</summary>
    public Collider getVehicleCollider() => null;
    public bool isVehicleFull() => false;
    public SoundSource getAudioSourceElement(string name) => null;
    public float getEnergyAmountToLimit() => 0;
    public void addAuxEnergyAmount(float amount) { }
    public float getFuelAmountToLimit() => 0;
    public void addAuxFuelAmount(float amount) { }
    public void setVehicleInteractionTriggerState(bool state) { }
    public void ejectFromVehicle() { }
    public void disableUnlockedCursor() { }
    public void activateSelfDestructionOnVehicleExternally(float newSelfDestructDelayTime) { }
    public void setNewVehicleGravityForce(float value) { }
    public void setOriginalGravityForce() { }
    public void setReducedVehicleSpeed(float reducedVehicleSpeedMultiplier) { }
}
