namespace Qorvel;

/// <remarks>From the key to the projectile.</remarks>
public partial class otherPowers
{
    public float generalAttackDamageMultiplier = 1;
    /// <summary>What aims and shots can meet.</summary>
    public int layerToDamage;
    public int targetForScorchLayer;
    public bool projectilesPoolEnabled = true;
    public int maxAmountOfPoolElementsOnWeapon = 30;

    [RunTime] public bool shooting, shootingBurst;
    [RunTime] public float lastTimeFired;
    /// <summary>Since somebody last began to count.</summary>
    [RunTime] public int lastAmountOfFiredProjectiles;

    public void inputHoldOrReleaseShootPower(bool holding) { }
    public void inputHoldShootPower() { }
    public void inputActivateSecondaryAction() { }
    public void shootPower(bool state) { }
    public void shootPowerExternally() { }
    public void shootPowerExternally(string powerName) { }
    public void setLastTimeFired() { }
    public void resetLastShoot() { }
    public void setBurstModeState(bool state) { }
    public void setBurstAmount(int newBurstAmount) { }
    public void resetLastAmountOfFiredProjectiles() => lastAmountOfFiredProjectiles = 0;
    public int getLastAmountOfFiredProjectiles() => lastAmountOfFiredProjectiles;
}
