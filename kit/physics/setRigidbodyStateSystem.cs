/*
 * Makes the bodies of a list movable and pushes them. The list can be set beforehand or filled by
 * searchRigidbodiesInRadius, which has to run before a push if its finds are to take part. Pushes
 * on the list draw their bodies from Freed, which takes each out of the kinematic state just
 * before it is used; addForceToThis does the same for its own object alone.
 */
namespace Qorvel;

/// <summary>Sets things free and pushes them, or blows them apart.</summary>
public class setRigidbodyStateSystem : Behaviour
{
    public ForceMode forceMode;
    public float forceAmount, explosionRadius, explosioUpwardAmount;
    public List<SceneObject> rigidbodyList = [];

    /// <summary>Adds what lies around to the list, when asked to.</summary>
    public bool searchRigidbodiesOnRadiusEnabled;
    public float radiusToSearch;
    public int radiusLayer;
    public Transform mainTransformCenter;

    /// <summary>For its own object.</summary>
    public bool checkToAddRigidbodyIfNotFound, unparentRigidbody;

    public bool useRemoteEventOnObjectsFound;
    public List<string> removeEventNameList = [];
    public bool showDebugPrint;

    public void searchRigidbodiesInRadius()
    {
        if (!searchRigidbodiesOnRadiusEnabled) return;

        List<Collider> found = [];
        // Finds are added to what the list holds already; nothing is taken off it.
        Physics.OverlapSphere((mainTransformCenter ?? Transform).Position, radiusToSearch, found, radiusLayer);
        if (showDebugPrint) Log.Info(found.Count > 0 ? $"objects found on radius {found.Count}" : "objects not found on radius");
        // A body with several colliders can turn up more than once but is listed once; colliders
        // without a body are passed over.
        foreach (var collider in found)
            if (collider.Body is { } body && !rigidbodyList.Contains(body.SceneObject)) rigidbodyList.Add(body.SceneObject);
    }

    /// <summary>Sets all free, whatever the state.</summary>
    public void setKinematicState(bool state)
    {
        // Freed is an iterator and does nothing until it is walked through, so the empty loop is
        // what sets the bodies free.
        foreach (var _ in Freed()) { }
    }

    /// <summary>Along the transform's up.</summary>
    public void addForce(Transform forceDirection)
    {
        if (forceDirection is null) return;

        foreach (var body in Freed()) body.AddForce(forceDirection.Up * forceAmount, forceMode);
    }

    public void addExplosiveForce(Transform explosionCenter)
    {
        if (explosionCenter is null) return;

        foreach (var body in Freed()) body.AddExplosion(forceAmount, explosionCenter.Position, explosionRadius, explosioUpwardAmount, forceMode);
    }

    public void addExplosiveForceUsingObjectsMass(Transform explosionCenter)
    {
        if (explosionCenter is null) return;

        // The push grows with the mass: a forceAmount of 5 becomes 100 for a mass of 20.
        foreach (var body in Freed()) body.AddExplosion(forceAmount * body.Mass, explosionCenter.Position, explosionRadius, explosioUpwardAmount, forceMode);
    }

    public void addForceToThis(Transform forceDirection)
    {
        if (forceDirection is null) return;

        var body = Get<Body>() ?? (checkToAddRigidbodyIfNotFound ? SceneObject.Add<Body>() : null);
        if (body == null) return;

        // A kinematic body doesn't answer to forces, so this has to come before AddForce.
        body.IsKinematic = false;
        if (unparentRigidbody) Transform.SetParent(null);
        body.AddForce(forceDirection.Up * forceAmount, forceMode);
    }

    public void checkRemoteEventsOnRigidbodyList()
    {
        if (!useRemoteEventOnObjectsFound) return;

        // Walks over a copy, so that an event may change the list.
        foreach (var thing in rigidbodyList.ToArray())
            if (thing != null && thing.Get<remoteEventSystem>() is { } events)
                foreach (string name in removeEventNameList) events.callRemoteEvent(name);
    }

    IEnumerable<Body> Freed()
    {
        // The list itself is being walked, so whoever uses the bodies mustn't add to it or remove
        // from it meanwhile.
        foreach (var thing in rigidbodyList)
        {
            if (thing == null || thing.Get<Body>() is not { } body) continue;

            body.IsKinematic = false;
            yield return body;
        }
    }
}
