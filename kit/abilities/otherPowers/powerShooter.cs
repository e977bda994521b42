/*
 * Fires a character's powers through the projectile code of firingWeapon, by copying the chosen
 * power into the weapon's fields and answering the base class's questions from otherPowers. Begin
 * starts marking targets, OnFrame goes on marking them, and Fire sends one projectile for each
 * mark, or a single one without marks. Begin, Fire and ShowShot all go through Take first, so the
 * weapon's fields match the power at hand. When the view meets nobody, Before picks someone
 * roughly ahead of the body, which Lead, LookedAt and Meant use to help the aim.
 */
namespace Qorvel;

/// <summary>The hand that fires: whatever guns do with projectiles, powers do the same way.</summary>
class powerShooter : firingWeapon
{
    public otherPowers powers;

    readonly List<Collider> near = [];
    /// <summary>
    /// Set by Take; mostMarked and SpreadOf read it.
    /// </summary>
    otherPowers.Powers power;

    protected override playerWeaponsManager manager => null;
    protected override Transform eyes => powers.mainCameraTransform;
    protected override Collider ownBody => powers.playerCollider;
    protected override int layers => powers.layerToDamage;
    protected override SoundSource effectsSource => null;
    protected override playerController shooter => powers.playerControllerManager;
    protected override Camera view => powers.mainCamera;
    protected override int targets => powers.shootsettings.targetToDamageLayer;
    protected override int mostMarked => power.homingProjectilesMaxAmount;

    internal bool HasTargets => marked.Count > 0;

    protected override void OnFrame() => MarkTargets();

    /// <summary>Marks whomever he looks at, until it fires.</summary>
    internal void Begin(otherPowers.Powers power)
    {
        Take(power);
        FiresAtMarked(true);
        // a short press marks, too
        MarkTargets();
    }

    internal void Forget() => ForgetTargets();

    /// <returns>How many projectiles.</returns>
    internal int Fire(otherPowers.Powers power)
    {
        if (powers.shootsettings.shootZone is null) return 0;

        Take(power);
        var muzzles = weaponSettings.projectilePosition;
        muzzles.Clear();
        // The same shoot zone is listed once for each mark, so that FindTarget can give every
        // projectile its own target by muzzle index. Three marks give three entries and three
        // projectiles; no marks still give one.
        for (int i = 0; i < Math.Max(1, marked.Count); i++) muzzles.Add(powers.shootsettings.shootZone);
        FireProjectiles(!powers.firstPersonActive, false);
        return muzzles.Count;
    }

    internal void ShowShot(otherPowers.Powers power)
    {
        if (power is null) return;

        Take(power);
        ShowMuzzle(powers.shootsettings.shootZone);
    }

    void Take(otherPowers.Powers power)
    {
        this.power = power;
        weaponProjectile = power.projectile;
        (projectilesPoolEnabled, maxAmountOfPoolElementsOnWeapon) = (powers.projectilesPoolEnabled, powers.maxAmountOfPoolElementsOnWeapon);
        impactDecalIndex = power.impactDecalIndex;
        (useRemoteEventOnObjectsFound, remoteEventNameList) = (power.useRemoteEventOnObjectsFound, power.remoteEventNameList);
        useRemoteEventOnObjectsFoundOnExplosion = power.useRemoteEventOnObjectsFoundOnExplosion;
        remoteEventNameOnExplosion = power.remoteEventNameOnExplosion;

        var gun = weaponSettings;
        gun.TakeOver(power);
        // This multiplies in place, so it relies on TakeOver having just set the damage afresh.
        // Otherwise repeated calls would pile up: 10 with a multiplier of 2 would become 20, then
        // 40.
        gun.projectileDamage *= powers.generalAttackDamageMultiplier;
        gun.projectilesPerShoot = 1;
        gun.shootParticles = power.shootParticles;
        gun.useProjectileSpread = power.useProjectileSpread;
        (gun.useParableSpeed, gun.parableDirectionTransform) = (power.useParableSpeed, power.parableDirectionTransform);
        gun.useMaxDistanceWhenNoSurfaceFound = power.useMaxDistanceWhenNoSurfaceFound;
        gun.maxDistanceWhenNoSurfaceFound = power.maxDistanceWhenNoSurfaceFound;
        (gun.tagToLocate, gun.locatedEnemyIconName) = (power.tagToLocate, power.locatedEnemyIconName);
        gun.seekerAngle = power.seekerAngle;
    }

    protected override float SpreadOf(in Shot shot) => power.spreadAmount;
    /// <summary>
    /// A shot uses up no round; otherPowers looks after the energy instead.
    /// </summary>
    protected override void UseRound() { }

    /// <summary>
    /// Before returns only someone who has a place to shoot, so Position can be read without
    /// another check.
    /// </summary>
    protected override Vector3? Lead(Transform muzzle, in Hit seen) => Before(seen) is { } who ? applyDamage.getPlaceToShoot(who).Position : null;

    protected override SceneObject LookedAt() => base.LookedAt() ?? Before(default);

    /// <summary>Whom a shot would meet now; null for nobody.</summary>
    internal SceneObject Meant()
    {
        var (from, view) = Eyes();
        Physics.Ray(from, view * Vector3.Forward, out var seen, reach, layers, triggers: false);
        // A character straight in view wins, unless it is the shooter himself. Otherwise Before
        // decides, with what the ray met.
        return applyDamage.getCharacter(seen.SceneObject) is { } who && who != shooter.SceneObject ? who : Before(seen);
    }

    /// <summary>Who hasn't aimed means whomever he faces, though the eye beside him looks past.</summary>
    SceneObject Before(in Hit seen)
    {
        const float far = 14, aside = .4f, asideEachMetre = .05f, steep = 30;
        // Help is given only when the view meets nothing that matters. Another object with a body,
        // or one that can be damaged, means he aims at something on purpose, so the shot is left
        // alone.
        bool seesOther = seen.SceneObject != shooter?.SceneObject && (seen.Body != null || applyDamage.objectCanBeDamaged(seen.SceneObject));
        if (!powers.LeadsShots || seesOther || shooter is null) return null;

        var (body, muzzle) = (shooter.Transform, powers.shootsettings.shootZone.Position);
        var ahead = powers.mainCameraTransform.Forward;
        // Flattened onto the ground plane of the body, so looking up or down changes neither the
        // distance nor the sideways offset measured below.
        var line = ahead.OnPlane(body.Up).Normalized;
        float nearest = far;
        SceneObject best = null;
        Physics.OverlapSphere(body.Position, far, near, targets, triggers: false);
        foreach (var one in near)
        {
            if (applyDamage.getCharacter(one.SceneObject) is not { } who || who == shooter.SceneObject || who.Tag == "friend" || applyDamage.checkIfDead(who)
                || applyDamage.getPlaceToShoot(who)?.Position is not { } place) continue;

            Vector3 way = place - muzzle, along = (place - body.Position).OnPlane(body.Up);
            // Distance counts along the view line, and the rest of the offset is how far aside
            // someone stands. At 10 metres up to .4 + .05 * 10 = .9 metres aside is accepted. With
            // a level view, the place may lie up to 30 degrees above or below the muzzle. Since
            // nearest shrinks with each find, a second collider of the same character is passed
            // over.
            float distance = Vector3.Dot(along, line);
            if (distance <= 0 || distance >= nearest || (along - line * distance).Length() > aside + asideEachMetre * distance
                || MathF.Abs(Vector3.Angle(way, body.Up) - Vector3.Angle(ahead, body.Up)) > steep) continue;
            // The way from the muzzle must be free, or the first thing met must be the character
            // himself, so nobody behind a wall is chosen.
            if (!Physics.Ray(muzzle, way.Normalized, out var met, way.Length(), layers, triggers: false)
                || applyDamage.getCharacter(met.SceneObject) == who) (best, nearest) = (who, distance);
        }
        // The list is reused between calls; emptying it keeps it from holding on to colliders that
        // may be gone later.
        near.Clear();
        return best;
    }

    /// <summary>
    /// A mark goes before whatever the base class would find.
    /// </summary>
    protected override SceneObject FindTarget(Transform muzzle, int muzzleIndex) => MarkedFor(muzzleIndex) ?? base.FindTarget(muzzle, muzzleIndex);

    protected override void SayWhomToHit(projectileInfo info)
    {
        info.targetToDamageLayer = targets;
        info.targetForScorchLayer = powers.targetForScorchLayer;
        info.useCustomIgnoreTags = powers.shootsettings.useCustomIgnoreTags;
        info.customTagsToIgnoreList = powers.shootsettings.customTagsToIgnoreList;
    }
}
