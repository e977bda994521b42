/*
 * Aims a shot, makes its projectiles and sends them off. FireProjectiles settles once where the
 * shot comes from and goes to, fills the shared info, and then has FireOne make each projectile
 * for each muzzle. A projectile either flies by itself, is thrown with a force, or has its hit
 * worked out at once by HitAtOnce. Look serves the aiming and the checks for walls, while
 * SpreadOf, Lead, FindTarget and TakeObject let a kind of weapon change single steps.
 */
namespace Qorvel;

/// <remarks>What leaves the muzzles, and where to.</remarks>
public abstract partial class firingWeapon
{
    /// <summary>What its shots can meet, unless its character says otherwise.</summary>
    public int layer;
    /// <summary>Looks through triggers for what the player aims at.</summary>
    public bool ignoreTriggerOnRaycastEnabled = true;
    public SceneObject weaponProjectile;
    public bool projectilesPoolEnabled = true;
    public int maxAmountOfPoolElementsOnWeapon = 30;
    /// <summary>Which of the scene's kinds of marks its hits leave.</summary>
    public int impactDecalIndex;

    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameList = [];
    public bool useRemoteEventOnObjectsFoundOnExplosion;
    public string remoteEventNameOnExplosion = "";

    /// <summary>
    /// One object serves all shots: it is filled anew for each call of FireProjectiles, before any
    /// projectile gets it.
    /// </summary>
    readonly projectileInfo info = new();
    /// <summary>
    /// Null leaves the projectile's special action as it is; true or false is handed to each
    /// projectile as it is taken.
    /// </summary>
    bool? specialAction;

    /// <summary>
    /// Infinity makes the looks and the instant hits unlimited.
    /// </summary>
    protected float reach => weaponSettings.useInfiniteRaycastDistance ? float.PositiveInfinity : weaponSettings.maxRaycastDistance;

    /// <summary>Where its bearer looks from; who has no camera looks along the barrel.</summary>
    protected (Vector3 From, Quaternion View) Eyes()
    {
        // Without eyes the first muzzle is used, and without muzzles the weapon's own transform,
        // so there is a place to look from in either case.
        var looksFrom = eyes;
        if (looksFrom == null) looksFrom = weaponSettings.projectilePosition.FirstOrDefault() ?? Transform;
        return (looksFrom.Position, looksFrom.Rotation);
    }

    protected void FireProjectiles(bool isThirdPersonView, bool fullBodyAwareness)
    {
        var muzzles = weaponSettings.projectilePosition;
        if (muzzles.Count == 0) return;

        // From behind, the start is moved along the view until it is level with the first muzzle,
        // and only forwards: a muzzle 3 units ahead moves it by 3, one behind it by 0. In the
        // other views the start stays at the eyes, and the barrel is checked for a wall instead.
        Shot shot = new(isThirdPersonView, fullBodyAwareness);
        (shot.From, shot.View) = Eyes();
        // whoever stands between a camera and the back before it isn't aimed at
        if (shot.FromBehind) shot.From += shot.Direction * MathF.Max(0, Vector3.Dot(muzzles[0].Position - shot.From, shot.Direction));
        else shot.Crosses = IsBlocked(shot);
        Hit seen = default;
        // With a wall before the barrel there is no target, and Lead gets an empty hit.
        if (!shot.Crosses && Look(shot.From, shot.Direction, out seen, reach)) shot.Target = seen.Point;
        // A lead replaces the target and turns the view towards it, so it has to come before
        // FillInfo, which passes the direction on.
        if (Lead(muzzles[0], seen) is { } led) (shot.Target, shot.View) = (led, Quaternion.Look(led - shot.From, shot.View * Vector3.Up));
        // Must come before the loop, because FindTarget reads the layer of targets from info.
        FillInfo(shot.Direction);

        for (int i = 0; i < muzzles.Count; i++)
        {
            ShowMuzzle(muzzles[i]);
            // Rounds are counted by muzzle and not by projectile: two muzzles with 8 projectiles
            // each send off 16 and call UseRound twice.
            for (int j = 0; j < weaponSettings.projectilesPerShoot; j++) FireOne(shot, muzzles[i], i);
            lastShoot = Time.Now;
            UseRound();
        }
    }

    // the eyes can see past a corner that would stop what leaves the barrel
    bool IsBlocked(in Shot shot)
    {
        // Thrown projectiles are left out, as are looks that meet nothing within reach.
        if (!weaponSettings.checkCrossingSurfacesOnCameraDirection || weaponSettings.launchProjectile || !Look(shot.From, shot.Direction, out var seen, reach))
            return false;

        var muzzle = weaponSettings.projectilePosition[0].Position;
        // Looks from the muzzle to the point that the eyes see, and no further. Meeting another
        // collider on the way means that the barrel is blocked; meeting the same one, or nothing,
        // means that it is free.
        return Look(muzzle, seen.Point - muzzle, out var met, Vector3.Distance(muzzle, seen.Point)) && met.Collider != seen.Collider;
    }

    bool Look(Vector3 from, Vector3 direction, out Hit hit, float length)
    {
        const float past = 0.2f;
        bool triggers = !ignoreTriggerOnRaycastEnabled;
        // If the bearer's own body is met first, a second look starts 0.2 units past that point.
        // It has the full length again, and its result replaces the first one, even if it meets
        // nothing.
        return ragdollActivator.Meets(from, direction, out hit, length, layers, triggers, playerControllerGameObject)
            && (hit.Collider != ownBody
                || ragdollActivator.Meets(hit.Point + direction * past, direction, out hit, length, layers, triggers, playerControllerGameObject));
    }

    void FireOne(in Shot shot, Transform muzzle, int muzzleIndex)
    {
        // Without a projectile nothing flies, but the flash has been shown and FireProjectiles
        // still uses the round.
        if (Take(muzzle, shot.View) is not { } projectile) return;

        // The muzzle lies beside the line of sight, so the projectile is turned to meet that line
        // at the target. Otherwise it keeps the rotation of the view that it was made with.
        if (!weaponSettings.launchProjectile && !weaponSettings.fireWeaponForward && shot.Target is { } target)
            projectile.Transform.Rotation = Quaternion.Look(target - muzzle.Position, shot.View * Vector3.Up);
        GiveGravity(projectile.SceneObject);
        if (weaponSettings.launchProjectile) Throw(projectile, shot);

        // Rolled once for each projectile, so that its model and its instant hit scatter alike.
        var spread = Spread(shot);
        projectile.Transform.Rotation *= spread;
        if (weaponSettings.setProjectileMeshRotationToFireRotation) projectile.setProjectileLocalRotation(muzzle.LocalAngles);
        projectile.setProjectileInfo(info);
        if (FindTarget(muzzle, muzzleIndex) is { } enemy) projectile.setEnemy(enemy);

        // A blocked barrel also forces an instant hit, even for a weapon whose projectiles would
        // fly, since one starting at the muzzle would end at the wall.
        if (weaponSettings.useRayCastShoot || shot.Crosses) HitAtOnce(projectile, shot, muzzle, spread);
        else projectile.initializeProjectile();
    }

    projectileSystem Take(Transform muzzle, Quaternion view)
    {
        // Null if there is no object to take, or if it carries no projectileSystem.
        if (TakeObject(muzzle, view)?.Get<projectileSystem>() is not { } projectile) return null;

        // A copy out of the pool has flown before, so it is reset before anything is set on it.
        projectile.checkToResetProjectile();
        if (specialAction is { } state) projectile.setProjectileSpecialActionActiveState(state);
        return projectile;
    }

    protected virtual SceneObject TakeObject(Transform muzzle, Quaternion view) => weaponProjectile == null ? null
        : projectilesPoolEnabled ? Qorvel_PoolingSystem.Spawn(weaponProjectile, muzzle.Position, view, maxAmountOfPoolElementsOnWeapon)
        : weaponProjectile.Clone(muzzle.Position, view);

    void HitAtOnce(projectileSystem projectile, in Shot shot, Transform muzzle, Quaternion spread)
    {
        var (from, direction) = Line(shot, muzzle);
        // The spread is applied within the rotation of the shot, so it scatters around the shot's
        // direction and not around the world's axes.
        direction = Quaternion.Look(direction, shot.View * Vector3.Up) * spread * Vector3.Forward;
        if (projectileSystem.Meets(from, direction, reach, layers, playerControllerGameObject, out var hit))
        {
            if (weaponSettings.useFakeProjectileTrails) projectile.creatFakeProjectileTrail(hit.Point);
            projectile.rayCastShoot(hit.Collider, hit.Point, direction);
            return;
        }

        // Nothing was met: the trail is drawn to a point 50 units away, and the projectile is
        // ended here, as it has nothing to hit.
        const float trailLength = 50, trailSpeed = 0.3f;
        projectile.initializeProjectile();
        if (weaponSettings.useFakeProjectileTrails)
        {
            projectile.creatFakeProjectileTrail(from + direction * trailLength);
            projectile.setFakeProjectileTrailSpeedMultiplier(trailSpeed);
            projectile.setDestroyTrailAfterTimeState(true);
        }
        projectile.destroyProjectile();
    }

    (Vector3 From, Vector3 Direction) Line(in Shot shot, Transform muzzle)
    {
        // A blocked barrel overrules firing forward, because the line must then start at the eyes.
        if (weaponSettings.fireWeaponForward && !shot.Crosses) return (muzzle.Position, Transform.Forward);

        if (weaponSettings.checkIfSurfacesCloseToWeapon && shot.IsThirdPerson && manager is not { usedByAI: true })
        {
            // Starts behind the muzzle, so that a surface which the barrel already reaches into is
            // still met: 1 unit with full body awareness, otherwise 0.4.
            var behind = muzzle.Position - muzzle.Forward * (shot.FullBodyAwareness ? 1 : 0.4f);
            if (Look(behind, shot.Direction, out _, weaponSettings.minDistanceToCheck))
                return (shot.FullBodyAwareness ? behind : muzzle.Position, Transform.Forward);
        }
        return (shot.From, shot.Direction);
    }

    /// <summary>A random turn, as far as the weapon scatters.</summary>
    Quaternion Spread(in Shot shot)
    {
        float most = weaponSettings.useProjectileSpread ? SpreadOf(shot) : 0;
        // Three separate angles: with 2 degrees, each axis turns by something between -2 and 2.
        // Zero or less gives no turn.
        return most <= 0 ? Quaternion.Identity : Quaternion.Euler(Chance.Range(-most, most), Chance.Range(-most, most), Chance.Range(-most, most));
    }

    /// <summary>Degrees to each side.</summary>
    protected virtual float SpreadOf(in Shot shot) => weaponSettings.thirdPersonSpreadAmountAiming;

    void Throw(projectileSystem projectile, in Shot shot)
    {
        const float blind = 100;
        if (projectile.getProjectileRigibody() is not { } body) return;

        body.IsKinematic = false;
        // Stops what is left of an earlier flight, which would otherwise add to the new force.
        body.Velocity = body.AngularVelocity = Vector3.Zero;
        if (!weaponSettings.useParableSpeed)
        {
            var along = weaponSettings.parableDirectionTransform;
            body.AddForce((along == null ? shot.Direction : along.Forward) * weaponSettings.projectileSpeed, ForceMode.Impulse);
            return;
        }
        var from = projectile.Transform.Position;
        var target = shot.Target;
        // Aims at a point in the air, so that an arc can be worked out without a surface: with a
        // distance of 30, it lies 30 units ahead of the projectile.
        if (target is null && weaponSettings.useMaxDistanceWhenNoSurfaceFound) target = from + shot.Direction * weaponSettings.maxDistanceWhenNoSurfaceFound;
        var up = playerCameraGameObject == null ? Vector3.Up : playerCameraGameObject.Transform.Up;
        // Arc gives a velocity, so it is applied as one, whatever the body weighs. Without any
        // target the projectile flies straight ahead at 100.
        body.AddForce(target is { } place ? Arc.VelocityTo(from, place, up) : projectile.Transform.Forward * blind, ForceMode.VelocityChange);
    }

    // a projectile out of the pool may still fall as the one who fired it last
    void GiveGravity(SceneObject fired)
    {
        if (!weaponSettings.checkGravitySystemOnProjectile || shooter is null) return;

        var up = shooter.getCurrentNormal();
        var gravity = fired.Get<artificialObjectGravity>();
        // An object without the component needs none while up is the world's up. One that has it
        // is set in any case, since it may hold another direction.
        if (gravity is null && Vector3.DistanceSquared(up, Vector3.Up) < 1e-10f) return;

        gravity ??= fired.Add<artificialObjectGravity>();
        gravity.setCurrentGravity(-up);
        gravity.setZeroGravityActiveState(shooter.zeroGravityModeOn);
        if (!shooter.zeroGravityModeOn && weaponSettings.checkCircumnavigationValuesOnProjectile)
            Qorvel_Utils.setGravityValueOnObjectFromPlayerValues(gravity, playerControllerGameObject,
                weaponSettings.gravityForceForCircumnavigationOnProjectile);
    }

    void FillInfo(Vector3 direction)
    {
        // Comes first, because the lines below replace some of what it takes over, such as the
        // damage and the impact sound.
        info.TakeSettings(weaponSettings);
        info.forwardDirection = direction;
        info.owner = playerControllerGameObject;
        info.impactDecalIndex = impactDecalIndex;
        info.useRemoteEventOnObjectsFound = useRemoteEventOnObjectsFound;
        info.remoteEventNameList = remoteEventNameList;
        info.useRemoteEventOnObjectsFoundOnExplosion = useRemoteEventOnObjectsFoundOnExplosion;
        info.remoteEventNameOnExplosion = remoteEventNameOnExplosion;
        info.projectilesPoolEnabled = projectilesPoolEnabled;
        info.maxAmountOfPoolElementsOnWeapon = maxAmountOfPoolElementsOnWeapon;
        if (customImpactSound != null) info.impactSoundEffect = customImpactSound;
        // The extra is added before multiplying: damage 20 with 5 extra and a multiplier of 1.5
        // gives 37.5.
        if (manager != null) info.projectileDamage = (weaponSettings.projectileDamage + manager.extraDamageStat) * manager.damageMultiplierStat;
        SayWhomToHit(info);
    }

    protected abstract void SayWhomToHit(projectileInfo info);

    public void setProjectileSpecialActionValue(bool state) => specialAction = state;
    /// <summary>
    /// Turning it on keeps a value that was set before, and starts with false if there is none.
    /// Turning it off forgets the value.
    /// </summary>
    public void setProjectileSpecialActionActiveState(bool state) => specialAction = state ? specialAction ?? false : null;

    /// <summary>Where a shot comes from and goes to.</summary>
    protected struct Shot(bool isThirdPerson, bool fullBodyAwareness)
    {
        public readonly bool IsThirdPerson = isThirdPerson, FullBodyAwareness = fullBodyAwareness;
        public Vector3 From;
        public Quaternion View;
        /// <summary>A wall is between the muzzle and what the eyes see.</summary>
        public bool Crosses;
        /// <summary>What the player aims at.</summary>
        public Vector3? Target;

        public readonly Vector3 Direction => View * Vector3.Forward;
        /// <summary>The camera stands behind the character.</summary>
        public readonly bool FromBehind => IsThirdPerson && !FullBodyAwareness;
    }
}
