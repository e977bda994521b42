using Qorvel.Audio;

namespace Qorvel;

/// <summary>What a thing does to whatever is around when it blows up.</summary>
public abstract class explosiveObject : Behaviour
{
    public float explosionDamage;
    public bool ignoreShield;
    public float damageRadius;
    /// <summary>Seconds from the order.</summary>
    public float explosionDelay;
    public float explosionForce = 300;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;
    public bool pushCharacters = true;
    public bool killObjectsInRadius;
    public ForceMode explosionForceMode;
    public bool userLayerMask;
    public int layer;
    public bool applyExplosionForceToVehicles = true;
    public float explosionForceToVehiclesMultiplier = .2f;
    public bool searchClosestWeakSpot;

    public bool damageTargetOverTime;
    public float damageOverTimeDelay, damageOverTimeDuration, damageOverTimeAmount, damageOverTimeRate;
    public bool damageOverTimeToDeath;

    public bool useRemoteEventOnObjectsFound;
    public string remoteEventName = "";

    public Sound explosionSound;
    public AudioElement explosionAudioElement;
    public SceneObject explosionParticles;
    public Body mainRigidbody;

    protected override void OnStart()
    {
        if (explosionSound != null) (explosionAudioElement ??= new()).clip = explosionSound;
        mainRigidbody ??= Get<Body>();
    }

    public void setExplosionValues(float force, float radius) => (explosionForce, damageRadius) = (force, radius);

    protected void Explode(SceneObject owner, bool hurtsOwner) =>
        applyDamage.Explode(new(Transform.Position, damageRadius, new(explosionDamage, default, Transform.Position, owner, SceneObject)
        {
            IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, Type = damageTypeID, Kills = killObjectsInRadius,
            SearchesWeakSpot = searchClosestWeakSpot,
        })
        {
            Reaches = userLayerMask ? layer : Layers.Everything, HurtsOwner = hurtsOwner, Spares = Transform,
            PushesCharacters = pushCharacters, Force = explosionForce, ForceMode = explosionForceMode,
            ForceOnVehicles = applyExplosionForceToVehicles ? explosionForceToVehiclesMultiplier : null,
            Afterwards = damageTargetOverTime ? new(damageOverTimeDelay, damageOverTimeDuration, damageOverTimeAmount, damageOverTimeRate,
                damageOverTimeToDeath, damageTypeID) : null,
            RemoteEvent = useRemoteEventOnObjectsFound ? remoteEventName : null,
        });

    protected void ShowExplosion(bool isHeard = true)
    {
        if (explosionParticles != null) explosionParticles.Clone(Transform.Position, Transform.Rotation).Active = true;
        if (isHeard) AudioPlayer.PlayOneShot(explosionAudioElement, SceneObject);
    }

    protected IEnumerator<Wait> After(float seconds, Action act)
    {
        yield return Wait.Seconds(seconds);
        act();
    }

    /// <summary>Whoever carries it stands there with empty hands, and whoever waits for its end is told.</summary>
    /// <remarks>It comes before <see cref="Hide"/>: what is let go may fall.</remarks>
    internal static void End(SceneObject thing)
    {
        Qorvel_Utils.checkDropObject(thing);
        if (!applyDamage.checkIfDead(thing)) applyDamage.killCharacter(thing);
    }

    internal static void Hide(SceneObject thing, Body body, bool state = true)
    {
        thing.Get<Collider>()?.Enabled = !state;
        foreach (var part in thing.GetAllBelow<Renderer>()) part.Enabled = !state;
        if (state) body?.IsKinematic = true;
        if (thing.GetBelow<grabPhysicalObjectSystem>(inactiveToo: true) is not { } load) return;

        if (state) load.removeAllGrabObjectsFound();
        load.setGrabObjectTriggerState(!state);
        load.setActiveOrInactiveObjectState(!state);
    }
}
