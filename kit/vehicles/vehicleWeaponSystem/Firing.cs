/*
 * Takes a press, hold or release of the trigger through shootWeapon, which refuses, reloads, marks
 * targets, lights the laser or goes on to Fire. Fire uses one round for each barrel, and FireOne
 * makes each projectile, aims it by Sight and sends it off as a thrown body, an instant ray or a
 * flying shot. lastShoot paces shots and empty clicks alike. A homing weapon only begins to aim at
 * the press and fires at the release, one barrel for each entry in locatedEnemies.
 */
namespace Qorvel;

/// <summary>Fires the chosen weapon.</summary>
public partial class vehicleWeaponSystem
{
    /// <summary>What can be hit, and what is marked by hits.</summary>
    public int layer, targetForScorchLayer;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];
    public bool projectilesPoolEnabled = true;
    public int maxAmountOfPoolElementsOnWeapon = 30;

    [RunTime] public float lastShoot;
    [RunTime] public bool shootingPreviously;

    public void inputHoldOrReleaseShootWeapon(bool holdingButton)
    {
        if (!weaponsEnabled || !weaponsActivate) return;

        // On release this has to come before the laser and the pace are reset, because a weapon
        // that is aiming at marked targets fires here.
        shootWeapon(holdingButton);
        if (holdingButton) return;

        // the next press fires at once
        lastShoot = 0;
        SwitchLaser(false);
    }

    public void inputShootWeapon()
    {
        // The pace comes from fireRate inside shootWeapon, so calling this more often doesn't fire
        // faster.
        if (weaponsEnabled && weaponsActivate && currentWeapon is { automatic: true }) shootWeapon(true);
    }

    /// <param name="shootAtKeyDown">False as the key is let go: only a weapon that marks its targets fires then.</param>
    public void shootWeapon(bool shootAtKeyDown)
    {
        if (!shootAtKeyDown && !aimingHomingProjectile)
        {
            shootingPreviously = false;
            return;
        }
        // A weapon can't fire while its own clip is loading or its own last throw is unfinished;
        // another weapon can.
        if (!weaponsActivate || weaponsPaused || currentWeapon is not { } weapon || weapon == reloading
            || launchingProjectile && weapon == launcher) return;

        if (weapon.clipSize < 1)
        {
            // Marks are dropped, so a release after this doesn't fire at old targets once the clip
            // is full.
            ForgetTargets();
            if (weapon.autoReloadWhenClipEmpty) Reload();
            else Click();
            return;
        }
        // With a fireRate of 0.5 and a shot at 10, the next one needs a time later than 10.5.
        if (Time.Now <= lastShoot + weapon.fireRate) return;

        if (weapon.isHommingProjectile && shootAtKeyDown)
        {
            (aimingHomingProjectile, shootingPreviously) = (true, true);
            return;
        }
        // Released with nothing marked: aiming ends and no round is spent.
        if (!shootAtKeyDown && locatedEnemies.Count == 0)
        {
            aimingHomingProjectile = shootingPreviously = false;
            return;
        }
        shootingPreviously = true;
        if (weapon.isLaser)
        {
            // The laser stays lit until something calls SwitchLaser(false), so it is switched on
            // once and not at each call.
            if (!usingLaser) SwitchLaser(true);
            return;
        }
        Fire(weapon);
        if (!shootAtKeyDown) ForgetTargets();
    }

    void Fire(vehicleWeapons weapon)
    {
        Shake();
        Sound(weapon.shootAudioElement);
        enableMuzzleFlashLight();
        PlayFireClip(weapon);
        // what is marked gets one each, and no barrel fires what isn't there
        int shots = Math.Min(weapon.clipSize, weapon.projectilePosition.Count);
        // With 3 rounds, 4 barrels and 2 marked targets, 2 barrels fire. This bound also keeps
        // locatedEnemies[i] within the list below.
        if (aimingHomingProjectile) shots = Math.Min(shots, locatedEnemies.Count);
        for (int i = 0; i < shots; i++)
        {
            var barrel = weapon.projectilePosition[i];
            ShowMuzzle(weapon, barrel);
            for (int j = 0; j < weapon.projectilesPerShoot; j++) FireOne(weapon, barrel, aimingHomingProjectile ? locatedEnemies[i] : null);
            // One round goes for each barrel, however many projectiles it sends: 2 barrels with 8
            // projectiles each make 16 projectiles and use 2 rounds.
            UseRound(weapon);
            lastShoot = Time.Now;
            NoteShotOnCursor();
            PushBack(weapon);
        }
        EjectShells(weapon);
    }

    void FireOne(vehicleWeapons weapon, Transform barrel, SceneObject marked)
    {
        if (weapon.projectileToShoot == null) return;

        var shot = projectilesPoolEnabled
            ? Qorvel_PoolingSystem.Spawn(weapon.projectileToShoot, barrel.Position, barrel.Rotation, maxAmountOfPoolElementsOnWeapon)
            : weapon.projectileToShoot.Clone(barrel.Position, barrel.Rotation);
        if (shot.Get<projectileSystem>() is not { } projectile) return;

        // The projectile may come out of the pool after an earlier flight, so it is reset before
        // anything is set on it.
        projectile.checkToResetProjectile();
        var (from, way) = Sight(barrel);
        bool sees = Meets(from, way, out var seen);
        // Sight may start at the camera and not at the barrel, so the shot is turned from the
        // barrel to the point that the line of sight meets. A thrown body keeps the barrel's
        // rotation.
        if (!weapon.launchProjectile) shot.Transform.Rotation = Quaternion.Look(sees ? seen.Point - barrel.Position : way);
        var spread = weapon is { useProjectileSpread: true, spreadAmount: > 0 and var most }
            ? Quaternion.Euler(Chance.Range(-most, most), Chance.Range(-most, most), Chance.Range(-most, most)) : Quaternion.Identity;
        // Multiplied on the right, the spread turns the shot about its own axes. HitAtOnce gets
        // the same spread, so the ray strays just as the projectile does.
        shot.Transform.Rotation *= spread;

        projectile.setProjectileInfo(InfoOf(weapon, way));
        if ((marked ?? Seek(weapon, barrel)) is { } enemy) projectile.setEnemy(enemy);
        // This Load puts the shot in the barrel; the one that takes only a weapon refills the
        // clip.
        if (weapon.launchProjectile) Load(weapon, projectile, barrel, sees ? seen.Point : null, way);
        else if (weapon.useRayCastShoot) HitAtOnce(weapon, projectile, from, Quaternion.Look(way) * spread * Vector3.Forward);
        else projectile.initializeProjectile();
    }

    void HitAtOnce(vehicleWeapons weapon, projectileSystem projectile, Vector3 from, Vector3 way)
    {
        const float trail = 50, trailSpeed = .3f;
        if (Meets(from, way, out var hit))
        {
            if (weapon.useFakeProjectileTrails) projectile.creatFakeProjectileTrail(hit.Point);
            projectile.rayCastShoot(hit.Collider, hit.Point, way);
            return;
        }
        // On a miss the projectile is started only to draw its trail, 50 along the way, and is
        // destroyed afterwards; the trail must be made before that.
        projectile.initializeProjectile();
        if (weapon.useFakeProjectileTrails)
        {
            projectile.creatFakeProjectileTrail(from + way * trail);
            projectile.setFakeProjectileTrailSpeedMultiplier(trailSpeed);
            projectile.setDestroyTrailAfterTimeState(true);
        }
        projectile.destroyProjectile();
    }

    projectileInfo InfoOf(vehicleWeapons weapon, Vector3 way)
    {
        // The weapon keeps one such object and rewrites it for each projectile, so whatever can
        // change between shots must be set again here.
        var info = weapon.newProjectileInfo ??= new();
        info.TakeSettings(weapon);
        (info.owner, info.forwardDirection) = (vehicle, way);
        (info.targetToDamageLayer, info.targetForScorchLayer) = (layer, targetForScorchLayer);
        (info.useCustomIgnoreTags, info.customTagsToIgnoreList) = (useCustomIgnoreTags, customTagsToIgnoreList);
        (info.projectilesPoolEnabled, info.maxAmountOfPoolElementsOnWeapon) = (projectilesPoolEnabled, maxAmountOfPoolElementsOnWeapon);
        (info.useRemoteEventOnObjectsFound, info.remoteEventNameList) = (weapon.useRemoteEventOnObjectsFound, weapon.remoteEventNameList);
        (info.useRemoteEventOnObjectsFoundOnExplosion, info.remoteEventNameOnExplosion) =
            (weapon.useRemoteEventOnObjectsFoundOnExplosion, weapon.remoteEventNameOnExplosion);
        info.impactDecalIndex = weapon.impactDecalIndex;
        return info;
    }

    void PushBack(vehicleWeapons weapon)
    {
        if (!weapon.applyForceAtShoot || mainRigidbody == null) return;

        var reference = weapon.useCustomTransformToForceShoot ? weapon.customTransformToForceShoot : mainCameraTransform;
        if (reference == null) return;

        // Multiplying by the mass cancels the division by it in an impulse, so a light and a heavy
        // vehicle gain the same speed: an amount of 2 along a direction of length 1 adds 2 metres
        // a second.
        mainRigidbody.AddForce(reference.ToWorldDirection(weapon.forceDirection) * (weapon.forceAmount * mainRigidbody.Mass), ForceMode.Impulse);
    }
}
