namespace Qorvel;

/// <summary>Boosts, hits and shots shake the driver's view.</summary>
public partial class vehicleCameraController
{
    public shakeSettingsInfo shakeSettings = new();
    public vehicleCameraShake shakingManager;

    [RunTime] public bool checkCameraShakeActive;

    /// <summary>Boosts and shakes count while a driver is on.</summary>
    public void setCheckCameraShakeActiveState(bool state)
    {
        checkCameraShakeActive = state;
        if (shakingManager != null) shakingManager.setVehicleActiveState(state);
        if (!state) (releaseCamera, pickCamera) = (false, true);
    }

    /// <summary>Whoever calls it looks whether hits shall shake at all.</summary>
    public void setDamageCameraShake()
    {
        if (isFirstPerson ? shakeSettings.useDamageShakeInFirstPerson : shakeSettings.useDamageShakeInThirdPerson)
            setCameraExternalShake(isFirstPerson ? shakeSettings.firstPersonDamageShake : shakeSettings.thirdPersonDamageShake);
    }

    public void setCameraExternalShake(externalShakeInfo externalShake)
    {
        if (shakingManager != null) shakingManager.setExternalShakeState(externalShake);
    }

    /// <summary>How a vehicle's hits and shots shake the driver's view.</summary>
    public class shakeSettingsInfo : externalShakeInfoListElement
    {
        public bool useDamageShake;
    }
}
