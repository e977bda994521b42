namespace Qorvel;

/// <summary>The hand that fires: whatever guns do with projectiles, powers do the same way.</summary>
class powerShooter : firingWeapon
{
    public otherPowers powers;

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
    }

    internal void Forget() => ForgetTargets();

    /// <returns>How many projectiles.</returns>
    internal int Fire(otherPowers.Powers power)
    {
        Take(power);
        var muzzles = weaponSettings.projectilePosition;
        muzzles.Clear();
        for (int i = 0; i < Math.Max(1, marked.Count); i++) muzzles.Add(powers.shootsettings.shootZone);
        FireProjectiles(!powers.firstPersonActive, false);
        return muzzles.Count;
    }

    internal void ShowShot(otherPowers.Powers power)
    {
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
        gun.projectileDamage *= powers.generalAttackDamageMultiplier;
        gun.projectilesPerShoot = 1;
        gun.shootParticles = power.shootParticles;
        gun.useProjectileSpread = power.useProjectileSpread;
        (gun.useParableSpeed, gun.parableDirectionTransform) = (power.useParableSpeed, power.parableDirectionTransform);
        gun.useMaxDistanceWhenNoSurfaceFound = power.useMaxDistanceWhenNoSurfaceFound;
        gun.maxDistanceWhenNoSurfaceFound = power.maxDistanceWhenNoSurfaceFound;
        (gun.tagToLocate, gun.locatedEnemyIconName) = (power.tagToLocate, power.locatedEnemyIconName);
    }

    protected override float SpreadOf(in Shot shot) => power.spreadAmount;
    protected override void UseRound() { }

    protected override SceneObject FindTarget(Transform muzzle, int muzzleIndex) => MarkedFor(muzzleIndex) ?? base.FindTarget(muzzle, muzzleIndex);

    protected override void SayWhomToHit(projectileInfo info)
    {
        info.targetToDamageLayer = targets;
        info.targetForScorchLayer = powers.targetForScorchLayer;
        info.useCustomIgnoreTags = powers.shootsettings.useCustomIgnoreTags;
        info.customTagsToIgnoreList = powers.shootsettings.customTagsToIgnoreList;
    }
}
