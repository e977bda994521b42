namespace Qorvel;

/// <summary>Leaves the ground and lands on another.</summary>
public partial class vehicleGravityControl
{
    public bool searchNewSurfaceOnHighFallSpeed = true, shakeCameraOnHighFallSpeed = true;
    public float minSpeedToShakeCamera = 10;

    [RunTime] public bool gravityControlEnabled, gravityPowerActive;

    public void activateGravityPower(Vector3 direction, Vector3 rightAxis) { }
    public void deactivateGravityPower() { }
    public void inputEnableOrDisableGravityControl(bool state) { }
    public void inputIncreasOrDecreaseGravitySpeed(bool state) { }
    public void changeGravityControlState(bool state) { }
    public void rotateVehicleToRaycastDirection(Vector3 raycastDirection) { }
    public void rotateVehicleToLandSurface(Vector3 hitNormal) { }
    public bool isGravityPowerActive() => gravityPowerActive;
    public bool isGravityControlEnabled() => gravityControlEnabled;
}
