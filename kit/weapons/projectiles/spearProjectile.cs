/*
 * A hit halts the spear, deals the damage and then goes one of two ways: a dead target with an
 * active ragdoll is hung on the spear and flown onward by a coroutine, anything else gets the
 * spear stuck in it. The flight moves the transform itself, step by step, until a wall is near,
 * the time is up or the body no longer hangs there. The flight and the clean-up share victim and
 * hips, and the body has to be let go before the base class resets or destroys the projectile.
 */
namespace Qorvel;

/// <summary>Takes whom it kills along, and pins him to the next wall. Its template names <see cref="checkObjectDetected"/> as its ability.</summary>
public class spearProjectile : projectileSystem
{
    /// <summary>What it can be stopped by, and from how near.</summary>
    public int layer;
    public float rayDistance = 1;
    /// <summary>From so far it slows down to the speed with which it hit.</summary>
    public float extraDistanceRaycast = 5;
    /// <summary>Of the speed with which it hit.</summary>
    public float carryingRagdollSpeedMultiplier = 3;
    /// <summary>Metres in a physics step; 0 for no limit.</summary>
    public float maxProjectileSpeedClamp = 30;
    /// <summary>Seconds until it falls, when nothing comes.</summary>
    public float delayToDropSpearIfNotSurfaceFound = 10;
    /// <summary>Only so many of 100 hits kill.</summary>
    public bool useGeneralProbabilityToKillTargets;
    public float generalProbabilityToKillTargets;

    [RunTime] public bool carryingRagdoll, surfaceFound;

    ragdollActivator victim;
    Transform hips;
    Routine updateCoroutine;

    public void checkObjectDetected(Collider surface)
    {
        if (!canActivateEffect(surface)) return;

        var (met, info) = (surface.SceneObject, currentProjectileInfo);
        // Read before the body is made kinematic, as the flight goes on from this speed. Without a
        // body it is taken to be projectileSpeed straight ahead.
        float speed = (mainRigidbody?.Velocity ?? Transform.Forward * info.projectileSpeed).Length();
        projectileUsed = true;
        setKinematicState(true);
        enableOrDisableMainTrailRenderer(false);
        LeaveMarks(met);

        // The roll can only take a kill away, never grant one without killInOneShot. With a
        // probability of 30, a roll of 30 still kills and one of 31 does not.
        bool kills = info.killInOneShot && !(useGeneralProbabilityToKillTargets && generalProbabilityToKillTargets < Chance.Range(0, 101));
        applyDamage.Hurt(met, info.Blow(-Transform.Forward, Transform.Position, SceneObject, kills) with { IsConstant = false });

        // Asked after the blow, which may be what killed him. A dead target without an active
        // ragdoll takes the other way, and the spear sticks in it.
        if (met.Get<ragdollActivator>() is { } body && body.isRagdollActive() && applyDamage.checkIfDead(met)) Carry(body, speed);
        else
        {
            bool lives = applyDamage.attachObjectToSurfaceFound(met.Transform, Transform, Transform.Position, checkRagdoll: true, Vector3.Zero);
            setIgnoreParentDestroyedState(lives || applyDamage.isCharacter(met));
            checkProjectilesParent();
        }
        Push(met, Transform.Forward);
    }

    void Carry(ragdollActivator body, float speed)
    {
        (victim, hips) = (body, body.getRootMotion());
        Transform.SetParent(null);
        body.getHipsRigidbody().IsKinematic = true;
        hips.SetParent(Transform);
        body.setRagdollOnExternalParent(Transform);
        projectileUsed = false;
        projectilePaused = carryingRagdoll = true;
        surfaceFound = false;
        StartRoutine(ref updateCoroutine, Fly(speed));
    }

    IEnumerator<Wait> Fly(float speed)
    {
        float faster = carryingRagdollSpeedMultiplier, until = Time.Now + delayToDropSpearIfNotSurfaceFound;
        // The first point found is kept, so the distance to it shrinks as the hips come nearer.
        // Until then the long ray is cast anew in each step and the distance counts as infinite.
        Vector3? wall = null;
        while (!surfaceFound)
        {
            yield return Wait.PhysicsStep;
            // he has got up again
            if (hips == null || hips.Parent != Transform) break;

            wall ??= Ahead(extraDistanceRaycast);
            float left = wall is { } place ? Vector3.Distance(hips.Position, place) : float.PositiveInfinity;
            // Caps the multiplier at 1 near the wall: after a hit at 20 m/s the spear flies at 60,
            // and at 20 for the last 5 metres. A multiplier below 1 stays as it is.
            if (left < extraDistanceRaycast) faster = MathF.Min(faster, 1);
            // The short ray looks from where the hips are now, and so notices what has come into
            // the way since the wall was fixed.
            surfaceFound = left < rayDistance || Ahead(rayDistance) is not null;
            if (surfaceFound) break;

            float step = speed * faster * Time.PhysicsStep;
            // The limit is for one step, not for a second: at 60 m/s and a step of .02 seconds the
            // spear moves 1.2 metres, far below 30.
            Transform.Position += Transform.Forward * (maxProjectileSpeedClamp > 0 ? MathF.Min(step, maxProjectileSpeedClamp) : step);
            if (Time.Now < until) continue;

            // Time is up: this ends the loop although no wall was met, and the spear, with the
            // body still on it, is left to gravity and a last push.
            surfaceFound = true;
            setKinematicState(false);
            if (mainRigidbody is not { } body) break;

            body.UseGravity = true;
            body.AddForce(Transform.Forward * (speed * faster));
        }
        carryingRagdoll = false;
    }

    /// <summary>
    /// A hit on something that has a physics body counts as nothing found, so loose things do not
    /// stop the flight.
    /// </summary>
    Vector3? Ahead(float length) =>
        Physics.Ray(hips.Position, Transform.Forward, out var hit, length, layer, triggers: false) && hit.Body == null ? hit.Point : null;

    public void stopUpdateCoroutine() => StopRoutine(ref updateCoroutine);

    public override void destroyProjectile()
    {
        // The body has to leave first; as a child of the spear it would share whatever becomes of
        // it.
        LetGo();
        base.destroyProjectile();
    }

    public override void resetProjectile()
    {
        LetGo();
        stopUpdateCoroutine();
        base.resetProjectile();
        carryingRagdoll = surfaceFound = false;
    }

    /// <summary>The dead stay where they are when the spear goes.</summary>
    void LetGo()
    {
        // Hips that hang elsewhere by now are left as they are, and only the references are
        // dropped.
        if (victim != null && hips != null && hips.Parent == Transform)
        {
            hips.SetParent(victim.Transform.Parent);
            victim.getHipsRigidbody().IsKinematic = false;
            victim.setRagdollOnExternalParent(null);
        }
        (victim, hips) = (null, null);
    }
}
