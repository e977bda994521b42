/*
 * Fixes a projectile to what it hit and lets it share that thing's fate. checkSurface calls
 * attachProjectileToSurface, which looks for the surface, has decalManager place the projectile
 * there and notes the health of its new parent as host. CheckHost, run from OnFrame, then drops or
 * destroys the projectile once the host is dead or gone.
 */
namespace Qorvel;

/// <remarks>Arrows and knives stay in what they hit, until that dies or goes.</remarks>
public partial class projectileSystem
{
    public bool useEventOnAdhereToSurface;
    public EventList<SceneObject> eventOnAdhereToSurface = new();

    bool sticks, ignoreHostsDeath;
    healthManagement host;

    /// <summary>It belongs to what holds it now, and shares its fate.</summary>
    public void checkProjectilesParent()
    {
        sticks = true;
        // Reads the parent, so it has to run after the projectile was placed.
        host = Transform.Parent == null ? null : Transform.Parent.SceneObject.Get<healthManagement>();
    }

    protected void attachProjectileToSurface(SceneObject met)
    {
        const float behind = 0.7f, around = 0.3f, reach = 0.35f;
        var info = currentProjectileInfo;
        var (place, ahead) = (Transform.Position, Transform.Forward);
        // Starts 0.7 back and reaches at least to the projectile itself; if it finds nothing,
        // short sphere casts ahead, down and up are tried in turn.
        if (Physics.Ray(place - ahead * behind, ahead, out var hit, MathF.Max(info.scorchRayCastDistance, behind), info.targetToDamageLayer, triggers: false))
        {
            secondaryBulletMesh?.Active = true;
        }
        else if (!Feels(ahead) && !Feels(-Transform.Up) && !Feels(Transform.Up)) return;

        decalManager.placeProjectileInSurface(Transform.Rotation, Transform, hit, met, info.adhereToLimbs, info.ignoreSetProjectilePositionOnImpact);
        checkProjectilesParent();
        enableOrDisableProjectileCollider(false);
        if (useEventOnAdhereToSurface) eventOnAdhereToSurface.Call(met);

        bool Feels(Vector3 direction) => Physics.SphereCast(place, around, direction, out hit, reach, info.targetToDamageLayer, triggers: false);
    }

    void CheckHost()
    {
        // A host that never was is null itself and ends here; a destroyed one only compares equal
        // to null, and goes on.
        if (!sticks || host is null || ignoreHostsDeath || host != null && !host.checkIfDeadWithHealthManagement()) return;

        host = null;
        // Without a collider it couldn't lie anywhere.
        if (secondaryBulletMeshCollider == null)
        {
            destroyProjectile();
            return;
        }
        Transform.SetParent(null);
        enableOrDisableProjectileCollider(true);
    }

    /// <summary>Lies loose, or sticks.</summary>
    public void enableOrDisableProjectileCollider(bool state)
    {
        setKinematicState(!state);
        if (mainRigidbody != null) mainRigidbody.UseGravity = state;
        enableOrDisableSecondaryMeshCollider(state);
    }

    public void setIgnoreParentDestroyedState(bool state) => ignoreHostsDeath = state;
}
