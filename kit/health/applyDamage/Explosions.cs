namespace Qorvel;

/// <summary>Blasts that hurt, push and signal whatever is around.</summary>
public static partial class applyDamage
{
    const float Upward = 3;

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
        List<Collider> reached = [];
        Physics.OverlapSphere(explosionPosition, explosionRadius, reached, userLayerMask ? layerToSearch : Layers.Everything);

        var ownBody = Own<Collider>(explosionOwner);
        var ownParts = Target(explosionOwner)?.getDamageReceiverColliderList();
        HashSet<SceneObject> hurt = [];
        HashSet<Body> pushed = [];
        foreach (var collider in reached)
        {
            // an earlier one may have taken it along
            if (collider == null) continue;
            if (!canDamageProjectileOwner && (collider == ownBody || ownParts?.Contains(collider) == true)) continue;
            if (checkObjectsInsideExplosionOwner && explosionOwnerTransform != null && collider.Transform.IsBelow(explosionOwnerTransform)) continue;

            var found = collider.SceneObject;
            var away = (found.Transform.Position - explosionPosition).Normalized;
            var direction = isImplosive ? -away : away;
            // a body with many parts is still hit once
            if (hurt.Add(getCharacterOrVehicle(found) ?? found)) Hurt(found, direction);
            if (checkForRemoteEventsOnObject) Own<remoteEventSystem>(found)?.callRemoteEvent(remoteEventNameToActivate);

            var body = applyExplosionForceToVehicles ? applyForce(found) : canApplyForce(found) ? BodyOf(found) : null;
            if (body == null || !pushed.Add(body)) continue;

            float force = explosionForce;
            if (applyExplosionForceToVehicles) force *= body.Mass * (isVehicle(found) ? explosionForceToVehiclesMultiplier : 1);
            if (isExplosive) body.AddExplosion(force, explosionPosition, explosionRadius, Upward, forceMode);
            if (isImplosive) body.AddForce(-away * (projectileGameObject == null ? Vector3.One : projectileGameObject.Transform.LocalScale) * force, forceMode);
        }

        void Hurt(SceneObject found, Vector3 direction)
        {
            if (killObjectsInRadius)
            {
                killCharacter(projectileGameObject, found, -direction, explosionPosition, explosionOwner, false);
                return;
            }
            checkHealth(projectileGameObject, found, explosionDamage, direction, explosionPosition, explosionOwner, damageConstant: false,
                searchClosestWeakSpot, ignoreShield,
                ignoreDamageInScreen: false, damageCanBeBlocked, canActivateReactionSystemTemporally: false, damageReactionID: -1, damageTypeID);
            if (pushCharacters && checkIfCharacterCanBePushedOnExplosions(found)) pushRagdoll(found, direction);
            if (damageTargetOverTime)
                setDamageTargetOverTimeState(found, damageOverTimeDelay, damageOverTimeDuration, damageOverTimeAmount, damageOverTimeRate,
                    damageOverTimeToDeath, damageTypeID);
        }
    }

    /// <summary>Pushes the living over, and the limbs of the dead and loose things away.</summary>
    public static void pushAnyCharacter(SceneObject character, float pushCharacterForce, float pushCharacterRagdollForce, Vector3 direction)
    {
        if (Own<characterDamageReceiver>(character) is { } receiver && !receiver.isCharacterDead())
        {
            Ragdoll(receiver.character)?.pushCharacter(direction * pushCharacterRagdollForce);
            return;
        }
        var body = getVehicle(character) is { } vehicle ? Movable(vehicle) : Movable(character);
        body?.AddForce(direction * body.Mass * pushCharacterForce, ForceMode.Impulse);
    }

    /// <summary>Whom a projectile that seeks should fly to; null for nobody.</summary>
    public static SceneObject setSeekerProjectileInfo(
        Vector3 shootPosition, IEnumerable<string> tagToLocate, bool usingScreenSpaceCamera, bool targetOnScreenForSeeker, Camera mainCamera,
        int targetToDamageLayer, Vector3 attackerPosition, bool checkIfAttackerLocatedOnRaycast, Collider attackerCollider)
    {
        var target = tagToLocate.SelectMany(Scenes.FindAllTagged)
            .Where(found => !checkIfDead(found) && (!targetOnScreenForSeeker || IsOnScreen(found)) && IsInSight(found))
            .MinBy(found => Vector3.DistanceSquared(found.Transform.Position, attackerPosition));
        if (target is null) return null;
        if (isCharacterInRagdollState(target) && getCharacterRootMotionTransform(target) is { } hips) return hips.SceneObject;

        return getPlaceToShootGameObject(target) ?? target;

        bool IsOnScreen(SceneObject found) =>
            mainCamera != null && mainCamera.WorldToViewport(found.Transform.Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

        bool IsInSight(SceneObject found)
        {
            if (getPlaceToShoot(found) is not { } place) return true;

            var way = place.Position - shootPosition;
            if (!Physics.Ray(shootPosition, way, out var hit, way.Length(), targetToDamageLayer)) return true;
            if (checkIfAttackerLocatedOnRaycast && hit.Collider == attackerCollider
                && !Physics.Ray(hit.Point + way.Normalized * .2f, way, out hit, layers: targetToDamageLayer)) return true;
            return hit.Transform.IsBelow(found.Transform);
        }
    }
}
