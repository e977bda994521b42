/*
 * Turns long argument lists into Damage and Explosion records for Hurt and Explode. It keeps no
 * state and decides nothing about the damage itself; flags that only say whether another argument
 * counts become null where they are off. Many neighbouring parameters share a type, so swapped
 * arguments still compile: keep their order in step with the callers.
 */
namespace Qorvel;

// The operations that others call by name, with everything that a blow is told one by one. Each makes the record of it and passes that on.

public static partial class applyDamage
{
    /// <summary>
    /// Drops the answer of checkCanBeDamaged, for callers that don't need to know whether the blow
    /// counted.
    /// </summary>
    public static void checkHealth(
        SceneObject projectile, SceneObject objectToDamage, float damageAmount, Vector3 direction, Vector3 position, SceneObject projectileOwner,
        bool damageConstant, bool searchClosestWeakSpot, bool ignoreShield, bool ignoreDamageInScreen, bool damageCanBeBlocked,
        bool canActivateReactionSystemTemporally, int damageReactionID, int damageTypeID) =>
        checkCanBeDamaged(projectile, objectToDamage, damageAmount, direction, position, projectileOwner, damageConstant, searchClosestWeakSpot, ignoreShield,
            ignoreDamageInScreen, damageCanBeBlocked, canActivateReactionSystemTemporally, damageReactionID, damageTypeID);

    /// <summary>
    /// The answer is that of Hurt. No argument covers Part or WeakSpotShare, so these keep their
    /// defaults: the weak spot nearest to the position counts, with its full multiplier. Pass -1 as
    /// damageReactionID to leave the reaction open; 0 is not the same.
    /// </summary>
    public static bool checkCanBeDamaged(
        SceneObject projectile, SceneObject objectToDamage, float damageAmount, Vector3 direction, Vector3 position, SceneObject projectileOwner,
        bool damageConstant, bool searchClosestWeakSpot, bool ignoreShield, bool ignoreDamageInScreen, bool damageCanBeBlocked,
        bool canActivateReactionSystemTemporally, int damageReactionID, int damageTypeID) =>
        Hurt(objectToDamage, new(damageAmount, direction, position, projectileOwner, projectile)
        {
            IsConstant = damageConstant, SearchesWeakSpot = searchClosestWeakSpot, IgnoresShield = ignoreShield, HidesNumber = ignoreDamageInScreen,
            CanBeBlocked = damageCanBeBlocked, ReactsTemporally = canActivateReactionSystemTemporally, Reaction = damageReactionID, Type = damageTypeID,
        });

    /// <summary>
    /// Deadly sets the amount to 0 and lets Kills do the work, past shields and blocking; only the
    /// constancy is changed on top of that.
    /// </summary>
    public static void killCharacter(
        SceneObject projectile, SceneObject objectToDamage, Vector3 direction, Vector3 position, SceneObject attacker, bool damageConstant) =>
        Hurt(objectToDamage, Damage.Deadly(direction, position, attacker, projectile) with { IsConstant = damageConstant });

    /// <param name="userLayerMask">Reaches only the layers to search; else all.</param>
    /// <param name="checkObjectsInsideExplosionOwner">Spares whatever hangs on the owner's transform.</param>
    public static void setExplosion(
        Vector3 explosionPosition, float explosionRadius, bool userLayerMask, int layerToSearch, SceneObject explosionOwner,
        bool canDamageProjectileOwner, SceneObject projectileGameObject, bool killObjectsInRadius, bool isExplosive, bool isImplosive,
        float explosionDamage, bool pushCharacters, bool applyExplosionForceToVehicles, float explosionForceToVehiclesMultiplier, float explosionForce,
        ForceMode forceMode, bool checkObjectsInsideExplosionOwner, Transform explosionOwnerTransform, bool ignoreShield, bool checkForRemoteEventsOnObject,
        string remoteEventNameToActivate, int damageTypeID, bool damageTargetOverTime, float damageOverTimeDelay, float damageOverTimeDuration,
        float damageOverTimeAmount, float damageOverTimeRate, bool damageOverTimeToDeath, bool damageCanBeBlocked, bool searchClosestWeakSpot)
    {
        // When killing, the damage amount, weak spot, shield, blocking and type arguments are left
        // out of the blow, since Deadly sets its own. Direction and position stay empty in both
        // cases because Explode fills them in for each target.
        var blow = killObjectsInRadius ? Damage.Deadly(default, default, explosionOwner, projectileGameObject)
            : new(explosionDamage, default, default, explosionOwner, projectileGameObject)
            {
                SearchesWeakSpot = searchClosestWeakSpot, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, Type = damageTypeID,
            };
        // A vehicle multiplier of 0 differs from the flag being off. With 0, vehicles get no force
        // but other bodies are still pushed by their mass; with the flag off, ForceOnVehicles is
        // null and the plain force applies without regard to mass.
        Explode(new(explosionPosition, explosionRadius, blow)
        {
            Reaches = userLayerMask ? layerToSearch : Layers.Everything, HurtsOwner = canDamageProjectileOwner,
            Spares = checkObjectsInsideExplosionOwner ? explosionOwnerTransform : null,
            Afterwards = damageTargetOverTime
                ? new(damageOverTimeDelay, damageOverTimeDuration, damageOverTimeAmount, damageOverTimeRate, damageOverTimeToDeath, damageTypeID) : null,
            PushesAway = isExplosive, PullsIn = isImplosive, PushesCharacters = pushCharacters, Force = explosionForce, ForceMode = forceMode,
            ForceOnVehicles = applyExplosionForceToVehicles ? explosionForceToVehiclesMultiplier : null,
            RemoteEvent = checkForRemoteEventsOnObject ? remoteEventNameToActivate : null,
        });
    }
}
