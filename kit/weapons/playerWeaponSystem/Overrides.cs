namespace Qorvel;

/// <remarks>What attachments and abilities change, and how it was before.</remarks>
public partial class playerWeaponSystem
{
    [RunTime] public bool silencerActive;

    public void setAutomaticFireMode(bool state) { }
    public void setOriginalAutomaticFireMode() { }
    public void setFireRate(float newFireRate) { }
    public void setOriginalFireRate() { }
    public void setBurstModeState(bool state) { }
    public void setOriginalBurstMode() { }
    public void setBurstAmount(int newBurstAmount) { }
    public void setProjectileDamage(float newDamage) { }
    public void setProjectileDamageMultiplier(float multiplier) { }
    public void setOriginalProjectileDamage() { }
    public void setSpreadState(bool state) { }
    public void setOriginalSpreadState() { }
    public void setWeaponUseRayCastShoot(bool state) { }
    public void setOriginalWeaponUseRayCastShoot() { }
    public void setKillOneShotState(bool state) { }
    public void setExplosiveAmmoState(bool state) { }
    public void setOriginalExplosiveAmmoState() { }
    public void setDamageOverTimeAmmoState(bool state) { }
    public void setOriginalDamageOverTimeAmmoState() { }
    public void setRemoveDamageOverTimeAmmoState(bool state) { }
    public void setOriginalRemoveDamageOverTimeAmmoState() { }
    public void setSedateAmmoState(bool state) { }
    public void setOriginalSedateAmmoState() { }
    public void setPushCharacterState(bool state) { }
    public void setOriginalPushCharacterState() { }
    public void setProjectileWithAbilityState(bool state) { }
    public void setOriginalProjectileWithAbilityValue() { }
    public void setSliceObjectsDetectedState(bool state) { }
    public void setOriginalSliceObjectsDetected() { }
    public void setNewWeaponProjectile(SceneObject newProjectile) { }
    public void setOriginalWeaponProjectile() { }
    public void setInfiniteAmmoValue(bool state) { }
    public void setOriginalInfiniteAmmo() { }
    public void setMagazineSize(int magazineSize) { }
    public void setOriginalMagazineSize() { }
    public void setNewReloadTimeFirstPerson(float newReloadTime) { }
    public void setReducedVelocity(float multiplier) { }
    public void setNormalVelocity() { }
    public void setSilencerState(bool state) => silencerActive = state;
    public void setUsingSightState(bool state) => usingSight = state;
}
