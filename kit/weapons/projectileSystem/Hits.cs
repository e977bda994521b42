/*
 * Decides what a projectile may hit and what that does to both sides. A hit comes from a trigger
 * contact or from rayCastShoot, which already knows the surface and settles it at once or leaves
 * it to CheckLaterHit, run from OnFrame. Both end in checkSurface: canActivateEffect sorts out
 * what it may not hit, GoesThrough and PassThrough decide whether it goes on, then damage, marks
 * and events follow. For a ray shot that still breaks through, GoOnBehind calls checkSurface again
 * with the next surface. What was met is remembered until ResetHits.
 */
namespace Qorvel;

/// <remarks>What it meets, and what that does to both.</remarks>
public partial class projectileSystem
{
    const string ArmorLayer = "Armor Surface";
    const int MostHits = 100;

    /// <summary>Characters and things that it went through.</summary>
    readonly HashSet<SceneObject> passed = [];
    /// <summary>
    /// Kept apart from passed, which holds a character once: each of his colliders has to be known
    /// here, or GoOnBehind would find the next one again.
    /// </summary>
    readonly HashSet<Collider> passedColliders = [];
    SceneObject lastMet;
    /// <summary>
    /// impacts rises only in PassThrough, for hits that count, and is held against numberOfImpacts;
    /// hits rises whether they count or not, and only guards against a loop.
    /// </summary>
    int impacts, hits;
    bool ignoreAbility;

    /// <summary>
    /// While this is set, OnTriggerEnter passes no contacts on, so only the surface named
    /// beforehand gets hit.
    /// </summary>
    bool hitsLater;
    float hitAt;
    Collider laterSurface;

    /// <summary>
    /// Called by resetProjectile; without it, a projectile from the pool would take the targets of
    /// its last flight for ones already hit.
    /// </summary>
    void ResetHits()
    {
        passed.Clear();
        passedColliders.Clear();
        impacts = hits = 0;
        ignoreAbility = hitsLater = false;
        (laterSurface, lastMet) = (null, null);
    }

    /// <summary>What a line from a muzzle ends at.</summary>
    /// <param name="shooter">Isn't in his own way.</param>
    internal static bool Meets(Vector3 from, Vector3 direction, float length, int layers, SceneObject shooter, out Hit hit)
    {
        const float past = 0.01f;
        direction = direction.Normalized;
        // length is what remains to be searched: of 50 metres, a door's trigger skipped at 20
        // leaves 29.99. The small step past the point keeps the next ray from starting on the same
        // surface.
        while (length > 0 && ragdollActivator.Meets(from, direction, out hit, length, layers, triggers: true, shooter))
        {
            if (hit.SceneObject != shooter && Stops(hit.Collider) && !IsArmorOf(shooter, hit.Collider)) return true;

            from = hit.Point + direction * past;
            length -= hit.Distance + past;
        }
        // A surface that was skipped may still be in hit, and the caller shall not get it.
        hit = default;
        return false;
    }

    // what is there only to be felt, like the room around a door handle, stops no shot
    static bool Stops(Collider surface) => !surface.IsTrigger ||
        surface.SceneObject.Get<armorSurfaceSystem>() is not null || surface.SceneObject.Get<healthManagement>() is not null
        || surface.SceneObject.Get<checkCollisionType>() is not null;

    /// <summary>Nobody's own shield is in his way.</summary>
    static bool IsArmorOf(SceneObject shooter, Collider surface) =>
        shooter != null && surface.IsTrigger && surface.SceneObject.Get<armorSurfaceSystem>()?.armorOwner == shooter;

    /// <summary>It has hit already, wherever it is.</summary>
    public virtual void rayCastShoot(Collider surface, Vector3 position, Vector3 forwardDirection)
    {
        // Read before the pose changes, as the delay below needs the distance from the old place
        // to the hit.
        var from = Transform.Position;
        currentProjectileInfo.useRayCastShoot = true;
        Transform.SetPose(position, Quaternion.Look(forwardDirection));
        initializeProjectile();
        if (!currentProjectileInfo.useRaycastShootDelay)
        {
            checkSurface(surface);
            return;
        }

        var info = currentProjectileInfo;
        float delay = info.raycastShootDelay;
        if (info.getDelayWithDistance)
        {
            // 60 metres at a speed of 300 take 0.2 seconds. A speed of zero or less means no
            // delay, and spares the division.
            delay = info.delayWithDistanceSpeed <= 0 ? 0 : Vector3.Distance(from, position) / info.delayWithDistanceSpeed;
            // A maximum of zero or less sets no limit.
            if (info.maxDelayWithDistance > 0) delay = MathF.Min(delay, info.maxDelayWithDistance);
        }
        // It already stands where it will hit, so its mesh would be seen there too early.
        if (disableProjectileMeshOnImpact && bulletMesh != null) bulletMesh.Active = false;
        if (info.useFakeProjectileTrails) setFakeProjectileTrailSpeedMultiplier(delay);
        (hitsLater, laterSurface) = (true, surface);
        hitAt = Time.Now + delay;
    }

    void CheckLaterHit()
    {
        if (!hitsLater || Time.Now < hitAt) return;

        // Cleared first, so that the hit is settled once and not again in the next frame.
        hitsLater = false;
        // what it would have hit may be gone
        if (laterSurface != null) checkSurface(laterSurface);
        else disableBullet(currentProjectileInfo.impactDisableTimer);
        if (currentProjectileInfo.useFakeProjectileTrails) fakeProjectileTrail?.stopTrailMovement();
    }

    /// <summary>It may hit this.</summary>
    public bool canActivateEffect(Collider surface)
    {
        // Seconds after firedAt in which a launched projectile hits nothing: fired at 10.00, it
        // can hit from about 10.05. Ray shots don't wait.
        const float grace = 0.05f;
        var info = currentProjectileInfo;
        if (surface == null || projectileUsed || projectilePaused || !Stops(surface)) return false;

        var met = surface.SceneObject;
        if (!Layers.Has(info.targetToDamageLayer, met.Layer)) return false;
        if (info.useCustomIgnoreTags && info.customTagsToIgnoreList.Contains(met.Tag)) return false;
        if (IsArmorOf(info.owner, surface)) return false;
        // The owner is spared unless the settings allow it, or the projectile has been captured.
        if (met == info.owner && !info.allowDamageForProjectileOwner && !projectileCaptured) return false;

        // what is thrown starts amid the hand that throws it
        return !info.launchProjectile || info.useRayCastShoot || Time.Now >= firedAt + grace;
    }

    public virtual void checkSurface(Collider surface)
    {
        var info = currentProjectileInfo;
        // The ability gets the surface before canActivateEffect is asked, and nothing below
        // happens until setIgnoreProjectileWithAbilityState(true) is called.
        if (info.projectileWithAbility && !ignoreAbility)
        {
            if (!string.IsNullOrEmpty(abilityFunctionName)) SceneObject.Send(abilityFunctionName, surface);
            return;
        }
        if (!canActivateEffect(surface)) return;

        var met = surface.SceneObject;
        // Armour on another layer is left null here, and so neither deflects nor blocks.
        var armor = met.Layer == Layers.Find(ArmorLayer) ? met.Get<armorSurfaceSystem>() : null;
        // A projectile that can be deflected does nothing else to armour: active armour catches it
        // if it isn't captured yet, otherwise the contact is dropped without damage.
        if (info.projectileCanBeDeflected && armor is not null)
        {
            if (!projectileCaptured && armor.armorActive) BeCaught(armor);
            return;
        }
        // Counts over the whole flight, so the 101st hit is refused. This also bounds how deep
        // checkSurface and GoOnBehind can call each other.
        if (++hits > MostHits)
        {
            Log.Warning($"WARNING: loop in projectile system, stopping {hits}");
            return;
        }

        lastMet = met;
        bool counts = true;
        if (GoesThrough(armor)) counts = PassThrough(surface);
        else projectileUsed = true;
        // Asks the field, not the branch above, because PassThrough may have used it up as well.
        if (projectileUsed) ComeToRest(met);

        met.Get<checkCollisionType>()?.checkTriggerWithGameObject(SceneObject, true);
        if (counts) Hurt(met);
        if (explodes) checkExplodeProjectile();
        // Turns only after Hurt has pushed along the old heading; sticking and marks below use the
        // new one.
        if (info.launchProjectile && velocityDirection != Vector3.Zero) Transform.Rotation = Quaternion.Look(velocityDirection);
        if (info.adhereToSurface) attachProjectileToSurface(met);
        else if (info.useGraivtyOnImpact && mainRigidbody != null) mainRigidbody.UseGravity = true;

        if (counts && !explodes)
        {
            LeaveMarks(met);
            disableBullet(info.impactDisableTimer);
        }
        CallImpactEvents(met);
        // Comes last because GoOnBehind moves the projectile, and all of the above reads its
        // position. One that flies meets the next surface through its trigger.
        if (info.useRayCastShoot && info.breakThroughObjects && !projectileUsed) GoOnBehind();
    }

    /// <summary>
    /// Without armour, or with armour that is inactive or doesn't block, breakThroughObjects is
    /// enough. Blocking armour needs canBreakThroughArmorSurface or a lower priority: 2 against 3
    /// lets it through, 3 against 3 doesn't.
    /// </summary>
    bool GoesThrough(armorSurfaceSystem armor) => currentProjectileInfo.breakThroughObjects &&
        (armor is not { armorActive: true, blockProjectilesFromBreakingThroughSurfaceEnabled: true } || currentProjectileInfo.canBreakThroughArmorSurface ||
            armor.armorSurfacePriorityValue < currentProjectileInfo.breakThroughArmorSurfacePriorityValue);

    /// <returns>Whether the hit counts: nobody is hit twice by the way.</returns>
    bool PassThrough(Collider surface)
    {
        var info = currentProjectileInfo;
        var met = surface.SceneObject;
        // Arm and chest both lead to the same character, so the second one doesn't count. Add
        // stands first so that the target is noted even when repeated damage is allowed.
        bool counts = passed.Add(applyDamage.getCharacterOrVehicle(met) ?? met) || info.canDamageSameObjectMultipleTimes;
        if (counts) impacts++;
        passedColliders.Add(surface);
        if (info.stopBreakThroughObjectsOnLayer && Layers.Has(info.layerToStopBreahtThroughObjects, met.Layer)) projectileUsed = true;
        // With numberOfImpacts at 3, the third hit that counts is the last; 0 and 1 both end it at
        // the first surface.
        if (!info.infiniteNumberOfImpacts && impacts >= info.numberOfImpacts) projectileUsed = true;

        // Only the first impact puts a flying projectile back on its heading; later ones leave its
        // flight alone.
        if (impacts == 1 && counts && !info.useRayCastShoot)
        {
            if (!info.ignoreNewRotationOnProjectileImpact && info.forwardDirection != Vector3.Zero) Transform.Rotation = Quaternion.Look(info.forwardDirection);
            FlyAhead();
        }
        return counts;
    }

    // a shot that hits at once has to look for what stands behind
    void GoOnBehind()
    {
        const float past = .01f;
        var (from, direction) = (Transform.Position, Transform.Forward);
        for (; ragdollActivator.Meets(from, direction, out var hit, float.PositiveInfinity, currentProjectileInfo.targetToDamageLayer, triggers: true);
            from = hit.Point + direction * past)
        {
            // Going on here runs the loop's own step, which sets the next ray just past this
            // surface. Skipped are colliders already met, jointed limbs and triggers that stop no
            // shot.
            if (passedColliders.Contains(hit.Collider) || hit.SceneObject.Get<CharacterJoint>() is not null || !Stops(hit.Collider)) continue;

            // Moved first, since damage, marks and sparks are placed by the projectile's own
            // position.
            Transform.Position = hit.Point;
            checkSurface(hit.Collider);
            return;
        }
    }

    protected void Hurt(SceneObject met)
    {
        var info = currentProjectileInfo;
        var place = Transform.Position;
        var forward = Transform.Forward;
        // A killing blow leaves out harm over time, sedation and the character push; remote
        // events, force and slicing follow either way.
        if (info.killInOneShot)
            applyDamage.Hurt(met, info.Blow(-(info.launchProjectile ? (met.Transform.Position - place).Normalized : forward), place, SceneObject, kills: true));
        else
        {
            // A damage of 0 still lands as a blow if a damage type is set.
            if (info.projectileDamage > 0 || info.damageTypeID >= 0) applyDamage.Hurt(met, info.Blow(-forward, place, SceneObject, kills: false));
            if (info.Afterwards is { } harm) applyDamage.HurtOverTime(met, harm);
            if (info.removeDamageOverTimeState) applyDamage.removeDamagetTargetOverTimeState(met);
            if (info.sedateCharacters)
                applyDamage.sedateCharacter(met, place, info.sedateDelay, info.useWeakSpotToReduceDelay, info.sedateUntilReceiveDamage, info.sedateDuration);
            if (info.pushCharacter) applyDamage.pushAnyCharacter(met, info.pushCharacterForce, info.pushCharacterRagdollForce, forward);
        }
        if (info.useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(info.remoteEventNameList, met);
        Push(met, forward);
        if (info.sliceObjectsDetected) Slice(met, forward);
        met.Get<externalDamageProperties>()?.setDamageOwner(info.owner);
    }

    void Slice(SceneObject met, Vector3 forward)
    {
        const float rest = .1f;
        var info = currentProjectileInfo;
        // The layer must always fit. With the probability in use, a roll above it spares the
        // target, and an equal one still slices.
        if (!Layers.Has(info.layerToSlice, met.Layer) || info.useGeneralProbabilitySliceObjects && info.generalProbabilitySliceObjects < Chance.Range(0, 101))
            return;

        // Only characters with weak spots have to be hit near a listed part; everything else is
        // sliced wherever it was hit.
        bool mustHitPart = info.useBodyPartsSliceList && applyDamage.characterHasWeakSpotList(met);
        if (mustHitPart && !applyDamage.checkIfDamagePositionIsCloseEnoughToWeakSpotByName(met, Transform.Position, info.bodyPartsSliceList,
            info.maxDistanceToBodyPart)) return;

        sliceSystemUtils.processObjectToSlice(met, new(SceneObject, info.owner, Transform.Position, forward, Transform.Up, rest));
    }

    protected void Push(SceneObject met, Vector3 forward)
    {
        var info = currentProjectileInfo;
        if (info.impactForceApplied == 0) return;

        var body = info.applyImpactForceToVehicles ? applyDamage.applyForce(met) : applyDamage.canApplyForce(met) ? met.Get<Body>() : null;
        if (body == null) return;

        float force = info.impactForceApplied;
        if (info.applyImpactForceToVehicles && applyDamage.isVehicle(met)) force *= info.impactForceToVehiclesMultiplier;
        // A force of 10, tripled for a vehicle, with mass 50 and a mass multiplier of 0.5 gives
        // 750. A multiplier of 0 leaves the mass out and doesn't cancel the force.
        if (info.forceMassMultiplier != 0) force *= body.Mass * info.forceMassMultiplier;
        body.AddForce(forward * force, info.forceMode);
    }

    public void setIgnoreProjectileWithAbilityState(bool state) => ignoreAbility = state;
}
