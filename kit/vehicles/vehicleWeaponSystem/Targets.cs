/*
 * Picks what the current weapon fires at and keeps its beam going. While a driver has the weapons,
 * OnFrame calls LookForTagged, MarkTargets and Burn in that order. MarkTargets collects places in
 * locatedEnemies through LookedAt, LookForTagged raises autoShootOnTagActive, on which OnFrame
 * fires, and Burn spends rounds while usingLaser is set. ForgetTargets, resetAutoShootValues and
 * SwitchLaser(false) undo these three states.
 */
namespace Qorvel;

/// <summary>Whom its shots follow, whom it fires at by itself, and the beam.</summary>
public partial class vehicleWeaponSystem
{
    /// <summary>Marked while the key is held: one for each barrel.</summary>
    [RunTime] public List<SceneObject> locatedEnemies = [];
    [RunTime] public bool aimingHomingProjectile, usingLaser, autoShootOnTagActive;
    [RunTime] public vehicleLaser currentVehicleLaser;

    SceneObject seenBefore;

    SceneObject Seek(vehicleWeapons weapon, Transform barrel) => !weapon.isSeeker ? null
        : applyDamage.setSeekerProjectileInfo(barrel.Position, weapon.tagToLocate, playerCameraManager is { usingScreenSpaceCamera: true },
            weapon.targetOnScreenForSeeker && mainCamera != null, mainCamera, layer, Transform.Position, false, null, attacker: vehicle);

    void MarkTargets()
    {
        // The smaller of barrels and rounds is the limit: four barrels with two rounds left allow
        // two marks. A weapon without barrels stops here too, so LookedAt can read the first
        // barrel.
        if (!aimingHomingProjectile || locatedEnemies.Count >= Math.Min(currentWeapon.projectilePosition.Count, currentWeapon.clipSize)) return;

        if (LookedAt() is not { } place || locatedEnemies.Contains(place)) return;

        locatedEnemies.Add(place);
        Qorvel_Utils.addElementToPlayerScreenObjectivesManager(currentDriver, place, currentWeapon.locatedEnemyIconName);
    }

    /// <summary>What lies in the middle of his view, or close beside it.</summary>
    SceneObject LookedAt()
    {
        const float beside = 3;
        var (from, way) = Sight(currentWeapon.projectilePosition[0]);
        // A direct hit wins over the wider search below, but only if its tag is sought and it
        // isn't this vehicle.
        if (Meets(from, way, out var hit) && applyDamage.getCharacterOrVehicle(hit.SceneObject) is { } found && found != vehicle
            && currentWeapon.tagToLocate.Contains(found.Tag)) return applyDamage.getPlaceToShootGameObject(found);

        return mainCamera == null ? null : applyDamage.setSeekerProjectileInfo(from, currentWeapon.tagToLocate.Where(tag => tag != vehicle.Tag), false, true,
            mainCamera, layer, Transform.Position, false, null, beside);
    }

    void ForgetTargets()
    {
        aimingHomingProjectile = false;
        // The icons go before the list is cleared, as the list alone knows which were added.
        // Places that are null by now are skipped.
        foreach (var place in locatedEnemies)
            if (place != null) Qorvel_Utils.removeElementToPlayerScreenObjectivesManager(currentDriver, place);
        locatedEnemies.Clear();
    }

    void LookForTagged()
    {
        var weapon = currentWeapon;
        if (weapon.autoShootOnTag && mainCameraTransform is { } eyes
            && hudManager.MeetsOther(eyes.Position, eyes.Forward, weapon.maxDistanceToRaycast, weapon.layerToAutoShoot, out var hit))
        {
            // The same object keeps its earlier verdict, so the lookup and the tag test run only
            // when the view meets another one.
            if (hit.SceneObject == seenBefore) return;

            seenBefore = hit.SceneObject;
            var found = applyDamage.getCharacterOrVehicle(seenBefore) ?? seenBefore;
            // A listed tag is enough by itself; the layer counts only together with
            // shootAtLayerToo.
            autoShootOnTagActive = weapon.autoShootTagList.Contains(found.Tag) || weapon.shootAtLayerToo && Layers.Has(weapon.layerToAutoShoot, found.Layer);
            if (autoShootOnTagActive) return;
        }
        else seenBefore = null;
        resetAutoShootValues();
    }

    public void resetAutoShootValues()
    {
        // LookForTagged comes here in many frames without automatic fire, and must not end shots
        // that the driver fires himself.
        if (!autoShootOnTagActive) return;

        shootWeapon(false);
        SwitchLaser(false);
        (autoShootOnTagActive, seenBefore) = (false, null);
    }

    void SwitchLaser(bool state)
    {
        if (!state && !usingLaser) return;

        // Looked up only when switching on, so switching off still reaches the beam that was lit,
        // even if currentWeapon has changed since.
        if (state) currentVehicleLaser = currentWeapon.weapon?.GetBelow<vehicleLaser>(inactiveToo: true);
        usingLaser = state && currentVehicleLaser != null;
        currentVehicleLaser?.changeLaserState(state);
    }

    void Burn()
    {
        if (!usingLaser) return;

        var weapon = currentWeapon;
        // A pause puts the beam out but starts no reload; only an empty clip does.
        if (weapon.clipSize < 1 || weaponsPaused)
        {
            SwitchLaser(false);
            if (!weaponsPaused && weapon.autoReloadWhenClipEmpty) Reload();
            return;
        }
        if (weapon.projectilePosition.Count > 0)
        {
            var (from, way) = Sight(weapon.projectilePosition[0]);
            currentVehicleLaser.updateCustomRayPosition(from, way);
        }
        Shake();
        // The beam follows the sight in each frame, but rounds go by fireRate: at 0.1 it uses at
        // most about ten a second.
        if (Time.Now <= lastShoot + weapon.fireRate) return;

        lastShoot = Time.Now;
        PlayFireClip(weapon);
        NoteShotOnCursor();
        Sound(weapon.shootAudioElement);
        UseRound(weapon);
    }
}
