namespace Qorvel;

/// <summary>Each shot costs its owner something of himself. To be bound to what a weapon calls when it fires.</summary>
public class weaponAmmoUsingPlayerStat : Behaviour
{
    public playerStatsSystem mainPlayerStatsSystem;
    public string statToUseName = "";
    public float amountToUsePerShoot;

    public void useWeaponAmmo() => mainPlayerStatsSystem?.usePlayerStat(statToUseName, amountToUsePerShoot);
}
