/*
 * Shows a shot through the muzzle light, the muzzle particles, the fire animation and the dropped
 * magazine. LightMuzzle only notes when the light is due to go out, so DarkenMuzzle has to be
 * called again and again to put it out. PlayFireClip starts the clip, and WaitsForClip, polled
 * after it, tells whether the next shot must wait. Those two share fireRun and runsBack, which
 * CheckShells also reads through fireClipRuns.
 */
namespace Qorvel;

/// <remarks>What is seen of a shot: the flash, and how the weapon itself moves.</remarks>
public abstract partial class firingWeapon
{
    /// <summary>Moves the weapon itself; found on it, when empty.</summary>
    public ClipPlayer weaponAnimation;

    /// <summary>
    /// The time at which the light goes out; 0 means that no light is waiting for it.
    /// </summary>
    float muzzleDarkAt;
    ClipRun fireRun;
    bool runsBack;

    protected bool useFireClip => weaponAnimation != null && weaponSettings.useFireAnimation && !string.IsNullOrEmpty(weaponSettings.animation);
    /// <summary>
    /// Counts only the forward run, so shells needn't wait for the clip to run back.
    /// </summary>
    bool fireClipRuns => fireRun is not null && !runsBack && weaponAnimation.IsPlaying(weaponSettings.animation);

    protected void LightMuzzle()
    {
        if (!weaponSettings.useMuzzleFlash || weaponSettings.muzzleFlahsLight == null) return;

        weaponSettings.muzzleFlahsLight.Enabled = true;
        muzzleDarkAt = Time.Now + weaponSettings.muzzleFlahsDuration;
    }

    protected void DarkenMuzzle(bool atOnce = false)
    {
        if (muzzleDarkAt == 0 || !atOnce && Time.Now < muzzleDarkAt) return;

        muzzleDarkAt = 0;
        if (weaponSettings.muzzleFlahsLight != null) weaponSettings.muzzleFlahsLight.Enabled = false;
    }

    protected void ShowMuzzle(Transform muzzle)
    {
        const float seconds = 1;
        if (weaponSettings.shootParticles == null) return;

        var flash = projectilesPoolEnabled
            ? Qorvel_PoolingSystem.Spawn(weaponSettings.shootParticles, muzzle.Position, muzzle.Rotation, maxAmountOfPoolElementsOnWeapon)
            : weaponSettings.shootParticles.Clone(muzzle.Position, muzzle.Rotation);
        flash.Transform.SetParent(muzzle);
        if (!projectilesPoolEnabled) flash.Destroy(seconds);
        if (firstPerson && weaponSettings.setShootParticlesLayerOnFirstPerson) manager.setWeaponPartLayer(flash);
    }

    protected void PlayFireClip()
    {
        if (!useFireClip) return;

        fireRun = weaponAnimation[weaponSettings.animation];
        if (fireRun is null) return;

        fireRun.Speed = weaponSettings.animationSpeed;
        // Rewinds first, since WaitsForClip may have left the run at another time and with a
        // negative speed.
        fireRun.Time = 0;
        runsBack = false;
        weaponAnimation.Play(weaponSettings.animation);
        playSound(weaponSettings.cockSoundAudioElement);
    }

    /// <summary>The next shot waits for the clip: forward, then back if it doesn't end where it began.</summary>
    protected bool WaitsForClip()
    {
        if (fireRun is null) return false;
        if (weaponAnimation.IsPlaying(weaponSettings.animation)) return true;

        if (runsBack || !weaponSettings.playAnimationBackward)
        {
            (fireRun, runsBack) = (null, false);
            return false;
        }
        // Set before the clip plays again, so that the next silence ends the wait. A clip of 0.5
        // seconds at speed 1 starts here at 0.5 with speed -1.
        runsBack = true;
        (fireRun.Speed, fireRun.Time) = (-weaponSettings.animationSpeed, fireRun.Length);
        return weaponAnimation.Play(weaponSettings.animation);
    }

    protected void DropMagazine()
    {
        if (weaponSettings.clipModel == null || weaponSettings.positionToDropClip is not { } place) return;

        var dropped = weaponSettings.clipModel.Clone(place.Position, place.Rotation);
        dropped.Active = true;
        if (ownBody != null && dropped.GetBelow<Collider>() is { } collider) Physics.Ignore(collider, ownBody);
    }
}
