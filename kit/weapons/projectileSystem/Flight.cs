/*
 * Moves a projectile and finds what it would otherwise pass through. initializeProjectile starts
 * the flight; without a body FlyByItself moves it and looks ahead along each step, while with a
 * body the physics moves it and LookAlongStep looks back over the way just covered. Both give a
 * hit to MeetAt, which puts the projectile at the point and passes the collider to checkSurface.
 * Steer turns it towards a target, and FlyAhead turns the direction it faces into velocity.
 */
namespace Qorvel;

/// <remarks>How it moves, and finds what it flew past too fast to touch.</remarks>
public partial class projectileSystem
{
    const float TurnSpeed = 10;

    Vector3 meshAngles;
    /// <summary>Of a projectile without a body, which flies by itself.</summary>
    Vector3 ownVelocity;
    /// <summary>Where a thrown thing was going before it hit.</summary>
    Vector3 velocityDirection;
    Vector3 placeBefore;
    bool hasPlaceBefore;
    float lookedAt, smallestHalf;

    SceneObject particles, particlesMadeOf;

    SceneObject enemy;
    Transform aim;
    float aimFrom, turnSpeed = TurnSpeed, secondsBeside;
    /// <summary>
    /// Set by setEnemy and moved to enemy by Steer once aimFrom has passed; until then it is not
    /// steered at.
    /// </summary>
    SceneObject enemyToCome;

    /// <summary>The place on somebody that it steers at; null for none.</summary>
    public Transform Followed => aim;

    void ResetFlight()
    {
        enemy = null;
        aim = null;
        enemyToCome = null;
        turnSpeed = TurnSpeed;
        secondsBeside = aimFrom = 0;
        // Otherwise the first look of a new flight would reach back to where the last one ended.
        hasPlaceBefore = false;
        velocityDirection = ownVelocity = Vector3.Zero;
    }

    /// <summary>Lets it fly.</summary>
    public virtual void initializeProjectile()
    {
        // A second call during the flight changes nothing.
        if (flies) return;

        flies = true;
        var info = currentProjectileInfo;
        if (info.setProjectileMeshRotationToFireRotation && bulletMesh != null) bulletMesh.Transform.LocalAngles = meshAngles;
        enableOrDisableMainTrailRenderer(true);
        // A thrown one always falls. Another falls only if it asks for gravity and does not hit by
        // ray cast.
        if (mainRigidbody != null) mainRigidbody.UseGravity = info.launchProjectile || info.useGravityOnLaunch && !info.useRayCastShoot;
        // A thrown one is left out, since this would overwrite the velocity it was thrown with.
        if (!info.launchProjectile && !info.useRayCastShoot) FlyAhead();
        ShowParticles(info.projectileParticles);
        if (info.projectileWithAbility && !string.IsNullOrEmpty(abilityFunctionNameAtStart)) SceneObject.Send(abilityFunctionNameAtStart);
        if (info.useRaycastCheckingOnRigidbody && mainCollider != null)
        {
            var size = mainCollider.Bounds.Size;
            // Half of the thinnest side: a box of 0.2 by 0.1 by 0.6 gives 0.05. LookAlongStep
            // takes a longer step as one that could skip something.
            smallestHalf = MathF.Min(size.X, MathF.Min(size.Y, size.Z)) / 2;
        }
    }

    // one that flies again has them already
    void ShowParticles(SceneObject template)
    {
        // The particles are made anew only for another template; with the same one the old copy is
        // just switched on again.
        if (template != particlesMadeOf)
        {
            if (particles != null) particles.Destroy();
            particles = template == null ? null : template.Clone(Transform);
            particlesMadeOf = template;
        }
        particles?.Active = true;
    }

    void FlyAhead()
    {
        // Kept for a projectile without a body too, because FlyByItself moves it by this. The
        // speed is read anew at each call, so a changed projectileSpeed takes effect here.
        ownVelocity = Transform.Forward * currentProjectileInfo.projectileSpeed;
        if (mainRigidbody is { IsKinematic: false }) mainRigidbody.Velocity = ownVelocity;
    }

    // a bullet needs no body: it looks where it is going, and so misses nothing on its way
    void FlyByItself()
    {
        var info = currentProjectileInfo;
        // A velocity of zero gives no direction to look in, so it ends here too.
        if (mainRigidbody != null || projectileUsed || projectilePaused || info.useRayCastShoot || ownVelocity == Vector3.Zero) return;

        if (info.useGravityOnLaunch) ownVelocity += Physics.Gravity * Time.FrameTime;
        // At 300 metres a second and 60 frames a second this is 5 metres, far more than a thin
        // wall, so the whole step is searched before it is taken.
        var step = ownVelocity * Time.FrameTime;
        Transform.Rotation = Quaternion.Look(ownVelocity, Transform.Up);
        if (Meets(Transform.Position, step, step.Length(), info.targetToDamageLayer, info.owner, out var hit)) MeetAt(hit);
        else Transform.Position += step;
    }

    // a step can be longer than what it should have touched
    void LookAlongStep()
    {
        var info = currentProjectileInfo;
        if (!info.useRaycastCheckingOnRigidbody || info.useRayCastShoot || mainRigidbody == null) return;

        var now = mainRigidbody.Position;
        var step = now - placeBefore;
        // A rate of 0 turns the timed look off and leaves only the length of the step to decide.
        bool late = info.customRaycastCheckingRate > 0 && Time.Now > lookedAt + info.customRaycastCheckingRate;
        // Squares are compared to save a root: with a half of 0.05, a step of 0.2 gives 0.04
        // against 0.0025 and is looked along. The first call of a flight has no earlier place and
        // only notes one.
        if (hasPlaceBefore && (late || step.LengthSquared() > smallestHalf * smallestHalf) && step != Vector3.Zero)
        {
            lookedAt = Time.Now;
            if (Meets(placeBefore, step, step.Length() + info.customRaycastCheckingDistance, info.targetToDamageLayer, info.owner, out var hit)) MeetAt(hit);
        }
        (placeBefore, hasPlaceBefore) = (now, true);
    }

    void MeetAt(in Hit hit)
    {
        // Asked before anything moves, so a collider that is refused leaves the projectile where
        // it is.
        if (!canActivateEffect(hit.Collider)) return;

        // marks and sparks belong where it went in, not where the step ended
        Transform.Position = hit.Point;
        checkSurface(hit.Collider);
    }

    /// <summary>Steers towards it.</summary>
    public void setEnemy(SceneObject newEnemy) => (enemyToCome, aimFrom) = (newEnemy, Time.Now + currentProjectileInfo.waitTimeToSearchTarget);

    void Steer()
    {
        const float aboveAim = 0.1f, longBeside = 0.8f;
        if (projectileUsed || projectilePaused || mainRigidbody is { IsKinematic: true }) return;

        // Noted before the next line, which ends the method for a thrown one without a target.
        if (currentProjectileInfo.launchProjectile && mainRigidbody is { } thrown && thrown.Velocity != Vector3.Zero) velocityDirection = thrown.Velocity;
        // One that neither homes nor has a target must not reach FlyAhead below, which would
        // overwrite its velocity and so the fall of a thrown one.
        if (!currentProjectileInfo.isHommingProjectile && !currentProjectileInfo.isSeeker && aim is null && enemyToCome is null) return;

        if (enemyToCome is not null && Time.Now >= aimFrom)
        {
            (enemy, enemyToCome) = (enemyToCome, null);
            // Falls back to the target's own transform if no place to shoot at is found on it.
            aim = applyDamage.getPlaceToShoot(enemy) ?? enemy.Transform;
        }
        else if (projectileCaptured && enemy == null) FindAnyTarget();

        if (aim != null && enemy != null)
        {
            // Going past at about a right angle adds up time, and after more than 0.8 seconds of
            // it the turn speed doubles, from 10 to 20 and then 40, until ResetFlight.
            var way = aim.Position + aim.Up * aboveAim - Transform.Position;
            // who circles its target has to turn more sharply
            if (Vector3.Angle(Transform.Forward, way) is > 80 and < 100 && (secondsBeside += Time.FrameTime) > longBeside)
                (secondsBeside, turnSpeed) = (0, turnSpeed * 2);
            // Zero would give neither a direction nor a finite 1 / length. The nearer the target,
            // the sharper the turn: at 10 metres the factor is 10.1, at 0.1 metres 20.
            if (way != Vector3.Zero)
                Transform.Rotation = Quaternion.Blend(Transform.Rotation, Quaternion.Look(way), Time.FrameTime * (turnSpeed + 1 / way.Length()));
        }
        // Also runs without a target, so a homing projectile that has none flies straight on.
        FlyAhead();
    }

    void FindAnyTarget()
    {
        // The list is static and shared by all projectiles, so it is emptied first, and what it
        // holds counts only until the next search.
        near.Clear();
        Physics.OverlapSphere(Transform.Position, currentProjectileInfo.explosionRadius, near, currentProjectileInfo.targetToDamageLayer);
        Collider nearest = null;
        foreach (var found in near)
            if (nearest is null || Vector3.DistanceSquared(found.Transform.Position, Transform.Position) < Vector3.DistanceSquared(nearest.Transform.Position,
                Transform.Position)) nearest = found;
        // If nothing is in reach, enemy and aim stay as they were. The radius searched is that of
        // the explosion.
        if (nearest is not null) (enemy, aim) = (nearest.SceneObject, nearest.Transform);
    }

    static readonly List<Collider> near = [];

    /// <summary>
    /// Only noted here; initializeProjectile puts it on the mesh, so it has to be set before the
    /// flight starts.
    /// </summary>
    public void setProjectileLocalRotation(Vector3 newRotation) => meshAngles = newRotation;

    public void enableOrDisableMainTrailRenderer(bool state)
    {
        if (mainTrailRenderer != null) mainTrailRenderer.Emitting = state;
    }

    public void creatFakeProjectileTrail(Vector3 position)
    {
        if (fakeProjectileTrail == null) return;

        // The trail is reset and moved to the projectile before it is sent to the given position,
        // so it starts from here and not from where it last was.
        fakeProjectileTrail.resetFakeProjectileTrail();
        fakeProjectileTrail.Transform.Position = Transform.Position;
        fakeProjectileTrail.instantiateFakeProjectileTrail(position);
        if (currentProjectileInfo.projectilesPoolEnabled) fakeProjectileTrail.changeDestroyForSetActiveFunction(true);
    }

    public void setFakeProjectileTrailSpeedMultiplier(float newValue) => fakeProjectileTrail?.setSpeedMultiplier(newValue);
    public void setDestroyTrailAfterTimeState(bool state) => fakeProjectileTrail?.setDestroyTrailAfterTimeState(state);
}
