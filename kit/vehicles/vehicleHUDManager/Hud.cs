/*
 * Connects the vehicle's values to the panel of whoever drives it. getHUDBars has to come first:
 * it takes over the sliders and labels, fills them and shows the parts that this vehicle needs.
 * After that the update methods write single values as they change. When the driver leaves, the
 * sliders and labels are dropped, and later updates quietly come to nothing because the writers
 * check for null.
 */
namespace Qorvel;

/// <summary>What the driver sees of all this.</summary>
public partial class vehicleHUDManager
{
    public bool disablePlayerHUDEnabled = true;
    public bool showVehicleHUD = true, showVehicleSpeed = true;
    /// <summary>What the unit is in which the vehicle counts its speed; drivers read kilometres.</summary>
    public float kilometresAnHour = 1;

    [RunTime] public playerHUDManager currentVehicleHUDInfo;
    /// <summary>
    /// Unlike the sliders and labels, this keeps pointing at the last panel after the driver has
    /// left.
    /// </summary>
    [RunTime] public playerHUDManager.vehicleHUDElements currentHUDElements;

    Slider vehicleHealth, vehicleBoost, vehicleFuel, vehicleAmmo;
    Label ammoAmountText, weaponNameText, currentSpeed;
    (int, float) shownSpeed;

    public bool showVehicleHUDActive() => showVehicleHUD;
    public bool isDisablePlayerHUDEnabled() => disablePlayerHUDEnabled;
    public playerHUDManager getCurrentVehicleHUDInfo() => currentVehicleHUDInfo;
    public playerHUDManager.vehicleHUDElements getCurrentHUDElements() => currentHUDElements;

    /// <summary>Fills the panel of whoever takes the wheel or leaves it.</summary>
    public void getHUDBars(playerHUDManager newPlayerHUDManager, playerHUDManager.vehicleHUDElements hudElements, bool drivingState)
    {
        (currentVehicleHUDInfo, currentHUDElements) = (newPlayerHUDManager, hudElements);
        vehicleHealth = hudElements.vehicleHealth;
        vehicleBoost = hudElements.vehicleBoost;
        vehicleFuel = hudElements.vehicleFuel;
        vehicleAmmo = hudElements.vehicleAmmo;
        (ammoAmountText, weaponNameText) = (hudElements.ammoInfo, hudElements.weaponName);
        currentSpeed = hudElements.currentSpeed;
        // Forgets what the last panel showed, or an unchanged speed would not be written to the
        // new one.
        shownSpeed = default;

        Fill(vehicleHealth, healthAmount, maxHealthAmount);
        Fill(vehicleBoost, boostAmount, maxBoostAmount);
        bool armed = weaponsManager is { weaponsEnabled: true };
        // A wreck's weapons are left alone, though the ammunition display still follows whether
        // the vehicle is armed.
        if (armed && !destroyed) weaponsManager.changeWeaponState(drivingState);
        hudElements.ammoContent?.Active = armed;
        hudElements.vehicleCursor?.Active = armed;
        hudElements.healthContent?.Active = !invincible;
        // A gauge is hidden where its value can't run down: here with fuel unused or infinite, and
        // likewise for energy and for an invincible vehicle's health.
        hudElements.fuelContent?.Active = vehicleUseFuel && !infiniteFuel;
        Fill(vehicleFuel, fuelAmount, maxFuelAmount);
        hudElements.energyContent?.Active = vehicleUseBoost && !infiniteBoost;
        hudElements.speedContent?.Active = showVehicleSpeed;
        // from now on another vehicle may fill it
        if (!drivingState)
        {
            // This comes last, so the panel is filled once more on leaving before the vehicle lets
            // go of it.
            vehicleHealth = vehicleBoost = vehicleFuel = vehicleAmmo = null;
            ammoAmountText = weaponNameText = currentSpeed = null;
        }
    }

    public void getSpeed(float speed, float maxSpeed)
    {
        (speed, maxSpeed) = (speed * kilometresAnHour, MathF.Round(maxSpeed * kilometresAnHour));
        // a new text only when it reads differently
        if (currentSpeed == null || shownSpeed == ((int)MathF.Round(speed), maxSpeed)) return;

        // With kilometresAnHour at 3.6, a speed of 10 and a limit of 50 read "36 / 180". A speed
        // of 10.1 gives 36.36, which rounds to 36 again, so the text isn't rebuilt.
        shownSpeed = ((int)MathF.Round(speed), maxSpeed);
        currentSpeed.Text = $"{shownSpeed.Item1} / {maxSpeed}";
    }

    public void updateHealthSlider(float value) => Set(vehicleHealth, value);
    public void updateEnergySlider(float value) => Set(vehicleBoost, value);
    public void updateFuelSlider(float value) => Set(vehicleFuel, value);

    public void setWeaponState(bool state)
    {
        if (weaponsManager is not { weaponsEnabled: true }) return;

        if (!destroyed) weaponsManager.changeWeaponState(state);
        // Without an ammunition display the method ends here, and the cursor is left as it is too.
        if (currentHUDElements is not { ammoContent: not null } panel) return;

        panel.ammoContent?.Active = state;
        panel.vehicleCursor?.Active = state;
    }

    public void setWeaponName(string name, int ammoPerClip, int clipSize)
    {
        if (weaponNameText != null) weaponNameText.Text = name;
        // clipSize is what the bar shows and ammoPerClip is its upper end; useAmmo later changes
        // just the first.
        Fill(vehicleAmmo, clipSize, ammoPerClip);
    }

    /// <param name="remainAmmo">-1 for a weapon that never runs out.</param>
    public void useAmmo(int clipSize, int remainAmmo)
    {
        if (ammoAmountText != null) ammoAmountText.Text = remainAmmo == -1 ? $"{clipSize}/Inf" : $"{clipSize}/{remainAmmo}";
        Set(vehicleAmmo, clipSize);
    }

    /// <summary>Ammunition that was picked up for one of the vehicle's weapons.</summary>
    public void getAmmo(string ammoName, int amount)
    {
        if (weaponsManager is { weaponsEnabled: true }) weaponsManager.getAmmo(ammoName, amount);
    }

    static void Fill(Slider bar, float value, float most)
    {
        if (bar == null) return;

        bar.Most = most;
        bar.Value = value;
    }

    static void Set(Slider bar, float value)
    {
        if (bar != null) bar.Value = value;
    }
}
