/*
 * Gives a hit its sound, marks, sparks and events, and puts the projectile to rest. From
 * checkSurface, ComeToRest runs first, once the projectile is used up, then LeaveMarks and
 * disableBullet for hits that count without an explosion, and CallImpactEvents last. disableBullet
 * doesn't remove anything: it sets secondsLeft, which CountDown runs down from OnFrame if
 * useDisableTimer is on. ResetImpacts clears what one flight left behind before the next.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <remarks>What a hit leaves behind, and what becomes of the projectile.</remarks>
public partial class projectileSystem
{
    /// <summary>
    /// The scorch ray starts this far back, as one starting in or behind the surface could miss it.
    /// A scorchRayCastDistance of 1 therefore reaches 0.6 ahead of the projectile.
    /// </summary>
    const float BeforeSurface = 0.4f;

    /// <summary>
    /// Also hides the mesh while a delayed ray shot waits for its hit.
    /// </summary>
    public bool disableProjectileMeshOnImpact = true;

    public bool useEventOnImpact;
    public EventList eventOnImpact = new();
    public bool sendObjectDetectedOnImpactEvent;
    public EventList<SceneObject> objectDetectedOnImpactEvent = new();
    /// <summary>Only hits on these layers call the events.</summary>
    public bool useLayerMaskImpact;
    /// <summary>
    /// Counts only while useLayerMaskImpact is on; otherwise hits on every layer call the events.
    /// </summary>
    public int layerMaskImpact;
    public bool useEventOnProjectileFiredExternally;
    public EventList eventOnProjectileFiredExternally = new();

    /// <summary>
    /// One burst for each flight: a shot through three targets sparks at the first that calls for
    /// it.
    /// </summary>
    bool sparked;

    /// <summary>
    /// Clears the fuse and the sticking as well, so that a reused projectile neither explodes nor
    /// follows a host from its last flight.
    /// </summary>
    void ResetImpacts()
    {
        sparked = exploded = explodesLater = false;
        sticks = ignoreHostsDeath = false;
        host = null;
    }

    // it lies where it fell, or falls on
    void ComeToRest(SceneObject met)
    {
        var info = currentProjectileInfo;
        // One of the three is enough to bring out the secondary mesh with its collider. Otherwise
        // the body is frozen here, unless what it met has a body of its own.
        if (info.useGravityOnLaunch || info.useGraivtyOnImpact || info.useExplosionDelay)
        {
            secondaryBulletMesh?.Active = true;
            enableOrDisableSecondaryMeshCollider(true);
        }
        else if (met.Get<Body>() is null) setKinematicState(true);
    }

    protected void LeaveMarks(SceneObject met)
    {
        var info = currentProjectileInfo;
        // Where this returns true, scorch and sparks are left out, and the impact sound is added
        // only for an explosion. Without a target the general marks are tried at once.
        if (met != null && decalManager.setImpactDecal(decalManager.checkIfHasDecalImpact(met), Transform, met, info.scorchRayCastDistance,
            info.targetForScorchLayer, true, info.projectilesPoolEnabled))
        {
            if (explodes) PlayImpact();
            return;
        }
        PlayImpact();
        if (met != null && info.scorch != null &&
            Physics.Ray(Transform.Position - Transform.Forward * BeforeSurface, Transform.Forward, out var hit, info.scorchRayCastDistance,
                info.targetForScorchLayer, triggers: false))
            decalManager.setScorch(Transform.Rotation, info.scorch, hit, met, info.projectilesPoolEnabled);
        Spark();
    }

    /// <summary>Of those that hurt nobody: no wound, and no hole.</summary>
    protected void ShowImpact()
    {
        PlayImpact();
        Spark();
    }

    void PlayImpact()
    {
        // The projectile's own sound replaces the clip in the element; without one, the element
        // keeps the clip it has.
        if (currentProjectileInfo.impactSoundEffect != null) currentProjectileInfo.impactAudioElement.clip = currentProjectileInfo.impactSoundEffect;
        createImpactSound(currentProjectileInfo.impactAudioElement);
    }

    /// <summary>
    /// Silent without an impact system or a clip. Without the pool, the projectile's own system
    /// plays it, so the projectile has to stay as long as the sound; disableBullet sees to that.
    /// </summary>
    public void createImpactSound(AudioElement impactAudioElement)
    {
        if (mainProjectileImpactSystem == null || impactAudioElement?.clip == null) return;

        const int room = 30;
        // the sound outlasts the projectile
        var sounds = currentProjectileInfo.projectilesPoolEnabled
            ? Qorvel_PoolingSystem.Spawn(mainProjectileImpactSystem.SceneObject, Transform.Position, Transform.Rotation, room).Get<projectileImpactSystem>()
            : mainProjectileImpactSystem;
        sounds.activateImpactElements(Transform.Position, impactAudioElement);
    }

    void Spark()
    {
        var info = currentProjectileInfo;
        if (sparked || info.impactParticles == null) return;

        sparked = true;
        // a blast rises, however what burst was lying there
        var turn = explodes ? Quaternion.Look(-Physics.Gravity) : Transform.Rotation;
        if (info.projectilesPoolEnabled) Qorvel_PoolingSystem.Spawn(info.impactParticles, Transform.Position, turn, info.maxAmountOfPoolElementsOnWeapon);
        else info.impactParticles.Clone(Transform.Position, turn).Active = true;
    }

    /// <summary>Stops it, and leaves it there for some seconds; never shorter than its sound.</summary>
    public void disableBullet(float seconds)
    {
        // a target doesn't count the same projectile twice within 0.3 seconds, so none is fired again before
        const float remembered = 0.35f;
        // Called after each hit that counts, but does nothing until the last one has set
        // projectileUsed.
        if (currentProjectileInfo.breakThroughObjects && !projectileUsed) return;

        var sound = currentProjectileInfo.impactSoundEffect;
        // The longest wins: 0.1 seconds asked for with a sound of 2 gives 2, and without a sound
        // 0.35.
        secondsLeft = MathF.Max(MathF.Max(seconds, remembered), sound == null ? 0 : sound.Seconds);

        // One that sticks is left out, because enableOrDisableProjectileCollider has charge of its
        // body.
        if (!sticks) setKinematicState(true);
        if (disableProjectileMeshOnImpact && bulletMesh != null) bulletMesh.Active = false;
        particles?.Active = false;
        enableOrDisableMainTrailRenderer(false);
    }

    void CallImpactEvents(SceneObject met)
    {
        if (!useEventOnImpact || useLayerMaskImpact && !Layers.Has(layerMaskImpact, met.Layer)) return;

        // Whoever wants the target hears of it before the general event is called.
        if (sendObjectDetectedOnImpactEvent) objectDetectedOnImpactEvent.Call(met);
        eventOnImpact.Call();
    }

    public void checkEventOnProjectileFiredExternally()
    {
        if (useEventOnProjectileFiredExternally) eventOnProjectileFiredExternally.Call();
    }

    public void checkRemoteEventOnProjectile(string remoteEventName) => SceneObject.Get<remoteEventSystem>()?.callRemoteEvent(remoteEventName);

    /// <summary>
    /// Calls them in the order of the list, which may be empty but not null.
    /// </summary>
    public void checkRemoteEventsOnProjectile(List<string> remoteEventNames)
    {
        foreach (string name in remoteEventNames) checkRemoteEventOnProjectile(name);
    }

    public void setKinematicState(bool state)
    {
        if (mainRigidbody != null) mainRigidbody.IsKinematic = state;
    }

    public void enableOrDisableSecondaryMeshCollider(bool state)
    {
        if (secondaryBulletMeshCollider != null) secondaryBulletMeshCollider.Enabled = state;
    }
}
