namespace Qorvel;

/// <remarks>Once in its life, at once or after its fuse.</remarks>
public partial class projectileSystem
{
    public bool useEventOnExplosion;
    public EventList evenOnExplosion = new();

    bool exploded, explodesLater;
    float explodesAt;

    bool explodes => currentProjectileInfo.isExplosive || currentProjectileInfo.isImplosive;

    public void checkExplodeProjectile()
    {
        const float margin = 0.1f;
        if (exploded || explodesLater) return;
        if (!currentProjectileInfo.useExplosionDelay)
        {
            Explode();
            return;
        }
        (explodesLater, explodesAt) = (true, Time.Now + currentProjectileInfo.explosionDelay);
        secondsLeft = currentProjectileInfo.explosionDelay + margin;
        audioClipBipManager?.increasePlayTime(currentProjectileInfo.explosionDelay);
    }

    void CheckFuse()
    {
        if (explodesLater && Time.Now >= explodesAt) Explode();
    }

    void Explode()
    {
        explodesLater = false;
        if (exploded || !explodes) return;

        exploded = projectileUsed = true;
        // the blast may destroy what it sticks in
        Transform.SetParent(null);
        Spark();
        var info = currentProjectileInfo;
        applyDamage.setExplosion(
            Transform.Position, info.explosionRadius, userLayerMask: true, info.targetToDamageLayer, info.owner, info.canDamageProjectileOwner,
            SceneObject, info.killInOneShot, info.isExplosive, info.isImplosive, info.explosionDamage, info.pushCharacters, info.applyExplosionForceToVehicles,
            info.explosionForceToVehiclesMultiplier, info.explosionForce, info.forceMode, checkObjectsInsideExplosionOwner: false,
            info.owner == null ? Transform : info.owner.Transform, info.ignoreShield, info.useRemoteEventOnObjectsFoundOnExplosion,
            info.remoteEventNameOnExplosion, info.damageTypeID, info.damageTargetOverTime, info.damageOverTimeDelay, info.damageOverTimeDuration,
            info.damageOverTimeAmount, info.damageOverTimeRate, info.damageOverTimeToDeath, info.damageCanBeBlocked, info.searchClosestWeakSpot);
        if (useEventOnExplosion) evenOnExplosion.Call();

        LeaveMarks(lastMet);
        disableBullet(info.impactDisableTimer);
    }
}
