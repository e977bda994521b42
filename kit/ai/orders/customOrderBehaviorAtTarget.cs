/*
 * Picks whom an order is aimed at. getCustomTarget returns the giver himself if so set; otherwise
 * it tries InView, which takes the locked target or searches the screen with FindOnScreen, and
 * falls back on Otherwise, which subclasses can replace. Candidates supplies the search with
 * living tagged objects and, if wanted, points to look at. The cameras it measures with are filled
 * in from the giver's before the search.
 */
namespace Qorvel;

/// <summary>An order that is aimed at whom the player looks at.</summary>
public abstract class customOrderBehaviorAtTarget : customOrderBehavior
{
    /// <summary>Who can be meant.</summary>
    public List<string> tagToLocate = [];
    /// <summary>First whoever the view is locked on.</summary>
    public bool checkIfTargetOnLockOnViewEnabled = true;
    /// <summary>The one who gives the order, whoever is in view.</summary>
    public bool sendPlayerAsTarget;

    /// <summary>Then whoever is in view.</summary>
    public bool getClosestTargetToCameraViewIfNoLockOnActive;
    public float maxDistanceToFindTarget = 300;
    public bool searchPointToLookComponents = true;
    public bool lookOnlyIfTargetOnScreen;
    public bool checkObstaclesToTarget;
    public int layerToLook, pointToLookComponentsLayer;
    /// <summary>The one nearest the middle of the view instead of the one nearest to the player.</summary>
    public bool getClosestToCameraCenter;
    public bool useMaxDistanceToCameraCenter;
    public float maxDistanceToCameraCenter = 200;

    // By default those of the one who gives the order.
    public Transform mainCameraTransform, playerCameraTransform;
    public playerCamera mainPlayerCamera;
    public Camera mainCamera;

    public override Transform getCustomTarget(Transform character, Transform orderOwner)
    {
        // Comes before the test of the follower, so even one who can't attack gets this target.
        if (sendPlayerAsTarget) return orderOwner;
        // A follower without findObjectivesSystem, or with attack type none, gets no target at
        // all.
        if (character?.SceneObject.GetBelow<findObjectivesSystem>() is not { attackType: not findObjectivesSystem.AIAttackType.none }) return null;

        return InView(orderOwner) ?? Otherwise(orderOwner);
    }

    /// <summary>The nearest one alive.</summary>
    protected virtual Transform Otherwise(Transform orderOwner) => orderOwner == null ? null
        : Tagged().Where(thing => !applyDamage.checkIfDead(thing.SceneObject))
            .MinBy(thing => Vector3.DistanceSquared(thing.Position, orderOwner.Position));

    Transform InView(Transform orderOwner)
    {
        // Null here means only that nobody is in view; getCustomTarget then goes on to Otherwise.
        if (!checkIfTargetOnLockOnViewEnabled || orderOwner?.Get<playerComponentsManager>()?.mainPlayerCamera is not { } view || view == null) return null;

        // A locked object that isn't a character or a part to shoot at doesn't end the matter: the
        // search on the screen may still follow.
        if (view.isPlayerLookingAtTarget() && view.lastCharacterToLook is { } locked && IsCharacter(locked))
        {
            Log.If(showDebugPrint, $"target located {locked.Name}");
            return locked;
        }
        if (!getClosestTargetToCameraViewIfNoLockOnActive) return null;

        // Filled only where empty, so cameras that were assigned win, and those taken once are
        // kept for later orders. FindOnScreen and Candidates rely on them.
        if (mainPlayerCamera == null) mainPlayerCamera = view;
        if (playerCameraTransform == null) playerCameraTransform = view.playerCameraTransform;
        if (mainCameraTransform == null) mainCameraTransform = view.mainCameraTransform;
        if (mainCamera == null) mainCamera = view.getMainCamera();
        // Tagged objects and points to look at needn't be characters, so the winner is tested. If
        // he fails, the result is null and not the second best.
        return FindOnScreen() is { } seen && IsCharacter(seen) ? seen : null;
    }

    Transform FindOnScreen()
    {
        if (mainCamera == null) return null;

        Transform best = null;
        // The limit applies only when measuring from the middle of the view; otherwise distance is
        // bounded by Candidates alone. With a limit of 200, candidates at 150 and 90 yield the one
        // at 90, and one at exactly 200 is not taken.
        float least = getClosestToCameraCenter && useMaxDistanceToCameraCenter ? maxDistanceToCameraCenter : float.PositiveInfinity;
        foreach (var candidate in Candidates())
        {
            var place = AimAt(candidate);
            // Within the view means both viewport coordinates between 0 and 1 and a positive
            // depth; without the depth test, things behind the camera could pass. The ray is cast
            // last, for those that got this far.
            if (lookOnlyIfTargetOnScreen && mainCamera.WorldToViewport(place) is not { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }
                || checkObstaclesToTarget && IsHidden(place, candidate)) continue;

            float distance = getClosestToCameraCenter ? mainCamera.DistanceToCenter(place)
                : Vector3.Distance(candidate.Position, playerCameraTransform.Position);
            // Strictly less, so of two equally near the earlier one stays.
            if (distance < least) (best, least) = (candidate, distance);
        }
        if (best != null) Log.If(showDebugPrint, $"target found {best.Name}");
        return best;
    }

    IEnumerable<Transform> Candidates()
    {
        var center = playerCameraTransform.Position;
        // Measured from the player's camera, not from the follower. The dead are sorted out here;
        // points to look at, added below, aren't tested for that.
        var found = Tagged().Where(thing => Vector3.Distance(thing.Position, center) < maxDistanceToFindTarget && !applyDamage.checkIfDead(thing.SceneObject));
        if (!searchPointToLookComponents) return found;

        List<Collider> around = [];
        Physics.OverlapSphere(center, maxDistanceToFindTarget, around, pointToLookComponentsLayer);
        // Only trigger colliders with an enabled pointToLook count, and what is returned is the
        // transform they point to, not their own.
        return found.Concat(around.Where(collider => collider.IsTrigger && collider.SceneObject.Get<pointToLook>() is { pointToLookEnabled: true })
            .Select(collider => collider.SceneObject.Get<pointToLook>().getPointToLookTransform()));
    }

    /// <summary>
    /// Evaluated lazily: the scenes are searched anew each time the result is gone through.
    /// </summary>
    IEnumerable<Transform> Tagged() => tagToLocate.SelectMany(Scenes.FindAllTagged).Select(thing => thing.Transform);

    bool IsHidden(Vector3 place, Transform candidate)
    {
        // Goes from the target to the camera and is exactly as long as the gap, so what lies
        // behind the camera doesn't count as an obstacle.
        var way = mainCameraTransform.Position - place;
        if (!Physics.Ray(place, way.Normalized, out var hit, way.Length(), layerToLook)) return false;

        Log.If(showDebugPrint, $"obstacle detected {hit.Collider.Name} {candidate.Name}");
        return true;
    }

    static bool IsCharacter(Transform thing) => applyDamage.isCharacter(thing.SceneObject) || applyDamage.getCharacterFromPlaceToShoot(thing) != null;
    /// <summary>
    /// Aims at the place to shoot if there is one, otherwise at the object's own position.
    /// </summary>
    static Vector3 AimAt(Transform thing) => (applyDamage.getPlaceToShoot(thing.SceneObject) ?? thing).Position;
}
