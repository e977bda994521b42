/*
 * Wraps the spawning and despawning of a pooled object in events and two overridable state hooks.
 * On spawn the event comes before the hook; on despawn the hook comes first, then the event, and
 * the object goes to Qorvel_PoolingSystem last. usePoolingEnabled gates both paths, and subclasses
 * change only the hooks.
 */
namespace Qorvel;

/// <summary>Says what else happens when a pooled object comes into the world, and when it leaves.</summary>
public class Qorvel_PoolingElement : Behaviour
{
    public bool usePoolingEnabled = true;
    /// <summary>What goes back to the pool.</summary>
    public SceneObject mainPoolGameObject;
    public bool useEventOnSpawn;
    public EventList eventOnSpawn = new();
    public bool useEventOnDespawn;
    public EventList eventOnDespawn = new();
    public EventList eventToEnablePoolManagement = new();
    public EventList eventToDisablePoolManagement = new();

    [RunTime] public Vector3 currentPositionToSpawn;
    [RunTime] public Quaternion currentRotationToSpawn = Quaternion.Identity;

    public virtual void spawnPoolObject()
    {
        if (!usePoolingEnabled) return;

        checkEventOnSpawn();
        checkObjectStateAfterSpawn();
    }

    public virtual void despawnPoolObject()
    {
        // With pooling off the object is neither returned nor destroyed; it stays in the world as
        // it is.
        if (!usePoolingEnabled) return;

        checkObjectStateBeforeDespawn();
        checkEventOnDespawn();
        // Comes last because it deactivates the object, or destroys it if no pool owns it.
        Qorvel_PoolingSystem.Despawn(mainPoolGameObject);
    }

    public virtual void checkObjectStateBeforeDespawn() { }
    public virtual void checkObjectStateAfterSpawn() { }

    public void checkEventOnSpawn()
    {
        if (useEventOnSpawn) eventOnSpawn.Call();
    }

    public void checkEventOnDespawn()
    {
        if (useEventOnDespawn) eventOnDespawn.Call();
    }

    public void setPositionToSpawn(Vector3 newPosition) => currentPositionToSpawn = newPosition;
    public void setRotationToSpawn(Quaternion newRotation) => currentRotationToSpawn = newRotation;
    public void setUsePoolingEnabledState(bool state) => usePoolingEnabled = state;

    public void checkEventsOnEnableOrDisablePoolingManagementOnObject(bool state)
    {
        // Set before the event, so that listeners already read the new state.
        usePoolingEnabled = state;
        (state ? eventToEnablePoolManagement : eventToDisablePoolManagement).Call();
    }
}
