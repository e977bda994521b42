/*
 * Gathers what can be looked at around the rig's root, drops the dead and, if asked, the unseen,
 * and takes the one with the least distance. getClosestTargetToLook does this for the free camera:
 * Candidates collects, CanBeMeant sifts, and WeakSpot or AimAt narrows the winner down to the
 * point that is looked at. The sifted list stays in targetsListToLookTransform, from which a flick
 * of the view picks the next target without a new search. The helpers for screen places and
 * obstacles serve the other parts of the camera too.
 */
namespace Qorvel;

/// <summary>Whom the view can be kept on, and which of them is meant.</summary>
public partial class playerCamera
{
    /// <summary>From the rig's root.</summary>
    public float maxDistanceToFindTarget;
    /// <summary>Asks the layer for them in place of the tags. What lies on it also hides them; without any, what stops the camera.</summary>
    public bool useLayerToSearchTargets;
    public int layerToLook;
    public List<string> tagToLookList = [];
    public bool searchPointToLookComponents;
    public int pointToLookComponentsLayer;

    public bool lookOnlyIfTargetOnScreen, checkObstaclesToTarget;
    /// <summary>The one nearest the middle of the view instead of the one nearest to the character.</summary>
    public bool getClosestToCameraCenter;
    public bool useMaxDistanceToCameraCenter;
    /// <summary>
    /// Compared with FromCenter, which adds the depth to the pixels: 30 pixels off the middle and
    /// 40 metres ahead count as 50.
    /// </summary>
    public float maxDistanceToCameraCenter;
    public bool lookAtBodyPartsOnCharacters;
    public List<string> bodyPartsToLook = [];
    public bool showDebugPrint;

    /// <summary>All that the last search found.</summary>
    [RunTime] public List<Transform> targetsListToLookTransform = [];
    [RunTime] public int currentTargetToLookIndex;

    /// <summary>
    /// Filled by SaveTargetSettings, which has to run before the setters below change anything.
    /// ShowLock puts the two values for the camera center back at the end of a lock, so a limit set
    /// from outside lasts no longer than that.
    /// </summary>
    float originalMaxDistanceToFindTarget, originalMaxDistanceToCameraCenterValue;
    bool originalUsemaxDistanceToCameraCenterValue, originalLookAtBodyPartsOnCharacters;

    public void setMaxDistanceToFindTargetValue(float newValue) => maxDistanceToFindTarget = newValue;
    public void setOriginalmaxDistanceToFindTargetValue() => maxDistanceToFindTarget = originalMaxDistanceToFindTarget;
    public void setLookAtBodyPartsOnCharactersState(bool state) => lookAtBodyPartsOnCharacters = state;
    public void setOriginalLookAtBodyPartsOnCharactersState() => lookAtBodyPartsOnCharacters = originalLookAtBodyPartsOnCharacters;
    public void setMaxDistanceToCameraCenter(bool useMaxDistance, float newValue) =>
        (useMaxDistanceToCameraCenter, maxDistanceToCameraCenter) = (useMaxDistance, newValue);

    /// <summary>For the free camera.</summary>
    public bool getClosestTargetToLook()
    {
        targetsListToLookTransform.Clear();
        foreach (var candidate in Candidates())
            if (CanBeMeant(candidate)) targetsListToLookTransform.Add(candidate);

        Transform best = null;
        float least = float.PositiveInfinity;
        foreach (var candidate in targetsListToLookTransform)
        {
            // With no main camera FromCenter gives 0 for each, and the first candidate wins
            // because only a smaller value replaces it.
            float value = getClosestToCameraCenter ? FromCenter(AimAt(candidate).Position)
                : Vector3.Distance(candidate.Position, playerCameraTransform.Position);
            // With body parts the limit waits until the spot is known. With a limit of 100, a body
            // at 140 may still win here, because its head at 80 passes further down.
            bool near = !getClosestToCameraCenter || !useMaxDistanceToCameraCenter || lookAtBodyPartsOnCharacters || value < maxDistanceToCameraCenter;
            if (near && value < least) (best, least) = (candidate, value);
        }
        if (best == null) return false;

        // Sets targetToLook to the whole target, so the narrowing to a spot has to follow it.
        Target(best);
        checkRemoveEventOnLockedOnStart(best);
        targetToLook = WeakSpot(best) ?? AimAt(best);
        if (!lookAtBodyPartsOnCharacters || !useMaxDistanceToCameraCenter || !getClosestToCameraCenter
            || FromCenter(targetToLook.Position) <= maxDistanceToCameraCenter) return true;

        // The outline and the start events are already out by now. On false setLookAtTargetState
        // calls Target(null) and ShowLock, which take both back.
        targetToLook = lastCharacterToLook = null;
        return false;
    }

    public Vector2 getScreenCenter() =>
        usingScreenSpaceCamera && getMainCamera() is { } camera ? camera.Area.Center : new(Screen.Width / 2, Screen.Height / 2);

    int HidingLayers => layerToLook != 0 ? layerToLook : settings.layer;

    /// <summary>Walls that give way to the camera alone: the character can't look through them.</summary>
    int FadingLayers => Get<setTransparentSurfaces>()?.layer ?? 0;

    public bool IsOutOfSight(Vector3 place) => Obstacle(place) != null;

    /// <summary>
    /// Two eyes are asked: the camera for what hides things from it, then the pivot for the
    /// surfaces that only the camera sees through.
    /// </summary>
    Collider Obstacle(Vector3 place) => Between(mainCameraTransform.Position, place, HidingLayers)
        ?? (FadingLayers == 0 ? null : Between(pivotCameraTransform.Position, place, FadingLayers));

    static Collider Between(Vector3 eye, Vector3 place, int layers) =>
        Physics.Ray(place, (eye - place).Normalized, out var hit, Vector3.Distance(eye, place), layers, triggers: false) ? hit.Collider : null;

    static Transform AimAt(Transform target) => applyDamage.getPlaceToShoot(target.SceneObject) ?? target;

    /// <summary>Pixels, with the metres ahead as well.</summary>
    float FromCenter(Vector3 place) => getMainCamera() is { } camera ? Vector3.Distance(camera.WorldToScreen(place), new(getScreenCenter(), 0)) : 0;

    /// <summary>
    /// Drops the depth, so a place behind the camera gets a position as well; IsOnScreen tells them
    /// apart. Without a camera it is (0, 0).
    /// </summary>
    Vector2 OnScreen(Vector3 place)
    {
        var seen = getMainCamera()?.WorldToScreen(place) ?? default;
        return new(seen.X, seen.Y);
    }

    bool IsOnScreen(Vector3 place)
    {
        if (getMainCamera() is not { } camera) return false;

        var share = camera.WorldToViewport(place);
        // X and Y are shares of the view from 0 to 1. They can fall in that range behind the
        // camera too, hence the test of Z.
        return share is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
    }

    List<Transform> Candidates()
    {
        List<Transform> found = [];
        var center = playerCameraTransform.Position;
        List<Collider> around = [];
        if (useLayerToSearchTargets)
        {
            Physics.OverlapSphere(center, maxDistanceToFindTarget, around, layerToLook);
            found.AddRange(around.Select(collider => collider.Transform));
        }
        else
            foreach (string tag in tagToLookList)
                found.AddRange(Scenes.FindAllTagged(tag).Select(thing => thing.Transform)
                    .Where(thing => Vector3.Distance(thing.Position, center) < maxDistanceToFindTarget));
        // The tags sift what the layer found as well, so an empty tagToLookList leaves nobody but
        // the points added below.
        found.RemoveAll(thing => thing == Character || !tagToLookList.Contains(thing.Tag));
        if (!searchPointToLookComponents) return found;

        Physics.OverlapSphere(center, maxDistanceToFindTarget, around, pointToLookComponentsLayer);
        // Points come after the sifting and need no tag, only an enabled component on a trigger.
        foreach (var collider in around)
            if (collider.IsTrigger && collider.SceneObject.Get<pointToLook>() is { pointToLookEnabled: true } point) found.Add(point.getPointToLookTransform());
        return found;
    }

    bool CanBeMeant(Transform candidate)
    {
        if (applyDamage.checkIfDead(candidate.SceneObject)) return false;

        // Judged by the place that is aimed at, not by the root, which may be hidden or off the
        // screen while the rest is in view.
        var place = AimAt(candidate).Position;
        if (lookOnlyIfTargetOnScreen && !IsOnScreen(place)) return false;
        if (!checkObstaclesToTarget || Obstacle(place) is not { } between) return true;

        Log.If(showDebugPrint, $"obstacle detected {between.Name} {candidate.Name}");
        return false;
    }

    /// <summary>The wanted part of a body nearest the middle of the view.</summary>
    Transform WeakSpot(Transform target)
    {
        // Null sends the callers back to AimAt.
        if (!lookAtBodyPartsOnCharacters || applyDamage.isUsingGenericModelActive(target.SceneObject)
            || applyDamage.getCharacterWeakSpotList(target.SceneObject) is not { } spots) return null;

        // No spot that fits leaves an empty tuple, whose Place is null. The limit counts here even
        // when targets are picked by their distance to the character.
        return spots.Where(spot => spot.spotTransform != null && bodyPartsToLook.Contains(spot.name))
            .Select(spot => (Place: spot.spotTransform, From: FromCenter(spot.spotTransform.Position)))
            .Where(spot => !useMaxDistanceToCameraCenter || spot.From < maxDistanceToCameraCenter)
            .OrderBy(spot => spot.From).FirstOrDefault().Place;
    }
}
