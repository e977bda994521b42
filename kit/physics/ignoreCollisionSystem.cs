/*
 * Switches off collisions between a given collider and either the main collider or a whole list,
 * on start or when activateIgnoreCollision is called.
 */
namespace Qorvel;

/// <summary>Has chosen colliders pass through each other.</summary>
public class ignoreCollisionSystem : Behaviour
{
    public bool ignoreCollisionEnabled = true;
    /// <summary>Otherwise only the main one.</summary>
    public bool useColliderList;
    public List<Collider> colliderList = [];
    /// <summary>Those of the list pass through each other, too.</summary>
    public bool forceIgnoreCollisionInBetweenObjectsOnColliderList;
    public Collider mainCollider;
    public bool activateCheckOnStart;
    public Collider colliderToIgnore;

    protected override void OnStart()
    {
        if (activateCheckOnStart) activateIgnoreCollision(colliderToIgnore);
    }

    public void activateIgnoreCollision(Collider newCollider)
    {
        if (!ignoreCollisionEnabled) return;
        if (!useColliderList)
        {
            Ignore(newCollider, mainCollider);
            return;
        }

        foreach (var listed in colliderList)
        {
            Ignore(newCollider, listed);
            if (!forceIgnoreCollisionInBetweenObjectsOnColliderList) continue;
            // Runs over the full list for each entry, so A and B are handled as A-B and B-A; A-A
            // is dropped in Ignore.
            foreach (var other in colliderList) Ignore(listed, other);
        }
    }

    static void Ignore(Collider a, Collider b)
    {
        // Empty entries and a collider paired with itself are passed over, so the list may have
        // gaps.
        if (a != null && b != null && a != b) Physics.Ignore(a, b);
    }
}
