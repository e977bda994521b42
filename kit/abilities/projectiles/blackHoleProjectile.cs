/*
 * Runs a projectile through its stages by the clock: activateProjectileAbility marks the shot,
 * stopBlackHole the standstill, and OnPhysicsStep compares Age with the time of each later stage.
 * Gather and Catch fill two lists, one of whole objects for damage and one of bodies for movement.
 * Pull and HurtAll work on these until dropBlackHoleObjects lets everything go and empties them.
 * What is changed on a caught object is undone only there, so OnDisable calls it too if something
 * is still held. resetProjectile makes the projectile ready for another shot.
 */
namespace Qorvel;

/// <summary>Comes to a halt, opens, and pulls in what is loose around it, until it closes and throws all of it out. There is never a second one.</summary>
/// <remarks>Its template names <see cref="activateProjectileAbility"/> as what it calls when it is fired.</remarks>
public class blackHoleProjectile : projectileSystem
{
    public float getObjectsRadius = 40;
    /// <summary>Metres a second by which things get faster in each second.</summary>
    public float blackHoleAttractionForce = 150;
    /// <summary>Metres from its middle in which things float, and drift round it.</summary>
    public float minDistanceToStopAttraction = 4;
    /// <summary>
    /// Only objects with one of these tags are held and hurt; an empty list catches nothing.
    /// </summary>
    public List<string> tagToLocate = [];
    public float damageRate = .5f;

    /// <summary>Seconds from the shot until it stands still. All others count from there.</summary>
    public float stopBulletTimer = 1;
    public float timeToOpenBlackHoleAfterShoot = .5f, timeToCloseBlackHole = .5f, blackHoleDuration = 10;
    public SceneObject openingBlackHoleParticles, closingBlackHoleParticles;
    public float timeToActivateCloseParticles = 4, timeToDestroyParticles = 10;

    [RunTime] public List<SceneObject> elementsToAbsorve = [];
    /// <summary>Of all of them, limb by limb.</summary>
    [RunTime] public List<Body> rigidbodiesToAbsorve = [];
    [RunTime] public bool abilityActivated, blackHoleActivated, objectsStored, blackHoleCloseActivated;

    const float Grows = 5, ThrownUp = 3, LastBlow = 10;
    /// <summary>Turns around it, in radians a second, and how soon whatever comes takes part in that.</summary>
    const float Drifts = 2.2f, Calms = 7;

    /// <summary>
    /// Shared by all black holes and filled anew by each search, so it is of use only within
    /// Gather.
    /// </summary>
    static readonly List<Collider> near = [];

    SceneObject opening, closing;
    float firedAt, activeAt, hurtAt, radiusBefore;

    /// <summary>
    /// Counts from the standstill. With the default times, a shot at 10 seconds halts after 11,
    /// opens after 11.5, shows its closing particles after 15 and is gone after 21.
    /// </summary>
    float Age => Time.Now - activeAt;

    public void activateProjectileAbility()
    {
        if (mainRigidbody is null) return;

        // Only those already activated are removed; other projectiles of this kind that wait for
        // their shot are left alone.
        foreach (var other in Scenes.FindAll<blackHoleProjectile>())
            if (other != this && other.abilityActivated) other.destroyProjectile();

        (abilityActivated, firedAt) = (true, Time.Now);
        mainRigidbody.UseGravity = true;
        if (mainCollider is not SphereCollider sphere) return;

        // Kept for resetProjectile, or the radius would be five times larger again with each shot.
        radiusBefore = sphere.Radius;
        sphere.Radius *= Grows;
    }

    /// <summary>It stops at walls, and passes whoever is in its way.</summary>
    public override void checkSurface(Collider surface)
    {
        // Whatever has a body is passed; only fixed surfaces stop it.
        if (!canActivateEffect(surface) || surface.Body is not null || blackHoleActivated) return;

        createImpactSound(currentProjectileInfo.impactAudioElement);
        projectileUsed = true;
        // It hangs on the wall from here on, but the black hole still begins only when
        // stopBulletTimer has run out.
        setKinematicState(true);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!abilityActivated) return;
        if (!blackHoleActivated)
        {
            if (Time.Now > firedAt + stopBulletTimer) stopBlackHole();
            return;
        }

        if (Age > timeToOpenBlackHoleAfterShoot && !blackHoleCloseActivated)
        {
            if (opening == null) opening = createParticles(openingBlackHoleParticles, timeToDestroyParticles);
            // Repeated in each step until the search meets a collider; what comes near after that
            // is not caught.
            if (!objectsStored) Gather();
            Pull();
            if (Time.Now > hurtAt + damageRate) HurtAll(1);
        }
        if (Age > timeToActivateCloseParticles && closing == null && Age < blackHoleDuration)
        {
            closing = createParticles(closingBlackHoleParticles, timeToDestroyParticles);
            opening?.Active = false;
        }
        if (Age > timeToCloseBlackHole && !blackHoleCloseActivated)
        {
            // The last blow must come before the drop, which empties the list of those to be hurt.
            HurtAll(LastBlow);
            dropBlackHoleObjects();
            blackHoleCloseActivated = true;
        }
        if (Age > blackHoleDuration) destroyProjectile();
    }

    /// <summary>It stands still in the air, and begins.</summary>
    public void stopBlackHole()
    {
        // A second call would set activeAt again and so put off every later stage.
        if (blackHoleActivated || mainRigidbody is null) return;

        setKinematicState(true);
        mainRigidbody.UseGravity = false;
        blackHoleActivated = projectileUsed = true;
        activeAt = Time.Now;
    }

    void Gather()
    {
        var info = currentProjectileInfo;
        objectsStored = Physics.OverlapSphere(Transform.Position, getObjectsRadius, near, info.targetToDamageLayer, triggers: false) > 0;
        foreach (var part in near)
        {
            var found = part.SceneObject;
            var whole = applyDamage.getCharacterOrVehicle(found);
            if (whole == null && !applyDamage.canApplyForce(found) || whole == info.owner && !info.canDamageProjectileOwner) continue;

            // A limb stands for its whole character or vehicle, a loose thing for itself. One
            // character has many colliders, and the check below keeps it from being caught once
            // for each.
            whole ??= found;
            if (elementsToAbsorve.Contains(whole)) continue;

            // The push does not ask for the tag: a character without it is thrown towards the
            // middle, but not held.
            if (applyDamage.checkIfCharacterCanBePushedOnExplosions(whole))
                applyDamage.pushRagdoll(whole, (Transform.Position - whole.Transform.Position).Normalized);
            if (tagToLocate.Contains(whole.Tag)) Catch(whole);
        }
    }

    void Catch(SceneObject whole)
    {
        elementsToAbsorve.Add(whole);
        // Without limbs only its own body is pulled, and only if physics moves it; otherwise it is
        // hurt but stays where it is.
        if (whole.Get<ragdollActivator>() is not { } limbs)
        {
            if (whole.Get<Body>() is { IsKinematic: false } body) rigidbodiesToAbsorve.Add(body);
            return;
        }
        // He must not get up or act while he is held; dropBlackHoleObjects takes back both.
        limbs.setCheckGetUpPausedState(true);
        rigidbodiesToAbsorve.AddRange(limbs.getBodyRigidbodyList());
        whole.Send("pauseAI", true);
    }

    void Pull()
    {
        var middle = Transform.Position;
        foreach (var body in rigidbodiesToAbsorve)
        {
            // A body may have been destroyed or made kinematic since it was caught.
            if (body == null || body.IsKinematic) continue;

            var way = middle - body.Position;
            body.UseGravity = false;
            // Near the middle the speed is blended towards a level circle, and rising or sinking
            // dies away. At 3 metres to the side the goal is 3 * 2.2 = 6.6 metres a second, and a
            // step of .02 seconds goes .14 of the way there. Farther out, the same step adds 3
            // metres a second towards the middle, whatever the mass.
            if (way.Length() < minDistanceToStopAttraction) body.Velocity = Vector3.Lerp(body.Velocity, Vector3.Cross(Vector3.Up, way) * Drifts,
                Calms * Time.FrameTime);
            else body.AddForce(way.Normalized * blackHoleAttractionForce, ForceMode.Acceleration);
        }
    }

    void HurtAll(float times)
    {
        // Starts the wait for the next regular blow. With a damage of 3, those take 3 each and the
        // last one 30; none of them may kill.
        hurtAt = Time.Now;
        var info = currentProjectileInfo;
        foreach (var one in elementsToAbsorve)
            if (one != null)
                applyDamage.Hurt(one, info.Blow(-Transform.Forward, one.Transform.Position, SceneObject, kills: false) with
                {
                    Amount = info.projectileDamage * times, IsConstant = times == 1, SearchesWeakSpot = times == 1 && info.searchClosestWeakSpot,
                });
    }

    /// <summary>Everything is thrown out, and lives on as before.</summary>
    public void dropBlackHoleObjects()
    {
        var info = currentProjectileInfo;
        foreach (var body in rigidbodiesToAbsorve)
        {
            if (body == null) continue;

            body.UseGravity = true;
            // As a change of velocity, the blast throws heavy and light things equally fast.
            if (!body.IsKinematic) body.AddExplosion(info.explosionForce, Transform.Position, info.explosionRadius, ThrownUp, ForceMode.VelocityChange);
        }
        foreach (var one in elementsToAbsorve)
        {
            if (one == null || one.Get<ragdollActivator>() is not { } limbs) continue;

            limbs.setCheckGetUpPausedState(false);
            one.Send("pauseAI", false);
        }
        // Emptied so that OnDisable does not throw the same things out a second time.
        rigidbodiesToAbsorve.Clear();
        elementsToAbsorve.Clear();
        opening?.Active = false;
    }

    public SceneObject createParticles(SceneObject template, float seconds)
    {
        if (template == null) return null;

        var made = template.Clone(Transform.Position, Transform.Rotation);
        made.Add(new destroyGameObject { timer = seconds });
        made.Active = true;
        return made;
    }

    protected override void OnDisable()
    {
        // If it is removed early, as by a newer black hole, those held would otherwise stay
        // without gravity and with their AI paused.
        if (elementsToAbsorve.Count > 0) dropBlackHoleObjects();
        base.OnDisable();
    }

    public override void resetProjectile()
    {
        base.resetProjectile();
        // Must come before the flags are cleared: abilityActivated tells whether the radius was
        // enlarged at all.
        if (abilityActivated && mainCollider is SphereCollider sphere) sphere.Radius = radiusBefore;
        abilityActivated = blackHoleActivated = objectsStored = blackHoleCloseActivated = false;
        // Only forgotten here; the particles go by their own timers.
        opening = closing = null;
        hurtAt = 0;
    }
}
