/*
 * Applies a blast to each collider in its radius, pushes single characters or things, and picks
 * targets for seeking projectiles. Explode filters the colliders, then sends each victim through
 * the private Hurt, which completes the blow and adds the push and the lasting damage, and finally
 * moves the bodies. Seeking filters tagged objects and chooses the nearest, by distance or by
 * angle.
 */
namespace Qorvel;

/// <summary>Blasts that hurt, push and signal whatever is around.</summary>
public static partial class applyDamage
{
    /// <summary>
    /// Lifts what is pushed away; pulling in doesn't use it.
    /// </summary>
    const float Upward = 3;

    public static void Explode(in Explosion blast)
    {
        List<Collider> reached = [];
        Physics.OverlapSphere(blast.Position, blast.Radius, reached, blast.Reaches);

        var (owner, projectile) = (blast.Blow.Attacker, blast.Blow.Projectile);
        // The owner is known by its main collider and its damage receivers. Unless HurtsOwner is
        // set, these are skipped entirely: no damage, no event and no push.
        var ownBody = Own<Collider>(owner);
        var ownParts = Target(owner)?.getDamageReceiverColliderList();
        // Two sets, because the units differ: a character with ten colliders is hurt once, yet
        // each limb with a body of its own is pushed once.
        HashSet<SceneObject> hurt = [];
        HashSet<Body> pushed = [];
        foreach (var collider in reached)
        {
            // an earlier one may have taken it along
            if (collider == null) continue;
            if (!blast.HurtsOwner && (collider == ownBody || ownParts?.Contains(collider) == true)) continue;
            if (blast.Spares != null && collider.Transform.IsBelow(blast.Spares)) continue;

            var found = collider.SceneObject;
            var away = (found.Transform.Position - blast.Position).Normalized;
            // a body with many parts is still hit once
            if (hurt.Add(getCharacterOrVehicle(found) ?? found)) Hurt(found, blast, blast.PullsIn ? -away : away);
            if (blast.RemoteEvent is { } signal) Own<remoteEventSystem>(found)?.callRemoteEvent(signal);

            // With a vehicle share applyForce finds the body; without one, canApplyForce decides
            // first whether there is anything to push.
            var body = blast.ForceOnVehicles is not null ? applyForce(found) : canApplyForce(found) ? BodyOf(found) : null;
            if (body == null || !pushed.Add(body)) continue;

            float force = blast.Force;
            // With a force of 10 and a share of 0.5, a vehicle of mass 800 gets 4000, and a crate
            // of mass 20 gets 200.
            if (blast.ForceOnVehicles is { } share) force *= body.Mass * (isVehicle(found) ? share : 1);
            if (blast.PushesAway) body.AddExplosion(force, blast.Position, blast.Radius, Upward, blast.ForceMode);
            // Pulls harder with a larger projectile, axis by axis. A blast that both pushes and
            // pulls applies both forces.
            if (blast.PullsIn) body.AddForce(-away * (projectile == null ? Vector3.One : projectile.Transform.LocalScale) * force, blast.ForceMode);
        }
    }

    static void Hurt(SceneObject found, in Explosion blast, Vector3 direction)
    {
        bool kills = blast.Blow.Kills;
        // A deadly blow takes the opposite direction to a normal one. It also ends here, without
        // the character push or the lasting damage.
        Hurt(found, blast.Blow with { Position = blast.Position, Direction = kills ? -direction : direction });
        if (kills) return;

        if (blast.PushesCharacters && checkIfCharacterCanBePushedOnExplosions(found)) pushRagdoll(found, direction);
        if (blast.Afterwards is { } harm) HurtOverTime(found, harm);
    }

    /// <summary>Pushes the living over, and the limbs of the dead and loose things away.</summary>
    public static void pushAnyCharacter(SceneObject character, float pushCharacterForce, float pushCharacterRagdollForce, Vector3 direction)
    {
        // The living are pushed through their ragdoll, by pushCharacterRagdollForce alone; without
        // a ragdoll nothing happens to them.
        if (Own<characterDamageReceiver>(character) is { } receiver && !receiver.isCharacterDead())
        {
            Ragdoll(receiver.character)?.pushCharacter(direction * pushCharacterRagdollForce);
            return;
        }
        var body = getVehicle(character) is { } vehicle ? Movable(vehicle) : Movable(character);
        // Multiplying by the mass makes the speed gained equal for light and heavy: a force of 5
        // on a mass of 80 is an impulse of 400, a change of 5 in speed.
        body?.AddForce(direction * body.Mass * pushCharacterForce, ForceMode.Impulse);
    }

    /// <summary>Whom a projectile that seeks should fly to; null for nobody.</summary>
    /// <param name="seekerAngle">Degrees from the middle of the picture; whoever is nearest to it counts then, not who is nearest to the attacker.</param>
    public static SceneObject setSeekerProjectileInfo(
        Vector3 shootPosition, IEnumerable<string> tagToLocate, bool usingScreenSpaceCamera, bool targetOnScreenForSeeker, Camera mainCamera,
        int targetToDamageLayer, Vector3 attackerPosition, bool checkIfAttackerLocatedOnRaycast, Collider attackerCollider, float seekerAngle = 0,
        SceneObject attacker = null)
    {
        // Without a camera or a positive angle, the distance to the attacker decides.
        bool aims = seekerAngle > 0 && mainCamera != null;
        // MinBy gives null when no candidate passes the filters, and the first one found on a tie.
        var target = tagToLocate.SelectMany(Scenes.FindAllTagged)
            .Where(found => found != attacker && !checkIfDead(found) && (!targetOnScreenForSeeker || IsOnScreen(found))
                && (!aims || OffMiddle(found) < seekerAngle) && IsInSight(found))
            .MinBy(found => aims ? OffMiddle(found) : Vector3.DistanceSquared(found.Transform.Position, attackerPosition));
        if (target is null) return null;
        // A character in ragdoll state is followed by its root motion transform, others by their
        // place to shoot, or by the object itself if they have none.
        if (isCharacterInRagdollState(target) && getCharacterRootMotionTransform(target) is { } hips) return hips.SceneObject;

        return getPlaceToShootGameObject(target) ?? target;

        // Inside the picture both coordinates lie between 0 and 1, and a positive Z means in front
        // of the camera. Without a camera nobody counts as on screen.
        bool IsOnScreen(SceneObject found) =>
            mainCamera != null && mainCamera.WorldToViewport(found.Transform.Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

        float OffMiddle(SceneObject found) => Vector3.Angle(mainCamera.Transform.Forward,
            (getPlaceToShoot(found) ?? found.Transform).Position - mainCamera.Transform.Position);

        bool IsInSight(SceneObject found)
        {
            // Without a place to shoot there is nothing to test, so the target counts as visible.
            if (getPlaceToShoot(found) is not { } place) return true;

            var way = place.Position - shootPosition;
            if (!Physics.Ray(shootPosition, way, out var hit, way.Length(), targetToDamageLayer)) return true;
            // If the attacker's own collider is in the way, the ray starts anew 0.2 past the hit.
            // It overwrites hit, so the last line judges what lies behind the attacker.
            if (checkIfAttackerLocatedOnRaycast && hit.Collider == attackerCollider
                && !Physics.Ray(hit.Point + way.Normalized * .2f, way, out hit, layers: targetToDamageLayer)) return true;
            return hit.Transform.IsBelow(found.Transform);
        }
    }
}
