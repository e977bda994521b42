/*
 * Lets attachments and abilities change single settings of the weapon and put them back. Changes
 * go straight into weaponSettings, weaponProjectile and weaponSpeed; KeepOriginals stores what
 * they were, and the setOriginal methods read it back through original. KeepOriginals therefore
 * has to run before the first change, or the changed values would pass for the configured ones.
 * Each setting is restored on its own, except where one setter also touches others, as with burst,
 * sedating and removing damage over time.
 */
namespace Qorvel;

/// <remarks>What attachments and abilities change, and how it was before.</remarks>
public partial class playerWeaponSystem
{
    /// <summary>Those who hunt hear nothing of its shots.</summary>
    [RunTime] public bool silencerActive;
    protected override bool isSilenced => silencerActive;

    /// <summary>
    /// Kept apart from configured, because the projectile and the speed are fields of the weapon
    /// and not part of weaponSettings. Until KeepOriginals has run they are null and 0.
    /// </summary>
    SceneObject originalProjectile;
    float originalSpeed;

    void KeepOriginals()
    {
        // Must be a copy: the setters write into weaponSettings itself, and a mere reference would
        // change along with it.
        configured = weaponSettings.Copy();
        (originalProjectile, originalSpeed) = (weaponProjectile, weaponSpeed);
    }

    /// <summary>As its designer set it, whatever attachments have changed since.</summary>
    weaponInfo original
    {
        get
        {
            // somebody may ask before its first frame
            initializeComponents();
            return configured;
        }
    }

    public void setAutomaticFireMode(bool state) => weaponSettings.automatic = state;
    public void setOriginalAutomaticFireMode() => weaponSettings.automatic = original.automatic;
    public void setFireRate(float newFireRate) => weaponSettings.fireRate = newFireRate;
    public void setOriginalFireRate() => weaponSettings.fireRate = original.fireRate;
    /// <summary>
    /// Shoot starts a burst only on an automatic weapon, so turning burst on turns automatic on
    /// too. A weapon configured for single shots gets automatic true with burst, and false again
    /// when burst goes.
    /// </summary>
    public void setBurstModeState(bool state) => (weaponSettings.useBurst, weaponSettings.automatic) = (state, state || original.automatic);
    public void setOriginalBurstMode() => setBurstModeState(original.useBurst);
    public void setBurstAmount(int newBurstAmount) => weaponSettings.burstAmount = newBurstAmount;

    public void setProjectileDamage(float newDamage) => weaponSettings.projectileDamage = newDamage;
    /// <summary>
    /// Multiplies the configured damage, not the current one, so calls don't add up: 10 with 1.5
    /// gives 15, and a second call gives 15 again. It replaces a value given to
    /// setProjectileDamage.
    /// </summary>
    public void setProjectileDamageMultiplier(float multiplier) => weaponSettings.projectileDamage = original.projectileDamage * multiplier;
    public void setOriginalProjectileDamage() => weaponSettings.projectileDamage = original.projectileDamage;
    public void setSpreadState(bool state) => weaponSettings.useProjectileSpread = state;
    public void setOriginalSpreadState() => weaponSettings.useProjectileSpread = original.useProjectileSpread;
    public void setWeaponUseRayCastShoot(bool state) => weaponSettings.useRayCastShoot = state;
    public void setOriginalWeaponUseRayCastShoot() => weaponSettings.useRayCastShoot = original.useRayCastShoot;
    public void setNewWeaponProjectile(SceneObject newProjectile) => weaponProjectile = newProjectile;
    /// <summary>
    /// With nothing kept yet the current projectile stays; originalProjectile would still be null.
    /// </summary>
    public void setOriginalWeaponProjectile() => weaponProjectile = configured is null ? weaponProjectile : originalProjectile;

    public void setKillOneShotState(bool state) => weaponSettings.killInOneShot = state;
    public void setExplosiveAmmoState(bool state) => weaponSettings.isExplosive = state;
    public void setOriginalExplosiveAmmoState() => weaponSettings.isExplosive = original.isExplosive;
    public void setDamageOverTimeAmmoState(bool state) => weaponSettings.damageTargetOverTime = state;
    public void setOriginalDamageOverTimeAmmoState() => weaponSettings.damageTargetOverTime = original.damageTargetOverTime;
    public void setPushCharacterState(bool state) => weaponSettings.pushCharacter = state;
    public void setOriginalPushCharacterState() => weaponSettings.pushCharacter = original.pushCharacter;
    public void setProjectileWithAbilityState(bool state) => weaponSettings.projectileWithAbility = state;
    public void setOriginalProjectileWithAbilityValue() => weaponSettings.projectileWithAbility = original.projectileWithAbility;
    public void setSliceObjectsDetectedState(bool state) => weaponSettings.sliceObjectsDetected = state;
    public void setOriginalSliceObjectsDetected() => weaponSettings.sliceObjectsDetected = original.sliceObjectsDetected;

    /// <summary>
    /// Changes more than its own flag: damage, explosive and damage over time go with it through
    /// MakeHarmless.
    /// </summary>
    public void setRemoveDamageOverTimeAmmoState(bool state)
    {
        weaponSettings.removeDamageOverTimeState = state;
        MakeHarmless(state);
    }

    public void setOriginalRemoveDamageOverTimeAmmoState() => setRemoveDamageOverTimeAmmoState(original.removeDamageOverTimeState);

    public void setSedateAmmoState(bool state)
    {
        weaponSettings.sedateCharacters = state;
        MakeHarmless(state);
    }

    /// <summary>
    /// For a weapon that isn't configured to sedate, this also brings back its configured damage,
    /// explosive and damage over time settings.
    /// </summary>
    public void setOriginalSedateAmmoState() => setSedateAmmoState(original.sedateCharacters);

    // what heals or puts to sleep doesn't hurt
    void MakeHarmless(bool state) => (weaponSettings.projectileDamage, weaponSettings.isExplosive, weaponSettings.damageTargetOverTime) =
        state ? (0, false, false) : (original.projectileDamage, original.isExplosive, original.damageTargetOverTime);

    /// <summary>
    /// While it is on, Reload no longer needs a reserve and FireDry returns at once. The display
    /// shows it at the next updateAmmoInfo.
    /// </summary>
    public void setInfiniteAmmoValue(bool state) => weaponSettings.infiniteAmmo = state;
    public void setOriginalInfiniteAmmo() => weaponSettings.infiniteAmmo = original.infiniteAmmo;
    /// <summary>
    /// Reload reads this as its last wait begins, so a change made during that wait counts from the
    /// next reload on.
    /// </summary>
    public void setNewReloadTimeFirstPerson(float newReloadTime) => weaponSettings.reloadTimeFirstPerson = newReloadTime;
    /// <summary>
    /// Works on the current speed, so calls add up: 0.5 twice leaves a quarter. A single
    /// setNormalVelocity undoes them together.
    /// </summary>
    public void setReducedVelocity(float multiplier) => weaponSpeed *= multiplier;
    /// <summary>
    /// Before anything is kept originalSpeed is 0, which would stop the projectiles, so the current
    /// speed stays.
    /// </summary>
    public void setNormalVelocity() => weaponSpeed = configured is null ? weaponSpeed : originalSpeed;
    public void setSilencerState(bool state) => silencerActive = state;
    public void setUsingSightState(bool state) => usingSight = state;
    public void setUsingSightFullBodyAwareness(bool state) => usingSightFullBodyAwareness = state;
}
