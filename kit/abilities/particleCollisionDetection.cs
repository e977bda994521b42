/*
 * Passes on the collisions of a particle system as events, with the point touched, the object
 * touched or both. OnStart subscribes Meet to the system's Touched event, Meet filters each hit by
 * state, layer and count, and OnDestroy unsubscribes it.
 */
namespace Qorvel;

/// <summary>Says what particles touch, and where.</summary>
public class particleCollisionDetection : Behaviour
{
    public bool detectionEnabled = true;
    /// <summary>Touches nothing else.</summary>
    public bool useLayermaskOnObjectsDetected;
    public int layermaskToCheck;
    /// <summary>So many times in its life.</summary>
    public bool useCollisionMaxAmount;
    public int collisionMaxAmount;
    /// <summary>Of its own object, when empty.</summary>
    public Particles mainParticleSystem;
    public bool debugCollisionPrintActive;

    public bool useEventOnCollision = true;
    public EventList<Vector3> eventOnCollision = new();
    public bool useEventOnCollisionWithGameObject;
    public EventList<SceneObject> eventOnCollisionWithGameObject = new();

    [RunTime] public int currentCollisionCounter;

    protected override void OnStart()
    {
        if (mainParticleSystem == null) mainParticleSystem = Get<Particles>();
        mainParticleSystem?.Touched += Meet;
    }

    /// <summary>
    /// The particle system may belong to another object and outlive this one, so it must not go on
    /// calling Meet.
    /// </summary>
    protected override void OnDestroy() => mainParticleSystem?.Touched -= Meet;

    public void setDetectionEnabledState(bool state) => detectionEnabled = state;

    void Meet(Hit hit)
    {
        // Hits turned away here don't count towards the limit.
        if (!detectionEnabled || !ActiveAndEnabled || useLayermaskOnObjectsDetected && !Layers.Has(layermaskToCheck, hit.SceneObject.Layer)) return;
        if (useCollisionMaxAmount)
        {
            // With a limit of 3, the fourth hit and later ones are dropped. A limit of 0 lets none
            // through.
            if (currentCollisionCounter >= collisionMaxAmount) return;

            currentCollisionCounter++;
        }
        if (useEventOnCollision) eventOnCollision.Call(hit.Point);
        if (useEventOnCollisionWithGameObject) eventOnCollisionWithGameObject.Call(hit.SceneObject);
        Log.If(debugCollisionPrintActive, $"Particle Collision Detected with object {hit.SceneObject.Name}");
    }
}
