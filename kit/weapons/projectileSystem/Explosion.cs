/*
 * Blows the projectile up, at most once until its flags are reset. checkExplodeProjectile either
 * calls Explode directly or sets a time that CheckFuse compares with the clock. Explode then marks
 * the projectile as used, deals the damage and force, leaves its marks and has the projectile
 * disabled.
 */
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
        // A second hit while the fuse burns does not start it anew.
        if (exploded || explodesLater) return;
        if (!currentProjectileInfo.useExplosionDelay)
        {
            Explode();
            return;
        }
        (explodesLater, explodesAt) = (true, Time.Now + currentProjectileInfo.explosionDelay);
        // The projectile has to outlive its fuse: a delay of 3 seconds leaves it 3.1.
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
        // Whether it is explosive or implosive at all is asked only here, so the fuse of one that
        // is neither ends without effect.
        if (exploded || !explodes) return;

        // Set before the blast, so a call that comes back here during it does nothing, and the
        // projectile stops flying and steering.
        exploded = projectileUsed = true;
        // the blast may destroy what it sticks in
        Transform.SetParent(null);
        Spark();
        var info = currentProjectileInfo;
        var blow = info.Blow(default, default, SceneObject, info.killInOneShot) with
        {
            Amount = info.explosionDamage, IsConstant = false, SearchesWeakSpot = info.searchClosestWeakSpot && !info.killInOneShot,
            ReactsTemporally = false, Reaction = -1,
        };
        applyDamage.Explode(new(Transform.Position, info.explosionRadius, blow)
        {
            Reaches = info.targetToDamageLayer, HurtsOwner = info.canDamageProjectileOwner, Afterwards = info.Afterwards,
            PushesAway = info.isExplosive, PullsIn = info.isImplosive, PushesCharacters = info.pushCharacters,
            Force = info.explosionForce, ForceMode = info.forceMode,
            ForceOnVehicles = info.applyExplosionForceToVehicles ? info.explosionForceToVehiclesMultiplier : null,
            RemoteEvent = info.useRemoteEventOnObjectsFoundOnExplosion ? info.remoteEventNameOnExplosion : null,
        });
        if (useEventOnExplosion) evenOnExplosion.Call();

        LeaveMarks(lastMet);
        // Comes last, as the steps above still need the projectile in place.
        disableBullet(info.impactDisableTimer);
    }
}
