namespace Qorvel;

/// <summary>What the driver sees of all this.</summary>
public partial class vehicleHUDManager
{
    public bool disablePlayerHUDEnabled = true;
    public bool showVehicleHUD = true, showVehicleSpeed = true;

    [RunTime] public playerHUDManager currentVehicleHUDInfo;

    public void getHUDBars(playerHUDManager newPlayerHUDManager, playerHUDManager.vehicleHUDElements hudElements, bool drivingState) { }
    public void getSpeed(float speed, float maxSpeed) { }
    public void setWeaponState(bool state) { }
    public void setWeaponName(string name, int ammoPerClip, int clipSize) { }
    /// <param name="remainAmmo">-1 for a weapon that never runs out.</param>
    public void useAmmo(int clipSize, int remainAmmo) { }
    /// <summary>Ammunition that was picked up for one of the vehicle's weapons.</summary>
    public void getAmmo(string ammoName, int amount)
    {
        if (weaponsManager is { weaponsEnabled: true }) weaponsManager.getAmmo(ammoName, amount);
    }
}
