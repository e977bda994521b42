namespace HollowHunt;

/// <summary>Everything that shoots.</summary>
public static class Firearms
{
    public static readonly Firearm Pistol = new(HollowHunt.Pistol.Thing, Holds.Pistol, gun =>
    {
        (gun.clipSize, gun.remainAmmo, gun.ammoName, gun.numberKey) = (15, 60, "Pistol Ammo", 1);
        (gun.projectileDamage, gun.impactForceApplied, gun.forceMode) = (22, 2.5f, ForceMode.Impulse);
        (gun.useProjectileSpread, gun.thirdPersonSpreadAmountAiming, gun.thirdPersonSpreadAmountNoAiming) = (true, .35f, 2);
        (gun.firstPersonSpreadAmountAiming, gun.firstPersonSpreadAmountNoAiming) = (.25f, 1.4f);
        gun.reloadTimeThirdPerson = gun.reloadTimeFirstPerson = 1.6f;
    });
}
